namespace Zererizoz.Client;

/// <summary>Where gear is worn. The twelfth slot has no name.</summary>
public enum EnGearSlot { Necklace = 1, EarringL, EarringR, RingL, RingR, Weapon, Shield, Helmet, Suit, Gauntlet, Boots }

/// <summary>A piece of gear that a hero owns, or one that is shown.</summary>
public partial class HeroGear : CItem
{
    public string AccountHeroGearId { get; set; }

    public int GearId
    {
        get;
        set => (field, Gear) = (value, Config.GearList.Find(value));
    }

    public Gear Gear { get; private set; }
}

/// <summary>A piece of gear that the hero wears.</summary>
public partial class EquippedHeroGear
{
    public int SlotId { get; set; }
    public HeroGear HeroGear { get; set; }
    public bool bChecked { get; set; } // counts for the hero's values, as last computed
}

public partial class HeroGearSocket(int socketNo, int itemId)
{
    public int SocketNo { get; set; } = socketNo;
    public int ItemId { get; set; } = itemId; // below 1: empty
    public Item Item { get; set; } = itemId < 1 ? null : Config.ItemList.Find(itemId);
}
