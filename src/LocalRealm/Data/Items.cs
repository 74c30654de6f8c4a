using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>
/// The items. The client knows many numbers: an item's number is its picture, and rows of its windows stand for single items.
/// </summary>
public static class Items
{
    public const int SmallPotion = 1001, MediumPotion = 1002, LargePotion = 1003, ElementStone = 3000, JewelShard = 8000, Jewel = 9000,
        Orichalcum = 10001, Moonstone = 11001, ShiningOrichalcum = 10002, Essence = 13000, QuestItem = 14000, ProtectionScroll = 15001,
        MarblePiece = 17001, RiddlePiece = 17002, WaterOfLife = 19001, GoldBar = 20001, GearTicket = 21001,
        GoldPocket = 23001, MagicPowder = 26001, ExpTicket = 26101, OwnDiaPocket = 26201, Crystal = 27001, ShiningCrystal = 27002,
        BrilliantCrystal = 27003, StarEssence = 30001, PetTicket = 33001, Heart = 36001, BeadPowder = 37001, RevivalStone = 41001,
        UltimateGemPiece = 8050, UltimateGem = 8070, AwakeningBoard = 10004, BlessScroll = 50000, BrilliantOrichalcum = 10003,
        CostumeTicket = 46000, CostumeThread = 55001, CostumeShuffle = 56001, CostumeSeal = 56002, PetSeal = 56003, Seed = 57001,
        WeaponRune = 4000, ArmorRune = 5000, StatMarble = 18000, EnchantAid = 51000, Catalyst = 58000,
        NameTicket = 59001, Foundling = 43001, LuckyBag = 43002, PatternScroll = 45000, BonusDiamonds = 44001,
        MagicParchment = 63001, WindStone = 63002, HonorSymbol = 68001, GrandHonorSymbol = 68002, VipToken = 72001;

    /// <summary>
    /// A box only stands for gear in a mode's list of rewards: clients can't open one. A chest is a box to keep and open. To both numbers come
    /// 10 for a weapon, 20 for armor or 30 for jewelry, and the grade.
    /// </summary>
    public const int GearBox = 22000, GearChest = 22100;

    /// <summary>What the types mean to the client.</summary>
    public const int Potion = 1, Element = 3, Rune = 6, Shard = 8, EssenceType = 13, QuestType = 14, Elixir = 16,
        Marble = 18, Box = 22, ExchangeTicket = 47, BlessType = 54, EnchantAssist = 55, UltimateAssist = 61, CatalystType = 62, Honor = 72;

    static readonly (int Type, Words Name, int UsesADay)[] Types =
    [
        (1, ("HP Potion", "생명력 물약"), 0), (2, ("MP Potion", "마나 물약"), 0), (3, ("Element Stone", "속성석"), 0),
        (6, ("Rune", "룬"), 0), (8, ("Jewel Shard", "보석 파편"), 0), (9, ("Jewel", "보석"), 0),
        (10, ("Orichalcum", "오리하르콘"), 0), (11, ("Moonstone", "월장석"), 0), (12, ("Shining Orichalcum", "빛나는 오리하르콘"), 0),
        (13, ("Monster Essence", "몬스터 정수"), 0), (14, ("Quest Item", "퀘스트 아이템"), 0), (15, ("Protection Scroll", "보호 주문서"), 0),
        (16, ("Elixir", "엘릭서"), 0), (17, ("Marble Piece", "구슬 조각"), 0), (18, ("Marble", "구슬"), 0), (19, ("Water of Life", "생명의 물"), 0),
        (20, ("Gold Bar", "금괴"), 10), (21, ("Gear Ticket", "장비 뽑기권"), 0), (22, ("Gear Box", "장비 상자"), 0),
        (23, ("Unknown Marble", "미지의 구슬"), 0),
        (25, ("Gold Pocket", "골드 주머니"), 0), (26, ("Seal of Deeds", "업적의 인장"), 5), (27, ("Seal of Fame", "명성의 인장"), 5),
        (28, ("Magic Powder", "마법 가루"), 0), (29, ("Experience Ticket", "경험치 이용권"), 0), (30, ("Bound Diamonds", "귀속 다이아"), 0),
        (31, ("Crystal", "수정"), 0), (33, ("Flight Potion", "비행 물약"), 0), (34, ("Star Essence", "별의 정수"), 0),
        (35, ("High Seal of Deeds", "상급 업적의 인장"), 0), (36, ("High Seal of Fame", "상급 명성의 인장"), 0), (37, ("Pet Ticket", "펫 뽑기권"), 0),
        (38, ("Bead Pocket", "비드 주머니"), 5), (39, ("Potion of Atonement", "속죄의 물약"), 3), (40, ("Heart", "하트"), 0),
        (41, ("Bead Powder", "비드 가루"), 0),
        (43, ("Guild Medal", "길드 훈장"), 0), (45, ("Revival Stone", "부활석"), 0), (46, ("Unique Gear Ticket", "유니크 장비권"), 0),
        (90, ("Event Item", "이벤트 아이템"), 0),
        (47, ("Exchange Ticket", "교환권"), 0), (48, ("Bonus Diamonds", "보너스 다이아"), 0), (49, ("Pattern Scroll", "문양 주문서"), 0),
        (50, ("Costume Ticket", "코스튬 이용권"), 0), (51, ("Attribute Stone", "강화석"), 0), (52, ("Ultimate Gem Piece", "궁극 젬 조각"), 0),
        (53, ("Ultimate Gem", "궁극 젬"), 0), (54, ("Bless Scroll", "축복 주문서"), 0), (55, ("Enchant Aid", "강화 보조제"), 0),
        (56, ("Awakening Board", "각성판"), 0), (57, ("Small Flight Potion", "소형 비행 물약"), 5), (58, ("Small Star Essence", "작은 별의 정수"), 5),
        (59, ("Costume Thread", "코스튬 실"), 0), (60, ("Collection Seal", "컬렉션 인장"), 0), (61, ("Seed", "씨앗"), 0), (62, ("Catalyst", "촉매"), 0),
        (63, ("Name Ticket", "이름 변경권"), 0), (64, ("Brilliant Orichalcum", "찬란한 오리하르콘"), 0), (67, ("Flight Material", "비행 재료"), 0),
        (72, ("Honor Symbol", "명예의 증표"), 10), (75, ("Collection Choice", "컬렉션 지정권"), 0), (76, ("VIP Token", "VIP 토큰"), 0),
    ];

    /// <summary>Types that the player uses by himself, and those of them that are used one at a time.</summary>
    static readonly HashSet<int> Usable =
        [1, 13, 16, 18, 20, 21, 25, 26, 27, 28, 29, 30, 33, 34, 35, 36, 37, 38, 39, 40, 41, 43, 46, 47, 48, 49, 50, 57, 58, 63, 75, 76];
    static readonly HashSet<int> UsedSingly = [1, 13, 21, 37, 46, 47, 49, 50, 63, 75];

    readonly record struct Item(int Id, int Type, Words Name, int Grade, int Price, int Value1 = 0, int Value2 = 0, int Value3 = 0,
        int Level = 1);

    static readonly (Words Name, int Attribute)[] Stats =
        [(("Strength", "힘"), Strength), (("Agility", "민첩"), Agility), (("Intelligence", "지능"), Intelligence),
            (("Stamina", "체력"), Stamina)];

    internal static readonly Words[] Elements = [("Fire", "불"), ("Ice", "얼음"), ("Thunder", "번개"), ("Light", "빛"), ("Shadow", "어둠")];
    static readonly Words[] Stones = [("Ruby", "루비"), ("Sapphire", "사파이어"), ("Emerald", "에메랄드"), ("Diamond", "금강석")];
    static readonly Words[] Contents = [("Weapon", "무기"), ("Armor", "방어구"), ("Jewelry", "장신구")];
    static readonly Words[] Sizes = [("Small", "소형"), ("Medium", "중형"), ("Large", "대형"), ("Great", "특대"), ("Royal", "왕실")];
    internal static readonly Words[] GradeNames =
    [
        ("Common", "일반"), ("Magic", "마법"), ("Rare", "희귀"), ("Unique", "유니크"), ("Legendary", "전설"),
    ];

    public static bool IsChest(int itemId) => itemId / 100 == GearChest / 100;

    static readonly int[] PotionLevels = [1, 20, 50, 120, 250];

    /// <summary>The best potion that a hero of this total level can drink.</summary>
    internal static int PotionFor(int level) => SmallPotion + Array.FindLastIndex(PotionLevels, needed => needed <= level);

    /// <summary>From <see cref="QuestItem"/> + 1 on.</summary>
    internal static readonly Words[] QuestItems =
    [
        ("Stolen Letter", "도난당한 편지"), ("Silver Herb", "은빛 약초"), ("Broken Seal", "부서진 봉인"), ("Net Float", "그물 부표"), ("Frozen Note", "얼어붙은 음"),
        ("Foundry Tablet", "주조소 석판"), ("Lightning Glass", "번개 유리"), ("Kept Voice", "간직된 목소리"), ("Storm Feather", "폭풍 깃털"),
    ];

    static IEnumerable<Item> All()
    {
        int[] healed = [300, 1_500, 5_000, 15_000, 40_000];
        for (int i = 0; i < Sizes.Length; i++)
        {
            yield return new(1001 + i, 1, Sizes[i] + ("Potion", "물약"), i + 1, 20 * (i + 1) * (i + 1), healed[i], Level: PotionLevels[i]);
            yield return new(2001 + i, 2, Sizes[i] + ("Mana Potion", "마나 물약"), i + 1, 20 * (i + 1) * (i + 1), healed[i] / 3,
                Level: PotionLevels[i]);
            yield return new(ElementStone + 1 + i, 3, Elements[i] + ("Stone", "속성석"), 2, 100, i + 1);
        }
        foreach (var rune in Enhancement.Runes) yield return new(rune.ItemId, Rune, rune.Name + ("Rune", "룬"), 3, 300, rune.Attribute);
        for (int i = 0; i < Stats.Length; i++)
        {
            yield return new(JewelShard + 1 + i, 8, Stones[i] + ("Shard", "파편"), i + 1, 50 * (i + 1));
            yield return new(Jewel + 1 + i, 9, Stones[i], i + 2, 500 * (i + 1));
            yield return new(16001 + i, 16, ($"Elixir of {Stats[i].Name.English}", $"{Stats[i].Name.Korean}의 엘릭서"), 3, 300, i + 1, 30);
            yield return new(StatMarble + 1 + i, 18, ($"Marble of {Stats[i].Name.English}", $"{Stats[i].Name.Korean} 구슬"), 3, 300, Stats[i].Attribute, 2);
        }
        yield return new(16005, 16, ("Elixir of Learning", "배움의 엘릭서"), 3, 500, 5, 5_000);
        yield return new(16006, 16, ("Great Elixir of Learning", "상급 배움의 엘릭서"), 4, 1_000, 5, 10_000);
        yield return new(Orichalcum, 10, ("Orichalcum", "오리하르콘"), 2, 100);
        yield return new(Moonstone, 11, ("Moonstone", "월장석"), 3, 300);
        yield return new(ShiningOrichalcum, 12, ("Shining Orichalcum", "빛나는 오리하르콘"), 4, 1_000);
        for (int i = 0; i < Monsters.Shapes.Length; i++) yield return new(Essence + 1 + i, 13, Monsters.Shapes[i].Name + ("Essence", "정수"),
            1, 10, i + 1);
        foreach (var (i, name) in QuestItems.Index()) yield return new(QuestItem + 1 + i, QuestType, name, 1, 0);
        yield return new(ProtectionScroll, 15, ("Protection Scroll", "보호 주문서"), 3, 500);
        yield return new(MarblePiece, 17, ("Marble Piece", "구슬 조각"), 2, 50);
        yield return new(RiddlePiece, 17, ("Riddle Piece", "의문의 조각"), 3, 100);
        yield return new(WaterOfLife, 19, ("Water of Life", "생명의 물"), 3, 100);
        yield return new(GoldBar, 20, ("Gold Bar", "금괴"), 4, 0, 100_000);
        yield return new(GearTicket, 21, ("Gear Ticket", "장비 뽑기권"), 3, 0);
        for (int grade = 1; grade <= GradeNames.Length; grade++)
            for (int kind = 1; kind <= Contents.Length; kind++)
            {
                var name = GradeNames[grade - 1] + Contents[kind - 1];
                yield return new(GearBox + 10 * kind + grade, Box, name + ("Box", "상자"), grade, 500 * grade, kind);
                yield return new(GearChest + 10 * kind + grade, ExchangeTicket, name + ("Chest", "보물상자"), grade, 500 * grade, kind);
            }
        yield return new(28001, 23, ("Unknown Marble", "미지의 구슬"), 3, 300);
        yield return new(GoldPocket, 25, ("Gold Pocket", "골드 주머니"), 2, 0, 10_000);
        yield return new(GoldPocket + 1, 25, ("Heavy Gold Pocket", "묵직한 골드 주머니"), 3, 0, 100_000);
        yield return new(24001, 26, ("Seal of Deeds", "업적의 인장"), 2, 50, 10);
        yield return new(25001, 27, ("Seal of Fame", "명성의 인장"), 2, 50, 10);
        yield return new(MagicPowder, 28, ("Bundle of Magic Powder", "마법 가루 꾸러미"), 2, 0, 500);
        yield return new(ExpTicket, 29, ("Experience Ticket", "경험치 이용권"), 3, 0, 5_000);
        yield return new(OwnDiaPocket, 30, ("Pocket of Bound Diamonds", "귀속 다이아 주머니"), 4, 0, 50);
        yield return new(Crystal, 31, ("Crystal", "수정"), 2, 100);
        yield return new(ShiningCrystal, 31, ("Shining Crystal", "빛나는 수정"), 3, 500);
        yield return new(BrilliantCrystal, 31, ("Brilliant Crystal", "찬란한 수정"), 4, 2_000);
        yield return new(29001, 33, ("Flight Potion", "비행 물약"), 3, 200, 50);
        yield return new(StarEssence, 34, ("Pocket of Star Essence", "별의 정수 주머니"), 3, 0, 100);
        yield return new(31001, 35, ("High Seal of Deeds", "상급 업적의 인장"), 4, 200, 100);
        yield return new(32001, 36, ("High Seal of Fame", "상급 명성의 인장"), 4, 200, 100);
        yield return new(PetTicket, 37, ("Pet Ticket", "펫 뽑기권"), 3, 0);
        yield return new(34001, 38, ("Bead Pocket", "비드 주머니"), 2, 50, 50);
        yield return new(35001, 39, ("Potion of Atonement", "속죄의 물약"), 3, 300, 20);
        yield return new(Heart, 40, ("Heart", "하트"), 2, 20, 10);
        yield return new(BeadPowder, 41, ("Bead Powder", "비드 가루"), 3, 100, 200);
        yield return new(39001, 43, ("Guild Medal", "길드 훈장"), 3, 0, 50);
        yield return new(RevivalStone, 45, ("Revival Stone", "부활석"), 3, 200);
        yield return new(42001, 46, ("Unique Gear Ticket", "유니크 장비권"), 4, 0, 1, 4);
        yield return new(Foundling, 47, ("Foundling Ticket", "펫 입양권"), 3, 0, 1);
        yield return new(LuckyBag, 90, ("Lucky Bag", "복주머니"), 3, 0);
        yield return new(BonusDiamonds, 48, ("Bonus Diamonds", "보너스 다이아"), 5, 0, 100);
        for (int pattern = 1; pattern <= Costumes.Patterns.Length; pattern++)
            yield return new(PatternScroll + pattern, 49, ("Scroll:", "주문서:") + Costumes.Patterns[pattern - 1], 3, 0, pattern);
        for (int type = 1; type <= Costumes.Series.Length; type++)
            yield return new(CostumeTicket + type, 50, Costumes.Series[type - 1].Name + ("Ticket", "이용권"), Costumes.Series[type - 1].Grade,
                0, type, CostumeThread, 5);
        yield return new(47001, 51, ("Attribute Stone", "강화석"), 3, 200);
        foreach (var (index, gem) in UltimateGear.Gems.Index())
        {
            yield return new(UltimateGemPiece + 1 + index, 52, gem.Name + ("Gem Piece", "젬 조각"), 4, 300);
            yield return new(UltimateGem + 1 + index, 53, gem.Name + ("Gem", "젬"), 5, 1_500, gem.Attribute);
        }
        yield return new(AwakeningBoard, 56, ("Awakening Board", "각성판"), 5, 3_000);
        for (int i = 1; i <= 3; i++)
        {
            yield return new(BlessScroll + i, 54, new Words("Bless Scroll", "축복 주문서") + i, i + 2, 1_000 * i, 1_000 * i);
            yield return new(EnchantAid + i, 55, new Words("Enchant Aid", "강화 보조제") + i, i + 1, 500 * i, 500 * i);
            yield return new(Catalyst + i, CatalystType, Sizes[i - 1] + ("Catalyst", "촉매"), i + 2, 800 * i, 10_000 + 5_000 * i);
            yield return new(Seed + i - 1, 61, Sizes[i - 1] + ("Seed", "씨앗"), i + 2, 800 * i, 1_000 * i);
        }
        yield return new(53001, 57, ("Small Flight Potion", "소형 비행 물약"), 1, 50, 20);
        yield return new(54001, 58, ("Small Star Essence", "작은 별의 정수"), 1, 20, 10);
        yield return new(BrilliantOrichalcum, 64, ("Brilliant Orichalcum", "찬란한 오리하르콘"), 5, 3_000);
        yield return new(CostumeThread, 59, ("Silk Thread", "비단실"), 3, 100);
        yield return new(CostumeShuffle, 60, ("Shuffle Seal", "섞기 인장"), 3, 300);
        yield return new(CostumeSeal, 60, ("Costume Seal", "코스튬 인장"), 4, 500);
        yield return new(PetSeal, 60, ("Pet Seal", "펫 인장"), 4, 500);
        yield return new(NameTicket, 63, ("Name Ticket", "이름 변경권"), 4, 0);
        yield return new(MagicParchment, 67, ("Magic Parchment", "마법 양피지"), 3, 500);
        yield return new(WindStone, 67, ("Wind Stone", "바람의 돌"), 4, 1_000);
        yield return new(HonorSymbol, 72, ("Honor Symbol", "명예의 증표"), 3, 200);
        yield return new(GrandHonorSymbol, 72, ("Grand Honor Symbol", "위대한 명예의 증표"), 4, 400);
        yield return new(71001, 75, ("Collector's Choice", "수집가의 선택권"), 4, 0, 1);
        yield return new(VipToken, 76, ("VIP Token", "VIP 토큰"), 4, 0, 10);
    }

    internal static void Fill(WPDGameDatas data, Texts texts)
    {
        data.itemTypes = [.. from type in Types
                             select new WPDItemType
                             {
                                 itemType = type.Type, nameKey = texts.Add("ITEMTYPE_NAME", type.Type, type.Name),
                                 dailyUseMaxCount = type.UsesADay,
                             }];
        data.items = [.. from item in All() select Row(item, texts)];
        foreach (var type in Types) texts.Add("ITEMTYPE_DESC", type.Type, ItemPurposes.Of(type.Type));
        texts.Add("ITEM_DESC", 0, ("Uses left today: {0}", "오늘 남은 사용 횟수: {0}"));
        data.patterns = [.. Costumes.Patterns.Select((name, i) => new WPDPattern
        {
            patternId = i + 1, nameKey = texts.Add("PATTERN_NAME", i + 1, name), grade = 3, lootingRange = 3 + i * 2,
            duration = 7 * 24 * 3600,
            descriptionKey = texts.Add("PATTERN_DESC", i + 1, ("Loot comes from further away.", "더 먼 곳의 전리품을 줍습니다.")),
        })];
        FillSlots(data);
    }

    static WPDItem Row(Item item, Texts texts)
    {
        bool isRune = item.Type == Rune;
        return new()
        {
            itemId = item.Id, itemType = item.Type, nameKey = texts.Add("ITEM_NAME", item.Id, item.Name),
            descriptionKey = $"ITEMTYPE_DESC_{(IsChest(item.Id) ? Box : item.Type):0000}",
            saleable = item.Price > 0, sellingPrice = item.Price, grade = item.Grade, cs_requiredHeroLevel = item.Level, maxQuantity = 99,
            usable = Usable.Contains(item.Type), multipleUsable = Usable.Contains(item.Type) && !UsedSingly.Contains(item.Type),
            elemental = item.Type == Element ? item.Value1 : 0, value1 = item.Value1, value2 = item.Value2, value3 = item.Value3,
            ru_grade = isRune ? item.Grade : 0, ru_attrId = isRune ? item.Value1 : 0, ru_attrValue = isRune ? item.Value2 : 0,
            autoUseEnabled = item.Type == Potion, manualUseEnabled = item.Type == Potion,
            exclusiveAdvancedHero = item.Type is UltimateAssist or 52 or 53 or 56 or 64,
        };
    }

    /// <summary>What opening one more slot costs, in dia or in time; both count from the first slot that can be opened.</summary>
    static void FillSlots(WPDGameDatas data)
    {
        const int Dia = 10, Seconds = 1800;
        static IEnumerable<(int SlotNo, int Bought)> Sold(int first, int end) =>
            Enumerable.Range(1, end - first).Select(bought => (first + bought - 1, bought));
        data.inventorySlotExtendRecipes = [.. Sold(Constants.BaseInventorySlots, Constants.InventorySlots).Select(slot =>
            new WPDInventorySlotExtendRecipe { slotNo = slot.SlotNo, unOwnDia = Dia * slot.Bought, requiredTime = Seconds * slot.Bought })];
        data.warehouseSlotExtendRecipes = [.. Sold(Constants.BaseWarehouseSlots, Constants.WarehouseSlots).Select(slot =>
            new WPDWarehouseSlotExtendRecipe { slotNo = slot.SlotNo, unOwnDia = Dia * slot.Bought, requiredTime = Seconds * slot.Bought })];
    }
}
