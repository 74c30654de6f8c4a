/*
 * Plays the client against a local realm to check how a pet follows its hero, carries him, hides
 * and loads. Most tests begin with With, which gives the hero a pet, sends it out and waits for
 * its object; Toggle then presses the ride button and lets the answer and the model arrive. Scene,
 * Player and Pet are looked up at each use, because the pet's object can go or be replaced in the
 * middle of a test.
 */
using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public class PetTests
{
    const string RideButton = "PanelMenuBottom/Default/ButtonMenuPetRide";
    const int Fox = 2001, Turtle = 2002;

    static InGameController Scene => PlayedGame.Scene;
    static CPlayerObject Player => PlayedGame.Player;
    static CPetObject Pet => Player.Pet;
    /// <summary>
    /// Riding is judged by where the body hangs, not by a flag: it has to be a child of the pet's
    /// ride position. Without a pet the answer is false.
    /// </summary>
    static bool SitsOnPet => Pet != null && Player.Body.Parent == Pet.RidePositionTransform;

    /// <summary>
    /// The hero is prepared in the realm through the callback. The wait at the end lets callers
    /// read Pet at once, without a null check of their own.
    /// </summary>
    static PlayedGame With(int petId, double? delay = null)
    {
        var game = new PlayedGame((_, hero) =>
        {
            hero.Of<StoryProgress>().QuestId = 17;
            hero.SendOut(hero.TakeInPet(petId));
        }, delay: delay);
        game.Until(() => Pet != null);
        return game;
    }

    /// <summary>
    /// The same button gets on and off, so a second call undoes the first, and a test has to keep
    /// count of which it is.
    /// </summary>
    static void Toggle(PlayedGame game)
    {
        Press(RideButton);
        game.Settle();
        game.Seconds(0.1f); // the pet is made
    }

    [Fact]
    public void A_pet_waits_while_its_hero_is_near_and_hurries_when_he_is_far()
    {
        using var game = With(Fox);
        Assert.Equal($"{Scene.PlayerId}_Pet2001", Pet.Name);
        var stands = Pet.Position;
        game.StepTo(stands + new Vector3(3, 0, 0));
        game.Seconds(1);
        // The comparison is exact: with the hero 3 m away the pet may not drift at all.
        Assert.Equal(stands, Pet.Position);

        game.StepTo(stands + new Vector3(0, 0, -25));
        game.Seconds(2);
        // Measured while the pet is still catching up. Four seconds later it has to be close
        // again, but not on top of him.
        Assert.True(Pet.NavAgent.Speed > Player.NavAgentMoveSpeed + 1);
        game.Seconds(4);
        Assert.InRange(Vector3.Distance(Pet.Position, Player.Position), 2, 3.5f);

        Toggle(game);
        Assert.Equal([Say("A31_TXT_035")], Toasts);
    }

    [Fact]
    public void The_feet_of_a_running_pet_rest_on_the_ground()
    {
        using var game = With(Fox);
        game.StepTo(Pet.Position + new Vector3(0, 0, -30));
        game.Seconds(1.5f);
        var foot = Pet.Object.FindDeep("Foot_L");
        // A planted foot stands still in the world while the body moves on. Of 60 frames the ten
        // with the lowest foot, measured from the pet's own position, count as planted; their mean
        // speed is the sliding. At a pet speed of 10 m/s it has to stay below 4.
        List<(float Height, float Speed)> steps = [];
        for (int frame = 0; frame < 60; frame++)
        {
            var before = foot.Position;
            game.Frame();
            steps.Add((foot.Position.Y - Pet.Position.Y, Vector3.Distance(foot.Position, before) / Clock.FrameLength));
        }
        float sliding = steps.OrderBy(step => step.Height).Take(10).Average(step => step.Speed);
        Assert.True(sliding < 0.4f * Pet.NavAgent.Speed, $"They slide at {sliding:0.0} m/s of {Pet.NavAgent.Speed:0.0}");
    }

    [Fact]
    public void Who_rides_into_a_dungeon_stands_there_on_foot_and_may_get_on()
    {
        using var game = PlayedGame.Veteran((_, hero) => hero.SendOut(hero.TakeInPet(Turtle)));
        game.Until(() => Pet != null);
        Toggle(game);
        game.Until(() => Running.Hero.IsRiding);
        Assert.Equal("Get off", TextOf(RideButton + "/Text"));
        game.Enter(Venture.GoldDungeon);
        // The button's text has to change back together with the state, or it would offer to get
        // off a pet that he no longer rides.
        Assert.Equal((false, "Ride"), (Running.Hero.IsRiding, TextOf(RideButton + "/Text")));
    }

    [Fact]
    public void A_hero_rides_faster_also_in_the_next_place_and_gets_off()
    {
        using var game = With(Turtle);
        var hero = Running.Hero;
        // Read before the ride, since afterwards Pet shows the larger scale.
        float following = Pet.Object.WorldScale.Y;
        Toggle(game);
        Assert.True(SitsOnPet);
        Assert.True(Pet.Object.WorldScale.Y > following * 1.1f, "it grows to carry him");
        Assert.Equal((Gait.Riding, Say("A02_BTN_062")), (game.Saved.Gait, TextOf(RideButton + "/Text")));
        Assert.True(Player.NavAgentMoveSpeed > hero.TotalMoveSpeed);
        Player.Running = true;
        Assert.True(Pet.Get<Animator>().GetBool("run"));

        game.TravelTo(1);
        game.Until(() => SitsOnPet, 1);
        Assert.Equal(hero.RidePetMoveSpeed, Player.NavAgentMoveSpeed);
        // His body doesn't go with a pet that is made anew under him.
        Player.UpdateParticipatePet();
        game.Until(() => SitsOnPet, 1);

        Toggle(game);
        // Getting off leaves the pet in the scene as a follower, in contrast to the hidden pet of
        // the next test.
        Assert.True(Pet != null && !SitsOnPet && Player.Body.IsActiveInTree);
        Assert.Equal((Gait.OnFoot, hero.TotalMoveSpeed), (game.Saved.Gait, Player.NavAgentMoveSpeed));
    }

    [Fact]
    public void A_hidden_pet_comes_only_for_the_ride()
    {
        using var game = With(Turtle);
        game.App.Preferences.Set(PreferenceKeys.NotLoadingMyPetId, 1);
        // Storing the preference isn't enough here: this call applies it to the pet that is
        // already out, which is gone without another frame.
        Scene.UpdateNotLoadingMyPet(true);
        Assert.True(Pet == null);
        Toggle(game);
        Assert.True(SitsOnPet && !Player.Control.IsRidingSequence);
        Toggle(game);
        // The body hung on the pet that is now removed, so it has to be released and active again.
        Assert.True(Pet == null && Player.Body.IsActiveInTree);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_ride_that_is_refused_or_has_no_model_leaves_the_button_working(bool isRefused)
    {
        using var game = With(Turtle);
        game.App.Preferences.Set(PreferenceKeys.NotLoadingMyPetId, 1);
        // The saved hero is set flying behind the client's back: the client still sends the ride,
        // and it is turned down. In the other case the pets' bundle is unloaded; its keys are
        // copied first, so that unloading may change the list they came from.
        if (isRefused) (game.Saved.MountTier, game.Saved.Gait) = (1, Gait.Flying);
        else
            foreach (var (url, version) in Config.AssetBundleRefList.Where(open => open.Value == Config.GetAssetBundleFromDic("pets"))
                .Select(open => open.Key).ToArray()) Config.Unload(url, version);
        Toggle(game);
        // A riding sequence that stayed open after the failure would block the next press.
        Assert.False(SitsOnPet || Player.Control.IsRidingSequence);
        Assert.Equal(isRefused, Toasts.Contains(Say("A31_TXT_030")));
    }

    [Fact]
    public void Of_several_loads_the_last_one_wins()
    {
        using var game = With(Turtle);
        Player.UpdateParticipatePet();
        Player.Record.ParticipatePetId = Fox;
        Player.UpdateParticipatePet();
        game.Frame(10);
        // The underscore in the prefix keeps other owners out: for player 7, "7_" doesn't match
        // "70_Pet2001".
        Assert.Equal([$"{Scene.PlayerId}_Pet2001"], SceneObject.All<CPetObject>().Select(pet => pet.Name).Where(name => name.StartsWith($"{Scene.PlayerId}_")));
    }

    [Fact]
    public void Others_are_seen_to_get_off_and_on_and_every_pet_of_the_game_has_its_figure()
    {
        using var game = With(Fox);
        // The rider has to be in sight of the client as well, or there would be no object to
        // watch.
        var rider = game.Realm.World.Residents.First(person => person.Hero.Gait == Gait.Riding && Scene.FindHero(person.Hero.Id) != null);
        var seen = Scene.FindHero(rider.Hero.Id);
        game.Until(() => seen.Pet is { IsRiding: true }, 1);
        float riding = seen.NavAgentMoveSpeed;
        rider.GoOver(Gait.OnFoot);
        game.Until(() => !seen.Pet.IsRiding && seen.NavAgentMoveSpeed < riding, 1);
        rider.GoOver(Gait.Riding);
        game.Until(() => seen.Pet.IsRiding && seen.NavAgentMoveSpeed == riding, 1);

        foreach (var kind in Config.PetList)
        {
            Player.CreatePet(kind.PetId);
            // A pet that can't be ridden may lack the ride position, but it still needs an object,
            // or reading the position fails.
            Assert.True(Pet.RidePositionTransform != null || !kind.Ridable, kind.Name);
        }
    }

    [Fact]
    public void Five_rides_in_four_seconds_are_too_many_for_a_pet()
    {
        using var game = With(Turtle, delay: 0.05);
        // Presses 1, 3, 5 and 7 get on and the others get off, so eight presses make four rides.
        // The ninth is the fifth ride.
        for (int press = 0; press < 8; press++) Toggle(game);
        Assert.Empty(Toasts);
        Toggle(game);
        Assert.Equal([Say("EASTER_DESC_0001")], Toasts);
    }
}
