namespace Zererizoz.Client;

/// <summary>What the HUD shows inside a play mode.</summary>
public sealed partial class DungeonUI : Behaviour
{
    public void StartTutorial() => NotBuilt();
}
