/*
 * Describes quests and how a hero stands in them. PDMainQuest is a definition, complete with its
 * rewards and dialogues. The daily and suppression quests are records of progress instead, each
 * with the round under way nested inside. Advance quests and last tasks are flat counters with a
 * state.
 */
namespace Zererizoz.Protocol;

public sealed partial class PDMainQuest : PDPacketData
{
    public int id;
    public int mainChapterId;
    public string nameKey;
    public string targetGuideKey;
    public string completeGuideKey;
    public int npcId;
    public int type;
    public int itemId;
    public int itemCount;
    public int monsterId;
    public int monsterCount;
    public int completeNpcId;
    public string completeDialogueKey;
    public long exp;
    public int gold;
    public int targetContinentId;
    public PDVector3 targetPosition;
    public float radius; // about the target
    public int requiredHeroLevel;
    public int moveType;
    /// <summary>
    /// Links the main quests into a chain by id; the next quest itself is not included.
    /// </summary>
    public int nextMainQuestId;
    public PDMainQuestReward[] rewards;
    public PDMainQuestDialogue[] dialogues;
}

public sealed partial class PDMainQuestDialogue : PDPacketData
{
    /// <summary>
    /// Repeats the id of the quest whose dialogues array holds this line, as mainQuestId does in
    /// PDMainQuestReward.
    /// </summary>
    public int mainQuestId;
    public int id;
    public int npcId; // who speaks
    public string dialogueKey;
}

/// <summary>All fields always travel; the type tells which ones count.</summary>
public sealed partial class PDMainQuestReward : PDPacketData
{
    public const int kType_Gear = 1;
    public const int kType_Item = 2;
    public const int kType_Mount = 3;
    public const int kType_Pet = 4;

    public int mainQuestId;
    public int id;
    /// <summary>
    /// One of the constants above. With 3, for example, mountId counts, and whatever stands in
    /// gearId, itemId or petId is to be ignored.
    /// </summary>
    public int type;
    public int gearId; // gear
    /// <summary>
    /// Check for null even when the type is gear; gearId is there beside it.
    /// </summary>
    public PDGearInstance gearInstance; // gear; may be null
    public int itemId; // items
    public int count;
    public int mountId; // mount
    public int petId; // pet
    public PDPetInstance petInstance; // pet; may be null
}

public sealed partial class PDAccountHeroDailyQuest : PDPacketData
{
    public int chapterId; // WPDMainChapter
    public int rewardId; // WPDDailyQuestReward
    public int rewardItemGroupId;
    public bool completed;
    /// <summary>
    /// A null here does not tell whether the quest is finished or not yet begun; completed does.
    /// </summary>
    public PDAccountHeroDailyQuestRound currentRound; // null: none under way
}

public sealed partial class PDAccountHeroDailyQuestRound : PDPacketData
{
    public int no;
    public int starGrade;
    public bool isStarGradeUp;
    public int monsterId;
    /// <summary>
    /// With 3 here and a monsterCount of 10, seven are still to be killed. Nothing here stops it
    /// from going past the goal.
    /// </summary>
    public int monsterKillCount; // so far
    public int monsterCount; // to be killed
    public int rewardId; // WPDDailyQuestRoundReward
    public int rewardItemGroupId;
}

public sealed partial class PDAccountHeroSuppressionQuest : PDPacketData
{
    public int chapterId; // WPDMainChapter
    public bool completed;
    public PDAccountHeroSuppressionQuestRound currentRound; // null: none under way
}

public sealed partial class PDAccountHeroSuppressionQuestRound : PDPacketData
{
    /// <summary>
    /// Same shape as a daily round but without a star grade or an item group, and with no common
    /// base.
    /// </summary>
    public int no;
    public int monsterId;
    public int monsterKillCount; // so far
    public int monsterCount; // to be killed
    public int rewardId; // WPDSuppressionQuestRoundReward
}

public sealed partial class PDAccountHeroAdvanceQuest : PDPacketData
{
    public int advanceQuestId;
    public int status;
    public int targetCount;
}

public sealed partial class PDLastTaskEntry : PDPacketData
{
    public int entryId;
    public int count;
    public bool rewarded;
}
