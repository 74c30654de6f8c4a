namespace Zererizoz.Client;

/// <summary>Leads the player by the hand through something new: points at buttons, and asks the interface to open what they open.</summary>
public sealed partial class TutorialControl : Behaviour
{
    public readonly Signal<int> OpenCharacterPopupEvent = new();
    public readonly Signal CloseCharacterPopupEvent = new();
    public readonly Signal<MountTier> EnchantMountEvent = new();
    public readonly Signal SelectConstellationEvent = new();
    public readonly Signal<Constellation, int> AcquireConstellationEvent = new();
    public readonly Signal OpenGachaPopupEvent = new(), CloseGachaPopupEvent = new();

    /// <summary>A step in the shop of wishes.</summary>
    public readonly Signal<int> GachaTutorialScenarioEvent = new();

    public readonly Signal OpenRefineryPopupEvent = new(), CloseRefineryPopupEvent = new();
    public readonly Signal<int, string> ShortCutRefineryEvent = new();
    public readonly Signal<string, bool, bool, int> EnchantGearEvent = new();
    public readonly Signal<string, string, string, bool, int> ComposeGearEvent = new();
    public readonly Signal TutorialCompleteEvent = new();
    public readonly Signal OpenExchangeShopEvent = new();
    public readonly Signal<string, int, GameUI.ToastPosition> ToastingEvent = new();
    public readonly Signal<string> PlaySound = new();

    /// <summary>The card that the player draws is a unique one.</summary>
    public bool UniqueProduct => NotBuilt<bool>();

    public void StartTutorial() => NotBuilt();

    /// <summary>A step in the shop of wishes has come to its end.</summary>
    public void UpdateGacha() => NotBuilt();
}
