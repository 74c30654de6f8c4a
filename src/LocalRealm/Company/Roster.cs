namespace Zererizoz.LocalRealm;

/// <summary>All heroes of the realm, players' and residents, whether they are in the world or not.</summary>
static class Roster
{
    public static IEnumerable<Hero> Everybody(this Realm realm)
    {
        foreach (var hero in realm.Accounts.Heroes) yield return hero;
        foreach (var resident in realm.World.Residents) yield return resident.Hero;
        foreach (var hero in realm.World.Unseen.Concat(realm.World.Notables)) yield return hero;
    }

    /// <returns>null if there is no such hero.</returns>
    public static Hero FindHero(this Realm realm, int id) => realm.Everybody().FirstOrDefault(hero => hero.Id == id);

    /// <returns>null if nobody has that name, in whatever case.</returns>
    public static Hero HeroNamed(this Realm realm, string name) =>
        realm.Everybody().FirstOrDefault(hero => hero.Self.name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>Those with whom a hero shares the boards: the heroes of his server, and the residents.</summary>
    public static IEnumerable<Hero> PeersOf(this Realm realm, Hero hero) => realm.Everybody().Where(other => AreOnOneServer(hero, other));

    /// <summary>Those of two servers may meet, but hand each other nothing: a new veteran would make others rich. Residents are on both.</summary>
    public static bool AreOnOneServer(Hero hero, Hero other) =>
        hero.ServerId == other.ServerId || Townsfolk.Includes(hero.Id) || Townsfolk.Includes(other.Id);

    public static IEnumerable<Player> PlayersInWorld(this Realm realm) => realm.Players.Where(player => realm.World.Find(player) != null);

    /// <summary>Whoever has a trade open buys nothing meanwhile, and takes no reward.</summary>
    public static bool IsTrading(this Realm realm, Player player) => realm.World.Find(player) is { IsTrading: true };

    public static void TellAll(this Realm realm, SEBServerEventBody news)
    {
        foreach (var player in realm.PlayersInWorld()) player.Send(news);
    }

    /// <summary>A resident who has left through a gate counts as away.</summary>
    public static bool IsOnline(this Realm realm, Hero hero) => hero.Player != null || realm.World.Find(hero.Id)?.Place != null;

    /// <returns>the hero's place among the game data's locations; 0 while he is in none.</returns>
    public static int LocationOf(this Realm realm, Hero hero) => realm.World.Find(hero.Id)?.Place switch
    {
        null => 0,
        { Run: { } run } => LocationOf(realm.Data.Tables, run.Venture),
        var field => field.ContinentId + 1,
    };

    static int LocationOf(WPDGameDatas tables, Venture venture) => venture switch
    {
        Venture.StoryDungeon => tables.storyDungeons[0].locationId, Venture.ExpDungeon => tables.expDungeons[0].locationId,
        Venture.GoldDungeon => tables.goldDungeons[0].locationId, Venture.SkyDungeon => tables.skyDungeons[0].locationId,
        Venture.CursedDock => tables.cursedDock.locationId, Venture.FallenCity => tables.fallenCity.locationId,
        Venture.SecretChamber => tables.secretChamber.locationId, Venture.GuildDungeon => tables.guildDungeons[0].locationId,
        Venture.Training => tables.actualTraining.locationId, Venture.Tomb => tables.dararTomb.locationId,
        Venture.TradeShip => tables.tradeShip.locationId, Venture.BossAnnihilation => tables.bossAnnihilation.locationId,
        Venture.Mine => tables.redevevMine.locationId, Venture.Tower => tables.abyssTower.locationId,
        Venture.FieldOfHonor => tables.fieldOfHonor.locationId, Venture.Arena => tables.arena.locationId,
        Venture.Tournament => tables.tournamentArenaTrial.locationId, Venture.TeamBattlefield => tables.teamBattlefield.locationId,
        Venture.GuildBattlefield => tables.guildBattlefield.locationId,
        _ => 0,
    };
}
