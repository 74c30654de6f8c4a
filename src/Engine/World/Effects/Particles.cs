using System.Numerics;

namespace Zererizoz.Engine;

public enum Facing
{
    /// <summary>Turned to the camera.</summary>
    Camera,
    /// <summary>To the camera, drawn out along the way it flies.</summary>
    Along,
    /// <summary>Flat on the ground.</summary>
    Ground,
    /// <summary>As the object stands, looking along its forward axis.</summary>
    Fixed,
}

public enum ParticleSource { Point, Ball, Ring, Disc }

/// <summary>
/// Many small pictures that fly out, change and fade. Where each one is follows from its number and its age alone: nothing is
/// kept for it, and what nobody sees costs nothing. They begin anew whenever their object is shown.
/// </summary>
public sealed partial class Particles : Component, IDrawn
{
    double startedAt, stoppedAt = double.MaxValue;
    uint seed;

    [Setting] public ParticlePicture Picture { get; set; }
    [Setting] public Blending Blending { get; set; } = Blending.Add;
    [Setting] public Facing Facing { get; set; }

    /// <summary>So many at once at the start.</summary>
    [Setting] public int Burst { get; set; }

    /// <summary>So many a second, for so long.</summary>
    [Setting] public float Rate { get; set; }
    [Setting] public float Duration { get; set; } = 1;
    [Setting] public float Delay { get; set; }
    [Setting] public bool Loops { get; set; }

    /// <summary>From and to: each particle has its own between them.</summary>
    [Setting] public Vector2 Life { get; set; } = Vector2.One;
    [Setting] public Vector2 Speed { get; set; }

    /// <summary>At its birth and at its end.</summary>
    [Setting] public Vector2 Size { get; set; } = new(0.2f, 0.2f);

    /// <summary>How much the particles' sizes differ, from 0 to 1.</summary>
    [Setting] public float Variety { get; set; } = 0.3f;

    /// <summary>For pictures that are longer than wide.</summary>
    [Setting] public float Length { get; set; } = 1;

    [Setting] public Color FirstColor { get; set; } = Color.White;
    [Setting] public Color LastColor { get; set; } = Color.Clear;

    /// <summary>The part of its life in which a particle appears.</summary>
    [Setting] public float FadeIn { get; set; } = 0.1f;

    [Setting] public ParticleSource Source { get; set; }
    [Setting] public float Radius { get; set; }

    /// <summary>How far ways lean away from the object's upward axis, in degrees: 0 straight up, 90 along the ground, 180 all around.</summary>
    [Setting] public float Spread { get; set; } = 180;

    /// <summary>Upwards speed that is added each second; below 0 particles fall.</summary>
    [Setting] public float Lift { get; set; }

    /// <summary>How quickly the first speed is lost.</summary>
    [Setting] public float Drag { get; set; }

    /// <summary>Degrees a second.</summary>
    [Setting] public float Spin { get; set; }

    /// <summary>Degrees; those that face the camera only roll. Others turn about all axes, against the object.</summary>
    [Setting] public Vector3 StartRotation { get; set; }

    /// <summary>Rolled anyhow, so that equal pictures look different.</summary>
    [Setting] public bool IsRolled { get; set; }

    public bool IsPlaying => IsActiveInTree && Age < (Loops && stoppedAt == double.MaxValue ? double.MaxValue : LastBirth + Life.Y);

    float Age => (float)(App.Time.Game - startedAt) - Delay;
    double LastBirth => Math.Min(stoppedAt, Duration);

    public void Play()
    {
        startedAt = App.Time.Game;
        stoppedAt = double.MaxValue;
        seed += 7919;
    }

    /// <summary>No more come; those that fly live on.</summary>
    public void Stop() => stoppedAt = Math.Min(stoppedAt, Age);

    internal override void ObjectShown()
    {
        seed = (uint)App.Time.FrameCount * 31 + (uint)GetHashCode();
        Play();
        App.Part<WorldDrawing>().Add(this);
    }

    internal override void ObjectHidden() => App.Part<WorldDrawing>().Remove(this);

    void IDrawn.Draw(in Sight sight, WorldPass pass)
    {
        float age = Age;
        if (age < 0 || !IsPlaying) return;
        float reach = Radius + (Speed.Y * Life.Y + MathF.Abs(Lift) * Life.Y * Life.Y / 2) + MathF.Max(Size.X, Size.Y) * Length;
        var world = Object.World;
        float scale = Sight.ScaleOf(world);
        if (!sight.Sees(world.Translation, reach * scale, out float distance) || !sight.ShowsLayer(Object.Layer, distance)) return;

        var texture = App.Part<ParticlePictures>().Texture;
        var frame = new Frame(texture, world, scale, Object.Rotation, sight.Right, sight.Up, sight.Forward, sight.Eye);
        for (float round = Loops && Burst > 0 ? MathF.Max(0, MathF.Floor((age - Life.Y) / Duration) * Duration) : 0; round <= age; round += Duration)
        {
            for (int i = 0; i < Burst && round <= LastBirthOf(round); i++) Add(pass, frame, (uint)(i + round * 1000), age - round);
            if (!Loops) break;
        }
        if (Rate <= 0) return;
        int newest = (int)(MathF.Min(age, (float)(Loops ? stoppedAt : LastBirth)) * Rate);
        for (int i = Math.Max(0, (int)((age - Life.Y) * Rate)); i <= newest; i++) Add(pass, frame, (uint)(i + 100_000), age - i / Rate);
    }

    double LastBirthOf(float round) => Loops ? stoppedAt : round;

    readonly record struct Frame(Texture Texture, Matrix4x4 World, float Scale, Quaternion Rotation, Vector3 Right, Vector3 Up, Vector3 Forward, Vector3 Eye);

    void Add(WorldPass pass, in Frame frame, uint number, float age)
    {
        uint dice = Mix(number * 2654435761 + seed);
        float life = float.Lerp(Life.X, Life.Y, Roll(ref dice)), part = age / life;
        if (part is < 0 or >= 1) return;

        float around = Roll(ref dice) * MathF.Tau, lean = Roll(ref dice), speed = float.Lerp(Speed.X, Speed.Y, Roll(ref dice));
        float height = MathF.Cos(MathF.Sqrt(lean) * Spread * MathF.PI / 180), out1 = MathF.Sqrt(MathF.Max(0, 1 - height * height));
        // On the ground all lean as far as they may: a ring spreads evenly.
        if (Spread == 90) (height, out1) = (0, 1);
        var way = new Vector3(MathF.Sin(around) * out1, height, MathF.Cos(around) * out1);
        float from = Source switch
        {
            ParticleSource.Ring => Radius,
            ParticleSource.Disc => Radius * MathF.Sqrt(Roll(ref dice)),
            ParticleSource.Ball => Radius * MathF.Cbrt(Roll(ref dice)),
            _ => 0,
        };
        var start = Source == ParticleSource.Ball ? way * from : new Vector3(MathF.Sin(around), 0, MathF.Cos(around)) * from;
        float flown = Drag > 0 ? (1 - MathF.Exp(-Drag * age)) / Drag : age;
        var at = Vector3.Transform(start + way * (speed * flown), frame.World) + new Vector3(0, Lift * age * age / 2 * frame.Scale, 0);

        float size = float.Lerp(Size.X, Size.Y, part) * (1 + Variety * (Roll(ref dice) * 2 - 1)) * frame.Scale / 2;
        float roll = (StartRotation.Z + Spin * age) * MathF.PI / 180 + (IsRolled ? Roll(ref dice) * MathF.Tau : 0);
        var color = Color.Between(FirstColor, LastColor, part);
        if (part < FadeIn) color = color with { A = (byte)(color.A * part / FadeIn) };

        var (right, up) = Axes(frame, way, speed, age, roll);
        right *= size;
        up *= size * Length;
        pass.Particles.Add(new(frame.Texture, Blending, at - right + up, at - right - up, at + right - up, at + right + up,
            ParticlePictures.Place(Picture), color.Premultiplied, Vector3.Distance(at, frame.Eye)));
    }

    (Vector3 Right, Vector3 Up) Axes(in Frame frame, Vector3 way, float speed, float age, float roll)
    {
        Vector3 right = frame.Right, up = frame.Up;
        if (Facing == Facing.Along)
        {
            var flight = Vector3.TransformNormal(way, frame.World) * speed * MathF.Exp(-Drag * age) + new Vector3(0, Lift * age, 0);
            // Straight towards the eye there is no length to show.
            var across = Vector3.Cross(flight, frame.Forward);
            return across.LengthSquared() < 1e-8f ? (right, up) : (Vector3.Normalize(across), Vector3.Normalize(flight));
        }
        if (Facing != Facing.Camera)
        {
            var rotation = frame.Rotation * Angles3D.ToRotation(StartRotation with { Z = 0 });
            right = Vector3.Transform(Vector3.UnitX, rotation);
            up = Vector3.Transform(Facing == Facing.Ground ? Vector3.UnitZ : Vector3.UnitY, rotation);
        }
        float sin = MathF.Sin(roll), cos = MathF.Cos(roll);
        return (right * cos + up * sin, up * cos - right * sin);
    }

    /// <returns>from 0 to 1.</returns>
    static float Roll(ref uint dice)
    {
        dice = Mix(dice + 0x9e3779b9);
        return (dice >> 8) / (float)(1 << 24);
    }

    static uint Mix(uint n)
    {
        n ^= n >> 16;
        n *= 0x7feb352d;
        n ^= n >> 15;
        n *= 0x846ca68b;
        return n ^ n >> 16;
    }
}
