namespace Zererizoz.Engine;

/// <summary>A place in the atlas, in pixels from its top left.</summary>
readonly record struct AtlasPlace(int X, int Y, int Width, int Height);

/// <summary>
/// One texture with everything small that the interface draws: glyphs, icons and a white pixel. So a window is painted in
/// few batches. When it is full it gets taller, and at its limit starts anew; both change its version, and graphics then
/// ask again for what they need.
/// </summary>
sealed class Atlas : IDisposable
{
    const int Width = 2048, FirstHeight = 1024, UsualHeight = 4096, LastHeight = 8192;

    /// <summary>Larger pictures stay textures of their own.</summary>
    const int LargestSprite = 256;

    readonly List<Shelf> shelves = [];
    readonly Dictionary<Sprite, AtlasPlace> sprites = [];
    readonly Dictionary<GlyphKey, Glyph> glyphs = [];
    readonly GlyphPainter painter = new();
    AtlasPlace white;
    int usedHeight;
    long startedAnewIn = -1;

    /// <summary>A row of places with about the same height.</summary>
    record struct Shelf(int Y, int Height, int UsedWidth);

    public Atlas() => Start(FirstHeight);

    public void Dispose() => painter.Dispose();

    public Texture Texture { get; private set; }
    public int Version { get; private set; }

    void Start(int height)
    {
        shelves.Clear();
        sprites.Clear();
        glyphs.Clear();
        usedHeight = 0;
        UseTexture(height, null);
        white = Take(3, 3).Value;
        for (int y = 0; y < 3; y++) Texture.Pixels.AsSpan(((white.Y + y) * Width + white.X) * 4, 12).Fill(255);
        Texture.Changed(white.Y, white.Y + 2);
    }

    void UseTexture(int height, byte[] content)
    {
        // The painter draws right into the pixels, so they must not move.
        var pixels = GC.AllocateArray<byte>(Width * height * 4, pinned: true);
        content?.AsSpan(0, usedHeight * Width * 4).CopyTo(pixels);
        Texture = new(Width, height, pixels) { FilledRows = usedHeight };
        painter.Use(Texture);
        Version++;
    }

    /// <summary>Grows at once to what all windows together need. Later, in the middle of play, this would hold up a frame.</summary>
    public void TakeRoom()
    {
        if (Texture.Height < UsualHeight) UseTexture(UsualHeight, Texture.Pixels);
    }

    /// <summary>The texture and the part of it, from 0 to 1 with the origin at the top left, that shows a sprite; white for none.</summary>
    public (Texture Texture, Area Part) Find(Sprite sprite)
    {
        if (sprite == null) return (Texture, Part(new(white.X + 1, white.Y + 1, 1, 1)));
        if (sprite.Area.Width > LargestSprite || sprite.Area.Height > LargestSprite || sprite.Texture.Repeats) return Own(sprite);
        if (sprites.TryGetValue(sprite, out var place)) return (Texture, Part(place));
        if (Take((int)sprite.Area.Width + 2, (int)sprite.Area.Height + 2) is not { } room) return Own(sprite);
        place = new(room.X + 1, room.Y + 1, room.Width - 2, room.Height - 2);
        CopyPixels(sprite, room);
        sprites[sprite] = place;
        return (Texture, Part(place));
    }

    static (Texture, Area) Own(Sprite sprite)
    {
        float width = sprite.Texture.Width, height = sprite.Texture.Height;
        var area = sprite.Area;
        return (sprite.Texture, new(area.X / width, area.Y / height, area.Width / width, area.Height / height));
    }

    public Area Part(AtlasPlace place) =>
        new(place.X / (float)Width, place.Y / (float)Texture.Height, place.Width / (float)Width, place.Height / (float)Texture.Height);

    public Glyph Find(GlyphKey key)
    {
        if (glyphs.TryGetValue(key, out var glyph)) return glyph;
        glyph = GlyphPainter.Measure(key);
        if (!glyph.IsEmpty)
        {
            if (Take(glyph.Place.Width, glyph.Place.Height) is not { } place) return default;
            glyph = glyph with { Place = place };
            painter.Paint(key, glyph);
            Texture.Changed(place.Y, place.Y + place.Height - 1);
        }
        return glyphs[key] = glyph;
    }

    /// <summary>The sprite with its edge doubled, so that smoothing finds no neighbour.</summary>
    void CopyPixels(Sprite sprite, AtlasPlace room)
    {
        var (from, area) = (sprite.Texture, sprite.Area);
        for (int y = 0; y < room.Height; y++)
        {
            int row = (int)area.Y + Math.Clamp(y - 1, 0, room.Height - 3);
            var source = from.Pixels.AsSpan((row * from.Width + (int)area.X) * 4, (int)area.Width * 4);
            var target = Texture.Pixels.AsSpan(((room.Y + y) * Width + room.X) * 4, room.Width * 4);
            source.CopyTo(target[4..]);
            source[..4].CopyTo(target);
            source[^4..].CopyTo(target[^4..]);
        }
        Texture.Changed(room.Y, room.Y + room.Height - 1);
    }

    /// <returns>none if the frame needs more than the atlas can hold.</returns>
    AtlasPlace? Take(int width, int height)
    {
        for (int i = 0; i < shelves.Count; i++)
        {
            var shelf = shelves[i];
            if (height > shelf.Height || height < shelf.Height * 3 / 4 - 2 || shelf.UsedWidth + width + 1 > Width) continue;
            shelves[i] = shelf with { UsedWidth = shelf.UsedWidth + width + 1 };
            return new(shelf.UsedWidth, shelf.Y, width, height);
        }
        if (usedHeight + height + 1 > Texture.Height && !MakeRoom()) return null;
        shelves.Add(new(usedHeight, height, width + 1));
        // With the row below it: smoothing looks there, too.
        Texture.Changed(usedHeight, usedHeight + height);
        usedHeight += height + 1;
        return new(0, usedHeight - height - 1, width, height);
    }

    bool MakeRoom()
    {
        if (Texture.Height < LastHeight)
        {
            UseTexture(Texture.Height * 2, Texture.Pixels);
            return true;
        }
        long frame = Clock.FrameCount;
        if (startedAnewIn == frame) return false;
        startedAnewIn = frame;
        Start(LastHeight);
        return true;
    }
}
