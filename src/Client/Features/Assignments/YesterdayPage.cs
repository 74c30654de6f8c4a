/*
 * Lists yesterday's unfinished tasks and sells the chosen ones back for gold or diamonds. Fill
 * rebuilds the list and both totals, and each tap on a card changes the choice and fills again. A
 * pay button fixes the offer and the task ids, has the dialog ask, and then BuyBack sends the
 * request. When the server has granted it, PopupAssignmentControl closes the dialog and refills
 * the page.
 */
namespace Zererizoz.Client;

/// <summary>What some of yesterday's tasks bring when they are bought back, and what they cost.</summary>
public sealed record BuyBackOffer(string Title, string PriceLabel, Cost Price, TaskReward[] Rewards);

/// <summary>The tasks that were left undone yesterday. The chosen ones are bought back: for gold at three quarters, for diamonds in full.</summary>
public sealed partial class YesterdayPage : Behaviour
{
    [Child("Display0/Scroll View")] Rows cards;
    [Child("Display1")] BuyBackSheet forGold;
    [Child("Display2")] BuyBackSheet forDia;
    [Child("Display1/Button")] Button payGold;
    [Child("Display2/Button")] Button payDia;

    readonly WindowPart<BuyBackDialog> question = new("gui_assignment", "PopupMessage");

    /// <summary>All tasks are chosen until the player says otherwise.</summary>
    readonly HashSet<TaskEntry> leftOut = [];

    /// <summary>They pay in items, and are listed only on demand.</summary>
    readonly HashSet<TaskEntry> withoutRewards = [];

    /// <summary>
    /// Replaced at each Fill. Chosen and the totals read it, so it must be set before they are
    /// used.
    /// </summary>
    List<TaskEntry> listed = [];

    /// <summary>
    /// The parent for the question dialog, given by PopupAssignmentControl when it sets up the tab.
    /// </summary>
    public SceneObject Dialogs { get; set; }

    /// <summary>
    /// Worked out at each use. A task in leftOut that is no longer listed has no effect.
    /// </summary>
    List<TaskEntry> Chosen => listed.FindAll(task => !leftOut.Contains(task));

    protected override void Wake()
    {
        payGold.Does(() => AskToBuyBack(isForGold: true));
        payDia.Does(() => AskToBuyBack(isForGold: false));
    }

    /// <summary>
    /// Runs when the tab is shown, with the counts already held, and again when the server's reply
    /// has updated them.
    /// </summary>
    public void Fill()
    {
        listed = [.. from task in Config.TaskEntryList
                     where (task.CanBeBoughtBack || withoutRewards.Contains(task)) && AssignmentCounts.GetPastAssignmentCount(task) > 0
                     select task];
        cards.Show(listed, (SceneObject card, TaskEntry task) =>
        {
            card.Need<Image>("Icon").Sprite = PopupAssignmentControl.Picture(task.EntryId);
            (card.Need<Text>("TextTitle").Content, card.Need<Text>("Text0/Text1").Content) = (task.Name, $"{AssignmentCounts.GetPastAssignmentCount(task)}");
            // Tasks that pay in items show no rewards, even when listed on demand.
            card.Need<Rows>("RewardList").Show(task.CanBeBoughtBack ? task.PerRun : [], (ThingCell cell, TaskReward reward) => reward.ShowIn(cell));
            card.Need("Checkmark").Active = !leftOut.Contains(task);
            card.Get<Button>().Does(() =>
            {
                // Toggles the choice: Remove returns false when the task wasn't left out, and only
                // then is it added.
                if (!leftOut.Remove(task)) leftOut.Add(task);
                Fill();
            });
        });
        forGold.Show(GetTotalRewardFee(isForGold: true));
        forDia.Show(GetTotalRewardFee(isForGold: false));
        // Depends on the tasks listed, not on those chosen. With none chosen the buttons still
        // work, and AskToBuyBack answers with a message.
        payGold.IsInteractable = payDia.IsInteractable = listed.Count > 0;
    }

    BuyBackOffer GetTotalRewardFee(bool isForGold)
    {
        var chosen = Chosen;
        // Adds up the same kind over all chosen tasks. For gold, the share is taken and rounded
        // down on each reward before adding: at three quarters, two amounts of 5 give 3 + 3 = 6,
        // not 7. Kinds that come to 0 are dropped.
        var rewards = from task in chosen
                      from reward in task.PerBoughtRun
                      let whole = reward.Amount * AssignmentCounts.GetPastAssignmentCount(task)
                      group isForGold ? (long)(whole * AssignmentPay.ShareForGold) : whole by reward.Kind into kind
                      where kind.Sum() > 0
                      select new TaskReward(kind.Key, kind.Sum());
        // The share for gold lowers the rewards only, never the price: 300 a run with 2 runs left
        // costs 600.
        long price = chosen.Sum(task => task.PricePerRun(isForGold) * AssignmentCounts.GetPastAssignmentCount(task));
        // Picks the title for all tasks or for a selection. An empty list counts as all.
        bool isAll = chosen.Count == listed.Count;
        return isForGold
            ? new(Say(isAll ? "A25_TXT_017" : "A25_TXT_013"), Say("A25_TXT_023"), new(Money.TotalGold, price), [.. rewards])
            : new(Say(isAll ? "A25_TXT_018" : "A25_TXT_014"), Say("A25_TXT_024"), new(Money.Dia, price), [.. rewards]);
    }

    void AskToBuyBack(bool isForGold)
    {
        // Taken together from one choice, so the ids sent later match the offer shown in the
        // dialog.
        var (offer, entryIds) = (GetTotalRewardFee(isForGold), Chosen.Select(task => task.EntryId).ToArray());
        if (entryIds.Length == 0 || offer.Rewards.Length == 0) Ui.Tell("A25_TXT_026");
        else question.Show(Dialogs).Ask(offer, () => BuyBack(offer.Price, entryIds));
    }

    public void CloseMsgPopup() => question.Hide();

    static void BuyBack(Cost price, int[] entryIds)
    {
        // Diamonds go through Cost.Pay. Gold first asks once more if the price would take
        // tradeable gold, and then checks in PayGold whether it can be paid.
        if (price.Money == Money.Dia) price.Pay(() => Requests.SendLastTaskRewardDiaAccomplished(entryIds), Ui.OnCloseAssignmentPopup);
        else if (price.TakesTradeable) Ui.Confirm(Say("A25_TXT_027"), Say("A25_BTN_027"), Say("A25_BTN_028"), PayGold, null);
        else PayGold();

        void PayGold()
        {
            // Checked only at this point, after any confirmation. If the gold falls short, no
            // request is sent and the ways to get more are shown.
            if (price.IsAffordable) Requests.SendLastTaskRewardGoldAccomplished(entryIds);
            else Ui.OpenGetWayPopup(ShortageItem.OwnGold, Ui.OnCloseAssignmentPopup);
        }
    }

    /// <summary>
    /// The task stays listed on later fills while its count is above 0. It can then be chosen like
    /// the others, so its price and id enter the purchase.
    /// </summary>
    public void ListWithoutRewards(TaskEntry task)
    {
        withoutRewards.Add(task);
        Fill();
    }
}

public sealed partial class BuyBackSheet : Behaviour, IWakesFirst
{
    [Child("TextTitle")] Text title;
    [Child("List")] Rows rewards;
    [Child("TextPrice")] Text priceLabel;
    [Child("Price")] PriceTag price;

    /// <summary>
    /// Draws the page's two running totals and the dialog's question alike, so a change here shows
    /// in all three.
    /// </summary>
    public void Show(BuyBackOffer offer)
    {
        (title.Content, priceLabel.Content) = (offer.Title, offer.PriceLabel);
        rewards.Show(offer.Rewards, (ThingCell cell, TaskReward reward) => reward.ShowIn(cell));
        price.Show(offer.Price);
    }
}

/// <summary>Shows an offer once more before it is paid. It stays until the server has granted it.</summary>
public sealed partial class BuyBackDialog : ClosableDialog
{
    [Child("PopupBackground/Contents")] BuyBackSheet sheet;
    [Child("PopupBackground/Button0")] Button yes;
    [Child("PopupBackground/Button1")] Button no;

    public void Ask(BuyBackOffer offer, Action agreed)
    {
        sheet.Show(offer);
        // Agreeing doesn't hide the dialog. CloseMsgPopup does that after the reply, while the
        // other button hides it at once.
        yes.Does(agreed);
        no.Does(Hide);
    }
}
