/*
 * Tests touch messages between colliders, and rays and overlaps against them. Each case has its
 * own App, and the touch tests advance it by Step, a frame as long as one physics step. Toucher
 * writes down what its object is told, as + or - and the other's name, so that whole lists can be
 * compared, including order and repetitions.
 */
using System.Numerics;
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class PhysicsTests : IDisposable
{
    readonly App app = new();
    public void Dispose() => app.Dispose();

    sealed class Toucher : Behaviour
    {
        public readonly List<string> Told = [];
        protected override void TouchBegan(Collider other) => Told.Add("+" + other.Name);
        protected override void TouchEnded(Collider other) => Told.Add("-" + other.Name);
    }

    (SceneObject, Toucher) NewBody(string name, Vector3 at, bool trigger)
    {
        var o = new SceneObject(name) { Position = at };
        o.Add<CapsuleCollider>().IsTrigger = trigger;
        return (o, o.Add<Toucher>());
    }

    void Step() => app.Frame(Clocks.PhysicsStepLength);

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, true)]   // trigger pairs are told too
    public void Both_partners_hear_who_comes_and_goes_also_when_one_is_moved_onto_the_other(bool heroIsTrigger, bool portalIsTrigger)
    {
        var (hero, heroHears) = NewBody("hero", new(20, 0, 0), heroIsTrigger);
        var (portal, portalHears) = NewBody("portal", Vector3.Zero, portalIsTrigger);
        Step();
        Assert.Empty(heroHears.Told);

        // The portal moves while the hero stands still, yet both must hear of it. The second step
        // shows that a lasting touch isn't told again.
        portal.Position = hero.Position;
        Step();
        Step();
        Assert.Equal(["+portal"], heroHears.Told);
        Assert.Equal(["+hero"], portalHears.Told);

        hero.Destroy();
        Step();
        // The partner who remains must still learn the name of the one destroyed.
        Assert.Equal(["+hero", "-hero"], portalHears.Told);
    }

    [Fact]
    public void Hiding_and_showing_inside_a_trigger_counts_as_going_and_coming()
    {
        var (hero, _) = NewBody("hero", Vector3.Zero, false);
        var (_, hears) = NewBody("zone", Vector3.Zero, true);
        Step();
        hero.Active = false;
        Step();
        hero.Active = true;
        Step();
        Assert.Equal(["+hero", "-hero", "+hero"], hears.Told);
    }

    [Fact]
    public void Rays_find_the_nearest_of_their_layers_and_pass_through_triggers()
    {
        SceneObject Box(string name, float z, int layer, bool trigger = false)
        {
            var o = new SceneObject(name) { Position = new(0, 0, z), Layer = layer, Angles = new(0, 30, 0) };
            o.Add<BoxCollider>().IsTrigger = trigger;
            return o;
        }
        // The far box is made before the near one, so that the order of creation can't pass for
        // the order of distance.
        Box("far", 9, 3);
        Box("near", 5, 3);
        Box("other layer", 3, 4);
        Box("trigger", 2, 3, trigger: true);

        Assert.True(Physics.Ray(Vector3.Zero, Vector3.UnitZ, out var hit, layers: 1 << 3));
        Assert.Equal("near", hit.Object.Name);
        // For sides of 1, the turn by 30 degrees puts the front face 0.5 / cos 30° = 0.58 before
        // the centre, so the hit lies near 4.42.
        Assert.InRange(hit.Distance, 4.2f, 4.6f);
        Assert.Equal(["near", "far"], Physics.RayAll(Vector3.Zero, Vector3.UnitZ, layers: 1 << 3).Select(h => h.Object.Name));
        Assert.False(Physics.Ray(Vector3.Zero, Vector3.UnitZ, out _, length: 1));
        // The sphere spans z 1.9 to 5.1. Unlike a ray it does report the trigger, while the box at
        // 3 is left out by its layer and the one at 9 by its distance.
        Assert.Equal(["near", "trigger"], Physics.Overlap(new(0, 0, 3.5f), 1.6f, 1 << 3).Select(c => c.Name));
    }
}
