namespace Zererizoz.Engine;

/// <summary>
/// Reads clips and animators. A file of clips begins with "set NAME", by which animators find them, and may name a skeleton;
/// a file of animators holds any number of them, and patterns that only others are like. All are built when they are first asked for. See
/// <see cref="ClipReader"/> and <see cref="ControllerReader"/>.
/// </summary>
/// <param name="outer">whose clips and animators are there, too.</param>
public sealed class AnimationReader(Func<string, Skeleton> findSkeleton, AnimationReader outer = null)
{
    readonly Dictionary<string, (ClipReader Reader, Line Line)> clipLines = [];
    readonly Dictionary<string, Clip> clips = [];
    readonly Dictionary<string, (Line Head, string Like)> animators = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, Controller> controllers = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>What only serves others to be like it.</summary>
    readonly HashSet<string> patterns = [];

    public IEnumerable<string> Names => animators.Keys.Except(patterns);

    public void Add(string file, string text)
    {
        var lines = Line.ReadAll(text, file);
        string set = "";
        var reader = new ClipReader(null, Clip);
        foreach (var line in lines)
            switch (line.Kind)
            {
                case "set":
                    set = line.Word("a name");
                    line.Done();
                    break;
                case "skeleton":
                    string skeleton = line.Word("a skeleton's name");
                    line.Done();
                    reader = new(findSkeleton(skeleton) ?? throw line.Wrong($"there is no skeleton '{skeleton}'"), Clip);
                    break;
                case "pose": reader.ReadPose(line); break;
                case "clip":
                    string clip = line.Word("a name"), full = set == "" ? clip : $"{set}/{clip}";
                    if (!clipLines.TryAdd(full, (reader, line))) throw line.Wrong($"there are two clips '{full}'");
                    break;
                case "animator" or "pattern":
                    string name = line.Word("a name");
                    string like = line.Option("like");
                    line.Done();
                    if (line.Kind == "pattern") patterns.Add(name);
                    foreach (string each in ManyNames.Of(name, line))
                        if (!animators.TryAdd(each, (line, like))) throw line.Wrong($"there are two animators '{each}'");
                    break;
                default: throw line.Wrong($"'{line.Kind}' is neither a clip nor an animator");
            }
    }

    public IEnumerable<string> ClipNames => clipLines.Keys;

    /// <returns>none if there is no such clip.</returns>
    public Clip Clip(string name)
    {
        if (clips.TryGetValue(name, out var known)) return known;
        if (!clipLines.TryGetValue(name, out var found)) return outer?.Clip(name);
        // While it is being read it doesn't exist, so it can't be like itself.
        clips[name] = null;
        return clips[name] = found.Reader.ReadClip(name, found.Line);
    }

    /// <returns>none if there is no such animator.</returns>
    public Controller Controller(string name)
    {
        if (controllers.TryGetValue(name, out var known)) return known;
        return animators.ContainsKey(name) ? controllers[name] = new ControllerReader(name, Clip).Read(LinesOf(name)) : outer?.Controller(name);
    }

    /// <summary>"animator fox like wolf" has all of the wolf's lines after its own.</summary>
    List<Line> LinesOf(string name)
    {
        var lines = new List<Line>();
        var seen = new HashSet<string>();
        TryFind(name, out var found);
        while (true)
        {
            var (head, like) = found;
            if (!seen.Add(head.Place)) throw head.Wrong($"'{like}' is like itself");
            lines.AddRange(head.Fresh().Below);
            if (like == null) return lines;
            if (!TryFind(like, out found)) throw head.Wrong($"there is no animator '{like}'");
        }
    }

    bool TryFind(string name, out (Line Head, string Like) found) =>
        animators.TryGetValue(name, out found) || (outer != null && outer.TryFind(name, out found));
}
