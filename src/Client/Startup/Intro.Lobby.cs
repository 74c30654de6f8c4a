namespace Zererizoz.Client;

// The lobby, the panels over it, and what is shown on the way into a server.
public sealed partial class Intro
{
    public void MainLobby_Open(Server server)
    {
        SetOperation(IntroOperation.MainLobby);
        ClearScreens();
        Stage.ShowTown();
        Lobby.Open();
        ShowAccount(server);
        PlayMusic(MainBGM);
    }

    /// <summary>Another account may have been on another server.</summary>
    public void ShowAccount(Server server)
    {
        Lobby.ShowPlayer(Config.CurrentUser);
        Lobby.ShowServer(controller.IsServerKnown ? server : null);
    }

    /// <summary>The lobby's line with the server's name, once the player knows the server.</summary>
    public void Server_SetServerText(Server server) => Lobby.ShowServer(server);

    public void SetVisibleServiceTransfer(bool isOffered) => Lobby.ShowTransfer(isOffered);

    public void Server_OpenPopup()
    {
        Cover(IntroOperation.Server);
        Servers.Open();
    }

    public void Server_Close()
    {
        Uncover(IntroOperation.Server);
        Servers.IsOpen = false;
    }

    public void Config_Open()
    {
        Cover(IntroOperation.Config);
        Options.IsOpen = true;
    }

    public void Config_Close()
    {
        Uncover(IntroOperation.Config);
        Options.IsOpen = false;
    }

    // --- Waiting ---

    /// <summary>While a request runs, the player touches nothing, and the button that he has pressed looks pressed.</summary>
    public void SimpleLoading_Open(bool isBackgroundBlack = false)
    {
        App.Ui.TakesInput = false;
        App.Ui.LookPressedWhile(() => !App.Ui.TakesInput);
        if (isBackgroundBlack) Blackout.Active = true;
    }

    public void SimpleLoading_Close()
    {
        App.Ui.TakesInput = true;
        Blackout.Active = false;
    }

    /// <summary>Hidden when all are done.</summary>
    public void ShowImageDownloadProgress(int done, int count) => Lobby.ShowImages(done, count);

    /// <summary>As <see cref="ShowProgressWhileDownloadingClientText"/>, in the lobby.</summary>
    public void ShowProgress() => Lobby.ShowGameData();
}
