using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class RoutineTests
{
    sealed class Runner : Behaviour
    {
        public Action<string> Tell;
        public bool Open;

        /// <summary>One wait is shared by all routines.</summary>
        static readonly Wait TwoFrames = Wait.Seconds(2 / 64f);

        public IEnumerator<Wait> Steps(string name)
        {
            Tell($"{name}1");
            yield return TwoFrames;
            Tell($"{name}2");
            yield return TwoFrames;
            Tell($"{name}3");
        }

        public IEnumerator<Wait> Endless()
        {
            while (true)
            {
                Tell("tick");
                yield return default;
            }
        }

        public IEnumerator<Wait> WaitFor(Wait wait, string name)
        {
            Tell($"{name} waits");
            yield return wait;
            Tell($"{name} goes on");
        }

        public IEnumerator<Wait> StopAllFromInside()
        {
            yield return default;
            StopRoutines();
            Run(Steps("new"));
            Tell("still here");
            yield return default;
            Tell("never");
        }

        public IEnumerator<Wait> Fail()
        {
            yield return default;
            throw new InvalidOperationException("oops");
        }

        public void ByNameOfType(int number) => Tell($"number {number}");
        public static void ByNameOfType(Runner caller) => caller.Tell("static");
        public void ByName(int number) => Tell($"number {number}");
        public IEnumerator<Wait> ByName() => Steps("named");
    }

    /// <summary>What is told, with "|" between the frames of 1/64 s.</summary>
    static readonly Dictionary<string, (Action<Runner> Play, string Told)> Plays = new()
    {
        ["the first step runs inside the call; one wait serves many, in the order of starting"] =
            (r => { r.Run(r.Steps, "a"); r.Run(r.Steps, "b"); r.Tell("next line"); }, "a1 b1 next line||a2 b2||a3 b3|"),
        ["zero seconds are one frame"] = (r => r.Run(r.WaitFor(Wait.Seconds(0), "a")), "a waits|a goes on||||"),
        ["a condition is first tested in the next frame"] =
            (r => { r.Open = true; r.Run(r.WaitFor(Wait.Until(() => r.Open), "a")); r.Tell("next line"); }, "a waits next line|a goes on||||"),
        ["a condition that fails ends its routine"] =
            (r => r.Run(r.WaitFor(Wait.Until(() => throw new InvalidOperationException()), "a")), "a waits|||||"),
        ["another routine, in the moment it ends"] =
            (r => r.Run(r.WaitFor(r.Run(r.Steps, "a"), "b")), "a1 b waits||a2||a3 b goes on|"),
        ["another routine that had ended"] = (r =>
        {
            var done = r.Run(r.WaitFor(default, "a"));
            r.CallLater(() => r.Run(r.WaitFor(done, "b")), 2 / 64f);
        }, "a waits|a goes on|b waits|b goes on||"),
        ["an end of frame that begins in one comes with the next"] = (r =>
        {
            IEnumerator<Wait> Ends()
            {
                yield return Wait.EndOfFrame;
                r.Tell("1");
                yield return Wait.EndOfFrame;
                r.Tell("2");
            }
            r.Run(Ends());
        }, "|1|2|||"),
        ["stopped by its handle"] = (r => { var a = r.Run(r.Steps, "a"); a.Stop(); a.Stop(); r.Tell(a.IsRunning ? "runs" : "ended"); }, "a1 ended|||||"),
        ["stopped by its method, every copy, however it was started"] = (r =>
        {
            r.Run(r.Steps, "a");
            r.Run(r.Steps("b"));
            r.Run(r.WaitFor(default, "c"));
            r.Stop<string>(r.Steps);
        }, "a1 b1 c waits|c goes on||||"),
        ["all stopped from inside: the caller runs on, what it starts lives"] =
            (r => { r.Run(r.Endless); r.Run(r.StopAllFromInside); }, "tick|tick new1 still here||new2||new3"),
        ["an error ends one alone"] = (r => { r.Run(r.Fail); r.Run(r.Steps, "a"); }, "a1||a2||a3|"),
        ["hiding stops routines, not delayed calls"] =
            (r => { r.Run(r.Endless); r.CallLater(() => r.Tell("called"), 1 / 64f); r.Object.Active = false; r.Object.Active = true; }, "tick|called||||"),
        ["a hidden object starts none"] = (r => { r.Object.Active = false; r.Run(r.Endless); }, "|||||"),
        ["the end of the behaviour is theirs"] =
            (r => { r.Run(r.Endless); r.CallLater(() => r.Tell("called"), 1 / 64f); r.Destroy(); r.Run(r.Endless); r.CallLater(() => r.Tell("called"), 0); },
                "tick|||||"),
        ["equal times fire in the order of scheduling, cancelled ones never"] = (r =>
        {
            void A() => r.Tell("a");
            void B() => r.Tell("b");
            r.CallLater(A, 1 / 64f);
            r.CallLater(B, 1 / 64f);
            r.CallLater(A, 1 / 64f);
            r.CallLater(B, 3 / 64f);
            r.CallLater(() => r.CancelCalls(B), 2 / 64f);
        }, "|a b a||||"),
        ["a call that schedules itself comes once a frame"] = (r =>
        {
            void Again() { r.Tell("a"); r.CallLater(Again, 0); }
            r.CallLater(Again, 0);
        }, "|a|a|a|a|a"),
        ["repeated calls keep their rhythm"] = (r => r.CallRepeatedly(() => r.Tell("a"), 1 / 64f, 1.5f / 64), "|a||a|a|"),
        ["calls by name take one argument or none and start routines"] = (r =>
        {
            r.Object.Send("ByName", "7");
            SceneObject.SendTo(r.Name, "ByName", null);
            r.Call("ByNameOfType", r);
            r.Tell(r.Call("Nothing") ? "found" : "not found");
        }, "number 7 named1 static not found||named2||named3|"),
        ["stopped game time stops waits, but no real seconds"] = (r =>
        {
            Clock.Scale = 0;
            r.Run(r.Steps, "a");
            r.Run(r.WaitFor(Wait.RealSeconds(3 / 64f), "b"));
        }, "a1 b waits|||b goes on||"),
        ["the time scale speeds waits"] = (r => { Clock.Scale = 2; r.Run(r.Steps, "a"); }, "a1|a2|a3|||"),
    };

    public static TheoryData<string> PlayNames => Cases.Names(Plays);

    [Theory, MemberData(nameof(PlayNames))]
    public void Steps_come_in_their_frames(string name)
    {
        using var stage = new Stage();
        var frames = new List<string>[6];
        for (int i = 0; i < frames.Length; i++) frames[i] = [];
        int frame = 0;
        var runner = new SceneObject("runner").Add<Runner>();
        runner.Tell = text => frames[frame].Add(text);
        Plays[name].Play(runner);
        for (frame = 1; frame < frames.Length; frame++) stage.Frame();
        Assert.Equal(Plays[name].Told, string.Join("|", frames.Select(f => string.Join(" ", f))));
    }
}
