/*
 * Turns a land's data into navigation maps and draw calls. Wake adds the storeys to the
 * navigation, makes the soil's material and cuts the land into squares of LandPiece.Side cells,
 * each with the plants that stand in it; the squares make their meshes later, on first use. Draw
 * picks squares for one sight by fog distance and bounding box, and AddCasters picks them by
 * distance alone.
 */
using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>Shows a land, piece by piece so that cameras leave out what they don't see, and lets agents walk and fly there.</summary>
public sealed partial class Ground : Behaviour, IDrawn
{
    /// <summary>Metres: plants are given detail as if they had this radius, and a piece with less relief shades nothing.</summary>
    const float SmallRadius = 0.55f, GreatRadius = 2, LeastHill = 2.5f;

    /// <summary>Small plants that cover less of the picture's height are left out.</summary>
    const float Speck = 0.042f;

    /// <summary>How high the water laps at its shores.</summary>
    const float Swell = 0.035f;

    LandPiece[] pieces = [];
    Material soil;

    [Setting] public Land Land { get; set; }

    protected override void Wake()
    {
        // Without a land the pieces stay empty and the soil null, and both loops over the pieces
        // then have nothing to do.
        if (Land == null) return;
        foreach (var storey in Land.Storeys()) Navigation.Add(Object.Scene, storey);
        soil = new() { Name = "Soil", Texture = Picture($"soil_{Land.Marks}") };
        var meshes = new PlantMeshes(Land, App.Resources, App.Part<WorldDrawing>().Plain);
        // The key is the first cell of the piece, so it must match what Starts gives. With cells
        // of 2 metres, a plant 50 metres from the origin is in cell 25, and 25 / 12 * 12 makes 24.
        // A key without plants gives an empty sequence.
        var plants = Land.Plants.ToLookup(plant => (Square(plant.Place.X - Land.Origin.X), Square(plant.Place.Z - Land.Origin.Y)));
        pieces = [.. from z in Starts(Land.Depth) from x in Starts(Land.Width) select new LandPiece(Land, x, z, plants[(x, z)], meshes)];
        if (Land.WaterHeight is { } height) ShowWater(height);

        int Square(float metres) => (int)(metres / Land.Cell) / LandPiece.Side * LandPiece.Side;
        // The end is inclusive, hence the - 1: 30 cells give 0, 12 and 24, while 24 cells give
        // just 0 and 12 and no piece without cells.
        static IEnumerable<int> Starts(int cells) => Enumerable.Sequence(0, cells - 1, LandPiece.Side);
    }

    protected override void Shown()
    {
        App.Part<WorldDrawing>().Add(this);
        App.Part<WorldDrawing>().Scenery.Add(this);
    }

    protected override void Hidden()
    {
        App.Part<WorldDrawing>().Remove(this);
        App.Part<WorldDrawing>().Scenery.Remove(this);
    }

    /// <summary>
    /// Soil needs a texture that repeats, since its texture points run on over the whole land.
    /// Without the picture it is null.
    /// </summary>
    Texture Picture(string name) => App.Resources.Load<Sprite>(name)?.Texture is { } picture
        ? new(picture.Width, picture.Height, picture.Pixels) { Repeats = true, KeepsSmallerCopies = true } : null;

    void ShowWater(float height)
    {
        Vector2 low = Land.Origin, high = low + new Vector2(Land.Width, Land.Depth) * Land.Cell;
        // Both triangles run round so that they face up, and the mesh's bounds below rely on
        // points 0 and 2 being opposite corners.
        Vector3[] points = [new(low.X, height, low.Y), new(low.X, height, high.Y), new(high.X, height, high.Y), new(high.X, height, low.Y)];
        var water = new SceneObject("Water", Object).Add<ModelPart>();
        water.Mesh = new() { Name = "Water", Points = points, Triangles = [0, 1, 2, 0, 2, 3], Lowest = points[0], Highest = points[2] };
        water.Material = new() { Name = "Water", Color = Land.WaterColor, Surface = Surface.Glass };
    }

    void IDrawn.Draw(in Sight sight, WorldPass pass)
    {
        if (!sight.ShowsLayer(Object.Layer, 0)) return;
        if (Land?.WaterHeight is { } water)
            soil.Shore = new(water + Swell * MathF.Sin(App.Time.Now * 1.3f), Color.Between(Land.WaterColor, new(255, 255, 240), 0.7f));
        foreach (var piece in pieces)
        {
            float distance = piece.DistanceTo(sight.Eye);
            if (distance > pass.Surroundings.FogEnd * 1.5f || !sight.Sees(piece.Lowest, piece.Highest)) continue;
            foreach (var thicket in piece.Thickets)
            {
                // The distance is that of the piece, so all its thickets of one kind get the same
                // detail. Paving counts as small here but is never left out as a speck.
                float size = sight.PartOfPicture(thicket.Kind == PlantKind.Great ? GreatRadius : SmallRadius, distance);
                if (thicket.Kind == PlantKind.Small && size < Speck) continue;
                sight.Add(pass, new(thicket.AtDetail(Sight.DetailFor(size)), thicket.Material, Matrix4x4.Identity), distance);
            }
            pass.Solid.Add(new(piece.Soil, soil, Matrix4x4.Identity));
        }
    }

    internal void AddCasters(Vector3 around, float reach, List<MeshDraw> casters)
    {
        // Reading Soil or Thickets makes them, so this also builds pieces that no camera has seen
        // yet.
        foreach (var piece in pieces.Where(piece => piece.DistanceTo(around) < reach))
        {
            if (piece.Relief > LeastHill) casters.Add(new(piece.Soil, soil, Matrix4x4.Identity));
            casters.AddRange(from thicket in piece.Thickets
                             where thicket is { Kind: PlantKind.Great, Material.IsLit: true }
                             select new MeshDraw(thicket.AtDetail(1), thicket.Material, Matrix4x4.Identity));
        }
    }

    /// <summary>Whoever still knows an object of a scene that has gone must not keep a whole land in memory.</summary>
    protected override void Destroyed() => pieces = [];
}
