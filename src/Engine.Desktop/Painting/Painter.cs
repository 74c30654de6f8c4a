using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Zererizoz.Engine.Desktop;

/// <summary>Paints the engine's picture into a part of the window, pass by pass.</summary>
sealed class Painter : IDisposable
{
    readonly GL gl;
    readonly Textures textures;
    readonly SmallerPicture smaller;
    readonly QuadPainter quads;
    readonly WorldPainter world;

    public Painter(GL gl)
    {
        this.gl = gl;
        (textures, smaller) = (new(gl), new(gl));
        (quads, world) = (new(gl, textures), new(gl, textures));
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthFunc(DepthFunction.Lequal);
    }

    /// <param name="area">the picture's part of the window; the rest becomes black.</param>
    /// <param name="worldSize">the world behind the interface is painted with this many pixels; the interface, and models in it, with all.</param>
    /// <param name="isSmooth">for edges of shapes without steps, if the window was opened for them.</param>
    public void Paint(Picture picture, PixelArea area, PixelArea worldSize, bool isSmooth)
    {
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        if (area.IsEmpty) return;
        if (isSmooth) gl.Enable(EnableCap.Multisample);
        else gl.Disable(EnableCap.Multisample);
        var passes = picture.Passes;
        int next = 0;
        if (worldSize.Height < area.Height && passes is [WorldPass, ..])
        {
            smaller.Begin(worldSize);
            while (next < passes.Count && passes[next] is WorldPass) Paint(passes[next++], worldSize);
            smaller.End();
            quads.Show(smaller.Texture, area);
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

    /// <summary>What has been painted since the window showed its last picture.</summary>
    public Texture Read(int width, int height)
    {
        uint[] fromBelow = new uint[width * height];
        gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, out fromBelow[0]);
        var picture = new Texture(width, height);
        var pixels = MemoryMarshal.Cast<byte, uint>(picture.Pixels.AsSpan());
        for (int i = 0; i < pixels.Length; i++) pixels[i] = fromBelow[(height - 1 - i / width) * width + i % width] | 0xFF000000;
        return picture;
    }

    public void Dispose()
    {
        smaller.Dispose();
        quads.Dispose();
        world.Dispose();
        textures.Dispose();
    }
}
