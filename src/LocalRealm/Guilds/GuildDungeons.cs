namespace Zererizoz.LocalRealm;

/// <summary>The bosses that a guild wears down one after the other. Each Monday they begin anew with the first.</summary>
sealed class GuildDungeons() : Mode<GuildRun>(Venture.GuildDungeon)
{
    const int InNoGuild = 101, IsOver = 102;

    /// <summary>Who has just left a guild may join none.</summary>
    public override bool IsClosedTo(Hero hero) =>
        Realm.GuildOf(hero) is { } guild ? Realm.SiegeOf(guild).DungeonId == 0 : Realm.Now < hero.Of<GuildLife>().MayJoinAt;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<GuildDungeonListCommandBody, GuildDungeonListResponseBody>((player, _) =>
            Realm.GuildOf(player.Hero) is { } guild ? new GuildDungeonListResponseBody { currentDungeonId = Realm.SiegeOf(guild).DungeonId } : InNoGuild);
        commands.Play<GuildDungeonInfoCommandBody, GuildDungeonInfoResponseBody>(Inform);
        commands.Play<GuildDungeonEnterCommandBody, GuildDungeonEnterResponseBody>(Enter);
        LeadOut<GuildDungeonExitCommandBody, GuildDungeonExitResponseBody>(commands,
            member => new() { hp = member.Person.Hp, continentId = member.Hero.ContinentId });
    }

    Reply<GuildDungeonInfoResponseBody> Inform(Player player, GuildDungeonInfoCommandBody command)
    {
        if (Realm.GuildOf(player.Hero) is not { } guild) return InNoGuild;
        var siege = Realm.SiegeOf(guild);
        if (siege.DungeonId == 0 || siege.DungeonId != command.dungeonId) return IsOver;
        return new GuildDungeonInfoResponseBody { instanceId = siege.Id, monsterHp = Realm.HealthLeft(siege), rankings = Realm.RankingOf(siege) };
    }

    Reply<GuildDungeonEnterResponseBody> Enter(Player player, GuildDungeonEnterCommandBody command)
    {
        if (Realm.GuildOf(player.Hero) is not { } guild) return InNoGuild;
        var siege = Realm.SiegeOf(guild);
        if (siege.DungeonId == 0 || siege.Id != command.instanceId) return NotOpen;
        var run = Realm.RunOf(siege) ?? new GuildRun(Realm, guild, player.Hero);
        var member = run.Enter(player, run.Gate);
        run.Match(player.Hero);
        var around = member.Person.Surroundings;
        return new GuildDungeonEnterResponseBody
        {
            myAccountHero = member.Own, damage = siege.Damage.GetValueOrDefault(player.Hero.Id), accountHeroes = around.Heroes, monsters = around.Monsters,
        };
    }
}

static class Sieges
{
    extension(Realm realm)
    {
        DateTime Monday => realm.SharedCounts.Week.Since;

        public Siege SiegeOf(GuildRecord guild) => guild.Siege?.Monday == realm.Monday ? guild.Siege : realm.BeginSiege(guild, 1);

        /// <param name="dungeonId">one past the last leaves the guild without a boss for the week.</param>
        public Siege BeginSiege(GuildRecord guild, int dungeonId) => guild.Siege = new()
        {
            Id = ++realm.Register.LastSiegeId, Monday = realm.Monday, DungeonId = dungeonId > realm.Data.Tables.guildDungeons.Length ? 0 : dungeonId,
        };

        public WPDGuildDungeon DungeonOf(Siege siege) => realm.Data.Tables.guildDungeons[siege.DungeonId - 1];

        public WPDMonster BossOf(Siege siege) => realm.Data.Monster(realm.DungeonOf(siege).spawnMonsterId);

        public int HealthLeft(Siege siege) => Math.Max(realm.BossOf(siege).maxHp - siege.Lost, 1);

        /// <returns>null while nobody fights the boss.</returns>
        public GuildRun RunOf(Siege siege) => realm.World.Runs.OfType<GuildRun>().FirstOrDefault(run => run.Siege == siege && run.Phase == Phase.Playing);

        public PDGuildDungeonRanking[] RankingOf(Siege siege) =>
        [
            .. realm.Guildsmen(siege.Damage.Keys).OrderByDescending(hero => siege.Damage[hero.Id]).Select((hero, i) => new PDGuildDungeonRanking
            {
                ranking = i + 1, accountHeroId = hero.Id, name = hero.Self.name, damage = siege.Damage[hero.Id],
            }),
        ];
    }
}

/// <summary>
/// A visit to a guild's boss, who calls his brood now and then. Members come and go, and two residents of the guild help. It is lost
/// when all players lie on the ground, or when the week ends; the boss keeps his wounds.
/// </summary>
sealed class GuildRun : SharedRun
{
    const int Helpers = 2, BroodSize = 3, BroodEvery = 25, Stay = 20;

    static readonly PDVector3 Lair = new(0, 0, 8);

    readonly GuildRecord guild;
    readonly Hero first;
    readonly Creature boss;
    readonly Challenge helpersMatch;

    /// <summary>What would match each player who is here, by his hero's id.</summary>
    readonly Dictionary<int, Challenge> matches = [];

    /// <summary>What the boss has lost to each since he last came in.</summary>
    readonly Dictionary<Member, int> dealt = [];

    /// <param name="first">has come first. Boss and helpers are as strong as he.</param>
    public GuildRun(Realm realm, GuildRecord guild, Hero first)
        : base(realm, Venture.GuildDungeon, new(Wait: null, (guild.Siege.Monday.AddDays(7) - realm.Now.DateTime).TotalSeconds, Stay))
    {
        (this.guild, this.first, Siege, Id) = (guild, first, guild.Siege, guild.Siege.DungeonId);
        Gate = new(0, 0, (float)realm.DungeonOf(Siege).startZPosition);
        boss = Spawn<PDGuildDungeonMonsterInstance>(realm.BossOf(Siege).monsterId, Lair, Manner.Hunts);
        // Its life is the guild's to wear down in a week. Like its level, it is the same for all, so its hide makes the match.
        (boss.Record.maxHP, boss.Record.level) = (boss.Kind.maxHp, boss.Kind.level);
        helpersMatch = MatchOf(first);
        (boss.Hp, boss.HasLoot, boss.RotationY) = (realm.HealthLeft(Siege), false, 180);
        // They come behind him: the boss goes for whoever is nearest, and the fight is the player's.
        foreach (var (i, helper) in Townsfolk.Doubles(realm, first.TotalLevel).Where(hero => guild.Grades.ContainsKey(hero.Id)).Take(Helpers).Index())
            Enter(helper, new(i == 0 ? -3 : 3, 0, Gate.z - 4));
        Start();
    }

    public Siege Siege { get; }
    public PDVector3 Gate { get; }

    protected override PlayerLocation Location => PlayerLocation.GuildDungeon;
    protected override long CallId => Siege.Id;
    protected override double Loading => 0;
    protected override IEnumerable<SEBServerEventBody> StoryFor(Member latecomer) => [];

    public override PDVector3 RisesAt(Member member) => Phase == Phase.Over ? member.Person.Position : Gate;

    protected override Hero First => first;

    /// <summary>A player has come, for whom boss and brood are to be a match, too.</summary>
    public void Match(Hero hero)
    {
        matches[hero.Id] = MatchOf(hero);
        MatchStrongest();
    }

    Challenge MatchOf(Hero hero) => new(Realm.Data, [hero], Helpers, seconds: 0, host: []);

    /// <summary>They bear the blows of the strongest who is here: a beginner who was first doesn't give them away to him.</summary>
    void MatchStrongest()
    {
        Challenge = matches.Values.MaxBy(HideFor);
        boss.Might = Challenge.MightOf(boss, HideFor(Challenge));

        double HideFor(Challenge match) => match.HideOf(boss, boss.MaxHp);
    }

    /// <summary>Each is struck as he can bear it, and the helpers like the one whom they have come with.</summary>
    public override float[] MightAgainst(Member member, Creature creature) => matches.GetValueOrDefault(member.Hero.Id, helpersMatch).MightOf(creature);

    static readonly Words NewWeek = ("A new week has begun, and with it the bosses are whole again: your guild begins with the first.",
        "새로운 한 주가 시작되어 보스들이 모두 회복했습니다. 길드는 첫 번째 보스부터 다시 시작합니다.");

    /// <summary>The boss is gone with his week, wounds and all. So nobody has lost, and all go home.</summary>
    public override void OnTimeOver()
    {
        foreach (var member in Members.Where(member => !member.IsResident).ToArray())
        {
            if (!member.Person.IsAlive) member.Person.Rise();
            Dismiss(member);
            Chats.Tell(member.Player, ChatType.Guild, member.Hero, NewWeek);
        }
    }

    protected override void OnStart() => After(BroodEvery, CallBrood);

    void CallBrood()
    {
        After(BroodEvery, CallBrood);
        if (Creatures.Count() > 1) return;
        Creature[] brood = [.. Enumerable.Range(0, BroodSize).Select(i =>
            Spawn<PDGuildDungeonSummonMonsterInstance>(Guilds.BroodOf(Id), Around(Lair, 7, i, BroodSize), Manner.Hunts))];
        foreach (var creature in brood) (creature.HasLoot, creature.Record.level) = (false, creature.Kind.level);
        Tell(new SEBGuildDungeonSummonedEventBody { monsters = Array.ConvertAll(brood, creature => (PDGuildDungeonSummonMonsterInstance)creature.Record) });
    }

    protected override void OnHurt(Creature creature, Member by, int lost)
    {
        if (creature != boss) return;
        Siege.Add(by.Hero.Id, lost);
        dealt[by] = dealt.GetValueOrDefault(by) + lost;
    }

    protected override void OnFallen(Member member, Member by)
    {
        var players = Members.Where(other => !other.IsResident);
        if (players.Any() && !players.Any(other => other.Person.IsAlive)) End(isWon: false);
    }

    protected override void OnSlain(Creature creature, Member by)
    {
        if (creature != boss) return;
        Realm.BeginSiege(guild, Id + 1);
        End(isWon: true);
        // The spoils go to all members who have struck him, wherever they are.
        foreach (var hero in Realm.Guildsmen(Siege.Damage.Keys).Where(hero => !Townsfolk.Includes(hero.Id) && guild.Grades.ContainsKey(hero.Id)))
            Mail.Post(Realm, hero, new Letter("MAIL_NAME_GUILDBOSS", "MAIL_DESC_GUILDBOSS")
            {
                Items = [.. Tables.guildDungeonAvailableRewards.Where(reward => reward.dungeonId == Id).Select(reward => new Stack(reward.itemId, 1))],
            });
    }

    protected override void OnLeft(Member member)
    {
        if (matches.Remove(member.Hero.Id) && matches.Count > 0) MatchStrongest();
        if (!dealt.Remove(member, out int damage)) return;
        var line = Realm.Note(guild, GuildNews.Fought, member.Hero);
        (line.dungeonId, line.damage) = (Id, damage);
    }

    /// <summary>Half the pay is for being there, the other half goes by the share of the damage.</summary>
    protected override void Conclude(Member member)
    {
        if (member.Outcome == Outcome.Lost) member.Send(new SEBGuildDungeonFailEventBody { hp = member.Person.Hp });
        if (member.Outcome != Outcome.Won) return;
        var (hero, level) = (member.Hero, boss.Kind.level);
        int rate = 5_000 + (int)(5_000L * Siege.Damage.GetValueOrDefault(hero.Id) / boss.MaxHp);
        var (gold, exp, points) = (Yields.GoldAt(level, 60).AtRate(rate), Yields.ExpAt(level, 2).AtRate(rate), (100 * Id).AtRate(rate));
        member.Reward(exp, gold);
        member.Send(new SEBGuildDungeonClearEventBody
        {
            ranking = Array.FindIndex(Realm.RankingOf(Siege), rank => rank.accountHeroId == hero.Id) + 1, rewardOwnGold = gold, rewardExp = exp,
            rewardGuildPoint = points, guildPoint = hero.Of<TokenPoints>().Guild += points, ownGold = hero.Self.ownGold,
        }.WithGrowthOf(hero));
    }

    protected override SEBServerEventBody ExitEvent(int continentId) => new SEBGuildDungeonExitEventBody { continentId = continentId };
}
