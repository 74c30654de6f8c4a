namespace Zererizoz.Client;

// An item has been used: the HUD and the open windows show what has come of it.
public sealed partial class GameUI
{
    // --- Potions ---

    public void UpdateUseHPPotion(int nSlotNo, bool bIsExtraSlot)
    {
        PlaySound("POSION");
        HeroCorner.SetHP();
        UpdateInventorySlot(nSlotNo, bIsExtraSlot);
        PotionSlots.SetHpPotionSlot(Hero.AutomaticHpPotionId, Hero.ManualHpPotionId);
    }

    public void UpdateUseFPPotion(int nSlotNo, bool bIsExtraSlot)
    {
        HeroCorner.SetFP();
        UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    }

    public void UpdateUseAtonePotion(int nSlotNo, bool bIsExtraSlot)
    {
        UpdateInventorySlot(nSlotNo, bIsExtraSlot);
        Overheads.UpdatePlayerHUD();
    }

    // --- Strength ---

    public void UpdateUseElixir(int nSlotNo, bool bIsExtraSlot)
    {
        UpdateBuffs();
        HeroCorner.SetFP();
        UpdateSlotAndValues(nSlotNo, bIsExtraSlot);
    }

    public void UpdateUseMarble(int nSlotNo, bool bIsExtraSlot)
    {
        UpdateSetBuff(isFirst: false);
        ShowNewStrength(nSlotNo, bIsExtraSlot);
    }

    internal void ShowNewStrength(int slotNo, bool isExtraSlot)
    {
        ShowNewPower();
        UpdateSlotAndValues(slotNo, isExtraSlot);
    }

    void UpdateSlotAndValues(int slotNo, bool isExtraSlot)
    {
        UpdateInventorySlot(slotNo, isExtraSlot);
        WhenOpen(CharacterWindow, window => window.UpdateCurrentDiaplay());
    }

    // --- Things ---

    public void UpdateUsePatternScroll(int nSlotNo, bool bIsExtraSlot)
    {
        UpdateInventorySlot(nSlotNo, bIsExtraSlot);
        WhenOpen(CharacterWindow, window => window.UpdatePatternScroll());
    }

    public void UpdateUseExchangeTicket(int nSlotNo, bool bIsExtraSlot)
    {
        UpdateInventorySlot(nSlotNo, bIsExtraSlot);
        OfferNewItems();
        if (GearOffers.Count > 0) OfferCards.OpenGearPopup();
    }

    // --- Called by name only ---

    public void UpdateUseBeadPowder(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseGuildPoint(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseHeart(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseBeadPocket(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseHighRankFameSeal(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseHighRankAchieveSeal(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseStarEssensePocket(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseVipPointToken(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseFameSeal(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseMagicPowderBundle(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseExpTicket(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseAchieveSeal(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseCostumeTicket(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseUniqueGearTicket(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseGoldBar(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseGoldPocket(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseOwnDiaPocket(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseBonusDiaPocket(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void UpdateUseCostumeCollectionDesignationTicket(int nSlotNo, bool bIsExtraSlot) => ShowNewStrength(nSlotNo, bIsExtraSlot);
}
