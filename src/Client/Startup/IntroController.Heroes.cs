namespace Zererizoz.Client;

// Creating and deleting heroes.
public sealed partial class IntroController
{
    public void CreateCharacter(int classId, int faceId, string name) => Begin(MakeHero(classId, faceId, name));

    IEnumerator<Wait> MakeHero(int classId, int faceId, string name)
    {
        view.SimpleLoading_Open();
        var creation = Sent(new CreateAccountHeroGSCommand { GameAccessToken = Config.AccessToken, CharacterId = classId, FaceId = faceId, Name = name });
        yield return creation;
        if (!creation.IsOK) NeedsRetry(creation);
        else if (HasFailed(creation))
        {
            view.SimpleLoading_Close();
            view.CharacterCreate_Create_Failed(creation.Response.Result);
        }
        else PlayNewHero(creation.Response.Character);
    }

    /// <summary>A new hero is played at once, if the server is open.</summary>
    void PlayNewHero(Character hero)
    {
        Config.CharacterList.Add(hero);
        Config.SelectedPlayCharacter = hero;
        hero.RealtimeSinceStartup = hero.WarehouseRealtimeSinceStartup = Clock.RealNow;
        Config.SendTrackEvent("Create_character");
        Config.SendOfferwallTracking("Create Character", mayRepeat: false);
        view.SimpleLoading_Close();
        if (SelectedServer.IsYetToOpen) view.OpenBeforeHandCreateCharacterPopup();
        else CharacterSelect_GameStart();
    }

    public void DeleteCharacter(int accountHeroId) => Begin(RemoveHero(accountHeroId));

    IEnumerator<Wait> RemoveHero(int accountHeroId)
    {
        view.SimpleLoading_Open();
        var deletion = Sent(new DeleteAccountHeroGSCommand { GameAccessToken = Config.AccessToken, CharacterAccountId = accountHeroId });
        yield return deletion;
        view.SimpleLoading_Close();
        if (!HasFailed(deletion)) ForgetHero(deletion.Response.CharacterAccountId);
        else if (deletion.IsOK && deletion.Response.Result == 101) view.MessageLog_Open(Config.Dic["A18_TXT_056"]);
        else if (deletion.IsOK && deletion.Response.Result == 102) view.MessageLog_Open(Config.Dic["A01_TXT_073"]);
    }

    void ForgetHero(int accountHeroId)
    {
        Config.CharacterList.RemoveAll(hero => hero.CharacterAccountId == accountHeroId);
        if (Config.SelectedPlayCharacter?.CharacterAccountId == accountHeroId) Config.SelectedPlayCharacter = Config.CharacterList.FirstOrDefault();
        view.CharacterSelect_Open();
    }
}
