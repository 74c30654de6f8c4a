namespace Zererizoz.Client;

/// <summary>A ladder: heroes take the place of those whose copy they defeat.</summary>
public partial class FieldOfHonor(WPDFieldOfHonor row) : PlayMode(PlayerLocation.FieldOfHonor)
{
    public int RequiredMainQuestId { get; } = row.requiredMainQuestId;
    public int FreeChallengeCount { get; } = row.freeChallengeCount; // a day
    public int AdditionalChallengeUnOwnDia { get; } = row.additionalChallengeUnOwnDia; // for one more
    public int WaitingTimeResetUnOwnDia { get; } = row.waitingTimeResetUnOwnDia;
    public int WaitingTime { get; } = row.waitingTime; // between two challenges, in seconds
    public int StartDelayTime { get; } = row.startDelayTime;
    public int LimitTime { get; } = row.limitTime;
    public int RewardDuration { get; } = row.rewardDuration;
    public int RankingRewardInterval { get; } = row.rankingRewardInterval;
    public string SceneName { get; } = row.sceneName;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public float TargetXPosition { get; } = (float)row.targetXPosition;
    public float TargetYPosition { get; } = (float)row.targetYPosition;
    public float TargetZPosition { get; } = (float)row.targetZPosition;
    public int LocationId { get; } = row.locationId;
    public List<FieldOfHonorRankingReward> FieldOfHonorRankingRewardList { get; } = [];

    /// <summary>What the selected hero's rank earns; null if no range has it.</summary>
    public FieldOfHonorRankingReward OwnReward =>
        FieldOfHonorRankingRewardList.Find(range => range.MinRank <= Hero.FieldOfHonorRanking && Hero.FieldOfHonorRanking <= range.MaxRank);

    // --- The selected hero's challenges ---

    public int FreePlayCount { get => PlayCount; set => PlayCount = value; }
    public int FreePlayCountOfLastDate { get => PlayCountOfLastDate; set => PlayCountOfLastDate = value; }
    public int VipPlayCount { get; set; } // paid for
    public int AddChallengeCount { get; set; } // gained by advertisements

    public bool HasEarnedChallenge => FreePlayCount < FreeChallengeCount + AddChallengeCount;

    public static bool IsRanked => Hero.FieldOfHonorRanking != LadderRank.Unranked;

    /// <param name="key">of a text with a place for the hero's rank.</param>
    public static string SayRank(string key) => IsRanked ? Say(key, Hero.FieldOfHonorRanking) : Say("A09_TXT_091");

    public void UpdatePlayCount(bool isFree)
    {
        if (isFree) FreePlayCount++;
        else VipPlayCount++;
    }

    // --- The mode ---

    public override string Name => Say("A09_NAME_001");
    public override int PartyLocationId => LocationNo.FieldOfHonor;
    public override bool IsBattle => true;
    public override int Menu => MenuNo.FieldOfHonor;
    public override int TaskId => AssignmentId.FieldOfHonor;
    public override string LineKey => "fight";
    public override DayContent Line => new(Menu, "Q-LOG_DESC_0009", PlaysADay - PlayCount, PlayCount, PlaysADay); // of the free ones
    protected override int PlaysADay => FreeChallengeCount;
    protected override int ExtraPlays(VIPLevel level) => level.FieldOfHonorBuyLimitCount;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<FieldOfHonorUIControl>();

    public override void ResetPlays() => FreePlayCount = VipPlayCount = 0;
}

/// <summary>What heroes between two places of the ladder get.</summary>
public partial class FieldOfHonorRankingReward(WPDFieldOfHonorRankingReward row)
{
    public int MinRank { get; } = row.minRank; // the better one
    public int MaxRank { get; } = row.maxRank;
    public int Exp { get; } = row.exp;
    public List<FieldOfHonorRankingRewardItem> FieldOfHonorRankingRewardItemList { get; } = [];
}

public partial class FieldOfHonorRankingRewardItem(WPDFieldOfHonorRankingRewardItem row)
{
    public int MinRank { get; } = row.minRank;
    public int MaxRank { get; } = row.maxRank;
    public int ItemId { get; } = row.itemId;
    public int ItemCount { get; } = row.itemCount;
}

/// <summary>The two heroes of the challenge under way.</summary>
public partial class EXFieldOFHonor
{
    public PDAccountHero MyAccountHero { get; set; }
    public PDAccountHero TargetAccountHero { get; set; }

    // --- Called by name only ---

    public int RemainPlayCount { get; set; }
    public int MaxCount { get; set; }
    public float WaitingRemainingTime { get; set; }
    public int BestSuccessiveVictories { get; set; }
}
