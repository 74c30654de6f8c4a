namespace Zererizoz.Client;

public partial class BeadInventorySlot;
public partial class BeadLevel;
public partial class BeadMakeStep;
public partial class BeadSocket;
public partial class BeadSocketExtendRecipe;
public partial class EquippedPet;
public partial class Pet;
public partial class PetCollection;
public partial class PetCollectionBuff;
public partial class PetCollectionEntry;
public partial class PetEquippedSlotExtendRecipe;
public partial class PetInstance;
public partial class PetInventorySlot;
public partial class PetOptionAttr;
public partial class PetPhase;
public partial class PickPetAvailableProduct;
