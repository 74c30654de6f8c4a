using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The interface in play: ways from place to place, and what happens when the link is lost.</summary>
public sealed class PlayTests : IDisposable
{
    readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    string[] Scenes => [.. game.App.Scenes.Loaded.Select(scene => scene.Name)];

    // --- From place to place ---

    [Fact]
    public void One_place_follows_another()
    {
        SetOutFor(continentId: 1);
        Ui.MainCanvas.Need("PanelDeadPopup").Active = true;
        Ui.DeathPanel.SecondsLeft = 0;
        Ui.Run(Ui.DeathPanel.MoveScene); // comes too late
        Assert.True(Ui.MainCanvas.Need("PanelDeadPopup").Active);
        Assert.False(Ui.IsMovable);
        Assert.True(Ui.LoadingCtrl.IsLoadingActiveSelf);
        game.UntilIn(1);
        game.Seconds(1);
        Assert.False(Ui.LoadingCtrl.IsLoadingActiveSelf);
        Assert.Equal(["GameUI", "Region_01"], Scenes);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_place_that_is_missing_leads_back_to_the_start()
    {
        Ui.Run(Ui.SceneChanger.LoadScene, "Nowhere");
        game.Until(() => game.Started.Question != null);
        Assert.Equal(Config.Dic["A01_TXT_072"], game.Started.Question);
        game.Started.Press();
        game.Until(() => game.App.Scenes.Active.Name == "Intro");
        Assert.Equal(["Intro"], Scenes);
        Assert.True(game.Errors.Remove("there is no scene 'Nowhere'"));
    }

    [Fact]
    public void Who_leaves_for_another_hero_just_as_his_own_sets_off_gets_the_start_alone()
    {
        Ui.GotoCharacterSelect();
        Ui.Run(Ui.SceneChanger.LoadScene, "Region_01");
        game.Started.Until(IntroOperation.CharacterSelect);
        Assert.Equal(["Intro"], Scenes);
    }

    // --- A lost link ---

    static string Countdown(int seconds) => Say("A02_TXT_134", seconds);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_lost_link_the_hero_is_back_where_he_was(bool whileChanging)
    {
        game.TravelTo(1);
        if (whileChanging) SetOutFor(continentId: 0);
        var place = SceneObject.Any<InGame>();
        game.Cable.Pull();
        game.Until(() => game.Started.Question != null, 2);
        game.Seconds(2);
        Assert.Equal(Countdown(118), game.Started.Question);
        Assert.False(game.Started.Button().IsInteractable);
        game.Seconds(1.5f);
        Assert.True(game.Started.Button().IsInteractable);

        game.Cable.IsPulled = false;
        game.Started.Press();
        game.Until(() => place == null);
        game.UntilIn(1);
        Assert.Null(game.Started.Question);
        Assert.Equal((0, 0), (Ui.Reconnection.ReConnTryCount, Ui.Reconnection.ReConnAutoTryCount));
    }

    [Fact]
    public void The_question_about_a_lost_link_lies_before_all_cards_and_comes_back_after_another_question()
    {
        Ui.OpenQuestRewardPopup("");
        game.Cable.Pull();
        game.Until(() => game.Started.Question != null, 2);
        game.Seconds(3.5f);
        var button = game.Started.Button().Rectangle;
        var front = game.App.Ui.Hits(button.ToScreen(button.Area.Center))[0].Object;
        Assert.Contains(game.Started.Button(), front.GetInParents<Button>() is { } found ? [found] : Array.Empty<Button>());

        Ui.Confirm("Replace it?", null);
        game.Seconds(2);
        Assert.Equal("Replace it?", game.Started.Question);
        game.Started.Press(2);
        game.Until(() => game.Started.Question?.StartsWith(Countdown(113)[..20], StringComparison.Ordinal) == true, 2);
        game.Cable.IsPulled = false;
        game.Started.Press();
        game.Until(() => PeerEngine.Instance.State == GameState.Connected, 2);
        game.UntilIn(0);
    }

    [Fact]
    public void A_login_that_is_refused_after_a_lost_link_counts_as_another_loss()
    {
        string known = Config.AccessToken;
        Config.AccessToken = "forgotten";
        Ui._controller.SendLogin();
        game.Until(() => game.Started.Question == Countdown(116), 6);
        Config.AccessToken = known;
        var place = SceneObject.Any<InGame>();
        game.Started.Press();
        game.Until(() => place == null);
        game.UntilIn(0);
    }

    [Fact]
    public void A_hero_who_logs_out_leaves_for_the_start()
    {
        Ui._controller.SendHeroLogout();
        game.Started.Until(IntroOperation.MainLobby);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Nobody_is_there_and_the_game_tries_once_by_itself()
    {
        game.App.Time.Scale = 20;
        game.Cable.Pull();
        game.Seconds(5);
        Assert.Equal(0, Ui.Reconnection.ReConnAutoTryCount);
        game.Until(() => Ui.Reconnection.ReConnAutoTryCount == 1, 2);
        game.Until(() => game.App.Scenes.Active.Name == "Intro", 1);
    }

    [Fact]
    public void After_five_attempts_in_vain_play_ends()
    {
        game.Cable.Pull();
        for (int i = 1; i <= 5; i++)
        {
            game.Until(() => game.Started.Question == Countdown(116));
            game.Started.Press();
            Assert.Equal(i, Ui.Reconnection.ReConnTryCount);
        }
        game.Until(() => game.Started.Question == Countdown(116));
        game.Started.Press();
        game.Until(() => game.App.Scenes.Active.Name == "Intro");
    }

    [Fact]
    public void Who_was_signed_out_by_another_login_is_not_connected_again()
    {
        game.Realm.Players.Single().Send(new SEBUserLoginDuplicatedEventBody());
        game.Until(() => game.Started.Question != null);
        game.Cable.Pull();
        game.Seconds(2);
        Assert.Equal(Config.Dic["A02_TXT_141"], game.Started.Question);
    }

    /// <summary>That one may never sign in, for example because it is closed while it loads.</summary>
    [Fact]
    public void Who_asks_for_his_hero_in_a_second_game_reads_in_the_first_that_it_is_out_of_play()
    {
        using var second = new Visitor(game.Realm) { AccessToken = LocalRealm.Accounts.SignIn(game.Realm.Players.Single().Account) };
        second.Snapshot(game.Saved.Id);
        game.Until(() => game.Started.Question == Config.Dic["A02_TXT_141"], 3);
    }

    // --- Windows ---

    void AddWindow(string name) =>
        game.App.AddBundle($"gui_{name}", "template",
            (name, """<Image size="500" with="PopupBannerControl"><Object name="PopupBackground"><Button name="ButtonClose" /></Object></Image>"""));

    static SceneObject[] Open(string name) => [.. Ui.MainCanvas.Children.Concat(Ui.TopCanvas.Children).Where(child => child.Name == name)];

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
        Assert.Equal(1701, Ui.PopupCode);
        var window = Assert.Single(Open("Tasks"));
        Assert.Equal(Ui.canvas.Width, window.Rectangle.Width);
        window.Need<Button>("PopupBackground/ButtonClose").Press();
        Assert.Equal((0, 1), (Ui.PopupCode, closed));
        Assert.Null(Ui.Find(tasks));
        Assert.False(Ui.PopupClear.HasHandlers);

        Ui.Open(tasks);
        Ui.Open(card);
        var first = Ui.Find(card);
        Ui.Open(card);
        Assert.True(first.IsDestroyed);
        Ui.Open(shop);
        Assert.Equal((Ui.TopCanvas, 500), (Ui.Find(card).Parent, Ui.Find(card).Rectangle.Width));
        Ui.ClearPopup();
        Assert.Equal((0, 2), (Ui.PopupCode, closed));
        Assert.Empty(Open("Tasks").Concat(Open("Card")));
        Ui.Close(shop);
        Assert.Empty(Open("Shop"));

        Assert.False(Ui.Open(new Window<SceneObject>("gui_Tasks", "Nothing", GameUI.Popup.Guild)));
        Assert.Equal(0, Ui.PopupCode);
    }

    [Fact]
    public void A_window_that_asks_is_busy_until_it_is_answered_or_closed_or_the_link_is_lost()
    {
        AddWindow("Asking");
        var sign = Ui.TopCanvas.Find("Loading");
        var window = new Window<SceneObject>("gui_Asking", "Asking") { Asks = true, StartsAnew = true };
        var refused = new PotionAutoRateBattleSettingCommandBody { hpPotionAutoRate = 101 };

        OpenAndAsk();
        Ui.Close(window);
        Assert.False(sign.Active);
        OpenAndAsk(); // while the same question is still under way
        game.Until(() => !sign.Active, 1);

        game.Cable.Pull();
        OpenAndAsk();
        game.Until(() => game.Started.Question != null, 2);
        Assert.False(sign.Active);

        void OpenAndAsk()
        {
            Ui.Open(window, _ => Ui._controller.SendGenericCommand(refused));
            Assert.True(sign.Active);
        }
    }
}
