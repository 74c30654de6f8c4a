namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void OnCostumeEquip(int nCostumeId) => NotBuilt();
    public void OnCostumeUnequip() => NotBuilt();
    public void OnCostumeVisibilityChange(bool bVisible) => NotBuilt();
    public void OnDisassembleCostumeTicket(int nSlotNo, int nCnt, bool bIsExtraSlot) => NotBuilt();
    public void SendAcquireVipLevelReward(int nSelectedVip) => NotBuilt();
    public void SendCostumeDisassemble() => NotBuilt();
    public void SendCostumeEquip() => NotBuilt();
    public void SendCostumeUnequip() => NotBuilt();
    public void UpdateCostumeDisassemble() => NotBuilt();
    public void UpdateCostumeEnchant() => NotBuilt();
    public void UpdateCostumeEquip() => NotBuilt();
    public void UpdateCostumeTicketDisassemble() => NotBuilt();
    public void UpdateCostumeUnequip() => NotBuilt();
    public void UpdateCostumeVisibilityChange() => NotBuilt();
    public void UpdateEssenceExchangeContinentInit() => NotBuilt();
    public void UpdateEssenceExchangeNextRound() => NotBuilt();
    public void UpdateEssenceExchangeRoundRewardReceive() => NotBuilt();
}
