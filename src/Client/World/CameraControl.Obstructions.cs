/*
 * Remembers which props are see-through in m_obstructions. CheckObstruction casts a ray, makes
 * opaque what it no longer meets and then fades what is new; switching IsCheckObstruction off
 * restores the whole list at once. m_trnfTarget must be set before the check, which reads its
 * position without a test for null.
 */
namespace Zererizoz.Client;

// Props between the camera and the hero become see-through.
public sealed partial class CameraControl
{
    readonly List<SemiTransparentProp> m_obstructions = [];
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
        // Runs from three times the camera's distance back to the target: at a distance of 5 it
        // starts at 15 and is 15 long, so it also meets props behind the camera.
        var hits = Physics.RayAll(m_trnfTarget.Position + way * Reach, -way, way.Length() * Reach, WhatIsObstructions);
        // The test does work as well: a prop that is no longer hit turns opaque just as it is
        // dropped, since nothing would find it afterwards.
        m_obstructions.RemoveAll(prop =>
        {
            if (Array.Exists(hits, hit => hit.Collider == prop.Collider)) return false;
            prop.SemiTransparent = false;
            return true;
        });
        foreach (var hit in hits)
        {
            var prop = hit.Collider.Get<SemiTransparentProp>();
            // A prop kept from the last check is still listed, so it is neither set nor added
            // again.
            if (prop == null || m_obstructions.Contains(prop)) continue;
            prop.SemiTransparent = true;
            m_obstructions.Add(prop);
        }
    }

    void ClearObstructions()
    {
        foreach (var prop in m_obstructions) prop.SemiTransparent = false;
        m_obstructions.Clear();
    }
}
