/*
 * Builds the tables of fame and achievement titles with their bonuses, the texts of the missions
 * and both sets of trophies, and lists the missions that a hero starts with. Fill stores the
 * titles first, because the bonus rows are queried from the rows just stored, and ends with
 * FillTrophies. StartingEntries writes no table: it turns the same Missions into a hero's entries,
 * with text keys that must match those Fill registers. Both get their entry numbers from EntryId.
 */
using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>The count of a hero that a mission goes by, with the client's numbers.</summary>
enum Measure { Kills = 1, Level, Tradition, SkillLevels, Streak, Days, Gold, Bosses, EasyClears, NormalClears, HardClears, Composed, Fame = 14 }

/// <summary>Fame and achievements: titles with bonuses, and the trophies that go on where the titles end.</summary>
static class Honors
{
    /// <summary>A trophy has so many switches of so many entries.</summary>
    public const int Switches = 6, Entries = 5, Steps = Switches * Entries;

    /// <summary>
    /// Tied to the number of titles: trophy 6 requires achievement title 12 and fame title 10, the
    /// last of each list. Changing this or the length of a title list means checking both
    /// requirements in FillTrophies.
    /// </summary>
    const int Trophies = 6;

    /// <summary>
    /// The position plus one is the fameId and the number of the text, so a title put in the middle
    /// shifts the ids, points and bonuses of those after it.
    /// </summary>
    static readonly Words[] FameTitles =
    [
        ("Newcomer", "새내기"), ("Traveller", "여행자"), ("Helper", "조력자"), ("Friend of the Town", "마을의 친구"), ("Local Hero", "지역 영웅"),
        ("Name in Songs", "노래 속의 이름"),
        ("Renowned", "저명한 자"), ("Champion", "챔피언"), ("Pride of the Realm", "왕국의 자랑"), ("Living Legend", "살아 있는 전설"),
    ];

    /// <summary>
    /// Shared by the heroes: each title is one text, while Fill makes a row of it per hero.
    /// FillTrophies asks for every second one, so there must be at least twice as many titles as
    /// trophies.
    /// </summary>
    static readonly Words[] AchieveTitles =
    [
        ("Adventurer", "모험가"), ("Good Company", "좋은 동료"), ("Quick Learner", "빠른 학습자"), ("Tireless", "지치지 않는 자"),
        ("First to Rise", "먼저 일어선 자"), ("Monster Hunter", "몬스터 사냥꾼"),
        ("Dungeon Runner", "던전 주자"), ("Collector", "수집가"), ("Veteran", "베테랑"), ("Boss Slayer", "보스 사냥꾼"), ("Master of Trades", "만능 장인"),
        ("Unstoppable", "막을 수 없는 자"),
    ];

    /// <summary>
    /// A mission's Group is the position in this list plus one, so Gear is 4.
    /// </summary>
    static readonly Words[] Groups = [("Battle", "전투"), ("Growth", "성장"), ("Dungeons", "던전"), ("Gear", "장비"), ("Life", "생활")];

    /// <summary>Saves know a mission by its number, so none is given anew. 11 was for transcending gear, which no window does.</summary>
    static readonly (int No, int Group, Measure Measure, Words Title, Words Description, int[] Goals)[] Missions =
    [
        (1, 1, Measure.Kills, ("Hunter", "사냥꾼"), ("Defeat {0} monsters.", "몬스터를 {0}마리 처치하세요."), [100, 1_000, 10_000, 100_000]),
        (2, 1, Measure.Bosses, ("Slayer", "토벌자"), ("Defeat {0} bosses.", "보스를 {0}마리 처치하세요."), [3, 10, 50, 200]),
        (3, 2, Measure.Level, ("Climber", "등반가"), ("Reach total level {0}.", "총 레벨 {0}을 달성하세요."), [10, 30, 60, 100, 200, 300]),
        (4, 2, Measure.Tradition, ("Keeper of Traditions", "전승자"), ("Reach tradition {0}.", "전승 {0}단계를 달성하세요."), [1, 2, 3, 4]),
        (5, 2, Measure.SkillLevels, ("Scholar of War", "전쟁학자"), ("Bring your skills to {0} levels in all.", "스킬 레벨 합계 {0}을 달성하세요."), [10, 30, 80, 150]),
        (6, 2, Measure.Fame, ("Known by Name", "이름난 자"), ("Gather {0} fame.", "명성 {0}을 모으세요."), [100, 1_000, 5_000]),
        (7, 3, Measure.EasyClears, ("Dungeon Walker", "던전 보행자"), ("Clear {0} dungeons on easy.", "쉬움 던전을 {0}회 완료하세요."), [5, 50, 300]),
        (8, 3, Measure.NormalClears, ("Dungeon Breaker", "던전 돌파자"), ("Clear {0} dungeons on normal.", "보통 던전을 {0}회 완료하세요."), [5, 50, 300]),
        (9, 3, Measure.HardClears, ("Dungeon Master", "던전 지배자"), ("Clear {0} dungeons on hard.", "어려움 던전을 {0}회 완료하세요."), [5, 50, 300]),
        (10, 4, Measure.Composed, ("Composer", "합성가"), ("Compose gear × {0}.", "장비를 {0}회 합성하세요."), [1, 20, 100]),
        (12, 5, Measure.Streak, ("Faithful", "한결같은 자"), ("Come {0} days in a row.", "{0}일 연속으로 접속하세요."), [3, 7, 30]),
        (13, 5, Measure.Days, ("Regular", "단골"), ("Log in on {0} days.", "총 {0}일 접속하세요."), [10, 50, 200]),
        (14, 5, Measure.Gold, ("Well Off", "부자"), ("Earn {0} gold.", "골드를 {0} 벌어들이세요."), [100_000, 1_000_000, 100_000_000]),
    ];

    /// <summary>
    /// Indexed by the step of a mission, so no mission can have more goals than there are numerals.
    /// The six goals of mission 3 use them all; a seventh would throw in Fill.
    /// </summary>
    static readonly string[] Numerals = ["I", "II", "III", "IV", "V", "VI"];

    /// <summary>
    /// Takes the index of the title, not its id. The first title thus needs 0 points, the second
    /// 50, the third 200 and the tenth 4,050.
    /// </summary>
    static int Points(int title) => title * title * 50;

    /// <summary>
    /// The step counts from 0, so the second goal of mission 3 is entry 302. Numbers stay unique as
    /// long as a mission has fewer than 100 goals.
    /// </summary>
    static int EntryId(int missionNo, int step) => missionNo * 100 + step + 1;

    public static void Fill(WPDGameDatas data, Texts texts)
    {
        data.fames = [.. FameTitles.Select((title, i) => new WPDFame
        {
            fameId = i + 1, point = Points(i), titleKey = texts.Add("FAMETITLE_NAME", i + 1, title),
        })];
        // Bonuses grow in line with the id: fame 3 gives 300 health and 24 of either offense.
        data.fameBuffs =
        [
            .. from fame in data.fames
               from buff in new[] { (MaxHp, 100), (PhysicalOffense, 8), (MagicalOffense, 8) }
               select new WPDFameBuff { fameId = fame.fameId, attrId = buff.Item1, value = buff.Item2 * fame.fameId },
        ];
        // Registered here and not in the rows below, which repeat each title for every hero and
        // only spell out its key.
        for (int i = 0; i < AchieveTitles.Length; i++) texts.Add("ACHTITLE_NAME", i + 1, AchieveTitles[i]);
        data.achieves = [.. AchieveTitles.Select((_, i) => new WPDAchieve { achieveId = i + 1, point = Points(i) })];
        data.heroAchieves =
        [
            .. from hero in Classes.All
               from achieve in data.achieves
               select new WPDHeroAchieve
               {
                   heroId = hero.Id, achieveId = achieve.achieveId, titleKey = $"ACHTITLE_NAME_{achieve.achieveId:0000}",
                   point = achieve.point,
               },
        ];
        // A hero gets the offense that fits his main stat: magical for Intelligence, physical for
        // any other. Title 5 gives him 400 health and 30 of that offense.
        data.heroAchieveBuffs =
        [
            .. from achieve in data.heroAchieves
               let attack = Classes.MainStat(achieve.heroId) == Intelligence ? MagicalOffense : PhysicalOffense
               from buff in new[] { (MaxHp, 80), (attack, 6) }
               select new WPDHeroAchieveBuff
               {
                   heroId = achieve.heroId, achieveId = achieve.achieveId, attrId = buff.Item1,
                   value = buff.Item2 * achieve.achieveId,
               },
        ];
        data.achieveMasters = [.. Groups.Select((name, i) => new WPDAchieveMaster
        {
            achieveMasterId = i + 1, nameKey = texts.Add("ACHGROUP_NAME", i + 1, name),
        })];
        foreach (var (no, _, _, title, description, goals) in Missions)
        {
            // One name per goal but one description per mission, whose {0} leaves room for the
            // goal. The second goal of mission 1 becomes entry 102, the title Hunter joined with
            // II.
            for (int step = 0; step < goals.Length; step++) texts.Add("ACHIEVE_NAME", EntryId(no, step), title + (Numerals[step], Numerals[step]));
            texts.Add("ACHIEVE_DESC", no, description);
        }
        FillTrophies(data);
    }

    /// <summary>The missions of a hero who has done none.</summary>
    public static WPDAccountHeroAchieveEntry[] StartingEntries() =>
        [.. Missions.SelectMany(mission => mission.Goals.Select((goal, step) => new WPDAccountHeroAchieveEntry
        {
            achieveEntryId = EntryId(mission.No, step), achieveMasterId = mission.Group,
            titleKey = $"ACHIEVE_NAME_{EntryId(mission.No, step):0000}", descriptionKey = $"ACHIEVE_DESC_{mission.No:0000}",
            value = goal, count = goal, type = (int)mission.Measure, ownDia = 10 * (step + 1), achievePoint = 10 * (step + 1),
        }))];

    /// <summary>
    /// Both sets of trophies have the same shape and the same entry bonuses, so the combinations
    /// are worked out once and then projected into either set of tables. ToArray keeps the queries
    /// from running again for each table.
    /// </summary>
    static void FillTrophies(WPDGameDatas data)
    {
        var places = (from trophy in Enumerable.Range(1, Trophies)
                      from part in Enumerable.Range(1, Switches)
                      select (trophy, part)).ToArray();
        var entries = (from place in places from entry in Enumerable.Range(1, Entries) select (place.trophy, place.part, entry)).ToArray();
        // Power counts an entry's place through the whole trophy, from 1 to 30, times the trophy's
        // number. Entry 4 of switch 3 in trophy 2 has 2 * (2 * 5 + 4) = 28, hence 560 health, 56
        // of either offense and 28 accuracy.
        var buffs = (from one in entries
                     let power = one.trophy * ((one.part - 1) * Entries + one.entry)
                     from buff in new[] { (Id: MaxHp, Value: 20), (Id: PhysicalOffense, Value: 2),
                         (Id: MagicalOffense, Value: 2), (Id: Accuracy, Value: 1) }
                     select (one, buff.Id, Value: buff.Value * power)).ToArray();

        data.achieveTrophies = [.. Enumerable.Range(1, Trophies).Select(id => new WPDAchieveTrophy
        {
            trophyId = id, requiredAchieveId = id * 2,
        })];
        data.achieveTrophyBuffs = [.. data.achieveTrophies.Select(trophy => new WPDAchieveTrophyBuff
        {
            trophyId = trophy.trophyId, attrId = AddDamage, value = trophy.trophyId * 10,
        })];
        data.achieveTrophySwitchs = [.. places.Select(place => new WPDAchieveTrophySwitch
        {
            trophyId = place.trophy, switchId = place.part,
        })];
        // Progress is counted in ten-thousandths: the five entries stand at 2,000, 4,000, 6,000,
        // 8,000 and 10,000. Multiplying before the division keeps the integers exact. The points
        // asked for depend on the trophy alone.
        data.achieveTrophySwitchEntries = [.. entries.Select(one => new WPDAchieveTrophySwitchEntry
        {
            trophyId = one.trophy, switchId = one.part, entryId = one.entry, progressPercentage = one.entry * 10_000 / Entries,
            requiredAchievePoint = 10 * one.trophy,
        })];
        data.achieveTrophySwitchEntryBuffs = [.. buffs.Select(buff => new WPDAchieveTrophySwitchEntryBuff
        {
            trophyId = buff.one.trophy, switchId = buff.one.part, entryId = buff.one.entry, attrId = buff.Id, value = buff.Value,
        })];

        // There are fewer fame titles than twice the trophies, so the second term caps the
        // requirement while still leaving one title for each later trophy. The six require titles
        // 2, 4, 6, 8, 9 and 10; without the cap the last would ask for title 12, which doesn't
        // exist.
        data.fameTrophies = [.. Enumerable.Range(1, Trophies).Select(id => new WPDFameTrophy
        {
            trophyId = id, requiredFameId = Math.Min(id * 2, FameTitles.Length + id - Trophies),
        })];
        data.fameTrophyBuffs = [.. data.fameTrophies.Select(trophy => new WPDFameTrophyBuff
        {
            trophyId = trophy.trophyId, attrId = DamageReduction, value = trophy.trophyId * 10,
        })];
        data.fameTrophySwitchs = [.. places.Select(place => new WPDFameTrophySwitch { trophyId = place.trophy, switchId = place.part })];
        // Unlike the achievement entries, these cost items, and the count rises with the switch
        // too: 2 in the first switch of trophy 1, 12 in the last of trophy 6.
        data.fameTrophySwitchEntries = [.. entries.Select(one => new WPDFameTrophySwitchEntry
        {
            trophyId = one.trophy, switchId = one.part, entryId = one.entry, progressPercentage = one.entry * 10_000 / Entries,
            requiredItemCount = one.trophy + one.part,
        })];
        data.fameTrophySwitchEntryBuffs = [.. buffs.Select(buff => new WPDFameTrophySwitchEntryBuff
        {
            trophyId = buff.one.trophy, switchId = buff.one.part, entryId = buff.one.entry, attrId = buff.Id, value = buff.Value,
        })];
    }
}
