using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// From the end of a main quest to the next: somebody offers the hero his reward, the player takes it, what is worth wearing or using is offered,
/// and somebody tells him what comes next. Each step waits for its time, and stays due until it is done, whatever comes in between.
/// </summary>
public sealed partial class HandIn : HudBehaviour
{
    protected override void Wake() => Ui.EnterNewScene.On(this, GoOnAfterLostReply);

    /// <summary>A quest has been handed in, and the next one isn't shown yet.</summary>
    public bool IsUnderWay => isOffering || GameUI.IsUnanswered(ClientCommandName.kCommand_CompleteMainQuest);

    /// <summary>What has waited for the player goes on.</summary>
    public void GoOnWhenFree()
    {
        if ((host == null && !isBeginDue) || !Ui.CanBeSpokenTo) return;
        if (isBeginDue) BeginQuest();
        else if (IsWithHost) OnNpcDialogue(host);
        else host = null;
    }

    // --- The reward ---

    /// <summary>Who offers the hero his reward until the player has answered, also if something closes the window meanwhile; null for nobody.</summary>
    string host;

    /// <summary>The hero speaks to somebody, who may be waiting for the end of his quest.</summary>
    /// <param name="npcName">ends in his number.</param>
    public void OnNpcDialogue(string npcName)
    {
        host = null;
        if (Hero.MainQuest is not { CanBeHandedIn: true } quest) return;
        if (NumberOf(npcName) != quest.CompleteNpcId) return;
        host = npcName;
        if (Ui.CanBeSpokenTo) Ui.OpenQuestRewardPopup(npcName);
    }

    static int NumberOf(string npcName) => int.TryParse(npcName[(npcName.LastIndexOf('_') + 1)..], out int number) ? number : 0;

    /// <summary>Who has gone, or is told to go elsewhere, isn't called back.</summary>
    bool IsWithHost
    {
        get
        {
            const float earshot = 25;
            if (!GameUI.HasHero(out var control) || control.IsSentElsewhere || Hero.AutoQuest || Hero.Teleport) return false;
            var npc = NPCControl.Find(NumberOf(host));
            return npc != null && Vector3.Distance(npc.Position, control.Position) < earshot;
        }
    }

    /// <summary>The player has taken the reward, or doesn't want it now.</summary>
    internal void EndOffer() => host = null;

    // --- Taking it ---

    /// <summary>The quest whose reward the player has asked for, until the reply; 0 for none.</summary>
    int claimedQuestId;

    /// <summary>The reward is there, and what is worth wearing or using has its turn.</summary>
    bool isOffering;

    public void SendCompleteMainQuest()
    {
        if (Hero.MainQuest is not { } quest) return;
        Ui.UpdateQuestNpc.Raise(quest.CompleteNpcId, false);
        claimedQuestId = quest.MainQuestId;
        Requests.SendCompleteMainQuest();
    }

    /// <summary>The quest goes on as it was, and can be handed in again.</summary>
    public void OnCompleteMainQuestRefused()
    {
        claimedQuestId = 0;
        if (Hero.MainQuest is { } quest) Ui.UpdateQuestNpc.Raise(quest.CompleteNpcId, true);
    }

    /// <summary>The link may have taken the reply along. Then the hero comes back with the next quest, and hasn't heard of it.</summary>
    void GoOnAfterLostReply()
    {
        if (claimedQuestId != 0 && Hero.MainQuestId != claimedQuestId) UpdateCompleteMainQuest();
    }

    /// <summary>Comes after the reply, and again after each run of offers, until none is left.</summary>
    public void UpdateCompleteMainQuest()
    {
        (claimedQuestId, isOffering) = (0, true);
        (IsTalkDue, IsLessonDue, isSentOn) = (Hero.MainQuest != null, Hero.MainQuest != null, false);
        int gears = Requests.GearInventorySlotList.Count;
        Log.Info($"UpdateCompleteMainQuest : {gears}");
        Ui.MainQuestLine.ResetQuestTitle();
        if (gears == 0 && Ui.MarbleInventorySlotList.Count == 0) ShowNextQuest();
        else
        {
            // The next quest lets him go. After the last one nobody would.
            if (Config.GameConfig.AutoQuestBaseSetting && Hero.MainQuest != null) Ui.IsMovable = false;
            if (gears > 0) Ui.OfferCards.OpenGearPopup();
            else Ui.OfferCards.OpenMarblePopup();
        }
        Ui.MenuMarks.RenewFreeGachaNotice();
        Ui.MenuMarks.UpdateAssignmentButton();
        Ui.AssignmentLine.UpdateAssignSet(false);
    }

    /// <summary>The last card of its kind has gone. It may have been about something else than the reward.</summary>
    internal void GoOnAfterOffers()
    {
        if (isOffering) UpdateCompleteMainQuest();
    }

    void ShowNextQuest()
    {
        Ui.FollowMainQuest();
        CallLater(Ui.UpdateMenuActivationByQuest, 1);
        if (Hero.MainQuest != null) Ui.MainQuestLine.ShowNewQuestMessage();
        Ui.MainQuestLine.SetQuest1();
        isOffering = false;
    }

    // --- The talk that begins the next quest ---

    /// <summary>The hero hasn't heard the last word about his quest.</summary>
    static bool IsTalkDue { get => IsDue(PreferenceKeys.TalkDue); set => SetDue(PreferenceKeys.TalkDue, value); }

    /// <summary>Before that word comes a lesson, and he hasn't done yet what it teaches.</summary>
    static bool IsLessonDue { get => IsDue(PreferenceKeys.LessonDue); set => SetDue(PreferenceKeys.LessonDue, value); }

    /// <summary>The device remembers his quest until he has heard of it, since the game can be closed before.</summary>
    static bool IsDue(string key) => Hero.MainQuest is { } quest && App.Current.Preferences.GetInt($"{key}{Hero.CharacterAccountId}") == quest.MainQuestId;

    static void SetDue(string key, bool isDue)
    {
        if (isDue) App.Current.Preferences.Set($"{key}{Hero.CharacterAccountId}", Hero.MainQuestId);
        else App.Current.Preferences.Delete($"{key}{Hero.CharacterAccountId}");
    }

    /// <summary>It is time for the quest to begin, but not for the player.</summary>
    bool isBeginDue;

    /// <summary>The player has sent his hero on before the talk.</summary>
    bool isSentOn;

    /// <summary>A lesson or a talk begins the quest.</summary>
    public void BeginQuest()
    {
        isBeginDue = !Ui.CanBeSpokenTo;
        if (isBeginDue) return;
        Ui.OpenTutorial();
    }

    /// <summary>
    /// Whoever sends the hero on before he has heard what for hears it at once: cards that still wait don't keep him. With the last word the hero sets off.
    /// </summary>
    /// <returns>whether there is something to hear first.</returns>
    internal bool HearTalkFirst()
    {
        if (!IsTalkDue) return false;
        isSentOn = true;
        if (GameUI.HasHero(out var control)) control.LayDownWeapons(); // wherever he was bound
        if (isOffering)
        {
            ShowNextQuest();
            Ui.OfferCards.OpenMarblePopup(); // its turn would have come after the gear's
        }
        if (IsCallPending(Ui.UpdateMenuActivationByQuest))
        {
            CancelCalls(Ui.UpdateMenuActivationByQuest);
            Ui.UpdateMenuActivationByQuest();
        }
        // What waits for the player to close his windows comes then.
        else if (!isBeginDue && !Ui.IsPresentingNews && !Ui.ChapterOpening.IsOpen && Ui.TutorialPopup == null)
        {
            if (IsLessonDue) BeginQuest();
            else Ui.OpenNpcTalkPopup();
        }
        return true;
    }

    /// <summary>He has done what it teaches. Until then, or until the talk begins, it comes again whenever he is sent on.</summary>
    internal void EndLesson() => IsLessonDue = false;

    /// <summary>Something may interrupt him who speaks. Then the hero hears it all when he is next sent on.</summary>
    internal void BeginTalk() => (IsTalkDue, IsLessonDue) = (true, false);

    /// <summary>The player has heard enough.</summary>
    internal void ForgetTalk() => IsTalkDue = false;

    /// <summary>That was the last word. The hero sets off, unless he has been told something else meanwhile, or a beginner is shown how to send him.</summary>
    internal void EndTalk()
    {
        IsTalkDue = false;
        if (GameUI.HasHero(out var control) && control.IsSentElsewhere) return;
        if (Config.GameConfig.AutoQuestBaseSetting || isSentOn) Ui.MainQuestLine.DoQuest1();
        else if (Hero.Tradition == 0)
        {
            Ui.IsMovable = true;
            Ui.MainQuestLine.SetVisibleMainQuestArrow(true);
        }
    }
}
