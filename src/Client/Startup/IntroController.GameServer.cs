using System.Text.Json.Nodes;

namespace Zererizoz.Client;

// From the lobby into the chosen game server, up to the account's heroes.
public sealed partial class IntroController
{
    /// <summary>The player comes back from play to choose another hero. There is no lobby to go on from after a refusal.</summary>
    bool isReturning;

    /// <summary>Ends what is left of an earlier visit to a game server.</summary>
    public void OpenGameStart()
    {
        PeerEngine.Instance.Disconnect();
        Config.InitializeFont();
        view.MainLobby_Open(SelectedServer);
    }

    void ReturnToHeroes()
    {
        Config.isTransform_CharacterSelect = false;
        isReturning = IsServerKnown;
        if (isReturning) MainLobby_GameStart();
        else
        {
            // The server has left the list meanwhile.
            view.SimpleLoading_Close();
            OpenGameStart();
        }
    }

    /// <summary>The lobby's start button.</summary>
    public void MainLobby_GameStart()
    {
        if (SelectedServer.IsTransUserEnabled)
            Intro.Confirm(Config.Dic["A02_NAME_020"], Config.Dic["A22_BTN_030"], TransferUser, Config.Dic["A99_BTN_002"]);
        else if (!IsServerKnown && !hasChosen) OpenServerListPopup();
        else
        {
            IsServerKnown = true;
            Config.SendTrackEvent("Gamestart");
            Config.InitializeFont();
            if (!IsOnline()) return;
            if (!isReturning) view.SimpleLoading_Open();
            if (Config.ServiceMode == EnServiceMode.Rirarovev) AskPublisherOnTheWay();
            Begin(GetFreeChargeSdkList());
        }
    }

    /// <summary>The game starts whatever the answers are.</summary>
    void AskPublisherOnTheWay()
    {
        new HealthCheckServerNACommand { ServerId = SelectedServer.GameServerId }.Run();
        var friends = new IsVisibleFriendNACommand();
        friends.Run(() =>
        {
            if (friends.IsAllOK) Config.IsVisibleFriend = friends.Response.IsVisibleFriend;
        });
    }

    IEnumerator<Wait> GetFreeChargeSdkList()
    {
        var list = Sent(new FreeChargesASCommand { LanguageId = Config.LanguageId });
        yield return list;
        if (!NeedsRetry(list)) Begin(GetImageResourcesList());
    }

    IEnumerator<Wait> GameServerLogin()
    {
        Config.GameServerApiUrl = SelectedServer.ApiUrl;
        var login = Sent(new LoginGSCommand { UserAccessToken = currentUser.accessToken, VirtualGameServerId = SelectedServer.VirtualGameServerId });
        yield return login;
        if (!login.IsOK) NeedsRetry(login);
        else if (HasFailed(login))
        {
            Config.SendTrackEvent("login_fail");
            StayOut(login.Response.Result switch
            {
                1 => Config.Dic["A01_TXT_054"],
                101 => Config.Dic["A01_TXT_055"],
                102 => Config.Dic["A01_TXT_056"],
                _ => login.Response.ErrorMessage ?? "",
            });
        }
        else if (login.Response.IsMaintenance) StayOut(Config.Dic["A01_TXT_043"]);
        else Begin(GetGameData(login.Response));
    }

    /// <summary>The server doesn't let the player in. The lobby is still there; who didn't come from it begins anew.</summary>
    void StayOut(string why)
    {
        view.Alert(why, Config.Dic["A01_BTN_016"], isReturning ? view.StartLoadScene : null);
        view.SimpleLoading_Close();
    }

    // --- Game data ---

    IEnumerator<Wait> GetGameData(LoginGSResponse entry)
    {
        string version = $"{Config.GameEnvSetting.MetaDataVersion}";
        if (Preferences.GetText(PreferenceKeys.GameMetaData) != version || !TextCache.TryLoad(Config.FN_GAME_DATA, Config.ParseGameData))
        {
            var data = Sent(new GameDataGSCommand { GameAccessToken = Config.AccessToken });
            view.ShowProgress();
            yield return data;
            if (NeedsRetry(data)) yield break;
            Config.ParseGameData(data.Response.GameData);
            Preferences.Set(PreferenceKeys.GameMetaData, version);
            Preferences.Save();
        }
        ParseCharacterData(entry.Content);
        Config.GameConfig.ServerTime = ServerDate.Parse(entry.ServerTime);
        Config.SendTrackEvent("Enter_Char_Creation");
        DisplayCharacter(entry.LastCharacterAccountId);
    }

    // --- The account's heroes ---

    sealed record ListedHero(
        int AccountHeroId, int HeroId, int FaceId, string Name, int Tradition, int Level, int CostumeId, bool CostumeVisible, int MountTier);

    sealed record ListedGear(int AccountHeroId, int SlotId, string AccountHeroGearId, int GearId, int EnchantLevel, int Elemental, int ElementalLevel);

    sealed record ListedBlock(int AccountHeroId, int Type, string Reason, string BlockTime, string RegTime);

    internal static void ParseCharacterData(JsonObject entry)
    {
        var worn = entry.Get<ListedGear[]>("accountHeroEquipedGears").ToLookup(gear => gear.AccountHeroId, Wear);
        Config.CharacterList = [.. from hero in entry.Get<ListedHero[]>("accountHeros") select Make(hero, worn[hero.AccountHeroId])];
        Config.AccountHeroBlockList =
            [.. from b in entry.Get<ListedBlock[]>("accountHeroBlocks") select new AccountHeroBlock(b.AccountHeroId, b.Reason, b.Type, b.BlockTime, b.RegTime)];
    }

    static Character Make(ListedHero hero, IEnumerable<EquippedHeroGear> worn) => new()
    {
        CharacterAccountId = hero.AccountHeroId, CharacterId = hero.HeroId, FaceId = hero.FaceId, Name = hero.Name,
        Tradition = hero.Tradition, Level = hero.Level, EquippedHeroGearList = [.. worn],
        CostumeId = hero.CostumeId, CostumeVisible = hero.CostumeVisible, MountTierId = hero.MountTier,
    };

    static EquippedHeroGear Wear(ListedGear gear) => new()
    {
        SlotId = gear.SlotId,
        HeroGear = new()
        {
            AccountHeroGearId = gear.AccountHeroGearId, GearId = gear.GearId, EnchantLevel = gear.EnchantLevel,
            ElementalId = gear.Elemental, ElementalLevel = gear.ElementalLevel,
        },
    };

    /// <summary>The hero played last, or else the first, stands in front.</summary>
    void DisplayCharacter(int lastPlayed)
    {
        Config.SelectedPlayCharacter = Config.CharacterList.Find(hero => hero.CharacterAccountId == lastPlayed) ?? Config.CharacterList.FirstOrDefault();
        if (Config.CharacterList.Count == 0 && !SelectedServer.HeroCreateEnabled)
        {
            view.SimpleLoading_Close();
            view.Alert(Config.Dic["A01_TXT_095"], Config.Dic["A04_BTN_016"], OpenServerListPopup);
            return;
        }
        Begin(StartGameServerLogin());
    }

    // --- The realtime server ---

    /// <summary>A link that doesn't come about is reported like a lost one.</summary>
    IEnumerator<Wait> StartGameServerLogin()
    {
        var engine = PeerEngine.Instance;
        engine.ServerAddress = $"{SelectedServer.ProxyServerIp}:{SelectedServer.ProxyServerPort}";
        engine.Initialize();
        yield return Wait.Until(() => engine.State == GameState.Connected);
        SendGenericCommand(new LoginCommandBody { accessToken = Config.AccessToken });
    }

    public void ResponseLoginHandler()
    {
        view.SimpleLoading_Close();
        view.AfterLogin(isReturning);
        isReturning = false;
    }

    public void OnLoginRefused(int returnCode) => StayOut(Config.Dic["A01_TXT_054"]);

    // --- Called by name only ---

    /// <summary>Opens the realtime link anew, without the web login.</summary>
    public void GameServerLogin(bool isReConnect) => Begin(StartGameServerLogin());

    /// <summary>Loads the models of all gear that belongs to a class, and shows the heroes then.</summary>
    public IEnumerator<Wait> StartLoadEquipments()
    {
        Log.Info($"StartLoadEquipments.... : {Config.GearList.Count}");
        foreach (var gear in Config.GearList.Where(gear => gear.CharacterId != 0))
        {
            gear.LoadGearObject();
            yield return Wait.Seconds(0.01f);
        }
        DisplayCharacter(Config.SelectedPlayCharacter?.CharacterAccountId ?? 0);
    }
}
