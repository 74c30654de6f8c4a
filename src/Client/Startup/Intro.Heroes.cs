namespace Zererizoz.Client;

// Choosing and making a hero.
public sealed partial class Intro
{
    /// <summary>From the lobby to the heroes; without any, to the making of one.</summary>
    /// <param name="isReturning">there was no lobby.</param>
    public void OpenHeroes(bool isReturning)
    {
        Replace(Config.CharacterList.Count > 0 ? IntroScreen.Heroes : IntroScreen.HeroCreation);
        NotBuilt();
    }

    /// <summary>Back to the lobby.</summary>
    void LeaveHeroes() => controller.OpenLobby();

    /// <summary>Back to the heroes; without any, to the lobby.</summary>
    void LeaveHeroCreation()
    {
        if (Config.CharacterList.Count > 0) OpenHeroes(isReturning: false);
        else controller.OpenLobby();
    }

    public void OnHeroDeleted() => OpenHeroes(isReturning: false);

    void CloseHeroDeletion()
    {
        Uncover(IntroScreen.HeroDeletion);
        NotBuilt();
    }

    /// <summary>A server that will open later has none.</summary>
    public void ShowStartButton(bool isShown) => NotBuilt();

    public void ShowClassBanner(Character hero) => NotBuilt();

    /// <summary>The server didn't take the new hero: 101 no room, 102 the name is taken, 103 it isn't allowed.</summary>
    public void ShowHeroRefused(int result) => NotBuilt();

    /// <summary>Tells when the server opens on which the new hero will play.</summary>
    public void OpenEarlyCreation() => NotBuilt();

    // --- Short messages ---

    public void OpenMessage(string text)
    {
        Cover(IntroScreen.Message);
        NotBuilt();
    }

    void CloseMessage()
    {
        Uncover(IntroScreen.Message);
        NotBuilt();
    }
}
