namespace Zererizoz.Client;

// The chosen hero's entry into play.
public sealed partial class IntroController
{
    /// <summary>The hero is on his way. Whatever stops him ends in a new start of the scene.</summary>
    bool isEntering;

    public void CharacterSelect_GameStart()
    {
        var hero = Config.SelectedPlayCharacter;
        if (isEntering) return;
        if (hero.IsBlocked(AccountHeroBlock.Play))
        {
            view.Alert(Config.Dic["A01_TXT_072"], Config.Dic["A04_BTN_016"]);
            return;
        }
        isEntering = true;
        view.SimpleLoading_Open();
        view.CharacterSelect_CharacterBaner_Open(hero);
        Begin(GetHero(hero));
        if (Config.ConnectMode != EnConnectMode.CLIENT_ONLY) FyberInit(hero);
        GetBanners();
        GetStoreBanners();
        (Config.LoginTime, Config.StartTime) = (Config.GameConfig.GetCurrentServerTime(), Clock.RealNow);
        if (Config.UseCrashReportSDK()) ReportCrashesOf(hero);
    }

    void ReportCrashesOf(Character hero)
    {
        var reports = Util.Single<CrashReportInit>();
        reports.SetCrashReportClientUser(SelectedServer.DisplayNo, hero.CharacterAccountId);
        reports.RegisterLogCallBack();
    }

    /// <summary>All there is to know about the hero.</summary>
    IEnumerator<Wait> GetHero(Character hero)
    {
        const int unknownHero = 101;
        var info = Sent(new AccountHeroInfoGSCommand { GameAccessToken = Config.AccessToken, CharacterAccountId = hero.CharacterAccountId });
        yield return info;
        if (info.IsOK && info.Response.Result == unknownHero) OnEntryRefused(unknownHero);
        else if (!NeedsRetry(info))
        {
            Config.SelectedPlayCharacter = info.Response.Character;
            Config.FlashProduct = null; // the hero played before may have been offered one
            SendChangeHero();
        }
    }

    void SendChangeHero() => SendGenericCommand(new ChangeHeroCommandBody { targetAccountHeroId = Config.SelectedPlayCharacter.CharacterAccountId });

    public void SendMyAccountHeroInfo()
    {
        Config.SetOfferwallUser();
        SendGenericCommand(new MyAccountHeroInfoCommandBody { accountHeroId = Config.SelectedPlayCharacter.CharacterAccountId });
    }

    /// <summary>The hero is in the town, or in a region with a number.</summary>
    public void OnWhereabouts(MyAccountHeroInfoResponseBody body) => view.Run(view.LoadScene, FieldScene.Of(body.continentId));

    public void OnEntryRefused(int returnCode) => view.Alert(Config.Dic["A01_TXT_072"], Config.Dic["A04_BTN_016"], view.StartLoadScene);

    public void EventLoginDuplicatedEvent() => view.SendAway(Config.Dic["A02_TXT_141"]);

    // --- What comes along with the hero. Its answers may arrive when he is in play already, so no routine of the scene waits for them. ---

    void FyberInit(Character hero)
    {
        string token = Config.PlatformID switch
        {
            EnPlatformID.IOS => "fyberIOSClientSecurityToken",
            EnPlatformID.ANDROID or EnPlatformID.ONESTORE => "fyberAndroidClientSecurityToken",
            _ => "",
        };
        var offers = new FyberInitNACommand
        {
            Uid = $"{Config.SelectedVirtualServerId}:{hero.CharacterAccountId}",
            WithSecurityToken = Config.SystemSettingList.GetValueOrDefault(token, ""),
        };
        offers.Run(() =>
        {
            if (HasLeft) HasFailed(offers);
            else IsFatal(offers);
        });
    }

    void GetBanners()
    {
        var banners = new BannersInfoGSCommand { LanguageId = Config.LanguageId };
        banners.Run(() =>
        {
            if (IsMissed(banners)) return;
            bool isFirst = Config.BannersList == null;
            Config.BannersList = Banners.Begun(banners.Response.Banners);
            // The hero may be in play by now, and have been greeted without them.
            if (isFirst && GameUI.Inst != null) GameUI.Inst.Greetings.Add(new(EntryBanners.OpenBannerPopup));
        });
    }

    void GetStoreBanners()
    {
        var storeBanners = new StoreBannersInfoGSCommand { LanguageId = Config.LanguageId };
        storeBanners.Run(() => IsMissed(storeBanners));
    }

    /// <summary>Once the way into play has begun, a failure is only logged.</summary>
    bool HasLeft => view == null || view.IsLeaving;

    /// <summary>A refusal is no reason to begin anew.</summary>
    bool IsMissed(JsonCommand command) => HasLeft || command.IsOK ? HasFailed(command) : NeedsRetry(command);
}
