namespace Zererizoz.Client;

public partial class HelpEntry;
