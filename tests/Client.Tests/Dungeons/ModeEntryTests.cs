using Xunit;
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
            foreach (var mode in (FlightMission[])[Config.Arena, Config.BossAnnihilation, Config.TeamBattlefield]) mode.SetConditionsOfAdmission(admission);
            (Config.BossAnnihilation.isFinished, Ui.m_bDirect) = (true, true);
            Assert.Equal(Config.Dic[told], game.Ask(reply));
            Assert.Null(game.Ask(reply)); // the next reply is for the window
        }

        Ui.m_bDirect = true;
        Ui.UpdateTeamBattlefieldInfo(new TeamBattlefieldInfoResponseBody { isEvent = true });
        Press("PanelPopupEnterAlert/EnterAlertPopup/Button1");
        Assert.False(IsShown("PanelPopupEnterAlert"));
    }
}
