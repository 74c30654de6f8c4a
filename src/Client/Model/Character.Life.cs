namespace Zererizoz.Client;

// HP, FP and the potions that refill them.
public partial class Character
{
    public int Hp { get; set; }
    public int HpBar { get; set; } // as the HUD shows it
    public int Fp { get; set; }
    public int MaxFp => Config.TraditionList.Find(Tradition)?.MaxFP ?? 0;
    public float FpAutoRecoveryRemainintTime { get; set; }
    public int HpPotionAutoRate { get; set; }
    public int AutomaticHpPotionId { get; set; } = -1;
    public int ManualHpPotionId { get; set; } = -1;
    public bool SmallPotionPrefered { get; set; }
}
