using System.Numerics;
using System.Runtime.InteropServices;

namespace Zererizoz.Engine;

/// <summary>
/// The ground of a scene: a grid of corners with heights and colours, which of it is open to walkers, and what grows on it.
/// The content builder makes it from a description; <see cref="Ground"/> shows it.
/// </summary>
public sealed class Land
{
    /// <param name="Model">see <see cref="Plants"/>.</param>
    [StructLayout(LayoutKind.Sequential, Pack = 1)]
    public readonly record struct Plant(ushort Model, Vector3 Place, float Yaw, float Size, bool IsPaving);

    /// <summary>The corner with the lowest x and z.</summary>
    public Vector2 Origin { get; init; }
    public float Cell { get; init; }
    public int Width { get; init; }
    public int Depth { get; init; }

    /// <summary>(Width + 1) × (Depth + 1) corners, x running fastest.</summary>
    public float[] Heights { get; init; }

    /// <summary>Of the open ground. It has lighter spots where the alpha is above a half.</summary>
    public Color[] Colors { get; init; }

    /// <summary>Of the way, the rock or the sand that is nearest. It covers the ground where the alpha is above a half: see <see cref="CoverAlpha"/>.</summary>
    public Color[] Covers { get; init; }

    /// <summary>What is drawn on the open ground: grass, sand or stone.</summary>
    public string Marks { get; init; } = "stone";

    /// <summary>An alpha that falls with the distance keeps an edge sharp and round, however far apart the corners are.</summary>
    /// <param name="inside">metres from the cover's edge; below 0 outside it.</param>
    public static float CoverAlpha(float inside) => 0.5f + inside / 4;

    /// <summary>The cells on which one can walk.</summary>
    public bool[] Open { get; init; }

    /// <summary>The height at which one flies over all there is; 0 if nobody flies here.</summary>
    public float Sky { get; init; }

    /// <summary>None without water.</summary>
    public float? WaterHeight { get; init; }
    public Color WaterColor { get; init; }

    public string[] PlantModels { get; init; } = [];
    public Plant[] Plants { get; init; } = [];

    public float HeightAt(float x, float z)
    {
        float u = Math.Clamp((x - Origin.X) / Cell, 0, Width - 0.001f), v = Math.Clamp((z - Origin.Y) / Cell, 0, Depth - 0.001f);
        int i = (int)u, k = (int)v, row = Width + 1, at = k * row + i;
        (u, v) = (u - i, v - k);
        return float.Lerp(float.Lerp(Heights[at], Heights[at + 1], u), float.Lerp(Heights[at + row], Heights[at + row + 1], u), v);
    }

    /// <summary>The storeys on which agents move.</summary>
    public IEnumerable<NavigationMap> Storeys()
    {
        yield return new(NavigationAreas.Walkable, Origin, Cell, Width, Depth, Open, Heights);
        if (Sky <= 0) yield break;
        var open = new bool[Width * Depth];
        var sky = new float[(Width + 1) * (Depth + 1)];
        Array.Fill(open, true);
        Array.Fill(sky, Sky);
        yield return new(NavigationAreas.Flightable, Origin, Cell, Width, Depth, open, sky);
    }

    public byte[] ToBytes()
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        foreach (float number in (float[])[Origin.X, Origin.Y, Cell, Sky, WaterHeight ?? float.NaN]) writer.Write(number);
        writer.Write(Width);
        writer.Write(Depth);
        Write<Color>(writer, [WaterColor]);
        Write<float>(writer, Heights);
        Write<Color>(writer, Colors);
        Write<Color>(writer, Covers);
        writer.Write(Marks);
        Write<bool>(writer, Open);
        writer.Write(PlantModels.Length);
        foreach (string model in PlantModels) writer.Write(model);
        Write<Plant>(writer, Plants);
        return bytes.ToArray();
    }

    internal static Land Read(byte[] data)
    {
        using var reader = new BinaryReader(new MemoryStream(data));
        Vector2 origin = new(reader.ReadSingle(), reader.ReadSingle());
        float cell = reader.ReadSingle(), sky = reader.ReadSingle(), water = reader.ReadSingle();
        return new()
        {
            Origin = origin, Cell = cell, Sky = sky, WaterHeight = float.IsNaN(water) ? null : water,
            Width = reader.ReadInt32(), Depth = reader.ReadInt32(), WaterColor = Read<Color>(reader)[0],
            Heights = Read<float>(reader), Colors = Read<Color>(reader), Covers = Read<Color>(reader), Marks = reader.ReadString(), Open = Read<bool>(reader),
            PlantModels = [.. Enumerable.Range(0, reader.ReadInt32()).Select(_ => reader.ReadString())],
            Plants = Read<Plant>(reader),
        };
    }

    static void Write<T>(BinaryWriter writer, ReadOnlySpan<T> values) where T : unmanaged
    {
        writer.Write(values.Length);
        writer.Write(MemoryMarshal.AsBytes(values));
    }

    static T[] Read<T>(BinaryReader reader) where T : unmanaged
    {
        var values = new T[reader.ReadInt32()];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        return values;
    }
}
