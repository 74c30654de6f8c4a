/*
 * Holds the settings of a family of dungeons, tied together by expDungeonId. Rewards and
 * difficulties add tradition to that id, so both values are needed to find the entries that suit a
 * hero.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDExpDungeon : WPDPacketData
{
    public int expDungeonId;
    public int requiredMainQuestId;
    public int enterCount;
    public int waveCount;
    public int startDelayTime; // seconds
    public int limitTime; // seconds
    public int rewardDuration; // seconds
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public int locationId;
    public int rewardPick2UnOwnDia;
    public int rewardPick3UnOwnDia;
    public int rewardPick4UnOwnDia;
    public int rewardPickAllUnOwnDia;
}

public sealed partial class WPDExpDungeonAvailableReward : WPDPacketData
{
    public int expDungeonId;
    public int tradition;
    public int rewardNo;
    public int itemId;
}

public sealed partial class WPDExpDungeonClearGrade : WPDPacketData
{
    /// <summary>
    /// Grades carry no expDungeonId, so they can't differ from one dungeon to another.
    /// </summary>
    public int expDungeonClearGradeId;
    /// <summary>
    /// In seconds, so 90 stands for a minute and a half.
    /// </summary>
    public int playTimeLimit; // seconds
    public int expRewardRate;
}

public sealed partial class WPDExpDungeonDifficulty : WPDPacketData
{
    public int expDungeonId;
    public int tradition;
    public int exp;
    public int recommandPower;
}
