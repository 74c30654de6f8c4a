using System.Reflection;

namespace Zererizoz.Client;

/// <summary>
/// <see cref="GameUI"/>, or a piece of the HUD that has children of its own. All of them stand on the root object of the scene "GameUI",
/// not on their panels: a panel may be hidden while its countdown runs on. A template's call to "GameUI" reaches whichever has the method.
/// </summary>
public abstract class HudBehaviour : Behaviour
{
    /// <summary>One second, for all that counts down.</summary>
    internal static readonly Wait delay = Wait.Seconds(1);

    /// <summary>What <see cref="GameUI"/> hands on to a piece is called there only, or it would happen twice.</summary>
    public override bool Call(string method, object argument = null)
    {
        bool isHandedOn = this is not GameUI && Has(typeof(GameUI), method);
        return !isHandedOn && base.Call(method, argument);
    }

    protected static bool Has(Type type, string method) =>
        type.GetMember(method, MemberTypes.Method, BindingFlags.Instance | BindingFlags.Public).Length > 0;

    internal static void Show(SceneObject panel, string path, bool isShown) => panel.Need(path).Active = isShown;

    internal void On(SceneObject panel, string button, Action action) => panel.Need<Button>(button).Clicked.On(this, action);

    /// <summary>Gives a button a new task in place of what it did.</summary>
    internal void Rewire(Button button, Action action)
    {
        button.Clicked.Clear();
        button.Clicked.On(this, action);
    }

    /// <summary>Darkens the part of a button that still cools down, and writes the seconds on it.</summary>
    protected static void Cover(Image cover, Text text, int seconds, float part)
    {
        cover.Object.Active = part > 0;
        cover.FillAmount = part;
        if (part > 0) text.Content = seconds.ToString();
    }
}
