namespace Zererizoz.LocalRealm;

/// <summary>The residents in guilds: they lead two, invite, apply, decide, donate and fight, so that a player alone has company.</summary>
sealed class GuildFolk : GuildFeature
{
    const double RoundLength = 5;

    /// <summary>These three are counted in rounds.</summary>
    const int AppliesEvery = 3, WorksEvery = 24, NoticesAfter = 120;

    /// <summary>No resident applies to a guild that has so many members and applicants.</summary>
    const int Crowd = 5;

    /// <summary>Of those who play without a guild: the rounds until they are invited.</summary>
    readonly Dictionary<Hero, int> unnoticed = [];

    Random luck;
    readonly Pulse rounds = new(RoundLength, firstAfter: RoundLength);
    int round;

    /// <summary>The residents are made anew with each start: the register says where they belong. At the first start they found their guilds.</summary>
    public static void Settle(Realm realm)
    {
        Hero[] residents = [.. realm.World.Residents.Select(person => person.Hero), .. realm.World.Unseen];
        if (!realm.Register.IsSettled)
            foreach (var (i, founders) in residents.Where(hero => hero.Guild != null).GroupBy(hero => hero.Guild).OrderBy(group => group.Key.Id).Index())
                Found(realm, founders.Key, [.. founders.OrderByDescending(hero => hero.TotalLevel)], isOpen: i == 0);
        realm.Register.IsSettled = true;
        foreach (var hero in residents)
            hero.Guild = realm.Register.Guilds.Find(guild => guild.Grades.ContainsKey(hero.Id)) is { } guild ? new(guild.Id, guild.Name) : null;
    }

    static void Found(Realm realm, GuildName name, Hero[] founders, bool isOpen)
    {
        var guild = new GuildRecord
        {
            Id = name.Id, Name = name.Name, TakesEverybody = isOpen, Gold = 180_000, Water = 24,
            Notice = isOpen
                ? "All are welcome. Bring a lantern, and give what you can.\n누구나 환영합니다. 등불을 들고 오세요. 기부는 형편껏!"
                : "We read every application. The boss falls by Sunday!\n가입 신청은 모두 읽어 봅니다. 보스는 일요일까지 잡습니다!",
        };
        realm.Register.Guilds.Add(guild);
        foreach (var buff in realm.Data.Tables.guildBuffs) guild.BuffLevels[buff.buffId] = isOpen ? 2 : 3;
        foreach (var (i, hero) in founders.Index()) realm.Admit(guild, hero, Math.Min(GuildGrade.Master + i, GuildGrade.Plain));
        foreach (var (i, hero) in founders.Take(3).Index())
        {
            GuildHouse.Donate(realm, guild, hero, i == 1 ? GuildDonation.Water : GuildDonation.Gold, 3 - i, _ => true);
            Fight(realm, guild, hero, share: 0.061 - 0.017 * i);
        }
    }

    public override void Open() => luck = new(Realm.Options.Seed);

    public override void OnDeed(Hero hero, Deed deed)
    {
        if (deed is Deed.SoughtGuild) unnoticed[hero] = 0;
    }

    public override void Service()
    {
        if (!rounds.IsDue(Realm.World)) return;
        round++;
        foreach (var guild in Realm.Register.Guilds)
        {
            foreach (var guest in Admissible(guild, guild.Invited.Where(Townsfolk.Includes))) Realm.Admit(guild, guest);
            if (Townsfolk.Includes(guild.MasterId)) Lead(guild);
            else if (round % AppliesEvery == 0) Apply(guild);
            if (round % WorksEvery == 0) Work(guild);
        }
        foreach (var player in Realm.Players)
            if (player.Hero is { Guild: null } hero && Realm.KnowsGuilds(hero)) Court(hero);
    }

    /// <summary>The heroes who may join. It is lazy on purpose: admitting one may fill the guild for the next.</summary>
    IEnumerable<Hero> Admissible(GuildRecord guild, IEnumerable<int> ids) => Realm.Guildsmen(ids).Where(hero => Realm.Hinders(guild, hero) == null);

    void Lead(GuildRecord guild)
    {
        foreach (var applicant in Admissible(guild, guild.Applicants)) Realm.Accept(guild, applicant);
        foreach (var buff in Tables.guildBuffs) GuildHouse.Raise(Realm.Data, guild, buff.buffId);
    }

    void Apply(GuildRecord guild)
    {
        Hero[] free = [.. Admissible(guild, Realm.World.Residents.Select(person => person.Hero.Id).Except(guild.Applicants))];
        if (free.Length > 0 && guild.Grades.Count + guild.Applicants.Count < Crowd) Realm.Apply(guild, luck.OneOf(free));
    }

    /// <summary>A hero is invited once a day at most, soon after he has looked for a guild or after a while in play.</summary>
    void Court(Hero hero)
    {
        unnoticed[hero] = unnoticed.GetValueOrDefault(hero, NoticesAfter) - 1;
        if (unnoticed[hero] > 0) return;
        foreach (var guild in Realm.Register.Guilds)
            if (Townsfolk.Includes(guild.MasterId) && !guild.Invited.Contains(hero.Id) && Realm.Hinders(guild, hero) == null
                && Realm.Today(hero).TryAdd($"InvitedBy{guild.Name}", 1)) Realm.Invite(guild, hero);
    }

    void Work(GuildRecord guild)
    {
        var present = Array.FindAll(Realm.MembersOf(guild), hero => Townsfolk.Includes(hero.Id) && Realm.IsOnline(hero));
        if (present.Length == 0) return;
        var hero = luck.OneOf(present);
        if (luck.Next(3) == 0) Fight(Realm, guild, hero, share: 0.01 + 0.03 * luck.NextDouble());
        else GuildHouse.Donate(Realm, guild, hero, luck.Next(2) == 0 ? GuildDonation.Water : GuildDonation.Gold, luck.Next(1, 4), _ => true);
    }

    /// <summary>A resident wounds the boss without a run. They stop at 40 % of his health, and leave the rest to the players.</summary>
    static void Fight(Realm realm, GuildRecord guild, Hero hero, double share)
    {
        var siege = realm.SiegeOf(guild);
        if (siege.DungeonId == 0 || realm.RunOf(siege) != null || siege.Lost > realm.BossOf(siege).maxHp * 0.4) return;
        var line = realm.Note(guild, GuildNews.Fought, hero);
        (line.dungeonId, line.damage) = (siege.DungeonId, (int)(realm.BossOf(siege).maxHp * share));
        siege.Add(hero.Id, line.damage);
    }
}
