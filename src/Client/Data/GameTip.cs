/*
 * Copies one tip row and looks its text up in Config.Dic on construction, not on reading.
 */
namespace Zererizoz.Client;

/// <summary>A tip on the loading screen.</summary>
public partial class GameTip(WPDGameTip row)
{
    public int TipNo { get; } = row.tipNo;
    public string Description { get; } = Config.Dic[row.descriptionKey];
    public string DescriptionKey { get; } = row.descriptionKey;
    public string ImageName { get; } = row.imageName;
}
