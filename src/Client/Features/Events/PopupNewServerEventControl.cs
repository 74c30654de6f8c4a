namespace Zererizoz.Client;

/// <summary>The calendar of a new server. Only today's reward can be had, and only once.</summary>
public sealed partial class PopupNewServerEventControl : Behaviour
{
    [Child("PopupBackground/Panel/RewardPanel")] Rows days;

    static NewServerEvent State => Config.NewServerEvent;
    static int RewardDay => State.NewServerEventStartDate == null ? 0 : State.RewardDay;

    protected override void Wake()
    {
        InitRewardPanelDisplay();
        Ui.DayChange.Begun.On(this, InitRewardPanelDisplay);
    }

    public void InitRewardPanelDisplay() =>
        days.Show<SceneObject, NewServerEventRewardEntry>(Config.NewServerEventRewardEntryList.Where(gift => gift.VipLevel == State.ActivateVipLevel), Fill);

    static void Fill(SceneObject panel, NewServerEventRewardEntry gift)
    {
        bool isReceived = State.NewServerEventRewardReceiveDays.Contains(gift.Day), isOpen = gift.Day == RewardDay && !isReceived;
        bool isMissed = gift.Day < RewardDay && !isReceived;
        var cell = panel.Need<ThingCell>("Cell");
        if (gift.Type == GiftKind.Item) cell.ShowItem(gift.ItemId, gift.ItemCount);
        else cell.ShowMoney(Money.OwnDia, gift.OwnDia);
        (cell.IsCovered, cell.IsTicked) = (isMissed, isReceived);
        panel.Need<Text>("Day").Content = Say("A02_TXT_211", gift.Day);
        panel.Need<Text>("State").Content = isReceived ? Say("A35_TXT_010") : isMissed ? Say("A34_TXT_030") : "";
        panel.Need("Button").Active = isOpen;
        panel.Need<Button>("Button").Does(SendNewServerEventRewardReceive);
    }

    static void SendNewServerEventRewardReceive()
    {
        if (ServerNow.Date <= State.NewServerEventEndDate) Requests.SendNewServerEventRewardReceive(RewardDay);
        else Ui.Tell("A02_TXT_212");
    }
}
