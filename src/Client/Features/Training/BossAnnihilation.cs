/*
 * Holds the boss fight's fixed data and the state of its current opening, and decides whether the
 * hero may enter. An opening can end early: once isFinished is set, both IsRealEnterAdmitted and
 * RefusalNow turn heroes away, until RemoveConditionsOfAdmission clears it for the next one. Ask
 * requests the fight's standing, StandingOf turns the reply into what the popup shows, and Enter
 * makes the last check or says why not.
 */
namespace Zererizoz.Client;

/// <summary>A boss that everyone fights together at times of the day.</summary>
public partial class BossAnnihilation(WPDBossAnnihilation row)
    : FlightMission(PlayerLocation.BossAnnihilation, row.requiredMainQuestId, row.requiredMountTier, row.startDelayTime + row.limitTime)
{
    const string BossIsDead = "A10_TXT_151";

    public override string SceneName { get; } = row.sceneName;
    /// <summary>
    /// The base is given this plus LimitTime, so its span covers the fight as well: 60 and 600
    /// would make 660. DararTomb passes its start delay alone.
    /// </summary>
    public int StartDelayTime { get; } = row.startDelayTime; // seconds from an opening to the fight
    public int LimitTime { get; } = row.limitTime;
    public int RewardDuration { get; } = row.rewardDuration;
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
    public int LocationId { get; } = row.locationId;
    public int TeleportConsumeFp { get; } = row.teleportConsumeFp;
    public int MaxPlayCount { get; } = row.maxPlayCount; // a day
    /// <summary>
    /// Read together with isFinished: only when both are true do Enter and the clock treat the boss
    /// as dead in a running opening.
    /// </summary>
    public bool isOpened { get; set; }
    public bool isFinished { get; set; } // the fight of this opening is over
    public List<BossAnnihilationDifficulty> BossAnnihilationDifficultyList { get; } = [];
    public List<TraditionReward> BossAnnihilationAvailableRewardList { get; } = [];

    /// <summary>
    /// The hours alone aren't enough, because the boss can die long before they are over.
    /// </summary>
    public override bool IsRealEnterAdmitted => base.IsRealEnterAdmitted && !isFinished;

    /// <summary>
    /// The parameter hides the property of the same name, so without "this" the parameter would be
    /// assigned to itself.
    /// </summary>
    public void SetFinished(bool isFinished) => this.isFinished = isFinished;

    /// <summary>The next opening starts unfinished.</summary>
    public override void RemoveConditionsOfAdmission(FlightMissionConditions conditions)
    {
        // The flag has to be cleared here, or one dead boss would close the later openings too.
        base.RemoveConditionsOfAdmission(conditions);
        isFinished = false;
    }

    // --- The mode ---

    public override int PartyLocationId => LocationNo.Mission;
    public override int Menu => MenuNo.BossAnnihilation;
    public override int TaskId => AssignmentId.BossAnnihilation;
    public override string LineKey => "colo";
    protected override string LineTextKey => "Q-LOG_DESC_0002";
    protected override int PlaysADay => MaxPlayCount;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<BossAnnihilationUIControl>();
    public override QuestWay QuestWay => QuestWay.BossAnnihilation;
    public override int FlightCost => TeleportConsumeFp;
    public override int PlaceId => 3;
    /// <summary>
    /// The base's reasons come first; the dead boss is named only if nothing else stands in the
    /// way.
    /// </summary>
    protected override string RefusalNow => base.RefusalNow ?? (isFinished ? BossIsDead : null);
    public override void Ask(bool entersAtOnce) => Ui.SendBossAnnihilationInfo(entersAtOnce);
    /// <summary>
    /// Fetches the standing without entering, so the player can read it first.
    /// </summary>
    public override void PrepareEntry() => Ask(entersAtOnce: false);

    /// <summary>
    /// Built anew at each reading. Rewards and power come from the rows with tradition 0, where
    /// DararTomb picks by the hero's tradition; if there is no such row, the power is 0.
    /// </summary>
    public override TimedCard Card => new("BossAnnihilation", StartDelayTime)
    {
        CardKey = "A10_BTN_013", TitleKey = "A10_NAME_004", ScheduleKey = "A10_TXT_178",
        Picture = 3, PopupPicture = 5, ClockKey = "A10_TXT_025", OpenClockKey = "A10_TXT_905", PlaysKey = "A10_TXT_163",
        Rewards = BossAnnihilationAvailableRewardList.Where(reward => reward.Tradition == 0),
        RecommendPower = BossAnnihilationDifficultyList.Find(row => row.Tradition == 0)?.RecommendPower ?? 0,
    };

    /// <summary>
    /// Counts the heroes inside against the most allowed, not the day's plays. Either record may be
    /// missing from the reply: the null is passed on, and the hero's own value then stays null.
    /// </summary>
    public TimedStanding StandingOf(BossAnnihilationInfoResponseBody body) => new(TimedStanding.HeroesInside, body.memberCount, MaxMemberCount,
        BestResult.OfOwnTradition(body.bestRecord?.tradition, body.bestRecord?.name, body.bestRecord?.damage),
        BestResult.OfOwnTradition(body.myBestRecord?.tradition, Hero.Name, body.myBestRecord?.damage)?.Value);

    /// <summary>The clock says whether it is open: who flies to the portal hasn't asked the server since this opening began.</summary>
    public override void Enter()
    {
        // An exercise skips the refusals. Otherwise a boss killed in an opening that still runs
        // gets its own message, and any other refusal is told as the mode being closed.
        if (IsExercise || RefusalNow == null) base.Enter();
        else Ui.Tell(isFinished && isOpened ? BossIsDead : RefusalOfClosed);
    }
}

public partial class BossAnnihilationDifficulty(WPDBossAnnihilationDifficulty row)
{
    public int Tradition { get; } = row.tradition;
    public int RecommendPower { get; } = row.recommendPower;
    /// <summary>
    /// Not from the table: it changes with the hero, while the rest of the row stays fixed.
    /// </summary>
    public int BestDamage { get; set; } // the selected hero's
}
