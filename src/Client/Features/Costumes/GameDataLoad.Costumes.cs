namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadCostumes()
    {
        var types = config.CostumeTypeList = [];
        ForEach(data.costumeTypes, row =>
        {
            if (HasTexts("costumeTypes", row.nameKey)) types.Add(new(row));
        }, "data.costumeTypes");
        var costumes = config.CostumeList = [];
        ForEach(data.costumes, row =>
        {
            if (HasTexts("costumes", row.nameKey, row.descriptionKey)) costumes.Add(new(row));
        }, "data.costumes");

        AttachKnown(data.costumeLevels, row => row.costumeId, costumes, (costume, row) => costume.CostumeLevelList.Add(new(row)));
        AttachKnown(
            data.costumeLevelAttrs, row => (row.costumeId, row.level),
            costumes.SelectMany(costume => costume.CostumeLevelList), level => (level.CostumeId, level.Level),
            (level, row) => level.CostumeLevelAttrList.Add(new(row.attrId, (float)row.value)));
    }

    /// <summary>A costume without texts is left out, so that it can't keep everybody from playing.</summary>
    bool HasTexts(string source, string nameKey, params string[] otherKeys)
    {
        if (isForViewer || (config.Dic.ContainsKey(nameKey) && otherKeys.All(config.Dic.ContainsKey))) return true;
        Log.Error($"gameData.{source}[i].nameKey : {nameKey}");
        return false;
    }

    void LoadCostumeCollections()
    {
        config.CostumeCollectionList = Build(data.costumeCollections, row => new CostumeCollection(row));
        config.CostumeCollectionEntryList = Build(data.costumeCollectionEntries, row => new CostumeCollectionEntry(row));
        config.CostumeCollectionBuffList = Build(data.costumeCollectionBuffs, row => new CostumeCollectionBuff(row));
        config.CostumeSeriesList = Build(data.costumeSeriess, row => new CostumeSeries(row));
    }

    void LoadCostumeProducts()
    {
        config.CostumeProductMasterList = Build(data.costumeProductMasters, row => new CostumeProductMaster(row));
        config.CostumeProductList = Build(data.costumeProducts, row => new CostumeProduct(row));
    }
}
