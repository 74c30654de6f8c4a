namespace Zererizoz.Client;

/// <summary>A gear recommended to a class at a tier.</summary>
public partial class HeroSetGear(WPDHeroSetGear row)
{
    public int HeroId { get; } = row.heroId;
    public int Tier { get; } = row.tier;
    public int GearId { get; } = row.gearId;
    public int Grade { get; } = row.grade;
    public int EnchantLevel { get; } = row.enchantLevel;
}
