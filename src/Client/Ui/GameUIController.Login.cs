using Zererizoz.Wire;

namespace Zererizoz.Client;

// The hero's entry into each scene, and the way back into play after the link was lost: the server's health, the hero's
// snapshot, login, hero, whereabouts. Whatever stops it sends the player to the sign-in.
public partial class GameUIController
{
    public void SendEnterTown()
    {
        Log.Info("SendEnterTown");
        SendGenericCommand(new HeroLoginCommandBody());
    }

    // --- Back into play ---

    public void HealthCheckServer()
    {
        if (Config.ServiceMode != EnServiceMode.Rirarovev)
        {
            AccountHeroInfo();
            return;
        }
        AskDevice(new HealthCheckServerNACommand { ServerId = Config.SelectedServerId }, "HealthCheckServer", "HealthCheckServerNA", check =>
        {
            if (!check.IsOK) EndLogin();
            else if (check.Response.IsOK) AccountHeroInfo();
            else Ui.GotoLogin();
        });
    }

    public void AccountHeroInfo()
    {
        const int unknownHero = 101;
        var info = new AccountHeroInfoGSCommand { GameAccessToken = Config.AccessToken, CharacterAccountId = Hero.CharacterAccountId };
        info.Finished += () =>
        {
            if (info.IsAllOK)
            {
                ForgetTrade();
                info.Response.Character.Errand = Hero.Errand with { Travel = Travel.None };
                info.Response.Character.KeepGoodsBuffsOf(Hero);
                Config.SelectedPlayCharacter = info.Response.Character;
                SendLogin();
                return;
            }
            if (!info.IsOK) Log.Error(info.Trace());
            else if (info.Response.Result != unknownHero)
                Log.Info($"AccountHeroInfoGSCommand_Finished : {info.Response.Result} :: {info.Response.ErrorMessage}");
            EndLogin();
        };
        info.Run();
    }

    public void SendLogin() => SendGenericCommand(new LoginCommandBody { accessToken = Config.AccessToken });

    public void ResponseLoginUIHandler()
    {
        Hero.RealtimeSinceStartup = Hero.WarehouseRealtimeSinceStartup = Clock.RealNow;
        SendGenericCommand(new ChangeHeroCommandBody { targetAccountHeroId = Hero.CharacterAccountId });
    }

    /// <summary>The server doesn't take the login. The link ends, and that is handled like any lost one.</summary>
    public void OnLoginRefused(int returnCode)
    {
        PeerEngine.Instance.Disconnect();
        Ui.Reconnection.ReStatrt(nameof(LinkStatus.Disconnect));
    }

    public void SendMyAccountHeroInfo()
    {
        Config.SetOfferwallUser();
        SendGenericCommand(new MyAccountHeroInfoCommandBody { accountHeroId = Hero.CharacterAccountId });
    }

    /// <summary>The hero is in the town, or in a region with a number.</summary>
    public void ResponseMyAccountHeroInfo(MyAccountHeroInfoResponseBody body)
    {
        string scene = FieldScene.Of(body.continentId);
        Log.Info(scene);
        Ui.Run(Ui.SceneChanger.ReloadScene(scene));
    }

    /// <summary>The hero can't be played on.</summary>
    public void EndLogin(int returnCode = 0) => Ui.Alert(Config.Dic["A01_TXT_072"], Config.Dic["A04_BTN_016"], Ui.GotoLogin);

    /// <summary>Somebody else plays with the account now.</summary>
    public void EventLoginDuplicatedEvent() => Ui.Alert(Config.Dic["A02_TXT_141"], Config.Dic["A04_BTN_016"], Ui.GotoLogin);

    // --- The server's clock ---

    public void SendGetTime() => SendGenericCommand(new GetTimeCommandBody());

    public void ResponseGetTime(GetTimeResponseBody body)
    {
        Config.GameConfig.ServerTime = body.time;
        Ui.UpdateGetTime();
    }

    // --- Called by name only ---

    /// <summary>The hero leaves play, and the start scene opens. Everything else that leads there only ends the link.</summary>
    public void SendHeroLogout() => SendGenericCommand(new HeroLogoutCommandBody());

    /// <summary>A battlefield doesn't let the hero in, so he goes back to where he was.</summary>
    public void MovePrevScene() => Ui.Run(Ui.SceneChanger.LoadScene(FieldScene.Of(Hero.ContinentId)));

    public void EventHeartBeat() => SendGenericEvent(new CEBHeartBeatEventBody());
}

sealed class LoginUIHandler(GameUIController ui)
    : ReplyHandler<LoginResponseBody>(ui.ResponseLoginUIHandler, refused: ui.OnLoginRefused);

sealed class ChangeHeroUIHandler(GameUIController ui)
    : ReplyHandler<ChangeHeroResponseBody>(ui.SendMyAccountHeroInfo, refused: ui.EndLogin);

sealed class MyAccountHeroInfoUIHandler(GameUIController ui)
    : ReplyHandler<MyAccountHeroInfoResponseBody>(ui.ResponseMyAccountHeroInfo, refused: ui.EndLogin);

sealed class GetTimeHandler(GameUIController ui) : ReplyHandler<GetTimeResponseBody>(ui.ResponseGetTime);
