namespace Zererizoz.Client;

public partial class DropObject;
