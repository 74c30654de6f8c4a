using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class FriendTests
{
    const string Board = "PanelPopupFriend/PopupBackground", Dialogs = "PanelPopupFriend/Popup", Detail = "PanelPopupDetail/PopupBackground";

    static List<HeroCard> Cards => Hud($"{Board}/Display").GetInChildren<HeroCard>();
    static string[] Names => [.. Cards.Select(card => card.Object.Need<Text>("TextName").Content)];

    static string AddByName(PlayedGame game, string button, string name)
    {
        Press($"{Board}/Buttons/{button}");
        TypeInto($"{Dialogs}/PopupAddFriend/PopupBackground/Display/TextUserName/InputField", name);
        return game.Ask(() => Press($"{Dialogs}/PopupAddFriend/PopupBackground/ButtonAdd"));
    }

    static void ChooseAndConfirm(int card, int item)
    {
        Cards[card].Object.Get<Button>().Press();
        Press($"{Board}/FriendMenu/ButtonMenuItem{item}");
        Press($"{Dialogs}/PopupAlert/PopupBackground/ButtonApply");
    }

    [Fact]
    public void A_hero_moves_from_list_to_list_is_on_one_at_most_and_stays_there_over_a_restart()
    {
        using var game = Veteran();
        game.Ask(Ui.OpenFriendsPopup);
        Assert.Equal(Say("A16_TXT_037"), AddByName(game, "ButtonAdd", "Nobody"));
        AddByName(game, "ButtonAdd", "Quillon");
        Assert.Equal(Say("A16_TXT_035", "Tamsin", "Friends"), AddByName(game, "ButtonAdd", "tamsin"));
        Assert.Equal(Say("A16_TXT_036", "Tamsin", "Friends"), AddByName(game, "ButtonAdd", "Tamsin"));
        Assert.Equal(["Quillon", "Tamsin"], Names);

        // The reply is about the hero who was asked for, and leaves the player with the one whose menu he has opened since.
        Assert.Equal(Say("A22_TXT_020", "Tamsin", "Blocked"), game.Ask(() => ChooseAndConfirm(1, item: 5), Cards[0].Object.Get<Button>().Press));
        Assert.True(IsShown($"{Board}/FriendMenu"));
        Cards[0].Object.Get<Button>().Press();
        game.Frame();
        Assert.Equal(["Quillon"], Names);
        Press($"{Board}/Toggles/Toggle2");
        Assert.Equal(["Tamsin"], Names);
        Press($"{Board}/Toggles/Toggle1");
        AddByName(game, "ButtonEnemy", "Tamsin");
        Assert.Equal([game.Realm.HeroNamed("Tamsin").Id], Own.EnemyIdList);

        game.Restart();
        game.Ask(Ui.OpenFriendsPopup);
        Assert.Equal(["Quillon"], Names);
        Press($"{Board}/Toggles/Toggle2");
        Assert.Empty(Names);
        Press($"{Board}/Toggles/Toggle1");
        game.Ask(() => ChooseAndConfirm(0, item: 1));
        Assert.Empty(Names);
        Assert.Empty(Own.EnemyIdList);
    }

    [Fact]
    public void Recommended_heroes_fill_two_pages_and_a_shorter_list_leaves_no_rows_behind()
    {
        const string dialog = Dialogs + "/PopupRecommendFriend/PopupBackground";
        using var game = Veteran();
        game.Ask(Ui.OpenFriendsPopup);
        game.Ask(() => Press($"{Board}/Buttons/ButtonRecommend"));
        Assert.Equal(Say("A16_TXT_041"), game.Ask(() => Press($"{dialog}/ButtonAdd")));
        game.Ask(() => Press($"{dialog}/ButtonAll"), () => Press($"{dialog}/ButtonAdd"));
        Assert.Equal((8, 2), (Names.Length, Hud($"{Board}/Display/CircleGroup").Children.Count(dot => dot.Active)));

        game.Ask(() => Press($"{Board}/Buttons/ButtonRecommend"));
        int offered = Hud($"{dialog}/Display/Viewport/Content").ChildCount;
        Assert.InRange(offered, 1, 7);
        game.Ask(() => Press($"{dialog}/ButtonAll"), () => Press($"{dialog}/ButtonAdd"));
        Assert.Equal(8 + offered, Names.Distinct().Count());
    }

    [Fact]
    public void Another_player_is_inspected_befriended_blocked_and_whispered_to()
    {
        using var mirabel = Veteran();
        using var bruno = mirabel.Join("Bruno", (_, hero) => hero.Gears.ForEach(gear => gear.enchantLevel = 7), classId: 3);
        mirabel.Ask(() => Ui.InquiryCharacter(bruno.Saved.Id));
        Assert.Equal("Bruno", TextOf($"{Detail}/Section1/Info/TextName/Text"));
        Press($"{Detail}/Section0/Gears/ButtonGear6");
        Assert.DoesNotContain("+7", InfoCard.Over(Hud("PanelPopupDetail")).Object.GetInChildren<Text>().Select(text => text.Content));
        Assert.True(InfoCard.Over(Hud("PanelPopupDetail")).IsOpen);
        InfoCard.Over(Hud("PanelPopupDetail")).Close();

        string Ask(string button) => mirabel.Ask(() => Press($"{Detail}/Section2/{button}"));
        Assert.Equal(Say("A22_TXT_020", "Bruno", "Friends"), Ask("ButtonFriend"));
        Assert.Equal(Say("A22_TXT_021", "Bruno"), Ask("ButtonFriend"));
        Assert.Equal(Say("A22_TXT_020", "Bruno", "Blocked"), Ask("ButtonBlock"));
        Assert.Equal(Say("A02_TXT_061"), Ask("ButtonDuel"));
        Assert.Equal(Say("A17_TXT_041"), Ask("ButtonParty"));
        Ask("ButtonWhisper");
        Assert.False(IsShown(Detail));
        Assert.True(IsShown("PanelPopupChat/Popup/PopupWhisper"));
    }

    [Fact]
    public void The_open_list_follows_a_friend_who_travels_and_leaves_the_menu_where_it_is()
    {
        using var mirabel = Veteran();
        using var bruno = mirabel.Join("Bruno");
        mirabel.Ask(() => Requests.SendFriendAdd(bruno.Saved.Id, FriendKind.Befriended, "Bruno"));
        mirabel.Ask(Ui.OpenFriendsPopup);
        string town = PlaceOfBruno();
        bruno.TakeTurn();
        bruno.TravelTo(1);
        mirabel.TakeTurn();
        Cards[0].Object.Get<Button>().Press();
        mirabel.Seconds(12);
        Assert.Equal((town, true), (PlaceOfBruno(), IsShown($"{Board}/FriendMenu")));
        Cards[0].Object.Get<Button>().Press();
        mirabel.Seconds(12);
        Assert.Equal(Config.ContinentList.Find(1).Name, PlaceOfBruno());

        static string PlaceOfBruno() => Cards[0].Object.Need<Text>("Place/TextPlace").Content;
    }

    [Fact]
    public void The_realm_keeps_the_limits_itself()
    {
        using var game = Veteran();
        game.Realm.Data.Tables.gameConfig.maxFriendCount = 1;
        int[] ids = [.. game.Realm.World.Residents.Take(2).Select(resident => resident.Hero.Id)];
        game.Ask(() => Requests.SendFriendAddRecommend([ids[0], ids[0], ids[1], game.Saved.Id]));
        Assert.Equal([ids[0]], game.Saved.Of<Acquaintances>().FriendIds);
        Assert.Equal(Say("A22_TXT_022"), game.Ask(() => Requests.SendFriendAdd(ids[1], FriendKind.Befriended, "Quillon")));
    }
}
