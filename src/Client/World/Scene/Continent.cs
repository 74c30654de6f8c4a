using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The town, or a part of the world with a scene of its own.</summary>
public partial class Continent(WPDContinent row) : IRecord
{
    public int ContinentId { get; } = row.continentId; // 0 is the town
    public int ContinentType { get; } = row.continentType;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    // Where a teleport leads.
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;

    /// <summary>Where the player's hero goes who is sent here. Friends who come together each have a place of their own around the same point.</summary>
    public Vector3 StartPosition
    {
        get
        {
            const float away = 2.5f, goldenAngle = 2.4f;
            var (sin, cos) = MathF.SinCos(Hero.CharacterAccountId * goldenAngle);
            return new(StartXPosition + away * sin, StartYPosition, StartZPosition + away * cos);
        }
    }

    public int EnterRequiredMainChapterId { get; } = row.enterRequiredMainChapterId;
    public int LocationId { get; } = row.locationId; // of heroes who are here
    public int MinLevel { get; } = row.minLevel;
    public int MaxLevel { get; } = row.maxLevel;
    public int TownRevivalContinentType { get; } = row.townRevivalContinentType; // 3: who dies here revives in region 8 instead of the town
    public bool PkEnabled { get; } = row.pkEnabled;
    public int EssenceExchangeResetUnOwnDia { get; } = row.essenceExchangeResetUnOwnDia;

    // --- The field boss ---

    public int BossMonsterId { get; } = row.bossMonsterId;
    public float SpawnXPosition { get; } = (float)row.spawnXPosition;
    public float SpawnYPosition { get; } = (float)row.spawnYPosition;
    public float SpawnZPosition { get; } = (float)row.spawnZPosition;
    public float BossMoveRadius { get; } = (float)row.bossMoveRadius;
    public int BossTargetingInterval { get; } = row.bossTargetingInterval;
    public int RecommendPower { get; } = row.recommendPower;
    public List<AvailableReward> ContinentBossMonsterAvailableRewardList { get; } = [];
    public List<OpenSchedule> ContinentBossMonsterSpawnScheduleList { get; } = [];
    public bool IsSpawned { get; set; }

    // --- What is here ---

    public List<ContinentRegion> RegionList { get; } = [];
    public List<Portal> PortalList { get; } = [];
    public List<ContinentMonster> ContinentMonsterList { get; } = [];
    public List<Npc> NpcList { get; } = [];
    public List<StoryDungeon> StoryDungeonList { get; } = [];

    public IEnumerable<ContinentMonster> MonstersOnMap => ContinentMonsterList.Where(monster => monster.Type == (int)HuntingGround.OnMap);

    public void ResetStoryDungeonCount()
    {
        foreach (var dungeon in StoryDungeonList) dungeon.PlayCount = 0;
    }

    /// <summary>Dungeons that aren't named keep their counts.</summary>
    public void SetStoryDungeonCount(PDStoryDungeonPlayCount[] counts)
    {
        foreach (var dungeon in StoryDungeonList)
            dungeon.PlayCount = Array.Find(counts, count => count.storyDungeonId == dungeon.StoryDungeonId)?.count ?? dungeon.PlayCount;
    }

    // --- Its pages of the monster book ---

    public List<MonsterBook> MonsterBookList { get; } = []; // the selected hero's
    public List<MonsterBookContinentBuff> MonsterBookContinentBuffList { get; } = [];
    public bool IsEnd => MonsterBookList.TrueForAll(book => book.IsEnd);

    /// <summary>What complete pages give, with the continent's own bonus once all of them are complete.</summary>
    public float GetBuffValue(int attrId)
    {
        float sum = IsEnd ? MonsterBookContinentBuffList.ValueOf(attrId) : 0;
        foreach (var book in MonsterBookList) sum += book.GetBuffValue(attrId);
        return sum;
    }

    // --- The exchange of essences ---

    public List<EssenceExchangeRound> EssenceExchangeRoundList { get; } = [];
    public int EssenceExchangeTurn { get; set; } // the selected hero's
    public float EssenceExchangeTurnRemainingTime { get; set; } // when it ends, in real time since the start

    public void ClearEssenceExchangeRoundList()
    {
        foreach (var round in EssenceExchangeRoundList) round.ClearEssenceExchangeRound();
    }

    /// <summary>Takes the turn and the round that the server names. All other rounds are as new.</summary>
    public void SetEssenceExchange(PDAccountHeroEssenceExchangeContinent row, float now)
    {
        ClearEssenceExchangeRoundList();
        (EssenceExchangeTurn, EssenceExchangeTurnRemainingTime) = (row.turn, row.turnRemainingTime + now);
        if (row.round == null || GetEssenceExchangeRound(row.round.no) is not { } round) return;
        (round.IsCurrent, round.Received) = (true, row.round.received);
        round.Update(row.round.entries);
    }

    public EssenceExchangeRound GetCurrentEssenceExchangeRound() =>
        EssenceExchangeRoundList.Find(round => round.IsCurrent) ?? EssenceExchangeRoundList.FirstOrDefault();

    public EssenceExchangeRound GetEssenceExchangeRound(int round) => EssenceExchangeRoundList.Find(entry => entry.Round == round);

    int IRecord.Id => ContinentId;
}

public partial class ContinentRegion(WPDRegion row)
{
    public int RegionId { get; } = row.regionId;
    public int ContinentId { get; } = row.continentId;
    public string NameKey { get; } = row.nameKey;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
}

/// <summary>Where monsters of a kind live.</summary>
public partial class ContinentMonster(WPDContinentMonsterPosition row)
{
    public int ContinentId { get; } = row.continentId;
    public int MonsterCharacterId { get; } = row.monsterCharacterId;
    public float XPosition { get; } = (float)row.xPosition;
    public float YPosition { get; } = (float)row.yPosition;
    public float ZPosition { get; } = (float)row.zPosition;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int Level { get; } = row.level;
    public int Type { get; } = row.type; // 1 shown on the map, 2 where automatic quests go hunting
}
