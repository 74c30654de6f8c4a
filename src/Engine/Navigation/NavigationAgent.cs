using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>Moves its object over the ground. While it is off, hidden or off the ground, every call does nothing.</summary>
public sealed partial class NavigationAgent : Component
{
    const float ReachesGround = 2;

    /// <summary>A shorter step is lost in the rounding of a position, and the agent would never arrive.</summary>
    const float ShortestStep = 0.001f;

    /// <summary>How a step is shared out while somebody is in the way; together they are as long as any other.</summary>
    const float Onward = 0.35f, Aside = 0.94f;

    readonly NavigationPath path = new();
    NavigationMap map;
    Vector3 destination, velocity, ownPosition;
    bool enabled = true, hasPath, stopped, pushed;
    int next, plannedVersion, side;

    [Setting] public float Speed { get; set; } = 3.5f;
    [Setting] public float StoppingDistance { get; set; }

    /// <summary>Degrees a second at which the object turns along its way.</summary>
    [Setting] public float TurningSpeed { get; set; } = 720;
    [Setting] public bool TurnsAlongWay { get; set; } = true;
    [Setting] public NavigationAreas Areas { get; set; } = NavigationAreas.Walkable;

    /// <summary>The object's height above the ground.</summary>
    [Setting] public float BaseHeight { get; set; }

    /// <summary>How far from its middle others keep while they walk around it; 0 for who is in nobody's way.</summary>
    public float Room { get; set; }

    /// <summary>It walks around others instead of through them.</summary>
    public bool GoesAround { get; set; }

    [Setting] public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if ((object)Object == null || !Object.IsActiveInTree) return;
            if (value) Place();
            else Leave();
        }
    }

    public bool IsOnGround => map != null && IsWorking;
    public bool HasPath => hasPath;
    public PathState PathState => path.State;
    public IReadOnlyList<Vector3> Corners => path.Corners;

    /// <summary>Where the agent stands, and the corners that it hasn't passed yet.</summary>
    public IEnumerable<Vector3> CornersAhead => path.Corners.Skip(next).Prepend(Object.Position);

    bool IsWorking => enabled && !IsDestroyed && Object.IsActiveInTree;

    internal override void ObjectShown()
    {
        App.Part<Navigation>().Add(this);
        if (enabled) Place();
    }

    internal override void ObjectHidden()
    {
        App.Part<Navigation>().Remove(this);
        Leave();
    }

    void Place()
    {
        map = Navigation.MapAt(Object.Position, ReachesGround + MathF.Abs(BaseHeight), Areas, out var ground);
        if (map != null) Put(ground);
    }

    void Leave()
    {
        map = null;
        ClearPath();
    }

    void Put(Vector3 ground) => Object.Position = ownPosition = ground + new Vector3(0, BaseHeight, 0);

    /// <summary>Where the agent is heading.</summary>
    public Vector3 Destination { get => destination; set => SetDestination(value); }

    /// <returns>whether there is a way, if only a part of it.</returns>
    public bool SetDestination(Vector3 point)
    {
        if (!IsOnGround) return false;
        destination = point;
        stopped = false;
        Plan();
        return hasPath;
    }

    void Plan()
    {
        App.Part<Navigation>().Find(map, Object.Position - new Vector3(0, BaseHeight, 0), destination, path);
        plannedVersion = map.Version;
        hasPath = path.State != PathState.Invalid;
        next = 1;
        if (!hasPath) velocity = default;
    }

    public void ClearPath()
    {
        hasPath = false;
        velocity = default;
        path.Corners.Clear();
    }

    /// <summary>Pauses the way without forgetting it.</summary>
    public bool IsStopped
    {
        get => stopped;
        set
        {
            stopped = value;
            if (value) velocity = default;
        }
    }

    /// <summary>Exactly zero at rest. A velocity given from outside moves the agent until it gets a way or another one.</summary>
    public Vector3 Velocity
    {
        get => velocity;
        set
        {
            if (!IsOnGround) return;
            velocity = value;
            pushed = value != default;
        }
    }

    /// <summary>The way still to go along the corners.</summary>
    public float RemainingDistance
    {
        get
        {
            if (!hasPath || next >= path.Corners.Count) return 0;
            float sum = Flat(path.Corners[next] - Object.Position).Length();
            for (int i = next + 1; i < path.Corners.Count; i++) sum += Flat(path.Corners[i] - path.Corners[i - 1]).Length();
            return sum;
        }
    }

    /// <summary>Moves by an offset, and along the edge where the ground isn't open.</summary>
    public void Shift(Vector3 offset)
    {
        if (!IsOnGround) return;
        Put(map.Slide(Object.Position, offset));
    }

    internal void Move(float seconds)
    {
        if (!IsOnGround || seconds <= 0) return;
        // A position set from outside is accepted; the way goes on from there.
        if (Object.Position != ownPosition)
        {
            if (!map.Nearest(Object.Position, ReachesGround, out var ground)) return;
            ownPosition = Object.Position;
            if (hasPath) Plan();
            else if (!pushed) Put(ground);
        }
        if (hasPath && !stopped) Follow(seconds);
        else if (pushed) Shift(velocity * seconds);
        else velocity = default;
    }

    void Follow(float seconds)
    {
        if (plannedVersion != map.Version) Plan();
        if (!hasPath) return;
        pushed = false;
        float way = Speed * seconds;
        if (RemainingDistance <= MathF.Max(StoppingDistance, 0) || next >= path.Corners.Count)
        {
            Arrive();
            return;
        }
        var before = Object.Position;
        var at = before;
        // Around somebody who stands on its very goal it would circle for ever.
        var aside = GoesAround && RemainingDistance > Room ? WayAround(way * Aside) : default;
        // It always comes a little nearer, too, so that no crowd keeps it away for ever.
        if (aside != default) way *= Onward;
        way = MathF.Min(way, RemainingDistance - StoppingDistance);
        while (way > 0 && next < path.Corners.Count)
        {
            var leg = Flat(path.Corners[next] - at);
            float length = leg.Length();
            if (length > way)
            {
                at += leg * (way / length);
                break;
            }
            at = path.Corners[next++];
            way -= length;
        }
        if (aside != default && next < path.Corners.Count && map.Straight(at, at + aside, out _) && map.Straight(at + aside, path.Corners[next], out _))
            at += aside;
        Put(map.OnGround(at.X, at.Z));
        velocity = (Object.Position - before) / seconds;
        if (TurnsAlongWay) TurnTowards(velocity, seconds);
        // Near an axis the last sliver of a way changes only the smaller coordinate, and would never be used up.
        if (Flat(velocity).Length() < ShortestStep && RemainingDistance <= StoppingDistance + ShortestStep) Arrive();
    }

    /// <summary>The step to the side that leads around those in its way, on the same side until it is past them; none if nobody is.</summary>
    Vector3 WayAround(float way)
    {
        var leg = Flat(path.Corners[next] - Object.Position);
        if (leg == default) return default;
        var ahead = Vector3.Normalize(leg);
        var right = new Vector3(ahead.Z, 0, -ahead.X);
        float toTheRight = 0;
        bool isBlocked = false;
        foreach (var other in App.Part<Navigation>().Agents)
        {
            if (other.Room == 0 || other.map != map || ReferenceEquals(other, this)) continue;
            var between = Flat(other.Object.Position - Object.Position);
            if (between.Length() >= Room + other.Room || Vector3.Dot(between, ahead) < 0) continue;
            isBlocked = true;
            toTheRight += Vector3.Dot(between, right);
        }
        if (!isBlocked) side = 0;
        else if (side == 0) side = toTheRight > 0 ? -1 : 1;
        return right * (side * way);
    }

    void Arrive()
    {
        hasPath = false;
        velocity = default;
    }

    void TurnTowards(Vector3 direction, float seconds)
    {
        if (Flat(direction).LengthSquared() < 1e-6f) return;
        float goal = MathF.Atan2(direction.X, direction.Z) * 180 / MathF.PI, now = Object.Angles.Y;
        float turn = MathF.IEEERemainder(goal - now, 360), most = TurningSpeed * seconds;
        Object.Rotation = Angles3D.ToRotation(0, now + Math.Clamp(turn, -most, most), 0);
    }

    static Vector3 Flat(Vector3 v) => v with { Y = 0 };
}

/// <summary>Closes the ground under it while it is active.</summary>
public sealed partial class NavigationObstacle : Component
{
    readonly List<NavigationMap> cut = [];
    (Vector3 Center, Vector2 Size, float Yaw) shape;

    /// <summary>Width along the object's x and depth along its z.</summary>
    [Setting] public Vector2 Size { get; set; } = Vector2.One;

    internal override void ObjectShown()
    {
        shape = (Object.Position, Size, Object.Angles.Y);
        foreach (var map in App.Part<Navigation>().Maps)
        {
            if ((map.Area & NavigationAreas.Walkable) == 0) continue;
            map.Obstruct(shape.Center, shape.Size, shape.Yaw, add: true);
            cut.Add(map);
        }
    }

    internal override void ObjectHidden()
    {
        foreach (var map in cut) map.Obstruct(shape.Center, shape.Size, shape.Yaw, add: false);
        cut.Clear();
    }
}
