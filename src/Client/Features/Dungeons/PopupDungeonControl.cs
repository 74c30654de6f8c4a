namespace Zererizoz.Client;

/// <summary>The window in which the player chooses a dungeon.</summary>
public sealed partial class PopupDungeonControl : Behaviour
{
    public void DisplayMenuPage(int num) => NotBuilt();
    public void SelectPartDungeon(int nDungeonType) => NotBuilt();
    public void SetPartyDungeonAdvertiseButtonActivation(bool bActive) => NotBuilt();
    public void UpdateCursedDockCreate(long instanceid) => NotBuilt();
}
