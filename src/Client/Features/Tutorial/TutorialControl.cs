namespace Zererizoz.Client;

/// <summary>Of two that begin with the same main quest, the first one runs.</summary>
public enum TutorialType { VehicleEnchant, Gacha, Constellation, GearEnchant, GearCompose, ExchangeShop }

/// <summary>
/// Leads the player by the hand through something new. It covers the screen and lets him press one button at a time. It opens
/// no window and sends no request: it asks the interface to, and is told of the replies.
/// </summary>
public sealed partial class TutorialControl : Behaviour
{
    public readonly Signal<int> OpenCharacterPopupEvent = new();
    public readonly Signal CloseCharacterPopupEvent = new();
    public readonly Signal<MountTier> EnchantMountEvent = new();
    public readonly Signal SelectConstellationEvent = new();
    public readonly Signal<Constellation, int> AcquireConstellationEvent = new();
    public readonly Signal OpenGachaPopupEvent = new(), CloseGachaPopupEvent = new();

    public readonly Signal OpenRefineryPopupEvent = new(), CloseRefineryPopupEvent = new();
    public readonly Signal<int, string> ShortCutRefineryEvent = new();
    public readonly Signal<string, bool, bool, int> EnchantGearEvent = new();
    public readonly Signal<string, string, string, bool, int> ComposeGearEvent = new();
    public readonly Signal TutorialCompleteEvent = new();
    public readonly Signal<string, int, GameUI.ToastPosition> ToastingEvent = new();

    TutorialType shownType;

    /// <summary>The step that runs, from 0.</summary>
    int currentStep;

    // --- Which, and when ---

    /// <summary>The tutorial that begins with the hero's main quest; null at most quests.</summary>
    public static TutorialType? Due => Enum.GetValues<TutorialType>().Cast<TutorialType?>().FirstOrDefault(type => QuestOf(type.Value) == Hero.MainQuestId);

    /// <returns>the main quest at which it begins; null if the game data lack its menu.</returns>
    public static int? QuestOf(TutorialType type)
    {
        return type switch
        {
            TutorialType.VehicleEnchant => FirstWith(MenuActivation.kFlyingActivationNo),
            TutorialType.Gacha => MainQuest.FirstDraw,
            TutorialType.Constellation => FirstWith(MenuNo.Constellations),
            TutorialType.GearEnchant => FirstWith(MenuNo.Refinery),
            TutorialType.GearCompose => 160,
            _ => FirstWith(MenuNo.Market),
        };

        static int? FirstWith(int activationNo) => Config.MenuActivationList.Find(activationNo)?.FirstMainQuestId;
    }

    // --- From step to step ---

    public void StartTutorial()
    {
        currentStep = 0;
        if (Due is not { } type) return;
        shownType = type;
        Run(Wait1FrameAndDo);
    }

    /// <summary>A window that has just been opened has its pages by then.</summary>
    public IEnumerator<Wait> Wait1FrameAndDo()
    {
        yield return Wait.EndOfFrame;
        RunStep();
    }

    void RunStep()
    {
        switch (shownType)
        {
            case TutorialType.VehicleEnchant: VehicleEnchantTutorial(); break;
            case TutorialType.Gacha: GachaTutorial(); break;
            case TutorialType.Constellation: ConstellationTutorial(); break;
            case TutorialType.GearEnchant: GearEnchantTutorial(); break;
            case TutorialType.GearCompose: GearComposeTutorial(); break;
            case TutorialType.ExchangeShop: ExchangeShopTutorial(); break;
        }
    }

    void GoOn()
    {
        RevertTargetObject();
        currentStep++;
        RunStep();
    }

    /// <summary>Closes the window in which it has played.</summary>
    public void EndTutorial()
    {
        switch (shownType)
        {
            case TutorialType.VehicleEnchant or TutorialType.Constellation: CloseCharacterPopupEvent.Raise(); break;
            case TutorialType.Gacha: CloseGachaPopupEvent.Raise(); break;
            case TutorialType.GearEnchant or TutorialType.GearCompose: CloseRefineryPopupEvent.Raise(); break;
        }
        TutorialCompleteEvent.Raise();
    }

    // --- The replies that steps wait for ---

    public void UpdateEnchantMount() => GoOnIn(TutorialType.VehicleEnchant);
    public void UpdateAcquireConstellation() => GoOnIn(TutorialType.Constellation);
    public void UpdateEnchantGear() => GoOnIn(TutorialType.GearEnchant);
    public void UpdateComposeGear() => GoOnIn(TutorialType.GearCompose);

    public void UpdatePickProduct()
    {
        if (shownType == TutorialType.Gacha) Run(WaitShakeItBox);
    }

    /// <summary>The box shakes before it opens.</summary>
    public IEnumerator<Wait> WaitShakeItBox()
    {
        yield return Wait.Seconds(2);
        Veil.Enabled = true;
        GoOn();
    }

    /// <summary>A reply that belongs to another tutorial moves nothing.</summary>
    void GoOnIn(TutorialType type)
    {
        if (shownType != type) return;
        Ui.HandIn.EndLesson();
        GoOn();
    }

    // --- Called by name only ---

    public readonly Signal<int> GachaTutorialScenarioEvent = new();
    public readonly Signal OpenExchangeShopEvent = new();

    /// <summary>The last draw has brought gear of the highest grades.</summary>
    public bool UniqueProduct { get; set; }

    public void UpdateEquipMount() => UpdateEnchantMount();
    public void UpdateGacha() => GoOnIn(TutorialType.Gacha);
}
