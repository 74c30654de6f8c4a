using Xunit;

namespace Zererizoz.Engine.Tests;

/// <summary>A running game whose <see cref="Teller"/>s tell what happens to them, and into whose callbacks a test can step.</summary>
public sealed class Stage : IDisposable
{
    readonly List<string> told = [];
    readonly Dictionary<string, Action> steps = [];

    public Stage()
    {
        App.Part<Diary>().Stage = this;
        App.Logged += (_, line) => Logged.Add(line);
    }

    public App App { get; } = new();
    public List<string> Logged { get; } = [];

    public void Tell(string what)
    {
        told.Add(what);
        if (steps.Remove(what, out var step)) step();
    }

    /// <summary>Steps in once, right when something is told.</summary>
    public void When(string what, Action step) => steps[what] = step;

    /// <summary>What was told since the last call.</summary>
    public string Told()
    {
        string all = string.Join(", ", told);
        told.Clear();
        return all;
    }

    public void Frame(int count = 1, float seconds = 1 / 64f)
    {
        for (int i = 0; i < count; i++) App.Frame(seconds);
    }

    public SceneObject Teller(string name, SceneObject parent = null, bool active = true)
    {
        var template = SceneObject.NewTemplate(name);
        template.Active = active;
        template.Add<Teller>();
        var teller = template.Copy(parent);
        teller.Name = name;
        return teller;
    }

    public void Dispose() => App.Dispose();
}

sealed class Diary { public Stage Stage; }

class Teller : Behaviour
{
    protected void Tell(string what) => App.Part<Diary>().Stage.Tell($"{Name.Replace("(Clone)", "")} {what}");
    protected override void Wake() => Tell("wakes");
    protected override void Shown() => Tell("shown");
    protected override void Start() => Tell("starts");
    protected override void Frame() => Tell("frame");
    protected override void Hidden() => Tell("hidden");
    protected override void Destroyed() => Tell("ends");
}

/// <summary>Plays named cases; a failure shows the case's name and all that was told.</summary>
static class Cases
{
    public static TheoryData<string> Names<T>(Dictionary<string, T> cases) => [.. cases.Keys];
}
