namespace Zererizoz.Client;

// Levels, titles and trophies.
public partial class Character
{
    public int Level { get; set; }
    public int OldLevel { get; set; }
    public int Tradition { get; set; }
    public int TotalLevel => Level + Tradition * 100;
    public long Experience { get; set; }
    public int AchievePoint { get; set; }
    public int FamePoint { get; set; }
    public int AchieveId { get; set; }
    public int FameId { get; set; }
    public string AchieveTitleKey { get; set; }
    public string FameTitleKey { get; set; }
    public string AchieveTitle { get; set; }
    public string FameTitle { get; set; }
    public Achieve CurrentAchieve { get; set; }
    public Fame CurrentFame { get; set; }
    public List<ActivateTrophy> ActivateAchieveTrophy { get; set; }
    public List<ActivateTrophy> ActivateFameTrophy { get; set; }
    public int CompleteAchieveTrophyId { get; set; }
    public int CompleteFameTrophyId { get; set; }
    public int TotalEnchantCountAchieveTrophy { get; set; }
    public int TotalEnchantCountFameTrophy { get; set; }
}
