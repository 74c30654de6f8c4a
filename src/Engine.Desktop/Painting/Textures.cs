using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

sealed class CardTexture
{
    public uint Id;
    public int Version;
}

sealed unsafe class Textures : CardCopies<Texture, CardTexture>
{
    const int MinFilter = 0x2801, MagFilter = 0x2800, WrapS = 0x2802, WrapT = 0x2803;
    const int Nearest = 0x2600, Linear = 0x2601, LinearWithSmallerCopies = 0x2703, Repeat = 0x2901, ClampToEdge = 0x812F;

    readonly Texture white = Texture.OneWhitePixel();

    /// <summary>What is drawn next shows this texture; without one, its plain colours.</summary>
    public void Use(Texture texture)
    {
        uint id = Find(texture ?? white).Id; // may load it, which changes what the card holds ready
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(id);
    }

    protected override CardTexture Make(Texture source)
    {
        uint id;
        fixed (byte* pixels = source.Pixels)
        {
            bool isFull = source.FilledRows == source.Height;
            id = Rlgl.LoadTexture(isFull ? pixels : null, source.Width, source.Height, PixelFormat.UncompressedR8G8B8A8, 1);
            if (!isFull) Rlgl.UpdateTexture(id, 0, 0, source.Width, source.FilledRows, PixelFormat.UncompressedR8G8B8A8, pixels);
        }
        SetSampling(id, source.IsSmooth, source.Repeats);
        if (source.KeepsSmallerCopies) MakeSmallerCopies(id, source);
        source.ChangesTaken();
        return new() { Id = id, Version = source.Version };
    }

    public static void SetSampling(uint id, bool isSmooth, bool repeats)
    {
        Rlgl.TextureParameters(id, WrapS, repeats ? Repeat : ClampToEdge);
        Rlgl.TextureParameters(id, WrapT, repeats ? Repeat : ClampToEdge);
        Rlgl.TextureParameters(id, MagFilter, isSmooth ? Linear : Nearest);
        Rlgl.TextureParameters(id, MinFilter, isSmooth ? Linear : Nearest);
    }

    protected override void Update(Texture source, CardTexture copy)
    {
        if (copy.Version == source.Version) return;
        copy.Version = source.Version;
        int first = Math.Max(source.FirstChangedRow, 0), last = Math.Min(source.LastChangedRow, source.Height - 1);
        source.ChangesTaken();
        if (last < first) return;
        fixed (byte* pixels = source.Pixels) // whole rows lie together in memory
            Rlgl.UpdateTexture(copy.Id, 0, first, source.Width, last - first + 1, PixelFormat.UncompressedR8G8B8A8, pixels + first * source.Width * 4);
        if (source.KeepsSmallerCopies) MakeSmallerCopies(copy.Id, source);
    }

    static void MakeSmallerCopies(uint id, Texture source)
    {
        int count;
        Rlgl.GenTextureMipmaps(id, source.Width, source.Height, PixelFormat.UncompressedR8G8B8A8, &count);
        Rlgl.TextureParameters(id, MinFilter, LinearWithSmallerCopies);
    }

    protected override void Release(CardTexture copy) => Rlgl.UnloadTexture(copy.Id);
}
