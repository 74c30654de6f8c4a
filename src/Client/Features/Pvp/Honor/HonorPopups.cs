namespace Zererizoz.Client;

/// <summary>The hero's standing, and the duels in which he has challenged or was challenged.</summary>
public sealed partial class BattleRecordPopup : ClosableDialog
{
    [Child("PopupBackground/Section0/Records")] Rows rows;
    [Child("PopupBackground/Section1/TextValue")] Text ranking;
    [Child("PopupBackground/Section2/TextTitle/Text")] Text title;
    [Child("PopupBackground/Section2/TextPoint/Text")] Text fame;
    [Child("PopupBackground/Section2/TextVictory/Text")] Text streak;

    public void ShowStanding()
    {
        (ranking.Content, title.Content) = (FieldOfHonor.SayRank("A09_TXT_019"), Hero.FameTitle);
        (fame.Content, streak.Content) = ($"{Hero.FamePoint:n0}", $"{Hero.BestFieldOfHonorSuccessiveVictories:n0}");
    }

    public void Show(PDFieldOfHonorBattleRecord[] records) => rows.Show<SceneObject, PDFieldOfHonorBattleRecord>(records.Where(duel => duel != null), Fill);

    static void Fill(SceneObject row, PDFieldOfHonorBattleRecord duel)
    {
        bool isOwn = duel.challengerId == Hero.CharacterAccountId, hasWon = isOwn == duel.isChallengerVictory;
        string other = ColorUtility.Literal(isOwn ? duel.targetName : duel.challengerName);
        row.Need<Text>("Text").Content = (isOwn, duel.isChallengerVictory) switch
        {
            (true, true) => Say("A09_TXT_016", other, Math.Min(duel.targetRanking, duel.challengerRanking)),
            (true, false) => Say("A09_TXT_017", other),
            (false, true) => Say("A09_TXT_015", other, Math.Max(duel.targetRanking, duel.challengerRanking)),
            (false, false) => Say("A09_TXT_014", other),
        };
        (row.Need("Won").Active, row.Need("Lost").Active) = (hasWon, !hasWon);
    }
}

/// <summary>What each range of ranks gets every day, and when the hero's share is due.</summary>
public sealed partial class RankingRewardPopup : ClosableDialog
{
    /// <summary>The wait has ended while the popup was shown.</summary>
    public readonly Signal Due = new();

    [Child("PopupBackground/ButtonApply")] public Button Receive;
    [Child("PopupBackground/ButtonApply/ContentsNoticeMark")] SceneObject mark;
    [Child("PopupBackground/Section0/Ranges")] Rows ranges;
    [Child("PopupBackground/Section1/TextValue")] Text ranking;
    [Child("PopupBackground/Section2/TextTime")] Countdown time;
    [Child("PopupBackground/Section2/Reword")] Rows own;

    static List<FieldOfHonorRankingReward> Rewards => Config.FOH.FieldOfHonorRankingRewardList;

    protected override void Wake()
    {
        base.Wake();
        time.Format = left => SayClock("A09_TXT_035", left);
        time.Ended.On(this, () => mark.Active = true);
        time.Ended.On(this, Due.Raise);
        ranges.Show(Enumerable.Reverse(Rewards), (SceneObject row, FieldOfHonorRankingReward range) =>
        {
            row.Need("Medal").Active = range.MaxRank == 1;
            row.Need<Text>("Text").Content = range.MinRank != range.MaxRank ? Say("A09_TXT_025", range.MinRank, range.MaxRank)
                : range.MinRank == LadderRank.Unranked ? Say("A09_TXT_091") : Say("A09_TXT_024", range.MinRank);
            ShowItems(row.Find<Rows>("Reward"), range);
        });
    }

    public void Show()
    {
        (ranking.Content, mark.Active) = (FieldOfHonor.SayRank("A09_TXT_033"), false);
        ShowItems(own, Config.FOH.OwnReward);
        time.Follow(() => Hero.CurrentFieldOfHonorRankingRewardRemainTime);
    }

    /// <param name="range">null shows nothing.</param>
    static void ShowItems(Rows cells, FieldOfHonorRankingReward range) =>
        cells.Show(range?.FieldOfHonorRankingRewardItemList ?? [],
            (ThingCell cell, FieldOfHonorRankingRewardItem item) => cell.ShowItem(item.ItemId, item.ItemCount));
}

/// <summary>One more challenge, for diamonds or for a video. Of the video's three buttons it shows the one that is due.</summary>
public sealed partial class ChallengeOffer : ClosableDialog
{
    [Child("PopupBackground/Display/Text")] Text message;
    [Child("PopupBackground/ButtonApply")] Button buy;
    [Child("PopupBackground/ButtonCancel")] Button cancel;
    [Child("PopupBackground/ButtonEnter")] Button enter;
    [Child("PopupBackground/ButtonAddView")] Button watch;
    [Child("PopupBackground/ButtonAddView/Text1")] Text watchCaption;
    [Child("PopupBackground/ButtonAddView/Text2")] Text watched;
    [Child("PopupBackground/ButtonCoolTime")] SceneObject waiting;
    [Child("PopupBackground/ButtonCoolTime/Text2")] Countdown coolTime;

    static Advertisement Video => Config.AdvertisementList.Find(VideoPlace.FieldOfHonor);

    public void Begin(Action bought, Action earned)
    {
        message.Content = Say("A10_TXT_205", Config.FOH.AdditionalChallengeUnOwnDia);
        buy.Does(bought);
        enter.Does(earned);
        watch.Does(() => Advertisement.Watch(Video.ContentId));
        cancel.Does(Hide);
        coolTime.Format = left => SayClock("A39_TXT_005", left);
        coolTime.Ended.On(this, ShowState);
        Ui.DayChange.Begun.On(this, ShowState);
    }

    /// <summary>The button of the videos takes the earned challenge.</summary>
    public void LetIn()
    {
        watchCaption.Content = Say("A27_BTN_059");
        watch.Does(enter.Clicked.Raise);
    }

    public void ShowState()
    {
        var progress = Advertisement.ProgressOf(Video.ContentId);
        bool isEarned = Config.FOH.HasEarnedChallenge, mustWait = !isEarned && progress?.RemainingTime > Clock.RealNow;
        (enter.Object.Active, waiting.Active, watch.Object.Active) = (isEarned, mustWait, !isEarned && !mustWait);
        watched.Content = Say("A24_TXT_005", progress?.RewardCount ?? 0, Video.LimitCount);
        if (mustWait) coolTime.Follow(() => progress.RemainingTime - Clock.RealNow);
    }
}
