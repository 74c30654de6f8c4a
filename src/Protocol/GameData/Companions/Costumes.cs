namespace Zererizoz.Protocol;

public sealed partial class WPDCostumeType : WPDPacketData
{
    public int type;
    public int seriesId;
    public string name;
    public string nameKey;
    public int grade;
    public int materialItemId; // to raise a costume's level
    public int disassembleItemId;
}

public sealed partial class WPDCostume : WPDPacketData
{
    public int costumeId;
    public int type;
    public string name;
    public string nameKey;
    public string description;
    public string descriptionKey;
    public int heroId;
}

/// <summary>The counts are of the two items of the costume's type.</summary>
public sealed partial class WPDCostumeLevel : WPDPacketData
{
    public int costumeId;
    public int level;
    public int materialItemCount;
    public int disassembleItemCount;
}

public sealed partial class WPDCostumeLevelAttr : WPDPacketData
{
    public int costumeId;
    public int level;
    public int attrId;
    public double value;
}

/// <summary>A costume of a series, and the one that is shown for it.</summary>
public sealed partial class WPDCostumeSeries : WPDPacketData
{
    public int costumeSeriesId;
    public int costumeId;
    public int displayCostumeId;
}

public sealed partial class WPDCostumeCollection : WPDPacketData
{
    public int costumeCollectionId;
    public string nameKey;
    public int sortNo;
    public int grade;
    public int activateItemId;
    public int activateItemCount;
}

/// <summary>A series that the collection needs.</summary>
public sealed partial class WPDCostumeCollectionEntry : WPDPacketData
{
    public int costumeCollectionId;
    public int costumeSeriesId;
}

public sealed partial class WPDCostumeCollectionBuff : WPDPacketData
{
    public int costumeCollectionId;
    public int attrId;
    public float value; // four bytes, unlike most buffs
}
