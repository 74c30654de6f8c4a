namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void InitializeGameUI() => NotBuilt();
    public void UpdateChapterOpen() => NotBuilt();
}
