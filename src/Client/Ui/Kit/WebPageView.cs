using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// Stands in for a page inside the game: it fills its parent below the title bar, shows the address, and opens it in the
/// player's browser. The back key asks to close it.
/// </summary>
public sealed partial class WebPageView : Behaviour
{
    public readonly Signal<bool> LoadComplete = new();
    public readonly Signal CloseRequested = new();

    public string Url { get; private set; } = "";

    /// <param name="top">the height in pixels of what stays free above the page.</param>
    public void Load(string url, int top)
    {
        Url = url;
        var page = new SceneObject("Page", Object).Add<Image>();
        page.Color = new(244, 236, 214);
        page.Object.Rectangle.Fill();
        page.Object.Rectangle.OffsetMax = new(0, -top / page.Object.Rectangle.Canvas.Scale);

        Write(page.Object, url, new(0.1f, 0.5f), new(0.9f, 0.7f), new(109, 60, 30));
        var open = new SceneObject("ButtonOpen", page.Object).Add<Image>();
        open.Color = new(109, 60, 30);
        (open.Object.Rectangle.AnchorMin, open.Object.Rectangle.AnchorMax) = (new(0.35f, 0.3f), new(0.65f, 0.42f));
        open.Object.Rectangle.Size = Vector2.Zero;
        open.Object.Add<Button>().Clicked.On(this, () => App.OpenAddress(url));
        Write(open.Object, "→", Vector2.Zero, Vector2.One, new(244, 236, 214));
        CallLater(() => LoadComplete.Raise(true), 0);
    }

    static void Write(SceneObject parent, string content, Vector2 from, Vector2 to, Color color)
    {
        var text = new SceneObject("Text", parent).Add<Text>();
        (text.Content, text.Color, text.FontSize, text.Alignment) = (content, color, 30, Alignment.Center);
        (text.Object.Rectangle.AnchorMin, text.Object.Rectangle.AnchorMax, text.Object.Rectangle.Size) = (from, to, Vector2.Zero);
    }

    protected override void Frame()
    {
        if (App.Input.IsBackPressed) CloseRequested.Raise();
    }
}

/// <summary>The window for web pages: notices, events, customer service.</summary>
public sealed partial class PopupWebviewControl : Behaviour
{
    /// <summary>The title bar's height on a screen of 1080 lines.</summary>
    const int TitleBar = 103;

    [Child("PopupBackground/Image/ImageTitle")] SceneObject title;
    [Child("PopupBackground/ButtonClose")] Button buttonClose;

    public void Init(string url)
    {
        var view = Object.Add<WebPageView>();
        view.LoadComplete.On(this, loaded =>
        {
            if (!loaded) Log.Info("You Fail Load Webview");
        });
        view.CloseRequested.On(this, ClosePopup);
        view.Load(url, Config.DeviceScreenHeight * TitleBar / 1080);
        title.Active = Config.ServiceCode != EnServiceCode.RU;
        buttonClose.Clicked.Clear();
        buttonClose.Clicked.On(this, ClosePopup);
    }

    public void ClosePopup() => Object.Destroy();
}

/// <summary>A banner in a window of its own. Its template does everything.</summary>
public sealed class PopupBannerControl : Behaviour;
