using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public class FlightTests
{
    const string FlyButton = "PanelMenuBottom/Default/ButtonMenuFly", Notices = "PanelBottomNotice/Layout/";
    const int FlightQuest = 17, Meadow = 1, Fox = 2001;

    static InGameController Scene => PlayedGame.Scene;
    static CPlayerObject Player => PlayedGame.Player;
    static PlayerControl Control => Player.Control;
    static bool IsAloft => Player.Position.Y > Scene.MaxHeight - 1;

    /// <summary>A hero who has just been given his mount, in the middle of the first region.</summary>
    static PlayedGame Flier(Action<Hero> prepare = null) => new((_, hero) =>
    {
        (hero.Of<StoryProgress>().QuestId, hero.MountTier, hero.Self.level) = (FlightQuest, 1, 40);
        (hero.ContinentId, hero.Position) = (Meadow, Continents.At(Meadow, 0, 0));
        hero.SendOut(hero.TakeInPet(Fox));
        prepare?.Invoke(hero);
    });

    static void TakeOff(PlayedGame game)
    {
        Press(FlyButton);
        game.Until(() => Running.Hero.IsFlying, 5);
    }

    [Fact]
    public void The_button_takes_a_hero_up_who_fights_by_himself()
    {
        using var game = Veteran();
        game.TravelTo(1);
        game.Until(() => PlayedGame.IsOn(PlayedDungeon.Auto), 2);
        game.Seconds(3);
        Press(FlyButton);
        game.Until(() => Running.Hero.IsFlying, 10);
    }

    [Fact]
    public void A_hero_takes_off_after_his_cast_flies_and_lands()
    {
        using var game = Flier();
        var hero = Running.Hero;
        Press(FlyButton);
        game.Seconds(1);
        Assert.True(IsShown(Notices + "StartFlying"));
        Assert.Equal(FlyResult.UnderWay, Control.Fly(true, false));

        game.Until(() => Player.IsInFlyingLiftSequence, 4);
        Press(FlyButton);
        game.UntilToast("A02_TXT_120");
        game.Until(() => hero.IsFlying, 4);
        Assert.True(IsAloft && Player.Vehicle != null && Player.Pet == null);
        Assert.False(IsShown(Notices + "StartFlying") || IsShown("PanelMenuRightBottom2/ButtonAction"));
        Assert.Equal(Say("A02_BTN_068"), TextOf(FlyButton + "/Text"));
        Assert.Equal(hero.FlightMoveSpeed, Player.NavAgentMoveSpeed);
        Assert.True(game.Saved.Of<StoryProgress>().ObjectiveCompleted);

        // He lands by himself where an automatic way ends.
        var goal = Player.Position + new Vector3(0, 0, -30);
        Control.AutoMoveTarget(Meadow, goal, 0, false);
        game.Until(() => !hero.IsFlying, 15);
        game.Frame(5);
        Assert.True(Vector3.Distance(Player.Position, goal with { Y = Scene.GetMapHeight(goal) }) < 2);
        Assert.True(Player.Vehicle == null && Player.Pet != null && IsShown("PanelMenuRightBottom2/ButtonAction"));
        Assert.False(hero.IsLanding || Control.IsFlyingSequence);
        Assert.Equal((Gait.OnFoot, hero.TotalMoveSpeed), (game.Saved.Gait, Player.NavAgentMoveSpeed));
    }

    [Fact]
    public void A_mount_that_grows_into_the_next_in_the_air_carries_him_at_once()
    {
        var tier = new GameData(FrameClock.Start, []).Tables.mountTiers[0];
        using var game = Flier(hero =>
        {
            (hero.Of<Stable>().Level, hero.Of<Stable>().TierExp) = (Mounts.LevelsPerTier, tier.evolutionTierUpRequiredExp - 1);
            new Bag(hero).Put(tier.evolutionMaterialItemId, tier.evolutionMaterialItemCount);
        });
        TakeOff(game);
        game.Ask(() => Requests.SendEvolveMount());
        Assert.StartsWith("Mount_Tier02", Player.Vehicle.Name);
        Assert.Single(Player.Object.GetInChildren<CVehicleObject>());
        Assert.True(IsAloft);
    }

    [Fact]
    public void What_keeps_a_hero_on_the_ground_is_said_and_nothing_is_asked_for()
    {
        using var game = Flier();
        var hero = Running.Hero;
        hero.IsRiding = true;
        Press(FlyButton);
        (hero.IsRiding, hero.MountTierId) = (false, 0);
        Assert.Equal(FlyResult.NoMount, Control.Fly(true, false));
        game.Frame(5);
        Assert.Empty(new[] { Say("A31_TXT_038"), Say("A02_TXT_106") }.Except(Toasts));

        hero.MountTierId = 1;
        game.TravelTo(Continents.Town);
        game.Frame(2);
        Assert.Equal(FlyResult.NotHere, Control.Fly(true, false));
        Assert.Equal(Gait.OnFoot, game.Saved.Gait);
    }

    [Theory]
    [InlineData("refused cast"), InlineData("tired mount"), InlineData("step")]
    public void After_a_take_off_that_fails_the_next_one_works(string why)
    {
        using var game = Flier();
        FillPools("effect_common");
        if (why == "refused cast") game.Saved.MountTier = 0;
        if (why == "tired mount") game.Saved.Self.fp = 0;
        Press(FlyButton);
        game.Settle();
        game.Seconds(0.3f);
        Assert.Equal(why != "refused cast", Player.LastingEffects.ContainsKey("Fly_cast01"));
        if (why == "step") game.StepTo(Player.Position + Vector3.UnitX * 2);
        game.Seconds(2);
        game.Settle();
        Assert.False(IsAloft || IsShown(Notices + "StartFlying") || Player.LastingEffects.ContainsKey("Fly_cast01"));
        Assert.Equal(why == "tired mount", Toasts.Contains(Say("A02_TXT_098")));

        (game.Saved.MountTier, game.Saved.Self.fp) = (1, 50);
        TakeOff(game);
        Assert.Equal(50, Running.Hero.Fp);
    }

    [Fact]
    public void A_quest_that_sends_a_flier_far_away_leaves_him_in_the_air()
    {
        using var game = Flier();
        TakeOff(game);
        var target = Player.Position with { X = Player.Position.X + 20, Y = 0 };
        game.Ask(() => Scene.Teleport(Meadow, target, 0));
        Assert.True(IsAloft && DistanceTo(target) < 1);
    }

    [Fact]
    public void A_refused_landing_can_be_tried_again_and_keeps_a_journey_going()
    {
        using var game = Flier();
        TakeOff(game);
        game.Saved.Gait = Gait.Rising;
        Press(FlyButton);
        game.Seconds(1);
        Assert.True(IsAloft);

        game.Saved.Gait = Gait.Flying;
        Control.AutoMoveTarget(2, Continents.At(2, 0, 0), 0, false);
        Assert.Equal(FlyResult.Landing, Control.Fly(false, false));
        Assert.Equal(2, Running.Hero.AutomoveContinentId);
    }

    [Fact]
    public void Above_ground_where_nobody_can_walk_he_flies_on_to_a_spot_and_lands_there()
    {
        using var game = Flier();
        TakeOff(game);
        var outside = Player.Position;
        while (Navigation.Nearest(outside with { Y = Scene.GetMapHeight(outside) }, out _, 5, NavigationAreas.Walkable)) outside += new Vector3(1, 0, 1);
        game.StepTo(outside);
        Press(FlyButton);
        game.Frame(3);
        Assert.Contains(Say("A02_TXT_094"), Toasts);
        game.Until(() => !Running.Hero.IsFlying, 40);
        Assert.True(Scene.IsConnectedToAnyPortals(Player.Position));
    }

    [Fact]
    public void A_tired_mount_warns_counts_down_and_leaves_the_hero_among_those_who_are_there()
    {
        using var game = Flier(hero => (hero.Self.fp, hero.Position) = (4, Continents.At(Meadow, -36, -60)));
        TakeOff(game);
        game.StepTo(Player.Position with { X = Continents.MiddleOf(Meadow).X - 60, Z = Continents.MiddleOf(Meadow).Y - 70 });
        game.Until(() => Toasts.Contains(Say("A02_TXT_100")), 6);
        game.Until(() => IsShown(Notices + "PanelFallingGauge"), 6);
        game.Until(() => !Running.Hero.IsFlying, 6);
        game.Seconds(0.5f);

        Assert.False(IsAloft || IsShown(Notices + "PanelFallingGauge") || Player.Vehicle != null);
        Assert.Equal(Say("A02_BTN_055"), TextOf(FlyButton + "/Text"));
        Assert.All(game.Realm.World.Find(game.Realm.Players.Single()).Sight, being => Assert.True(
            being is Creature creature ? Scene.FindMonsterData(creature.Record.instanceId) != null : Scene.FindHeroData(((Person)being).Hero.Id) != null));
        Assert.NotEmpty(Scene.MonsterManager);
        Assert.NotEqual(Say("A02_TXT_166", "00:00"), TextOf("PanelCharacterInfo/ImageFPTimer/Text"));
        game.Until(() => Running.Hero.Fp > 0, 65);
    }

    [Fact]
    public void Another_hero_is_seen_to_take_off_and_to_land_again()
    {
        using var game = Flier();
        var courier = game.Realm.World.Continents[Meadow].People.Single(person => person.Player == null);
        StayNearUntil(Gait.OnFoot);
        var seen = StayNearUntil(Gait.Casting);
        Assert.True(seen.Pet != null);
        seen = StayNearUntil(Gait.Flying);
        Assert.True(seen.Position.Y > Scene.MaxHeight - 1 && seen.Vehicle != null && seen.Pet == null);
        seen = StayNearUntil(Gait.OnFoot);
        Assert.True(seen.Vehicle == null && seen.Pet != null);
        Assert.True(Vector3.Distance(seen.Position, Scene.AdjustDestinationPoint(courier.Position, false)) < 1.5f);

        CPlayerObject StayNearUntil(Gait gait)
        {
            while (courier.Hero.Gait != gait) game.StepTo(Scene.AdjustDestinationPoint(courier.Position, false));
            game.Settle();
            game.Frame(10);
            return Scene.FindHero(courier.Hero.Id);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hero_who_is_first_seen_in_the_air_sits_on_his_mount(bool wasHidden)
    {
        using var game = Flier();
        game.App.Preferences.Switch(PreferenceKeys.NotLoadingUserId, wasHidden);
        var flier = game.Realm.World.Residents.First(person => person.Hero is { MountTier: > 0, Gait: Gait.OnFoot });
        (flier.Hero.Gait, flier.Position) = (Gait.Flying, Continents.At(Meadow, 5, 0));
        Scene.ReceiveEnterUser(flier.Look);
        game.Seconds(0.5f);
        var seen = Scene.FindHero(flier.Hero.Id);
        seen.Running = true;
        Scene.UpdateNotLoadingUsers(false);
        game.Seconds(0.5f);
        Assert.Equal(seen.Vehicle.RidePositionTransform, seen.Body.Parent);
        Assert.NotEqual(Quaternion.Identity, seen.Body.FindDeep("Bip01 L Thigh").LocalRotation);
    }

    [Fact]
    public void Whom_the_server_doesnt_let_land_asks_once_on_his_way()
    {
        using var game = Flier();
        TakeOff(game);
        game.Saved.Gait = Gait.Rising; // to the realm
        Control.SetOut(Meadow, Continents.At(Meadow, 10, 0), 3);
        game.UntilToast("A02_TXT_903", 15);
        game.Seconds(4);
        Assert.Single(game.Sent, Protocol.ClientCommandName.kCommand_StartLanding);
        Assert.False(Control.IsAutoMove);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_hero_who_is_carried_to_a_mission_asks_for_it_once(bool afterArriving)
    {
        using var game = Flier();
        int lifts = 0;
        Player.OnStartFlyingLiftSequence.On(Player, isUp => lifts += isUp ? 1 : 0);
        Running.Hero.ForceMovePlaceId = Continents.Tomb;
        if (afterArriving) Control.ForceFlyForEnterDungeon();
        else
        {
            Ui.EnterFlightDungeon(Continents.Tomb);
            Ui.EnterFlightDungeon(Continents.Tomb);
        }
        // The tomb is closed at this hour, and sends him back.
        game.Until(() => Toasts.Contains(Say("A28_TXT_900")), 15);
        game.Seconds(4);
        Assert.Equal(afterArriving ? 2 : 1, lifts);
        Assert.Single(game.Sent, Protocol.ClientCommandName.kCommand_DararTombEnter);
        Assert.True(Running.Hero.SelectedFlyDungeon == 0 && Player.Get<Collider>().Enabled);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_does_not_get_into_his_mission_stands_on_the_ground_and_leaves_by_the_next_portal(bool dies)
    {
        const int hunt = 3;
        using var game = Flier(hero => hero.MountTier = 2);
        float ground = Player.Position.Y;
        Ui.EnterFlightDungeon(hunt);
        game.Seconds(1.5f);
        Assert.True(Player.Position.Y > ground + 3);
        if (dies) Running.Hero.Hp = 0;
        game.Seconds(4);
        Running.Hero.Hp = game.Saved.Self.hp;
        Assert.InRange(Player.Position.Y, ground - 0.1f, ground + 0.1f);
        Assert.Equal((false, Gait.OnFoot), (Running.Hero.Teleport, game.Saved.Gait));

        Player.SetPositionByForce(SceneObject.Named("Portal:2").Position, 0);
        game.UntilIn(Continents.Town);
        Assert.Equal(Continents.Town, game.Saved.ContinentId);
        Assert.DoesNotContain(Protocol.ClientCommandName.kCommand_TeleportOther, game.Sent);
    }

    // --- The notice ---

    [Theory]
    [InlineData(43_199, 1, false), InlineData(43_200, 28_800, false), InlineData(43_201, 599, true), InlineData(43_798, 2, true)]
    [InlineData(43_799, 28_201, false), InlineData(80_000, 49_600, false)]
    public void A_mission_is_open_within_its_window_and_counts_down_to_the_next_change(int now, int left, bool isOpen)
    {
        int seconds = FlightMissionControl.CalculateRemainSeconds([new(1, 43_200), new(2, 72_000)], 600, TimeSpan.FromSeconds(now), out bool open);
        Assert.Equal((left, isOpen), (seconds, open));
    }

    [Fact]
    public void The_notice_names_the_first_mission_that_the_hero_may_enter()
    {
        const string line = Notices + "PanelMissionTimeNotice/Message";
        using var game = Flier(hero => (hero.Of<StoryProgress>().QuestId, hero.MountTier) = (Quests.Story.Length + 1, 10));
        var hero = Running.Hero;
        int now = (int)Config.GameConfig.GetCurrentServerTime().TimeOfDay.TotalSeconds;
        game.Seconds(1.1f);
        Assert.False(IsShown(line));

        foreach (var mission in new FlightMission[] { Config.DararTomb, Config.Arena, Config.GuildBattlefield })
            mission.OpenScheduleList.Insert(0, new(1, now - 5));
        game.Seconds(1.1f);
        var left = TimeSpan.FromSeconds(Config.Arena.RemainingTimeToNext);
        Assert.Equal(Say("A02_TXT_088", Say("A10_NAME_005"), $"{left:mm}", $"{left:ss}"), TextOf(line + "/Text"));

        hero.MountTierId = Config.DararTomb.RequiredMountTier;
        Config.Arena.OpenScheduleList.RemoveAt(0);
        game.Seconds(1.1f);
        Assert.StartsWith(Say("A10_NAME_003"), TextOf(line + "/Text"));
        Press(line + "/Button");
        Assert.Equal(Continents.Tomb, hero.SelectedFlyDungeon);

        Config.DararTomb.PlayCount = Config.DararTomb.EnterCount;
        game.Seconds(1.1f);
        Assert.False(IsShown(line));
        Assert.True(Config.DararTomb.IsEnterAdmitted);
    }
}
