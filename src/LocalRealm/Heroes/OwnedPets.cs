using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>The pets of a hero.</summary>
sealed class PetsOwned
{
    public List<PDAccountHeroPetEx> AtHome { get; init; } = [];

    /// <summary>The one that goes with him.</summary>
    public PDAccountHeroPetEx Companion { get; set; }
}

sealed class OwnedPets : Feature
{
    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        snapshot.petInventorySlots = [.. hero.Of<PetsOwned>().AtHome.Select(pet =>
        {
            var form = Alike<PDAccountHeroPetEx, WPDPetInventorySlot>.Of(pet);
            (form.accountHeroId, form.accountHeroPetId, form.slotNo) = (hero.Id, $"{pet.accountHeroPetId}", pet.inventorySlotNo);
            return form;
        })];
        if (hero.Companion is not { } companion) return;
        var worn = Alike<PDAccountHeroPetEx, WPDEquippedPet>.Of(companion);
        (worn.accountHeroId, worn.accountHeroPetId, worn.slotId) = (hero.Id, $"{companion.accountHeroPetId}", 1);
        snapshot.equippedPets = [worn];
    }
}

static class NewPets
{
    /// <summary>Gives a hero a pet of that kind.</summary>
    public static PDAccountHeroPetEx TakeInPet(this Hero hero, int petId)
    {
        var pets = hero.Of<PetsOwned>().AtHome;
        var pet = new PDAccountHeroPetEx
        {
            accountHeroPetId = Guid.NewGuid(), petId = petId, level = 1, owned = true, optMaxHP = 50, optAccuracy = 4,
            inventorySlotNo = Enumerable.Range(0, int.MaxValue).First(no => !pets.Exists(pet => pet.inventorySlotNo == no)),
        };
        pets.Add(pet);
        return pet;
    }

    extension(Hero hero)
    {
        /// <summary>The pet at the hero's side, or none.</summary>
        public PDAccountHeroPetEx Companion => hero.Of<PetsOwned>().Companion;

        /// <summary>Lets one of his pets go with a hero who has none at his side.</summary>
        public void SendOut(PDAccountHeroPetEx pet)
        {
            var pets = hero.Of<PetsOwned>();
            pets.AtHome.Remove(pet);
            (pets.Companion, hero.Self.activatedAccountHeroPetId) = (pet, $"{pet.accountHeroPetId}");
        }
    }
}
