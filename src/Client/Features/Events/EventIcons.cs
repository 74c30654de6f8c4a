namespace Zererizoz.Client;

/// <summary>Ribbons and buttons that are on the HUD only while an event runs. They follow the server's clock, frame by frame.</summary>
public sealed partial class EventIcons : HudBehaviour
{
    [Child("Canvas/PanelMenuRightTop/Grid/ButtonMenuQuests/EventIcon")] SceneObject seasonPassRibbon;
    [Child("Canvas/PanelMenuRightTop/Grid/ButtonMenuSelect/EventIcon")] SceneObject pickEventRibbon;
    [Child("Canvas/PanelMenuRightTop/Grid/ButtonMenuPickEvent")] SceneObject pickEventButton;
    [Child("Canvas/PanelMenuRightTop/Grid/ButtonMenuPickEvent/ImageEffect")] SceneObject pickEventRays;
    [Child("Canvas/PanelMenuRightTop/Grid/ButtonNewServerEvent")] SceneObject racesButton;
    [Child("Canvas/PanelWarning/Warnings/ButtonWarning7")] SceneObject voteButton;
    [Child("Canvas/PanelWarning/Warnings/ButtonWarning8")] SceneObject couponButton;
    [Child("Canvas/PanelWarning/Warnings/ButtonWarning9")] SceneObject flashSaleButton;
    [Child("Canvas/PanelWarning/Warnings/ButtonEventPage")] SceneObject eventPageButton;

    /// <summary>The pick event's window can be opened.</summary>
    bool isPickEventOpen;

    /// <summary>A server that has no such page sends nothing, or "N".</summary>
    static string EventPage =>
        Config.SystemSettingList.GetValueOrDefault("cbtEvent") is { } page && page.StartsWith("http", StringComparison.OrdinalIgnoreCase) ? page : "";

    public void OpenEventPage() => App.OpenAddress($"{EventPage}?accountId={Config.AccountId}");

    static bool IsNowBetween(DateTime start, DateTime end) => ServerNow is var now && start <= now && now < end;

    public void ShowEvents()
    {
        const float degreesPerSecond = 24;
        if (isPickEventOpen) pickEventRays.Turn(new(0, 0, degreesPerSecond * Clock.FrameLength));
        eventPageButton.Active = EventPage != "";
        racesButton.Active = GameUI.IsNewServerEventOn();
        UpdateDeduzPassEventIcon();
        UpdatePickEventButton(Hero.EventId);
        UpdateWorldCupEventIcon();
        UpdateTeamBattlefieldVoteEventIcon();
        flashSaleButton.Active = Config.FlashProduct is { IsRunning: true, IsSoldOut: false };
    }

    public void UpdateDeduzPassEventIcon()
    {
        if (Config.DeduzPassEventList is { Count: > 0 } passes)
            seasonPassRibbon.Active = passes.Find(static pass => IsNowBetween(pass.StartTime, pass.EndTime)) != null;
    }

    public void UpdatePickEventButton(int eventId)
    {
        var picks = eventId == 0 ? null : Config.PickEventList.Find(eventId);
        pickEventRibbon.Active = Ui.IsPickEvent = picks != null && IsNowBetween(picks.EventStartTime, picks.EventEndTime);
        pickEventButton.Active = isPickEventOpen = picks != null && IsNowBetween(picks.EventStartTime, picks.PopupEndTime);
    }

    /// <summary>A time that can't be read counts as the earliest: coupons without a start have always been there, and without an end they are over.</summary>
    public void UpdateWorldCupEventIcon() => couponButton.Active = Config.IsWorldCupServer
        && ServerDate.ParseOrNone(Config.GameConfig.CouponPopupStartTime).GetValueOrDefault() <= ServerNow
        && ServerNow <= ServerDate.ParseOrNone(Config.GameConfig.CouponPopupEndTime).GetValueOrDefault();

    /// <summary>The winner can be guessed until the battlefield closes its gates, and only once a day.</summary>
    public void UpdateTeamBattlefieldVoteEventIcon()
    {
        var (constants, battle) = (Config.GameConfig, Config.TeamBattlefield);
        double second = ServerNow.TimeOfDay.TotalSeconds;
        voteButton.Active = constants.IsTeamBattlefieldWinnerPredictionEvent
            && second >= constants.TeamBattlefieldWinnerPredictionEventStartTime && second <= battle?.OpenTime + battle?.StartDelayTime
            && !Hero.HasVotedToday;
    }
}
