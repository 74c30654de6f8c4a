namespace Zererizoz.Client;

/// <summary>What a category of the draws costs and looks like.</summary>
/// <param name="NoticeSetting">the system setting with the address of its notice; null for none.</param>
/// <param name="EventType">of the ranking event that marks it; 0 for none.</param>
public sealed record DrawCategory(int Id, string Picture, string NoticeSetting = null, int EventType = 0)
{
    static readonly DrawCategory[] All =
    [
        new(DrawId.Items, "img_gacha_01", "pickItemNoticeUrl"), new(DrawId.Pets, "img_gacha_02", "pickPetNoticeUrl", EventType: 2),
        new(DrawId.Costumes, "img_gacha_05", "pickCostumeNoticeUrl", EventType: 1),
        new(DrawId.Weapons, "img_gacha_04", "pickGearNoticeUrl"), new(DrawId.Armor, "img_gacha_03"),
        new(DrawId.FreeItem, "img_gacha_01"), new(DrawId.FreePet, "img_gacha_02"),
    ];

    /// <returns>null for a number that has no draw.</returns>
    public static DrawCategory Of(int id) => Array.Find(All, category => category.Id == id);

    public bool IsFree => Id is DrawId.FreeItem or DrawId.FreePet;
    public bool HoldsPets => Id is DrawId.Pets or DrawId.FreePet;
    public Sprite Icon => Config.LoadBundleAsset<Sprite>("gui_shop", Picture);

    /// <summary>The free slots of the warehouse that its prizes go to.</summary>
    public int Room => HoldsPets
        ? Config.GameConfig.PickPetWarehouseSlotCount - Hero.PickPetWarehouseSlotList.Count
        : Config.GameConfig.PickWarehouseSlotCount - Hero.PickProductList.Count;

    public Cost Price(int count) => new(Money.Dia, (Id, Config.GameConfig) switch
    {
        (DrawId.Pets, var prices) => count == 1 ? prices.PickPet1xUnOwnDia : prices.PickPet10xUnOwnDia,
        (DrawId.Costumes, var prices) => count == 1 ? prices.PickCostume1xUnOwnDia : prices.PickCostume10xUnOwnDia,
        (DrawId.Weapons or DrawId.Armor, var prices) => count == 1 ? prices.PickGear1xUnOwnDia : prices.PickGear10xUnOwnDia,
        (_, var prices) => count == 1 ? prices.Pick1xUnOwnDia : prices.Pick10xUnOwnDia,
    });

    // --- The free ones ---

    public int SecondsToWait => Math.Max(0, HoldsPets
        ? Config.GameConfig.PickPetFreeInterval - Hero.CurrentFreePetPickDuration
        : Config.GameConfig.PickFreeInterval - Hero.CurrentFreeItemPickDuration);

    public int TicketId => HoldsPets ? Items.PetTicket : Items.GearTicket;
    public int Tickets => Hero.GetItemCount(TicketId);
    public int VideoId => HoldsPets ? VideoPlace.PetDraw : VideoPlace.ItemDraw;
    public int VideoDraws => HoldsPets ? Config.FreePetPickAdvertisementCount : Config.FreeItemPickAdvertisementCount;

    /// <summary>Null until one has been watched today.</summary>
    public AccountHeroAdvertisement Videos => Advertisement.ProgressOf(VideoId);

    public bool HasVideoDraw => VideoDraws < Videos?.RewardCount;
}
