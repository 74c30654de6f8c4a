namespace Zererizoz.Client;

/// <summary>A tab that makes an item of pieces.</summary>
public abstract partial class ItemMakingDisplay : WorkDisplay
{
    const int Stack = 99;

    protected override string UseOwnedPath => "ImageMidBg/Resource/ToggleCenter";

    protected override string[] Losses => [];

    /// <summary>Who has just enough of a material isn't asked about its tradeable part.</summary>
    protected override string StockAlert(Bill bill)
    {
        bool takesTradeable = bill.GoldTakesTradeable
            || bill.Resources.Any(resource => resource.OwnItemCount < resource.RequireItemCount && resource.RequireItemCount < resource.ItemCount);
        return UseOwned && takesTradeable ? TakesTradeableMoney : null;
    }

    protected void Make(int itemId, Bill bill, Action send) => AskAndSend(bill, () =>
    {
        if (HasRoomFor(itemId, bill)) send();
        else Ui.Tell("A05_TXT_193");
    });

    /// <summary>A full bag has room on a stack that isn't full, and is as bound or as tradeable as the item will be.</summary>
    bool HasRoomFor(int itemId, Bill bill)
    {
        bool isBound = UseOwned
            ? bill.Resources.Any(resource => resource.OwnItemCount > 0) || Hero.OwnGold > 0
            : bill.Resources.Any(resource => resource.UnOwnItemCount < resource.RequireItemCount) || Hero.Gold < bill.Price.Amount;
        return Hero.UseableInventorySlotCount > 0 || Hero.GetItemCount(itemId, isBound) % Stack != 0;
    }
}
