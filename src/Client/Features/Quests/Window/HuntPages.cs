namespace Zererizoz.Client;

/// <summary>What the pages of both hunts have: the round with its prey, the rounds of the day, and a button that leads there.</summary>
public abstract partial class HuntPage : Behaviour, IWakesFirst
{
    /// <summary>The keys of a hunt's texts.</summary>
    protected sealed record Wording(string Round, string AllDone, string Rounds, string Prey, string PreyDone);

    [Child("ImageRightBottomBg/ButtonMoveImmediately")] public Button Go;
    [Child("ImageReadyForQuest")] SceneObject notIssued;
    [Child("ImageRightUpperBg/ImageTitle/Text")] Text title;
    [Child("ImageRightUpperBg/ImageQuestMission/TextMission")] SceneObject mission;
    [Child("ImageRightUpperBg/ImageQuestMission/TextMission/Text0")] Text prey;
    [Child("ImageRightUpperBg/ImageQuestMission/TextMission/Gauge")] GaugeView kills;
    [Child("ImageRightUpperBg/ImageQuestMission/TextComplete")] SceneObject allDone;
    [Child("ImageRightCenterBg/ImageNothing")] SceneObject noRewards;

    /// <param name="round">null once the day's rounds are done.</param>
    public static string Progress(string key, HuntingRound round, int rounds) => Say(key, RoundsDone(round, rounds), rounds);

    static int RoundsDone(HuntingRound round, int rounds) => round?.No - 1 ?? rounds;

    /// <returns>whether the hero has the hunt. If not, a note takes the place of everything.</returns>
    protected bool ShowIssued(bool isIssued)
    {
        foreach (var block in Object.Children) block.Active = (block == notIssued) != isIssued;
        return isIssued;
    }

    /// <summary>Who presses on after he has taken a reward isn't sent off by that: the way to the next prey comes up on the other side.</summary>
    protected void OffersReward(Button button, Action take) => button.Does(() =>
    {
        var way = Go.Rectangle;
        if (way.AnchorMin.X == button.Rectangle.AnchorMin.X)
        {
            way.AnchorMin = way.AnchorMax = way.AnchorMin with { X = 1 - way.AnchorMin.X };
            way.AnchoredPosition = way.AnchoredPosition with { X = -way.AnchoredPosition.X };
        }
        take();
    });

    protected void ShowRound(HuntingRound round, int rounds, GaugeView day, Wording words)
    {
        day.Show(words.Rounds, RoundsDone(round, rounds), rounds);
        title.Content = round == null ? Say(words.AllDone) : Say(words.Round, round.No);
        allDone.Active = noRewards.Active = round == null;
        (mission.Active, Go.Object.Active) = (round != null, round is { IsDone: false });
        if (round == null) return;
        string name = Config.MonsterList.Find(round.MonsterId)?.Name;
        prey.Content = Say(round.IsDone ? words.PreyDone : words.Prey, name, round.MonsterCount, round.MonsterKillCount, round.MonsterCount);
        kills.Show((float)round.MonsterKillCount / round.MonsterCount, "");
    }
}

public sealed partial class DailyQuestPage : HuntPage
{
    static readonly Wording Words = new("A08_TXT_012", "A08_TXT_018", "A08_TXT_011", "A02_TXT_004", "A02_TXT_068");

    [Child("ImageCenterBg/ImageAllCompleteBg/ButtonAllComplete")] public Button FinishAll;
    [Child("ImageCenterBg/ImageAllCompleteBg/ImageRound/Gauge")] GaugeView day;
    [Child("ImageCenterBg/ImageAllCompleteBg/ImageSpendDia")] PriceTag priceOfAll;
    [Child("ImageCenterBg/ImageRewardBg/ImageRewardList")] SceneObject dayReward;
    [Child("ImageCenterBg/ImageRewardBg/ImageRewardList/ImageExp/Text")] Text dayExp;
    [Child("ImageCenterBg/ImageRewardBg/ImageRewardList/ImageItemList/List")] Rows dayItems;
    [Child("ImageCenterBg/ImageRewardBg/ImageComplete")] SceneObject dayDone;
    [Child("ImageRightCenterBg/ImageExp/Text")] Text exp;
    [Child("ImageRightCenterBg/ImageGold/Text")] Text starEssence;
    [Child("ImageRightCenterBg/ImageItemList/List")] Rows items;
    [Child("ImageRightBottomBg")] SceneObject actions;
    [Child("ImageRightBottomBg/TextGrade/ImageStars")] SceneObject stars;
    [Child("ImageRightBottomBg/TextGradeUp/Price")] PriceTag priceOfStars;
    [Child("ImageRightBottomBg/ButtonGradeUp")] Button gradeUp;
    [Child("ImageRightBottomBg/ImageCompensations")] SceneObject claims;
    [Child("ImageRightBottomBg/ImageCompensations/ButtonNormal")] Button claim;
    [Child("ImageRightBottomBg/ImageCompensations/ButtonDia")] Button claimTwice;
    [Child("ImageRightBottomBg/ImageCompensations/ButtonDia/Text")] Text claimTwiceCaption;

    static GameConfig Rules => Config.GameConfig;

    /// <summary>Of finishing all rounds at once. The round under way is one of them.</summary>
    public static Cost PriceOfAll =>
        new(Money.Dia, Hero.DailyQuest?.CurrentRound is { } round ? Rules.DailyQuestClearUnOwnDiaPerRound * (Rules.DailyQuestRoundCount - round.No + 1) : 0);

    protected override void Wake()
    {
        claimTwiceCaption.Content = Say("A08_BTN_011", Rules.DailyQuestRoundClearUnOwnDia);
        gradeUp.Does(RaiseStars);
        OffersReward(claim, Ui.SendDailyQuestRoundComplete);
        OffersReward(claimTwice, () => new Cost(Money.Dia, Rules.DailyQuestRoundClearUnOwnDia).Pay(Ui.SendDailyQuestRoundPayComplete, Ui.OnCloseQuestPopup));
    }

    public void Fill()
    {
        if (!ShowIssued(Hero.DailyQuest != null)) return;
        var (quest, round) = (Hero.DailyQuest, Hero.DailyQuest.CurrentRound);
        ShowRound(round, Rules.DailyQuestRoundCount, day, Words);
        priceOfAll.Show(PriceOfAll);
        FinishAll.IsInteractable = dayReward.Active = actions.Active = round != null;
        exp.Object.Parent.Active = starEssence.Object.Parent.Active = items.Object.Active = round != null;
        dayDone.Active = round == null;
        if (round == null) return;

        dayExp.Content = $"{Config.DailyQuestRewardList.Find(quest.RewardId)?.Exp:#,###}";
        dayItems.Show(Config.DailyQuestRewardItemList.Where(row => row.RewardItemGroupId == quest.RewardItemGroupId),
            (ThingCell cell, DailyQuestRewardItem row) => cell.ShowReward(row.ItemId, row.Count));
        var reward = Config.DailyQuestRoundRewardList.Find(round.RewardId);
        (exp.Content, starEssence.Content) = ($"{reward?.Exp * (round.IsStarGradeUp ? 2L : 1):n0}", $"{reward?.StarEssense:n0}");
        items.Show(Config.DailyQuestRoundRewardItemList.Where(row => row.RewardItemGroupId == round.RewardItemGroupId),
            (ThingCell cell, DailyQuestRoundRewardItem row) => cell.ShowReward(row.ItemId, row.Count));
        ShowStars(round.IsStarGradeUp ? Limits.HuntStars : round.StarGrade);
        priceOfStars.Show(Money.OwnGold, Rules.DailyQuestStarGradeUpGold * (Limits.HuntStars - round.StarGrade));
        if (round.IsDone && !claims.Active) App.Ui.Surprise(); // the last prey has just fallen
        claims.Active = round.IsDone;
    }

    void ShowStars(int count)
    {
        foreach (var (index, star) in stars.Children.Index()) star.Active = index < count;
        gradeUp.IsInteractable = count < Limits.HuntStars;
    }

    void RaiseStars()
    {
        if (priceOfStars.Cost.IsAffordable) Requests.SendDailyQuestRoundStarGradeUpgrade();
        else Ui.Tell("A06_TXT_009");
    }
}

public sealed partial class SuppressionPage : HuntPage
{
    static readonly Wording Words = new("A08_TXT_023", "A08_TXT_027", "A08_TXT_021", "A02_TXT_005", "A02_TXT_069");

    [Child("ImageCenterBg/MonsterModel")] ModelView model;
    [Child("ImageCenterBg/ImageDone")] SceneObject dayDone;
    [Child("ImageCenterBg/ImageCompleteDisplay/ImageRound/Gauge")] GaugeView day;
    [Child("ImageCenterBg/ImageCompleteDisplay/ImageReward/Image/Text")] Text dayDia;
    [Child("ImageRightCenterBg/ImageExp/Text")] Text exp;
    [Child("ImageRightCenterBg/ImageDia/Text")] Text dia;
    [Child("ImageRightBottomBg/ButtonCompleteImmediately")] Button handIn;

    protected override void Wake() => OffersReward(handIn, Ui.SendSuppressionQuestRoundComplete);

    public void Fill()
    {
        if (!ShowIssued(Hero.SuppressionQuest != null)) return;
        var round = Hero.SuppressionQuest.CurrentRound;
        ShowRound(round, Config.GameConfig.SuppressionQuestRoundCount, day, Words);
        dayDia.Content = $"{Config.GameConfig.SuppressionQuestRewardOwnDia:#,###}";
        exp.Object.Parent.Active = dia.Object.Parent.Active = model.Object.Active = round != null;
        (handIn.Object.Active, dayDone.Active) = (round is { IsDone: true }, round == null);
        if (round == null) return;
        var reward = Config.SuppressionQuestRoundRewardList.Find(round.RewardId);
        (exp.Content, dia.Content) = ($"{reward?.Exp:#,###}", $"{reward?.OwnDia:#,###}");
        if (Config.MonsterList.Find(round.MonsterId) is { } monster) model.ShowMonster(monster.MonsterCharacterId, headroom: 0.1f);
    }
}
