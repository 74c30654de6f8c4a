namespace Zererizoz.Client;

/// <summary>The first line of the HUD's quest panel: what the story asks for, and one touch that does it.</summary>
public sealed partial class MainQuestLine : HudBehaviour
{
    const string CompleteBanner = "ImageQuest1/QuestCompleteText", NewQuestBanner = "ImageQuest1/NewQuestText";

    [Child("Canvas/PanelQuest")] SceneObject questPanel;
    [Child("Canvas/PanelQuest/ImageQuest1/Title")] Text mainQuestTitle;
    [Child("Canvas/PanelQuest/ImageQuest1/Text")] Text mainQuestGuide;

    public void ShowQuestInfo(bool isVisible) => questPanel.Active = isVisible;
    public void SetVisibleMainQuestArrow(bool isVisible) => Show(questPanel, "ArrowMainQuest", isVisible);

    /// <summary>What the player's own hand has done sends nobody on: the hero stands there until he is told to go.</summary>
    public void PointOutWayOn()
    {
        if (Hero.MainQuest is { Kind: QuestKind.DeedAlone } && !Hero.AutoQuest && Hero.Tradition == 0) SetVisibleMainQuestArrow(true);
    }

    /// <summary>The frame tells that the hero is at it by himself.</summary>
    public void SetVisibleMainQuestBorder(bool flag) => Show(questPanel, "ImageQuest1/SelectEffect", flag);

    public void ResetQuestTitle() => questPanel.Need<Text>("ImageTitle/Text").Content = Say("A02_TXT_002");

    public void OnUpdateMainQuest() => SetQuest1();

    /// <summary>The quest whose things were counted last, and how many the hero had.</summary>
    (MainQuest Quest, int Count) lastFinds;

    /// <summary>What the quest asks for counts however the hero comes by it, and also if he has had it before.</summary>
    public void CountFinds()
    {
        if (Hero.MainQuest is not { Kind: QuestKind.Gather, Counts: true, IsMet: false } quest) return;
        int count = Hero.GetItemCount(quest.ItemId);
        if (lastFinds == (quest, count)) return;
        bool isNew = lastFinds.Quest != quest;
        lastFinds = (quest, count);
        if (!isNew || count > quest.HoldItemCount) quest.UpdateQuestItem(quest.ItemId, count);
    }

    /// <summary>The player has read that it is complete. Its line is filled anew in each place, which is no news.</summary>
    MainQuest announcedQuest;

    public void SetQuest1()
    {
        if (Hero.MainQuest is not { } quest)
        {
            (mainQuestTitle.Content, mainQuestGuide.Content) = ("", Say("A08_TXT_006"));
            return;
        }
        mainQuestTitle.Content = Say("A02_TXT_003", quest.MainQuestId, quest.Name);
        if (!Enum.IsDefined(quest.Kind)) return;
        if (!quest.IsMet)
        {
            mainQuestGuide.Content = quest.Progress is var (count, goal) ? string.Format(quest.TargetGuide, count, goal) : quest.TargetGuide;
            return;
        }
        if (quest.Kind != QuestKind.Talk && quest != announcedQuest) ShowQuestCompeleteMessage();
        mainQuestGuide.Content = quest.CompleteGuide;
        Ui.UpdateQuestNpc.Raise(quest.CompleteNpcId, true);
    }

    /// <summary>The hero has entered a play mode, which may be all that his quest asks for.</summary>
    public void SetMainQuestComplete(QuestWay way)
    {
        if (Hero.MainQuest is not { Kind: QuestKind.Mode } quest || quest.Way != way) return;
        quest.ObjectiveCompleted = true;
        SetQuest1();
    }

    void ShowQuestCompeleteMessage() => Replay(CompleteBanner);
    public void ShowNewQuestMessage() => Replay(NewQuestBanner);

    /// <summary>The two share one line, and the latest news has it.</summary>
    void Replay(string banner)
    {
        Show(questPanel, CompleteBanner, false);
        Show(questPanel, NewQuestBanner, false);
        Show(questPanel, banner, true);
    }

    /// <summary>A banner that only faded would play again whenever the panel comes back.</summary>
    public void HideBannersWhenPlayed()
    {
        foreach (string banner in (string[])[CompleteBanner, NewQuestBanner])
            questPanel.Need<TweenPlayer>(banner).Done.On(this, () => Show(questPanel, banner, false));
        questPanel.Need<TweenPlayer>(CompleteBanner).Done.On(this, NoteAnnouncement);
    }

    /// <summary>Behind the loading screen nobody has read it.</summary>
    void NoteAnnouncement()
    {
        if (!Ui.IsSceneChanging && Hero.MainQuest is { IsMet: true } quest) announcedQuest = quest;
    }

    /// <summary>Sets the hero on his way, or shows what stands in it.</summary>
    public void DoQuest1()
    {
        const int traditionQuest = 79;
        if (Ui.RefusesInLift() || Ui.HandIn.HearTalkFirst()) return;
        if (Hero.MainQuest is not { } quest) Ui.IsMovable = true;
        else if (quest.MainQuestId == traditionQuest && Hero.TotalLevel == Levels.OfTradition) Ui.Open(GameUI.Popup.Tradition);
        else if (Hero.TotalLevel < quest.RequiredHeroLevel)
        {
            Log.Info("HeroLevel < RequiredHeroLevel");
            Ui.OpenAssignmentPopup();
            Ui.IsMovable = true;
        }
        else if (GameUI.HasHero(out var control)) RunMainQuest(quest, control);
    }

    void RunMainQuest(MainQuest quest, PlayerControl control)
    {
        // Notices hold the hero until his next quest begins, also one that the player must do by hand.
        Ui.IsMovable = true;
        if (quest.Kind != QuestKind.DeedAlone || quest.IsMet)
        {
            control.StartAutoQuest();
            return;
        }
        Ui.Tell("A08_TXT_050");
        if (quest.MainQuestId == MainQuest.AfterFirstPet) Ui.PetRideButton.PointOut();
        else if (quest.MainQuestId == Config.GameConfig.FlyRequiredMainQuestId) Ui.FlightControls.PointOut();
        else if (quest.MainQuestId == MainQuest.FirstDraw) Ui.OpenGachaMarketPopup();
    }
}
