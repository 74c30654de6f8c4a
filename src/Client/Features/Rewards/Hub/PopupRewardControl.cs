namespace Zererizoz.Client;

/// <summary>The tabs of the reward hub, by the numbers of their toggles.</summary>
public static class RewardTab
{
    public const int Charges = 0, Cards = 1, Activity = 2, Levels = 3, Streak = 4, LoginDays = 5, PlayTime = 6, DiamondCard = 7, Sharing = 8, Count = 9;
}

/// <summary>The first four are in the order of the charge tab's pages.</summary>
public enum RewardClaim
{
    ContinuationCharge, DailyCharge, AccumulateCharge, AccumulateConsume, Day30, DailyActive, HeroLevel, ContinuationLogin, AccumulateLogin, DailyAccess,
    Day30Dia, Day180,
}

/// <summary>A tab of the reward hub, or a page of one. It draws all from the records, whenever it is shown and after every reply.</summary>
public abstract partial class RewardPage : Behaviour
{
    protected PopupRewardControl Hub => Object.GetInParents<PopupRewardControl>();

    public abstract void Fill();
}

/// <summary>The window in which rewards are fetched, a tab for each track.</summary>
public sealed partial class PopupRewardControl : Behaviour
{
    [Child("PopupBackground/Toggles")] Tabs tabs;

    readonly List<RoulettePage> roulettes = [];
    int shownTab;

    /// <summary>Null until the hub has been filled.</summary>
    RewardPage shown;

    protected override void Wake()
    {
        int[] order = Config.ServiceCode == EnServiceCode.JP ? [2, 3, 4, 5, 6, 8, 0, 1, 7] : [0, 1, 7, 2, 3, 4, 5, 6, 8];
        foreach (int tab in order) tabs[tab].Object.MoveLast();
        for (int tab = 0; tab < RewardTab.Count; tab++)
            tabs.Page<RewardPage>(tab, "gui_reward", $"Display{tab}", made: Adopt, shown: page => shown = page);
        tabs.Changed.On(this, tab =>
        {
            shownTab = tab;
            UpdateDisplay();
        });
        tabs.Object.Active = false; // the products decide which there are
    }

    void Adopt(RewardPage page)
    {
        if (page is RoulettePage roulette) roulettes.Add(roulette);
    }

    public void SetToggleIndex(int tab) => shownTab = tab;

    /// <summary>The list of products has come. It may do so several times.</summary>
    public void Init()
    {
        tabs.Object.Active = true;
        tabs[RewardTab.DiamondCard].Object.Active = CardPage.IsOffered(PurchaseProduct.DiamondCard, Config.Day30DiaRewardEvent);
        tabs[RewardTab.Sharing].Object.Active = Config.SystemSettingList.GetValueOrDefault("SharingEventYn") == "Y" && SharingPage.IsOn;
        tabs.Show(shownTab);
    }

    /// <summary>A reward was received, something was bought, or the day has changed. Hidden tabs follow when they are shown.</summary>
    public void UpdateDisplay()
    {
        if (shown == null) return;
        shown.Fill();
        MarkTabs();
    }

    void MarkTabs()
    {
        tabs.SetNotice(RewardTab.Charges, ChargeTrack.All().Any(track => track.IsDue));
        tabs.SetNotice(RewardTab.Cards, RewardsDue.Cards);
        tabs.SetNotice(RewardTab.DiamondCard, Config.Day30DiaRewardEvent.IsDueOn(RewardsDue.Today));
        tabs.SetNotice(RewardTab.Activity, RewardsDue.Activity);
        tabs.SetNotice(RewardTab.Levels, RewardsDue.Level);
        tabs.SetNotice(RewardTab.Streak, RewardsDue.Streak);
        tabs.SetNotice(RewardTab.LoginDays, RewardsDue.LoginDays);
        tabs.SetNotice(RewardTab.PlayTime, RewardsDue.PlayTime);
    }

    public void ActiveNoticeMark(int tab) => tabs.SetNotice(tab, true);

    /// <summary>Every claim button comes here.</summary>
    /// <param name="rewardNo">the step's number, the card's day, the login days or the minutes, where the kind has one.</param>
    public static void OnGetRewardItems(RewardClaim kind, int rewardNo = -1)
    {
        (Action<int> Send, string Line) claim = kind switch
        {
            RewardClaim.ContinuationCharge => (Requests.SendContinuationChargeRewardReceive, "연속 충전 보상 지급"),
            RewardClaim.DailyCharge => (Requests.SendDailyChargeRewardReceive, "매일 충전 보상 지급"),
            RewardClaim.AccumulateCharge => (Requests.SendAccumulateChargeRewardReceive, "누적 충전 보상 지급"),
            RewardClaim.AccumulateConsume => (Requests.SendAccumulateConsumeRewardReceive, "누적 소비량 보상 지급"),
            RewardClaim.Day30 => (_ => Requests.SendDay30RewardReceive(), "30플러스 카드 보상 지급"),
            RewardClaim.DailyActive => (Ui.SendDailyActiveGetReward, "일일 활약도 보상 지급"),
            RewardClaim.HeroLevel => (Ui.SendHeroLevelGetReward, "레벨 보상 지급"),
            RewardClaim.ContinuationLogin => (_ => Ui.SendContinuationLoginGetReward(), "연속 로그인 보상 지급"),
            RewardClaim.AccumulateLogin => (Ui.SendAccumulateLoginGetReward, "누적 로그인 보상 지급"),
            RewardClaim.DailyAccess => (Ui.SendDailyAccessGetReward, "매일 접속 로그인 보상 지급"),
            RewardClaim.Day30Dia => (Requests.SendDay30DiaRewardReceive, null),
            RewardClaim.Day180 => (_ => Requests.SendDay180RewardReceive(), "180일 패키지 보상 지급"),
            _ => throw new ArgumentOutOfRangeException(nameof(kind)),
        };
        if (claim.Line != null) Log.Info(claim.Line);
        claim.Send(rewardNo);
    }

    public static void DisplayChargeDia()
    {
        Ui.OnCloseRewardPopup();
        Ui.OpenLuxuryMarketPopup(PopupLuxuryShopControl.Charge);
    }

    // --- The roulettes ---

    /// <returns>false if the claim came from a hub that has been closed since: its reels aren't there.</returns>
    public bool Spin<TPage>(ReelPrize[] won) where TPage : RoulettePage
    {
        var roulette = tabs.Made<TPage>();
        if (roulette != null) roulette.Spin(won);
        UpdateDisplay();
        return roulette != null;
    }

    /// <summary>Roulettes spin on behind other tabs.</summary>
    protected override void Frame()
    {
        foreach (var roulette in roulettes) roulette.Turn();
    }

    public void InterruptRoulettes()
    {
        foreach (var roulette in roulettes) roulette.Interrupt();
    }

    // --- Called by name only ---

    public static void SendContinuationChargeRewardReceive(int entryID) => Requests.SendContinuationChargeRewardReceive(entryID);
    public static void SendDailyChargeRewardReceive(int entryID) => Requests.SendDailyChargeRewardReceive(entryID);
    public static void SendAccumulateChargeRewardReceive(int entryID) => Requests.SendAccumulateChargeRewardReceive(entryID);
    public static void SendAccumulateConsumeRewardReceive(int entryID) => Requests.SendAccumulateConsumeRewardReceive(entryID);
}
