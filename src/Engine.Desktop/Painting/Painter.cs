using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>Paints the engine's picture into a part of the window, pass by pass.</summary>
sealed class Painter : IDisposable
{
    readonly Textures textures = new();
    readonly QuadPainter quads;
    readonly WorldPainter world;

    public Painter()
    {
        quads = new(textures);
        world = new(textures);
        // The library remembers the last window's blending and would say nothing to this one's graphics card.
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public void Paint(Picture picture, PixelArea area)
    {
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        foreach (var pass in picture.Passes)
        {
            var part = area.Part(pass.Viewport);
            switch (pass)
            {
                case QuadPass q: quads.Paint(q, part); break;
                case WorldPass w: world.Paint(w, part); break;
            }
        }
        textures.EndFrame();
        world.EndFrame();
    }

    public void Dispose()
    {
        quads.Dispose();
        world.Dispose();
        textures.Dispose();
    }
}
