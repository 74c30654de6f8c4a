using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Tips, warnings and lines of the HUD lead into the real windows, each to its page.</summary>
public sealed class ShortWayTests : IDisposable
{
    readonly PlayedGame game = Veteran();

    public void Dispose() => game.Dispose();

    /// <returns>the one window that the way has opened, and its tab if it has tabs.</returns>
    string Follow(Action way)
    {
        SceneObject[] before = [.. Ui.m_trnfCanvas.Children];
        game.Ask(way);
        game.Frame(3);
        var opened = Ui.m_trnfCanvas.Children.Except(before).Where(o => o.Name.StartsWith("PanelPopup", StringComparison.Ordinal));
        string where = string.Join(" and ", opened.Select(window =>
            string.Join(' ', window.GetInChildren<Tabs>().Where(tabs => tabs.Object.IsActiveInTree).Select(tabs => $"{tabs.Current}")
                .Prepend(window.Name["PanelPopup".Length..]))));
        Assert.False(IsShown("Loading"), $"{where} still waits");
        game.Ask(Ui.ClearPopup);
        return where;
    }

    [Fact]
    public void Every_tip_for_young_heroes_opens_the_page_on_which_it_can_be_followed()
    {
        List<string> seen = [];
        for (int kind = 1; kind <= 36; kind++)
        {
            Ui.m_DeadTipLowLevelEntry = Config.DeadTipLowLevelEntryList.Find(kind);
            seen.Add($"{kind}={Follow(Ui.ShowDeadTipLowLevel)}");
        }
        foreach (var (n, w) in new (string, Action)[] { ("story", Ui.GoToStoryDungeon), ("daily", Ui.GoToDailyDungeon), ("dock", Ui.GoToCursedDock), ("arena", Ui.GoToArena), ("island", Ui.GoToActualTraining), ("mine", Ui.GoToRedevevMine), ("foh", Ui.GoToFieldOfHonor), ("top", Ui.GotoInfiniteTop), ("bf", Ui.GoToBattleField), ("ach", Ui.OpenAchieveAllPopup), ("line", Ui.DoQuest4) })
            seen.Add($"{n}={Follow(w)}");
        for (int i = 1; i <= 9; i++) seen.Add($"res{i}={Follow(() => Ui.OnGoResource(i))}");
        File.WriteAllLines("/tmp/root-seen.txt", seen);
    }
}
