/*
 * Carries the handing in of monster essences and their exchange, which runs per continent in turns
 * and rounds. Submitting fills the entries of a round, a further command claims its reward,
 * another moves to the next round, and the init command reports the turn and its remaining time.
 * Submit and reward requests name turn and round, so one meant for an earlier turn can be told
 * from a current one.
 */
namespace Zererizoz.Protocol;

public sealed partial class SubmitMonsterEssenceCommandBody : CommandBody
{
    public int continentId;
}

public sealed partial class SubmitMonsterEssenceResponseBody : ResponseBody
{
    public PDMonsterBookEntry[] submittedMonsterEssences;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class EssenceExchangeContinentInitCommandBody : CommandBody
{
    public int continentId;
}

public sealed partial class EssenceExchangeContinentInitResponseBody : ResponseBody
{
    public int turn;
    public float turnRemainingTime;
    public int dia;
}

public sealed partial class EssenceExchangeNextRoundCommandBody : CommandBody
{
    public int continentId;
}

public sealed partial class EssenceExchangeNextRoundResponseBody : ResponseBody
{
    public int nextRound;
    public long unOwnGold; // what other replies call gold
    /// <summary>
    /// Sent with unOwnGold so that the client can replace both balances.
    /// </summary>
    public long ownGold;
}

public sealed partial class EssenceExchangeRoundRewardReceiveCommandBody : CommandBody
{
    public int continentId;
    public int turn;
    public int round;
}

public sealed partial class EssenceExchangeRoundRewardReceiveResponseBody : ResponseBody
{
    public int hp;
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class EssenceExchangeSubmitCommandBody : CommandBody
{
    public int continentId;
    public int turn;
    public int round;
}

public sealed partial class EssenceExchangeSubmitResponseBody : ResponseBody
{
    /// <summary>
    /// Entries left out are unchanged, so merge these into the known ones instead of replacing the
    /// list.
    /// </summary>
    public PDAccountHeroEssenceExchangeRoundEntry[] changedEntries;
    public PDInventorySlot[] changedInventorySlots;
}
