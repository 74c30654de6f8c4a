namespace Zererizoz.Client;

// The refinery's requests. A result is written to the gear that its request named, whatever the window shows by then.
public partial class GameUIController
{
    // --- Enchanting and awakening ---

    public void SendEnchantGear(string accountHeroGearId, bool usesOwnFirst, bool isProtected, int assistantItemId) =>
        SendGenericCommand(new EnchantGearCommandBody
        {
            accountHeroGearId = Guid.Parse(accountHeroGearId), ownFirstUse = usesOwnFirst, isProtection = isProtected, assistantItemId = assistantItemId,
        });

    public void ResponseEnchantGear(EnchantGearResponseBody body)
    {
        Settle(body.gold, body.ownGold, body.changedInventorySlots);
        var gear = Rework(Request<EnchantGearCommandBody>().accountHeroGearId, body.gearOwned, gear => SetLevel(gear, body.gearEnchantLevel, 0));
        Ui.UpdateEnchantGear(gear, body.success);
        OfferAgain(gear);
    }

    public void SendUltimateGearNoramlEnchant(string targetGearId, string materialGearId, int subMaterialItemId, bool usesOwnFirst) =>
        SendGenericCommand(new UltimateGearNormalEnchantCommandBody
        {
            targetGearId = Guid.Parse(targetGearId), materialGearId = Guid.Parse(materialGearId), subMaterialItemId = subMaterialItemId,
            bOwnFirstUse = usesOwnFirst,
        });

    public void ResponseUltimateGearNormalEnchant(UltimateGearNormalEnchantResponseBody body)
    {
        Settle(body.gold, body.ownGold, body.changedInventorySlots);
        var record = body.accountHeroGear;
        var gear = Rework(Request<UltimateGearNormalEnchantCommandBody>().targetGearId, record.owned, gear => gear.UpdateHeroGear(record));
        Ui.UpdateUltimateGearNormalEnchant(gear);
        OfferAgain(gear);
    }

    public void SendUltimateAwakeGear(string accountHeroGearId, bool usesOwnFirst, int assistantItemId) => SendGenericCommand(new UltimateGearAwakeCommandBody
    {
        accountHeroGearId = Guid.Parse(accountHeroGearId), ownFirstUse = usesOwnFirst, rateIncreaseItemId = assistantItemId,
    });

    public void ResponseUltimateAwakeGear(UltimateGearAwakeResponseBody body)
    {
        Settle(body.gold, body.ownGold, body.changedInventorySlots);
        var gear = Rework(Request<UltimateGearAwakeCommandBody>().accountHeroGearId, body.gearOwned,
            gear => gear.AwakeningLevel = body.gearUltimateAwakeningLevel);
        Ui.UpdateUltimateAwakeGear(gear, body.success);
    }

    // --- Elements and runes ---

    public void SendGearAttributeEnchant(string accountHeroGearId, bool usesOwnFirst) =>
        SendForStrength(new GearAttributeEnchantCommandBody { accountHeroGearId = Guid.Parse(accountHeroGearId), ownFirstUse = usesOwnFirst });

    public void ResponseGearAttributeEnchant(GearAttributeEnchantResponseBody body)
    {
        (Hero.Gold, Hero.OwnGold) = (body.gold, body.ownGold);
        UpdateInventorySlots(body.changedInventorySlots, null, offersItems: false);
        var gear = Rework(Request<GearAttributeEnchantCommandBody>().accountHeroGearId, body.gearOwned, gear => gear.AttrEnchantLevel = body.attrEnchantLevel);
        Ui.UpdateGearAttributeEnchant(gear);
        OfferAgain(gear);
    }

    public void SendGearRuneEnchant(string accountHeroGearId, int runeId, bool usesOwnFirst) =>
        SendForStrength(new GearRuneEnchantCommandBody { accountHeroGearId = Guid.Parse(accountHeroGearId), runeId = runeId, ownFirstUse = usesOwnFirst });

    public void ResponseGearRuneEnchant(GearRuneEnchantResponseBody body)
    {
        var request = Request<GearRuneEnchantCommandBody>();
        (Hero.Gold, Hero.OwnGold) = (body.gold, body.ownGold);
        UpdateInventorySlots(body.changedInventorySlots, null, offersItems: false);
        bool hasGrown = body.value > Hero.FindGear($"{request.accountHeroGearId}")?.GetRuneValue(request.runeId);
        var gear = Rework(request.accountHeroGearId, body.gearOwned, gear => gear.SetRune(request.runeId, body.value));
        Ui.UpdateGearRuneEnchant(gear, hasGrown);
        OfferAgain(gear);
    }

    // --- Composing ---

    public void SendComposeGear(string mainGearId, string subGearId1, string subGearId2, bool usesOwnFirst, int assistantItemId) =>
        SendGenericCommand(new ComposeGearCommandBody
        {
            mainGearId = Guid.Parse(mainGearId), firstSubGearId = Guid.Parse(subGearId1), secondSubGearId = Guid.Parse(subGearId2),
            ownFirstUse = usesOwnFirst, assistantItemId = assistantItemId,
        });

    public void ResponseComposeGear(ComposeGearResponseBody body)
    {
        SettleComposing(body.magicPowder, body.changedInventorySlots);
        var gear = Rework(Request<ComposeGearCommandBody>().mainGearId, body.gearOwned, gear =>
        {
            gear.Become(body.gearId, body.changedGearAttributes);
            gear.EquipRequirementIgnored = body.equipRequirementIgnored;
        });
        Ui.UpdateComposeGear(gear);
        OfferAgain(gear);
    }

    public void SendUltimateComposeGear(string mainGearId, string subGearId1, string subGearId2, bool usesOwnFirst, int assistantItemId,
        bool isProtectionUse) => SendGenericCommand(new UltimateGearComposeCommandBody
        {
            mainGearId = Guid.Parse(mainGearId), firstSubGearId = Guid.Parse(subGearId1), secondSubGearId = Guid.Parse(subGearId2),
            bOwnFirstUse = usesOwnFirst, assistantItemId = assistantItemId, isProtection = isProtectionUse,
        });

    public void ResponseUltimateComposeGear(UltimateGearComposeResponseBody body)
    {
        SettleComposing(body.magicPowder, body.changedInventorySlots);
        var gear = Rework(Request<UltimateGearComposeCommandBody>().mainGearId, body.isSuccess ? body.gearOwned : null, gear =>
        {
            gear.EquipRequirementIgnored = body.equipRequirementIgnored;
            if (!body.isSuccess) return;
            gear.Become(body.gearId, body.changedGearAttributes);
            (gear.Grade, gear.EnchantLevel, gear.AwakeningLevel) = (body.gearGrade, 0, body.awakeLevel);
        });
        Ui.UpdateUltimateComposeGear(gear, body.isSuccess);
        if (body.isSuccess) OfferAgain(gear);
    }

    void SettleComposing(long magicPowder, PDInventorySlot[] changedInventorySlots)
    {
        UpdateInventorySlots(changedInventorySlots, null, offersItems: false);
        Hero.MagicPowder = magicPowder;
        Hero.AddComposeSuccessCount();
    }

    // --- Making ---

    public void SendCreateJewel(int itemId, bool usesOwnFirst) => SendGenericCommand(new CreateJewelCommandBody { createItemId = itemId, ownFirstUse = usesOwnFirst });

    public void ResponseCreateJewel(CreateJewelResponseBody body)
    {
        Settle(body.gold, body.ownGold, body.changedInventorySlots);
        Ui.UpdateCreateJewel();
    }

    public void SendCreateShiningOrichalcume(bool usesOwnFirst) => SendGenericCommand(new CreateShiningOrichalcumCommandBody { ownFirstUse = usesOwnFirst });

    public void ResponseCreateShiningOrichalcum(CreateShiningOrichalcumResponseBody body)
    {
        Settle(body.gold, body.ownGold, body.changedInventorySlots);
        Ui.UpdateCreateJewel();
    }

    public void SendCreateMarble(bool usesOwnFirst) => SendGenericCommand(new CreateMarbleCommandBody { ownFirstUse = usesOwnFirst });

    public void ResponseCreateMarble(CreateMarbleResponseBody body)
    {
        MarbleInventorySlotList.Restart();
        foreach (var change in Settle(body.gold, body.ownGold, body.changedInventorySlots).Where(change => change.Gain > 0))
        {
            Toast("A10_TXT_144", change.Name, change.Gain);
            OfferUse(change.Slot);
        }
        Ui.UpdateCreateMarble(body.success);
    }

    // --- What all results share ---

    /// <summary>Takes the hero's gold and items as a work has left them, without a word.</summary>
    List<SlotChange> Settle(long gold, long ownGold, PDInventorySlot[] changedInventorySlots)
    {
        (Hero.Gold, Hero.OwnGold) = (gold, ownGold);
        return SettleItems(changedInventorySlots);
    }

    List<SlotChange> SettleItems(PDInventorySlot[] changedInventorySlots) => MergeSlots(changedInventorySlots, new() { ItemsOnly = true });

    /// <summary>Changes one of the hero's gears.</summary>
    /// <param name="isOwned">with null, it stays as bound or as tradeable as it is.</param>
    /// <returns>null if he has it no longer.</returns>
    static HeroGear Rework(Guid id, bool? isOwned, Action<HeroGear> change)
    {
        if (Hero.FindGear($"{id}") is not { } gear) return null;
        change(gear);
        gear.Owned = isOwned ?? gear.Owned;
        return gear;
    }

    /// <summary>What the hero wears shines by its enchant level.</summary>
    static void SetLevel(HeroGear gear, int enchantLevel, int awakeningLevel)
    {
        int before = gear.EnchantLevel;
        gear.SetLevel(enchantLevel, awakeningLevel);
        if (gear.EnchantLevel == before || Hero.GetEquippedHeroGear(gear.AccountHeroGearId) == null) return;
        if (InGameController.Inst?.FindPlayer() is { } player) player.Dresser.SetEquipmentMaterial(gear.EquippedSlotId, gear.EnchantLevel);
    }

    /// <summary>The HUD offers to put on gear that has been worked on in the bag.</summary>
    void OfferAgain(HeroGear gear)
    {
        if (gear == null || FindGearSlot(gear.AccountHeroGearId) is not { } slot) return;
        if (Hero.TotalLevel >= gear.RequiredHeroLevel)
        {
            GearInventorySlotList.Restart();
            Offer(GearInventorySlotList, slot);
        }
        Ui.OfferCards.OpenGearPopup();
    }
}
