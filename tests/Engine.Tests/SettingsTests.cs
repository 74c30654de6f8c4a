using System.Numerics;
using Xunit;

namespace Zererizoz.Engine.Tests;

public enum Side { Left, Right }

public abstract partial class Gadget : Behaviour
{
    [Setting] public float speed = 1;
}

public sealed partial class Lamp : Gadget
{
    [Setting] public Side Side { get; set; }
    [Setting] public Vector3 offset;
    [Setting] public Color color;
    [Setting] public string title = "";
    [Setting] public SceneObject target;
    [Setting] public Lamp[] friends;
    [Setting] public int[] numbers;
    [Setting] public Link[] links;
    public int uses;
}

public sealed record Link(EngineObject Target, string Note) : ICopied
{
    public static Link Read(string text, IReferences references) => new((EngineObject)references.Find(typeof(SceneObject), text[..^1]), text[^1..]);
    object ICopied.Copy(Copier copier) => this with { Target = copier.Map(Target) };
}

public sealed partial class Panel : Behaviour
{
    [Child("Frame/Lamp (Clone)")] public Lamp lamp;
    [Child("Frame")] public SceneObject frame;
    [Child("Frame/Hint", Optional = true)] public SceneObject hint;
    [Child("Frame/Title")] public Lamp title;
    [Child("Footer")] public SceneObject footer;
    public bool boundWhenWoken;

    protected override void Wake() => boundWhenWoken = lamp != null;
}

public sealed class SettingsTests : IDisposable
{
    readonly App app = new();
    public void Dispose() => app.Dispose();

    sealed class References(params EngineObject[] known) : IReferences
    {
        public object Find(Type type, string name) => Array.Find(known, o => o.Name == name && type.IsInstanceOfType(o));
    }

    [Fact]
    public void Settings_are_set_by_name_from_text_and_copies_take_them_over()
    {
        app.Components.Add(new ComponentList());
        var root = SceneObject.NewTemplate("root");
        var inner = new SceneObject("inner", root);
        var outer = new SceneObject("outer");
        var friend = inner.Add<Lamp>();
        var lamp = root.Add<Lamp>();
        var references = new References(inner, friend, outer, outer.Add<Lamp>());
        var known = app.Components.Named("lamp");

        foreach (var (name, text) in new[]
        {
            ("Speed", "2.5"), ("side", "right"), ("offset", "1, -2, 0.5"), ("color", "#10203040"), ("title", "Hi; there"),
            ("target", "inner"), ("friends", "inner; outer"), ("numbers", "3; 4"), ("links", "inner1; outer2"),
        })
            Assert.True(known.Setting(name).TrySet(lamp, text, references, out string problem), problem);
        Assert.False(known.Setting("offset").TrySet(lamp, "1, 2", references, out string wrong));
        Assert.Contains("offset=\"1, 2\"", wrong);
        Assert.False(known.Setting("target").TrySet(lamp, "nobody", references, out _));
        Assert.Null(known.Setting("uses"));
        lamp.uses = 7;

        var copy = root.Copy().Get<Lamp>();
        Assert.Equal((2.5f, Side.Right, new Vector3(1, -2, 0.5f), new Color(16, 32, 48, 64), "Hi; there", 0),
            (copy.speed, copy.Side, copy.offset, copy.color, copy.title, copy.uses));
        Assert.Same(copy.Find("inner"), copy.target);
        Assert.Equal([copy.Find<Lamp>("inner"), outer.Get<Lamp>()], copy.friends);
        Assert.Equal([new(copy.target, "1"), new(outer, "2")], copy.links);
        copy.numbers[0] = 9;
        Assert.Equal([3, 4], lamp.numbers);
    }

    [Fact]
    public void Children_are_bound_before_the_control_wakes_and_missing_ones_reported_once()
    {
        var lines = new List<string>();
        app.Logged += (_, line) => lines.Add(line);
        var template = SceneObject.NewTemplate("Shop");
        var frame = new SceneObject("Frame", template) { Active = false };
        new SceneObject("Lamp (Clone)", frame).Add<Lamp>();
        new SceneObject("Title", frame).Add<Panel>();
        template.Add<Panel>();

        var panel = template.Copy().Get<Panel>();
        template.Copy();
        Assert.True(panel.boundWhenWoken && panel.frame == panel.Find("Frame") && panel.hint == null && panel.title == null);
        Assert.Equal(["Panel on 'Shop(Clone)': its child 'Frame/Title' has no Lamp", "Panel on 'Shop(Clone)' has no child 'Footer'"], lines);
        Assert.Contains(new ChildNeed("Frame/Hint", typeof(SceneObject), IsOptional: true), Panel.ComponentClass.Children);
    }
}
