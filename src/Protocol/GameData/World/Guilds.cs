namespace Zererizoz.Protocol;

public sealed partial class WPDGuildDonationEntry : WPDPacketData
{
    public int entryId; // a GuildDonation
    public int amount; // of one donation
    public int dailyLimit; // donations
    public int guildPoint; // earned by one donation
}

public sealed partial class WPDGuildBuff : WPDPacketData
{
    public int buffId;
    public string name;
    public string nameKey;
    public int consumeGuildPoint;
    public bool isGuildLevel;
}

public sealed partial class WPDGuildBuffLevel : WPDPacketData
{
    public int buffId;
    public int level;
    public int requiredWaterOfLife;
    public int requiredUnOwnGold;
    public int duration; // seconds
    public double factor;
}

public sealed partial class WPDGuildProduct : WPDPacketData
{
    public int productId;
    public int requiredGuildLevel;
    public int dailyChangeLimit;
    public int guildPoint;
    public int itemId;
    public int count;
    public int sortNo;
}

public sealed partial class WPDGuildDungeon : WPDPacketData
{
    public int dungeonId;
    public string sceneName;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public double startRadius;
    public int spawnMonsterId;
    public int locationId;
}

public sealed partial class WPDGuildDungeonAvailableReward : WPDPacketData
{
    public int dungeonId;
    public int rewardNo;
    public int itemId;
}

public sealed partial class WPDGuildMemberGrade : WPDPacketData
{
    public int guildMemberGrade;
    public string name;
    public string nameKey;
}
