namespace Zererizoz.Client;

/// <summary>
/// What a request will bring the hero, as far as the game knows. The server's refusal rarely tells that a bag is full, so whoever asks for things
/// asks <see cref="GameUI.HasRoomFor"/> first:
/// <code>if (Ui.HasRoomFor(new() { Items = [product.ItemId] })) Requests.SendBuyProduct(product.ProductId, count);</code>
/// </summary>
public sealed record Delivery
{
    /// <param name="rewards">null for none.</param>
    public static Delivery Of(IEnumerable<ItemReward> rewards) => new() { Items = (rewards ?? []).Select(reward => reward.ItemId) };

    /// <summary>The ids of items. Each joins its stack, or takes a slot; 0 is none.</summary>
    public IEnumerable<int> Items { get; init; } = [];

    /// <summary>Bound items join no others, nor do tradeable ones. With null, nobody has told which they are: they may join any, as the server decides.</summary>
    public bool? AreBound { get; init; }

    /// <summary>How many pieces. Each takes a slot.</summary>
    public int Gears { get; init; }

    public int Pets { get; init; }

    int Slots => Gears + Items.Distinct().Count(id => id != 0 && Hero.GetItemCount(id, AreBound) == 0);

    public bool FitsBag => Slots is var needed && (needed == 0 || needed <= Hero.UseableInventorySlotCount);

    public bool FitsPetBag => Pets == 0 || Hero.PetInventorySlotList.Count + Pets <= Config.GameConfig.PetInventorySlotCount;
}
