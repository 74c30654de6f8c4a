namespace Zererizoz.Client;

/// <summary>What languages the service speaks. The reply settles the player's.</summary>
public sealed class SupportedLanguageASCommand() : AuthServerCommand<SupportedLanguageASResponse>("SupportedLanguages");

public sealed class SupportedLanguageASResponse : CommandResponse
{
    public sealed record Language(int LanguageId, string MaintenanceInfoUrl);

    public Language[] SupportedLanguages;
    public int DefaultLanguageId;

    protected override void HandleBody()
    {
        var supported = new Dictionary<EnServerLanguage, string>();
        foreach (var language in SupportedLanguages) supported[(EnServerLanguage)language.LanguageId] = language.MaintenanceInfoUrl;

        var wanted = Config.ConvertToServerLanguage(Config.Language);
        var chosen = supported.Count == 1 ? supported.Keys.First() : supported.ContainsKey(wanted) ? wanted : (EnServerLanguage)DefaultLanguageId;
        (Config.SupportedLanguageList, Config.NoticeUrl) = (supported, supported[chosen]);
        (Config.Language, Config.LanguageId) = (Config.ConvertToDeviceLanguage(chosen), (int)chosen);
        if (supported.Count == 1) RememberOnlyLanguage();
    }

    /// <summary>Nobody has to be asked then. The first server that speaks several still asks.</summary>
    static void RememberOnlyLanguage()
    {
        var preferences = App.Current.Preferences;
        if (preferences.Has(PreferenceKeys.Language)) return;
        preferences.Set(PreferenceKeys.Language, Config.Language);
        preferences.Set(PreferenceKeys.UnchosenLanguage, 1);
        preferences.Save();
    }
}
