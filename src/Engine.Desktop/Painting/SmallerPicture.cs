using System.Numerics;
using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>Holds a picture with fewer pixels than the window has, for machines that cannot paint them all in time.</summary>
sealed class SmallerPicture : IDisposable
{
    RenderTexture2D target;

    /// <summary>What is painted from here on goes into the smaller picture.</summary>
    public void Begin(PixelArea size)
    {
        if (target.Texture.Width != size.Width || target.Texture.Height != size.Height)
        {
            Dispose();
            target = Raylib.LoadRenderTexture(size.Width, size.Height);
            Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);
        }
        Rlgl.EnableFramebuffer(target.Id);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Ends it and stretches it over a part of the window.</summary>
    public void Show(PixelArea area)
    {
        Rlgl.DisableFramebuffer();
        int width = Raylib.GetRenderWidth(), height = Raylib.GetRenderHeight();
        Rlgl.Viewport(0, 0, width, height);
        Raylib.DrawTexturePro(target.Texture, new(0, 0, target.Texture.Width, -target.Texture.Height),
            new(area.X, height - area.Y - area.Height, area.Width, area.Height), Vector2.Zero, 0, Raylib_cs.Color.White);
        Rlgl.DrawRenderBatchActive();
    }

    public void Dispose()
    {
        if (target.Id != 0) Raylib.UnloadRenderTexture(target);
        target = default;
    }
}
