using static Zererizoz.Client.PreferenceKeys;

namespace Zererizoz.Client;

/// <summary>How the hero hunts by himself, and what he picks up.</summary>
public sealed partial class PopupGameSettingControl : Behaviour
{
    const string Bundle = "gui_system";
    const int Revive = 0, StrikeBack = 2, BuffSkills = 3, KeepHunting = 4, SmallPotions = 5;

    /// <summary>At 100 percent the hero would never stop drinking.</summary>
    const int HighestThreshold = 99;

    /// <summary>Below so many percent of HP the hero gets a potion.</summary>
    public readonly Signal<int> PotionAutoRateBattleSetting = new();

    /// <summary>Gear by its five grades, gems, potions, gold, monster essences, and the rest.</summary>
    public readonly Signal<IReadOnlyList<bool>> LootingBattleSetting = new();

    [Child("PopupBackground/Display0/Image0/Text")] Text hpLine;
    [Child("PopupBackground/Display0/Image0/Scroll Bar")] Slider hpSlider;
    [Child("PopupBackground/Display0/Image0/Scroll Bar")] PointerTrigger hpGrip;
    [Child("PopupBackground/Display0/Image1/Text")] Text mpLine;
    [Child("PopupBackground/Display0/Image1/Scroll Bar")] Slider mpSlider;
    [Child("PopupBackground/Display1/Toggles")] SceneObject autoRanges;
    [Child("PopupBackground/Display2/Toggles")] SceneObject battleOptions;
    [Child("PopupBackground/Buttons/Button0")] Button looting;
    [Child("PopupBackground/Buttons/Button1")] Button hunt;
    [Child("PopupBackground/Buttons/Button1/Text")] Text huntCaption;
    [Child("PopupBackground/Buttons/Button1/Image")] SceneObject huntingSign;
    [Child("Popup")] SceneObject dialogs;

    readonly WindowPart<ReviveDialog> reviveDialog = new(Bundle, "AlertPopup");
    readonly WindowPart<LootDialog> lootDialog = new(Bundle, "RootPopup");

    Toggle[] ranges, options;

    public int HPPortionPerc { get; private set; }
    public int MPPortionPerc { get; private set; }

    Preferences Preferences => App.Preferences;

    protected override void Wake()
    {
        (ranges, options) = (Toggles.In(autoRanges), Toggles.In(battleOptions));
        Listen();
        SetDefaults();
        ShowChoices();
        SetAutoHuntingButtonText(InGameController.Inst.FindPlayer() is { Control.IsAutoAttack: true });
    }

    void Listen()
    {
        hpSlider.Changed.On(this, MoveHpThreshold);
        hpGrip.Released.On(this, _ => SendHpThreshold());
        mpSlider.Changed.On(this, MoveMpThreshold);
        ranges.OnChosen(this, SetRange);
        options.OnChanged(this, SwitchOption);
        looting.Clicked.On(this, OpenLooting);
        hunt.Clicked.On(this, StartAutoHunting);
    }

    void SetDefaults()
    {
        Preferences.SetDefault(MPPortionId, 60);
        Preferences.SetDefault(AutoBattleRangeId, 2);
        Preferences.SetDefault(AutoReviveId, 0);
        Preferences.SetDefault(AutoCounterAttackId, 1);
        Preferences.SetDefault(AutoBuffSkillId, 1);
        Preferences.SetDefault(MaintainAutoBattleId, 1);
    }

    void ShowChoices()
    {
        (HPPortionPerc, MPPortionPerc) = (Hero.HpPotionAutoRate, Preferences.GetInt(MPPortionId));
        ShowHpThreshold();
        ShowMpThreshold();
        foreach (var (range, toggle) in ranges.Index()) toggle.IsOn = range == Preferences.GetInt(AutoBattleRangeId);
        options[Revive].IsOn = Preferences.IsOn(AutoReviveId);
        options[StrikeBack].IsOn = Preferences.IsOn(AutoCounterAttackId);
        options[BuffSkills].IsOn = Preferences.IsOn(AutoBuffSkillId);
        options[KeepHunting].IsOn = Preferences.IsOn(MaintainAutoBattleId);
        options[SmallPotions].IsOn = Hero.SmallPotionPrefered;
    }

    // --- Potions ---

    void MoveHpThreshold(float value)
    {
        HPPortionPerc = ThresholdAt(value);
        ShowHpThreshold();
    }

    /// <summary>The server hears only where the slider comes to rest.</summary>
    void SendHpThreshold() => PotionAutoRateBattleSetting.Raise(HPPortionPerc);

    void MoveMpThreshold(float value)
    {
        MPPortionPerc = ThresholdAt(value);
        Preferences.Set(MPPortionId, MPPortionPerc);
        ShowMpThreshold();
    }

    static int ThresholdAt(float value) => Math.Min((int)MathF.Round(value * 100), HighestThreshold);

    void ShowHpThreshold() => ShowThreshold(hpLine, hpSlider, "A18_TXT_002", HPPortionPerc);

    void ShowMpThreshold() => ShowThreshold(mpLine, mpSlider, "A18_TXT_005", MPPortionPerc);

    static void ShowThreshold(Text line, Slider slider, string textKey, int percent)
    {
        line.Content = Say(textKey, Dye.Red($"{percent}"));
        slider.SetSilently(percent / 100f);
    }

    // --- Range and options ---

    void SetRange(int choice) => Preferences.Set(AutoBattleRangeId, choice);

    void SwitchOption(bool value, int choice)
    {
        switch (choice)
        {
            case Revive when !value: Preferences.Switch(AutoReviveId, false); break;
            case Revive when Preferences.GetInt(AutoReviveId) == 0: AskAboutRevival(); break;
            case StrikeBack: Preferences.Switch(AutoCounterAttackId, value); break;
            case BuffSkills: Preferences.Switch(AutoBuffSkillId, value); break;
            case KeepHunting: Preferences.Switch(MaintainAutoBattleId, value); break;
            case SmallPotions:
                Hero.SmallPotionPrefered = value;
                Requests.SendSmallPotionPreferenceBattleSetting();
                break;
        }
    }

    // --- Revival costs diamonds, so the player is asked ---

    void AskAboutRevival() => reviveDialog.Show(dialogs, PrepareQuestion);

    void PrepareQuestion(ReviveDialog dialog)
    {
        dialog.Accept.Clicked.On(this, AcceptRevival);
        dialog.Decline.Clicked.On(this, DeclineRevival);
        dialog.Close.Clicked.On(this, DeclineRevival);
    }

    void AcceptRevival() => EndQuestion(revives: true);

    void DeclineRevival() => EndQuestion(revives: false);

    void EndQuestion(bool revives)
    {
        Preferences.Switch(AutoReviveId, revives);
        options[Revive].SetSilently(revives);
        reviveDialog.Hide();
    }

    // --- Looting ---

    void OpenLooting() => ShowLooting(lootDialog.Show(dialogs, PrepareLooting));

    static void ShowLooting(LootDialog dialog) => dialog.Kinds.Show(
        Hero.IsLootGearGrade1, Hero.IsLootGearGrade2, Hero.IsLootGearGrade3, Hero.IsLootGearGrade4, Hero.IsLootGearGrade5,
        Hero.IsLootJewel, Hero.IsLootPotion, Hero.IsLootGold, Hero.IsLootMonsterEssense, Hero.IsLootEtc);

    void PrepareLooting(LootDialog dialog)
    {
        dialog.Close.Clicked.On(this, CloseLooting);
        dialog.Kinds.OnChanged(this, (_, _) => SendLooting(dialog));
    }

    void SendLooting(LootDialog dialog) => LootingBattleSetting.Raise(dialog.Kinds.Values());

    void CloseLooting() => lootDialog.Hide();

    // --- The hunt itself ---

    public void SetAutoHuntingButtonText(bool value)
    {
        huntCaption.Content = Say(value ? "A18_BTN_017" : "A18_BTN_002");
        huntingSign.Active = value;
    }

    static void StartAutoHunting()
    {
        var auto = Ui.MainCanvas.Find<Toggle>("PanelMenuRight/ToggleAuto");
        if (Whereabouts.ByServer == PlayerLocation.Town) Ui.OnDisplayMessage(Say("A18_TXT_028"));
        else auto.IsOn = !auto.IsOn;
        Ui.OnCloseGameSettingPopup();
    }
}

sealed partial class ReviveDialog : Behaviour
{
    [Child("PopupBackground/Buttons/Button0")] public Button Accept;
    [Child("PopupBackground/Buttons/Button1")] public Button Decline;
    [Child("PopupBackground/ButtonClose")] public Button Close;
}

sealed partial class LootDialog : Behaviour
{
    [Child("PopupBackground/ButtonClose")] public Button Close;
    [Child("PopupBackground/ImageBg/Toggles")] SceneObject kinds;

    /// <summary>All ten, although that of the best gear is hidden: it is always picked up.</summary>
    public Toggle[] Kinds => Toggles.In(kinds);
}
