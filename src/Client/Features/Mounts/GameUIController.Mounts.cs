namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventMountFPAutoRecovery(SEBMountFPAutoRecoveryEventBody body)
    {
        if (body.fp > 0) Hero.Fp = body.fp;
        Hero.MyAccountHero.UpdateHeroFP(body.fp);
        Hero.FpAutoRecoveryRemainintTime = Clock.RealNow + body.fpAutoRecovryRemainingTime;
        _view.SetFP();
    }

    public void ResponseEnchantMount(EnchantMountResponseBody body) => NotBuilt();
    public void ResponseEvolveMount(EvolveMountResponseBody body) => NotBuilt();
    public void ResponseMountAdditionalEnchant(MountAdditionalEnchantResponseBody body) => NotBuilt();
    public void ResponseMountBreathEnchant(MountBreathEnchantResponseBody body) => NotBuilt();
    public void ResponseMountBreathEvolve(MountBreathEvolveResponseBody body) => NotBuilt();
    public void SendEnchantMount() => NotBuilt();
    public void SendEvolveMount() => NotBuilt();
    public void SendMountAdditionalEnchant(int nEnchantId) => NotBuilt();
    public void SendMountBreathEnchant() => NotBuilt();
}
