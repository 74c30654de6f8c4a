namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupNewServerControl> NewServerWindow = new("gui_newserver", "PanelPopupNewServer", Popup.NewServer);
    static readonly Window<PopupNewServerEventControl> AttendanceWindow = new("gui_newserver", "PanelPopupNewServerEvent", Popup.NewServerEvent);

    /// <summary>One of the events for new servers runs, or can still pay out.</summary>
    internal static bool IsNewServerEventOn()
    {
        var now = ServerNow;
        return IsOn(Config.LevelUpMasterEvent?.StartTime, Config.LevelUpMasterEvent?.RewardEndTime)
            || IsOn(Config.BossSlayerEvent?.StartTime, Config.BossSlayerEvent?.RewardEndTime)
            || IsOn(Config.ChargeMasterEvent?.StartTime, Config.ChargeMasterEvent?.RewardEndTime)
            || IsOn(Config.ConsumeMasterEvent?.StartTime, Config.ConsumeMasterEvent?.RewardEndTime)
            || Config.SuperCashbackEvent is { IsOn: true };

        bool IsOn(DateTime? start, DateTime? end) => start <= now && now <= end;
    }

    public void OpenNewServerPopup() => Open(NewServerWindow, window => window.Init(Requests));
    public void CloseNewServerPopup() => OnClose(NewServerWindow);
    public void TellNewServer(Action<PopupNewServerControl> news) => WhenOpen(NewServerWindow, news);
    public void SetToggleMark(int toggleIndex) => TellNewServer(window => window.SetToggleMark(toggleIndex));

    // --- The calendar ---

    public void OpenNewServerEventPopup()
    {
        var (state, days) = (Config.NewServerEvent, Config.GameConfig.NewServerEventActivationAvailableDay);
        var lastDay = state.NewServerEventEndDate
            ?? (state.ActivateAccountHeroId == 0 ? ServerDate.ParseOrNone(Config.SelectedServerOpenTime)?.Date.AddDays(days) : null);
        if (ServerNow.Date <= lastDay) Open(AttendanceWindow);
        else Tell("A02_TXT_212");
    }

    public void ResponseNewServerEventRewardReceive()
    {
        Tell("A02_TXT_213");
        UpdateAttendance();
    }

    public void UpdateAttendance()
    {
        MenuMarks.SetVisibleNewServerEventRewardable();
        WhenOpen(AttendanceWindow, window => window.InitRewardPanelDisplay());
    }
}
