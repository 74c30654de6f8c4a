/*
 * Sorts market listings into a tree of categories and writes the same tree out as rows of game
 * data. One list, All, serves both: Fill numbers its nodes from 1 by position, and Holds turns
 * such a number back into a node and runs its test on a listing. Family builds the gear branches
 * from Gears.Kinds.
 */
namespace Zererizoz.LocalRealm;

/// <summary>The market's tree of goods, in three levels. A node names the group of its children; its id is its place in the list, from 1.</summary>
static class MarketCategories
{
    /// <summary>
    /// Group numbers; the three gear families take the next ones, 4 to 6. 0 stays free, since
    /// Children uses it for a node with nothing below.
    /// </summary>
    const int Top = 1, OfGear = 2, OfItems = 3;

    sealed record Category(int Depth, int Group, Words Name, Func<GameData, Listing, bool> Holds, int Children = 0);

    /// <summary>
    /// The order matters: ids and text keys come from the position, so a node put in the middle, or
    /// a new gear kind, shifts those after it.
    /// </summary>
    static readonly Category[] All =
    [
        new(1, Top, ("Gear", "장비"), (_, listing) => listing.Kind == ProductType.Gear, OfGear),
        new(1, Top, ("Items", "아이템"), (_, listing) => listing.Kind == ProductType.Item, OfItems),
        new(1, Top, ("Pets", "펫"), (_, listing) => listing.Kind == ProductType.Pet),
        new(1, Top, ("Gold", "골드"), (_, listing) => listing.Kind == ProductType.Gold),
        .. Family(("Weapons", "무기"), OfItems + 1, kind => kind.IsWeapon),
        .. Family(("Armor", "방어구"), OfItems + 2, kind => kind.Type is > 200 and < 400),
        .. Family(("Jewelry", "장신구"), OfItems + 3, kind => kind.IsJewelry),
        new(2, OfItems, ("Materials", "재료"), (data, listing) => listing.ItemKind(data) is { usable: false, itemType: not ItemKind.MonsterEssence }),
        new(2, OfItems, ("Consumables", "소모품"), (data, listing) => listing.ItemKind(data) is { usable: true, itemType: not ItemKind.MonsterEssence }),
        new(2, OfItems, ("Essences", "정수"), (data, listing) => listing.ItemKind(data) is { itemType: ItemKind.MonsterEssence }),
    ];

    static Category[] Family(Words name, int group, Predicate<Gears.Kind> belongs)
    {
        // If GearKind gives null, the comparison is false and the listing doesn't belong.
        var members = Array.ConvertAll(Array.FindAll(Gears.Kinds, belongs),
            kind => new Category(3, group, kind.Name, (data, listing) => listing.GearKind(data)?.gearType == kind.Type));
        // The family's own node asks its members, so it holds just what they hold together.
        return [new(2, OfGear, name, (data, listing) => members.Any(member => member.Holds(data, listing)), group), .. members];
    }

    /// <param name="categoryId">0 holds everything, an unknown one nothing.</param>
    public static bool Holds(int categoryId, GameData data, Listing listing) =>
        categoryId == 0 || (All.ElementAtOrDefault(categoryId - 1)?.Holds(data, listing) ?? false);

    public static void Fill(WPDGameDatas data, Texts texts) => data.marketCategories = [.. All.Select((category, i) => new WPDMarketCategory
    {
        categoryId = i + 1, depth = category.Depth, group = category.Group, subCategoryGroup = category.Children,
        nameKey = texts.Add("MARKETCAT_NAME", i + 1, category.Name),
    })];
}
