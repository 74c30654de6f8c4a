namespace Zererizoz.Client;

public partial class Party;
