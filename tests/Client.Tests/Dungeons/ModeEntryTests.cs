using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public class ModeEntryTests
{
    [Fact]
    public void Who_asks_from_the_notice_hears_the_first_reason_that_keeps_him_out()
    {
        using var game = Veteran(prepare: (_, hero) => hero.MountTier = 0);
        (Action Reply, FlightMissionConditions Admission, string Told)[] cases =
        [
            (() => Ui.UpdateArenaInfo(new() { memberCount = Config.Arena.MaxMemberCount, isEvent = true }), FlightMissionConditions.All, "A10_TXT_116"),
            (() => Ui.UpdateArenaInfo(new()), FlightMissionConditions.None, "A10_TXT_033"),
            (() => Ui.UpdateArenaInfo(new()), FlightMissionConditions.All, "A02_TXT_106"),
            (() => Ui.UpdateBossAnnihilationInfo(new()), FlightMissionConditions.None, "A10_TXT_033"),
            (() => Ui.UpdateBossAnnihilationInfo(new()), FlightMissionConditions.All, "A10_TXT_151"),
            (() => Ui.UpdateTeamBattlefieldInfo(new()), FlightMissionConditions.All, "A02_TXT_106"),
            (() => Ui.UpdateGuildBattlefieldInfo(new() { memberCount = 1_000 }), FlightMissionConditions.All, "A10_TXT_197"),
        ];
        foreach (var (reply, admission, told) in cases)
        {
            foreach (var mode in Config.FlightMissions)
            {
                mode.SetConditionsOfAdmission(admission);
                mode.EntersAtOnce = true;
            }
            Config.BossAnnihilation.isFinished = true;
            Assert.Equal(Config.Dic[told], game.Ask(reply));
            Assert.Null(game.Ask(reply)); // the next reply is for the window
        }

        Config.TeamBattlefield.EntersAtOnce = true;
        Ui.UpdateTeamBattlefieldInfo(new TeamBattlefieldInfoResponseBody { isEvent = true });
        Press("PanelPopupEnterAlert/EnterAlertPopup/Button1");
        Assert.False(IsShown("PanelPopupEnterAlert"));

        Config.TeamBattlefield.SetConditionsOfAdmission(FlightMissionConditions.All);
        Config.TeamBattlefield.EntersAtOnce = true;
        Config.Arena.Ask(entersAtOnce: false); // says nothing about the battlefield
        Assert.Equal(Config.Dic["A02_TXT_106"], game.Ask(() => Ui.UpdateTeamBattlefieldInfo(new())));
    }

    [Fact]
    public void The_fallen_hear_that_they_can_enter_no_mode()
    {
        using var game = Veteran();
        PlayedGame.Player.Control.Dead = true;
        Action[] ways = [() => Ui.GoInto("Velmoria"), Ui.SendAbyssTowerEnter, Requests.SendActualTrainingEnter, () => Ui.EnterBattleField(1), () => Ui.EnterBattleField(2)];
        Assert.All(ways, enter => Assert.Equal(Say("A02_TXT_167"), game.Ask(enter)));
        Assert.False(Ui.IsSceneChanging);
    }

    [Fact]
    public void Modes_that_the_game_data_lacks_keep_no_other_from_opening()
    {
        using var game = Veteran();
        (Config.TeamBattlefield, Config.TournamentArenaTrial) = (null, null);
        Config.ListPlayModes();
        game.SkipToTheStartOf(Venture.Tomb, seconds: 50);
        Assert.True(Config.DararTomb.IsRealEnterAdmitted);
        game.OpenPage(PopupTrainingControl.TimedPage);
        Assert.Equal(4, Hud(PlayedTraining.Page(2) + "Scroll View").GetInChildren<EntryCard>().Count);
        Press(PlayedTraining.Window + "PopupBackground/Toggles/Toggle7");
        game.Settle();
        Assert.Single(Hud(PlayedTraining.Page(7) + "Scroll View").GetInChildren<EntryCard>());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_refusal_leads_back_whatever_it_carries()
    {
        using var game = Veteran();
        game.Visit(Venture.Mine);
        var reply = new RedevevMineEnterResponseBody { myAccountHero = game.Part.Own };
        new RedevevMineEnterHandler(RedevevMineController.Inst).HandleResponse(new(0, 102, "", Envelope.Reply(reply.Name, reply)));
        game.UntilToast("A28_TXT_900");
        game.UntilIn(0);
    }
}
