namespace Zererizoz.Client;

public sealed partial class PopupPackageControl : Behaviour;
