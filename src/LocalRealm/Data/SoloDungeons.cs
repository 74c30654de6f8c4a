using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>What a hero plays alone, or beside others without a party: dungeons, tower, mine and flight missions.</summary>
static class SoloDungeons
{
    /// <summary>The story dungeons, one in each of the first regions, with the boss of that region.</summary>
    static readonly (int Continent, Words Name)[] Stories =
    [
        (1, ("The Old Mill", "낡은 방앗간")), (2, ("Thornweb Hollow", "가시거미 굴")), (3, ("Grask's Quarry", "그라스크의 채석장")),
        (4, ("The Salt Galleon", "소금 범선")), (5, ("Icewing's Roost", "얼음날개의 둥지")),
    ];

    /// <summary>The last main quest leads into the first dungeon that opens with it: that of this continent.</summary>
    const int Quarry = 3;

    static readonly int[] Prizes = [Items.GearBox + 12, Items.Orichalcum, Items.JewelShard + 1, Items.MarblePiece];
    static readonly int[] BetterPrizes = [Items.GearBox + 14, Items.ShiningCrystal, Items.BrilliantOrichalcum, Items.CostumeShuffle];

    /// <summary>When the flight missions open, in hours of the day.</summary>
    static readonly int[] Hours = [8, 12, 16, 20];

    static int After(int menuNo) => Quests.QuestThatOpens(menuNo);

    public static void Fill(WPDGameDatas data, Texts texts)
    {
        FillStories(data, texts);
        FillGrowth(data);
        FillGold(data);
        FillTower(data);
        FillMine(data, texts);
        FillCoralIsland(data);
        FillTomb(data);
        FillAnnihilation(data);
        FillTradeShip(data, texts);
    }

    /// <summary>Monsters of a mode are numbered by it, so that a region's own are never mistaken for them.</summary>
    static int StoryBoss(int dungeon, int difficulty) => 10_000 + dungeon * 10 + difficulty;

    static void FillStories(WPDGameDatas data, Texts texts)
    {
        var dungeons = Enumerable.Range(1, Stories.Length).ToArray();
        int[] difficulties = [1, 2, 3];
        data.storyDungeons = [.. from id in dungeons
                                 let story = Stories[id - 1]
                                 select new WPDStoryDungeon
                                 {
                                     storyDungeonId = id, continentId = story.Continent,
                                     nameKey = texts.Add("DUNGEON_NAME", id, story.Name),
                                     requiredMainQuestId = story.Continent < Quarry ? After(1) : Quests.Story.Length,
                                     sceneName = $"Dungeon{id:00}", startZPosition = -40, locationId = 104,
                                     rewardPick2UnOwnDia = 10, rewardPick3UnOwnDia = 20, rewardPick4UnOwnDia = 30,
                                     rewardPickAllUnOwnDia = 50,
                                 }];
        data.storyDungeonDifficulties = [.. from id in dungeons
                                            from difficulty in difficulties
                                            let level = Continents.All[Stories[id - 1].Continent].MaxLevel * difficulty / 2
                                            select new WPDStoryDungeonDifficulty
                                            {
                                                storyDungeonId = id, difficulty = difficulty, recommandPower = level * 60,
                                                ownGold = 500 * id * difficulty, exp = 1_000 * id * difficulty,
                                                monsterId = StoryBoss(id, difficulty),
                                            }];
        data.monsters = [.. data.monsters, .. from id in dungeons
                                              from difficulty in difficulties
                                              let bossId = Monsters.BossOf(Stories[id - 1].Continent)
                                              let boss = data.monsters.First(monster => monster.monsterId == bossId)
                                              select Monsters.Make(StoryBoss(id, difficulty), boss.monsterCharacterId,
                                                  boss.level * difficulty / 2, boss.nameKey, strength: 8, size: 1.5)];
        data.storyDungeonAvailableRewards = [.. from id in dungeons
                                                from difficulty in difficulties
                                                from i in Enumerable.Range(0, Prizes.Length)
                                                select new WPDStoryDungeonAvailableReward
                                                {
                                                    storyDungeonId = id, difficulty = difficulty, rewardNo = i + 1, itemId = Prizes[i],
                                                }];
        data.storyDungeonObstacles = [.. from id in dungeons
                                         from obstacle in difficulties
                                         select new WPDStoryDungeonObstacle { storyDungeonId = id, obstacleId = obstacle }];
        data.storyDungeonClearGrades = [.. difficulties.Select(grade => new WPDStoryDungeonClearGrade
        {
            storyDungeonClearGradeId = grade, playTimeLimit = 60 * grade, goldRewardRate = 16_000 - grade * 3000,
            expRewardRate = 16_000 - grade * 3000,
        })];
        data.storyDungeonAdditionalEnters = [.. from difficulty in difficulties
                                                from turn in Enumerable.Range(1, 3)
                                                select new WPDStoryDungeonAdditionalEnter
                                                {
                                                    difficulty = difficulty, turn = turn, itemId = Items.RiddlePiece,
                                                }];
    }

    static IEnumerable<int> Traditions => Enumerable.Range(0, Classes.Traditions);

    static int Power(int tradition) => 3_000 * (tradition + 1) * (tradition + 1);

    static void FillGrowth(WPDGameDatas data)
    {
        data.expDungeons =
        [
            new()
            {
                expDungeonId = 1, requiredMainQuestId = After(24), enterCount = 2, waveCount = 10, startDelayTime = 5, limitTime = 300,
                rewardDuration = 15, startZPosition = -15, locationId = 102,
                rewardPick2UnOwnDia = 10, rewardPick3UnOwnDia = 20, rewardPick4UnOwnDia = 30, rewardPickAllUnOwnDia = 50,
            },
        ];
        data.expDungeonDifficulties = [.. Traditions.Select(t => new WPDExpDungeonDifficulty
        {
            expDungeonId = 1, tradition = t, exp = 5_000 * (t + 1) * (t + 1), recommandPower = Power(t),
        })];
        data.expDungeonAvailableRewards = [.. from t in Traditions
                                              from i in Enumerable.Range(0, Prizes.Length)
                                              select new WPDExpDungeonAvailableReward
                                              {
                                                  expDungeonId = 1, tradition = t, rewardNo = i + 1, itemId = Prizes[i],
                                              }];
        data.expDungeonClearGrades = [.. Enumerable.Range(1, 3).Select(grade => new WPDExpDungeonClearGrade
        {
            expDungeonClearGradeId = grade, playTimeLimit = 90 * grade, expRewardRate = 16_000 - grade * 3000,
        })];
    }

    static void FillGold(WPDGameDatas data)
    {
        data.goldDungeons =
        [
            new()
            {
                goldDungeonId = 1, requiredMainQuestId = After(25), enterCount = 2, waveCount = 10, startDelayTime = 5, limitTime = 300,
                rewardDuration = 15, waveInterval = 20, spawnInterval = 2,
                startZPosition = 10, startRadius = 3, spawnZPosition = 40, spawnRadius = 5, targetZPosition = -40, targetRadius = 3,
                locationId = 103,
            },
        ];
        data.goldDungeonDifficulties = [.. Traditions.Select(t => new WPDGoldDungeonDifficulty
        {
            goldDungeonId = 1, tradition = t, recommandPower = Power(t),
        })];
        data.goldDungeonAvailableRewards = [.. from t in Traditions
                                               from reward in new[] { (1, Items.GoldPocket), (2, Items.GoldPocket + 1) }
                                               select new WPDGoldDungeonAvailableReward
                                               {
                                                   goldDungeonId = 1, tradition = t, rewardNo = reward.Item1, itemId = reward.Item2,
                                               }];
    }

    static void FillTower(WPDGameDatas data)
    {
        data.abyssTower = new() { requiredMainQuestId = After(29), startDelayTime = 5, limitTime = 180, locationId = 108 };
        data.abyssTowerFloors = [.. from floor in Enumerable.Range(1, 60)
                                    let item = floor % 10 == 0 ? Items.ShiningCrystal : Items.Crystal
                                    select new WPDAbyssTowerFloor
                                    {
                                        floor = floor, sceneName = $"Abyss{(floor - 1) % 3 + 1:00}",
                                        recommendPower = 800 * floor + 10 * floor * floor, clearOwnGold = 500 * floor,
                                        clearStarEssense = 10 + floor,
                                        clearItemId = item, clearItemCount = 1 + floor / 10, sweepOwnGold = 100 * floor,
                                        sweepStarEssense = 2 + floor / 2, sweepItemId = Items.Crystal, sweepItemCount = 1,
                                        startZPosition = -20, spawnZPosition = 10, spawnRadius = 8,
                                    }];
        data.abyssTowerFloorRewardItems = [.. data.abyssTowerFloors.Select(floor => new WPDAbyssTowerFloorRewardItem
        {
            floor = floor.floor, type = 1, itemId = floor.clearItemId, count = floor.clearItemCount,
        })];
    }

    static void FillMine(WPDGameDatas data, Texts texts)
    {
        data.redevevMine = new()
        {
            requiredMainQuestId = After(22), miningCount = 30, startZPosition = -30, startRadius = 5, safezoneZPosition = -30,
            safezoneRadius = 12, locationId = 101, pkEnabled = true,
        };
        Words[] minerals = [("Gold Vein", "금맥"), ("Powder Vein", "가루 광맥"), ("Diamond Vein", "금강 광맥")];
        var rows = from type in Enumerable.Range(1, 3)
                   from size in Enumerable.Range(1, 3)
                   select (Id: (type - 1) * 3 + size, Type: type, Size: size);
        data.redevevMineMinerals = [.. from row in rows
                                       select new WPDRedevevMineMineral
                                       {
                                           mineralId = row.Id, type = row.Type, size = row.Size,
                                           nameKey = texts.Add("MINERAL_NAME", row.Id, minerals[row.Type - 1] + row.Size),
                                           ownGold = row.Type == 1 ? 2_000 * row.Size : 0, magicPowder = row.Type == 2 ? 50 * row.Size : 0,
                                           ownDia = row.Type == 3 ? row.Size : 0, expFactor = row.Size,
                                           miningDuration = 4 + row.Size * 2, regenDuration = 30 * row.Size, miningRange = 3,
                                       }];
        data.redevevMineMineralArranges = [.. from i in Enumerable.Range(0, 27)
                                              let turn = Math.Tau * i / 27
                                              let distance = 18 + i % 3 * 9
                                              select new WPDRedevevMineMineralArrange
                                              {
                                                  mineId = 1, arrangeId = i + 1, mineralId = i % 9 + 1,
                                                  xPosition = Math.Round(distance * Math.Sin(turn), 1),
                                                  zPosition = Math.Round(distance * Math.Cos(turn), 1), yRotation = i * 40 % 360,
                                              }];
        data.redevevMineEventSchedules = [.. Hours.Select((hour, i) => new WPDRedevevMineEventSchedule
        {
            scheduleId = i + 1, startTime = hour * 3600, endTime = hour * 3600 + 1800, rewardFactor = 2,
        })];
    }

    static void FillCoralIsland(WPDGameDatas data)
    {
        data.actualTraining = new()
        {
            requiredMainQuestId = After(23), availableTime = 3600, sceneName = "CoralIsland", startZPosition = -40,
            additionalAvailableTime = 1800, locationId = 107,
        };
        data.actualTrainingAdditionalEnters = [.. Enumerable.Range(1, 3).Select(turn => new WPDActualTrainingAdditionalEnter
        {
            turn = turn, unOwnDia = 20 * turn,
        })];
    }

    static IEnumerable<(int Id, int Time)> Openings => Hours.Select((hour, i) => (i + 1, hour * 3600));

    static IEnumerable<(int Tradition, bool IsAdvanced)> Steps =>
        from t in Traditions from level in Enumerable.Range(0, 2) select (t, level == 1);

    static void FillTomb(WPDGameDatas data)
    {
        data.dararTomb = new()
        {
            requiredMainQuestId = After(13), enterCount = 2, waveCount = 10, sceneName = "DararTomb", startDelayTime = 60, limitTime = 600,
            rewardDuration = 30, maxMemberCount = 10, startZPosition = -25, startRadius = 5,
            spawnZPosition = 10, spawnRadius = 15, bossTargetingInterval = 5, monsterPoint = 1, bossPoint = 20, exp2xUnOwnDia = 20,
            exp3xUnOwnDia = 40, locationId = 109, teleportConsumeFp = 10, requiredMountTier = 1,
        };
        data.dararTombDifficulties = [.. Steps.Select(step => new WPDDararTombDifficulty
        {
            tradition = step.Tradition, isAdvanced = step.IsAdvanced, recommendPower = Power(step.Tradition),
            exp = 8_000 * (step.Tradition + 1), ownGold = 3_000 * (step.Tradition + 1),
        })];
        data.dararTombAvailableRewards = [.. from step in Steps
                                             let prizes = step.IsAdvanced ? BetterPrizes : Prizes
                                             from i in Enumerable.Range(0, prizes.Length)
                                             select new WPDDararTombAvailableReward
                                             {
                                                 tradition = step.Tradition, isAdvanced = step.IsAdvanced, rewardNo = i + 1,
                                                 itemId = prizes[i],
                                             }];
        data.dararTombOpenSchedules = [.. Openings.Select(opening => new WPDDararTombOpenSchedule
        {
            scheduleId = opening.Id, openTime = opening.Time,
        })];
    }

    static void FillAnnihilation(WPDGameDatas data)
    {
        data.bossAnnihilation = new()
        {
            requiredMainQuestId = After(20), sceneName = "BossAnnihilation", startDelayTime = 60, limitTime = 600, rewardDuration = 30,
            maxMemberCount = 20, startZPosition = -30, startRadius = 5, spawnZPosition = 10, spawnRadius = 5,
            bossTargetingInterval = 5, locationId = 110, teleportConsumeFp = 10, maxPlayCount = 1, requiredMountTier = 2,
        };
        data.bossAnnihilationDifficulties = [.. Traditions.Select(t => new WPDBossAnnihilationDifficulty
        {
            tradition = t, recommendPower = Power(t),
        })];
        data.bossAnnihilationAvailableRewards = [.. from t in Traditions
                                                    from i in Enumerable.Range(0, Prizes.Length)
                                                    select new WPDBossAnnihilationAvailableReward
                                                    {
                                                        tradition = t, rewardNo = i + 1, itemId = Prizes[i],
                                                    }];
        data.bossAnnihilationOpenSchedules = [.. Openings.Select(opening => new WPDBossAnnihilationOpenSchedule
        {
            scheduleId = opening.Id, openTime = opening.Time + 1800,
        })];
    }

    static void FillTradeShip(WPDGameDatas data, Texts texts)
    {
        const int firstObject = 20_000;
        data.tradeShip = new()
        {
            requiredMainQuestId = After(14), enterCount = 2, sceneName = "TradeShip", startDelayTime = 60, limitTime = 600,
            rewardDuration = 30, maxMemberCount = 10, startZPosition = -35, startRadius = 4, objectPoint = 10,
            exp2xUnOwnDia = 20, exp3xUnOwnDia = 40, locationId = 111, teleportConsumeFp = 10, requiredMountTier = 1,
        };
        data.tradeShipDifficulties = [.. Steps.Select(step => new WPDTradeShipDifficulty
        {
            tradition = step.Tradition, isAdvanced = step.IsAdvanced, recommendPower = Power(step.Tradition),
            exp = 8_000 * (step.Tradition + 1), ownGold = 4_000 * (step.Tradition + 1),
        })];
        data.tradeShipAvailableRewards = [.. from step in Steps
                                             let prizes = step.IsAdvanced ? BetterPrizes : Prizes
                                             from i in Enumerable.Range(0, prizes.Length)
                                             select new WPDTradeShipAvailableReward
                                             {
                                                 tradition = step.Tradition, isAdvanced = step.IsAdvanced, rewardNo = i + 1,
                                                 itemId = prizes[i],
                                             }];
        data.tradeShipObstacles = [.. Enumerable.Range(1, 2).Select(id => new WPDTradeShipObstacle
        {
            obstacleId = id, zPosition = id * 15 - 20,
        })];
        data.tradeShipSteps = [.. Enumerable.Range(1, 3).Select(step => new WPDTradeShipStep
        {
            stepId = step, stepType = 1, requiredMonsterCount = 20 * step, obstacleId = step - 1,
        })];
        data.tradeShipOpenSchedules = [.. Openings.Select(opening => new WPDTradeShipOpenSchedule
        {
            scheduleId = opening.Id, openTime = opening.Time + 900,
        })];
        data.tradeShipObjects = [.. from step in Steps
                                    from id in Enumerable.Range(1, 3)
                                    select new WPDTradeShipObject
                                    {
                                        tradition = step.Tradition, isAdvanced = step.IsAdvanced, objectId = id,
                                        monsterId = firstObject + step.Tradition, stepId = id, xPosition = id % 2 * 8 - 4,
                                        zPosition = id * 15 - 25,
                                        hitMessageDisplayable = true, hitMessageDisplayInterval = 10,
                                    }];
        string cargo = texts.Add("MONSTER_NAME", firstObject, ("Cargo", "화물"));
        data.monsters = [.. data.monsters, .. Traditions.Select(t => Monsters.Make(firstObject + t, 8, 100 * (t + 1), cargo, strength: 5))];
    }
}
