using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The server takes its time, so its answers find a player who has gone on meanwhile.</summary>
public sealed class LateAnswerTests
{
    const string Market = "PanelPopupExchangeShop/", Browse = Market + "PopupBackground/Displays/Display0/";
    const string Dungeons = "PanelPopupDungeon/PopupBackground/", Party = "PanelPopupParty/PopupBackground/Display0/";

    /// <summary>The player does all of this before the first answer is there.</summary>
    static string Hurry(PlayedGame game, params Action[] acts) => game.Ask(() =>
    {
        game.Cable.IsSilent = true;
        foreach (var act in acts)
        {
            act();
            game.Seconds(0.5f);
        }
        game.Cable.IsSilent = false;
    });

    [Fact]
    public void What_opens_with_an_answer_leaves_alone_who_has_turned_to_something_else()
    {
        using var game = Veteran();
        game.Ask(Ui.OpenDungeonPopup);
        Hurry(game, () => Press(Dungeons + "Displays/Display0/Dungeon/Scroll View/List/Grid0/Card1"), () => game.Tap(Hud(Dungeons + "Toggles/Toggle1")));
        Assert.False(IsShown("PanelPopupDungeon/Popup/PopupStory"));
        Hurry(game, () => game.Tap(Hud(Dungeons + "Toggles/Toggle2")), () => game.Tap(Hud(Dungeons + "Toggles/Toggle1")));

        game.Visit(tab: 1);
        Hub.Push(Hub.CardOf(Hub.Choosy));
        string invitations = $"{Hub.Root}/PopupBackground/{Hub.PageName}/Toggles/Toggle2";
        Hurry(game, () => Hub.Push("Display/ImageMenuBg/ButtonExplore"), () => Press(invitations));
        Assert.Equal("DisplayGuildInvitation", Hub.Shown.Name);

        game.Ask(Ui.CloseGuildPopup, Ui.OpenExchangeShopPopup);
        string[] listings =
            [.. Enumerable.Range(0, MarketSearch.k_nRowsPerPage).Select(row => $"{Browse}Panel/ScrollView/Viewport/Content/PurchaseProduct{row}")];
        string asked = listings.First(listing => !OpensAtOnce(listing)), known = listings.First(OpensAtOnce);
        Hurry(game, () => Press(asked), () => Press(known));
        Assert.Equal(TextOf(known + "/TextName"), Hud(Market + "EquipmentInfo").GetInChildren<Text>()[0].Content);

        bool OpensAtOnce(string listing)
        {
            Press(listing);
            bool isOpen = IsShown(Market + "EquipmentInfo");
            game.Ask();
            game.PressBack();
            return isOpen;
        }
    }

    [Fact]
    public void A_dialog_that_comes_with_an_answer_stays_away_from_who_has_gone_on()
    {
        const string tab = "PopupBackground/Toggles/Toggle1", letter = "PopupBackground/Display0/ImageView/Viewport/Content/Mail";
        using var game = Veteran();
        game.Ask(Requests.SendPartyCreate);
        for (int i = 0; i < 2; i++) Mail.Post(game.Realm, game.Saved, new("MAIL_NAME_SMITH", "MAIL_DESC_SMITH") { Values = ["you"], BoundGold = 5 });
        (Action Open, string Window, string Asks, string GoesOn, string Dialog)[] all =
        [
            (Ui.OpenFriendsPopup, "PanelPopupFriend/", "PopupBackground/Buttons/ButtonRecommend", tab, "PopupRecommendFriend"),
            (Ui.OpenPartyPopup, "PanelPopupParty/", "PopupBackground/Display0/InParty/ButtonStandBy", tab, "Display3"),
            (OpenLetter, "PanelPopupPost/", "PopupBackground/Button", letter + "1/ImagePost", "PopupMessage"),
        ];
        foreach (var (open, window, asks, goesOn, dialog) in all)
        {
            Ui.ClearPopup();
            game.Ask(open);
            Hurry(game, () => Press(window + asks), () => game.Tap(Hud(window + goesOn)));
            Assert.False(IsShown($"{window}Popup/{dialog}"), dialog);
        }

        void OpenLetter()
        {
            Ui.OpenPostPopup();
            game.Settle();
            Press($"PanelPopupPost/{letter}0/ImagePost");
        }
    }

    [Fact]
    public void Each_press_counts_however_soon_the_next_one_comes()
    {
        using var game = Veteran();
        game.Ask(Ui.OpenExchangeShopPopup);
        for (int i = 0; i < 6; i++) // answers come in between
        {
            Press(Browse + "ImagePageBg/ButtonRight");
            game.Frame();
        }
        game.Ask();
        Assert.StartsWith("7", TextOf(Browse + "ImagePageBg/TextPage"));

        Hurry(game, [.. new[] { 0, 1, 3 }.Select(refusal => (Action)(() => Ui.OnGamePreferencesSetting(refusal, true)))]);
        var self = game.Saved.Self;
        Assert.Equal((true, true, false, true), (self.partyInviteRefused, self.whisperRefused, self.tradeRequestRefused, self.dualRequestRefused));

        game.Ask(Ui.OpenPartyPopup, () => Press(Party + "ButtonCreate"));
        for (int i = 0; i < 2; i++)
        {
            Action[] changes = [() => Press(Party + "InParty/Toggle"), () => Hud(Party + "InParty/Template").GetInChildren<Button>(hidden: true)[i].Press()];
            bool was = Own.MyParty.AutoAccept;
            Hurry(game, i == 0 ? changes : [.. changes.Reverse()]);
            Assert.Equal((!was, LootSharing.InTurn + i), (Own.MyParty.AutoAccept, Own.MyParty.DistributeType));
        }
    }

    /// <summary>Impatient, he presses the same button again, or comes back to it. On a line that stands still that can take long.</summary>
    [Fact]
    public void One_press_asks_once_however_often_it_is_repeated()
    {
        const string Ride = "PanelMenuBottom/Default/ButtonMenuPetRide";
        using var game = Veteran((_, hero) => hero.SendOut(hero.TakeInPet(2002)));
        game.Until(() => PlayedGame.Player.Pet != null);
        Press(Ride);
        game.Until(() => Own.IsRiding);
        game.Seconds(1);
        game.Ask(Ui.OpenPartyPopup);
        game.Sent.Clear();
        Action getOff = () => Press(Ride), found = () => Press(Party + "ButtonCreate");
        Hurry(game, getOff, found, getOff, () => game.Seconds(11), found, Ui.ClosePartyPopup, Ui.OpenPartyPopup, found, getOff);
        Assert.Equal((false, 1, 1), (Own.IsRiding, game.Sent.Count(name => name == ClientCommandName.kCommand_UnRidePet),
            game.Sent.Count(name => name == ClientCommandName.kCommand_PartyCreate)));
    }

    /// <summary>A tab, or the head of a list of choices, has asked him nothing: he means something else by it than the last time.</summary>
    [Fact]
    public void Who_has_chosen_wrongly_can_go_back_before_the_answer()
    {
        using var game = Veteran();
        game.Ask(Ui.OpenExchangeShopPopup);
        const string Kinds = Browse + "ImageCategoryBg/Category/Dropdown1/";
        game.Tap(Hud(Kinds + "ButtonCategory"));
        game.Frame(8);
        Hurry(game, () => game.Tap(Hud(Kinds + "Viewport").GetInChildren<Button>()[1].Object), () => game.Tap(Hud(Kinds + "ButtonCategory")),
            () => Assert.True(IsShown(Kinds + "Viewport")));

        game.Found("Pioneers");
        game.Visit();
        string members = $"{Hub.Root}/PopupBackground/{Hub.PageName}/Toggles/Toggle1";
        game.Do(() => game.Tap(Hud(members)));
        string shown = Hub.Shown.Name;
        Hurry(game, () => Hub.Push("ButtonApplicationList"), () => game.Tap(Hud(members)));
        Assert.Equal(shown, Hub.Shown.Name);
    }

    /// <summary>He goes down a list, and comes back to what still lies there.</summary>
    [Fact]
    public void What_can_be_had_once_is_asked_for_once_before_the_answer()
    {
        using var game = Veteran();
        Dictionary<ClientCommandName, Action<int>> all = new()
        {
            [ClientCommandName.kCommand_MailReceive] = number => Requests.SendReceiveMail([$"{Id(number)}"]),
            [ClientCommandName.kCommand_ReceivedMarketProduct] = number => Requests.SendReceivedMarketProduct(Id(number)),
            [ClientCommandName.kCommand_AcquireVipLevelReward] = Requests.SendAcquireVipLevelReward,
            [ClientCommandName.kCommand_PartyAccept] = number => Requests.SendPartyAccept(number),
            [ClientCommandName.kCommand_PartyReject] = number => Requests.SendPartyReject(number),
            [ClientCommandName.kCommand_GuildApplyAccept] = Requests.SendGuildApplyAccept,
            [ClientCommandName.kCommand_GuildApplyRefuse] = Requests.SendGuildApplyRefuse,
            [ClientCommandName.kCommand_GuildInviteAccept] = number => Requests.SendGuildInviteAccept($"{Id(number)}"),
            [ClientCommandName.kCommand_GuildInviteRefuse] = number => Requests.SendGuildInviteRefuse($"{Id(number)}"),
        };
        foreach (var (name, ask) in all)
        {
            game.Ask(() => ask(1), () => ask(2), () => ask(1));
            Assert.Equal((name, 2), (name, game.Sent.Count(sent => sent == name)));
        }

        static Guid Id(int number) => new(number, 0, 0, new byte[8]);
    }

    [Fact]
    public void An_answer_is_about_what_was_asked()
    {
        using (var mirabel = Veteran())
        {
            using var bruno = mirabel.Join("Bruno");
            mirabel.Ask(() => Ui.InquiryCharacter(bruno.Saved.Id));
            var scene = PlayedGame.Scene;
            var other = scene.HeroManager.Keys.Select(scene.FindHeroData).First(hero => hero != null && hero.Name is not ("Bruno" or "Mirabel"));
            Hurry(mirabel, () => Press("PanelPopupDetail/PopupBackground/Section2/ButtonExchange"), () => Ui.TargetPanels.SelectedHero = other);
            Assert.Contains(Hud("PanelPopupDeal").GetInChildren<Text>(), text => text.Content.Contains("Bruno", StringComparison.Ordinal));
        }

        using var forge = new Forge();
        forge.Game.Ask(() => Ui.ShortCutRefinery(RefineryTabs.Enchant, ""));
        forge.Pick("old");
        Assert.StartsWith(forge["old"].Name, Hurry(forge.Game, () => Forge.Apply(), () => forge.Pick("new")));
        Assert.Null(Forge.Page.Display.Find(nameof(ResultEffect)));

        forge.Ask(() => Forge.Apply());
        Assert.NotNull(Forge.Page.Display.Find(nameof(ResultEffect)));
        forge.Pick("old");
        forge.Game.Frame();
        Assert.Null(Forge.Page.Display.Find(nameof(ResultEffect)));
    }

    [Fact]
    public void No_list_says_that_it_is_empty_before_that_is_known()
    {
        using var game = Veteran();
        List<string> hasty = [];
        foreach (var page in Enum.GetValues<GameUI.Popup>()) Visit(page);
        game.ApplyTo(Hub.Open);
        Visit(GameUI.Popup.Guild);
        Assert.True(hasty.Count == 0, string.Join('\n', hasty));

        void Visit(GameUI.Popup page)
        {
            game.Ask(Ui.ClearPopup, () => Ui.CloseLuxuryMarketPopup());
            SceneObject[] said = [];
            Hurry(game, () => Ui.Open(page), () => said = [.. Notes()]);
            game.Frame(20); // long lists are drawn bit by bit
            hasty.AddRange(said.Except(Notes()).Select(note => $"{page}: {note.FullPath}"));
        }

        static IEnumerable<SceneObject> Notes() => from window in Ui.OpenWindows
                                                   from text in window.GetInChildren<Text>()
                                                   where text.Name is "Note" or "TextEmpty" or "Vacant" or "Placeholder" && text.Content != ""
                                                   select text.Object;
    }
}
