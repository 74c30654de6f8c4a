/*
 * Carries the requests and replies for the hero's own growth: stats, titles, skills,
 * constellations, class advancement and trophies, along with looking up another hero or a gear.
 * Requests hold the choice made, and replies hold resulting levels and balances to store. Where a
 * request is empty, as for titles and trophies, the server decides what is gained and the reply's
 * ids say which it was.
 */
namespace Zererizoz.Protocol;

public sealed partial class SetStatAutoDistributionCommandBody : CommandBody
{
    /// <summary>
    /// States the value wanted, so sending it twice gives the same result.
    /// </summary>
    public bool statAutoDistribution;
}

public sealed partial class SetStatAutoDistributionResponseBody : ResponseBody;

public sealed partial class SetStatCommandBody : CommandBody
{
    /// <summary>
    /// Points to add, not the new total: with strength at 10, a 3 here asks for 13.
    /// </summary>
    public int strengthToAdd;
    public int staminaToAdd;
    public int agilityToAdd;
    public int intelligenceToAdd;
}

public sealed partial class SetStatResponseBody : ResponseBody
{
    /// <summary>
    /// Points still free. The reply gives totals, so store them over the old values and do not add
    /// the request's points again.
    /// </summary>
    public int statPoint;
    public int statStrength;
    public int statStamina;
    public int statAgility;
    public int statIntelligence;
}

public sealed partial class InitStatCommandBody : CommandBody;
public sealed partial class InitStatResponseBody : ResponseBody
{
    public int statPoint;
    public int statStrength;
    public int statStamina;
    public int statAgility;
    public int statIntelligence;
    /// <summary>
    /// Resetting returns a dia balance, which spending points does not.
    /// </summary>
    public int dia;
}

public sealed partial class AcquireAchieveCommandBody : CommandBody;
public sealed partial class AcquireAchieveResponseBody : ResponseBody
{
    public int achieveId;
    public int achievePoint;
    /// <summary>
    /// A key to look the title up by, not text to show.
    /// </summary>
    public string achieveTitleKey;
}

public sealed partial class AcquireFameCommandBody : CommandBody;
public sealed partial class AcquireFameResponseBody : ResponseBody
{
    public int fameId;
    public string fameTitleKey;
}

public sealed partial class AcquireTraditionCommandBody : CommandBody;
public sealed partial class AcquireTraditionResponseBody : ResponseBody
{
    /// <summary>
    /// The hero comes back whole, so replace the held copy.
    /// </summary>
    public PDAccountHero accountHero;
    public int vipLevel;
}

public sealed partial class LevelUpSkillCommandBody : CommandBody
{
    public int targetSkillId;
}

public sealed partial class LevelUpSkillResponseBody : ResponseBody
{
    public int skillLevel;
    public int skillDegree;
    /// <summary>
    /// The required fields are demands to set against the balances below them; none of them is an
    /// amount left.
    /// </summary>
    public int requiredHeroLevel;
    public int requiredGold;
    public int requiredMagicPowder;
    public int requiredSkillDegree;
    public long ownGold;
    public long gold;
    public long magicPowder;
}

public sealed partial class EquipSkillCommandBody : CommandBody
{
    public int skillSlotId;
    public int skillId;
}

public sealed partial class EquipSkillResponseBody : ResponseBody;

public sealed partial class AccountHeroGearInfoCommandBody : CommandBody
{
    /// <summary>
    /// Both ids are needed because the gear may belong to a hero other than the one asking.
    /// </summary>
    public int accountHeroId; // the gear's owner
    public Guid accountHeroGearId;
}

public sealed partial class AccountHeroGearInfoResponseBody : ResponseBody
{
    public PDAccountHeroGearEx targetAccountHeroGear;
}

public sealed partial class AccountHeroInfoCommandBody : CommandBody
{
    public int accountHeroId;
}

public sealed partial class AccountHeroInfoResponseBody : ResponseBody
{
    public int vipLevel;
    public PDAccountHero accountHeroInfo;
    public int friendType;
    public int friendCount;
    public int blockCount;
    public int enemyCount;
}

public sealed partial class AcquireConstellationCommandBody : CommandBody
{
    /// <summary>
    /// Four numbers together locate one entry. The reply repeats them, so it can be applied without
    /// the request at hand.
    /// </summary>
    public int constellationId;
    public int step;
    public int cycle;
    public int entryId;
}

public sealed partial class AcquireConstellationResponseBody : ResponseBody
{
    public long ownGold;
    public long unOwnGold;
    /// <summary>
    /// Spelled starEssense here but starEssence in AccountHeroAdvanceQuestReceiveResponseBody.
    /// </summary>
    public long starEssense;

    // The entry asked for
    public int constellationId;
    public int step;
    public int cycle;
    public int entryId;
    public bool isSuccess;
    public int failPoint; // gathered by failing at this entry
}

public sealed partial class AcquireConstellationStepCommandBody : CommandBody
{
    public int constellationId;
    /// <summary>
    /// No cycle or entry is given, so the request is for the step as a whole. Its reply returns
    /// dia, where a single entry returns gold and star essence.
    /// </summary>
    public int step;
}

public sealed partial class AcquireConstellationStepResponseBody : ResponseBody
{
    public int ownDia;
    public int dia;
}

public sealed partial class AccountHeroAdvanceCommandBody : CommandBody
{
    public int advanceHeroId; // the class chosen
}

public sealed partial class AccountHeroAdvanceResponseBody : ResponseBody
{
    /// <summary>
    /// A class id like advanceHeroId, not an accountHeroId.
    /// </summary>
    public int changedHeroId;
    public PDAccountHeroSkill[] advanceSkills;
}

public sealed partial class AccountHeroAdvanceQuestReceiveCommandBody : CommandBody
{
    public int advanceQuestId;
}

public sealed partial class AccountHeroAdvanceQuestReceiveResponseBody : ResponseBody
{
    /// <summary>
    /// Balances after the reward. The other replies in this namespace that hold dia use int, so
    /// copying between them needs a cast.
    /// </summary>
    public long gold;
    public long ownGold;
    public long dia; // all 64 bits wide here
    public long ownDia;
    public long magicPowder;
    public long starEssence;
    public long heart;
    public long beadPowder;
}

public sealed partial class EnchantAchieveTrophyCommandBody : CommandBody;
public sealed partial class EnchantAchieveTrophyResponseBody : ResponseBody
{
    /// <summary>
    /// The request names no trophy, so trophy, switch and entry have to be taken from here.
    /// </summary>
    public int trophyId;
    public int switchId; // switches and entries count from 1
    public int entryId;
    public int achievePoint;
    public int dia;
    public int enchantCount;
}

public sealed partial class EnchantFameTrophyCommandBody : CommandBody;
public sealed partial class EnchantFameTrophyResponseBody : ResponseBody
{
    /// <summary>
    /// Goes with enchantCount and tells its day; the achievement trophy reply has no date.
    /// </summary>
    public DateTime date;
    public int trophyId;
    public int switchId;
    public int entryId;
    public int dia;
    public int enchantCount;
    /// <summary>
    /// An array, despite the singular name.
    /// </summary>
    public PDInventorySlot[] changedInventorySlot;
}

// No command carries what follows.

public sealed partial class AccountHeroAdvanceQuestInfoCommandBody : CommandBody;
public sealed partial class AccountHeroAdvanceQuestInfoResponseBody : ResponseBody
{
    public PDAccountHeroAdvanceQuest[] accountheroAdvanceQuestInfo;
}

public sealed partial class UltimateSkillLiberationCommandBody : CommandBody;
public sealed partial class UltimateSkillLiberationResponseBody : ResponseBody;
