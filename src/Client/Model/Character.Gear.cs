namespace Zererizoz.Client;

// What the hero wears and could wear.
public partial class Character
{
    public List<EquippedHeroGear> EquippedHeroGearList { get; set; } = [];

    public HeroGear GetEquippedHeroGear(int slotId) => EquippedHeroGearList.Find(static worn => worn.SlotId, slotId)?.HeroGear;

    public HeroGear GetEquippedHeroGear(string accountHeroGearId) =>
        EquippedHeroGearList.Find(static worn => worn.HeroGear.AccountHeroGearId, accountHeroGearId)?.HeroGear;

    /// <summary>The hero meets what the gear asks for, whatever class it is made for.</summary>
    public bool IsEquipped(HeroGear gear) => TotalLevel >= gear.RequiredHeroLevel && (OfHero + ofGear).Suffice(gear);

    /// <summary>The hero could put the gear on. What it would replace doesn't help, nor does the gear itself.</summary>
    public bool IsWearable(HeroGear gear) =>
        gear.IsFor(this) && TotalLevel >= gear.RequiredHeroLevel && (OfHero + SumOf(EquippedHeroGearList, withoutSlot: GetSlotFor(gear))).Suffice(gear);

    /// <summary>Of the two slots for earrings and for rings a free one, or else the one with the worse piece.</summary>
    public int GetSlotFor(HeroGear gear)
    {
        int slot = gear.EquippedSlotId;
        if (slot is not ((int)EnGearSlot.EarringL or (int)EnGearSlot.RingL) || GetEquippedHeroGear(slot) is not { } left) return slot;
        return GetEquippedHeroGear(slot + 1) is not { } right || left.BattlePoint > right.BattlePoint ? slot + 1 : slot;
    }
}
