/*
 * Carries a position over the wire as three floats and converts to and from the Vector3 of
 * System.Numerics without a cast. Serialize and Deserialize have to keep the same order, x, y, z,
 * for nothing in the data names the axes.
 */
using System.Numerics;
using Zererizoz.Wire;

namespace Zererizoz.Protocol;

/// <summary>A position: three floats, always present.</summary>
public struct PDVector3(float x, float y, float z)
{
    public float x = x;
    public float y = y;
    public float z = z;

    public static implicit operator Vector3(PDVector3 v) => new(v.x, v.y, v.z);

    public static implicit operator PDVector3(Vector3 v) => new(v.X, v.Y, v.Z);

    public readonly void Serialize(PacketWriter writer)
    {
        writer.Write(x);
        writer.Write(y);
        writer.Write(z);
    }

    /// <summary>
    /// Overwrites this very instance; called on a copy of the struct, it leaves the source as it
    /// was.
    /// </summary>
    public void Deserialize(PacketReader reader)
    {
        x = reader.ReadSingle();
        y = reader.ReadSingle();
        z = reader.ReadSingle();
    }
}
