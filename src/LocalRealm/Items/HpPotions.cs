/*
 * Restores HP with potions, either when the player drinks one from a slot he names or when a blow
 * brings the hero below his chosen rate. Both ways end in Heal, but each has its own waiting time
 * in PotionBelt. BestPotion picks the one for need, and Service looks every half second whether
 * that choice has changed, so that the client can be told. Describe gives the client its first
 * state on login and must note the potion in ToldPotionId, against which later looks compare.
 */
namespace Zererizoz.LocalRealm;

/// <summary>When a hero can drink again, and which potion he drinks.</summary>
[Saved("PotionBelt")]
sealed class PotionBelt
{
    /// <summary>
    /// The two deadlines don't touch each other: drinking by hand doesn't delay the potion in need,
    /// nor the other way round.
    /// </summary>
    public Deadline NextByHand { get; set; }
    public Deadline NextInNeed { get; set; }
    /// <summary>
    /// Only kept and sent back at login. Drink goes by the slot in the command, not by this.
    /// </summary>
    public int ManualPotionId { get; set; } = Items.SmallPotion;
    public bool IsAutomatic { get; set; } = true;
    public bool PrefersSmall { get; set; }

    /// <summary>The one for need that the hero's client knows of. It isn't saved.</summary>
    internal int ToldPotionId { get; set; }
}

sealed class HpPotions : Feature
{
    const int TooEarly = 101, Healthy = 102, NotNow = 103, RentalHasEnded = 104;

    readonly Pulse looks = new(0.5);

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<UseHPPotionCommandBody, UseHPPotionResponseBody>(Drink);
        commands.Play<HpPotionSettingCommandBody, HpPotionSettingResponseBody>((player, command) =>
        {
            player.Hero.Of<PotionBelt>().ManualPotionId = command.manualHpPotionId;
            return new HpPotionSettingResponseBody();
        });
        commands.Play<AutomaticUseHpPotionCommandBody, AutomaticUseHpPotionResponseBody>((player, command) =>
        {
            player.Hero.Of<PotionBelt>().IsAutomatic = command.isAutomaticUseHpPotion;
            return new AutomaticUseHpPotionResponseBody();
        });
        commands.Play<PotionAutoRateBattleSettingCommandBody, PotionAutoRateBattleSettingResponseBody>((player, command) =>
        {
            // At 0 no potion comes by itself, as no HP are below 0 percent; at 100 any loss is
            // enough.
            if (command.hpPotionAutoRate is < 0 or > 100) return NotNow;
            player.Hero.Self.hpPotionAutoRate = command.hpPotionAutoRate;
            return new PotionAutoRateBattleSettingResponseBody();
        });
        commands.Play<SmallPotionPreferenceBattleSettingCommandBody, SmallPotionPreferenceBattleSettingResponseBody>((player, command) =>
        {
            player.Hero.Of<PotionBelt>().PrefersSmall = command.smallPotionPrefered;
            // Told at once, without waiting for the next look.
            TellNextPotion(Realm.Data, player);
            return new SmallPotionPreferenceBattleSettingResponseBody();
        });
    }

    /// <summary>Potions come and go in many ways, and a new level opens better ones.</summary>
    public override void Service()
    {
        if (!looks.IsDue(Realm.World)) return;
        foreach (var player in Realm.Players)
            if (player.HasEntered) TellNextPotion(Realm.Data, player);
    }

    Reply<UseHPPotionResponseBody> Drink(Player player, UseHPPotionCommandBody command)
    {
        var (hero, belt) = (player.Hero, player.Hero.Of<PotionBelt>());
        int most = HeroValues.MaxHp(Realm.Data, hero);
        if (Realm.Now < belt.NextByHand) return TooEarly;
        // Also keeps Heal from being called with nothing to restore.
        if (hero.Self.hp >= most) return Healthy;
        var bag = new Bag(hero);
        if (bag.IsLocked(command.isExtraSlot)) return RentalHasEnded;
        var slot = bag[command.useItemInventorySlotNo, command.isExtraSlot];
        var potion = Realm.Data.ItemIn(slot);
        // Take stands last, so no potion is lost when the hero is dead, the item is no HP potion
        // or his level is too low. The waiting time starts only after it.
        if (hero.Self.hp <= 0 || potion?.itemType != ItemKind.HpPotion || !CanDrink(hero, potion) || !bag.Take(slot, 1)) return NotNow;
        belt.NextByHand = Realm.In(Rules.manualHpPotionCoolTime);
        int restored = Heal(Realm, player, potion, most);
        return new UseHPPotionResponseBody { hp = hero.Self.hp, restoredHP = restored };
    }

    /// <summary>The drinker hears of it in another message than those who see him.</summary>
    static int Heal(Realm realm, Player player, WPDItem potion, int most)
    {
        // Never beyond the maximum: at 900 of 1,000 HP a potion of 300 restores 100. Callers make
        // sure that HP are below the maximum, or the difference could be negative.
        int before = player.Hero.Self.hp, restored = Math.Min(potion.value1, most - before);
        player.Hero.Self.hp += restored;
        // A hero who stands in no place is healed all the same, only without the announcement.
        if (realm.World.Find(player) is { Place: { } place } person) place.Announce(person, person.Healed(restored), knows: person);
        return restored;
    }

    // --- In need ---

    /// <summary>To be told after every blow: a hero whose HP fall below the rate that his player chose gets a potion.</summary>
    public static void OnHurt(Realm realm, Player player)
    {
        var (hero, belt, config) = (player.Hero, player.Hero.Of<PotionBelt>(), realm.Data.Tables.gameConfig);
        int most = HeroValues.MaxHp(realm.Data, hero);
        // Compares without division, and as long so that large HP don't overflow. With 2,000 HP at
        // most and a rate of 30, 599 gets a potion (59,900 < 60,000) and 600 doesn't.
        if (!belt.IsAutomatic || realm.Now < belt.NextInNeed || hero.Self.hp <= 0 || hero.Self.hp * 100L >= (long)most * hero.Self.hpPotionAutoRate) return;
        // Without a potion no waiting time starts, so the next blow tries again.
        if (BestPotion(realm.Data, hero) is not { } potion) return;
        var bag = new Bag(hero);
        bag.Take(potion.itemId, 1);
        belt.NextInNeed = realm.In(config.automaticHpPotionCoolTime);
        int restored = Heal(realm, player, potion, most);
        // The first change in this fresh Bag is the slot that the potion came from.
        player.Send(new SEBHPPotionUsedEventBody { hp = hero.Self.hp, restoredHP = restored, changedInventorySlot = bag.Changes[0] });
    }

    /// <summary>For so many seconds none comes by itself. The player can still drink.</summary>
    public static void Withhold(Realm realm, Hero hero, double seconds)
    {
        var (belt, next) = (hero.Of<PotionBelt>(), realm.In(seconds));
        // Only ever lengthens the wait: if 8 seconds are left, withholding for 5 changes nothing.
        if (belt.NextInNeed < next.End) belt.NextInNeed = next;
    }

    static void TellNextPotion(GameData data, Player player)
    {
        // 0 stands for having no potion that he can drink.
        int next = BestPotion(data, player.Hero)?.itemId ?? 0;
        if (next == player.Hero.Of<PotionBelt>().ToldPotionId) return;
        player.Hero.Of<PotionBelt>().ToldPotionId = next;
        player.Send(new SEBAutoHpPotionChangeEventBody { hpPotionId = next, count = new Bag(player.Hero).CountOf(next) });
    }

    static bool CanDrink(Hero hero, WPDItem potion) => hero.TotalLevel >= potion.cs_requiredHeroLevel;

    /// <summary>
    /// The strongest by value1, or the weakest if he prefers small ones: negated, -100 is more than
    /// -300. MaxBy gives null when no potion is left.
    /// </summary>
    static WPDItem BestPotion(GameData data, Hero hero) => data.Tables.items
        .Where(item => item.itemType == ItemKind.HpPotion && CanDrink(hero, item) && new Bag(hero).CountOf(item.itemId) > 0)
        .MaxBy(item => hero.Of<PotionBelt>().PrefersSmall ? -item.value1 : item.value1);

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var belt = player.Hero.Of<PotionBelt>();
        (entry.manualHpPotionId, entry.isAutomaticUseHpPotion, entry.smallPotionPrefered) = (belt.ManualPotionId, belt.IsAutomatic, belt.PrefersSmall);
        // ToldPotionId isn't saved, so it is set here together with the entry; otherwise the next
        // look would send the same potion again.
        entry.automaticHpPotionId = belt.ToldPotionId = BestPotion(Realm.Data, player.Hero)?.itemId ?? 0;
    }
}
