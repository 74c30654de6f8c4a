using System.Globalization;

namespace Zererizoz.Client;

// What the hero has done, in all and today. The counts of a day start again when they are first asked for on the next one.
public partial class Character
{
    public long MonsterKillCount { get; set; }
    public int BossMonsterKillCount { get; set; }
    public int ComposeSuccessCount { get; set; }
    public int TranscendSuccessCount { get; set; }
    public int Difficulty1DungeonClearCount { get; set; }
    public int Difficulty2DungeonClearCount { get; set; }
    public int Difficulty3DungeonClearCount { get; set; }
    public int dailyMonsterKillCount { get; set; }

    public void AddMonsterkillCount() => MonsterKillCount++;
    public void AddBossMonsterKillCount() => BossMonsterKillCount++;
    public void AddComposeSuccessCount() => ComposeSuccessCount++;
    public void AddDifficulty1DungeonClearCount() => Difficulty1DungeonClearCount++;
    public void AddDifficulty2DungeonClearCount() => Difficulty2DungeonClearCount++;
    public void AddDifficulty3DungeonClearCount() => Difficulty3DungeonClearCount++;
    public void AddDailyMonsterKillCount() => dailyMonsterKillCount++;

    static DateTime Today => Config.GameConfig.GetCurrentServerTime().Date;

    // --- Revivals on the spot; each one of a day costs more ---

    DateTime revivalDate;
    int revivalCount;

    public void SetRevivalCount(DateTime date, int count) => (revivalDate, revivalCount) = (date, count);
    public int GetRevivalCount() => revivalDate.Date == Today ? revivalCount : 0;

    public void AddRevivalCount() => SetRevivalCount(Today, GetRevivalCount() + 1);

    // --- Heroes cheered today ---

    public DateTime Date { get; set; } // the day of the daily quests and of these cheers
    public List<int> CheerAccountHeroList { get; set; } = [];
    public int ReceivedCheerCount { get; set; }

    public int GetCheerCount() => Date.Date == Today ? CheerAccountHeroList.Count : 0;

    public void AddCheerHero(DateTime time, int accountHeroId)
    {
        if (Date.Date != time.Date)
        {
            Date = time;
            CheerAccountHeroList.Clear();
        }
        CheerAccountHeroList.Add(accountHeroId);
    }

    // --- Called by name only ---

    public void AddTranscendSuccessCount() => TranscendSuccessCount++;

    public bool IsFieldParty { get; set; }
    public int PartyDungeonEnterNo { get; set; }
    public int UseGoldBarCount { get; set; }

    /// <summary>When the day's assignments open; null for no such time.</summary>
    public DateTime? TaskOpenTime { get; set; }

    /// <summary>The same as a server writes it.</summary>
    public string TaskOpenTimeString
    {
        get;
        set
        {
            field = value;
            TaskOpenTime = value == null ? null : DateTime.ParseExact(value, "yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
        }
    }
}
