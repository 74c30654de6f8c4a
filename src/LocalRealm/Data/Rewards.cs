using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>What each day brings, and what is given for coming back and for growing. Heroes get it with their snapshot.</summary>
static class Rewards
{
    const int Exp = 1, Dia = 2, Gold = 3, Achievement = 6, Fame = 7, Essence = 11, Powder = 12;
    const int ByTradition = 1, ByChapter = 2;

    /// <param name="Id">of the client's windows; <paramref name="Menu"/>: with which it opens.</param>
    /// <param name="Repeats">yesterday's runs can be bought back.</param>
    readonly record struct Assignment(int Id, int Menu, Words Name, bool Repeats, int Kind, params int[] Gives);

    static readonly Assignment[] Assignments =
    [
        new(1, 24, ("Trial of Growth", "성장의 시험장"), true, ByTradition, Exp),
        new(2, 15, ("Daily Quests", "일일 퀘스트"), true, ByChapter, Exp, Gold),
        new(3, 13, ("Darar's Tomb", "다라르의 무덤"), true, ByTradition, Exp, Fame),
        new(4, 14, ("Trade Ship", "무역선"), true, ByTradition, Exp, Gold),
        new(5, 16, ("Suppression Quests", "토벌 퀘스트"), true, ByChapter, Exp, Dia),
        new(6, 25, ("Gold Vault", "황금 금고"), true, ByTradition, Gold),
        new(7, 26, ("Cursed Dock", "저주받은 부두"), true, ByTradition, Exp, Powder),
        new(10, 1, ("Story Dungeon: Normal", "이야기 던전: 보통"), false, ByTradition, Exp),
        new(11, 1, ("Story Dungeon: Hard", "이야기 던전: 어려움"), false, ByTradition, Exp),
        new(12, 1, ("Story Dungeon: Very Hard", "이야기 던전: 매우 어려움"), false, ByTradition, Exp),
        new(13, 20, ("Boss Annihilation", "우두머리 토벌"), true, ByTradition, Exp, Achievement),
        new(14, 23, ("Coral Island", "산호섬"), true, ByChapter, Exp),
        new(15, 21, ("Arena", "투기장"), true, ByTradition, Fame), new(16, 45, ("Secret Chamber", "비밀의 방"), true, ByTradition, Exp, Essence),
        new(17, 44, ("Fallen City", "몰락한 도시"), true, ByTradition, Exp, Powder),
        new(18, 8, ("Field of Honor", "명예의 전장"), true, ByTradition, Fame),
        new(19, 22, ("Redevev Mine", "레데베브 광산"), true, ByTradition, Exp, Powder),
        new(20, 21, ("Team Battlefield", "팀 전장"), true, ByTradition, Fame, Achievement),
        new(21, 21, ("Guild Battlefield", "길드 전장"), true, ByTradition, Fame, Achievement),
        new(22, 53, ("Tournament", "토너먼트"), true, ByTradition, Fame, Achievement),
    ];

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
        foreach (var assignment in Assignments) texts.Add("TASK_NAME", assignment.Id, assignment.Name);
        for (int i = 0; i < Activities.Length; i++) texts.Add("ACTIVITY_NAME", i + 1, Activities[i].Name);
    }

    public static void Describe(WPDAccountHeroInfo snapshot)
    {
        DescribeAssignments(snapshot);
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

    static void DescribeAssignments(WPDAccountHeroInfo snapshot)
    {
        snapshot.taskEntries = [.. from assignment in Assignments
                                   select new WPDTaskEntry
                                   {
                                       entryId = assignment.Id, nameKey = $"TASK_NAME_{assignment.Id:0000}", activationNo = assignment.Menu,
                                       isLastTask = assignment.Repeats, lastTaskRewardType = assignment.Kind,
                                       rewardDiv1 = assignment.Gives[0], rewardDiv2 = assignment.Gives.ElementAtOrDefault(1),
                                   }];
        snapshot.taskTraditionRewards = [.. from assignment in Assignments
                                            where assignment.Kind == ByTradition
                                            from tradition in Enumerable.Range(0, Classes.Traditions)
                                            let growth = tradition + 1
                                            let gives = assignment.Gives
                                            select new WPDTaskTraditionReward
                                            {
                                                entryId = assignment.Id, tradition = tradition,
                                                exp = gives.Contains(Exp) ? 2_000 * growth * growth : 0,
                                                ownGold = gives.Contains(Gold) ? 3_000 * growth : 0,
                                                famePoint = gives.Contains(Fame) ? 5 * growth : 0,
                                                achievePoint = gives.Contains(Achievement) ? 5 * growth : 0,
                                                starEssence = gives.Contains(Essence) ? 10 * growth : 0,
                                                magicPowder = gives.Contains(Powder) ? 50 * growth : 0,
                                                totalGoldPerCount = 2_000 * growth, unOwnDiaPerCount = 10,
                                            }];
        snapshot.taskMainChapterRewards = [.. from assignment in Assignments
                                              where assignment.Kind == ByChapter
                                              from chapter in Quests.ChapterIds
                                              select new WPDTaskMainChapterReward
                                              {
                                                  entryId = assignment.Id, mainChapterId = chapter, exp = 5_000 * chapter,
                                                  ownGold = assignment.Gives.Contains(Gold) ? 2_000 * chapter : 0,
                                                  ownDia = assignment.Gives.Contains(Dia) ? 5 * chapter : 0,
                                                  totalGoldPerCount = 1_000 * chapter, unOwnDiaPerCount = 10,
                                              }];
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
