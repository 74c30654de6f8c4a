namespace Zererizoz.Client;

/// <summary>A set of costume series; a hero who owns them can apply its bonuses.</summary>
public partial class CostumeCollection(WPDCostumeCollection row) : IRecord
{
    public int CostumeCollectionId { get; } = row.costumeCollectionId;
    public string NameKey { get; } = row.nameKey;
    public int SortNo { get; } = row.sortNo; // its page
    public int Grade { get; } = row.grade;
    public int ActivateItemId { get; } = row.activateItemId; // what applying it costs
    public int ActivateItemCount { get; } = row.activateItemCount;
    public string Name => Config.Dic[NameKey];
    public IEnumerable<CostumeCollectionEntry> Entries => Config.CostumeCollectionEntryList.Where(entry => entry.CostumeCollectionId == CostumeCollectionId);
    int IRecord.Id => CostumeCollectionId;

    public IEnumerable<Gain> Bonuses =>
        from buff in Config.CostumeCollectionBuffList where buff.CostumeCollectionId == CostumeCollectionId select Gain.Of(buff.AttrId, buff.Value);
}

public partial class CostumeCollectionEntry(WPDCostumeCollectionEntry row)
{
    public int CostumeCollectionId { get; } = row.costumeCollectionId;
    public int CostumeSeriesId { get; } = row.costumeSeriesId;
    public IEnumerable<CostumeSeries> Series => Config.CostumeSeriesList.Where(row => row.CostumeSeriesId == CostumeSeriesId);

    /// <summary>Those of the series that are for the hero's class.</summary>
    public IEnumerable<Costume> Costumes => Series.Select(row => Config.CostumeList.Find(row.CostumeId)).Where(costume => costume is { IsForHero: true });

    public bool isComplete => Costumes.Any(costume => costume.IsOwned);
}

public partial class CostumeCollectionBuff(WPDCostumeCollectionBuff row)
{
    public int CostumeCollectionId { get; } = row.costumeCollectionId;
    public int AttrId { get; } = row.attrId;
    public float Value { get; } = row.value;
}

/// <summary>A costume of a series.</summary>
public partial class CostumeSeries(WPDCostumeSeries row)
{
    public int CostumeSeriesId { get; } = row.costumeSeriesId;
    public int CostumeId { get; } = row.costumeId;
    public int DisplayCostumeId { get; } = row.displayCostumeId; // stands for the series
}
