namespace Zererizoz.Client;

/// <summary>Shows one thing in a cell, so that a list of rewards can hold things of any kind.</summary>
public delegate void CellFill(ThingCell cell);

public static class CellFills
{
    /// <param name="isValued">its card tells what it will sell for.</param>
    public static CellFill Item(int itemId, int count, bool isBound = false, bool isValued = false) =>
        cell => cell.ShowItem(itemId, count, isBound, isValued ? null : CardOptions.OfPrize);

    public static CellFill Amount(Money money, long amount) => cell => cell.ShowMoney(money, amount);

    /// <param name="areBound">all of them, whatever the game data says of each.</param>
    /// <param name="areValued">their cards tell what they will sell for.</param>
    public static IEnumerable<CellFill> Items(IEnumerable<ItemReward> rewards, bool areBound = false, bool areValued = false) =>
        rewards.Select(reward => Item(reward.ItemId, reward.Count, areBound || reward.Owned, areValued));

    public static void Show(this Rows cells, IEnumerable<CellFill> things, bool areTaken = false) => cells.Show(things, (ThingCell cell, CellFill fill) =>
    {
        fill(cell);
        cell.IsTicked = areTaken;
    });

    /// <summary>What a dungeon or a mode may bring. The pictures bear no numbers.</summary>
    public static void Show(this Rows cells, IEnumerable<AvailableReward> rewards) => cells.Show(rewards.Select(reward => Item(reward.ItemId, 0)));
}
