/*
 * Holds the table of hero classes and derives from it the game data that depends on class or
 * tradition. Fill is the way in: it writes heroes, faces, stat weights and a row for each class,
 * tradition and level, then calls FillTraditions and FillAdvancement. Two ways of counting meet
 * here: traditions start at 0 and levels at 1 within each, while the growth and experience
 * formulas take the total level that runs through all traditions. Names and descriptions go into
 * the texts, and the rows keep only their keys.
 */
using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>
/// The hero classes. A base class advances to one of two others, whose ids are its own, times ten, plus 1 or 2. Levels go
/// from 1 to 100 in each tradition; the total level counts through.
/// </summary>
public static class Classes
{
    /// <summary>
    /// Traditions sizes several tables here and is also the highest number of pet and bead slots in
    /// the constants. Raising it needs another entry in PricesOfNext.
    /// </summary>
    public const int Traditions = 5, FacesPerClass = 3;

    /// <summary>The classes that new heroes choose from.</summary>
    internal static readonly int[] Basic = [HeroClass.Mercenary, HeroClass.Acrobat, HeroClass.Magician];

    /// <summary>
    /// Maps an advanced class to the one it came from and a base class to itself: 21 gives 2, and 3
    /// gives 3.
    /// </summary>
    public static int BaseOf(int heroId) => heroId < 5 ? heroId : heroId / 10;

    /// <summary>The stat that a class fights with.</summary>
    public static int MainStat(int heroId) =>
        BaseOf(heroId) switch { HeroClass.Mercenary => Strength, HeroClass.Acrobat => Agility, _ => Intelligence };

    /// <summary>
    /// The four integers are stat weights shown with the hero, while the four doubles multiply the
    /// grown values in Level. A factor of 1 leaves a value as the formula gives it.
    /// </summary>
    internal sealed record Class(int Id, Words Name, Words Description, float Range,
        int Strength, int Agility, int Stamina, int Intelligence, double Life, double Physical, double Magical, double Defense);

    /// <summary>
    /// Ids carry the family tree, since BaseOf and parentHeroId divide them by ten. A new advanced
    /// class therefore needs its base's id as the leading digit.
    /// </summary>
    internal static readonly Class[] All =
    [
        new(1, ("Mercenary", "용병"), ("Stands in front, behind a shield or a great axe.", "방패나 큰 도끼를 들고 앞에 서서 싸웁니다."),
            2.5f, 5, 1, 4, 0, 1.2, 1, 0.2, 1.2),
        new(2, ("Acrobat", "곡예사"), ("Strikes from afar, and is gone before the answer.", "멀리서 공격하고 반격이 오기 전에 사라집니다."),
            8, 5, 3, 2, 0, 1, 1.1, 0.2, 0.95),
        new(3, ("Magician", "마법사"), ("Few blows stand between a magician and victory.", "적은 공격으로도 승리를 거둡니다."),
            8, 0, 2, 3, 5, 0.9, 0.2, 1.2, 0.9),
        new(11, ("Guardian", "수호자"), ("The shield that a whole party stands behind.", "파티 전체를 지키는 방패입니다."),
            2.5f, 4, 1, 5, 0, 1.45, 1.1, 0.2, 1.4),
        new(12, ("Warbreaker", "파쇄자"), ("Breaks lines with an axe that few can lift.", "아무나 들 수 없는 도끼로 적진을 무너뜨립니다."),
            3, 6, 1, 3, 0, 1.3, 1.3, 0.2, 1.15),
        new(21, ("Ranger", "추적자"), ("Never loses a trail, never wastes an arrow.", "흔적을 놓치지 않고 화살을 낭비하지 않습니다."),
            9, 5, 4, 1, 0, 1.1, 1.3, 0.2, 1),
        new(22, ("Whirler", "회전술사"), ("Keeps blades in the air, and foes at a distance.", "칼날을 띄워 적의 접근을 막습니다."),
            6, 5, 3, 2, 0, 1.15, 1.35, 0.2, 1),
        new(31, ("Elementalist", "원소술사"), ("Bends fire, ice and thunder to one will.", "불과 얼음과 번개를 뜻대로 다룹니다."),
            8, 0, 1, 3, 6, 1, 0.2, 1.45, 0.95),
        new(32, ("Oracle", "예언자"), ("Knows how the fight ends, and sees to it.", "싸움의 끝을 알고 그대로 이룹니다."),
            8, 0, 2, 4, 4, 1.15, 0.2, 1.3, 1.05),
    ];

    /// <summary>
    /// Looked up by face number less one, so there must be at least FacesPerClass entries.
    /// </summary>
    static readonly Words[] Faces = [("Calm", "차분함"), ("Bold", "대담함"), ("Bright", "밝음")];

    internal static void Fill(WPDGameDatas data, Texts texts)
    {
        // Adding a text returns its key, so one call both stores the words and names them in the
        // row.
        data.heros = [.. from c in All
                         select new WPDHero
                         {
                             // Here a base class gets parent 0, as 3 / 10 is 0, unlike BaseOf,
                             // which returns the class itself. Advanced classes, with ids above
                             // 10, are also drawn a tenth larger.
                             heroId = c.Id, nameKey = texts.Add("HERO_NAME", c.Id, c.Name),
                             descriptionKey = texts.Add("HERO_DESC", c.Id, c.Description),
                             attackRange = c.Range, hitRange = 0.5, parentHeroId = c.Id / 10, viewScale = c.Id > 10 ? 1.1 : 1,
                             statStrength = c.Strength, statAgility = c.Agility, statStamina = c.Stamina, statIntelligence = c.Intelligence,
                         }];
        data.faces = [.. from c in All
                         from face in Enumerable.Range(1, FacesPerClass)
                         select new WPDFace
                         {
                             // The key depends on the face alone, so all classes share three face
                             // names. Their texts are added once each in the loop below, and the
                             // key spelled here has to match the one made there.
                             heroId = c.Id, faceId = face, name = Faces[face - 1].English, nameKey = $"FACE_NAME_{face:0000}",
                         }];
        for (int face = 1; face <= FacesPerClass; face++) texts.Add("FACE_NAME", face, Faces[face - 1]);
        data.statWeightingFactors = [.. All.SelectMany(StatWeights)];
        // Nine classes, five traditions and a hundred levels make 4,500 rows, so a field added to
        // Level is paid for that many times.
        data.heroLevels =
        [
            .. from c in All
               from tradition in Enumerable.Range(0, Traditions)
               from level in Enumerable.Range(1, Levels.OfTradition)
               select Level(c, tradition, level),
        ];
        FillTraditions(data);
        FillAdvancement(data, texts);
    }

    /// <summary>
    /// Gives each class the same seven weights: a point of stamina is worth 20 life, and a point of
    /// strength 2 physical offense and 1 physical defense. Classes differ through their stats and
    /// factors, not here.
    /// </summary>
    static IEnumerable<WPDStatWeightingFactor> StatWeights(Class c) =>
        from weight in new[]
        {
            (Stamina, MaxHp, 20), (Strength, PhysicalOffense, 2), (Strength, PhysicalDefense, 1),
            (Intelligence, MagicalOffense, 2), (Intelligence, MagicalDefense, 1),
            (Agility, Accuracy, 1), (Agility, Dodge, 1),
        }
        select new WPDStatWeightingFactor { heroId = c.Id, statId = weight.Item1, attrId = weight.Item2, value = weight.Item3 };

    /// <summary>Experience from one total level to the next. The last level of a tradition leads no further by itself.</summary>
    internal static long ExpAfter(int totalLevel) => totalLevel % Levels.OfTradition == 0 ? 0 : (long)(60 + 40 * Math.Pow(totalLevel, 2.1));

    /// <summary>The battle power of a hero of this level in usual gear, which is all that is recommended anywhere.</summary>
    internal static int UsualPower(int totalLevel) => 200 + 40 * totalLevel + totalLevel * totalLevel / 10;

    static WPDHeroLevel Level(Class c, int tradition, int level)
    {
        // The row is keyed by tradition and the level within it, but everything that grows is
        // worked out from the total, so a hero doesn't fall back when a new tradition starts again
        // at level 1.
        int total = Levels.Total(level, tradition);
        // Growth is a straight line plus a square term that adds a quarter of the line at total
        // level 100 and equals it at 400. An Acrobat's life at 100 is 600 + 5,500 + 1,375 = 7,475,
        // times a factor of 1. The fraction is cut off only at the end, after the factor.
        int Grown(double start, double perLevel,
            double factor) => (int)((start + perLevel * total + perLevel * total * total / 400) * factor);
        // Mana, accuracy and dodge take factor 1, and critical and recovery skip Grown, so these
        // are equal for all classes at the same total level.
        return new()
        {
            heroId = c.Id, tradition = tradition, level = level, requiredLevelUpExp = ExpAfter(total),
            maxHp = Grown(600, 55, c.Life), maxMp = Grown(200, 6, 1), hpRecovery = 5 + total / 2, mpRecovery = 10 + total / 5,
            physicalOffense = Grown(30, 5, c.Physical), magicalOffense = Grown(30, 5, c.Magical),
            physicalDefense = Grown(15, 3, c.Defense), magicalDefense = Grown(15, 3, c.Defense),
            accuracy = Grown(20, 2, 1), dodge = Grown(10, 1.2, 1), critical = 300 + total * 2, block = Grown(5, 0.6, c.Defense),
            attackSpeed = 1, moveSpeed = 5, recommendBattlePower = UsualPower(total),
        };
    }

    /// <summary>
    /// Amounts for tradition 1. FillTraditions multiplies them by the square of the tradition, so
    /// life gains 0, 500, 2,000, 4,500 and 8,000.
    /// </summary>
    static readonly Bonus[] TraditionGains =
    [
        new(MaxHp, 500), new(PhysicalOffense, 40), new(MagicalOffense, 40), new(PhysicalDefense, 25), new(MagicalDefense, 25),
        new(Accuracy, 15),
    ];

    /// <summary>
    /// What each tradition asks for the next. The story leads through the first three: who has spent what it gave him for them earns that again in
    /// minutes. The others are for after it.
    /// </summary>
    static readonly (int Gold, int MagicPowder)[] PricesOfNext = [(15_000, 100), (30_000, 400), (45_000, 900), (8_000_000, 32_000), (12_500_000, 50_000)];

    static void FillTraditions(WPDGameDatas data)
    {
        data.traditions =
        [
            .. from t in Enumerable.Range(0, Traditions)
               let price = PricesOfNext[t]
               select new WPDTradition
               {
                   // Drill is paid once per 60 seconds with what a sixtieth of a minute's hunting
                   // yields, which keeps to DrillForMinute. The 1.0 matters: 1 / 60 in whole
                   // numbers would be 0. As t starts at 0, t + 1 gives the first tradition one pet
                   // slot and one bead socket, and the last one five.
                   tradition = t, statPoint = 3 + t,
                   requiredGold = price.Gold, requiredMagicPowder = price.MagicPowder,
                   trainingRewardExpInterval = 60, trainingRewardExp = Yields.Exp(t, 1.0 / Constants.DrillForMinute),
                   trainingRewardStarEssenseInterval = 600,
                   trainingRewardStarEssense = 1 + t, trainingRewardRestoreHpInterval = 10,
                   trainingRewardRestoreHp = 100 * (t + 1),
                   statPointResetUnOwnDia = 50 * (t + 1), marbleStatLimit = 50 * (t + 1), maxFP = 100 + 20 * t,
                   petEquipSlotCount = t + 1, beadSocketCount = t + 1, arenaRewardExp = Yields.ExpOf(Venture.Arena, t) / 10,
                   arenaRewardAchievePoint = 10,
                   redevevMineMineralExp = Yields.ExpOf(Venture.Mine, t) / 2,
               },
        ];
        // Tradition 0 gets rows too, with value 0, so a lookup by class and tradition finds an
        // entry from the start.
        data.traditionBuffs =
        [
            .. from c in All
               from t in Enumerable.Range(0, Traditions)
               from buff in TraditionGains
               select new WPDTraditionBuff { heroId = c.Id, tradition = t, attrId = buff.AttrId, value = buff.Value * t * t },
        ];
    }

    static void FillAdvancement(WPDGameDatas data, Texts texts)
    {
        // Position decides id and price: the first task is quest 1 for 300,000, the third quest 3
        // for 900,000. Moving a task changes both. The {0} is left in the texts as a placeholder.
        var tasks = new (Words Name, Words Guide, int Dungeon, int Difficulty, int Times)[]
        {
            (("Proof of Courage ({0})", "용기의 증명 ({0})"), ("Clear the Old Mill × {0}", "낡은 방앗간 {0}회 완료"), 1, 3, 3),
            (("Proof of Skill ({0})", "기술의 증명 ({0})"), ("Clear Thornweb Hollow × {0}", "가시거미 굴 {0}회 완료"), 2, 3, 2),
            (("Proof of Will ({0})", "의지의 증명 ({0})"), ("Clear Grask's Quarry × {0}", "그라스크의 채석장 {0}회 완료"), 3, 3, 1),
        };
        data.heroAdvanceQuests = [.. tasks.Select((task, i) => new WPDHeroAdvanceQuest
        {
            advanceQuestId = i + 1, nameKey = texts.Add("ADVANCE_NAME", i + 1, task.Name),
            targetGuideKey = texts.Add("ADVANCE_GUIDE", i + 1, task.Guide),
            moneyType = 2, moneyCount = 300_000 * (i + 1), storyDungeonId = task.Dungeon, dungeonDifficulty = task.Difficulty,
            targetCount = task.Times,
        })];
    }
}
