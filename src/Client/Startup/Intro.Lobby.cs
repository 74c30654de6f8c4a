namespace Zererizoz.Client;

// The lobby, the panels over it, and what is shown on the way into a server.
public sealed partial class Intro
{
    public void ShowLobby(Server server)
    {
        Replace(IntroScreen.Lobby);
        EndWelcome();
        Stage.ShowTown();
        Lobby.Open();
        ShowAccount(server);
        PlayMusic(LobbyMusic);
    }

    /// <summary>Another account may have been on another server.</summary>
    public void ShowAccount(Server server)
    {
        Lobby.ShowPlayer(Config.CurrentUser);
        Lobby.ShowServer(controller.IsServerKnown ? server : null);
    }

    /// <summary>The lobby's line with the server's name, once the player knows the server.</summary>
    public void ShowServer(Server server) => Lobby.ShowServer(server);

    public void ShowServiceTransfer(bool isOffered) => Lobby.ShowTransfer(isOffered);

    public void OpenServers()
    {
        Cover(IntroScreen.Servers);
        Servers.Open();
    }

    public void CloseServers()
    {
        Uncover(IntroScreen.Servers);
        Servers.IsOpen = false;
    }

    public void OpenOptions()
    {
        Cover(IntroScreen.Options);
        Options.IsOpen = true;
    }

    public void CloseOptions()
    {
        Uncover(IntroScreen.Options);
        Options.IsOpen = false;
    }

    // --- Waiting ---

    /// <summary>While a request runs, the player sees everything and touches nothing.</summary>
    public void OpenCover() => App.Ui.TakesInput = false;

    public void CloseCover()
    {
        App.Ui.TakesInput = true;
        Blackout.Active = false;
    }

    /// <summary>Hidden when all are done.</summary>
    public void ShowImageDownload(int done, int count) => Lobby.ShowImages(done, count);

    /// <summary>As <see cref="ShowTextDownload"/>, in the lobby.</summary>
    public void ShowGameDataDownload() => Lobby.ShowGameData();
}
