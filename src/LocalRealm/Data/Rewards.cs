using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>What each day brings, and what is given for coming back and for growing. Heroes get it with their snapshot.</summary>
static class Rewards
{
    /// <summary>Deeds of a day that count as activity. The time played counts in seconds.</summary>
    static readonly (int Type, Words Name, int Seconds, int Count, int Points)[] Activities =
    [
        (1, ("Play for an hour", "한 시간 접속"), 3600, 0, 20), (3, ("Spend diamonds", "다이아 사용"), 0, 100, 10),
        (4, ("Story dungeons", "이야기 던전"), 0, 3, 10),
        (7, ("Trade ship", "무역선"), 0, 1, 10), (8, ("Darar's tomb", "다라르의 무덤"), 0, 1, 10), (10, ("Enchant gear", "장비 강화"), 0, 3, 10),
        (12, ("Defeat monsters", "몬스터 처치"), 0, 300, 10),
        (13, ("Daily quest rounds", "일일 퀘스트"), 0, 10, 10), (14, ("Arena", "투기장"), 0, 1, 10), (15, ("Constellations", "별자리"), 0, 3, 10),
    ];

    static readonly int[] Gifts =
    [
        Items.GoldPocket, Items.Crystal, Items.ProtectionScroll, Items.GearTicket, Items.StarEssence, Items.PetTicket, Items.OwnDiaPocket,
    ];

    public static void AddTexts(Texts texts)
    {
        DailyTasks.AddTexts(texts);
        for (int i = 0; i < Activities.Length; i++) texts.Add("ACTIVITY_NAME", i + 1, Activities[i].Name);
    }

    public static void Describe(WPDAccountHeroInfo snapshot)
    {
        DescribeActivity(snapshot);
        int[] levels = [10, 20, 30, 40, 50, 60, 80, 100, 150, 200, 300, 400, 500];
        snapshot.heroLevelRewards = [.. levels.Select((level, i) => new WPDHeroLevelReward
        {
            rewardNo = i + 1, heroLevel = level, ownGold = 200 * level, magicPowder = 10 * level,
        })];
        snapshot.heroLevelRewardItems = [.. levels.Select((_, i) => new WPDHeroLevelRewardItem
        {
            rewardNo = i + 1, itemId = Gifts[i % Gifts.Length], count = 1 + i / 3,
        })];
        snapshot.continuationLoginRewardItems = [.. Gifts.Select((item, i) => new WPDContinuationLoginRewardItem
        {
            loginCount = i + 1, rewardNo = i + 1, itemId = item, count = 1 + i / 2,
        })];
        var months = Enumerable.Range(1, 28).ToArray();
        snapshot.accumulateLoginRewards = [.. months.Select(day => new WPDAccumulateLoginReward
        {
            loginCount = day, magicPowder = 50 * day,
        })];
        snapshot.accumulateLoginRewardItems = [.. months.Select(day => new WPDAccumulateLoginRewardItem
        {
            loginCount = day, rewardNo = 1, type = 2, itemId = Gifts[day % Gifts.Length], itemCount = 1 + day / 7,
        })];
        int[] minutes = [5, 15, 30, 60, 120];
        snapshot.dailyAccessRewards = [.. minutes.Select((minute, i) => new WPDDailyAccessReward
        {
            rewardNo = i + 1, accessTime = minute * 60, itemId = Gifts[i], count = 1,
        })];
    }

    static void DescribeActivity(WPDAccountHeroInfo snapshot)
    {
        snapshot.dailyActiveEntries = [.. Activities.Select((deed, i) => new WPDDailyActiveEntry
        {
            entryId = i + 1, nameKey = $"ACTIVITY_NAME_{i + 1:0000}", objectType = deed.Type, objectValue = deed.Seconds,
            objectCount = deed.Count, activePoint = deed.Points,
        })];
        int[] points = [20, 40, 60, 80, 100];
        snapshot.dailyActiveRewards = [.. points.Select((point, i) => new WPDDailyActiveReward
        {
            rewardNo = i + 1, activePoint = point, ownGold = 100 * point, magicPowder = point, vipPoint = i,
        })];
        snapshot.dailyActiveRewardItems = [.. points.Select((_, i) => new WPDDailyActiveRewardItem
        {
            rewardNo = i + 1, itemId = Gifts[i], count = 1,
        })];
    }
}
