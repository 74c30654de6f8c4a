/*
 * Holds the settings of a family of wave dungeons, tied together by goldDungeonId. Rewards and
 * difficulties are matched by that id and tradition together. The general settings describe three
 * separate areas, for start, spawn and target.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDGoldDungeon : WPDPacketData
{
    public int goldDungeonId;
    public int requiredMainQuestId;
    public int enterCount;
    public int waveCount;
    public int startDelayTime; // seconds
    public int limitTime; // seconds
    public int rewardDuration; // seconds
    public int waveInterval;
    public int spawnInterval;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public double startRadius;
    public double spawnXPosition;
    public double spawnYPosition;
    public double spawnZPosition;
    public double spawnRadius;
    /// <summary>
    /// This area has its own centre and radius, so moving the start or the spawn area leaves it
    /// where it is.
    /// </summary>
    public double targetXPosition;
    public double targetYPosition;
    public double targetZPosition;
    public double targetRadius;
    public int locationId;
}

public sealed partial class WPDGoldDungeonAvailableReward : WPDPacketData
{
    public int goldDungeonId;
    public int tradition;
    public int rewardNo;
    public int itemId;
}

public sealed partial class WPDGoldDungeonDifficulty : WPDPacketData
{
    public int goldDungeonId;
    public int tradition;
    public int recommandPower;
}
