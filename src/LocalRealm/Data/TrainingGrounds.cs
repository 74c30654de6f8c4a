/*
 * Fills the game data for the places behind the training window: their settings, floors, rewards,
 * opening times, and the monsters that live there. Fill runs one method for each place; each sets
 * its own tables on the shared WPDGameDatas, and those with monsters append them to data.monsters.
 * Monster ids come from small arithmetic methods, which other code can call to find the same
 * monster by floor, tradition, herd or step. Names go through Texts, whose Add throws on a key
 * that is already there, so Fill can run only once for a given Texts.
 */
using static Zererizoz.LocalRealm.SoloDungeons;

namespace Zererizoz.LocalRealm;

/// <summary>Where the training window leads: tower, mine, island and the three missions for fliers.</summary>
static class TrainingGrounds
{
    /// <summary>
    /// IslandHerds has to equal the number of figures in FillCoralIsland, where the index of a
    /// figure is its herd. TombKinds counts the common tomb monsters, kinds 0 to 2, so that kind 3
    /// is Darar.
    /// </summary>
    public const int IslandHerds = 4, TombKinds = 3;

    // The hours of tomb, ship and boss. One of the three is open most of the time.
    public static readonly Hours TombHours = Hours.Every(10, first: 1), ShipHours = Hours.Every(10, first: 6), BossHours = Hours.Every(15, first: 3);

    /// <summary>When the mine yields twice as much, for an hour.</summary>
    static readonly int[] RichHours = [8, 12, 16, 20];

    /// <summary>
    /// Won by heroes who are not advanced, in the tomb and the ship alike. A prize's place in the
    /// array becomes its rewardNo, so a change of order renumbers the rewards.
    /// </summary>
    static readonly int[] Prizes = [Items.GearChest + 12, Items.Orichalcum, Items.JewelShard + 1, Items.MarblePiece, Items.PetTicket];
    static readonly int[] BossPrizes = [Items.GearBox + 12, Items.Orichalcum, Items.JewelShard + 1, Items.MarblePiece];

    // What advanced heroes win. The client sends them to the tomb and the ship for these things.
    static readonly int[] TombPrizes =
    [
        Items.GearChest + 14, Items.AwakeningBoard, Items.CostumeShuffle, Items.CostumeSeal, Items.PetSeal, Items.MagicParchment, Items.WindStone,
        Items.MarblePiece, Items.PetTicket,
    ];

    /// <summary>
    /// The range at the end adds one piece for each gem of UltimateGear, with ids counted from
    /// UltimateGemPiece + 1 as in its recipes. A gem added there becomes a prize here without a
    /// change.
    /// </summary>
    static readonly int[] ShipPrizes =
    [
        Items.BrilliantOrichalcum, Items.BrilliantCrystal, Items.HonorSymbol, Items.MagicParchment, Items.WindStone,
        .. Enumerable.Range(Items.UltimateGemPiece + 1, UltimateGear.Gems.Length),
    ];

    /// <summary>
    /// data.monsters has to be set before this runs, because the methods below spread it into a new
    /// array and spreading null throws.
    /// </summary>
    public static void Fill(WPDGameDatas data, Texts texts)
    {
        FillTower(data, texts);
        FillMine(data, texts);
        FillCoralIsland(data, texts);
        FillTomb(data, texts);
        FillAnnihilation(data, texts);
        FillTradeShip(data, texts);
    }

    // --- Monsters ---

    public static int TowerMonster(int floor, bool isWarden) => (isWarden ? 71_100 : 71_000) + floor;
    /// <summary>
    /// Floor 1 has level 35 and floor 60 has level 330. The recommended power of a floor is taken
    /// from the same level, so both move together.
    /// </summary>
    public static int TowerLevel(int floor) => 30 + 5 * floor;
    public static int IslandMonster(int tradition, int herd) => 72_000 + herd * 10 + tradition;

    /// <param name="kind">the number after those of the common ones is Darar.</param>
    public static int TombMonster(int tradition, int kind) => GreatFoe.Darar + (kind - TombKinds) * 10 + tradition;
    /// <summary>
    /// The step counts from 1, so the sailors of step 2 in tradition 3 are 72,223. Ids have room
    /// for traditions up to 9 only; a tenth would run into the next step. Tradition 0 serves Breed
    /// as the number of the name.
    /// </summary>
    public static int Sailor(int tradition, int step) => 72_200 + step * 10 + tradition;
    public static int Colossus(int tradition) => 72_300 + tradition;
    /// <summary>
    /// Lies ten above the Colossus, which leaves the same room of ten ids for the traditions.
    /// </summary>
    public static int Shard(int tradition) => 72_310 + tradition;
    static int ShipObject(int tradition, int step) => 72_400 + step * 10 + tradition;

    /// <summary>
    /// The level of all monsters that Breed makes. It depends on the tradition alone, so foes of
    /// one tradition differ by strength, not by level.
    /// </summary>
    static int LevelIn(int tradition) => tradition * Levels.OfTradition + 50;

    /// <summary>Adds a monster for each tradition.</summary>
    static void Breed(WPDGameDatas data, Texts texts, Func<int, int> idOf, int figure, Words name, double strength = 1, double size = 1)
    {
        // The traditions share one name, filed under the id for tradition 0. Two breeds with the
        // same idOf(0) would make Add throw.
        string key = texts.Add("MONSTER_NAME", idOf(0), name);
        data.monsters = [.. data.monsters, .. Traditions.Select(t => Monsters.Make(idOf(t), figure, LevelIn(t), key, strength, size))];
    }

    // --- Places ---

    static void FillTower(WPDGameDatas data, Texts texts)
    {
        // The tower needs no opening schedule, unlike tomb, ship and boss; a main quest is what it
        // asks for.
        data.abyssTower = new()
        {
            requiredMainQuestId = Quests.QuestThatOpens(MenuNo.AbyssTower), startDelayTime = 5, limitTime = 90, locationId = LocationNo.AbyssTower,
        };
        // The test for 20 has to come before the one for 10, since each multiple of 20 is one of
        // 10 too: floor 40 gives a brilliant crystal, floor 30 a shining one, floor 35 a plain
        // one.
        data.abyssTowerFloors =
        [
            .. from floor in Enumerable.Range(1, 60)
               let item = floor % 20 == 0 ? Items.BrilliantCrystal : floor % 10 == 0 ? Items.ShiningCrystal : Items.Crystal
               select new WPDAbyssTowerFloor
               {
                   // Scenes repeat in threes: floors 1, 2 and 3 use Abyss01 to Abyss03, and floor
                   // 4 is back at Abyss01. Integer division makes the item count grow by one every
                   // ten floors, from 1 on floor 1 to 7 on floor 60.
                   floor = floor, sceneName = $"Abyss{(floor - 1) % 3 + 1:00}",
                   recommendPower = Classes.UsualPower(TowerLevel(floor)), clearOwnGold = 500 * floor,
                   clearStarEssense = 10 + floor,
                   clearItemId = item, clearItemCount = 1 + floor / 10, sweepOwnGold = 100 * floor,
                   sweepStarEssense = 2 + floor / 2, sweepItemId = item, sweepItemCount = 1,
                   startZPosition = -10, spawnZPosition = 4, spawnRadius = 6,
               },
        ];
        // Built from the floor rows above, so it has to follow them. This keeps the listed reward
        // equal to what the floor row itself names.
        data.abyssTowerFloorRewardItems = [.. data.abyssTowerFloors.Select(floor => new WPDAbyssTowerFloorRewardItem
        {
            floor = floor.floor, type = 1, itemId = floor.clearItemId, count = floor.clearItemCount,
        })];

        // The index is (floor - 1) % 3, the same cycle as the scene names, so a look of a floor
        // and its monster stay paired.
        int[] figures = [524, 547, 529]; // one for each look of a floor
        // The key numbers lie below the tower's ids, as 71,000 - 524 = 70,476, so they don't meet
        // the warden's 71,100. The figures must differ from each other, or two names would get the
        // same key. ShapeOf counts from 1 here, hence the - 1 for the array.
        string[] names = [.. figures.Select(figure =>
            texts.Add("MONSTER_NAME", TowerMonster(0, false) - figure, new Words("Abyssal", "심연의") + Monsters.Shapes[Monsters.ShapeOf(figure) - 1].Name))];
        string warden = texts.Add("MONSTER_NAME", TowerMonster(0, true), ("Warden of the Abyss", "심연의 수문장"));
        // Copied out first because each floor gets a common monster, and each fifth floor a warden
        // as well, with strength 4 and size 1.5. With 60 floors the common ids end at 71,060,
        // clear of the wardens; from floor 100 on they would collide.
        int[] floors = [.. data.abyssTowerFloors.Select(row => row.floor)];
        data.monsters =
        [
            .. data.monsters,
            .. floors.Select(floor => Monsters.Make(TowerMonster(floor, false), figures[(floor - 1) % 3], TowerLevel(floor), names[(floor - 1) % 3])),
            .. floors.Where(floor => floor % 5 == 0).Select(floor => Monsters.Make(TowerMonster(floor, true), 512, TowerLevel(floor), warden, 4, 1.5)),
        ];
    }

    static void FillMine(WPDGameDatas data, Texts texts)
    {
        // The safe zone reaches from z -30 to -23 toward the middle. The outermost veins lie 22
        // from the middle, so they stay just outside it.
        data.redevevMine = new()
        {
            requiredMainQuestId = Quests.QuestThatOpens(MenuNo.Mine), miningCount = 30, startZPosition = -30, startRadius = 5, safezoneZPosition = -30,
            safezoneRadius = 7, locationId = LocationNo.Mine, pkEnabled = true,
        };
        Words[] minerals = [("Gold Vein", "금맥"), ("Powder Vein", "가루 광맥"), ("Diamond Vein", "금강 광맥")];
        // Ids run from 1 to 9, three sizes for each type: type 2 in size 3 is (2 - 1) * 3 + 3 = 6.
        // The arrangement below counts on this order.
        var rows = from type in Enumerable.Range(1, 3)
                   from size in Enumerable.Range(1, 3)
                   select (Id: (type - 1) * 3 + size, Type: type, Size: size);
        data.redevevMineMinerals =
        [
            .. from row in rows
               select new WPDRedevevMineMineral
               {
                   // Each type yields one currency and leaves the others at 0. Diamonds grow as 1,
                   // 3, 5 with the size, while gold and powder grow evenly. Bigger veins also take
                   // longer to mine, 6, 8 or 10, and to come back, 30, 60 or 90.
                   mineralId = row.Id, type = row.Type, size = row.Size,
                   nameKey = texts.Add("MINERAL_NAME", row.Id, minerals[row.Type - 1] + row.Size),
                   ownGold = row.Type == 1 ? 2_000 * row.Size : 0, magicPowder = row.Type == 2 ? 50 * row.Size : 0,
                   ownDia = row.Type == 3 ? 2 * row.Size - 1 : 0, expFactor = row.Size,
                   miningDuration = 4 + row.Size * 2, regenDuration = 30 * row.Size, miningRange = 3,
               },
        ];
        // Spreads 27 veins evenly around the middle, on rings at distance 8, 15 and 22.
        data.redevevMineMineralArranges =
        [
            .. from i in Enumerable.Range(0, 27)
               let turn = Math.Tau * i / 27
               let distance = 8 + i % 3 * 7
               select new WPDRedevevMineMineralArrange
               {
                   // Each of the 9 minerals appears three times. Since both the ring and the size
                   // follow i % 3, small veins are on the inner ring and the biggest on the outer:
                   // i = 5 gives mineral 6, of size 3, at distance 22. A change to the order of
                   // ids or to the ring count breaks that link.
                   mineId = 1, arrangeId = i + 1, mineralId = i % 9 + 1,
                   xPosition = Math.Round(distance * Math.Sin(turn), 1),
                   zPosition = Math.Round(distance * Math.Cos(turn), 1), yRotation = i * 40 % 360,
               },
        ];
        // Times are seconds since midnight, so the hour 8 becomes 28,800 to 32,400. An hour of 23
        // would end at 86,400, the end of the day.
        data.redevevMineEventSchedules = [.. RichHours.Select((hour, i) => new WPDRedevevMineEventSchedule
        {
            scheduleId = i + 1, startTime = hour * 3600, endTime = (hour + 1) * 3600, rewardFactor = 2,
        })];
    }

    static void FillCoralIsland(WPDGameDatas data, Texts texts)
    {
        data.actualTraining = new()
        {
            requiredMainQuestId = Quests.QuestThatOpens(MenuNo.CoralIsland), availableTime = 3600, sceneName = "CoralIsland", startZPosition = -31,
            additionalAvailableTime = 1800, locationId = LocationNo.CoralIsland,
        };
        // Each further entry costs more: 20, 40, then 60. There is no row for a fourth.
        data.actualTrainingAdditionalEnters = [.. Enumerable.Range(1, 3).Select(turn => new WPDActualTrainingAdditionalEnter
        {
            turn = turn, unOwnDia = 20 * turn,
        })];
        // The position is the herd number in IslandMonster, so a new order gives the herds other
        // figures under the same ids.
        int[] figures = [501, 505, 503, 548];
        foreach (var (herd, figure) in figures.Index())
            Breed(data, texts, t => IslandMonster(t, herd), figure, new Words("Coral", "산호") + Monsters.Shapes[Monsters.ShapeOf(figure) - 1].Name);
    }

    /// <summary>
    /// Yields each tradition twice, first plain and then advanced. Tomb and ship build their
    /// difficulties, rewards and objects from it, so that the rows cover the same pairs.
    /// </summary>
    static IEnumerable<(int Tradition, bool IsAdvanced)> Steps =>
        from t in Traditions from level in Enumerable.Range(0, 2) select (t, level == 1);

    static void FillTomb(WPDGameDatas data, Texts texts)
    {
        data.dararTomb = new()
        {
            requiredMainQuestId = Quests.QuestThatOpens(MenuNo.Tomb),
            enterCount = 2, waveCount = 6, sceneName = "DararTomb", startDelayTime = 60, limitTime = 240,
            rewardDuration = 60, maxMemberCount = 10, startZPosition = -8, startRadius = 5,
            spawnZPosition = 2, spawnRadius = 13, bossTargetingInterval = 5, monsterPoint = 10, bossPoint = 100, exp2xUnOwnDia = 20,
            exp3xUnOwnDia = 40, locationId = LocationNo.Mission, teleportConsumeFp = 10, requiredMountTier = 1,
        };
        // Both steps of a tradition get the same power, experience and gold. Being advanced
        // changes only the prizes below.
        data.dararTombDifficulties = [.. Steps.Select(step => new WPDDararTombDifficulty
        {
            tradition = step.Tradition, isAdvanced = step.IsAdvanced, recommendPower = Power(step.Tradition),
            exp = Yields.ExpOf(Venture.Tomb, step.Tradition), ownGold = Yields.GoldOf(Venture.Tomb, step.Tradition),
        })];
        data.dararTombAvailableRewards =
        [
            .. from step in Steps
               let prizes = step.IsAdvanced ? TombPrizes : Prizes
               from i in Enumerable.Range(0, prizes.Length)
               select new WPDDararTombAvailableReward
               {
                   // rewardNo starts again at 1 for each pair of tradition and step, so it names a
                   // reward only together with them.
                   tradition = step.Tradition, isAdvanced = step.IsAdvanced, rewardNo = i + 1,
                   itemId = prizes[i],
               },
        ];
        data.dararTombOpenSchedules = TombHours.As((id, time) => new WPDDararTombOpenSchedule { scheduleId = id, openTime = time });
        // The text is made from the same hours as the schedule, so what players read can't drift
        // from when the tomb opens.
        texts.Add("A10_TXT_177", TombHours.Words);
        Breed(data, texts, t => TombMonster(t, 0), 7, ("Tomb Guard", "무덤 경비병"), strength: 1.5);
        Breed(data, texts, t => TombMonster(t, 1), 9, ("Mourner", "곡하는 망령"), strength: 1.5);
        Breed(data, texts, t => TombMonster(t, 2), 525, ("Crypt Spider", "납골당 거미"), strength: 1.5);
        // Kind TombKinds makes the offset in TombMonster zero, so these ids are GreatFoe.Darar +
        // tradition, while the common kinds lie 30, 20 and 10 below.
        Breed(data, texts, t => TombMonster(t, TombKinds), 607, ("Darar the Sleepless", "잠들지 않는 다라르"), strength: 20, size: 1.8);
    }

    static void FillAnnihilation(WPDGameDatas data, Texts texts)
    {
        data.bossAnnihilation = new()
        {
            requiredMainQuestId = Quests.QuestThatOpens(MenuNo.BossAnnihilation),
            sceneName = "BossAnnihilation", startDelayTime = 60, limitTime = 240, rewardDuration = 60,
            maxMemberCount = 20, startZPosition = -10, startRadius = 4, spawnZPosition = 6, spawnRadius = 8,
            bossTargetingInterval = 5, locationId = LocationNo.Mission, teleportConsumeFp = 10, maxPlayCount = 3, requiredMountTier = 2,
        };
        // One row for each tradition, without an advanced step; that is why the rewards below use
        // a single list of prizes.
        data.bossAnnihilationDifficulties = [.. Traditions.Select(t => new WPDBossAnnihilationDifficulty
        {
            tradition = t, recommendPower = Power(t),
        })];
        data.bossAnnihilationAvailableRewards =
        [
            .. from t in Traditions
               from i in Enumerable.Range(0, BossPrizes.Length)
               select new WPDBossAnnihilationAvailableReward
               {
                   tradition = t, rewardNo = i + 1, itemId = BossPrizes[i],
               },
        ];
        data.bossAnnihilationOpenSchedules = BossHours.As((id, time) => new WPDBossAnnihilationOpenSchedule { scheduleId = id, openTime = time });
        texts.Add("A10_TXT_178", BossHours.Words);
        Breed(data, texts, Colossus, 608, ("The Colossus", "거신"), strength: 10, size: 1.4);
        // Strength stays at the default of 1, a tenth of the Colossus in the same tradition.
        Breed(data, texts, Shard, 528, ("Shard of the Colossus", "거신의 파편"), size: 0.6);
    }

    static void FillTradeShip(WPDGameDatas data, Texts texts)
    {
        data.tradeShip = new()
        {
            requiredMainQuestId = Quests.QuestThatOpens(MenuNo.TradeShip), enterCount = 2, sceneName = "TradeShip", startDelayTime = 60, limitTime = 240,
            rewardDuration = 60, maxMemberCount = 10, startZPosition = -35, startRadius = 4, objectPoint = 50,
            exp2xUnOwnDia = 20, exp3xUnOwnDia = 40, locationId = LocationNo.Mission, teleportConsumeFp = 10, requiredMountTier = 1,
        };
        data.tradeShipDifficulties = [.. Steps.Select(step => new WPDTradeShipDifficulty
        {
            tradition = step.Tradition, isAdvanced = step.IsAdvanced, recommendPower = Power(step.Tradition),
            exp = Yields.ExpOf(Venture.TradeShip, step.Tradition), ownGold = Yields.GoldOf(Venture.TradeShip, step.Tradition),
        })];
        data.tradeShipAvailableRewards =
        [
            .. from step in Steps
               let prizes = step.IsAdvanced ? ShipPrizes : Prizes
               from i in Enumerable.Range(0, prizes.Length)
               select new WPDTradeShipAvailableReward
               {
                   tradition = step.Tradition, isAdvanced = step.IsAdvanced, rewardNo = i + 1,
                   itemId = prizes[i],
               },
        ];
        // Obstacles stand at z -8 and 14, each between two of the objects below, which stand at
        // -19, 3 and 25. Heroes start at -35, so they meet object 1, obstacle 1, object 2,
        // obstacle 2 and object 3 in that order. Both formulas share the spacing of 22 and should
        // change together.
        data.tradeShipObstacles = [.. Enumerable.Range(1, 2).Select(id => new WPDTradeShipObstacle
        {
            obstacleId = id, zPosition = id * 22 - 30,
        })];
        // The steps ask for 8, 10 and 12 monsters. Step 1 gets obstacle 0, which has no row; steps
        // 2 and 3 name the obstacles that stand before their objects.
        data.tradeShipSteps = [.. Enumerable.Range(1, 3).Select(step => new WPDTradeShipStep
        {
            stepId = step, stepType = 1, requiredMonsterCount = 6 + 2 * step, obstacleId = step - 1,
        })];
        data.tradeShipOpenSchedules = ShipHours.As((id, time) => new WPDTradeShipOpenSchedule { scheduleId = id, openTime = time });
        texts.Add("A10_TXT_179", ShipHours.Words);
        data.tradeShipObjects =
        [
            .. from step in Steps
               from id in Enumerable.Range(1, 3)
               select new WPDTradeShipObject
               {
                   // The object, its step and the step in its monster id are one number, so object
                   // 2 belongs to step 2. Plain and advanced rows point to the same monster, as
                   // the id has no part for being advanced.
                   tradition = step.Tradition, isAdvanced = step.IsAdvanced, objectId = id,
                   monsterId = ShipObject(step.Tradition, id), stepId = id, zPosition = id * 22 - 41,
                   hitMessageDisplayable = true, hitMessageDisplayInterval = 10,
               },
        ];
        // The numbers 1 to 3 are the step ids from above, for the sailors as for the objects; each
        // step needs its own breed of both.
        Breed(data, texts, t => Sailor(t, 1), 506, ("Deckhand", "갑판원"), strength: 2);
        Breed(data, texts, t => Sailor(t, 2), 507, ("Bone Gunner", "해골 포수"), strength: 2.5);
        Breed(data, texts, t => Sailor(t, 3), 532, ("Boatswain", "갑판장"), strength: 2);
        Breed(data, texts, t => ShipObject(t, 1), 5008, ("Stolen Cargo", "약탈 화물"), strength: 6);
        Breed(data, texts, t => ShipObject(t, 2), 5011, ("Great Cannon", "대형 함포"), strength: 8);
        Breed(data, texts, t => ShipObject(t, 3), 5012, ("Captain's Chest", "선장의 보물상자"), strength: 12);
    }
}
