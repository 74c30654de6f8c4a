/*
 * Reports from the server how runs go in the story, experience and gold dungeons, the Darar tomb,
 * the trade ship and the Redevev mine. Except for the mine, a run is told by messages for its
 * battles, waves or steps, then a clear or fail, then an exit that says where the hero goes. The
 * types only hold fields. What a clear or fail brings differs from dungeon to dungeon, so code
 * written for one doesn't simply fit another.
 */
namespace Zererizoz.Protocol;

// Story dungeon

public sealed partial class SEBStoryDungeonBossBattleStartEventBody : SEBServerEventBody
{
    public PDStoryDungeonMonsterInstance[] monsters;
}

public sealed partial class SEBStoryDungeonClearEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
    /// <summary>
    /// The grade, the play time and the pick entries come with a clear alone; a fail still brings
    /// the hero, experience and gold.
    /// </summary>
    public int clearGradeId;
    public int playTime; // seconds
    public int rewardExp;
    public int rewardOwnGold;
    public PDStoryDungeonClearRewardPickEntry[] pickEntries;
}

public sealed partial class SEBStoryDungeonFailEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
    public int rewardExp;
    public int rewardOwnGold;
}

public sealed partial class SEBStoryDungeonExitEventBody : SEBServerEventBody
{
    /// <summary>
    /// Check for 0 before looking up a continent, since 0 is a real destination here and not a
    /// missing id. The other exit messages below follow the same rule.
    /// </summary>
    public int continentId; // 0: the town
}

// Experience dungeon

public sealed partial class SEBExpDungeonWaveStartEventBody : SEBServerEventBody
{
    public int wave;
    public PDExpDungeonMonsterInstance[] monsters;
}

public sealed partial class SEBExpDungeonClearEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
    public int clearGradeId;
    public int playTime; // seconds
    public int rewardExp;
    public PDExpDungeonClearRewardPickEntry[] pickEntries;
}

public sealed partial class SEBExpDungeonFailEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
    /// <summary>
    /// A failed run still gives experience, but there is no gold field as in the story dungeon.
    /// </summary>
    public int rewardExp;
}

public sealed partial class SEBExpDungeonExitEventBody : SEBServerEventBody
{
    public int continentId; // 0: the town
}

// Gold dungeon

public sealed partial class SEBGoldDungeonWaveStartEventBody : SEBServerEventBody
{
    public int wave;
    /// <summary>
    /// Just a number, where the experience dungeon's wave brings the monsters themselves, so this
    /// message can't be used to place them.
    /// </summary>
    public int monsterCount;
}

public sealed partial class SEBGoldDungeonClearEventBody : SEBServerEventBody
{
    /// <summary>
    /// Neither the hero nor a reward comes with this clear, so the hero's stored state can't be
    /// refreshed from it.
    /// </summary>
    public int playTime; // seconds
}

public sealed partial class SEBGoldDungeonFailEventBody : SEBServerEventBody;

public sealed partial class SEBGoldDungeonExitEventBody : SEBServerEventBody
{
    public int continentId; // 0: the town
}

// Darar tomb

public sealed partial class SEBDararTombStartEventBody : SEBServerEventBody
{
    /// <summary>
    /// The client's own date can differ: at 23:30 local time the server may already be on the next
    /// day. Use this one when counting entries per day.
    /// </summary>
    public DateTime date; // the server's day
}

public sealed partial class SEBDararTombWaveStartEventBody : SEBServerEventBody
{
    public int wave;
    public PDDararTombMonsterInstance[] monsters;
}

public sealed partial class SEBDararTombClearEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
    public int point;
    public long rewardExp; // a long here and on the trade ship, an int in the other dungeons
    public long rewardOwnGold;
    /// <summary>
    /// Item id and count form a pair and are read together.
    /// </summary>
    public int randomRewardItemId;
    public int randomRewardItemCount;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class SEBDararTombFailEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
    public int point;
    public long rewardExp;
    public long rewardOwnGold;
}

public sealed partial class SEBDararTombExitEventBody : SEBServerEventBody
{
    public int continentId; // 0: the town
}

public sealed partial class SEBDararTombPointAcquisitionEventBody : SEBServerEventBody
{
    /// <summary>
    /// No hero id comes with the points, so the message doesn't say who earned them; the drop
    /// message below does name its hero.
    /// </summary>
    public int acquiredPoint;
}

public sealed partial class SEBDararTombDropObjectAcquiredEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public string accountHeroName;
    public PDDropObject dropObject;
}

// Trade ship

public sealed partial class SEBTradeShipStartEventBody : SEBServerEventBody
{
    public DateTime date; // the server's day
}

public sealed partial class SEBTradeShipClearEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
    public int point;
    public long rewardExp;
    public long rewardOwnGold;
    public int randomRewardItemId;
    public int randomRewardItemCount;
    /// <summary>
    /// A second pair of item id and count beside the random one, which the tomb's clear doesn't
    /// have. The fail message has neither pair.
    /// </summary>
    public int destroyerRewardItemId;
    public int destroyerRewardItemCount;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class SEBTradeShipFailEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
    public int point;
    public long rewardExp;
    public long rewardOwnGold;
}

public sealed partial class SEBTradeShipExitEventBody : SEBServerEventBody
{
    public int continentId; // 0: the town
}

public sealed partial class SEBTradeShipStepStartEventBody : SEBServerEventBody
{
    /// <summary>
    /// Progress goes by step and object here, where the tomb counts waves and lists monsters.
    /// </summary>
    public int stepId;
    public int objectId;
}

public sealed partial class SEBTradeShipPointAcquisitionEventBody : SEBServerEventBody
{
    public int acquiredPoint;
}

public sealed partial class SEBTradeShipRemoveAllMonsterEventBody : SEBServerEventBody;

// Redevev mine

public sealed partial class SEBRedevevMineMiningStartEventBody : SEBServerEventBody
{
    public int accountHeroId;
    /// <summary>
    /// Only the start names the mineral. The complete message has just the hero, so a reader that
    /// needs the mineral at the end has to remember it from here.
    /// </summary>
    public long mineralInstanceId;
}

public sealed partial class SEBRedevevMineMiningCompleteEventBody : SEBServerEventBody
{
    public int accountHeroId;
}

public sealed partial class SEBRedevevMineMineralAddEventBody : SEBServerEventBody
{
    /// <summary>
    /// Can hold several minerals, so go through the whole array; left unset it is null, not empty.
    /// </summary>
    public PDRedevevMineMineralInstance[] mineralInsts;
}
