namespace Zererizoz.Client;

/// <summary>A window that is a title bar above a web page. Its template is a "WebFrame".</summary>
public abstract partial class WebWindow : Behaviour
{
    /// <summary>The page is gone, and the window should follow.</summary>
    public readonly Signal ClosePopupEvent = new();

    [Child("PopupBackground/Image/ImageTitle")] SceneObject title;

    WebViewController webView;

    protected void OpenPage(string url)
    {
        webView = new(Object) { closeAction = ClosePopup };
        webView.Init(url, WebPageView.BelowTitleBar, backButtonEnable: true);
        title.Active = Config.ServiceCode != EnServiceCode.RU;
    }

    public virtual void ClosePopup() => ClosePopupEvent.Raise();

    /// <summary>Closes the page for somebody who is about to close the window, and needn't be asked to.</summary>
    public void CloseWebView()
    {
        webView.closeAction = null;
        if (webView.Count > 0) webView.OnDestroy();
    }
}

/// <summary>Any web page, in a window that closes itself.</summary>
public sealed partial class PopupWebviewControl : WebWindow
{
    [Child("PopupBackground/ButtonClose")] Button buttonClose;

    public void Init(string url)
    {
        OpenPage(url);
        buttonClose.Clicked.On(this, ClosePopup);
    }

    public override void ClosePopup() => Object.Destroy();
}
