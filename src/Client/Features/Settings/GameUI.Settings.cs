namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void AccessAuthority() => NotBuilt();
    public void CloseAgreementPopup(int nAgreementType, bool bIsAccessAuthority) => NotBuilt();
    public void CloseConfigPopup() => NotBuilt();
    public void CloseCustomerServicePopup() => NotBuilt();
    public void CloseGameSettingPopup() => NotBuilt();
    public void CloseNoticePopup() => NotBuilt();
    public void Homepage() => NotBuilt();
    public void LinkAccount() => NotBuilt();
    public void OnAccountPreferencesSetting(bool list) => NotBuilt();
    public void OnCloseGameSettingPopup() => NotBuilt();
    public void OnGamePreferencesSetting(int nType, bool bValue) => NotBuilt();
    public void OnGoLink(int nDv) => NotBuilt();
    public void OpenAgreementPopup(int nAgreementType, bool bIsAccessAuthority) => NotBuilt();
    public void OpenCustomServicePopup() => NotBuilt();
    public void OpenGameSettingPopup() => NotBuilt();
    public void OpenNoticePopup() => NotBuilt();
    public void WithDrawalAccount() => NotBuilt();
}
