namespace Zererizoz.Client;

// What is shown before the lobby: logo, language, story, terms, permissions, sign-in, downloads.
public sealed partial class Intro
{
    public void ShowLogo()
    {
        Replace(IntroScreen.Logo);
        Logo.Open();
    }

    /// <summary>The player comes back from play to choose another hero, and sees nothing until the heroes are there.</summary>
    public void CoverReturn()
    {
        OpenCover();
        Blackout.Active = true;
    }

    /// <summary>Offers <see cref="ConfigStore.SupportedLanguageList"/>; the choice goes to <see cref="IntroController.ChooseLanguage"/>.</summary>
    public void OpenLanguages()
    {
        Replace(IntroScreen.Languages);
        Logo.Close();
        OpenBackground();
        Languages.IsOpen = true;
    }

    /// <summary>Follows <see cref="ConfigStore.DataDownloadProgress"/> until <see cref="ConfigStore.IsDoneDataDownload"/>.</summary>
    public void ShowTextDownload()
    {
        if (Logo.IsOpen) Logo.ShowTextDownload();
    }

    // --- The story ---

    public void OpenMovie()
    {
        Replace(IntroScreen.Movie);
        Run(LoadMovie());
    }

    IEnumerator<Wait> LoadMovie()
    {
        var load = App.Scenes.Load("IntroMovie", added: true);
        yield return load;
        Logo.Close();
        if (load.Error != null) CloseMovie();
    }

    /// <summary>The story's player calls it at the end, and when it is skipped.</summary>
    public void CloseMovie()
    {
        App.Scenes.Unload("IntroMovie");
        FadeInMusic(LobbyMusic);
        controller.OnMovieEnded();
    }

    // --- Terms, permissions and sign-in ---

    /// <summary>Its button calls <see cref="IntroController.Agree"/>.</summary>
    public void OpenAgreement()
    {
        Replace(IntroScreen.Agreement);
        OpenBackground();
        Agreement.IsOpen = true;
    }

    public void CloseAgreement() => Agreement.IsOpen = false;

    /// <summary>Says what permissions are for. Its button calls <see cref="IntroController.AskForPermissions"/>.</summary>
    public void OpenPermissions()
    {
        Replace(IntroScreen.Permissions);
        Permissions.IsOpen = true;
    }

    /// <summary>Whoever isn't in the lobby yet can't go on without signing in.</summary>
    public void OpenLogin()
    {
        if (!CanCloseLogin)
        {
            Logo.Close();
            OpenBackground();
        }
        Cover(IntroScreen.Login);
        Login.Open(CanCloseLogin);
    }

    bool CanCloseLogin => screens.Contains(IntroScreen.Lobby);

    public void CloseLogin()
    {
        Uncover(IntroScreen.Login);
        Login.Close();
    }

    /// <summary>Behind all that comes before the downloads: the town, in the shade.</summary>
    public void OpenBackground()
    {
        if (Backdrop.Active) return;
        Stage.ShowTown();
        Backdrop.Active = true;
    }

    public void CloseBackground() => Backdrop.Active = false;

    // --- Downloads ---

    /// <summary>The notice about the game's grade, until the loading panel opens.</summary>
    public void ShowGrade()
    {
        Grade.Find<Text>("Text").Content = Say("A01_TXT_097", $"\n{Config.Dic["A01_TXT_098"]}");
        Grade.Active = true;
    }

    public void OpenLoading()
    {
        Replace(IntroScreen.Loading);
        Grade.Active = false;
        Logo.Close();
        Stage.Hide();
        Loading.Open();
        PlayMusic(LobbyMusic);
    }

    /// <param name="filled">from 0 to 1.</param>
    public void ShowLoading(string title, float filled) => Loading.Show(title, filled);

    /// <summary>While the panel fades, the models of the classes are made once, so that they are there at once later.</summary>
    public void FinishLoading()
    {
        Loading.FadeOut();
        HeroCreationPanel.PutOnStage(Stage);
        Stage.Clear();
    }

    /// <summary>What came before the lobby isn't needed any more.</summary>
    void EndWelcome()
    {
        foreach (string name in (string[])["Logo", "Agreement", "MainLoding"])
            if (Named($"Canvas/{name}") is var panel && panel != null) panel.Destroy();
    }
}
