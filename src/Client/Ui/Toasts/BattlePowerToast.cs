using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Tells how much the battle power changed: counts up, pops, and flies into the HUD's number.</summary>
public sealed partial class BattlePowerToast : Behaviour
{
    /// <summary>It grows by this for a moment.</summary>
    public const float Swelling = 1.5f;

    const int Steps = 25;
    const float StepLength = 0.025f, FlightLength = 1;

    [Child("Message/Text")] Text message;
    [Child("Message/Image")] Image arrow;

    /// <summary>It is nearly there: half of the flight's time is over.</summary>
    public readonly Signal OnEndSequence = new();

    /// <param name="change">of battle power.</param>
    /// <param name="moveTo">where the HUD's number is, as an anchored position.</param>
    public void SetToast(int change, Vector2 moveTo)
    {
        arrow.Object.Active = change != 0;
        if (change != 0) SetOptionToast.Dye(message, arrow, change > 0);
        Object.LocalScale = Vector3.One;
        Run(BattlePowerSequence(Math.Abs(change), moveTo));
    }

    public IEnumerator<Wait> BattlePowerSequence(int change, Vector2 moveTo)
    {
        int count = Math.Min(change, Steps), step = 1;
        float interval = StepLength;
        if (change > Steps) step = (int)MathF.Ceiling(change / Steps * 0.97f);
        else if (change > 0) interval *= Steps / change;
        // By the time, not step by step: a slow machine leaves some out.
        for (float t = 0; t < count * interval; t += Clock.FrameLength)
        {
            ShowNumber((int)(t / interval) * step);
            yield return Wait.Frame;
        }
        ShowNumber(change);

        Tween.Scale(Object, new(Swelling), 0.2f);
        yield return Wait.Seconds(0.2f);
        Tween.Scale(Object, Vector3.One, 0.4f);
        yield return Wait.Seconds(0.8f);

        var start = Object.Rectangle.AnchoredPosition;
        var way = new Vector3(moveTo, start.Z) - start;
        bool hasTold = false;
        for (float t = 0; t < FlightLength; t += Clock.FrameLength)
        {
            float part = TweenFunctions.EaseExpoOut(0, 1, t, FlightLength);
            Object.Rectangle.AnchoredPosition = start + way * part;
            Object.LocalScale = new(1 - part);
            if (t > FlightLength / 2 && !hasTold)
            {
                hasTold = true;
                OnEndSequence.Raise();
            }
            yield return Wait.Frame;
        }
        Object.Active = false;
    }

    void ShowNumber(int number) => message.Content = Say("A02_TXT_013", number);
}
