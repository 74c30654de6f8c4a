/*
 * Builds the list of daily assignments, with the rewards and prices of their runs. AddTexts
 * registers the names, and Describe writes three tables into a hero's snapshot. Whether Play is
 * set decides how an assignment is paid: RewardOf makes a row for each tradition from Yields,
 * while RewardIn makes one for each main chapter from Bounties or Yields. Nothing is kept between
 * calls; all is reckoned anew from Assignments.
 */
namespace Zererizoz.LocalRealm;

/// <summary>What each day asks of a hero, and what a run of it is worth when he buys it back. Heroes get it with their snapshot.</summary>
static class DailyTasks
{
    /// <param name="Id">an <see cref="AssignmentId"/>; <paramref name="Menu"/>: with which it opens.</param>
    /// <param name="Play">what it asks for; null for hunting, which is paid by chapter.</param>
    /// <param name="Repeats">yesterday's runs can be bought back.</param>
    readonly record struct Assignment(int Id, int Menu, Words Name, Venture? Play = null, bool Repeats = true)
    {
        /// <summary>
        /// For assignments that are named after their play. Rows that pass a name reach the primary
        /// constructor instead, where Play stays null unless given: the coral island borrows the
        /// name of Venture.Training and is still paid by chapter.
        /// </summary>
        public Assignment(int id, int menu, Venture play) : this(id, menu, play.Name(), play) { }

        /// <summary>
        /// Tells in which of the two reward tables the rows of this assignment are, so it has to
        /// agree with the conditions in Describe.
        /// </summary>
        public int Kind => Play == null ? AssignmentPay.ByChapter : AssignmentPay.ByTradition;
    }

    /// <summary>
    /// The three story dungeons share one play, so each needs a name of its own, and their reward
    /// rows differ only in entryId.
    /// </summary>
    static readonly Assignment[] Assignments =
    [
        new(AssignmentId.ExpDungeon, MenuNo.ExpDungeon, Venture.ExpDungeon),
        new(AssignmentId.DailyQuests, MenuNo.DailyQuests, ("Daily Quests", "일일 퀘스트")),
        new(AssignmentId.Tomb, MenuNo.Tomb, Venture.Tomb),
        new(AssignmentId.TradeShip, MenuNo.TradeShip, Venture.TradeShip),
        new(AssignmentId.SuppressionQuests, MenuNo.SuppressionQuests, ("Suppression Quests", "토벌 퀘스트")),
        new(AssignmentId.GoldDungeon, MenuNo.GoldDungeon, Venture.GoldDungeon),
        new(AssignmentId.CursedDock, MenuNo.CursedDock, Venture.CursedDock),
        new(AssignmentId.EasyStory, MenuNo.Dungeons, ("Story Dungeon: Easy", "스토리 던전: 쉬움"), Venture.StoryDungeon, Repeats: false),
        new(AssignmentId.NormalStory, MenuNo.Dungeons, ("Story Dungeon: Normal", "스토리 던전: 보통"), Venture.StoryDungeon, Repeats: false),
        new(AssignmentId.HardStory, MenuNo.Dungeons, ("Story Dungeon: Hard", "스토리 던전: 어려움"), Venture.StoryDungeon, Repeats: false),
        new(AssignmentId.BossAnnihilation, MenuNo.BossAnnihilation, Venture.BossAnnihilation),
        new(AssignmentId.CoralIsland, MenuNo.CoralIsland, Venture.Training.Name()),
        new(AssignmentId.Arena, MenuNo.Arena, Venture.Arena),
        new(AssignmentId.SecretChamber, MenuNo.SecretChamber, Venture.SecretChamber),
        new(AssignmentId.FallenCity, MenuNo.PartyDungeons, Venture.FallenCity),
        new(AssignmentId.FieldOfHonor, MenuNo.FieldOfHonor, Venture.FieldOfHonor),
        new(AssignmentId.Mine, MenuNo.Mine, Venture.Mine),
        new(AssignmentId.TeamBattlefield, MenuNo.Arena, Venture.TeamBattlefield),
        new(AssignmentId.GuildBattlefield, MenuNo.Arena, Venture.GuildBattlefield),
        new(AssignmentId.Tournament, MenuNo.Tournament, Venture.Tournament),
    ];

    public static void AddTexts(Texts texts)
    {
        // Describe spells these keys out as TASK_NAME_ and four digits, so both have to go by the
        // same ids.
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
                   // The first reward must exist, or gives[0] throws; a play therefore has to
                   // yield at least one of the kinds in GivesOf. A missing second or third becomes
                   // 0, and a fourth would be left out.
                   entryId = assignment.Id, nameKey = $"TASK_NAME_{assignment.Id:0000}", activationNo = assignment.Menu,
                   isLastTask = assignment.Repeats, lastTaskRewardType = assignment.Kind,
                   rewardDiv1 = gives[0], rewardDiv2 = gives.ElementAtOrDefault(1), rewardDiv3 = gives.ElementAtOrDefault(2),
               },
        ];
        // A row for each pair of assignment and tradition, with traditions counted from 0.
        snapshot.taskTraditionRewards =
        [
            .. from assignment in Assignments
               where assignment.Play != null
               from tradition in Enumerable.Range(0, Classes.Traditions)
               select RewardOf(assignment.Id, assignment.Play.Value, tradition),
        ];
        // This concerns the daily quests, the suppression quests and the coral island, each with a
        // row for every chapter.
        snapshot.taskMainChapterRewards =
            [.. from assignment in Assignments where assignment.Play == null from chapter in Quests.ChapterIds select RewardIn(chapter, assignment.Id)];
    }

    /// <summary>What a task is known for: at most three things.</summary>
    static int[] GivesOf(Assignment assignment)
    {
        // Has to come before the test of Play, which is null for these quests too and would
        // promise gold, while RewardIn pays them in dia and no gold.
        if (assignment.Id == AssignmentId.SuppressionQuests) return [(int)RewardType.EXP, (int)RewardType.DIA];
        if (assignment.Play is not { } play) return [(int)RewardType.EXP, (int)RewardType.GOLD];
        var yield = Yields.Of(play);
        (RewardType Kind, double Amount)[] all =
        [
            (RewardType.EXP, yield.Exp), (RewardType.GOLD, yield.Gold), (RewardType.ACHIEVEMENT, yield.Achievement), (RewardType.FAME, yield.Fame),
            (RewardType.BEAD, yield.BeadPowder), (RewardType.MAGICPOWDER, yield.MagicPowder),
        ];
        // Keeps the order of the list above, which thus decides what is shown first: experience,
        // then gold.
        return [.. from one in all where one.Amount > 0 select (int)one.Kind];
    }

    static WPDTaskTraditionReward RewardOf(int id, Venture play, int tradition)
    {
        // Experience, gold and price vary with the tradition; fame, achievement and the two
        // powders are the same for all.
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
        // The chapter stands for a level and the level for a rank, so the reward depends on the
        // chapter reached and not on the hero's exact level.
        int level = Quests.LevelBefore(chapter), rank = Bounties.RankOf(level);
        // Gold of the daily quests comes in pockets, so their number is multiplied by what one
        // holds. The last arm takes any other id: a new assignment without a play would be paid
        // like the island, as ten minutes of hunting, until it has an arm of its own.
        var (exp, gold, dia) = id switch
        {
            AssignmentId.DailyQuests => (Bounties.DailyExp(rank, stars: 3), Bounties.DailyPockets(rank) * Bounties.PocketGold, 0),
            AssignmentId.SuppressionQuests => (Bounties.SuppressionExp(rank), 0, Bounties.SuppressionDia(rank)),
            _ => (Yields.ExpAt(level, island), Yields.GoldAt(level, island), 0),
        };
        // The price is reckoned from experience and gold only, so dia is first turned into its
        // worth in gold. For suppression quests that is the whole of the sum.
        var price = Yields.PriceOf(level, exp, gold + dia * Yields.GoldPerDia);
        return new()
        {
            entryId = id, mainChapterId = chapter, exp = exp, ownGold = gold, ownDia = dia, totalGoldPerCount = price.Gold, unOwnDiaPerCount = price.Dia,
        };
    }
}
