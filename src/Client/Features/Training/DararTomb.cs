/*
 * Holds the tomb's fixed data and fits it into the shared course of an expedition. The base class
 * asks for what differs: the entries a day, the scene, the extra plays, and the requests for
 * records and rewards. Much of it depends on the hero, since his tradition and whether his class
 * is advanced choose the scene, the titles and the rewards. StandingOf turns the server's reply
 * into what the popup shows before he enters.
 */
namespace Zererizoz.Client;

/// <summary>A tomb that opens at times of the day; its heroes hold out against waves of monsters.</summary>
public partial class DararTomb(WPDDararTomb row)
    : Expedition(PlayerLocation.DararTomb, row.requiredMainQuestId, row.requiredMountTier, row.startDelayTime)
{
    /// <summary>
    /// The entries without any bonus; ExtraPlays reports what the VIP level adds. StandingOf shows
    /// MostPlays as the limit and not this number.
    /// </summary>
    public override int EnterCount { get; } = row.enterCount; // a day
    public int WaveCount { get; } = row.waveCount;
    public override string SceneName { get; } = row.sceneName; // with "_01" behind it for advanced classes
    public int StartDelayTime { get; } = row.startDelayTime; // how long it can be entered after each opening, in seconds
    public override int LimitTime { get; } = row.limitTime;
    public override int RewardDuration { get; } = row.rewardDuration;
    public int MaxMemberCount { get; } = row.maxMemberCount;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public float StartRadius { get; } = (float)row.startRadius;
    public float SpawnXPosition { get; } = (float)row.spawnXPosition;
    public float SpawnYPosition { get; } = (float)row.spawnYPosition;
    public float SpawnZPosition { get; } = (float)row.spawnZPosition;
    public float SpawnRadius { get; } = (float)row.spawnRadius;
    public int BossTargetingInterval { get; } = row.bossTargetingInterval;
    public int MonsterPoint { get; } = row.monsterPoint;
    public int BossPoint { get; } = row.bossPoint;
    /// <summary>
    /// The price in diamonds of a doubled reward, with the tripled one below. Which of them the
    /// hero takes reaches the server as the expType of SendReceiveAdditionalReward.
    /// </summary>
    public override int Exp2xUnOwnDia { get; } = row.exp2xUnOwnDia;
    public override int Exp3xUnOwnDia { get; } = row.exp3xUnOwnDia;
    public int LocationId { get; } = row.locationId;
    public int TeleportConsumeFp { get; } = row.teleportConsumeFp;
    /// <summary>
    /// This list and the rewards below start empty and are filled after construction, so Card must
    /// not be read for its rewards before that.
    /// </summary>
    public List<DararTombDifficulty> DararTombDifficultyList { get; } = [];
    public List<TraditionReward> DararTombAvailableRewardList { get; } = [];

    // --- The mode ---

    public override int PartyLocationId => LocationNo.Mission;
    public override bool HasOpenSky => true;
    public override int Menu => MenuNo.Tomb;
    public override int TaskId => AssignmentId.Tomb;
    public override string LineKey => "anku";
    protected override string LineTextKey => "Q-LOG_DESC_0003";
    /// <summary>
    /// Only the tomb's own column of the VIP level is used, so other modes' bonuses don't count
    /// here.
    /// </summary>
    protected override int ExtraPlays(VIPLevel level) => level.AdditionalTombEnterCount;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<DararTombUIControl>();
    public override QuestWay QuestWay => QuestWay.Tomb;
    public override int FlightCost => TeleportConsumeFp;
    public override int PlaceId => 1;
    /// <summary>
    /// The tomb has two scenes: a SceneName of "Tomb" becomes "Tomb_01" for an advanced class. It
    /// is worked out at each reading, so a hero who advances gets the other scene without a reload.
    /// </summary>
    public override string SceneToEnter => SceneName + (Hero.IsAdvanced ? "_01" : "");
    /// <summary>
    /// Only sends the request. The reply comes later, as the body that StandingOf reads.
    /// </summary>
    protected override void AskForRecords() => Requests.SendDararTombInfo();
    protected override void SendReceiveAdditionalReward(int expType) => Requests.SendDararTombReceiveAdditionalReward(expType);

    /// <summary>
    /// Built anew at each reading, so the titles follow the hero's class. An advanced hero sees the
    /// same text on the card and in the popup. The clock's two texts aren't set here, unlike in
    /// BossAnnihilation, so TimedCard's own values hold.
    /// </summary>
    public override TimedCard Card => new("DararTomb", StartDelayTime)
    {
        CardKey = Hero.IsAdvanced ? "A10_BTN_052" : "A10_BTN_012", TitleKey = Hero.IsAdvanced ? "A10_BTN_052" : "A10_NAME_003",
        ScheduleKey = "A10_TXT_177", Picture = 2, PopupPicture = 6, PlaysKey = "A10_TXT_162", Rewards = TimedCard.ForHero(DararTombAvailableRewardList),
        RecommendPower = DararTombDifficultyList.Find(row => row.Tradition == Hero.Tradition)?.RecommendPower ?? 0,
    };

    /// <summary>
    /// Counts today's entries against MostPlays and compares points. A record may be missing: its
    /// parts are then passed as null, and the hero's own value stays null.
    /// </summary>
    public TimedStanding StandingOf(DararTombInfoResponseBody body) => new(TimedStanding.TodaysEntries, body.playCount, MostPlays,
        BestResult.OfOwnTradition(body.bestRecord?.tradition, body.bestRecord?.name, body.bestRecord?.point),
        BestResult.OfOwnTradition(body.myBestRecord?.tradition, Hero.Name, body.myBestRecord?.point)?.Value)
    {
        WasMadeUpFor = body.abnormalPlayRewarded,
    };
}

public partial class DararTombDifficulty(WPDDararTombDifficulty row)
{
    /// <summary>
    /// One tradition can have a row for basic and one for advanced classes, told apart by
    /// IsAdvanced.
    /// </summary>
    public int Tradition { get; } = row.tradition; // of the heroes who play it
    public bool IsAdvanced { get; } = row.isAdvanced; // for advanced classes
    public int RecommendPower { get; } = row.recommendPower;
    public int Exp { get; } = row.exp;
    public int OwnGold { get; } = row.ownGold;
    /// <summary>
    /// Not from the table: it is set later and belongs to the selected hero, while the rest of the
    /// row stays fixed.
    /// </summary>
    public int BestPoint { get; set; } // the selected hero's
}
