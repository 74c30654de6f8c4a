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
    public void AfterLogin(bool isReturning)
    {
        SetOperation(IntroOperation.None);
        SimpleLoading_Open();
        PlaySelectionMusic();
        Run(ComeToHeroes, isReturning);
    }

    IEnumerator<Wait> ComeToHeroes(bool isReturning)
    {
        if (isReturning) Stage.ShowHeroes();
        else
        {
            Stage.FlyToHeroes();
            App.Tweens.Restart("GameServerLogin");
            yield return Wait.Seconds(StartStage.FlightTime);
        }
        Lobby.IsOpen = false;
        CharacterSelect_Open(GreetingDelay);
    }

    public void CharacterSelect_Open() => CharacterSelect_Open(delay: 0);

    void CharacterSelect_Open(float delay)
    {
        if (Config.CharacterList.Count == 0)
        {
            CharacterCreate_Open(delay);
            return;
        }
        LeaveHeroScreens();
        SetOperation(IntroOperation.CharacterSelect);
        Heroes.Open(delay);
        Run(BlockTouches);
    }

    public void CharacterSelect_OpenCreate() => CharacterCreate_Open(delay: 0);

    void CharacterCreate_Open(float delay)
    {
        LeaveHeroScreens();
        SetOperation(IntroOperation.CharacterCreate);
        HeroCreation.Open(delay);
        Run(BlockTouches);
    }

    void LeaveHeroScreens()
    {
        Heroes.IsOpen = HeroCreation.IsOpen = false;
        if (Panel<EarlyCreationPanel>(EarlyCreation) is var popup && popup != null) popup.Object.Destroy();
        Stage.Clear();
    }

    IEnumerator<Wait> BlockTouches()
    {
        SimpleLoading_Open();
        yield return Wait.Seconds(OpeningTime);
        SimpleLoading_Close();
    }

    /// <summary>Back to the lobby.</summary>
    public void CharacterSelect_Close()
    {
        LeaveHeroScreens();
        controller.OpenGameStart();
    }

    /// <summary>Back to the heroes; without any, to the lobby.</summary>
    public void CharacterCreate_Close()
    {
        if (Config.CharacterList.Count > 0) CharacterSelect_Open();
        else CharacterSelect_Close();
    }

    public void CharacterSelect_CharacterBaner_Open(Character hero) => Named($"Canvas/CharacterBaner/Character{hero.ParentHeroId}").Active = true;

    // --- Deletion ---

    public void CharacterSelect_DeletePopup_Open(Character hero)
    {
        Cover(IntroOperation.CharacterDelete);
        HeroDeletion.Open(hero);
    }

    public void CharacterSelect_DeletePopup_Close()
    {
        Uncover(IntroOperation.CharacterDelete);
        HeroDeletion.IsOpen = false;
    }

    // --- Creation ---

    /// <summary>The server didn't take the new hero.</summary>
    public void CharacterCreate_Create_Failed(int result)
    {
        string reason = result switch
        {
            101 => "A01_TXT_076",
            102 => "A01_TXT_032",
            103 => "A01_TXT_068",
            _ => "A01_TXT_067",
        };
        MessageLog_Open(Say("A01_TXT_031", Config.Dic[reason]));
    }

    /// <summary>Tells when the server opens on which the new hero will play.</summary>
    public void OpenBeforeHandCreateCharacterPopup()
    {
        var popup = Config.LoadBundleAsset<SceneObject>("popup", "PanelPopupBeforeHandCreatable").Copy(Named("Canvas"));
        popup.Name = EarlyCreation;
    }

    // --- Short messages ---

    public void MessageLog_Open(string text)
    {
        Cover(IntroOperation.MessageLog);
        Message.Open(text);
    }

    public void MessageLog_Close()
    {
        Uncover(IntroOperation.MessageLog);
        Message.IsOpen = false;
    }
}
