namespace Zererizoz.Client;

public partial class PickPetAvailableProduct;
