using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Windows differ in what their pictures tell of the same things.</summary>
public sealed class PictureTests
{
    const int Berserker = 12, RoyalPotion = Items.SmallPotion + 4;
    const string Letter = "PanelPopupPost/PopupBackground/";

    static PDAccountHeroGearEx Boots(Realm realm, bool isKnown = true)
    {
        var boots = NewGear.Make(realm.Data, Gears.Id(GearKind.Boots, 1, 2), grade: 2, new(1));
        (boots.enchantLevel, boots.identified) = (4, isKnown);
        return boots;
    }

    /// <summary>Enchanted boots, unidentified ones, a potion beyond his level, and gems for advanced heroes.</summary>
    static void Stock(Realm realm, Hero hero)
    {
        hero.Bag.Clear();
        hero.Gears.RemoveAll(gear => gear.equippedGearSlotId == 0);
        var bag = new Bag(hero);
        bag.Put(Boots(realm));
        bag.Put(Boots(realm, isKnown: false));
        bag.Put(RoyalPotion, 5, owned: false);
        bag.Put(Items.UltimateGemPiece + 1, 5, owned: false);
    }

    static string Marks(ThingCell cell)
    {
        string Written(string name) => cell.Object.GetInChildren<Text>().Where(text => text.Name == name).Select(text => text.Content).SingleOrDefault();
        string[] marks =
        [
            cell.Need<Image>("ImageFrame").Sprite.Name, Written("TextCount"), Written("TextValue"), cell.Need("ImageItemLock").Active ? "lock" : "",
        ];
        return string.Join(' ', marks.Where(mark => !string.IsNullOrEmpty(mark)));
    }

    static string[] InBag(string grid) => [.. Enumerable.Range(0, 4).Select(slotNo => Marks(Hud(grid).Get<BagGrid>().CellOf(slotNo)))];

    [Fact]
    public void Each_window_leaves_out_its_own_marks()
    {
        using var game = Veteran(Stock);
        Ui.OpenInventoryPopup();
        game.Frame(5);
        Assert.Equal(["grd_02 T2 +4", "grd_01", "grd_05 5 lock", "grd_04 5 lock"], InBag("PanelPopupCharacter/PopupBackground/Display1/ImageInventory"));

        Ui.OpenChatPopup();
        game.Frame();
        Press("PanelPopupChat/PopupBackground/ImageIconBack/ButtonInventory");
        Press("PanelPopupChat/DisplayInventory/Toggles/Toggle1");
        game.Frame(5);
        var toLink = Hud("PanelPopupChat/DisplayInventory/Inventory").GetInChildren<ThingCell>();
        Assert.Equal(["grd_02", "grd_01", "grd_01 5", "grd_01 5"], toLink.Take(4).Select(Marks));

        const string Market = "PanelPopupExchangeShop/PopupBackground/";
        game.Ask(Ui.OpenExchangeShopPopup, () => Press(Market + "Toggles/Toggle1"));
        Assert.Equal(["grd_02 T2", "grd_01", "grd_05 5", "grd_04 5"], InBag(Market + "Displays/Display1/Inventory"));
        game.Ask(() => Requests.SendAddMarketProduct(new(Own.InventoryList[0]) { Quantity = 1, Price = 5_000, Wealth = WealthType.Gold }));
        Assert.Equal("grd_02 T2", Marks(Hud(Market + "Displays/Display1/SellBoard/SellingProduct0/Product/ImageItemBg").Get<ThingCell>()));

        game.Saved.Of<Mailbox>().Letters.Clear();
        Mail.Post(game.Realm, game.Saved, new("MAIL_NAME_SMITH", "MAIL_DESC_SMITH") { Values = ["you"], Gears = [Boots(game.Realm)] });
        Ui.OpenPostPopup();
        game.Settle();
        game.Ask(() => Press(Letter + "Display0/ImageView/Viewport/Content/Mail0/ImagePost"));
        Assert.Equal("grd_02 T2", Marks(Hud(Letter + "Display2/List").GetInChildren<ThingCell>().First()));
    }

    [Fact]
    public void Things_to_trade_bear_neither_tier_nor_grade()
    {
        const string Deal = "PanelPopupDeal/";
        using var mirabel = Veteran(Stock);
        using var bruno = mirabel.Join("Bruno");
        mirabel.Ask(() => Ui.InquiryCharacter(bruno.Saved.Id));
        mirabel.Ask(() => Press("PanelPopupDetail/PopupBackground/Section2/ButtonExchange"));
        bruno.Ask(() => Press(Deal + "PopupDealRequested/PopupBackground/ButtonOk"));
        mirabel.Ask();
        Assert.Equal(["grd_02 +4", "grd_01", "grd_01 5 lock", "grd_01 5"], InBag(Deal + "PopupDealInventory/PopupBackground/ImageRight/ImageInventory"));
    }

    [Fact]
    public void Where_gems_are_extracted_unidentified_gear_has_its_tier()
    {
        using var game = Veteran((realm, hero) =>
        {
            hero.Self.heroId = Berserker;
            Stock(realm, hero);
        });
        Ui.ShortCutUltimateRefinery(31, "");
        game.Frame(5);
        Assert.Equal("grd_01 T2", InBag(Forge.OnTab("ImageInventory"))[1]);
    }
}
