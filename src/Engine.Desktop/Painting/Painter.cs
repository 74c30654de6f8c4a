using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>Paints the engine's picture into a part of the window, pass by pass.</summary>
sealed class Painter : IDisposable
{
    readonly Textures textures = new();
    readonly QuadPainter quads;

    public Painter() => quads = new(textures);

    public void Paint(Picture picture, PixelArea area)
    {
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        foreach (var pass in picture.Passes)
        {
            var part = area.Part(pass.Viewport);
            switch (pass)
            {
                case QuadPass q: quads.Paint(q, part); break;
            }
        }
        textures.EndFrame();
    }

    public void Dispose()
    {
        quads.Dispose();
        textures.Dispose();
    }
}
