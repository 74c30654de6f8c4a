namespace Zererizoz.Client;

public partial class AccountHeroBlock;
