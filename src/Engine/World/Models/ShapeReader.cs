/*
 * Turns the lines below a part into one mesh at one step of detail, from 0, the finest, to 2. Each
 * line first yields its place, worked out from the one handed down to it, and then an action that
 * puts its shapes wherever they are repeated. Groups and used models go back into the same
 * recursion with the new place as the outer one, while plain shapes are built and handed to the
 * mesh builder. That builder is shared by the whole recursion and keeps what it was given, so each
 * mesh, and each step of detail, takes a reader of its own.
 */
using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// Reads the shapes of a part. Each has a place ("at", "turn", "scale"), colours, and the bones it hangs on ("on"), whose
/// first one is its origin. "mirror" repeats a shape on the other side of the model, "twin" on the other side of its group,
/// "around 6" in a circle, and "row 4 0.5 0 0" along a line. Shapes:
/// <code>
/// ball 0.1 0.12 0.1  cut 0 0.5                 half sizes; "cut" keeps a part between bottom and top
/// box 1 0.5 0.3  top 0.8 1  edge 0.03          sizes; "top" narrows the upper face, "edge" breaks the edges
/// tube sides 10  square 0.3  smooth 2  open    rings follow: height, half width, half depth, middle x, middle z, colour
/// curve sides 6  smooth 3  flat 0.5  closed    points follow: x, y, z, half width, colour
/// plate 0.04  edge 0.02  bulge 0.05  rim gold  corners follow: x, y
/// hoop 0.3 0.02                                half size, half thickness
/// group                                        shapes follow, placed together
/// use hair/short                               the shapes of another model
/// </code>
/// </summary>
sealed class ShapeReader(Skeleton skeleton, Func<string, Line, IReadOnlyList<Line>> include, int detail)
{
    /// <summary>Where a line's shapes go.</summary>
    readonly record struct Place(Matrix4x4 Matrix, Skin Skin, bool IsMirrored);

    // What the steps of detail leave out: shapes up to a size, sides of round shapes, and rings that bend a shape by no more
    // than a part of its size.
    static readonly float[] LeastCrease = [0, 0, 95];
    /// <summary>
    /// Indexed by detail, like the creases above: a step coarser than 2 needs a further entry in
    /// each of these arrays.
    /// </summary>
    static readonly float[] LeastSize = [0, 0.027f, 0.07f], SideShare = [1, 0.55f, 0.35f], LeastBend = [0, 0.03f, 0.14f];

    readonly MeshBuilder mesh = new();

    public MeshBuilder Read(IEnumerable<Line> lines, Colors colors)
    {
        foreach (var line in lines) Read(line, colors, new(Matrix4x4.Identity, null, false));
        return mesh;
    }

    void Read(Line line, Colors colors, Place outer)
    {
        bool mirror = line.Has("mirror"), twin = line.Has("twin");
        string[] on = line.OptionNames("on"), drape = line.OptionNames("drape");
        if (on.Length > 0 && skeleton == null) throw line.Wrong("the model has no bones");
        // A line's own bones replace those of its group, and its frame starts anew at the skin's
        // origin. The group's matrix then no longer counts, only whether the group is mirrored.
        // Without "on", skin and matrix are both inherited.
        var skin = on.Length > 0 ? new Skin(skeleton, line, on, drape) : outer.Skin;
        var frame = on.Length > 0 ? Matrix4x4.CreateTranslation(skin.Origin) : outer.Matrix;

        float around = line.Option("around", 1f);
        var row = line.OptionNumbers("row") ?? [1, 0, 0, 0];
        if (row.Length != 4) throw line.Wrong("'row' takes a count and a step: row 4 0.5 0 0");
        // The leftmost matrix acts first: a shape is scaled, then turned, then moved, so "at" is
        // neither scaled nor turned by the line's own options.
        var own = Matrix4x4.CreateScale(line.Option("scale", Vector3.One))
            * Matrix4x4.CreateFromQuaternion(Angles3D.ToRotation(line.Option("turn", Vector3.Zero)))
            * Matrix4x4.CreateTranslation(line.Option("at", Vector3.Zero));

        // Comes after the options on placing, because it ends the reading of the line. A plain
        // shape is built here once, however often the loops place it.
        var shapes = ShapesOf(line, colors);
        for (int i = 0; i < around; i++)
            for (int k = 0; k < row[0]; k++)
            {
                // The row's step comes before the turn about the Y axis, so a circle repeats the
                // whole row. With "around 6" and "row 4 0.5 0 0" there are 24 places; the one with
                // i = 1 and k = 2 is moved by 1 along x and then turned by 60 degrees.
                var inGroup = own * Matrix4x4.CreateTranslation(row[1] * k, row[2] * k, row[3] * k) * Matrix4x4.CreateRotationY(i * MathF.Tau / around);
                shapes(new(inGroup * frame, skin, outer.IsMirrored));
                // The matrix stays the same; only the flag tells the mesh builder about the other
                // side.
                if (mirror) shapes(new(inGroup * frame, skin, !outer.IsMirrored));
                // X is reversed after the place in the group but before the frame, so the twin
                // lies across the middle of the group or bone. This makes the determinant
                // negative.
                if (twin) shapes(new(inGroup * Matrix4x4.CreateScale(-1, 1, 1) * frame, skin, outer.IsMirrored));
            }
    }

    /// <returns>what puts the line's shapes at a place.</returns>
    Action<Place> ShapesOf(Line line, Colors colors)
    {
        if (line.Kind == "use")
        {
            string name = line.Word("a model's name");
            line.Done();
            var lines = include(name, line);
            return place => ReadPart(lines, colors, place);
        }
        if (line.Kind == "group")
        {
            line.Done();
            // Runs for every place, so the shapes below are read and built again each time.
            return place =>
            {
                foreach (var below in line.Below) Read(below, colors, place);
            };
        }
        var shape = Build(line, colors);
        return place => Add(shape, place, line);
    }

    /// <summary>
    /// Takes only the colours and the shapes of a used model; its other lines, and what its parts
    /// say of their material, are passed over. The colours go into a set of their own, in which
    /// those of the user hold.
    /// </summary>
    void ReadPart(IReadOnlyList<Line> lines, Colors outer, Place place)
    {
        var colors = new Colors(outer);
        foreach (var line in lines.Where(l => l.Kind == "color")) colors.Define(line);
        foreach (var part in lines.Where(l => l.Kind == "part"))
            foreach (var shape in part.Below) Read(shape, colors, place);
    }

    void Add(Shape shape, Place place, Line line)
    {
        // The cube root of the determinant is the mean scale; its absolute value keeps twins from
        // counting as smaller than nothing. A box of 0.04 each way has a size of about 0.035: it
        // stays at detail 1 (0.027) and goes at detail 2 (0.07). At detail 0 nothing goes, so a
        // missing bone is reported there for any shape.
        if (Size(shape) * MathF.Cbrt(MathF.Abs(place.Matrix.GetDeterminant())) < LeastSize[detail]) return;
        if (skeleton != null && place.Skin == null) throw line.Wrong("on which bone?");
        mesh.Add(shape, place.Matrix, place.Skin, place.IsMirrored, line);
    }

    /// <summary>
    /// Half the diagonal of the box around the points, before the place scales it.
    /// </summary>
    static float Size(Shape shape)
    {
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var p in shape.Points) (low, high) = (Vector3.Min(low, p), Vector3.Max(high, p));
        return (high - low).Length() / 2;
    }

    Shape Build(Line line, Colors colors)
    {
        bool isFlat = line.Has("faceted");
        var (bottom, top) = ColorsOf(line, colors);
        float rough = line.Option("rough", 0f), seed = line.Option("seed", 1f), crease = line.Option("crease", -1f);
        var shape = line.Kind switch
        {
            "ball" => Ball(line, bottom, top),
            "box" => Box(line, bottom, top),
            "tube" => Tube(line, colors, bottom),
            "curve" => Curve(line, colors, bottom),
            "plate" => Plate(line, colors, bottom),
            "hoop" => Hoop(line, bottom),
            _ => throw line.Wrong($"there is no shape '{line.Kind}'"),
        };
        line.Done();
        // Balls and boxes got both colours when they were built. A single colour comes back as an
        // equal pair and needs no shading.
        if (line.Kind is "tube" or "curve" or "plate" && bottom != top) shape.Shade(bottom, top);
        if (rough > 0) shape.Roughen(rough, (int)seed);
        // "faceted" wins over "crease", and -1, for none given, leaves the crease that the shape
        // was built with. At detail 2 the floor of 95 overrides them all.
        if (isFlat) shape.Crease = 0;
        else if (crease >= 0) shape.Crease = crease;
        // Edges need more points than round surfaces; far away nobody sees them.
        shape.Crease = MathF.Max(shape.Crease, LeastCrease[detail]);
        return shape;
    }

    static (Color Bottom, Color Top) ColorsOf(Line line, Colors colors)
    {
        var names = line.OptionNames("color");
        return names.Length switch
        {
            0 => (Color.White, Color.White),
            1 => (colors.Find(names[0], line), colors.Find(names[0], line)),
            2 => (colors.Find(names[0], line), colors.Find(names[1], line)),
            _ => throw line.Wrong("'color' takes one colour, or one for the bottom and one for the top"),
        };
    }

    int Sides(Line line, int usual) => Sides(line, usual, out _);

    /// <summary>
    /// Three and four sides stay at every detail; more are reduced and rounded, so 16 become 9 and
    /// then 6, but never fewer than 4, or 3 at detail 2. Boxy goes by the number in the
    /// description: a tube of 12 sides that comes down to 4 is not made square.
    /// </summary>
    int Sides(Line line, int usual, out bool isBoxy)
    {
        int sides = (int)line.Option("sides", usual);
        if (sides is < 3 or > 64) throw line.Wrong("'sides' goes from 3 to 64");
        isBoxy = sides == 4;
        return sides <= 4 ? sides : Math.Max(detail > 1 ? 3 : 4, (int)(sides * SideShare[detail] + 0.5f));
    }

    /// <summary>
    /// A "smooth 6" gives 6, 3 and 1 steps at the three details. One step means no smoothing, which
    /// sends tubes and curves to the simplifier instead.
    /// </summary>
    int Steps(Line line)
    {
        int steps = (int)line.Option("smooth", 1f);
        return detail == 0 ? steps : detail == 1 ? Math.Max(1, steps / 2) : 1;
    }

    Shape Ball(Line line, Color bottom, Color top)
    {
        var cut = line.OptionNumbers("cut") ?? [0, 1];
        if (cut.Length != 2 || cut[0] >= cut[1]) throw line.Wrong("'cut' takes two parts of the height: cut 0 0.5");
        int sides = Sides(line, 10);
        return Tubes.Ball(Size3(line), sides, bottom, top, cut[0], cut[1]);
    }

    Shape Box(Line line, Color bottom, Color top)
    {
        // One number narrows width and depth alike, since first and last are then the same.
        var narrow = line.OptionNumbers("top") ?? [1];
        float edge = line.Option("edge", 0f);
        return Boxes.Build(Size3(line), new(narrow[0], narrow[^1]), detail > 0 ? 0 : edge, bottom, top);
    }

    static Vector3 Size3(Line line)
    {
        var size = line.Numbers();
        return size.Length switch
        {
            1 => new(size[0]),
            3 => new(size),
            _ => throw line.Wrong($"'{line.Kind}' takes one size or three"),
        };
    }

    Shape Tube(Line line, Colors colors, Color color)
    {
        var rings = new List<Ring>();
        bool open = line.Has("open");
        int sides = Sides(line, 10, out bool isBoxy), steps = Steps(line);
        float square = isBoxy ? 1 : MathF.Min(line.Option("square", 0f), 0.95f);
        foreach (var below in line.Below)
        {
            var n = below.Row();
            var own = RowColor(below, colors, color);
            // A fourth number alone moves the middle along z, not x; x can be given only together
            // with z.
            rings.Add(n.Length switch
            {
                2 => new(n[0], n[1], n[1], default, own),
                3 => new(n[0], n[1], n[2], default, own),
                4 => new(n[0], n[1], n[2], new(0, n[3]), own),
                5 => new(n[0], n[1], n[2], new(n[3], n[4]), own),
                _ => throw below.Wrong("a ring is: height, half width, half depth, middle x, middle z"),
            });
        }
        if (rings.Count < 2) throw line.Wrong("a tube needs at least two rings");
        // Either rings are added for smoothness or those that hardly bend the shape are dropped,
        // never both.
        return Tubes.Build(steps > 1 ? Tubes.Smooth(rings, steps) : Simple.Rings(rings, LeastBend[detail]), sides, square, open);
    }

    Shape Curve(Line line, Colors colors, Color color)
    {
        var knots = new List<Knot>();
        bool closed = line.Has("closed");
        int sides = Sides(line, 6), steps = Steps(line);
        float flat = line.Option("flat", 1f);
        foreach (var below in line.Below)
        {
            var n = below.Row();
            if (n.Length != 4) throw below.Wrong("a point is: x, y, z, half width");
            knots.Add(new(new(n[0], n[1], n[2]), n[3], RowColor(below, colors, color)));
        }
        if (knots.Count < 2) throw line.Wrong("a curve needs at least two points");
        return Curves.Build(steps > 1 ? Curves.Smooth(knots, steps, closed) : Simple.Knots(knots, LeastBend[detail]), sides, flat, closed);
    }

    Shape Plate(Line line, Colors colors, Color color)
    {
        float thickness = line.Number1("a thickness"), edge = line.Option("edge", 0f), bulge = line.Option("bulge", 0f);
        var rim = line.Option("rim") is { } name ? colors.Find(name, line) : color;
        var outline = new List<Vector2>();
        foreach (var below in line.Below)
        {
            var n = below.Row();
            below.Done();
            if (n.Length % 2 != 0) throw below.Wrong("a corner is: x, y");
            // A row may hold several corners: "0 0 1 0 1 1" gives three.
            for (int i = 0; i < n.Length; i += 2) outline.Add(new(n[i], n[i + 1]));
        }
        if (outline.Count < 3) throw line.Wrong("a plate needs at least three corners");
        // Coarser details drop the broken edge of flat plates only; a bulging one keeps it.
        return Plates.Build(outline, thickness, detail > 0 && bulge == 0 ? 0 : edge, bulge, color, rim);
    }

    Shape Hoop(Line line, Color color)
    {
        var size = line.Numbers();
        if (size.Length != 2) throw line.Wrong("'hoop' takes a half size and a half thickness");
        float flat = line.Option("flat", 1f);
        int around = Sides(line, 16);
        // Here "sides" counts the steps along the hoop; its thickness has 6 sides, or 4 at coarser
        // details.
        return Curves.Hoop(size[0], size[1], detail > 0 ? 4 : 6, around, flat, color);
    }

    /// <summary>
    /// To be called once the row's numbers are taken: the word that is left names its colour. This
    /// also ends the row.
    /// </summary>
    static Color RowColor(Line row, Colors colors, Color otherwise)
    {
        string name = row.TryWord();
        row.Done();
        row.NothingBelow();
        return name == null ? otherwise : colors.Find(name, row);
    }
}
