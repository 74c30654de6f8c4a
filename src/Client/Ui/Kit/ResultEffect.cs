using System.Numerics;

namespace Zererizoz.Client;

public enum Attempt { Success, Failure, Jackpot }

/// <summary>Shows how an attempt has ended, and removes itself.</summary>
public static class ResultEffect
{
    const float Seconds = 1.4f, FadeSeconds = 0.4f;

    /// <summary>Plays its sound, too. An effect that is still there makes way.</summary>
    /// <param name="over">what it is about; with null it stands in the middle of the screen.</param>
    /// <param name="text">in place of its own word.</param>
    /// <param name="seconds">how long it stands, with the time in which it fades.</param>
    /// <param name="page">goes with it when the player turns to something else, and stays behind its dialogs. With null, it is in front of all windows.</param>
    public static void Play(Attempt attempt, SceneObject over = null, string text = null, float seconds = Seconds, SceneObject page = null)
    {
        var canvas = page != null ? page : Ui.TopCanvas;
        End(canvas);
        var effect = App.Current.Resources.Load<SceneObject>($"common/{attempt}Effect").Copy(canvas);
        effect.Name = nameof(ResultEffect);
        if (over != null) effect.Position = over.ToWorld(new Vector3(over.Rectangle.Area.Center, 0));
        if (text != null) effect.Need<Text>("Words/Text").Content = text;
        Tween.Fade(effect.Get<CanvasGroup>(), 0, FadeSeconds).After(seconds - FadeSeconds);
        effect.Destroy(seconds);
        Ui.PlaySound(attempt == Attempt.Failure ? "FAIL" : "SUCCESS");
    }

    /// <summary>The player has turned to something else on the page, and the result isn't about that.</summary>
    public static void End(SceneObject page)
    {
        if (page.Find(nameof(ResultEffect)) is { } effect) effect.Destroy();
    }
}
