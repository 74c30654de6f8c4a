/*
 * Defines the items and item types and writes them to the game data, together with the patterns
 * and the costs of opening further slots. All yields compact Item records, Row turns each into the
 * client's row and registers its texts, and PurposeOf decides whether an item has a description of
 * its own or shares that of its type. Many ids are a base from Items plus an index, and the same
 * index picks the name, price and values, so the small name lists must keep their order and
 * lengths. Other classes supply the runes, monster shapes, costumes and gems, whose items follow
 * those lists.
 */
using static Zererizoz.Protocol.AttributeId;
using static Zererizoz.Protocol.Items;

namespace Zererizoz.LocalRealm;

/// <summary>The items and their types.</summary>
static class ItemData
{
    /// <summary>
    /// One entry per type, which gives the type's name and daily use count and decides which type
    /// descriptions Fill registers. An item of a type that is missing here would refer to a
    /// description that was never added, unless it has its own.
    /// </summary>
    static readonly (int Type, Words Name, int UsesADay)[] Types =
    [
        (ItemKind.HpPotion, ("HP Potion", "생명력 물약"), 0), (ItemKind.MpPotion, ("MP Potion", "마나 물약"), 0),
        (ItemKind.ElementStone, ("Element Stone", "속성석"), 0), (ItemKind.Rune, ("Rune", "룬"), 0), (ItemKind.JewelShard, ("Jewel Shard", "보석 파편"), 0),
        (ItemKind.Jewel, ("Jewel", "보석"), 0), (ItemKind.Orichalcum, ("Orichalcum", "오리하르콘"), 0), (ItemKind.Moonstone, ("Moonstone", "월장석"), 0),
        (ItemKind.ShiningOrichalcum, ("Shining Orichalcum", "빛나는 오리하르콘"), 0), (ItemKind.MonsterEssence, ("Monster Essence", "몬스터 정수"), 0),
        (ItemKind.Quest, ("Quest Item", "퀘스트 아이템"), 0), (ItemKind.ProtectionScroll, ("Protection Scroll", "보호 주문서"), 0),
        (ItemKind.Elixir, ("Elixir", "엘릭서"), 0), (ItemKind.MarblePiece, ("Marble Piece", "구슬 조각"), 0), (ItemKind.Marble, ("Marble", "구슬"), 0),
        (ItemKind.WaterOfLife, ("Water of Life", "생명의 물"), 0), (ItemKind.GoldBar, ("Gold Bar", "금괴"), 10),
        (ItemKind.GearDrawTicket, ("Gear Ticket", "장비 뽑기권"), 0), (ItemKind.GearBox, ("Gear Box", "장비 상자"), 0),
        (ItemKind.UnknownMarble, ("Unknown Marble", "미지의 구슬"), 0), (ItemKind.GoldPocket, ("Gold Pocket", "골드 주머니"), 0),
        (ItemKind.AchieveSeal, ("Seal of Deeds", "업적의 인장"), 5), (ItemKind.FameSeal, ("Seal of Fame", "명성의 인장"), 5),
        (ItemKind.MagicPowderBundle, ("Magic Powder", "마법 가루"), 0), (ItemKind.ExpTicket, ("Experience Ticket", "경험치 이용권"), 0),
        (ItemKind.OwnDiaPocket, ("Bound Diamonds", "귀속 다이아"), 0), (ItemKind.Crystal, ("Crystal", "수정"), 0),
        (ItemKind.FPPotion, ("Flight Potion", "비행 물약"), 0), (ItemKind.StarEssensePocket, ("Star Essence", "별의 정수"), 0),
        (ItemKind.HighRankAchieveSeal, ("High Seal of Deeds", "상급 업적의 인장"), 0), (ItemKind.HighRankFameSeal, ("High Seal of Fame", "상급 명성의 인장"), 0),
        (ItemKind.PetDrawTicket, ("Pet Ticket", "펫 뽑기권"), 0), (ItemKind.BeadPocket, ("Bead Pocket", "비드 주머니"), 5),
        (ItemKind.AtonePotion, ("Potion of Atonement", "속죄의 물약"), 3), (ItemKind.Heart, ("Heart", "하트"), 0),
        (ItemKind.BeadPowder, ("Bead Powder", "비드 가루"), 0), (ItemKind.GuildPoint, ("Guild Medal", "길드 훈장"), 0),
        (ItemKind.RevivalStone, ("Revival Stone", "부활석"), 0), (ItemKind.UniqueGearTicket, ("Unique Gear Ticket", "유니크 장비권"), 0),
        (ItemKind.EventItem, ("Event Item", "이벤트 아이템"), 0), (ItemKind.ExchangeTicket, ("Exchange Ticket", "교환권"), 0),
        (ItemKind.BonusDiaPocket, ("Bonus Diamonds", "보너스 다이아"), 0), (ItemKind.PatternScroll, ("Pattern Scroll", "문양 주문서"), 0),
        (ItemKind.CostumeTicket, ("Costume Ticket", "코스튬 이용권"), 0), (ItemKind.AttributeStone, ("Attribute Stone", "강화석"), 0),
        (ItemKind.UltimateGemPiece, ("Ultimate Gem Piece", "궁극 젬 조각"), 0), (ItemKind.UltimateGem, ("Ultimate Gem", "궁극 젬"), 0),
        (ItemKind.BlessScroll, ("Bless Scroll", "축복 주문서"), 0), (ItemKind.EnchantAid, ("Enchant Aid", "강화 보조제"), 0),
        (ItemKind.AwakeningBoard, ("Awakening Board", "각성판"), 0), (ItemKind.NormalFPPotion, ("Small Flight Potion", "소형 비행 물약"), 5),
        (ItemKind.NormalStarEssensePocket, ("Small Star Essence", "작은 별의 정수"), 5), (ItemKind.CostumeThread, ("Costume Thread", "코스튬 실"), 0),
        (ItemKind.CollectionSeal, ("Collection Seal", "컬렉션 인장"), 0), (ItemKind.Seed, ("Seed", "씨앗"), 0), (ItemKind.Catalyst, ("Catalyst", "촉매"), 0),
        (ItemKind.NameTicket, ("Name Ticket", "이름 변경권"), 0), (ItemKind.BrilliantOrichalcum, ("Brilliant Orichalcum", "찬란한 오리하르콘"), 0),
        (ItemKind.FlightMaterial, ("Flight Material", "비행 재료"), 0), (ItemKind.HonorSymbol, ("Honor Symbol", "명예의 증표"), 10),
        (ItemKind.CostumeCollectionTicket, ("Collection Choice", "컬렉션 지정권"), 0), (ItemKind.VipPointToken, ("VIP Token", "VIP 토큰"), 0),
    ];

    /// <summary>Types that the player uses by himself, and those of them that are used one at a time.</summary>
    static readonly HashSet<int> Usable =
    [
        ItemKind.HpPotion, ItemKind.MonsterEssence, ItemKind.Elixir, ItemKind.Marble, ItemKind.GoldBar, ItemKind.GearDrawTicket, ItemKind.GoldPocket,
        ItemKind.AchieveSeal, ItemKind.FameSeal, ItemKind.MagicPowderBundle, ItemKind.ExpTicket, ItemKind.OwnDiaPocket, ItemKind.FPPotion,
        ItemKind.StarEssensePocket, ItemKind.HighRankAchieveSeal, ItemKind.HighRankFameSeal, ItemKind.PetDrawTicket, ItemKind.BeadPocket,
        ItemKind.AtonePotion, ItemKind.Heart, ItemKind.BeadPowder, ItemKind.GuildPoint, ItemKind.UniqueGearTicket, ItemKind.ExchangeTicket,
        ItemKind.BonusDiaPocket, ItemKind.PatternScroll, ItemKind.CostumeTicket, ItemKind.NormalFPPotion, ItemKind.NormalStarEssensePocket,
        ItemKind.NameTicket, ItemKind.CostumeCollectionTicket, ItemKind.VipPointToken,
    ];

    /// <summary>
    /// Only narrows Usable: Row sets multipleUsable when a type is in that set and not in this one.
    /// A type listed here alone has no effect, and a new usable type can be used in bulk unless it
    /// is added here.
    /// </summary>
    static readonly HashSet<int> UsedSingly =
    [
        ItemKind.HpPotion, ItemKind.MonsterEssence, ItemKind.GearDrawTicket, ItemKind.PetDrawTicket, ItemKind.UniqueGearTicket,
        ItemKind.ExchangeTicket, ItemKind.PatternScroll, ItemKind.CostumeTicket, ItemKind.NameTicket, ItemKind.CostumeCollectionTicket,
        ItemKind.FPPotion, ItemKind.NormalFPPotion, ItemKind.AtonePotion, // so that none is drunk in vain
    ];

    /// <summary>
    /// Row copies the three values as they are, and what they mean depends on the type: a potion's
    /// Value1 is what it heals, a rune's is an attribute. Price comes before them, so in a call
    /// with two numbers after the grade the first is the price. A price of 0 makes the item
    /// unsaleable.
    /// </summary>
    readonly record struct Item(int Id, int Type, Words Name, int Grade, int Price, int Value1 = 0, int Value2 = 0, int Value3 = 0,
        int Level = 1);

    /// <summary>
    /// The position numbers the shards, jewels, elixirs and marbles and also picks the stone's name
    /// from Stones. Elixirs store the position plus one and marbles the attribute id, while
    /// PurposeOf looks both up by attribute, so its text for an elixir depends on the two
    /// numberings agreeing.
    /// </summary>
    static readonly (Words Name, int Attribute)[] Stats =
        [(("Strength", "힘"), Strength), (("Agility", "민첩"), Agility), (("Intelligence", "지능"), Intelligence),
            (("Stamina", "체력"), Stamina)];

    /// <summary>
    /// The index plus one is the element's number, which an element stone carries as Value1 and Row
    /// repeats as elemental. All walks this list by the length of Sizes, so the two must be equally
    /// long.
    /// </summary>
    internal static readonly Words[] Elements = [("Fire", "불"), ("Ice", "얼음"), ("Thunder", "번개"), ("Light", "빛"), ("Shadow", "어둠")];
    /// <summary>
    /// Runs parallel to Stats, one stone for each of the four.
    /// </summary>
    static readonly Words[] Stones = [("Ruby", "루비"), ("Sapphire", "사파이어"), ("Emerald", "에메랄드"), ("Diamond", "금강석")];
    /// <summary>
    /// The index plus one is the kind of gear, the tens digit in the ids of boxes and chests.
    /// </summary>
    static readonly Words[] Contents = [("Weapon", "무기"), ("Armor", "방어구"), ("Jewelry", "장신구")];
    /// <summary>
    /// Names the five potions, and with its first three entries the catalysts and seeds too. Adding
    /// a size therefore also needs another element, healing amount and potion level.
    /// </summary>
    static readonly Words[] Sizes = [("Small", "소형"), ("Medium", "중형"), ("Large", "대형"), ("Great", "특대"), ("Royal", "왕실")];
    /// <summary>
    /// The index plus one is the grade, the units digit in the ids of boxes and chests.
    /// </summary>
    internal static readonly Words[] GradeNames =
    [
        ("Common", "일반"), ("Magic", "마법"), ("Rare", "희귀"), ("Unique", "유니크"), ("Legendary", "전설"),
    ];

    /// <summary>
    /// Tells chests by their id, because their type, ExchangeTicket, is shared with the Foundling
    /// Ticket. The integer division compares whole hundreds, so the ids from GearChest + 11 to
    /// GearChest + 35 must stay within one hundred.
    /// </summary>
    public static bool IsChest(int itemId) => itemId / 100 == GearChest / 100;

    /// <summary>
    /// Must ascend, since PotionFor takes the last entry that the level reaches: level 60 passes 1,
    /// 20 and 50 and gets SmallPotion + 2. The entry 1 gives any hero from level 1 on a match;
    /// without a match the index would be -1 and the id one below SmallPotion.
    /// </summary>
    static readonly int[] PotionLevels = [1, 20, 50, 120, 250];

    /// <summary>The best potion that a hero of this total level can drink.</summary>
    internal static int PotionFor(int level) => SmallPotion + Array.FindLastIndex(PotionLevels, needed => needed <= level);

    /// <summary>From <see cref="QuestItem"/> + 1 on.</summary>
    internal static readonly Words[] QuestItems =
    [
        ("Stolen Letter", "도난당한 편지"), ("Silver Herb", "은빛 약초"), ("Broken Seal", "부서진 봉인"), ("Net Float", "그물 부표"), ("Frozen Note", "얼어붙은 음"),
        ("Foundry Tablet", "주조소 석판"), ("Lightning Glass", "번개 유리"), ("Kept Voice", "간직된 목소리"), ("Storm Feather", "폭풍 깃털"),
    ];

    /// <summary>
    /// A lazy iterator: the records are made anew on each pass, and their order is the order of the
    /// rows in data.items. Nothing here checks for duplicate ids, so a new item needs a look at the
    /// ranges that the loops cover.
    /// </summary>
    static IEnumerable<Item> All()
    {
        int[] healed = [300, 1_500, 5_000, 15_000, 40_000];
        // One index drives five lists at once: Sizes, healed, PotionLevels and Elements by
        // position, and the ids by addition.
        for (int i = 0; i < Sizes.Length; i++)
        {
            // The price grows with the square of the size, from 20 through 80, 180 and 320 to 500.
            // Level becomes the required hero level and comes from the list that PotionFor
            // searches, so the two can't drift apart.
            yield return new(1001 + i, ItemKind.HpPotion, Sizes[i] + ("Potion", "물약"), i + 1, 20 * (i + 1) * (i + 1), healed[i], Level: PotionLevels[i]);
            // Restores a third of what the health potion of that size heals, rounded down: 100,
            // 500, 1,666, 5,000 and 13,333.
            yield return new(2001 + i, ItemKind.MpPotion, Sizes[i] + ("Mana Potion", "마나 물약"), i + 1, 20 * (i + 1) * (i + 1), healed[i] / 3,
                Level: PotionLevels[i]);
            yield return new(ElementStone + 1 + i, ItemKind.ElementStone, Elements[i] + ("Stone", "속성석"), 2, 100, i + 1);
        }
        foreach (var rune in Enhancement.Runes) yield return new(rune.ItemId, ItemKind.Rune, rune.Name + ("Rune", "룬"), 3, 300, rune.Attribute);
        for (int i = 0; i < Stats.Length; i++)
        {
            // Shards have grades 1 to 4, and the jewel of the same stone is one grade higher at
            // ten times the price: 50 and 500 for ruby, 200 and 2,000 for diamond.
            yield return new(JewelShard + 1 + i, ItemKind.JewelShard, Stones[i] + ("Shard", "파편"), i + 1, 50 * (i + 1));
            yield return new(Jewel + 1 + i, ItemKind.Jewel, Stones[i], i + 2, 500 * (i + 1));
            yield return new(16001 + i, ItemKind.Elixir, ($"Elixir of {Stats[i].Name.English}", $"{Stats[i].Name.Korean}의 엘릭서"), 3, 300, i + 1, 30);
            yield return new(StatMarble + 1 + i, ItemKind.Marble, ($"Marble of {Stats[i].Name.English}", $"{Stats[i].Name.Korean} 구슬"), 3, 300,
                Stats[i].Attribute, 2);
        }
        // Value1 goes on from the four stats, whose elixirs have 1 to 4. Value2 is the amount,
        // which the great elixir doubles.
        yield return new(ElixirOfLearning, ItemKind.Elixir, ("Elixir of Learning", "배움의 엘릭서"), 3, 500, 5, 5_000);
        yield return new(GreatElixirOfLearning, ItemKind.Elixir, ("Great Elixir of Learning", "상급 배움의 엘릭서"), 4, 1_000, 5, 10_000);
        yield return new(Orichalcum, ItemKind.Orichalcum, ("Orichalcum", "오리하르콘"), 2, 100);
        yield return new(Moonstone, ItemKind.Moonstone, ("Moonstone", "월장석"), 3, 300);
        yield return new(ShiningOrichalcum, ItemKind.ShiningOrichalcum, ("Shining Orichalcum", "빛나는 오리하르콘"), 4, 1_000);
        // Follows Monsters.Shapes, so a new shape gets its essence without a change here. One
        // inserted in the middle would shift the ids of the later essences, and their Value1 with
        // them.
        for (int i = 0; i < Monsters.Shapes.Length; i++) yield return new(Essence + 1 + i, ItemKind.MonsterEssence, Monsters.Shapes[i].Name + ("Essence", "정수"),
            1, 10, i + 1);
        // The price of 0 keeps quest items from being sold.
        foreach (var (i, name) in QuestItems.Index()) yield return new(QuestItem + 1 + i, ItemKind.Quest, name, 1, 0);
        yield return new(ProtectionScroll, ItemKind.ProtectionScroll, ("Protection Scroll", "보호 주문서"), 3, 500);
        yield return new(MarblePiece, ItemKind.MarblePiece, ("Marble Piece", "구슬 조각"), 2, 50);
        yield return new(RiddlePiece, ItemKind.MarblePiece, ("Riddle Piece", "의문의 조각"), 3, 100);
        yield return new(WaterOfLife, ItemKind.WaterOfLife, ("Water of Life", "생명의 물"), 3, 100);
        // The 0 is the price, so the bar can't be sold; 100,000 is its Value1.
        yield return new(GoldBar, ItemKind.GoldBar, ("Gold Bar", "금괴"), 4, 0, 100_000);
        yield return new(GearTicket, ItemKind.GearDrawTicket, ("Gear Ticket", "장비 뽑기권"), 3, 0);
        for (int grade = 1; grade <= GradeNames.Length; grade++)
            for (int kind = 1; kind <= Contents.Length; kind++)
            {
                // Put together once for the box and the chest of the same kind and grade, so that
                // their names differ in the last word only.
                var name = GradeNames[grade - 1] + Contents[kind - 1];
                // The id can be read back digit by digit: a Rare Armor Box has kind 2 and grade 3,
                // hence GearBox + 23, with a price of 1,500 and the kind as Value1. This holds as
                // long as there are at most nine grades.
                yield return new(GearBox + 10 * kind + grade, ItemKind.GearBox, name + ("Box", "상자"), grade, 500 * grade, kind);
                // Same digits, price and value as the box, but with a type that is in Usable,
                // which GearBox is not. The chest can therefore be used by the player, one at a
                // time.
                yield return new(GearChest + 10 * kind + grade, ItemKind.ExchangeTicket, name + ("Chest", "보물상자"), grade, 500 * grade, kind);
            }
        yield return new(UnknownMarble, ItemKind.UnknownMarble, ("Unknown Marble", "미지의 구슬"), 3, 300);
        yield return new(GoldPocket, ItemKind.GoldPocket, ("Gold Pocket", "골드 주머니"), 2, 0, 10_000);
        yield return new(GoldPocket + 1, ItemKind.GoldPocket, ("Heavy Gold Pocket", "묵직한 골드 주머니"), 3, 0, 100_000);
        yield return new(24001, ItemKind.AchieveSeal, ("Seal of Deeds", "업적의 인장"), 2, 50, 10);
        yield return new(25001, ItemKind.FameSeal, ("Seal of Fame", "명성의 인장"), 2, 50, 10);
        yield return new(MagicPowder, ItemKind.MagicPowderBundle, ("Bundle of Magic Powder", "마법 가루 꾸러미"), 2, 0, 500);
        // Computed by Yields for half a minute at tradition 0 and not written as a number, so the
        // ticket keeps its worth when the yields are tuned.
        yield return new(ExpTicket, ItemKind.ExpTicket, ("Experience Ticket", "경험치 이용권"), 3, 0, Yields.Exp(tradition: 0, minutes: 0.5));
        yield return new(OwnDiaPocket, ItemKind.OwnDiaPocket, ("Pocket of Bound Diamonds", "귀속 다이아 주머니"), 4, 0, 50);
        yield return new(Crystal, ItemKind.Crystal, ("Crystal", "수정"), 2, 100);
        yield return new(ShiningCrystal, ItemKind.Crystal, ("Shining Crystal", "빛나는 수정"), 3, 500);
        yield return new(BrilliantCrystal, ItemKind.Crystal, ("Brilliant Crystal", "찬란한 수정"), 4, 2_000);
        yield return new(29001, ItemKind.FPPotion, ("Flight Potion", "비행 물약"), 3, 200, 50);
        yield return new(StarEssence, ItemKind.StarEssensePocket, ("Pocket of Star Essence", "별의 정수 주머니"), 3, 0, 100);
        yield return new(31001, ItemKind.HighRankAchieveSeal, ("High Seal of Deeds", "상급 업적의 인장"), 4, 200, 100);
        yield return new(32001, ItemKind.HighRankFameSeal, ("High Seal of Fame", "상급 명성의 인장"), 4, 200, 100);
        yield return new(PetTicket, ItemKind.PetDrawTicket, ("Pet Ticket", "펫 뽑기권"), 3, 0);
        yield return new(34001, ItemKind.BeadPocket, ("Bead Pocket", "비드 주머니"), 2, 50, 50);
        yield return new(35001, ItemKind.AtonePotion, ("Potion of Atonement", "속죄의 물약"), 3, 300, 20);
        yield return new(Heart, ItemKind.Heart, ("Heart", "하트"), 2, 20, 10);
        yield return new(BeadPowder, ItemKind.BeadPowder, ("Bead Powder", "비드 가루"), 3, 100, 200);
        yield return new(39001, ItemKind.GuildPoint, ("Guild Medal", "길드 훈장"), 3, 0, 50);
        yield return new(RevivalStone, ItemKind.RevivalStone, ("Revival Stone", "부활석"), 3, 200);
        yield return new(42001, ItemKind.UniqueGearTicket, ("Unique Gear Ticket", "유니크 장비권"), 4, 0, 1, 4);
        yield return new(Foundling, ItemKind.ExchangeTicket, ("Foundling Ticket", "펫 입양권"), 3, 0, 1);
        yield return new(LuckyBag, ItemKind.EventItem, ("Lucky Bag", "복주머니"), 3, 0);
        yield return new(BonusDiamonds, ItemKind.BonusDiaPocket, ("Bonus Diamonds", "보너스 다이아"), 5, 0, 100);
        // Counts from 1 because the number is also the patternId that Fill gives the pattern, and
        // Value1 leads from the scroll to it.
        for (int pattern = 1; pattern <= Costumes.Patterns.Length; pattern++)
            yield return new(PatternScroll + pattern, ItemKind.PatternScroll, ("Scroll:", "주문서:") + Costumes.Patterns[pattern - 1], 3, 0, pattern);
        // Takes name and grade from the series and carries its number as Value1. Value2 is itself
        // an item id, that of the Silk Thread, and Value3 is used by no other item here.
        for (int type = 1; type <= Costumes.Series.Length; type++)
            yield return new(CostumeTicket + type, ItemKind.CostumeTicket, Costumes.Series[type - 1].Name + ("Ticket", "이용권"), Costumes.Series[type - 1].Grade,
                0, type, CostumeThread, 5);
        yield return new(47001, ItemKind.AttributeStone, ("Attribute Stone", "강화석"), 3, 200);
        // Index counts from 0, hence the + 1 in both ids. The attribute goes with the finished gem
        // only; a piece has no values.
        foreach (var (index, gem) in UltimateGear.Gems.Index())
        {
            yield return new(UltimateGemPiece + 1 + index, ItemKind.UltimateGemPiece, gem.Name + ("Gem Piece", "젬 조각"), 4, 300);
            yield return new(UltimateGem + 1 + index, ItemKind.UltimateGem, gem.Name + ("Gem", "젬"), 5, 1_500, gem.Attribute);
        }
        yield return new(AwakeningBoard, ItemKind.AwakeningBoard, ("Awakening Board", "각성판"), 5, 3_000);
        // Three ranks of four items, with grade, price and value worked out from i. The third
        // catalyst has grade 5, price 2,400 and Value1 25,000.
        for (int i = 1; i <= 3; i++)
        {
            yield return new(BlessScroll + i, ItemKind.BlessScroll, new Words("Bless Scroll", "축복 주문서") + i, i + 2, 1_000 * i, 1_000 * i);
            yield return new(EnchantAid + i, ItemKind.EnchantAid, new Words("Enchant Aid", "강화 보조제") + i, i + 1, 500 * i, 500 * i);
            yield return new(Catalyst + i, ItemKind.Catalyst, Sizes[i - 1] + ("Catalyst", "촉매"), i + 2, 800 * i, 10_000 + 5_000 * i);
            // Seeds start at the base id itself, while the other three start one above theirs,
            // hence the - 1.
            yield return new(Seed + i - 1, ItemKind.Seed, Sizes[i - 1] + ("Seed", "씨앗"), i + 2, 800 * i, 1_000 * i);
        }
        yield return new(53001, ItemKind.NormalFPPotion, ("Small Flight Potion", "소형 비행 물약"), 1, 50, 20);
        yield return new(54001, ItemKind.NormalStarEssensePocket, ("Small Star Essence", "작은 별의 정수"), 1, 20, 10);
        yield return new(BrilliantOrichalcum, ItemKind.BrilliantOrichalcum, ("Brilliant Orichalcum", "찬란한 오리하르콘"), 5, 3_000);
        yield return new(CostumeThread, ItemKind.CostumeThread, ("Silk Thread", "비단실"), 3, 100);
        // The three seals share a type, so code that needs a particular one has to go by its id.
        yield return new(CostumeShuffle, ItemKind.CollectionSeal, ("Shuffle Seal", "섞기 인장"), 3, 300);
        yield return new(CostumeSeal, ItemKind.CollectionSeal, ("Costume Seal", "코스튬 인장"), 4, 500);
        yield return new(PetSeal, ItemKind.CollectionSeal, ("Pet Seal", "펫 인장"), 4, 500);
        yield return new(NameTicket, ItemKind.NameTicket, ("Name Ticket", "이름 변경권"), 4, 0);
        yield return new(MagicParchment, ItemKind.FlightMaterial, ("Magic Parchment", "마법 양피지"), 3, 500);
        yield return new(WindStone, ItemKind.FlightMaterial, ("Wind Stone", "바람의 돌"), 4, 1_000);
        yield return new(HonorSymbol, ItemKind.HonorSymbol, ("Honor Symbol", "명예의 증표"), 3, 200);
        yield return new(GrandHonorSymbol, ItemKind.HonorSymbol, ("Grand Honor Symbol", "위대한 명예의 증표"), 4, 400);
        yield return new(71001, ItemKind.CostumeCollectionTicket, ("Collector's Choice", "수집가의 선택권"), 4, 0, 1);
        yield return new(VipToken, ItemKind.VipPointToken, ("VIP Token", "VIP 토큰"), 4, 0, 10);
    }

    internal static void Fill(WPDGameDatas data, Texts texts)
    {
        data.itemTypes =
        [
            .. from type in Types
               select new WPDItemType
               {
                   itemType = type.Type, nameKey = texts.Add("ITEMTYPE_NAME", type.Type, type.Name),
                   dailyUseMaxCount = type.UsesADay,
               },
        ];
        // Row registers texts as it goes, so All is run through just once here, and the collection
        // expression does so at once.
        data.items = [.. from item in All() select Row(item, texts)];
        // Row has already put these keys into the items as plain strings, so adding the texts
        // after the rows does no harm, but leaving one out would strand the items that share it.
        foreach (var type in Types) texts.Add("ITEMTYPE_DESC", type.Type, ItemPurposes.Of(type.Type));
        // Kept under number 0 among the item descriptions, as it belongs to no single item; {0}
        // leaves room for the type's daily count.
        texts.Add("ITEM_DESC", 0, ("You can use up to {0} a day.", "하루에 {0}개까지 사용할 수 있습니다."));
        // The range starts at 20 for the first pattern and grows by 10 with each. The duration is
        // seven days in seconds, 604,800.
        data.patterns = [.. Costumes.Patterns.Select((name, i) => new WPDPattern
        {
            patternId = i + 1, nameKey = texts.Add("PATTERN_NAME", i + 1, name), grade = 3, lootingRange = 10 + i * 10,
            duration = 7 * 24 * 3600,
            descriptionKey = texts.Add("PATTERN_DESC", i + 1, ("Loot comes from further away.", "더 먼 곳의 전리품을 줍습니다.")),
        })];
        FillSlots(data);
    }

    /// <summary>
    /// Makes the client's row and registers the item's name, and its description if PurposeOf finds
    /// one. Otherwise the row points to the text of its type, except that a chest borrows that of
    /// GearBox, since the text for ExchangeTicket has to serve other tickets too.
    /// </summary>
    static WPDItem Row(Item item, Texts texts)
    {
        // The ru_ fields repeat the grade and values for runes only and stay 0 for other items.
        bool isRune = item.Type == ItemKind.Rune;
        return new()
        {
            itemId = item.Id, itemType = item.Type, nameKey = texts.Add("ITEM_NAME", item.Id, item.Name),
            descriptionKey = PurposeOf(item) is { } purpose ? texts.Add("ITEM_DESC", item.Id, purpose)
                : $"ITEMTYPE_DESC_{(IsChest(item.Id) ? ItemKind.GearBox : item.Type):0000}",
            saleable = item.Price > 0, sellingPrice = item.Price, grade = item.Grade, cs_requiredHeroLevel = item.Level, maxQuantity = 99,
            usable = Usable.Contains(item.Type), multipleUsable = Usable.Contains(item.Type) && !UsedSingly.Contains(item.Type),
            elemental = item.Type == ItemKind.ElementStone ? item.Value1 : 0, value1 = item.Value1, value2 = item.Value2, value3 = item.Value3,
            ru_grade = isRune ? item.Grade : 0, ru_attrId = isRune ? item.Value1 : 0, ru_attrValue = isRune ? item.Value2 : 0,
            autoUseEnabled = item.Type == ItemKind.HpPotion, manualUseEnabled = item.Type == ItemKind.HpPotion,
            exclusiveAdvancedHero = item.Type is ItemKind.UltimateGemPiece or ItemKind.UltimateGem or ItemKind.AwakeningBoard or ItemKind.Seed
                or ItemKind.BrilliantOrichalcum,
        };
    }

    /// <returns>null for an item that is for the same as all of its type.</returns>
    static Words? PurposeOf(Item item)
    {
        // A text written for this very id goes before one made from the type and values.
        if (ItemPurposes.OfItem.TryGetValue(item.Id, out var own)) return own;
        // When no stat has Value1 as its attribute, Find returns a default tuple and doesn't
        // throw. That matters because the lookup runs for items of other types as well, whose
        // Value1 means something else; the switch reads the result for elixirs and marbles alone.
        var stat = Array.Find(Stats, stat => stat.Attribute == item.Value1).Name;
        return item.Type switch
        {
            ItemKind.Elixir => ItemPurposes.OfElixir(stat, item.Value2), ItemKind.Marble => ItemPurposes.OfMarble(stat, item.Value2), _ => null,
        };
    }

    /// <summary>What opening one more slot costs, in dia or in time; both count from the first slot that can be opened.</summary>
    static void FillSlots(WPDGameDatas data)
    {
        // The price of the first slot sold; the n-th costs n times as much. The third slot takes
        // 30 dia or 5,400 seconds, an hour and a half.
        const int Dia = 10, Seconds = 1800;
        // Pairs each slot number with its place in the order of purchase. Sold(30, 33) would give
        // slots 30, 31 and 32 as purchases 1, 2 and 3: end itself is left out, so slot numbers
        // count from 0. Equal bounds give no rows, and an end below first makes Range throw.
        static IEnumerable<(int SlotNo, int Bought)> Sold(int first, int end) =>
            Enumerable.Range(1, end - first).Select(bought => (first + bought - 1, bought));
        data.inventorySlotExtendRecipes = [.. Sold(Constants.BaseInventorySlots, Constants.InventorySlots).Select(slot =>
            new WPDInventorySlotExtendRecipe { slotNo = slot.SlotNo, unOwnDia = Dia * slot.Bought, requiredTime = Seconds * slot.Bought })];
        // The warehouse counts its purchases from 1 again, so its first extra slot costs as little
        // as the first of the inventory.
        data.warehouseSlotExtendRecipes = [.. Sold(Constants.BaseWarehouseSlots, Constants.WarehouseSlots).Select(slot =>
            new WPDWarehouseSlotExtendRecipe { slotNo = slot.SlotNo, unOwnDia = Dia * slot.Bought, requiredTime = Seconds * slot.Bought })];
    }
}
