namespace Zererizoz.Client;

/// <summary>The screens of the start scene, as the back key tells them apart.</summary>
public enum IntroOperation
{
    None, Logo, Languages, IntroMovie, Agreement, AccessAuthority, Loding, MainLobby, Login, Server, Config,
    CharacterSelect, CharacterDelete, CharacterCreate, MessageLog, Relocation,
}

// Which screen is in front, and what the back key does there.
public sealed partial class Intro
{
    /// <summary>The last one lies over the others.</summary>
    readonly List<IntroOperation> screens = [];

    public IntroOperation CurrentOperation => screens.LastOrDefault();

    /// <summary>A screen in place of all others.</summary>
    void SetOperation(IntroOperation screen)
    {
        screens.Clear();
        screens.Add(screen);
    }

    /// <summary>A screen over the others.</summary>
    void Cover(IntroOperation screen)
    {
        screens.Remove(screen);
        screens.Add(screen);
    }

    /// <summary>What lies below is in front again.</summary>
    void Uncover(IntroOperation screen) => screens.Remove(screen);

    protected override void Frame()
    {
        if (!App.Input.IsBackPressed || !App.Ui.TakesInput) return;
        var dialog = ModalPanel.Instance();
        if (dialog != null && dialog.IsOpen) dialog.TakeBack();
        else GoBack();
    }

    void GoBack()
    {
        switch (CurrentOperation)
        {
            case IntroOperation.Agreement or IntroOperation.Loding or IntroOperation.MainLobby: OpenQuitGamePopup(); break;
            case IntroOperation.Login when CanCloseLogin: Login_Close(); break;
            case IntroOperation.Server: Server_Close(); break;
            case IntroOperation.Config: Config_Close(); break;
            case IntroOperation.CharacterSelect: CharacterSelect_Close(); break;
            case IntroOperation.CharacterDelete: CharacterSelect_DeletePopup_Close(); break;
            case IntroOperation.CharacterCreate: CharacterCreate_Close(); break;
            case IntroOperation.MessageLog: MessageLog_Close(); break;
            case IntroOperation.Relocation: CloseRelocation(); break;
        }
    }

    void OpenQuitGamePopup()
    {
        if (Config.ServiceMode == EnServiceMode.Rirarovev && controller.SDKInitialized) controller.ExitPopup();
        else Confirm(Config.Dic["A99_TXT_001"], Config.Dic["A99_BTN_001"], App.Quit, Config.Dic["A99_BTN_002"]);
    }
}
