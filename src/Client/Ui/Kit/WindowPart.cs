namespace Zererizoz.Client;

/// <summary>
/// A page or a dialog of a window. It is made from its template when it is first shown, and lives as long as the window:
/// <code>
/// readonly WindowPart&lt;LootDialog&gt; loot = new("gui_system", "RootPopup");
///
/// void OpenLoot() => loot.Show(dialogs, dialog => dialog.Close.Clicked.On(this, loot.Hide));
/// </code>
/// </summary>
/// <typeparam name="T">the behaviour on the template that declares its children.</typeparam>
public sealed class WindowPart<T>(string bundle, string template) where T : Behaviour
{
    /// <summary>Null until it was shown.</summary>
    public T Made { get; private set; }

    public bool IsShown => Made != null && Made.Object.Active;

    /// <summary>Whether a reply may show it: it is in view already, or the player still waits for it.</summary>
    public bool IsAwaited => IsShown || !GameUI.HasTurnedAway;

    /// <summary>Shows it in front of its siblings.</summary>
    /// <param name="init">fills it and listens to it, the first time only.</param>
    public T Show(SceneObject parent, Action<T> init = null)
    {
        if (!IsShown) App.Current.Ui.Surprise();
        if (Made == null)
        {
            Made = parent.AddCopy(bundle, template).Get<T>();
            init?.Invoke(Made);
        }
        Made.Object.Active = true;
        Made.Object.MoveLast();
        return Made;
    }

    /// <summary>Passes news on to it. One that hasn't been made yet needs none.</summary>
    public void Tell(Action<T> news)
    {
        if (Made != null) news(Made);
    }

    public void Hide() => Tell(made => made.Object.Active = false);
}
