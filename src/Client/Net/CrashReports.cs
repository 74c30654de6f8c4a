namespace Zererizoz.Client;

/// <param name="User">the server's number and the hero; empty before a hero is chosen.</param>
public sealed record CrashReport(string ApplicationVersion, string User, string Message, string StackTrace);

/// <summary>Where reports go: a file, or a service with its own key.</summary>
public interface ICrashReportClient
{
    void Send(CrashReport report);
}

/// <summary>Reports the errors of the log to those who mend them, from the moment on at which the player is in play.</summary>
public sealed class CrashReportInit : Behaviour
{
    string user = "";
    bool isUsed;

    protected override void Start() => Object.KeepAcrossScenes();

    protected override void Destroyed() => App.Logged -= HandleException;

    public void UseCrashReport(bool isUse) => isUsed = isUse;

    public void SetCrashReportClientUser(int serverNo, int accountHeroId) => user = $"S{serverNo} : {accountHeroId}";

    public void RegisterLogCallBack()
    {
        App.Logged -= HandleException;
        if (isUsed) App.Logged += HandleException;
    }

    void HandleException(LogKind kind, string text)
    {
        if (kind != LogKind.Error) return;
        var lines = text.Split('\n', 2);
        App.Part<ConnectionSettings>().CrashReports.Send(new($"{Config.VersionCode}_{Config.VersionName}", user, lines[0], lines.ElementAtOrDefault(1) ?? ""));
    }
}

/// <summary>Keeps the reports beside the player's settings, to be sent by hand.</summary>
sealed class CrashReportFile : ICrashReportClient
{
    const long LongestFile = 1_000_000;

    public void Send(CrashReport report)
    {
        try
        {
            var file = new FileInfo(Path.Combine(App.Current.DataFolder, "crashes.txt"));
            if (file.Exists && file.Length > LongestFile) file.Delete();
            File.AppendAllText(file.FullName, $"{DateTime.UtcNow:u} {report.ApplicationVersion} {report.User}\n{report.Message}\n{report.StackTrace}\n\n");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The log has the error already, and one more would be reported again.
        }
    }
}
