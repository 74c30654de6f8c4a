namespace Zererizoz.Client;

public sealed partial class PopupLuxuryShopControl : Behaviour;
