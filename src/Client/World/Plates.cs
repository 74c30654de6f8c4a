using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What lies on the screen over somebody in the world.</summary>
static class Plates
{
    public static void PlaceOver(this Rectangle plate, Vector3 point, Camera camera)
    {
        var onScreen = camera.ToScreen(point) / plate.Canvas.Scale;
        plate.AnchoredPosition = onScreen with { Z = 0 };
    }

    /// <returns>above 0 before the camera, below 0 behind it.</returns>
    public static float AheadOf(this Vector3 point, Camera camera) => Vector3.Dot(camera.Object.Forward, point - camera.Position);
}
