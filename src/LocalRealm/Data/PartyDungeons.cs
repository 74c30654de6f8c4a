using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>What is played in parties: the cursed dock, the fallen city, the secret chamber and the sky dungeons.</summary>
static class PartyDungeons
{
    static readonly int[] Prizes = [Items.GearBox + 13, Items.GearBox + 23, Items.BeadPowder, Items.Moonstone];

    public static void Fill(WPDGameDatas data, Texts texts)
    {
        FillCursedDock(data, texts);
        FillFallenCity(data, texts);
        FillSecretChamber(data, texts);
        FillSkyDungeons(data, texts);
    }

    static void FillCursedDock(WPDGameDatas data, Texts texts)
    {
        data.cursedDock = new()
        {
            requiredMainQuestId = Quests.QuestThatOpens(26), enterCount = 2, maxMemberCount = 4, startDelayTime = 5, limitTime = 600,
            rewardDuration = 15, exp = 20_000, ownGold = 8_000, startZPosition = -60, startRadius = 4, endZPosition = 60,
            locationId = 103, requiredMountTier = 0, rewardPick2UnOwnDia = 10, rewardPick3UnOwnDia = 20, rewardPick4UnOwnDia = 30,
            rewardPickAllUnOwnDia = 50,
        };
        data.cursedDockNpc = new()
        {
            nameKey = texts.Add("NPC_NAME", 100, ("Quartermaster Finn", "병참장교 핀")), level = 50, maxHp = 200_000, physicalDefense = 300,
            magicalDefense = 300, dodge = 50, moveSpeed = 2,
        };
        data.cursedDockWayPoints = [.. Enumerable.Range(1, 9).Select(no => new WPDCursedDockWayPoint
        {
            wayPointNo = no, xPosition = no % 2 * 12 - 6, zPosition = no * 13 - 65,
        })];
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
        const int boss = 21_000, guard = 21_001, firstHidden = 21_002;
        data.monsters = [.. data.monsters,
            Monsters.Make(boss, 612, 120, texts.Add("MONSTER_NAME", boss, ("The Last Regent", "마지막 섭정")), strength: 60, size: 2),
            Monsters.Make(guard, 607, 110, texts.Add("MONSTER_NAME", guard, ("Fallen Guard", "몰락한 경비병"))),
            Monsters.Make(firstHidden, 611, 120, texts.Add("MONSTER_NAME", firstHidden, ("Gilded Drake", "금박 드레이크")), strength: 40,
                size: 1.6),
            Monsters.Make(firstHidden + 1, 608, 120, texts.Add("MONSTER_NAME", firstHidden + 1, ("The Treasury", "금고지기")), strength: 40,
                size: 1.6)];
        data.fallenCity = new()
        {
            requiredMainQuestId = Quests.QuestThatOpens(44), enterCount = 1, maxMemberCount = 4, startDelayTime = 5, limitTime = 900,
            rewardDuration = 15, exp = 40_000, ownGold = 15_000, failRewardFactor = 0.3, startZPosition = -60, startRadius = 4,
            sceneName = "FallenCity", bossMonsterId = boss, locationId = 103, rewardPick2UnOwnDia = 10, rewardPick3UnOwnDia = 20,
            rewardPick4UnOwnDia = 30, rewardPickAllUnOwnDia = 50,
        };
        data.fallenCityAvailableRewards = [.. Prizes.Select((item, i) => new WPDFallenCityAvailableReward
        {
            rewardNo = i + 1, itemId = item,
        })];
        // The client shows exactly two.
        data.fallenCityHiddenBossMonsters = [.. Enumerable.Range(0, 2).Select(i => new WPDFallenCityHiddenBossMonster
        {
            arrangeId = i + 1, monsterId = firstHidden + i, requiredMonsterId = guard, requiredMonsterCount = 30 * (i + 1),
        })];
    }

    static void FillSecretChamber(WPDGameDatas data, Texts texts)
    {
        const int firstMonster = 22_000, floors = 6;
        data.secretChamber = new()
        {
            requiredMainQuestId = Quests.QuestThatOpens(45), enterCount = 1, maxMemberCount = 4, startDelayTime = 5, limitTime = 900,
            rewardDuration = 15, beadPowder = 500, exp = 40_000, ownGold = 15_000, clearCrackRewardFactor = 1.5,
            failRewardFactor = 0.3, locationId = 103,
        };
        data.secretChamberAvailableRewards = [.. Prizes.Select((item, i) => new WPDSecretChamberAvailableReward
        {
            rewardNo = i + 1, itemId = item,
        })];
        data.monsters = [.. data.monsters, .. from floor in Enumerable.Range(1, floors)
                                              let name = floor == 5 ? new Words("The Locksmith", "자물쇠공") : new Words("Chamber Watcher",
                                                  "방의 감시자") + floor
                                              select Monsters.Make(firstMonster + floor, floor * 2, 110 + floor * 5,
                                                  texts.Add("MONSTER_NAME", firstMonster + floor, name), strength: floor >= 5 ? 50 : 1,
                                                  size: floor >= 5 ? 2 : 1)];
        // The fifth floor is the boss's, the sixth the hidden room.
        data.secretChamberFloors = [.. from floor in Enumerable.Range(1, floors)
                                       select new WPDSecretChamberFloor
                                       {
                                           floor = floor, nameKey = texts.Add("CHAMBER_NAME", floor, NameOf(floor)),
                                           sceneName = $"SecretChamber{floor:00}", startZPosition = -20, startRadius = 3,
                                           monsterId = firstMonster + floor,
                                       }];
        data.secretChamberFloorPortals = [.. from floor in Enumerable.Range(1, 4)
                                             from slot in Enumerable.Range(0, 5)
                                             let turn = Math.PI * (slot + 1) / 6 - Math.PI / 2
                                             select new WPDSecretChamberFloorPortal
                                             {
                                                 floor = floor, portalId = floor * 10 + slot + 1,
                                                 xPosition = Math.Round(22 * Math.Sin(turn), 1),
                                                 zPosition = Math.Round(22 * Math.Cos(turn), 1),
                                             }];
    }

    static Words NameOf(int floor) => floor switch
    {
        5 => ("Heart of the Chamber", "방의 심장"), 6 => ("Hidden Room", "숨겨진 방"), _ => new Words("Chamber", "방") + floor,
    };

    static void FillSkyDungeons(WPDGameDatas data, Texts texts)
    {
        Words[] names =
        [
            ("Cloud Orchard", "구름 과수원"), ("Gale Bridge", "질풍의 다리"), ("Amber Isles", "호박 군도"), ("Rain Palace", "비의 궁전"),
            ("Winter's Eye", "겨울의 눈"),
        ];
        data.skyDungeons = [.. names.Select((name, i) => new WPDSkyDungeon
        {
            dungeonId = i + 1, continentId = i + 1, nameKey = texts.Add("SKYDUNGEON_NAME", i + 1, name),
            requiredMainQuestId = Math.Min(Quests.QuestThatOpens(32) + i * 3, Quests.Story.Length), maxMemberCount = 4,
            sceneName = $"flydg_{i + 1:00}",
            startDelayTime = 5, limitTime = 600, rewardDuration = 15, startZPosition = -50, startRadius = 4, locationId = 112,
            requiredConsumeFp = 10 + i * 5, requiredMountTier = i + 1,
            rewardPick2UnOwnDia = 10, rewardPick3UnOwnDia = 20, rewardPick4UnOwnDia = 30, rewardPickAllUnOwnDia = 50,
        })];
        data.skyDungeonAvailableRewards = [.. from dungeon in data.skyDungeons
                                              from reward in new[] { (1, Items.Moonstone), (2, Items.WeaponRune + 1), (3, Items.ArmorRune + 1),
                                                  (4, Items.GearBox + 14) }
                                              select new WPDSkyDungeonAvailableReward
                                              {
                                                  dungeonId = dungeon.dungeonId, rewardNo = reward.Item1, itemId = reward.Item2,
                                              }];
        data.skyDungeonObstacles = [.. from dungeon in data.skyDungeons
                                       from obstacle in Enumerable.Range(1, 3)
                                       select new WPDSkyDungeonObstacle { dungeonId = dungeon.dungeonId, obstacleId = obstacle }];
        data.skyDungeonClearGrades = [.. Enumerable.Range(1, 3).Select(grade => new WPDSkyDungeonClearGrade
        {
            clearGradeId = grade, playTimeLimit = 120 * grade, goldRewardFactor = 1.6 - grade * 0.3, expRewardFactor = 1.6 - grade * 0.3,
        })];
    }
}
