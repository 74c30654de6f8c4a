namespace Zererizoz.LocalRealm;

/// <summary>Who has won the last great battles.</summary>
[Saved("Laurels")]
sealed class Laurels
{
    /// <summary>The heroes' ids. Of the guilds' battlefield it is the winning guild's best.</summary>
    public Dictionary<Venture, int> Winners { get; init; } = [];

    /// <summary>Null until a guild has won.</summary>
    public GuildName Guild { get; set; }

    public Deadline GuildBuffEndsAt { get; set; }
}

/// <summary>The winner's buffs that a hero has, and their ends.</summary>
[Saved("WinnerBuffs")]
sealed class WinnerBuffs
{
    public Dictionary<Venture, Deadline> EndsAt { get; init; } = [];
}

/// <summary>The winners' titles, buffs and statues, and the praise that they get. The two strongest residents stand there until somebody has won.</summary>
sealed class Champions : Feature
{
    const int NotAgain = 101, CannotPay = 102;
    const string Praises = "Praises";

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<ArenaGoldPraiseCommandBody, ArenaGoldPraiseResponseBody>((player, _) =>
            Praise<ArenaGoldPraiseResponseBody>(player.Hero, Venture.Arena, Currency.Gold));
        commands.Play<ArenaUnOwnDiaPraiseCommandBody, ArenaUnOwnDiaPraiseResponseBody>((player, _) =>
            Praise<ArenaUnOwnDiaPraiseResponseBody>(player.Hero, Venture.Arena, Currency.Dia));
        commands.Play<GuildBattlefieldGoldPraiseCommandBody, GuildBattlefieldGoldPraiseResponseBody>((player, _) =>
            Praise<GuildBattlefieldGoldPraiseResponseBody>(player.Hero, Venture.GuildBattlefield, Currency.Gold));
        commands.Play<GuildBattlefieldUnOwnDiaPraiseCommandBody, GuildBattlefieldUnOwnDiaPraiseResponseBody>((player, _) =>
            Praise<GuildBattlefieldUnOwnDiaPraiseResponseBody>(player.Hero, Venture.GuildBattlefield, Currency.Dia));
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var hero = player.Hero;
        (entry.arenaStatue, entry.guildBattlefieldStatue) = Statues(Realm);
        entry.arenaWinnerId = entry.arenaStatue.accountHeroId;
        entry.tournamentArenaWinnerId = Realm.Of<Laurels>().Winners.GetValueOrDefault(Venture.Tournament);
        entry.arenaWinnerBuffRemainingTime = BuffLeft(Realm, hero, Venture.Arena);
        entry.tournamentArenaWinnerBuffRemainingTime = BuffLeft(Realm, hero, Venture.Tournament);
        entry.guildBattlefieldWinnerBuffRemainingTime = ShareGuildBuff(Realm, hero);
        (entry.possiblePraise, entry.possibleGuildBattlefieldPraise) = (MayPraise(hero, Venture.Arena), MayPraise(hero, Venture.GuildBattlefield));
    }

    // --- Titles ---

    /// <summary>A hero has won the arena or the tournament, and takes the buff from the winner before him.</summary>
    public static void Crown(Realm realm, Venture venture, int heroId)
    {
        var (winners, hero, tables) = (realm.Of<Laurels>().Winners, realm.FindHero(heroId), realm.Data.Tables);
        realm.FindHero(winners.GetValueOrDefault(venture))?.Of<WinnerBuffs>().EndsAt.Remove(venture);
        winners[venture] = heroId;
        bool isArena = venture == Venture.Arena;
        hero.Of<WinnerBuffs>().EndsAt[venture] =
            realm.In(isArena ? tables.arena.winnerBuffDuration : tables.tournamentArenaFinal.winnerBuffDuration);
        realm.TellAll(isArena
            ? new SEBArenaWinnerChangeEventBody { winnerId = heroId, name = hero.Self.name }
            : new SEBTournamentArenaWinnerChangeEventBody { winnerId = heroId, name = hero.Self.name });
        if (isArena) TellTheTown(realm, new SEBArenaStatueChangeEventBody { statue = Statues(realm).Arena });
    }

    /// <param name="bestId">null leaves the statue as it is.</param>
    public static void Crown(Realm realm, GuildName guild, int? bestId)
    {
        var laurels = realm.Of<Laurels>();
        (laurels.Guild, laurels.GuildBuffEndsAt) = (guild, realm.In(TimeSpan.FromDays(1)));
        realm.TellAll(new SEBGuildBattlefieldWinnerChangeEventBody { guildId = guild.Id, guildName = guild.Name });
        if (bestId is not { } id) return;
        laurels.Winners[Venture.GuildBattlefield] = id;
        TellTheTown(realm, new SEBGuildBattlefieldStatueChangeEventBody { statue = Statues(realm).Guilds });
    }

    static void TellTheTown(Realm realm, SEBServerEventBody news)
    {
        foreach (var person in realm.World.Continents[Continents.Town].People) person.Player?.Send(news);
    }

    // --- Buffs ---

    public static float BuffLeft(Realm realm, Hero hero, Venture venture) =>
        hero.Of<WinnerBuffs>().EndsAt.TryGetValue(venture, out var end) ? realm.SecondsUntil(end) : 0;

    /// <summary>A member of the winning guild has its buff from the moment that his client is told of it.</summary>
    /// <returns>the seconds to tell.</returns>
    public static float ShareGuildBuff(Realm realm, Hero hero)
    {
        var laurels = realm.Of<Laurels>();
        if (hero.Guild != null && hero.Guild == laurels.Guild && realm.Now < laurels.GuildBuffEndsAt)
            hero.Of<WinnerBuffs>().EndsAt[Venture.GuildBattlefield] = laurels.GuildBuffEndsAt;
        return BuffLeft(realm, hero, Venture.GuildBattlefield);
    }

    public override void Service()
    {
        foreach (var player in Realm.Players)
        {
            if (player.Hero?.Of<WinnerBuffs>().EndsAt is not { Count: > 0 } buffs) continue;
            foreach (var (venture, end) in buffs)
                if (Realm.Now >= end || venture == Venture.GuildBattlefield && player.Hero.Guild == null) buffs.Remove(venture);
        }
    }

    public static IEnumerable<Bonus> Bonuses(GameData data, Hero hero) => hero.Of<WinnerBuffs>().EndsAt.Keys.SelectMany(venture => venture switch
    {
        Venture.Arena => data.Tables.arenaWinnerBuffs.Select(buff => new Bonus(buff.attrId, buff.value)),
        Venture.Tournament => data.Tables.tournamentArenaWinnerBuffs.Select(buff => new Bonus(buff.attrId, buff.value)),
        _ => data.Tables.guildBattlefieldWinnerBuffs.Select(buff => new Bonus(buff.attrId, buff.value)),
    });

    // --- Statues ---

    public static (PDArenaStatue Arena, PDGuildBattlefieldStatue Guilds) Statues(Realm realm)
    {
        var (laurels, strongest) = (realm.Of<Laurels>(), realm.World.Residents.Select(person => person.Hero).OrderByDescending(hero => hero.TotalLevel));
        var best = StatueOf(Venture.GuildBattlefield, standIn: 1);
        var guilds = Alike<PDArenaStatue, PDGuildBattlefieldStatue>.Of(best);
        guilds.equippedGears = [.. best.equippedGears.Select(Alike<PDArenaStatueEquippedGear, PDGuildBattlefieldStatueEquippedGear>.Of)];
        if (laurels.Guild != null) (guilds.guildId, guilds.guildName) = laurels.Guild;
        return (StatueOf(Venture.Arena, standIn: 0), guilds);

        PDArenaStatue StatueOf(Venture venture, int standIn)
        {
            var hero = realm.FindHero(laurels.Winners.GetValueOrDefault(venture)) ?? strongest.ElementAt(standIn);
            var statue = Alike<PDAccountHero, PDArenaStatue>.Of(HeroForms.ForOthers(realm.Data, hero));
            statue.equippedGears = [.. hero.Worn.Select(gear => new PDArenaStatueEquippedGear
            {
                accountHeroGearId = gear.id, gearId = gear.gearId, enchantLevel = gear.enchantLevel, slotId = gear.equippedGearSlotId,
            })];
            return statue;
        }
    }

    bool MayPraise(Hero hero, Venture statue) => Realm.Today(hero)[Praises, (int)statue] == 0;

    Reply<T> Praise<T>(Hero hero, Venture statue, Currency currency) where T : ResponseBody, new()
    {
        var isGold = currency == Currency.Gold;
        if (!MayPraise(hero, statue)) return NotAgain;
        if (!(isGold ? hero.PayGold(Rules.praiseTotalGold) : hero.PayDia(Rules.praiseUnOwnDia))) return CannotPay;
        Realm.Today(hero)[Praises, (int)statue]++;
        var wage = new Wage
        {
            RewardExp = (long)(isGold ? Rules.praiseTotalGoldExp : Rules.praiseUnOwnDiaExp) * (hero.Self.tradition + 1),
            RewardFamePoint = isGold ? Rules.praiseTotalGoldFame : Rules.praiseUnOwnDiaFame,
        };
        wage.PayTo(Realm.Data, hero);
        return wage.As<T>(hero);
    }
}
