using System.Text.RegularExpressions;

namespace Zererizoz.LocalRealm;

/// <summary>The ways into a guild: founding it, finding it, applying and being invited.</summary>
sealed class GuildDoors : GuildFeature
{
    const int NotFound = 101, ShortestName = 2, LongestName = 8;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<GuildCreateCommandBody, GuildCreateResponseBody>(Found);
        commands.Play<GuildRequestGuildListCommandBody, GuildRequestGuildListResponseBody>((player, command) => new GuildRequestGuildListResponseBody
        {
            guilds = Cards(player.Hero, guild => guild.TakesEverybody || !command.isOnlyAutoJoinGuild),
        });
        commands.Play<GuildSearchByNameCommandBody, GuildSearchByNameResponseBody>(Search);
        commands.Play<GuildApplyCommandBody, GuildApplyResponseBody>(Apply);
        Play<GuildRequestApplyUserListCommandBody, GuildRequestApplyUserListResponseBody>(commands, ListApplicants, GuildGrade.Master);
        Play<GuildApplyAcceptCommandBody, GuildApplyAcceptResponseBody>(commands, AcceptApplicant, GuildGrade.Master, NotAllowed);
        Play<GuildApplyRefuseCommandBody, GuildApplyRefuseResponseBody>(commands, (guild, _, command) =>
        {
            guild.Applicants.Remove(command.accountHeroId);
            return new GuildApplyRefuseResponseBody();
        }, GuildGrade.Master);
        Play<GuildApplyRefuseAllCommandBody, GuildApplyRefuseAllResponseBody>(commands, (guild, _, _) =>
        {
            guild.Applicants.Clear();
            return new GuildApplyRefuseAllResponseBody();
        }, GuildGrade.Master);
        Play<GuildChangeAutoJoinCommandBody, GuildChangeAutoJoinResponseBody>(commands, (guild, _, _) =>
        {
            guild.TakesEverybody ^= true;
            return new GuildChangeAutoJoinResponseBody();
        }, GuildGrade.Master);
        AddInvitations(commands);
    }

    void AddInvitations(RealtimeCommands commands)
    {
        Play<GuildInviteCommandBody, GuildInviteResponseBody>(commands,
            (guild, _, command) => Invite<GuildInviteResponseBody>(guild, Realm.FindHero(command.accountHeroId)), outsider: NotAllowed);
        Play<GuildInviteByNameCommandBody, GuildInviteByNameResponseBody>(commands,
            (guild, _, command) => Invite<GuildInviteByNameResponseBody>(guild, Realm.HeroNamed(command.accountHeroName)), outsider: NotAllowed);
        commands.Play<GuildRequestGuildInviteListCommandBody, GuildRequestGuildInviteListResponseBody>((player, _) =>
            new GuildRequestGuildInviteListResponseBody { guilds = Cards(player.Hero, guild => guild.Invited.Contains(player.Hero.Id)) });
        commands.Play<GuildInviteAcceptCommandBody, GuildInviteAcceptResponseBody>(AcceptInvitation);
        commands.Play<GuildInviteRefuseCommandBody, GuildInviteRefuseResponseBody>((player, command) =>
        {
            Realm.Register.Find(command.guildId)?.Invited.Remove(player.Hero.Id);
            return new GuildInviteRefuseResponseBody();
        });
        commands.Play<GuildInviteRefuseAllCommandBody, GuildInviteRefuseAllResponseBody>((player, _) =>
        {
            foreach (var guild in Realm.Register.Guilds) guild.Invited.Remove(player.Hero.Id);
            return new GuildInviteRefuseAllResponseBody();
        });
        commands.Play<GuildChangeAutoJoinRefusedCommandBody, GuildChangeAutoJoinRefusedResponseBody>((player, _) =>
        {
            player.Hero.Of<GuildLife>().RefusesAutoJoin ^= true;
            return new GuildChangeAutoJoinRefusedResponseBody();
        });
    }

    // --- Founding and finding ---

    Reply<GuildCreateResponseBody> Found(Player player, GuildCreateCommandBody command)
    {
        const int taken = 101, banned = 102, malformed = 103, unfit = 104, tooSoon = 105;
        var (hero, name) = (player.Hero, command.guildName ?? "");
        if (name.Length is < ShortestName or > LongestName || name.Any(char.IsWhiteSpace) || !Regex.IsMatch(name, Rules.guildNameRegex)) return malformed;
        if (Realm.Data.Bans(name)) return banned;
        if (Realm.Register.Named(name) != null) return taken;
        if (Realm.Now < hero.Of<GuildLife>().MayJoinAt) return tooSoon;
        if (hero.Guild != null || !Realm.KnowsGuilds(hero) || hero.TotalLevel < Rules.guildMakeRequiredHeroLevel) return unfit;
        if (!hero.Pay(Currency.Gold, Rules.guildMakeRequiredOwnGold, Purse.Bound)) return unfit;
        var guild = new GuildRecord { Id = Guid.NewGuid(), Name = name, TakesEverybody = command.isAutoJoin };
        Realm.Register.Guilds.Add(guild);
        Realm.Admit(guild, hero, GuildGrade.Master);
        return new GuildCreateResponseBody { guildId = guild.Id };
    }

    /// <summary>Lists guilds, the strongest first. Residents soon invite a hero who has looked at such a list.</summary>
    PDGuild[] Cards(Hero reader, Func<GuildRecord, bool> isListed)
    {
        reader.Did(new Deed.SoughtGuild());
        return [.. Realm.Register.Guilds.Where(isListed).Select(CardOf).OrderByDescending(card => card.battlePower)];
    }

    PDGuild CardOf(GuildRecord guild) => new()
    {
        id = guild.Id, name = guild.Name, masterId = guild.MasterId, masterName = Realm.FindHero(guild.MasterId)?.Self.name, level = guild.Level,
        memberCount = guild.Grades.Count, battlePower = Realm.MembersOf(guild).Sum(hero => (long)HeroValues.BattlePower(Realm.Data, hero)),
    };

    Reply<GuildSearchByNameResponseBody> Search(Player player, GuildSearchByNameCommandBody command)
    {
        if (Realm.Register.Named(command.guildName) is not { } guild) return new GuildSearchByNameResponseBody();
        var found = Alike<PDGuild, GuildSearchByNameResponseBody>.Of(CardOf(guild));
        found.id = guild.Id;
        return found;
    }

    // --- Applications ---

    /// <summary>Each command has codes of its own for the same hindrances.</summary>
    static int CodeOf(Hindrance hindrance, int full, int inGuild, int tooSoon, int disbanding) =>
        hindrance switch { Hindrance.Full => full, Hindrance.InGuild => inGuild, Hindrance.TooSoon => tooSoon, _ => disbanding };

    Reply<GuildApplyResponseBody> Apply(Player player, GuildApplyCommandBody command)
    {
        const int appliedAlready = 103, notOpen = 104;
        var hero = player.Hero;
        if (Realm.Register.Find(command.guildId) is not { } guild) return NotFound;
        if (!Realm.KnowsGuilds(hero)) return notOpen;
        if (Realm.Hinders(guild, hero) is { } hindrance) return CodeOf(hindrance, full: 102, inGuild: 105, tooSoon: 106, disbanding: 107);
        if (guild.Applicants.Contains(hero.Id) && !guild.TakesEverybody) return appliedAlready;
        return Realm.Apply(guild, hero)
            ? new GuildApplyResponseBody
            {
                isMember = true, guildId = guild.Id, guildName = guild.Name, guildMemberGrade = GuildGrade.Plain,
                guildBattlefieldWinnerBuffRemainingTime = Champions.ShareGuildBuff(Realm, player.Hero),
            }
            : new GuildApplyResponseBody();
    }

    Reply<GuildRequestApplyUserListResponseBody> ListApplicants(GuildRecord guild, Hero master, GuildRequestApplyUserListCommandBody command) =>
        new GuildRequestApplyUserListResponseBody
        {
            isAutoJoin = guild.TakesEverybody,
            appUsers = [.. Realm.Guildsmen(guild.Applicants).Select(hero => Alike<WPDAccountHero, PDGuildApplyUser>.Of(hero.Self))],
        };

    Reply<GuildApplyAcceptResponseBody> AcceptApplicant(GuildRecord guild, Hero master, GuildApplyAcceptCommandBody command)
    {
        if (!guild.Applicants.Contains(command.accountHeroId) || Realm.FindHero(command.accountHeroId) is not { } hero) return NotFound;
        if (Realm.Hinders(guild, hero) is { } hindrance) return CodeOf(hindrance, full: 102, inGuild: 103, tooSoon: 104, disbanding: 105);
        Realm.Accept(guild, hero);
        return new GuildApplyAcceptResponseBody();
    }

    // --- Invitations ---

    /// <summary>The player's game marks an invitation only when it hears of it.</summary>
    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        foreach (var guild in Realm.Register.Guilds.Where(guild => guild.Invited.Contains(player.Hero.Id))) player.Send(GuildOffice.InvitationTo(guild));
    }

    Reply<TReply> Invite<TReply>(GuildRecord guild, Hero hero) where TReply : ResponseBody, new()
    {
        const int invitedAlready = 104, notOpen = 105;
        if (hero == null) return NotFound;
        if (Realm.Hinders(guild, hero) is { } hindrance) return CodeOf(hindrance, full: 103, inGuild: 102, tooSoon: 106, disbanding: 107);
        if (!Realm.KnowsGuilds(hero)) return notOpen;
        if (guild.Invited.Contains(hero.Id)) return invitedAlready;
        Realm.Invite(guild, hero);
        return new TReply();
    }

    Reply<GuildInviteAcceptResponseBody> AcceptInvitation(Player player, GuildInviteAcceptCommandBody command)
    {
        const int notInvited = 104;
        if (Realm.Register.Find(command.guildId) is not { } guild) return NotFound;
        if (Realm.Hinders(guild, player.Hero) is { } hindrance) return CodeOf(hindrance, full: 102, inGuild: 103, tooSoon: 105, disbanding: 106);
        if (!guild.Invited.Contains(player.Hero.Id)) return notInvited;
        Realm.Admit(guild, player.Hero);
        return new GuildInviteAcceptResponseBody { guildBattlefieldWinnerBuffRemainingTime = Champions.ShareGuildBuff(Realm, player.Hero) };
    }
}
