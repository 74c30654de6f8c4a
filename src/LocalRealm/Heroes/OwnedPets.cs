using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>The pets of a hero.</summary>
sealed class PetsOwned
{
    public List<PDAccountHeroPetEx> All { get; init; } = [];
}

sealed class OwnedPets : Feature
{
    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot) => snapshot.petInventorySlots = [.. hero.Of<PetsOwned>().All.Select(pet =>
    {
        var form = Alike<PDAccountHeroPetEx, WPDPetInventorySlot>.Of(pet);
        (form.accountHeroId, form.accountHeroPetId, form.slotNo) = (hero.Id, $"{pet.accountHeroPetId}", pet.inventorySlotNo);
        return form;
    })];
}

static class NewPets
{
    /// <summary>Gives a hero a pet of that kind.</summary>
    public static PDAccountHeroPetEx TakeInPet(this Hero hero, int petId)
    {
        var pets = hero.Of<PetsOwned>().All;
        var pet = new PDAccountHeroPetEx
        {
            accountHeroPetId = Guid.NewGuid(), petId = petId, level = 1, owned = true, optMaxHP = 50, optAccuracy = 4,
            inventorySlotNo = Enumerable.Range(0, int.MaxValue).First(no => !pets.Exists(pet => pet.inventorySlotNo == no)),
        };
        pets.Add(pet);
        return pet;
    }
}
