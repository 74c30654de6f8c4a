namespace Zererizoz.Client;

/// <summary>Something that lies in the scene to be picked up. Its type tells which of the fields count.</summary>
public sealed class DropObject(PDDropObject dropObject)
{
    public long id { get; } = dropObject.id;
    public int type { get; } = dropObject.type;
    public int ownerId { get; } = dropObject.ownerId; // a hero
    public int itemId { get; } = dropObject.itemId;
    public int gold { get; } = dropObject.gold;
    public int eq_gearId { get; } = dropObject.eq_gearId;
    public int eq_grade { get; } = dropObject.eq_grade;
}
