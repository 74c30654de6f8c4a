using System.Globalization;

namespace Zererizoz.LocalRealm;

/// <summary>What keeps a hero from joining a guild.</summary>
enum Hindrance { Full, InGuild, TooSoon, Disbanding }

/// <summary>What happens to guilds, whether a player or a resident brings it about. The caller checks who is allowed to.</summary>
static class GuildOffice
{
    const int JournalLength = 50;

    public static SEBGuildInvitedEventBody InvitationTo(GuildRecord guild) => new() { guildId = guild.Id, guildName = guild.Name };

    extension(Realm realm)
    {
        public GuildRegister Register => realm.Of<GuildRegister>();

        /// <returns>null if he is in none.</returns>
        public GuildRecord GuildOf(Hero hero) => realm.Register.Find(hero.Guild?.Id);

        /// <summary>The guild's heroes, the highest grade first.</summary>
        public Hero[] MembersOf(GuildRecord guild) => realm.Guildsmen(guild.Grades.OrderBy(seat => seat.Value).Select(seat => seat.Key));

        public Hero[] Guildsmen(IEnumerable<int> ids) => [.. ids.Select(id => realm.FindHero(id)).Where(hero => hero != null)];

        public bool KnowsGuilds(Hero hero) =>
            Townsfolk.Includes(hero.Id) || hero.IsPast(realm.Data.Tables.gameConfig.guildRequiredMainQuestId);

        /// <returns>null if he may join.</returns>
        public Hindrance? Hinders(GuildRecord guild, Hero hero) =>
            hero.Guild != null ? Hindrance.InGuild
            : guild.DisbandsAt != null ? Hindrance.Disbanding
            : realm.Now < hero.Of<GuildLife>().MayJoinAt ? Hindrance.TooSoon
            : guild.Grades.Count >= realm.Data.Tables.gameConfig.guildMemberMaxCount ? Hindrance.Full
            : null;

        /// <summary>Makes a hero a member. His other applications and invitations end, and his guild points begin at 0.</summary>
        public void Admit(GuildRecord guild, Hero hero, int grade = GuildGrade.Plain)
        {
            foreach (var any in realm.Register.Guilds)
            {
                any.Applicants.Remove(hero.Id);
                any.Invited.Remove(hero.Id);
            }
            (guild.Grades[hero.Id], hero.Guild, hero.Of<TokenPoints>().Guild) = (grade, new(guild.Id, guild.Name), 0);
            realm.Note(guild, GuildNews.Joined, hero);
            realm.Show(guild, hero, new SEBHeroGuildJoinedEventBody { accountHeroId = hero.Id, guildId = guild.Id, guildName = guild.Name });
            realm.Report(guild, hero, ("{0} has joined the guild.", "{0} 님이 길드에 가입했습니다."));
        }

        /// <returns>whether he is a member at once.</returns>
        public bool Apply(GuildRecord guild, Hero hero)
        {
            if (guild.TakesEverybody) realm.Admit(guild, hero);
            else
            {
                guild.Applicants.Add(hero.Id);
                realm.FindHero(guild.MasterId)?.Player?.Send(new SEBGuildApplicationReceivedEventBody());
                realm.Report(guild, hero, ("{0} wants to join the guild.", "{0} 님이 길드 가입을 신청했습니다."));
            }
            return guild.TakesEverybody;
        }

        public void Accept(GuildRecord guild, Hero applicant)
        {
            realm.Admit(guild, applicant);
            applicant.Player?.Send(new SEBGuildApplicationAcceptedEventBody
            {
                guildId = guild.Id, guildName = guild.Name, guildBattlefieldWinnerBuffRemainingTime = Champions.ShareGuildBuff(realm, applicant),
            });
        }

        public void Invite(GuildRecord guild, Hero hero)
        {
            guild.Invited.Add(hero.Id);
            hero.Player?.Send(InvitationTo(guild));
        }

        public void Release(GuildRecord guild, Hero hero)
        {
            guild.Grades.Remove(hero.Id);
            (hero.Guild, hero.Of<TokenPoints>().Guild) = (null, 0);
            realm.Note(guild, GuildNews.Left, hero);
            realm.Show(guild, hero, new SEBHeroGuildExitedEventBody { accountHeroId = hero.Id });
            realm.Report(guild, hero, ("{0} has left the guild.", "{0} 님이 길드를 떠났습니다."));
            if (realm.World.Find(hero.Id)?.Member is { Run: GuildRun lair } member) lair.Dismiss(member);
            foreach (var run in realm.World.Runs.OfType<GuildRun>()) run.Forget(hero); // his link may have broken there
        }

        public void Regrade(GuildRecord guild, Hero hero, int grade)
        {
            var line = realm.Note(guild, GuildNews.Graded, hero);
            (line.oldMemberGrade, line.newMemberGrade, guild.Grades[hero.Id]) = (guild.Grades[hero.Id], grade, grade);
        }

        /// <returns>the journal's new line, for the numbers of its kind.</returns>
        public PDGuildActiveLog Note(GuildRecord guild, GuildNews news, Hero hero)
        {
            string time = realm.Now.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);
            guild.Journal.AddNewest(new() { type = (int)news, accountHeroName = hero.Self.name, regTime = time }, JournalLength);
            return guild.Journal[0];
        }

        /// <summary>A line in the guild's chat.</summary>
        void Report(GuildRecord guild, Hero about, Words news) =>
            Chats.Report(realm.MembersOf(guild).Select(member => member.Player), ChatType.Guild, about, news);

        /// <summary>Tells those who see the hero, and the guild's members wherever they are.</summary>
        void Show(GuildRecord guild, Hero hero, SEBServerEventBody change)
        {
            var person = realm.World.Find(hero.Id);
            person?.Place?.Announce(person, change);
            foreach (var member in realm.MembersOf(guild).Where(member => member != hero && member.Player is { HasEntered: true }))
                if (person == null || realm.World.Find(member.Id) is { } other && !other.Sight.Contains(person)) member.Player.Send(change);
        }
    }
}

/// <summary>A feature whose commands are for the members of a guild.</summary>
abstract class GuildFeature : Feature
{
    protected const int InNoGuild = 101, NotAllowed = 110;

    /// <summary>Plays a command for members of that grade or a higher one.</summary>
    /// <param name="outsider">the code for a hero without a guild, where 101 means something else.</param>
    protected void Play<TCommand, TReply>(RealtimeCommands commands, Func<GuildRecord, Hero, TCommand, Reply<TReply>> play, int grade = GuildGrade.Plain,
        int outsider = InNoGuild) where TCommand : CommandBody, new() where TReply : ResponseBody, new() =>
        commands.Play<TCommand, TReply>((player, command) =>
        {
            if (Realm.GuildOf(player.Hero) is not { } guild) return outsider;
            return guild.Grades[player.Hero.Id] > grade ? NotAllowed : play(guild, player.Hero, command);
        });
}
