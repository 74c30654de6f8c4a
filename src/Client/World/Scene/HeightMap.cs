using System.Numerics;

namespace Zererizoz.Client;

/// <summary>How high the ground of a scene is: a whole number for each square unit, read from the opacity of a picture.</summary>
sealed class HeightMap
{
    readonly Sprite picture;
    readonly int zeroX, zeroY, zeroZ;

    /// <param name="zero">where the height 0 of the lowest row's first column lies.</param>
    public HeightMap(Sprite picture, Vector3 zero)
    {
        this.picture = picture;
        (zeroX, zeroY, zeroZ) = ((int)MathF.Floor(zero.X), (int)MathF.Floor(zero.Y), (int)MathF.Floor(zero.Z));
        int highest = 0;
        for (int z = 0; z < Depth; z++)
            for (int x = 0; x < Width; x++) highest = Math.Max(highest, Stored(x, z));
        Highest = highest + zeroY;
    }

    public float Highest { get; }

    int Width => (int)picture.Area.Width;
    int Depth => (int)picture.Area.Height;

    /// <returns>none if the scene has no such picture.</returns>
    public static HeightMap Of(Scene scene)
    {
        var picture = Config.LoadBundleAsset<Sprite>("gui_map", $"HeightMap_{scene.Name}");
        if (picture == null) return null;
        var zero = SceneObject.Named("HeightMap_Zero", scene);
        return new(picture, zero == null ? default : zero.Position);
    }

    /// <returns>0 beside the map.</returns>
    public float At(Vector3 position)
    {
        int x = (int)MathF.Round(position.X - zeroX), z = (int)MathF.Round(position.Z - zeroZ);
        return (uint)x < (uint)Width && (uint)z < (uint)Depth ? Stored(x, z) + zeroY : 0;
    }

    /// <summary>The lowest row of the picture is the one nearest to the origin.</summary>
    int Stored(int x, int z)
    {
        int column = (int)picture.Area.X + x, row = (int)picture.Area.Y + Depth - 1 - z;
        return picture.Texture.Pixels[(row * picture.Texture.Width + column) * 4 + 3];
    }
}
