/*
 * Thins a list of rings or knots by one shared routine, Reduce, which sees them only through the
 * functions passed in. It drops the item that departs least from the line between its remaining
 * neighbours, again and again, until that departure exceeds bend times the size of the whole. The
 * first and last item stay. Then each kept item is recoloured from the originals nearest to it.
 */
using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// Leaves out the rings and points that a shape does nearly as well without, for what is seen from far away. Those that stay
/// take on the colours around them, so a narrow hem doesn't colour the whole gown.
/// </summary>
static class Simple
{
    public static List<Ring> Rings(List<Ring> rings, float bend) => Reduce(rings, bend,
        r => new(r.Height, r.Middle.X, r.Middle.Y), r => new(r.X, r.Z), r => r.Color, (r, color) => r with { Color = color });

    public static List<Knot> Knots(List<Knot> knots, float bend) => Reduce(knots, bend,
        k => k.Point, k => new(k.Radius, 0), k => k.Color, (k, color) => k with { Color = color });

    static List<T> Reduce<T>(List<T> all, float bend, Func<T, Vector3> place, Func<T, Vector2> width, Func<T, Color> color, Func<T, Color, T> recolor)
    {
        // Without a bend the caller gets its own list back, not a copy.
        if (bend <= 0) return all;
        var left = Enumerable.Range(0, all.Count).ToList();
        float size = all.Max(x => width(x).Length()) + Vector3.Distance(place(all[0]), place(all[^1]));
        while (left.Count > 2)
        {
            var (least, at) = (float.MaxValue, 0);
            for (int i = 1; i < left.Count - 1; i++)
                if (Bend(all[left[i - 1]], all[left[i]], all[left[i + 1]]) is var b && b < least) (least, at) = (b, i);
            if (least > bend * size) break;
            left.RemoveAt(at);
        }
        return left.ConvertAll(i => recolor(all[i], ColorAround(i)));

        float Bend(T a, T b, T c)
        {
            float whole = Vector3.Distance(place(a), place(b)) + Vector3.Distance(place(b), place(c));
            // Measured by length, so uneven spacing doesn't count as a bend: knots on a line at 0,
            // 1 and 4 with radii 1, 1.25 and 2 give t = 0.25 and a bend of 0.
            float t = whole <= 0 ? 0.5f : Vector3.Distance(place(a), place(b)) / whole;
            return Vector3.Distance(place(b), Vector3.Lerp(place(a), place(c), t)) + Vector2.Distance(width(b), Vector2.Lerp(width(a), width(c), t));
        }

        Color ColorAround(int kept)
        {
            var (sum, weight) = (Vector4.Zero, 1e-6f);
            for (int i = 0; i < all.Count; i++)
            {
                if (left.MinBy(l => Vector3.DistanceSquared(place(all[l]), place(all[i]))) != kept) continue;
                float reach = Vector3.Distance(place(all[Math.Max(i - 1, 0)]), place(all[Math.Min(i + 1, all.Count - 1)]));
                sum += color(all[i]).ToVector() * reach;
                weight += reach;
            }
            // Of kept items in one place the first collects the colours; the others gain no weight
            // and keep their own.
            return weight < 1e-5f ? color(all[kept]) : Color.From(sum / weight);
        }
    }
}
