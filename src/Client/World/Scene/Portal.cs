namespace Zererizoz.Client;

/// <summary>Where a hero passes to another continent.</summary>
public partial class Portal(WPDPortal row)
{
    public int PotalId { get; } = row.portalId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int ContinentId { get; } = row.continentId; // 0 is the town
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public int LinkedPotalId { get; } = row.linkedPortalId; // on the other continent; 0 leads nowhere
}
