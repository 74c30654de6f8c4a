namespace Zererizoz.Client;

/// <summary>The ladder's page: the hero's standing, three rivals and, further right, the best three.</summary>
public sealed partial class FieldOfHonorPage : TrainingPage
{
    const string Strip = "ImageBg/Viewport/Content";
    const int Places = 3, FirstOfTheBest = 1, FirstRival = 4, MostFreeShown = 10;

    [Child("ImageBg/ImageBanner/TextRanking")] Text ranking;
    [Child("ImageBg/ImageBanner/TextBP")] Text power;
    [Child("ImageBg/ImageBanner/TextHonor")] Text honor;
    [Child("ImageBg/ImageDescBg/TextChallenge/TextValue")] Text freeCount;
    [Child("ImageBg/ImageDescBg/TextVIP/TextValue")] Text boughtCount;
    [Child("ImageBg/MenuBox/ButtonMenu3/ContentsNoticeMark")] SceneObject rewardMark;
    [Child("ImageBg/ButtonLeft")] Button left;
    [Child("ImageBg/ButtonRight")] Button right;
    [Child("ImageBg/Viewport")] Rectangle viewport;
    [Child(Strip)] Rectangle strip;

    readonly WindowPart<BattleRecordPopup> records = new(PopupTrainingControl.Bundle, "PopupBattleRecord");
    readonly WindowPart<RankingRewardPopup> rewards = new(PopupTrainingControl.Bundle, "PopupRankingReward");
    readonly WindowPart<ChallengeOffer> offer = new(PopupTrainingControl.Bundle, "PopupFOHAlert");

    /// <summary>By their positions, from 1.</summary>
    RankerPanel[] panels;

    /// <summary>Whose button was pressed last.</summary>
    PDFieldOfHonorRanker target;

    /// <summary>The best have been asked for since the last list of rivals.</summary>
    bool hasAskedForTopRankers;

    /// <summary>No model is painted meanwhile.</summary>
    public bool IsAsleep { get; set; }

    static FieldOfHonor Record => Config.FOH;
    static int BuyLimit => Hero.MyVIPLevel?.FieldOfHonorBuyLimitCount ?? 0;

    protected override void Init()
    {
        panels = [.. Enumerable.Range(1, 2 * Places).Select(position => Need<RankerPanel>($"{Strip}/Ranker{position}"))];
        Action[] menu = [Window.GoHonor.Raise, Window.GoRanking.Raise, OpenRecords, OpenRewards];
        foreach (var (i, open) in menu.Index()) Need<Button>($"ImageBg/MenuBox/ButtonMenu{i}").Does(open);
        power.Follow(() => Hero.BattlePower, points => Say("A09_TXT_002", $"{points:n0}"));
        left.Does(() => Run(Turn(toTheBest: false)));
        right.Does(ShowTheBest);
    }

    public override void Activate()
    {
        StopRoutines();
        Rest(atTheBest: false);
        foreach (var panel in panels) panel.Clear();
        ShowStanding();
        rewardMark.Active = Hero.CurrentFieldOfHonorRankingRewardRemainTime < 1;
        Window.FieldOfHonorMatchingRankerListEvent.Raise();
    }

    void ShowStanding()
    {
        ranking.Content = FieldOfHonor.SayRank("A09_TXT_001");
        honor.Content = Say("A09_TXT_003", Hero.FameTitle);
        freeCount.Content = Say("A09_TXT_005", Math.Min(Record.FreePlayCount, MostFreeShown), Record.FreeChallengeCount);
        boughtCount.Content = Say("A09_TXT_007", Record.VipPlayCount, BuyLimit);
    }

    protected override void BeginDay() => ShowStanding();

    // --- The rankers ---

    /// <summary>A hero without rivals is taken straight to the best.</summary>
    public void ShowRivals(PDFieldOfHonorRanker[] rankers)
    {
        hasAskedForTopRankers = false;
        Fill(FirstRival, rankers);
        if (Array.TrueForAll(rankers, ranker => ranker == null)) ShowTheBest();
    }

    public void ShowTopRankers(PDFieldOfHonorRanker[] rankers) => Fill(FirstOfTheBest, rankers);

    void Fill(int firstPosition, PDFieldOfHonorRanker[] rankers)
    {
        ShowStanding();
        for (int i = 0; i < Places; i++) panels[firstPosition - 1 + i].Show(rankers.ElementAtOrDefault(i));
    }

    void ShowTheBest()
    {
        if (!hasAskedForTopRankers) Window.FieldOfHonorTopRankerListEvent.Raise();
        hasAskedForTopRankers = true;
        Run(Turn(toTheBest: true));
    }

    float PlaceOfStrip(bool atTheBest) => atTheBest ? -viewport.Area.Width : 0;

    IEnumerator<Wait> Turn(bool toTheBest)
    {
        left.Object.Active = right.Object.Active = false;
        for (float t = 0; t < 1; t += Clock.FrameLength)
        {
            strip.AnchoredPosition = strip.AnchoredPosition with { X = float.Lerp(strip.AnchoredPosition.X, PlaceOfStrip(toTheBest), t) };
            yield return Wait.Frame;
        }
        Rest(toTheBest);
    }

    void Rest(bool atTheBest)
    {
        strip.AnchoredPosition = strip.AnchoredPosition with { X = PlaceOfStrip(atTheBest) };
        (left.Object.Active, right.Object.Active) = (atTheBest, !atTheBest);
    }

    /// <summary>No mask holds a model's camera back, so it rests unless its panel is in view.</summary>
    protected override void Frame()
    {
        float width = viewport.Area.Width / Places;
        for (int i = 0; i < panels?.Length; i++)
        {
            float place = panels.Length - 1 - i + strip.AnchoredPosition.X / width;
            panels[i].Model.IsAsleep = IsAsleep || place < -0.1f || place > Places - 0.9f;
        }
    }

    // --- Records and rewards ---

    void OpenRecords() => records.Show(Window.Dialogs, _ => Window.FieldOfHonorBattleRecordListEvent.Raise()).ShowStanding();

    public void ShowRecords(PDFieldOfHonorBattleRecord[] battleRecords) => records.Tell(made => made.Show(battleRecords));

    void OpenRewards() => rewards.Show(Window.Dialogs, popup =>
    {
        popup.Receive.Does(ReceiveReward);
        popup.Due.On(this, () => rewardMark.Active = true);
    }).Show();

    void ReceiveReward()
    {
        var items = (Record.OwnReward?.FieldOfHonorRankingRewardItemList ?? []).Select(item => item.ItemId);
        if (Hero.CurrentFieldOfHonorRankingRewardRemainTime >= 1) Toast("A09_TXT_093");
        else if (Ui.HasRoomFor(new() { Items = items })) Window.FieldOfhonorRankingRewardReceiveEvent.Raise();
    }

    public void ShowRewardReceived()
    {
        rewardMark.Active = false;
        if (rewards.Made != null) rewards.Made.Show();
    }

    // --- Challenges ---

    static bool HasVideosLeft => !Advertisement.IsUsedUp(VideoPlace.FieldOfHonor);

    internal void AskForChallenge(PDFieldOfHonorRanker ranker)
    {
        target = ranker;
        bool isVip = Hero.MyVIPLevel != null;
        if (ranker.accountHeroId == Hero.CharacterAccountId) Toast("A09_TXT_075");
        else if (Window.m_nCurrentWaitTime > 0) Window.OpenAlertPopup(Say("A09_TXT_013", Record.WaitingTimeResetUnOwnDia), Window.ApplyRemoveWaitingTime);
        else if (Record.FreePlayCount < Record.FreeChallengeCount) Challenge(isFree: true);
        else if (Advertisement.IsOffered(VideoPlace.FieldOfHonor) && (isVip || HasVideosLeft || Record.HasEarnedChallenge))
            offer.Show(Window.Dialogs, made => made.Begin(BuyChallenge, () => Challenge(isFree: true))).ShowState();
        else if (isVip) Window.OpenAlertPopup(Say("A09_TXT_013", Record.AdditionalChallengeUnOwnDia), BuyChallenge);
        else Toast("A09_TXT_072");
    }

    void BuyChallenge()
    {
        offer.Hide();
        Window.CloseAlertPopup();
        if (Record.VipPlayCount >= BuyLimit) Toast("A25_TXT_063");
        else new Cost(Money.Dia, Record.AdditionalChallengeUnOwnDia).Pay(() => Challenge(isFree: false), Ui.CloseTrainingPopup);
    }

    void Challenge(bool isFree)
    {
        offer.Hide();
        if (!GameUI.MustWaitFor(ClientCommandName.kCommand_FieldOfHonorChallenge)) Window.FieldOfHonorChallengeEvent.Raise(target.accountHeroId, target.ranking, isFree);
    }

    public void ShowVideoState() => offer.Tell(made => made.ShowState());
    public void OfferEarnedChallenge() => offer.Tell(made => made.LetIn());

    /// <summary>The rival has moved on the ladder, and the lists are asked for anew.</summary>
    public void ShowRivalHasMoved()
    {
        Window.OpenAlertPopup(Say("A09_TXT_092"), null);
        Window.FieldOfHonorMatchingRankerListEvent.Raise();
        if (hasAskedForTopRankers) Window.FieldOfHonorTopRankerListEvent.Raise();
    }
}

/// <summary>A hero on the ladder, in person.</summary>
public sealed partial class RankerPanel : Behaviour
{
    [Child("Model")] public ModelView Model;
    [Child("ImageRankingBg/TextRanking")] Text ranking;
    [Child("ImageInfoBg/TextName")] Text name;
    [Child("ImageInfoBg/TextLevel")] Text level;
    [Child("ImageInfoBg/TextBP")] Text power;
    [Child("ButtonChallenge")] Button challenge;
    [Child("Vacant")] SceneObject vacancy;

    /// <summary>Nobody knows yet who has this place.</summary>
    public void Clear()
    {
        Show(null);
        vacancy.Active = false;
    }

    /// <param name="ranker">null leaves the place empty.</param>
    public void Show(PDFieldOfHonorRanker ranker)
    {
        vacancy.Active = ranker == null;
        ranking.Object.Parent.Active = name.Object.Parent.Active = challenge.Object.Active = ranker != null;
        if (ranker == null)
        {
            Model.Clear();
            return;
        }
        (ranking.Content, name.Content) = (Say("A09_TXT_010", ranker.ranking), ColorUtility.Literal(ranker.name));
        (level.Content, power.Content) = (Say("A09_TXT_011", Levels.Total(ranker.level, ranker.tradition)), Say("A09_TXT_012", $"{ranker.battlePower:n0}"));
        Model.ShowHero(HeroLook.Of(ranker.heroId, ranker.equippedGears, ranker.costumeVisible ? ranker.costumeId : 0, ranker.mountTier));
        challenge.Does(() => Object.GetInParents<FieldOfHonorPage>().AskForChallenge(ranker));
    }
}
