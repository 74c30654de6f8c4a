using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// Stands in for a page inside the game: it fills its object up to a margin, shows the address, and opens it in the player's
/// browser. While there is one, the back key is its own.
/// </summary>
public sealed partial class WebPageView : Behaviour
{
    /// <summary>The height of a web window's title bar, on a screen of so many lines.</summary>
    const int TitleBar = 103, Lines = 1080;

    public readonly Signal<bool> LoadComplete = new();

    /// <summary>The page has something to say to the game, such as "close".</summary>
    public readonly Signal<string> ReceivedMessage = new();

    /// <summary>The player pressed the back key.</summary>
    public readonly Signal CloseRequested = new();

    SceneObject page;

    /// <summary>The margin that keeps a window's title bar free.</summary>
    public static WebMargins BelowTitleBar => new(Top: Config.DeviceScreenHeight * TitleBar / Lines);

    public string Url { get; private set; } = "";
    public bool TakesBackKey { get; set; } = true;

    /// <summary>Says "Loading" until <see cref="LoadComplete"/>. A page without an address fails, and leaves nothing to see.</summary>
    public void Load(string url, WebMargins margins)
    {
        Url = url ?? "";
        page = App.Resources.Load<SceneObject>("common/WebPage").Copy(Object);
        page.Name = "Page";
        float perPixel = (float)Lines / Config.DeviceScreenHeight;
        page.Rectangle.OffsetMin = new Vector2(margins.Left, margins.Bottom) * perPixel;
        page.Rectangle.OffsetMax = new Vector2(margins.Right, margins.Top) * -perPixel;
        page.Need<Text>("Sheet/TextAddress").Content = Url;
        page.Need<Button>("Sheet/ButtonOpen").Clicked.On(this, () => App.OpenAddress(Url));
        CallLater(EndLoading, 0);
    }

    void EndLoading()
    {
        page.Active = page.Need("TextLoading").Active = false;
        LoadComplete.Raise(Url.Length > 0);
    }

    public void Reveal() => page.Active = page.Need("Sheet").Active = true;

    // Late, so that the interface has seen the page and left the key to it.
    protected override void LateFrame()
    {
        if (TakesBackKey && App.Input.IsBackPressed) CloseRequested.Raise();
    }
}

/// <summary>What stays free around a web page, in pixels of the device's screen.</summary>
public readonly record struct WebMargins(int Top = 0, int Left = 0, int Bottom = 0, int Right = 0);

/// <summary>A banner in a window of its own. Its template does everything.</summary>
public sealed class PopupBannerControl : Behaviour;
