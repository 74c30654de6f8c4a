using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What the interface counts, ranks and shows around the play modes.</summary>
public sealed class ModeResultTests : IDisposable
{
    const string Training = "PanelBottomNotice/Layout/PopupTrainingRes";

    readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Training_shows_a_minute_after_login_and_keeps_counting()
    {
        Config.GameConfig.TrainingTimeMaxAmount = int.MaxValue;
        Hero.TrainingTime = 25 * 3600 + 4 * 60 + 30;
        Hero.StartTraining();
        game.Seconds(55);
        Assert.False(IsShown(Training));
        game.Until(() => IsShown(Training), 6);
        Assert.Equal(("Trained for 25:05", "737,450 experience is waiting"), (TextOf($"{Training}/TextTime"), TextOf($"{Training}/TextExp")));
        game.Seconds(40);
        Assert.Equal(("Trained for 25:06", "737,940 experience is waiting"), (TextOf($"{Training}/TextTime"), TextOf($"{Training}/TextExp")));

        Ui.ClearPopup();
        Assert.False(IsShown(Training));
        Ui.TrainingStrip.CheckPlayerTraining();
        Assert.True(IsShown(Training));

        Ui.ClearPopup();
        Hero.ResetTraining();
        Ui.TrainingStrip.CheckPlayerTraining();
        Assert.False(IsShown(Training));
    }

    [Fact]
    public void More_damage_ranks_first_and_of_equals_who_struck_last()
    {
        var noon = new DateTime(2026, 1, 1, 12, 0, 0);
        Ui.BossRankings.AddBossAnnihilationUserDic(5);
        (int, int, int)[] blows = [(1, 70, 9), (2, 70, 1), (3, 10, 0), (4, 99, 0), (3, 71, 0), (4, -1, 0), (4, -1, 1), (2, 70, 10)];
        foreach (var (id, damage, second) in blows)
        {
            Ui.BossRankings.UpdateBossAnnihilationUserDic(id, damage, noon.AddSeconds(second));
            Ui.BossRankings.UpdateBossAnnihilationPartyDic(id, damage, noon.AddSeconds(second));
        }
        Ui.BossRankings.AddBossAnnihilationUserDic(3);
        Assert.Empty(Ui.BossRankings.HeroRanking);
        Ui.BossRankings.UpdateBossAnnihilationRanking(currentBossMonsterHp: 1);
        Assert.Equal([3, 2, 1, 5], Ui.BossRankings.HeroRanking.Select(row => row.AccountHeroId));
        Assert.Equal([3, 2, 1], Ui.BossRankings.PartyRanking.Select(row => row.PartyInstanceId));
    }

    [Fact]
    public void A_ranked_heros_name_is_looked_for_until_it_is_known()
    {
        HeroDamageRanking own = new(PlayedGame.Scene.PlayerId, 0, default), stranger = new(777, 0, default);
        Assert.Equal(("Mirabel", "Unknown hero"), (own.HeroName, stranger.HeroName));
    }

    [Fact]
    public void Each_result_lists_its_gains_and_goes_alone()
    {
        ModeResults.OpenTeamBattleFieldResultPopup(new(900, Point: 30, 4, RewardExp: 12_000, RewardAchievePoint: 5, MagicPowder: 70, "Red"));
        ModeResults.OpenBattleFieldResultPopup(new(0, Point: 31, 4, RewardExp: 0, RewardHonorPoint: 6, MagicPowder: 71, "Blue"));
        ModeResults.OpenTournamentResult(new TournamentArenaTrialResult(Point: 32, MyRanking: 3, RewardExp: 1500, RewardFamePoint: 8, RewardAchievePoint: 7));
        ModeResults.OpenTrainingFailPopup(exp: 2000, gold: 300, point: 33, "Tomb");
        (string Popup, string Button, string Values)[] results =
        [
            ("DisplayTeamBattleFieldLose", "Button", "12,000 30 5 70"), ("DisplayBattleFieldLose", "Button", "0 31 6 71"),
            ("DisplayTournamentArenaAbandonReward", "Button", "32 3 1,500 7 8"),
            ("PanelPopupTrainingFail", "PopupBackground/ImageBackground/Button", "33 300 2,000"),
        ];
        foreach (var (popup, button, values) in results)
        {
            Assert.Equal(values, string.Join(' ', Hud(popup).GetInChildren<Text>().Where(text => text.Object.Name == "Value").Select(text => text.Content)));
            Press($"{popup}/{button}");
            Assert.False(IsShown(popup));
        }
    }

    // --- Parties ---

    [Theory]
    [InlineData("ButtonApply", "yes")]
    [InlineData("ButtonCancel", "no")]
    [InlineData("ButtonClose", "no")]
    [InlineData(null, "")]
    public void An_alert_is_answered_once_or_runs_out(string button, string expected)
    {
        string answers = "";
        InvitationAlert.AlertPopupWithCountdown("{0} left", () => answers += "yes", () => answers += "no", 10);
        Assert.Equal("10 left", TextOf("PopupAlert/PopupBackground/Display/Text"));
        game.App.Frame(9.5f); // the game hangs
        Assert.Equal("0 left", TextOf("PopupAlert/PopupBackground/Display/Text"));
        if (button == null) game.Seconds(0.6f);
        else Press($"PopupAlert/PopupBackground/{button}");
        game.Frame();
        Assert.Equal((expected, false), (answers, IsShown("PopupAlert")));
    }

    [Fact]
    public void An_inviters_name_is_never_read_as_a_format()
    {
        InvitationAlert.EventPartyInvite(new() { masterName = "{0}x{", partyInstanceId = 4 });
        game.Frame();
        Assert.Matches(@"(?s)\{0\}x\{.*9 s left", TextOf("PopupAlert/PopupBackground/Display/Text"));
    }

    [Fact]
    public void Only_the_last_join_goes_on_when_the_list_of_parties_has_come()
    {
        game.Change(hero => hero.Of<LocalRealm.StoryProgress>().QuestId = 1_000);
        game.Sent.Clear();
        Ui.ForcedJoin.JoinParty(2, 1, 11);
        Ui.ForcedJoin.JoinParty(2, 3, 22);
        Assert.Equal(0, Hero.InDungeonInfo.PartyInstanceId);
        game.Seconds(1);
        Ui.ForcedJoin.SetForcedJoinPartyDungeon(true);
        game.Seconds(1);
        Assert.Equal([Protocol.ClientCommandName.kCommand_SecretChamberEnter], game.Sent.Where(command => $"{command}".EndsWith("Enter")));
    }

    [Theory]
    [InlineData(25, 5)]
    [InlineData(99, 0)]
    public void Advertising_waits_for_the_rest_of_its_interval(int secondsAgo, float rest)
    {
        Config.GameConfig.PartyDungeonAdInterval = 30;
        Hero.PartyDungeonAdvertiseTime = Config.GameConfig.GetCurrentServerTime().AddSeconds(-secondsAgo);
        Ui.PartyAdvertising.UpdatePartyDungeonAdvertise();
        game.Seconds(MathF.Max(rest - 0.1f, 0));
        Assert.NotNull(Ui.PartyAdvertising.ButtonTimer);
        game.Until(() => Ui.PartyAdvertising.ButtonTimer == null, 0.2f);
    }
}
