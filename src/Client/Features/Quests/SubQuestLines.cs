namespace Zererizoz.Client;

/// <summary>The lines below the main quest, which go round: the daily quest, the suppression quest, and what else the day has left.</summary>
public sealed partial class SubQuestLines : HudBehaviour
{
    /// <summary>Each has two entries, so that every page has neighbours on both sides: its number, and that plus three.</summary>
    public enum QuestLine { Daily, Suppression, Assignment }

    const int QuestLineKinds = 3;

    [Child("Canvas/PanelQuest")] SceneObject questPanel;
    [Child("Canvas/PanelQuest/ImageQuestScroll")] SlowSwipeCircularScroll scroll;
    [Child("Canvas/PanelQuest/ImageQuestScroll/List")] SceneObject lines;

    public bool CanDailyQuest { get; set; }
    public bool CanSupressionQuest { get; set; }
    public bool CanEtc { get; set; }

    /// <summary>The main quests after which daily and suppression quests open.</summary>
    int dailyRequiredQuestId, suppressionRequiredQuestId;

    protected override void Wake() => scroll.OnChangedPage.On(this, MarkFollowedLine);

    public void SetVisibleSubQuestBorder(bool flag) => Show(questPanel, "ImageQuestScroll/SelectEffect", flag);

    public void UpdateSubQuest(bool canDaily, bool canSupress)
    {
        (CanDailyQuest, CanSupressionQuest, CanEtc) = (canDaily, canSupress, Ui.IsMenuActivated(AssignmentLine.AssignmentLineActivationNo));
        if (CanEtc)
        {
            InstantiateEtc();
            Ui.AssignmentLine.UpdateAssignSet(false);
        }
        if (canDaily)
        {
            AddDailyLine();
            UpdateDailyQuest();
        }
        if (canSupress)
        {
            AddSuppressionLine();
            UpdateSupressionQuest();
        }
    }

    // --- The entries ---

    void AddDailyLine() => AddLine(QuestLine.Daily, DoQuest2);
    void AddSuppressionLine() => AddLine(QuestLine.Suppression, DoQuest3);
    public void InstantiateEtc() => AddLine(QuestLine.Assignment, Ui.AssignmentLine.DoQuest4);

    static string EntryName(int number) => $"ImageQuest{number}";
    static QuestLine LineOf(SceneObject entry) => (QuestLine)((entry.Name[^1] - '0') % QuestLineKinds);

    public bool HasLine(QuestLine line)
    {
        foreach (var entry in lines.Children)
            if (LineOf(entry) == line) return true;
        return false;
    }

    string TextOf(QuestLine line) => lines.Find<Text>($"{EntryName((int)line)}/Text") is { } text ? text.Content : "";

    public void Write(QuestLine line, string text)
    {
        foreach (var entry in lines.Children)
            if (LineOf(entry) == line) entry.Need<Text>("Text").Content = text;
    }

    void AddLine(QuestLine line, Action touched)
    {
        scroll.Object.Active = true;
        if (HasLine(line)) return;
        var template = Config.LoadBundleAsset<SceneObject>("gui_game", "ImageQuest2");
        if (template == null) return;
        foreach (int number in (int[])[(int)line, (int)line + QuestLineKinds])
        {
            var entry = template.Copy(lines);
            entry.Name = EntryName(number);
            entry.Get<Button>().Clicked.On(this, touched);
        }
        if (lines.ChildCount <= 2) return;
        Show(questPanel, "Toggle", true);
        scroll.canSwipe = true;
    }

    // --- Their order ---

    void SortLines()
    {
        for (int number = 0; number < 2 * QuestLineKinds; number++)
            if (lines.Find(EntryName(number)) is { } entry) entry.MoveLast();
        scroll.Init();
    }

    /// <summary>Turns to a hunt that is under way, or else to what the day has left.</summary>
    public void SetQuestPanel() => TurnTo((line, step) => line == QuestLine.Assignment ? step >= 2 : RoundOf(line) != null);

    /// <param name="isWanted">also gets the number of lines that were passed over.</param>
    void TurnTo(Func<QuestLine, int, bool> isWanted)
    {
        SortLines();
        int count = lines.ChildCount;
        if (count == 0) return;
        for (int step = 0; step <= count / 2 && !isWanted(LineOf(lines.Child(0)), step); step++) lines.Child(0).MoveLast();
        // The page on the screen is the second one.
        lines.Child(count - 1).MoveFirst();
        scroll.Init();
    }

    public void OnValueChangedQuest() => scroll.ToNextPage(slide: true);

    void MarkFollowedLine(SceneObject currentPage) => SetVisibleSubQuestBorder(LineOf(currentPage) switch
    {
        QuestLine.Daily => Hero.AutoDailyQuest,
        QuestLine.Suppression => Hero.AutoSuppressionQuest,
        _ => false,
    });

    // --- The two hunts ---

    static HuntingRound RoundOf(QuestLine line) => line == QuestLine.Daily
        ? Hero.DailyQuest?.CurrentRound
        : Hero.SuppressionQuest?.CurrentRound;

    /// <summary>The preference that holds the last day on which the player took up the daily quest.</summary>
    static string DailyQuestDayKey => $"DQDT:{Hero.CharacterAccountId}";

    static string ServerDay => ServerNow.ToShortDateString();

    static bool IsPast(int mainQuestId) => Hero.MainQuest is not { } quest || quest.MainQuestId > mainQuestId;

    public void UpdateDailyQuest()
    {
        if (!IsPast(dailyRequiredQuestId)) return;
        AddDailyLine();
        var quest = Hero.DailyQuest;
        if (quest == null) ShowNoRound(QuestLine.Daily, "");
        else if (quest.CurrentRound is not { } round) ShowHuntOver(QuestLine.Daily, "A02_TXT_023");
        else if (round is { No: 1, MonsterKillCount: 0 } && App.Preferences.GetText(DailyQuestDayKey) != ServerDay)
            ShowNoRound(QuestLine.Daily, Say("A02_TXT_118"));
        else ShowRound(QuestLine.Daily, round, "A02_TXT_004", "A02_TXT_068");
    }

    public void UpdateSupressionQuest()
    {
        if (!IsPast(suppressionRequiredQuestId)) return;
        AddSuppressionLine();
        var quest = Hero.SuppressionQuest;
        if (quest == null) ShowNoRound(QuestLine.Suppression, "");
        else if (quest.CurrentRound is not { } round) ShowHuntOver(QuestLine.Suppression, "A02_TXT_024");
        else ShowRound(QuestLine.Suppression, round, "A02_TXT_005", "A02_TXT_069");
    }

    void ShowNoRound(QuestLine line, string text)
    {
        Write(line, text);
        SetQuestPanel();
    }

    void ShowHuntOver(QuestLine line, string key)
    {
        SetVisibleSubQuestBorder(false);
        ShowNoRound(line, Say(key));
    }

    void ShowRound(QuestLine line, HuntingRound round, string progressKey, string doneKey)
    {
        if (!round.IsDone)
        {
            string monster = Config.MonsterList.Find(round.MonsterId)?.Name;
            Write(line, Say(progressKey, monster, round.MonsterCount, round.MonsterKillCount, round.MonsterCount));
            RefreshOpenPage(line);
            return;
        }
        SetVisibleSubQuestBorder(false);
        bool isInField = Whereabouts.InScene.IsField();
        if (isInField && TextOf(line) != Say(doneKey)) OfferRoundReward(line);
        Write(line, Say(doneKey));
    }

    /// <summary>The page with the reward opens by itself, once.</summary>
    void OfferRoundReward(QuestLine line)
    {
        bool isDaily = line == QuestLine.Daily;
        if (!(isDaily ? Hero.OpenDailyQuestPopupAuto : Hero.OpenSupressionQuestPopupAuto) || RefreshOpenPage(line)) return;
        if (isDaily) Hero.OpenDailyQuestPopupAuto = false;
        else Hero.OpenSupressionQuestPopupAuto = false;
        Ui.QuestPopupQueue.SubQuests.Add(isDaily ? GameUI.EnSubQuestType.Daily : GameUI.EnSubQuestType.Supression);
    }

    /// <returns>whether the quest window shows that hunt.</returns>
    bool RefreshOpenPage(QuestLine line)
    {
        switch (line, (GameUI.Popup)Ui.PopupCode)
        {
            case (QuestLine.Daily, GameUI.Popup.QuestDaily):
                Ui.WhenOpen(GameUI.QuestWindow, window => window.UpdateDailyQuestDisplay());
                return true;
            case (QuestLine.Suppression, GameUI.Popup.QuestSuppress):
                Ui.WhenOpen(GameUI.QuestWindow, window => window.UpdateSupressionQuestDisplay());
                return true;
            default: return false;
        }
    }

    public void TakeUpDailyQuest()
    {
        App.Preferences.Set(DailyQuestDayKey, ServerDay);
        UpdateDailyQuest();
    }

    public void DoQuest2()
    {
        if (!CanDailyQuest || Ui.RefusesInLift() || RoundOf(QuestLine.Daily) is not { } round) return;
        if (TextOf(QuestLine.Daily) == Say("A02_TXT_118"))
        {
            Ui.GoToDailyQuest();
            TakeUpDailyQuest();
        }
        else if (round.IsDone) Ui.GoToDailyQuest();
        else if (GameUI.HasHero(out var control)) Hunt(QuestLine.Daily, control.StartAutoDailyQuest);
    }

    public void DoQuest3()
    {
        if (!CanSupressionQuest || Ui.RefusesInLift() || RoundOf(QuestLine.Suppression) is not { } round) return;
        if (round.IsDone) Ui.GoToSupressQuest();
        else if (GameUI.HasHero(out var control)) Hunt(QuestLine.Suppression, control.StartAutoSuppressionQuest);
    }

    /// <summary>The player sees how the hunt goes, wherever he has begun it.</summary>
    void Hunt(QuestLine line, Action<bool> start)
    {
        TurnTo((other, _) => other == line);
        start(Ui.IsTeleport);
        Ui.IsTeleport = false;
    }

    public void FindRequiredQuests()
    {
        dailyRequiredQuestId = Config.MenuActivationList.Find(MenuActivation.kDailyQuestActivationNo)?.RequiredMainQuestId ?? 0;
        suppressionRequiredQuestId = Config.MenuActivationList.Find(MenuActivation.kSupressQuestActivationNo)?.RequiredMainQuestId ?? 0;
    }
}
