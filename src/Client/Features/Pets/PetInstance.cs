namespace Zererizoz.Client;

/// <summary>A ready-made pet, such as quests and offers give.</summary>
public partial class PetInstance(int petInstanceId, int level) : IRecord
{
    public int PetInstanceId { get; } = petInstanceId;
    public int Level { get; } = level;
    public List<PetInstanceAttr> PetInstanceAttrList { get; } = [];
    int IRecord.Id => PetInstanceId;
}

public partial class PetInstanceAttr(int petInstanceId, int attrId, float value)
{
    public int PetInstanceId { get; } = petInstanceId;
    public int AttrId { get; } = attrId;
    public float Value { get; } = value;
}
