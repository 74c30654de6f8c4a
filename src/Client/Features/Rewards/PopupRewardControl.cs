namespace Zererizoz.Client;

/// <summary>The window in which rewards are fetched, a page for each track.</summary>
public sealed partial class PopupRewardControl : Behaviour
{
    public void ActiveNoticeMark(int nPage) => NotBuilt();
    public void InitDisplay0() => NotBuilt();
    public void InitDisplay1() => NotBuilt();
    public void Init() => NotBuilt();
    public void UpdateDisplay() => NotBuilt();
}
