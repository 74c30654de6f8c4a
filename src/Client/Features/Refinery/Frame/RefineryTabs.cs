namespace Zererizoz.Client;

/// <summary>
/// The refinery's combination indexes, which name a page by their tens and a tab by their units. With the window's own code added, each is one of
/// <see cref="GameUI.Popup"/>.
/// </summary>
static class RefineryTabs
{
    public const int Enchant = 11, Elements = 12, Runes = 13;

    /// <summary>Both lead to composing. The gear panels of the refineries ask for the second.</summary>
    public const int Compose = 21, ComposeRare = 22;

    public const int InheritLevels = 31, InheritRunes = 33;
    public const int Making = 41, RuneSockets = 42, Marbles = 44;
}

/// <summary>Those of the ultimate refinery.</summary>
static class UltimateRefineryTabs
{
    public const int Compose = 11, Enchant = 22, Gems = 23;
}
