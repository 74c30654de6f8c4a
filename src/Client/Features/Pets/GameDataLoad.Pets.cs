namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadPets()
    {
        config.PetPhaseList = Build(data.petPhases, row => new PetPhase(row));
        config.PetList = Build(data.pets, row => new Pet(row));
        Attach(data.petLevels, row => row.petId, config.PetList, (pet, row) => pet.PetLevelList.Add(new(row)));
        if (!isForViewer) config.PetOptionAttrList = Build(data.petOptionAttrs, row => new PetOptionAttr(row));
    }

    void LoadBeads()
    {
        config.BeadLevelList = Build(data.beadLevels, row => new BeadLevel(row));
        config.BeadMakeStepList = Build(data.beadMakeSteps, row => new BeadMakeStep(row));
        config.BeadSocketExtendRecipeList = Build(data.beadSocketExtendRecipes, row => new BeadSocketExtendRecipe(row));
    }

    void LoadPetSlots() =>
        config.PetEquippedSlotExtendRecipeList = Build(data.petEquippedSlotExtendRecipes, row => new PetEquippedSlotExtendRecipe(row));

    void LoadPetCollections()
    {
        config.PetCollectionList = Build(data.petCollections, row => new PetCollection(row));
        config.PetCollectionEntryList = Build(data.petCollectionEntries, row => new PetCollectionEntry(row));
        config.PetCollectionBuffList = Build(data.petCollectionBuffs, row => new PetCollectionBuff(row));
    }
}
