namespace Zererizoz.Client;

/// <summary>Unlocks an achievement in the platform's game services.</summary>
public sealed class AchievementUnlockNACommand() : NativeApiCommand("AchievementUnlock")
{
    /// <summary>Titles that the game services know, in the order in which they number them.</summary>
    static readonly string[] Titles =
    [
        "ACHTITLE_NAME_0005", "ACHTITLE_NAME_0002", "ACHTITLE_NAME_0014", "ACHTITLE_NAME_0039", "ACHTITLE_NAME_0117", "ACHTITLE_NAME_0048",
    ];

    public string AchievementId = "";

    /// <returns>the id for a gained title; empty where the service lists no achievements, none for titles that it doesn't know.</returns>
    public static string IdOf(string titleKey)
    {
        int number = Array.IndexOf(Titles, titleKey) + 1;
        if (number == 0) return null;
        return Config.ServiceCode is EnServiceCode.KR or EnServiceCode.PH or EnServiceCode.TW
            ? $"zererizoz-{Config.ServiceCode.ToString().ToLowerInvariant()}-ach-{number}"
            : "";
    }
}
