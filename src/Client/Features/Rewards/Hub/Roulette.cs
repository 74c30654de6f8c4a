using System.Numerics;

namespace Zererizoz.Client;

/// <param name="Stage">the day of the streak, or the minutes of play, to whose strip it belongs.</param>
public sealed record ReelPrize(int RewardNo, int Stage, int ItemId, int Count, bool IsDrawn);

/// <summary>One stage of a roulette: a strip of prizes behind a window that shows one of them.</summary>
public sealed partial class Reel : Behaviour, IWakesFirst
{
    const int Cells = 10, Gap = 3;

    [Child("ImageMask/ImageItems")] Rows strip;
    [Child("fx_r\u200Beward")] SceneObject glow;
    [Child("ImageNotInteractable")] SceneObject cover;
    [Child("ImageComplete")] SceneObject complete;
    [Child("TextPossible")] SceneObject possible;
    [Child("TextStage")] Text stage;
    [Child("ImageTimeGauge")] SceneObject gauge;
    [Child("ImageTimeGauge/Image")] Image gaugeFill;

    /// <summary>The prize that it is spinning to; null while it stands.</summary>
    public ReelPrize Aim { get; private set; }

    float Offset
    {
        get => strip.Object.Rectangle.AnchoredPosition.Y;
        set => strip.Object.Rectangle.AnchoredPosition = new Vector3(0, value, 0);
    }

    public void Show(string label, ReelPrize[] pool, bool isReached)
    {
        var drawn = Array.Find(pool, prize => prize.IsDrawn);
        Lay(drawn != null ? [drawn] : Round(pool));
        stage.Content = label;
        Mark(isReached, drawn != null);
    }

    /// <summary>How near a stage that isn't drawn is to being reached, from 0 to 1.</summary>
    public void ShowProgress(float share) => (gauge.Active, gaugeFill.FillAmount) = (!complete.Active, Math.Min(share, 1));

    void Mark(bool isReached, bool isDrawn) =>
        (cover.Active, possible.Active, complete.Active, glow.Active) = (!isReached && !isDrawn, isReached && !isDrawn, isDrawn, isDrawn);

    static ReelPrize[] Round(ReelPrize[] pool) => pool.Length == 0 ? [] : [.. Enumerable.Range(0, Cells).Select(cell => pool[cell % pool.Length])];

    void Lay(ReelPrize[] prizes)
    {
        strip.Show(prizes, (ThingCell cell, ReelPrize prize) => cell.ShowItem(prize.ItemId, prize.Count, isBound: true));
        Offset = 0;
    }

    /// <summary>Lays a whole strip anew, whatever it showed, with the prize as its last cell.</summary>
    public void Spin(ReelPrize[] pool, ReelPrize prize)
    {
        Lay([.. Round(pool)[..^1], Aim = prize]);
        Mark(isReached: true, isDrawn: false);
    }

    /// <summary>Eases out towards the last cell, like a spring without a swing that gets a small push in every frame.</summary>
    /// <returns>whether it has landed.</returns>
    public bool Turn()
    {
        float target = (strip[0].Rectangle.Height + Gap) * (Cells - 1), step = Clock.FrameLength * 80, x = 0.2f * step;
        float kept = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x), way = Math.Min(target - Offset, 1000);
        Offset = Math.Min(Offset + way - ((1 + x) * way - 0.1f * step) * kept, target);
        if (Offset >= (int)target - 0.1f) Aim = null;
        return Aim == null;
    }
}

/// <summary>A reel for each stage, and one button that has the server draw all that are reached.</summary>
public abstract partial class RoulettePage : RewardPage
{
    [Child("ImageDisplay/ImageItems")] Rows reels;
    [Child("ImageDisplay/ButtonGetReward")] Button claim;

    readonly List<Reel> spinning = [];

    protected abstract IEnumerable<ReelPrize> Prizes { get; }

    /// <summary>In rising order.</summary>
    protected abstract int[] Stages { get; }

    /// <summary>The highest stage that the hero has reached; 0 before the first.</summary>
    protected abstract int Reached { get; }

    /// <summary>The button can draw.</summary>
    protected abstract bool IsDue { get; }

    protected abstract RewardClaim Kind { get; }

    protected Reel this[int place] => reels[place].Get<Reel>();

    protected abstract string Label(int stage);

    ReelPrize[] Pool(int stage) => [.. Prizes.Where(prize => prize.Stage == stage)];

    public override void Fill()
    {
        claim.IsInteractable = IsDue && spinning.Count == 0;
        claim.Does(() => PopupRewardControl.OnGetRewardItems(Kind, Reached));
        reels.Show(Stages, (Reel reel, int stage) =>
        {
            if (reel.Aim == null) reel.Show(Label(stage), Pool(stage), stage <= Reached);
        });
    }

    /// <summary>Exactly the stages of what was won spin.</summary>
    public void Spin(IEnumerable<ReelPrize> won)
    {
        foreach (var prize in won)
        {
            if (Array.IndexOf(Stages, prize.Stage) is not (>= 0 and var place)) continue;
            this[place].Spin(Pool(prize.Stage), prize);
            if (!spinning.Contains(this[place])) spinning.Add(this[place]);
        }
        Ui.PlaySound("START_ROULETTE");
    }

    public void Turn()
    {
        if (spinning.Count == 0) return;
        foreach (var (reel, prize) in spinning.ConvertAll(reel => (reel, reel.Aim)))
        {
            if (!reel.Turn()) continue;
            spinning.Remove(reel);
            Announce(prize);
        }
        if (spinning.Count > 0) return;
        Hub.UpdateDisplay();
        Ui.OfferNewItems();
    }

    public static void Announce(ReelPrize prize)
    {
        if (Config.ItemList.Find(prize.ItemId) is { } item) Ui.Tell("A08_TXT_034", item.Name, prize.Count);
    }

    /// <summary>The prizes are the hero's already. Whoever closes the window while it spins hears of them at once.</summary>
    public void Interrupt()
    {
        if (spinning.Count == 0) return;
        foreach (var reel in spinning) Announce(reel.Aim);
        spinning.Clear();
        Ui.OfferNewItems();
    }
}

public sealed partial class StreakPage : RoulettePage
{
    [Child("ImageDisplay/TextTitle")] Text title;
    [Child("ImageDisplay/TextDescript")] Text description;

    static IEnumerable<ReelPrize> All =>
        Config.ContinuationLoginRewardItemList.Select(row => new ReelPrize(row.RewardNo, row.LoginCount, row.ItemId, row.Count, row.ReceivedRewardNo > 0));

    protected override IEnumerable<ReelPrize> Prizes => All;
    protected override int[] Stages { get; } = [1, 2, 3, 4, 5, 6, 7];
    protected override int Reached => RewardsDue.StreakDay;
    protected override bool IsDue => RewardsDue.Streak;
    protected override RewardClaim Kind => RewardClaim.ContinuationLogin;

    /// <param name="rewardNos">from the first day on.</param>
    public static IEnumerable<ReelPrize> Won(int[] rewardNos) =>
        rewardNos.SelectMany((number, place) => All.Where(prize => prize.Stage == place + 1 && prize.RewardNo == number).Take(1));

    protected override string Label(int stage) => Say("A20_TXT_042", stage);

    public override void Fill()
    {
        base.Fill();
        title.Content = Say("A20_TXT_038", Hero.ConLoginCount);
        description.Content = Say(IsDue ? "A20_TXT_043" : "A20_TXT_044", Hero.ConLoginCount);
    }
}

public sealed partial class PlayTimePage : RoulettePage
{
    [Child("ImageDisplay/TextTitle")] Text clock;

    int shownSecond, shownStage;

    static IEnumerable<ReelPrize> All =>
        Config.DailyAccessRewardList.Select(row => new ReelPrize(row.RewardNo, row.AccessTime, row.ItemId, row.Count, row.ReceivedRewardNo > 0));

    protected override IEnumerable<ReelPrize> Prizes => All;
    protected override int[] Stages => field ??= RewardsDue.PlayStages;
    protected override int Reached => RewardsDue.PlayStage;
    protected override bool IsDue => RewardsDue.PlayTime;
    protected override RewardClaim Kind => RewardClaim.DailyAccess;

    public static IEnumerable<ReelPrize> Won(int[] rewardNos) =>
        rewardNos.SelectMany(number => All.Where(prize => prize.RewardNo == number).Take(1));

    protected override string Label(int stage) => Say("A20_TXT_051", stage);

    public override void Fill()
    {
        base.Fill();
        shownStage = Reached;
        ShowTime();
    }

    protected override void Frame()
    {
        if ((int)Ui.GetPlayTime() == shownSecond) return;
        if (Reached != shownStage) Hub.UpdateDisplay();
        else ShowTime();
    }

    void ShowTime()
    {
        int seconds = shownSecond = (int)Ui.GetPlayTime();
        clock.Content = SayClock("A20_TXT_052", seconds);
        foreach (var (place, minutes) in Stages.Index()) this[place].ShowProgress(seconds / (minutes * 60f));
    }
}
