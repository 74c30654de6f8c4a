namespace Zererizoz.Client;

/// <summary>Whom a hero may attack in the field, as the hero chose.</summary>
public partial class PvpMode(WPDPvpMode row) : IRecord
{
    public int PvpModeId { get; } = row.pvpModeId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public string Description { get; } = Config.Dic[row.descriptionKey];
    public string DescriptionKey { get; } = row.descriptionKey;
    int IRecord.Id => PvpModeId;
}
