using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>The windows in which an account moves to another service, over the lobby.</summary>
public sealed class RelocationTests : IDisposable
{
    readonly Realm realm = new(StartedGame.RealmOptions with
    {
        BundleFolder = BuiltContent.Bundles,
        SystemSettings = new Dictionary<string, string> { ["serviceRelocationRequestBtnYn"] = "Y" },
    });
    readonly StartedGame game;

    public RelocationTests()
    {
        game = new(realm);
        game.ComeToLobby();
    }

    public void Dispose()
    {
        game.Dispose();
        realm.Dispose();
    }

    static SceneObject Window => SceneObject.Any<RelocationWindow>() is var window && window != null ? window.Object : null;

    static bool IsShown(string path) => Window.Need(path).IsActiveInTree;

    static void Press(string path) => Window.Need<Button>(path).Press();

    /// <summary>Gives an address and sends it.</summary>
    void Give(string address)
    {
        Window.Need<InputField>("InputEmailPanel/Popup/InputField").Content = address;
        Press("InputEmailPanel/Popup/ButtonConfirm");
        if (game.Question == null) Press("CheckEmailAddressPanel/Popup/ButtonOk");
    }

    void Read(string expected)
    {
        game.Until(() => game.Question != null);
        Assert.Contains(expected, game.Question);
        game.Press();
    }

    [Fact]
    public void The_wheel_ends_with_a_window_that_is_closed_before_its_answer()
    {
        game.Slow.Add("ServiceRelocationInfo");
        game.View.OpenServiceRelocationPopup();
        var wheel = SceneObject.Named("Canvas2/Loading");
        Assert.True(wheel.Active);
        Press("PopupBackground/ButtonClose");
        game.Frame();
        Assert.False(wheel.Active);
    }

    [Fact]
    public void A_player_applies_and_confirms_the_address()
    {
        SceneObject.Named("Canvas/MainLobby/ServiceRelocation").Get<Button>().Press();
        game.Frame(5);
        Press("PopupBackground/ButtonApply");
        Give("MIRA");
        Read("isn't an e-mail address");
        Give("mira@example.com");
        Read("mira@example.com");
        game.Until(() => IsShown("PopupBackground/EmailState"));
        Assert.Contains("not confirmed", Window.Need<Text>("PopupBackground/EmailState").Content);
        Assert.False(IsShown("PopupBackground/ButtonApply"));

        // Sending the letter again, and then another address: what is confirmed last is sent.
        Press("PopupBackground/ButtonMailResend");
        Press("CheckEmailAddressPanel/Popup/ButtonCancel");
        Press("PopupBackground/ButtonMailChange");
        Give("brisa@example.com");
        // The letter was opened in the meantime.
        Read("confirmed already");
        Assert.Equal("ServiceRelocationEmailChange", game.Asked[^1]);
        Press("PopupBackground/ButtonClose");
        Assert.Null(Window);
        Assert.Equal(IntroOperation.MainLobby, game.View.CurrentOperation);
        Assert.DoesNotContain(game.Errors, error => !error.Contains("ServiceRelocation"));
    }

    [Fact]
    public void Whoever_declines_the_warning_stays_and_a_guest_is_refused()
    {
        game.View.OpenServiceTransferPopup();
        game.Until(() => IsShown("CheckDeleteAccountPanel"));
        Assert.False(IsShown("PopupBackground"));
        Press("CheckDeleteAccountPanel/Popup/ButtonCancel");
        Assert.Null(Window);

        game.View.OpenServiceTransferPopup();
        game.Until(() => IsShown("CheckDeleteAccountPanel"));
        Press("CheckDeleteAccountPanel/Popup/ButtonOk");
        Press("PopupBackground/ButtonApply");
        Give("mira@example.com");
        Read("게스트 유저");

        game.Answers["ServiceRelocationStart"] = """{"result":7,"errMsg":"closed"}""";
        Press("CheckEmailAddressPanel/Popup/ButtonOk");
        Read("# Response.result: 7");
    }
}
