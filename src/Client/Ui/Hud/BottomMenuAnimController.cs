using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Lets the bottom menu's buttons jump in from the middle outwards, and out from the edges inwards.</summary>
public sealed partial class BottomMenuAnimController : Behaviour
{
    static readonly Vector3 BasePositions = new(0, -270, 0), VerticesPosition = new(0, 20, 0), TargetPositions = Vector3.Zero;
    static readonly Vector3 StartPunchScaleSize = new(0.3f), EndPunchScaleSize = new(0.2f);

    /// <summary>The bodies of the buttons that are there, from left to right. Their places stay where they are.</summary>
    readonly List<SceneObject> Items = [];

    [Child("../Image")] TweenPlayer backdrop;

    [Setting] public float duration { get; set; } = 0.2f;

    protected override void Shown()
    {
        Items.Clear();
        foreach (var place in Object.Children)
        {
            var item = place.Child(0);
            bool isThere = place.Active && item.Active;
            if (isThere) Items.Add(item);
            // One that is unlocked while the menu is open doesn't jump: it has to stand in its place already.
            item.LocalPosition = isThere ? BasePositions : TargetPositions;
        }
        Run(StartCenterAnim, duration);
    }

    /// <summary>The buttons at the same distance from the middle, the inner ones first.</summary>
    IEnumerable<SceneObject[]> Pairs()
    {
        int half = Items.Count / 2;
        if (Items.Count % 2 == 1) yield return [Items[half]];
        for (int i = half - 1; i >= 0; i--) yield return [Items[^(i + 1)], Items[i]];
    }

    // --- In ---

    public IEnumerator<Wait> StartCenterAnim(float duration)
    {
        foreach (var pair in Pairs())
        {
            foreach (var item in pair)
            {
                Tween.MoveLocal(item, VerticesPosition, duration);
                Run(OpenEndAnim(item, duration));
            }
            yield return Wait.Seconds(0.15f * duration);
            foreach (var item in pair) Tween.Punch(item, StartPunchScaleSize, 0.3f, vibrations: 1);
        }
    }

    static IEnumerator<Wait> OpenEndAnim(SceneObject item, float duration)
    {
        item.LocalScale = Vector3.One;
        yield return Wait.Seconds(duration);
        Tween.MoveLocal(item, TargetPositions, 0.5f * duration);
    }

    // --- Out ---

    /// <summary>Ends when all buttons are out.</summary>
    public IEnumerator<Wait> EndCenterAnim(float duration)
    {
        backdrop.PlayBackwards();
        float step = 0.15f * duration, pause = 0;
        foreach (var pair in Pairs().Reverse())
        {
            if (pause > 0) yield return Wait.Seconds(pause);
            pause = step;
            foreach (var item in pair)
            {
                Tween.Punch(item, EndPunchScaleSize, 0.2f, vibrations: 1);
                Tween.MoveLocal(item, VerticesPosition, 0.5f * duration);
                Run(CloseEndAnim(item, duration));
            }
        }
        if (Items.Count > 0) yield return Wait.Seconds(2 * duration + Items.Count / 2 * step - 0.1f);
    }

    static IEnumerator<Wait> CloseEndAnim(SceneObject item, float duration)
    {
        item.LocalScale = Vector3.One;
        yield return Wait.Seconds(duration);
        Tween.MoveLocal(item, BasePositions, duration);
    }
}
