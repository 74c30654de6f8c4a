namespace Zererizoz.LocalRealm;

[Saved("FieldBossesSlain")]
sealed class FieldBossesSlain
{
    /// <summary>By continent.</summary>
    public Dictionary<int, DateTime> At { get; init; } = [];
}

/// <summary>The bosses of the regions. Each comes at his hours, stays until he is slain, and leaves all that his page shows.</summary>
sealed class FieldBosses : Feature
{
    readonly Dictionary<int, Creature> bosses = [];
    readonly Pulse looks = new(every: 1);

    bool IsUp(int continentId) => bosses.GetValueOrDefault(continentId)?.Place != null;

    public override void Add(RealtimeCommands commands) => commands.Play<ContinentBossInfoCommandBody, ContinentBossInfoResponseBody>((_, command) =>
        new ContinentBossInfoResponseBody { continentId = command.continentId, spawned = IsUp(command.continentId) });

    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.spawnedContinentBossMonsters = [.. bosses.Keys.Where(IsUp)];

    public override void Open() => Realm.World.Slain += (creature, by) =>
    {
        if (creature.Record is not PDContinentBossMonsterInstance) return;
        int continentId = by.Place.ContinentId;
        Realm.Of<FieldBossesSlain>().At[continentId] = Realm.Now.DateTime;
        Realm.TellAll(new SEBContinentBossMonsterDeadEventBody { continentId = continentId, killerId = by.Hero.Id, killerName = by.Hero.Self.name });
    };

    public override void Service()
    {
        if (!looks.IsDue(Realm.World)) return;
        foreach (var land in Tables.continents)
            if (land.bossMonsterId != 0 && !IsUp(land.continentId)
                && Monsters.BossHours(land.continentId).Last(Realm.Now.DateTime) > Realm.Of<FieldBossesSlain>().At.GetValueOrDefault(land.continentId))
                Spawn(land);
    }

    void Spawn(WPDContinent land)
    {
        var (x, z) = Monsters.BossLairOf(land.continentId);
        var boss = Realm.World.NewCreature<PDContinentBossMonsterInstance>(Realm.Data.Monster(land.bossMonsterId), Continents.At(land.continentId, x, z));
        boss.Booty = [.. from reward in Tables.continentBossMonsterAvailableRewards where reward.continentId == land.continentId select reward.itemId];
        Realm.World.Continents[land.continentId].Enter(bosses[land.continentId] = boss);
        Realm.TellAll(new SEBContinentBossMonsterSpawnedEventBody { continentId = land.continentId });
    }
}
