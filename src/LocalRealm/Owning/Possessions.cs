namespace Zererizoz.LocalRealm;

/// <summary>A hero's gear, bag and skills, as clients get them when the hero is chosen.</summary>
sealed class Possessions : Feature
{
    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        DescribeWorn(hero, snapshot);
        DescribeBag(hero, snapshot);
        snapshot.accountHeroSkills = [.. hero.Skills.Select(skill =>
        {
            var form = Alike<PDAccountHeroSkill, WPDAccountHeroSkill>.Of(skill);
            form.accountHeroId = hero.Id;
            return form;
        })];
    }

    static void DescribeWorn(Hero hero, WPDAccountHeroInfo snapshot)
    {
        snapshot.equipedGears = [.. hero.Worn.Select(gear =>
        {
            var form = Alike<PDAccountHeroGearEx, WPDEquipedGear>.Of(gear);
            (form.accountHeroId, form.accountHeroGearId) = (hero.Id, $"{gear.id}");
            (form.slotId, form.socketCount) = (gear.equippedGearSlotId, gear.sockets.Length);
            return form;
        })];
        snapshot.equippedGearSockets =
        [
            .. from gear in hero.Worn
               from socket in gear.sockets
               where socket.itemId > 0
               select new WPDEquippedGearSocket { accountHeroGearId = $"{gear.id}", socketNo = socket.no, itemId = socket.itemId },
        ];
        snapshot.equippedGearRunes =
        [
            .. from gear in hero.Worn
               from rune in gear.runes
               select new WPDEquippedGearRune { accountHeroGearId = $"{gear.id}", runeId = rune.id, value = rune.value },
        ];
    }

    static void DescribeBag(Hero hero, WPDAccountHeroInfo snapshot)
    {
        snapshot.inventories =
        [
            .. from slot in hero.Bag
               where slot.inventoryItemType == PDInventorySlot.kInventoryItemType_Item
               select new WPDInventory
               {
                   accountHeroId = hero.Id, slotNo = slot.slotNo, isExtraSlot = slot.isExtraSlot, inventoryType = slot.inventoryItemType,
                   cm_ItemId = slot.cm_itemId, cm_Owned = slot.cm_owned, cm_Count = slot.cm_count,
               },
        ];
        var gears = (from slot in hero.Bag
                     where slot.inventoryItemType == PDInventorySlot.kInventoryItemType_Gear
                     join gear in hero.Gears on slot.eq_accountHeroGearId equals gear.id
                     select (Slot: slot, Gear: gear)).ToArray();
        snapshot.accountHeroGears = [.. gears.Select(one =>
        {
            var form = Alike<PDAccountHeroGearEx, WPDAccountHeroGear>.Of(one.Gear);
            (form.accountHeroId, form.accountHeroGearId, form.socketCount) = (hero.Id, $"{one.Gear.id}", one.Gear.sockets.Length);
            (form.slotNo, form.isExtraSlot) = (one.Slot.slotNo, one.Slot.isExtraSlot);
            return form;
        })];
        snapshot.sockets =
        [
            .. from one in gears
               from socket in one.Gear.sockets
               where socket.itemId > 0
               select new WPDSocket { accountHeroGearId = $"{one.Gear.id}", socketNo = socket.no, itemId = socket.itemId },
        ];
        snapshot.inventorySlotGearRunes =
        [
            .. from one in gears
               from rune in one.Gear.runes
               select new WPDInventorySlotGearRune { accountHeroGearId = $"{one.Gear.id}", runeId = rune.id, value = rune.value },
        ];
    }
}
