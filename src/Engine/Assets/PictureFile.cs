using SkiaSharp;

namespace Zererizoz.Engine;

/// <summary>Pictures from files, bundles and the web, in any usual format.</summary>
public static class PictureFile
{
    /// <summary>Larger pictures don't fit on a graphics card.</summary>
    const int LongestSide = 8192;

    /// <summary>A screenshot in a fraction of the time, at a somewhat larger size.</summary>
    static readonly SKPngEncoderOptions QuickPng = new(SKPngEncoderFilterFlags.Sub, 1);

    /// <returns>none if the data is no picture.</returns>
    public static Texture Read(byte[] data)
    {
        using var codec = SKCodec.Create(new MemoryStream(data));
        if (codec == null || codec.Info.Width > LongestSide || codec.Info.Height > LongestSide) return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var texture = new Texture(info.Width, info.Height);
        unsafe
        {
            fixed (byte* pixels = texture.Pixels)
                return codec.GetPixels(info, (nint)pixels) == SKCodecResult.Success ? texture : null;
        }
    }

    /// <returns>none if there is no such file or it is no picture.</returns>
    public static Texture Load(string path)
    {
        try
        {
            return File.Exists(path) ? Read(File.ReadAllBytes(path)) : null;
        }
        catch (Exception e) when (WholeFile.IsTrouble(e))
        {
            Log.Error($"The picture {path} can't be read: {e.Message}");
            return null;
        }
    }

    public static byte[] ToPng(Texture texture)
    {
        var info = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var image = SKImage.FromPixelCopy(info, texture.Pixels);
        using var pixels = image.PeekPixels();
        using var png = pixels.Encode(QuickPng);
        return png.ToArray();
    }
}
