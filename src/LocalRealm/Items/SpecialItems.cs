using System.Text.Json.Serialization;
using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>What items have given a hero for a time.</summary>
[Saved("ItemGifts")]
sealed class ItemGifts
{
    /// <summary>When each elixir ends, by item.</summary>
    public Dictionary<int, Deadline> Elixirs { get; init; } = [];

    public int PatternId { get; set; }
    public Deadline PatternEnd { get; set; }

    /// <summary>Only the first saves have this and the next member. Both move to the <see cref="Wardrobe"/> when the realm opens.</summary>
    [JsonPropertyName("Costumes")]
    public List<int> FirstCostumes { get; init; } = [];

    [JsonPropertyName("CostumeCollectionId")]
    public int FirstCollectionId { get; set; }
}

/// <summary>Elixirs, marbles, scrolls, and tickets for experience, gear and pets.</summary>
sealed class SpecialItems : Feature
{
    const int NotNow = 101;
    const int ElixirSeconds = 1800;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<UseElixirCommandBody, UseElixirResponseBody>(Drink);
        commands.Play<UseMarbleCommandBody, UseMarbleResponseBody>(Harden);
        commands.Play<UseExpTicketCommandBody, UseExpTicketResponseBody>(Learn);
        commands.Play<UseUniqueGearTicketCommandBody, UseUniqueGearTicketResponseBody>(ChangeForGear);
        commands.Play<UseExchangeTicketCommandBody, UseExchangeTicketResponseBody>(Exchange);
        commands.Play<UsePatternScrollCommandBody, UsePatternScrollResponseBody>(ReadPattern);
    }

    // --- Strength ---

    Reply<UseElixirResponseBody> Drink(Player player, UseElixirCommandBody command)
    {
        if (Realm.Use(player.Hero, command, ItemKind.Elixir) is not { } item) return NotNow;
        var elixirs = player.Hero.Of<ItemGifts>().Elixirs;
        foreach (var rival in Tables.items.Where(other => other != item && (other.itemType, other.value1) == (ItemKind.Elixir, item.value1)))
            elixirs.Remove(rival.itemId);
        elixirs[item.itemId] = Realm.In(Realm.SecondsUntil(elixirs.GetValueOrDefault(item.itemId)) + ElixirSeconds * command.count);
        return new UseElixirResponseBody { date = Today, remainingTime = Realm.SecondsUntil(elixirs[item.itemId]) };
    }

    public override void Service()
    {
        foreach (var player in Realm.Players)
        {
            if (player.Hero?.Of<ItemGifts>().Elixirs is not { Count: > 0 } elixirs) continue;
            foreach (var (itemId, end) in elixirs)
                if (end <= Realm.Now) elixirs.Remove(itemId);
        }
    }

    /// <summary>What elixirs add to the stats of a hero in play.</summary>
    public static IEnumerable<Bonus> Elixirs(GameData data, Hero hero) => hero.Player == null ? [] :
        from itemId in hero.Of<ItemGifts>().Elixirs.Keys
        let item = data.Item(itemId)
        where item.value1 <= Stamina
        select new Bonus(item.value1, item.value2);

    /// <summary>The part by which an elixir raises what monsters teach a hero.</summary>
    public static double Learning(GameData data, Hero hero)
    {
        const double whole = 10_000;
        return hero.Of<ItemGifts>().Elixirs.Keys.Select(data.Item).Where(item => item.value1 > Stamina).Sum(item => item.value2) / whole;
    }

    Reply<UseMarbleResponseBody> Harden(Player player, UseMarbleCommandBody command)
    {
        if (Realm.Use(player.Hero, command, ItemKind.Marble) is not { } item) return NotNow;
        var self = player.Hero.Self;
        int gain = item.value2 * command.count;
        if (item.value1 == Strength) self.strength += gain;
        else if (item.value1 == Agility) self.agility += gain;
        else if (item.value1 == Intelligence) self.intelligence += gain;
        else self.stamina += gain;
        return new UseMarbleResponseBody
        {
            date = Today, strength = self.strength, agility = self.agility, intelligence = self.intelligence, stamina = self.stamina,
        };
    }

    Reply<UseExpTicketResponseBody> Learn(Player player, UseExpTicketCommandBody command)
    {
        if (Realm.Use(player.Hero, command, ItemKind.ExpTicket) is not { } item) return NotNow;
        player.Hero.Gain(Realm.Data, (long)item.value1 * command.count);
        return new UseExpTicketResponseBody { date = Today, accountHero = HeroForms.Own(Realm.Data, player.Hero) };
    }

    // --- Things ---

    Reply<UseUniqueGearTicketResponseBody> ChangeForGear(Player player, UseUniqueGearTicketCommandBody command)
    {
        var hero = player.Hero;
        var bag = new Bag(hero);
        if (bag.FreeSlots < 1 || Realm.Use(hero, command, ItemKind.UniqueGearTicket, bag) == null) return NotNow;
        int heroId = hero.BaseClass;
        var gear = NewGear.Make(Realm.Data, Gears.Id(GearKind.WeaponOf(heroId), heroId, 1), GearRank.Unique, Luck);
        bag.Put(gear);
        return new UseUniqueGearTicketResponseBody { date = Today, gears = [gear], changedInventorySlots = bag.Changes };
    }

    Reply<UseExchangeTicketResponseBody> Exchange(Player player, UseExchangeTicketCommandBody command) =>
        player.Hero.Bag.Find(slot => (slot.slotNo, slot.isExtraSlot) == (command.slotNo, command.isExtraSlot)) is { } slot && ItemData.IsChest(slot.cm_itemId)
            ? OpenChest(player.Hero, command, slot.cm_owned)
            : ChangeForPet(player, command);

    Reply<UseExchangeTicketResponseBody> OpenChest(Hero hero, UseExchangeTicketCommandBody command, bool isBound)
    {
        const int bagIsFull = 103;
        var bag = new Bag(hero);
        if (bag.FreeSlots < 1) return bagIsFull;
        if (Realm.Use(hero, command, ItemKind.ExchangeTicket, bag) is not { } chest) return NotNow;
        var gear = NewGear.InBox(Realm.Data, chest, hero, Luck);
        gear.owned = isBound;
        bag.Put(gear);
        return new UseExchangeTicketResponseBody { date = Today, gears = [gear], pets = [], changedInventorySlots = bag.Changes };
    }

    Reply<UseExchangeTicketResponseBody> ChangeForPet(Player player, UseExchangeTicketCommandBody command)
    {
        const int petBagIsFull = 102;
        var bag = new Bag(player.Hero);
        if (player.Hero.RoomForPets < 1) return petBagIsFull;
        if (Realm.Use(player.Hero, command, ItemKind.ExchangeTicket, bag) == null) return NotNow;
        return new UseExchangeTicketResponseBody
        {
            date = Today, gears = [], pets = [player.Hero.TakeInPet(Pets.Draw(Luck), Luck)], changedInventorySlots = bag.Changes,
        };
    }

    /// <summary>A second scroll of the same pattern adds its time.</summary>
    Reply<UsePatternScrollResponseBody> ReadPattern(Player player, UsePatternScrollCommandBody command)
    {
        if (Realm.Use(player.Hero, command, ItemKind.PatternScroll) is not { } item) return NotNow;
        var gifts = player.Hero.Of<ItemGifts>();
        var left = gifts.PatternId == item.value1 ? Realm.SecondsUntil(gifts.PatternEnd) : 0;
        int duration = Tables.patterns.First(pattern => pattern.patternId == item.value1).duration;
        (gifts.PatternId, gifts.PatternEnd) = (item.value1, Realm.In(left + duration));
        return new UsePatternScrollResponseBody { date = Today, patternId = gifts.PatternId, patternRemainingTime = Realm.SecondsUntil(gifts.PatternEnd) };
    }

    // --- What the client loads ---

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var gifts = player.Hero.Of<ItemGifts>();
        entry.elixirBuffs =
        [
            .. from elixir in gifts.Elixirs
               where elixir.Value > Realm.Now
               select new PDAccountHeroElixirBuff { itemId = elixir.Key, remainingTime = Realm.SecondsUntil(elixir.Value) },
        ];
        if (gifts.PatternEnd > Realm.Now) (entry.patternId, entry.patternRemainingTime) = (gifts.PatternId, Realm.SecondsUntil(gifts.PatternEnd));
    }
}
