/*
 * Holds and releases the stick on a bare PlayGround and checks the hero's path and the messages
 * the server gets. Both tests play 60 frames with the stick held, then let go and look again after
 * a few more.
 */
using System.Numerics;
using Xunit;

namespace Zererizoz.Client.Tests;

public sealed class WalkingTests : IDisposable
{
    readonly PlayGround ground = new();

    public void Dispose() => ground.Dispose();

    /// <summary>The camera looks along z at first.</summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(90, 0, 1)]
    [InlineData(180, -1, 0)]
    [InlineData(260, 0, -1)]
    public void The_stick_walks_the_hero_as_the_player_sees_it(float angle, float x, float z)
    {
        ground.HoldStick(angle);
        ground.Frame(60);
        var way = ground.Hero.Position;
        Assert.True(ground.Hero.Running);
        Assert.Equal(ground.Hero.NavAgentMoveSpeed, way.Length(), 0.2f);
        // At 260 degrees the plain direction is about (-0.17, -0.98), which is 0.17 from (0, -1)
        // and over the 0.1 allowed, so the walk must snap to a nearby direction.
        Assert.True(Vector3.Distance(Vector3.Normalize(way), new(x, 0, z)) < 0.1f, $"{way}");
        Assert.True(Vector3.Distance(ground.Hero.Object.Forward, new(x, 0, z)) < 0.1f);

        ground.ReleaseStick();
        ground.Frame(2);
        way = ground.Hero.Position;
        ground.Frame(5);
        Assert.Equal(way, ground.Hero.Position);
        Assert.False(ground.Hero.Running);
    }

    [Fact]
    public void The_server_hears_where_the_hero_goes_and_stops()
    {
        ground.HoldStick(0);
        ground.Frame(60);
        var heard = ground.Heard();
        Assert.InRange(heard.Count(name => name == ClientEventName.kEvent_HeroMove), 7, 8);
        Assert.Contains(ClientEventName.kEvent_HeroMoveStart, heard);

        ground.ReleaseStick();
        ground.Frame(10);
        // Heard gives only what came since the last call, or the earlier 7 or 8 moves would be
        // here too.
        Assert.Equal([ClientEventName.kEvent_HeroMove, ClientEventName.kEvent_HeroMove, ClientEventName.kEvent_HeroMoveEnd],
            ground.Heard().Where(name => name != ClientEventName.kEvent_HeroMoveStart));
    }
}
