namespace Zererizoz.Client;

/// <summary>A step of rebirth: every hundred levels the hero may go on to the next.</summary>
public partial class Tradition(WPDTradition row) : IRecord
{
    public int TraditionId { get; } = row.tradition;
    public int StatPoint { get; } = row.statPoint; // for each level
    public int RequiredGold { get; } = row.requiredGold; // to go on to the next one, with the magic powder
    public int RequiredMagicPowder { get; } = row.requiredMagicPowder;
    public int TrainingRewardExpInterval { get; } = row.trainingRewardExpInterval;
    public int TrainingRewardExp { get; } = row.trainingRewardExp;
    public int TrainingRewardStarEssenseInterval { get; } = row.trainingRewardStarEssenseInterval;
    public int TrainingRewardStarEssense { get; } = row.trainingRewardStarEssense;
    public int TrainingRewardRestoreHpInterval { get; } = row.trainingRewardRestoreHpInterval;
    public int TrainingRewardRestoreHp { get; } = row.trainingRewardRestoreHp;
    public int StatPointResetUnOwnDia { get; } = row.statPointResetUnOwnDia;
    public int MarbleStatLimit { get; } = row.marbleStatLimit; // how far marbles may raise each base stat
    public int MaxFP { get; } = row.maxFP;
    public int PetEquipSlotCount { get; } = row.petEquipSlotCount;
    public int ArenaRewardExp { get; } = row.arenaRewardExp;
    public int ArenaRewardAchievePoint { get; } = row.arenaRewardAchievePoint;
    public int RedevevMineMineralExp { get; } = row.redevevMineMineralExp;
    public int BeadSocketCount { get; } = row.beadSocketCount;
    public List<TraditionBuff> TraditionBuffList { get; } = [];

    public float GetBuffValue(int heroId, int attrId) =>
        TraditionBuffList.Find(static buff => (buff.HeroId, buff.AttrId), (heroId, attrId))?.Value ?? 0;

    public List<TraditionBuff> GetTraditionListByHeroId(int heroId) => TraditionBuffList.FindAll(buff => buff.HeroId == heroId);

    int IRecord.Id => TraditionId;
}

/// <summary>What a step gives to a class.</summary>
public partial class TraditionBuff(WPDTraditionBuff row)
{
    public int HeroId { get; } = row.heroId;
    public int Tradition { get; } = row.tradition;
    public int AttrId { get; } = row.attrId;
    public float Value { get; } = (float)row.value;
    public string Name { get; } = Config.AttrList.Get(row.attrId).Name;
}
