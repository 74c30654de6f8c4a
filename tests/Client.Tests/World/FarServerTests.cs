using System.Numerics;
using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The world as it is told by a server on another continent.</summary>
public sealed class FarServerTests
{
    const double Delay = 0.25;

    /// <param name="strikesOn">then the next blow is under way when the news of the last one comes.</param>
    [Theory]
    [InlineData(1, 1.2f, false, Delay), InlineData(1, 1.2f, true, 0.4)]
    [InlineData(2, 6, false, Delay), InlineData(2, 6, true, 0.4)]
    [InlineData(3, 6, false, Delay), InlineData(3, 6, true, 0.4)]
    public void A_monster_falls_as_soon_as_its_death_is_known(int classId, float distance, bool strikesOn, double delay)
    {
        using var game = Hunt.Begin(Hunt.Harmless, classId, delay: delay);
        var monster = game.Meet(distance);
        var creature = game.Realm.World.Continents[game.Saved.ContinentId].Creatures.Single(being => being.Record.instanceId == monster.InstanceId);
        creature.Record.hp = strikesOn ? 200 : 1;
        var control = PlayedGame.Player.Control;
        control.OnAttackEvent();
        Until(() => !creature.IsAlive, 5);
        Until(() => monster.Object.Tag == "Dead", (float)delay + 0.1f);

        void Until(Func<bool> reached, float seconds) => game.Until(() =>
        {
            if (strikesOn && !control.ActsByHand) control.OnAttackEvent();
            return reached();
        }, seconds);
    }

    [Fact]
    public void What_comes_near_in_the_old_place_does_not_stand_in_the_new_one()
    {
        const float outOfSight = 45;
        using var game = Hunt.Begin(Hunt.Harmless, delay: Delay);
        var herd = PlayedGame.Player.Position;
        game.StepTo(herd + outOfSight * Vector3.UnitX);
        game.Seconds(2);
        game.StepTo(herd);
        game.TravelTo(Continents.Town);
        Assert.Empty(PlayedGame.Scene.MonsterDataManager);
    }

    [Fact]
    public void What_is_answered_about_a_mineral_is_not_taken_for_the_next()
    {
        using var game = Veteran(delay: Delay);
        // Another mine has a crater of the same number, with something else in it.
        Config.RedevevMine.RedevevMineMineralArrangeList.Insert(0, new(new() { mineId = 99, arrangeId = 1, mineralId = 2 }));
        game.Visit(Venture.Mine);
        PlayedGame.Player.Control.StopAuto(false);
        var craters = RedevevMineController.Inst.CraterObject;
        var first = craters[1];
        var second = craters.Values.Where(crater => crater != first).MinBy(crater => Vector3.Distance(crater.Object.Position, first.Object.Position));
        int left = Config.GameConfig.RedevevMineMiningCount;

        GoUpTo(first);
        Collect(first);
        Collect(second);
        game.Until(() => PlayedGame.Player.IsCollecting, 10);
        Assert.InRange(DistanceTo(second.Object.Position), 0, second.Kind.MiningRange);
        game.Until(() => !PlayedGame.Player.IsCollecting);
        GoUpTo(first);
        Collect(first);
        game.Until(() => !second.HasMineral, 1);
        Assert.True(first.HasMineral);
        game.Until(() => !first.HasMineral);
        Assert.Equal(left - 2, Config.GameConfig.RedevevMineMiningCount);
        game.AssertAlike();

        void GoUpTo(Crater crater) => game.StepTo(crater.Object.Position - 2 * Vector3.UnitZ);
        static void Collect(Crater crater) => PlayedGame.Player.CollectSmoke(crater.Object, crater.ArrangeId, crater.InstanceId);
    }
}
