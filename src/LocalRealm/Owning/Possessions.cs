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
        snapshot.equippedGearSockets = GearParts.SocketsOf<WPDEquippedGearSocket>(hero.Worn);
        snapshot.equippedGearRunes = GearParts.RunesOf<WPDEquippedGearRune>(hero.Worn);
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
        snapshot.sockets = GearParts.SocketsOf<WPDSocket>(gears.Select(one => one.Gear));
        snapshot.inventorySlotGearRunes = GearParts.RunesOf<WPDInventorySlotGearRune>(gears.Select(one => one.Gear));
    }
}
