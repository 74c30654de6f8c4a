using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class PvpModeTests : IDisposable
{
    const string Button = "PanelCharacterInfo/ButtonPvp", Modes = "PanelPvpMode/PvpModeList";
    const int Chaos = 1, Justice = 4;

    readonly PlayedGame game = new((_, hero) => hero.Of<LocalRealm.PvpChoice>().ModeId = Justice);

    public void Dispose() => game.Dispose();

    static string Badge => Assert.Single(Hud(Button).Children).Need<Text>("Text").Content;
    int Preferred => game.App.Preferences.GetInt(PreferenceKeys.FieldPvpModeId);

    static string Marked => Hud(Modes).Children.Single(row => row.Need("Selected").Active).Name;

    static void Choose(int mode)
    {
        Press(Button);
        Assert.Equal($"PvpMode{Hero.PvpModeId}", Marked);
        Press($"{Modes}/PvpMode{mode}");
        Assert.False(IsShown(Modes));
    }

    [Fact]
    public void A_chosen_mode_is_the_heros_when_the_realm_has_taken_it()
    {
        Choose(Justice);
        Assert.DoesNotContain(ClientCommandName.kCommand_SetPvpMode, Config.ListSendedCommands.Names);

        Choose(Chaos);
        Assert.Equal((Chaos, Justice, "Justice"), (Preferred, Hero.PvpModeId, Badge));
        game.Settle();
        Assert.Equal((Chaos, Chaos, "Chaos"), (game.Saved.Of<LocalRealm.PvpChoice>().ModeId, Hero.PvpModeId, Badge));
        Assert.Contains(Say("A02_TXT_126", "Justice", "Chaos"), Toasts);
    }

    [Fact]
    public void The_last_choice_holds_though_the_answer_to_the_first_is_still_to_come()
    {
        game.Cable.IsSilent = true;
        foreach (int mode in (int[])[Chaos, Justice])
        {
            Press(Button);
            Press($"{Modes}/PvpMode{mode}");
        }
        game.Cable.IsSilent = false;
        game.Settle();
        Assert.Equal((Justice, Justice, Justice), (Preferred, Hero.PvpModeId, game.Saved.Of<LocalRealm.PvpChoice>().ModeId));
    }

    [Fact]
    public void Each_mode_has_its_own_row_in_whatever_order_they_come()
    {
        Config.PvpModeList = new(Config.PvpModeList.Where(mode => mode.PvpModeId != Chaos).Reverse());
        Ui.PvpModePanel.NamePvpModes();
        Press(Button);
        Assert.Equal((false, "Justice"), (IsShown($"{Modes}/PvpMode{Chaos}"), TextOf($"{Modes}/PvpMode{Justice}/PvpButton{Justice}/Text")));
    }

    [Fact]
    public void A_refused_mode_is_taken_back()
    {
        var tables = game.Realm.Data.Tables;
        tables.pvpModes = [.. tables.pvpModes.Where(mode => mode.pvpModeId != Chaos)];
        Choose(Chaos);
        Press(Button);
        game.Settle();
        Assert.Equal((Justice, Justice, "Justice", $"PvpMode{Justice}"), (Preferred, Hero.PvpModeId, Badge, Marked));
    }
}
