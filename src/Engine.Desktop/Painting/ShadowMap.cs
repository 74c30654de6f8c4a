using System.Numerics;
using Silk.NET.OpenGL;

namespace Zererizoz.Engine.Desktop;

/// <summary>How far the sun's rays get in a square around a place: a picture of depths, taken from the sun.</summary>
/// <param name="slot">where shaders find the picture.</param>
/// <param name="reach">half the square's side in metres.</param>
sealed unsafe class ShadowMap(GL gl, int slot, float reach) : IDisposable
{
    uint buffer, depths;

    public int Slot => slot;
    public float Reach => reach;

    /// <summary>In pixels.</summary>
    public int Side { get; private set; }

    /// <summary>The square's middle as the sun sees it.</summary>
    public Vector2 Middle { get; private set; }

    /// <summary>Takes the picture anew.</summary>
    /// <param name="sunView">turns the world so that the rays run along z, through depths from -1 to 1.</param>
    /// <param name="draw">gets the matrix from the world to the picture.</param>
    public void Take(in Matrix4x4 sunView, Vector3 around, int side, Action<Matrix4x4> draw)
    {
        gl.GetInteger(GetPName.DrawFramebufferBinding, out int painted);
        if (side != Side) Make(side);
        // It moves by whole pixels, or the shadows' edges would crawl.
        float pixel = 2 * reach / side;
        Middle = Vector2.Round(Vector3.Transform(around, sunView).AsVector4().AsVector2() / pixel) * pixel;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, buffer);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        // The outermost pixels stay empty, since they stand for all that lies beyond.
        gl.Viewport(0, 0, (uint)side, (uint)side);
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(1, 1, (uint)side - 2, (uint)side - 2);
        draw(From(sunView));
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, (uint)painted);
    }

    public Matrix4x4 From(in Matrix4x4 sunView) =>
        sunView * Matrix4x4.CreateTranslation(-Middle.X, -Middle.Y, 0) * Matrix4x4.CreateScale(1 / reach, 1 / reach, 1);

    public void Use()
    {
        gl.ActiveTexture(TextureUnit.Texture0 + slot);
        gl.BindTexture(TextureTarget.Texture2D, depths);
        gl.ActiveTexture(TextureUnit.Texture0);
    }

    void Make(int side)
    {
        Dispose();
        (Side, depths, buffer) = (side, gl.GenTexture(), gl.GenFramebuffer());
        gl.BindTexture(TextureTarget.Texture2D, depths);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent32f, (uint)side, (uint)side, 0, PixelFormat.DepthComponent, PixelType.Float, null);
        Textures.SetSampling(gl, isSmooth: true, repeats: false);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)TextureCompareMode.CompareRefToTexture);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, buffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, depths, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(buffer);
        gl.DeleteTexture(depths);
        (buffer, depths, Side) = (0, 0, 0);
    }
}
