namespace Zererizoz.Client;

/// <summary>Tells that a chapter is complete, and what it brings.</summary>
public sealed partial class ChapterOpenControl : Behaviour
{
    public readonly Signal OnChapterOpenComplete = new();
    public readonly Signal UpdateBattlePowerEvent = new();

    public void UpdateChapterOpen() => NotBuilt();
}
