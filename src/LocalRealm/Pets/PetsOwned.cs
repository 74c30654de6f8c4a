using System.Text.Json.Serialization;
using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>The pets of a hero.</summary>
[Saved("PetsOwned")]
sealed class PetsOwned
{
    /// <summary>The pet inventory.</summary>
    public List<PDAccountHeroPetEx> AtHome { get; init; } = [];

    /// <summary>One of these may go with him.</summary>
    public List<PDAccountHeroPetEx> Equipped { get; init; } = [];

    /// <summary>The slot of the one that goes with him; 0 for none.</summary>
    public int CompanionSlotId { get; set; }

    public List<int> CollectionIds { get; init; } = [];

    /// <summary>The first saves knew one slot, whose pet always went along.</summary>
    [JsonPropertyName("Companion")]
    public PDAccountHeroPetEx FirstCompanion { get; set; }

    public PDAccountHeroPetEx InSlot(int slotId)
    {
        foreach (var pet in Equipped)
            if (pet.equippedPetSlotId == slotId) return pet;
        return null;
    }
}

/// <summary>Pets come to a hero, and leave him.</summary>
static class NewPets
{
    /// <summary>A bound pet at level 1 that is nobody's yet. Its options are rolled within the ranges of its kind.</summary>
    /// <inheritdoc cref="Pets.RollOptions"/>
    public static PDAccountHeroPetEx Roll(int petId, Random luck)
    {
        var options = Pets.RollOptions(petId, luck);
        return new()
        {
            accountHeroPetId = Guid.NewGuid(), petId = petId, level = 1, owned = true,
            optMaxHP = options[MaxHp], optAccuracy = options[Accuracy], optDodge = options[Dodge], optAddDamage = options[AddDamage],
            optDamageReduction = options[DamageReduction], optHpPerHit = options[HpPerHit],
        };
    }

    extension(Hero hero)
    {
        /// <summary>The pet at the hero's side, or null.</summary>
        public PDAccountHeroPetEx Companion => hero.Of<PetsOwned>().InSlot(hero.Of<PetsOwned>().CompanionSlotId);

        public bool HasPets => hero.Of<PetsOwned>() is { AtHome.Count: > 0 } or { Equipped.Count: > 0 };

        /// <summary>How many more pets his inventory holds. Ask before giving him any.</summary>
        public int RoomForPets => Pets.InventorySlots - hero.Of<PetsOwned>().AtHome.Count;

        /// <summary>Gives him a new pet of that kind.</summary>
        /// <param name="luck">with null, the options are those that this kind always has as a gift.</param>
        public PDAccountHeroPetEx TakeInPet(int petId, Random luck = null) => hero.TakeInPet(Roll(petId, luck));

        /// <summary>Puts a pet into the first free slot of his inventory.</summary>
        public PDAccountHeroPetEx TakeInPet(PDAccountHeroPetEx pet)
        {
            var atHome = hero.Of<PetsOwned>().AtHome;
            (pet.inventorySlotNo, pet.equippedPetSlotId) = (atHome.Select(other => other.inventorySlotNo).FirstFree(), 0);
            atHome.Add(pet);
            return pet;
        }

        /// <summary>Moves a pet from his inventory into the first free slot.</summary>
        /// <returns>that slot.</returns>
        public int EquipPet(PDAccountHeroPetEx pet)
        {
            var pets = hero.Of<PetsOwned>();
            pet.equippedPetSlotId = pets.Equipped.Select(other => other.equippedPetSlotId).FirstFree(first: 1);
            pets.AtHome.Remove(pet);
            pets.Equipped.Add(pet);
            return pet.equippedPetSlotId;
        }

        /// <param name="slotId">of the pet that goes with him from now on; 0 for none.</param>
        public void GoWith(int slotId)
        {
            hero.Of<PetsOwned>().CompanionSlotId = slotId;
            hero.Self.activatedAccountHeroPetId = $"{hero.Companion?.accountHeroPetId}";
        }

        /// <summary>Equips a pet and lets it go with him.</summary>
        public void SendOut(PDAccountHeroPetEx pet) => hero.GoWith(hero.EquipPet(pet));
    }
}
