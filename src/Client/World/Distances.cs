using System.Numerics;

namespace Zererizoz.Client;

static class Distances
{
    /// <summary>The square of the distance between two points, whatever their heights.</summary>
    public static float SquaredAcross(this Vector3 a, Vector3 b) => Vector3.DistanceSquared(a with { Y = 0 }, b with { Y = 0 });
}
