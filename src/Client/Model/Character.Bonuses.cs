namespace Zererizoz.Client;

// Where bonuses to an attribute come from, beside gear. Each source adds up what it gives right now.
public partial class Character
{
    /// <summary>Skills, titles, sets of gear, bought buffs, winners' buffs and progress in the world, as a whole number.</summary>
    public int GetBuffValue(int attrId)
    {
        float sum = BuffList.LiveValueOf(attrId);
        sum += CurrentFame?.GetBuffValue(attrId) ?? 0;
        sum += CurrentAchieve?.GetBuffValue(attrId) ?? 0;
        sum += GetEquippedHeroGearGradeBuffValue(attrId);
        sum += GetEquippedHeroEnchantBuffValue(attrId);
        sum += GoldBuffList.LiveValueOf(attrId);
        sum += DiaBuffList.LiveValueOf(attrId);
        foreach (var buff in NpcBuffList)
            if (buff.EndTime > Clock.RealNow) sum += (float)(buff.NpcBuffAttrList.Find(static row => row.AttrId, attrId)?.Value ?? 0);
        sum += MyVIPLevel?.GetBuffValue(attrId) ?? 0;
        sum += Config.Arena?.ArenaWinnerBuffList.LiveValueOf(attrId) ?? 0;
        sum += Config.TournamentArenaFinal?.TournamentArenaWinnerBuffList.LiveValueOf(attrId) ?? 0;
        sum += GetContinentBuffValue(attrId);
        sum += Config.ChapterList.Find(LastCompletedMainChapterId)?.GetBuffValue(attrId) ?? 0;
        sum += HeroCostume is { } costume ? costume.GetCostumeLevel(costume.Level)?.GetAttributeValue(attrId) ?? 0 : 0;
        sum += GetTraditionBuffValue(attrId);
        sum += FullMoonBuff is { IsLive: true } moon && moon.AttrId == attrId ? moon.Value : 0;
        sum += Config.GuildBattlefield?.GuildBattlefieldWinnerBuffList.LiveValueOf(attrId) ?? 0;
        return (int)sum;
    }

    public int GetTraditionBuffValue(int attrId) => (int)(Config.TraditionList.Find(Tradition)?.GetBuffValue(CharacterId, attrId) ?? 0);

    public int GetContinentBuffValue(int attrId)
    {
        float sum = 0;
        foreach (var continent in Config.ContinentList)
            if (continent.ContinentId <= OpenedContinentId) sum += continent.GetBuffValue(attrId);
        return (int)sum;
    }

    public float GetConstellationBuff(int attrId)
    {
        float sum = 0;
        foreach (var constellation in Config.ConstellationList) sum += constellation.GetAllStepBuffAttrValue(attrId);
        return sum;
    }

    // --- Pets and beads ---

    /// <param name="part">0 all of it, 1 what comes from the pets' kinds and levels, 2 their options.</param>
    public float GetPetBuff(int attrId, int part)
    {
        if (attrId == AttributeId.MoveSpeed) return HeroPet?.MoveSpeed ?? 0;
        float sum = 0;
        foreach (var equipped in EquippedPetList) sum += ValueOf(equipped.HeroPet);
        return sum;

        int ValueOf(HeroPet pet) => attrId switch
        {
            AttributeId.MaxHp => Part(pet.MaxHp, pet.OptMaxHp),
            AttributeId.Accuracy => Part(pet.Accuracy, pet.OptAccuracy),
            AttributeId.Dodge => Part(pet.Dodge, pet.OptDodge),
            AttributeId.HpAmp => Part(pet.HpAmp, pet.OptHpAmp),
            AttributeId.HpPerHit => Part(pet.HpPerHit, pet.OptHpPerHit),
            AttributeId.AddDamage => Part(pet.AddDamage, pet.OptAddDamage),
            AttributeId.PhysicalOffense => pet.PhysicalOffense,
            AttributeId.MagicalOffense => pet.MagicalOffense,
            AttributeId.PhysicalDefense => pet.PhysicalDefense,
            AttributeId.MagicalDefense => pet.MagicalDefense,
            AttributeId.Critical => pet.OptCritical,
            AttributeId.PhysicalOffenseAmp => pet.OptPhysicalOffenseAmp,
            AttributeId.MagicalOffenseAmp => pet.OptMagicalOffenseAmp,
            AttributeId.PhysicalDefenseAmp => pet.OptPhysicalDefenseAmp,
            AttributeId.MagicalDefenseAmp => pet.OptMagicalDefenseAmp,
            AttributeId.DamageReduction => pet.OptDamageReduction,
            AttributeId.DamageReflex => pet.OptDamageReflex,
            _ => 0,
        };

        int Part(int ofLevel, int option) => part switch { 0 => ofLevel + option, 1 => ofLevel, 2 => option, _ => 0 };
    }

    /// <summary>Only one bead counts for each attribute.</summary>
    public float GetBeadBuff(int attrId)
    {
        foreach (var socket in BeadSocketList)
            if (socket.HeroBead?.BeadLevel is { } level && level.AttrId == attrId) return level.Value;
        return 0;
    }

    // --- Collections ---

    public float GetPetCollectionBuff(int attrId)
    {
        float sum = 0;
        foreach (var collection in Config.PetCollectionList)
            if (collection.IsActivate)
                sum += Config.PetCollectionBuffList
                    .Find(static buff => (buff.PetCollectionId, buff.AttrId), (collection.PetCollectionId, attrId))?.Value ?? 0;
        return sum;
    }

    public float GetCostumeCollectionBuff(int attrId) => !CostumeCollectionActivated ? 0 : Config.CostumeCollectionBuffList
        .Find(static buff => (buff.CostumeCollectionId, buff.AttrId), (CostumeCollectionId, attrId))?.Value ?? 0;

    // --- The mount ---

    public float GetMountBreathBuff(int attrId)
    {
        float sum = 0;
        foreach (var breath in Config.MountBreathList) sum += breath.GetBuffValue(attrId);
        return sum;
    }

    public float GetMountBreathSetBuff(int attrId) => GetCurrentMountBreathEnchantSet()?.GetBuffValue(attrId) ?? 0;

    /// <returns>the highest set that the hero's breaths reach, or none.</returns>
    public MountBreathEnchantSet GetCurrentMountBreathEnchantSet()
    {
        MountBreathEnchantSet best = null;
        foreach (var set in Config.MountBreathEnchantSetList)
            if (set.MountBreathEnchantSetId > (best?.MountBreathEnchantSetId ?? int.MinValue) && IsReached(set)) best = set;
        return best;

        static bool IsReached(MountBreathEnchantSet set)
        {
            int count = 0;
            foreach (var breath in Config.MountBreathList)
                if (breath.CurrentTier >= set.Tier && ++count >= set.BreathCount) return true;
            return false;
        }
    }

    public float GetMountAdditionalEnchantBuff(int attrId)
    {
        float sum = 0;
        foreach (var enchant in Config.MountAdditionalEnchantList) sum += enchant.GetOptionValue(attrId);
        return sum;
    }

    // --- Trophies: what their entries give, and what the last completed one adds ---

    public float GetAchieveTrophyBuff(int attrId) =>
        GetTrophyBuff(Config.AchieveTrophyList, CompleteAchieveTrophyId, ActivateAchieveTrophy, attrId);

    public float GetFameTrophyBuff(int attrId) =>
        GetTrophyBuff(Config.FameTrophyList, CompleteFameTrophyId, ActivateFameTrophy, attrId);

    public float GetAchieveTrophyAdditionalBuff(int attrId) =>
        Config.AchieveTrophyBuffList.Find(static buff => (buff.TrophyId, buff.AttrId), (CompleteAchieveTrophyId, attrId))?.Value ?? 0;

    public float GetFameTrophyAdditionalBuff(int attrId) =>
        Config.FameTrophyBuffList.Find(static buff => (buff.TrophyId, buff.AttrId), (CompleteFameTrophyId, attrId))?.Value ?? 0;

    static float GetTrophyBuff(Table<Trophy> trophies, int completedId, List<ActivateTrophy> underWay, int attrId)
    {
        float sum = 0;
        for (int trophyId = 1; trophyId <= completedId; trophyId++)
        {
            if (trophies.Find(trophyId)?.LastEntry is not { } last) continue;
            foreach (var buff in last.SwitchEntryBuffList)
                if (buff.AttrId == attrId) sum += buff.Value;
        }
        foreach (var place in underWay)
        {
            if (place.TrophyId <= completedId || place.EntryId == 0) continue;
            return sum + (trophies.Find(place.TrophyId)?.GetEntry(place.SwitchId, place.EntryId)?.SwitchEntryBuffList.ValueOf(attrId) ?? 0);
        }
        return sum;
    }
}
