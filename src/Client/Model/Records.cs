namespace Zererizoz.Client;

public partial class MoneyBuff;
