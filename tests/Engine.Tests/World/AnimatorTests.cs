using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed partial class AnimatorTests : IDisposable
{
    const string Clips = """
        set test
        clip idle 1 loop
          at 0 rest
          event 0.25 Step
        clip hit 0.4
          at 0 rest
          at 0.2 rest
            arm -90
          event 0.1 Hit 3
          event 0.2 Cast 7_1
          event 0.2 Hit 4
          event 0.4 Over
        clip bow 0.4
          at 0 rest
          at 0.4 rest
            arm 0 0 40  move 0 1 0
        clip open 0.4
          value Frame Lamp.Speed  0 1  0.4 5
          active Frame/Badge  0 no  0.2 yes
        """;

    const string Animators = """
        animator hero
          clips test
          bool run dead
          int weapon
          float speed 1
          trigger attack1
          layer Base
            any
              to dead when dead
            state idle clip idle tag Idle
              to attack0 when attack1 blend 0.05
            state attack0 clip hit,bow by weapon tag attack speed speed hook Diary
              to attack1 when attack1 after 0.5
              to idle after 1
            state attack1 clip hit tag attack hook Diary
              to attack1 when attack1 after 1 again
              to idle after 1
            state dead clip bow tag Dead
        animator rider like hero
          bool ride
        animator window
          clips test
          layer Base
            state closed
            state open clip open
        """;

    readonly App app = new();
    readonly AnimationReader reader = new(_ => null);
    readonly List<string> told = [];
    readonly SceneObject body, arm;
    readonly Animator animator;

    public AnimatorTests()
    {
        reader.Add("clips", Clips);
        reader.Add("animators", Animators);
        app.Part<StateHooks>().Add<Diary>();
        body = new SceneObject("body");
        arm = new SceneObject("arm", new SceneObject("chest", body)) { LocalPosition = new(1, 0, 0) };
        body.Add<Listener>().Told = told;
        animator = body.Add<Animator>();
        animator.Controller = reader.Controller("hero");
        app.Frame(0.01f);
    }

    public void Dispose() => app.Dispose();

    sealed class Diary : StateHook
    {
        public override void Enter(Animator animator, AnimatorState state, int layer) =>
            animator.Get<Listener>().Told.Add($"in {state.Name}, now {animator.State(layer).Name}");
        public override void Exit(Animator animator, AnimatorState state, int layer) =>
            animator.Get<Listener>().Told.Add($"out {state.Name}, now {animator.State(layer).Name}");
    }

    sealed class Listener : Behaviour
    {
        public List<string> Told;
        void Step() => Told.Add("step");
        void Hit(int number) => Told.Add($"hit {number}");
        void Cast(string skill) => Told.Add($"cast {skill}");
        void Over() => Told.Add("over");
    }

    [Fact]
    public void One_long_frame_makes_all_calls_and_changes_in_order()
    {
        animator.Fire("attack1");
        app.Frame(0.33f);
        app.Frame(0.33f);
        Assert.Equal(["in attack0, now attack0", "hit 3", "cast 7_1", "hit 4", "over", "out attack0, now idle", "step"], told);
        Assert.Equal(0.26f, animator.State().Part, 3);
    }

    [Fact]
    public void A_trigger_waits_for_the_transition_that_uses_it_and_a_state_can_follow_itself()
    {
        animator.Fire("attack1");
        app.Frame(0.01f);
        Assert.Equal(("attack0", "attack"), (animator.State().Name, animator.State().Tag));
        Assert.False(animator.GetBool("attack1"));

        animator.Fire("attack1");
        app.Frame(0.1f);
        Assert.Equal("attack0", animator.State().Name);
        app.Frame(0.1f);
        Assert.Equal("attack1", animator.State().Name);
        animator.Fire("attack1");
        told.Clear();
        for (int i = 0; i < 4; i++) app.Frame(0.1f);
        Assert.Equal(["hit 3", "cast 7_1", "hit 4", "over", "out attack1, now attack1", "in attack1, now attack1"], told);

        animator.Fire("attack1");
        animator.ResetTriggers();
        animator.Set("dead", true);
        animator.Fire("noSuchParameter");
        app.Frame(0.33f);
        app.Frame(0.33f);
        Assert.Equal(("dead", 1f), (animator.State().Name, animator.State().Part));
    }

    [Fact]
    public void Bones_move_against_their_rest_and_answer_within_a_few_frames()
    {
        animator.Fire("attack1");
        for (int i = 0; i < 12; i++) app.Frame(1 / 60f);
        Assert.Equal(270, arm.LocalAngles.X, 0);
        Assert.Equal(new(1, 0, 0), arm.LocalPosition);

        // Somewhere else in the tree a bone goes on moving.
        arm.SetParent(new SceneObject("saddle"));
        animator.Set("dead", true);
        for (int i = 0; i < 40; i++) app.Frame(1 / 60f);
        Assert.Equal(40, arm.LocalAngles.Z, 1);
        Assert.Equal(1, arm.LocalPosition.Y, 3);
    }

    [Fact]
    public void Another_controller_leaves_the_state_and_keeps_equal_parameters()
    {
        animator.Set("weapon", 2);
        animator.Fire("attack1");
        app.Frame(0.01f);
        animator.Controller = reader.Controller("rider");
        app.Frame(0.01f);
        Assert.Equal(["in attack0, now attack0", "out attack0, now attack0"], told);
        Assert.Equal((2, "idle", 1f), (animator.GetInt("weapon"), animator.State().Name, animator.GetFloat("speed")));
        Assert.Contains(animator.Parameters, p => p == new AnimatorParameter("ride", ParameterKind.Bool, 0));
    }

    public sealed partial class Lamp : Behaviour
    {
        [Setting] public float Speed { get; set; }
    }

    [Fact]
    public void Works_on_windows_starts_when_shown_and_leaves_the_end_when_switched_off()
    {
        var window = new SceneObject("window") { Active = false };
        var frame = new SceneObject("Frame", window);
        var badge = new SceneObject("Badge", frame);
        var lamp = frame.Add<Lamp>();
        var moves = window.Add<Animator>();
        moves.Controller = reader.Controller("window");
        Assert.True(moves.Play("open"));
        Assert.False(moves.Play("missing"));
        app.Frame(0.33f);
        window.Active = true;
        app.Frame(0.1f);
        Assert.Equal((0.25f, 2f, false), (moves.State().Part, lamp.Speed, badge.Active));

        moves.Enabled = false;
        Assert.Equal((1f, 5f, true), (moves.State().Part, lamp.Speed, badge.Active));
    }

    [Theory]
    [InlineData("animator a\n  layer Base\n    state x\n      to y when run", "test(4): there is no state 'y'")]
    [InlineData("animator a\n  layer Base\n    state x clip none", "test(3): there is no clip 'none'")]
    [InlineData("set s\nclip c 1\n  at 0 stand", "test(3): there is no pose 'stand'")]
    [InlineData("clip c 1 lop", "test(1): 'clip' doesn't know 'lop'")]
    public void Mistakes_name_their_line(string text, string message)
    {
        var error = Assert.Throws<DescriptionException>(() =>
        {
            var other = new AnimationReader(_ => null);
            other.Add("test", text);
            other.Controller("a");
            foreach (string clip in other.ClipNames) other.Clip(clip);
        });
        Assert.StartsWith(message, error.Message);
    }
}
