using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class PartyWindowTests
{
    const string Board = "PanelPopupParty/PopupBackground", OwnTab = Board + "/Display0", Controls = OwnTab + "/InParty";
    const string Applications = "PanelPopupParty/Popup/Display3";

    static string[] Names(string list) => [.. Hud(list).GetInChildren<HeroCard>().Select(card => card.Object.Need<Text>("TextName").Content)];

    static SceneObject Card(string list, string name) => Hud(list).GetInChildren<HeroCard>()[Array.IndexOf(Names(list), name)].Object;

    static void Choose(string list, string name, int item)
    {
        Card(list, name).Get<Button>().Press();
        Press($"{list}/Buttons/ButtonMenuItem{item}");
    }

    static void Apply(PlayedGame game, string leader)
    {
        game.Ask(Ui.OpenPartyPopup);
        game.Ask(() => Press($"{Board}/Toggles/Toggle1"));
        game.Ask(() => Choose($"{Board}/Display1", leader, 3));
    }

    [Fact]
    public void Two_players_found_apply_accept_hand_over_and_banish()
    {
        using var mirabel = Veteran();
        using var bruno = mirabel.Join("Bruno");
        mirabel.Ask(() => Ui.OpenPartyPopup(), () => Press($"{OwnTab}/ButtonCreate"));
        bruno.TakeTurn();
        Apply(bruno, "Mirabel");
        Assert.Null(Own.MyParty);

        mirabel.Ask(() => Assert.True(IsShown($"{Controls}/ButtonStandBy/ContentsNoticeMark")), () => Press($"{Controls}/ButtonStandBy"));
        mirabel.Ask(Card(Applications, "Bruno").Need<Button>("Buttons/Button0").Press);
        Assert.Equal(["Mirabel", "Bruno"], Names(OwnTab));
        Assert.Empty(Own.MyParty.ApplicationList);

        // One menu is open at a time.
        Press($"{Controls}/DropMenu");
        Card(OwnTab, "Bruno").Get<Button>().Press();
        Assert.True(IsShown($"{OwnTab}/Buttons") && !IsShown($"{Controls}/Template"));
        Press($"{Controls}/DropMenu");
        mirabel.Frame();
        Assert.True(!IsShown($"{OwnTab}/Buttons") && IsShown($"{Controls}/Template"));

        Assert.Equal(Say("A17_TXT_059"), bruno.Ask(() => Requests.SendPartyBanish(mirabel.Saved.Id)));
        Assert.False(IsUsable($"{Controls}/Toggle"));

        // The reply counts although the window has closed.
        mirabel.Ask(() => Choose(OwnTab, "Bruno", 3), () => Ui.ClosePartyPopup());
        Assert.Equal(bruno.Saved.Id, Own.MyParty.LeaderId);

        // Who leads no more has fewer choices, so the menu that he has opened since goes.
        bruno.Ask(() => Choose(OwnTab, "Mirabel", 3), () => Card(OwnTab, "Mirabel").Get<Button>().Press());
        Assert.False(IsShown($"{OwnTab}/Buttons"));
        mirabel.Ask(() => Requests.SendPartyChangeMaster(bruno.Saved.Id));
        bruno.TakeTurn();
        bruno.Settle();
        bruno.Ask(() => Choose(OwnTab, "Mirabel", 4));
        Assert.Equal(["Bruno"], Names(OwnTab));
        mirabel.TakeTurn();
        Assert.Null(Own.MyParty);
    }

    [Fact]
    public void Residents_let_him_in_at_once_or_after_a_moment_and_keep_their_parties()
    {
        using var game = Veteran();
        Apply(game, "Hexarina");
        Assert.Contains("Mirabel", Names(OwnTab));
        Assert.Equal(Say("A17_TXT_073"), game.Ask(() => Press($"{Controls}/ButtonExit")));
        Assert.Empty(Names(OwnTab));

        Apply(game, "Thornwick");
        game.Until(() => Names(OwnTab).Length == 4, seconds: 5);
        Assert.Equal(Say("A17_BTN_007"), TextOf($"{Controls}/DropMenu/Label"));
    }

    [Fact]
    public void Residents_apply_to_his_party_and_one_invites_who_looks_for_company()
    {
        using var game = Veteran();
        game.Ask(Ui.OpenPartyPopup, () => Press($"{OwnTab}/ButtonCreate"));
        game.Until(() => Own.MyParty.ApplicationList.Count == 1);
        game.Ask(() => Press($"{Controls}/ButtonStandBy"));
        game.Ask(Hud(Applications).GetInChildren<HeroCard>()[0].Object.Need<Button>("Buttons/Button1").Press);
        Assert.Empty(Names(Applications));
        Press($"{Applications}/ButtonClose");
        game.Ask(() => Press($"{Controls}/Toggle"));
        game.Until(() => Names(OwnTab).Length == 2);

        Config.GameConfig.PartyInvitationPopupDisplayed = false;
        game.Ask(() => Press($"{Controls}/ButtonExit"), () => Press($"{Board}/Toggles/Toggle1"));
        game.Until(() => IsShown("PanelPopupParty/Popup/PopupAlert"));
        game.Ask(() => Press("PanelPopupParty/Popup/PopupAlert/PopupBackground/ButtonApply"));
        Assert.Equal(4, Own.MyParty.PartyMemberList.Count);
    }

    [Fact]
    public void Who_impatiently_accepts_an_applicant_twice_lets_in_no_other()
    {
        using var game = Veteran(delay: 0.25);
        game.Ask(Requests.SendPartyCreate);
        game.Until(() => Own.MyParty.ApplicationList.Count == 2);
        game.Ask(Ui.OpenPartyPopup);
        game.Ask(() => Press($"{Controls}/ButtonStandBy"));
        var accept = MiddleOf(Hud(Applications).GetInChildren<HeroCard>()[0].Object.Need("Buttons/Button0"));
        game.Tap(accept);
        game.Seconds(0.6f); // the answer has just come
        game.TapBlindly(accept);
        game.Settle();
        Assert.Equal(1, game.Sent.Count(command => command == ClientCommandName.kCommand_PartyAccept));

        // Once he has closed the list, nothing moves under his finger.
        game.Tap(accept);
        game.Tap(Hud($"{Applications}/ButtonClose"));
        game.Until(() => Own.MyParty.ApplicationList.Count == 0);
        Assert.False(game.App.Ui.IsSurprised);
    }

    [Fact]
    public void Whoever_is_let_in_stands_among_the_members_though_a_menu_was_open()
    {
        using var game = Veteran();
        game.Ask(Ui.OpenPartyPopup, () => Press($"{OwnTab}/ButtonCreate"));
        game.Until(() => Own.MyParty.ApplicationList.Count == 2);
        for (int members = 2; members <= 3; members++)
        {
            game.Ask(() => Press($"{Controls}/ButtonStandBy"));
            game.Ask(Hud(Applications).GetInChildren<HeroCard>()[0].Object.Need<Button>("Buttons/Button0").Press);
            Press($"{Applications}/ButtonClose");
            Assert.Equal(members, Names(OwnTab).Length);
            Hud(OwnTab).GetInChildren<HeroCard>()[^1].Object.Get<Button>().Press();
            Assert.True(IsShown($"{OwnTab}/Buttons"));
        }
    }

    [Fact]
    public void An_applicant_who_has_gone_elsewhere_leaves_the_list_when_he_is_answered()
    {
        using var game = Veteran();
        game.Ask(Ui.OpenPartyPopup, () => Press($"{OwnTab}/ButtonCreate"));
        game.Until(() => Own.MyParty.ApplicationList.Count == 1);
        game.Ask(() => Press($"{Controls}/ButtonStandBy"));
        game.Realm.World.Find(game.Saved.Id).Party.Applications.Clear();
        Assert.Equal(Say("A17_TXT_060"), game.Ask(Hud(Applications).GetInChildren<HeroCard>()[0].Object.Need<Button>("Buttons/Button0").Press));
        Assert.False(game.App.Ui.IsSurprised); // nobody has come to lie where he was
        game.Frame(20);
        Assert.Empty(Names(Applications));
    }

    [Fact]
    public void A_list_that_comes_anew_leaves_the_page_in_view_and_an_open_menu_as_long_as_there_is_one()
    {
        using var game = Veteran();
        game.Ask(Ui.OpenPartyPopup, () => Press($"{Board}/Toggles/Toggle2"));
        var view = Hud($"{Board}/Display2").GetInChildren<PageView>().Single();
        Tell(12);
        view.GoTo(1);
        Tell(11);
        Assert.Equal(1, view.Page);
        Tell(3);
        Assert.Equal(0, view.Page);

        string around = $"{Board}/Display2";
        var card = Card(around, "Hero 2").Get<Button>();
        card.Press();
        Tell(2);
        Assert.Equal((true, 3), (IsShown($"{around}/Buttons"), Names(around).Length));
        card.Press();
        game.Frame(2);
        Assert.Equal((false, 2), (IsShown($"{around}/Buttons"), Names(around).Length));
        card.Press();
        Tell(1);
        Assert.Equal((false, 1, true), (IsShown($"{around}/Buttons"), Names(around).Length, game.App.Ui.IsSurprised));

        // Who asks for the list anew wants to see it.
        void Refresh() => game.Ask(() => Press($"{around}/ButtonRefresh"));
        Refresh();
        Hud(around).GetInChildren<HeroCard>()[0].Object.Get<Button>().Press();
        Refresh();
        Assert.False(IsShown($"{around}/Buttons"));

        void Tell(int count)
        {
            var heroes = Enumerable.Range(1, count).Select(id => new Protocol.PDAccountHeroSimple { id = 100 + id, name = $"Hero {id}", heroId = 1 });
            Ui.UpdatePartySurroundingUserList([.. heroes]);
            game.Frame(2);
        }
    }

    [Fact]
    public void After_a_refused_change_the_window_shows_the_settings_as_they_are()
    {
        using var game = Veteran();
        game.Ask(Ui.OpenPartyPopup, () => Press($"{OwnTab}/ButtonCreate"));
        Own.MyParty.DistributeType = 9;
        game.Ask(() => Press($"{Controls}/Toggle"));
        Assert.False(IsOn($"{Controls}/Toggle"));
    }

    [Theory]
    [InlineData(LootSharing.InTurn)]
    [InlineData(LootSharing.ByChance)]
    [InlineData(LootSharing.ByDice)]
    public void Loot_is_shared_by_the_rule_and_told_in_the_chat(int rule)
    {
        const int region = 5;
        static void InTheField(Realm _, Hero hero) => (hero.ContinentId, hero.Position) = (region, Continents.At(region, 0, 0));
        using var mirabel = Veteran(InTheField);
        using var bruno = mirabel.Join("Bruno", InTheField);
        mirabel.TakeAlong(bruno, rule);
        var (world, before) = (mirabel.Realm.World, new[] { Things(mirabel), Things(bruno) });
        var slayer = world.Find(mirabel.Saved.Id);
        var kind = slayer.Place.Creatures.First().Kind;
        for (int kill = 0; kill < 40; kill++)
        {
            var prey = world.NewCreature<Protocol.PDContinentMonsterInstance>(kind, slayer.Position);
            slayer.Place.Enter(prey, isTold: false);
            world.Fell(prey, slayer);
        }
        mirabel.Seconds(3);

        int[] gained = [Things(mirabel) - before[0], Things(bruno) - before[1]];
        Assert.All(gained, count => Assert.InRange(count, rule == LootSharing.InTurn ? gained.Max() - 1 : 1, 40));
        bruno.AssertAlike();
        Ui.OpenChatPopup();
        bruno.Frame(3);
        var told = Hud("PanelPopupChat").GetInChildren<Text>().FindAll(text => text.Content.Contains(" gets "));
        Assert.Equal(gained.Sum(), told.Count);
        Assert.All(told, line => Assert.Equal(rule == LootSharing.ByDice, line.Content.Contains("You threw")));

        static int Things(PlayedGame game) => game.Saved.Bag.Sum(slot => Math.Max(slot.cm_count, 1));
    }
}
