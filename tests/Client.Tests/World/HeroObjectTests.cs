using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

public sealed class HeroObjectTests : IDisposable
{
    readonly PlayGround ground = new();

    public void Dispose() => ground.Dispose();

    CPlayerObject Hero => ground.Hero;

    // --- What the server names ---

    [Fact]
    public void A_hero_runs_to_a_named_place_and_stands_still_there()
    {
        var told = new List<bool>();
        Hero.OnMoveStateChanged.On(Hero, told.Add);
        Hero.UpdatePosition(Hero.Position);
        Assert.Empty(told);
        Hero.UpdatePosition(new(2, 0, 0));
        Hero.UpdatePosition(new(3, 0, 0));
        Assert.Equal([true], told);
        ground.Control.Enabled = false; // the stick stops whoever runs without it
        ground.Frame(90);
        Assert.Equal((new Vector3(3, 0, 0), ActorState.Idle), (Hero.Position, Hero.State));
        Assert.Equal([true, false], told);
    }

    [Theory]
    [InlineData(0, "attack0")]
    [InlineData(3, "attack3")]
    [InlineData(4, "idle")]
    [InlineData(-1, "idle")]
    public void A_hero_turns_and_strikes(int number, string state)
    {
        Hero.Running = true;
        Hero.UpdateAttack(number, 90);
        Assert.Equal((ActorState.Attack, false), (Hero.State, Hero.Running));
        Assert.Equal(90, Hero.Object.Angles.Y, 0.01f);
        ground.Frame(2);
        Assert.Equal(state, Hero.Animator.State().Name);
    }

    [Theory]
    [InlineData(-1, 30)]
    [InlineData(0, 0)]
    [InlineData(200, 200)]
    public void A_hero_is_placed_with_the_heading_given_or_his_own(float heading, float result)
    {
        Hero.Object.LocalAngles = new(0, 30, 0);
        Hero.SetPositionByForce(new(10, 0, 5), heading);
        ground.Frame(5);
        Assert.Equal(new(10, 0, 5), Hero.Position);
        Assert.Equal(result, Hero.Object.Angles.Y, 0.01f);
    }

    // --- Flight ---

    [Fact]
    public void A_hero_flies_on_his_mount_and_lands_in_his_boots()
    {
        var own = Config.SelectedPlayCharacter;
        own.MountTierId = 2;
        var lifts = new List<string>();
        Hero.OnStartFlyingLiftSequence.On(Hero, up => lifts.Add($"start {up}"));
        Hero.OnEndFlyingLiftSequence.On(Hero, up => lifts.Add($"end {up}"));
        var body = Hero.Body;

        Hero.UpdateFlying(true, false, true);
        Assert.Equal(Hero.Vehicle.RidePositionTransform, body.Parent);
        Assert.True(Hero.Animator.GetBool("ride"));
        Assert.Equal("Animation/1/HeroController_Mount_0002", Hero.Animator.Controller.Name);
        Assert.False(Hero.Need("Shadow").Active);
        Assert.Equal(CameraControl.PositionOffsetOrigin.Y + 10, ground.Camera.PositionOffset.Y);
        Hero.Running = true;
        Assert.True(Hero.Vehicle.Get<Animator>().GetBool("run"));

        Hero.UpdateFlying(true, false, true);
        Hero.UpdateFlying(false, false, true);
        ground.Frame();
        Assert.Equal((Hero.Skin, true), (body.Parent, body.IsActiveInTree));
        Assert.True(Hero.Vehicle == null);
        Assert.Equal(("Animation/1/HeroController_Default", false, true), (Hero.Animator.Controller.Name, Hero.Animator.GetBool("ride"), Hero.Need("Shadow").Active));
        Assert.Equal(["start True", "end True", "start True", "end True", "start False", "end False"], lifts);
    }

    [Fact]
    public void A_hero_rises_in_two_seconds_and_flies_on_up_there()
    {
        Hero.UpdateFlying(true, true, true);
        ground.Frame(60);
        Assert.Equal(PlayGround.FlightHeight / 2, Hero.Position.Y, 1f);
        Assert.True(Hero.IsInFlyingLiftSequence);
        ground.Frame(61);
        Assert.Equal((PlayGround.FlightHeight, false), (Hero.Position.Y, Hero.IsInFlyingLiftSequence));
        Assert.True(Hero.SetDestination(new(3, PlayGround.FlightHeight, 0)));
        ground.Control.Enabled = false;
        ground.Frame(90);
        Assert.Equal(new(3, PlayGround.FlightHeight, 0), Hero.Position);

        Hero.UpdateFlying(false, true, false);
        ground.Frame(122);
        Assert.Equal(new(3, 0, 0), Hero.Position);
        Assert.Equal(CameraControl.PositionOffsetOrigin, ground.Camera.PositionOffset);
    }

    [Fact]
    public void Others_fly_on_their_own_mounts()
    {
        Config.SelectedPlayCharacter.MountTierId = 2;
        Hero.IsOwn = false;
        Hero.Dresser.SetBroom(false, 3);
        Assert.True(Hero.SetMount(true));
        Assert.Equal("Mount_Tier03(Clone)", Hero.Vehicle.Name);
    }

    [Fact]
    public void Without_a_mount_there_is_none_to_sit_on()
    {
        Assert.False(Hero.SetMount(true));
        Assert.False(Hero.Animator.GetBool("ride"));
    }

    // --- Size ---

    [Theory]
    [InlineData(3, false)]
    [InlineData(11, true)]
    public void Heroes_of_advanced_classes_are_larger(int heroClass, bool isLarger)
    {
        Hero.AdvanceCharacterScale(heroClass);
        Assert.Equal(isLarger ? Config.DefaultCharacterList.Get(heroClass).ViewScale : 1, Hero.Object.LocalScale.X);
    }
}
