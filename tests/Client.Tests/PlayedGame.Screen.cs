using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

// What the player sees on the screen, and what he does there.
sealed partial class PlayedGame
{
    /// <returns>the object at that path of the lower canvas or of the upper one; null if neither has it.</returns>
    public static SceneObject Hud(string path) => Ui.MainCanvas.Find(path) is { } found ? found : Ui.TopCanvas.Find(path);

    public static bool IsShown(string path) => Hud(path) is { IsActiveInTree: true };

    public static string TextOf(string path) => Hud(path).Get<Text>().Content;

    /// <summary>Presses a button or a toggle that the player can see.</summary>
    public static void Press(string path)
    {
        Assert.True(IsShown(path), $"{path} is not on the screen");
        if (Hud(path).Get<Toggle>() is { } toggle) toggle.IsOn = !toggle.IsOn;
        else Hud(path).Get<Button>().Press();
    }

    /// <summary>Whether a button or a toggle isn't greyed out.</summary>
    public static bool IsUsable(string path) => Hud(path).Get<Control>().IsInteractable;

    public static bool CanPress(string path) => IsShown(path) && IsUsable(path);

    /// <summary>Sets a toggle, however it stands.</summary>
    public static void Switch(string path, bool isOn) => Hud(path).Get<Toggle>().IsOn = isOn;

    public static void TypeInto(string path, string text) => Hud(path).Get<InputField>().Content = text;

    /// <summary>Agrees to the question of the common dialogue.</summary>
    public static void SayYes() => Press("Modal Panel/Model Dialogue Panel/Button Panel/Button1");

    /// <summary>Puts a finger on a point of the picture as soon as the player has seen what lies there, and lifts it.</summary>
    public void Tap(Vector2 point, float heldSeconds = 0)
    {
        Until(() => !Ui.Need("LoadingScreen/Loading").Active && !App.Ui.IsSurprised);
        App.Input.Add(new(InputKind.PointerDown, point));
        Frame();
        Seconds(heldSeconds);
        App.Input.Add(new(InputKind.PointerUp, point));
        Frame();
    }

    public void Tap(SceneObject target) => Tap(MiddleOf(target));

    /// <summary>Clicks there without having looked.</summary>
    public void TapBlindly(Vector2 point)
    {
        foreach (var half in (InputKind[])[InputKind.PointerDown, InputKind.PointerUp])
        {
            App.Input.Add(new(half, point));
            Frame();
        }
    }

    public static Vector2 MiddleOf(SceneObject target) => target.Rectangle.ToScreen(target.Rectangle.Area.Center);

    public static bool IsOn(string path) => Hud(path).Get<Toggle>().IsOn;

    public void PressBack()
    {
        App.Input.Add(new(InputKind.Back));
        Frame(2);
    }

    public static string[] Toasts =>
        [.. Hud("Toast Panel").Children.Where(toast => toast.Active && toast.Name.Contains(':')).Select(toast => toast.GetInChildren<Text>()[0].Content)];

    /// <summary>The realm's herald has told the player so, in whatever channel of the chat.</summary>
    public void AssertHeraldSaid(string words) => AssertChatHas("Herald:", words);

    public void AssertChatHas(params string[] words)
    {
        TakeTurn();
        Settle();
        Ui.OpenChatPopup();
        Frame();
        string lines = string.Concat(Hud("PanelPopupChat/PopupBackground/DisplayChat/Viewport/Content").GetInChildren<Text>().Select(text => text.Content));
        Ui.CloseChatPopup();
        Assert.All(words, expected => Assert.Contains(Unspaced(expected), Unspaced(lines)));

        static string Unspaced(string text) => text.Replace(" ", ""); // a long line is broken
    }

    public void UntilToast(string key, params object[] values) => Until(() => Toasts.Contains(Say(key, values)));
}
