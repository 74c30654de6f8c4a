/*
 * Builds the costume tables: types, costumes, levels and their stats, series, collections and
 * products for sale. A series is known by its place in Series, counted from 1, and that number
 * serves as its type, series id and product id and as the thousands of its costumes' ids. Fill
 * makes later tables from earlier ones, so its order matters: costumes come before levels, levels
 * before their attributes, and collections before their entries and buffs.
 */
using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>Costumes: each series has one for every base class, and is a type of its own.</summary>
static class Costumes
{
    /// <summary>
    /// Levels begin at 0, so each costume gets eleven rows.
    /// </summary>
    const int MaxLevel = 10;

    /// <summary>
    /// New series belong at the end. One put in between would shift the ids of all costumes after
    /// it, and the numbers in Collections would point to other series. Grade multiplies both stats
    /// and price.
    /// </summary>
    public static readonly (Words Name, int Grade)[] Series =
    [
        (("Panda Suit", "판다 의상"), 2), (("Sailor Suit", "선원복"), 2), (("Night Cloak", "밤의 망토"), 3), (("Harvest Garb", "추수 의상"), 3),
        (("Snow Parade", "눈의 행진"), 4), (("Royal Guard", "왕실 근위대"), 4), (("Starlight Gown", "별빛 예복"), 5),
    ];

    public static readonly Words[] Patterns =
    [
        ("Pattern of Reach", "손길의 문양"), ("Pattern of Greed", "탐욕의 문양"), ("Pattern of Tides", "조수의 문양"),
    ];

    /// <summary>
    /// The numbers are places in Series counted from 1, not indexes. Here each series belongs to
    /// exactly one collection.
    /// </summary>
    static readonly (Words Name, int[] Series)[] Collections =
    [
        (("Summer Memories", "여름의 추억"), [1, 2]), (("Long Nights", "긴 밤"), [3, 4]), (("Court and Crown", "궁정과 왕관"), [5, 6, 7]),
    ];

    /// <summary>A series' costume for a base class. The client reads the class from the last three digits.</summary>
    public static int Id(int series, int heroId) => series * 1000 + heroId;

    /// <summary>
    /// Whole division undoes Id: costume 3002 is of series 3, for class 2. This holds as long as
    /// class ids stay below 1,000.
    /// </summary>
    public static int SeriesOf(int costumeId) => costumeId / 1000;

    public static void Fill(WPDGameDatas data, Texts texts)
    {
        var series = Enumerable.Range(1, Series.Length);
        data.costumeTypes =
        [
            .. from type in series
               select new WPDCostumeType
               {
                   type = type, seriesId = type, nameKey = texts.Add("COSTUMETYPE_NAME", type, Series[type - 1].Name),
                   grade = Series[type - 1].Grade,
                   materialItemId = Items.CostumeThread, disassembleItemId = Items.CostumeThread,
               },
        ];
        // Only classes with an id below 5 get costumes. They all share one description, which is
        // added under number 0 right after.
        data.costumes =
        [
            .. from type in series
               from hero in Classes.All.Where(hero => hero.Id < 5)
               select new WPDCostume
               {
                   costumeId = Id(type, hero.Id), type = type, heroId = hero.Id,
                   nameKey = texts.Add("COSTUME_NAME", Id(type, hero.Id), hero.Name + Series[type - 1].Name),
                   descriptionKey = "COSTUME_DESC_0000",
               },
        ];
        texts.Add("COSTUME_DESC", 0, ("Worn over your gear, it adds to your stats.", "장비 위에 입으면 능력치가 오릅니다."));
        // Material rises from 0 at level 0 to 30 at level 10, and what comes back on disassembling
        // from 5 to 25.
        data.costumeLevels =
        [
            .. from costume in data.costumes
               from level in Enumerable.Range(0, MaxLevel + 1)
               select new WPDCostumeLevel
               {
                   costumeId = costume.costumeId, level = level, materialItemCount = level * 3,
                   disassembleItemCount = 5 + level * 2,
               },
        ];
        // Level plus one lets a costume count from level 0 on. A Panda Suit, grade 2, begins with
        // 60 MaxHp and 4 of each offense; a Starlight Gown, grade 5, at level 10 gives 30 * 5 * 11
        // = 1,650 and 110.
        data.costumeLevelAttrs =
        [
            .. from level in data.costumeLevels
               let grade = Series[SeriesOf(level.costumeId) - 1].Grade
               from buff in new[] { (MaxHp, 30), (PhysicalOffense, 2), (MagicalOffense, 2) }
               select new WPDCostumeLevelAttr
               {
                   costumeId = level.costumeId, level = level.level, attrId = buff.Item1,
                   value = buff.Item2 * grade * (level.level + 1),
               },
        ];
        // The costume of class 1 is displayed for the whole series, so that class has to be among
        // those that get costumes.
        data.costumeSeriess =
        [
            .. from costume in data.costumes
               select new WPDCostumeSeries
               {
                   costumeSeriesId = costume.type, costumeId = costume.costumeId, displayCostumeId = Id(costume.type, 1),
               },
        ];
        // Grade and cost rise with the position: grades 2, 3 and 4, for 5, 10 and 15 seals.
        data.costumeCollections = [.. Collections.Select((collection, i) => new WPDCostumeCollection
        {
            costumeCollectionId = i + 1, nameKey = texts.Add("COSTUMECOL_NAME", i + 1, collection.Name), sortNo = i + 1, grade = i + 2,
            activateItemId = Items.CostumeSeal, activateItemCount = 5 * (i + 1),
        })];
        data.costumeCollectionEntries =
        [
            .. from collection in data.costumeCollections
               let id = collection.costumeCollectionId
               from type in Collections[id - 1].Series
               select new WPDCostumeCollectionEntry { costumeCollectionId = id, costumeSeriesId = type },
        ];
        // Summer Memories, grade 2, gives 1,000 MaxHp and 60 of each offense; Court and Crown,
        // grade 4, gives 2,000 and 120.
        data.costumeCollectionBuffs =
        [
            .. from collection in data.costumeCollections
               from buff in new[] { (MaxHp, 500), (PhysicalOffense, 30), (MagicalOffense, 30) }
               select new WPDCostumeCollectionBuff
               {
                   costumeCollectionId = collection.costumeCollectionId, attrId = buff.Item1,
                   value = buff.Item2 * collection.grade,
               },
        ];
        data.costumeProductMasters = [new() { masterId = 1, imgFileName = "costume_sale_01" }];
        // The ticket of a series is CostumeTicket plus its number, as the draws reckon too. Prices
        // run from 400 for grade 2 to 1,000 for grade 5.
        data.costumeProducts =
        [
            .. from type in series
               select new WPDCostumeProduct
               {
                   masterId = 1, productId = type, unOwnDiaPrice = 200 * Series[type - 1].Grade,
                   itemId = Items.CostumeTicket + type, count = 1,
               },
        ];
    }
}
