namespace Zererizoz.Client;

// Handing in a main quest: its rewards are shown and taken, what is worth wearing or using is offered, and the next quest comes.
public sealed partial class GameUI
{
    static readonly Window<PopupQuestRewardControl> QuestRewardWindow = new("popup", "PanelPopupQuestReward")
    {
        IsOnTop = true, CloseButtons = [], Closed = ui => ui.IsMovable = true,
    };

    static readonly Window<PopupQuestEqmtControl> RewardInfoWindow = new("popup", "PanelPopupQuestEquipment") { IsOnTop = true };

    /// <summary>A quest has been handed in, and the next one isn't shown yet.</summary>
    internal bool m_bQuest;

    public PopupQuestRewardControl m_popQuestRewardCtrl => Find(QuestRewardWindow);

    public ChapterFanfare ChapterFanfare { get; } = new();

    // --- The rewards ---

    /// <summary>The hero speaks to somebody, who may be waiting for the end of his quest.</summary>
    /// <param name="npcName">ends in his number.</param>
    public void OnNpcDialogue(string npcName)
    {
        waitingNpc = null;
        if (Hero.MainQuest is not { CanBeHandedIn: true } quest) return;
        if (!npcName.EndsWith($"{quest.CompleteNpcId:0000}", StringComparison.Ordinal)) return;
        if (IsPlayerBusy) waitingNpc = npcName;
        else OpenQuestRewardPopup(npcName);
    }

    /// <summary>Who will speak as soon as the player has time for him; null for nobody.</summary>
    string waitingNpc;

    /// <summary>
    /// What the player is about to press in an open window must stay under his finger. And nobody speaks over the loading screen, nor over a film,
    /// in which the HUD is away.
    /// </summary>
    bool IsPlayerBusy => HasOtherWindows || !UICamera1.Enabled || m_loadingCtrl.Progress != null;

    bool HasOtherWindows => openWindows.Any(open => open.Key != InDungeonPanel && open.Key != QuestRewardWindow && !open.Value.Object.IsDestroyed);

    void HandInAfterWindows()
    {
        if (waitingNpc != null && !IsPlayerBusy) OnNpcDialogue(waitingNpc);
    }

    public void OpenQuestRewardPopup(string npcName) => Open(QuestRewardWindow, window =>
    {
        Log.Info("OpenQuestRewardPopup");
        IsMovable = false;
        window.SetNpcName(npcName);
        if (CheckPopupControl(GetWay.DailyQuest)) WhenOpen(GetWayWindow, ways => ways.CloseCallPopup());
    });

    public void CloseQuestRewardPopup() => Close(QuestRewardWindow);

    /// <summary>Shows one reward in full: the gear, or else the pet, or else the item.</summary>
    public void OpenQuestEqmtInfoPopup(int itemId, int itemCount, GearInstance gearIns, PetInstance petIns) => Open(RewardInfoWindow, window =>
    {
        if (gearIns != null) window.DisplayHeroGearInfo(itemId, gearIns);
        else if (petIns != null) window.DIsplayHeroPetInfo(itemId, petIns);
        else window.DisplayHeroItemInfo(itemId, itemCount);
        if (window.Card.IsOpen) window.Card.Closed.On(this, CloseQuestEqmtInfoPopup);
        else CloseQuestEqmtInfoPopup();
    });

    public void CloseQuestEqmtInfoPopup() => Close(RewardInfoWindow);

    // --- Taking them ---

    public void SendCompleteMainQuest()
    {
        if (Hero.MainQuest is not { } quest) return;
        UpdateQuestNpc.Raise(quest.CompleteNpcId, false);
        m_bQuest = true;
        Requests.SendCompleteMainQuest();
    }

    /// <summary>The quest goes on as it was, and can be handed in again.</summary>
    public void OnCompleteMainQuestRefused()
    {
        m_bQuest = false;
        if (Hero.MainQuest is { } quest) UpdateQuestNpc.Raise(quest.CompleteNpcId, true);
    }

    /// <summary>Comes after the reply, and again after each run of offers, until none is left.</summary>
    public void UpdateCompleteMainQuest()
    {
        (isTalkDue, isSentOn) = (Hero.MainQuest != null, false);
        int gears = Requests.GearInventorySlotList.Count;
        Log.Info($"UpdateCompleteMainQuest : {gears}");
        MainQuestLine.ResetQuestTitle();
        if (gears == 0 && MarbleInventorySlotList.Count == 0) ShowNextQuest();
        else
        {
            // The next quest lets him go. After the last one nobody would.
            if (Config.GameConfig.AutoQuestBaseSetting && Hero.MainQuest != null) IsMovable = false;
            if (gears > 0) OfferCards.OpenGearPopup();
            else OfferCards.OpenMarblePopup();
        }
        MenuMarks.RenewFreeGachaNotice();
        MenuMarks.UpdateAssignmentButton();
        AssignmentLine.UpdateAssignSet(false);
    }

    void ShowNextQuest()
    {
        FollowMainQuest();
        CallLater(UpdateMenuActivationByQuest, 1);
        if (Hero.MainQuest != null) MainQuestLine.ShowNewQuestMessage();
        MainQuestLine.SetQuest1();
        m_bQuest = false;
    }

    // --- Its talk ---

    /// <summary>The next quest has come, but not yet the talk that begins it.</summary>
    bool isTalkDue;

    /// <summary>The player has sent his hero on before the talk.</summary>
    bool isSentOn;

    internal bool SetsOffAfterTalk => Config.GameConfig.AutoQuestBaseSetting || isSentOn;

    /// <summary>
    /// Whoever sends the hero on before he has heard what for hears it at once: cards that still wait don't keep him. With the last word the hero sets off.
    /// </summary>
    /// <returns>whether there is something to hear first.</returns>
    internal bool HearTalkFirst()
    {
        if (!isTalkDue) return false;
        isSentOn = true;
        if (m_bQuest)
        {
            ShowNextQuest();
            OfferCards.OpenMarblePopup(); // its turn would have come after the gear's
        }
        if (IsCallPending(UpdateMenuActivationByQuest))
        {
            CancelCalls(UpdateMenuActivationByQuest);
            UpdateMenuActivationByQuest();
        }
        else if (!m_menuActivationCtrl.IsPresenting && !m_chapterOpenCtrl.IsOpen && m_tutorialCtrl == null) OpenNpcTalkPopup();
        return true;
    }

    // --- What opens with it ---

    public void UpdateMenuActivationByQuest()
    {
        UpdateMenuActivationByQuest(playActivationEffect: true);
        HudMenus.UpdateMarketButton();
    }

    public void UpdateMenuActivationByLevel() => m_menuActivationCtrl.UpdateMenuActivationByLevel();

    // --- The end of a chapter ---

    public void UpdateChapterOpen() => m_chapterOpenCtrl.UpdateChapterOpen();
    public void OpenChapterOpenPopup(Chapter chapter) => m_chapterOpenCtrl.OpenChapterOpenPopup(chapter);

    // --- Called by name only ---

    public void OnQuestComplete() => SendCompleteMainQuest();
}
