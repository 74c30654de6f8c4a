namespace Zererizoz.Client;

// What concerns the player's account and device instead of the hero.
public sealed partial class GameUI
{
    static readonly Window<PopupServiceRelocation> ServiceRelocationWindow = new("gui_system", "PanelPopupServiceRelocation", Popup.ServiceRelocation);
    static readonly Window<PopupServiceTransfer> ServiceTransferWindow = new("gui_system", "PanelPopupServiceTransfer", Popup.ServiceTransfer);
    internal static readonly Window<PopupAppraisalControl> AppraisalWindow = new("gui_appraisal", "PanelPopupAppraisal", Popup.Appraisal);

    // --- How the player likes the game ---

    public void OpenAppraisalPopup() => Open(AppraisalWindow);
    public void OnCloseAppraisalPopup() => OnClose(AppraisalWindow);

    // --- Moving the account to another service ---

    public void OpenServiceRelocationPopup() => Open(ServiceRelocationWindow);

    public void OpenServiceTransferPopup() => Open(ServiceTransferWindow);

    /// <summary>The player should move his account, and hasn't been told yet.</summary>
    internal bool OwesRelocation { get; private set; }

    internal Greeting RelocationGreeting => new(TellOfRelocation, ServiceRelocationWindow);

    void TellOfRelocation()
    {
        OwesRelocation = false;
        OpenServiceRelocationPopup();
    }

    /// <summary>Who should move his account, and hasn't done so, is told of it at the start of play.</summary>
    public void SendServiceRelocationInfo()
    {
        var question = new ServiceRelocationInfoASCommand();
        question.Run(() => ServiceRelocationInfoASCommand_Finished(question));
    }

    void ServiceRelocationInfoASCommand_Finished(ServiceRelocationInfoASCommand question)
    {
        const int notApplied = 101;
        var reply = question.Response;
        if (!question.IsOK || reply.Result is not (0 or notApplied))
        {
            Log.Error(question.Trace());
            return;
        }
        bool isDone = reply.RequestCompleted && reply.Result != notApplied;
        if (isDone || !IsYes("serviceRelocationAutoPopupYn") || !IsYes("serviceRelocationRequestBtnYn")) return;
        OwesRelocation = true;
        Greetings.Add(RelocationGreeting);

        static bool IsYes(string setting) => Config.SystemSettingList.GetValueOrDefault(setting) == "Y";
    }

    // --- What the device does for the game ---

    public void ShowAchievement()
    {
        Log.Info("ShowAchievementSample");
        AskDevice(new ShowAchievementNACommand(), _ => Log.Info("ShowAchievementNA"));
    }

    /// <summary>Tells that the hero came by an invitation, while there is something to win by it.</summary>
    public void FirebaseDynamicLinkReceive()
    {
        if (Config.SharingEventList is not { Count: > 0 } events) return;
        AskDevice(new FirebaseDynamicLinkReceiveNACommand
        {
            EventId = events[0].EventId,
            GameServerId = Config.SelectedServerId,
            AccountHeroId = Hero.MyAccountHero.AccountHeroId,
            AuthUrl = Config.SystemSettingList.GetValueOrDefault("authUrl", ""),
        }, command => TellFailure(command));
    }

    /// <summary>Opens the game's page in the store.</summary>
    public void OpenMarketReview() => AskDevice(new OpenMarketReviewNACommand(), command => TellFailure(command));

    internal static void AskDevice(JsonCommand command, Action<JsonCommand> finished) => command.Run(() => finished(command));

    // --- Called by name only ---

    public void CloseAppraisalPopup() => Close(AppraisalWindow);
}
