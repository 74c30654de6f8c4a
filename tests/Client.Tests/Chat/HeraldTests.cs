/*
 * Each test plays a whole game against a realm in the same process, lets something happen to the
 * player that he did not do himself, and looks for the herald's line about it. Some endings come
 * from a second client, OtherPlayer, that sends real commands. Others are brought about on the
 * realm's side, by calls on the run or the ladder. The state is set up first, then the one
 * deciding event follows, and the news is looked for last.
 */
using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Whatever somebody else ends for a player, the realm's herald tells him why.</summary>
public sealed class HeraldTests
{
    public enum Ending { Exit, LostLink, Journey }

    [Theory]
    [InlineData(Ending.Exit, "Rowan has called the trade off."), InlineData(Ending.LostLink, "Rowan's link has broken, so the trade is off.")]
    [InlineData(Ending.Journey, "Rowan has left the town, so the trade is off.")]
    public void A_partner_ends_the_trade(Ending ending, string news)
    {
        using var game = new PlayedGame((_, hero) => hero.Self.level = 60);
        using var rowan = new OtherPlayer(game, prepare: hero => hero.Self.level = 60);
        // The trade has to be open on both sides before it can be ended, so Rowan asks and the
        // player accepts first.
        rowan.Ask<TradeBeginResponseBody>(new TradeBeginCommandBody { accountHeroId = game.Saved.Id });
        game.Ask(Requests.SendTradeAccept);
        switch (ending)
        {
            case Ending.Exit: rowan.Ask<TradeCancelResponseBody>(new TradeCancelCommandBody()); break;
            // The using declaration disposes Rowan once more at the end of the test, so Dispose
            // has to bear a second call.
            case Ending.LostLink: rowan.Dispose(); break;
            case Ending.Journey: game.Realm.World.Enter(rowan.Saved.Player, 1, Continents.At(1, 0, 0), 0); break;
        }
        game.Settle();
        Assert.Null(Hud("PanelPopupDeal"));
        game.AssertHeraldSaid(news);
    }

    [Fact]
    public void A_companion_keeps_silent_comes_leads_and_goes()
    {
        using var game = new PlayedGame();
        using var rowan = new OtherPlayer(game);
        Requests.SendPartyInvite(rowan.Id);
        // Eleven seconds pass in which Rowan sends nothing, so the news comes from the waiting
        // alone.
        game.Seconds(11);
        game.AssertHeraldSaid("Rowan hasn't answered your invitation.");

        rowan.Heard<SEBPartyInviteEventBody>();
        rowan.JoinParty();
        game.Ask(() => Requests.SendPartyChangeMaster(rowan.Id));
        game.AssertHeraldSaid("Rowan leads the party now.");
        using var cora = new OtherPlayer(game, "Cora");
        // Only now that Rowan is master does he send the settings. With autoAccept on, Cora's
        // application needs no answer from him.
        rowan.Ask<PartySettingsChangeResponseBody>(new PartySettingsChangeCommandBody { autoAccept = true, distributionType = LootSharing.InTurn });
        cora.Ask<PartyApplyResponseBody>(new PartyApplyCommandBody { instanceId = Own.MyParty.InstanceId });
        // Cora is still in the party when Rowan goes, so two members remain and the lead falls to
        // the player, which makes two pieces of news.
        rowan.Ask<PartyExitResponseBody>(new PartyExitCommandBody());
        game.AssertHeraldSaid("Rowan has left the party.");
        game.AssertHeraldSaid("You lead the party now.");
    }

    [Fact]
    public void The_leader_sends_him_out_of_the_dungeons_room()
    {
        using var game = Veteran();
        game.JoinQuickly(Venture.CursedDock);
        // The run is fetched while he is still in it, because the master's name is needed after he
        // has been sent out.
        var run = game.Room;
        run.Banish(game.Part);
        game.UntilIn(0);
        game.AssertHeraldSaid($"{run.Master.Hero.Self.name} has sent you out of the party for the dungeon.");
    }

    [Fact]
    public void The_week_of_the_guilds_boss_ends()
    {
        using var game = PlayedRun.Guildsman();
        game.Play(nameof(GuildRun));
        // Called directly, so that the test need not wait for the week's end.
        game.Part.Run.OnTimeOver();
        game.UntilIn(0);
        game.AssertHeraldSaid("A new week has begun, and with it the bosses are whole again: your guild begins with the first.");
    }

    [Fact]
    public void His_guild_wins_the_battlefield_without_him()
    {
        using var game = PlayedRun.Guildsman();
        using var bruno = game.Join("Bruno", (realm, hero) => realm.Admit(realm.Register.Guilds[0], hero, GuildGrade.Plain));
        var own = bruno.JoinBattle(Venture.GuildBattlefield);
        bruno.Fell(own.Foe, by: own, times: 3);
        bruno.EndTheBattle();
        game.AssertHeraldSaid("Your guild has won the battlefield! The winners' buff is yours, too, when you next sign in, and lasts a day.");
    }

    [Fact]
    public void Somebody_takes_his_rank_on_the_field_of_honor()
    {
        using var game = Veteran();
        var (hero, ladder) = (game.Saved, new Ladder(game.Realm, game.Saved.ServerId));
        // The places in Heroes count from 0 and the ranks from 1. After his win over the hero at
        // place 3, the list is read again for the one at place 8, whose rank 9 he is left with.
        ladder.Settle(hero, ladder.Heroes[3], isWon: true);
        ladder.Settle(ladder.Heroes[8], hero, isWon: true);
        game.AssertHeraldSaid("has beaten you on the Field of Honor. Your rank is 9 now.");
    }
}
