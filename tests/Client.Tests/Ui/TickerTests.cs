using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What the server and its operator tell the player: the ticker, the notice page and banners.</summary>
public sealed class TickerTests : IDisposable
{
    const string Band = "SystemMessagePanel/SystemMessage";

    readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    static Rectangle[] Lines => [.. Hud($"{Band}/Mask").Children.Select(line => line.Rectangle)];
    static string[] Words => [.. Lines.Select(line => line.Object.Get<Text>().Content)];

    void Send(SEBServerEventBody body)
    {
        game.Realm.Players[0].Send(body);
        game.Settle();
    }

    [Fact]
    public void Messages_follow_each_other_and_cross_the_whole_band()
    {
        string wide = string.Concat(Enumerable.Repeat("wider than the band ", 6));
        Assert.False(IsShown(Band));
        Send(new SEBGameNoticeEventBody { gameNotices = ["<color=#FF0000>first</color>", "second", wide] });
        Assert.True(IsShown(Band));
        Assert.Equal(["<color=#FF0000>first</color>"], Words);

        game.Until(() => Lines.Length == 3);
        var lines = Lines;
        Assert.Equal(["second", wide], Words[1..]);
        for (int i = 0; i < 2; i++)
            Assert.InRange(lines[i + 1].AnchoredPosition.X - lines[i].AnchoredPosition.X - lines[i].Object.Get<Text>().PreferredWidth, 20, 22.1);

        float from = lines[2].AnchoredPosition.X, way = Hud($"{Band}/Mask").Rectangle.Width + lines[2].Width + from, start = Clock.Now;
        game.Until(() => !IsShown(Band));
        Assert.Equal(way / 100, Clock.Now - start, 0.1);
        Assert.Empty(Lines);

        Ui.EventSystemMessage("again");
        game.Frame(2);
        Assert.True(IsShown(Band));
    }

    [Theory]
    [InlineData(2, false, "Ann has obtained [Cancel].")]
    [InlineData(2, true, "Ann has obtained [Blessed Cancel].")]
    [InlineData(999, false, null)]
    public void A_system_message_is_put_together_from_its_pattern(int id, bool isBlessed, string expected)
    {
        Config.SystemMessageList.Clear();
        Config.Dic.Add("pattern", "{0} has obtained [{1}].{2}");
        Config.SystemMessageList.Add(new(new() { messageId = 2, descriptionKey = "pattern" }));
        var link = Blank.Of<PDChatItem>();
        (link.type, link.isBlessed) = (PDChatItem.kType_Gear, isBlessed);
        Send(new SEBSystemMessageEventBody
        {
            systemMessageId = id, systemMessageValues = [new(1, "Ann"), new(2, "A05_BTN_019"), new(7, "unknown")], chatItem = link,
        });
        Assert.Equal(expected, Words.SingleOrDefault());
    }

    [Fact]
    public void The_realm_tells_of_its_heroes_now_and_then()
    {
        HashSet<string> told = [];
        for (int i = 0; i < 6; i++)
        {
            game.Clock.Pass(181);
            game.Until(() => Words.Any(told.Add));
        }
        Assert.All(told, news => Assert.Contains(game.Realm.World.Residents, resident => news.Contains(resident.Hero.Self.name)));
        Assert.All(told, news => Assert.DoesNotContain("_NAME", news));
    }

    [Fact]
    public void The_notice_page_closes_by_its_button_and_by_the_back_key()
    {
        const string page = "PanelPopupNotice", address = "https://notices.example/";
        Config.SystemSettingList["noticeListUrl"] = address;
        Ui.OpenNoticePopup();
        game.Frame(3);
        Assert.Equal(address, SceneObject.Any<WebPageView>().Url);
        Press($"{page}/PopupBackground/ButtonClose");
        Assert.False(IsShown(page));

        Ui.OpenNoticePopup();
        game.Frame(3);
        Assert.True(IsShown(page));
        game.PressBack();
        Assert.False(IsShown(page));
    }

    [Fact]
    public void A_banner_shows_only_so_often_and_not_after_the_player_has_had_enough()
    {
        Config.BannersList = [Banner("twice-a-day", 9, 2), Banner("once", 1, 9), Banner("unwanted", 9, 9)];
        Assert.Equal([2, 1, 0], ShowAndClose());
        Assert.Equal([0], ShowAndClose());
        Assert.Empty(ShowAndClose());

        static Banners Banner(string id, int inAll, int aDay) => new(id, "", "", 0, inAll, aDay, "memory://nowhere/banner.png");

        static int[] ShowAndClose()
        {
            EntryBanners.OpenBannerPopup();
            string[] names =
                [.. Ui.MainCanvas.Children.Select(child => child.Name).Where(name => name.StartsWith("PanelPopupBanner", StringComparison.Ordinal))];
            if (names.Contains("PanelPopupBanner2")) Press("PanelPopupBanner2/Toggle");
            foreach (string name in names) Press($"{name}/ButtonClose");
            return [.. names.Select(name => name[^1] - '0')];
        }
    }
}
