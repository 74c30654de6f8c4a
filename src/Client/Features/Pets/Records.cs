namespace Zererizoz.Client;

public partial class BeadInventorySlot;
public partial class BeadSocket;
public partial class PickPetAvailableProduct;
