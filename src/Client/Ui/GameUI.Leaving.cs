namespace Zererizoz.Client;

// Where the back key leads when no window is open.
public sealed partial class GameUI
{
    public void CloseCouponPopup()
    {
        couponDialog.Find<InputField>("PopupBackground/ImageBg/ImageInput").Content = "";
        couponDialog.Active = false;
    }

    public void OnCloseLuxuryMarketPopup()
    {
        m_nPopup = 0;
        if (m_popLuxuryShopCtrl != null) CloseLuxuryMarketPopup();
    }
}
