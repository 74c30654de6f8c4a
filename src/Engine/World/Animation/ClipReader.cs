using System.Globalization;
using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// Reads movements. Poses name bones with their angles in degrees (pitch; or pitch, yaw and roll); clips go from pose to pose:
/// <code>
/// skeleton hero/bones              short names of bones come from here; without it, names and paths of objects
/// pose stand
///   arm.L 0 0 -8
///   hips 0 0 0  move 0 -0.02 0
/// pose strike like stand           all of "stand", and what else it says
///   chest 20 30 0
/// clip attack 0.6
///   at 0 stand
///   at 0.2 strike
///   event 0.2 AttackEvent 1
/// clip walk 0.8 loop mirrored      the second half is the first one on the other side
/// clip skill7 like spin            the same movement, here at its own length, with other events
///   event 0.3 SkillEvent 7
/// clip open 0.3
///   value Frame/Title Image.Color  0 #FFFFFF00  0.3 #FFFFFF
///   active Frame  0 yes
/// </code>
/// </summary>
sealed class ClipReader(Skeleton skeleton, Func<string, Clip> findClip)
{
    const float StepsPerSecond = 30;

    /// <summary>A bone in a pose, still as angles: they slide from pose to pose without losing turns.</summary>
    readonly record struct Bent(Vector3 Angles, Vector3 Move, Vector3 Scale)
    {
        public static readonly Bent Not = new(default, default, Vector3.One);
    }

    readonly Dictionary<string, Dictionary<string, Bent>> poses = [];

    public void ReadPose(Line line)
    {
        string name = line.Word("a name");
        var pose = line.Option("like") is { } other ? new Dictionary<string, Bent>(PoseNamed(other, line)) : [];
        string mirrored = line.Option("mirror");
        if (mirrored != null) pose = Mirrored(PoseNamed(mirrored, line));
        line.Done();
        ReadBones(line.Below, pose);
        if (!poses.TryAdd(name, pose)) throw line.Wrong($"there are two poses '{name}'");
    }

    Dictionary<string, Bent> PoseNamed(string name, Line line) =>
        poses.TryGetValue(name, out var pose) ? pose : name == "rest" ? [] : throw line.Wrong($"there is no pose '{name}'");

    void ReadBones(IEnumerable<Line> lines, Dictionary<string, Bent> pose)
    {
        foreach (var line in lines)
        {
            string bone = BoneName(line.Kind, line);
            Vector3 move = line.Option("move", Vector3.Zero), scale = line.Option("scale", Vector3.One);
            var n = line.Numbers();
            line.Done();
            if (n.Length is not (0 or 1 or 3)) throw line.Wrong("a bone takes its pitch, or pitch, yaw and roll");
            var angles = n.Length == 0 ? default : n.Length == 1 ? new Vector3(n[0], 0, 0) : new(n);
            pose[bone] = new(angles, move, scale);
        }
    }

    string BoneName(string name, Line line)
    {
        if (skeleton == null) return name;
        int bone = skeleton.Find(name);
        return bone >= 0 ? name : throw line.Wrong($"there is no bone '{name}'");
    }

    Dictionary<string, Bent> Mirrored(Dictionary<string, Bent> pose) => pose.ToDictionary(
        b => skeleton == null ? b.Key : skeleton.Bones[skeleton.Mirrored(skeleton.Find(b.Key))].ShortName,
        b => new Bent(b.Value.Angles * new Vector3(1, -1, -1), b.Value.Move * new Vector3(-1, 1, 1), b.Value.Scale));

    public Clip ReadClip(string name, Line line)
    {
        bool loops = line.Has("loop"), isMirrored = line.Has("mirrored");
        var like = line.Option("like") is { } other ? findClip(other) ?? throw line.Wrong($"there is no clip '{other}'") : null;
        float length = line.Numbers() is [var own] ? own : like?.Length ?? throw line.Wrong("a clip needs its length in seconds");
        line.Done();
        if (length <= 0) throw line.Wrong("a clip needs some time");

        var keys = new List<(float Time, Dictionary<string, Bent> Pose)>();
        var events = new List<ClipEvent>();
        var values = new List<ValueTrack>();
        foreach (var below in line.Below)
            switch (below.Kind)
            {
                case "at": keys.Add(Key(below)); break;
                case "event": events.Add(Event(below)); break;
                case "value" or "active": values.Add(Value(below)); break;
                default: throw below.Wrong($"a clip has no '{below.Kind}'");
            }
        if (isMirrored) keys.AddRange(keys.ConvertAll(k => (k.Time + length / 2, Mirrored(k.Pose))));
        if (keys.Find(k => k.Time > length + 1e-4f) is { Pose: not null }) throw line.Wrong($"a pose lies beyond the clip's {length} seconds");
        if (loops && keys.Count > 0 && keys[^1].Time < length) keys.Add((length, keys[0].Pose));

        if (like != null && keys.Count > 0) throw line.Wrong("a clip that is like another one has no poses of its own");
        if (like != null) return like with { Name = name, Length = length, Events = InOrder(events) };
        string[] bones = [.. keys.SelectMany(k => k.Pose.Keys).Distinct()];
        return new()
        {
            Name = name,
            Length = length,
            Loops = loops,
            Events = InOrder(events),
            Bones = Array.ConvertAll(bones, b => skeleton == null ? b : skeleton.Bones[skeleton.Find(b)].Name),
            Steps = Steps(bones, keys, length, loops),
            Values = [.. values],
        };
    }

    static ClipEvent[] InOrder(List<ClipEvent> events) => [.. events.OrderBy(e => e.Time)];

    (float, Dictionary<string, Bent>) Key(Line line)
    {
        float time = line.Number1("a time");
        var pose = new Dictionary<string, Bent>(PoseNamed(line.Word("a pose"), line));
        line.Done();
        ReadBones(line.Below, pose);
        return (time, pose);
    }

    static ClipEvent Event(Line line)
    {
        float time = line.Number1("a time");
        string method = line.Word("a method"), argument = line.TryWord();
        line.Done();
        return new(time, method, int.TryParse(argument, CultureInfo.InvariantCulture, out int number) ? number : argument);
    }

    static ValueTrack Value(Line line)
    {
        string target = line.Word("an object"), setting = line.Kind == "active" ? null : line.Word("Component.Setting");
        int dot = setting?.IndexOf('.') ?? 0;
        if (dot < 0) throw line.Wrong($"'{setting}' is no Component.Setting");
        var keys = new List<(float, string)>();
        while (line.TryWord() is { } time) keys.Add((line.ToNumber(time), line.Word("a value")));
        line.Done();
        return keys.Count > 0 ? new(target == "." ? "" : target, setting?[..dot], setting?[(dot + 1)..], [.. keys]) : throw line.Wrong("no values");
    }

    /// <summary>Works the movement out in advance, so that playing it is one look-up and one blend a bone.</summary>
    static Pose[] Steps(string[] bones, List<(float Time, Dictionary<string, Bent> Pose)> keys, float length, bool loops)
    {
        if (bones.Length == 0) return [];
        int count = (int)MathF.Ceiling(length * StepsPerSecond) + 1;
        var steps = new Pose[count * bones.Length];
        var times = keys.ConvertAll(k => k.Time);
        for (int b = 0; b < bones.Length; b++)
        {
            var bent = keys.ConvertAll(k => k.Pose.GetValueOrDefault(bones[b], Bent.Not));
            Vector3[] angles = [.. bent.Select(x => x.Angles)], moves = [.. bent.Select(x => x.Move)], scales = [.. bent.Select(x => x.Scale)];
            for (int i = 0; i < count; i++)
            {
                float time = length * i / (count - 1);
                steps[i * bones.Length + b] = new()
                {
                    Turn = Angles3D.ToRotation(Smooth(times, angles, time, loops)),
                    Move = Smooth(times, moves, time, loops),
                    Scale = Smooth(times, scales, time, loops),
                };
            }
        }
        return steps;
    }

    /// <summary>A curve through the keys that slows down where it turns round and never swings beyond them.</summary>
    static Vector3 Smooth(List<float> times, Vector3[] values, float time, bool loops)
    {
        int next = times.FindIndex(t => t > time);
        if (next == 0) return values[0];
        if (next < 0) return values[^1];
        float span = times[next] - times[next - 1], t = (time - times[next - 1]) / span;
        Vector3 a = values[next - 1], b = values[next];
        Vector3 out1 = Slope(next - 1) * span, in2 = Slope(next) * span;
        return a + t * (out1 + t * (3 * (b - a) - 2 * out1 - in2 + t * (2 * (a - b) + out1 + in2)));

        Vector3 Slope(int i)
        {
            int last = values.Length - 1;
            bool isEnd = i == 0 || i == last;
            if (isEnd && (!loops || last < 2)) return default;
            int before = i == 0 ? last - 1 : i - 1, after = i == last ? 1 : i + 1;
            var come = (values[i] - values[before]) / (i == 0 ? times[last] - times[last - 1] : times[i] - times[i - 1]);
            var go = (values[after] - values[i]) / (i == last ? times[1] - times[0] : times[after] - times[i]);
            return new(Mean(come.X, go.X), Mean(come.Y, go.Y), Mean(come.Z, go.Z));
        }

        static float Mean(float a, float b) => a * b <= 0 ? 0 : 2 * a * b / (a + b);
    }
}
