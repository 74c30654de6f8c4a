/*
 * Shows the sign-in buttons that suit the player, spreads them in a row and moves them with two
 * routines. Open and Close each stop the running routine before starting their own, so that FlyIn
 * and FlyOut never steer the buttons together. Close doesn't hide the panel itself: IsOpen stays
 * true until FlyOut has run to its end. Presses reach the flow only while the view's current
 * operation is Login.
 */
using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The ways to sign in. Their buttons fly in from below one after another, and out again at the top.</summary>
public sealed partial class LoginPanel : StartPanel
{
    const float Below = -670, Overshoot = 60, Place = 20, Above = 700;

    [Child("Group/ButtonFacebook")] Button facebook;
    [Child("Group/ButtonGoogle")] Button google;
    [Child("Group/ButtonApple")] Button apple;
    [Child("Group/ButtonGuest")] Button guest;
    [Child("CloseButton")] Button close;
    [Child("FirstLoginText")] SceneObject invitation;
    [Child("CurrLoginText")] Text reason;

    /// <summary>
    /// The order sets both the places from left to right and the turn in which the buttons fly.
    /// Apple has no place here, as Open hides it.
    /// </summary>
    Button[] Buttons => [facebook, google, guest];

    protected override void Wake()
    {
        Offer(facebook, Flow.FacebookLoginButton_OnClicked);
        Offer(google, Flow.GoogleLoginButton_OnClicked);
        Offer(apple, Flow.AppleLoginButton_OnClicked);
        Offer(guest, Flow.GuestLoginButton_OnClicked);
        Wire(close, View.Login_Close);
        reason.Content = $"{Config.Dic["A01_TXT_084"]}\n{Config.Dic["A01_TXT_085"]}";
    }

    /// <summary>A button that is flying out signs nobody in a second time.</summary>
    void Offer(Button button, Action signIn) => Wire(button, () =>
    {
        if (View.CurrentOperation == IntroOperation.Login) signIn();
    });

    /// <param name="canClose">the player is signed in.</param>
    public void Open(bool canClose)
    {
        IsOpen = true;
        invitation.Active = true;
        close.Object.Active = canClose;
        // Someone already signed in is offered the guest button only while still a guest.
        // CurrentUser is read only when canClose is true, so it isn't needed before the first
        // sign-in.
        guest.Object.Active = TakesGuests && (!canClose || Config.CurrentUser.IsGuest);
        apple.Object.Active = false;
        // Has to come after the buttons are switched on or off, since only active ones get a place
        // in the row.
        SpreadButtons();
        StopRoutines();
        Run(FlyIn);
    }

    void SpreadButtons()
    {
        const float distance = 340;
        var shown = Buttons.Where(button => button.Object.Active).ToArray();
        // Centres the row on X = 0: three buttons stand at -340, 0 and 340, two at -170 and 170.
        // Dividing by 2f keeps the half step.
        for (int i = 0; i < shown.Length; i++)
            shown[i].Object.LocalPosition = shown[i].Object.LocalPosition with { X = (i - (shown.Length - 1) / 2f) * distance };
    }

    /// <summary>In Japan, guests would lose what they buy there.</summary>
    static bool TakesGuests =>
        Config.ConnectMode != EnConnectMode.WITH_SDK || Config.ServiceCode != EnServiceCode.JP || Config.PlatformID != EnPlatformID.ANDROID;

    IEnumerator<Wait> FlyIn()
    {
        // All buttons go down before the first wait, so that a panel opened again doesn't show
        // them at the height where they last stopped.
        foreach (var button in Buttons) button.Object.LocalPosition = button.Object.LocalPosition with { Y = Below };
        foreach (var button in Buttons)
        {
            Move(button, Overshoot, 0.25f);
            yield return Wait.Seconds(0.05f);
        }
        yield return Wait.Seconds(0.05f);
        // Each button is turned back about 0.2 seconds after it set off, just before its rise of
        // 0.25 seconds ends, and settles from 60 to 20.
        foreach (var button in Buttons)
        {
            Move(button, Place, 0.2f);
            yield return Wait.Seconds(0.05f);
        }
    }

    public void Close()
    {
        if (!IsOpen) return;
        StopRoutines();
        Run(FlyOut);
    }

    IEnumerator<Wait> FlyOut()
    {
        foreach (var tween in Object.GetInChildren<TweenPlayer>()) tween.PlayBackwards();
        foreach (var button in Buttons)
        {
            Tween.Punch(button.Object, new(0.1f), 0.15f, 1);
            Move(button, Above, 0.25f);
            yield return Wait.Seconds(0.05f);
        }
        // Together with the last 0.05 seconds in the loop this covers the 0.25 seconds the last
        // button needs, so the panel isn't hidden while it still flies.
        yield return Wait.Seconds(0.2f);
        invitation.Active = IsOpen = false;
    }

    static void Move(Button button, float y, float seconds)
    {
        // An earlier move may still be running, and two tweens would pull the button to different
        // heights. Only Y gets a new target; X keeps the place from SpreadButtons.
        App.Current.Tweens.Stop(button.Object);
        Tween.MoveLocal(button.Object, button.Object.LocalPosition with { Y = y }, seconds);
    }
}
