namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void ClosePotionPopup() => NotBuilt();
    public void OnClickManualPotionButton() => NotBuilt();
    public void OnLootingBattleSetting(bool list) => NotBuilt();
    public void OnPotionAutoRateBattleSetting(int nPer) => NotBuilt();
    public void OnPotionPointerDown() => NotBuilt();
    public void OnValueChangedAutoPotionToggle(bool bIsOn) => NotBuilt();
    public void OpenPotionPopup(int nIndex) => NotBuilt();
    public void SendPotionSetting(int nManualHpPotionId) => NotBuilt();
    public void SendSmallPotionPreferenceBattleSetting() => NotBuilt();
    public void SetHpPotionUseAutomatic(bool bUseAutomatic) => NotBuilt();
}
