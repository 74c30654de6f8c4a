namespace Zererizoz.Client;

// Choosing and making a hero.
public sealed partial class Intro
{
    /// <summary>Seconds that a hero screen needs to open. The player can't touch anything meanwhile.</summary>
    const float OpeningTime = 2;

    /// <summary>Seconds until a hero greets whoever comes from elsewhere.</summary>
    const float GreetingDelay = 0.8f;

    const string EarlyCreation = "BeforeHandCreatablePopup";

    public StartStage Stage => Any<StartStage>();

    HeroesPanel Heroes => Panel<HeroesPanel>("CharacterSelect");
    HeroCreationPanel HeroCreation => Panel<HeroCreationPanel>("CharacterCreate");
    HeroDeletionPanel HeroDeletion => Heroes.Find<HeroDeletionPanel>("DeletePanel");
    MessagePanel Message => Panel<MessagePanel>("MessageLog");

    /// <summary>From the lobby to the heroes; without any, to the making of one.</summary>
    /// <param name="isReturning">there was no lobby.</param>
    public void OpenHeroes(bool isReturning)
    {
        Replace(IntroScreen.None);
        OpenCover();
        PlayHeroMusic();
        Run(GoToHeroes, isReturning);
    }

    IEnumerator<Wait> GoToHeroes(bool isReturning)
    {
        if (isReturning) Stage.ShowHeroes();
        else
        {
            Stage.FlyToHeroes();
            App.Tweens.Restart("GameServerLogin");
            yield return Wait.Seconds(StartStage.FlightTime);
        }
        Lobby.IsOpen = false;
        ShowHeroes(GreetingDelay);
    }

    public void ShowHeroes() => ShowHeroes(delay: 0);

    void ShowHeroes(float delay)
    {
        if (Config.CharacterList.Count == 0)
        {
            ShowHeroCreation(delay);
            return;
        }
        LeaveHeroScreens();
        Replace(IntroScreen.Heroes);
        Heroes.Open(delay);
        Run(BlockInput);
    }

    public void OpenHeroCreation() => ShowHeroCreation(delay: 0);

    void ShowHeroCreation(float delay)
    {
        LeaveHeroScreens();
        Replace(IntroScreen.HeroCreation);
        HeroCreation.Open(delay);
        Run(BlockInput);
    }

    void LeaveHeroScreens()
    {
        Heroes.IsOpen = HeroCreation.IsOpen = false;
        if (Panel<EarlyCreationPanel>(EarlyCreation) is var popup && popup != null) popup.Object.Destroy();
        Stage.Clear();
    }

    IEnumerator<Wait> BlockInput()
    {
        OpenCover();
        yield return Wait.Seconds(OpeningTime);
        CloseCover();
    }

    /// <summary>Back to the lobby.</summary>
    public void LeaveHeroes()
    {
        LeaveHeroScreens();
        controller.OpenLobby();
    }

    /// <summary>Back to the heroes; without any, to the lobby.</summary>
    public void LeaveHeroCreation()
    {
        if (Config.CharacterList.Count > 0) ShowHeroes();
        else LeaveHeroes();
    }

    public void ShowClassBanner(Character hero) => Named($"Canvas/CharacterBaner/Character{hero.ParentHeroId}").Active = true;

    // --- Deletion ---

    public void OpenHeroDeletion(Character hero)
    {
        Cover(IntroScreen.HeroDeletion);
        HeroDeletion.Open(hero);
    }

    public void CloseHeroDeletion()
    {
        Uncover(IntroScreen.HeroDeletion);
        HeroDeletion.IsOpen = false;
    }

    // --- Creation ---

    /// <summary>The server didn't take the new hero.</summary>
    public void ShowHeroRefused(int result)
    {
        string reason = result switch
        {
            101 => "A01_TXT_076",
            102 => "A01_TXT_032",
            103 => "A01_TXT_068",
            _ => "A01_TXT_067",
        };
        OpenMessage(Say("A01_TXT_031", Config.Dic[reason]));
    }

    /// <summary>Tells when the server opens on which the new hero will play.</summary>
    public void OpenEarlyCreation()
    {
        var popup = Config.LoadBundleAsset<SceneObject>("popup", "PanelPopupBeforeHandCreatable").Copy(Named("Canvas"));
        popup.Name = EarlyCreation;
    }

    // --- Short messages ---

    public void OpenMessage(string text)
    {
        Cover(IntroScreen.Message);
        Message.Open(text);
    }

    public void CloseMessage()
    {
        Uncover(IntroScreen.Message);
        Message.IsOpen = false;
    }
}
