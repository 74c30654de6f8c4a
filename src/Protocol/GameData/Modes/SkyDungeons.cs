/*
 * Holds the settings of a family of dungeons, tied together by dungeonId, which rewards and
 * obstacles repeat to name their dungeon. Neither rewards nor general settings vary by tradition.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDSkyDungeon : WPDPacketData
{
    public int dungeonId;
    public int continentId;
    public string name;
    public string nameKey;
    public int requiredMainQuestId;
    public int maxMemberCount;
    public string sceneName;
    public int startDelayTime; // seconds
    public int limitTime; // seconds
    public int rewardDuration; // seconds
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public double startRadius;
    public int locationId;
    public int requiredConsumeFp; // spent on entering
    public int requiredMountTier;
    public int rewardPick2UnOwnDia;
    public int rewardPick3UnOwnDia;
    public int rewardPick4UnOwnDia;
    public int rewardPickAllUnOwnDia;
}

public sealed partial class WPDSkyDungeonAvailableReward : WPDPacketData
{
    public int dungeonId;
    public int rewardNo;
    public int itemId;
}

public sealed partial class WPDSkyDungeonObstacle : WPDPacketData
{
    public int dungeonId;
    /// <summary>
    /// An obstacle is given by its ids alone, without the position that WPDTradeShipObstacle has.
    /// </summary>
    public int obstacleId;
}

public sealed partial class WPDSkyDungeonClearGrade : WPDPacketData
{
    /// <summary>
    /// Grades carry no dungeonId, so one set of time limits and factors serves all these dungeons.
    /// </summary>
    public int clearGradeId;
    public int playTimeLimit; // seconds
    public double goldRewardFactor; // factors, where other clear grades have rates
    public double expRewardFactor;
}
