using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

public sealed class NpcTests : IDisposable
{
    readonly PlayGround ground = new();

    public void Dispose() => ground.Dispose();

    NPCControl Add(string name, float distance = 20)
    {
        ground.Camera.Enabled = false;
        ground.Camera.Position = default;
        ground.Camera.Object.Rotation = Quaternion.Identity;
        return new SceneObject(name) { Position = new(0, 0, distance) }.Add<NPCControl>();
    }

    [Theory]
    [InlineData("npc_0007", 7)]
    [InlineData("npc", 0)]
    [InlineData("npc_x", 0)]
    [InlineData("an_npc_7", 0)]
    public void His_number_stands_in_the_objects_name(string name, int id)
    {
        var npc = Add(name);
        ground.Frame();
        Assert.Equal(id, npc.NpcId);
    }
}
