using System.Numerics;

namespace Zererizoz.Client;

// The hero's way as a trail of dots, which he takes up as he passes them.
public sealed partial class MapViewPopup
{
    const int m_nMakeIconCount = 10;
    const float DotSpacing = 20, CheckInterval = 0.2f, RepaintInterval = 3;

    readonly List<SceneObject> m_rtrnfListPathIcons = [];
    readonly Stack<SceneObject> m_pathIconContainer = [];

    NavigationAgent m_playerNavAgent;
    bool m_bDrawing;
    float m_fPathCheckTime, m_fRepaintTime;

    /// <summary>In the picture's pixels: on the screen, dots are equally far apart on every map.</summary>
    float m_fPathIconDistance => DotSpacing / m_rtrnfMapImage.LocalScale.X;

    /// <summary>Draws the hero's way as soon as he has one.</summary>
    public void StartDrawPath()
    {
        if (!m_bSameContinent) return;
        (m_fRepaintTime, m_fPathCheckTime) = (Clock.Now + RepaintInterval, Clock.Now + CheckInterval);
        Stop(DrawPath);
        Run(DrawPath);
    }

    /// <summary>The hero is about to take another way.</summary>
    void ExpectPath()
    {
        const float soon = 0.1f;
        (m_bDrawing, m_fRepaintTime, m_fPathCheckTime) = (true, Clock.Now + soon, Clock.Now + CheckInterval);
    }

    IEnumerator<Wait> DrawPath()
    {
        while (m_playerNavAgent == null || !m_playerNavAgent.HasPath) yield return Wait.Frame;
        ReturnDots();
        foreach (var dot in DotsAlong([.. m_playerNavAgent.CornersAhead.Select(OnMap)], m_fPathIconDistance)) TakeDot(dot);
        m_bDrawing = true;
    }

    /// <summary>Each stretch begins with a dot; the last corner has none.</summary>
    public static IEnumerable<Vector2> DotsAlong(Vector2[] corners, float spacing)
    {
        foreach (var (from, to) in corners.Zip(corners.Skip(1)))
        {
            yield return from;
            float length = Vector2.Distance(from, to);
            for (float gone = spacing; gone < length; gone += spacing) yield return Vector2.Lerp(from, to, gone / length);
        }
    }

    void WatchPath()
    {
        if (Clock.Now > m_fRepaintTime) StartDrawPath();
        if (Clock.Now <= m_fPathCheckTime) return;
        m_fPathCheckTime = Clock.Now + CheckInterval;
        foreach (var dot in m_rtrnfListPathIcons)
            if (Vector3.Distance(dot.LocalPosition, m_rtrnfPlayerIcon.LocalPosition) < m_fPathIconDistance) dot.Active = false;
        if (m_playerNavAgent.HasPath && m_playerNavAgent.RemainingDistance >= m_playerNavAgent.StoppingDistance + 1) return;
        m_bDrawing = false;
        ReturnDots();
    }

    void TakeDot(Vector2 mapPosition)
    {
        if (m_pathIconContainer.Count == 0) MakeDots();
        var dot = m_pathIconContainer.Pop();
        dot.Active = true;
        Place(dot, mapPosition);
        m_rtrnfListPathIcons.Add(dot);
    }

    void MakeDots()
    {
        for (int i = 0; i < m_nMakeIconCount; i++)
        {
            var dot = MapViewUtil.AddIcon(MapViewUtil.IconType.Path, m_rtrnfMapImage);
            dot.MoveFirst();
            PutAside(dot);
        }
    }

    void ReturnDots()
    {
        m_rtrnfListPathIcons.ForEach(PutAside);
        m_rtrnfListPathIcons.Clear();
    }

    void PutAside(SceneObject dot)
    {
        dot.Active = false;
        m_pathIconContainer.Push(dot);
    }
}
