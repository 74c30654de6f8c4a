namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public int GetAvailableUsedMarbleCount(int nItemId) => NotBuilt<int>();
    public bool IsUsedMarble(int nItemId, int nCnt) => NotBuilt<bool>();
    public void OnPotionPointerUp() => NotBuilt();
    public void OnUseHeroItem(int nSlotNo, int nCnt, bool bIsExtraSlot) => NotBuilt();
    public void OpenChangeHeroNamePopup(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void SendUsePatternScroll() => NotBuilt();
    public void SetHpPotionSlot(int nAutomaticHpPotionId, int nManualHpPotionId) => NotBuilt();
    public void UpdateUseAchieveSeal(int m_nSlotNo, object m_bIsExtraSlot) => NotBuilt();
    public void UpdateUseAtonePotion() => NotBuilt();
    public void UpdateUseBonusDiaPocket() => NotBuilt();
    public void UpdateUseCostumeCollectionDesignationTicket(int m_nTempSlotNo, object m_bIsExtraSlot) => NotBuilt();
    public void UpdateUseElixir(int m_nSlotNo, object m_bIsExtraSlot) => NotBuilt();
    public void UpdateUseExchangeTicket(int m_nSlotNo, object m_bIsExtraSlot) => NotBuilt();
    public void UpdateUseExpTicket() => NotBuilt();
    public void UpdateUseFPPotion() => NotBuilt();
    public void UpdateUseGoldBar() => NotBuilt();
    public void UpdateUseGoldPocket() => NotBuilt();
    public void UpdateUseHPPotion(int m_nTempSlotNo, object m_bIsExtraSlot) => NotBuilt();
    public void UpdateUseHeart() => NotBuilt();
    public void UpdateUseMagicPowderBundle() => NotBuilt();
    public void UpdateUseOwnDiaPocket() => NotBuilt();
    public void UpdateUsePatternScroll() => NotBuilt();
    public void UpdateUseStarEssensePocket() => NotBuilt();
    public void UpdateUseUniqueGearTicket(int m_nSlotNo, object m_bIsExtraSlot) => NotBuilt();
}
