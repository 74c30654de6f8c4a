/*
 * Holds the settings of a family of dungeons, tied together by storyDungeonId. Rewards and
 * difficulties add a difficulty to that id, where other modes use tradition. Clear grades and
 * additional entries carry no dungeon id, so they hold for all these dungeons alike.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDStoryDungeon : WPDPacketData
{
    public int storyDungeonId;
    public int continentId;
    public string name;
    public string nameKey;
    public int requiredMainQuestId;
    public string sceneName;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public int locationId;
    public int rewardPick2UnOwnDia;
    public int rewardPick3UnOwnDia;
    public int rewardPick4UnOwnDia;
    public int rewardPickAllUnOwnDia;
}

public sealed partial class WPDStoryDungeonAvailableReward : WPDPacketData
{
    public int storyDungeonId;
    public int difficulty;
    public int rewardNo;
    public int itemId;
}

public sealed partial class WPDStoryDungeonClearGrade : WPDPacketData
{
    public int storyDungeonClearGradeId;
    public int playTimeLimit; // seconds
    /// <summary>
    /// A whole number, unlike the double goldRewardFactor of the sky dungeons, so values can't
    /// simply be copied between the two.
    /// </summary>
    public int goldRewardRate;
    public int expRewardRate;
}

public sealed partial class WPDStoryDungeonObstacle : WPDPacketData
{
    public int storyDungeonId;
    public int obstacleId;
}

public sealed partial class WPDStoryDungeonDifficulty : WPDPacketData
{
    public int storyDungeonId;
    public int difficulty;
    public int recommandPower;
    public int ownGold;
    public int exp;
    /// <summary>
    /// Set per difficulty, so the same dungeon can name another monster at each.
    /// </summary>
    public int monsterId;
}

/// <summary>What it takes to enter once more.</summary>
public sealed partial class WPDStoryDungeonAdditionalEnter : WPDPacketData
{
    public int difficulty;
    /// <summary>
    /// Read together with difficulty: 2 there and 3 here describe the third additional entry at
    /// difficulty 2.
    /// </summary>
    public int turn; // which additional entry
    public int itemId; // the hero must hold one
}
