namespace Zererizoz.Client;

// Props between the camera and the hero become see-through.
public sealed partial class CameraControl
{
    readonly List<SemiTransparentProp> m_obstructions = [];
    readonly List<RayHit> hits = [];
    bool m_bIsCheckObstruct = true;

    public bool IsCheckObstruction
    {
        get => m_bIsCheckObstruct;
        set
        {
            m_bIsCheckObstruct = value;
            if (!value) ClearObstructions();
        }
    }

    void CheckObstruction()
    {
        const float Reach = 3;

        var way = Position - m_trnfTarget.Position;
        Physics.RayAll(hits, m_trnfTarget.Position + way * Reach, -way, way.Length() * Reach, WhatIsObstructions);
        for (int i = m_obstructions.Count - 1; i >= 0; i--)
        {
            if (IsHit(m_obstructions[i])) continue;
            m_obstructions[i].SemiTransparent = false;
            m_obstructions.RemoveAt(i);
        }
        foreach (var hit in hits)
        {
            var prop = hit.Collider.Get<SemiTransparentProp>();
            if (prop == null || m_obstructions.Contains(prop)) continue;
            prop.SemiTransparent = true;
            m_obstructions.Add(prop);
        }
    }

    bool IsHit(SemiTransparentProp prop)
    {
        foreach (var hit in hits)
            if (hit.Collider == prop.Collider) return true;
        return false;
    }

    void ClearObstructions()
    {
        foreach (var prop in m_obstructions) prop.SemiTransparent = false;
        m_obstructions.Clear();
    }
}
