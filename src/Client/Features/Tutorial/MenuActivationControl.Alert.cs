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

    readonly Queue<MenuActivationQueueEntry> m_qMenuOpen = [];

    [Child("MenuActivationAlert")] SceneObject m_trnfNewIconAlert;
    [Child("MenuActivationAlert/Alert/TitleText")] Text m_textAlertTitle;
    [Child("MenuActivationAlert/Alert/Text")] Text m_textAlertContent;
    [Child("MenuActivationAlert/Alert/IconFrame")] Rectangle m_rtrnfAlertIconFrame;
    [Child("MenuActivationAlert/Alert/IconFrame/Icon")] Image m_imageAlertIcon;
    [Child("MenuActivationAlert/Alert/IconFrame/IconEndEffect")] SceneObject endEffect;
    [Child("FlashEffect")] Image m_imageFlashEffect;

    Rectangle m_rtrnfTargetIcon;

    /// <summary>An alert is on the screen, or the pause after it isn't over.</summary>
    bool m_bIsPlaying;

    public bool IsShown => m_bIsPlaying;
    public bool IsPresenting => m_bIsPlaying || m_qMenuOpen.Count > 0;

    bool m_bCanCloseNoticePanel;

    /// <summary>A main quest has been handed in, and the story goes on after the last alert.</summary>
    bool isStoryWaiting;

    protected override void Wake() => m_imageFlashEffect.Object.Active = false;

    protected override void Frame()
    {
        // A toast would lie over the picture.
        if (m_bIsPlaying || Ui.IsMiddleTaken || !m_qMenuOpen.TryDequeue(out var next)) return;
        Log.Info($"Dequeue ==={next.title} :: {next.description} :: {next.iconSprite?.Name} :: {next.targetRect}");
        OpenMenuActivationAlert(next.title, next.description, next.iconSprite, next.targetRect, next.skillOpen);
    }

    /// <param name="rtrnfTargetIcon">where the picture flies to; without one it stays.</param>
    /// <param name="skillOpen">it presents a skill, for which the story doesn't wait.</param>
    public void OpenMenuActivationAlert(string title, string description, Sprite iconSprite, Rectangle rtrnfTargetIcon, bool skillOpen)
    {
        Log.Info("OpenMenuActivationAlert");
        if (InGameController.Inst?.ControlledView is InGame view) view.PlayBGM("BGM_A_Openmenu", loop: false);
        m_bIsPlaying = true;
        isStoryWaiting |= !skillOpen;
        if (GameUI.HasHero(out var control) && Hero.AutoQuest) control.StopAuto(false);

        (m_textAlertTitle.Content, m_textAlertContent.Content, m_imageAlertIcon.Sprite) = (title, description, iconSprite);
        m_rtrnfTargetIcon = rtrnfTargetIcon != null ? rtrnfTargetIcon : m_rtrnfAlertIconFrame;
        m_trnfNewIconAlert.Active = true;
        CallLater(SetOnCanClose, ReadingTime);
        CallLater(CloseMenuActivationAlert, ReadingTime);
    }

    public void SetOnCanClose() => m_bCanCloseNoticePanel = true;

    public void CloseMenuActivationAlert()
    {
        if (!m_bCanCloseNoticePanel) return;
        m_bCanCloseNoticePanel = false;
        Run(ProcessCloseAlertSequence);
    }

    public IEnumerator<Wait> ProcessCloseAlertSequence()
    {
        // A button that has just come has its place in the next frame.
        m_rtrnfTargetIcon.Object.Active = true;
        yield return Wait.Frame;
        var target = new Vector3(Object.Rectangle.ToLocal(m_rtrnfTargetIcon.ToScreen(m_rtrnfTargetIcon.Area.Center)), 0);
        var turn = -RunUp * target;
        yield return Run(Fly(Vector3.Zero, turn, TweenFunctions.EaseQuadOut));
        yield return Run(Fly(turn, target, TweenFunctions.EaseQuadIn));

        m_rtrnfTargetIcon.Object.Active = true;
        yield return Run(Flash(target));
        endEffect.Active = true;
        yield return Wait.Seconds(EndEffectTime);

        endEffect.Active = m_trnfNewIconAlert.Active = false;
        (m_rtrnfAlertIconFrame.AnchoredPosition, m_textAlertContent.Content, m_imageAlertIcon.Sprite) = (Vector3.Zero, "", null);
        yield return Wait.Seconds(PauseTime);

        m_bIsPlaying = false;
        if (m_qMenuOpen.Count > 0) yield break;
        PopupClearEvent.Raise();
        if (isStoryWaiting) CompleteAfterAlerts();
    }

    IEnumerator<Wait> Fly(Vector3 from, Vector3 to, Func<float, float, float, float, float> ease)
    {
        for (float time = 0; time < IconEasingOutTime; time += Clock.FrameLength)
        {
            m_rtrnfAlertIconFrame.AnchoredPosition = Vector3.Lerp(from, to, ease(0, 1, time, IconEasingOutTime));
            yield return Wait.Frame;
        }
        m_rtrnfAlertIconFrame.AnchoredPosition = to;
    }

    IEnumerator<Wait> Flash(Vector3 place)
    {
        m_imageFlashEffect.Rectangle.AnchoredPosition = place;
        m_imageFlashEffect.Object.Active = true;
        for (float time = 0; time < FlashTime; time += Clock.FrameLength)
        {
            m_imageFlashEffect.Color = Color.White.WithAlpha(1 - time / FlashTime);
            yield return Wait.Frame;
        }
        m_imageFlashEffect.Object.Active = false;
    }

    /// <summary>The pause after an alert counts, too: its end closes all windows, and would take the next talk along.</summary>
    void CompleteAfterAlerts()
    {
        isStoryWaiting = m_bIsPlaying || m_qMenuOpen.Count > 0;
        if (!isStoryWaiting) OnMenuActivationComplete.Raise();
    }
}
