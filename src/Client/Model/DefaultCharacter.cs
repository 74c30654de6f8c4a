namespace Zererizoz.Client;

/// <summary>A hero class.</summary>
public partial class DefaultCharacter(WPDHero row) : IRecord
{
    public int CharacterId { get; } = row.heroId; // 1 to 4 base classes, above them advanced ones
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public string Description { get; } = Config.Dic[row.descriptionKey];
    public string DescriptionKey { get; } = row.descriptionKey;
    public float AttackRange { get; } = (float)row.attackRange;
    public float HitRange { get; } = (float)row.hitRange;
    // Weights of the recommended split of stat points.
    public int StatStrength { get; } = row.statStrength;
    public int StatAgility { get; } = row.statAgility;
    public int StatHealth { get; } = row.statStamina;
    public int StatIntelligence { get; } = row.statIntelligence;
    public int ParentHeroId { get; } = row.parentHeroId; // the base class of an advanced one
    public float ViewScale { get; } = (float)row.viewScale; // of its model
    public List<Face> FaceList { get; } = [];
    int IRecord.Id => CharacterId;
}

public partial class Face(WPDFace row)
{
    public int FaceId { get; } = row.faceId;
    public string Name { get; } = row.name;
    public string NameKey { get; } = row.nameKey;
}
