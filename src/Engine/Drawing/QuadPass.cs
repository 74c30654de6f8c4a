using System.Numerics;

namespace Zererizoz.Engine;

public enum Blending : byte { Normal, Add }

/// <summary>One corner of a quad: a point in the pass's units, a place in the texture from 0 to 1, a premultiplied colour.</summary>
public readonly record struct Corner(Vector2 Point, Vector2 Texture, Color Color);

/// <summary>Flat quads: the interface. Points have their origin at the lower left and run to <see cref="Size"/>.</summary>
public sealed class QuadPass : Pass
{
    /// <summary>Quads in a row that share texture and clipping.</summary>
    public readonly record struct Batch(Texture Texture, Area? Clip, int FirstQuad, int QuadCount);

    readonly List<Batch> batches = [];
    Corner[] corners = new Corner[1024];
    int count;

    public Vector2 Size { get; set; } = new(1920, 1080);

    public IReadOnlyList<Batch> Batches => batches;

    /// <summary>Four a quad: top left, bottom left, bottom right, top right.</summary>
    public ReadOnlySpan<Corner> Corners => corners.AsSpan(0, count);

    public void Clear()
    {
        count = 0;
        batches.Clear();
    }

    public void Add(Texture texture, Area? clip, Blending blending, in Corner topLeft, in Corner bottomLeft, in Corner bottomRight, in Corner topRight)
    {
        var quad = Take(texture, clip, 1);
        (quad[0], quad[1], quad[2], quad[3]) = (topLeft, bottomLeft, bottomRight, topRight);
        if (blending == Blending.Add) AddToWhatIsBehind(quad);
    }

    /// <summary>Room for quads that the caller fills in at once.</summary>
    public Span<Corner> Take(Texture texture, Area? clip, int quads)
    {
        int first = count;
        count += quads * 4;
        if (count > corners.Length) Array.Resize(ref corners, Math.Max(corners.Length * 2, count));
        if (batches.Count > 0 && batches[^1] is var last && ReferenceEquals(last.Texture, texture) && last.Clip == clip)
            batches[^1] = last with { QuadCount = last.QuadCount + quads };
        else
            batches.Add(new(texture, clip, first / 4, quads));
        return corners.AsSpan(first, quads * 4);
    }

    /// <summary>A premultiplied colour without alpha hides nothing of what is behind it, so light needs no batch of its own.</summary>
    static void AddToWhatIsBehind(Span<Corner> quad)
    {
        foreach (ref var corner in quad) corner = corner with { Color = corner.Color with { A = 0 } };
    }
}
