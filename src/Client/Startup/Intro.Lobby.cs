namespace Zererizoz.Client;

// The lobby, the panels over it, and what is shown on the way into a server.
public sealed partial class Intro
{
    public void ShowLobby(Server server)
    {
        Replace(IntroScreen.Lobby);
        NotBuilt();
    }

    /// <summary>The lobby's line with the server's name, once the player knows the server.</summary>
    public void ShowServer(Server server) => NotBuilt();

    public void ShowServiceTransfer(bool isOffered) => NotBuilt();

    public void OpenServers()
    {
        Cover(IntroScreen.Servers);
        NotBuilt();
    }

    public void CloseServers()
    {
        Uncover(IntroScreen.Servers);
        NotBuilt();
    }

    public void OpenOptions()
    {
        Cover(IntroScreen.Options);
        NotBuilt();
    }

    public void CloseOptions()
    {
        Uncover(IntroScreen.Options);
        NotBuilt();
    }

    // --- Waiting ---

    /// <summary>While a request runs, the player sees everything and touches nothing.</summary>
    public void OpenCover() => App.Ui.TakesInput = false;

    public void CloseCover() => App.Ui.TakesInput = true;

    /// <summary>Hidden when all are done.</summary>
    public void ShowImageDownload(int done, int count) => NotBuilt();

    /// <summary>As <see cref="ShowTextDownload"/>, in the lobby.</summary>
    public void ShowGameDataDownload() => NotBuilt();
}
