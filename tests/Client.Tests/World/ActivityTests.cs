/*
 * Checks how a hero is carried on by himself, with Way.Follow on a small ground and with a chain
 * of activities that needs no ground. Both are asked again and again for as long as they answer
 * Progress.UnderWay. Play does this for the way and lets one frame pass after each such answer.
 */
using System.Numerics;
using Xunit;

namespace Zererizoz.Client.Tests;

/// <summary>What carries a hero on by himself, asked frame by frame.</summary>
public sealed class ActivityTests : IDisposable
{
    readonly PlayGround ground = new();

    public void Dispose() => ground.Dispose();

    /// <summary>
    /// Counts 60 frames to the second and returns the first answer that isn't UnderWay. UnderWay as
    /// the result means that the time ran out.
    /// </summary>
    Progress Play(Func<Progress> step, float seconds)
    {
        for (int frame = 0; frame < seconds * 60; frame++)
        {
            if (step() is var progress and not Progress.UnderWay) return progress;
            ground.Frame();
        }
        return Progress.UnderWay;
    }

    [Theory]
    [InlineData("", Progress.Done)]
    [InlineData("pushed", Progress.Done)]
    [InlineData("held up", Progress.Done)]
    [InlineData("held fast", Progress.Hopeless)]
    [InlineData("no way", Progress.Hopeless)]
    public void A_way_leads_on_from_wherever_he_is_or_is_given_up(string what, Progress end)
    {
        var (hero, way) = (ground.Hero, new Way(ground.Hero));
        var goal = new Vector3(what == "no way" ? 70 : 20, 0, 0);
        // A goal that can't be reached is given up within the first half second. Otherwise he is
        // still walking then, and the disturbance meets him on his way.
        Assert.Equal(what == "no way" ? end : Progress.UnderWay, Play(() => way.Follow(goal, 2, 2), 0.5f));
        if (what == "pushed") hero.SetPositionByForce(new(5, 0, 15), -1);
        if (what == "held up") hero.Agent.ClearPath();
        if (what == "held fast") hero.NavAgentMoveSpeed = 0;
        Assert.Equal(end, Play(() => way.Follow(goal, 2, 2), 10));
        if (end == Progress.Done) Assert.Equal(2, Vector3.Distance(hero.Position, goal), 0.2f);
    }

    [Fact]
    public void What_must_come_first_is_done_first()
    {
        var told = new List<string>();
        var whole = new Told(told, "whole", new Told(told, "first", null));
        while (whole.GoOn() == Progress.UnderWay) { }
        // The first step of "whole" puts "first" before it, which takes both its steps, and only
        // then does "whole" get its second.
        Assert.Equal(["whole", "first", "first", "whole"], told);
    }

    /// <summary>Needs two steps: the first puts another activity before it, if there is one.</summary>
    sealed class Told(List<string> told, string name, Activity first) : Activity
    {
        int steps;

        protected override Progress Step()
        {
            told.Add(name);
            if (++steps == 2) return Progress.Done;
            return first == null ? Progress.UnderWay : After(first);
        }
    }
}
