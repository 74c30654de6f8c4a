namespace Zererizoz.Client;

public partial class LuckyBagEvent;
