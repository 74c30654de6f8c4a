namespace Zererizoz.Client;

public partial class AchieveTrophy;
public partial class AchieveTrophyBuff;
public partial class ActivateAchieveTrophy;
public partial class ActivateFameTrophy;
public partial class FameTrophy;
public partial class FameTrophyBuff;
public partial class AccountHeroAchieveEntry { public int AchieveEntryId { get; set; } }
