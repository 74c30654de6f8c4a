namespace Zererizoz.Client;

// An item has been used: the HUD and the open windows show what has come of it.
public sealed partial class GameUI
{
    // --- Potions ---

    public void UpdateUseHPPotion(int slotNo, bool isExtraSlot)
    {
        PlaySound("POSION");
        HeroCorner.SetHP();
        UpdateInventorySlot(slotNo, isExtraSlot);
        PotionSlots.SetHpPotionSlot(Hero.AutomaticHpPotionId, Hero.ManualHpPotionId);
    }

    public void UpdateUseFPPotion(int slotNo, bool isExtraSlot)
    {
        HeroCorner.SetFP();
        UpdateInventorySlot(slotNo, isExtraSlot);
    }

    public void UpdateUseAtonePotion(int slotNo, bool isExtraSlot)
    {
        UpdateInventorySlot(slotNo, isExtraSlot);
        Overheads.UpdatePlayerHUD();
    }

    // --- Strength ---

    public void UpdateUseElixir(int slotNo, bool isExtraSlot)
    {
        UpdateBuffs();
        HeroCorner.SetFP();
        UpdateSlotAndValues(slotNo, isExtraSlot);
    }

    public void UpdateUseMarble(int slotNo, bool isExtraSlot)
    {
        UpdateSetBuff(isFirst: false);
        ShowNewStrength(slotNo, isExtraSlot);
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

    public void UpdateUsePatternScroll(int slotNo, bool isExtraSlot)
    {
        UpdateInventorySlot(slotNo, isExtraSlot);
        WhenOpen(CharacterWindow, window => window.UpdatePatternScroll());
    }

    public void UpdateUseExchangeTicket(int slotNo, bool isExtraSlot)
    {
        UpdateInventorySlot(slotNo, isExtraSlot);
        OfferNewItems();
        if (GearOffers.Count > 0) OfferCards.OpenGearPopup();
    }

    // --- Called by name only ---

    public void UpdateUseBeadPowder(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseGuildPoint(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseHeart(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseBeadPocket(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseHighRankFameSeal(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseHighRankAchieveSeal(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseStarEssensePocket(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseVipPointToken(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseFameSeal(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseMagicPowderBundle(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseExpTicket(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseAchieveSeal(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseCostumeTicket(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseUniqueGearTicket(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseGoldBar(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseGoldPocket(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseOwnDiaPocket(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseBonusDiaPocket(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void UpdateUseCostumeCollectionDesignationTicket(int slotNo, bool isExtraSlot) => ShowNewStrength(slotNo, isExtraSlot);
}
