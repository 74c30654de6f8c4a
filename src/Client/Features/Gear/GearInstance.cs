namespace Zererizoz.Client;

/// <summary>A ready-made piece of gear that a quest hands out.</summary>
public partial class GearInstance(
    int gearInstanceId, int grade, bool owned, int enchantLevel, int elemental, int elementalLevel, int socketCount)
{
    public int GearInstanceId { get; } = gearInstanceId;
    public int Grade { get; } = grade;
    public bool Owned { get; } = owned;
    public int EnchantLevel { get; } = enchantLevel;
    public int Elemental { get; } = elemental;
    public int ElementalLevel { get; } = elementalLevel;
    public int SocketCount { get; } = socketCount;
    public int RewardId { get; set; }
    public List<GearInstanceAttr> GearInstanceAttrList = [];
}

public partial class GearInstanceAttr(int type, int attrId, float value)
{
    public int Type { get; } = type; // 1 base attribute, 2 option, 3 blessing
    public int AttrId { get; } = attrId;

    /// <summary>Blessings have numbers of their own, of which the fifth is the critical hit.</summary>
    public int Attribute => (Type, AttrId) is (GearValue.Blessing, 5) ? AttributeId.Critical : AttrId;

    public float Value { get; } = value;
}
