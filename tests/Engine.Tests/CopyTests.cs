/*
 * Checks what a copy of a template takes along, and how signals treat listeners that come, go or
 * fail while they sound. Both tests use the small Door behaviour and have the stage write down
 * what is heard, so the expected text shows the order as well as the fact.
 */
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed partial class CopyTests : IDisposable
{
    readonly Stage stage = new();
    public void Dispose() => stage.Dispose();

    partial class Door : Behaviour
    {
        [Setting] public SceneObject handle;
        [Setting] public Door next;
        [Setting] public SceneObject[] keys;
        public readonly Signal<int> Opened = new();
        /// <summary>
        /// Has no Setting mark, so a copy starts with 0 even though the template's door holds 5.
        /// </summary>
        public int knocks;
    }

    [Fact]
    public void References_inside_lead_into_the_copy_and_outer_ones_stay()
    {
        var outside = new SceneObject("outside");
        var template = SceneObject.NewTemplate("house");
        var hidden = new SceneObject("handle", template) { Active = false, Tag = "metal", Layer = 3 };
        var door = template.Add<Door>();
        (door.handle, door.next, door.keys, door.knocks) = (hidden, hidden.Add<Door>(), [outside, hidden, null], 5);
        door.Opened.On(null, _ => stage.Tell("opened"));
        door.Enabled = false;

        var house = template.Copy();
        var copy = house.Get<Door>();
        Assert.Equal(("house(Clone)", "handle"), (house.Name, copy.handle.Name));
        Assert.Same(house.Find("handle"), copy.handle);
        Assert.Same(copy.handle.Get<Door>(), copy.next);
        // Each entry is judged alone: the outer object stays the same, the inner one becomes its
        // counterpart in the copy, and null stays null.
        Assert.Equal([outside, copy.handle, null], copy.keys);
        Assert.Equal((false, "metal", 3, 0, false), (copy.handle.Active, copy.handle.Tag, copy.handle.Layer, copy.knocks, copy.Enabled));
        copy.Opened.Raise(1);
        Assert.Equal("", stage.Told());

        // Later copies follow the changed template, while the house made before keeps its old name
        // and door.
        hidden.Name = "knob";
        hidden.Get<Door>().Destroy();
        Assert.True(SceneObject.Named("house") == null && template.Copy().Get<Door>() is var later && later.next == null && later.Find("knob") != null);
        Assert.NotNull(house.Need("handle").Get<Door>());
    }

    [Fact]
    public void Signals_skip_destroyed_owners_fall_silent_with_their_object_and_bear_changes_while_they_sound()
    {
        var door = new SceneObject("door").Add<Door>();
        var (a, b) = (new SceneObject("a"), new SceneObject("b"));
        Action<int> once = null;
        // Declared as null first, so that the lambda can name itself when it takes itself off.
        once = n =>
        {
            stage.Tell($"once {n}");
            door.Opened.Off(once);
            door.Opened.On(a, _ => stage.Tell("late"));
            b.Destroy();
        };
        door.Opened.On(a, once);
        door.Opened.On(a, _ => throw new InvalidOperationException("oops"));
        door.Opened.On(b, _ => stage.Tell("b"));
        door.Opened.On(a, n => stage.Tell($"last {n}"));
        door.Opened.Raise(1);
        door.Opened.Raise(2);
        // In the first round b is already destroyed and "late" joined too late to be heard. The
        // second has no "once" but does have "late". The failing listener is logged in both and
        // stops nobody after it.
        Assert.Equal("once 1, last 1, last 2, late", stage.Told());
        Assert.Equal(2, stage.Logged.Count);

        door.Object.Destroy();
        door.Opened.Raise(3);
        Assert.Equal("", stage.Told());
    }
}
