namespace Zererizoz.Client;

// The refinery's requests. A result is written to the gear that its request named, whatever the window shows by then.
public partial class GameUIController
{
    // --- Enchanting and awakening ---

    public void SendEnchantGear(string sAccountHeroGearId, bool bOwnFirstUse, bool bIsProtection, int nAssistantItemId) =>
        SendGenericCommand(new EnchantGearCommandBody
        {
            accountHeroGearId = Guid.Parse(sAccountHeroGearId), ownFirstUse = bOwnFirstUse, isProtection = bIsProtection, assistantItemId = nAssistantItemId,
        });

    public void ResponseEnchantGear(EnchantGearResponseBody body)
    {
        Settle(body.gold, body.ownGold, body.changedInventorySlots);
        var gear = Rework(Request<EnchantGearCommandBody>().accountHeroGearId, body.gearOwned, gear => SetLevel(gear, body.gearEnchantLevel, 0));
        _view.UpdateEnchantGear(gear, body.success);
        OfferAgain(gear);
    }

    public void SendUltimateGearNoramlEnchant(string sTargetGearId, string sMaterialGearId, int nSubMaterialItemId, bool bUseOwn) =>
        SendGenericCommand(new UltimateGearNormalEnchantCommandBody
        {
            targetGearId = Guid.Parse(sTargetGearId), materialGearId = Guid.Parse(sMaterialGearId), subMaterialItemId = nSubMaterialItemId,
            bOwnFirstUse = bUseOwn,
        });

    public void ResponseUltimateGearNormalEnchant(UltimateGearNormalEnchantResponseBody body)
    {
        Settle(body.gold, body.ownGold, body.changedInventorySlots);
        var record = body.accountHeroGear;
        var gear = Rework(Request<UltimateGearNormalEnchantCommandBody>().targetGearId, record.owned, gear => gear.UpdateHeroGear(record));
        _view.UpdateUltimateGearNormalEnchant(gear);
        OfferAgain(gear);
    }

    public void SendUltimateAwakeGear(string sAccountHeroGearId, bool bOwnFirstUse, int nAssistantItemId) => SendGenericCommand(new UltimateGearAwakeCommandBody
    {
        accountHeroGearId = Guid.Parse(sAccountHeroGearId), ownFirstUse = bOwnFirstUse, rateIncreaseItemId = nAssistantItemId,
    });

    public void ResponseUltimateAwakeGear(UltimateGearAwakeResponseBody body)
    {
        Settle(body.gold, body.ownGold, body.changedInventorySlots);
        var gear = Rework(Request<UltimateGearAwakeCommandBody>().accountHeroGearId, body.gearOwned,
            gear => gear.AwakeningLevel = body.gearUltimateAwakeningLevel);
        _view.UpdateUltimateAwakeGear(gear, body.success);
    }

    // --- Elements and runes ---

    public void SendGearAttributeEnchant(string sAccountHeroGearId, bool bOwnFirstUse) =>
        SendForStrength(new GearAttributeEnchantCommandBody { accountHeroGearId = Guid.Parse(sAccountHeroGearId), ownFirstUse = bOwnFirstUse });

    public void ResponseGearAttributeEnchant(GearAttributeEnchantResponseBody body)
    {
        (Hero.Gold, Hero.OwnGold) = (body.gold, body.ownGold);
        UpdateInventorySlots(body.changedInventorySlots, null, bUsePopup: false);
        var gear = Rework(Request<GearAttributeEnchantCommandBody>().accountHeroGearId, body.gearOwned, gear => gear.AttrEnchantLevel = body.attrEnchantLevel);
        _view.UpdateGearAttributeEnchant(gear);
        OfferAgain(gear);
    }

    public void SendGearRuneEnchant(string sAccountHeroGearId, int nRuneId, bool bOwnFirstUse) =>
        SendForStrength(new GearRuneEnchantCommandBody { accountHeroGearId = Guid.Parse(sAccountHeroGearId), runeId = nRuneId, ownFirstUse = bOwnFirstUse });

    public void ResponseGearRuneEnchant(GearRuneEnchantResponseBody body)
    {
        var request = Request<GearRuneEnchantCommandBody>();
        (Hero.Gold, Hero.OwnGold) = (body.gold, body.ownGold);
        UpdateInventorySlots(body.changedInventorySlots, null, bUsePopup: false);
        bool hasGrown = body.value > Hero.FindGear($"{request.accountHeroGearId}")?.GetRuneValue(request.runeId);
        var gear = Rework(request.accountHeroGearId, body.gearOwned, gear => gear.SetRune(request.runeId, body.value));
        _view.UpdateGearRuneEnchant(gear, hasGrown);
        OfferAgain(gear);
    }

    // --- Composing ---

    public void SendComposeGear(string sMainGearId, string sSubGearId1, string sSubGearId2, bool bOwnFirstUse, int assistantItemId) =>
        SendGenericCommand(new ComposeGearCommandBody
        {
            mainGearId = Guid.Parse(sMainGearId), firstSubGearId = Guid.Parse(sSubGearId1), secondSubGearId = Guid.Parse(sSubGearId2),
            ownFirstUse = bOwnFirstUse, assistantItemId = assistantItemId,
        });

    public void ResponseComposeGear(ComposeGearResponseBody body)
    {
        SettleComposing(body.magicPowder, body.changedInventorySlots);
        var gear = Rework(Request<ComposeGearCommandBody>().mainGearId, body.gearOwned, gear =>
        {
            gear.Become(body.gearId, body.changedGearAttributes);
            gear.EquipRequirementIgnored = body.equipRequirementIgnored;
        });
        _view.UpdateComposeGear(gear);
        OfferAgain(gear);
    }

    public void SendUltimateComposeGear(string sMainGearId, string sSubGearId1, string sSubGearId2, bool bOwnFirstUse, int assistantItemId,
        bool isProtectionUse) => SendGenericCommand(new UltimateGearComposeCommandBody
        {
            mainGearId = Guid.Parse(sMainGearId), firstSubGearId = Guid.Parse(sSubGearId1), secondSubGearId = Guid.Parse(sSubGearId2),
            bOwnFirstUse = bOwnFirstUse, assistantItemId = assistantItemId, isProtection = isProtectionUse,
        });

    public void ResponseUltimateComposeGear(UltimateGearComposeResponseBody body)
    {
        SettleComposing(body.magicPowder, body.changedInventorySlots);
        var gear = Rework(Request<UltimateGearComposeCommandBody>().mainGearId, body.gearOwned, gear =>
        {
            gear.EquipRequirementIgnored = body.equipRequirementIgnored;
            if (!body.isSuccess) return;
            gear.Become(body.gearId, body.changedGearAttributes);
            (gear.Grade, gear.EnchantLevel, gear.AwakeningLevel) = (body.gearGrade, 0, body.awakeLevel);
        });
        _view.UpdateUltimateComposeGear(gear, body.isSuccess);
        if (body.isSuccess) OfferAgain(gear);
    }

    void SettleComposing(long magicPowder, PDInventorySlot[] changedInventorySlots)
    {
        UpdateInventorySlots(changedInventorySlots, null, bUsePopup: false);
        Hero.MagicPowder = magicPowder;
        Hero.AddComposeSuccessCount();
    }

    // --- Making ---

    public void SendCreateJewel(int nItemId, bool bOwned) => SendGenericCommand(new CreateJewelCommandBody { createItemId = nItemId, ownFirstUse = bOwned });

    public void ResponseCreateJewel(CreateJewelResponseBody body)
    {
        Settle(body.gold, body.ownGold, body.changedInventorySlots);
        _view.UpdateCreateJewel();
    }

    public void SendCreateShiningOrichalcume(bool bOwned) => SendGenericCommand(new CreateShiningOrichalcumCommandBody { ownFirstUse = bOwned });

    public void ResponseCreateShiningOrichalcum(CreateShiningOrichalcumResponseBody body)
    {
        Settle(body.gold, body.ownGold, body.changedInventorySlots);
        _view.UpdateCreateJewel();
    }

    public void SendCreateMarble(bool bUseOwned) => SendGenericCommand(new CreateMarbleCommandBody { ownFirstUse = bUseOwned });

    public void ResponseCreateMarble(CreateMarbleResponseBody body)
    {
        MarbleInventorySlotList.Restart();
        foreach (var change in Settle(body.gold, body.ownGold, body.changedInventorySlots).Where(change => change.Gain > 0))
        {
            Toast("A10_TXT_144", change.Name, change.Gain);
            OfferUse(change.Slot);
        }
        _view.UpdateCreateMarble(body.success);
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
        if (InGameController.Inst?.FindPlayer() is { } player) player.m_switchEquipment.SetEquipmentMaterial(gear.EquippedSlotId, gear.EnchantLevel);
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
        _view.OfferCards.OpenGearPopup();
    }
}
