/*
 * Defines the store's cards and registers each as an in-app product with its name, while Listing
 * describes one for a purchase list that spans the whole season.
 */
namespace Zererizoz.LocalRealm;

/// <summary>A card of the device's store, always on sale.</summary>
/// <param name="Type">the number by which clients know the card.</param>
sealed record CardProduct(int Type, int Days, int Cents, Words Name)
{
    public static readonly CardProduct Month = new(2, 30, 499, ("30-Day Card", "30일 카드")),
        Diamonds = new(6, 30, 699, ("Diamond Card", "다이아 카드")),
        HalfYear = new(8, 180, 2_999, ("180-Day Package", "180일 패키지"));

    /// <summary>
    /// Has to stay below the three cards: static fields are set in text order, and the cards would
    /// still be null above them.
    /// </summary>
    public static readonly CardProduct[] All = [Month, Diamonds, HalfYear];

    /// <summary>
    /// Month, of type 2, gets 172 and the name key PURCHASE_NAME_0172.
    /// </summary>
    int Id => 170 + Type;

    public PDPurchaseProduct Listing => new()
    {
        productId = Id, inAppProductId = Id, type = Type, nameKey = $"PURCHASE_NAME_{Id:0000}", sortNo = Id, startTime = Season.Dawn, endTime = Season.Dusk,
    };

    public static void Fill(WPDGameDatas data, Texts texts)
    {
        foreach (var card in All) texts.Add("PURCHASE_NAME", Shops.AddInAppProduct(data, card.Id, $"card_{card.Type}", card.Cents), card.Name);
    }
}
