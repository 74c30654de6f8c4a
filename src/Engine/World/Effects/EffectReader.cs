/*
 * Keeps effect descriptions by name and builds particle objects from them on demand. Add stores
 * only the head line of each effect, so mistakes in the lines below it come to light in
 * NewTemplate, not while files are loaded. NewTemplate then walks from the effect along its 'like'
 * chain, adding the components and clouds of every effect on the way to one root object. Names
 * missing here are looked up in the outer reader.
 */
using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// Reads effects. Each line below "effect NAME" is one cloud of particles, with options named after the settings of
/// <see cref="Particles"/>:
/// <code>
/// effect spark-hit
///   color hot #ffe090
///   spark  burst 12  life 0.2 0.4  speed 3 6  size 0.15 0  color hot,#ff6020  facing along  lift -9
///   ring   burst 1   life 0.3      size 0.3 1.6  color hot
/// effect ice{1-3}-hit like spark-hit    three names; other colours, the same movement
///   color hot #c0f0ff
///   with Homing                         a component for the effect's object
/// </code>
/// </summary>
/// <param name="outer">whose effects these may be like.</param>
public sealed class EffectReader(EffectReader outer = null)
{
    readonly Dictionary<string, (Line Head, string Like)> effects = new(StringComparer.OrdinalIgnoreCase);

    public IEnumerable<string> Names => effects.Keys;
    /// <summary>
    /// Leaves the outer reader out, unlike TryFind.
    /// </summary>
    internal bool Has(string name) => effects.ContainsKey(name);

    public void Add(string file, string text)
    {
        foreach (var line in Line.ReadAll(text, file))
        {
            if (line.Kind != "effect") throw line.Wrong($"'{line.Kind}' is no effect");
            string name = line.Word("a name"), like = line.Option("like");
            line.Done();
            // All names from one pattern share the same head line. A name may occur once in this
            // reader, whatever its case, but it may repeat one of the outer reader, which it then
            // hides.
            foreach (string each in ManyNames.Of(name, line))
                if (!effects.TryAdd(each, (line, like))) throw line.Wrong($"there are two effects '{each}'");
        }
    }

    bool TryFind(string name, out (Line Head, string Like) found) => effects.TryGetValue(name, out found) || (outer != null && outer.TryFind(name, out found));

    /// <summary>The effect as an object to be copied into a scene; none if there is no such effect.</summary>
    public SceneObject NewTemplate(string name)
    {
        if (!TryFind(name, out var effect)) return null;
        // Only the part after the last slash names the object: 'fire/hit' becomes 'hit'. Without a
        // slash LastIndexOf gives -1, and the whole name is kept.
        var root = SceneObject.NewTemplate(name[(name.LastIndexOf('/') + 1)..]);
        Colors colors = null;
        var seen = new HashSet<string>();
        while (true)
        {
            var (head, like) = effect;
            // Without this check a circle of likes would never end. Names from one pattern have
            // the same place, so 'a{1,2} like a1' counts as a circle too.
            if (!seen.Add(head.Place)) throw head.Wrong($"'{like}' is like itself");
            // One head serves several names and many templates, so each reading asks for fresh
            // lines.
            var lines = head.Fresh().Below;
            // Colours are handed down the chain: the 'hot' of ice1-hit is already known when the
            // clouds of spark-hit are read, which gives them other colours with the same movement.
            colors = new(colors);
            // All colours are defined before any cloud is read, so a colour line may stand below
            // the cloud that uses it.
            foreach (var line in lines.Where(l => l.Kind == "color")) colors.Define(line);
            foreach (var line in lines.Where(l => l.Kind == "with")) AddComponent(line, root);
            foreach (var line in lines.Where(l => l.Kind is not ("color" or "with"))) Read(line, colors, root);
            if (like == null) return root;
            // The search starts at this reader again, even if the current effect came from the
            // outer one. An effect of the game's that is like 'b' therefore takes this reader's
            // 'b' if there is one.
            if (!TryFind(like, out effect)) throw head.Wrong($"there is no effect '{like}'");
        }
    }

    static void AddComponent(Line line, SceneObject root)
    {
        string name = line.Word("a component");
        line.Done();
        root.Attach((App.Current.Components.Named(name) ?? throw line.Wrong($"there is no component '{name}'")).Make());
    }

    static void Read(Line line, Colors colors, SceneObject root)
    {
        if (!Enum.TryParse(line.Kind, ignoreCase: true, out ParticlePicture picture)) throw line.Wrong($"there is no picture '{line.Kind}'");
        var p = new SceneObject(picture.ToString(), root).Add<Particles>();
        p.Picture = picture;
        if (line.Has("soft")) p.Blending = Blending.Normal;
        p.Loops = line.Has("loop");
        p.IsRolled = line.Has("rolled");
        p.Object.LocalPosition = line.Option("at", Vector3.Zero);
        p.Object.LocalAngles = line.Option("turn", Vector3.Zero);
        // The fraction is cut off: 'burst 0.5' becomes 0 and is refused below unless there is a
        // rate.
        p.Burst = (int)line.Option("burst", 0f);
        p.Rate = line.Option("rate", 0f);
        p.Duration = line.Option("for", 1f);
        p.Delay = line.Option("delay", 0f);
        p.Life = Pair(line, "life", p.Life);
        p.Speed = Pair(line, "speed", p.Speed);
        p.Size = Pair(line, "size", p.Size);
        // A lone particle keeps exactly the size that is written, as there are no others to differ
        // from. Burst has to be set before this line.
        p.Variety = line.Option("variety", p.Burst == 1 ? 0 : p.Variety);
        p.Length = line.Option("length", 1f);
        p.FadeIn = line.Option("fadein", p.FadeIn);
        p.Radius = line.Option("radius", 0f);
        // A radius alone is enough to spread the births through a ball; this needs Radius to be
        // set already.
        p.Source = Choice(line, "from", p.Radius > 0 ? ParticleSource.Ball : ParticleSource.Point);
        p.Facing = Choice(line, "facing", Facing.Camera);
        p.Spread = line.Option("spread", p.Spread);
        p.Lift = line.Option("lift", 0f);
        p.Drag = line.Option("drag", 0f);
        p.Spin = line.Option("spin", 0f);
        p.StartRotation = line.Option("rotation", Vector3.Zero);
        var named = line.OptionNames("color");
        // Without a colour the particles' own first colour stays. With one name the colour holds
        // while it fades; with two it moves to the second.
        if (named.Length > 0) p.FirstColor = colors.Find(named[0], line);
        p.LastColor = named.Length > 1 ? colors.Find(named[1], line) : p.FirstColor;
        // Particles always leave gently.
        p.LastColor = p.LastColor with { A = 0 };
        line.Done();
        if (p.Burst <= 0 && p.Rate <= 0) throw line.Wrong("how many? Say 'burst' or 'rate'");
        // Particles.Draw divides by Duration and steps its rounds by it, so a looping burst with 0
        // would never get to the end; a particle's age is divided by its life.
        if (p.Duration <= 0 || p.Life.X <= 0) throw line.Wrong("'for' and 'life' need some time");
    }

    /// <summary>
    /// One number fills both ends: 'life 0.3' gives 0.3 to 0.3, while 'size 0.15 0' shrinks to
    /// nothing. A missing option leaves the given default.
    /// </summary>
    static Vector2 Pair(Line line, string option, Vector2 otherwise) => line.OptionNumbers(option) switch
    {
        null => otherwise,
        [var one] => new(one),
        [var from, var to] => new(from, to),
        _ => throw line.Wrong($"'{option}' takes one number or two"),
    };

    static T Choice<T>(Line line, string option, T otherwise) where T : struct, Enum
    {
        if (line.Option(option) is not { } word) return otherwise;
        return Enum.TryParse(word, ignoreCase: true, out T value) ? value : throw line.Wrong($"'{option}' is one of {string.Join(", ", Enum.GetNames<T>())}");
    }
}
