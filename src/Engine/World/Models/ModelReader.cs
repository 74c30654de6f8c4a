namespace Zererizoz.Engine;

/// <summary>
/// Reads models from descriptions. A file holds any number of them, each under a line "model NAME"; colours that
/// stand above them are there for all. A series gives many names to a few models in changing colours:
/// <code>
/// series monster/mon_{0001-0300}  every 1
///   like monster/slime monster/wolf       one after the other
///   look main #a0c050 dark #405020        and then all of them again in the next look
///   look main #c05040 dark #501810
///   with rider goblin imp wolf            fills "use {rider}/head" in those models, name by name
/// </code>
/// </summary>
/// <param name="outer">whose models these may be like.</param>
public sealed class ModelReader(ModelReader outer = null)
{
    readonly Dictionary<string, List<Line>> known = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, Skeleton> skeletons = outer?.skeletons ?? [];

    /// <summary>What most parts look like: their colours are in their points. Figures draw equal looks in one go.</summary>
    readonly Material plain = outer?.plain ?? new() { Name = "Plain" };

    public IEnumerable<string> Names => known.Keys;
    internal bool Has(string name) => known.ContainsKey(name);

    /// <summary>Takes up the models of a file; they are built when they are asked for.</summary>
    public void Add(string file, string text)
    {
        var lines = Line.ReadAll(text, file);
        var colors = lines.Where(l => l.Kind == "color").ToList();
        foreach (var line in lines)
            switch (line.Kind)
            {
                case "color": break;
                case "model":
                    string model = line.Word("a name");
                    line.Done();
                    Add(model, [.. colors, .. line.Below], line);
                    break;
                case "series": AddSeries(line); break;
                default: throw line.Wrong($"'{line.Kind}' stands under no model");
            }
    }

    void Add(string name, List<Line> lines, Line line)
    {
        if (!known.TryAdd(name, lines)) throw line.Wrong($"there are two models '{name}'");
    }

    void AddSeries(Line line)
    {
        string pattern = line.Word("a name");
        int every = (int)line.Option("every", 1f), number = 0;
        line.Done();
        var likes = line.Below.Where(l => l.Kind == "like").SelectMany(Words).Select(w => Line.ReadAll($"like {w}", w)[0]).ToList();
        var looks = line.Below.Where(l => l.Kind == "look").Select(Look).ToList();
        var withs = line.Below.Where(l => l.Kind == "with").Select(Filling).ToList();
        if (likes.Count == 0 || every < 1) throw line.Wrong("a series needs 'like' and the models to choose from");
        foreach (string name in ManyNames.Of(pattern, line))
        {
            int step = number / every;
            var look = looks.Count == 0 ? [] : looks[step / likes.Count % looks.Count];
            var fillings = withs.Select(with => Line.ReadAll($"with {with[0]} {with[1 + number % (with.Count - 1)]}", "with")[0]);
            Add(name, [.. look, .. fillings, likes[step % likes.Count]], line);
            number++;
        }
    }

    static List<Line> Look(Line line)
    {
        var words = Words(line);
        if (words.Count % 2 != 0) throw line.Wrong("a look is: name, colour, name, colour");
        return [.. words.Chunk(2).SelectMany(pair => Line.ReadAll($"color {pair[0]} {pair[1]}", "look"))];
    }

    static List<string> Filling(Line line) =>
        Words(line) is { Count: > 1 } words ? words : throw line.Wrong("'with' takes a word and what stands for it");

    static List<string> Words(Line line)
    {
        var words = new List<string>();
        while (line.TryWord() is { } word) words.Add(word);
        line.Done();
        return words;
    }

    /// <returns>none if there is no such model.</returns>
    public Model Read(string name)
    {
        if (FreshLines(name) is not { } lines) return null;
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
        Model.Light lamp = null;
        bool isWorn = false;
        var sizes = new Dictionary<int, System.Numerics.Vector3>();
        var parts = new List<Model.Part>();
        var fillings = lines.Where(l => l.Kind == "with").Select(Filling).ToList();
        foreach (var line in lines)
        {
            switch (line.Kind)
            {
                case "color" or "with": break;
                case "bone": skeleton ??= SkeletonOf(lines); break;
                case "skeleton" or "worn":
                    isWorn = line.Kind == "worn";
                    skeleton = SkeletonOf(Lines(line.Word("a skeleton's name"), line)) ?? throw line.Wrong("that model has no bones");
                    line.Done();
                    break;
                case "animator":
                    // A model's own line comes before that of the one it is like.
                    string mover = line.Word("a name");
                    animator ??= mover;
                    line.Done();
                    break;
                case "scale":
                    scale *= line.Number1("a number");
                    line.Done();
                    break;
                case "resize":
                    string bone = line.Word("a bone");
                    if (skeleton == null || skeleton.Find(bone) < 0) throw line.Wrong($"there is no bone '{bone}'");
                    sizes[skeleton.Find(bone)] = line.Numbers() is { Length: 1 or 3 } n
                        ? n.Length == 1 ? new(n[0]) : new(n)
                        : throw line.Wrong("'resize' takes one number or three");
                    if (skeleton.Mirrored(skeleton.Find(bone)) is var other && bone.EndsWith(".L")) sizes[other] = sizes[skeleton.Find(bone)];
                    line.Done();
                    break;
                case "lamp":
                    lamp = new(Place: line.Option("at", System.Numerics.Vector3.Zero), Reach: line.Option("reach", 5f), Flickers: line.Has("flickers"),
                        Color: colors.Find(line.Word("a colour"), line));
                    line.Done();
                    break;
                case "part": parts.Add(Part(line, skeleton, colors, fillings)); break;
                default: throw line.Wrong($"a model has no '{line.Kind}'");
            }
        }
        return new()
        {
            Name = name[(name.LastIndexOf('/') + 1)..], Skeleton = skeleton, Parts = parts, IsWorn = isWorn, Scale = scale, Sizes = sizes, Animator = animator,
            Lamp = lamp,
        };
    }

    static void DefineColors(IEnumerable<Line> lines, Colors colors)
    {
        foreach (var line in lines.Where(l => l.Kind == "color")) colors.Define(line);
    }

    List<Line> FreshLines(string name) => known.TryGetValue(name, out var lines) ? lines.ConvertAll(l => l.Fresh()) : outer?.FreshLines(name);

    List<Line> Lines(string name, Line asker) => FreshLines(name) ?? throw asker.Wrong($"there is no model '{name}'");

    /// <summary>One for all who use the same bones, so that what they wear is drawn together.</summary>
    Skeleton SkeletonOf(List<Line> lines)
    {
        if (lines.Find(l => l.Kind == "bone") is not { } first) return null;
        if (skeletons.TryGetValue(first.Place, out var known)) return known;
        var skeleton = skeletons[first.Place] = new();
        foreach (var line in lines.Where(l => l.Kind == "bone")) skeleton.Read(line);
        skeleton.Finish(first);
        return skeleton;
    }

    /// <summary>The bones of a model, for clips that name them.</summary>
    public Skeleton Skeleton(string model) => FreshLines(model) is { } lines ? SkeletonOf(lines) : null;

    /// <param name="fillings">what stands for a word in braces. Of two, the first one holds: the variant's own.</param>
    Model.Part Part(Line line, Skeleton skeleton, Colors colors, List<List<string>> fillings)
    {
        var material = MaterialReader.Read(line, colors);
        bool isPlain = material is { TwoSided: false, IsLit: true, Surface: Surface.Solid } && material.Glow == Color.Black;
        string name = line.WordsUntil();
        line.Done();
        return new(name, AtDetail(0), isPlain ? plain : material);

        List<Line> Used(string model, Line asker) => Lines(fillings.Aggregate(model, (text, filling) => text.Replace($"{{{filling[0]}}}", filling[1])), asker);

        Mesh AtDetail(int detail) =>
            new ShapeReader(skeleton, Used, detail).Read(line.Below, colors).Build(name, detail < Mesh.CoarsestDetail ? () => AtDetail(detail + 1) : null);
    }
}
