using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>The pets of a hero.</summary>
[Saved("PetsOwned")]
sealed class PetsOwned
{
    public List<PDAccountHeroPetEx> AtHome { get; init; } = [];

    /// <summary>The one that goes with him.</summary>
    public PDAccountHeroPetEx Companion { get; set; }
}

/// <summary>A hero has one place for a pet, and the pet that he puts there goes with him.</summary>
sealed class OwnedPets : Feature
{
    const int NotNow = 101, OnlySlot = 1;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<EquipPetCommandBody, EquipPetResponseBody>(Equip);
        commands.Play<ParticipatePetCommandBody, ParticipatePetResponseBody>(Participate);
    }

    static Reply<EquipPetResponseBody> Equip(Player player, EquipPetCommandBody command)
    {
        var hero = player.Hero;
        if (hero.Companion != null || hero.Of<PetsOwned>().AtHome.Find(pet => pet.accountHeroPetId == command.accountHeroPetId) is not { } pet) return NotNow;
        hero.SendOut(pet);
        return new EquipPetResponseBody { placedPetSlotId = OnlySlot };
    }

    Reply<ParticipatePetResponseBody> Participate(Player player, ParticipatePetCommandBody command)
    {
        if (command.placedPetSlotId != OnlySlot || Realm.World.Find(player) is not { Place: { } place, Hero.Companion: { } pet } person) return NotNow;
        place.Announce(person, new SEBParticipatePetEventBody { accountHeroId = player.Hero.Id, petId = pet.petId }, knows: person);
        return new ParticipatePetResponseBody();
    }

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
        (worn.accountHeroId, worn.accountHeroPetId, worn.slotId) = (hero.Id, $"{companion.accountHeroPetId}", OnlySlot);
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
