/*
 * Turns the snapshot in info into a Character: the constructor creates it from the accountHero
 * row, and Run fills it group by group and hands it back. Skills, pets, beads, gear and items are
 * appended to the hero's lists without clearing them, so an instance is meant for one Run; a
 * second would enter the same rows again into the same hero.
 */
using static Zererizoz.Client.GameDataLoad;

namespace Zererizoz.Client;

/// <summary>
/// Builds the hero from the server's snapshot, with the lists and the progress in the store that only the snapshot tells. An
/// error leaves the call; what was already replaced stays so.
/// </summary>
sealed partial class HeroInfoLoad(WPDAccountHeroInfo info, ConfigStore config)
{
    /// <summary>
    /// Made together with the loader, so info and its accountHero have to be complete before the
    /// loader is created.
    /// </summary>
    readonly Character hero = new(info.accountHero);

    /// <summary>
    /// The caller gets the hero after the last step; when a step throws, the half-filled hero isn't
    /// returned.
    /// </summary>
    public Character Run()
    {
        config.AccountId = info.accountHero.accountId;
        LoadWornGear();
        LoadBag();
        LoadSkills();
        LoadMainQuest();
        LoadAchievements();
        LoadMonsterBook();
        LoadWarehouse();
        LoadDungeonRecords();
        LoadStores();
        LoadPickWarehouse();
        LoadTimedModeRecords();
        LoadTasks();
        LoadRewards();
        LoadConstellations();
        LoadPetsAndBeads();
        LoadTaskOpenings();
        LoadVipRewards();
        return hero;
    }

    void LoadSkills()
    {
        ForEach(info.accountHeroSkills, row => hero.AccountHeroSkillList.Add(new(
            row.heroSkillId, row.level, row.skillDegree, row.slotId, row.requiredHeroLevel, row.requiredGold, row.requiredMagicPowder,
            row.requiredSkillDegree, row.maxHeroSkillLevel)));
        // Puts the skills in ascending HeroSkillId, whatever order the rows came in.
        hero.AccountHeroSkillList.Sort(static (a, b) => a.HeroSkillId.CompareTo(b.HeroSkillId));
    }

    void LoadPetsAndBeads()
    {
        // The options go in by position, so two swapped ones of the same type would still compile.
        // The same run of arguments stands in the two statements below and has to change along
        // with this one.
        ForEach(info.petInventorySlots, row => hero.PetInventorySlotList.Add(new(row.slotNo, new(
            row.accountHeroId, row.accountHeroPetId, row.petId, row.level, row.owned, row.opt_dodge, row.opt_damageReflex, row.opt_hpAmp,
            row.opt_hpPerHit, row.opt_addDamage, row.opt_damageReduction, row.opt_maxHp, row.opt_accuracy, row.opt_physicalOffenseAmp,
            row.opt_magicalOffenseAmp, row.opt_physicalDefenseAmp, row.opt_magicalDefenseAmp))));
        ForEach(info.equippedPets, row => hero.EquippedPetList.Add(new(row.slotId, new(
            row.accountHeroId, row.accountHeroPetId, row.petId, row.level, row.owned, row.opt_dodge, row.opt_damageReflex, row.opt_hpAmp,
            row.opt_hpPerHit, row.opt_addDamage, row.opt_damageReduction, row.opt_maxHp, row.opt_accuracy, row.opt_physicalOffenseAmp,
            row.opt_magicalOffenseAmp, row.opt_physicalDefenseAmp, row.opt_magicalDefenseAmp))));
        ForEach(info.pickPetWarehouseSlots, row => hero.PickPetWarehouseSlotList.Add(new(row.slotNo, new(
            row.accountHeroId, row.accountHeroPetId, row.petId, row.level, row.owned, row.opt_dodge, row.opt_damageReflex, row.opt_hpAmp,
            row.opt_hpPerHit, row.opt_addDamage, row.opt_damageReduction, row.opt_maxHp, row.opt_accuracy, row.opt_physicalOffenseAmp,
            row.opt_magicalOffenseAmp, row.opt_physicalDefenseAmp, row.opt_magicalDefenseAmp))));
        ForEach(info.beadInventorySlots, row => hero.BeadInventoryList.Add(
            new(row.slotNo, new(row.accountHeroBeadId, row.exp, row.level, row.beadId, row.beadRankId))));
        // Built like the bag's beads above, but placed by socketId instead of slotNo.
        ForEach(info.beadSockets, row => hero.BeadSocketList.Add(
            new(row.socketId, new(row.accountHeroBeadId, row.exp, row.level, row.beadId, row.beadRankId))));
    }
}
