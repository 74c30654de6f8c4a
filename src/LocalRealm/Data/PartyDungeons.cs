/*
 * Builds the catalogue rows of the four kinds of party dungeon: entry limits, way points, floors,
 * monsters, rewards and clear grades. Fill is the way in and hands the same data and texts to one
 * method for each kind. These replace the dungeon's own tables but extend data.monsters by
 * spreading the old array into a new one, so that array must exist beforehand, and a second run
 * would add the monsters twice. Names go into texts, and the rows carry the keys that come back.
 */
namespace Zererizoz.LocalRealm;

/// <summary>What is played in parties: the cursed dock, the fallen city, the secret chamber and the sky dungeons.</summary>
static class PartyDungeons
{
    /// <summary>
    /// The dock's common monsters follow directly after DockBoss, as 27,001 to 27,004, and the
    /// city's other monsters use 21,000 to 21,004.
    /// </summary>
    public const int DockBoss = 27_000, CityHound = 21_005;

    /// <summary>What their monsters' panels say. How strong they are goes by the players.</summary>
    const int DockLevel = 45, CityLevel = 50, ChamberLevel = 55;

    /// <summary>Where the escort begins. The dock's scene has him there too.</summary>
    public static readonly PDVector3 EscortStart = new(0, DockEscort.Height, -42);

    /// <summary>The figures of the dock's common monsters, which go for the escort.</summary>
    static readonly int[] DockFigures = [701, 707, 705, 709];

    /// <summary>
    /// Shared by the dock and the city. The place in the array plus one becomes rewardNo, so a new
    /// order renumbers the rewards of both.
    /// </summary>
    static readonly int[] Prizes = [Items.GearBox + 13, Items.GearBox + 23, Items.BeadPowder, Items.Moonstone];

    /// <summary>Each sky dungeon has its own element and runes.</summary>
    static int[] SkyPrizes(int dungeonId) => [Items.ElementStone + dungeonId, Items.WeaponRune + dungeonId, Items.ArmorRune + dungeonId, Items.GearBox + 14];

    /// <summary>
    /// Cycles through the common monsters: with four figures, turn 5 gives 27,002. The turn must
    /// not be negative, since -1 would give 27,000, the boss. FillCursedDock numbers its rows with
    /// this method too, which keeps them in step.
    /// </summary>
    public static int DockMonster(int turn) => DockBoss + 1 + turn % DockFigures.Length;

    /// <summary>
    /// Runs from 35 in the first sky dungeon to 115 in the fifth.
    /// </summary>
    static int SkyLevel(int dungeonId) => 15 + 20 * dungeonId;

    /// <param name="kind">0 for the boss.</param>
    public static int SkyMonster(int dungeonId, int kind) => 28_000 + 10 * dungeonId + kind;

    /// <summary>
    /// The name is stored under the monster's own number, and the key that comes back goes into the
    /// row.
    /// </summary>
    static WPDMonster Monster(Texts texts, int id, int figure, int level, Words name, double strength = 2, double size = 1) =>
        Monsters.Make(id, figure, level, texts.Add("MONSTER_NAME", id, name), strength, size);

    /// <summary>
    /// The four calls touch one another only through data.monsters; another order would merely
    /// change the order of its rows.
    /// </summary>
    public static void Fill(WPDGameDatas data, Texts texts)
    {
        FillCursedDock(data, texts);
        FillFallenCity(data, texts);
        FillSecretChamber(data, texts);
        FillSkyDungeons(data, texts);
    }

    static void FillCursedDock(WPDGameDatas data, Texts texts)
    {
        // The party starts at z -48, six behind the escort's start at -42, and the way ends at 50.
        // Both ends take their height from DockEscort, as the way points do, so the whole way is
        // level.
        data.cursedDock = new()
        {
            requiredMainQuestId = Quests.QuestThatOpens(MenuNo.CursedDock),
            enterCount = 2, maxMemberCount = PartyRun.Seats, startDelayTime = 8, limitTime = 240,
            rewardDuration = 60, exp = Yields.ExpOf(Venture.CursedDock, 0), ownGold = Yields.GoldOf(Venture.CursedDock, 0),
            startYPosition = DockEscort.Height, startZPosition = -48, startRadius = 4, endYPosition = DockEscort.Height, endZPosition = 50,
            locationId = LocationNo.PartyDungeon, requiredMountTier = 0, rewardPick2UnOwnDia = 10, rewardPick3UnOwnDia = 20, rewardPick4UnOwnDia = 30,
            rewardPickAllUnOwnDia = 50,
        };
        data.cursedDockNpc = new()
        {
            nameKey = texts.Add("NPC_NAME", 100, ("Quartermaster Finn", "보급관 핀")), level = 50, maxHp = 60_000, physicalDefense = 300,
            magicalDefense = 300, dodge = 50, moveSpeed = 3.2,
        };
        // The way zigzags: odd points lie at x -6 and even ones at 6, because no % 2 is taken
        // before the multiplication, while the fifth returns to 0. Along z they are -28, -12, 4,
        // 20 and 36, between the escort's start and the end at 50.
        data.cursedDockWayPoints = [.. Enumerable.Range(1, 5).Select(no => new WPDCursedDockWayPoint
        {
            wayPointNo = no, xPosition = no == 5 ? 0 : 6 - no % 2 * 12, yPosition = DockEscort.Height, zPosition = no * 16 - 44,
        })];
        // ShapeOf counts from 1, hence the step back by one to index Shapes.
        data.monsters =
        [
            .. data.monsters, Monster(texts, DockBoss, 727, DockLevel, ("The Harbor Master", "항만장"), strength: 12, size: 1.5),
            .. DockFigures.Select((figure, i) =>
                Monster(texts, DockMonster(i), figure, DockLevel, new Words("Cursed", "저주받은") + Monsters.Shapes[Monsters.ShapeOf(figure) - 1].Name)),
        ];
        // Grades 1, 2 and 3 ask for a remaining rate of 7000, 4000 and 1000 and pay 13,000, 10,000
        // and 7000, so the best grade has the lowest number.
        data.cursedDockClearGrades = [.. Enumerable.Range(1, 3).Select(grade => new WPDCursedDockClearGrade
        {
            clearGradeId = grade, npcRemainHpRate = 10_000 - grade * 3000, rewardRate = 16_000 - grade * 3000,
        })];
        data.cursedDockAvailableRewards = [.. Prizes.Select((item, i) => new WPDCursedDockAvailableReward
        {
            rewardNo = i + 1, itemId = item,
        })];
    }

    static void FillFallenCity(WPDGameDatas data, Texts texts)
    {
        // The hidden monsters need consecutive numbers, 21,002 and 21,003, because their rows are
        // looked up as firstHidden + i.
        const int boss = 21_000, firstHidden = 21_002;
        // The order matters: six of the guard at place i are required for hidden monster i. Fallen
        // Guards thus belong to the Gilded Drake and Tax Collectors to The Treasury.
        int[] guards = [21_001, 21_004];
        data.monsters =
        [
            .. data.monsters,
            Monster(texts, boss, 612, CityLevel, ("The Last Regent", "마지막 섭정"), strength: 25, size: 2),
            Monster(texts, guards[0], 607, CityLevel, ("Fallen Guard", "몰락한 경비병")),
            Monster(texts, guards[1], 529, CityLevel, ("Tax Collector", "징세관")),
            Monster(texts, CityHound, 502, CityLevel, ("Stray Hound", "떠돌이 사냥개")),
            Monster(texts, firstHidden, 611, CityLevel, ("Gilded Drake", "금박 드레이크"), strength: 8, size: 1.6),
            Monster(texts, firstHidden + 1, 608, CityLevel, ("The Treasury", "금고지기"), strength: 8, size: 1.4),
        ];
        data.fallenCity = new()
        {
            requiredMainQuestId = Quests.QuestThatOpens(MenuNo.PartyDungeons),
            enterCount = 1, maxMemberCount = PartyRun.Seats, startDelayTime = 8, limitTime = 330,
            rewardDuration = 60, exp = Yields.ExpOf(Venture.FallenCity, 0), ownGold = Yields.GoldOf(Venture.FallenCity, 0), failRewardFactor = 0.3,
            startZPosition = -46, startRadius = 4,
            sceneName = "FallenCity", bossMonsterId = boss, locationId = LocationNo.PartyDungeon, rewardPick2UnOwnDia = 10, rewardPick3UnOwnDia = 20,
            rewardPick4UnOwnDia = 30, rewardPickAllUnOwnDia = 50,
        };
        data.fallenCityAvailableRewards = [.. Prizes.Select((item, i) => new WPDFallenCityAvailableReward
        {
            rewardNo = i + 1, itemId = item,
        })];
        // The client shows exactly two.
        data.fallenCityHiddenBossMonsters = [.. Enumerable.Range(0, 2).Select(i => new WPDFallenCityHiddenBossMonster
        {
            arrangeId = i + 1, monsterId = firstHidden + i, requiredMonsterId = guards[i], requiredMonsterCount = 6,
        })];
    }

    static void FillSecretChamber(WPDGameDatas data, Texts texts)
    {
        // Floor n has monster 22,000 + n, so the watchers stand in floor order and there must be
        // one for each floor. The ring is the portals' distance from the middle.
        const int firstMonster = 22_000, floors = 6, ring = 14;
        (int Figure, Words Name, int Strength)[] watchers =
        [
            (548, ("Watcher of Light", "빛의 감시자"), 4), (508, ("Watcher of Ice", "얼음의 감시자"), 4), (528, ("Watcher of Lava", "용암의 감시자"), 4),
            (510, ("Watcher of Poison", "독의 감시자"), 4), (592, ("The Locksmith", "자물쇠공"), 20), (531, ("The Forgotten", "잊힌 자"), 10),
        ];
        data.secretChamber = new()
        {
            requiredMainQuestId = Quests.QuestThatOpens(MenuNo.SecretChamber),
            enterCount = 1, maxMemberCount = PartyRun.Seats, startDelayTime = 8, limitTime = 330,
            rewardDuration = 60, beadPowder = Yields.Of(Venture.SecretChamber).BeadPowder,
            exp = Yields.ExpOf(Venture.SecretChamber, 0), ownGold = Yields.GoldOf(Venture.SecretChamber, 0), clearCrackRewardFactor = 1.5,
            failRewardFactor = 0.3, locationId = LocationNo.PartyDungeon,
        };
        data.secretChamberAvailableRewards = [new() { rewardNo = 1, itemId = Items.BeadPowder }];
        data.monsters =
        [
            .. data.monsters,
            .. watchers.Select((watcher, i) =>
                Monster(texts, firstMonster + i + 1, watcher.Figure, ChamberLevel, watcher.Name, watcher.Strength, size: i < 4 ? 1.2 : 1.8)),
        ];
        // The fifth floor is the boss's, the sixth the hidden room.
        data.secretChamberFloors =
        [
            .. from floor in Enumerable.Range(1, floors)
               select new WPDSecretChamberFloor
               {
                   floor = floor, nameKey = texts.Add("CHAMBER_NAME", floor, new Words("Chamber", "방") + floor),
                   sceneName = $"SecretChamber{floor:00}", startZPosition = -7, startRadius = 3,
                   monsterId = firstMonster + floor,
               },
        ];
        // Floors 1 to 4 get a portal for each yaw, numbered by its place in PortalYaws. Floor 5
        // gets none, and floor 6 a single one at z -14, where a yaw of 0 would put it too.
        data.secretChamberFloorPortals =
        [
            .. from floor in Enumerable.Range(1, 4)
               from slot in ChamberFloor.PortalYaws.Index()
               let turn = double.DegreesToRadians(slot.Item)
               select new WPDSecretChamberFloorPortal
               {
                   // Turns degrees into a point on the ring: 0 gives (0, -14) and 90 gives (-14,
                   // 0). Rounding drops the tiny remainders that sine and cosine leave.
                   floor = floor, portalId = slot.Index + 1,
                   xPosition = Math.Round(-ring * Math.Sin(turn), 1), zPosition = Math.Round(-ring * Math.Cos(turn), 1),
               },
            new() { floor = floors, portalId = 1, zPosition = -ring },
        ];
    }

    static void FillSkyDungeons(WPDGameDatas data, Texts texts)
    {
        // Names and hosts are matched by place, and the place plus one is the dungeon's number, so
        // another dungeon needs an entry in both.
        Words[] names =
        [
            ("Cloud Orchard", "구름 과수원"), ("Gale Bridge", "질풍의 다리"), ("Amber Isles", "호박 군도"), ("Rain Palace", "비의 궁전"),
            ("Winter's Eye", "겨울의 눈"),
        ];
        // The demands rise with the number: the fifth dungeon needs 30 fp, mount tier 5 and a
        // quest 12 after the one that opens flight.
        data.skyDungeons = [.. names.Select((name, i) => new WPDSkyDungeon
        {
            dungeonId = i + 1, continentId = i + 1, nameKey = texts.Add("SKYDUNGEON_NAME", i + 1, name),
            requiredMainQuestId = Quests.QuestThatOpens(MenuNo.Flight) + i * 3, maxMemberCount = PartyRun.Seats,
            sceneName = $"flydg_{i + 1:00}",
            startDelayTime = 8, limitTime = 240, rewardDuration = 60, startZPosition = -40, startRadius = 4, locationId = LocationNo.SkyDungeon,
            requiredConsumeFp = 10 + i * 5, requiredMountTier = i + 1,
            rewardPick2UnOwnDia = 10, rewardPick3UnOwnDia = 20, rewardPick4UnOwnDia = 30, rewardPickAllUnOwnDia = 50,
        })];
        (int[] Figures, Words Boss, double Size)[] hosts =
        [
            ([530, 1, 4], ("The Gardener", "정원지기"), 1.2), ([551, 504, 529], ("Galewing", "질풍날개"), 1.8),
            ([8, 506, 503], ("Amberheart", "호박 심장"), 1.2), ([532, 501, 9], ("Lord of Rains", "비의 군주"), 1.4),
            ([632, 522, 509], ("The White Stare", "하얀 응시자"), 1.8),
        ];
        // The first figure of a host is its boss, kind 0, with the host's own name and size; the
        // others are named after their shape. Dungeon 3 gets 28,030 for the boss, then 28,031 and
        // 28,032. Dungeons are 10 numbers apart, so more than ten figures would run into the next
        // one.
        data.monsters =
        [
            .. data.monsters,
            .. from host in hosts.Index()
               from kind in host.Item.Figures.Index()
               let id = host.Index + 1
               let isBoss = kind.Index == 0
               let name = isBoss ? host.Item.Boss : new Words("Sky", "천공") + Monsters.Shapes[Monsters.ShapeOf(kind.Item) - 1].Name
               select Monster(texts, SkyMonster(id, kind.Index), kind.Item, SkyLevel(id), name, strength: isBoss ? 20 : 2, size: isBoss ? host.Item.Size : 1),
        ];
        // Reads data.skyDungeons, which must therefore be filled first. Four prizes for each of
        // five dungeons make 20 rows, and rewardNo starts again at 1 in each dungeon.
        data.skyDungeonAvailableRewards =
        [
            .. from dungeon in data.skyDungeons
               let id = dungeon.dungeonId
               from reward in SkyPrizes(id).Index()
               select new WPDSkyDungeonAvailableReward
               {
                   dungeonId = id, rewardNo = reward.Index + 1, itemId = reward.Item,
               },
        ];
        data.skyDungeonObstacles =
        [
            .. from dungeon in data.skyDungeons
               from obstacle in Enumerable.Range(1, 3)
               select new WPDSkyDungeonObstacle { dungeonId = dungeon.dungeonId, obstacleId = obstacle },
        ];
        // Grades 1 to 3 allow a time of 120, 180 and 240 and pay factors of 1.3, 1.0 and 0.7. The
        // last limit equals the dungeons' limitTime, so the two should change together.
        data.skyDungeonClearGrades = [.. Enumerable.Range(1, 3).Select(grade => new WPDSkyDungeonClearGrade
        {
            clearGradeId = grade, playTimeLimit = 60 + 60 * grade, goldRewardFactor = 1.6 - grade * 0.3, expRewardFactor = 1.6 - grade * 0.3,
        })];
    }
}
