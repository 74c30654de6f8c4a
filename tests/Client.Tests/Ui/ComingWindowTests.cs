/*
 * Opens a window marked as not built and checks that Open refuses it, that a toast says so, that
 * no popup counts as open and that the player stays in his land.
 */
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class ComingWindowTests
{
    [Fact]
    public void A_window_that_is_still_to_come_says_so_and_leaves_the_player_where_he_is()
    {
        using var game = new PlayedGame((_, hero) => hero.ContinentId = 1);
        Assert.False(Ui.Open(new Window<SceneObject>("gui_guild", "PanelPopupGuild", GameUI.Popup.Guild) { IsNotBuilt = true }));
        game.Seconds(0.5f);
        Assert.Contains(Say("A99_TXT_900"), Toasts);
        Assert.Equal(0, Ui.m_nPopup);
        Assert.True(game.IsIn(1));
    }
}
