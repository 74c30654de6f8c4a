using Xunit;
using Zererizoz.LocalRealm;
using Zererizoz.Protocol;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

// Asking the realm, and seeing that the game knows the hero as the realm does.
sealed partial class PlayedGame
{
    /// <summary>The commands that the realm has got from this game's hero, whether it plays them or not.</summary>
    public List<ClientCommandName> Sent { get; } = [];

    public static GameUIController Requests => Ui._controller;

    public static InventorySlot SlotOf(int itemId) => Own.InventoryList.Find(slot => slot.SlotItemId == itemId);

    /// <summary>Puts items into the hero's bag, in the realm and in the game.</summary>
    public void Give(int itemId, int count = 1, bool isBound = true) => Change(hero => Assert.True(new Bag(hero).Put(itemId, count, isBound)));

    /// <summary>Changes the hero as the realm keeps him. He comes into play again, so that the game knows.</summary>
    public void Change(Action<Hero> change)
    {
        change(Saved);
        Reenter();
    }

    public void Reenter()
    {
        TakeTurn();
        var before = Own;
        bool isSetUp = false; // its last step forgets all requests that are under way
        Ui.EnterNewScene.On(Ui, () => isSetUp = true);
        Requests.HealthCheckServer();
        Until(() => Own != before && isSetUp && !Ui.IsSceneChanging && Config.ListSendedCommands.Count == 0);
        AssertAlike();
    }

    /// <summary>The link breaks for a moment. The hero comes back into town, and game and realm must agree on him.</summary>
    public void CutLinkInTown()
    {
        Cable.Pull();
        Cable.IsPulled = false;
        Seconds(0.2f);
        if (PeerEngine.Instance.State == GameState.Disconnected) Ui.Reconnection.Reconnect();
        Seconds(1);
        UntilIn(0);
        Seconds(1);
        AssertAlike();
    }

    /// <summary>Sends requests or presses buttons, waits for all replies, and compares the game's hero with the realm's.</summary>
    /// <returns>the last toast that came of it; null without one.</returns>
    public string Ask(params Action[] requests)
    {
        TakeTurn();
        string told = null;
        var toasts = Hud("Toast Panel").Get<ToastControl>();
        toasts.Dispatched += Hear;
        foreach (var request in requests) request();
        Until(() => Config.ListSendedCommands.Count == 0);
        toasts.Dispatched -= Hear;
        Frame(2); // what the realm makes of the deeds follows the replies, and the other games hear of it
        Assert.Empty(Errors);
        AssertAlike();
        return told;

        void Hear(string text, ToastType type) => told = type is ToastType.Normal or (ToastType)1 ? text : told;
    }

    /// <summary>Money, points, stats, bag, warehouse, worn gear and skills are the same on both sides.</summary>
    public void AssertAlike()
    {
        TakeTurn();
        Assert.Equal(Describe(Saved), Describe(Own));
    }

    /// <summary>Both sides add up the same HP and battle power. Buffs that only the game keeps must have ended.</summary>
    public void AssertEquallyStrong()
    {
        TakeTurn();
        Own.UpdateBattlePower();
        Assert.Equal((HeroValues.MaxHp(Realm.Data, Saved), HeroValues.BattlePower(Realm.Data, Saved)), ((int)Own.TotalMaxHp, Own.BattlePower));
    }

    static string Describe(Character hero) => string.Join('\n',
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

    static string Describe(Hero hero)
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
