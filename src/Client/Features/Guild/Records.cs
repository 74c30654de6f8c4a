namespace Zererizoz.Client;

public partial class Guild;
