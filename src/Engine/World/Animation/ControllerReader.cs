using System.Globalization;

namespace Zererizoz.Engine;

/// <summary>
/// Reads how an animator goes from state to state:
/// <code>
/// animator wolf
///   clips wolf animal                 where clips are looked for, the first set first
///   bool run
///   trigger attack1
///   float speed 1
///   layer Base                        the first state is where it begins
///     any                             from wherever it is; "again" also from the same state
///       to attack when attack1 blend 0.06
///     state idle clip idle tag Idle
///       to run when run blend 0.15
///     state attack tag attack hook HitState clip bite,claw by weapon speed speed
///       to idle after 0.9 blend 0.2   when that part of the movement has passed
/// </code>
/// Conditions: "run", "not run", "weapon = 2", "weapon != 2", "speed above 3", "speed below 3", with "and" between them.
/// </summary>
sealed class ControllerReader(string name, Func<string, Clip> findClip)
{
    readonly List<AnimatorParameter> parameters = [];
    readonly List<Controller.Layer> layers = [];
    readonly List<string> bones = [];
    string[] clipSets = [];

    public Controller Read(List<Line> lines)
    {
        foreach (var line in lines)
            switch (line.Kind)
            {
                case "clips":
                    // A variant's own sets come before those of what it is like.
                    clipSets = [.. clipSets, .. Rest(line)];
                    break;
                case "bool" or "int" or "trigger" or "float": ReadParameters(line); break;
            }
        foreach (var line in lines)
            switch (line.Kind)
            {
                case "layer": layers.Add(ReadLayer(line)); break;
                case "clips" or "bool" or "int" or "trigger" or "float": break;
                default: throw line.Wrong($"an animator has no '{line.Kind}'");
            }
        foreach (var movement in layers.SelectMany(l => l.States).SelectMany(s => s.Movements))
            movement.Places = [.. bones.Select(b => Array.IndexOf(movement.Clip.Bones, b))];
        return new() { Name = name, Parameters = [.. parameters], Layers = [.. layers], Bones = [.. bones] };
    }

    static List<string> Rest(Line line)
    {
        var words = new List<string>();
        while (line.TryWord() is { } word) words.Add(word);
        line.Done();
        return words;
    }

    void ReadParameters(Line line)
    {
        var kind = Enum.Parse<ParameterKind>(line.Kind, ignoreCase: true);
        foreach (string word in Rest(line))
            if (float.TryParse(word, CultureInfo.InvariantCulture, out float value) && parameters.Count > 0)
                parameters[^1] = parameters[^1] with { Default = value };
            else parameters.Add(new(word, kind, 0));
    }

    int Parameter(string word, Line line)
    {
        int index = parameters.FindIndex(p => p.Name == word);
        return index >= 0 ? index : throw line.Wrong($"there is no parameter '{word}'");
    }

    Controller.Layer ReadLayer(Line line)
    {
        var layer = new Controller.Layer { Name = line.Word("a name") };
        line.Done();
        var states = line.Below.Where(l => l.Kind == "state").ToList();
        var names = states.ConvertAll(s => s.Word("a name"));
        if (names.Count == 0) throw line.Wrong("a layer needs a state");
        layer.States = [.. states.Select((s, i) => ReadState(names[i], s, names))];
        layer.FromAny = [.. line.Below.Where(l => l.Kind == "any").SelectMany(l => l.Below).Select(l => ReadTransition(l, names))];
        if (line.Below.Find(l => l.Kind is not ("state" or "any")) is { } stray) throw stray.Wrong($"a layer has no '{stray.Kind}'");
        return layer;
    }

    Controller.State ReadState(string stateName, Line line, List<string> names)
    {
        var state = new Controller.State
        {
            Name = stateName,
            Tag = line.Option("tag", ""),
            Movements = Array.ConvertAll(line.OptionNames("clip"), clip => Movement(clip, line)),
            ChosenBy = line.Option("by") is { } chooser ? Parameter(chooser, line) : -1,
        };
        if (line.Option("speed") is { } speed)
            if (float.TryParse(speed, CultureInfo.InvariantCulture, out float number)) state.Speed = number;
            else state.SpeedBy = Parameter(speed, line);
        var hooks = new List<HookMaker>();
        while (line.Option("hook") is { } hook) hooks.Add(Hook(hook, line));
        state.Hooks = [.. hooks];
        line.Done();
        state.Transitions = [.. line.Below.Select(l => ReadTransition(l, names))];
        return state;
    }

    /// <summary>"CountingHook" or "CountingHook,Count=3".</summary>
    static HookMaker Hook(string text, Line line)
    {
        var parts = text.Split(',');
        return new(parts[0], Array.ConvertAll(parts[1..], part =>
        {
            var pair = part.Split('=');
            return pair.Length == 2 && int.TryParse(pair[1], CultureInfo.InvariantCulture, out int value)
                ? (pair[0], value) : throw line.Wrong($"'{part}' is no Field=Number");
        }));
    }

    Controller.Movement Movement(string clipName, Line line)
    {
        var clip = clipSets.Select(set => findClip($"{set}/{clipName}")).FirstOrDefault(c => c != null) ?? findClip(clipName)
            ?? throw line.Wrong($"there is no clip '{clipName}' in {string.Join(", ", clipSets)}");
        foreach (string bone in clip.Bones)
            if (!bones.Contains(bone)) bones.Add(bone);
        return new(clip);
    }

    Controller.Transition ReadTransition(Line line, List<string> names)
    {
        if (line.Kind != "to") throw line.Wrong("a transition begins with 'to'");
        string target = line.Word("a state");
        int to = names.IndexOf(target);
        if (to < 0) throw line.Wrong($"there is no state '{target}'");
        bool isAgain = line.Has("again");
        float after = line.Option("after", -1f), blend = line.Option("blend", 0.1f);
        var conditions = line.Has("when") ? ReadConditions(line) : [];
        line.Done();
        if (conditions.Length == 0 && after < 0) throw line.Wrong("when does it go there?");
        return new(to, conditions, after, blend, isAgain);
    }

    Controller.Condition[] ReadConditions(Line line)
    {
        var words = new List<string>();
        while (line.TryWord() is { } word) words.Add(word);
        var conditions = new List<Controller.Condition>();
        for (int i = 0; i < words.Count; i++)
        {
            if (words[i] == "and") continue;
            bool isNot = words[i] == "not" && i + 1 < words.Count;
            int parameter = Parameter(words[isNot ? ++i : i], line);
            Controller.Test? test = i + 2 < words.Count ? words[i + 1] switch
            {
                "=" => Controller.Test.Equal,
                "!=" => Controller.Test.NotEqual,
                "above" => Controller.Test.Above,
                "below" => Controller.Test.Below,
                _ => null,
            } : null;
            if (test == null) conditions.Add(new(parameter, isNot ? Controller.Test.Equal : Controller.Test.NotEqual, 0));
            else if (float.TryParse(words[i + 2], CultureInfo.InvariantCulture, out float value))
                (conditions, i) = ([.. conditions, new(parameter, test.Value, value)], i + 2);
            else throw line.Wrong($"'{words[i + 2]}' is no number");
        }
        return [.. conditions];
    }
}
