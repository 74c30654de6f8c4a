using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedBattle;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class FieldOfHonorTests
{
    internal const string Window = "PanelPopupTraining/", Page = Window + "PopupBackground/Displays/Display4/ImageBg/",
        Rival = Page + "Viewport/Content/Ranker4/",
        Challenge = Rival + "ButtonChallenge", Offer = Window + "Popup/PopupFOHAlert/PopupBackground/";

    static Ladder LadderOf(PlayedGame game) => new(game.Realm, game.Saved.ServerId);

    internal static void OpenPage(PlayedGame game)
    {
        Ui.GoToFieldOfHonor();
        game.Until(() => IsShown(Challenge));
    }

    internal static Member BeginDuel(PlayedGame game)
    {
        Press(Challenge);
        game.Until(() => Scene is FieldOfHonorController && PlayedGame.Player != null && !Ui.IsSceneChanging);
        game.Settle();
        return game.Part;
    }

    [Fact]
    public void The_switch_below_the_map_knows_of_heroes_who_were_hidden_during_a_duel()
    {
        const string window = "PanelPopupConfig/PopupBackground/";
        using var game = Veteran();
        OpenPage(game);
        BeginDuel(game);
        Ui.OpenConfigPopup();
        Switch(window + "MenuList/Menu2", isOn: true);
        Switch(window + "Display2/Toggles/Toggle5", isOn: true);
        Assert.Equal((true, false), (game.App.Preferences.IsOn(PreferenceKeys.NotLoadingUserId), IsOn("PanelMinimap/Image/LoadingUserToggle")));
    }

    static void LeaveBy(PlayedGame game, string result)
    {
        game.Until(() => IsShown(Result + result), 3);
        Press($"{Result}{result}/ButtonClose");
        game.UntilIn(0);
        game.Until(() => IsShown(Challenge));
        game.AssertAlike();
    }

    [Fact]
    public void The_copy_fights_and_a_victory_takes_its_rank_for_good()
    {
        using var game = Veteran();
        OpenPage(game);
        var rival = game.Realm.HeroNamed(TextOf(Rival + "ImageInfoBg/TextName"));
        int rank = LadderOf(game).RankOf(rival);
        var own = BeginDuel(game);
        Assert.Equal((3.61f, own.Person.MaxHp), (MathF.Round(PlayedGame.Player.Position.Y, 2), Own.Hp));
        game.Until(() => own.Person.Hp < own.Person.MaxHp);
        own.Foe.Person.Hp = 1;
        Assert.True(IsOn(Auto));
        game.Until(() => own.Outcome == Outcome.Won);
        LeaveBy(game, "DisplayArenaVictory");

        Own.SetFieldOfHonorWaitingTime(60);
        game.Ask(Requests.SendFieldOfHonorWaitingTimeRemove);
        Assert.Equal(0, Own.CurrentFieldOfHonorWaitingTime);

        game.Restart();
        Assert.Equal((rank, 1, 1), (Own.FieldOfHonorRanking, Config.FOH.FreePlayCount, Own.BestFieldOfHonorSuccessiveVictories));
        Assert.Equal(rival.Id, LadderOf(game).Heroes[^1].Id);
        OpenPage(game);
        game.Ask(() => Press(Page + "MenuBox/ButtonMenu2"));
        Assert.Equal(Say("A09_TXT_016", rival.Self.name, rank),
            TextOf(Window + "Popup/PopupBattleRecord/PopupBackground/Section0/Records/Viewport/Content/BattleRecord0/Text"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_falls_or_gives_up_stays_without_a_rank(bool givesUp)
    {
        using var game = Veteran();
        OpenPage(game);
        var own = BeginDuel(game);
        if (givesUp) Press(Out);
        else game.Fell(own, by: own.Foe);
        Assert.True(Ui.IsMovable); // a fallen duellist has nothing to choose
        LeaveBy(game, "DisplayArenaLose");
        Assert.Equal((Outcome.Lost, LadderRank.Unranked, false), (own.Outcome, Own.FieldOfHonorRanking, PlayedGame.Player.Dead));
        Assert.Single(game.Saved.Of<Duelist>().Records);
    }

    [Fact]
    public void Who_has_to_wait_may_pay_for_the_next_challenge()
    {
        using var game = Veteran();
        OpenPage(game);
        Ui.TrainingPopup.m_nCurrentWaitTime = 60;
        Press(Challenge);
        Assert.Contains(Hud(Window + "Popup/PopupAlert").GetInChildren<Engine.Text>(),
            text => text.Content == Say("A09_TXT_013", Config.FOH.WaitingTimeResetUnOwnDia));
        game.Ask(() => Press(PlayedTraining.Agree));
        Assert.Contains(ClientCommandName.kCommand_FieldOfHonorWaitingTimeRemove, game.Sent);
        Assert.Equal(0, Ui.TrainingPopup.m_nCurrentWaitTime);
        BeginDuel(game);
    }

    [Fact]
    public void A_rival_who_has_moved_is_refused_and_costs_nothing()
    {
        using var game = Veteran();
        OpenPage(game);
        var ladder = LadderOf(game);
        ladder.Settle(ladder.Heroes[^1], game.Realm.HeroNamed(TextOf(Rival + "ImageInfoBg/TextName")), isWon: true);
        game.Ask(() => Press(Challenge));
        Assert.Equal(Config.Dic["A09_TXT_092"], TextOf(Window + "Popup/PopupAlert/PopupBackground/ImageBg/Text"));
        Assert.Equal((null, 0), (game.Part, game.Realm.Today(game.Saved)[Venture.FieldOfHonor.Plays()]));
    }

    [Theory]
    [InlineData(0, 0, "ButtonApply", 0, false)]
    [InlineData(1, 0, "ButtonApply", 20, true)]
    [InlineData(0, 1, "ButtonEnter", 0, true)]
    public void After_the_free_challenges_diamonds_or_a_video_give_another(int vipLevel, int videos, string button, int price, bool fights)
    {
        using var game = Veteran((realm, hero) =>
        {
            var today = realm.Today(hero);
            (hero.Self.vipLevel, today[Venture.FieldOfHonor.Plays()], today["VideoRewards", 3], today["VideoViews", 3]) = (vipLevel, 5, videos, 0);
        });
        int dia = Own.Dia;
        OpenPage(game);
        Press(Challenge);
        Press(Offer + button);
        game.Settle();
        Assert.Equal((fights, dia - price, dia - price), (game.Part != null, Own.Dia, game.Saved.Self.dia));
    }

    [Fact]
    public void The_ladder_pays_once_a_day_also_who_is_not_on_it()
    {
        const string receive = Window + "Popup/PopupRankingReward/PopupBackground/ButtonApply";
        using var game = Veteran();
        int symbols = Own.GetInventoryItemCount(Items.HonorSymbol);
        OpenPage(game);
        Press(Page + "MenuBox/ButtonMenu3");
        game.Ask(() => Press(receive));
        game.Restart();
        Assert.Equal(Config.Dic["A09_TXT_093"], game.Ask(Requests.SendFieldOfHonorRankingRewardReceive));
        Assert.Equal(symbols + 1, Own.GetInventoryItemCount(Items.HonorSymbol));
        Assert.InRange(Own.CurrentFieldOfHonorRankingRewardRemainTime, 71_600, 72_000);
    }
}
