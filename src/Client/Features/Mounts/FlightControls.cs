using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The button for flying on a mount, and the gauges of casting, taking off and having to land.</summary>
public sealed partial class FlightControls : HudBehaviour
{
    const float LandingTime = 5;

    [Child("Canvas/PanelBottomNotice/Layout/StartFlying")] SceneObject flyingGauge;
    [Child("Canvas/PanelBottomNotice/Layout/StartFlying/Slider")] Slider gauge;
    [Child("Canvas/PanelMenuBottom/Default/ButtonMenuFly")] SceneObject flyButton;
    [Child("Canvas/PanelMenuBottom/Default/ButtonMenuFly/Arrow")] SceneObject arrow;
    [Child("Canvas/PanelBottomNotice/Layout/PanelCastingGauge")] SceneObject castingGauge;
    [Child("Canvas/PanelBottomNotice/Layout/PanelCastingGauge/Background/Image")] Rectangle castingBar;
    [Child("Canvas/PanelBottomNotice/Layout/PanelFallingGauge")] SceneObject fallingGauge;
    [Child("Canvas/PanelBottomNotice/Layout/PanelFallingGauge/Background")] Rectangle fallingBar;

    Routine takeOff;

    /// <summary>Where the shaken bar stands when it is still.</summary>
    Vector3? fallingBarRest;

    // --- Flying ---

    /// <summary>The player looks for the button that his quest is about.</summary>
    internal void PointOut() => arrow.Active = true;

    public void OnClickFlyingButton()
    {
        arrow.Active = false;
        if (Hero.SelectedFlyDungeon != 0 || !GameUI.HasHero(out var control) || Ui.RefusesInLift()) return;
        if (control.CanLift) control.LayDownWeapons(); // who is refused goes on with what he was at
        string refusal = control.Fly(!Hero.IsFlying, false) switch
        {
            FlyResult.NotHere => "A02_TXT_092",
            FlyResult.Riding when !PlayerControl.IsSkyOpen => "A02_TXT_092",
            FlyResult.NoLandingSpot => "A02_TXT_094",
            FlyResult.Riding => "A31_TXT_038",
            _ => null,
        };
        if (refusal != null) Ui.DisplayToastMessage(Say(refusal));
    }

    public void ChangeFlyingButton(bool isFlying)
    {
        (flyButton.Need("On").Active, flyButton.Need("Off").Active) = (!isFlying, isFlying);
        flyButton.Need<Text>("Text").Content = Say(isFlying ? "A02_BTN_068" : "A02_BTN_055");
    }

    // --- The gauge of a cast ---

    public void StartFlyCasting() => castingGauge.Active = true;

    public void UpdateFlyCasting(float whole, float passed) => castingBar.Width = passed / whole * 472;

    public void EndFlyCasting() => castingGauge.Active = false;

    // --- The mount is tired: the hero will have to land ---

    public void StartCountDownEndFly() => Run(CountDownToLanding);

    /// <summary>The server lands him; this only shows it.</summary>
    IEnumerator<Wait> CountDownToLanding()
    {
        var (bar, text) = (fallingBar.Find<Image>("Image"), fallingBar.Find<Text>("MainText"));
        var rest = fallingBarRest ??= fallingBar.AnchoredPosition;
        fallingGauge.Active = true;
        for (float left = LandingTime; left >= 0; left -= Clock.RealFrameLength)
        {
            text.Content = Say("A02_TXT_101", (int)MathF.Ceiling(left));
            bar.FillAmount = left / LandingTime;
            fallingBar.AnchoredPosition = rest + Shake(2);
            yield return Wait.Frame;
        }
        fallingBar.AnchoredPosition = rest;
        fallingGauge.Active = false;
    }

    static Vector3 Shake(float radius)
    {
        var (sin, cos) = MathF.SinCos(Chance.NextSingle() * MathF.Tau);
        return new Vector3(cos, sin, 0) * (MathF.Sqrt(Chance.NextSingle()) * radius);
    }

    // --- Taking off ---

    /// <summary>The hero takes off when the gauge is full, unless something keeps him on the ground.</summary>
    public void StartFlyingProgress(float duration)
    {
        takeOff?.Stop();
        takeOff = Run(FillFlyingGauge, duration);
    }

    IEnumerator<Wait> FillFlyingGauge(float duration)
    {
        for (float t = 0.001f; t < duration; t += Clock.FrameLength)
        {
            ShowFlyingProgress(t / duration);
            yield return Wait.Frame;
        }
        InGameController.Inst?.SendStartTakeOff();
        ClearFlyingProgress();
    }

    void ShowFlyingProgress(float progress)
    {
        flyingGauge.Active = true;
        gauge.Value = progress;
    }

    public void ClearFlyingProgress()
    {
        flyingGauge.Active = false;
        takeOff?.Stop();
    }
}
