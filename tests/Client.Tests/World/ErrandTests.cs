using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What becomes of an errand when something comes between. That a hero does what he is told next, <see cref="OrderTests"/> see.</summary>
public sealed class ErrandTests
{
    const int Heights = 5;
    const string Auto = "PanelMenuRight/ToggleAuto", Fly = "PanelMenuBottom/Default/ButtonMenuFly", Strike = "PanelMenuRightBottom2/ButtonAction",
        Ride = "PanelMenuBottom/Default/ButtonMenuPetRide";

    static PlayerControl Control => PlayedGame.Player.Control;

    /// <summary>A veteran whom nobody can hurt stands in sight of the wolves of a region.</summary>
    static PlayedGame In(int region, int vip = 0, Action<Realm, Hero> prepare = null)
    {
        var game = Veteran((realm, hero) =>
        {
            Hunt.Harmless(realm, hero);
            Hunt.PutAmong(realm, hero, region * 100 + 1);
            (hero.Position, hero.Self.vipLevel) = ((Vector3)hero.Position - Vector3.UnitZ * 24, vip);
            prepare?.Invoke(realm, hero);
        });
        FillPools("effect_common", "effect_1");
        game.Until(() => Ui.IsMovable && !Ui.IsSceneChanging);
        return game;
    }

    static Vector3 At(float x, float z) => PlayedGame.Scene.AdjustDestinationPoint(Continents.At(Own.ContinentId, x, z), flying: false);

    static void UntilAt(PlayedGame game, Vector3 goal, float seconds = 40) => game.Until(() => DistanceTo(goal) < 4 && !Own.IsFlying, seconds);

    [Fact]
    public void Who_is_brought_to_a_person_stays_there_and_who_is_brought_to_a_region_fights()
    {
        using var game = In(Heights, vip: 1);
        var una = At(70, 8);
        Ui.Teleport(Heights, una, 0);
        game.Seconds(3);
        Assert.InRange(DistanceTo(una), 0, 1);
        Assert.False(Control.IsAutoAttack);
        Ui.Teleport(Heights, Running.Config.ContinentList.Get(Heights).StartPosition, 0);
        game.Until(() => Control.IsAutoAttack, 3);
    }

    [Fact]
    public void Whomever_he_was_brought_to_before_he_fights_in_a_dungeon()
    {
        using var game = In(Heights, vip: 1);
        Ui.Teleport(Heights, At(70, 8), 0);
        game.Seconds(1);
        game.Enter(Venture.GoldDungeon);
        game.Until(() => Control.IsAutoAttack, 5);
    }

    [Fact]
    public void Who_may_not_take_off_goes_on_with_what_he_was_at()
    {
        using var game = In(Heights);
        Press(Ride);
        game.Until(() => Own.IsRiding, 3);
        var goal = At(35, 20);
        Control.SetOut(Heights, goal, 3);
        game.Seconds(1);
        Press(Fly);
        game.UntilToast("A31_TXT_038");
        UntilAt(game, goal);
    }

    [Fact]
    public void The_camera_follows_him_to_whom_the_player_has_touched_and_not_through_a_battle()
    {
        using var game = In(Heights);
        var camera = Camera.Main.Get<CameraControl>();
        var wolf = PlayedGame.Scene.MonsterManager.Values.MinBy(Hunt.Away).Record;
        Ui.TargetPanels.OpenTargetInfo(0, wolf.InstanceId, wolf.Name, wolf.Level, wolf.MaxHP, wolf.HpBar);
        Press(Strike);
        game.Frame(2);
        Assert.Equal((true, true), (Control.IsAutoMove, camera.FollowingBack));
        Switch(Auto, true);
        game.Until(() => Control is { IsAutoAttack: true, IsAutoMove: true }, 30);
        Assert.False(camera.FollowingBack);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_is_stunned_or_would_rather_ride_forgets_the_skill_that_was_to_follow_his_blow(bool isStunned)
    {
        using var game = In(Heights);
        Press(Strike);
        game.Until(() => Control.Attack, 1);
        Press("PanelMenuRightBottom2/ButtonSkill1");
        if (isStunned) PlayedGame.Player.IsStunned = true;
        else Press(Ride);
        game.Frame(2);
        PlayedGame.Player.IsStunned = false;
        game.Seconds(1.5f);
        Assert.Equal((0, !isStunned), (Own.GetAccountHeroSkillBySlotId(1).RemainCoolTime, Own.IsRiding));
    }

    // --- Hunts ---

    static void HuntDaily(int monsterId) =>
        Own.DailyQuest = new(new() { chapterId = 10, currentRound = new() { no = 1, monsterId = monsterId, monsterCount = 50 } });

    [Fact]
    public void Automatic_battle_on_the_way_to_a_hunt_begins_where_he_is()
    {
        using var game = In(Heights);
        HuntDaily(401);
        Control.StartAutoDailyQuest(isTeleport: false);
        game.Seconds(2);
        Switch(Auto, true);
        game.Until(() => Control.Attack, 30);
        game.Seconds(5);
        Assert.Equal((Heights, true, false), (Own.ContinentId, Control.IsAutoAttack, Own.AutoDailyQuest));
    }

    [Fact]
    public void When_the_next_prey_lives_elsewhere_he_goes_there()
    {
        using var game = In(Heights);
        HuntDaily(501);
        Control.StartAutoDailyQuest(isTeleport: false);
        game.Until(() => Control.Attack, 60);
        HuntDaily(401);
        game.UntilIn(4, 60);
        game.Until(() => PlayedGame.Player is { Control.Attack: true }, 90);
    }

    // --- The fallen ---

    static void Fall(PlayedGame game)
    {
        game.Saved.Self.hp = 0;
        PlayedGame.Scene.PlayerDeadProcess(new() { accountHeroId = PlayedGame.Scene.PlayerId });
        game.Frame();
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_gets_up_on_the_spot_goes_on_with_his_way(bool forStone)
    {
        using var game = In(Heights, prepare: (_, hero) => (hero.Self.dia, hero.Self.vipLevel) = (1000, forStone ? 0 : 1));
        if (forStone) game.Give(Items.RevivalStone);
        var goal = At(40, 30);
        Control.SetOut(Heights, goal, 3);
        game.Seconds(2);
        Fall(game);
        game.Until(() => IsShown("PanelDeadPopup"), 5);
        Press("PanelDeadPopup/ButtonHp");
        UntilAt(game, goal);
    }

    /// <param name="isFirstPlay">he may not fight by himself yet.</param>
    [Theory, InlineData(false), InlineData(true)]
    public void Who_is_told_to_fight_while_he_lies_there_does_so_once_he_is_up(bool isFirstPlay)
    {
        using var game = In(Heights, vip: 1);
        Own.IsFirstPlay = isFirstPlay;
        Fall(game);
        game.Tap(Hud(Auto));
        Assert.Equal(!isFirstPlay, Control.IsAutoBeforeDead);
        PlayedGame.Scene.SendHeroInstantRevival();
        game.Until(() => !Control.Dead && Control.IsAutoAttack == !isFirstPlay, 3);
    }

    // --- Home from a mode ---

    [Fact]
    public void He_looks_where_he_looked_before()
    {
        using var game = In(Heights);
        PlayedGame.Player.SetPositionByForce(PlayedGame.Player.Position, 115);
        PlayedGame.Scene.SendPlayerMovement(PlayedGame.Scene.PlayerId, PlayedGame.Player.Position, 115, tellsServer: true);
        game.Visit(Venture.BossAnnihilation);
        game.LeaveFor(Heights);
        Assert.Equal(115, PlayedGame.Player.Object.Angles.Y, 0.1f);
    }

    [Theory, InlineData(Venture.Training), InlineData(Venture.Tower)]
    public void His_way_to_a_monster_ends_with_the_mode_in_which_it_stands(Venture mode)
    {
        using var game = In(Heights);
        game.Visit(mode);
        game.Until(() => Control is { IsAutoAttack: true, IsAutoMove: true }, 60);
        game.LeaveFor(Heights);
        var place = PlayedGame.Player.Position;
        game.Seconds(4);
        Assert.Equal((place, false), (PlayedGame.Player.Position, Control.IsAutoMove));
    }

    [Fact]
    public void A_quest_that_teleports_him_to_its_monsters_has_him_fight_them()
    {
        using var game = In(Heights);
        var row = Quests.Begin(1);
        (row.type, row.moveType, row.monsterId, row.monsterCount, row.targetContinentId) = (2, 2, 503, 50, Heights);
        Own.MainQuest = new(row);
        Control.StartAutoQuest();
        game.Until(() => Control is { Attack: true, m_monsterObject.Record.MonsterId: 503 }, 30);
    }
}
