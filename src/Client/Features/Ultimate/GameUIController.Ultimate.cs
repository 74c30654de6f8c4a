namespace Zererizoz.Client;

// The ultimate enchant and gems. A result is written to the gear that its request named, whatever the window shows by then.
public partial class GameUIController
{
    /// <summary>The gear of a try, however it is paid.</summary>
    sealed record EnchantTry(Guid GearId);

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

    void ShowEnchantOffer(bool isGearOwned, PDAccountHeroGearAttribute[] changedAttributes)
    {
        var gearId = Request<EnchantTry>().GearId;
        Ui.KeepUltimateOffer(new() { gearId = gearId, attributes = changedAttributes });
        Ui.UpdateUltimateGearEnchant(Rework(gearId, isGearOwned, _ => { }), changedAttributes);
    }

    public void SendUltimateGearEnchantResultSave(string accountHeroGearId, PDAccountHeroGearAttribute[] changedAttributes) =>
        SendForStrength(new UltimateGearEnchantResultSaveCommandBody { gearId = Guid.Parse(accountHeroGearId), attributes = changedAttributes });

    public void ResponseUltimateGearEnchantResultSave(UltimateGearEnchantResultSaveResponseBody body)
    {
        var gear = Rework(Request<UltimateGearEnchantResultSaveCommandBody>().gearId, isOwned: null, gear => gear.UpdateHeroGear(body.accountHeroGear));
        GameUI.DropUltimateOffer();
        Ui.UpdateUltimateGearEnchantResultSave(gear);
        OfferAgain(gear);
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
