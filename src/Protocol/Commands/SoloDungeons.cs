/*
 * Carries the exchanges for story, experience and gold dungeons and for the abyss tower. A
 * dungeon's Info answer shows play count and records, and its Play answer starts a run with the
 * hero's state. Story and experience dungeons then offer clear rewards, through ClearRewardPick
 * for one and ClearRewardPickAll for all. Story dungeons and the tower can also be swept, which
 * answers with the gains directly. The tower is entered by Challenge and left by Exit.
 */
namespace Zererizoz.Protocol;

public sealed partial class StoryDungeonInfoCommandBody : CommandBody
{
    public int storyDungeonId;
}

public sealed partial class StoryDungeonInfoResponseBody : ResponseBody
{
    public DateTime date;
    public int playCount;
    public int lastDifficulty; // 1 to 3, as last played
    /// <summary>
    /// The player's own records and the overall ones have the same type, so nothing but the field
    /// name tells them apart.
    /// </summary>
    public PDStoryDungeonBestRecord[] myBestRecords;
    public PDStoryDungeonBestRecord[] bestRecords;
    public bool abnormalPlayRewarded;
}

public sealed partial class StoryDungeonPlayCommandBody : CommandBody
{
    public int storyDungeonId;
    public int difficulty; // 1 to 3
}

public sealed partial class StoryDungeonPlayResponseBody : ResponseBody
{
    public DateTime date;
    public PDAccountHero myAccountHero;
    public PDInventorySlot changedInventorySlot; // null: none changed
    /// <summary>
    /// The monsters come with the answer for this dungeon; the experience and gold dungeons' Play
    /// answers have no such list.
    /// </summary>
    public PDStoryDungeonMonsterInstance[] monsters;
}

public sealed partial class StoryDungeonSweepCommandBody : CommandBody
{
    public int storyDungeonId;
    public int difficulty; // 1 to 3
}

public sealed partial class StoryDungeonSweepResponseBody : ResponseBody
{
    public DateTime date;
    public PDAccountHero accountHero;
    public PDAccountHeroGearEx[] acquiredGears;
    public PDInventorySlot[] changedInventorySlots;
    /// <summary>
    /// When true, the gears and slots above are not the whole reward, and the mailbox has to be
    /// read for the rest.
    /// </summary>
    public bool mailSended; // some rewards went into the mailbox
}

public sealed partial class StoryDungeonClearRewardPickCommandBody : CommandBody;
public sealed partial class StoryDungeonClearRewardPickResponseBody : ResponseBody
{
    public int dia;
    /// <summary>
    /// The command has no fields, so the player does not name an entry; this tells which one was
    /// picked.
    /// </summary>
    public int pickedPickEntryId;
    /// <summary>
    /// Test this and changedInventorySlot separately, as either can be null.
    /// </summary>
    public PDAccountHeroGearEx rewardGear; // null: the reward is no gear
    public PDInventorySlot changedInventorySlot; // null: none changed
}

public sealed partial class StoryDungeonClearRewardPickAllCommandBody : CommandBody;
public sealed partial class StoryDungeonClearRewardPickAllResponseBody : ResponseBody
{
    public int dia;
    /// <summary>
    /// Everything is taken at once, so there are arrays here and no picked entry id.
    /// </summary>
    public PDAccountHeroGearEx[] rewardGears;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class ExpDungeonInfoCommandBody : CommandBody;
public sealed partial class ExpDungeonInfoResponseBody : ResponseBody
{
    public DateTime date;
    public int playCount;
    public PDExpDungeonBestRecord[] myBestRecords;
    public PDExpDungeonBestRecord[] bestRecords;
    public bool abnormalPlayRewarded;
}

public sealed partial class ExpDungeonPlayCommandBody : CommandBody;
public sealed partial class ExpDungeonPlayResponseBody : ResponseBody
{
    public DateTime date;
    public PDAccountHero myAccountHero;
}

public sealed partial class ExpDungeonClearRewardPickCommandBody : CommandBody;
public sealed partial class ExpDungeonClearRewardPickResponseBody : ResponseBody
{
    public int dia;
    /// <summary>
    /// As in the story dungeon, the picked entry is learned from the answer, since the command
    /// sends none.
    /// </summary>
    public int pickedPickEntryId;
    public PDAccountHeroGearEx rewardGear;
    public PDInventorySlot changedInventorySlot;
}

public sealed partial class ExpDungeonClearRewardPickAllCommandBody : CommandBody;
public sealed partial class ExpDungeonClearRewardPickAllResponseBody : ResponseBody
{
    public int dia;
    public PDAccountHeroGearEx[] rewardGears;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class GoldDungeonInfoCommandBody : CommandBody;
public sealed partial class GoldDungeonInfoResponseBody : ResponseBody
{
    public DateTime date;
    public int playCount;
    public PDGoldDungeonBestRecord[] myBestRecords;
    /// <summary>
    /// Gold dungeons have no abnormalPlayRewarded flag in their Info answer, unlike the other two
    /// dungeons, so shared code cannot count on it.
    /// </summary>
    public PDGoldDungeonBestRecord[] bestRecords;
}

public sealed partial class GoldDungeonPlayCommandBody : CommandBody;
public sealed partial class GoldDungeonPlayResponseBody : ResponseBody
{
    public DateTime date;
    public PDAccountHero myAccountHero;
}

public sealed partial class GoldDungeonMonsterRunAwayCommandBody : CommandBody
{
    public long monsterInstanceId; // reached the escape portal, and leaves
}

public sealed partial class GoldDungeonMonsterRunAwayResponseBody : ResponseBody
{
    /// <summary>
    /// The same kind of id as in the command, so an answer can be matched to its monster when
    /// several run away close together.
    /// </summary>
    public long monsterInstanceId;
}

public sealed partial class AbyssTowerInfoCommandBody : CommandBody;
public sealed partial class AbyssTowerInfoResponseBody : ResponseBody
{
    public int topRankingFloor;
}

public sealed partial class AbyssTowerChallengeCommandBody : CommandBody
{
    /// <summary>
    /// With floor 12 as the highest cleared, this is 13; with none cleared, it is the first floor.
    /// </summary>
    public int targetFloor; // the one above the highest cleared
}

public sealed partial class AbyssTowerChallengeResponseBody : ResponseBody
{
    public PDAccountHero myAccountHero;
}

public sealed partial class AbyssTowerExitCommandBody : CommandBody;
public sealed partial class AbyssTowerExitResponseBody : ResponseBody
{
    public int hp;
    /// <summary>
    /// Tells the client which continent to show once the tower is left.
    /// </summary>
    public int continentId;
}

public sealed partial class AbyssTowerSweepCommandBody : CommandBody;
public sealed partial class AbyssTowerSweepResponseBody : ResponseBody
{
    public DateTime date;
    /// <summary>
    /// The gains come as loose values here; there is no hero object as in the story dungeon's
    /// sweep.
    /// </summary>
    public long ownGold;
    /// <summary>
    /// Spelled with an s here but starEssence in other answers, which matters to code that goes by
    /// field name.
    /// </summary>
    public long starEssense;
    public PDInventorySlot[] changedInventorySlots;
}
