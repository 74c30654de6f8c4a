namespace Zererizoz.Client;

/// <summary>A costume that the hero owns.</summary>
public partial class HeroCostume(int costumeId, int level)
{
    public int CostumeId { get; set; } = costumeId;
    public int Level { get; set; } = level;
    public Costume Costume { get; set; } = Config.CostumeList.Find(costumeId);
    public CostumeLevel GetCostumeLevel(int level) => Costume?.CostumeLevelList.Find(static row => row.Level, level);
}
