namespace Zererizoz.Engine;

/// <summary>
/// Reads models from descriptions. A file holds any number of them, each under a line "model NAME"; colours that
/// stand above them are there for all.
/// </summary>
public sealed class ModelReader
{
    readonly Dictionary<string, List<Line>> known = [];
    readonly Dictionary<Line, Skeleton> skeletons = [];

    /// <summary>What most parts look like: their colours are in their points. Figures draw equal looks in one go.</summary>
    readonly Material plain = new() { Name = "Plain" };

    public IEnumerable<string> Names => known.Keys;

    /// <summary>Takes up the models of a file; they are built when they are asked for.</summary>
    public void Add(string file, string text)
    {
        var lines = Line.ReadAll(text, file);
        foreach (var model in lines.Where(l => l.Kind == "model"))
        {
            string name = model.Word("a name");
            model.Done();
            if (!known.TryAdd(name, [.. lines.Where(l => l.Kind == "color"), .. model.Below])) throw model.Wrong($"there are two models '{name}'");
        }
        if (lines.Find(l => l.Kind is not ("model" or "color")) is { } stray) throw stray.Wrong($"'{stray.Kind}' stands under no model");
    }

    /// <returns>none if there is no such model.</returns>
    public Model Read(string name)
    {
        if (!known.TryGetValue(name, out var lines)) return null;
        var colors = new Colors();
        DefineColors(lines, colors);
        var seen = new HashSet<string> { name };
        while (lines.Find(l => l.Kind == "like") is { } like)
        {
            string other = like.Word("a model's name");
            like.Done();
            if (!seen.Add(other)) throw like.Wrong($"'{other}' is like itself");
            var rest = Lines(other, like);
            // The variant's colours are the outer ones, so they hold.
            colors = new(colors);
            DefineColors(rest, colors);
            lines = [.. lines.Where(l => l != like && l.Kind != "color"), .. rest];
        }
        return Read(name, lines, colors);
    }

    Model Read(string name, List<Line> lines, Colors colors)
    {
        float scale = 1;
        string animator = null;
        Skeleton skeleton = null;
        bool isWorn = false;
        var parts = new List<Model.Part>();
        foreach (var line in lines)
        {
            switch (line.Kind)
            {
                case "color": break;
                case "bone": skeleton ??= SkeletonOf(lines); break;
                case "skeleton" or "worn":
                    isWorn = line.Kind == "worn";
                    skeleton = SkeletonOf(Lines(line.Word("a skeleton's name"), line)) ?? throw line.Wrong("that model has no bones");
                    line.Done();
                    break;
                case "animator":
                    animator ??= line.Word("a name");
                    line.Done();
                    break;
                case "scale":
                    scale *= line.Number1("a number");
                    line.Done();
                    break;
                case "part": parts.Add(Part(line, skeleton, colors)); break;
                default: throw line.Wrong($"a model has no '{line.Kind}'");
            }
        }
        return new() { Name = name[(name.LastIndexOf('/') + 1)..], Skeleton = skeleton, Parts = parts, IsWorn = isWorn, Scale = scale, Animator = animator };
    }

    static void DefineColors(IEnumerable<Line> lines, Colors colors)
    {
        foreach (var line in lines.Where(l => l.Kind == "color")) colors.Define(line);
    }

    List<Line> Lines(string name, Line asker) => known.GetValueOrDefault(name) ?? throw asker.Wrong($"there is no model '{name}'");

    /// <summary>One for all who use the same bones, so that what they wear is drawn together.</summary>
    Skeleton SkeletonOf(List<Line> lines)
    {
        if (lines.Find(l => l.Kind == "bone") is not { } first) return null;
        if (skeletons.TryGetValue(first, out var known)) return known;
        var skeleton = skeletons[first] = new();
        foreach (var line in lines.Where(l => l.Kind == "bone")) skeleton.Read(line);
        skeleton.Finish(first);
        return skeleton;
    }

    /// <summary>The bones of a model, for clips that name them.</summary>
    public Skeleton Skeleton(string model) => known.TryGetValue(model, out var lines) ? SkeletonOf(lines) : null;

    Model.Part Part(Line line, Skeleton skeleton, Colors colors)
    {
        var material = new Material
        {
            TwoSided = line.Has("twosided"),
            IsLit = !line.Has("unlit"),
            Surface = line.Has("glass") ? Surface.Glass : line.Has("light") ? Surface.Light : Surface.Solid,
            Glow = line.Option("glow") is { } glow ? colors.Find(glow, line) : Color.Black,
            Color = Color.White.WithAlpha(line.Option("alpha", 1f)),
        };
        bool isPlain = material is { TwoSided: false, IsLit: true, Surface: Surface.Solid } && material.Glow == Color.Black;
        string name = line.WordsUntil();
        line.Done();
        var coarse = new ShapeReader(skeleton, Lines, isCoarse: true).Read(line.Below, colors).Build(name);
        return new(name, new ShapeReader(skeleton, Lines, isCoarse: false).Read(line.Below, colors).Build(name, coarse), isPlain ? plain : material);
    }
}
