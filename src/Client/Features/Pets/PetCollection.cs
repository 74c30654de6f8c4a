namespace Zererizoz.Client;

/// <summary>A set of pets; activated once, for items, it strengthens the hero for good.</summary>
public partial class PetCollection(WPDPetCollection row) : IRecord
{
    public int PetCollectionId { get; } = row.petCollectionId;
    public int RequiredItemId { get; } = row.requiredItemId; // what activating it takes
    public int RequiredItemCount { get; } = row.requiredItemCount;
    public int SortNo { get; } = row.sortNo;
    public bool IsActivate { get; set; } // by the selected hero
    public IEnumerable<PetCollectionEntry> Entries => Config.PetCollectionEntryList.Where(entry => entry.PetCollectionId == PetCollectionId);
    public IEnumerable<PetCollectionBuff> Buffs => Config.PetCollectionBuffList.Where(buff => buff.PetCollectionId == PetCollectionId);
    int IRecord.Id => PetCollectionId;

    /// <summary>Whether the hero has all of its pets. Of a kind that he has in the inventory, the equipped ones aren't looked at.</summary>
    public bool IsComplete => Entries.All(entry => entry.IsMetAtHome || entry.IsMet && !Entries.Any(other => other.PetId == entry.PetId && other.IsMetAtHome));
}

/// <summary>A pet that a collection asks for.</summary>
public partial class PetCollectionEntry(WPDPetCollectionEntry row)
{
    public int PetCollectionId { get; } = row.petCollectionId;
    public int PetId { get; } = row.petId;
    public int RequiredPetLevel { get; } = row.requiredPetLevel;
    public bool IsMetAtHome => Hero.PetInventorySlotList.Exists(slot => Fits(slot.HeroPet));
    public bool IsMet => IsMetAtHome || Hero.EquippedPetList.Exists(place => Fits(place.HeroPet));

    bool Fits(HeroPet pet) => pet.PetId == PetId && pet.Level >= RequiredPetLevel;
}

public partial class PetCollectionBuff(WPDPetCollectionBuff row)
{
    public int PetCollectionId { get; } = row.petCollectionId;
    public int AttrId { get; } = row.attrId;
    public float Value { get; } = row.value;
}
