namespace Zererizoz.LocalRealm;

/// <summary>The dungeons that a hero plays alone.</summary>
static class SoloDungeons
{
    /// <summary>The story dungeons, one in each of the first regions, with the boss of that region.</summary>
    static readonly (int Continent, string Scene, Words Name)[] Stories =
    [
        (1, "Mill", ("The Old Mill", "낡은 방앗간")), (2, "Hollow", ("Thornweb Hollow", "가시거미 굴")), (3, "Quarry", ("Grask's Quarry", "그라스크의 채석장")),
        (4, "Galleon", ("The Salt Galleon", "소금 범선")), (5, "Roost", ("Icewing's Roost", "얼음날개의 둥지")),
    ];

    /// <summary>The difficulty at which the story leads into a dungeon.</summary>
    public const int ForQuest = 0;

    /// <summary>The difficulties that a player can choose.</summary>
    public static readonly int[] Difficulties = [1, 2, 3];

    /// <returns>the main quest that leads into a story dungeon, which opens with it; 0 if none does.</returns>
    static int QuestInto(int dungeon) => Quests.FirstThat(goal => goal.DungeonId == dungeon);

    /// <summary>What the cards of a victory may hold. A box stands for gear of its kind and grade.</summary>
    static int[] CardPrizes(int grade) =>
        [Items.GearBox + 10 + grade, Items.GearBox + 20 + grade, Items.Orichalcum, Items.JewelShard + 1, Items.RiddlePiece, Items.OwnDiaPocket];

    /// <summary>The harder a story dungeon is played, the rarer are the materials among its cards.</summary>
    static IEnumerable<int> StoryPrizes(int difficulty) =>
        CardPrizes(grade: 1 + difficulty).Concat(((int[])[Items.MarblePiece, Items.ShiningOrichalcum, Items.Seed]).Take(difficulty));

    static int After(int menuNo) => Quests.QuestThatOpens(menuNo);

    public static void Fill(WPDGameDatas data, Texts texts)
    {
        FillStories(data, texts);
        FillGrowth(data, texts);
        FillGold(data, texts);
    }

    /// <summary>Monsters of a mode are numbered by it, so that a region's own are never mistaken for them.</summary>
    static int StoryBoss(int dungeon, int difficulty) => GreatFoe.InDungeon + dungeon * 10 + difficulty;

    /// <param name="kind">of its region's four, from 1.</param>
    public static int StoryMonster(int dungeon, int difficulty, int kind) => 11_000 + dungeon * 100 + difficulty * 10 + kind;

    public static int TrialMonster(int tradition, int wave) => 12_000 + tradition * 10 + wave;
    public static int Thief(int tradition) => 13_000 + tradition;

    /// <summary>The middles of a story dungeon's rooms, in the order in which the hero comes to them.</summary>
    public static PDVector3[] RoomsOf(int dungeon) => [new(0, 0, -22), new(dungeon % 2 == 1 ? 18 : -18, 0, -2), new(0, 0, 16)];

    /// <summary>Where the boss of every story dungeon stands.</summary>
    public static PDVector3 Lair => new(0, 0, 40);

    /// <summary>
    /// Where Icewing keeps what she believes to be her egg. She doesn't hide it from who stands before her, and who shoots from afar has it in his picture.
    /// </summary>
    public static PDVector3 Nest => new(3.2f, 0, 46.6f);

    static void FillStories(WPDGameDatas data, Texts texts)
    {
        var dungeons = Enumerable.Range(1, Stories.Length).ToArray();
        var plays = (from id in dungeons
                     let land = Continents.All[Stories[id - 1].Continent]
                     from difficulty in QuestInto(id) > 0 ? [.. Difficulties, ForQuest] : Difficulties
                     let level = difficulty == ForQuest ? land.MinLevel + 10 : land.MaxLevel * (1 + difficulty) / 2
                     select (Id: id, Continent: land.Id, Difficulty: difficulty, Level: level)).ToArray();
        data.storyDungeons =
        [
            .. from id in dungeons
               let story = Stories[id - 1]
               select new WPDStoryDungeon
               {
                   storyDungeonId = id, continentId = story.Continent,
                   nameKey = texts.Add("DUNGEON_NAME", id, story.Name),
                   requiredMainQuestId = QuestInto(id) is > 0 and var quest ? quest : After(MenuNo.Dungeons),
                   sceneName = $"Story_{id:00}_{story.Scene}", startZPosition = -40, locationId = LocationNo.StoryDungeon,
                   rewardPick2UnOwnDia = 10, rewardPick3UnOwnDia = 20, rewardPick4UnOwnDia = 30,
                   rewardPickAllUnOwnDia = 50,
               },
        ];
        data.storyDungeonDifficulties = [.. plays.Select(play => new WPDStoryDungeonDifficulty
        {
            storyDungeonId = play.Id, difficulty = play.Difficulty, recommandPower = Classes.UsualPower(play.Level), ownGold = Yields.GoldAt(play.Level, 2),
            exp = Yields.ExpAt(play.Level, 1), monsterId = StoryBoss(play.Id, play.Difficulty),
        })];
        data.monsters =
        [
            .. data.monsters,
            .. from play in plays
               select Like(Monsters.BossOf(play.Continent), StoryBoss(play.Id, play.Difficulty), play.Level, strength: 8, size: 1.8),
            .. from play in plays
               from kind in Monsters.Kinds(play.Continent)
               select Like(Monsters.KindOf(play.Continent, kind), StoryMonster(play.Id, play.Difficulty, kind), play.Level),
        ];
        data.storyDungeonAvailableRewards =
        [
            .. from play in plays
               from prize in StoryPrizes(Math.Max(play.Difficulty, 1)).Index()
               select new WPDStoryDungeonAvailableReward
               {
                   storyDungeonId = play.Id, difficulty = play.Difficulty, rewardNo = prize.Index + 1, itemId = prize.Item,
               },
        ];
        data.storyDungeonObstacles =
        [
            .. from id in dungeons
               from obstacle in Enumerable.Range(1, 3)
               select new WPDStoryDungeonObstacle { storyDungeonId = id, obstacleId = obstacle },
        ];
        data.storyDungeonClearGrades = [.. Enumerable.Range(1, 3).Select(grade => new WPDStoryDungeonClearGrade
        {
            storyDungeonClearGradeId = grade, playTimeLimit = 30 + 70 * grade, goldRewardRate = 16_000 - grade * 3000,
            expRewardRate = 16_000 - grade * 3000,
        })];
        data.storyDungeonAdditionalEnters =
        [
            .. from difficulty in Difficulties
               from turn in Enumerable.Range(1, 3)
               select new WPDStoryDungeonAdditionalEnter
               {
                   difficulty = difficulty, turn = turn, itemId = Items.RiddlePiece,
               },
        ];

        // A dungeon's monsters have the names and figures of its region's.
        WPDMonster Like(int fieldId, int id, int level, double strength = 1, double size = 1)
        {
            var model = data.monsters.First(monster => monster.monsterId == fieldId);
            return Monsters.Make(id, model.monsterCharacterId, level, model.nameKey, strength, size);
        }
    }

    public static IEnumerable<int> Traditions => Enumerable.Range(0, Classes.Traditions);

    public static int Power(int tradition) => Classes.UsualPower(DailyLevel(tradition));

    /// <summary>The monsters of the daily dungeons suit a hero who has just reached their tradition, or in the first one the dungeon.</summary>
    static int DailyLevel(int tradition) => Math.Max(tradition * Levels.OfTradition, 35);

    static void FillGrowth(WPDGameDatas data, Texts texts)
    {
        const int figures = 40; // after it come those who go for the hero from the start
        int[] waves = [1, 4, 2, 7, 12]; // their shapes
        data.expDungeons =
        [
            new()
            {
                expDungeonId = 1, requiredMainQuestId = After(MenuNo.ExpDungeon), enterCount = 2, waveCount = waves.Length, startDelayTime = 5, limitTime = 180,
                rewardDuration = 60, startZPosition = -15, locationId = LocationNo.DailyDungeon,
                rewardPick2UnOwnDia = 10, rewardPick3UnOwnDia = 20, rewardPick4UnOwnDia = 30, rewardPickAllUnOwnDia = 50,
            },
        ];
        data.expDungeonDifficulties = [.. Traditions.Select(t => new WPDExpDungeonDifficulty
        {
            expDungeonId = 1, tradition = t, exp = Yields.ExpOf(Venture.ExpDungeon, t), recommandPower = Power(t),
        })];
        data.expDungeonAvailableRewards =
        [
            .. from t in Traditions
               from prize in CardPrizes(grade: 3).Index()
               select new WPDExpDungeonAvailableReward
               {
                   expDungeonId = 1, tradition = t, rewardNo = prize.Index + 1, itemId = prize.Item,
               },
        ];
        data.expDungeonClearGrades = [.. Enumerable.Range(1, 3).Select(grade => new WPDExpDungeonClearGrade
        {
            expDungeonClearGradeId = grade, playTimeLimit = 45 + 45 * grade, expRewardRate = 16_000 - grade * 3000,
        })];
        string[] names =
            [.. waves.Select((shape, i) => texts.Add("MONSTER_NAME", TrialMonster(0, i + 1), new Words("Trial", "시험장") + Monsters.Shapes[shape - 1].Name))];
        data.monsters = [.. data.monsters, .. from t in Traditions
                                              from wave in waves.Index()
                                              select Monsters.Make(TrialMonster(t, wave.Index + 1), figures + wave.Item, DailyLevel(t), names[wave.Index])];
    }

    static void FillGold(WPDGameDatas data, Texts texts)
    {
        const int figure = 66; // a goblin who runs for the exit
        data.goldDungeons =
        [
            new()
            {
                goldDungeonId = 1, requiredMainQuestId = After(MenuNo.GoldDungeon), enterCount = 2, waveCount = 5, startDelayTime = 5, limitTime = 180,
                rewardDuration = 60, waveInterval = 12, spawnInterval = 5,
                startZPosition = 10, startRadius = 3, spawnZPosition = 40, spawnRadius = 3, targetZPosition = -40, targetRadius = 3,
                locationId = LocationNo.DailyDungeon,
            },
        ];
        data.goldDungeonDifficulties = [.. Traditions.Select(t => new WPDGoldDungeonDifficulty
        {
            goldDungeonId = 1, tradition = t, recommandPower = Power(t),
        })];
        data.goldDungeonAvailableRewards =
        [
            .. from t in Traditions
               from reward in new[] { (1, Items.GoldPocket), (2, Items.GoldPocket + 1) }
               select new WPDGoldDungeonAvailableReward
               {
                   goldDungeonId = 1, tradition = t, rewardNo = reward.Item1, itemId = reward.Item2,
               },
        ];
        string thief = texts.Add("MONSTER_NAME", Thief(0), ("Vault Thief", "금고 도둑"));
        data.monsters = [.. data.monsters, .. Traditions.Select(t => Monsters.Make(Thief(t), figure, DailyLevel(t), thief))];
    }
}
