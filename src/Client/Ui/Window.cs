namespace Zererizoz.Client;

/// <summary>
/// A feature window: where its template lies, and what is special about it. A feature has one for each of its windows, beside
/// the methods that open and close it:
/// <code>
/// static readonly Window&lt;PopupGuildControl&gt; GuildWindow = new("gui_guild", "PanelPopupGuild", Popup.Guild);
///
/// public PopupGuildControl GuildPopup => Find(GuildWindow);
/// public void OpenGuildPopup() => Open(GuildWindow, window => window.GuildDisbandEvent.On(this, Requests.SendGuildDisband));
/// public void OnCloseGuildPopup() => OnClose(GuildWindow);
/// public void CloseGuildPopup() => Close(GuildWindow);
/// </code>
/// Nobody unwires: a destroyed window's signals are silent.
/// </summary>
/// <typeparam name="TControl">the window's control, or <see cref="SceneObject"/> for one that has none.</typeparam>
/// <param name="Code">remembered while the window is open; 0 for windows that nobody returns to.</param>
public sealed record Window<TControl>(string Bundle, string Template, GameUI.Popup Code = 0) : FeatureWindow(Bundle, Template, Code)
    where TControl : EngineObject;

public abstract record FeatureWindow(string Bundle, string Template, GameUI.Popup Code)
{
    /// <summary>Its object's name; none for the template's.</summary>
    public string Name { get; init; }

    public string[] CloseButtons { get; init; } = ["PopupBackground/ButtonClose"];

    /// <summary>It covers other windows.</summary>
    public bool IsOnTop { get; init; }

    /// <summary>It stays where its template puts it, instead of filling the screen.</summary>
    public bool IsPlaced { get; init; }

    /// <summary>It stays open when all windows are closed, and whoever wants it gone closes it.</summary>
    public bool StaysOpen { get; init; }

    /// <summary>It is a part of the play screen, so nothing has to make room for it.</summary>
    public bool CoversNothing { get; init; }

    /// <summary>Whether it stays open this time when all windows are closed. It may ask the player instead.</summary>
    public Func<GameUI, bool> Remains { get; init; }

    /// <summary>Opening it again makes a new one.</summary>
    public bool StartsAnew { get; init; }

    /// <summary>It asks the server on opening: the busy sign shows until all is answered.</summary>
    public bool Asks { get; init; }

    /// <summary>What must be taken from it before it goes.</summary>
    public Action<GameUI> Closing { get; init; }

    /// <summary>What its closing leaves to do: refresh a button, show the world again.</summary>
    public Action<GameUI> Closed { get; init; }
}
