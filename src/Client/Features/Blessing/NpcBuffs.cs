namespace Zererizoz.Client;

/// <summary>The one in town who sells buffs.</summary>
public partial class NpcBuffMaster(WPDNpcBuffMaster row)
{
    public string NameKey { get; } = row.nameKey;
    public string DescriptionKey { get; } = row.descriptionKey;
    public int ContinentId { get; } = row.continentId;
    public double XPosition { get; } = row.xPosition;
    public double YPosition { get; } = row.yPosition;
    public double ZPosition { get; } = row.zPosition;
    public int YRotation { get; } = row.yRotation;
    public int Duration { get; } = row.duration; // of a buff, in seconds
    public int RequiredGold { get; } = row.requiredGold;
}

public partial class NpcBuff(WPDNpcBuff row) : IRecord
{
    public int BuffId { get; } = row.buffId;
    public int MasterySkillId { get; } = row.masterySkillId; // says which icon it has
    public int MasterySkillLevel { get; } = row.masterySkillLevel;
    public float? EndTime { get; set; } // of the selected hero's, in real time since the start
    public List<NpcBuffAttr> NpcBuffAttrList { get; } = [];
    int IRecord.Id => BuffId;
}

public partial class NpcBuffAttr(WPDNpcBuffAttr row)
{
    public int BuffId { get; } = row.buffId;
    public int AttrId { get; } = row.attrId;
    public double Value { get; } = row.value;
}
