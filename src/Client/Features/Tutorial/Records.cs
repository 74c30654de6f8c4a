namespace Zererizoz.Client;

public partial class MenuActivation;
