namespace Zererizoz.Client;

// The player's language and its texts.
public partial class ConfigStore
{
    public TextTable Dic { get; private set; } = [];

    /// <summary>The bundle with the font and the pictures of the player's language.</summary>
    public string GetLanguageAssetBundleName() => "res_" + Language.ToLowerInvariant();

    /// <summary>Replaces the texts by those of a record, downloaded or cached. After an error there are none.</summary>
    /// <param name="record">a <see cref="WPDClientTexts"/> as Base64 text.</param>
    public void LoadClientTexts(string record)
    {
        Dic = [];
        var source = new WPDClientTexts();
        source.DeserializeFromBase64String(record);
        source.CompleteLists();
        var texts = new TextTable { Language = Language };
        foreach (var text in source.clientTexts) texts.Add(text.name.Trim(), text.value.Trim());
        Dic = texts;
    }
}
