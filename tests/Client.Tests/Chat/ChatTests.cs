using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class ChatTests
{
    const string Window = "PanelPopupChat", Board = Window + "/PopupBackground", List = Board + "/DisplayChat/Viewport/Content", Box = "PanelChat/Image";

    static InputField Input => Hud($"{Board}/InputChat").Get<InputField>();

    static string[] Rows(string display) => [.. Hud(display).Children.Select(row => string.Concat(row.GetInChildren<Text>().Select(unit => unit.Content)))];

    static void Open(PlayedGame game)
    {
        game.TakeTurn();
        Ui.OpenChatPopup();
        game.Frame();
    }

    static void Choose(ChatType channel)
    {
        Press($"{Board}/ButtonChatTarget");
        Press($"{Board}/DropDown/Items/Item{(int)channel}");
    }

    static void Send(PlayedGame game, string message)
    {
        game.TakeTurn();
        Input.Content += message;
        Press($"{Board}/ButtonSending");
        game.Seconds(1.2f);
    }

    static void WhisperTo(string name)
    {
        Ui.GoWhisper(name);
        Press($"{Window}/Popup/PopupWhisper/PopupBackground/ButtonApply");
    }

    static bool Shows(PlayedGame game, string words)
    {
        game.TakeTurn();
        return Rows(List).Any(row => row.Contains(words));
    }

    [Fact]
    public void A_system_message_with_too_few_values_leaves_their_places_empty()
    {
        using var game = new PlayedGame();
        Open(game);
        Requests.EventSystemMessage(new Protocol.SEBSystemMessageEventBody
        {
            systemMessageId = Guidance.Enchanted, systemMessageValues = [new() { type = 1, value = "Rowan" }],
        });
        Requests.EventSystemMessage("{0} has beaten {1}.", "Bruno");
        game.Frame();
        Assert.Contains(Rows(List), row => row.Contains("Rowan"));
        Assert.Contains(Rows(List), row => row.Contains("Bruno has beaten"));
    }

    [Fact]
    public void Gear_to_link_is_compared_only_with_what_he_wears_in_its_place()
    {
        using var game = Veteran((realm, hero) =>
        {
            hero.Bag.Clear();
            new Bag(hero).Put(NewGear.Make(realm.Data, Gears.Id(GearKind.Sword, 1, tier: 1), grade: 1, new(1)));
        });
        Assert.True(IsWorse());
        Own.EquippedHeroGearList.RemoveAll(worn => worn.SlotId == ((HeroGear)Own.InventoryList[0].SlotItem).EquippedSlotId);
        Ui.OnCloseChatPopup();
        Assert.False(IsWorse());

        bool IsWorse()
        {
            Open(game);
            Press($"{Board}/ImageIconBack/ButtonInventory");
            Press($"{Window}/DisplayInventory/Toggles/Toggle1");
            game.Frame(5);
            var marks = Hud($"{Window}/DisplayInventory/Inventory").GetInChildren<ThingCell>()[0].Object.Need("UpDown");
            Assert.False(marks.Need("ImageUp").Active);
            return marks.Need("ImageDown").Active;
        }
    }

    [Fact]
    public void Each_channel_reaches_those_who_belong_to_it_and_nobody_who_has_blocked_the_speaker()
    {
        using var mirabel = Veteran();
        using var bruno = mirabel.Join("Bruno");
        Open(bruno);
        Open(mirabel);
        Check("strangers", [ChatType.World, ChatType.Surroundings, ChatType.Language]);

        mirabel.Saved.Guild = bruno.Saved.Guild = new(Guid.NewGuid(), "Owls");
        var (one, other) = (mirabel.Realm.World.Find(mirabel.Saved.Id), mirabel.Realm.World.Find(bruno.Saved.Id));
        one.Party = other.Party = new(1, mirabel.Realm.World) { Members = { one, other } };
        other.Player.Account.LanguageId = Language.Korean;
        Check("companions", [ChatType.World, ChatType.Surroundings, ChatType.Guild, ChatType.Party]);
        one.Party = other.Party = null;

        bruno.Ask(() => Requests.SendFriendAdd(mirabel.Saved.Id, FriendKind.Blocked, "Mirabel"));
        Check("blocked", []);

        void Check(string round, ChatType[] heard)
        {
            foreach (var channel in new[] { ChatType.World, ChatType.Guild, ChatType.Party, ChatType.Surroundings, ChatType.Language })
            {
                mirabel.TakeTurn();
                Choose(channel);
                Send(mirabel, $"{round} {channel}");
                Assert.Equal((channel, true, heard.Contains(channel)), (channel, Shows(mirabel, $"{round} {channel}"), Shows(bruno, $"{round} {channel}")));
            }
        }
    }

    [Fact]
    public void A_whisper_carries_a_link_that_the_other_opens_and_an_absent_hero_is_reported()
    {
        using var mirabel = Veteran();
        using var bruno = mirabel.Join("Bruno");
        Open(bruno);
        mirabel.TakeTurn();
        WhisperTo("bruno");
        Press($"{Board}/ImageIconBack/ButtonInventory");
        Press($"{Window}/DisplayInventory/Equipped/ScrollView/Viewport/Content/Page0/ChatInvenItem0");
        string gear = Own.EquippedHeroGearList[0].HeroGear.Gear.Name;
        Send(mirabel, "for you");
        Assert.True(Shows(mirabel, "To Bruno:"));

        Assert.True(Shows(bruno, "From Mirabel:"));
        bruno.Ask(Hud(List).Children[^1].Need<Button>("ItemMsg").Press);
        Assert.Contains(InfoCard.Over(Hud(Window)).Object.GetInChildren<Text>(), text => text.Content.Contains(gear));

        mirabel.TakeTurn();
        WhisperTo("Nobody");
        Send(mirabel, "hello?");
        Assert.Equal(Say("A04_TXT_007"), mirabel.Started.Question);
        Assert.Equal("hello?", Input.Content); // nobody has heard it
    }

    [Fact]
    public void What_a_player_writes_at_once_is_the_beginning_of_his_whisper_and_not_of_the_name()
    {
        using var game = Veteran();
        Ui.GoWhisper("WilhelminaVanderMoon");
        game.Frame(2);
        game.App.Input.Add(new(InputKind.Text, Text: "hello"));
        game.App.Input.Add(new(InputKind.KeyDown, Key: Key.Enter));
        game.Frame(2);
        game.App.Input.Add(new(InputKind.Text, Text: " there"));
        game.Frame(2);
        Assert.Equal(("WilhelminaVanderMoon", "hello there"), (TextOf($"{Board}/ButtonChatTarget/Text"), Input.Content));
    }

    [Fact]
    public void Whoever_chooses_to_whisper_can_write_the_name_at_once()
    {
        using var game = Veteran();
        Open(game);
        Choose(ChatType.Whisper);
        game.App.Input.Add(new(InputKind.Text, Text: "Bruno"));
        game.Frame(2);
        Press($"{Window}/Popup/PopupWhisper/PopupBackground/ButtonApply");
        Assert.Equal("Bruno", TextOf($"{Board}/ButtonChatTarget/Text"));
    }

    [Fact]
    public void A_link_stands_in_one_row()
    {
        using var game = new PlayedGame();
        Open(game);
        string capsule = ChatText.EncapsulateItemName(new HeroItem { ItemId = Items.SmallPotion }).Trim(), label = ChatText.WithoutColors(capsule);
        for (int before = 20; before < 70; before += 5)
        {
            string words = new('w', before);
            Requests.EventChat(new()
            {
                ChatType = ChatType.Surroundings, SenderNicName = "Ann", Message = words + capsule,
                ChatItemList = [new() { type = PDChatItem.kType_Item, itemId = Items.SmallPotion, position = before }],
            });
            Assert.Contains(label, Hud(List).Children[^1].GetInChildren<Text>().Select(text => text.Content));
        }
    }

    [Fact]
    public void Residents_answer_whispers_and_their_links_can_be_opened()
    {
        using var game = Veteran();
        WhisperTo("Larkspur");
        Send(game, "hello");
        game.Until(() => Shows(game, "From Larkspur:"));
        Ui.OnCloseChatPopup();

        game.Until(() => Hud(Box).GetInChildren<Button>().Exists(link => link.Name == "ItemMsg"), seconds: 100);
        game.Ask(Hud(Box).GetInChildren<Button>().Find(link => link.Name == "ItemMsg").Press);
        Assert.True(InfoCard.Over(Ui.TopCanvas).IsOpen);
    }

    [Fact]
    public void Nobody_of_the_realm_says_what_was_said_within_the_hour_also_if_the_realm_was_closed_meanwhile()
    {
        var (clock, folder) = (new FrameClock(), Directory.CreateTempSubdirectory());
        List<string> said = [];
        foreach (string player in (string[])["Mirabel", "Bruno"])
        {
            using var realm = new Realm(new() { Time = clock, Warn = Assert.Fail, SaveFile = Path.Combine(folder.FullName, "realm.json") });
            using var visitor = new Visitor(realm);
            visitor.Play(player);
            visitor.Send<HeroLoginResponseBody>(new HeroLoginCommandBody());
            for (int seconds = 0; seconds < 1800; seconds += 5)
            {
                clock.Pass(5);
                visitor.Frame();
            }
            said.AddRange(visitor.Heard<SEBChatEventBody>().Where(line => line.chatType == (byte)ChatType.World).Select(line => line.message));
        }
        folder.Delete(recursive: true);
        Assert.InRange(said.Count, 50, 120);
        Assert.Distinct(said);
    }

    [Fact]
    public void Hostile_lines_are_shown_as_they_were_written_or_not_at_all()
    {
        using var game = Veteran();
        Open(game);
        foreach (string line in new[] { "<color=#FF0000FF>red", "<color=#FFFFFFFF>[fake]</color>", "{0} {1} }{", "مرحبا بالعالم", "@A04_TXT_007" })
        {
            game.Ask(() => Requests.SendChat(ChatType.Surroundings, line, []));
            game.Settle();
            Assert.Equal($"Mirabel:{line}", Rows(List)[^1]);
            Assert.All(Hud(List).GetInChildren<Text>(), text => Assert.False(text.HasTags));
        }
        int shown = Rows(List).Length;
        foreach (string line in new[] { new string('x', 10_000), "a\nb", "\ud83d", "" }) Requests.SendChat(ChatType.World, line, []);
        Requests.SendChat(ChatType.Notice, "the realm closes", []);
        Requests.SendChat(ChatType.World, "not mine", [new() { type = PDChatItem.kType_Gear, accountHeroGearId = Guid.NewGuid() }]);
        game.Settle();
        Assert.Equal(shown, Rows(List).Length);
    }

    [Fact]
    public void Level_length_ban_words_and_the_delay_hold_a_message_back_or_mask_it()
    {
        using var game = new PlayedGame((_, hero) => hero.Self.level = 9);
        Open(game);
        Send(game, "too early");
        Assert.Equal("World chat opens at level 10.", TextOf($"{Window}/Popup/PopupLimit/PopupBackground/Display/Text"));
        Press($"{Window}/Popup/PopupLimit/PopupBackground/ButtonApply");
        Assert.Equal("", Input.Content);

        Choose(ChatType.Surroundings);
        Assert.Equal(Say("A04_TXT_024"), game.Ask(() => Send(game, new string('가', 43))));
        Input.Content = "The ADMIN sleeps";
        Press($"{Board}/ButtonSending");
        Assert.Equal(Say("A04_TXT_028"), game.Ask(() => Send(game, "again")));
        Assert.Equal("again", Input.Content);
        Assert.Equal(["Mirabel:The ***** sleeps"], Rows(List));
    }

    [Theory]
    [InlineData("", 1)] // a letter of the first link is deleted: one link goes as a whole
    [InlineData("x", 2)] // writing into a link is undone
    public void Links_in_the_input_stay_whole(string written, int left)
    {
        using var game = new PlayedGame();
        var draft = new ChatDraft();
        var potion = new HeroItem { ItemId = Items.SmallPotion };
        string capsule = ChatText.EncapsulateItemName(potion);
        draft.InsertItemName(potion, 200);
        draft.InsertItemName(potion, 200);
        draft.InsertItemName(potion, 2 * capsule.Length + 1);
        draft.CheckItemName(written == "" ? draft.Text.Remove(3, 1) : draft.Text.Insert(3, written));
        Assert.DoesNotContain("color", draft.Text);
        var (message, items) = draft.Assemble();
        Assert.Equal(string.Concat(Enumerable.Repeat(capsule, left)), message);
        Assert.Equal(Enumerable.Range(0, left).Select(i => i * capsule.Length), items.Select(item => item.position));
    }

    [Fact]
    public void Long_lines_wrap_without_losing_a_letter_and_the_box_keeps_four_rows()
    {
        using var game = new PlayedGame();
        string smiles = string.Concat(Enumerable.Repeat("😀", 120));
        Requests.EventChat(Chat.Notice(smiles));
        Assert.Equal(4, Rows(Box).Length);
        Open(game);
        Assert.Equal(smiles, string.Concat(Rows(List)));
        Assert.All(Rows(List), row => Assert.True(char.IsHighSurrogate(row[0])));
    }

    [Fact]
    public void The_window_replays_what_is_kept_in_order_and_hands_its_filter_to_the_box()
    {
        using var game = new PlayedGame();
        for (int i = 0; i < 520; i++)
            Requests.EventChat(i == 510 ? new() { ChatType = ChatType.Guild, SenderNicName = "Ann", Message = "510" } : Chat.Notice($"{i}"));
        Open(game);
        game.Frame(20);
        Assert.Equal(Enumerable.Range(100, 420).Select(i => i == 510 ? "[Guild] Ann:510" : $"{i}"), Rows(List));
        Assert.Equal(0, Hud($"{Board}/DisplayChat").Get<ScrollView>().VerticalPosition, 0.001);

        Press($"{Board}/Toggles/Toggle2");
        Press($"{Board}/ButtonClose");
        Assert.Equal(["[Guild] Ann:510"], Rows(Box));
    }
}
