namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void SendMountBreathEnchant(int nBreathId) => NotBuilt();
    public void SendMountBreathEvolve(int nBreathId) => NotBuilt();
    public void ShowVipLevelUpEffect(int nVip) => NotBuilt();
    public void UpdateMountAdditionalEnchant(int enchantId) => NotBuilt();
    public void UpdateMountBreathEnchant(int nBreathId) => NotBuilt();
    public void UpdateMountBreathEvolve(int nBreathId) => NotBuilt();
}
