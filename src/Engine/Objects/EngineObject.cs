namespace Zererizoz.Engine;

/// <summary>
/// Anything that can be destroyed. From the line after its destruction on it equals null, although code that still
/// holds it may touch it harmlessly until the end of the frame.
/// </summary>
public abstract class EngineObject
{
    public virtual string Name { get; set; } = "";

    public bool IsDestroyed { get; internal set; }

    /// <summary>While the object is being copied: what it has become in the copy.</summary>
    internal EngineObject Counterpart;

    public static bool operator ==(EngineObject a, EngineObject b) =>
        ReferenceEquals(a, b) || (IsNone(a) && IsNone(b));

    public static bool operator !=(EngineObject a, EngineObject b) => !(a == b);

    static bool IsNone(EngineObject o) => (object)o == null || o.IsDestroyed;

    public override bool Equals(object other) => other is EngineObject o ? this == o : other == null && IsDestroyed;

    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);

    public override string ToString() => $"{Name} ({GetType().Name}{(IsDestroyed ? ", destroyed" : "")})";
}
