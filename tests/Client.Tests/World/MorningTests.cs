using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.StoryGame;

namespace Zererizoz.Client.Tests;

/// <summary>Who closes his game in the evening finds the world in the morning as if it had never stood still.</summary>
public sealed class MorningTests
{
    static void Sleep(PlayedGame game, double hours) => game.Restart(() => game.Clock.Skip(TimeSpan.FromHours(hours)));

    [Fact]
    public void A_tired_mount_is_rested()
    {
        using var game = Veteran();
        game.Change(hero => hero.Self.fp = 0);
        Sleep(game, hours: 0.2);
        Assert.Equal((12, 12), (Own.Fp, game.Saved.Self.fp));
        Sleep(game, hours: 10);
        int most = game.Realm.Data.TraditionOf(game.Saved.Self).maxFP;
        Assert.Equal((most, most), (Own.Fp, game.Saved.Self.fp));
    }

    [Fact]
    public void After_a_pause_the_battlefields_open_anew_except_where_somebody_has_fought()
    {
        using var game = Veteran();
        var (team, guild) = Openings(game);
        Sleep(game, hours: 0.1); // no time for a friend who only connects anew
        Assert.Equal((team, guild), Openings(game));

        game.Realm.Today(game.Saved)[Venture.TeamBattlefield.Plays()] = 1;
        Sleep(game, hours: 9);
        Assert.Equal((team, guild + 9 * Hour), Openings(game));
        Sleep(game, hours: 10);
        Assert.Equal((team + 19 * Hour - Day, guild + 19 * Hour - Day), Openings(game));
    }

    const int Hour = 3600, Day = 24 * Hour;

    /// <summary>In seconds after midnight.</summary>
    static (int Team, int Guild) Openings(PlayedGame game)
    {
        var hours = (Config.TeamBattlefield.OpenTime, Config.GuildBattlefield.OpenTime);
        Assert.Equal((game.Realm.Data.Tables.teamBattlefield.openTime, game.Realm.Data.Tables.guildBattlefield.openTime), hours);
        return hours;
    }

    const string Ticker = "SystemMessagePanel/SystemMessage";

    [Theory, InlineData(nameof(ExpRun), "Trial of Growth"), InlineData(nameof(ShipRun), "Trade Ship")]
    public void Who_was_in_a_fight_hears_that_it_has_ended(string run, string name)
    {
        using var game = Veteran();
        game.Play(run);
        Sleep(game, hours: 10);
        game.Seconds(2);
        Assert.False(IsShown(Ticker)); // the day's windows may lie over it
        game.StepAside();
        game.Until(() => IsShown(Ticker), seconds: 2);
        game.AssertChatHas($"{name}: your fight ended while you were away.");
    }

    [Theory]
    [InlineData(MenuNo.Friends, Talk)]
    [InlineData(MenuNo.Refinery, "PanelPopupTutorial")]
    public void Who_has_taken_a_reward_and_closed_his_game_hears_first_what_comes_next(int opened, string window)
    {
        int questId = Quests.QuestThatOpens(opened);
        using var game = At(questId, isMet: true, (realm, hero) => Equip(realm, hero, questId));
        game.HandIn();
        game.Restart();
        Config.GameConfig.AutoQuestBaseSetting = false;
        Assert.False(IsShown(window));
        Ui.MainQuestLine.DoQuest1();
        game.Frame(2);
        Assert.True(IsShown(window));
    }
}
