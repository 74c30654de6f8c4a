namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventMountFPAutoRecovery(SEBMountFPAutoRecoveryEventBody body)
    {
        if (body.fp > 0) Hero.Fp = body.fp;
        Hero.MyAccountHero?.UpdateHeroFP(body.fp); // he may still be on his way into play
        Hero.FpAutoRecoveryRemainintTime = Clock.RealNow + body.fpAutoRecovryRemainingTime;
        Ui.HeroCorner.SetFP();
    }

    // --- Levels and tiers ---

    public void SendEnchantMount() => SendGenericCommand(new EnchantMountCommandBody());

    public void ResponseEnchantMount(EnchantMountResponseBody body)
    {
        UpdateInventorySlots(body.changedInventorySlots, null, offersItems: true);
        bool isLevelUp = Hero.MountLevel != body.level;
        (Hero.MountLevel, Hero.MountLevelExp) = (body.level, body.levelExp);
        Ui.UpdateEnchantMount(isLevelUp, body.isJackpot);
    }

    public void SendEvolveMount() => SendGenericCommand(new EvolveMountCommandBody());

    public void ResponseEvolveMount(EvolveMountResponseBody body)
    {
        UpdateInventorySlots(body.changedInventorySlots, null, offersItems: true);
        bool isTierUp = Hero.MountTierId != body.tier;
        (Hero.MountTierId, Hero.MountTierExp, Hero.MountLevel, Hero.MountLevelExp) = (body.tier, body.tierExp, body.level, body.levelExp);
        Ui.UpdateEvolveMount(isTierUp, body.isJackpot);
    }

    // --- Breaths and additional enchants ---

    public void SendMountBreathEnchant(int breathId) => SendForStrength(new MountBreathEnchantCommandBody { breathId = breathId });
    public void SendMountBreathEvolve(int breathId) => SendForStrength(new MountBreathEvolveCommandBody { breathId = breathId });
    public void SendMountAdditionalEnchant(int enchantId) => SendForStrength(new MountAdditionalEnchantCommandBody { enchantId = enchantId });

    public void ResponseMountBreathEnchant(MountBreathEnchantResponseBody body) => SetBreath(body.breathId, body.tier, body.level, body.changedInventorySlots);
    public void ResponseMountBreathEvolve(MountBreathEvolveResponseBody body) => SetBreath(body.breathId, body.tier, body.level, body.changedInventorySlots);

    void SetBreath(int breathId, int tier, int level, PDInventorySlot[] changes)
    {
        if (Config.MountBreathList.Find(breathId) is { } breath) (breath.CurrentTier, breath.CurrentLevel) = (tier, level);
        UpdateInventorySlots(changes, null, offersItems: true);
        Ui.UpdateMountReinforcement();
    }

    public void ResponseMountAdditionalEnchant(MountAdditionalEnchantResponseBody body)
    {
        Config.MountAdditionalEnchantList.Find(body.enchantId)?.CurrentEntry = body.entryId;
        (Hero.Gold, Hero.OwnGold) = (body.gold, body.ownGold);
        UpdateInventorySlots(body.changedInventorySlots, null, offersItems: true);
        Ui.UpdateMountReinforcement();
    }
}
