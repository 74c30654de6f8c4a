using System.Globalization;

namespace Zererizoz.Client;

/// <summary>What is left in the box of a limited pick, its last prize, and what so many picks earn on top.</summary>
public sealed partial class LimitedPickPage : Behaviour
{
    [Child("Prizes/TextName")] Text title;
    [Child("Prizes/TextEventPeriod")] Text period;
    [Child("Prizes/ButtonHelp")] Button help;
    [Child("Prizes/Scroll View")] Rows prizes;
    [Child("FinalReward/Item")] ThingCell lastPrize;
    [Child("FinalReward/TextName")] Text lastPrizeName;
    [Child("Steps")] SceneObject stepsPanel;
    [Child("Steps/AccumulationRewardList")] Rows steps;
    [Child("Button1")] DrawButton one;
    [Child("Button10")] DrawButton total;

    /// <param name="pick">is told whether it is the total pick.</param>
    public void Begin(LimitedPickEvent box, Action<bool> pick, Action explain)
    {
        (title.Content, period.Content) = (Say(box.NameKey), Say("A21_TXT_100", Time(box.StartTime), Time(box.EndTime)));
        lastPrize.ShowItem(box.LastPickRewardItemId, box.LastPickRewardItemCount, box.LastPickRewardItemOwned, CardOptions.OfPrize);
        lastPrizeName.Content = Config.ItemList.Find(box.LastPickRewardItemId)?.Name;
        help.Does(explain);
        one.Offer("A21_BTN_092", box.Price(1), () => pick(false));
        total.Offer("A21_BTN_093", box.Price(box.TotalPickCount), () => pick(true));
        Fill(box);

        static string Time(DateTime time) => time.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);
    }

    public void Fill(LimitedPickEvent box)
    {
        var progress = Config.AccountHeroLimitedPickEventList.Find(own => own.EventId == box.EventId);
        int received = progress?.ReceivedLimitedPickEventRewardNoList.DefaultIfEmpty().Max() ?? 0;
        prizes.Show(box.LimitedPickEventEntryList, (LimitedPrize row, LimitedPickEventEntry entry) =>
            row.Fill(entry.ItemId, entry.ItemCount, entry.ItemOwned, Say("A21_TXT_098", entry.RemainingCount)).IsCovered = entry.RemainingCount < 1);
        stepsPanel.Active = box.LimitedPickEventRewardList.Count > 0;
        steps.Show(box.LimitedPickEventRewardList, (LimitedPrize row, LimitedPickEventReward step) =>
            row.Fill(step.ItemId, step.ItemCount, step.ItemOwned, Say("A21_TXT_099", step.TargetPickCount)).IsTicked = step.RewardNo <= received);
    }
}

public sealed partial class LimitedPrize : Behaviour
{
    [Child("Cell")] ThingCell cell;
    [Child("TextName")] Text itemName;
    [Child("Text")] Text note;

    public ThingCell Fill(int itemId, int count, bool isBound, string text)
    {
        cell.ShowItem(itemId, count, isBound, CardOptions.OfPrize);
        (itemName.Content, note.Content) = (Config.ItemList.Find(itemId)?.Name, text);
        return cell;
    }
}

public sealed partial class LimitedPickHelp : ClosableDialog
{
    [Child("PopupBackground/ButtonApply")] Button confirm;

    protected override void Wake()
    {
        base.Wake();
        confirm.Does(Hide);
    }
}

/// <summary>Asks before a pick is paid. However it is closed, its tick silences it for the day.</summary>
public sealed partial class LimitedPickQuestion : Behaviour
{
    [Child("PopupBackground/ImageContent/Text")] Text message;
    [Child("PopupBackground/Toggle")] Toggle silence;
    [Child("PopupBackground/ButtonPick")] DrawButton pick;
    [Child("PopupBackground/ButtonClose")] Button close;

    static string Today => ServerNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    public static bool IsSilenced(LimitedPickEvent box) => App.Current.Preferences.GetText($"{box.EventId}") == Today;

    public void Ask(LimitedPickEvent box, bool isTotal, Action send)
    {
        var cost = box.Price(isTotal ? box.TotalPickCount : 1);
        var (once, inTotal) = cost.Money switch
        {
            Money.OwnGold => ("A21_TXT_110", "A21_TXT_111"),
            Money.Gold => ("A21_TXT_108", "A21_TXT_109"),
            Money.OwnDia => ("A21_TXT_112", "A21_TXT_113"),
            _ => ("A21_TXT_102", "A21_TXT_103"),
        };
        message.Content = Say(isTotal ? inTotal : once);
        pick.Offer(isTotal ? "A21_BTN_093" : "A21_BTN_092", cost, send + Close);
        close.Does(Close);

        void Close()
        {
            if (silence.IsOn) App.Preferences.Set($"{box.EventId}", Today);
            Object.Destroy();
        }
    }
}

/// <summary>What a pick has won, and the way to the mailbox that it went to.</summary>
public sealed partial class LimitedPickResult : Behaviour
{
    [Child("PopupBackground/ImageContent/Text")] Text message;
    [Child("PopupBackground/ImageContent/RewardedItemList")] Rows cells;
    [Child("PopupBackground/Buttons/ButtonPostMail")] Button mailbox;
    [Child("PopupBackground/Buttons/ButtonCancel")] Button confirm;
    [Child("PopupBackground/ButtonClose")] Button close;

    public void Fill(List<LimitedPickEventPickResult> won)
    {
        (message.Content, mailbox.Object.Active) = (Say(won.Count > 0 ? "A21_TXT_105" : "A21_TXT_106"), won.Count > 0);
        cells.Show(won, (ThingCell cell, LimitedPickEventPickResult prize) =>
            cell.ShowItem(prize.ItemId, prize.ItemCount, prize.ItemOwned, CardOptions.OfPrize));
        mailbox.Does((Action)Object.Destroy + Ui.OpenPostPopup);
        confirm.Does(Object.Destroy);
        close.Does(Object.Destroy);
    }
}
