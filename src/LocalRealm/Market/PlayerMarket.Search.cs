namespace Zererizoz.LocalRealm;

sealed partial class PlayerMarket
{
    const int MostRows = 50;

    enum Column { Name, Tier, Price, UnitPrice }

    /// <summary>A search brings the directions of all columns. The one that the player has turned last orders the list.</summary>
    sealed record Sorting(bool[] IsAscending, Column Column)
    {
        public static readonly Sorting First = new([true, true, true, true], Column.Name);

        /// <summary>Several columns turn at once only in a window that has just opened.</summary>
        public Sorting After(bool[] now) => new(now, Array.FindAll(Enum.GetValues<Column>(), column => now[(int)column] != IsAscending[(int)column]) switch
        {
            [] => Column,
            [var turned] => turned,
            _ => First.Column,
        });
    }

    readonly Dictionary<Player, Sorting> sortings = [];

    public override void OnLeft(Player player) => sortings.Remove(player);

    /// <summary>A hero's own listings stand on his board, and not among what he can buy.</summary>
    Reply<SearchMarketProductsResponseBody> Search(Player player, SearchMarketProductsCommandBody command)
    {
        LetResidentsBuy();
        Restock();
        player.Hero.Did(new Deed.Used(Facility.Market));
        var sorting = sortings[player] = sortings.GetValueOrDefault(player, Sorting.First)
            .After([command.bSortNameAsc, command.bSortTierAsc, command.bSortPriceAsc, command.bSortUnitPriceAsc]);
        int language = player.Account.LanguageId;
        int[] categories = [command.nCategoryId1, command.nCategoryId2, command.nCategoryId3];
        var found = Listings.FindAll(listing => IsOfferedTo(player.Hero, listing) && listing.SellerId != player.Hero.Id
            && categories.All(id => MarketCategories.Holds(id, Data, listing))
            && (command.nPaymentMoneyType == 0 || command.nPaymentMoneyType == listing.Payment)
            && (command.nSearchGrade == 0 || command.nSearchGrade == GradeOf(listing))
            && listing.NameIn(Data, language).Contains(command.sSearch ?? "", StringComparison.OrdinalIgnoreCase));
        var sorted = sorting.IsAscending[(int)sorting.Column] ? found.OrderBy(Key) : found.OrderByDescending(Key);

        int rows = Math.Clamp(command.nRowsPerPage, 1, MostRows), page = Math.Clamp(command.nPage, 1, Math.Max((found.Count + rows - 1) / rows, 1));
        return new SearchMarketProductsResponseBody
        {
            searchMarketProductItems = [.. sorted.Skip((page - 1) * rows).Take(rows).Select(listing => listing.ForBuyer(Data))],
            totalCount = found.Count, page = page,
        };

        IComparable Key(Listing listing) => sorting.Column switch
        {
            Column.Name => listing.NameIn(Data, language),
            Column.Tier => listing.GearKind(Data)?.tier ?? 1,
            Column.Price => PriceInGold(listing),
            _ => (double)PriceInGold(listing) / listing.Count,
        };
    }

    int GradeOf(Listing listing) => listing.Gear?.grade ?? listing.ItemKind(Data)?.grade ?? listing.PetKind(Data)?.phaseId + 1 ?? 1;
}
