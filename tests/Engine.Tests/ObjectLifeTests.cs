using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class ObjectLifeTests : IDisposable
{
    const float Step = 1 / 60f;
    readonly App app = new();
    readonly List<string> told = [];

    public ObjectLifeTests() => app.Part<Diary>().Lines = told;
    public void Dispose() => app.Dispose();

    sealed class Diary { public List<string> Lines = []; }

    class Teller : Behaviour
    {
        protected void Tell(string what) => App.Part<Diary>().Lines.Add($"{Name} {what}");
        protected override void Wake() => Tell("wakes");
        protected override void Start() => Tell("starts");
        protected override void Frame() => Tell("frame");
        protected override void Destroyed() => Tell("ends");
    }

    [Fact]
    public void Lives_in_order_and_is_gone_at_once_when_destroyed()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", parent);
        var teller = child.Add<Teller>();
        Assert.Equal(["child wakes"], told);

        app.Frame(Step);
        Assert.Equal(["child wakes", "child starts", "child frame"], told);

        child.Destroy();
        Assert.True(teller == null && child == null);
        Assert.Equal(0, parent.ChildCount);
        Assert.True(parent.Find("child") == null);
        Assert.DoesNotContain("child ends", told);
        app.Frame(Step);
        Assert.Equal("child ends", told[^1]);
    }
}
