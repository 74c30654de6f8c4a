using static Zererizoz.Client.GameUI;

namespace Zererizoz.Client;

/// <summary>The refinery's combination indexes, which name a page by their tens and a tab by their units: the popup codes without the window's own.</summary>
static class RefineryTabs
{
    public const int
        Enchant = Popup.Reinforcement - Popup.Refinery,
        Elements = Popup.ReinforcementElement - Popup.Refinery,
        Runes = Popup.ReinforcementElementChange - Popup.Refinery;

    /// <summary>Both lead to composing. The gear panels of the refineries ask for the second.</summary>
    public const int Compose = Popup.Enchant - Popup.Refinery, ComposeRare = Popup.EnchantTranscend - Popup.Refinery;

    public const int InheritLevels = Popup.Inherit - Popup.Refinery, InheritRunes = Popup.InheritRune - Popup.Refinery;

    public const int
        Making = Popup.Making - Popup.Refinery,
        RuneSockets = Popup.MakingRuneMount - Popup.Refinery,
        Marbles = Popup.MakingMarble - Popup.Refinery;
}

/// <summary>Those of the ultimate refinery.</summary>
static class UltimateRefineryTabs
{
    public const int
        Compose = Popup.UltimateEnchant - Popup.UltimateRefinery,
        Enchant = Popup.UltimateReinforcement - Popup.UltimateRefinery,
        Gems = Popup.UltimateEnchantGem - Popup.UltimateRefinery;
}
