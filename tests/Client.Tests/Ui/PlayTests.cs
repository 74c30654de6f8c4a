using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using Zererizoz.Protocol;
using Zererizoz.Wire;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>The interface in play: ways from place to place, and what happens when the link is lost.</summary>
public sealed class PlayTests : IDisposable
{
    readonly Realm realm = new(new() { Languages = [Language.English], TextFiles = [BuiltContent.Texts], Network = new MemoryNetwork() });
    readonly StartedGame game;
    readonly Cable cable;

    public PlayTests()
    {
        game = new(realm, hasWorld: true);
        cable = new(realm.Options.Network);
        game.App.Part<ConnectionSettings>().Link = new() { Network = cable };
        game.ComeToLobby();
        foreach (string bundle in (string[])["gui_map", "npc", "monster", "equip_1", "gui_game"]) game.App.AddBuiltBundle(bundle);
        game.EnterServer();
        game.Controller.CreateHero(1, 2, "Mirabel");
        UntilIn("Town");
        Assert.Empty(game.Errors);
    }

    public void Dispose()
    {
        game.Dispose();
        realm.Dispose();
    }

    static GameUI Ui => GameUI.Inst;

    void Seconds(float seconds) => game.Frame((int)(seconds * 60));

    /// <summary>The place is complete, and the hero stands in it.</summary>
    void UntilIn(string scene) =>
        game.Until(() => game.App.Scenes.Active.Name == scene && !Ui.IsSceneChanging && Ui.IsMovable && InGameController.Inst?.FindPlayer() != null);

    string[] Scenes => [.. game.App.Scenes.Loaded.Select(scene => scene.Name)];

    // --- From place to place ---

    static void TravelTo(int continentId)
    {
        var land = Config.ContinentList.Find(continentId);
        InGameController.Inst.Teleport(continentId, new(land.StartXPosition, 0, land.StartZPosition), 0);
    }

    [Fact]
    public void One_place_follows_another()
    {
        TravelTo(continentId: 1);
        Ui.m_trnfCanvas.Find("PanelDeadPopup").Active = true;
        Ui.m_nDeadSec = 0;
        Ui.Run(Ui.MoveScene); // comes too late
        Assert.True(Ui.m_trnfCanvas.Find("PanelDeadPopup").Active);
        Assert.False(Ui.IsMovable);
        Assert.True(Ui.LoadingCtrl.IsLoadingActiveSelf);
        UntilIn("Region_01");
        Seconds(1);
        Assert.False(Ui.LoadingCtrl.IsLoadingActiveSelf);
        Assert.Equal(["GameUI", "Region_01"], Scenes);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_place_that_is_missing_leads_back_to_the_start()
    {
        Ui.Run(Ui.LoadScene, "Nowhere");
        game.Until(() => game.Question != null);
        Assert.Equal(Config.Dic["A01_TXT_072"], game.Question);
        game.Press();
        game.Until(() => game.App.Scenes.Active.Name == "Intro");
        Assert.Equal(["Intro"], Scenes);
    }

    // --- A lost link ---

    string Countdown(int seconds) => string.Format(Config.Dic["A02_TXT_134"], seconds);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_lost_link_the_hero_is_back_where_he_was(bool whileChanging)
    {
        TravelTo(continentId: 1);
        UntilIn("Region_01");
        if (whileChanging) TravelTo(continentId: 0);
        var place = SceneObject.Any<InGame>();
        cable.Pull();
        game.Until(() => game.Question != null, 2);
        Seconds(2);
        Assert.Equal(Countdown(118), game.Question);
        Assert.False(game.Button().IsInteractable);
        Seconds(1.5f);
        Assert.True(game.Button().IsInteractable);

        cable.IsPulled = false;
        game.Press();
        game.Until(() => place == null);
        UntilIn("Region_01");
        Assert.Null(game.Question);
        Assert.Equal((0, 0), (Ui.ReConnTryCount, Ui.ReConnAutoTryCount));
    }

    [Fact]
    public void Nobody_is_there_and_the_game_tries_once_by_itself()
    {
        game.App.Time.Scale = 20;
        cable.Pull();
        Seconds(5);
        Assert.Equal(0, Ui.ReConnAutoTryCount);
        game.Until(() => Ui.ReConnAutoTryCount == 1, 2);
        game.Until(() => game.App.Scenes.Active.Name == "Intro", 1);
    }

    [Fact]
    public void After_five_attempts_in_vain_play_ends()
    {
        cable.Pull();
        for (int i = 1; i <= 5; i++)
        {
            game.Until(() => game.Question == Countdown(116));
            game.Press();
            Assert.Equal(i, Ui.ReConnTryCount);
        }
        game.Until(() => game.Question == Countdown(116));
        game.Press();
        game.Until(() => game.App.Scenes.Active.Name == "Intro");
    }

    [Fact]
    public void Who_was_signed_out_by_another_login_is_not_connected_again()
    {
        realm.Players.Single().Send(new SEBUserLoginDuplicatedEventBody());
        game.Until(() => game.Question != null);
        cable.Pull();
        Seconds(2);
        Assert.Equal(Config.Dic["A02_TXT_141"], game.Question);
    }

    // --- Windows ---

    void AddWindow(string name) =>
        game.App.AddBundle($"gui_{name}", "template", (name, """<Image size="500" with="PopupBannerControl"><Object name="PopupBackground"><Button name="ButtonClose" /></Object></Image>"""));

    static SceneObject[] Open(string name) => [.. Ui.m_trnfCanvas.Children.Concat(Ui.m_trnfCanvas2.Children).Where(child => child.Name == name)];

    [Fact]
    public void Windows_open_once_and_close_in_every_way()
    {
        foreach (string name in (string[])["Tasks", "Card", "Shop"]) AddWindow(name);
        int closed = 0;
        var tasks = new Window<PopupBannerControl>("gui_Tasks", "Tasks", GameUI.Popup.Assignment) { Closed = _ => closed++ };
        var card = new Window<SceneObject>("gui_Card", "Card") { IsOnTop = true, IsPlaced = true, StartsAnew = true };
        var shop = new Window<PopupBannerControl>("gui_Shop", "Shop", GameUI.Popup.LuxuryMarket) { StaysOpen = true };

        Assert.True(Ui.Open(tasks, _ => Ui.SetPopupPage(1701)));
        Assert.True(Ui.Open(tasks));
        Assert.Equal(1701, Ui.m_nPopup);
        var window = Assert.Single(Open("Tasks"));
        Assert.Equal(Ui.canvas.Width, window.Rectangle.Width);
        window.Find<Button>("PopupBackground/ButtonClose").Press();
        Assert.Equal((0, 1), (Ui.m_nPopup, closed));
        Assert.Null(Ui.Find(tasks));
        Assert.False(Ui.PopupClear.HasHandlers);

        Ui.Open(tasks);
        Ui.Open(card);
        var first = Ui.Find(card);
        Ui.Open(card);
        Assert.True(first.IsDestroyed);
        Ui.Open(shop);
        Assert.Equal((Ui.m_trnfCanvas2, 500), (Ui.Find(card).Parent, Ui.Find(card).Rectangle.Width));
        Ui.ClearPopup();
        Assert.Equal((0, 2), (Ui.m_nPopup, closed));
        Assert.Empty(Open("Tasks").Concat(Open("Card")));
        Ui.Close(shop);
        Assert.Empty(Open("Shop"));

        Assert.False(Ui.Open(new Window<SceneObject>("gui_Tasks", "Nothing", GameUI.Popup.Guild)));
        Assert.Equal(0, Ui.m_nPopup);
    }

    [Fact]
    public void A_window_that_asks_is_busy_until_it_is_answered_or_closed_or_the_link_is_lost()
    {
        AddWindow("Asking");
        var sign = Ui.m_trnfCanvas2.Find("Loading");
        var window = new Window<SceneObject>("gui_Asking", "Asking") { Asks = true, StartsAnew = true };
        var refused = new PotionAutoRateBattleSettingCommandBody { hpPotionAutoRate = 101 };

        OpenAndAsk();
        Ui.Close(window);
        Assert.False(sign.Active);
        OpenAndAsk(); // while the same question is still under way
        game.Until(() => !sign.Active, 1);

        cable.Pull();
        OpenAndAsk();
        game.Until(() => game.Question != null, 2);
        Assert.False(sign.Active);

        void OpenAndAsk()
        {
            Ui.Open(window, _ => Ui._controller.SendGenericCommand(refused));
            Assert.True(sign.Active);
        }
    }
}
