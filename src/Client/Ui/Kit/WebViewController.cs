namespace Zererizoz.Client;

/// <summary>The web pages of a window, the newest on top. Each shows when it has loaded, and closes when it or the player asks.</summary>
/// <param name="window">holds the pages, which end with it.</param>
public sealed class WebViewController(SceneObject window)
{
    readonly List<WebPageView> webViewList = [];

    /// <summary>Called when the last page has closed.</summary>
    public Action closeAction { get; set; }

    public int Count => webViewList.Count;

    /// <summary>The newest page; null without pages.</summary>
    public WebPageView webView => webViewList.LastOrDefault();

    /// <summary>Whether the last page could be loaded.</summary>
    public bool isReady { get; private set; }

    /// <summary>Opens a page on top of the others.</summary>
    public void Init(string argUrl, WebMargins margins, bool backButtonEnable)
    {
        var view = CreateWebView(argUrl);
        PreparationWebView(view);
        view.TakesBackKey = backButtonEnable;
        view.Load(argUrl, margins);
        webViewList.Add(view);
    }

    /// <summary>Closes the newest page.</summary>
    public void OnDestroy()
    {
        webView.Object.Destroy();
        webViewList.RemoveAt(Count - 1);
        if (Count == 0) closeAction?.Invoke();
    }

    WebPageView CreateWebView(string name)
    {
        Log.Info(name);
        var carrier = new SceneObject(name, window);
        carrier.Add<Rectangle>().Fill();
        return carrier.Add<WebPageView>();
    }

    void PreparationWebView(WebPageView view)
    {
        view.LoadComplete.On(window, success => OnLoadComplete(view, success));
        view.ReceivedMessage.On(window, OnReceivedMessage);
        view.CloseRequested.On(window, () => OnWebViewShouldClose(view));
    }

    void OnLoadComplete(WebPageView view, bool success)
    {
        isReady = success;
        if (success) view.Reveal();
        else Log.Info("You Fail Load Webview");
    }

    void OnReceivedMessage(string path)
    {
        if (path == "close") OnDestroy();
    }

    /// <summary>All pages hear the back key, but it closes only one.</summary>
    void OnWebViewShouldClose(WebPageView view)
    {
        if (view == webView) OnDestroy();
    }

    // --- Called by name only ---

    public void ShowWebView(int index) => webViewList[index].Reveal();
}
