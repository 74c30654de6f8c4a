namespace Zererizoz.Client;

// What the hero owns: each currency exists tradeable and bound to the account ("own").
public partial class Character
{
    public long Gold { get; set; }
    public long OwnGold { get; set; }
    public long WarehouseGold { get; set; }
    public long WarehouseOwnGold { get; set; }
    public long AccumulateGold { get; set; }
    public int Dia { get; set; }
    public int OwnDia { get; set; }
    public int TotalPurchasedDia { get; set; }
    public int TotalConsumedDia { get; set; }
    public int DailyAccumulateChargeDia { get; set; }
    public int ContinuationChargeDayCount { get; set; }
    public DateTime? LastChargeTime { get; set; }
    public long MagicPowder { get; set; }
    public long StarEssense { get; set; }
    public long Heart { get; set; }
    public long BeadPowder { get; set; }
    public int PickPoint { get; set; }
    public int VIPLevel { get; set; }
    public int VIPPoint { get; set; }
    public VIPLevel MyVIPLevel { get; set; }
    public AccountHeroVipPointEvent AccountHeroVipPointEvent { get; set; }
    public List<HeroDailyBenefitProduct> HeroDailyBenefitProductList { get; set; }
    public List<HeroDeduzPassEvent> HeroDeduzPassEventList { get; set; }
}
