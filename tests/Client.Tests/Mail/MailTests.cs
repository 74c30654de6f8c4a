using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class MailTests
{
    const string Board = "PanelPopupPost/PopupBackground", Letters = Board + "/Display0/ImageView/Viewport/Content";
    const string Question = "PanelPopupPost/Popup/PopupMessage/PopupBackground";

    static bool IsMarked => Hud("PanelMenuRight/ImageSubMenu/ButtonMenuPost/ContentsNoticeMark").Active;

    static void Open(PlayedGame game)
    {
        Ui.OpenPostPopup();
        game.Settle();
    }

    static void Do(PlayedGame game, string path)
    {
        game.Ask(() => Press(path));
        game.Frame(20);
    }

    [Fact]
    public void A_new_hero_reads_receives_and_deletes_his_letters_and_gets_their_goods_once()
    {
        using var game = new PlayedGame();
        game.Until(() => IsMarked);
        var (gold, gears) = (Own.OwnGold, game.Saved.Gears.Count);
        Open(game);
        Do(game, $"{Letters}/Mail0/ImagePost");
        Assert.Equal("Welcome, Mirabel!", TextOf($"{Board}/Display1/TextTitle/Text1"));
        game.Ask(() =>
        {
            Press($"{Board}/Button");
            Press($"{Board}/Button"); // a double click
        });
        game.Frame(20);
        Assert.Equal((1, gold + 2_000), (game.Sent.Count(command => command == ClientCommandName.kCommand_MailReceive), Own.OwnGold));

        // The question is about the letter that was received, whichever is read by now.
        Do(game, $"{Letters}/Mail1/ImagePost");
        Do(game, $"{Question}/Buttons/Button0");
        var left = Assert.Single(game.Saved.Of<Mailbox>().Letters);
        Assert.Equal("MAIL_NAME_SMITH", left.TitleKey);

        game.Restart();
        Assert.False(IsMarked);
        game.Ask(() => Requests.SendReceiveMail([$"{left.Id}", $"{left.Id}"]), () => Requests.SendReceiveMail([$"{left.Id}"]));
        Assert.Equal((gears + 1, 20), (game.Saved.Gears.Count, Own.MagicPowder));

        Open(game);
        Do(game, $"{Letters}/Mail0/ImagePost");
        game.Ask(Ui.MailPopup.DeleteAccept);
        Assert.Empty(game.Saved.Of<Mailbox>().Letters);
    }

    [Fact]
    public void A_letter_that_is_on_its_way_is_not_asked_for_again_whether_it_is_read_or_ticked()
    {
        using var game = new PlayedGame();
        Open(game);
        for (int row = 0; row < 2; row++)
        {
            Do(game, $"{Letters}/Mail{row}/ImagePost");
            Action[] ways = [() => Press($"{Board}/Button"), () => Press($"{Board}/Buttons/Button0")];
            game.Ask([() => Switch($"{Board}/Display0/Title/Image", isOn: true), .. row == 0 ? ways : ways.Reverse()]);
            Assert.Equal(row + 1, game.Sent.Count(command => command == ClientCommandName.kCommand_MailReceive));
        }
        Assert.All(game.Saved.Of<Mailbox>().Letters, letter => Assert.True(letter.IsReceived));
    }

    [Fact]
    public void Letters_that_stay_keep_their_ticks_and_one_that_comes_meanwhile_lights_the_mark()
    {
        using var game = new PlayedGame();
        game.Until(() => IsMarked);
        Open(game);
        foreach (int row in (int[])[0, 1]) Do(game, $"{Letters}/Mail{row}/ImagePost");
        game.Ask(() => Press($"{Board}/Display0/Title/Image"), () => Press($"{Board}/Buttons/Button0"));
        Press($"{Letters}/Mail0/Toggle");
        game.Ask(() => Press($"{Board}/Buttons/Button1"), () => Press($"{Letters}/Mail1/Toggle"));
        game.Frame(5);
        Assert.True(IsOn($"{Letters}/Mail0/Toggle"));

        Mail.Post(game.Realm, game.Saved, new("MAIL_NAME_SMITH", "MAIL_DESC_SMITH") { Values = ["you"], BoundGold = 5 });
        game.Settle();
        game.PressBack();
        Assert.Equal((null, true), (Ui.MailPopup, IsMarked));
    }

    [Fact]
    public void When_another_letter_is_chosen_the_last_one_leaves_the_paper_and_its_row_says_that_it_was_read()
    {
        using var game = new PlayedGame();
        game.Until(() => IsMarked);
        Open(game);
        bool[] Read() => [.. Enumerable.Range(0, 2).Select(row => IsShown($"{Letters}/Mail{row}/ImageRead"))];
        Do(game, $"{Letters}/Mail0/ImagePost");
        Assert.Equal([false, false], Read());
        Press($"{Letters}/Mail1/ImagePost");
        Assert.Equal("", TextOf($"{Board}/Display1/TextTitle/Text1"));
        game.Ask();
        game.Frame(20);
        Assert.Equal(("Mind your fingers", true, false), (TextOf($"{Board}/Display1/TextTitle/Text1"), Read()[0], Read()[1]));
    }

    [Fact]
    public void A_full_bag_receives_only_money_and_deleting_what_is_not_received_asks_first()
    {
        using var game = new PlayedGame((_, hero) => FillBag(hero));
        long gold = Own.OwnGold;
        Open(game);
        Assert.Equal(Say("A11_TXT_012"), game.Ask(() => Press($"{Board}/Buttons/Button0")));
        Press($"{Board}/Display0/Title/Image");
        Assert.Equal(Say("A11_TXT_009"), game.Ask(() => Press($"{Board}/Buttons/Button0")));
        Assert.Equal(Say("A11_TXT_009"), game.Ask(() => Ui.MailPopup.GetReceivingMailInfo(0)));
        Assert.Equal(gold, Own.OwnGold);

        Mail.Post(game.Realm, game.Saved, new("MAIL_NAME_SMITH", "MAIL_DESC_SMITH") { Values = ["you"], BoundGold = 5 });
        Assert.Equal(Say("A11_TXT_009"), game.Ask(() => Requests.SendReceiveMail([.. game.Saved.Of<Mailbox>().Letters.Select(letter => $"{letter.Id}")])));
        Assert.Equal((gold + 5, 1), (Own.OwnGold, game.Saved.Of<Mailbox>().Letters.RemoveAll(letter => letter.IsReceived)));

        Press($"{Letters}/Mail0/Toggle");
        Press($"{Letters}/Mail1/Toggle");
        Assert.True(IsOn($"{Board}/Display0/Title/Image"));
        Do(game, $"{Board}/Buttons/Button1");
        Assert.Equal(2, game.Saved.Of<Mailbox>().Letters.Count);
        Do(game, $"{Question}/Buttons/Button0");
        Assert.Equal(0, Hud(Letters).ChildCount);
    }

    [Fact]
    public void Who_takes_all_his_letters_keeps_the_room_for_his_story_until_he_insists()
    {
        using var game = new PlayedGame((realm, hero) =>
        {
            FillBag(hero);
            hero.Bag.RemoveRange(0, MainQuests.RoomForSupplies(hero) + 1);
            foreach (int item in (int[])[Items.Seed, Items.Crystal]) Mail.Post(realm, hero, new("MAIL_NAME_SMITH", "MAIL_DESC_SMITH") { Items = [new(item, 1)] });
        });
        int kept = MainQuests.RoomForSupplies(game.Saved);
        string[] letters = [.. game.Saved.Of<Mailbox>().Letters.Select(letter => $"{letter.Id}")];
        game.Ask(() => Requests.SendReceiveMail(letters));
        Assert.Equal(kept, new Bag(game.Saved).FreeSlots);
        game.Ask(() => Requests.SendReceiveMail([letters.Single(id => game.Saved.Of<Mailbox>().Letters.Exists(letter => $"{letter.Id}" == id && !letter.IsReceived))]));
        Assert.Equal(kept - 1, new Bag(game.Saved).FreeSlots);
    }

    [Fact]
    public void A_letter_lights_the_mark_is_split_after_five_attachments_and_expires()
    {
        using var game = new PlayedGame();
        game.Until(() => IsMarked);
        game.Saved.Of<Mailbox>().Letters.Clear();
        Ui.MenuMarks.TurnPostButton(false);
        Mail.Post(game.Realm, game.Saved, new("MAIL_NAME_SMITH", "MAIL_DESC_SMITH")
        {
            Values = ["you"], BoundGold = 5, Items = [.. Enumerable.Repeat(new Stack(Items.Moonstone, 1), 7)],
        });
        game.Until(() => IsMarked);
        Assert.Equal([(5, 5), (2, 0)], game.Saved.Of<Mailbox>().Letters.Select(letter => (letter.Items.Length, letter.BoundGold)));

        game.Skip(days: 31);
        game.Ask(Requests.SendMailList);
        Assert.False(IsMarked);
    }

    [Theory]
    [InlineData(1, "{0} {1}", 1, "{0} {1}")]
    [InlineData(1, "<{0}>", 1, "<A04_BTN_016>")]
    [InlineData(1, "<{0}>", 3, "<OK>")]
    [InlineData(2, "MAIL_NAME_WELCOME", 2, "Welcome, OK!")]
    [InlineData(2, "MAIL_NAME_WELCOME", 3, "Welcome, !")]
    [InlineData(0, "anything", 1, "")]
    public void A_title_is_made_of_its_arguments_or_shown_as_it_came(int type, string title, int argumentType, string shown)
    {
        using var game = new PlayedGame();
        PDMailTextArgument[] arguments = [new() { valueType = argumentType, value = "A04_BTN_016" }];
        Assert.Equal(shown, new PostMail(new() { titleType = type, title = title, titleTextArgs = arguments, senderName = "A04_BTN_016" }, []).Title);
    }
}
