using System.Numerics;

namespace Zererizoz.Client;

// In a crowd, the plates of those in front can be read. Others are smaller and paler, and give way where they would lie under them.
public sealed partial class HUDControl
{
    const float ReadTo = 20, Smallest = 0.6f, ClearTo = 24, PaleFrom = 48, Palest = 0.4f, Covered = 0.12f, FadeSeconds = 0.25f;

    float ahead, clearness = 1;

    /// <summary>A nearer plate lies over this one.</summary>
    bool isCovered;

    /// <param name="ahead">how far before the camera its owner is.</param>
    /// <param name="clearest">less than 1 lets through what is behind it.</param>
    public void Recede(float ahead, float clearest = 1)
    {
        this.ahead = ahead;
        float size = Stepped(ahead > ReadTo ? MathF.Max(ReadTo / ahead, Smallest) : 1);
        if (Object.LocalScale.X != size) Object.LocalScale = new(size, size, 1);
        float goal = isCovered ? Covered : float.Lerp(Palest, clearest, Math.Clamp((PaleFrom - ahead) / (PaleFrom - ClearTo), 0, 1));
        float most = Clock.FrameLength / FadeSeconds;
        look.Alpha = Stepped(clearness += Math.Clamp(goal - clearness, -most, most));

        // Each change is laid out and drawn anew.
        static float Stepped(float value) => MathF.Round(value * 20) / 20;
    }

    /// <param name="plates">is put in order, the nearest first.</param>
    public static void GiveWay(List<HUDControl> plates)
    {
        plates.Sort(static (a, b) => a.ahead.CompareTo(b.ahead));
        for (int i = 0; i < plates.Count; i++)
        {
            plates[i].isCovered = false;
            for (int k = 0; k < i && !plates[i].isCovered; k++) plates[i].isCovered = !plates[k].isCovered && plates[k].LiesOver(plates[i]);
        }
    }

    bool LiesOver(HUDControl other)
    {
        // Edges may touch.
        const float part = 0.7f, lines = 2;
        var (own, its) = (SizeOf(this), SizeOf(other));
        var away = Vector2.Abs(MiddleOf(this, own) - MiddleOf(other, its)) / part;
        return away.X < (own.X + its.X) / 2 && away.Y < (own.Y + its.Y) / 2;

        static Vector2 SizeOf(HUDControl plate) => new Vector2(plate.nameLine.Area.Width, plate.nameLine.Area.Height * lines) * plate.Object.LocalScale.X;

        static Vector2 MiddleOf(HUDControl plate, Vector2 size)
        {
            var (point, pivot) = (plate.Object.Rectangle.AnchoredPosition, plate.Object.Rectangle.Pivot);
            return new(point.X, point.Y + (0.5f - pivot.Y) * size.Y);
        }
    }
}
