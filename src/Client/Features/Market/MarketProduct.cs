namespace Zererizoz.Client;

/// <summary>What the player looks for.</summary>
public sealed class MarketSearch
{
    public const int k_nRowsPerPage = 10;

    /// <summary>One for each depth; 0 for all.</summary>
    public int[] CategoryIds { get; } = new int[3];

    /// <summary>By name, tier, price and unit price.</summary>
    public bool[] IsAscending { get; } = [true, true, true, true];

    /// <summary>A <see cref="WealthType"/>, or 0 for both.</summary>
    public int PaymentType { get; set; }

    public int Page { get; set; } = 1;
    public string Word { get; set; }
}

/// <summary>What the player wants to sell: something of a slot, a pet, or else gold.</summary>
public sealed record MarketOffer(InventorySlot Slot = null, PetInventorySlot PetSlot = null)
{
    public int Quantity { get; init; }
    public WealthType Wealth { get; init; }
    public long Price { get; init; }

    public bool IsGold => Slot == null && PetSlot == null;

    /// <summary>Whether the hero still has the goods.</summary>
    public bool IsThere => IsGold || Hero.Has(Slot) || Hero.PetInventorySlotList.Contains(PetSlot);

    public int Most => IsGold ? (int)Math.Min(Hero.Gold, int.MaxValue) : Math.Max(Slot?.Count ?? 1, 1);
}

/// <summary>Goods and their price, whether a search, the hero's board or his log names them. Gear and pets have no values here.</summary>
public sealed record MarketProduct(ProductType Type, long Count)
{
    public Guid ProductId { get; init; }
    public HeroGear Gear { get; init; }
    public Item Item { get; init; }
    public HeroPet Pet { get; init; }
    public WealthType Payment { get; init; }
    public long Price { get; init; }

    public Cost Cost => new(Payment == WealthType.Dia ? Money.Dia : Money.Gold, Price);

    public string Name => Type switch
    {
        ProductType.Gear => Gear.IsBlessed && Gear.Identified ? $"{Say("A24_TXT_050")} {Gear.Gear?.Name}" : Gear.Gear?.Name,
        ProductType.Item => Item?.Name,
        ProductType.Gold => Say("A24_TXT_051"),
        _ => Pet?.Pet?.Name,
    };

    /// <summary>With its level or amount.</summary>
    public string Title => this switch
    {
        { Gear.Identified: false } => Say("A03_TXT_273", Name),
        { Gear: { } gear } when gear.EnchantLevel + gear.AwakeningLevel > 0 => $"{Name} +{gear.EnchantLevel + gear.AwakeningLevel}",
        { Type: ProductType.Gold } => Say("A24_TXT_048", $"{Count:n0}"),
        _ => Name,
    };

    public Color Color => ColorOf(Gear?.Grade ?? Pet?.Pet?.Grade ?? 1);

    public static Color ColorOf(int grade) => grade == 5 ? ColorUtility.Orange : ColorUtility.GetGradeColor32(grade);

    public static bool IsWaiting(PDMarketProductItem listing) => listing.status == 0;
    public static bool IsSold(PDMarketProductItem listing) => listing.status == 2;

    public static MarketProduct Of(MarketOffer offer) => offer switch
    {
        { Slot.SlotItem: HeroGear gear } => new(ProductType.Gear, 1) { Gear = gear },
        { Slot.SlotItem: HeroItem stack } => new(ProductType.Item, offer.Slot.Count) { Item = stack.Item },
        { PetSlot.HeroPet: { } pet } => new(ProductType.Pet, 1) { Pet = pet },
        _ => new(ProductType.Gold, Hero.Gold),
    };

    public static MarketProduct Of(PDMarketProductItem row)
    {
        var type = (ProductType)row.type;
        return new(type, type switch { ProductType.Item => row.cm_Count, ProductType.Gold => row.unOwnGold, _ => 1 })
        {
            ProductId = row.productId, Payment = (WealthType)row.paymentMoneyType, Price = row.price,
            Item = type == ProductType.Item ? Config.ItemList.Find(row.cm_ItemId) : null,
            Pet = type == ProductType.Pet ? new() { PetId = row.petId, Level = row.petLevel } : null,
            Gear = type != ProductType.Gear ? null : new()
            {
                GearId = row.eq_GearId, Grade = row.eq_GearGrade, EnchantLevel = row.eq_GearEnchantLevel, AwakeningLevel = row.eq_GearAwakeningLevel,
                Identified = row.identified, EquipRequirementIgnored = row.equipRequirementIgnored,
                BlessStrength = row.blessed ? 1 : 0, // a listing says only that there is a blessing
            },
        };
    }

    public static MarketProduct Of(PDSearchMarketProductItem row) => Of(new PDMarketProductItem
    {
        productId = row.productId, type = row.type, paymentMoneyType = row.paymentMoneyType, price = row.price, unOwnGold = row.unOwnGold,
        eq_GearId = row.gearId, eq_GearGrade = row.grade, eq_GearEnchantLevel = row.enchantLevel, eq_GearAwakeningLevel = row.awakeningLevel,
        identified = row.identified, blessed = row.blessed, equipRequirementIgnored = row.equipRequirementIgnored,
        cm_ItemId = row.ItemId, cm_Count = row.Count, petId = row.petId, petLevel = row.petLevel,
    });

    /// <summary>Gear that has changed hands bears no lock.</summary>
    public static MarketProduct Of(PDMarketProductLogItem row) => Of(new PDMarketProductItem
    {
        type = row.productType, paymentMoneyType = row.paymentMoneyType, price = row.price, unOwnGold = row.unOwnGold, equipRequirementIgnored = true,
        eq_GearId = row.eq_GearId, eq_GearGrade = row.eq_GearGrade, eq_GearEnchantLevel = row.eq_GearEnchantLevel, identified = row.identified,
        eq_GearAwakeningLevel = row.eq_GearAwakeningLevel, blessed = row.blessed, cm_ItemId = row.cm_ItemId, cm_Count = row.cm_Count,
        petId = row.petId, petLevel = row.petLevel,
    });

    public void DrawIn(ThingCell cell)
    {
        if (Gear != null) cell.Show(Gear, isLocked: !Gear.EquipRequirementIgnored && !Gear.GetGearEquipable(), without: PictureMarks.Level);
        else if (Item != null) cell.ShowItem(Item.ItemId, (int)Count);
        else if (Pet != null) cell.ShowKept(Pet);
        else if (Type == ProductType.Gold) cell.ShowPicture(Money.Gold.Icon());
        else cell.ShowEmpty();
    }

    /// <summary>The line of a unit price. Where a piece costs less than a diamond, as gold does, it names what a diamond buys.</summary>
    public string Each(long unitPrice) =>
        unitPrice > 0 || Price < 1 || Payment != WealthType.Dia ? Say("A24_TXT_049", $"{unitPrice:n0}") : Say("A24_TXT_901", $"{Count / Price:n0}");
}

/// <summary>Picture, name and price of goods: on a card of the search, a place of the board, a row of the log and in the dialog.</summary>
public sealed partial class MarketProductView : Behaviour, IWakesFirst
{
    [Child("ImageItemBg")] ThingCell cell;
    [Child("TextName")] Text title;
    [Child("ImagePriceBg/Icon")] Image wealth;
    [Child("ImagePriceBg/Text")] Text total;

    /// <param name="open">what a tap on the view or its picture does; null for a view without a button.</param>
    public void Show(MarketProduct product, Action open = null)
    {
        product.DrawIn(cell);
        cell.Tapped = open;
        if (open != null) Get<Button>().Does(open);
        (title.Content, title.Color) = (product.Title, product.Color);
        ShowPrice(product.Cost);
    }

    public void ShowPrice(Cost cost) => (wealth.Sprite, total.Content) = (cost.Money.Icon(), $"{cost.Amount:n0}");

    public void TintPrice(Color color) => total.Color = color;
}
