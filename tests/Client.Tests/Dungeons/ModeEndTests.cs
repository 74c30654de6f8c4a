using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedBattle;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class ModeEndTests
{
    /// <summary>A result that is on the screen for a second, or a toast.</summary>
    static void AssertTold(PlayedGame game)
    {
        int shownFrames = 0;
        string[] toasts = [": defeat.", Say("A07_TXT_905", Config.GoldDungeonList[0].RewardDuration), Say("A07_TXT_906")];
        game.Until(() =>
        {
            shownFrames = Hud(Result.TrimEnd('/')) is { IsActiveInTree: true } result && result.Children.Any(child => child.Active) ? shownFrames + 1 : 0;
            return shownFrames > StartedGame.FramesPerSecond || Toasts.Any(toast => toasts.Any(toast.Contains));
        }, 20);
    }

    [Theory, MemberData(nameof(PlayedRun.All), MemberType = typeof(PlayedRun))]
    public void The_player_reads_how_it_has_ended(string run)
    {
        foreach (bool isWon in (bool[])[false, true])
        {
            using var game = PlayedRun.Guildsman();
            game.Play(run);
            game.Part.Run.End(isWon);
            AssertTold(game);
        }
    }

    [Theory, InlineData(nameof(CityRun)), InlineData(nameof(ChamberRun))]
    public void Who_loses_reads_in_town_what_he_has_for_it(string run)
    {
        using var game = PlayedRun.Guildsman();
        game.Play(run);
        var (mode, gold) = (Config.ModeAt(Scene.Location), Own.OwnGold);
        game.Part.Run.End(isWon: false);
        game.UntilIn(0);
        game.Until(() => Toasts.Any(toast => toast.StartsWith(mode.Name + ": defeat. For your part in it you get ")), 5);
        Assert.Contains(Toasts, toast => toast.EndsWith($" and {Own.OwnGold - gold:n0} gold."));
    }

    [Theory, InlineData(Venture.Arena), InlineData(Venture.Tournament)]
    public void Who_has_had_the_days_rewards_is_told_before_he_fights_for_nothing(Venture battle)
    {
        using var game = Veteran((realm, hero) => realm.Today(hero)[battle.Plays()] = 2);
        game.SkipToTheOpeningOf(battle, seconds: 30);
        game.UntilInside(() =>
        {
            AskToEnter(battle);
            game.UntilToast("A10_TXT_908");
        });
        game.LeaveFor(0);
        game.OpenPage(2);
        game.Ask(() => (battle == Venture.Arena ? (FlightMission)Config.Arena : Config.TournamentArenaTrial).Ask(entersAtOnce: false));
        Assert.Contains(Say("A10_TXT_908"), TextOf(PlayedTraining.Popup + "EnterPopup/PopupBackground/TextRules"));
    }
}
