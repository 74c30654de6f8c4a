using Popup = Zererizoz.Client.GameUI.Popup;

namespace Zererizoz.Client;

/// <summary>
/// The death panel's advice on how to grow stronger: which one is given, and the window that it leads to.
/// A young hero is told of something that he can do now; a seasoned one sees each of his goals once before any comes again.
/// </summary>
public sealed partial class DeathTips : HudBehaviour
{
    /// <summary>Always holds, and stands in where a seasoned hero needs no advice.</summary>
    public const int EssenceExchangeTip = 36;

    [Child("Canvas/PanelDeadPopup")] SceneObject deathPanel;

    // The advice of the current death; at most one of them is set.
    public DeadTipLowLevelEntry LowLevelTip;
    public DeadTipHighLevelEntry HighLevelTip;

    public void DropDeadTip() => (LowLevelTip, HighLevelTip) = (null, null);

    public void DisplayDeadTip()
    {
        DropDeadTip();
        if (Hero.TotalLevel < Config.GameConfig.HeroHighLevelMinLevel) ChooseLowLevelTip();
        else ChooseHighLevelTip();
    }

    void ChooseLowLevelTip()
    {
        LowLevelTip = UsefulTips().OrderBy(tip => tip.DisplaySeq)
            .FirstOrDefault(tip => DeathTipRules.HoldsLowLevelTip(tip.EntryId));
        if (LowLevelTip != null) LowLevelTip.CurrentCount++;
    }

    /// <returns>the tips of the hero's level that aren't worn out, and whose menus are open to him.</returns>
    static List<DeadTipLowLevelEntry> UsefulTips()
    {
        int level = Hero.TotalLevel;
        var tips = Config.DeadTipLowLevelEntryList
            .Where(tip => tip.MinLevel <= level && level <= tip.MaxLevel && (tip.RepeatCount == 0 || tip.CurrentCount < tip.RepeatCount)).ToList();
        var locked = tips
            .Where(tip => tip.RequiredMenuActivationNo != 0 && Config.MenuActivationList.Find(tip.RequiredMenuActivationNo) is { IsMenuActivated: false })
            .Select(tip => tip.EntryId).ToHashSet();
        tips.RemoveAll(tip => locked.Contains(tip.EntryId));
        return tips;
    }

    public void SettingDeadTip(bool hasLowLevelTip, bool hasHighLevelTip)
    {
        var area = deathPanel.Find("Image2");
        bool hasTip = hasLowLevelTip || hasHighLevelTip;
        foreach (string part in (string[])["Text0", "Text1", "Button"]) Show(area, part, hasTip);
        Show(area, "TextNone", !hasTip);
        Show(area, "Tip/LowLv", hasLowLevelTip);
        Show(area, "Tip/HighLv", hasHighLevelTip);
        if (hasTip) area.Need<Text>("Button/Text").Content = Say(hasLowLevelTip ? "A02_BTN_079" : "A02_BTN_080");
        if (!hasLowLevelTip) return;
        area.Need<Text>("Text0").Content = Say("A02_TXT_157");
        area.Need<Image>("Tip/LowLv/Icon").Sprite = Config.LoadBundleAsset<Sprite>("gui_game", LowLevelTip.IconName);
        area.Need<Text>("Tip/LowLv/Text").Content = LowLevelTip.Name;
    }

    // --- On arrival: the window in which the advice can be followed ---

    public void ShowDeadTipLowLevel()
    {
        if (LowLevelTip is not { EntryId: var kind }) return;
        LowLevelTip = null;
        switch (kind)
        {
            case 1 or 21: Ui.OpenInventoryPopup(); break;
            case >= 2 and <= 7: Ui.Open(Popup.Reinforcement); break;
            case 8: Ui.Open(Popup.Inherit); break;
            case 9: Ui.Open(Popup.Enchant); break;
            case 10 or 11: Ui.Open(Popup.Flight); break;
            case 12: Ui.Open(Popup.ReinforcementElement); break;
            case 13: Ui.Open(Popup.ReinforcementElementChange); break;
            case 14: Ui.Open(Popup.Skill); break;
            case 15: Ui.Open(Popup.GachaMarket); break;
            case 16:
                Ui.OpenPetPopup();
                if (Ui.PetPopup != null) Ui.PetPopup.OpenPetInventory();
                break;
            case 17: Ui.Open(Popup.Constellation); break;
            case 18: Ui.OpenHonorPopup(); break;
            case 19: Ui.Open(Popup.AchievementTitle); break;
            case 20: Ui.Open(Popup.Character); break;
            case 22: Ui.OpenIllustedPopup(); break;
            case 23: Ui.Open(Popup.ShopVariety); break;
            case 24: Ui.Open(Popup.DungeonStory); break;
            case 25: Ui.Open(Popup.SkyDungeon); break;
            case 26: Ui.Open(Popup.ExchangeDaily); break;
            case 27: Ui.Open(Popup.DungeonDaily); break;
            case 28 or 29 or 33: Ui.Open(Popup.TrainingSpecial); break;
            case 30: Ui.Open(Popup.QuestDaily); break;
            case 31: Ui.Open(Popup.QuestSuppress); break;
            case 32: Ui.Open(Popup.TrainingChoral); break;
            case 34: Ui.Open(Popup.TrainingCloud); break;
            case 35: Ui.GoToLastTaskReward(); break;
            case EssenceExchangeTip: Ui.OpenExchangeEssencePopup(); break;
        }
    }

    public void ShowDeadTipHighLevel()
    {
        if (HighLevelTip == null) return;
        HighLevelTip = null;
        Ui.OpenGrowthPopup();
    }

    // --- Seasoned heroes ---

    void ChooseHighLevelTip()
    {
        var goals = UnseenGoals();
        foreach (var goal in goals.OrderBy(goal => goal.EntryId))
        {
            if (Config.DeadTipHighLevelEntryList.Find(goal.EntryId) is not { } tip || !Ui.DeathGoals.TryAdvise(tip, goal.Value)) continue;
            tip.IsDiaplayed = true;
            HighLevelTip = tip;
            return;
        }
        if (goals.Count != Config.DeadTipHighLevelEntryList.Count) BeginNextRound();
        LowLevelTip = Config.DeadTipLowLevelEntryList.Find(EssenceExchangeTip);
    }

    /// <returns>the goals of the hero's level that haven't been shown in this round; after the last one, all again.</returns>
    static List<HeroLevelDeadTipHighLevelEntry> UnseenGoals()
    {
        var goals = Config.HeroLevelDeadTipHighLevelEntryList.Where(goal => goal.Level == Hero.TotalLevel).ToList();
        var unseen = goals.FindAll(goal => Config.DeadTipHighLevelEntryList.Find(goal.EntryId) is not { IsDiaplayed: true });
        if (unseen.Count > 0) return unseen;
        BeginNextRound();
        return goals;
    }

    static void BeginNextRound()
    {
        foreach (var tip in Config.DeadTipHighLevelEntryList) tip.IsDiaplayed = false;
    }

    // --- The names by which others know them ---

    public DeadTipLowLevelEntry m_DeadTipLowLevelEntry { get => LowLevelTip; set => LowLevelTip = value; }
    public DeadTipHighLevelEntry m_DeadTipHighLevelEntry { get => HighLevelTip; set => HighLevelTip = value; }
}
