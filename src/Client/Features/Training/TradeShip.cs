namespace Zererizoz.Client;

/// <summary>A ship that heroes storm at times of the day, step by step.</summary>
public partial class TradeShip(WPDTradeShip row)
    : Expedition(PlayerLocation.TradeShip, row.requiredMainQuestId, row.requiredMountTier, row.startDelayTime)
{
    public override int EnterCount { get; } = row.enterCount; // a day
    public override string SceneName { get; } = row.sceneName;
    public int StartDelayTime { get; } = row.startDelayTime; // how long it can be entered after each opening, in seconds
    public override int LimitTime { get; } = row.limitTime;
    public override int RewardDuration { get; } = row.rewardDuration;
    public int MaxMemberCount { get; } = row.maxMemberCount;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public float StartRadius { get; } = (float)row.startRadius;
    public int ObjectPoint { get; } = row.objectPoint;
    public override int Exp2xUnOwnDia { get; } = row.exp2xUnOwnDia;
    public override int Exp3xUnOwnDia { get; } = row.exp3xUnOwnDia;
    public int LocationId { get; } = row.locationId;
    public int TeleportConsumeFp { get; } = row.teleportConsumeFp;
    public override bool PkEnabled { get; } = row.pkEnabled;
    public List<TradeShipDifficulty> TradeShipDifficultyList { get; } = [];
    public List<TraditionReward> TradeShipAvailableRewardList { get; } = [];
    public List<TradeShipObstacle> TradeShipObstacleList { get; } = [];
    public List<TradeShipStep> TradeShipStepList { get; } = [];
    public List<TradeShipObject> TradeShipObjectList { get; } = [];

    // --- The mode ---

    public override int PartyLocationId => LocationNo.Mission;
    public override int Menu => MenuNo.TradeShip;
    public override int TaskId => AssignmentId.TradeShip;
    public override string LineKey => "sanche";
    protected override string LineTextKey => "Q-LOG_DESC_0004";
    protected override int ExtraPlays(VIPLevel level) => level.AdditionalTradeShipEnterCount;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<TradeShipUIControl>();
    public override QuestWay QuestWay => QuestWay.TradeShip;
    public override int FlightCost => TeleportConsumeFp;
    public override int PlaceId => 2;
    protected override void AskForRecords() => Requests.SendTradeShipInfo();
    protected override void SendReceiveAdditionalReward(int expType) => Requests.SendTradeShipReceiveAdditionalReward(expType);

    public override TimedCard Card => new("TradeShip", StartDelayTime)
    {
        CardKey = Hero.IsAdvanced ? "A10_BTN_053" : "A10_BTN_011", TitleKey = Hero.IsAdvanced ? "A10_BTN_053" : "A10_NAME_002",
        ScheduleKey = "A10_TXT_179", Picture = 1, PopupPicture = 7, PlaysKey = "A10_TXT_162", Rewards = TimedCard.ForHero(TradeShipAvailableRewardList),
        RecommendPower = TradeShipDifficultyList.Find(row => row.Tradition == Hero.Tradition)?.RecommendPower ?? 0,
    };

    public TimedStanding StandingOf(TradeShipInfoResponseBody body) => new(TimedStanding.TodaysEntries, body.playCount, MostPlays,
        BestResult.OfOwnTradition(body.bestRecord?.tradition, body.bestRecord?.name, body.bestRecord?.point),
        BestResult.OfOwnTradition(body.myBestRecord?.tradition, Hero.Name, body.myBestRecord?.point)?.Value)
    {
        WasMadeUpFor = body.abnormalPlayRewarded,
    };
}

public partial class TradeShipDifficulty(WPDTradeShipDifficulty row)
{
    public int Tradition { get; } = row.tradition; // of the heroes who play it
    public bool IsAdvanced { get; } = row.isAdvanced; // for advanced classes
    public int RecommendPower { get; } = row.recommendPower;
    public int Exp { get; } = row.exp;
    public int OwnGold { get; } = row.ownGold;
    public int BestPoint { get; set; } // the selected hero's
}

public partial class TradeShipObstacle(WPDTradeShipObstacle row)
{
    public int ObstacleId { get; } = row.obstacleId;
    public float XPosition { get; } = (float)row.xPosition;
    public float YPosition { get; } = (float)row.yPosition;
    public float ZPosition { get; } = (float)row.zPosition;
}

public partial class TradeShipStep(WPDTradeShipStep row) : IRecord
{
    public int StepId { get; } = row.stepId;
    public int StepType { get; } = row.stepType;
    public int RequiredMonsterCount { get; } = row.requiredMonsterCount; // to kill; none below 1
    public int ObstacleId { get; } = row.obstacleId; // falls when the step begins; 0 for none
    int IRecord.Id => StepId;
}

/// <summary>A part of the ship that heroes destroy.</summary>
public partial class TradeShipObject(WPDTradeShipObject row) : IRecord
{
    public int Tradition { get; } = row.tradition;
    public bool IsAdvanced { get; } = row.isAdvanced;
    public int ObjectId { get; } = row.objectId;
    public int MonsterId { get; } = row.monsterId;
    public float XPosition { get; } = (float)row.xPosition;
    public float YPosition { get; } = (float)row.yPosition;
    public float ZPosition { get; } = (float)row.zPosition;
    public int StepId { get; } = row.stepId;
    public bool HitMessageDisplayable { get; } = row.hitMessageDisplayable; // hits on it are announced,
    public int HitMessageDisplayInterval { get; } = row.hitMessageDisplayInterval; // once in this many seconds
    int IRecord.Id => ObjectId;
}
