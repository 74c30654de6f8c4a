/*
 * Keeps a copy of each used texture on the graphics card and binds it for drawing. Use gets the
 * copy through the inherited Find; Make creates one and sends the rows filled so far, while Update
 * sends only the rows that changed since. Both tell the source through ChangesTaken that its
 * changes have been dealt with, and both leave the sending to Send, which writes to whichever
 * texture is bound.
 */
using Silk.NET.OpenGL;

namespace Zererizoz.Engine.Desktop;

sealed class CardTexture
{
    public uint Id;
    public int Version;
}

sealed unsafe class Textures(GL gl) : CardCopies<Texture, CardTexture>
{
    /// <summary>
    /// Shaders multiply by the texture's colour, so white leaves the corners' colours unchanged.
    /// </summary>
    readonly Texture white = Texture.OneWhitePixel();

    /// <summary>What is drawn next shows this texture; without one, its plain colours.</summary>
    public void Use(Texture texture) => gl.BindTexture(TextureTarget.Texture2D, Find(texture ?? white).Id);

    protected override CardTexture Make(Texture source)
    {
        var copy = new CardTexture { Id = gl.GenTexture(), Version = source.Version };
        gl.BindTexture(TextureTarget.Texture2D, copy.Id);
        // Reserves room for the whole picture without filling it, so that rows can follow later.
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)source.Width, (uint)source.Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        SetSampling(gl, source.IsSmooth, source.Repeats);
        // Must come after SetSampling, which sets this filter too and would undo it.
        if (source.KeepsSmallerCopies)
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.LinearMipmapLinear);
        Send(source, 0, source.FilledRows);
        source.ChangesTaken();
        return copy;
    }

    /// <summary>Of the texture in use.</summary>
    public static void SetSampling(GL gl, bool isSmooth, bool repeats)
    {
        int filter = (int)(isSmooth ? GLEnum.Linear : GLEnum.Nearest), wrap = (int)(repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
    }

    protected override void Update(Texture source, CardTexture copy)
    {
        if (copy.Version == source.Version) return;
        copy.Version = source.Version;
        // The range is held within the picture and read before ChangesTaken is called. Changed
        // rows 10 to 12 make first 10 and three rows to send.
        int first = Math.Max(source.FirstChangedRow, 0), last = Math.Min(source.LastChangedRow, source.Height - 1);
        source.ChangesTaken();
        // A new version without changed rows needs nothing sent.
        if (last < first) return;
        gl.BindTexture(TextureTarget.Texture2D, copy.Id);
        Send(source, first, last - first + 1);
    }

    /// <summary>Whole rows lie together in memory.</summary>
    void Send(Texture source, int firstRow, int rows)
    {
        // Four bytes a pixel: in a texture 256 wide, row 10 begins at byte 10240.
        fixed (byte* pixels = source.Pixels)
            gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, firstRow, (uint)source.Width, (uint)rows, PixelFormat.Rgba, PixelType.UnsignedByte,
                pixels + firstRow * source.Width * 4);
        // Smaller copies do not follow the full-size one by themselves, so they are made again
        // after each sending.
        if (source.KeepsSmallerCopies) gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    protected override void Release(CardTexture copy) => gl.DeleteTexture(copy.Id);
}
