using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>What a hero has, in lines that read the same whether the game or the realm tells them.</summary>
static class Belongings
{
    public static string Of(Character hero) => string.Join('\n',
        $"gold {hero.Gold} {hero.OwnGold}, stored {hero.WarehouseGold} {hero.WarehouseOwnGold}, dia {hero.Dia} {hero.OwnDia}",
        $"powder {hero.MagicPowder}, essence {hero.StarEssense}, hearts {hero.Heart}, beads {hero.BeadPowder}",
        $"achieve {hero.AchievePoint} {hero.AchieveId}, fame {hero.FamePoint} {hero.FameId}, pk {hero.PkPoint}, level {hero.Level} {hero.Experience}",
        $"stats {hero.Strength} {hero.Agility} {hero.Stamina} {hero.Intelligence}, left {hero.StatPoint}",
        $"spent {hero.StatStrength} {hero.StatAgility} {hero.StatStamina} {hero.StatIntelligence}",
        $"slots {hero.InventorySlotCount} {hero.WarehouseSlotCount}, quest {hero.MainQuestId}",
        "bag " + Sorted(hero.InventoryList.Select(slot => $"{slot.SlotNo}{slot.IsExtraSlot}:{ContentOf(slot)}")),
        "warehouse " + Sorted(hero.WarehouseList.Select(slot => $"{slot.SlotNo}:{ContentOf(slot)}")),
        "worn " + Sorted(hero.EquippedHeroGearList.Select(worn => $"{worn.SlotId}:{worn.HeroGear.AccountHeroGearId}")),
        "skills " + Sorted(hero.AccountHeroSkillList.Select(skill => $"{skill.HeroSkillId}:{skill.Level}")));

    static string ContentOf(InventorySlot slot) => slot.SlotItem is HeroGear gear ? gear.AccountHeroGearId : $"{slot.SlotItemId}x{slot.Count}";

    public static string Of(Hero hero)
    {
        var self = hero.Self;
        return string.Join('\n',
            $"gold {self.gold} {self.ownGold}, stored {self.warehouseGold} {self.warehouseOwnGold}, dia {self.dia} {self.ownDia}",
            $"powder {self.magicPowder}, essence {self.starEssense}, hearts {self.heart}, beads {self.beadPowder}",
            $"achieve {self.achievePoint} {self.achieveId}, fame {self.famePoint} {self.fameId}, pk {self.pkPoint}, level {self.level} {self.exp}",
            $"stats {self.strength} {self.agility} {self.stamina} {self.intelligence}, left {self.statPoint}",
            $"spent {self.statStrength} {self.statAgility} {self.statStamina} {self.statIntelligence}",
            $"slots {self.inventorySlotCount} {self.warehouseSlotCount}, quest {Quests.Begin(hero.Of<StoryProgress>().QuestId)?.mainQuestId ?? Quests.AllDone}",
            "bag " + Sorted(hero.Bag.Except(hero.Offered).Select(slot =>
                $"{slot.slotNo}{slot.isExtraSlot}:{ContentOf(slot.inventoryItemType, slot.eq_accountHeroGearId, slot.cm_itemId, slot.cm_count)}")),
            "warehouse " + Sorted(hero.Of<WarehouseContent>().Slots.Select(slot =>
                $"{slot.slotNo}:{ContentOf(slot.warehouseItemType, slot.eq_accountHeroGearId, slot.cm_itemId, slot.cm_count)}")),
            "worn " + Sorted(hero.Worn.Select(gear => $"{gear.equippedGearSlotId}:{gear.id}")),
            "skills " + Sorted(hero.Skills.Select(skill => $"{skill.heroSkillId}:{skill.level}")));
    }

    static string ContentOf(int type, Guid gearId, int itemId, int count) =>
        type == PDInventorySlot.kInventoryItemType_Gear ? $"{gearId}" : $"{itemId}x{count}";

    static string Sorted(IEnumerable<string> parts) => string.Join(' ', parts.Order(StringComparer.Ordinal));
}
