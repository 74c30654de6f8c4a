namespace Zererizoz.Client;

/// <summary>A kind of donation.</summary>
public partial class GuildDonationEntry(WPDGuildDonationEntry row) : IRecord
{
    public int EntryId { get; } = row.entryId;
    public int Amount { get; } = row.amount;
    public int DailyLimit { get; } = row.dailyLimit;
    public int GuildPoint { get; } = row.guildPoint;
    public int DonationCount { get; set; } // the hero's today
    public int RealLimit => DailyLimit - DonationCount;
    int IRecord.Id => EntryId;
}

/// <summary>What the guild's shop sells for guild points.</summary>
public partial class GuildProduct(WPDGuildProduct row) : IRecord
{
    public int ProductId { get; } = row.productId;
    public int RequiredGuildLevel { get; } = row.requiredGuildLevel;
    public int DailyChangeLimit { get; } = row.dailyChangeLimit; // purchases a day
    public int GuildPoint { get; } = row.guildPoint; // its price
    public int ItemId { get; } = row.itemId;
    public int Count { get; } = row.count;
    public int SortNo { get; } = row.sortNo;
    public int BuyCount { get; set; } // the hero's today
    int IRecord.Id => ProductId;
}

/// <summary>A rank within a guild: 1 its master, 2, 3.</summary>
public partial class GuildMemberGrade(WPDGuildMemberGrade row) : IRecord
{
    public int MemberGrade { get; } = row.guildMemberGrade;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;

    /// <summary>What members of the rank may do.</summary>
    public string Authority => Say(MemberGrade switch { 1 => "A27_TXT_092", 2 => "A27_TXT_090", _ => "A27_TXT_089" });
    int IRecord.Id => MemberGrade;
}
