namespace Zererizoz.Client;

public partial class MoneyBuff;
public partial class Face;
