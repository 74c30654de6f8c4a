namespace Zererizoz.Client;

/// <summary>The screens of the start scene, as the back key tells them apart.</summary>
public enum IntroScreen
{
    None, Logo, Languages, Movie, Agreement, Permissions, Loading, Lobby, Login, Servers, Options,
    Heroes, HeroDeletion, HeroCreation, Message, Relocation,
}

// Which screen is in front, and what the back key does there.
public sealed partial class Intro
{
    /// <summary>The last one lies over the others.</summary>
    readonly List<IntroScreen> screens = [];

    public IntroScreen Front => screens.LastOrDefault();

    /// <summary>A screen in place of all others.</summary>
    void Replace(IntroScreen screen)
    {
        screens.Clear();
        screens.Add(screen);
    }

    /// <summary>A screen over the others.</summary>
    void Cover(IntroScreen screen)
    {
        screens.Remove(screen);
        screens.Add(screen);
    }

    /// <summary>What lies below is in front again.</summary>
    void Uncover(IntroScreen screen) => screens.Remove(screen);

    protected override void Frame()
    {
        if (App.Input.IsBackPressed && App.Ui.TakesInput && !IsAsking) GoBack();
    }

    static bool IsAsking => ModalPanel.Instance() is var panel && panel != null && panel.IsOpen;

    void GoBack()
    {
        switch (Front)
        {
            case IntroScreen.Agreement or IntroScreen.Loading or IntroScreen.Lobby: OfferToQuit(); break;
            case IntroScreen.Login when CanCloseLogin: CloseLogin(); break;
            case IntroScreen.Servers: CloseServers(); break;
            case IntroScreen.Options: CloseOptions(); break;
            case IntroScreen.Heroes: LeaveHeroes(); break;
            case IntroScreen.HeroDeletion: CloseHeroDeletion(); break;
            case IntroScreen.HeroCreation: LeaveHeroCreation(); break;
            case IntroScreen.Message: CloseMessage(); break;
            case IntroScreen.Relocation: CloseRelocation(); break;
        }
    }

    void OfferToQuit()
    {
        if (Config.ServiceMode == EnServiceMode.Rirarovev && controller.IsSdkReady) controller.AskToQuit();
        else Confirm(Config.Dic["A99_TXT_001"], Config.Dic["A99_BTN_001"], App.Quit, Config.Dic["A99_BTN_002"]);
    }
}
