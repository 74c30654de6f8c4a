namespace Zererizoz.LocalRealm;

/// <summary>What the game tells players by itself: messages, tips, and how to grow stronger. The numbers are the client's.</summary>
static class Guidance
{
    /// <summary>What the realm tells everybody of a hero.</summary>
    public const int Defeated = 1, Obtained = 2, Enchanted = 3;

    /// <summary>What it tells a single player of his bag, which lacks the room or keeps it for the story.</summary>
    public const int LootStays = 6, PrizeWaits = 7, RestIsPosted = 8, StoryNeedsRoom = 9, BagIsFull = 11, NoRoomForReward = 13, TradeComesFirst = 14;

    /// <summary>His potion would do nothing.</summary>
    public const int LacksNothing = 12;

    /// <summary>Whatever else there is to tell, in the player's own language.</summary>
    public const int News = 10;

    public static SEBSystemMessageEventBody Tell(Hero hero, int message, params PDSystemMessageValue[] values) =>
        new() { systemMessageId = message, systemMessageValues = values, accountHeroId = hero.Id };

    /// <summary>Tells the player a reason for which clients have no words.</summary>
    /// <returns>the code of the refusal. Clients add nothing to it.</returns>
    public static int Refuse(Player player, int reason)
    {
        const int told = 104;
        player.Send(Tell(player.Hero, reason));
        return told;
    }

    const string Who = "<color=#FFD76A>{0}</color>", What = "<color=#8FE3FF>{1}</color>";

    /// <summary>What he can do about it.</summary>
    static readonly Words MakeRoom = ("Sell what you don't need, take old gear apart, "
            + $"or use the warehouse in Eldermoor: {Constants.BaseWarehouseSlots} places there are yours.",
        $"필요 없는 것은 팔고, 낡은 장비는 분해하고, 나머지는 엘더무어 창고 {Constants.BaseWarehouseSlots}칸에 맡기세요.");

    /// <summary>By their numbers, from 1.</summary>
    static readonly Words[] Messages =
    [
        ($"{Who} has defeated {What}!", $"{Who} 님이 {What}을(를) 물리쳤습니다!"),
        ($"{Who} has obtained [{What}].", $"{Who} 님이 [{What}]을(를) 획득했습니다."),
        ($"{Who} has enchanted [{What}] to +{{2}}.", $"{Who} 님이 [{What}]을(를) +{{2}}까지 강화했습니다."),
        ("{0} has won the arena.", "{0} 님이 투기장에서 우승했습니다."), ("The guild {0} has been founded.", "{0} 길드가 창설되었습니다."),
        new Words("The last places in your bag are kept for your story, so new things stay on the ground.",
            "가방의 마지막 빈칸은 메인 퀘스트에 필요한 아이템 자리라서 새 아이템을 줍지 않습니다.") + MakeRoom,
        ("Your bag is nearly full. The prize is kept until there is room.", "가방이 거의 찼습니다. 빈칸이 더 생기면 보상이 지급됩니다."),
        ("Your bag is nearly full. The rest of your reward waits in your mailbox.", "가방이 거의 찼습니다. 나머지 보상은 우편함으로 보냈습니다."),
        ("The last places in your bag are kept for your story. Letters taken one at a time may fill them.",
            "가방의 마지막 빈칸은 메인 퀘스트에 필요한 아이템 자리입니다. 우편을 하나씩 수령하면 그 칸도 쓸 수 있습니다."),
        ("{0}", "{0}"),
        new Words("Your bag is full, so new things stay on the ground.", "가방이 가득 차서 새 아이템을 줍지 못합니다.") + MakeRoom,
        ("You have no need of that now.", "지금은 필요하지 않습니다."),
        ("There isn't enough room in your bag for this reward.", "가방에 보상을 담을 빈칸이 부족합니다."),
        ("Finish your trade first.", "먼저 거래를 마치세요."),
    ];

    /// <summary>Those that the client picks by their numbers.</summary>
    static readonly (int Id, Words Text)[] Announcements =
    [
        (28, ($"{What} has appeared in {Who}!", $"{Who}에 {What}이(가) 나타났습니다!")),
        (29, ($"{Who} has slain {What}!", $"{Who} 님이 {What}을(를) 쓰러뜨렸습니다!")),
        (32, ("The guild {0} has won the guild battlefield!", "{0} 길드가 길드 전장에서 승리했습니다!")),
        (34, ("[Join]", "[참가하기]")),
        (36, ("{0} is the new victor of the arena!", "{0} 님이 투기장의 새 우승자가 되었습니다!")),
        (40, ($"{Who} has taken the lead!", $"{Who} 님이 선두에 올랐습니다!")),
        (41, ($"{Who} has taken the lead!", $"{Who}이 앞서 나갑니다!")),
        (42, ($"The guild {Who} has taken the lead!", $"{Who} 길드가 선두에 올랐습니다!")),
        (43, ("Your guild is about to be disbanded.", "길드 해산이 시작되었습니다.")),
        (45, ("Your guild has been disbanded.", "길드가 해산되었습니다.")),
        (46, ("Your guild will not be disbanded after all.", "길드 해산이 취소되었습니다.")),
        (48, ("{0} is the new champion of the tournament!", "{0} 님이 토너먼트의 새 우승자가 되었습니다!")),
    ];

    static readonly Words[] Tips =
    [
        ("Three pieces of the same kind, tier and grade can be composed.", "종류, 티어, 등급이 같은 장비 셋을 합성할 수 있습니다."),
        ("A pet that is out shares its strength with you.", "함께하는 펫은 힘을 나누어 줍니다."),
        ("Hand in monster essences for tickets.", "몬스터 정수를 모아 이용권으로 바꾸세요."),
        ("Constellations cost star essence, and pay for life.", "별자리는 별의 정수를 쓰지만 평생 보답합니다."),
        ("Two good potions are worth more than one good excuse.", "좋은 물약 두 개가 좋은 핑계 하나보다 낫습니다."),
        ("Ghosts strike with magic, so wear what wards it off. Wolves only bite.", "유령은 마법으로 공격하니 마법 방어력을 갖추세요. 늑대는 물기만 합니다."),
        ("Steel does little to a jelly, and magic much to a golem.", "젤리에게는 칼이 잘 듣지 않고, 골렘에게는 마법이 잘 듣습니다."),
        ("Bats dodge and skeletons block. Accuracy is the answer to both.", "박쥐는 피하고 해골은 막습니다. 명중을 높이면 둘 다 맞힐 수 있습니다."),
    ];

    static readonly Words[] GrowthLines =
    [
        ("Wear gear of tier {0}", "{0}티어 장비 착용"), ("Enchant the weapon to +{0}", "무기 +{0} 강화"),
        ("Enchant the armor to +{0}", "방어구 +{0} 강화"), ("Enchant the jewelry to +{0}", "장신구 +{0} 강화"), ("Element level {0}", "속성 {0}단계"),
        ("Mount of tier {0}", "탈것 {0}티어"), ("Pet of level {0}", "펫 {0}레벨"), ("Constellation cycle {0}", "별자리 {0}주기"),
        ("Become known as: {0}", "명예 칭호 [{0}] 획득"), ("Earn the title {0}", "업적 칭호 [{0}] 획득"),
        ("Fill a page of the monster book in {0}", "{0} 몬스터 도감 한 장 완성"),
        ("Advance to a higher class", "상급 직업으로 전직"), ("Wear ultimate gear × {0}", "궁극 장비 {0}개 착용"), ("Awaken the weapon to {0}", "무기 {0}각성"),
        ("Awaken the armor to {0}", "방어구 {0}각성"), ("Awaken the jewelry to {0}", "장신구 {0}각성"),
    ];

    /// <summary>By entry, from 1: advice to the fallen, with the menu that it needs and its picture.</summary>
    static readonly (Words Text, int Menu, string Sign)[] LowLevelTips =
    [
        (("Put on the gear in your bag.", "가방에 있는 장비를 착용하세요."), 0, "gear"),
        (("Enchant your suit.", "갑옷을 강화하세요."), MenuNo.Refinery, "forge"),
        (("Enchant your weapon.", "무기를 강화하세요."), MenuNo.Refinery, "forge"),
        (("Enchant your helmet.", "투구를 강화하세요."), MenuNo.Refinery, "forge"),
        (("Enchant your gauntlets.", "장갑을 강화하세요."), MenuNo.Refinery, "forge"),
        (("Enchant your boots.", "장화를 강화하세요."), MenuNo.Refinery, "forge"),
        (("Enchant your jewelry.", "장신구를 강화하세요."), MenuNo.Refinery, "forge"),
        (("Hand on an old gear's enchantment.", "옛 장비의 강화를 계승하세요."), MenuNo.Inheritance, "forge"),
        (("Compose your gear.", "장비를 합성하세요."), MenuNo.Composition, "forge"),
        (("Enchant your mount.", "탈것을 강화하세요."), MenuNo.Flight, "mount"),
        (("Let your mount evolve.", "탈것을 진화시키세요."), MenuNo.Flight, "mount"),
        (("Give your gear an element.", "장비에 속성을 부여하세요."), MenuNo.Elements, "forge"),
        (("Enchant runes.", "룬을 강화하세요."), MenuNo.Runes, "forge"),
        (("Raise your skills.", "스킬 레벨을 올리세요."), 0, "skill"),
        (("A free item waits for you.", "무료 아이템이 기다립니다."), MenuNo.Draws, "gift"),
        (("A free pet waits for you.", "무료 펫이 기다립니다."), MenuNo.Pets, "pet"),
        (("Light a star.", "별을 밝히세요."), MenuNo.Constellations, "star"),
        (("Claim your fame.", "명성을 받으세요."), 0, "vip"),
        (("Claim your title.", "칭호를 받으세요."), 0, "trophy"),
        (("Spend your stat points.", "능력치 점수를 사용하세요."), 0, "skill"),
        (("Use your marbles.", "구슬을 사용하세요."), 0, "potion"),
        (("Fill the monster book.", "몬스터 도감을 채우세요."), MenuNo.MonsterBook, "book"),
        (("Stock up on stronger potions.", "더 강한 물약을 준비하세요."), 0, "potion"),
        (("Play story dungeons.", "스토리 던전에 도전하세요."), MenuNo.Dungeons, "dungeon"),
        (("Play a sky dungeon.", "천공 던전에 도전하세요."), MenuNo.Flight, "mount"),
        (("Use the daily exchange.", "일일 교환을 이용하세요."), MenuNo.Exchange, "trade"),
        (("Take the trial of growth.", "성장의 시험에 도전하세요."), MenuNo.ExpDungeon, "dungeon"),
        (("Visit Darar's tomb.", "다라르의 무덤을 방문하세요."), MenuNo.Tomb, "dungeon"),
        (("Board the trade ship.", "무역선에 오르세요."), MenuNo.TradeShip, "trade"),
        (("Do daily quests.", "일일 퀘스트를 하세요."), MenuNo.DailyQuests, "quest"),
        (("Do suppression quests.", "토벌 퀘스트를 하세요."), MenuNo.SuppressionQuests, "quest"),
        (("Train on Coral Island.", "산호섬에서 수련하세요."), MenuNo.CoralIsland, "fight"),
        (("Join the Boss Annihilation.", "우두머리 토벌에 참가하세요."), MenuNo.BossAnnihilation, "fight"),
        (("Work in the mine.", "광산에서 일하세요."), MenuNo.Mine, "forge"),
        (("Catch up on yesterday.", "어제의 과제를 만회하세요."), MenuNo.Assignments, "clock"),
        (("Exchange essences.", "정수를 교환하세요."), MenuNo.EssenceExchange, "book"),
    ];

    /// <summary>The tips that help most at once, the best first: gear, stat points, the weapon, skills. The others follow in their own order.</summary>
    static readonly int[] firstTips = [1, 20, 3, 14];

    /// <summary>Each is offered for three levels, or for one main quest.</summary>
    static readonly (int Type, int At, string Picture, Words Title, Words Text)[] Hints =
    [
        (HintCause.MainQuest, 2, "map", ("Finding your way", "길 찾기"),
            ("Tap your quest on the left, and your hero finds the way there. A tap on the small map opens the large one.",
                "왼쪽의 퀘스트를 누르면 영웅이 알아서 찾아갑니다. 작은 지도를 누르면 큰 지도가 열립니다.")),
        (HintCause.MainQuest, 3, "fight", ("Automatic hunting", "자동 사냥"),
            ("The round arrow beside your skills lets your hero hunt alone. Tap the sign above his head to tell him how.",
                "스킬 옆의 둥근 화살표를 누르면 영웅이 스스로 사냥합니다. 머리 위의 표시를 눌러 사냥 방법을 정하세요.")),
        (HintCause.MainQuest, 4, "potion", ("Potions", "물약"),
            ("When your HP run low, you drink a potion by yourself. Tap the potion to drink one at once, or hold it to choose another.",
                "HP가 낮아지면 물약을 자동으로 마십니다. 물약을 누르면 바로 마시고, 길게 누르면 다른 물약을 고를 수 있습니다.")),
        (HintCause.MainQuest, 5, "gear", ("Better gear", "더 좋은 장비"),
            ("Monsters and quests leave gear in your bag. Look into it now and then: what you wear decides your battle power.",
                "몬스터와 퀘스트에서 얻은 장비는 가방에 들어갑니다. 착용한 장비가 전투력을 좌우하니 자주 확인하세요.")),
        (HintCause.MainQuest, 6, "forge", ("Enchanting", "장비 강화"),
            ("Enchanted gear strikes harder and protects better. Begin with your weapon.", "강화한 장비는 더 강하고 더 튼튼합니다. 무기부터 강화해 보세요.")),
        (HintCause.MainQuest, 13, "pet", ("Pets", "펫"),
            ("A pet that is out follows you everywhere, and shares its strength with you.", "함께하는 펫은 어디든 따라다니며 힘을 나누어 줍니다.")),
        (HintCause.MainQuest, 17, "flight", ("Flying", "비행"),
            ("The wings at the bottom of the screen take you into the air. Tap them again to land.",
                "화면 아래의 날개를 누르면 하늘로 날아오릅니다. 다시 누르면 내려옵니다.")),
        (HintCause.Level, 10, "skill", ("Skills", "스킬"),
            ("Raise your skills with gold and magic powder. Hold a skill's button to put another one in its place.",
                "골드와 마법 가루로 스킬을 올리세요. 스킬 버튼을 길게 누르면 다른 스킬로 바꿀 수 있습니다.")),
        (HintCause.Level, 23, "gear", ("Accuracy, dodge and block", "명중, 회피, 막기"),
            ("With more accuracy you miss less, and your blows do more. Dodge lets blows miss you, and what you block does half its damage.",
                "명중이 높으면 덜 빗나가고 피해도 커집니다. 회피가 높으면 공격을 자주 피하고, 막은 공격은 피해가 절반으로 줄어듭니다.")),
    ];

    public static void Fill(WPDGameDatas data, Texts texts)
    {
        data.systemMessages = [.. Messages.Select((text, i) => (Id: i + 1, Text: text)).Concat(Announcements).Select(message => new WPDSystemMessage
        {
            messageId = message.Id, descriptionKey = texts.Add("SYSMSG_DESC", message.Id, message.Text), applyType = 1,
        })];
        data.gameTips = [.. Tips.Select((text, i) => new WPDGameTip
        {
            tipNo = i + 1, descriptionKey = texts.Add("TIP_DESC", i + 1, text), imageName = $"tip_{i % 3 + 1:00}",
        })];
        const int inNames = 1, inChat = 2;
        string[] banned = ["admin", "gamemaster", "운영자", "관리자"];
        data.banWords =
        [
            .. from word in banned
               from type in new[] { inNames, inChat }
               select new WPDBanWord { type = type, word = word },
        ];
        data.helpEntries = [.. Hints.Select((hint, i) => new WPDHelpEntry
        {
            entryId = i + 1, type = hint.Type, imageName = $"help_{hint.Picture}",
            requiredHeroLevel = hint.Type == HintCause.Level ? hint.At : 0, displayLimitHeroLevel = hint.Type == HintCause.Level ? hint.At + 3 : 0,
            requiredMainQuestId = hint.Type == HintCause.MainQuest ? hint.At : 0, displayLimitMainQuestId = hint.Type == HintCause.MainQuest ? hint.At + 1 : 0,
            titleKey = texts.Add("HELP_NAME", i + 1, hint.Title), descriptionKey = texts.Add("HELP_DESC", i + 1, hint.Text),
        })];
        FillGrowth(data, texts);
        FillAdvice(data, texts);
    }

    /// <summary>What a hero of a total level should have, by a line that all guides share.</summary>
    static int Expected(int entry, int level)
    {
        int tier = Gears.Levels.Count(needed => needed <= level), step = 1 + level / 50;
        int enchant = Math.Min(Gears.MaxEnchantLevel, 1 + level / 15);
        return entry switch
        {
            1 => Math.Min(tier, Gears.Tiers), 12 => 1, 13 => Math.Clamp((level - 60) / 40, 0, 11),
            2 or 3 or 4 => enchant, 5 => Math.Min(15, level / 20), 6 => Math.Min(8, step),
            7 => Math.Min(Pets.MaxLevel, 1 + level / 8), 8 => Math.Min(3, step),
            9 or 10 => Math.Min(10, step), 11 => Math.Min(5, 1 + level / 25),
            _ => Math.Min(UltimateGear.MaxAwakening, Math.Max(0, (level - 300) / 20)),
        };
    }

    static IEnumerable<int> AllLevels => Enumerable.Range(1, Levels.OfTradition * Classes.Traditions);

    static void FillGrowth(WPDGameDatas data, Texts texts)
    {
        data.growthEntries = [.. GrowthLines.Select((line, i) => new WPDGrowthEntry
        {
            entryId = i + 1, isAdvancedEntry = i >= 11, descriptionKey = texts.Add("GROWTH_DESC", i + 1, line),
        })];
        data.heroLevelGrowthEntries =
        [
            .. from level in AllLevels
               from entry in Enumerable.Range(1, GrowthLines.Length)
               let goal = Expected(entry, level)
               where goal > 0
               select new WPDHeroLevelGrowthEntry { level = level, entryId = entry, value = goal },
        ];
    }

    static void FillAdvice(WPDGameDatas data, Texts texts)
    {
        const int strongerPotions = 23;
        int drinkableAt = data.items.First(item => item.itemId == Items.LargePotion).cs_requiredHeroLevel;
        data.deadTipLowLevelEntries = [.. LowLevelTips.Select((tip, i) => new WPDDeadTipLowLevelEntry
        {
            entryId = i + 1, nameKey = texts.Add("DEADTIP_NAME", i + 1, tip.Text), requiredMenuActivationNo = tip.Menu,
            minLevel = i + 1 == strongerPotions ? drinkableAt : 1, maxLevel = Constants.HighLevel - 1,
            displaySeq = Array.IndexOf(firstTips, i + 1) is >= 0 and var place ? place + 1 : firstTips.Length + i + 1,
            iconName = $"ico_tip_{tip.Sign}", repeatCount = i == 35 ? 0 : 3,
        })];
        // From gear tier to monster book. The second number is the line of the growth guide that tells how much.
        (Words Text, int Growth)[] tips =
        [
            (("Wear gear of tier {0}.", "{0}티어 장비를 추천합니다."), 1), (("Get a weapon of tier {0}.", "{0}티어 무기를 추천합니다."), 1),
            (("Get a helmet of tier {0}.", "{0}티어 투구를 추천합니다."), 1), (("Get a suit of tier {0}.", "{0}티어 갑옷을 추천합니다."), 1),
            (("Get gauntlets of tier {0}.", "{0}티어 장갑을 추천합니다."), 1), (("Get boots of tier {0}.", "{0}티어 장화를 추천합니다."), 1),
            (("Get a necklace of tier {0}.", "{0}티어 목걸이를 추천합니다."), 1), (("Get earrings of tier {0}.", "{0}티어 귀걸이를 추천합니다."), 1),
            (("Get rings of tier {0}.", "{0}티어 반지를 추천합니다."), 1), (("Enchant your weapon to +{0}.", "+{0} 무기를 추천합니다."), 2),
            (("Enchant your armor to +{0}.", "+{0} 방어구를 추천합니다."), 3), (("Enchant your jewelry to +{0}.", "+{0} 장신구를 추천합니다."), 4),
            (("Raise an element to +{0}.", "속성 {0}단계를 추천합니다."), 5), (("Evolve your mount to tier {0}.", "{0}티어 탈것을 추천합니다."), 6),
            (("Raise a pet to level {0}.", "{0}레벨 펫을 추천합니다."), 7), (("Reach cycle {0} of a constellation.", "별자리 {0}주기를 추천합니다."), 8),
            (("Become known as: {0}.", "명예 칭호 [{0}] 획득을 추천합니다."), 9), (("Earn the title {0}.", "업적 칭호 [{0}] 획득을 추천합니다."), 10),
            (("Fill a monster book of {0}.", "{0} 몬스터 도감을 추천합니다."), 11),
        ];
        string now = texts.Add("DEADTIP_NOW", 0, ("Now", "현재")), advised = texts.Add("DEADTIP_ADVISED", 0, ("Advised", "추천"));
        data.deadTipHighLevelEntries = [.. tips.Select((tip, i) => new WPDDeadTipHighLevelEntry
        {
            entryId = i + 1, nameKey = texts.Add("DEADTIP_HIGH", i + 1, tip.Text), currentNameKey = now, recommendNameKey = advised,
        })];
        // Ultimate gear begins at tier 9; what comes after it is no advice for everybody.
        data.heroLevelDeadTipHighLevelEntries =
        [
            .. from level in AllLevels
               where level >= Constants.HighLevel
               from i in Enumerable.Range(0, tips.Length)
               select new WPDHeroLevelDeadTipHighLevelEntry
               {
                   level = level, entryId = i + 1,
                   value = i < 9 ? Math.Min(9, Expected(1, level)) : Expected(tips[i].Growth, level),
               },
        ];
    }
}
