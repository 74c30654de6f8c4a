using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>Paints the engine's picture into a part of the window, pass by pass.</summary>
sealed class Painter : IDisposable
{
    readonly Textures textures = new();
    readonly SmallerPicture smaller = new();
    readonly QuadPainter quads;
    readonly WorldPainter world;

    public Painter()
    {
        quads = new(textures);
        world = new(textures);
        // The library remembers the last window's blending and would say nothing to this one's graphics card.
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    /// <param name="worldSize">the world behind the interface is painted with this many pixels; the interface, and models in it, with all.</param>
    public void Paint(Picture picture, PixelArea area, PixelArea worldSize)
    {
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        var passes = picture.Passes;
        int next = 0;
        if (worldSize.Height < area.Height && passes is [WorldPass, ..])
        {
            smaller.Begin(worldSize);
            while (next < passes.Count && passes[next] is WorldPass) Paint(passes[next++], worldSize);
            smaller.Show(area);
        }
        while (next < passes.Count) Paint(passes[next++], area);
        textures.EndFrame();
        world.EndFrame();
    }

    void Paint(Pass pass, PixelArea area)
    {
        var part = area.Part(pass.Viewport);
        switch (pass)
        {
            case QuadPass q: quads.Paint(q, part); break;
            case WorldPass w: world.Paint(w, part); break;
        }
    }

    public void Dispose()
    {
        smaller.Dispose();
        quads.Dispose();
        world.Dispose();
        textures.Dispose();
    }
}
