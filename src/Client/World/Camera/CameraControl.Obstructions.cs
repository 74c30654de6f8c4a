/*
 * Keeps a list of the props that are see-through now and compares it with a new ray each time
 * FadeObstructions runs. Props the ray no longer meets become opaque and leave the list; new ones
 * fade and join it. LateFrame calls it after moving the camera and making sure of a target, while
 * IsCheckObstruction is on.
 */
namespace Zererizoz.Client;

// Props between the camera and the hero become see-through.
public sealed partial class CameraControl
{
    readonly List<SemiTransparentProp> obstructions = [];
    /// <summary>
    /// Filled by the ray and read by IsHit, so it counts only after RayAll in the same pass.
    /// </summary>
    readonly List<RayHit> hits = [];
    bool seesThroughObstructions = true;

    public bool IsCheckObstruction
    {
        get => seesThroughObstructions;
        set
        {
            seesThroughObstructions = value;
            // Without this the props would stay see-through, since LateFrame no longer calls
            // FadeObstructions. Turning it on waits for the next LateFrame.
            if (!value) ClearObstructions();
        }
    }

    void FadeObstructions()
    {
        const float Reach = 3;

        var way = Position - target.Position;
        // The ray comes from beyond the camera and ends at the target. With the camera 10 away it
        // starts at 30 and runs 30, so props up to 20 behind the camera fade too.
        Physics.RayAll(hits, target.Position + way * Reach, -way, way.Length() * Reach, WhatIsObstructions);
        // Backwards, because RemoveAt moves the later entries down and a forward loop would skip
        // one.
        for (int i = obstructions.Count - 1; i >= 0; i--)
        {
            if (IsHit(obstructions[i])) continue;
            obstructions[i].SemiTransparent = false;
            obstructions.RemoveAt(i);
        }
        foreach (var hit in hits)
        {
            var prop = hit.Collider.Get<SemiTransparentProp>();
            // Colliders without a prop are passed over, and a prop already listed is not faded or
            // added twice.
            if (prop == null || obstructions.Contains(prop)) continue;
            prop.SemiTransparent = true;
            obstructions.Add(prop);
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
        // Must come before Clear: the list is the only record of what to make opaque again.
        foreach (var prop in obstructions) prop.SemiTransparent = false;
        obstructions.Clear();
    }
}
