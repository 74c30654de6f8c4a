using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Lets messages of the server run across the screen, one behind the other. Its band shows only while one does.</summary>
public sealed partial class SystemMessageControl : Behaviour
{
    const float m_fTextMargin = 20, m_fMarqueeSpeed = 2; // between two lines; in a physics step

    [Child("SystemMessage")] SceneObject m_trnfBackground;
    [Child("SystemMessage/Mask")] Rectangle m_rtrnfMask;

    readonly Queue<string> m_messageQueue = [];

    /// <summary>The lines on the band, the oldest first. Each is placed by its left end, counted from the band's right one.</summary>
    readonly List<Rectangle> m_rtrnfTextList = [];

    protected override void Wake() => m_trnfBackground.Active = false;

    public void AddMessage(string message)
    {
        if (m_rtrnfTextList.Count > 0) m_messageQueue.Enqueue(message);
        else m_rtrnfTextList.Add(GenerateText(message));
    }

    protected override void PhysicsStep()
    {
        if (m_rtrnfTextList.Count == 0) return;
        if (RightEnd(m_rtrnfTextList[^1]) < 0 && m_messageQueue.TryDequeue(out string next)) m_rtrnfTextList.Add(GenerateText(next));
        if (RightEnd(m_rtrnfTextList[0]) < -m_rtrnfMask.Width)
        {
            m_rtrnfTextList[0].Object.Destroy();
            m_rtrnfTextList.RemoveAt(0);
        }
        m_trnfBackground.Active = m_rtrnfTextList.Count > 0;
        foreach (var line in m_rtrnfTextList) line.AnchoredPosition -= Vector3.UnitX * m_fMarqueeSpeed;
    }

    static float RightEnd(Rectangle line) => line.AnchoredPosition.X + line.Width;

    Rectangle GenerateText(string message)
    {
        var line = Config.LoadBundleAsset<SceneObject>("gui_game", "MessageText").Copy(m_rtrnfMask.Object);
        var (text, place) = (line.Get<Text>(), line.Rectangle);
        place.AnchorMin = place.AnchorMax = new(1, 0.5f);
        (place.Pivot, place.AnchoredPosition) = (new(0, 0.5f), Vector3.Zero);
        text.Content = message;
        place.Width = text.PreferredWidth + m_fTextMargin;
        return place;
    }
}
