using System.Numerics;

namespace Zererizoz.Client;

// The hero's way as a trail of dots, which he takes up as he passes them.
public sealed partial class MapViewPopup
{
    const int DotsMadeAtOnce = 10;
    const float DotSpacing = 20, CheckInterval = 0.2f, RepaintInterval = 3;

    readonly List<SceneObject> pathDots = [];
    readonly Stack<SceneObject> spareDots = [];

    NavigationAgent heroAgent;
    bool isPathShown;
    float nextPathCheck, nextRepaint;

    /// <summary>In the picture's pixels: on the screen, dots are equally far apart on every map.</summary>
    float DotDistance => DotSpacing / MapGround.LocalScale.X;

    /// <summary>Draws the hero's way as soon as he has one.</summary>
    public void StartDrawPath()
    {
        if (!isHeroHere) return;
        (nextRepaint, nextPathCheck) = (Clock.Now + RepaintInterval, Clock.Now + CheckInterval);
        Stop(DrawPath);
        Run(DrawPath);
    }

    /// <summary>The hero is about to take another way.</summary>
    void ExpectPath()
    {
        const float soon = 0.1f;
        (isPathShown, nextRepaint, nextPathCheck) = (true, Clock.Now + soon, Clock.Now + CheckInterval);
    }

    IEnumerator<Wait> DrawPath()
    {
        while (heroAgent == null || !heroAgent.HasPath) yield return Wait.Frame;
        ReturnDots();
        foreach (var dot in DotsAlong([.. heroAgent.CornersAhead.Select(OnMap)], DotDistance)) TakeDot(dot);
        isPathShown = true;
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
        if (Clock.Now > nextRepaint) StartDrawPath();
        if (Clock.Now <= nextPathCheck) return;
        nextPathCheck = Clock.Now + CheckInterval;
        foreach (var dot in pathDots)
            if (Vector3.Distance(dot.LocalPosition, PlayerIcon.LocalPosition) < DotDistance) dot.Active = false;
        if (heroAgent.HasPath && heroAgent.RemainingDistance >= heroAgent.StoppingDistance + 1) return;
        isPathShown = false;
        ReturnDots();
    }

    void TakeDot(Vector2 mapPosition)
    {
        if (spareDots.Count == 0) MakeDots();
        var dot = spareDots.Pop();
        dot.Active = true;
        Place(dot, mapPosition);
        pathDots.Add(dot);
    }

    void MakeDots()
    {
        for (int i = 0; i < DotsMadeAtOnce; i++)
        {
            var dot = MapViewUtil.AddIcon(MapViewUtil.IconType.Path, MapGround);
            dot.MoveFirst();
            PutAside(dot);
        }
    }

    void ReturnDots()
    {
        pathDots.ForEach(PutAside);
        pathDots.Clear();
    }

    void PutAside(SceneObject dot)
    {
        dot.Active = false;
        spareDots.Push(dot);
    }
}
