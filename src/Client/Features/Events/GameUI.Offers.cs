namespace Zererizoz.Client;

public sealed partial class GameUI
{
    internal static readonly Window<PopupPackageControl> PackageWindow =
        new("gui_newserver", "PanelPackage", Popup.Package) { CloseButtons = ["PopupBackground/ButtonClose", "PopupBackground/ButtonLater"] };
    static readonly Window<PopupSpecialEventControl> SpecialEventWindow =
        new("gui_newserver", "PanelPopupSpecialEvent", Popup.SpecialEvent);
    static readonly Window<PopupFlashSalePackageControl> FlashSaleWindow =
        new("gui_newserver", "PopupFlashSalePackage", Popup.FlashSalePackage) { Name = "PanelPopupFlashSalePackage" };
    static readonly Window<PopupPickEventControl> PickEventWindow = new("gui_newserver", "PopupPickEvent", Popup.PickEvent) { Name = "PanelPopupPickEvent" };

    // --- The special events. The lucky bags' reply asks for the products, and their list fills the window ---

    public void OpenSpecialEventPopup() => Open(SpecialEventWindow, _ =>
    {
        BusySign.SetLoading(true, true);
        Requests.SendVipPointEventInfo();
        Requests.SendLuckybagEventInfo();
    });

    /// <param name="page">the page to show; -1 for the first.</param>
    public void OpenSpecialEventPopup(int page)
    {
        specialEventTab = page;
        OpenSpecialEventPopup();
    }

    public void CloseSpecialEventPopup()
    {
        if (Find(SpecialEventWindow) != null) OnClose(SpecialEventWindow);
    }

    public void UpdateSpecialEventPopup()
    {
        CloseSpecialEventPopup();
        OpenSpecialEventPopup();
    }

    public void RedrawSpecialEvents() => WhenOpen(SpecialEventWindow, window => window.Draw());

    /// <summary>A claim has been answered, in whatever way.</summary>
    public void ReceiveSpecialEventReward()
    {
        BusySign.SetLoading(false, true);
        MenuMarks.UpdateTogglesMark();
        WhenOpen(SpecialEventWindow, window => window.EndClaim());
    }

    // --- The package that is offered on entry ---

    public PopupPackageControl PackagePopup => Find(PackageWindow);
    public void OnClosePackagePopup() => OnClose(PackageWindow);

    public void OpenPackagePopup() => Open(PackageWindow, window =>
    {
        window.OpenPackageItems.On(this, OnOpenSpecialEventPopup);
        window.Object.Active = false; // until the reply has something to offer
        Requests.SendPackageProductList(2);
    });

    /// <summary>Leads from the offered package to all special events.</summary>
    public void OnOpenSpecialEventPopup()
    {
        OnClosePackagePopup();
        OpenSpecialEventPopup();
    }

    // --- The flash sale and the pick event ---

    public void OpenFlashSalePackagePopup() => Open(FlashSaleWindow, _ =>
    {
        BusySign.SetLoading(true, true);
        Requests.SendPurchaseProductList();
    });

    public void OnCloseFlashSalePackagePopup() => OnClose(FlashSaleWindow);
    public void UpdateFlashSalePackagePopup() => WhenOpen(FlashSaleWindow, window => window.UpdateFlashSalePackage());

    public void OpenPickEventPopup() => Open(PickEventWindow, _ => Requests.SendPickEventInfo());
    public void UpdatePickEventInfo() => WhenOpen(PickEventWindow, window => window.UpdatePickeventInfo());
}
