namespace Zererizoz.LocalRealm;

[Saved("MarketHall")]
sealed class MarketHall
{
    /// <summary>What is on offer, and what is sold but not collected yet; the oldest first.</summary>
    public List<Listing> Listings { get; init; } = [];

    /// <summary>When the residents bring new goods to their stalls.</summary>
    public Deadline NextRestock { get; set; }
}

/// <summary>What a hero has bought and sold lately, the newest first.</summary>
[Saved("MarketLog")]
sealed class MarketLog
{
    public const int Sold = 1, Bought = 2, Length = 50;

    public List<PDMarketProductLogItem> Entries { get; init; } = [];
}

/// <summary>Goods on the market. They belong to no hero while they lie here.</summary>
sealed class Listing
{
    public Guid Id { get; init; } = Guid.NewGuid();
    public int SellerId { get; set; }
    public string SellerName { get; set; }
    public int ServerId { get; set; }
    public DateTimeOffset ListedAt { get; set; }

    /// <summary>Where a resident offers it; null for a player's.</summary>
    public int? Stall { get; set; }

    public ProductType Kind { get; init; }
    public PDAccountHeroGearEx Gear { get; init; }
    public PDAccountHeroPetEx Pet { get; init; }
    public int ItemId { get; init; }

    /// <summary>Of items or of gold.</summary>
    public long Count { get; init; } = 1;

    public int Payment { get; set; }
    public long Price { get; set; }

    /// <summary>The buyer has the goods, and the proceeds wait for the seller.</summary>
    public bool IsSold { get; set; }
}

/// <summary>What follows from a listing, and the forms in which clients get it.</summary>
static class ListingForms
{
    const int OnOffer = 0, ToCollect = 2;

    extension(Listing listing)
    {
        public Currency PaidWith => listing.Payment == (int)WealthType.Dia ? Currency.Dia : Currency.Gold;

        public long Fee(GameData data) => listing.Price * data.Tables.gameConfig.marketFeeRate / 10_000;

        // Each of the three is null for goods of another kind.
        public WPDGear GearKind(GameData data) => listing.Gear == null ? null : data.Gear(listing.Gear.gearId);
        public WPDItem ItemKind(GameData data) => data.Index(static tables => tables.items, static row => row.itemId)[listing.ItemId].FirstOrDefault();
        public WPDPet PetKind(GameData data) => Array.Find(data.Tables.pets, row => row.petId == listing.Pet?.petId);

        public string NameIn(GameData data, int languageId) =>
            ((listing.GearKind(data)?.nameKey ?? listing.ItemKind(data)?.nameKey ?? listing.PetKind(data)?.nameKey) is { } key
                ? data.Texts.All[key] : new("Gold", "골드")).In(languageId);

        public PDMarketProductItem ForSeller(GameData data)
        {
            var (gear, pet) = (listing.Gear ?? new(), listing.Pet ?? new());
            return new()
            {
                productId = listing.Id, accountHeroId = listing.SellerId, type = (int)listing.Kind, status = listing.IsSold ? ToCollect : OnOffer,
                eq_AccountHeroGearId = gear.id, eq_GearId = gear.gearId, eq_GearGrade = gear.grade, eq_GearEnchantLevel = gear.enchantLevel,
                eq_GearAwakeningLevel = gear.awakeningLevel, identified = gear.identified, equipRequirementIgnored = gear.equipRequirementIgnored,
                blessed = gear.IsBlessed(),
                cm_ItemId = listing.ItemId, cm_Count = listing.Kind == ProductType.Item ? (int)listing.Count : 0,
                unOwnGold = listing.Kind == ProductType.Gold ? listing.Count : 0,
                accountHeroPetId = pet.accountHeroPetId, petId = pet.petId, petLevel = pet.level, petGrade = listing.PetKind(data)?.phaseId ?? 0,
                paymentMoneyType = listing.Payment, price = listing.Price, unitPrice = listing.Price / listing.Count,
            };
        }

        public PDSearchMarketProductItem ForBuyer(GameData data)
        {
            var own = listing.ForSeller(data);
            var form = Alike<PDMarketProductItem, PDSearchMarketProductItem>.Of(own);
            (form.productId, form.ItemId, form.Count) = (listing.Id, own.cm_ItemId, own.cm_Count);
            (form.grade, form.enchantLevel, form.awakeningLevel) = (own.eq_GearGrade, own.eq_GearEnchantLevel, own.eq_GearAwakeningLevel);
            if (listing.Gear is { identified: true } gear) form.battlePower = GearValues.BattlePoint(data, gear);
            if (listing.Pet is { } pet) form.petBattlePower = OwnedPets.BattlePower(data, pet);
            return form;
        }

        public PDMarketProductLogItem ForLog(GameData data, int logType, int otherId, string otherName, DateTimeOffset time)
        {
            var own = listing.ForSeller(data);
            var form = Alike<PDMarketProductItem, PDMarketProductLogItem>.Of(own);
            (form.productId, form.eq_AccountHeroGearId, form.accountHeroPetId) = (listing.Id, own.eq_AccountHeroGearId, own.accountHeroPetId);
            (form.logType, form.productType, form.targetAccountHeroId, form.name) = (logType, (int)listing.Kind, otherId, otherName);
            (form.fee, form.regTime) = ((int)listing.Fee(data), Season.Write(time));
            return form;
        }
    }
}
