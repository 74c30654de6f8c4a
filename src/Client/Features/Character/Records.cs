namespace Zererizoz.Client;

public partial class Constellation;
public partial class Tradition;
