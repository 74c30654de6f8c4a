namespace Zererizoz.Client;

/// <summary>
/// Every button and switch that the player taps sounds by itself. This names the sound of one that doesn't sound like a button:
/// <c>ClickSound.key="CHK"</c> in its template, or an empty key for one that is silent or sounds by what it does.
/// </summary>
public sealed partial class ClickSound : Behaviour
{
    [Setting] string key;

    internal static void Play(SceneObject tapped)
    {
        if (tapped.Get<Control>() is not { IsUsable: true } control || control is not (Button or Toggle)) return;
        string sound = tapped.Get<ClickSound>() is { } named ? named.key : "BTN";
        if (sound != "") Ui.PlaySound(sound);
    }
}
