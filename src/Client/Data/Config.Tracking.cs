namespace Zererizoz.Client;

// What the publisher and its trackers are told.
public partial class ConfigStore
{
    /// <summary>A point with two tokens is reported once for each. The second report waits here until the tracker has taken the first.</summary>
    readonly Queue<SendTrackingNACommand> pendingCommonTrackings = new();

    public List<TrackingLocation> TrackingLocationList { get; set; }

    /// <summary>Reports that the player has passed a point of the game, if the point is one of those that are tracked.</summary>
    /// <param name="value">an amount, for points that have one.</param>
    public void SendTrackEvent(string point, string value = null)
    {
        var location = TrackingLocationList?.Find(location => location.LocationId == point);
        if (location == null || ConnectMode == EnConnectMode.CLIENT_ONLY) return;
        var tokens = new[] { location.TrackingId, location.CommonTrackingId }.Where(token => !string.IsNullOrEmpty(token)).ToArray();
        if (tokens.Length == 0 || !IsDue(location)) return;

        var tracking = new SendTrackingNACommand { LocationId = point, Token = tokens[0], Value = value };
        if (tokens.Length > 1) pendingCommonTrackings.Enqueue(new() { LocationId = point, Token = tokens[1] });
        tracking.Finished += () => HearFromTracker(tracking);
        tracking.Run();
    }

    void HearFromTracker(SendTrackingNACommand tracking)
    {
        Log.Info("OnSendTrackingNACommand_Finished");
        while (tracking.IsAllOK && pendingCommonTrackings.TryDequeue(out var common)) common.Run();
    }

    static bool IsDue(TrackingLocation location)
    {
        if (!location.MultipleCalling) return IsFirstTime(location.LocationId);
        return location.LocationId != "Buyer" || IsFirstTimeToday(location.LocationId);
    }

    /// <summary>True once for each point, also over restarts of the game.</summary>
    static bool IsFirstTime(string point)
    {
        var preferences = App.Current.Preferences;
        if (preferences.Has(point)) return false;
        preferences.Set(point, 1);
        preferences.Save();
        return true;
    }

    static bool IsFirstTimeToday(string point)
    {
        var now = Config.GameConfig.GetCurrentServerTime();
        string today = $"{now.Year}-{now.Month}-{now.Day}";
        var preferences = App.Current.Preferences;
        if (preferences.GetText(point) == today) return false;
        preferences.Set(point, today);
        preferences.Save();
        return true;
    }

    /// <summary>A line for the publisher, if its platform is in charge.</summary>
    public void SendLogRirarovev(string logName)
    {
        if (ServiceMode == EnServiceMode.Rirarovev) new SendLogNACommand { LogName = logName }.Run();
    }

    /// <summary>Tells the publisher how far the hero is, if its platform is in charge.</summary>
    /// <param name="isQuestCompleted">right after a main quest.</param>
    public void PlayerInfo(bool isQuestCompleted)
    {
        if (ServiceMode != EnServiceMode.Rirarovev) return;
        var hero = SelectedPlayCharacter;
        new PlayerInfoNACommand
        {
            Playerid = hero.CharacterAccountId.ToString(),
            Name = hero.Name,
            Serverid = SelectedServerId.ToString(),
            Level = (isQuestCompleted ? hero.PrevMainQuest.MainQuestId : LastCompletedQuest(hero.MainQuest)).ToString(),
            Exp = hero.Experience.ToString(),
            Vip = hero.VIPLevel.ToString(),
            Dia = hero.Dia.ToString(),
        }.Run();
    }

    static int LastCompletedQuest(MainQuest current)
    {
        if (current == null || current.MainQuestId <= 0) return 0;
        return current.Completed ? current.MainQuestId : current.MainQuestId - 1;
    }
}
