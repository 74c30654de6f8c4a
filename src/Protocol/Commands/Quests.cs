/*
 * Carries the request and answer data for finishing main, daily and suppression quests, and for
 * claiming tasks accomplished on the day before. Each exchange is a pair of classes with the same
 * name stem, one ending in CommandBody for what is asked and one in ResponseBody for what comes
 * back. Daily and suppression quests advance round by round: a command names the round by date and
 * roundNo, and the answer to a completed round brings nextRound to go on with.
 */
namespace Zererizoz.Protocol;

public sealed partial class CompleteMainQuestCommandBody : CommandBody
{
    public int mainQuestId;
}

public sealed partial class CompleteMainQuestResponseBody : ResponseBody
{
    public PDAccountHero accountHero;
    public PDAccountHeroGearEx[] rewardGears;
    public PDInventorySlot[] changedInventorySlots;
    /// <summary>
    /// Mount progress is two separate pairs, tier with mountTierExp and level with mountLevelExp;
    /// keep each experience value with its own counter.
    /// </summary>
    public int mountTier;
    public int mountTierExp;
    public int mountLevel;
    public int mountLevelExp;
    public PDAccountHeroPetEx rewardPet;
    public PDMainQuest nextMainQuest;
    public DateTime date;
    /// <summary>
    /// Finishing a main quest can bring a daily quest and a suppression quest besides
    /// nextMainQuest, so a receiver has three quest lines to update.
    /// </summary>
    public PDAccountHeroDailyQuest dailyQuest;
    public PDAccountHeroSuppressionQuest suppressionQuest;
}

public sealed partial class LastTaskRewardDiaAccomplishedCommandBody : CommandBody
{
    /// <summary>
    /// An array, so one command can claim several tasks.
    /// </summary>
    public int[] entryIds; // tasks of the day before
}

public sealed partial class LastTaskRewardDiaAccomplishedResponseBody : ResponseBody
{
    public int dia;
    public PDAccountHero accountHero;
}

public sealed partial class LastTaskRewardGoldAccomplishedCommandBody : CommandBody
{
    public int[] entryIds; // tasks of the day before
}

public sealed partial class LastTaskRewardGoldAccomplishedResponseBody : ResponseBody
{
    public PDAccountHero accountHero;
}

public sealed partial class LastTaskInfoCommandBody : CommandBody;
public sealed partial class LastTaskInfoResponseBody : ResponseBody
{
    public DateTime lastDate;
    public PDLastTaskEntry[] lastTaskEntries;
}

public sealed partial class DailyQuestRoundCompleteCommandBody : CommandBody
{
    public DateTime date;
    /// <summary>
    /// Read together with date: a round number by itself does not say which day's quest it belongs
    /// to.
    /// </summary>
    public int roundNo;
}

public sealed partial class DailyQuestRoundCompleteResponseBody : ResponseBody
{
    public PDAccountHero accountHero;
    public PDInventorySlot[] changedInventorySlots;
    public PDAccountHeroDailyQuestRound nextRound; // null: that was the last
}

public sealed partial class DailyQuestRoundPayCompleteCommandBody : CommandBody
{
    public DateTime date;
    public int roundNo;
}

public sealed partial class DailyQuestRoundPayCompleteResponseBody : ResponseBody
{
    public PDAccountHero accountHero;
    public int dia;
    public PDInventorySlot[] changedInventorySlots;
    public PDAccountHeroDailyQuestRound nextRound; // null: that was the last
}

public sealed partial class DailyQuestRoundStarGradeUpgradeCommandBody : CommandBody
{
    public DateTime date;
    public int roundNo;
}

public sealed partial class DailyQuestRoundStarGradeUpgradeResponseBody : ResponseBody
{
    /// <summary>
    /// The new star grade is not among the fields here, only the gold figure.
    /// </summary>
    public long ownGold;
}

public sealed partial class DailyQuestTotalCompleteCommandBody : CommandBody
{
    /// <summary>
    /// No roundNo: this closes the day's quest as a whole, and so the answer has no nextRound
    /// either.
    /// </summary>
    public DateTime date;
}

public sealed partial class DailyQuestTotalCompleteResponseBody : ResponseBody
{
    public PDAccountHero accountHero;
    public int dia;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class SuppressionQuestRoundCompleteCommandBody : CommandBody
{
    public DateTime date;
    public int roundNo;
}

public sealed partial class SuppressionQuestRoundCompleteResponseBody : ResponseBody
{
    public int ownDia;
    /// <summary>
    /// The hero's values come as loose fields here, not as a PDAccountHero as in the daily quest
    /// answers, so each has to be copied over by itself.
    /// </summary>
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public PDAccountHeroSuppressionQuestRound nextRound; // null: that was the last
}
