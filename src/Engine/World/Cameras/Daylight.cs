/*
 * Keeps the scene's light settings in one object, which WorldDrawing hands by reference to the
 * passes that it lights.
 */
namespace Zererizoz.Engine;

/// <summary>The light, the air and the sky of a scene. The sun shines along the object's forward axis.</summary>
public sealed partial class Daylight : Component
{
    readonly Surroundings surroundings = new();

    [Setting] public Color Sun { get => surroundings.Sun; set => surroundings.Sun = value; }
    [Setting] public Color Shade { get => surroundings.Shade; set => surroundings.Shade = value; }
    [Setting] public Color SkyTop { get => surroundings.SkyTop; set => surroundings.SkyTop = value; }
    [Setting] public Color SkyBottom { get => surroundings.SkyBottom; set => surroundings.SkyBottom = value; }
    [Setting] public Color Fog { get => surroundings.Fog; set => surroundings.Fog = value; }
    [Setting] public float FogStart { get => surroundings.FogStart; set => surroundings.FogStart = value; }
    [Setting] public float FogEnd { get => surroundings.FogEnd; set => surroundings.FogEnd = value; }

    internal Surroundings Surroundings
    {
        get
        {
            // Set at each read, so the sun follows the object's turning; passes that already hold
            // this instance see the new direction too.
            surroundings.SunDirection = Object.Forward;
            return surroundings;
        }
    }

    /// <summary>
    /// WorldDrawing takes the last one added: a second daylight overrules the first until it is
    /// hidden, and each change gathers the scenery anew.
    /// </summary>
    internal override void ObjectShown() => App.Part<WorldDrawing>().Add(this);
    internal override void ObjectHidden() => App.Part<WorldDrawing>().Remove(this);
}
