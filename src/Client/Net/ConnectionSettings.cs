using Zererizoz.Wire;

namespace Zererizoz.Client;

/// <summary>How a running game reaches its servers. Whoever starts the game sets it before the first scene.</summary>
public sealed class ConnectionSettings
{
    /// <summary>The realtime link: over TCP, or through memory to a realm in the same process.</summary>
    public LinkSettings Link { get; set; } = new();

    /// <summary>The auth server has the same.</summary>
    public string AuthPassphrase { get; set; } = AuthCipher.UsualPassphrase;

    /// <summary>The device's SDK. Without one its commands are never answered.</summary>
    public IDeviceSdk DeviceSdk { get; set; } = new DesktopSdk();

    public ICrashReportClient CrashReports { get; set; } = new CrashReportFile();
}
