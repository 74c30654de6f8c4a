namespace Zererizoz.Client;

/// <summary>In the order of the window's tabs.</summary>
public enum RankingBoard { BattlePower, Level, Gold, FieldOfHonor, AbyssTower }

/// <summary>A hero on a board.</summary>
public sealed class RankingInfo(PDRanking row, long value, IEnumerable<PDRankingEquippedGear> gear)
{
    public int AccountHeroId { get; } = row.accountHeroId;
    public int Ranking { get; } = row.ranking;

    public HeroBadge Badge { get; } = new(row.name, row.heroId) { Rank = row.ranking, Level = Levels.Total(row.heroLevel, row.tradition), Value = $"{value}" };

    public HeroLook Look { get; } =
        new(row.heroId, [.. gear.Select(piece => (piece.slotId, piece.gearId, piece.enchantLevel))], row.costumeVisible ? row.costumeId : 0, row.mountTier);
}

/// <summary>The best heroes of the server. Only the rows that can be seen have cards, however long a board is.</summary>
public sealed partial class PopupRankingControl : Behaviour
{
    const int Cards = 10, Pitch = 112, Padding = 8;

    static readonly string[] ValueTitles = ["A12_TXT_003", "A12_TXT_010", "A12_TXT_017", "A12_TXT_024", "A12_TXT_031"];

    public readonly Signal SendBattlePowerRankingEvent = new(), SendLevelRankingEvent = new(), SendGoldRankingEvent = new();
    public readonly Signal SendFieldOfHonorRankingEvent = new(), SendAbyssTowerRankingEvent = new();

    /// <summary>With the hero's id.</summary>
    public readonly Signal<int> SendCheerEvent = new(), SendAccountHeroCheerCountEvent = new(), InquiryRankerEvent = new();

    /// <summary>With the hero's place and his id.</summary>
    public readonly Signal<int, int> SendFieldOfHonorCheerEvent = new();

    [Child("PopupBackground/Toggles")] Tabs tabs;
    [Child("PopupBackground/Section0/ImageBanner/TextBP")] Text valueTitle;
    [Child("PopupBackground/Section0/TextNoRanking")] SceneObject nobody;
    [Child("PopupBackground/Section0/ScrollView")] ScrollView list;
    [Child("PopupBackground/Section1/CharacterModel")] ModelView model;
    [Child("PopupBackground/Section1/TextName")] Text rankerName;
    [Child("PopupBackground/Section1/TextCheer")] Text received;
    [Child("PopupBackground/ButtonInquiry")] Button inquire;
    [Child("PopupBackground/ButtonCheer")] Button cheer;
    [Child("PopupBackground/ImageTextBg/TextCount")] Text cheersGiven;
    [Child("PopupBackground/Section2/TextRank/TextValue")] Text ownRank;
    [Child("PopupBackground/Section2/Text1/TextTime")] Countdown timeLeft;

    List<RankingInfo> shownRankers = [];
    RankingBoard shownBoard;
    RankingInfo selected;
    int firstRow;

    SceneObject Content => list.Content.Object;

    public void EntryAction()
    {
        while (Content.ChildCount < Cards) Content.Child(0).Copy(Content).Name = $"RankingCard{Content.ChildCount - 1}";
        LayCards();
        tabs.Changed.On(this, _ =>
        {
            nobody.Active = false; // that was said of the last board
            AskForBoard();
        });
        cheer.Does(SendCheer);
        inquire.Does(Inquire);
        timeLeft.Format = left => Say("A12_TXT_042", $"{(int)left.TotalHours:00}", $"{left.Minutes:00}");
        Ui.DayChange.Begun.On(this, () =>
        {
            BeginDay();
            AskForBoard();
        });
        BeginDay();
        tabs.Show((int)RankingBoard.BattlePower);
    }

    public void DirectGoFieldOfHonorRanking() => tabs.Show((int)RankingBoard.FieldOfHonor);

    void BeginDay()
    {
        timeLeft.Until(ServerNow.Date.AddDays(1));
        ShowCheersGiven();
    }

    void AskForBoard()
    {
        Signal[] requests =
            [SendBattlePowerRankingEvent, SendLevelRankingEvent, SendGoldRankingEvent, SendFieldOfHonorRankingEvent, SendAbyssTowerRankingEvent];
        requests[tabs.Current].Raise();
    }

    // --- The list ---

    public void ShowBoard(RankingBoard board, IEnumerable<RankingInfo> rankers)
    {
        if ((int)board != tabs.Current) return;
        (shownBoard, shownRankers) = (board, [.. rankers.OrderBy(ranker => ranker.Ranking)]);
        var own = shownRankers.Find(ranker => ranker.AccountHeroId == Hero.CharacterAccountId);
        (valueTitle.Content, nobody.Active) = (Say(ValueTitles[(int)board]), shownRankers.Count == 0);
        ownRank.Content = own == null ? Say("A12_TXT_039") : Say("A12_TXT_043", own.Ranking);
        list.Content.Size = list.Content.Size with { Y = shownRankers.Count * Pitch + Padding };
        (list.VerticalPosition, firstRow) = (1, 0);
        ChooseRanker(shownRankers.FirstOrDefault());
    }

    protected override void LateFrame()
    {
        int top = Math.Max((int)list.Content.AnchoredPosition.Y / Pitch - 1, 0);
        if (top == firstRow) return;
        firstRow = top;
        LayCards();
    }

    /// <summary>A row keeps its card for as long as it is near, so a scroll moves only the cards at the ends.</summary>
    void LayCards()
    {
        for (int row = firstRow; row < firstRow + Cards; row++)
        {
            var card = Content.Child(row % Cards);
            card.Active = row < shownRankers.Count;
            if (!card.Active) continue;
            var ranker = shownRankers[row];
            card.Rectangle.AnchoredPosition = card.Rectangle.AnchoredPosition with { Y = -Padding - row * Pitch };
            card.Get<NameCard>().Show(ranker.Badge);
            card.Need("Mark").Active = ranker == selected;
            card.Get<Button>().Does(() => ChooseRanker(ranker));
        }
    }

    // --- The chosen ranker ---

    /// <param name="ranker">null on an empty board.</param>
    void ChooseRanker(RankingInfo ranker)
    {
        bool isOther = ranker != selected;
        selected = ranker;
        LayCards();
        if (!isOther) return;
        (rankerName.Content, received.Content) = (ranker?.Badge.Name ?? "", "");
        model.Clear();
        if (ranker == null) return;
        model.ShowHero(ranker.Look);
        SendAccountHeroCheerCountEvent.Raise(ranker.AccountHeroId);
    }

    public void UpdateAccountHeroCheerCount(int accountHeroId, int cheerCount)
    {
        if (selected?.AccountHeroId == accountHeroId) received.Content = Say("A12_TXT_005", cheerCount);
    }

    void Inquire()
    {
        if (selected != null) InquiryRankerEvent.Raise(selected.AccountHeroId);
    }

    void SendCheer()
    {
        if (selected == null) return;
        if (Hero.CheerAccountHeroList.Contains(selected.AccountHeroId)) Ui.Tell("A12_TXT_037");
        else if (Hero.GetCheerCount() >= Limits.Cheers) Ui.Tell("A12_TXT_038");
        else if (shownBoard == RankingBoard.FieldOfHonor) SendFieldOfHonorCheerEvent.Raise(selected.Ranking, selected.AccountHeroId);
        else SendCheerEvent.Raise(selected.AccountHeroId);
    }

    public void UpdateCheer(int accountHeroId, int cheerCount)
    {
        UpdateAccountHeroCheerCount(accountHeroId, cheerCount);
        ShowCheersGiven();
        Ui.Tell("A12_TXT_036", $"{Config.TraditionList.Find(Hero.Tradition)?.TrainingRewardExp:n0}");
        Ui.PlaySound("CHEER");
    }

    void ShowCheersGiven() => cheersGiven.Content = Say("A12_TXT_007", Hero.GetCheerCount(), Limits.Cheers);

    // --- Called by name only ---

    public void SleepRankingCamera() => model.IsAsleep = true;
    public void RevivalRankingCamera() => model.IsAsleep = false;
}
