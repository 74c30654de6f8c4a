/*
 * Holds the hero's balances, diamond purchases and VIP standing. Most are plain values, but Dia
 * watches itself: a drop goes through CountSpending into the consumed total and the daily
 * activity, whoever assigns it. SetDia builds on that setter and reports a changed balance, while
 * UpdateChargeDia keeps the record of purchases and leaves the balance alone.
 */
namespace Zererizoz.Client;

// What the hero owns: each currency exists tradeable and bound to the account ("own").
public partial class Character
{
    public long Gold { get; set; }
    public long OwnGold { get; set; }
    public long TotalGold => Gold + OwnGold;
    public long WarehouseGold { get; set; }
    public long WarehouseOwnGold { get; set; }
    public long AccumulateGold { get; set; }

    /// <summary>What is spent of them is counted.</summary>
    public int Dia
    {
        get;
        set
        {
            // Has to come before the field changes, as the old balance is needed: from 500 to 420
            // counts 80. A rise counts nothing.
            if (value < field) CountSpending(field - value);
            field = value;
        }
    }

    /// <summary>
    /// Unlike Dia, a drop here isn't counted as spending.
    /// </summary>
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
    public bool IsVIPMaxLevel => VIPLevel == 12;
    public VIPLevel MyVIPLevel => Config.VIPLevelList.Find(VIPLevel);
    public int VIPPoint { get; set; }
    public AccountHeroVipPointEvent AccountHeroVipPointEvent { get; set; }
    public List<HeroDailyBenefitProduct> HeroDailyBenefitProductList { get; set; }
    public List<HeroDeduzPassEvent> HeroDeduzPassEventList { get; set; }

    /// <summary>Also lets the publisher know.</summary>
    public void SetDia(int dia)
    {
        // An unchanged balance isn't reported.
        if (dia == Dia) return;
        Dia = dia;
        Config.PlayerInfo(isQuestCompleted: false);
    }

    /// <summary>Counts a purchase of diamonds, and the days in a row with one.</summary>
    public void UpdateChargeDia(DateTime time, int dia)
    {
        DailyAccumulateChargeDia += dia;
        // Reads LastChargeTime before it is overwritten below. With a count of 3 from yesterday, a
        // purchase today makes 4, a second one today leaves 4, and one after a missed day starts
        // again at 1.
        ContinuationChargeDayCount = (time.Date - LastChargeTime?.Date)?.Days switch
        {
            null or 1 => ContinuationChargeDayCount + 1,
            0 => Math.Max(ContinuationChargeDayCount, 1),
            _ => 1,
        };
        LastChargeTime = time;
    }

    /// <summary>
    /// Called by the setter of Dia only when the balance falls, so the amount is above zero.
    /// </summary>
    void CountSpending(int dia)
    {
        TotalConsumedDia += dia;
        Config.CountDailyActivity(DailyActiveKind.SpendDiamonds, dia);
    }
}
