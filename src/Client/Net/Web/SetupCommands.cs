namespace Zererizoz.Client;

// What the game asks the auth server for before it can show anything.

public sealed class SystemSettingsASCommand() : AuthServerCommand<SystemSettingsASResponse>("SystemSettings")
{
    public string StoreType = Config.PlatformID switch
    {
        EnPlatformID.ANDROID => "playstore",
        EnPlatformID.IOS => "appstore",
        EnPlatformID.TW_MYCARD => "mycard",
        EnPlatformID.ONESTORE => "onestore",
        _ => "",
    };
}

public sealed class SystemSettingsASResponse : CommandResponse
{
    public sealed record Setting(string Name, string Value);

    public Setting[] SystemSettings;

    protected override void HandleBody()
    {
        Config.SystemSettingList.Clear();
        foreach (var setting in SystemSettings) Config.SystemSettingList.Add(setting.Name, setting.Value);
    }
}

public sealed class ClientTextsASCommand() : AuthServerCommand<ClientTextsASResponse>("ClientTextMetaDatas")
{
    public int LanguageId = -1;
}

public sealed class ClientTextsASResponse : CommandResponse
{
    /// <summary>A <see cref="WPDClientTexts"/> as Base64 text, packed as <see cref="PackedText"/> does.</summary>
    public string ClientTexts;

    protected override void HandleBody()
    {
        string record = PackedText.UnZipFromBase64(ClientTexts);
        Config.LoadClientTexts(record);
        TextCache.Write(Config.FN_CLIENT_TEXTS, record);
    }
}

public sealed class TrackingLocationsASCommand() : AuthServerCommand<TrackingLocationsASResponse>("TrackingLocations");

public sealed class TrackingLocationsASResponse : CommandResponse
{
    /// <summary>A <see cref="WPDTrackingLocations"/> as Base64 text.</summary>
    public string TrackingLocations;

    protected override void HandleBody()
    {
        var record = new WPDTrackingLocations();
        record.DeserializeFromBase64String(TrackingLocations);
        record.CompleteLists();
        Config.TrackingLocationList = [];
        if (!Enum.IsDefined(Config.PlatformID)) return;
        foreach (var l in record.trackingLocations)
            Config.TrackingLocationList.Add(new(l.locationId.Trim(), IdHere(l).Trim(), l.commonTrackingId.Trim(), l.multipleCalling));
    }

    static string IdHere(WPDTrackingLocation location) => Config.PlatformID switch
    {
        EnPlatformID.ANDROID => location.aosTrackingId,
        EnPlatformID.IOS => location.iosTrackingId,
        EnPlatformID.TW_MYCARD => location.myCardTrackingId,
        _ => location.oneStoreTrackingId,
    };
}

public sealed class IpInfoASCommand() : AuthServerCommand<IpInfoASResponse>("IpInfo");

public sealed class IpInfoASResponse : CommandResponse
{
    public string IpAddress = "", CountryCode = "";
}

public sealed class IpCheckASCommand() : AuthServerCommand<IpCheckASResponse>("IpCheck");

public sealed class IpCheckASResponse : CommandResponse
{
    /// <summary>Whether the service is open to the player's address.</summary>
    public bool Enabled;
}
