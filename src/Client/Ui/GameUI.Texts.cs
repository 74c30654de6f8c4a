namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void InitString() => NotBuilt();
    public void InitStringGoldBar() => NotBuilt();
}
