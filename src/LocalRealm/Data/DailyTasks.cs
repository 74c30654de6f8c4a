namespace Zererizoz.LocalRealm;

/// <summary>What each day asks of a hero, and what a run of it is worth when he buys it back. Heroes get it with their snapshot.</summary>
static class DailyTasks
{
    const int Exp = 1, Dia = 2, Gold = 3, Achievement = 6, Fame = 7, Essence = 11, Powder = 12;
    const int ByTradition = 1, ByChapter = 2;

    /// <param name="Id">of the client's windows; <paramref name="Menu"/>: with which it opens.</param>
    /// <param name="Repeats">yesterday's runs can be bought back.</param>
    readonly record struct Assignment(int Id, int Menu, Words Name, bool Repeats, int Kind, params int[] Gives);

    static readonly Assignment[] Assignments =
    [
        new(1, MenuNo.ExpDungeon, ("Trial of Growth", "성장의 시험장"), true, ByTradition, Exp),
        new(2, MenuNo.DailyQuests, ("Daily Quests", "일일 퀘스트"), true, ByChapter, Exp, Gold),
        new(3, MenuNo.Tomb, ("Darar's Tomb", "다라르의 무덤"), true, ByTradition, Exp, Fame, Achievement),
        new(4, MenuNo.TradeShip, ("Trade Ship", "무역선"), true, ByTradition, Exp, Gold),
        new(5, MenuNo.SuppressionQuests, ("Suppression Quests", "토벌 퀘스트"), true, ByChapter, Exp, Dia),
        new(6, MenuNo.GoldDungeon, ("Gold Vault", "황금 금고"), true, ByTradition, Gold),
        new(7, MenuNo.CursedDock, ("Cursed Dock", "저주받은 부두"), true, ByTradition, Exp, Powder),
        new(10, MenuNo.Dungeons, ("Story Dungeon: Easy", "스토리 던전: 쉬움"), false, ByTradition, Exp),
        new(11, MenuNo.Dungeons, ("Story Dungeon: Normal", "스토리 던전: 보통"), false, ByTradition, Exp),
        new(12, MenuNo.Dungeons, ("Story Dungeon: Hard", "스토리 던전: 어려움"), false, ByTradition, Exp),
        new(13, MenuNo.BossAnnihilation, ("Boss Annihilation", "우두머리 토벌"), true, ByTradition, Exp, Achievement),
        new(14, MenuNo.CoralIsland, ("Coral Island", "산호섬"), true, ByChapter, Exp),
        new(15, MenuNo.Arena, ("Arena", "투기장"), true, ByTradition, Fame, Achievement),
        new(16, MenuNo.SecretChamber, ("Secret Chamber", "비밀의 방"), true, ByTradition, Exp, Essence),
        new(17, MenuNo.PartyDungeons, ("Fallen City", "몰락한 도시"), true, ByTradition, Exp, Powder),
        new(18, MenuNo.FieldOfHonor, ("Field of Honor", "명예의 전장"), true, ByTradition, Fame, Achievement),
        new(19, MenuNo.Mine, ("Redevev Mine", "레데베브 광산"), true, ByTradition, Exp, Powder),
        new(20, MenuNo.Arena, ("Team Battlefield", "팀 전장"), true, ByTradition, Fame, Achievement),
        new(21, MenuNo.Arena, ("Guild Battlefield", "길드 전장"), true, ByTradition, Fame, Achievement),
        new(22, MenuNo.Tournament, ("Tournament", "토너먼트"), true, ByTradition, Fame, Achievement),
    ];

    public static void AddTexts(Texts texts)
    {
        foreach (var assignment in Assignments) texts.Add("TASK_NAME", assignment.Id, assignment.Name);
    }

    public static void Describe(WPDAccountHeroInfo snapshot)
    {
        snapshot.taskEntries =
        [
            .. from assignment in Assignments
               select new WPDTaskEntry
               {
                   entryId = assignment.Id, nameKey = $"TASK_NAME_{assignment.Id:0000}", activationNo = assignment.Menu,
                   isLastTask = assignment.Repeats, lastTaskRewardType = assignment.Kind,
                   rewardDiv1 = assignment.Gives[0], rewardDiv2 = assignment.Gives.ElementAtOrDefault(1),
                   rewardDiv3 = assignment.Gives.ElementAtOrDefault(2),
               },
        ];
        snapshot.taskTraditionRewards =
        [
            .. from assignment in Assignments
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
                   totalGoldPerCount = 4_000 * growth, unOwnDiaPerCount = 10,
               },
        ];
        snapshot.taskMainChapterRewards =
        [
            .. from assignment in Assignments
               where assignment.Kind == ByChapter
               from chapter in Quests.ChapterIds
               select new WPDTaskMainChapterReward
               {
                   entryId = assignment.Id, mainChapterId = chapter, exp = 5_000 * chapter,
                   ownGold = assignment.Gives.Contains(Gold) ? 2_000 * chapter : 0,
                   ownDia = assignment.Gives.Contains(Dia) ? 5 * chapter : 0,
                   totalGoldPerCount = 2_500 * chapter, unOwnDiaPerCount = 10,
               },
        ];
    }
}
