namespace Zererizoz.Client;

public partial class AbnormalState;
public partial class AccountHeroSkill;
public partial class HeroSkill;
