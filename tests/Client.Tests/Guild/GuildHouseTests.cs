using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.Hub;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class GuildHouseTests
{
    const string Water = "Section1/ImageWaterDonationBg", Gold = "Section1/ImageGoldDonationBg", Buffs = "Section1/Viewport/Content";

    static void Type(string panel, string keys)
    {
        Push($"{panel}/ButtonQuantity");
        foreach (char key in keys) Press($"PopupCalculator/PopupBackground/NumberList/Button{key}");
        Press("PopupCalculator/PopupBackground/NumberList/ButtonOk");
    }

    [Fact]
    public void A_member_donates_within_his_means_and_the_days_limit_and_spends_the_points()
    {
        using var game = Veteran((_, hero) => new Bag(hero).Put(Items.WaterOfLife, 2));
        game.ApplyTo(Open);
        game.Visit(PopupGuildControl.House);
        Assert.Equal(Say("A27_TXT_218"), game.Click($"{Water}/ButtonDonation"));
        string plus = $"{Water}/ButtonQuantity/ButtonPlus";
        Assert.Equal(Say("A27_TXT_217", 2, 20), game.Click(plus, plus, plus, $"{Water}/ButtonDonation"));
        game.Do(() => Type(Gold, "1234567899"));
        Assert.Equal("0", Read($"{Gold}/ButtonQuantity/TextValue"));
        long gold = Own.Gold;
        Assert.Equal(Say("A27_TXT_217", 10, 150), game.Do(() => Type(Gold, "99"), () => Push($"{Gold}/ButtonDonation")));
        Assert.Equal((gold - 100_000, $"{game.Record.Gold:#,##0}"), (Own.Gold, Read("ImageGoldBg/TextValue")));
        foreach (int count in (int[])[1, 0, -1]) Assert.Equal(Say("A22_TXT_039"), game.Ask(() => Requests.SendGuildDonationUnOwnGold(count)));

        game.Visit(PopupGuildControl.House, tab: 1);
        float hp = Own.TotalMaxHp;
        game.Click($"{Buffs}/1/ButtonReceive", $"{Buffs}/4/ButtonReceive");
        Assert.Equal(130, Own.Guild.GuildPoint);
        Assert.Equal(hp * 1.02, Own.TotalMaxHp, tolerance: 2);
        Assert.Equal(Say("A27_TXT_155"), game.Click("Section0/ButtonUpgrade"));

        game.Visit(PopupGuildControl.Shop);
        string Exchange(int product) => $"Display/Viewport/Content/{game.NumberOf(product)}/ButtonExchange";
        game.Click(Exchange(1), Exchange(2), Exchange(1));
        Assert.Equal([Say("A27_TXT_163", 2, 5), Say("A27_TXT_163", 1, 5)], Column("TextCount").Take(2));
        Assert.Equal(Say("A27_TXT_164"), game.Click(Exchange(3)));

        game.Restart();
        Assert.Equal((50, true), (Own.Guild.GuildPoint, Own.TotalMaxHp > hp));
        game.AssertEquallyStrong();
        game.Skip(days: 1);
        game.Visit(PopupGuildControl.House);
        Assert.Equal(hp, HeroValues.MaxHp(game.Realm.Data, game.Saved));
        Assert.Equal(Say("A27_TXT_217", 1, 15), game.Click($"{Gold}/ButtonQuantity/ButtonPlus", $"{Gold}/ButtonDonation"));
    }

    [Fact]
    public void What_he_chooses_while_an_answer_is_under_way_stays_chosen_and_is_no_part_of_the_last_donation()
    {
        using var game = Veteran((_, hero) => new Bag(hero).Put(Items.WaterOfLife, 2));
        game.ApplyTo(Open);
        game.Visit(PopupGuildControl.House);
        long gold = Own.Gold;
        string plus = $"{Gold}/ButtonQuantity/ButtonPlus", donate = $"{Gold}/ButtonDonation";
        game.Click(plus, plus, donate, plus, donate, $"{Water}/ButtonQuantity/ButtonPlus");
        game.Seconds(12); // the hub asks for the stock
        Assert.Equal(("1", "1", gold - 20_000), (Read($"{Gold}/ButtonQuantity/TextValue"), Read($"{Water}/ButtonQuantity/TextValue"), Own.Gold));
    }

    [Fact]
    public void Who_takes_several_things_in_a_row_hears_that_his_points_did_not_last()
    {
        using var game = Veteran();
        game.ApplyTo(Open);
        game.Change(hero => hero.Of<TokenPoints>().Guild = 30);
        game.Visit(PopupGuildControl.House, tab: 1);
        Assert.Equal((Say("A27_TXT_154"), 10), (game.Click($"{Buffs}/1/ButtonReceive", $"{Buffs}/2/ButtonReceive"), Own.Guild.GuildPoint));

        game.Change(hero => hero.Of<TokenPoints>().Guild = 50);
        game.Visit(PopupGuildControl.Shop);
        string Exchange(int product) => $"Display/Viewport/Content/{game.NumberOf(product)}/ButtonExchange";
        Assert.Equal(Say("A27_TXT_164"), game.Click(Exchange(2), Exchange(1)));
    }

    /// <summary>Whoever is let in by others isn't told whether he brings points along.</summary>
    [Theory, InlineData(500, 1), InlineData(0, 0)]
    public void The_server_decides_what_points_buy_that_the_game_does_not_know(int points, int bought)
    {
        using var game = Veteran();
        game.Realm.Accept(game.Realm.Register.Named(Open), game.Saved);
        game.Saved.Of<TokenPoints>().Guild = points;
        game.Until(() => Own.Guild != null);
        game.Visit(PopupGuildControl.Shop);
        Assert.Equal(bought == 0, game.Click($"Display/Viewport/Content/{game.NumberOf(1)}/ButtonExchange") == Say("A27_TXT_164"));
        Assert.Equal((Say("A27_TXT_163", bought, 5), game.Saved.Of<TokenPoints>().Guild), (Column("TextCount")[0], Own.Guild.GuildPoint));
    }

    [Fact]
    public void A_medal_tells_what_it_gives_only_once_the_points_are_known()
    {
        int medal = 0;
        using var game = Veteran((realm, hero) =>
        {
            medal = realm.Data.Tables.items.First(item => item.itemType == ItemKind.GuildPoint).itemId;
            new Bag(hero).Put(medal, 2);
        });
        game.Realm.Accept(game.Realm.Register.Named(Open), game.Saved);
        game.Saved.Of<TokenPoints>().Guild = 500;
        game.Until(() => Own.Guild != null);
        string Use() => game.Ask(() => Ui.ItemHandling.OnUseHeroItem(Own.InventoryList.Find(slot => slot.SlotItemId == medal).SlotNo, 1, false));
        Assert.Equal([Say("A02_TXT_907", 550), Say("A02_TXT_127", 50)], [Use(), Use()]);
    }

    [Fact]
    public void A_buff_that_is_bought_twice_works_twice_as_long()
    {
        using var game = Veteran();
        game.ApplyTo(Open);
        game.Change(hero => hero.Of<TokenPoints>().Guild = 100);
        game.Visit(PopupGuildControl.House, tab: 1);
        for (int i = 0; i < 2; i++) game.Click($"{Buffs}/1/ButtonReceive");
        Assert.Equal(2 * Config.GuildBuffList.Find(1).GuildBuffLevel.Duration, game.Realm.SecondsUntil(game.Saved.Of<GuildLife>().Buffs[1].EndsAt), tolerance: 5);
    }

    [Theory, InlineData(PopupGuildControl.House), InlineData(PopupGuildControl.Management)]
    public void A_friends_donation_shows_in_the_open_window(int page)
    {
        using var game = Veteran();
        game.ApplyTo(Open);
        game.Visit(page);
        game.Record.Gold = 7_654_321;
        game.Until(() => Read("ImageGoldBg/TextValue") == "7,654,321", 12);
    }

    [Fact]
    public void Whoever_comes_back_from_donating_sees_the_new_stock_beside_the_buffs()
    {
        using var game = Veteran();
        game.ApplyTo(Open);
        game.Visit(PopupGuildControl.House, tab: 1);
        string before = Read("ImageGoldBg/TextValue");
        game.Do(() => Press($"{Root}/PopupBackground/GuildHouseManagement/Toggles/Toggle0"));
        game.Click($"{Gold}/ButtonQuantity/ButtonPlus", $"{Gold}/ButtonDonation");
        game.Do(() => Press($"{Root}/PopupBackground/GuildHouseManagement/Toggles/Toggle1"));
        Assert.NotEqual(before, $"{game.Record.Gold:#,##0}");
        Assert.Equal($"{game.Record.Gold:#,##0}", Read("ImageGoldBg/TextValue"));
    }

    [Fact]
    public void What_a_server_does_not_list_has_no_count_and_what_it_lists_twice_the_later()
    {
        using var game = new PlayedGame();
        foreach (var product in Config.GuildProductList) product.BuyCount = 5;
        foreach (var entry in Config.GuildDonationEntryList) entry.DonationCount = 3;
        foreach (var buff in Config.GuildBuffList) buff.Level = 7;
        int bought = Config.GuildProductList[0].ProductId;
        Requests.ResponseGuildProductList(new() { guildProductCounts = [new() { productId = bought, count = 4 }, new() { productId = bought, count = 1 }] });
        Requests.ResponseGuildDonationInfo(new() { guildDonationCounts = [] });
        Requests.ResponseGuildOwnBuffInfo(new() { guildOwnBuffs = [] });
        Assert.All(Config.GuildProductList, product => Assert.Equal(product.ProductId == bought ? 1 : 0, product.BuyCount));
        Assert.All(Config.GuildDonationEntryList, entry => Assert.Equal(0, entry.DonationCount));
        Assert.All(Config.GuildBuffList, buff => Assert.Equal(0, buff.Level));
    }

    [Fact]
    public void The_hall_leads_the_other_buffs_and_waits_for_them()
    {
        using var game = Veteran();
        game.Found("Owls");
        game.Visit(PopupGuildControl.House, tab: 1);
        string Raise(int buff) => game.Click($"{Buffs}/{buff}", "Section0/ButtonUpgrade", $"{Buffs}/2");
        Assert.Equal([Say("A27_TXT_158"), Say("A27_TXT_156")], [Raise(1), Raise(4)]);

        (game.Record.Gold, game.Record.Water) = (5_000_000, 500);
        game.Visit(PopupGuildControl.House, tab: 1);
        Assert.Equal([null, Say("A27_TXT_158"), null, Say("A27_TXT_158")], [Raise(4), Raise(4), Raise(1), Raise(1)]);
        game.Ask(() => Requests.SendGuildOwnBuffLevelUp(4), () => Requests.SendGuildOwnBuffLevelUp(1), () => Requests.SendGuildOwnBuffLevelUp(9));
        Assert.Equal([2, 1, 1, 2], Config.GuildBuffList.OrderBy(buff => buff.BuffId).Select(buff => buff.Level));
        Assert.Equal((2, 4_600_000, 420), (game.Record.Level, Own.Guild.Gold, game.Record.Water));
    }
}
