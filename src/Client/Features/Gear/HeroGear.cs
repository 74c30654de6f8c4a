namespace Zererizoz.Client;

/// <summary>
/// A piece of gear that a hero owns, or one that is shown. What all pieces of its kind share is in <see cref="Gear"/>.
/// </summary>
public partial class HeroGear : CItem
{
    public string AccountHeroGearId { get; set; } // as text with small letters; null for pieces that are only shown

    public int GearId
    {
        get;
        set => (field, Gear) = (value, Config.GearList.Find(value));
    }

    /// <summary>Null if the game data doesn't know the kind. Such a piece has no values of its own.</summary>
    public Gear Gear { get; private set; }

    public int Grade { get; set; }
    public bool Owned { get; set; } // bound to the account
    public bool Identified { get; set; }
    public int EnchantLevel { get; set; }
    public int AwakeningLevel { get; set; } // ultimate gear has this in place of the enchant level
    public int AttrEnchantLevel { get; set; }
    public int ElementalId { get; set; }
    public int ElementalLevel { get; set; }
    public int SkillDegree { get; set; } // grows with a weapon's use
    public bool EquipRequirementIgnored { get; set; }
    public int SocketCount { get; set; } // with the empty ones
    public List<HeroGearSocket> HeroGearSocketList { get; set; } = []; // the filled ones
    public List<HeroGearRune> HeroGearRuneList { get; set; } = [];

    public int EnchantAwakeningLevel => IsUltimate ? AwakeningLevel : EnchantLevel;
    bool IsUltimate => Gear is { IsUltimateGear: true };
}

/// <summary>A piece of gear that the hero wears.</summary>
public partial class EquippedHeroGear
{
    public int SlotId { get; set; }
    public HeroGear HeroGear { get; set; }
    public bool bChecked { get; set; } // is in the sum of stats that was added up last
}

public partial class HeroGearSocket(int socketNo, int itemId)
{
    public int SocketNo { get; set; } = socketNo;
    public int ItemId { get; set; } = itemId; // below 1: empty
    public Item Item { get; set; } = itemId < 1 ? null : Config.ItemList.Find(itemId);
}

public partial class HeroGearRune(string accountHeroGearId, int runeId, float value)
{
    public string AccountHeroGearId { get; set; } = accountHeroGearId; // the gear that it is set into
    public int RuneId { get; set; } = runeId;
    public float Value { get; set; } = value;
    public int AttrId { get; set; } = Config.GearRuneList.Find(runeId)?.AttrId ?? 0; // the attribute that it raises
}
