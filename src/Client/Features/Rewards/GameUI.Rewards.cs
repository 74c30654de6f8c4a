/*
 * Opens the reward window and carries claims to the server and back. Claims for playing are sent
 * only if the inventory has room. Their replies come back through the Update methods: plain
 * rewards through AfterClaim, roulette prizes (login streak and play time) through ShowWon. The
 * player may have closed the window in the meantime, so both paths handle a null RewardPopup.
 * Whatever the reply, the HUD's marks are worked out again by RewardMarks.
 */
namespace Zererizoz.Client;

// The reward hub: its claims on their way out, and the replies on their way back.
public sealed partial class GameUI
{
    internal static readonly Window<PopupRewardControl> RewardWindow = new("gui_reward", "PanelPopupReward", Popup.EventChargeBonus)
    {
        Asks = true, Closing = ui => ui.RewardPopup.InterruptRoulettes(),
    };

    public PopupRewardControl RewardPopup => Find(RewardWindow);

    /// <summary>The HUD's button leads to what it is marked for.</summary>
    public void OpenWaitingRewards()
    {
        // The track's number is used as the tab, so RewardTrack must keep the order of the
        // window's pages.
        if (RewardMarks.FirstWaiting is { } track) OpenRewardsPopup((int)track);
        else OpenRewardsPopup();
    }

    public void OpenRewardsPopup() => OpenRewardsPopup(Config.ServiceCode == EnServiceCode.JP ? RewardTab.Activity : RewardTab.Charges);

    /// <summary>The hub fills itself when the list of products has come.</summary>
    /// <param name="tab">one of <see cref="RewardTab"/>.</param>
    public void OpenRewardsPopup(int tab) => Open(RewardWindow, window =>
    {
        Log.Info("OpenRewardsPopup");
        window.SetToggleIndex(tab);
        // Added to the code already there: tab 2 ends two above it.
        PopupCode += tab;
        Requests.SendPurchaseProductList();
    });

    public void OnCloseRewardPopup() => OnClose(RewardWindow);

    public void OpenContinuationPopup()
    {
        if (RewardsDue.Streak) OpenRewardsPopup(RewardTab.Streak);
    }

    public void OpenDailyActiveResPopup(DailyActiveEntry subActive) =>
        GainBanners.ShowGainMessage(Config.LoadBundleAsset<Sprite>("gui_reward", "ico_reward_01"), Say("A20_TXT_033"), subActive.Purpose, seconds: 2);

    // --- For playing ---

    public void SendDailyActiveGetReward(int rewardNo)
    {
        if (HasRoomFor(Delivery.Of(Config.DailyActiveRewardList.Find(rewardNo)?.DailyActiveRewardItemList))) Requests.SendDailyActiveGetReward(rewardNo);
    }

    public void SendAccumulateLoginGetReward(int loginCount)
    {
        // A lookup gives an empty sequence for a missing key, so a reward without gear simply
        // counts 0 gears.
        var things = Config.AccumulateLoginRewardList.Find(loginCount)?.ThingsFor(Hero).ToLookup(thing => thing.IsGear);
        // If no reward is found for the login count, there is nothing to measure and the claim
        // goes out without a check for room.
        if (things == null || HasRoomFor(new() { Gears = things[true].Count(), Items = things[false].Select(thing => thing.ItemId) }))
            Requests.SendAccumulateLoginGetReward(loginCount);
    }

    public void SendHeroLevelGetReward(int rewardNo)
    {
        if (HasRoomFor(Delivery.Of(Config.HeroLevelRewardList.Find(rewardNo)?.HeroLevelRewardItemList))) Requests.SendHeroLevelGetReward(rewardNo);
    }

    public void SendContinuationLoginGetReward()
    {
        // Asks for one free slot per day of the streak: on day 5, five slots.
        if (Hero.UseableInventorySlotCount >= RewardsDue.StreakDay) Requests.SendContinuationLoginGetReward();
        else Tell("A20_TXT_081");
    }

    public void SendDailyAccessGetReward(int accessTime)
    {
        // Prizes with the same AccessTime form one stage, and a stage is undrawn while none of its
        // prizes has been received. With stages at 10, 20 and 30 and the first drawn, two free
        // slots are needed, whichever stage is claimed. Prizes at time 0 are left out.
        int undrawn = Config.DailyAccessRewardList.Where(prize => prize.AccessTime != 0).GroupBy(prize => prize.AccessTime)
            .Count(stage => stage.All(prize => prize.ReceivedRewardNo == 0));
        if (Hero.UseableInventorySlotCount >= undrawn) Requests.SendDailyAccessGetReard(accessTime);
        else Tell("A20_TXT_081");
    }

    public void UpdateDailyActiveGetReward() => AfterClaim(RewardMarks.NoticeActiveReward);
    public void UpdateAccumulateLoginGetReward() => AfterClaim(RewardMarks.NoticeLoginReward);
    public void UpdateHeroLevelGetReward() => AfterClaim(RewardMarks.NoticeLevelReward);

    public void UpdateContinuationLoginGetReward(int[] rewardNos)
    {
        // The hub's reels may still be turning when the mark is renewed: ShowWon only starts them.
        ShowWon<StreakPage>([.. StreakPage.Won(rewardNos)]);
        RewardMarks.NoticeLoginReward();
    }

    public void UpdateDailyAccessGetReward(int[] rewardNos)
    {
        ShowWon<PlayTimePage>([.. PlayTimePage.Won(rewardNos)]);
        RewardMarks.NoticeDailyAccessReward();
    }

    /// <summary>The reels show what the hero has won. Who has closed the hub since is told at once.</summary>
    void ShowWon<TPage>(ReelPrize[] won) where TPage : RoulettePage
    {
        // While the reels spin, nothing is announced or offered here, which would give the result
        // away; FinishedRullet offers the items. If the hub is closed or Spin returns false, the
        // prizes are told below.
        if (RewardPopup != null && RewardPopup.Spin<TPage>(won)) return;
        foreach (var prize in won) RoulettePage.Announce(prize);
        OfferNewItems();
    }

    void AfterClaim(Action markHud)
    {
        // Comes before the null test, because the HUD has to be right even when the hub is closed.
        markHud();
        if (RewardPopup == null) return;
        RewardPopup.UpdateDisplay();
        OfferNewItems();
    }

    // --- For charging and spending ---

    /// <summary>A step of a charge track, or a day of a card, has been received.</summary>
    public void ReceivePaidReward() => AfterClaim(RewardMarks.CheckEventNotice);

    public void SendDailyBenefitProductPurchase(int productId)
    {
        void Buy() => Requests.SendDailyBenefitProductPurchase(productId);
        // Only a price in TotalDia that takes tradeable stock is checked and confirmed. Any other
        // price goes straight to Buy, and so does a product that isn't found.
        if (Config.DailyBenefitProductList.Find(productId)?.Cost is not { Money: Money.TotalDia, TakesTradeable: true } cost) Buy();
        else if (cost.IsAffordable) Confirm(Say("A42_TXT_007"), Say("A18_BTN_014"), Say("A18_BTN_015"), Buy, null);
        else Tell("A05_TXT_220");
    }

    // --- For inviting ---

    public void FirebaseDynamicLink(SharingEvent sharing)
    {
        // Content type 1 is sent as it stands, type 2 is a text key to look up, and other types
        // send an empty text. Settings that are missing become empty as well.
        var share = new FirebaseDynamicLinkNACommand
        {
            EventId = sharing.EventId, GameServerId = Config.SelectedServerId, AccountHeroId = Hero.MyAccountHero.AccountHeroId,
            Content = sharing.ContentType switch { 1 => sharing.Content, 2 => Say(sharing.Content), _ => "" },
            AppStoreId = Config.SystemSettingList.GetValueOrDefault("appStoreId", ""), AuthUrl = Config.SystemSettingList.GetValueOrDefault("authUrl", ""),
        };
        share.Run(() =>
        {
            // The response is read only if TellFailure reports nothing. The key counts by being
            // there, whatever its value, and has to keep this spelling.
            if (!TellFailure(share) && share.Response.Content.ContainsKey("isTextCapy")) Tell("A35_TXT_901");
        });
    }

    // --- Reward marks ---

    public RewardMarks RewardMarks { get; } = new();

    // --- Called by name only ---

    public void FinishedRullet() => OfferNewItems();
    public void ResponseDailyBenefitProductPurchase() => UpdateRewardPopup();
    public void EventDailyBenefitProductRewarded() => UpdateRewardPopup();
    public void InitRewardDisplay() => UpdateRewardPopup();
    public void NoticeActiveReward() => RewardMarks.NoticeActiveReward();

    /// <summary>The windows that greet who signs in.</summary>
    public IEnumerator<Wait> StartOpenContinuationPopup()
    {
        yield return Wait.Frame;
        UICamera1.Enabled = true;
        // Opens the hub only if a streak reward is due; the package window is asked for in either
        // case, after it.
        OpenContinuationPopup();
        OpenPackagePopup();
    }

    public void CloseRewardPopup() => Close(RewardWindow);
}
