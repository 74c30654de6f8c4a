namespace Zererizoz.Client;

// What is shown before the lobby: logo, language, story, terms, permissions, sign-in, downloads.
public sealed partial class Intro
{
    /// <summary>Who comes back from play to choose another hero sees only that something is on its way, until the heroes are there.</summary>
    public void AfterGetAuthServerInfo()
    {
        if (Config.isTransform_CharacterSelect) SimpleLoading_Open(isBackgroundBlack: true);
        else if (Config.ServiceCode != EnServiceCode.PH || App.Preferences.Has(PreferenceKeys.Language)) ShowLogo();
    }

    void ShowLogo()
    {
        SetOperation(IntroOperation.Logo);
        Logo.Logo_Open();
    }

    /// <summary>Offers <see cref="ConfigStore.SupportedLanguageList"/>; the choice goes to <see cref="IntroController.ChooseLanguage"/>.</summary>
    public void SelectLanguage()
    {
        SetOperation(IntroOperation.Languages);
        Logo.Logo_Close();
        OpenBackground();
        Languages.IsOpen = true;
    }

    /// <summary>Follows <see cref="ConfigStore.DataDownloadProgress"/> until <see cref="ConfigStore.IsDoneDataDownload"/>.</summary>
    public void ShowProgressWhileDownloadingClientText()
    {
        if (Logo is { IsOpen: true } logo) logo.ShowTextDownload();
    }

    // --- The story ---

    public void IntroMovie_Open()
    {
        SetOperation(IntroOperation.IntroMovie);
        Run(LoadMovie());
    }

    IEnumerator<Wait> LoadMovie()
    {
        var load = App.Scenes.Load("IntroMovie", added: true);
        yield return load;
        Logo.Logo_Close();
        if (load.Error != null) IntroMovie_Close();
    }

    /// <summary>The story's player calls it at the end, and when it is skipped.</summary>
    public void IntroMovie_Close()
    {
        App.Scenes.Unload("IntroMovie");
        SwellMusic(MainBGM);
        controller.OnMovieEnded();
    }

    // --- Terms, permissions and sign-in ---

    /// <summary>Its button calls <see cref="IntroController.Agreement_Agree"/>.</summary>
    public void Agreement_Open()
    {
        SetOperation(IntroOperation.Agreement);
        OpenBackground();
        Agreement.IsOpen = true;
    }

    public void Agreement_Close() => Agreement.IsOpen = false;

    /// <summary>Says what permissions are for. Its button calls <see cref="IntroController.AccessAuthority"/>.</summary>
    public void AccessAuthority_OpenPopup()
    {
        SetOperation(IntroOperation.AccessAuthority);
        Permissions.IsOpen = true;
    }

    /// <summary>Whoever isn't in the lobby yet can't go on without signing in.</summary>
    public void Login_Open()
    {
        if (!CanCloseLogin)
        {
            Logo.Logo_Close();
            OpenBackground();
        }
        Cover(IntroOperation.Login);
        Login.Open(CanCloseLogin);
    }

    bool CanCloseLogin => screens.Contains(IntroOperation.MainLobby);

    public void Login_Close()
    {
        Uncover(IntroOperation.Login);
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
    public void ShowUseGradeScreen()
    {
        Grade.Need<Text>("Text").Content = Say("A01_TXT_097", $"\n{Config.Dic["A01_TXT_098"]}");
        Grade.Active = true;
    }

    public void Loding_Open()
    {
        SetOperation(IntroOperation.Loding);
        Grade.Active = false;
        Logo.Logo_Close();
        Stage.Hide();
        Loading.Open();
        PlayMusic(MainBGM);
    }

    /// <param name="filled">from 0 to 1.</param>
    public void ShowLoading(string title, float filled) => Loading.Show(title, filled);

    /// <summary>While the panel fades, the models of the classes are made once, so that they are there at once later.</summary>
    public void FinishLoading()
    {
        Loading.FadeOut();
        HeroCreationPanel.CharacterCreate_ObjectCreate_All(Stage);
        Stage.Clear();
    }

    /// <summary>What came before the lobby isn't needed any more.</summary>
    void ClearScreens()
    {
        foreach (string name in (string[])["Logo", "Agreement", "MainLoding"])
            if (Named($"Canvas/{name}") is var panel && panel != null) panel.Destroy();
    }

    // --- Called by name only ---

    /// <summary>The logo with its whole animation.</summary>
    public void Logo_Open()
    {
        ShowLogo();
        Logo.Run(Logo.Logo_Sync);
    }

    /// <summary>At once, without the buttons' way out.</summary>
    public void CloseLoginPanel()
    {
        Uncover(IntroOperation.Login);
        Login.IsOpen = false;
    }

    public void LoginRirarovev()
    {
        Log.Info("Intro::LoginRirarovev");
        controller.RirarovevLoginButton_OnClicked();
    }
}
