namespace Zererizoz.Client;

/// <summary>A buff that guilds raise together and members receive for guild points.</summary>
public partial class GuildBuff(WPDGuildBuff row) : IRecord
{
    public int BuffId { get; } = row.buffId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int ConsumeGuildPoint { get; } = row.consumeGuildPoint; // to receive it
    public bool IsGuildLevel { get; } = row.isGuildLevel; // the other buffs can't pass its level
    public List<GuildBuffLevel> GuildBuffLevelList { get; } = [];
    public int Level { get; set; } // the guild's
    public GuildBuffLevel GuildBuffLevel => GetLevel(Level);
    public bool IsMaxLevel => GetLevel(Level + 1) == null;
    public GuildBuffLevel GetLevel(int level) => GuildBuffLevelList.Find(static entry => entry.Level, level);
    int IRecord.Id => BuffId;
}

public partial class GuildBuffLevel(WPDGuildBuffLevel row)
{
    public int BuffId { get; } = row.buffId;
    public int Level { get; } = row.level;
    public int RequiredWaterOfLife { get; } = row.requiredWaterOfLife; // from the guild's stock, to reach it
    public int RequiredUnOwnGold { get; } = row.requiredUnOwnGold;
    public int Duration { get; } = row.duration; // seconds, once received
    public float Factor { get; } = (float)row.factor; // 1.1 for ten per cent more

    public string Description => BuffId switch
    {
        1 => Describe("A27_TXT_131"),
        2 => Describe("A27_TXT_133"),
        3 => Describe("A27_TXT_134"),
        4 => Describe("A27_TXT_132"),
        _ => "",
    };

    string Describe(string key) => Say(key, (int)MathF.Round((Factor - 1) * 100));
}
