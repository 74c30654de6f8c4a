using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>
/// A dozen shapes make all monsters: each region has four kinds and a boss, and the modes add their own. What a monster can
/// take and give grows with its level as a hero's values do.
/// </summary>
public static class Monsters
{
    /// <summary>From the middle of a region.</summary>
    const float HerdRing = 55, LeaderRing = 33;

    /// <param name="Magic">the part of its blows that is magic.</param>
    /// <param name="Ward">its defense against magic; against steel it has what is left of 2.</param>
    /// <param name="Dodge">1 for as much as a common monster dodges. Few block.</param>
    internal sealed record Shape(Words Name, double Size, double Life, double Offense, double Speed, double Range,
        double Magic = 0.5, double Ward = 1, double Dodge = 1, double Block = 0, int Critical = 200, bool IsThorny = false);

    /// <summary>By their numbers, from 1.</summary>
    internal static readonly Shape[] Shapes =
    [
        new(("Jelly", "젤리"), 1, 0.8, 0.8, 2, 2.7, Magic: 0.7, Ward: 0.5),
        new(("Wolf", "늑대"), 1, 0.9, 1.1, 4, 3, Magic: 0.1, Dodge: 1.5),
        new(("Boar", "멧돼지"), 1, 1.2, 1, 3, 3, Magic: 0.1, Ward: 0.8),
        new(("Bat", "박쥐"), 0.9, 0.6, 1, 4, 2.7, Magic: 0.6, Dodge: 2),
        new(("Spider", "거미"), 0.9, 0.9, 1.1, 3, 3, Magic: 0.5, Dodge: 1.2),
        new(("Goblin", "고블린"), 0.9, 1, 1, 3, 2.5, Magic: 0.3, Block: 1),
        new(("Skeleton", "해골"), 1, 1, 1.1, 2.5, 2.6, Magic: 0.4, Ward: 0.7, Dodge: 0.5, Block: 2),
        new(("Golem", "골렘"), 1.5, 2, 1.2, 1.8, 2.5, Magic: 0.1, Ward: 0.4, Dodge: 0.3, Block: 2),
        new(("Ghost", "유령"), 1, 0.9, 1.2, 4, 6, Magic: 0.9, Ward: 1.5, Dodge: 1.5),
        new(("Treant", "나무 정령"), 1.6, 1.8, 1.1, 1.8, 2.5, Magic: 0.5, Ward: 0.7, Dodge: 0.3, Block: 1.5, IsThorny: true),
        new(("Drake", "드레이크"), 1.4, 1.6, 1.4, 3, 5, Magic: 0.7, Ward: 1.3),
        new(("Ogre", "오우거"), 1.3, 1.5, 1.5, 3, 2.5, Magic: 0.1, Dodge: 0.5, Critical: 1_500),
    ];

    /// <param name="Figures">the monsterCharacterId of each kind, which tells its shape: see <see cref="ShapeOf"/>.</param>
    readonly record struct Herd(int Continent, Words Adjective, int[] Figures, int BossId, Words BossName, int BossFigure);

    static readonly Herd[] Herds =
    [
        new(1, ("Meadow", "초원"), [1, 2, 3, 6], 7, ("Old Bristleback", "늙은 강털"), 563),
        new(2, ("Woodland", "숲"), [502, 5, 4, 10], 11, ("Mother Thornweb", "가시거미 어미"), 565),
        new(3, ("Canyon", "협곡"), [506, 7, 504, 8], 25, ("Foreman Grask", "감독관 그라스크"), 566),
        new(4, ("Drowned", "물에 잠긴"), [507, 501, 9, 505], 39, ("Captain Saltbone", "소금뼈 선장"), 567),
        new(5, ("Frozen", "얼어붙은"), [522, 509, 508, 511], 59, ("Icewing", "얼음날개"), 571),
        new(6, ("Ashen", "잿빛"), [503, 527, 528, 12], 69, ("The Cinder King", "잿불의 왕"), 572),
        new(7, ("Glass", "유리"), [525, 521, 548, 531], 79, ("Prism", "프리즘"), 568),
        new(9, ("Hollow", "텅 빈"), [524, 547, 510, 512], 89, ("The Unlit", "빛을 잃은 자"), 592),
        new(10, ("Storm", "폭풍"), [529, 530, 551, 532], 99, ("Crownwyrm", "왕관룡"), 591),
    ];

    /// <summary>
    /// Those whom a chapter of the story ends with, by their ids. Each is a great one of a common kind, and stands before its herd. The fight takes about a
    /// minute, and half the health of a hero in the gear that the story has given him.
    /// </summary>
    static readonly Dictionary<int, Leader> Leaders = new()
    {
        [GreatFoe.Snatch] = new(4, 26, ("Snatch", "날치기"), Life: 10, Fury: 1.07),
        [GreatFoe.Liar] = new(4, 30, ("The Liar", "거짓말쟁이"), Life: 10, Fury: 0.95),
        [GreatFoe.Doorkeeper] = new(4, 28, ("The Doorkeeper", "문지기"), Life: 8.5, Fury: 0.75),
        [GreatFoe.HarborWife] = new(3, 549, ("The Harbor Wife", "항구의 아낙"), Life: 26, Fury: 0.85),
        [GreatFoe.Hush] = new(1, 542, ("Hush", "쉿"), Life: 28, Fury: 1.12),
        [GreatFoe.LastFounder] = new(3, 588, ("The Last Founder", "마지막 주조공"), Life: 14.5, Fury: 1.02),
        [GreatFoe.MirrorWeaver] = new(1, 545, ("The Mirror Weaver", "거울 짜는 거미"), Life: 31, Fury: 1.18),
        [GreatFoe.Hoarder] = new(3, 550, ("The Hoarder", "모으는 나무"), Life: 13, Fury: 0.65),
        [GreatFoe.Borrower] = new(1, 569, ("The Borrower", "빌리는 자"), Life: 25.5, Fury: 0.58),
    };

    /// <summary>Who and what stands beside some of them: see <see cref="Ordeals"/>.</summary>
    public const int Cook = 108, Bell = 508, Mirror = 708, Voice = 908;

    /// <param name="Life">how many of its kind live as long.</param>
    /// <param name="Fury">how much harder than one of them it strikes.</param>
    readonly record struct Leader(int Kind, int Figure, Words Name, double Life, double Fury);

    /// <inheritdoc cref="Figures.ShapeOf"/>
    internal static int ShapeOf(int monsterCharacterId) => Figures.ShapeOf(monsterCharacterId);

    internal static bool IsLeader(int monsterId) => Leaders.ContainsKey(monsterId);

    /// <summary>A region's common monsters are numbered from here.</summary>
    public static int KindOf(int continentId, int kind) => continentId * 100 + kind;

    /// <summary>A region's kinds, the weakest first. The town has none.</summary>
    internal static IEnumerable<int> Kinds(int continentId) => Enumerable.Range(1, CountIn(continentId));

    static int CountIn(int continentId) => Array.Find(Herds, herd => herd.Continent == continentId).Figures?.Length ?? 0;

    // These hold for common monsters and for leaders.
    internal static int ContinentOf(int monsterId) => monsterId / 100;
    internal static int LevelOf(int monsterId) => LevelOf(ContinentOf(monsterId), KindIn(monsterId)) + (IsLeader(monsterId) ? 2 : 0);
    internal static (float X, float Z) HauntOf(int monsterId) => InRing(ContinentOf(monsterId), KindIn(monsterId), IsLeader(monsterId) ? LeaderRing : HerdRing);
    internal static Words NameOf(int commonId) => NameOf(Array.Find(Herds, herd => herd.Continent == ContinentOf(commonId)), KindIn(commonId));
    static Words NameOf(Herd herd, int kind) => herd.Adjective + Shapes[ShapeOf(herd.Figures[kind - 1]) - 1].Name;

    /// <summary>The common kind that it is one of, from 1.</summary>
    internal static int KindIn(int monsterId) => Leaders.TryGetValue(monsterId, out var leader) ? leader.Kind : monsterId % 100;

    /// <summary>The experience that a monster brings. A handful of his own level take a beginner to the next one; later it takes dozens.</summary>
    internal static long Worth(int level) => (long)(10 + 8 * Math.Pow(level, 1.6));

    /// <summary>The gold that a monster leaves, on average.</summary>
    internal static int GoldOf(int level) => 6 + 3 * level;

    internal static Hours BossHours(int continentId) => Hours.Every(180, first: continentId * 10);

    public static int BossOf(int continentId) => Herds.First(herd => herd.Continent == continentId).BossId;

    /// <summary>A region's boss waits at its edge. Nobody who hunts, talks or arrives sees him there, or would fight him by mistake.</summary>
    internal static (float X, float Z) BossLairOf(int continentId) => continentId switch
    {
        2 or 4 or 10 => (0, -87),
        6 or 7 or 9 => (-95, 0),
        _ => (0, 95),
    };

    internal static void Fill(WPDGameDatas data, Texts texts)
    {
        data.monsters = [.. Herds.SelectMany(herd => HerdRows(herd, texts))];
        data.monsters =
        [
            .. data.monsters,
            Helper(Cook, 506, ("Snatch's Cook", "날치기의 요리사"), strength: 0.5),
            Thing(Bell, 5021, ("The Last Bell", "마지막 종"), strength: 1),
            Thing(Mirror, 5022, ("Mirror", "거울"), strength: 0.25),
            Thing(Voice, 5023, ("A Voice", "목소리"), strength: 0.25),
        ];
        data.monsterSkills = [.. Shapes.Select((shape, i) => Attack(i + 1, shape))];
        FillRegions(data, texts);
        FillEssences(data);
        // This monster only speaks in a dungeon, and is never met.
        texts.Add("MONSTER_NAME", 9001, ("A Voice", "목소리"));

        WPDMonster Helper(int id, int figure, Words name, double strength) =>
            Make(id, figure, LevelOf(ContinentOf(id), CountIn(ContinentOf(id))), texts.Add("MONSTER_NAME", id, name), strength);

        // Whoever strikes it as he was told doesn't miss it.
        WPDMonster Thing(int id, int figure, Words name, double strength)
        {
            var thing = Helper(id, figure, name, strength);
            thing.dodge = 0;
            return thing;
        }
    }

    static int LevelOf(int continentId, int kind)
    {
        var land = Continents.All[continentId];
        return land.MinLevel + (land.MaxLevel - land.MinLevel) * kind / (CountIn(continentId) + 1);
    }

    static IEnumerable<WPDMonster> HerdRows(Herd herd, Texts texts)
    {
        foreach (int kind in Kinds(herd.Continent))
        {
            int id = KindOf(herd.Continent, kind);
            yield return Make(id, herd.Figures[kind - 1], LevelOf(herd.Continent, kind), texts.Add("MONSTER_NAME", id, NameOf(herd, kind)));
        }
        foreach (var (id, leader) in Leaders.Where(leader => ContinentOf(leader.Key) == herd.Continent))
            yield return Make(id, leader.Figure, LevelOf(id), texts.Add("MONSTER_NAME", id, leader.Name), leader.Life, size: 1.6, leader.Fury);
        yield return Make(herd.BossId, herd.BossFigure, Continents.All[herd.Continent].MaxLevel,
            texts.Add("MONSTER_NAME", herd.BossId, herd.BossName), strength: 25, size: 2);
    }

    /// <param name="figure">a shape's number, or that of another figure of the shape.</param>
    /// <param name="strength">how many of its kind it is worth.</param>
    /// <param name="fury">how much harder than one of them it strikes; null for what suits its strength.</param>
    internal static WPDMonster Make(int id, int figure, int level, string nameKey, double strength = 1, double size = 1, double? fury = null)
    {
        int shape = ShapeOf(figure);
        var form = Shapes[shape - 1];
        int Grown(double start, double perLevel, double factor) => (int)(Common(level, start, perLevel) * factor);
        double harder = 1 + Math.Log10(strength), fiercer = fury ?? (1 + harder) / 2;
        return new()
        {
            monsterId = id, level = level, monsterCharacterId = figure, nameKey = nameKey, scale = form.Size * size,
            maxHp = Grown(Life.Start, Life.PerLevel, form.Life * strength), hpRecovery = level,
            physicalOffense = Grown(Offense.Start, Offense.PerLevel, form.Offense * fiercer * (1 - form.Magic)),
            magicalOffense = Grown(Offense.Start, Offense.PerLevel, form.Offense * fiercer * form.Magic),
            physicalDefense = Grown(6, 1.4, harder * (2 - form.Ward)), magicalDefense = Grown(6, 1.4, harder * form.Ward),
            accuracy = Grown(60, 6, 1), dodge = Grown(20, 4, form.Dodge), block = Grown(20, 4, form.Block), critical = form.Critical,
            attackSpeed = 1, moveSpeed = form.Speed, attackRange = form.Range * size, hitRange = 0.5 * form.Size * size,
            elemental = shape % ItemData.Elements.Length + 1, elementalLevel = 1 + level / 50, visibilityDistance = 8, activityRange = 15,
            damageReflex = form.IsThorny ? Grown(2, 0.3, 1) : 0, knockBackImmune = strength > 5, monsterSkillId = shape,
        };
    }

    static readonly (double Start, double PerLevel) Life = (112, 43), Offense = (13.5, 11);

    static double Common(int level, double start, double perLevel) => start + perLevel * level + perLevel * level * level / 400;

    /// <summary>How many common monsters of its level its life and its blows are worth.</summary>
    internal static (double Life, double Offense) WeightOf(WPDMonster monster) =>
        (monster.maxHp / Common(monster.level, Life.Start, Life.PerLevel),
            (monster.physicalOffense + monster.magicalOffense) / Common(monster.level, Offense.Start, Offense.PerLevel));

    /// <summary>Its attributes, by number.</summary>
    internal static float[] ValuesOf(WPDMonster monster)
    {
        float[] values = new float[FpConsume + 1];
        values.Add(PhysicalOffense, monster.physicalOffense, monster.magicalOffense, monster.physicalDefense, monster.magicalDefense, monster.accuracy,
            monster.dodge, monster.critical, monster.block);
        values[DamageReflex] = monster.damageReflex;
        return values;
    }

    /// <summary>Those that it would have at another level.</summary>
    internal static float[] ValuesOf(WPDMonster monster, int level) => ValuesOf(Make(monster.monsterId, monster.monsterCharacterId, level, monster.nameKey));

    static WPDMonsterSkill Attack(int id, Shape shape) => new()
    {
        monsterSkillId = id, range = shape.Range + 1, castRange = shape.Range, coolTime = 8, skillType = SkillAim.ByArea,
        anchorType = SkillAnchor.AtCaster, areaType = SkillShape.Sector, hitTarget = 2,
        radius = shape.Range + 1.5, angle = 60, factor = 1.5, duration = 1, hitCount = 1, hitDelay = 0.6,
    };

    /// <summary>Where a region's kinds live: in a ring around its middle.</summary>
    internal static PDVector3 HomeOf(int continentId, int kind)
    {
        var (x, z) = InRing(continentId, kind, HerdRing);
        return Continents.At(continentId, x, z);
    }

    /// <summary>Where travellers come into a region: in sight of its weakest herd, which begins some fifteen metres away.</summary>
    internal static (float X, float Z) OutlookOf(int continentId) => InRing(continentId, kind: 1, HerdRing - 31);

    static (float X, float Z) InRing(int continentId, int kind, float radius)
    {
        double turn = Math.Tau * (kind - 0.5) / CountIn(continentId);
        return ((float)(radius * Math.Sin(turn)), (float)(radius * Math.Cos(turn)));
    }

    /// <summary>He is only there for a quest, which his entry on the map names.</summary>
    static WPDContinentMonsterPosition LairOf(int leaderId, Texts texts)
    {
        int quest = Quests.FirstThat(goal => goal.MonsterId == leaderId);
        var (continentId, (x, z)) = (ContinentOf(leaderId), HauntOf(leaderId));
        var at = Continents.At(continentId, x, z);
        return new()
        {
            continentId = continentId, monsterCharacterId = Leaders[leaderId].Figure, type = (int)HuntingGround.OnMap,
            nameKey = texts.Add("LEADER_NAME", leaderId, Leaders[leaderId].Name + ($"(quest {quest})", $"(퀘스트 {quest})")),
            level = LevelOf(leaderId), xPosition = at.x, yPosition = at.y, zPosition = at.z,
        };
    }

    static void FillRegions(WPDGameDatas data, Texts texts)
    {
        data.continentMonsterPositions =
        [
            .. from herd in Herds
               from kind in Kinds(herd.Continent)
               from ground in Enum.GetValues<HuntingGround>()
               let home = HomeOf(herd.Continent, kind)
               select new WPDContinentMonsterPosition
               {
                   continentId = herd.Continent, monsterCharacterId = herd.Figures[kind - 1], type = (int)ground,
                   nameKey = $"MONSTER_NAME_{KindOf(herd.Continent, kind):0000}",
                   level = LevelOf(herd.Continent, kind), xPosition = home.x, yPosition = home.y,
                   zPosition = home.z,
               },
            .. Leaders.Keys.Select(id => LairOf(id, texts)),
        ];
        // A continent without a herd has no pages, and gives nothing for them.
        data.monsterBookContinentBuffs =
        [
            .. from continent in Enumerable.Range(1, Herds[^1].Continent)
               let times = Herds.Any(herd => herd.Continent == continent) ? continent : 0
               from buff in BookBonuses
               select new WPDMonsterBookContinentBuff
               {
                   continentId = continent, attrId = buff.AttrId, value = buff.Value * times,
               },
        ];
        int[] prizes = [Items.GearChest + 13, Items.Moonstone, Items.Crystal, Items.Seed, Items.AwakeningBoard];
        data.continentBossMonsterAvailableRewards =
        [
            .. from herd in Herds
               from i in Enumerable.Range(0, prizes.Length)
               select new WPDContinentBossMonsterAvailableReward
               {
                   continentId = herd.Continent, rewardNo = i + 1, itemId = prizes[i],
               },
        ];
        data.continentBossMonsterSpawnSchedules = [.. Herds.SelectMany(herd => BossHours(herd.Continent).As((id, time) =>
            new WPDContinentBossMonsterSpawnSchedule { continentId = herd.Continent, scheduleId = id, spawnTime = time }))];
    }

    /// <summary>Each region's essences can be handed in, round by round.</summary>
    static void FillEssences(WPDGameDatas data)
    {
        var rounds = Enumerable.Range(1, Constants.EssenceRounds);
        data.essenceExchangeRounds =
        [
            .. from herd in Herds
               from round in rounds
               select new WPDEssenceExchangeRound
               {
                   continentId = herd.Continent, round = round, requiredGold = 500 * herd.Continent * round,
                   exp = Yields.ExpAt(LevelOf(herd.Continent, 1), 0.5 * round),
               },
        ];
        data.essenceExchangeRoundEntries =
        [
            .. from herd in Herds
               from round in rounds
               from kind in Kinds(herd.Continent)
               select new WPDEssenceExchangeRoundEntry
               {
                   continentId = herd.Continent, round = round, monsterCharacterId = herd.Figures[kind - 1],
                   nameKey = $"MONSTER_NAME_{KindOf(herd.Continent, kind):0000}",
                   essenceItemId = Items.Essence + ShapeOf(herd.Figures[kind - 1]), essenceCount = 5 * round,
                   itemId = Items.GoldPocket, count = round, owned = true,
               },
        ];
        data.essenceExchangeRoundRewardEntries =
        [
            .. from herd in Herds
               from round in rounds
               from reward in new[] { (Items.PetTicket, 1), (Items.GearTicket, 1) }
               select new WPDEssenceExchangeRoundRewardEntry
               {
                   continentId = herd.Continent, round = round,
                   entryNo = reward.Item1 == Items.PetTicket ? 1 : 2, itemId = reward.Item1,
                   count = reward.Item2, owned = true,
               },
        ];
    }

    /// <summary>The entries of the monster book, as a hero's snapshot has them.</summary>
    internal static IEnumerable<WPDAccountHeroMonsterBook> Book() =>
        from herd in Herds
        from kind in Kinds(herd.Continent)
        select new WPDAccountHeroMonsterBook
        {
            continentId = herd.Continent, monsterCharacterId = herd.Figures[kind - 1],
            nameKey = $"MONSTER_NAME_{KindOf(herd.Continent, kind):0000}",
            essenceItemId = Items.Essence + ShapeOf(herd.Figures[kind - 1]), essenceCount = 20 * kind,
        };

    /// <summary>The book's bonuses: a full continent gives all of them, and each of its pages one or two.</summary>
    static readonly (int AttrId, int Value)[] BookBonuses =
    [
        (MaxHp, 100), (PhysicalOffense, 8), (MagicalOffense, 8), (PhysicalDefense, 6), (MagicalDefense, 6), (Accuracy, 4),
        (Dodge, 4),
    ];

    internal static IEnumerable<WPDMonsterBookBuff> BookBuffs() =>
        from herd in Herds
        from kind in Enumerable.Range(0, herd.Figures.Length)
        from buff in BookBonuses.Where((_, i) => (i + 1) * herd.Figures.Length / (BookBonuses.Length + 1) == kind)
        select new WPDMonsterBookBuff
        {
            continentId = herd.Continent, monsterCharacterId = herd.Figures[kind], attrId = buff.AttrId, value = buff.Value * herd.Continent / 2,
        };
}
