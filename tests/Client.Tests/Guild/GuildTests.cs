using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.Hub;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class GuildTests
{
    const string Menu = "Display/ImageMenuBg", Grades = "PopupMemberManagement";

    /// <param name="entry">of the dialog's list, which begins with the plain member and the master.</param>
    static string Appoint(PlayedGame game, string member, int entry)
    {
        game.Visit(tab: 1);
        game.Click(CardOf(member), $"{Menu}/ButtonAssign");
        return game.Do(() => PushIn(Grades, "Display/ButtonPosition"), () => PushIn(Grades, $"Display/Position/Button{entry}"),
            () => PushIn(Grades, "ButtonApply"));
    }

    [Fact]
    public void Two_players_found_apply_promote_hand_over_and_banish()
    {
        using var mirabel = Veteran();
        using var bruno = mirabel.Join("Bruno");
        mirabel.Found("Owls", takesEverybody: false);
        Assert.Equal(("GuildManagement", Say("A27_TXT_016", "Owls", 1)), (PageName, Read("Section0/ImageGuildNameBg/Text")));
        Assert.Equal(Say("A27_TXT_010"), bruno.Found("OWLS"));
        Assert.Equal(Say("A27_TXT_215"), bruno.ApplyTo("Owls"));
        Assert.Equal(Say("A27_TXT_052"), bruno.Click("ButtonApplication"));

        mirabel.Visit(tab: 1);
        mirabel.Click("ButtonApplicationList");
        Assert.False(Shown.Need<Toggle>("ToggleAuto").IsOn);
        mirabel.Click($"{CardOf("Bruno")}/ButtonApply");
        Assert.DoesNotContain("Bruno", Column("TextName"));
        bruno.Do();
        Assert.Equal(("GuildManagement", GuildGrade.Plain, "Owls"),
            (PageName, Own.Guild.GuildMemberGrade, PlayedGame.Scene.FindHeroData(mirabel.Saved.Id).GuildName));

        Assert.Equal(Say("A27_TXT_901"), Appoint(mirabel, "Bruno", entry: 0));
        Appoint(mirabel, "Bruno", entry: 2);
        Assert.Equal(["Master", "Officer"], Column("TextGrade").Order());
        bruno.Visit(tab: 1);
        bruno.Click(CardOf("Mirabel"), $"{Menu}/ButtonBanish");
        Assert.Equal((false, Say("A27_TXT_082")), (Shows($"{Menu}/ButtonAssign"), bruno.Agree()));

        Appoint(mirabel, "Bruno", entry: 1);
        mirabel.Agree();
        mirabel.Visit();
        Assert.Equal(("Bruno", false, Say("A27_BTN_015")),
            (Read("Section0/ImageInfoBg/TextMaster/TextValue"), Shows("Section1/ButtonInput"), Read("ButtonBreak/Text")));
        Assert.True(Shown.Need<InputField>("Section1/TextNotice").IsLocked);

        // Her house is of no use to her any more, either.
        mirabel.Visit(PopupGuildControl.House);
        bruno.Visit(tab: 1);
        bruno.Click(CardOf("Mirabel"), $"{Menu}/ButtonBanish");
        bruno.Do(() => PushIn("PopupAlert", "ButtonApply"), () => Push(CardOf("Bruno")));
        Assert.Equal(["Bruno"], Column("TextName"));
        bruno.Visit(tab: 3);
        Assert.Equal([Say("A27_TXT_062", "Mirabel"), Say("A27_TXT_063", "Bruno", "Officer", "Master")], Column("TextDesc0").Take(2));
        mirabel.Do();
        Assert.Equal((null, null, Say("A27_TXT_104")), (Own.Guild, PageName, Notice));
        Assert.Equal(Say("A27_TXT_231"), mirabel.ApplyTo(Open));
    }

    [Fact]
    public void Disbanding_takes_a_day_across_restarts_and_can_be_called_off()
    {
        using var game = Veteran();
        game.Found("Owls");
        game.Click("Section1/ButtonInput");
        Shown.Need<InputField>("Section1/TextNotice").Content = "<color=#FF0000>Hoot";
        game.Do(Requests.SendGuildInfo); // as if it had been asked before he began to write
        game.Click("Section1/ButtonApply");
        game.Click("ButtonBreak");
        game.Agree();
        game.Click("ButtonBreak");
        game.Agree();
        Assert.Equal((false, null), (Shows("Section1/RemainingTime"), game.Record.DisbandsAt));
        game.Click("ButtonBreak");
        game.Agree();

        game.Restart(meanwhile: () => game.Clock.Pass(22.5 * 3600));
        game.Visit();
        Assert.StartsWith("01:29:", Read("Section1/RemainingTime/Value"));
        Assert.Equal(("<color=#FF0000>Hoot", false), (Read("Section1/TextNotice/Text"), Shown.Need<Text>("Section1/TextNotice/Text").HasTags));
        game.Skip(hours: 1.5);
        game.Until(() => Own.Guild == null);
        Assert.Equal(("NonGuildManagement", Say("A27_TXT_104"), null), (PageName, Notice, game.Realm.Register.Named("Owls")));
    }

    [Fact]
    public void The_realm_refuses_each_act_to_the_grades_that_may_not_do_it()
    {
        using var game = Veteran();
        using var bruno = game.Join("Bruno");
        game.ApplyTo(Open);
        var guild = game.Record;
        game.Realm.Admit(guild, bruno.Saved);
        int officer = guild.Grades.First(seat => seat.Value == GuildGrade.Officer).Key, plain = guild.Grades.First(seat => seat.Value == GuildGrade.Plain).Key;
        int applicant = game.Realm.HeroNamed("Tamsin").Id, own = game.Saved.Id;
        (guild.Gold, guild.Water, guild.Grades[guild.MasterId]) = (10_000_000, 1_000, GuildGrade.Plain);
        (CommandBody Command, int LowestGrade)[] acts =
        [
            (new GuildBanishCommandBody { accountHeroId = plain }, 2), (new GuildBanishCommandBody { accountHeroId = officer }, 1),
            (new GuildMessageRegisterCommandBody { message = "Hoot" }, 1), (new GuildMessageRegisterCommandBody { message = new('x', 201) }, 0),
            (new GuildChangeAutoJoinCommandBody(), 1), (new GuildOwnBuffLevelUpCommandBody { buffId = Guilds.Hall }, 1),
            (new GuildApplyRefuseCommandBody { accountHeroId = applicant }, 1), (new GuildApplyRefuseAllCommandBody(), 1),
            (new GuildApplyAcceptCommandBody { accountHeroId = applicant }, 1),
            (new GuildChangeMemberGradeCommandBody { accountHeroId = applicant, guildMemberGrade = GuildGrade.Master }, 0),
            (new GuildChangeMemberGradeCommandBody { accountHeroId = applicant, guildMemberGrade = GuildGrade.Officer }, 1),
            (new GuildDisbandCommandBody(), 1), (new GuildDisbandCancelCommandBody(), 1), (new GuildMandateCommandBody { accountHeroId = applicant }, 1),
        ];
        string State() => System.Text.Json.JsonSerializer.Serialize(guild);
        Ui.CloseGuildPopup();
        foreach (var (command, lowest) in acts)
            for (int grade = GuildGrade.Plain; grade >= Math.Max(lowest, GuildGrade.Master); grade--)
            {
                // A resident would act by himself as the master.
                (guild.Grades[own], guild.Grades[bruno.Saved.Id]) = (grade, grade == GuildGrade.Master ? GuildGrade.Plain : GuildGrade.Master);
                if (!guild.Grades.ContainsKey(applicant) && guild.Applicants.Count == 0) guild.Applicants.Add(applicant);
                string before = State();
                game.Ask(() => Requests.SendGenericCommand(command));
                Assert.True(grade == lowest == (State() != before), $"{command.Name} by grade {grade}");
            }
    }

    [Fact]
    public void Names_are_checked_by_the_hub_and_again_by_the_realm()
    {
        using var game = Veteran();
        foreach (var (name, refusal) in new[]
        {
            ("", "A27_TXT_009"), ("a\u3000b", "A27_TXT_227"), ("a", "A27_TXT_013"), ("abcdefghi", "A27_TXT_013"), ("a-b", "A27_TXT_234"),
            ("myADMIN", "A27_TXT_222"),
        })
        {
            Assert.Equal(Say(refusal), game.Found(name));
            Assert.Equal(Say(name == "myADMIN" ? "A27_TXT_228" : "A27_TXT_234"), game.Ask(() => Requests.SendGuildCreate(name, true)));
        }
        game.Change(hero => hero.Self.ownGold = 99_999);
        game.Frame(30);
        Assert.Equal(Say("A27_TXT_209"), game.Found("Owls"));
        game.Ask(() => Requests.SendGuildCreate("Owls", true));
        Assert.Null(game.Saved.Guild);

        game.Change(hero => hero.Self.ownGold = 100_000);
        game.Frame(30);
        game.Ask(() => Requests.SendGuildCreate("여덟글자길드이름", true), () => Requests.SendGuildCreate("Second", true), Ui.CloseGuildPopup);
        Assert.Equal(("여덟글자길드이름", GuildGrade.Master, 0), (Own.Guild.Name, Own.Guild.GuildMemberGrade, Own.OwnGold));
    }

    [Fact]
    public void Residents_invite_and_each_answer_acts_on_its_own_invitation()
    {
        using var game = Veteran();
        game.Visit(tab: 1);
        game.Name("ButtonSearch", "Nobody");
        Assert.Empty(Cards());
        game.Click("ToggleAuto");
        game.Click(CardOf(Open));
        game.Click("ToggleAuto");
        Assert.Equal((2, false), (Cards().Length, Shows(Menu)));
        game.Click(CardOf(Choosy), $"{Menu}/ButtonExplore");
        Assert.Equal(Say("A27_TXT_016", Choosy, 3), Read("Section0/ImageGuildNameBg/Text"));

        game.Until(() => game.Realm.Register.Guilds.TrueForAll(guild => guild.Invited.Contains(game.Saved.Id)));
        game.Visit(tab: 2);
        game.Click($"{CardOf(Open)}/ButtonCancel", CardOf(Choosy));
        Assert.Equal([Choosy], Column("TextName"));
        game.Do(() => Push($"{CardOf(Choosy)}/ButtonApply"), Ui.CloseGuildPopup);
        Assert.Equal((Choosy, Choosy), (Own.Guild.Name, game.Saved.Guild.Name));

        game.Visit(tab: 1);
        game.Click("ButtonFilter", "Filter/Button0");
        Assert.Contains(Say("A27_TXT_079", 2), Column("TextConnection"));
        Assert.DoesNotContain("Mirabel", Column("TextName"));
        Assert.Equal(Say("A27_TXT_081"), game.Click("ButtonApplicationList"));

        game.Visit();
        game.Click("ButtonBreak");
        game.Agree();
        game.Restart(meanwhile: () => game.Clock.Pass(23 * 3600));
        Assert.Equal(Say("A27_TXT_231"), game.ApplyTo(Choosy));
        game.Skip(hours: 1);
        Assert.Equal(Say("A27_TXT_215"), game.ApplyTo(Choosy));
        game.Until(() => Own.Guild?.Name == Choosy, seconds: 6);
    }

    /// <summary>No guild invites him by itself.</summary>
    static void Overlook(PlayedGame game)
    {
        foreach (var guild in game.Realm.Register.Guilds) game.Realm.Today(game.Saved).TryAdd($"InvitedBy{guild.Name}", 1);
    }

    [Fact]
    public void Whatever_is_gone_leaves_its_list_when_the_player_chooses_it()
    {
        using var game = Veteran();
        var (register, hero, tamsin) = (game.Realm.Register, game.Saved, game.Realm.HeroNamed("Tamsin"));
        Overlook(game);
        foreach (string button in (string[])["ButtonApply", "ButtonCancel"])
        {
            register.Named(Choosy).Invited.Add(hero.Id);
            game.Visit(tab: 2);
            register.Named(Choosy).Invited.Remove(hero.Id);
            game.Click($"{CardOf(Choosy)}/{button}");
            Assert.Empty(Cards());
        }
        game.Visit(tab: 1);
        register.Guilds.Remove(register.Named(Choosy));
        Assert.Equal(Say("A27_TXT_211"), game.Click(CardOf(Choosy), "ButtonApplication"));
        Assert.DoesNotContain(Choosy, Column("TextGuildName"));

        game.Found("Owls", takesEverybody: false);
        game.Record.Applicants.Add(tamsin.Id);
        game.Visit(tab: 1);
        game.Click("ButtonApplicationList");
        game.Record.Applicants.Clear();
        Assert.Equal(Say("A27_TXT_213"), game.Click($"{CardOf("Tamsin")}/ButtonApply"));
        Assert.Empty(Cards());

        Ui.CloseGuildPopup();
        Ui.OpenCharacterPopup(PopupCharacterControl.StatsTab);
        game.Frame();
        var guild = SceneObject.Any<StatPage>().Need<Text>("ImageCenterBackground/ImageGuild/TextVal");
        Assert.Equal("Owls", guild.Content);
        Requests.ResponseGuildDisbandedEvent();
        game.Frame();
        Assert.Equal("", guild.Content);
    }

    [Fact]
    public void Residents_come_to_a_players_guild_stay_over_a_restart_and_inherit_it()
    {
        using var game = Veteran();
        game.Found("Owls", takesEverybody: false);
        game.Visit(tab: 1);
        Assert.Equal(Say("A27_TXT_200"), game.Name("ButtonAddMember", "Grimbeard"));
        Assert.Equal(Say("A27_TXT_199"), game.Name("ButtonAddMember", "tamsin"));
        game.Until(() => game.Record is { Grades.Count: 2, Applicants.Count: 1 });
        game.Click("ButtonApplicationList");
        game.Click("ButtonAllCancel", "ToggleAuto");
        Assert.Equal((0, true, true), (Cards().Length, game.Record.TakesEverybody, Own.Guild.GuildAutoJoin));
        Assert.False(Shown.Need<Button>("ButtonAllCancel").IsInteractable);

        game.Restart();
        Assert.Equal(("Owls", "Owls"), (Own.Guild.Name, game.Realm.HeroNamed("Tamsin").Guild.Name));
        var guild = game.Record;
        guild.Grades[guild.MasterId] = GuildGrade.Plain;
        guild.Grades[12345] = GuildGrade.Master; // a hero who has been deleted
        game.Seconds(2);
        Assert.Equal((false, 1), (guild.Grades.ContainsKey(12345), guild.Grades.Values.Count(grade => grade == GuildGrade.Master)));
    }

    [Fact]
    public void Another_guilds_countdown_ends_with_its_sheet()
    {
        using var game = Veteran();
        Overlook(game);
        game.Realm.Register.Named(Open).DisbandsAt = game.Realm.In(100 * 3600 + 125);
        Assert.Equal(Say("A27_TXT_240"), game.ApplyTo(Open));
        game.Click(CardOf(Open), $"{Menu}/ButtonExplore"); // the refusal has brought the list anew
        Assert.StartsWith("100:02:0", Read("Section1/RemainingTime/Value"));
        game.Click("ButtonBack");
        game.Click(CardOf(Choosy), $"{Menu}/ButtonExplore");
        game.Seconds(2);
        Assert.Equal((false, ""), (Shows("Section1/RemainingTime"), Read("Section1/RemainingTime/Value")));
    }

    [Fact]
    public void The_toggle_for_automatic_joining_shows_what_the_realm_has()
    {
        using var game = Veteran();
        game.Found("Owls");
        game.Visit(tab: 1);
        game.Click("ButtonApplicationList");
        Assert.True(Shown.Need<Toggle>("ToggleAuto").IsOn);

        game.Realm.Admit(game.Record, game.Realm.HeroNamed("Tamsin"), GuildGrade.Master);
        game.Record.Grades[game.Saved.Id] = GuildGrade.Plain;
        game.Click("ToggleAuto");
        Assert.Equal((true, true), (Shown.Need<Toggle>("ToggleAuto").IsOn, game.Record.TakesEverybody));
    }

    [Fact]
    public void The_open_page_shows_who_comes_and_goes_and_the_whole_notice()
    {
        using var game = Veteran();
        game.Found("Owls", takesEverybody: false);
        game.Record.Notice = new('o', 250);
        game.Visit();
        Assert.Equal(250, Read("Section1/TextNotice/Text").Length);

        game.Visit(tab: 1);
        var far = game.Realm.World.Residents.Find(person => person.Hero.Guild == null).Hero;
        game.Realm.Admit(game.Record, far);
        game.Settle();
        Assert.Contains(far.Self.name, Column("TextName"));
        game.Realm.Release(game.Record, far);
        game.Settle();
        Assert.Equal(["Mirabel"], Column("TextName"));
    }

    [Theory]
    [InlineData(0, false, false)]
    [InlineData(3, true, false)]
    public void Guilds_make_friend_and_foe_only_as_the_PvP_mode_says(int mode, bool isStrangerFoe, bool isMateFoe)
    {
        using var game = Veteran((_, hero) => (hero.ContinentId, hero.Position) = (6, Monsters.HomeOf(6, 0)));
        using var other = game.Join("Bruno", (_, hero) => (hero.ContinentId, hero.Position) = (6, Monsters.HomeOf(6, 0)));
        game.TakeTurn();
        game.Until(() => PlayedGame.Scene.FindHero(other.Saved.Id) != null);
        Own.PvpModeId = mode;
        PlayedGame.Scene.SetFieldPvpMode(mode);
        var (realm, guilds) = (game.Realm, game.Realm.Register.Guilds);
        void Check(bool isFoe, Action change)
        {
            change();
            game.Settle();
            Assert.Equal(isFoe ? "Mob" : "Player", PlayedGame.Scene.FindHero(other.Saved.Id).Object.Tag);
        }
        Check(isStrangerFoe, () => realm.Accept(guilds[0], other.Saved));
        Check(isMateFoe, () => realm.Accept(guilds[0], game.Saved));
        Check(isStrangerFoe, () => realm.Release(guilds[0], other.Saved));
        Check(isStrangerFoe, () => realm.Accept(guilds[1], other.Saved));
    }
}
