/*
 * Owns a framebuffer with a colour texture and a depth buffer to paint into instead of the window.
 * Begin directs painting there and clears it, End directs it back to the window, and Texture then
 * holds the result for showing at another size. The card's objects are kept from frame to frame
 * and made anew only when the wanted size changes.
 */
using Silk.NET.OpenGL;

namespace Zererizoz.Engine.Desktop;

/// <summary>Holds a picture with fewer pixels than the window has, for machines that cannot paint them all in time.</summary>
sealed unsafe class SmallerPicture(GL gl) : IDisposable
{
    uint buffer, depths;
    PixelArea size;

    public uint Texture { get; private set; }

    /// <summary>What is painted from here on goes into the smaller picture.</summary>
    public void Begin(PixelArea wanted)
    {
        if (size != wanted) Make(wanted);
        // Only the target changes here; the viewport is left to whoever paints.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, buffer);
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    /// <summary>
    /// Framebuffer 0 is the window's own.
    /// </summary>
    public void End() => gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);

    void Make(PixelArea wanted)
    {
        // Frees the objects of the last size. The first time the names are all 0, which OpenGL
        // ignores.
        Dispose();
        (size, buffer, Texture, depths) = (wanted, gl.GenFramebuffer(), gl.GenTexture(), gl.GenRenderbuffer());
        var (width, height) = ((uint)size.Width, (uint)size.Height);
        gl.BindTexture(TextureTarget.Texture2D, Texture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, width, height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        // Only the full-size level exists, so the filter must be one that asks for no smaller
        // copies.
        Textures.SetSampling(gl, isSmooth: true, repeats: false);
        // Depths are needed for testing but not read by shaders, so a renderbuffer will do.
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, depths);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.DepthComponent24, width, height);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, buffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Texture, 0);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, RenderbufferTarget.Renderbuffer, depths);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(buffer);
        gl.DeleteTexture(Texture);
        gl.DeleteRenderbuffer(depths);
    }
}
