using System.Numerics;

namespace Zererizoz.Client;

// The alerts, one after the other: each stands for a moment, and then its picture flies to the button behind which the new thing is.
public sealed partial class MenuActivationControl
{
    /// <summary>Seconds of each leg of the picture's flight.</summary>
    public const float IconEasingOutTime = 0.6f;

    const float ReadingTime = 2, FlashTime = 0.5f, EndEffectTime = 1.5f, PauseTime = 0.5f;

    /// <summary>The picture takes a run-up: this part of its way, in the other direction.</summary>
    const float RunUp = 0.3f;

    public readonly record struct MenuActivationQueueEntry(string title, string description, Sprite iconSprite, Rectangle targetRect, bool skillOpen);

    /// <summary>The alerts that wait, each with the group of buttons that it unfolds.</summary>
    readonly Queue<(MenuActivationQueueEntry Alert, int MenuType)> waitingAlerts = [];

    [Child("MenuActivationAlert")] SceneObject alert;
    [Child("MenuActivationAlert/Alert/TitleText")] Text alertTitle;
    [Child("MenuActivationAlert/Alert/Text")] Text alertText;
    [Child("MenuActivationAlert/Alert/IconFrame")] Rectangle iconFrame;
    [Child("MenuActivationAlert/Alert/IconFrame/Icon")] Image alertIcon;
    [Child("MenuActivationAlert/Alert/IconFrame/IconEndEffect")] SceneObject endEffect;
    [Child("FlashEffect")] Image flash;

    Rectangle destination;

    /// <summary>An alert is on the screen, or the pause after it isn't over.</summary>
    bool isPlaying;

    public bool IsShown => isPlaying;

    /// <summary>There is still something to present, or the story goes on with what the end of the last quest brings.</summary>
    public bool IsPresenting => isPlaying || waitingAlerts.Count > 0 || isStoryWaiting;

    bool canClose;

    /// <summary>A main quest has been handed in, and the story goes on after the last alert, as soon as the player has an eye for it.</summary>
    bool isStoryWaiting;

    protected override void Wake() => flash.Object.Active = false;

    protected override void Frame()
    {
        if (isPlaying || !Ui.CanBeToldNews) return;
        if (waitingAlerts.Count == 0)
        {
            if (isStoryWaiting) GoOnWithStory();
            return;
        }
        if (Ui.IsMiddleTaken) return; // a toast would lie over the picture
        var (next, menuType) = waitingAlerts.Dequeue();
        Log.Info($"Dequeue ==={next.title} :: {next.description} :: {next.iconSprite?.Name} :: {next.targetRect}");
        OpenIconParent(menuType);
        OpenMenuActivationAlert(next.title, next.description, next.iconSprite, next.targetRect, next.skillOpen);
    }

    /// <param name="target">where the picture flies to; without one it stays.</param>
    /// <param name="skillOpen">it presents a skill, for which the story doesn't wait.</param>
    public void OpenMenuActivationAlert(string title, string description, Sprite iconSprite, Rectangle target, bool skillOpen)
    {
        Log.Info("OpenMenuActivationAlert");
        if (InGameController.Inst?.ControlledView is InGame view) view.PlayBGM("BGM_A_Openmenu", loop: false);
        isPlaying = true;
        isStoryWaiting |= !skillOpen;
        if (GameUI.HasHero(out var control) && Hero.AutoQuest) control.StopAuto(false);

        (alertTitle.Content, alertText.Content, alertIcon.Sprite) = (title, description, iconSprite);
        destination = target != null ? target : iconFrame;
        alert.Active = true;
        CallLater(SetOnCanClose, ReadingTime);
        CallLater(CloseMenuActivationAlert, ReadingTime);
    }

    public void SetOnCanClose() => canClose = true;

    public void CloseMenuActivationAlert()
    {
        if (!canClose) return;
        canClose = false;
        Run(ProcessCloseAlertSequence);
    }

    public IEnumerator<Wait> ProcessCloseAlertSequence()
    {
        // A button that has just come has its place in the next frame.
        destination.Object.Active = true;
        yield return Wait.Frame;
        var target = new Vector3(Object.Rectangle.ToLocal(destination.ToScreen(destination.Area.Center)), 0);
        var turn = -RunUp * target;
        yield return Run(Fly(Vector3.Zero, turn, TweenFunctions.EaseQuadOut));
        yield return Run(Fly(turn, target, TweenFunctions.EaseQuadIn));

        destination.Object.Active = true;
        yield return Run(Flash(target));
        endEffect.Active = true;
        yield return Wait.Seconds(EndEffectTime);

        endEffect.Active = alert.Active = false;
        (iconFrame.AnchoredPosition, alertText.Content, alertIcon.Sprite) = (Vector3.Zero, "", null);
        yield return Wait.Seconds(PauseTime);

        isPlaying = false;
        if (waitingAlerts.Count > 0) yield break;
        PopupClearEvent.Raise();
        if (isStoryWaiting) GoOnWithStory();
    }

    IEnumerator<Wait> Fly(Vector3 from, Vector3 to, Func<float, float, float, float, float> ease)
    {
        for (float time = 0; time < IconEasingOutTime; time += Clock.FrameLength)
        {
            iconFrame.AnchoredPosition = Vector3.Lerp(from, to, ease(0, 1, time, IconEasingOutTime));
            yield return Wait.Frame;
        }
        iconFrame.AnchoredPosition = to;
    }

    IEnumerator<Wait> Flash(Vector3 place)
    {
        flash.Rectangle.AnchoredPosition = place;
        flash.Object.Active = true;
        for (float time = 0; time < FlashTime; time += Clock.FrameLength)
        {
            flash.Color = Color.White.WithAlpha(1 - time / FlashTime);
            yield return Wait.Frame;
        }
        flash.Object.Active = false;
    }

    /// <summary>At once if nothing keeps it. The pause after an alert does, too: its end folds the menus, and would take the next talk along.</summary>
    void GoOnWithStory()
    {
        isStoryWaiting = isPlaying || waitingAlerts.Count > 0 || !Ui.CanBeToldNews;
        if (!isStoryWaiting) OnMenuActivationComplete.Raise();
    }
}
