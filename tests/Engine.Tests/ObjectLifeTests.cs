/*
 * Pins down the order in which behaviours wake, are shown, start, have frames, are hidden and end.
 * Teller behaviours report each callback to the Stage, which joins the reports into one text. A
 * reaction set with When runs once, in the middle of the report it waits for, so a test can act
 * from inside a callback. Told returns the text and empties it, and is also called alone to drop
 * reports that don't matter.
 */
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class ObjectLifeTests
{
    /// <summary>
    /// Each name leads to a script and the text it must produce. To add a case, add an entry; the
    /// theory below picks it up by its name.
    /// </summary>
    static readonly Dictionary<string, (Action<Stage> Play, string Told)> Lives = new()
    {
        ["a copy wakes inside the call, parents first; starts come with the next frame"] = (s =>
        {
            var template = SceneObject.NewTemplate("a");
            template.Add<Teller>();
            new SceneObject("b", template).Add<Teller>();
            // When the parent wakes, the child already exists and can be found, though it has not
            // woken itself.
            s.When("a wakes", () => s.Tell(SceneObject.Named("b") != null ? "b is there" : "b is missing"));
            template.Copy();
            s.Tell("next line");
            s.Frame();
        }, "a wakes, b is there, a shown, b wakes, b shown, next line, a starts, b starts, a frame, b frame"),

        ["what began hidden wakes when it is first shown, and only then"] = (s =>
        {
            var a = s.Teller("a", active: false);
            s.Frame();
            a.Active = true;
            s.Tell("next line");
            a.Active = false;
            a.Active = true;
            s.Frame();
        }, "a wakes, a shown, next line, a hidden, a shown, a starts, a frame"),

        ["a parent that hides its child while waking keeps it asleep"] = (s =>
        {
            var template = SceneObject.NewTemplate("a");
            template.Add<Teller>();
            var b = new SceneObject("b", template);
            b.Add<Teller>();
            // The copy's child is hidden before its turn to wake has come, so it reports nothing
            // until it is shown after the frame.
            s.When("a wakes", () => SceneObject.Named("a(Clone)").Need("b").Active = false);
            var copy = template.Copy();
            s.Frame();
            copy.Need("b").Active = true;
        }, "a wakes, a shown, a starts, a frame, b wakes, b shown"),

        ["a part that is added while its object wakes wakes once"] = (s =>
        {
            var a = new SceneObject("a");
            // The reaction is used up by the first wake, so the second Teller doesn't add a third.
            s.When("a wakes", () => a.Add<Teller>());
            a.Add<Teller>();
            s.Frame();
        }, "a wakes, a wakes, a shown, a shown, a starts, a starts, a frame, a frame"),

        ["an object that hides itself while waking gets no start until it is shown"] = (s =>
        {
            var a = new SceneObject("a");
            // Hidden before it was ever reported as shown, so there is no "a hidden" either; the
            // first frame passes in silence.
            s.When("a wakes", () => a.Active = false);
            a.Add<Teller>();
            s.Frame();
            a.Active = true;
            s.Frame();
        }, "a wakes, a shown, a starts, a frame"),

        ["a disabled behaviour wakes, but starts when it is enabled"] = (s =>
        {
            var template = SceneObject.NewTemplate("a");
            template.Add<Teller>().Enabled = false;
            var a = template.Copy().Get<Teller>();
            s.Frame();
            a.Enabled = true;
            s.Frame();
            a.Enabled = false;
            s.Frame();
        }, "a wakes, a shown, a starts, a frame, a hidden"),

        ["who comes in a frame callback starts before its own first frame"] = (s =>
        {
            s.Teller("a");
            // With two frames played, a has two and b only one: b comes while the first is under
            // way and has to wait for the next.
            s.When("a frame", () => s.Teller("b"));
            s.Frame(2);
        }, "a wakes, a shown, a starts, a frame, b wakes, b shown, b starts, a frame, b frame"),

        ["destroyed: gone at once, told at the end of the frame, with all below"] = (s =>
        {
            var a = s.Teller("a");
            s.Teller("b", a);
            s.Frame();
            s.Told();
            s.When("a frame", () =>
            {
                a.Destroy();
                // The second call changes nothing; "a hidden" and "a ends" still come once.
                a.Destroy();
                s.Tell(a == null && a.Get<Teller>() == null && SceneObject.Named("b") == null ? "gone" : "still here");
            });
            s.Frame(2);
        }, "a frame, gone, a hidden, a ends, b hidden, b ends"),

        ["last callbacks may destroy and make more"] = (s =>
        {
            var a = s.Teller("a");
            var b = s.Teller("b");
            // b is destroyed during the closing callbacks and still ends in the same frame. c and
            // d are made under an object that is already destroyed, so they never report anything.
            s.When("a ends", () => { b.Destroy(); s.Teller("c", a); new SceneObject("d", a).Add<Teller>(); });
            a.Destroy();
            s.Frame();
        }, "a wakes, a shown, b wakes, b shown, b starts, b frame, a hidden, a ends, b hidden, b ends"),

        ["one part is destroyed, its object and the other part stay"] = (s =>
        {
            var a = s.Teller("a");
            a.Get<Teller>().Destroy();
            // The part is out of the object's list at once, but its last callbacks wait for the
            // end of the frame.
            s.Tell(a.Get<Teller>() == null && a.Components.Count == 0 ? "gone" : "still here");
            s.Frame();
            a.Add<Teller>();
            s.Frame();
        }, "a wakes, a shown, gone, a hidden, a ends, a wakes, a shown, a starts, a frame"),

        ["an error ends one callback alone and is logged with its trace"] = (s =>
        {
            s.Teller("a");
            s.Teller("b");
            s.When("a frame", () => throw new InvalidOperationException("oops"));
            s.Frame(2);
            s.Tell(s.Logged.Count == 1 && s.Logged[0].StartsWith("Teller.Frame of 'a'") && s.Logged[0].Contains("   at ") ? "logged" : "not logged");
        }, "a wakes, a shown, b wakes, b shown, a starts, b starts, a frame, b frame, a frame, b frame, logged"),

        ["after some game seconds, and all children"] = (s =>
        {
            var a = s.Teller("a");
            s.Teller("b", a);
            s.Teller("c", a);
            // Set to two frames' worth of game time, so a still has both frames and ends with the
            // second, while its children end with the first.
            a.Destroy(afterSeconds: 2 / 64f);
            s.Told();
            a.DestroyChildren();
            s.Tell($"{a.ChildCount} children");
            s.Frame();
            s.Frame();
        }, "0 children, a starts, a frame, b hidden, b ends, c hidden, c ends, a frame, a hidden, a ends"),
    };

    /// <summary>
    /// Only the names are handed to the theory, so each life shows as a test of its own and its
    /// script is looked up when it runs.
    /// </summary>
    public static TheoryData<string> LifeNames => Cases.Names(Lives);

    [Theory, MemberData(nameof(LifeNames))]
    public void Callbacks_come_in_order(string name)
    {
        using var stage = new Stage();
        Lives[name].Play(stage);
        Assert.Equal(Lives[name].Told, stage.Told());
    }

    [FrameOrder(-10)] sealed class Early : Teller;
    [FrameOrder(5)] sealed class Late : Teller;

    sealed class Everything : Teller
    {
        protected override void LateFrame() => Tell("late frame");
        /// <summary>
        /// Tells the frame length because it differs by callback: 0.02 inside a physics step, the
        /// full 0.03125 in a frame.
        /// </summary>
        protected override void PhysicsStep() => Tell($"step {Clock.FrameLength}");
        protected override void Frame() => Tell($"frame {Clock.FrameLength}");

        public IEnumerator<Wait> Steps()
        {
            yield return Wait.PhysicsStep;
            Tell($"routine after step {Clock.FrameLength}");
            while (true)
            {
                yield return Wait.EndOfFrame;
                Tell("end");
                yield return default;
                Tell("routine");
            }
        }
    }

    [Fact]
    public void A_frame_has_one_order()
    {
        using var stage = new Stage();
        foreach (var phase in Enum.GetValues<Phase>()) stage.App.Each(phase, () => stage.Tell(phase.ToString()));
        var all = new SceneObject("x").Add<Everything>();
        all.Run(all.Steps);
        // Two frames go first so that x has started and its routine is past the physics step and
        // inside its loop; the measured frame then shows only the steady order.
        stage.Frame(2, 0.03125f);
        stage.Told();
        // The Teller is made right here, while only its Destroy waits for "Draw". That is why "y
        // wakes, y shown" stands before "Input".
        stage.When("Draw", stage.Teller("y").Destroy);
        stage.When("Input", () => stage.Teller("z"));
        // Made after the starts of this frame have been given out, w still gets its own start
        // before the frame callbacks and so takes part in them.
        stage.When("Physics", () => stage.Teller("w"));
        stage.Frame(seconds: 0.03125f);
        Assert.Equal("y wakes, y shown, Input, z wakes, z shown, y starts, z starts, x step 0.02, Physics, w wakes, w shown, w starts, " +
            "x frame 0.03125, y frame, z frame, w frame, x routine, Navigation, Animation, x late frame, Layout, Draw, x end, y hidden, y ends", stage.Told());
    }

    [Fact]
    public void Lower_orders_have_their_frames_first_also_when_they_join_in_the_middle()
    {
        using var stage = new Stage();
        // The objects are made in the reverse of their expected order, so the order of making
        // can't explain the result.
        new SceneObject("late").Add<Late>();
        new SceneObject("usual").Add<Teller>();
        var early = new SceneObject("early").Add<Early>();
        stage.Frame();
        early.Enabled = false;
        stage.Frame();
        stage.Told();
        // Enabled after its turn has passed, early is shown at once but has no frame until the
        // next round, where it comes before usual again.
        stage.When("usual frame", () => early.Enabled = true);
        stage.Frame(2);
        Assert.Equal("usual frame, early shown, late frame, early frame, usual frame, late frame", stage.Told());
    }
}
