using System.Numerics;

namespace Zererizoz.Content;

/// <summary>A piece of an enclosed place's floor: a rectangle, or an ellipse.</summary>
/// <param name="Half">half its width and half its length.</param>
/// <param name="Along">the direction of its length.</param>
sealed record Room(Vector2 At, Vector2 Half, Vector2 Along, bool IsRound = false)
{
    /// <summary>How far apart the points of an outline are.</summary>
    const float Step = 0.1f;

    Vector2 Across => new(Along.Y, -Along.X);

    /// <summary>A corridor's piece. It goes on beyond both ends, so that the next one joins it with a full corner.</summary>
    public static Room Between(Vector2 from, Vector2 to, float width) =>
        new((from + to) / 2, new(width / 2, (Vector2.Distance(from, to) + width) / 2), Vector2.Normalize(to - from));

    /// <summary>How far beyond its border a place is; below 0 within it.</summary>
    public float Outside(Vector2 at)
    {
        var own = Vector2.Abs(new(Vector2.Dot(at - At, Across), Vector2.Dot(at - At, Along)));
        if (!IsRound) return MathF.Max(own.X - Half.X, own.Y - Half.Y);
        float reach = (own / Half).Length();
        return reach < 0.01f ? -MathF.Min(Half.X, Half.Y) : (reach - 1) * reach / (own / Half / Half).Length();
    }

    /// <returns>the points of each side, clockwise as seen from above. An ellipse has one side.</returns>
    public IEnumerable<Vector2[]> Sides()
    {
        if (IsRound) return [Points(MathF.Tau * MathF.Max(Half.X, Half.Y), t => -new Vector2(MathF.Sin(t * MathF.Tau), MathF.Cos(t * MathF.Tau)))];
        Vector2[] corners = [new(-1, -1), new(-1, 1), new(1, 1), new(1, -1), new(-1, -1)];
        return corners.Zip(corners.Skip(1), (from, to) => Points(((to - from) * Half).Length(), t => Vector2.Lerp(from, to, t)));
    }

    /// <param name="outline">leads from 0..1 to a place of a room whose half sizes are 1.</param>
    Vector2[] Points(float length, Func<float, Vector2> outline)
    {
        int count = (int)MathF.Ceiling(length / Step);
        return [.. from i in Enumerable.Range(0, count + 1) let own = outline((float)i / count) * Half select At + Across * own.X + Along * own.Y];
    }
}
