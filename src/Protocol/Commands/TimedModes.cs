/*
 * Carries the exchanges for the Darar tomb, the trade ship, boss annihilation and the Redevev
 * mine. Tomb and trade ship mirror each other: Info, Enter, then Abandon or Exit, with
 * ReceiveAdditionalReward to multiply the experience earned. Boss annihilation has Info, Enter and
 * Exit, and its Enter answer adds the damage standings. In the mine, mining a mineral takes a
 * Start and then a Complete with the mineral's instance id. An Enter answer describes the place
 * and who is in it; leaving answers with a continentId.
 */
namespace Zererizoz.Protocol;

public sealed partial class DararTombAbandonCommandBody : CommandBody;
public sealed partial class DararTombAbandonResponseBody : ResponseBody
{
    /// <summary>
    /// Abandoning still answers with points, experience and gold, so it must be handled as a
    /// result, not merely as an exit.
    /// </summary>
    public int point;
    public long rewardExp;
    public long rewardOwnGold;
    public PDAccountHero myAccountHero;
    public int continentId;
}

public sealed partial class DararTombEnterCommandBody : CommandBody;
public sealed partial class DararTombEnterResponseBody : ResponseBody
{
    public DateTime date;
    public int startRemainingTime;
    /// <summary>
    /// The player's own hero has its own field, apart from the accountHeroes array.
    /// </summary>
    public PDAccountHero myAccountHero;
    public PDAccountHero[] accountHeroes;
}

public sealed partial class DararTombExitCommandBody : CommandBody;
public sealed partial class DararTombExitResponseBody : ResponseBody
{
    public int continentId;
}

public sealed partial class DararTombInfoCommandBody : CommandBody;
public sealed partial class DararTombInfoResponseBody : ResponseBody
{
    public DateTime date;
    public int playCount;
    /// <summary>
    /// A single record, not an array as in the solo dungeons.
    /// </summary>
    public PDDararTombBestRecord myBestRecord;
    public PDDararTombBestRecord bestRecord;
    public bool abnormalPlayRewarded;
}

public sealed partial class DararTombReceiveAdditionalRewardCommandBody : CommandBody
{
    /// <summary>
    /// The factor is one more than the value: for 1000 experience, 1 makes 2000 and 2 makes 3000.
    /// </summary>
    public int rewardExpType; // 1 doubles the experience, 2 triples it
}

public sealed partial class DararTombReceiveAdditionalRewardResponseBody : ResponseBody
{
    public long rewardExp;
    public int dia;
    public PDAccountHero accountHero;
}

public sealed partial class TradeShipAbandonCommandBody : CommandBody;
public sealed partial class TradeShipAbandonResponseBody : ResponseBody
{
    public int point;
    public long rewardExp;
    public long rewardOwnGold;
    public PDAccountHero myAccountHero;
    public int continentId;
}

public sealed partial class TradeShipEnterCommandBody : CommandBody;
public sealed partial class TradeShipEnterResponseBody : ResponseBody
{
    public DateTime date;
    public int startRemainingTime;
    public PDAccountHero myAccountHero;
    public PDAccountHero[] accountHeroes;
    /// <summary>
    /// The element type is the general monster type, so check an element's actual type before using
    /// anything specific to one kind. The tomb's Enter answer has no such list.
    /// </summary>
    public PDMonsterInstance[] monsters; // of any kind
}

public sealed partial class TradeShipExitCommandBody : CommandBody;
public sealed partial class TradeShipExitResponseBody : ResponseBody
{
    public int continentId;
}

public sealed partial class TradeShipInfoCommandBody : CommandBody;
public sealed partial class TradeShipInfoResponseBody : ResponseBody
{
    public DateTime date;
    public int playCount;
    public PDTradeShipBestRecord myBestRecord;
    public PDTradeShipBestRecord bestRecord;
    public bool abnormalPlayRewarded;
}

public sealed partial class TradeShipReceiveAdditionalRewardCommandBody : CommandBody
{
    /// <summary>
    /// Same values as for the tomb; keep the two in step if a factor is added.
    /// </summary>
    public int rewardExpType; // 1 doubles the experience, 2 triples it
}

public sealed partial class TradeShipReceiveAdditionalRewardResponseBody : ResponseBody
{
    public long rewardExp;
    public int dia;
    public PDAccountHero accountHero;
}

public sealed partial class BossAnnihilationInfoCommandBody : CommandBody;
public sealed partial class BossAnnihilationInfoResponseBody : ResponseBody
{
    /// <summary>
    /// Three separate flags: being within the entry time does not by itself say that the fight is
    /// open or still unfinished.
    /// </summary>
    public bool isEnterableTime;
    public bool isOpened;
    public bool isFinished;
    public int memberCount;
    public PDBossAnnihilationBestRecord myBestRecord;
    public PDBossAnnihilationBestRecord bestRecord;
}

public sealed partial class BossAnnihilationEnterCommandBody : CommandBody;
public sealed partial class BossAnnihilationEnterResponseBody : ResponseBody
{
    public int startRemainingTime;
    public PDAccountHero myAccountHero;
    public PDAccountHero[] accountHeroes;
    public PDMonsterInstance[] monsters; // of any kind
    /// <summary>
    /// Damage figures come along on entry, so a hero who joins a fight already under way can show
    /// the standings at once.
    /// </summary>
    public PDMonsterDamage[] monsterDamages;
    public PDBossAnnihilationMonsterPartyDamage[] monsterPartyDamages;
}

public sealed partial class BossAnnihilationExitCommandBody : CommandBody;
public sealed partial class BossAnnihilationExitResponseBody : ResponseBody
{
    public int hp;
    public int continentId;
}

public sealed partial class RedevevMineEnterCommandBody : CommandBody;
public sealed partial class RedevevMineEnterResponseBody : ResponseBody
{
    /// <summary>
    /// The command has no fields, so the client does not choose a mine; it learns here which one it
    /// is in.
    /// </summary>
    public int mineId;
    public PDAccountHero myAccountHero;
    public PDAccountHero[] accountHeroes;
    public PDRedevevMineMineralInstance[] mineralInsts;
}

public sealed partial class RedevevMineExitCommandBody : CommandBody;
public sealed partial class RedevevMineExitResponseBody : ResponseBody
{
    public int hp;
    public int continentId;
}

public sealed partial class RedevevMineMiningStartCommandBody : CommandBody
{
    /// <summary>
    /// Taken from the minerals in the Enter answer. The answer to Start has no fields, so the
    /// client has to remember which mineral it began.
    /// </summary>
    public long mineralInstanceId;
}

public sealed partial class RedevevMineMiningStartResponseBody : ResponseBody;

public sealed partial class RedevevMineMiningCompleteCommandBody : CommandBody
{
    /// <summary>
    /// The mineral that was named in RedevevMineMiningStart.
    /// </summary>
    public long mineralInstanceId;
}

public sealed partial class RedevevMineMiningCompleteResponseBody : ResponseBody
{
    public DateTime date;

    // Gained
    public int minedOwnGold;
    /// <summary>
    /// Gold, powder and diamonds have no new total in this answer, so add these amounts to the
    /// balances held.
    /// </summary>
    public int minedMagicPowder;
    public int minedOwnDia;
    /// <summary>
    /// Already contained in level and exp below: show it, but do not add it, or it counts twice.
    /// </summary>
    public int minedExp;

    // The hero's new totals
    public int hp;
    public int level;
    /// <summary>
    /// Assign together with level, since it may have changed along with a level gained.
    /// </summary>
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
}
