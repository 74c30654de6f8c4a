using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class GetWayTests
{
    const string Ways = "PanelPopupGetWay/PopupBackground/ScrollRect/Viewport/Content";

    int closed;

    void Lack(ShortageItem shortage) => Ui.OpenGetWayPopup(shortage, () => closed++);

    [Fact]
    public void Every_shortage_has_its_texts_pictures_and_menus()
    {
        using var game = Veteran();
        List<int> menus = [];
        foreach (var shortage in Enum.GetValues<ShortageItem>())
        {
            Lack(shortage);
            Ui.WaysPopup.IsMenuActivateEvent = menu =>
            {
                menus.Add(menu);
                return false;
            };
            Assert.DoesNotContain("A26", TextOf("PanelPopupGetWay/PopupBackground/ImageTitle/Text"));
            foreach (var row in Hud(Ways).Children.Where(row => row.Active))
            {
                Assert.NotNull(row.Need<Image>("Image").Sprite);
                Assert.Matches("^[A-Z][a-z]", row.Need<Text>("Text").Content);
                Ui.WaysPopup.Need<Button>("PopupBackground/ButtonClose").Clicked.Clear();
                row.Get<Button>().Press();
                Ui.ClearPopup();
            }
        }
        Assert.Single(Ui.TopCanvas.Children, child => child.Name == "PanelPopupGetWay");
        Assert.All([.. menus, 8, 34, 43], menu => Assert.NotNull(Config.MenuActivationList.Find(menu)));
    }

    [Fact]
    public void A_way_closes_the_caller_and_itself_unless_it_is_barred()
    {
        using var game = new PlayedGame((_, hero) => hero.ContinentId = 1);
        Lack(ShortageItem.Heart);
        Assert.Equal(Say("A02_TXT_097", Config.MenuActivationList.Find(3).Title), game.Ask(() => Press($"{Ways}/Way1")));
        Lack(ShortageItem.HonorSymbol);
        Assert.Equal(Say("A26_TXT_900"), game.Ask(() => Press($"{Ways}/Way0")));
        Assert.Equal(0, closed);
        Press($"{Ways}/Way1");
        Assert.Equal((1, true, true), (closed, Ui.WaysPopup == null, SceneObject.Any<PopupMapControl>().isGetWay));

        Ui.OpenGetWayPopup(ShortageItem.Heart, SceneObject.Any<PopupMapControl>().Object);
        Ui.WaysPopup.IsMenuActivateEvent = _ => true;
        Press($"{Ways}/Way0");
        Assert.True(SceneObject.Any<PopupMapControl>() != null, "the way to dismantling pets leaves the caller open");
    }

    [Fact]
    public void A_resource_that_is_barred_says_what_opens_it()
    {
        using var game = new PlayedGame((_, hero) => hero.ContinentId = 1);
        Assert.Equal(Say("A23_TXT_068", GameUI.GetRemoteWarehouseEnabledVIPLevel()), game.Ask(() => Ui.OnGoResource(1)));
        Assert.Equal(Say("A03_TXT_388", Config.MenuActivationList.Find(43).RequiredMainQuestId), game.Ask(() => Ui.OnGoResource(9)));
    }
}
