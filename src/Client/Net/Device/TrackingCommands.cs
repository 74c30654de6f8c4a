namespace Zererizoz.Client;

// What the publisher's analytics is told.

public sealed class SendLogNACommand() : NativeApiCommand("SendLog")
{
    public string LogName = "";
}

public sealed class SendTrackingNACommand() : NativeApiCommand("SendTracking")
{
    public string LocationId, Token;

    /// <summary>An amount, for events that have one.</summary>
    public string Value;
}

public sealed class StatusLoggingNACommand() : NativeApiCommand("StatusLogging")
{
    /// <summary>Milliseconds, and frames per second.</summary>
    public string Ping, FrameRate;

    public string UserId, HeroId, Url;
}

/// <summary>How far a hero is. Every value is text, and the keys have no capitals.</summary>
public sealed class PlayerInfoNACommand() : NativeApiCommand("PlayerInfo")
{
    public string Playerid, Name, Serverid;

    /// <summary>The main quest that the hero has completed last.</summary>
    public string Level;

    public string Exp, Vip, Dia, Userdata = "";
}
