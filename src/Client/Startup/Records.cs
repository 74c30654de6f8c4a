namespace Zererizoz.Client;

public partial class AccountHeroBlock;
public partial class User;
