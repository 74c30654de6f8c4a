namespace Zererizoz.Client;

// The player's language: as the device names it, as the servers number it, and what is shown before there are texts.
public partial class ConfigStore
{
    /// <summary>The device's codes of the languages, from the first one on. Some differ from the codes in use today.</summary>
    static readonly string[] DeviceLanguages =
    [
        "af", "ar", "bas", "be", "bg", "ca", "zh", "cs", "da", "nl", "en", "et", "fo", "fi", "fr", "de", "el", "iw",
        "is", "in", "it", "ja", "ko", "lv", "lt", "nn", "pl", "pt", "ro", "ru", "sr", "sk", "sl", "es", "sv", "th",
        "tr", "uk", "vi", "zh_cn", "zh_tw", "hu",
    ];

    /// <summary>What the servers speak, with the address of each language's maintenance page.</summary>
    public Dictionary<EnServerLanguage, string> SupportedLanguageList { get; set; }

    /// <returns>English for unknown codes.</returns>
    public EnServerLanguage ConvertToServerLanguage(string deviceCode)
    {
        int index = Array.IndexOf(DeviceLanguages, deviceCode);
        return index < 0 ? EnServerLanguage.English : (EnServerLanguage)(index + 1);
    }

    /// <summary>Tells the two Chinese scripts apart.</summary>
    /// <param name="regionCode">the device's code with its region.</param>
    public EnServerLanguage ConvertToServerLanguageChiness(string regionCode) =>
        regionCode.ToLowerInvariant() == "zh_cn" ? EnServerLanguage.ChineseSimplified : EnServerLanguage.ChineseTraditional;

    public string ConvertToDeviceLanguage(EnServerLanguage language) =>
        DeviceLanguages.ElementAtOrDefault((int)language - 1) ?? "en";

    /// <summary>The question that alternates on the language page.</summary>
    public string GetSelectLanguageText(int counter) => counter % 2 == 1 ? "請選擇語言" : "Please select your language.";

    /// <summary>The texts of the language page.</summary>
    /// <param name="kind">1 the language's own name, 2 the warning before the choice counts, 3 yes, 4 no.</param>
    public string GetSelectLanguageEmbeddedText(EnServerLanguage language, int kind)
    {
        string[] texts = language switch
        {
            EnServerLanguage.French =>
                ["Français", "Tu ne pourras plus changer la langue. Veux-tu continuer ?", "OK", "Annuler"],
            EnServerLanguage.German =>
                ["Deutsch", "Du kannst die Sprache später nicht mehr ändern. Möchtest Du fortfahren?", "OK", "Abbrechen"],
            EnServerLanguage.Japanese =>
                ["日本語", "一度選択すると、後から言語を変更する事が出来ません。 よろしいですか？", "OK", "Cancel"],
            EnServerLanguage.Korean =>
                ["한국어", "나중에는 언어를 변경할 수 없습니다. 계속하시겠습니까?", "예", "아니오"],
            EnServerLanguage.Portuguese =>
                ["Português", "Você não poderá alterar o idioma depois. Você quer continuar?", "Sim", "Cancelar"],
            EnServerLanguage.Russian =>
                ["Pусский", "Вы не сможете изменить язык позже. Вы хотите продолжить?", "OK", "Отмена"],
            EnServerLanguage.Spanish =>
                ["Español", "No podrá cambiar el idioma más tarde. ¿Desea continuar?", "SI", "Cancelar"],
            EnServerLanguage.ChineseTraditional =>
                ["繁體中文", "當你選了語言後就無法改變。你要繼續下一步嗎？", "確認", "取消"],
            _ =>
                [language.ToString(), "You will not be able to change the language later. Do you want to continue?", "OK", "Cancel"],
        };
        return texts.ElementAtOrDefault(kind - 1) ?? "";
    }
}
