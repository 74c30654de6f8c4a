using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class FieldPvpTests
{
    const int Town = 0, QuietRegion = 1, WildRegion = 6, KillersPoints = 200;

    static PlayedGame PlayIn(int continentId, int mode = 0) => new((realm, hero) =>
    {
        var land = realm.Data.Tables.continents[continentId];
        (hero.ContinentId, hero.Position) = (continentId, new((float)land.startXPosition, 0, (float)land.startZPosition));
        hero.Of<PvpChoice>().ModeId = mode;
    });

    static void Choose(PlayedGame game, int mode)
    {
        Ui.PvpModePanel.ChangePvpMode(mode);
        game.Settle();
    }

    static bool IsHostile(OtherPlayer other)
    {
        var body = other.Body.Object;
        Assert.Equal(body.Tag == "Mob" ? Layers.Mob : Layers.User, body.Layer);
        return body.Tag == "Mob";
    }

    /// <returns>whether the realm let the blow count.</returns>
    static bool Strike(OtherPlayer other)
    {
        Scene.SendPlayerAttackHitEvent(Scene.PlayerId, other.Id, PDHitTarget.kType_Hero);
        return other.Heard<SEBHeroHitEventBody>().Any(hit => hit.accountHeroId == other.Id);
    }

    static void Slay(OtherPlayer other) => Slay(other.Saved, () => Strike(other));

    /// <summary>Some blows miss, and then the victim drinks a potion.</summary>
    static void Slay(LocalRealm.Hero victim, Action strike)
    {
        for (int i = 0; i < 20 && victim.Self.hp > 0; i++)
        {
            victim.Self.hp = 1;
            strike();
        }
    }

    [Theory]
    [InlineData(WildRegion, 0, "")]
    [InlineData(WildRegion, 1, "Stranger Enemy Comrade Rowdy Killer")]
    [InlineData(WildRegion, 2, "Enemy")]
    [InlineData(WildRegion, 3, "Stranger Enemy Rowdy Killer")]
    [InlineData(WildRegion, 4, "Killer")]
    [InlineData(WildRegion, 5, "")]
    [InlineData(QuietRegion, 1, "")]
    [InlineData(Town, 1, "")]
    public void The_game_and_the_realm_agree_on_whom_a_mode_may_strike(int continentId, int mode, string hostile)
    {
        using var game = PlayIn(continentId);
        using OtherPlayer stranger = new(game, "Stranger"), enemy = new(game, "Enemy"), comrade = new(game, "Comrade"),
            rowdy = new(game, "Rowdy", hero => hero.Self.pkPoint = KillersPoints - 1), killer = new(game, "Killer", hero => hero.Self.pkPoint = KillersPoints);
        game.Saved.Of<Feuds>().EnemyIds.Add(enemy.Id);
        Scene.ReceiveEnemyAdd(new() { addedEnemyId = enemy.Id });
        comrade.JoinParty();

        Choose(game, mode);
        OtherPlayer[] all = [stranger, enemy, comrade, rowdy, killer];
        Assert.Equal(hostile, string.Join(' ', all.Where(IsHostile).Select(other => other.Saved.Self.name)));
        Assert.Equal(hostile, string.Join(' ', all.Where(Strike).Select(other => other.Saved.Self.name)));
    }

    [Fact]
    public void A_refused_mode_leaves_nobody_hostile()
    {
        using var game = PlayIn(WildRegion);
        using var stranger = new OtherPlayer(game, "Stranger");
        game.Realm.Data.Tables.pvpModes = [];
        Ui.PvpModePanel.ChangePvpMode(1);
        Assert.True(IsHostile(stranger));
        game.Settle();
        Assert.False(IsHostile(stranger));
    }

    [Fact]
    public void Who_joins_the_party_is_spared_and_the_dead_stay_dead_in_every_mode()
    {
        using var game = PlayIn(WildRegion, mode: 3);
        using OtherPlayer comrade = new(game, "Comrade"), victim = new(game, "Victim");
        Assert.True(IsHostile(comrade));
        comrade.JoinParty();
        Assert.False(IsHostile(comrade));

        Slay(victim);
        foreach (int mode in (int[])[0, 1, 2, 4, 3])
        {
            Choose(game, mode);
            Assert.Equal("Dead", victim.Body.Object.Tag);
        }
        Assert.False(Strike(victim));

        victim.Saved.Self.dia = 100;
        Assert.Equal(0, victim.Ask<DiaInstantRevivalResponseBody>(new DiaInstantRevivalCommandBody()).Code);
        Assert.True(IsHostile(victim) && Strike(victim));
    }

    [Fact]
    public void Murder_colours_the_name_and_makes_an_enemy_but_a_killer_is_fair_game()
    {
        using var game = PlayIn(WildRegion, mode: 1);
        using OtherPlayer victim = new(game, "Victim"), killer = new(game, "Killer", hero => hero.Self.pkPoint = KillersPoints);
        Slay(killer);
        Assert.Equal(0, Running.Hero.PkPoint);

        Slay(victim);
        Assert.Equal(10, Running.Hero.PkPoint);
        Assert.Equal("<color=#FFE1C4FF>Mirabel</color>", TextOf($"PanelHUD/{Scene.PlayerId}/Titles/TextName"));
        Assert.Equal(Scene.PlayerId, Assert.Single(victim.Heard<SEBEnemyAddEventBody>()).addedEnemyId);
    }

    [Fact]
    public void Who_was_struck_may_strike_back_though_his_link_broke()
    {
        using var game = PlayIn(WildRegion);
        using OtherPlayer assailant = new(game, "Assailant", hero => hero.Of<PvpChoice>().ModeId = 1);
        assailant.Tell(new CEBHeroAttackHitEventBody { accountHeroId = Scene.PlayerId });
        game.LoseLink();
        game.Reconnect();
        Assert.True(Strike(assailant));
    }

    [Fact]
    public void A_peaceful_hero_may_strike_back_without_guilt_and_remembers_who_slew_him()
    {
        using var game = PlayIn(WildRegion);
        using OtherPlayer first = new(game, "First", Warlike), second = new(game, "Second", Warlike);
        var blow = new CEBHeroAttackHitEventBody { accountHeroId = Scene.PlayerId };
        Assert.False(Strike(first));
        first.Tell(blow);
        Slay(first);
        Assert.Equal((0, 0), (first.Saved.Self.hp, Running.Hero.PkPoint));

        Slay(game.Saved, () => second.Tell(blow));
        game.Until(() => Running.Hero.EnemyIdList.Count > 0, 1);
        Assert.Equal([second.Id], Running.Hero.EnemyIdList);
        Assert.Equal("<color=#FFE1C4FF>Second</color>", TextOf($"PanelHUD/{second.Id}/Titles/TextName"));

        Scene.ReceiveEnemyAdd(new() { addedEnemyId = first.Id, removedEnemyId = first.Id });
        Assert.Equal([second.Id], Running.Hero.EnemyIdList);

        static void Warlike(LocalRealm.Hero hero) => hero.Of<PvpChoice>().ModeId = 1;
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_hero_who_fights_by_himself_strikes_back_if_the_player_likes_it_so(bool likesIt, bool fightsByHimself)
    {
        using var game = PlayIn(WildRegion);
        using var robber = new OtherPlayer(game, "Robber", hero => hero.Of<PvpChoice>().ModeId = 1);
        new Engine.SceneObject($"{robber.Id}").MoveFirst(); // on another server, a monster may have the same number
        Ui.OpenGameSettingPopup();
        if (!likesIt) Press("PanelPopupGameSetting/PopupBackground/Display2/Toggles/Toggle2");
        Ui.OnCloseGameSettingPopup();
        var own = PlayedGame.Player;
        own.Control.AutoBattle(fightsByHimself);
        robber.Saved.Self.hp = 1_000_000;
        for (int blow = 0; blow < 5; blow++)
        {
            game.Saved.Self.hp = 1000;
            robber.Tell(new CEBHeroAttackHitEventBody { accountHeroId = Scene.PlayerId });
            game.Seconds(1);
        }
        bool strikesBack = likesIt && fightsByHimself;
        Assert.Equal(strikesBack ? 1 : 0, game.Sent.Count(command => command == Protocol.ClientCommandName.kCommand_CounterAttackTraceTargetSetting));
        Assert.Equal(strikesBack, own.Control.Target == robber.Body);
        Assert.Equal(strikesBack, robber.Heard<SEBHeroHitEventBody>().Any(hit => hit.accountHeroId == robber.Id));

        // From the ground nobody strikes a flier.
        robber.Body.Record.UpdateFlying(true);
        game.Frame(2);
        Assert.True(own.Control.Target != robber.Body);
        robber.Body.Record.UpdateFlying(false);

        // He doesn't run after whoever gets away, and knows him no more.
        robber.Body.Position += new System.Numerics.Vector3(0, 0, 40);
        game.Frame(2);
        Assert.Equal((false, 0), (own.IsAttackedByHero, own.AttackerId));
    }

    [Fact]
    public void The_ribbon_and_the_buffs_go_to_the_new_winner()
    {
        using var game = new PlayedGame();
        using var other = new OtherPlayer(game);
        var (own, buff) = (Scene.PlayerId, Config.Arena.ArenaWinnerBuffList[0]);
        Config.Arena.ArenaWinnerBuffList.EndAt(float.MaxValue);

        Scene.ReceiveArenaWinnerChangeEvent(new() { winnerId = own, name = "Mirabel" });
        Scene.ReceiveTournamentArenaWinnerChangeEvent(new() { winnerId = other.Id, name = "Rowan" });
        Assert.Equal((Say("A02_TXT_139"), Say("A02_TXT_220"), true), (Ribbon(own), Ribbon(other.Id), buff.IsLive));

        Scene.ReceiveArenaWinnerChangeEvent(new() { winnerId = other.Id, name = "Rowan" });
        Assert.Equal((null, Say("A02_TXT_221"), false), (Ribbon(own), Ribbon(other.Id), buff.IsLive));

        static string Ribbon(int id) => IsShown($"PanelHUD/{id}/Class") ? TextOf($"PanelHUD/{id}/Class/Text") : null;
    }
}
