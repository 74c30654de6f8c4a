namespace Zererizoz.Client;

public partial class SystemMessage;
