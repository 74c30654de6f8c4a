namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void SendMountAdditionalEnchant(int nEnchantId, int nRequiredGold)
    {
        if (Hero.TotalGold < nRequiredGold) OpenGetWayPopup(ShortageItem.TotalGold, OnCloseCharacterPopup);
        else AskIf(Hero.OwnGold < nRequiredGold, "A25_TXT_027", "A03_BTN_011", "A03_BTN_012", () =>
        {
            if (!IsUnanswered(ClientCommandName.kCommand_MountAdditionalEnchant)) _controller.SendMountAdditionalEnchant(nEnchantId);
        });
    }

    public void SendMountBreathEnchant(int nBreathId) => NotBuilt();
    public void SendMountBreathEvolve(int nBreathId) => NotBuilt();
    public void ShowVipLevelUpEffect(int nVip) => NotBuilt();
    public void UpdateMountAdditionalEnchant(int enchantId) => NotBuilt();
    public void UpdateMountBreathEnchant(int nBreathId) => NotBuilt();
    public void UpdateMountBreathEvolve(int nBreathId) => NotBuilt();
}
