using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class GatheringTests : IDisposable
{
    const int Crater = 1, Turtle = 2002;

    readonly PlayedGame game = new((_, hero) =>
    {
        (hero.Of<StoryProgress>().QuestId, hero.MountTier) = (Quests.Story.Length, 1);
        hero.SendOut(hero.TakeInPet(Turtle));
    });

    readonly RedevevMineMineral vein;
    readonly long gold;

    /// <summary>The hero stands in a mine that is nothing but a floor.</summary>
    public GatheringTests()
    {
        game.App.Scenes.Define("Mine", scene =>
        {
            Navigation.Add(scene, PlayGround.Storey(NavigationAreas.Walkable, 0));
            new SceneObject("View").Add<RedevevMineView>();
        });
        Ui.Run(Ui.SceneChanger.LoadScene, "Mine");
        game.Until(() => RedevevMineController.Inst != null && Player != null && Player.Pet != null && Ui.IsMovable);
        (vein, gold) = (RedevevMineController.Inst.CraterObject[Crater].Kind, Running.Hero.OwnGold);
    }

    static CPlayerObject Player => PlayedGame.Player;
    static PlayerControl Control => Player.Control;

    (long Shown, long Kept) Gained => (Running.Hero.OwnGold - gold, game.Saved.Self.ownGold - gold);

    static SceneObject CraterAt(float distance) => new("Crater") { Position = Player.Position + new Vector3(distance, 0, 0) };

    [Fact]
    public void A_rider_goes_up_to_the_smoke_gets_off_collects_and_is_paid()
    {
        FillPools("effect_common");
        Ui.PetRideButton.RidePet();
        game.Until(() => Player.Pet is { IsRiding: true }, 1);
        Assert.False(Player.Tool.Object.Active);

        var crater = CraterAt(12);
        Player.CollectSmoke(crater, Crater, Crater);
        game.Until(() => Player.IsCollecting, 5);
        Assert.Equal(vein.MiningRange - 1, Vector3.Distance(Player.Position, crater.Position), 0.2);
        Assert.True(!Running.Hero.IsRiding && Player.Tool.Object.Active);
        Assert.Equal(RideResult.Gathering, Control.StartRidePet());

        game.Seconds(vein.MiningDuration + 0.8f);
        Assert.Equal((0, 0), Gained);
        game.Until(() => Gained == (vein.OwnGold, vein.OwnGold), 1);
        Assert.Equal(["Collector_cast02"], Player.LastingEffects.Keys);
        Assert.False(Player.IsCollecting || Control.Doing.Collects);
    }

    [Fact]
    public void Collecting_that_is_broken_off_brings_nothing_and_the_dead_collect_nothing()
    {
        Player.CollectSmoke(CraterAt(2), Crater, Crater);
        game.Seconds(vein.MiningDuration + 0.5f);
        Assert.True(Player.IsCollecting);
        Player.UserStopCollectSmoke();
        Player.Object.Tag = "Dead";
        Player.CollectSmoke(CraterAt(2), Crater, Crater);
        game.Seconds(2);
        Assert.False(Player.IsCollecting);
        Assert.Equal((0, 0), Gained);
    }

    [Fact]
    public void Whoever_is_on_his_way_to_a_mineral_that_somebody_else_gets_stops_there()
    {
        const int other = 77;
        var mine = RedevevMineController.Inst;
        Player.CollectSmoke(CraterAt(12), Crater, Crater);
        game.Seconds(0.5f);
        mine.ReceiveRedevevMineMiningStartEvent(new() { accountHeroId = other, mineralInstanceId = Crater });
        mine.ReceiveRedevevMineMiningCompleteEvent(new() { accountHeroId = other });
        var here = Player.Position;
        game.Seconds(1);
        Assert.Equal((here, false), (Player.Position, Player.Running));
    }

    [Fact]
    public void Whoever_taps_another_mineral_before_the_answer_goes_there()
    {
        var craters = RedevevMineController.Inst.CraterObject.Values.Where(crater => crater.HasMineral && crater.Kind == vein).Take(2).ToArray();
        (craters[0].Object.Position, craters[1].Object.Position) = (Player.Position + new Vector3(2, 0, 0), Player.Position + new Vector3(12, 0, 0));
        foreach (var crater in craters) Player.CollectSmoke(crater.Object, crater.ArrangeId, crater.InstanceId);
        game.Until(() => Gained.Shown > 0);
        Assert.Equal((true, false), (craters[0].HasMineral, craters[1].HasMineral));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Digging_is_reported_when_its_time_is_over_unless_it_is_stopped(bool isStopped)
    {
        RedevevMineController.Inst.SendRedevevMineMiningStart(Crater, Crater);
        Player.DigMineral(CraterAt(2), vein.MineralId, Crater);
        game.Settle();
        // The server's answer has begun a collection; this hero digs instead.
        Player.IsCollecting = false;
        Control.StartDig();
        game.Seconds(vein.MiningDuration);
        Assert.True(Player.IsDigging);
        if (isStopped) Control.StopAuto(false);
        game.Seconds(1.2f);
        Assert.False(Player.IsDigging);
        game.Settle();
        Assert.Equal(isStopped ? 0 : vein.OwnGold, Gained.Kept);
    }

    [Fact]
    public void The_way_to_a_flight_mission_leads_out_of_the_mine_first()
    {
        Ui.EnterFlightDungeon(Continents.Tomb);
        Assert.Equal(Continents.Tomb, Running.Hero.PlaceId);
        game.UntilIn(Continents.Town);
    }

    [Fact]
    public void The_way_to_town_leads_out_of_the_mine()
    {
        Ui.DeathPanel.GoToTown(false);
        game.UntilIn(Continents.Town);
    }

    public void Dispose() => game.Dispose();
}
