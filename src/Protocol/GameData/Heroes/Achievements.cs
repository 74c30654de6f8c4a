namespace Zererizoz.Protocol;

/// <summary>A rank of achievement. Heroes are shown WPDHeroAchieve instead.</summary>
public sealed partial class WPDAchieve : WPDPacketData
{
    public int achieveId;
    public int point;
}

/// <summary>A rank of achievement as one hero class carries it.</summary>
public sealed partial class WPDHeroAchieve : WPDPacketData
{
    public int heroId;
    public int achieveId;
    public string title;
    public string titleKey;
    public int point;
}

public sealed partial class WPDHeroAchieveBuff : WPDPacketData
{
    public int heroId;
    public int achieveId;
    public int attrId;
    public double value;
}

public sealed partial class WPDAchieveMaster : WPDPacketData
{
    public int achieveMasterId;
    public string name;
    public string nameKey;
}

public sealed partial class WPDAchieveTrophy : WPDPacketData
{
    public int trophyId;
    public int requiredAchieveId;
}

public sealed partial class WPDAchieveTrophyBuff : WPDPacketData
{
    public int trophyId;
    public int attrId;
    public float value; // four bytes, unlike most buffs
}

public sealed partial class WPDAchieveTrophySwitch : WPDPacketData
{
    public int trophyId;
    public int switchId;
}

public sealed partial class WPDAchieveTrophySwitchEntry : WPDPacketData
{
    public int trophyId;
    public int switchId;
    public int entryId;
    public int progressPercentage; // the entry's share of its switch
    public int requiredAchievePoint;
}

public sealed partial class WPDAchieveTrophySwitchEntryBuff : WPDPacketData
{
    public int trophyId;
    public int switchId;
    public int entryId;
    public int attrId;
    public float value; // four bytes, unlike most buffs
}
