namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadContinents()
    {
        config.ContinentList = Build(data.continents, row => new Continent(row));
        Attach(data.regions, row => row.continentId, config.ContinentList, (continent, row) => continent.RegionList.Add(new(row)));
        Attach(data.portals, row => row.continentId, config.ContinentList, (continent, row) => continent.PortalList.Add(new(row)));
        Attach(data.npcs, row => row.continentId, config.ContinentList, (continent, row) => continent.NpcList.Add(new(row)));
    }

    void LoadMonsters() => config.MonsterList = Build(data.monsters, row => new Monster(row));

    void LoadMonsterPlaces()
    {
        Attach(
            data.continentMonsterPositions, row => row.continentId, config.ContinentList,
            (continent, row) => continent.ContinentMonsterList.Add(new(row)));
    }

    /// <summary>Each kind of monster gets a copy of its own, since a skill keeps its cooldown.</summary>
    void AttachMonsterSkills()
    {
        var monsters = config.MonsterList.ToLookup(monster => monster.MonsterSkillId);
        ForEach(data.monsterSkills, row =>
        {
            foreach (var monster in monsters[row.monsterSkillId]) monster.MonsterSkillList.Add(new(row));
        }, "data.monsterSkills");
    }

    void LoadLocations() => config.LocationList = Build(data.locations, row => new Location(row));

    void LoadLinkPlaces() => config.LinkPlaceList = Build(data.linkPlaces, row => new LinkPlace(row));

    void LoadFieldBosses()
    {
        Attach(
            data.continentBossMonsterAvailableRewards, row => row.continentId, config.ContinentList,
            (continent, row) => continent.ContinentBossMonsterAvailableRewardList.Add(new(row.rewardNo, row.itemId)));
        Attach(
            data.continentBossMonsterSpawnSchedules, row => row.continentId, config.ContinentList,
            (continent, row) => continent.ContinentBossMonsterSpawnScheduleList.Add(new(row.scheduleId, row.spawnTime)));
    }
}
