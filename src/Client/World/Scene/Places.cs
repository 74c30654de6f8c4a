namespace Zererizoz.Client;

/// <summary>Where an air portal or a flight leads to.</summary>
public partial class LinkPlace(WPDLinkPlace row) : IRecord
{
    public int PlaceId { get; } = row.placeId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int ContinentId { get; } = row.continentId;
    public float XPosition { get; } = (float)row.xPosition;
    public float YPosition { get; } = (float)row.yPosition;
    public float ZPosition { get; } = (float)row.zPosition;
    public int LocationId { get; } = row.locationId;
    int IRecord.Id => PlaceId;
}

/// <summary>Where a hero is, as others read it.</summary>
public partial class Location(WPDLocation row) : IRecord
{
    public int LocationId { get; } = row.locationId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public bool MoneyBuffEnabled { get; } = row.moneyBuffEnabled;
    int IRecord.Id => LocationId;
}
