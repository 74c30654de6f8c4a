namespace Zererizoz.Protocol;

/// <summary>A buff for sale.</summary>
public sealed partial class WPDMoneyBuff : WPDPacketData
{
    public int buffId;
    public string name;
    public string nameKey;
    public int duration; // seconds
    public int moneyType;
    public int price;
}

public sealed partial class WPDMoneyBuffAttr : WPDPacketData
{
    public int buffId;
    public int attrId;
    public double value;
}

/// <summary>The one character who sells buffs on the spot.</summary>
public sealed partial class WPDNpcBuffMaster : WPDPacketData
{
    public string nameKey;
    public string descriptionKey;
    public int continentId;
    public double xPosition;
    public double yPosition;
    public double zPosition;
    public int yRotation; // degrees
    public int duration; // seconds
    public int requiredGold;
}

/// <summary>A buff of the buff seller, open to heroes with the mastery skill.</summary>
public sealed partial class WPDNpcBuff : WPDPacketData
{
    public int buffId;
    public int masterySkillId;
    public int masterySkillLevel;
}

public sealed partial class WPDNpcBuffAttr : WPDPacketData
{
    public int buffId;
    public int attrId;
    public double value;
}

/// <summary>A buff that the full moon brings.</summary>
public sealed partial class WPDFullMoonBuff : WPDPacketData
{
    public int buffId;
    public string name;
    public string nameKey;
    public string description;
    public string descriptionKey;
    public int attrId;
    public double value;
    public string colorCode;
}
