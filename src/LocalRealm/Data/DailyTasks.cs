namespace Zererizoz.LocalRealm;

/// <summary>What each day asks of a hero, and what a run of it is worth when he buys it back. Heroes get it with their snapshot.</summary>
static class DailyTasks
{
    // The client's numbers for what a task is known for.
    const int Exp = 1, Dia = 2, Gold = 3, Achievement = 6, Fame = 7, BeadPowder = 8, MagicPowder = 12;
    const int ByTradition = 1, ByChapter = 2;
    const int Daily = 2, Suppression = 5;

    /// <param name="Id">of the client's windows; <paramref name="Menu"/>: with which it opens.</param>
    /// <param name="Play">what it asks for; null for hunting, which is paid by chapter.</param>
    /// <param name="Repeats">yesterday's runs can be bought back.</param>
    readonly record struct Assignment(int Id, int Menu, Words Name, Venture? Play = null, bool Repeats = true)
    {
        public int Kind => Play == null ? ByChapter : ByTradition;
    }

    static readonly Assignment[] Assignments =
    [
        new(1, MenuNo.ExpDungeon, ("Trial of Growth", "성장의 시험장"), Venture.ExpDungeon),
        new(2, MenuNo.DailyQuests, ("Daily Quests", "일일 퀘스트")),
        new(3, MenuNo.Tomb, ("Darar's Tomb", "다라르의 무덤"), Venture.Tomb),
        new(4, MenuNo.TradeShip, ("Trade Ship", "무역선"), Venture.TradeShip),
        new(5, MenuNo.SuppressionQuests, ("Suppression Quests", "토벌 퀘스트")),
        new(6, MenuNo.GoldDungeon, ("Gold Vault", "황금 금고"), Venture.GoldDungeon),
        new(7, MenuNo.CursedDock, ("Cursed Dock", "저주받은 부두"), Venture.CursedDock),
        new(10, MenuNo.Dungeons, ("Story Dungeon: Easy", "스토리 던전: 쉬움"), Venture.StoryDungeon, Repeats: false),
        new(11, MenuNo.Dungeons, ("Story Dungeon: Normal", "스토리 던전: 보통"), Venture.StoryDungeon, Repeats: false),
        new(12, MenuNo.Dungeons, ("Story Dungeon: Hard", "스토리 던전: 어려움"), Venture.StoryDungeon, Repeats: false),
        new(13, MenuNo.BossAnnihilation, ("Boss Annihilation", "우두머리 토벌"), Venture.BossAnnihilation),
        new(14, MenuNo.CoralIsland, ("Coral Island", "산호섬")),
        new(15, MenuNo.Arena, ("Arena", "투기장"), Venture.Arena),
        new(16, MenuNo.SecretChamber, ("Secret Chamber", "비밀의 방"), Venture.SecretChamber),
        new(17, MenuNo.PartyDungeons, ("Fallen City", "몰락한 도시"), Venture.FallenCity),
        new(18, MenuNo.FieldOfHonor, ("Field of Honor", "명예의 전장"), Venture.FieldOfHonor),
        new(19, MenuNo.Mine, ("Redevev Mine", "레데베브 광산"), Venture.Mine),
        new(20, MenuNo.Arena, ("Team Battlefield", "팀 전장"), Venture.TeamBattlefield),
        new(21, MenuNo.Arena, ("Guild Battlefield", "길드 전장"), Venture.GuildBattlefield),
        new(22, MenuNo.Tournament, ("Tournament", "토너먼트"), Venture.Tournament),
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
               let gives = GivesOf(assignment)
               select new WPDTaskEntry
               {
                   entryId = assignment.Id, nameKey = $"TASK_NAME_{assignment.Id:0000}", activationNo = assignment.Menu,
                   isLastTask = assignment.Repeats, lastTaskRewardType = assignment.Kind,
                   rewardDiv1 = gives[0], rewardDiv2 = gives.ElementAtOrDefault(1), rewardDiv3 = gives.ElementAtOrDefault(2),
               },
        ];
        snapshot.taskTraditionRewards =
        [
            .. from assignment in Assignments
               where assignment.Play != null
               from tradition in Enumerable.Range(0, Classes.Traditions)
               select RewardOf(assignment.Id, assignment.Play.Value, tradition),
        ];
        snapshot.taskMainChapterRewards =
            [.. from assignment in Assignments where assignment.Play == null from chapter in Quests.ChapterIds select RewardIn(chapter, assignment.Id)];
    }

    /// <summary>What a task is known for: at most three things.</summary>
    static int[] GivesOf(Assignment assignment)
    {
        if (assignment.Play is not { } play) return [Exp, assignment.Id == Suppression ? Dia : Gold];
        var yield = Yields.Of(play);
        (int Kind, double Amount)[] all =
        [
            (Exp, yield.Exp), (Gold, yield.Gold), (Achievement, yield.Achievement), (Fame, yield.Fame), (BeadPowder, yield.BeadPowder),
            (MagicPowder, yield.MagicPowder),
        ];
        return [.. from one in all where one.Amount > 0 select one.Kind];
    }

    static WPDTaskTraditionReward RewardOf(int id, Venture play, int tradition)
    {
        var (yield, price) = (Yields.Of(play), Yields.PriceOf(play, tradition));
        return new()
        {
            entryId = id, tradition = tradition, exp = Yields.ExpOf(play, tradition), ownGold = Yields.GoldOf(play, tradition),
            famePoint = yield.Fame, achievePoint = yield.Achievement, beadPowder = yield.BeadPowder, magicPowder = yield.MagicPowder,
            totalGoldPerCount = price.Gold, unOwnDiaPerCount = price.Dia,
        };
    }

    /// <summary>A round of a hunt, or a visit to the island, for a hero who has come to that chapter.</summary>
    static WPDTaskMainChapterReward RewardIn(int chapter, int id)
    {
        const int island = 10; // minutes of hunting
        int level = Quests.LevelBefore(chapter), rank = Bounties.RankOf(level);
        var (exp, gold, dia) = id switch
        {
            Daily => (Bounties.DailyExp(rank, stars: 3), Bounties.DailyPockets(rank) * Bounties.PocketGold, 0),
            Suppression => (Bounties.SuppressionExp(rank), 0, Bounties.SuppressionDia(rank)),
            _ => (Yields.ExpAt(level, island), Yields.GoldAt(level, island), 0),
        };
        var price = Yields.PriceOf(level, exp, gold + dia * Yields.GoldPerDia);
        return new()
        {
            entryId = id, mainChapterId = chapter, exp = exp, ownGold = gold, ownDia = dia, totalGoldPerCount = price.Gold, unOwnDiaPerCount = price.Dia,
        };
    }
}
