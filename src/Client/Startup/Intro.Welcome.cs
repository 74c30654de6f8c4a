namespace Zererizoz.Client;

// What is shown before the lobby: logo, language, story, terms, permissions, sign-in, downloads.
public sealed partial class Intro
{
    public void ShowLogo()
    {
        Replace(IntroScreen.Logo);
        NotBuilt();
    }

    /// <summary>The player comes back from play to choose another hero, and sees nothing until the heroes are there.</summary>
    public void CoverReturn()
    {
        OpenCover();
        NotBuilt();
    }

    /// <summary>Offers <see cref="ConfigStore.SupportedLanguageList"/>; the choice goes to <see cref="IntroController.ChooseLanguage"/>.</summary>
    public void OpenLanguages()
    {
        Replace(IntroScreen.Languages);
        NotBuilt();
    }

    /// <summary>Follows <see cref="ConfigStore.DataDownloadProgress"/> until <see cref="ConfigStore.IsDoneDataDownload"/>.</summary>
    public void ShowTextDownload() => NotBuilt();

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
        if (load.Error != null) CloseMovie();
    }

    /// <summary>The story's player calls it at the end, and when it is skipped.</summary>
    public void CloseMovie()
    {
        App.Scenes.Unload("IntroMovie");
        controller.OnMovieEnded();
    }

    // --- Terms, permissions and sign-in ---

    /// <summary>Its button calls <see cref="IntroController.Agree"/>.</summary>
    public void OpenAgreement()
    {
        Replace(IntroScreen.Agreement);
        NotBuilt();
    }

    public void CloseAgreement() => NotBuilt();

    /// <summary>Says what permissions are for. Its button calls <see cref="IntroController.AskForPermissions"/>.</summary>
    public void OpenPermissions()
    {
        Replace(IntroScreen.Permissions);
        NotBuilt();
    }

    /// <summary>On a first visit it can't be closed without signing in.</summary>
    public void OpenLogin()
    {
        Cover(IntroScreen.Login);
        NotBuilt();
    }

    public void CloseLogin()
    {
        Uncover(IntroScreen.Login);
        NotBuilt();
    }

    /// <summary>Behind the publisher's own pages.</summary>
    public void OpenBackground() => NotBuilt();
    public void CloseBackground() => NotBuilt();

    // --- Downloads ---

    /// <summary>The notice about the game's grade, until the loading panel opens.</summary>
    public void ShowGrade() => NotBuilt();

    public void OpenLoading()
    {
        Replace(IntroScreen.Loading);
        NotBuilt();
    }

    /// <param name="filled">from 0 to 1.</param>
    public void ShowLoading(string title, float filled) => NotBuilt();

    /// <summary>Makes the models of the classes once, so that they are there at once later.</summary>
    public void PrepareHeroes() => NotBuilt();

    /// <summary>No screen before the lobby is needed any more.</summary>
    public void CloseLoading() => NotBuilt();
}
