/*
 * Binds a shape's points to the bones of one skeleton. The constructor turns bone names into
 * numbers once, so a wrong name fails there and not while points are weighed. Weigh then blends
 * each point between two neighbouring links of the chain, and hands over to Drape when a drape was
 * given.
 */
using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>The bones that a shape follows: one, or a chain that it bends along.</summary>
sealed class Skin
{
    /// <summary>How far around a joint both bones pull.</summary>
    const float Softness = 0.055f;

    readonly Skeleton skeleton;
    readonly int[] chain;

    /// <summary>For skirts: how much of their hem follows the legs.</summary>
    readonly (int Left, int Right, float Share, float Length)? drape;

    public Skin(Skeleton skeleton, Line line, string[] bones, string[] drape)
    {
        this.skeleton = skeleton;
        chain = Array.ConvertAll(bones, name => Bone(name, line));
        if (drape.Length == 0) return;
        if (drape.Length != 3 || !float.TryParse(drape[2], System.Globalization.CultureInfo.InvariantCulture, out float length))
            throw line.Wrong("'drape' takes a left bone, a right bone and a length");
        this.drape = (Bone(drape[0], line), Bone(drape[1], line), 0.85f, length);
    }

    int Bone(string name, Line line)
    {
        int bone = skeleton.Find(name);
        if (bone < 0) throw line.Wrong($"there is no bone '{name}'");
        return skeleton.Bones[bone].IsPoint ? throw line.Wrong($"'{name}' is a point, which moves no shapes") : bone;
    }

    public Vector3 Origin => skeleton.Bones[chain[0]].Place;

    /// <summary>Two bones and how much the second one pulls; for skirts three.</summary>
    public void Weigh(Vector3 point, bool mirrored, Span<byte> bones, Span<float> weights)
    {
        // The weights are found on the unmirrored side; Number then swaps in the bones of the
        // other side.
        if (mirrored) point.X = -point.X;
        int link = 0;
        float next = 0;
        for (; link < chain.Length - 1; link++)
        {
            Vector3 joint = skeleton.Bones[chain[link + 1]].Place, along = joint - skeleton.Bones[chain[link]].Place;
            // Runs from 0 at Softness before the joint, through 0.5 on it, to 1 at Softness past
            // it: 0.011 past gives (0.2 + 1) / 2 = 0.6. At 1 the point lies wholly beyond, so the
            // next joint is tried.
            next = Math.Clamp((Vector3.Dot(point - joint, Vector3.Normalize(along)) / Softness + 1) / 2, 0, 1);
            if (next < 1) break;
        }
        bones.Clear();
        weights.Clear();
        bones[0] = Number(chain[link], mirrored);
        weights[0] = link < chain.Length - 1 ? 1 - next : 1;
        if (link < chain.Length - 1) (bones[1], weights[1]) = (Number(chain[link + 1], mirrored), next);
        if (drape is { } d) Drape(d, point, mirrored, bones, weights);
    }

    /// <summary>
    /// Replaces what Weigh stored; the three weights add up to 1. Halfway down the length at X =
    /// 0.04, down is 0.425 and right 0.75, so the weights are 0.575, 0.106 and 0.319.
    /// </summary>
    void Drape((int Left, int Right, float Share, float Length) d, Vector3 point, bool mirrored, Span<byte> bones, Span<float> weights)
    {
        float down = Math.Clamp((Origin.Y - point.Y) / d.Length, 0, 1) * d.Share;
        float right = Math.Clamp(point.X / 0.16f + 0.5f, 0, 1);
        (bones[0], weights[0]) = (Number(chain[0], mirrored), 1 - down);
        (bones[1], weights[1]) = (Number(d.Left, mirrored), down * (1 - right));
        (bones[2], weights[2]) = (Number(d.Right, mirrored), down * right);
    }

    byte Number(int bone, bool mirrored) => (byte)(mirrored ? skeleton.Mirrored(bone) : bone);
}
