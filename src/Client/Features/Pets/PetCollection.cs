namespace Zererizoz.Client;

/// <summary>A set of pets; activated once, for items, it strengthens the hero for good.</summary>
public partial class PetCollection(WPDPetCollection row) : IRecord
{
    public int PetCollectionId { get; } = row.petCollectionId;
    public int RequiredItemId { get; } = row.requiredItemId; // what activating it takes
    public int RequiredItemCount { get; } = row.requiredItemCount;
    public int SortNo { get; } = row.sortNo;
    public bool IsActivate { get; set; } // by the selected hero
    int IRecord.Id => PetCollectionId;
}

/// <summary>A pet that a collection asks for.</summary>
public partial class PetCollectionEntry(WPDPetCollectionEntry row)
{
    public int PetCollectionId { get; } = row.petCollectionId;
    public int PetId { get; } = row.petId;
    public int RequiredPetLevel { get; } = row.requiredPetLevel;
}

public partial class PetCollectionBuff(WPDPetCollectionBuff row)
{
    public int PetCollectionId { get; } = row.petCollectionId;
    public int AttrId { get; } = row.attrId;
    public float Value { get; } = row.value;
}
