namespace Zererizoz.Client;

// Creating and deleting heroes.
public sealed partial class IntroController
{
    public void CreateHero(int classId, int faceId, string name) => Begin(MakeHero(classId, faceId, name));

    IEnumerator<Wait> MakeHero(int classId, int faceId, string name)
    {
        view.OpenCover();
        var creation = Sent(new CreateAccountHeroGSCommand { AccessToken = Config.AccessToken, HeroId = classId, FaceId = faceId, Name = name });
        yield return creation;
        if (!creation.IsOK) NeedsRetry(creation);
        else if (HasFailed(creation))
        {
            view.CloseCover();
            view.ShowHeroRefused(creation.Response.Result);
        }
        else OnHeroCreated(creation.Response.Character);
    }

    /// <summary>A new hero is played at once, if the server is open.</summary>
    void OnHeroCreated(Character hero)
    {
        Config.CharacterList.Add(hero);
        Config.SelectedPlayCharacter = hero;
        hero.RealtimeSinceStartup = hero.WarehouseRealtimeSinceStartup = Clock.RealNow;
        Config.SendTrackEvent("Create_character");
        Config.SendOfferwallTracking("Create Character", mayRepeat: false);
        view.CloseCover();
        if (SelectedServer.IsYetToOpen) view.OpenEarlyCreation();
        else Play();
    }

    public void DeleteHero(int accountHeroId) => Begin(RemoveHero(accountHeroId));

    IEnumerator<Wait> RemoveHero(int accountHeroId)
    {
        view.OpenCover();
        var deletion = Sent(new DeleteAccountHeroGSCommand { AccessToken = Config.AccessToken, AccountHeroId = accountHeroId });
        yield return deletion;
        view.CloseCover();
        if (!HasFailed(deletion)) OnHeroDeleted(deletion.Response.DeletedAccountHeroId);
        else if (deletion.IsOK && deletion.Response.Result == 101) view.OpenMessage(Config.Dic["A18_TXT_056"]);
        else if (deletion.IsOK && deletion.Response.Result == 102) view.OpenMessage(Config.Dic["A01_TXT_073"]);
    }

    void OnHeroDeleted(int accountHeroId)
    {
        Config.CharacterList.RemoveAll(hero => hero.CharacterAccountId == accountHeroId);
        if (Config.SelectedPlayCharacter?.CharacterAccountId == accountHeroId) Config.SelectedPlayCharacter = Config.CharacterList.FirstOrDefault();
        view.ShowHeroes();
    }
}
