using static Zererizoz.Client.CellFills;

namespace Zererizoz.Client;

/// <summary>One of the four tracks for buying and spending diamonds, with how far the hero is.</summary>
/// <param name="GoalKey">of the text that says what a step needs.</param>
sealed record ChargeTrack(RewardClaim Kind, int Progress, IEnumerable<(RewardStep Step, int Needs)> Steps, string GoalKey, params string[] BannerKeys)
{
    public static ChargeTrack[] All() =>
    [
        new(RewardClaim.ContinuationCharge, Hero.ContinuationChargeDayCount,
            Config.ContinuationChargeEntryList.Select(step => ((RewardStep)step, step.DayCount)), "A20_TXT_086", "A20_TXT_084", "A20_TXT_085"),
        new(RewardClaim.DailyCharge, Hero.DailyAccumulateChargeDia,
            Config.DailyChargeEntryList.Select(step => ((RewardStep)step, step.ChargeDia)), "A20_TXT_012", "A20_TXT_010", "A20_TXT_011"),
        new(RewardClaim.AccumulateCharge, Hero.TotalPurchasedDia,
            Config.AccumulateChargeEntryList.Select(step => ((RewardStep)step, step.ChargeDia)), "A20_TXT_016", "A20_TXT_014", "A20_TXT_015"),
        new(RewardClaim.AccumulateConsume, Hero.TotalConsumedDia,
            Config.AccumulateConsumeEntryList.Select(step => ((RewardStep)step, step.ConsumeDia)), "A20_TXT_020", "A20_TXT_018", "A20_TXT_019"),
    ];

    /// <summary>Days in a row are claimed only on a day with a purchase.</summary>
    public bool IsOpen => Kind != RewardClaim.ContinuationCharge || RewardsDue.HasChargedToday;

    public bool IsDue => IsOpen && Steps.Any(step => step.Needs <= Progress && !step.Step.IsRewarded);
}

public sealed partial class ChargeRewardPage : RewardPage
{
    const int MostItems = 5;

    [Child("ToggleTop")] Tabs tracks;
    [Child("ToggleTop/Toggle0/Text")] Text aboutRow;
    [Child("ToggleTop/Toggle1/Text")] Text aboutToday;
    [Child("ToggleTop/Toggle2/ImageDia/Text")] Text charged;
    [Child("ToggleTop/Toggle3/ImageDia/Text")] Text spent;
    [Child("ImageBanner/TextBannerTitle0")] Text headline;
    [Child("ImageBanner/TextBannerTitle1")] Text subline;
    [Child("ImageItems/Scroll View")] Rows steps;

    protected override void Wake()
    {
        aboutRow.Content = $"{Say("A20_TXT_082")}\n{Say("A20_TXT_083")}";
        aboutToday.Content = $"{Say("A20_TXT_002")}\n{Say("A20_TXT_003")}\n{Say("A20_TXT_004")}";
        tracks.Changed.On(this, _ =>
        {
            Fill();
            steps.ScrollToTop();
        });
        tracks.Show(0);
    }

    public override void Fill()
    {
        var all = ChargeTrack.All();
        foreach (var (number, each) in all.Index()) tracks.SetNotice(number, each.IsDue);
        (charged.Content, spent.Content) = ($"{Hero.TotalPurchasedDia:n0}", $"{Hero.TotalConsumedDia:n0}");
        var track = all[tracks.Current];
        (headline.Content, subline.Content) = (Say(track.BannerKeys[0]), Say(track.BannerKeys[1]));
        steps.Show(track.Steps, (StepRow row, (RewardStep Step, int Needs) step) => Fill(row, track, step.Step, step.Needs));
    }

    static void Fill(StepRow row, ChargeTrack track, RewardStep step, int needs)
    {
        row.Show(Say(track.GoalKey, $"{needs:n0}"), Items(step.RewardList.Take(MostItems), areBound: true, areValued: true));
        int days = track.Progress, last = track.Steps.Count();
        if (!track.IsOpen) row.OfferCharge(isShown: needs >= Math.Min(days, last), isOpen: needs == Math.Min(days + 1, last));
        else if (track.Progress < needs) row.OfferCharge(isShown: true, isOpen: track.Kind != RewardClaim.ContinuationCharge);
        else row.Offer(isReached: true, step.IsRewarded, Say("A20_BTN_014"), track.Kind, step.EntryId);
    }
}
