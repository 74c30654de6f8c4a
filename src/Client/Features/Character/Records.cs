namespace Zererizoz.Client;

public partial class Constellation;
