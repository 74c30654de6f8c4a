using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Lets messages of the server run across the screen, one behind the other. Its band shows only while one does.</summary>
public sealed partial class SystemMessageControl : Behaviour
{
    const float TextMargin = 20, MarqueeSpeed = 2; // between two lines; in a physics step

    [Child("SystemMessage")] SceneObject background;
    [Child("SystemMessage/Mask")] Rectangle mask;

    readonly Queue<string> waiting = [];

    /// <summary>The lines on the band, the oldest first. Each is placed by its left end, counted from the band's right one.</summary>
    readonly List<Rectangle> lines = [];

    protected override void Wake() => background.Active = false;

    public void AddMessage(string message)
    {
        if (lines.Count > 0) waiting.Enqueue(message);
        else lines.Add(GenerateText(message));
    }

    protected override void PhysicsStep()
    {
        if (lines.Count == 0) return;
        if (RightEnd(lines[^1]) < 0 && waiting.TryDequeue(out string next)) lines.Add(GenerateText(next));
        if (RightEnd(lines[0]) < -mask.Width)
        {
            lines[0].Object.Destroy();
            lines.RemoveAt(0);
        }
        background.Active = lines.Count > 0;
        foreach (var line in lines) line.AnchoredPosition -= Vector3.UnitX * MarqueeSpeed;
    }

    static float RightEnd(Rectangle line) => line.AnchoredPosition.X + line.Width;

    Rectangle GenerateText(string message)
    {
        var line = Config.LoadBundleAsset<SceneObject>("gui_game", "MessageText").Copy(mask.Object);
        var (text, place) = (line.Get<Text>(), line.Rectangle);
        place.AnchorMin = place.AnchorMax = new(1, 0.5f);
        (place.Pivot, place.AnchoredPosition) = (new(0, 0.5f), Vector3.Zero);
        text.Content = message;
        place.Width = text.PreferredWidth + TextMargin;
        return place;
    }
}
