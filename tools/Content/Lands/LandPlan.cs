using System.Globalization;
using System.Numerics;
using Zererizoz.Engine;

namespace Zererizoz.Content;

/// <summary>
/// A land as its description tells it. Lengths are metres, places are given from the land's middle:
/// <code>
/// light  sun #fff0cc shade #8592b4 from 48 -35
/// sky    top #4f9be0 bottom #d4ecf7 fog #cfe6ee from 70 190
/// ground #82b04f #a9b254        two colours in patches
/// way    #c8aa78 width 3        between all that one may look for
/// steep  #8f8b80
/// relief 1.4 over 45            how high the open land rolls
/// rim    14 over 26             what closes it in: mountains, or below 0 the sea
/// water  #5aa0c0 at -1.5
/// hills  6 radius 9 high 6      nobody walks on them; below 0 they are ponds
/// patch  #b9ad98 at 0 8 radius 14
/// grow   land/slab every 1.2 paving
/// grow   nature/oak nature/birch every 7 away 5 size 0.8 1.3 girth 0.7
/// stand  town/house at 10 20 turn 90 blocks 5 4
/// </code>
/// </summary>
sealed class LandPlan
{
    public sealed record Hills(int Count, float Radius, float Height);
    public sealed record Patch(Color Color, Vector2 At, float Radius);

    /// <param name="Girth">what it takes away from walkers; 0 for what one walks through.</param>
    /// <param name="Groves">how much of the land stays bare between groups of it.</param>
    /// <param name="Beyond">how much of it grows where nobody walks.</param>
    /// <param name="IsPaving">it lies on the patches, in rows.</param>
    public sealed record Growth(string[] Models, float Every, float Away, float Smallest, float Largest, float Girth, float Groves, float Beyond, bool IsPaving);
    public sealed record Thing(string Model, Vector2 At, float Turn, float Size, Vector2 Blocks, float Lift, string Name);

    public Color Sun = Color.White, Shade = Color.White, SkyTop, SkyBottom, Fog, Ground, Dry, Way, Steep = new(140, 136, 126), WaterColor;
    public Vector2 SunAngles = new(48, -35), FogFrom = new(70, 190);
    public float WayWidth = 3, Relief = 1, ReliefOver = 45, Rim = 12, RimOver = 24;
    public float? WaterHeight;
    public readonly List<Hills> AllHills = [];
    public readonly List<Patch> Patches = [];
    public readonly List<Growth> Growths = [];
    public readonly List<Thing> Things = [];

    public LandPlan(string text, string file)
    {
        foreach (var line in Line.ReadAll(text, file))
        {
            Read(line);
            line.Done();
        }
    }

    void Read(Line line)
    {
        switch (line.Kind)
        {
            case "light":
                (Sun, Shade, SunAngles) = (ColorOf(line, "sun"), ColorOf(line, "shade"), Pair(line, "from", SunAngles));
                break;
            case "sky":
                (SkyTop, SkyBottom, Fog, FogFrom) = (ColorOf(line, "top"), ColorOf(line, "bottom"), ColorOf(line, "fog"), Pair(line, "from", FogFrom));
                break;
            case "ground": (Ground, Dry) = (NextColor(line), NextColor(line)); break;
            case "way": (WayWidth, Way) = (line.Option("width", WayWidth), NextColor(line)); break;
            case "steep": Steep = NextColor(line); break;
            case "relief": (ReliefOver, Relief) = (line.Option("over", ReliefOver), line.Number1("a height")); break;
            case "rim": (RimOver, Rim) = (line.Option("over", RimOver), line.Number1("a height")); break;
            case "water": (WaterHeight, WaterColor) = (line.Option("at", 0f), NextColor(line)); break;
            case "hills": AllHills.Add(new((int)line.Number1("a count"), line.Option("radius", 8f), line.Option("high", 5f))); break;
            case "patch": Patches.Add(new(NextColor(line), Pair(line, "at", default), line.Option("radius", 8f))); break;
            case "grow": Growths.Add(ReadGrowth(line)); break;
            case "stand": Things.Add(ReadThing(line)); break;
            default: throw line.Wrong($"no land has '{line.Kind}'");
        }
    }

    static Growth ReadGrowth(Line line)
    {
        var size = Pair(line, "size", Vector2.One);
        float every = line.Option("every", 6f), away = line.Option("away", 2f), girth = line.Option("girth", 0f), groves = line.Option("groves", 0f), beyond = line.Option("beyond", 1f);
        bool isPaving = line.Has("paving");
        var models = new List<string>();
        while (line.TryWord() is { } model) models.Add(model);
        return new([.. models], every, away, size.X, size.Y, girth, groves, beyond, isPaving);
    }

    static Thing ReadThing(Line line)
    {
        var (at, blocks) = (Pair(line, "at", default), Pair(line, "blocks", default));
        float turn = line.Option("turn", 0f), size = line.Option("size", 1f), lift = line.Option("lift", 0f);
        string name = line.Option("name");
        return new(line.Word("a model"), at, turn, size, blocks, lift, name);
    }

    static Vector2 Pair(Line line, string option, Vector2 otherwise) => line.OptionNumbers(option) switch
    {
        null => otherwise,
        [var both] => new(both),
        [var x, var y] => new(x, y),
        _ => throw line.Wrong($"'{option}' takes two numbers"),
    };

    static Color ColorOf(Line line, string option) => Parse(line, line.Option(option));
    static Color NextColor(Line line) => Parse(line, line.Word("a colour"));

    static Color Parse(Line line, string text) =>
        Color.TryParse(text, out var color) ? color : throw line.Wrong(string.Create(CultureInfo.InvariantCulture, $"'{text}' is no colour"));
}
