namespace Zererizoz.Client;

// HP, FP and the potions that refill them.
public partial class Character
{
    public int Hp { get; set; }
    public int HpBar { get; set; }
    public int Fp { get; set; }
    public float FpAutoRecoveryRemainintTime { get; set; }
    public DateTime HpUpdateTime { get; set; }
    public DateTime MpUpdateTime { get; set; }
    public int HpPotionAutoRate { get; set; }
    public int AutomaticHpPotionId { get; set; }
    public int ManualHpPotionId { get; set; }
    public bool SmallPotionPrefered { get; set; }
}
