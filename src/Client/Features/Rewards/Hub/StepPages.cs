/*
 * Fills the reward pages whose steps stand in a list: hero level, days of login and the day's
 * activity. Each page's Fill reads the configured steps and the hero's numbers, and gives each
 * step to a StepRow: Show lays out the goal and the things, then Offer sets the button or the
 * mark. A tap on the claim button goes to PopupRewardControl with the track and the number that
 * names the step. The level and activity pages also tie Fill to a number through Follow when they
 * wake.
 */
using static Zererizoz.Client.CellFills;

namespace Zererizoz.Client;

/// <summary>A step of a track: what it asks for, what it gives, and its button or its mark.</summary>
public sealed partial class StepRow : Behaviour, IWakesFirst
{
    [Child("TextGoal")] Text goal;
    [Child("Items")] Rows cells;
    [Child("ButtonGetItem")] Button claim;
    [Child("ButtonGetItem/Text")] Text caption;
    [Child("ButtonCharge")] Button charge;
    [Child("ImageComplete")] SceneObject complete;

    public void Show(string asksFor, IEnumerable<CellFill> things)
    {
        goal.Content = asksFor;
        cells.Show(things);
    }

    /// <summary>A step that isn't reached is locked, whatever else is said of it.</summary>
    public void Offer(bool isReached, bool isReceived, string buttonText, RewardClaim kind, int number)
    {
        // Both must hold. A step that is received but not reached, such as a task step whose
        // points have gone back to 0, shows a locked claim button and no mark. This goes first
        // because the claim button's visibility is read from it.
        complete.Active = isReached && isReceived;
        (claim.Object.Active, claim.IsInteractable, caption.Content, charge.Object.Active) = (!complete.Active, isReached, buttonText, false);
        // The handler holds this step's kind and number, so it has to be set on each Offer, or a
        // row that is shown for another step would claim the former one.
        claim.Does(() => PopupRewardControl.OnGetRewardItems(kind, number));
    }

    /// <summary>The way to the shop, in place of the claim.</summary>
    public void OfferCharge(bool isShown, bool isOpen)
    {
        (complete.Active, claim.Object.Active, charge.Object.Active, charge.IsInteractable) = (false, false, isShown, isOpen);
        // With isShown false the row has neither mark nor button, since the other two are switched
        // off in any case.
        charge.Does(PopupRewardControl.DisplayChargeDia);
    }
}

public sealed partial class LevelRewardPage : RewardPage
{
    [Child("ImageItems/Scroll View")] Rows steps;

    /// <summary>
    /// Fill compares each step with this same number, so a new level can unlock rows while the page
    /// is open.
    /// </summary>
    protected override void Wake() => this.Follow(() => Hero.TotalLevel, Fill);

    public override void Fill() => steps.Show(Config.HeroLevelRewardList, (StepRow row, HeroLevelReward step) =>
    {
        row.Show(Say("A20_TXT_037", step.HeroLevel),
        [
            Amount(Money.OwnGold, step.OwnGold), Amount(Money.MagicPowder, step.MagicPowder),
            .. Items(step.HeroLevelRewardItemList, areBound: true, areValued: true),
        ]);
        // The step's own level is enough: at total level 30 the step for 30 is open and the one
        // for 31 is locked.
        row.Offer(Hero.TotalLevel >= step.HeroLevel, step.ReceivedRewardNo != 0, Say("A20_BTN_022"), RewardClaim.HeroLevel, step.RewardNo);
    });
}

public sealed partial class LoginDaysPage : RewardPage
{
    [Child("ImageItems/Scroll View")] Rows steps;

    public override void Fill() => steps.Show(Config.AccumulateLoginRewardList, (StepRow row, AccumulateLoginReward step) =>
    {
        // What a step gives depends on the hero. Items use the common cell filler; gear has no
        // item id to show, so it gets a filler of its own that keeps hold of its thing.
        var things = step.ThingsFor(Hero).Select(thing =>
            thing.IsItem ? Item(thing.ItemId, thing.ItemCount, isBound: true, isValued: true) : cell => ShowGear(cell, thing));
        bool isReached = Hero.AccLoginCount >= step.LoginCount;
        row.Show(Say("A20_TXT_049", step.LoginCount), [Amount(Money.MagicPowder, step.MagicPowder), .. things]);
        // This track names a step by its login count, both in the receipt and in the claim, where
        // the other two pages use the reward number.
        row.Offer(isReached, step.ReceivedLoginCount != 0, Say(isReached ? "A20_BTN_026" : "A20_TXT_048"), RewardClaim.AccumulateLogin, step.LoginCount);
    });

    void ShowGear(ThingCell cell, AccumulateLoginRewardItem gear)
    {
        cell.ShowPicture(Pictures.Gear(gear.GearId), gear.GearGrade, isBound: true);
        // The gear for the card is made on the tap, not while the list is filled.
        cell.Tapped = () => InfoCard.Over(Hub.Object)
            .Show(HeroGear.Best(gear.GearId, gear.GearGrade), new() { IsPreview = true, HidesTier = true, Comparison = GearComparison.None });
    }
}

/// <summary>The day's tasks beside the steps that their points reach.</summary>
public sealed partial class ActivityPage : RewardPage
{
    [Child("ImageLeft/Scroll View")] Rows tasks;
    [Child("ImageRight/Scroll View")] Rows steps;
    [Child("ImageRight/Text")] Text total;

    protected override void Wake() => this.Follow(ProgressOfAll, Fill);

    /// <summary>
    /// Folds the progress of all tasks into one number to follow: 2, 0 and 5 give 7, and one more
    /// step in any of them gives 8.
    /// </summary>
    static int ProgressOfAll()
    {
        int sum = 0;
        foreach (var task in Config.DailyActiveEntryList) sum += task.Progress;
        return sum;
    }

    public override void Fill()
    {
        // Read once, so that the total and every step's lock agree. Two finished tasks of 10
        // points with a VIP bonus of 2 each make 24, which opens a step at 20 but not one at 25.
        int points = RewardsDue.ActivePoints;
        total.Content = Say("A20_TXT_029", points);
        tasks.Show(Config.DailyActiveEntryList, (ActivityRow row, DailyActiveEntry task) => row.Fill(task));
        steps.Show(Config.DailyActiveRewardList, (StepRow row, DailyActiveReward step) =>
        {
            // Serves twice: as the row's goal, and as the button's text until the step is reached.
            string needs = Say("A20_TXT_031", step.ActivePoint);
            bool isReached = points >= step.ActivePoint;
            row.Show(needs,
            [
                Amount(Money.OwnGold, step.OwnGold), Amount(Money.MagicPowder, step.MagicPowder), cell => ShowVipPoints(cell, step.VIPPoint),
                .. Items(step.DailyActiveRewardItemList, areBound: true, areValued: true),
            ]);
            row.Offer(isReached, step.ReceivedRewardNo != 0, isReached ? Say("A20_BTN_021") : needs, RewardClaim.DailyActive, step.RewardNo);
        });
    }

    /// <summary>
    /// VIP points are no item, so the cell gets a picture and a message on tap.
    /// </summary>
    void ShowVipPoints(ThingCell cell, int points)
    {
        cell.ShowPicture(Pictures.Common("menu_vip"), count: points);
        cell.Tapped = () => Ui.Tell("A20_TXT_VIP", points);
    }
}

public sealed partial class ActivityRow : Behaviour, IWakesFirst
{
    [Child("TextPurpose")] Text purpose;
    [Child("TextPoint")] Text points;
    [Child("TextProgress")] Text progress;

    public void Fill(DailyActiveEntry task)
    {
        bool isDone = task.Progress >= task.Goal;
        // Below VIP level 1 there is no bonus to show. Yellow is only for unfinished tasks, as a
        // finished one has its whole text dyed green, bonus included.
        string bonus = Hero.VIPLevel < 1 ? "" : isDone ? $"(+{RewardsDue.ActivityBonus})" : Dye.Yellow($"(+{RewardsDue.ActivityBonus})");
        purpose.Content = Dyed(task.Purpose);
        points.Content = Dyed($"{task.ActivePoint:n0}{bonus}");
        // Progress past the goal is capped: 7 of 5 reads 5/5.
        progress.Content = Dyed($"{Math.Min(task.Progress, task.Goal)}/{task.Goal}");

        string Dyed(string text) => isDone ? Dye.Green(text) : text;
    }
}
