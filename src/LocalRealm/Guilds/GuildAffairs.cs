namespace Zererizoz.LocalRealm;

/// <summary>Running a guild: its members and their grades, its notice and journal, and its end.</summary>
sealed class GuildAffairs : GuildFeature
{
    const int NotFound = 101, TooManyOfficers = 102, LongestNotice = 200;

    readonly Pulse looks = new(every: 1);

    public override void Add(RealtimeCommands commands)
    {
        Play<GuildInfoCommandBody, GuildInfoResponseBody>(commands, (guild, _, _) => InfoOf(guild));
        commands.Play<GuildInfoOtherCommandBody, GuildInfoOtherResponseBody>(InformOfOther);
        Play<GuildRequestGuildMemberListCommandBody, GuildRequestGuildMemberListResponseBody>(commands, (guild, _, _) =>
            new GuildRequestGuildMemberListResponseBody { guildMembers = Array.ConvertAll(Realm.MembersOf(guild), hero => CardOf(guild, hero)) });
        Play<GuildActiveJournalCommandBody, GuildActiveJournalResponseBody>(commands, (guild, _, _) =>
            new GuildActiveJournalResponseBody { guildActiveLogs = [.. guild.Journal] });
        Play<GuildExitCommandBody, GuildExitResponseBody>(commands, Leave);
        Play<GuildBanishCommandBody, GuildBanishResponseBody>(commands, Banish, GuildGrade.Officer);
        Play<GuildChangeMemberGradeCommandBody, GuildChangeMemberGradeResponseBody>(commands, ChangeGrade, GuildGrade.Master);
        Play<GuildMandateCommandBody, GuildMandateResponseBody>(commands, HandOver, GuildGrade.Master);
        Play<GuildMessageRegisterCommandBody, GuildMessageRegisterResponseBody>(commands, Post, GuildGrade.Master);
        Play<GuildDisbandCommandBody, GuildDisbandResponseBody>(commands, BeginDisbanding, GuildGrade.Master);
        Play<GuildDisbandCancelCommandBody, GuildDisbandCancelResponseBody>(commands, Reprieve, GuildGrade.Master);
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var hero = player.Hero;
        (entry.guildAutoJoinRefused, hero.Of<GuildLife>().LastSeen) = (hero.Of<GuildLife>().RefusesAutoJoin, Realm.Now.DateTime);
        if (Realm.GuildOf(hero) is not { } guild) return;
        (entry.guildId, entry.guildName) = (guild.Id, guild.Name);
        (entry.guildMemberGrade, entry.guildPoint) = (guild.Grades[hero.Id], hero.Of<TokenPoints>().Guild);
    }

    public override void OnLeft(Player player) => player.Hero?.Of<GuildLife>().LastSeen = Realm.Now.DateTime;

    // --- What a guild shows ---

    float SecondsLeft(GuildRecord guild) => guild.DisbandsAt is { } end ? Realm.SecondsUntil(end) : 0;

    GuildInfoResponseBody InfoOf(GuildRecord guild) => new()
    {
        id = guild.Id, name = guild.Name, masterId = guild.MasterId, masterName = Realm.FindHero(guild.MasterId)?.Self.name, memberCount = guild.Grades.Count,
        level = guild.Level, waterOfLife = guild.Water, unOwnGold = guild.Gold, message = guild.Notice, isDisbanding = guild.DisbandsAt != null,
        disbandRemainingTime = SecondsLeft(guild),
    };

    Reply<GuildInfoOtherResponseBody> InformOfOther(Player player, GuildInfoOtherCommandBody command)
    {
        if (Realm.Register.Find(command.guildId) is not { } guild) return NotFound;
        var info = Alike<GuildInfoResponseBody, GuildInfoOtherResponseBody>.Of(InfoOf(guild));
        info.id = guild.Id;
        return info;
    }

    PDGuildMember CardOf(GuildRecord guild, Hero hero)
    {
        var card = Alike<WPDAccountHero, PDGuildMember>.Of(hero.Self);
        var seen = hero.Of<GuildLife>().LastSeen;
        (card.battlePower, card.guildMemberGrade) = (HeroValues.BattlePower(Realm.Data, hero), guild.Grades[hero.Id]);
        // A resident who has gone through a gate was here a moment ago.
        card.logoutTime = Realm.IsOnline(hero) ? DateTime.MinValue : seen == default ? Realm.Now.DateTime : seen;
        return card;
    }

    static Reply<GuildMessageRegisterResponseBody> Post(GuildRecord guild, Hero master, GuildMessageRegisterCommandBody command)
    {
        if (command.message is not { Length: <= LongestNotice }) return NotAllowed;
        guild.Notice = command.message;
        return new GuildMessageRegisterResponseBody();
    }

    // --- Members ---

    /// <returns>null if the guild has no such member.</returns>
    Hero MemberOf(GuildRecord guild, int id) => guild.Grades.ContainsKey(id) ? Realm.FindHero(id) : null;

    Reply<GuildExitResponseBody> Leave(GuildRecord guild, Hero hero, GuildExitCommandBody command)
    {
        if (hero.Id == guild.MasterId) return NotAllowed;
        SendAway(guild, hero);
        return new GuildExitResponseBody();
    }

    Reply<GuildBanishResponseBody> Banish(GuildRecord guild, Hero hero, GuildBanishCommandBody command)
    {
        if (MemberOf(guild, command.accountHeroId) is not { } member) return NotFound;
        if (guild.Grades[member.Id] <= guild.Grades[hero.Id]) return NotAllowed;
        SendAway(guild, member);
        member.Player?.Send(new SEBGuildBanishedEventBody());
        return new GuildBanishResponseBody();
    }

    void SendAway(GuildRecord guild, Hero hero)
    {
        Realm.Release(guild, hero);
        hero.Of<GuildLife>().MayJoinAt = Realm.In(Rules.guildJoinInterval);
    }

    Reply<GuildChangeMemberGradeResponseBody> ChangeGrade(GuildRecord guild, Hero master, GuildChangeMemberGradeCommandBody command)
    {
        int grade = command.guildMemberGrade;
        if (MemberOf(guild, command.accountHeroId) is not { } member) return NotFound;
        if (member == master || guild.DisbandsAt != null || grade is not (GuildGrade.Officer or GuildGrade.Plain) || grade == guild.Grades[member.Id])
            return NotAllowed;
        if (grade == GuildGrade.Officer && guild.Grades.Values.Count(other => other == grade) >= Rules.guildExecutiveMemberCount)
            return TooManyOfficers;
        Appoint(guild, member, grade);
        return new GuildChangeMemberGradeResponseBody();
    }

    Reply<GuildMandateResponseBody> HandOver(GuildRecord guild, Hero master, GuildMandateCommandBody command)
    {
        if (MemberOf(guild, command.accountHeroId) is not { } heir) return NotFound;
        if (heir == master || guild.DisbandsAt != null) return NotAllowed;
        Realm.Regrade(guild, master, GuildGrade.Plain);
        Appoint(guild, heir, GuildGrade.Master);
        return new GuildMandateResponseBody();
    }

    void Appoint(GuildRecord guild, Hero member, int grade)
    {
        Realm.Regrade(guild, member, grade);
        member.Player?.Send(new SEBGuildMemberGradeChangedEventBody { guildMemberGrade = grade });
    }

    // --- The end ---

    Reply<GuildDisbandResponseBody> BeginDisbanding(GuildRecord guild, Hero master, GuildDisbandCommandBody command)
    {
        if (guild.DisbandsAt != null) return NotAllowed;
        guild.DisbandsAt = Realm.In(Rules.guildBreakUpDelayTime);
        Announce(guild, master, GuildNews.Disbanding, new SEBGuildDisbandStartEventBody { disbandRemainingTime = SecondsLeft(guild) });
        return new GuildDisbandResponseBody { disbandRemainingTime = SecondsLeft(guild) };
    }

    Reply<GuildDisbandCancelResponseBody> Reprieve(GuildRecord guild, Hero master, GuildDisbandCancelCommandBody command)
    {
        if (guild.DisbandsAt == null) return NotAllowed;
        guild.DisbandsAt = null;
        Announce(guild, master, GuildNews.Reprieved, new SEBGuildDisbandCancelEventBody());
        return new GuildDisbandCancelResponseBody();
    }

    void Announce(GuildRecord guild, Hero master, GuildNews news, SEBServerEventBody body)
    {
        Realm.Note(guild, news, master);
        foreach (var member in Realm.MembersOf(guild))
            if (member != master) member.Player?.Send(body);
    }

    public override void Service()
    {
        if (!looks.IsDue(Realm.World)) return;
        foreach (var guild in Realm.Register.Guilds.ToArray())
        {
            ForgetDeleted(guild);
            if (guild.Grades.Count == 0 || guild.DisbandsAt is { } end && Realm.Now >= end) Disband(guild);
        }
    }

    /// <summary>Where the master has been deleted, the highest of those who are left takes his place.</summary>
    void ForgetDeleted(GuildRecord guild)
    {
        foreach (int id in guild.Grades.Keys)
            if (!Townsfolk.Includes(id) && Realm.FindHero(id) == null) guild.Grades.Remove(id);
        if (!guild.Grades.ContainsValue(GuildGrade.Master) && Realm.MembersOf(guild) is [var heir, ..]) Appoint(guild, heir, GuildGrade.Master);
    }

    void Disband(GuildRecord guild)
    {
        foreach (var member in Realm.MembersOf(guild))
        {
            Realm.Release(guild, member);
            member.Player?.Send(new SEBGuildDisbandedEventBody());
        }
        Realm.Register.Guilds.Remove(guild);
    }
}
