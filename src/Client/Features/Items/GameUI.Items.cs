namespace Zererizoz.Client;

public sealed partial class GameUI
{
    /// <returns>how many marbles of a kind still fit under the limit of the hero's tradition; 0 for other items.</returns>
    public static int GetAvailableUsedMarbleCount(int nItemId)
    {
        const int pointsAMarble = 2;
        int? stat = nItemId switch { 18001 => Hero.Strength, 18002 => Hero.Agility, 18003 => Hero.Intelligence, 18004 => Hero.Stamina, _ => null };
        return (Config.TraditionList.Find(Hero.Tradition)?.MarbleStatLimit - stat) / pointsAMarble ?? 0;
    }

    public bool IsUsedMarble(int nItemId, int nCnt) => NotBuilt<bool>();

    /// <summary>Uses so many of what lies in a slot of the bag.</summary>
    public void OnUseHeroItem(int nSlotNo, int nCnt, bool bIsExtraSlot)
    {
        Log.Info($"OnUseHeroItem:{nSlotNo}:{nCnt}");
        var slot = Config.SelectedPlayCharacter.GetInventorySlot(nSlotNo, bIsExtraSlot);
        if (slot == null || slot.Count < nCnt) return;
        if (slot.SlotItem is not HeroItem { Item.ItemType: HpPotion }) NotBuilt();
        else if (_controller.HpPotionTimer > 0) Refuse("A03_TXT_270");
        else _controller.SendUseHPPotion(nSlotNo, bIsExtraSlot);
    }

    public void OpenChangeHeroNamePopup(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void SendUsePatternScroll() => NotBuilt();
    public void UpdateUseAchieveSeal(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateUseAtonePotion(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateUseBonusDiaPocket(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateUseCostumeCollectionDesignationTicket(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateUseElixir(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateUseExchangeTicket(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateUseExpTicket(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateUseFPPotion(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateUseGoldBar(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateUseGoldPocket(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateUseHPPotion(int nSlotNo, bool bIsExtraSlot)
    {
        SetHP();
        SetHpPotionSlot(Config.SelectedPlayCharacter.AutomaticHpPotionId, Config.SelectedPlayCharacter.ManualHpPotionId);
    }

    public void UpdateUseHeart(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateUseMagicPowderBundle(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateUseOwnDiaPocket(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateUsePatternScroll(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateUseStarEssensePocket(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateUseUniqueGearTicket(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
}
