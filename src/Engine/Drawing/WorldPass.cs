using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>Triangles in memory. Corners of a triangle run clockwise seen from outside, as fits a left-handed world.</summary>
public sealed class Mesh
{
    public string Name { get; init; } = "";
    public Vector3[] Points { get; init; } = [];
    public Vector3[] Normals { get; init; } = [];
    public Vector2[] TexturePoints { get; init; } = [];
    public Color[] Colors { get; init; } = [];
    public ushort[] Triangles { get; init; } = [];

    /// <summary>For the soil of a land: see <see cref="Land.Covers"/>.</summary>
    public Color[] Covers { get; init; } = [];

    /// <summary>For skinned meshes: four bones a point, and their weights, which add up to 1.</summary>
    public byte[] Bones { get; init; } = [];
    public float[] Weights { get; init; } = [];

    /// <summary>A vertex shader has room for this many.</summary>
    public const int MostBones = 60;

    public Vector3 Lowest { get; init; }
    public Vector3 Highest { get; init; }

    /// <summary>How many steps of ever fewer triangles there are below the full detail.</summary>
    public const int CoarsestDetail = 2;

    /// <summary>Makes the same shape with fewer triangles, when it is first needed.</summary>
    internal Func<Mesh> MakeCoarse { get; set; }
    Mesh coarse;

    /// <summary>The same shape with fewer triangles, for what is small on the screen; the mesh itself if there is no other.</summary>
    /// <param name="detail">0 for all triangles, up to <see cref="CoarsestDetail"/>.</param>
    public Mesh AtDetail(int detail)
    {
        if (detail <= 0) return this;
        if (MakeCoarse != null) (coarse, MakeCoarse) = (MakeCoarse(), null);
        return coarse == null ? this : coarse.AtDetail(detail - 1);
    }

    public bool IsSkinned => Bones.Length > 0;
    public bool IsSoil => Covers.Length > 0;

    /// <summary>Grows when the points change, so that a window sends them anew.</summary>
    public int Version { get; set; } = 1;
}

public enum Surface : byte { Solid, Glass, Light, Veil }

public readonly record struct Shore(float Height, Color Foam);

/// <summary>How a mesh looks. A renderer's own copy can be changed without changing its neighbours'.</summary>
public sealed class Material
{
    public string Name { get; init; } = "";
    public Texture Texture { get; set; }

    /// <summary>How often the texture fits onto the mesh, and where it begins.</summary>
    public Vector2 TextureScale { get; set; } = Vector2.One;
    public Vector2 TextureOffset { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>Light that the surface gives off itself.</summary>
    public Color Glow { get; set; } = Color.Black;

    /// <summary>
    /// Solid surfaces hide what is behind; glass lets it through by its alpha; light adds to it. A veil is like glass, but only its front
    /// is seen: several in a row hide no more than one.
    /// </summary>
    public Surface Surface { get; set; }
    public bool TwoSided { get; set; }
    public bool IsLit { get; set; } = true;

    /// <summary>Of see-through surfaces the higher ones are painted later, wherever they are.</summary>
    public int Order { get; set; }

    /// <summary>Where water meets the soil; null on a dry land.</summary>
    public Shore? Shore { get; set; }

    public Material Copy() => (Material)MemberwiseClone();
}

/// <summary>One mesh at one place. Skinned ones bring a matrix for each bone, from the mesh's space to the world's.</summary>
/// <param name="Distance">from the camera, for what is painted in order.</param>
/// <param name="IsScenery">it stands on the ground with its origin, and is darker there.</param>
public readonly record struct MeshDraw(Mesh Mesh, Material Material, Matrix4x4 World, Matrix4x4[] Bones = null, float Distance = 0, bool IsScenery = false)
{
    public bool HasBones => Mesh.IsSkinned && Bones != null;
}

/// <summary>What stands still in a scene, so that its shadows can be kept from frame to frame.</summary>
public interface IScenery
{
    /// <summary>Changes when the shadows do.</summary>
    int Version { get; }

    void AddCasters(Vector3 around, float reach, List<MeshDraw> casters);
}

/// <summary>The light, the air and the sky of a scene.</summary>
public sealed class Surroundings
{
    public Vector3 SunDirection { get; set; } = Vector3.Normalize(new(0.4f, -1, 0.6f));
    public Color Sun { get; set; } = new(255, 244, 220);
    public Color Shade { get; set; } = new(136, 142, 168);
    public Color SkyTop { get; set; } = new(86, 142, 200);
    public Color SkyBottom { get; set; } = new(214, 226, 226);
    public Color Fog { get; set; } = new(200, 214, 216);
    public float FogStart { get; set; } = 60;
    public float FogEnd { get; set; } = 180;
}

/// <summary>The world through one camera: view and projection for row vectors, and everything in sight.</summary>
public sealed class WorldPass : Pass
{
    public Matrix4x4 View { get; set; } = Matrix4x4.Identity;
    public Matrix4x4 Projection { get; set; } = Matrix4x4.Identity;
    public Surroundings Surroundings { get; set; }

    /// <summary>The colour behind everything; none paints the sky, and clear leaves what was painted before.</summary>
    public Color? Background { get; set; }

    /// <summary>Null where the sun casts no shadows.</summary>
    public IScenery Scenery { get; set; }

    /// <summary>The figures that cast shadows beside the scenery.</summary>
    public List<MeshDraw> Casters { get; } = [];

    /// <summary>The place around which shadows are needed.</summary>
    public Vector3 Focus { get; set; }

    public bool HasFineShadows { get; set; }

    /// <summary>Figures stand out by a rim of light.</summary>
    public bool HasRims { get; set; }

    /// <summary>Nearest first; only <see cref="MostLamps"/> shine.</summary>
    public List<Lamplight> Lamps { get; } = [];

    public const int MostLamps = 12;

    public readonly record struct Lamplight(Vector3 Place, float Reach, Vector3 Color, float Distance = 0);

    /// <summary>Solid meshes, in any order.</summary>
    public List<MeshDraw> Solid { get; } = [];

    /// <summary>See-through meshes, farthest first.</summary>
    public List<MeshDraw> SeeThrough { get; } = [];

    /// <summary>Painted last, over all that is behind them.</summary>
    public List<MeshDraw> Veils { get; } = [];

    /// <summary>Billboards, trails and particles: four corners a quad in the world's space, farthest first.</summary>
    public List<Particle> Particles { get; } = [];

    public readonly record struct Particle(Texture Texture, Blending Blending, Vector3 TopLeft, Vector3 BottomLeft,
        Vector3 BottomRight, Vector3 TopRight, Area TextureArea, Color Color, float Distance = 0);

    public void Clear()
    {
        Casters.Clear();
        Lamps.Clear();
        Solid.Clear();
        SeeThrough.Clear();
        Veils.Clear();
        Particles.Clear();
    }
}
