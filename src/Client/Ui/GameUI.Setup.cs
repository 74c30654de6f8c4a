namespace Zererizoz.Client;

// Connects the HUD, once, when the interface starts.
public sealed partial class GameUI
{
    void InitializeGameUI()
    {
        Overheads.LoadHudTemplates();
        BuffPanel.LoadBuffTemplates();
        FollowMainQuest();
        Config.ChatDelay = 0; // the last session may have ended before its delay
        AddEventChatControl();
        WireQuests();
        HudMenus.ShowOpenMenus();
        SubQuestLines.FindRequiredQuests();

        ExitScene.On(this, Overheads.ClearHUDs);
        ExitScene.On(this, LockMovement);
        ExitScene.On(this, PanelOn);
        ExitScene.On(this, PotionSlots.ClosePotionPopup);
        ExitScene.On(this, SkillBar.CloseSkillPopup);
        ExitScene.On(this, PvpModePanel.ClosePvpModePopup);
        ExitScene.On(this, FlightControls.ClearFlyingProgress);
        ExitScene.On(this, ClearSoundControllerEvents);
        // Whoever put up the busy sign is gone then, or will never come to take it away.
        foreach (var end in (Signal[])[ExitScene, Config.ListSendedCommands.BrokenOff]) end.On(this, () => BusySign.SetLoading(false, false));
        EnterNewScene.On(this, ReleaseMovement);
        EnterNewScene.On(this, DeathPanel.EndDeathInNewScene);
        EnterNewScene.On(this, DeathPanel.ReActiveRevivalDeadPopupButton);
        EnterNewScene.On(this, MenuMarks.UpdateDungeonNotice);
        EnterNewScene.On(this, MenuMarks.UpdateTrainingNotice);
        UpdateQuestPanel.On(this, SubQuestLines.UpdateDailyQuest);
        UpdateQuestPanel.On(this, SubQuestLines.UpdateSupressionQuest);

        Hero.UpdateBattlePower();
        UpdateSetBuff(isFirst: true);
        SaveCurrentBattlePower();
        HudMenus.InitString();
        TargetPanels.ShowTradeButton();
        PvpModePanel.NamePvpModes();
        SkillBar.UpdateHeroSkills();
        SkillBar.UpdateSkillPopup();
        PetRideButton.UpdateRidePetButton(Hero.IsRiding);
        InitializeMissionNotice();
        On(minimapPanel, "Image/ButtonTime", PlayTimePanel.OpenPopupTime);
        UpdateUserLoadingToggleButton();
    }

    /// <summary>Each time the hero is built anew, so is his quest.</summary>
    internal void FollowMainQuest()
    {
        if (Hero.MainQuest is not { } quest) return;
        quest.UpdateMainQuest -= MainQuestLine.OnUpdateMainQuest; // it may be followed already
        quest.UpdateMainQuest += MainQuestLine.OnUpdateMainQuest;
    }

    void WireQuests()
    {
        MainQuestLine.HideBannersWhenPlayed();
        ChapterOpening.OnChapterOpenComplete.On(this, HandIn.BeginQuest);
        ChapterOpening.UpdateBattlePowerEvent.On(this, DisplayBattlePower);
        ChapterOpening.UpdateBattlePowerEvent.On(this, HeroCorner.SetBattlePower);
        ChapterOpening.UpdateBattlePowerEvent.On(this, () => Requests.ChapterComplete = false);
    }

    /// <summary>Gold bars tell how many the hero may use in a day.</summary>
    static void DescribeGoldBars()
    {
        const int freeUses = 10;
        int uses = freeUses + (Hero.MyVIPLevel?.AdditionalUseGoldCount ?? 0);
        foreach (var item in Config.ItemList)
            if (item.ItemType == ItemKind.GoldBar) item.SetDescription("\n" + Say("ITEM_DESC_0000", uses));
    }
}
