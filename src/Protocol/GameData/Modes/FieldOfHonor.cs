namespace Zererizoz.Protocol;

public sealed partial class WPDFieldOfHonor : WPDPacketData
{
    public int requiredMainQuestId;
    public int freeChallengeCount;
    public int additionalChallengeUnOwnDia; // price of one more challenge
    public int waitingTimeResetUnOwnDia; // price of not waiting
    public int waitingTime; // seconds
    public int startDelayTime; // seconds
    public int limitTime; // seconds
    public int rewardDuration;
    public int rankingRewardInterval; // seconds
    public string sceneName;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public double targetXPosition;
    public double targetYPosition;
    public double targetZPosition;
    public int locationId;
}

/// <summary>What the ranks from minRank to maxRank get.</summary>
public sealed partial class WPDFieldOfHonorRankingReward : WPDPacketData
{
    public int minRank;
    public int maxRank;
    public int exp;
}

/// <summary>Belongs to the reward with the same two ranks.</summary>
public sealed partial class WPDFieldOfHonorRankingRewardItem : WPDPacketData
{
    public int minRank;
    public int maxRank;
    public int itemId;
    public int itemCount;
}
