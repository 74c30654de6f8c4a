/*
 * Sets what each draw can yield, picks prizes by chance, and writes the texts and tables about the
 * draws and the limited picks. Draw, Fill and Describe read the same lines of Categories, so a
 * change there reaches both the odds and what players are told. Fill looks up names and grades
 * through Line, so items, pets and their texts have to be in place before it runs. The limited
 * picks go their own way: FillBoxes makes them from Boxes, Stock and Steps, with their times taken
 * from the season.
 */
using System.Globalization;

namespace Zererizoz.LocalRealm;

enum PrizeKind { Item, Weapon, Armor, Pet }

/// <summary>A line of a prize list.</summary>
/// <param name="Chance">in thousandths. Those of a list add up to 1,000, since players read them as per cent.</param>
/// <param name="Id">of the item or the pet; the grade of gear, which is made for whoever draws it.</param>
sealed record DrawPrize(int Chance, PrizeKind Kind, int Id, int Count = 1);

/// <summary>What the draws yield, and the boxes of the limited picks. The lists that players read are written from the lines that are drawn.</summary>
static class Draws
{
    public const int PointsPerDraw = 10;

    /// <summary>
    /// A chance changed in one line has to be balanced in another, as in 60 + 300 + 640 for
    /// weapons. Pets have a chance each, found by id / 1000 - 1, so a pet 3002 would take the third
    /// number; the sum depends on how many pets a tier has, and a new pet calls for new chances.
    /// Costume tickets 1 to 6 are given 320, 320, 140, 140, 40 and 40, then reversed to put the
    /// rarest first.
    /// </summary>
    public static readonly Dictionary<int, (Words Description, DrawPrize[] Prizes)> Categories = new()
    {
        [DrawId.Items] = (("Crystals, scrolls and boxes of gear.", "수정과 주문서, 장비 상자가 나옵니다."),
        [
            Item(10, Items.GearChest + 14), Item(10, Items.GearChest + 24), Item(10, Items.GearChest + 34), Item(30, Items.BrilliantCrystal),
            Item(40, Items.ShiningOrichalcum), Item(100, Items.ShiningCrystal, 2), Item(100, Items.ProtectionScroll, 3), Item(100, Items.Moonstone, 5),
            Item(100, Items.GoldPocket + 1), Item(250, Items.Crystal, 5), Item(250, Items.Orichalcum, 20),
        ]),
        [DrawId.Pets] = (("A companion for the road, or one to ride.", "함께 걷거나 타고 다닐 친구를 만나세요."), PetsByTier(160, 110, 40, 10)),
        [DrawId.Costumes] = (("Tickets for costumes of six series.", "여섯 가지 코스튬의 이용권이 나옵니다."),
            [.. ((int[])[320, 320, 140, 140, 40, 40]).Select((chance, i) => Item(chance, Items.CostumeTicket + i + 1)).Reverse()]),
        [DrawId.Weapons] = (("A weapon for your class and level.", "내 직업과 레벨에 맞는 무기가 나옵니다."), GearByGrade(PrizeKind.Weapon, 60, 300, 640)),
        [DrawId.Armor] = (("A piece of armor for your class and level.", "내 직업과 레벨에 맞는 방어구가 나옵니다."), GearByGrade(PrizeKind.Armor, 80, 320, 600)),
        [DrawId.FreeItem] = (("Gear or materials, once a day for nothing.", "하루에 한 번, 장비나 재료를 무료로."),
        [
            .. GearByGrade(PrizeKind.Weapon, 10, 50, 140), .. GearByGrade(PrizeKind.Armor, 15, 75, 210),
            Item(50, Items.ShiningCrystal), Item(100, Items.ProtectionScroll), Item(150, Items.Crystal, 2), Item(200, Items.Orichalcum, 10),
        ]),
        [DrawId.FreePet] = (("A pet, once a day for nothing.", "하루에 한 번, 펫을 무료로."), PetsByTier(236, 72, 16, 4)),
    };

    /// <summary>
    /// Looked up by grade minus one, so whatever can be drawn must have a grade from 1 to 4; a
    /// higher one would run past the end in Fill.
    /// </summary>
    static readonly string[] GradeInks = ["#6D3C1E", "#2C7A15", "#1A5FB4", "#8A2BB8"];

    static DrawPrize Item(int chance, int itemId, int count = 1) => new(chance, PrizeKind.Item, itemId, count);

    /// <summary>
    /// The third argument of each prize is a grade here, from 4 down to 2, and the chances are
    /// passed in that same order.
    /// </summary>
    static DrawPrize[] GearByGrade(PrizeKind kind, int unique, int rare, int magic) => [new(unique, kind, 4), new(rare, kind, 3), new(magic, kind, 2)];

    /// <param name="chances">of each single pet of a tier.</param>
    static DrawPrize[] PetsByTier(params int[] chances) => [.. Pets.ForAll.Reverse().Select(id => new DrawPrize(chances[id / 1000 - 1], PrizeKind.Pet, id))];

    /// <summary>
    /// Weighs each line by its chance. A category that isn't in Categories throws at the lookup.
    /// </summary>
    public static DrawPrize Draw(int categoryId, Random luck) => luck.OneOf(Categories[categoryId].Prizes, prize => prize.Chance);

    public static string DescriptionKey(int categoryId) => $"DRAW_DESC_{categoryId:0000}";
    public static string PrizesKey(int categoryId) => $"DRAW_PRIZES_{categoryId:0000}";

    public static void Fill(WPDGameDatas data, Texts texts, Season season)
    {
        foreach (var (id, (description, prizes)) in Categories)
        {
            // Grades come out from the highest to the lowest, and since the sort is stable, prizes
            // within a grade keep their order in Categories. ToArray fixes the result, so that the
            // two languages below don't repeat the lookups in Line.
            var lines = prizes.Select(prize => Line(data, texts, prize)).OrderByDescending(line => line.Grade).GroupBy(line => line.Grade).ToArray();
            texts.Add(DescriptionKey(id), description);
            texts.Add(PrizesKey(id), new(List(words => words.English), List(words => words.Korean)));

            // Writes a coloured heading for each grade with the sum of its chances, then its
            // prizes, with an empty line between grades. The headings for weapons say 6%, 30% and
            // 64%.
            string List(Func<Words, string> said) => string.Join("\n\n", lines.Select(grade => string.Join('\n',
            [
                $"<color={GradeInks[grade.Key - 1]}>{said(ItemData.GradeNames[grade.Key - 1])}  {Percent(grade.Sum(line => line.Chance))}</color>",
                .. grade.Select(line => $"    {said(line.Name)}  ·  {Percent(line.Chance)}"),
            ])));
        }
        // Follows the reversed list, so ticket 6 has sortNo 1 and ticket 1 has sortNo 6.
        data.pickCostumeAvailableProducts = [.. Categories[DrawId.Costumes].Prizes.Select((prize, i) => new WPDPickCostumeAvailableProduct
        {
            storeId = StoreNo.Draws, categoryId = DrawId.Costumes, itemId = prize.Id, sortNo = i + 1,
        })];
        FillBoxes(data, texts, season);
    }

    /// <summary>
    /// Turns thousandths into per cent: 236 becomes 23.6% and 40 becomes 4%. The invariant culture
    /// keeps the decimal point whatever the machine's settings.
    /// </summary>
    static string Percent(int chance) => (chance / 10.0).ToString("0.#", CultureInfo.InvariantCulture) + "%";

    static (int Grade, Words Name, int Chance) Line(WPDGameDatas data, Texts texts, DrawPrize prize)
    {
        switch (prize.Kind)
        {
            case PrizeKind.Item:
                // First throws if no item has the id, so a wrong id in Categories shows when the
                // data is filled and not only when somebody draws it.
                var item = data.items.First(row => row.itemId == prize.Id);
                var name = texts.All[item.nameKey];
                // The number is added to the name from two on; a single item goes by its name
                // alone.
                return (item.grade, prize.Count > 1 ? name + ($"× {prize.Count}", $"{prize.Count}개") : name, prize.Chance);
            case PrizeKind.Pet:
                var pet = data.pets.First(row => row.petId == prize.Id);
                // Phases count from 0 and grades from 1. To find its colour, a pet's phase has to
                // be from 0 to 3.
                return (pet.phaseId + 1, texts.All[pet.nameKey], prize.Chance);
            case PrizeKind.Weapon: return (prize.Id, ("A weapon for your class and level", "내 직업과 레벨에 맞는 무기"), prize.Chance);
            // Armor ends here, as would any new kind without a case of its own.
            default: return (prize.Id, ("Helmet, suit, gauntlets or boots", "투구, 갑옷, 장갑, 장화 중 하나"), prize.Chance);
        }
    }

    // --- The limited picks ---

    static readonly int[] Stock = [1, 3, 6, 15, 25, 50], Steps = [5, 10, 20, 40, 60];

    /// <summary>One for each kind of money.</summary>
    static readonly (int Money, Words Name, int Price, int LastPrize, (int ItemId, int Count)[] Prizes)[] Boxes =
    [
        (BoxPayment.OwnGold, ("Pedlar's Crate", "행상인의 궤짝"), 5_000, Items.GearChest + 24,
            [(Items.GearChest + 23, 1), (Items.ShiningCrystal, 1), (Items.Moonstone, 2), (Items.Crystal, 1), (Items.Orichalcum, 8), (Items.LargePotion, 8)]),
        (BoxPayment.Gold, ("Merchant's Chest", "상인의 상자"), 10_000, Items.GearChest + 34,
            [(Items.BrilliantCrystal, 1), (Items.PetTicket, 1), (Items.ProtectionScroll, 2), (Items.Moonstone, 2), (Items.Crystal, 2), (Items.Orichalcum, 15)]),
        (BoxPayment.OwnDia, ("The Last Hundred", "마지막 백 개"), 50, Items.CostumeTicket + 6,
            [(Items.GearChest + 14, 1), (Items.PetTicket, 3), (Items.GearTicket, 2), (Items.ShiningCrystal, 1), (Items.ProtectionScroll, 3),
                (Items.Crystal, 4)]),
        (BoxPayment.Dia, ("Royal Coffer", "왕실 보물함"), 80, Items.CostumeTicket + 7,
            [(Items.GearChest + 15, 1), (Items.GearChest + 24, 1), (Items.BrilliantCrystal, 1), (Items.PetTicket, 2), (Items.Moonstone, 4),
                (Items.Crystal, 8)]),
    ];

    static void FillBoxes(WPDGameDatas data, Texts texts, Season season)
    {
        // The kind of money doubles as the event's id, and entries and rewards below refer to it,
        // so no two boxes may take the same money.
        data.limitedPickEvents = [.. Boxes.Select(box => new WPDLimitedPickEvent
        {
            eventId = box.Money, nameKey = texts.Add("LIMITEDPICK_NAME", box.Money, box.Name), startTime = season.Start, endTime = season.End,
            moneyType = box.Money, pick1Price = box.Price, totalPickCount = 10,
            lastPickRewardItemId = box.LastPrize, lastPickRewardItemCount = 1, lastPickRewardItemOwned = true,
        })];
        // Prizes meet Stock by position, the scarcest first: 1 + 3 + 6 + 15 + 25 + 50 makes 100
        // picks in a box. A seventh prize would run past the end of Stock. Prizes are owned if the
        // box is paid for with owned money.
        data.limitedPickEventEntries = [.. Boxes.SelectMany(box => box.Prizes.Select((prize, i) => new WPDLimitedPickEventEntry
        {
            eventId = box.Money, entryNo = i + 1, itemId = prize.ItemId, itemCount = prize.Count,
            itemOwned = box.Money is BoxPayment.OwnGold or BoxPayment.OwnDia, pickCount = Stock[i],
        }))];
        // Rewards for the number of picks go through the prizes from the end: 5 picks give the
        // last, 60 the second. In the Pedlar's Crate that is 8 large potions and then 1 shining
        // crystal. A box needs at least as many prizes as there are steps.
        data.limitedPickEventRewards = [.. Boxes.SelectMany(box => Steps.Select((picks, i) => new WPDLimitedPickEventReward
        {
            eventId = box.Money, rewardNo = i + 1, itemId = box.Prizes[^(i + 1)].ItemId, itemCount = box.Prizes[^(i + 1)].Count, itemOwned = true,
            targetPickCount = picks,
        }))];
    }

    /// <summary>The items and pets that can be drawn. Gear isn't listed, since it grows with the hero.</summary>
    public static void Describe(WPDAccountHeroInfo snapshot)
    {
        // productNo counts on through all categories and doesn't start anew with each. An item
        // that is in two of them gets a row for each.
        snapshot.pickAvailableProducts = [.. All(PrizeKind.Item).Select((line, i) => new WPDPickAvailableProduct
        {
            storeId = StoreNo.Draws, categoryId = line.CategoryId, productNo = i + 1, type = ThingKind.Item, itemId = line.Id, sortNo = i + 1,
        })];
        snapshot.pickPetAvailableProducts = [.. All(PrizeKind.Pet).Select((line, i) => new WPDPickPetAvailableProduct
        {
            storeId = StoreNo.Draws, categoryId = line.CategoryId, productNo = i + 1, sortNo = i + 1,
            petId = line.Id, petInstanceId = Pets.DrawnInstance(line.Id),
        })];

        // Costume tickets are of kind Item, so they are returned here as well as being listed in
        // pickCostumeAvailableProducts.
        static IEnumerable<(int CategoryId, int Id)> All(PrizeKind kind) =>
            from category in Categories from prize in category.Value.Prizes where prize.Kind == kind select (category.Key, prize.Id);
    }
}
