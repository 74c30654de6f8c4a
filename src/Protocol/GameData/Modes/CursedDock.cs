/*
 * Holds the settings of an escort mode: its general rules, the escorted character, the points on
 * the way, the clear grades and the items on offer. None of these types has an id for the mode, so
 * their entries all belong to a single one.
 */
namespace Zererizoz.Protocol;

/// <summary>Escort a character from start to end.</summary>
public sealed partial class WPDCursedDock : WPDPacketData
{
    public int requiredMainQuestId;
    public int enterCount;
    public int maxMemberCount;
    public int startDelayTime; // seconds
    public int limitTime; // seconds
    public int rewardDuration; // seconds
    public int exp;
    public int ownGold;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public double startRadius;
    /// <summary>
    /// Unlike the start, the end has no radius here: the three values give a point, not an area.
    /// </summary>
    public double endXPosition;
    public double endYPosition;
    public double endZPosition;
    public int locationId;
    public int requiredMountTier;
    public int rewardPick2UnOwnDia;
    public int rewardPick3UnOwnDia;
    public int rewardPick4UnOwnDia;
    public int rewardPickAllUnOwnDia;
}

/// <summary>The one to be escorted.</summary>
public sealed partial class WPDCursedDockNpc : WPDPacketData
{
    public string name;
    public string nameKey;
    public int level;
    public int maxHp;
    public int physicalDefense;
    public int magicalDefense;
    public int dodge;
    public double moveSpeed;
}

public sealed partial class WPDCursedDockClearGrade : WPDPacketData
{
    public int clearGradeId;
    /// <summary>
    /// The grades of this mode go by the escorted character's remaining health, where the exp, sky
    /// and story dungeons use a playTimeLimit.
    /// </summary>
    public int npcRemainHpRate;
    public int rewardRate;
}

/// <summary>A point on the way of the escort.</summary>
public sealed partial class WPDCursedDockWayPoint : WPDPacketData
{
    /// <summary>
    /// Gives the points their order, which the coordinates alone can't tell.
    /// </summary>
    public int wayPointNo;
    public double xPosition;
    public double yPosition;
    public double zPosition;
}

public sealed partial class WPDCursedDockAvailableReward : WPDPacketData
{
    public int rewardNo;
    public int itemId;
}
