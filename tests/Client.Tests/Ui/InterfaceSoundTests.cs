using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class InterfaceSoundTests : IDisposable
{
    const int Potion = 1001;

    readonly PlayedGame game = Veteran();
    readonly Ear ear = new();

    public InterfaceSoundTests() => game.App.SoundDevice = ear;

    public void Dispose() => game.Dispose();

    string[] HeardOfTap(string path) => HeardOfTap(Hud(path));

    string[] HeardOfTap(SceneObject tapped)
    {
        ear.Heard.Clear();
        game.Tap(tapped.Rectangle.ScreenPoint);
        return Heard;
    }

    string[] Heard => [.. ear.Heard.Select(clip => clip.Name).Where(name => name.StartsWith("sound_gui_", StringComparison.Ordinal))];

    [Fact]
    public void A_window_clicks_with_its_dialogs_and_each_button_once()
    {
        const string window = "PanelPopupGameSetting/";
        Ui.OpenGameSettingPopup();
        game.Frame(2);
        Assert.Equal(["sound_gui_check"], HeardOfTap(window + "PopupBackground/Display2/Toggles/Toggle4"));
        Assert.Equal(["sound_gui_tab002"], HeardOfTap(window + "PopupBackground/Buttons/Button0"));
        Assert.Equal(["sound_gui_tab002"], HeardOfTap(window + "Popup/RootPopup/PopupBackground/ButtonClose"));
        Assert.Equal(["sound_gui_tab002"], HeardOfTap(window + "PopupBackground/ButtonClose"));
    }

    [Fact]
    public void The_mailbox_and_the_special_events_close_quietly()
    {
        Ui.OpenPostPopup();
        game.Frame(2);
        Assert.Equal(["sound_gui_check"], HeardOfTap("PanelPopupPost/PopupBackground/Display0/Title/Image"));
        Assert.Empty(HeardOfTap("PanelPopupPost/PopupBackground/ButtonClose"));
        Ui.OpenSpecialEventPopup();
        game.Seconds(1);
        Assert.Empty(HeardOfTap("PanelPopupSpecialEvent/PopupBackground/ButtonClose"));
    }

    [Fact]
    public void Some_buttons_are_silent_and_some_sound_as_a_check()
    {
        const string none = "", button = "sound_gui_tab002", check = "sound_gui_check", gacha = "PanelPopupGachaShop/PopupBackground/ButtonClose";
        (Action Open, Func<SceneObject> Tapped, string Sound)[] taps =
        [
            (() => { }, () => Hud("PanelMenuBottom/Toggle"), button),
            (Ui.OpenGrowthPopup, () => Hud("PanelPopupGrowth/PopupBackground/Toggles/Toggle1"), button),
            (Ui.OpenNewServerPopup, () => Hud("PanelPopupNewServer/PopupBackground/ButtonClose"), none),
            (PlayTimePanel.OpenPopupTime, () => Hud("PanelPopupTime/Background/ButtonClose"), none),
            (Ui.OpenGachaMarketPopup, () => Hud(gacha), button),
            (() => Ui.OpenGachaMarketPopup(1), () => Hud(gacha), button),
            (() => game.Ask(Ui.OpenPartyPopup, Requests.SendPartyCreate), () => Hud("PanelPopupParty").GetInChildren<HeroCard>()[0].Object, none),
            (() =>
            {
                Ui.OpenGrowthPopup();
                Press("PanelPopupGrowth/PopupBackground/Toggles/Toggle1");
            }, () => Hud("PanelPopupGrowth").GetInChildren<GearSetsPage>().Single().Need<Rows>("ImageRightBackground/TierToggles")[2], check),
        ];
        foreach (var (row, (open, tapped, sound)) in taps.Index())
        {
            open();
            game.Seconds(0.5f); // a sooner tap at the same place would belong to the last one
            Assert.Equal((row, sound), (row, string.Join(' ', HeardOfTap(tapped()))));
            game.Ask(Ui.ClearPopup);
        }
    }

    [Fact]
    public void What_the_hero_has_gained_is_heard()
    {
        game.Change(hero => (hero.Self.achievePoint, hero.Self.hp, hero.Self.gold, hero.Self.magicPowder) = (500, 1, 1_000_000, 1_000));
        game.Give(Potion);
        game.Reenter();
        ear.Heard.Clear();
        game.Ask(() => Requests.SendUseHPPotion(SlotOf(Potion).SlotNo, false));
        game.Ask(() => Requests.SendLevelUpSkill(Own.AccountHeroSkillList[0].HeroSkillId));
        game.Ask(Requests.SendAcquireAchieve);
        Ui.ShowVipLevelUpEffect(3);
        Assert.Equal(["sound_gui_potion", "sound_gui_skillup", "sound_gui_gettitle", "sound_gui_gradeup"], Heard);
    }
}
