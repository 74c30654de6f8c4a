namespace Zererizoz.Client;

// The server's base values; totals are computed from them.
public partial class Character
{
    public int Strength { get; set; }
    public int Stamina { get; set; }
    public int Agility { get; set; }
    public int Intelligence { get; set; }
    public int MaxHp { get; set; }
    public int MaxMp { get; set; }
    public int HpRecovery { get; set; }
    public int MpRecovery { get; set; }
    public int PhysicalOffense { get; set; }
    public int MagicalOffense { get; set; }
    public int PhysicalDefense { get; set; }
    public int MagicalDefense { get; set; }
    public int Accuracy { get; set; }
    public int Dodge { get; set; }
    public int Critical { get; set; }
    public int Block { get; set; }
    public float AttackSpeed { get; set; }
    public float MoveSpeed { get; set; }
    public int StatStrength { get; set; }
    public int StatStamina { get; set; }
    public int StatAgility { get; set; }
    public int StatIntelligence { get; set; }
    public int StatPoint { get; set; }
    public bool StatAutoDistribution { get; set; }
}
