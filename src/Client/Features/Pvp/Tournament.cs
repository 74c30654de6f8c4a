/*
 * Describes the tournament's trial and final as play modes, along with their reward and revival
 * tables. Most values are copied once from the rows and stay fixed, while the lists of rewards and
 * buffs start empty and are filled later. The mode members tell the rest of the client how to
 * name, open and display each round. The trial has a card, a daily limit and an information
 * request, whereas the final is entered by direct request.
 */
namespace Zererizoz.Client;

/// <summary>The first half of a tournament, at times of the day. The best of it go on to the final.</summary>
public partial class TournamentArenaTrial(WPDTournamentArenaTrial row)
    : FlightMission(PlayerLocation.TournamentArenaTrial, row.requiredMainQuestId, row.requiredMountTier, row.startDelayTime)
{
    public int RecommendPower { get; } = row.recommendPower;
    public int MaxPlayCount { get; } = row.maxPlayCount; // a day
    public double StartXPosition { get; } = row.startXPosition;
    public double StartYPosition { get; } = row.startYPosition;
    public double StartZPosition { get; } = row.startZPosition;
    /// <summary>
    /// The same number also goes to the FlightMission base and to the card, so the three can't
    /// drift apart.
    /// </summary>
    public int StartDelayTime { get; } = row.startDelayTime; // how long it can be entered after each opening, in seconds
    public int LimitTime { get; } = row.limitTime;
    public int ResurrectionPopupTime { get; } = row.resurrectionPopupTime; // for the dead to decide, in seconds
    public int ResurrectionInvincibleTime { get; } = row.resurrectionInvincibleTime;
    public int MaxMemberCount { get; } = row.maxMemberCount;
    public int PointPerKill { get; } = row.pointPerKill;
    /// <summary>
    /// The popup's timer runs one second less than this.
    /// </summary>
    public int ResultPopupTime { get; } = row.resultPopupTime;
    public int LocationId { get; } = row.locationId;
    public override string SceneName { get; } = row.sceneName;
    /// <summary>
    /// The card gets this very list, not a copy, so rewards added later belong to it too.
    /// </summary>
    public List<AvailableReward> TournamentArenaTrialAvailableRewardList { get; } = [];

    // --- The mode ---

    public override bool IsBattle => true;
    /// <summary>
    /// True at each tenth kill in a row: 10 and 20, but not 9 or 11. A count of 0 would give true
    /// as well.
    /// </summary>
    public override bool? Praises(int killsInARow) => killsInARow % 10 == 0;
    public override int Menu => MenuNo.Tournament;
    public override int TaskId => AssignmentId.Tournament;
    public override string LineKey => "tournamentarena";
    protected override string LineTextKey => "Q-LOG_DESC_0017";
    protected override int PlaysADay => MaxPlayCount;
    /// <summary>
    /// Tied to the used-up plays, which grow when a battle starts, in the controller's
    /// ReceiveStart.
    /// </summary>
    public override bool PaysNothing => IsUsedUp;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<TournamentArenaTrialUIControl>();
    public override int PlaceId => 5;
    /// <summary>
    /// Asks for the tournament's information rather than sending the enter command; entersAtOnce
    /// travels along with the request.
    /// </summary>
    public override void Ask(bool entersAtOnce) => Ui.SendTournamentArenaInfo(entersAtOnce);

    /// <summary>
    /// Built at each read. The cut-off belongs to the final, which may be missing; the rules text
    /// then gets null instead of failing.
    /// </summary>
    public override TimedCard Card => new("TournamentArena", StartDelayTime)
    {
        CardKey = "A10_NAME_019", TitleKey = "A10_NAME_019", ScheduleKey = "A10_TXT_203",
        Picture = 8, PopupPicture = 12, PlaysKey = "A10_TXT_163", Rewards = TournamentArenaTrialAvailableRewardList, RecommendPower = RecommendPower,
        Rules = Say("A10_TXT_906", Config.TournamentArenaFinal?.CutOffRanking),
    };

    /// <summary>
    /// Either record may be null when there is no best result yet; the name and points are then
    /// passed on as null.
    /// </summary>
    public TimedStanding StandingOf(TournamentArenaTrialInfoResponseBody body) =>
        new("A10_NAME_020", 0, null, BestResult.Of(body.bestRecord?.name, body.bestRecord?.point), body.myBestRecord?.point);
}

public partial class TournamentArenaFinal(WPDTournamentArenaFinal row) : PlayMode(PlayerLocation.TournamentArenaFinal)
{
    /// <summary>
    /// Inclusive: the trial's result popup sends ranks from 1 up to this one to the final and the
    /// others out.
    /// </summary>
    public int CutOffRanking { get; } = row.cutoffRanking; // the last place of the trial that takes part
    public double StartXPosition { get; } = row.startXPosition;
    public double StartYPosition { get; } = row.startYPosition;
    public double StartZPosition { get; } = row.startZPosition;
    /// <summary>
    /// Added to the moment at which the client learned of the trial's end, so it doesn't depend on
    /// the time of day.
    /// </summary>
    public int StartDelayTime { get; } = row.startDelayTime; // seconds from the end of the trial
    public int LimitTime { get; } = row.limitTime;
    public int ResurrectionPopupTime { get; } = row.resurrectionPopupTime;
    public int ResurrectionInvincibleTime { get; } = row.resurrectionInvincibleTime;
    public int PointPerKill { get; } = row.pointPerKill;
    public int WinnerPoint { get; } = row.winnerPoint;
    /// <summary>
    /// The controller starts the buffs with the remaining time from the completion message, not
    /// with this.
    /// </summary>
    public int WinnerBuffDuration { get; } = row.winnerBuffDuration;
    public int ResultPopupTime { get; } = row.resultPopupTime;
    public int LocationId { get; } = row.locationId;
    public string SceneName { get; } = row.sceneName;
    /// <summary>
    /// Filled after construction. The controller starts these buffs when the final completes.
    /// </summary>
    public List<BaseBuff> TournamentArenaWinnerBuffList { get; } = [];
    public void ClearBuffEndTime() => TournamentArenaWinnerBuffList.EndAt(0);

    // --- The mode ---

    public override string Name => Say("A10_NAME_019");
    public override bool IsBattle => true;
    public override bool? Praises(int killsInARow) => killsInARow % 10 == 0;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<TournamentArenaFinalUIControl>();
    /// <summary>
    /// Sends the same request as the trial's result popup does for those who qualify; the call
    /// passed in isn't used.
    /// </summary>
    public override void GoBack(RunCall call) => Requests.SendTournamentArenaFinalEnter();
}

/// <summary>What points are worth to heroes of a tradition.</summary>
public partial class TournamentArenaTrialReward(WPDTournamentArenaTrialReward row)
{
    /// <summary>
    /// Plain data: nothing in this class works out a reward. The result popups show the amounts
    /// that come from the server in BattlePay.
    /// </summary>
    public int Tradition { get; } = row.tradition;
    public long Exp { get; } = row.exp;
    public int PointPerExp { get; } = row.pointPerExp;
    public int ExpPointLimit { get; } = row.expPointLimit;
    public int AchievePoint { get; } = row.achievePoint;
    public int PointPerAchievePoint { get; } = row.pointPerAchievePoint;
    public int AchievePointLimit { get; } = row.achievePointLimit;
    public int FamePoint { get; } = row.famePoint;
    public int PointPerFamePoint { get; } = row.pointPerFamePoint;
    public int FamePointLimit { get; } = row.famePointLimit;
}

public partial class TournamentArenaFinalReward(WPDTournamentArenaFinalReward row)
{
    /// <summary>
    /// The same fields as the trial's, but a type of its own, so the two tables can't be mixed up.
    /// </summary>
    public int Tradition { get; } = row.tradition;
    public long Exp { get; } = row.exp;
    public int PointPerExp { get; } = row.pointPerExp;
    public int ExpPointLimit { get; } = row.expPointLimit;
    public int AchievePoint { get; } = row.achievePoint;
    public int PointPerAchievePoint { get; } = row.pointPerAchievePoint;
    public int AchievePointLimit { get; } = row.achievePointLimit;
    public int FamePoint { get; } = row.famePoint;
    public int PointPerFamePoint { get; } = row.pointPerFamePoint;
    public int FamePointLimit { get; } = row.famePointLimit;
}

public partial class TournamentArenaTrialRankingReward(WPDTournamentArenaTrialRankingReward row)
{
    /// <summary>
    /// The place in the trial to which this item belongs; the final has its own table below.
    /// </summary>
    public int Ranking { get; } = row.ranking;
    public int ItemId { get; } = row.itemId;
    public int Count { get; } = row.count;
    public bool Owned { get; } = row.owned;
}

public partial class TournamentArenaFinalRankingReward(WPDTournamentArenaFinalRankingReward row)
{
    public int Ranking { get; } = row.ranking;
    public int ItemId { get; } = row.itemId;
    public int Count { get; } = row.count;
    public bool Owned { get; } = row.owned;
}

/// <summary>What the hero's so many-th revival costs: stones, or diamonds if there aren't enough of them.</summary>
public partial class TournamentArenaTrialResurrection(WPDTournamentArenaTrialResurrection row)
{
    /// <summary>
    /// The numbers should run on without a gap, in the list's order. With rows 1, 3 and 4, a second
    /// revival would match none and be priced at zero, while from 3 on the last row holds.
    /// </summary>
    public int ResurrectionCount { get; } = row.resurrectionCount; // from 1
    /// <summary>
    /// Copied with the diamonds into a RevivalPrice, so that both rounds can share one price
    /// search.
    /// </summary>
    public int RevivalStone { get; } = row.revivalStone;
    public int UnOwnDia { get; } = row.unOwnDia;
}

/// <inheritdoc cref="TournamentArenaTrialResurrection"/>
public partial class TournamentArenaFinalResurrection(WPDTournamentArenaFinalResurrection row)
{
    /// <summary>
    /// Matched against the hero's revival count in the final, which starts again from 0 or from
    /// what Return holds.
    /// </summary>
    public int ResurrectionCount { get; } = row.resurrectionCount;
    public int RevivalStone { get; } = row.revivalStone;
    public int UnOwnDia { get; } = row.unOwnDia;
}
