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

    static GameUI UiRoot => Ui;

    Preferences Preferences => App.Preferences;

    protected override void Wake()
    {
        (ranges, options) = (Toggles.In(autoRanges), Toggles.In(battleOptions));
        InitButton();
        SetPlayerPrefsSetting();
        GetPlayerPrefsSetting();
        SetAutoHuntingButtonText(InGameController.Inst.FindPlayer() is { Control.IsAutoAttack: true });
    }

    void InitButton()
    {
        hpSlider.Changed.On(this, OnValueChangedHPScroll);
        hpGrip.Released.On(this, _ => OnHpSettingPointerUp());
        mpSlider.Changed.On(this, OnValueChangedMPScroll);
        ranges.OnChosen(this, OnValueChangedAutoHunting);
        options.OnChanged(this, OnValueChangedHuntSettingToggle);
        looting.Clicked.On(this, OpenRootSetting);
        hunt.Clicked.On(this, StartAutoHunting);
    }

    void SetPlayerPrefsSetting()
    {
        Preferences.SetDefault(MPPortionId, 60);
        Preferences.SetDefault(AutoBattleRangeId, 2);
        Preferences.SetDefault(AutoReviveId, 0);
        Preferences.SetDefault(AutoCounterAttackId, 1);
        Preferences.SetDefault(AutoBuffSkillId, 1);
        Preferences.SetDefault(MaintainAutoBattleId, 1);
    }

    void GetPlayerPrefsSetting()
    {
        (HPPortionPerc, MPPortionPerc) = (Hero.HpPotionAutoRate, Preferences.GetInt(MPPortionId));
        SetHPScroll();
        SetMPScroll();
        foreach (var (range, toggle) in ranges.Index()) toggle.IsOn = range == Preferences.GetInt(AutoBattleRangeId);
        options[Revive].IsOn = Preferences.IsOn(AutoReviveId);
        options[StrikeBack].IsOn = Preferences.IsOn(AutoCounterAttackId);
        options[BuffSkills].IsOn = Preferences.IsOn(AutoBuffSkillId);
        options[KeepHunting].IsOn = Preferences.IsOn(MaintainAutoBattleId);
        options[SmallPotions].IsOn = Hero.SmallPotionPrefered;
    }

    // --- Potions ---

    void OnValueChangedHPScroll(float value)
    {
        HPPortionPerc = ThresholdAt(value);
        SetHPScroll();
    }

    /// <summary>The server hears only where the slider comes to rest.</summary>
    void OnHpSettingPointerUp() => PotionAutoRateBattleSetting.Raise(HPPortionPerc);

    void OnValueChangedMPScroll(float value)
    {
        MPPortionPerc = ThresholdAt(value);
        Preferences.Set(MPPortionId, MPPortionPerc);
        SetMPScroll();
    }

    static int ThresholdAt(float value) => Math.Min((int)MathF.Round(value * 100), HighestThreshold);

    void SetHPScroll() => ShowThreshold(hpLine, hpSlider, "A18_TXT_002", HPPortionPerc);

    void SetMPScroll() => ShowThreshold(mpLine, mpSlider, "A18_TXT_005", MPPortionPerc);

    static void ShowThreshold(Text line, Slider slider, string textKey, int percent)
    {
        line.Content = Say(textKey, Dye.Red($"{percent}"));
        slider.SetSilently(percent / 100f);
    }

    // --- Range and options ---

    void OnValueChangedAutoHunting(int choice) => Preferences.Set(AutoBattleRangeId, choice);

    void OnValueChangedHuntSettingToggle(bool value, int choice)
    {
        switch (choice)
        {
            case Revive when !value: Preferences.Switch(AutoReviveId, false); break;
            case Revive when Preferences.GetInt(AutoReviveId) == 0: OpenAlarmPopup(); break;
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

    void OpenAlarmPopup() => reviveDialog.Show(dialogs, InitAlertPopup);

    void InitAlertPopup(ReviveDialog dialog)
    {
        dialog.Accept.Clicked.On(this, UseDiaToRespone);
        dialog.Decline.Clicked.On(this, UnUseDiaToRespone);
        dialog.Close.Clicked.On(this, UnUseDiaToRespone);
    }

    void UseDiaToRespone() => CloseAlarmPopup(revives: true);

    void UnUseDiaToRespone() => CloseAlarmPopup(revives: false);

    void CloseAlarmPopup(bool revives)
    {
        Preferences.Switch(AutoReviveId, revives);
        options[Revive].SetSilently(revives);
        reviveDialog.Hide();
    }

    // --- Looting ---

    void OpenRootSetting() => GetPlayerPrefsPopup(lootDialog.Show(dialogs, InitRootPopup));

    static void GetPlayerPrefsPopup(LootDialog dialog) => dialog.Kinds.Show(
        Hero.IsLootGearGrade1, Hero.IsLootGearGrade2, Hero.IsLootGearGrade3, Hero.IsLootGearGrade4, Hero.IsLootGearGrade5,
        Hero.IsLootJewel, Hero.IsLootPotion, Hero.IsLootGold, Hero.IsLootMonsterEssense, Hero.IsLootEtc);

    void InitRootPopup(LootDialog dialog)
    {
        dialog.Close.Clicked.On(this, CloseRootSetting);
        dialog.Kinds.OnChanged(this, (_, _) => OnValueChangedRootToggle(dialog));
    }

    void OnValueChangedRootToggle(LootDialog dialog) => LootingBattleSetting.Raise(dialog.Kinds.Values());

    void CloseRootSetting() => lootDialog.Hide();

    // --- The hunt itself ---

    public void SetAutoHuntingButtonText(bool value)
    {
        huntCaption.Content = Say(value ? "A18_BTN_017" : "A18_BTN_002");
        huntingSign.Active = value;
    }

    static void StartAutoHunting()
    {
        var auto = UiRoot.MainCanvas.Find<Toggle>("PanelMenuRight/ToggleAuto");
        if (Whereabouts.ByServer == PlayerLocation.Town) UiRoot.OnDisplayMessage(Say("A18_TXT_028"));
        else auto.IsOn = !auto.IsOn;
        UiRoot.OnCloseGameSettingPopup();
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
