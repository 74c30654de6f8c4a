using System.Globalization;
using System.Numerics;
using Zererizoz.Engine;

namespace Zererizoz.Content;

/// <summary>
/// A land as its description tells it. Lengths are metres, places are given from the land's middle:
/// <code>
/// light  sun #fff0cc shade #8592b4 from 48 -35
/// sky    top #4f9be0 bottom #d4ecf7 fog #cfe6ee from 70 190
/// ground #82b04f #a9b254 marks grass    two colours in patches, drawn over with grass, sand or stone
/// way    #c8aa78 width 3        winds between all that one may look for; "spokes" lead from the middle straight to the gates
/// steep  #8f8b80
/// relief 1.4 over 45 mounds 0.8 how high the open land rolls, and the mounds beside the ways
/// rim    14 over 26             what closes it in: mountains, or below 0 the sea
/// water  #5aa0c0 at -1.5
/// hills  6 radius 9 high 6      nobody walks on them; below 0 they are ponds
/// river  -95 -60  0 -72  95 -60  width 7                                   from point to point, also through the mountains; no way may cross it
/// patch  #b9ad98 at 0 8 radius 14                                          a level place, to which a way leads
/// pave   land/slab at 0 8 radius 12 every 1.06 0.6 band land/brick          in rings; every fifth is a band
/// grow   land/cobbles every 0.7 trodden                                     on ways and patches, where nothing else grows
/// grow   nature/flowers every 2 away 0.3 within 2                           along the ways
/// grow   nature/oak nature/birch every 7 away 5 size 0.8 1.3 girth 0.7
/// stand  town/house at 10 20 turn 90 blocks 5 4 hides 5 6                   it fades when something so wide and high hides the hero
/// stand  town/gatehouse at 0 48 blocks 15 1.2 open 4                        one walks through its middle
/// ring   town/wall at 0 0 radius 48 every 4 away 2 blocks 4 0.8             looking inwards, open where a way or something else is
/// line   town/lamp every 14 away 0.5                                        looking at the ways, left and right in turn
/// trail  land/tracks 12 -4  0 38 every 3                                    from point to point, each looking at the next
/// stand  story/bell at 0 46 from 27 until 40                                from the deed of a main quest to that of another
/// stand  story/bell at 0 46 from 27 says STORY_TXT_027 sounds story_bell shines story_light     the hero sees it come, and stops to look
///   hero does sit seconds 2                                                 and then a scene, whose steps are StoryStep's settings
///   npc_0032 says STORY_TXT_028
/// stand  story/bell at 0 46 from 27 through 30                              until quest 30 has been handed in
/// </code>
/// </summary>
sealed partial class LandPlan
{
    public sealed record Hills(int Count, float Radius, float Height);
    public sealed record Patch(Color Color, Vector2 At, float Radius);
    public sealed record River(Vector2[] Points, float Width);

    /// <param name="Girth">what it takes away from walkers; 0 for what one walks through.</param>
    /// <param name="Groves">how much of the land stays bare between groups of it.</param>
    /// <param name="Beyond">how much of it grows where nobody walks.</param>
    /// <param name="Away">how far from the ways' edges it begins.</param>
    /// <param name="Within">how far from them it ends.</param>
    /// <param name="Edge">from where to where beyond the border it grows.</param>
    public sealed record Growth(string[] Models, float Every, float Away, float Within,
        Vector2 Sizes, float Girth, Vector2 Hides, float Groves, float Beyond, bool IsTrodden, Vector2 Edge);

    /// <param name="Every">a stone's length and depth, with its joints.</param>
    public sealed record Paving(string[] Models, string Band, Vector2 At, float Radius, Vector2 Every);

    /// <summary>For which part of the story something stands there, and how it comes.</summary>
    /// <param name="Steps">the settings of each.</param>
    public sealed record Appearance(
        int From, int Until, int Through, string Says, string Sounds, string Shines, Dictionary<string, string>[] Steps);

    public sealed record Thing(string Model, Vector2 At, float Turn, float Size, Vector2 Blocks, Vector2 Hides, string Name = null, bool IsGrown = false)
    {
        public float Girth => Blocks.Length() * Size / 2;

        /// <summary>Null for what is always there.</summary>
        public Appearance Appearance { get; init; }

        /// <summary>How wide the way through its middle is; 0 without one.</summary>
        public float Opening { get; init; }

        /// <summary>What of it nobody walks through.</summary>
        public IEnumerable<Thing> Solids
        {
            get
            {
                if (Blocks == default) return [];
                if (Opening == 0) return [this];
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Turn));
                var aside = new Vector2(cos, -sin) * (Blocks.X + Opening) * Size / 4;
                var half = this with { Opening = 0, Blocks = Blocks with { X = (Blocks.X - Opening) / 2 } };
                return [half with { At = At + aside }, half with { At = At - aside }];
            }
        }

        /// <summary>A piece of a wall is made wider or narrower to fit.</summary>
        public float Stretch { get; init; } = 1;
    }

    /// <summary>Things at even distances: around the place of the first, or without a radius along the ways.</summary>
    public sealed record Row(string[] Models, Thing First, float? Radius, float Every, float Away);

    public Color Sun = Color.White, Shade = Color.White, SkyTop, SkyBottom, Fog, Ground, Dry, Way, Steep = new(140, 136, 126), WaterColor;
    public Vector2 SunAngles = new(48, -35), FogFrom = new(70, 190);
    public float WayWidth = 3, Relief = 1, ReliefOver = 45, Rim = 12, RimOver = 24, Mounds;
    public string Marks = "stone";
    public float? WaterHeight;
    public bool HasSpokes;
    public readonly List<Hills> AllHills = [];
    public readonly List<Patch> Patches = [];
    public readonly List<Growth> Growths = [];
    public readonly List<Paving> Pavings = [];
    public readonly List<Thing> Things = [];
    public readonly List<Row> Rows = [];
    public readonly List<River> Rivers = [];

    /// <summary>Such things lie on the land as it is: nothing makes room for them.</summary>
    public readonly List<Thing> Trails = [];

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
            case "ground": (Marks, Ground, Dry) = (line.Option("marks", Marks), NextColor(line), NextColor(line)); break;
            case "way": (WayWidth, HasSpokes, Way) = (line.Option("width", WayWidth), line.Has("spokes"), NextColor(line)); break;
            case "steep": Steep = NextColor(line); break;
            case "relief": (Mounds, ReliefOver, Relief) = (line.Option("mounds", 0f), line.Option("over", ReliefOver), line.Number1("a height")); break;
            case "rim": (RimOver, Roughness, Rim) = (line.Option("over", RimOver), line.Option("rough", 0f), line.Number1("a height")); break;
            case "water": (WaterHeight, WaterColor) = (line.Option("at", 0f), NextColor(line)); break;
            case "hills": AllHills.Add(new((int)line.Number1("a count"), line.Option("radius", 8f), line.Option("high", 5f))); break;
            case "patch": Patches.Add(new(NextColor(line), Pair(line, "at", default), line.Option("radius", 8f))); break;
            case "grow": Growths.Add(ReadGrowth(line)); break;
            case "pave": Pavings.Add(ReadPaving(line)); break;
            case "stand": Things.Add(ReadPlacing(line) with { Model = line.Word("a model") }); break;
            case "ring": Rows.Add(ReadRow(line, line.Option("radius", 8f))); break;
            case "line": Rows.Add(ReadRow(line, null)); break;
            case "trail": ReadTrail(line); break;
            case "river": Rivers.Add(new(Width: line.Option("width", 6f), Points: ReadPoints(line))); break;
            default: ReadEnclosure(line); break;
        }
    }

    // Models are the words that are left when all options have been taken.

    static Growth ReadGrowth(Line line) => new(
        Every: line.Option("every", 6f), Away: line.Option("away", 2f), Within: line.Option("within", float.MaxValue), Sizes: Pair(line, "size", Vector2.One),
        Girth: line.Option("girth", 0f), Hides: Pair(line, "hides", default), Groves: line.Option("groves", 0f), Beyond: line.Option("beyond", 1f),
        IsTrodden: line.Has("trodden"), Edge: Pair(line, "edge", new(float.MinValue, float.MaxValue)), Models: Models(line));

    static Paving ReadPaving(Line line) => new(
        Band: line.Option("band"), At: Pair(line, "at", default), Radius: line.Option("radius", 8f),
        Every: Pair(line, "every", Vector2.One), Models: Models(line));

    static Row ReadRow(Line line, float? radius) => new(
        First: ReadPlacing(line), Radius: radius, Every: line.Option("every", 6f), Away: line.Option("away", 0.5f), Models: Models(line));

    void ReadTrail(Line line)
    {
        var first = ReadPlacing(line) with { Model = line.Word("a model") };
        float every = line.Option("every", 3f), next = 0;
        var points = ReadPoints(line);
        foreach (var (from, to) in points.Zip(points.Skip(1)))
        {
            float length = Vector2.Distance(from, to), yaw = float.RadiansToDegrees(MathF.Atan2(to.X - from.X, to.Y - from.Y));
            for (; next < length; next += every) Trails.Add(first with { At = Vector2.Lerp(from, to, next / length), Turn = yaw + first.Turn });
            next -= length;
        }
    }

    static Vector2[] ReadPoints(Line line)
    {
        float[] numbers = line.Numbers();
        if (numbers.Length < 4 || numbers.Length % 2 != 0) throw line.Wrong("it needs x and z of two points or more");
        return [.. numbers.Chunk(2).Select(pair => new Vector2(pair))];
    }

    static Thing ReadPlacing(Line line) => new(
        null, Pair(line, "at", default), line.Option("turn", 0f), line.Option("size", 1f),
        Pair(line, "blocks", default), Pair(line, "hides", default), line.Option("name"))
    {
        Opening = line.Option("open", 0f), Appearance = ReadAppearance(line),
    };

    static Appearance ReadAppearance(Line line)
    {
        var read = new Appearance((int)line.Option("from", 0f), (int)line.Option("until", 0f), (int)line.Option("through", 0f),
            line.Option("says"), line.Option("sounds"), line.Option("shines"), [.. line.Below.Select(ReadStep)]);
        return read is { From: 0, Until: 0, Through: 0 } ? null : read;
    }

    static Dictionary<string, string> ReadStep(Line line)
    {
        var step = new Dictionary<string, string> { ["who"] = line.Kind };
        foreach (string setting in (string[])["to", "beside", "above", "does", "says", "sounds", "shines", "skywards", "seconds"])
            if (line.Option(setting) is { } value) step[setting] = value;
        line.Done();
        return step;
    }

    static string[] Models(Line line)
    {
        List<string> models = [line.Word("a model")];
        while (line.TryWord() is { } model) models.Add(model);
        return [.. models];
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
