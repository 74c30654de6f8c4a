namespace Zererizoz.Client;

// The ultimate enchant and gems. A result is written to the gear that its request named, whatever the window shows by then.
public partial class GameUIController
{
    // --- The ultimate enchant: a try brings an offer, and only saving it changes the gear's values ---

    public void SendUltimateGearEnchant(string accountHeroGearId, bool usesOwnFirst, bool usesGold)
    {
        var gearId = Guid.Parse(accountHeroGearId);
        SendGenericCommand(usesGold
            ? new UltimateGearEnchantCommandBody { gearId = gearId, bOwnFirstUse = usesOwnFirst }
            : new UltimateGearEnchantByDiaCommandBody { gearId = gearId, bOwnFirstUse = usesOwnFirst }, new EnchantTry(gearId));
    }

    public void ResponseUltimateGearEnchant(UltimateGearEnchantResponseBody body)
    {
        Settle(body.gold, body.ownGold, body.changedInventorySlots);
        ShowEnchantOffer(body.gearOwned, body.changedAttributes);
    }

    public void ResponseUltimateGearEnchant(UltimateGearEnchantByDiaResponseBody body)
    {
        Hero.SetDia(body.unOwnDia);
        SettleItems(body.changedInventorySlots);
        ShowEnchantOffer(body.gearOwned, body.changedAttributes);
    }

    /// <param name="isGearOwned">bound material binds the gear. Not every server tells.</param>
    void ShowEnchantOffer(bool isGearOwned, PDAccountHeroGearAttribute[] changedAttributes)
    {
        var asked = Request<EnchantTry>();
        var gear = Rework(asked.GearId, isGearOwned ? true : null, _ => { });
        if (asked.IsDropped) return;
        Ui.KeepUltimateOffer(new() { gearId = asked.GearId, attributes = changedAttributes });
        Ui.UpdateUltimateGearEnchant(gear, changedAttributes);
    }

    public void SendUltimateGearEnchantResultSave(string accountHeroGearId, PDAccountHeroGearAttribute[] changedAttributes) =>
        SendForStrength(new UltimateGearEnchantResultSaveCommandBody { gearId = Guid.Parse(accountHeroGearId), attributes = changedAttributes });

    public void ResponseUltimateGearEnchantResultSave(UltimateGearEnchantResultSaveResponseBody body)
    {
        var saved = Request<UltimateGearEnchantResultSaveCommandBody>();
        var gear = Rework(saved.gearId, isOwned: null, gear => gear.UpdateHeroGear(body.accountHeroGear));
        GameUI.EndUltimateOffer(saved);
        Ui.UpdateUltimateGearEnchantResultSave(gear);
        OfferAgain(gear);
    }

    /// <summary>The server knows of no such offer, or not any more.</summary>
    public void RefuseUltimateGearEnchantResultSave()
    {
        var refused = Request<UltimateGearEnchantResultSaveCommandBody>();
        if (GameUI.EndUltimateOffer(refused)) Ui.LoseUltimateOffer(Hero.FindGear($"{refused.gearId}"));
    }

    // --- Gems ---

    public void SendUltimateGearGemEnchant(string accountHeroGearId, int ultimateGemId, bool usesOwnFirst)
    {
        Ui.SaveCurrentBattlePower();
        SendGenericCommand(new UltimateGearGemEnchantCommandBody
        {
            gearId = Guid.Parse(accountHeroGearId), ultimateGemId = ultimateGemId, bOwnFirstUse = usesOwnFirst,
        });
    }

    public void UpdateUltimateGearGemEnchant(UltimateGearGemEnchantResponseBody body)
    {
        Settle(body.unOwnGold, body.ownGold, body.changedInventorySlots);
        var gear = Rework(Request<UltimateGearGemEnchantCommandBody>().gearId, isOwned: null, gear => gear.UpdateHeroGear(body.accountHeroGear));
        Ui.UpdateUltimateGearGemEnchant(gear);
        OfferAgain(gear);
    }

    public void SendCreateGem(int itemId, bool usesOwnFirst) =>
        SendGenericCommand(new UltimateGemCreateCommandBody { createItemId = itemId, ownFirstUse = usesOwnFirst });

    public void ResponseGemCreate(UltimateGemCreateResponseBody body)
    {
        Settle(body.gold, body.ownGold, body.changedInventorySlots);
        Ui.UpdateCreateGem(body.success);
    }

    public void SendGemExtract(List<InventorySlot> list) => SendForSlot(new UltimateGemExtractCommandBody
    {
        targetSlots = [.. list.Select(slot => new PDInventorySlotSimple { isExtraSlot = slot.IsExtraSlot, slotNo = slot.SlotNo })],
    });

    public void ResponseGemExtract(UltimateGemExtractResponseBody body)
    {
        SettleItems(body.changedInventorySlots);
        Ui.UpdateGemExtract();
    }
}

/// <summary>The gear of a try, however it is paid.</summary>
sealed record EnchantTry(Guid GearId)
{
    /// <summary>The player has agreed to lose the offer before it is there.</summary>
    public bool IsDropped { get; set; }
}
