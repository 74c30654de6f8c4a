/*
 * Scrolls a texture by adding speed times frame length to an offset and writing that to the model
 * part's own material. Wake keeps the configured offset, Start finds the model part and works out
 * where a single run ends, and Frame does the moving through UpdateBillboard. The settings
 * m_fOffsetX and m_fOffsetY double as the running state, so Shown puts them back to the kept
 * start.
 */
using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Moves a texture over its mesh, for ever or once.</summary>
public sealed partial class CsVaduParticleUVAniManager : Behaviour
{
    [Setting] public float m_fScrollSpeedX { get; set; } // parts of the texture a second
    [Setting] public float m_fScrollSpeedY { get; set; }
    [Setting] public float m_fTilingX { get; set; } = 1;
    [Setting] public float m_fTilingY { get; set; } = 1;
    [Setting] public float m_fOffsetX { get; set; }
    [Setting] public float m_fOffsetY { get; set; }
    [Setting] public bool m_bUseSmoothDeltaTime { get; set; }
    [Setting] public bool m_bFixedTileSize { get; set; } // an object that grows shows more tiles, not larger ones
    [Setting] public bool m_bRepeat { get; set; } = true;
    [Setting] public Vector3 m_OriginalScale { get; set; }
    [Setting] public Vector2 m_OriginalTiling { get; set; }

    Vector2 start, endOffset, repeatOffset;
    ModelPart modelPart;
    float smoothFrame;

    protected override void Wake() => start = new(m_fOffsetX, m_fOffsetY);

    protected override void Start()
    {
        modelPart = Get<ModelPart>();
        if (modelPart == null) return;
        modelPart.OwnMaterial.TextureScale = new(m_fTilingX, m_fTilingY);
        // Used only without repeat. Offset 0 and tiling 0.25 give a repeatOffset of 0.25 and an
        // endOffset of 0.75.
        repeatOffset = new(Fraction(m_fOffsetX + m_fTilingX), Fraction(m_fOffsetY + m_fTilingY));
        endOffset = new(1 - Fraction(m_fTilingX), 1 - Fraction(m_fTilingY));
    }

    static float Fraction(float value) => value - MathF.Floor(value);

    protected override void Shown()
    {
        UpdateBillboard();
        (m_fOffsetX, m_fOffsetY) = (start.X, start.Y);
    }

    protected override void Frame() => UpdateBillboard();

    public void UpdateBillboard()
    {
        if (modelPart == null || Camera.Main == null) return;
        var material = modelPart.OwnMaterial;
        if (m_bFixedTileSize) material.TextureScale = Tile();
        float seconds = Clock.FrameLength;
        // Zero means that no frame has been measured yet. Later each new frame counts a fifth:
        // 0.02 followed by 0.07 gives 0.03.
        smoothFrame = smoothFrame == 0 ? seconds : float.Lerp(smoothFrame, seconds, 0.2f);
        float step = m_bUseSmoothDeltaTime ? smoothFrame : seconds;
        m_fOffsetX += step * m_fScrollSpeedX;
        m_fOffsetY += step * m_fScrollSpeedY;
        if (!m_bRepeat) EndWhenThrough(seconds);
        material.TextureOffset = new(m_fOffsetX % 1, m_fOffsetY % 1);
    }

    Vector2 Tile()
    {
        var scale = Object.WorldScale;
        // An axis that doesn't scroll, or has no original scale to divide by, keeps its tiling.
        // Tiling 2 at scale 1 becomes 6 at scale 3.
        if (m_fScrollSpeedX != 0 && m_OriginalScale.X != 0) m_fTilingX = m_OriginalTiling.X * scale.X / m_OriginalScale.X;
        if (m_fScrollSpeedY != 0 && m_OriginalScale.Y != 0) m_fTilingY = m_OriginalTiling.Y * scale.Y / m_OriginalScale.Y;
        return new(m_fTilingX, m_fTilingY);
    }

    void EndWhenThrough(float seconds)
    {
        // From 0.25 at speed 0.5 this passes 1 after 1.5 seconds. The offset is then set to 0.75,
        // which the caller still writes to the material.
        repeatOffset += new Vector2(m_fScrollSpeedX, m_fScrollSpeedY) * seconds;
        if (repeatOffset.X is < 0 or > 1) (m_fOffsetX, Enabled) = (endOffset.X, false);
        if (repeatOffset.Y is < 0 or > 1) (m_fOffsetY, Enabled) = (endOffset.Y, false);
    }
}
