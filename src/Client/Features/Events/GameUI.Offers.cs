namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupPackageControl> PackageWindow = new("gui_newserver", "PanelPackage", Popup.Package) { CloseButtons = ["ButtonClose"] };
    static readonly Window<PopupSpecialEventControl> SpecialEventWindow =
        new("gui_newserver", "PanelPopupSpecialEvent", Popup.SpecialEvent) { IsNotBuilt = true };
    static readonly Window<PopupFlashSalePackageControl> FlashSaleWindow = new("gui_newserver", "PanelFlashSale", Popup.FlashSalePackage) { IsNotBuilt = true };

    public PopupPackageControl m_popPackageCtrl => Find(PackageWindow);
    public void OnClosePackagePopup() => OnClose(PackageWindow);

    public void OnCloseFlashSalePackagePopup() => NotBuilt();
    public void OnOpenSpecialEventPopup() => NotBuilt();
    public void OnSendPurchaseProductBegin() => NotBuilt();
    public void OpenPackagePopup() => NotBuiltWindow();
    public void OpenWinnerTeamSelectPopup() => NotBuiltWindow();
    public void SendLuckybagEventInfo() => NotBuilt();
    public void SendVipPointEventInfo() => NotBuilt();
}
