namespace Zererizoz.Protocol;

/// <summary>Left out while there is no such event.</summary>
public sealed partial class WPDLevelUpPackageEvent : WPDPacketData
{
    public string startTime;
    public string endTime;
    public int rewardDay;
}

public sealed partial class WPDLevelUpPackageEventEntry : WPDPacketData
{
    public int entryId;
    public int requiredHeroLevel;
    public int moneyType; // 1 dia, else own dia
    public int amount;
}

/// <summary>Left out while there is no such event.</summary>
public sealed partial class WPDLevelUpPackageEvent2 : WPDPacketData
{
    public string startTime;
    public string endTime;
    public int rewardDay;
}

public sealed partial class WPDLevelUpPackageEvent2Entry : WPDPacketData
{
    public int entryId;
    public int requiredHeroLevel;
    public int moneyType; // 1 dia, else own dia
    public int amount;
    public int itemId;
    public int itemCount;
}

/// <summary>Left out while there is no such event.</summary>
public sealed partial class WPDLevelUpPackageEvent3 : WPDPacketData
{
    public string startTime;
    public string endTime;
    public int rewardDay;
}

public sealed partial class WPDLevelUpPackageEvent3Entry : WPDPacketData
{
    public int entryId;
    public int requiredHeroLevel;
    public int moneyType; // 1 dia, else own dia
    public int amount;
}
