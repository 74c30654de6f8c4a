namespace Zererizoz.Client;

/// <summary>The quest window: the story, the day's hunts and the season's pass. Its pages read the hero whenever they are filled.</summary>
public sealed partial class PopupQuestControl : Behaviour
{
    const string Bundle = "gui_quests";
    const int Story = 0, Daily = 1, Suppression = 2, Pass = 3;

    /// <summary>With the popup code of the page that is shown now. The pass has none.</summary>
    public readonly Signal<int> SetPopupPageEvent = new();

    [Child("PopupBackground/Toggles")] Tabs tabs;

    readonly WindowPart<ChapterBuffDialog> chapterBuffs = new(Bundle, "PopupChapterBuff");
    readonly WindowPart<QuestionDialog> allComplete = new(Bundle, "PopupAllComplete");

    protected override void Wake()
    {
        tabs.Page<StoryPage>(Story, Bundle, "Display0", made: page =>
        {
            page.Go.Does(MoveImmediately);
            page.Buffs.Does(() => chapterBuffs.Show(Object).Show(page.Chapter));
        }, shown: page => page.Fill());
        tabs.Page<DailyQuestPage>(Daily, Bundle, "Display1", made: page =>
        {
            page.Go.Does(MoveImmediately);
            page.FinishAll.Does(OfferToFinishAll);
        }, shown: page => page.Fill());
        tabs.Page<SuppressionPage>(Suppression, Bundle, "Display2", made: page => page.Go.Does(MoveImmediately), shown: page => page.Fill());
        AddPass();
        tabs.Allows = IsOpen;
        tabs.Changed.On(this, TellPage);
    }

    /// <param name="type">a hunt that the hero doesn't have leads to the story.</param>
    public void DisplaySetPage(int type)
    {
        if (type is not (Story or Daily or Suppression)) return;
        bool hasHunt = type == Daily ? Hero.DailyQuest != null : Hero.SuppressionQuest != null;
        tabs.Show(hasHunt && IsOpen(type) ? type : Story);
    }

    static bool IsOpen(int page)
    {
        int menu = page == Daily ? MenuActivation.kDailyQuestActivationNo : MenuActivation.kSupressQuestActivationNo;
        if (page is Story or Pass || Ui.IsMenuActivated(menu)) return true;
        Ui.Tell("A03_TXT_280");
        return false;
    }

    void TellPage(int page)
    {
        if (page != Pass) SetPopupPageEvent.Raise((int)GameUI.Popup.QuestMain + page);
        if (page is Daily or Suppression) Ui.QuestPopupQueue.RemoveQuestPopup((GameUI.EnSubQuestType)page);
    }

    /// <summary>Sends the hero to what the page's quest asks for.</summary>
    public void MoveImmediately()
    {
        if (!Whereabouts.InScene.IsField())
        {
            Ui.DisplayToastMessage(Say("A28_TXT_142"), ToastType.Normal, GameUI.ToastPosition.Bottom);
            return;
        }
        if (InGameController.Inst.FindPlayer() is { } player) player.Running = false;
        if (tabs.Current != Story) Ui.IsTeleport = Hero.CanTeleport;
        switch (tabs.Current)
        {
            case Story: Ui.MainQuestLine.DoQuest1(); break;
            case Daily:
                Ui.SubQuestLines.TakeUpDailyQuest();
                Ui.SubQuestLines.DoQuest2();
                Log.Info("teleport to day mob");
                break;
            case Suppression:
                Ui.SubQuestLines.DoQuest3();
                Log.Info("teleport to subjugation mob");
                break;
        }
        Ui.OnCloseQuestPopup();
    }

    /// <summary>A main quest was handed in just before the window opened.</summary>
    public void DisplayChapterQuestComplete() => tabs.TellShown<StoryPage>(page => page.Fill(hasJustEnded: true));

    // --- The daily quest ---

    public void UpdateDailyQuestDisplay() => tabs.TellShown<DailyQuestPage>(page => page.Fill());

    public void UpdateDailyQuestRoundStarGradeUpgrade()
    {
        if (Hero.DailyQuest?.CurrentRound is not { IsStarGradeUp: true }) return;
        Ui.Tell("A08_TXT_029");
        UpdateDailyQuestDisplay();
    }

    public void UpdateDayQuestCompleteReward()
    {
        UpdateDailyQuestDisplay();
        Ui.OnDisplayMessage(HuntPage.Progress("A08_TXT_030", Hero.DailyQuest?.CurrentRound, Config.GameConfig.DailyQuestRoundCount));
    }

    void OfferToFinishAll()
    {
        if (Hero.MyVIPLevel is { DailyQuestCompleteEnabled: true }) AskToFinishAll();
        else Ui.Tell("A23_TXT_068", VipLevelToFinishAll());
    }

    /// <returns>-1 if no level allows it.</returns>
    static int VipLevelToFinishAll() =>
        Config.VIPLevelList.Where(row => row.VipLevel > 0 && row.DailyQuestCompleteEnabled).Min(row => (int?)row.VipLevel) ?? -1;

    void AskToFinishAll() => allComplete.Show(Object).Ask(Say("A08_TXT_016", DailyQuestPage.PriceOfAll.Amount), PayToFinishAll);

    static void PayToFinishAll() => DailyQuestPage.PriceOfAll.Pay(Ui.SendDailyQuestTotalComplete, Ui.OnCloseQuestPopup);

    public void UpdateDayQuestAllComplete()
    {
        if (Hero.DailyQuest?.CurrentRound != null) return;
        allComplete.Hide();
        UpdateDailyQuestDisplay();
        if (GameUI.HasHero(out var control)) control.StopAuto(false);
    }

    // --- The suppression ---

    public void UpdateSupressionQuestDisplay() => tabs.TellShown<SuppressionPage>(page => page.Fill());

    public void UpdateSuppressionCompleteReward()
    {
        UpdateSupressionQuestDisplay();
        Ui.OnDisplayMessage(HuntPage.Progress("A08_TXT_031", Hero.SuppressionQuest?.CurrentRound, Config.GameConfig.SuppressionQuestRoundCount));
    }

    /// <summary>A new day has begun. The price of finishing all is another now.</summary>
    public void UpdateHuntPages()
    {
        allComplete.Hide();
        UpdateDailyQuestDisplay();
        UpdateSupressionQuestDisplay();
    }
}
