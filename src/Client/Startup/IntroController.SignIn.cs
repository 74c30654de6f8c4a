using static Zererizoz.Client.PreferenceKeys;

namespace Zererizoz.Client;

// Signing in: as a guest, with an account of somebody else's, or as last time.
public sealed partial class IntroController
{
    UserCredential lastCredential = UserCredential.Load(UserCredentialId, UserCredentialSecret);

    /// <summary>Without those whom the server has just refused.</summary>
    List<UserCredential> guests = [.. UserCredential.Guests];

    User currentUser;

    /// <summary>Nobody has signed in on this device yet.</summary>
    public bool IsFirstVisit { get; private set; }

    /// <summary>The servers where the account has heroes.</summary>
    public IReadOnlyList<int> UserGameServerList { get; private set; } = [];

    public void AuthenticateUser()
    {
        if (Config.ServiceMode == EnServiceMode.Rirarovev) RirarovevLoginButton_OnClicked();
        else if (lastCredential != null) Begin(Login(lastCredential, isKept: true));
        else view.Login_Open();
    }

    // --- The buttons of the login panel ---

    /// <summary>Who is signed in as a guest means another one, if he has been several. They take turns.</summary>
    public void GuestLoginButton_OnClicked()
    {
        if (guests.Count == 0)
        {
            Begin(MakeGuest());
            return;
        }
        view.Login_Close();
        Begin(Login(currentUser?.IsGuest == true ? guests[0] : guests[^1], isKept: true));
    }

    IEnumerator<Wait> MakeGuest()
    {
        view.SimpleLoading_Open();
        var guest = Sent(new CreateGuestUserASCommand());
        yield return guest;
        view.SimpleLoading_Close();
        // The panel is still there to try again.
        if (HasFailed(guest)) yield break;
        view.Login_Close();
        Begin(Login(new(guest.Response.UserId, guest.Response.UserSecret)));
    }

    public void GoogleLoginButton_OnClicked()
    {
        var google = new LoginWithGoogleNACommand();
        SignInWith(google, () => new CreateGoogleUserASCommand { GoogleUserId = google.Response.GoogleUserId });
    }

    public void AppleLoginButton_OnClicked()
    {
        var apple = new LoginWithAppleNACommand();
        SignInWith(apple, () => new CreateAppleUserASCommand { AppleUserId = apple.Response.AppleUserId });
    }

    public void FacebookLoginButton_OnClicked()
    {
        var facebook = new LoginWithFacebookNACommand();
        SignInWith(facebook, () => new CreateFacebookUserASCommand
        {
            FacebookAppId = facebook.Response.FacebookAppId, FacebookUserId = facebook.Response.FacebookUserId,
        });
    }

    /// <summary>A guest is told first that the account changes.</summary>
    void SignInWith(JsonCommand provider, Func<AuthServerCommand<CreateUserASResponse>> newAccount)
    {
        if (currentUser?.IsGuest == true)
            Intro.Confirm(Config.Dic["A01_TXT_092"], Config.Dic["A37_BTN_006"], Ask, Config.Dic["A37_BTN_007"]);
        else Ask();

        void Ask() => Begin(AskProvider(provider, newAccount));
    }

    IEnumerator<Wait> AskProvider(JsonCommand provider, Func<AuthServerCommand<CreateUserASResponse>> newAccount)
    {
        yield return Sent(provider);
        if (!HasFailed(provider))
        {
            var account = Sent(newAccount());
            yield return account;
            if (!HasFailed(account))
            {
                view.Login_Close();
                view.Alert(Config.Dic["A01_TXT_088"], Config.Dic["A03_BTN_011"]);
                Begin(Login(new(account.Response.UserId, account.Response.UserSecret)));
                yield break;
            }
        }
        Config.SendTrackEvent("login_fail");
        view.ReTry(Config.Dic["A01_TXT_091"]);
    }

    // --- The publisher's accounts ---

    public void RirarovevLoginButton_OnClicked() => Begin(AskPublisher());

    IEnumerator<Wait> AskPublisher()
    {
        var publisher = Sent(new LoginWithRirarovevNACommand());
        yield return publisher;
        if (NeedsRetry(publisher))
        {
            Config.SendTrackEvent("login_fail");
            yield break;
        }
        var account = Sent(new CreateRirarovevUserASCommand
        {
            RirarovevUserId = publisher.Response.RirarovevUserId, RirarovevPrivateKey = publisher.Response.RirarovevPrivateKey,
        });
        yield return account;
        if (!NeedsRetry(account)) Begin(Login(new(account.Response.UserId, account.Response.UserSecret)));
        else if (!account.IsOK) Config.SendTrackEvent("login_fail");
    }

    /// <summary>Hands the account over to the service that it moves to.</summary>
    void TransferUser() => new UserTransSendNACommand { UserAccessToken = currentUser.accessToken }.Run();

    // --- At the auth server ---

    /// <param name="isKept">the credential is from an earlier visit.</param>
    IEnumerator<Wait> Login(UserCredential credential, bool isKept = false)
    {
        var login = Sent(new LoginASCommand
        {
            UserId = credential.UserId, UserSecret = credential.UserSecret, LanguageId = Config.LanguageId,
            TimeZone = $"{Clock.DeviceTime:yyyy-MM-dd HH:mm:ss zzz}",
        });
        yield return login;
        if (!HasFailed(login))
        {
            OnSignedIn(login.Response, credential);
            yield break;
        }
        string message = $"{login.FailureName} : {ReasonOf(login)}";
        if (isKept && login.IsOK) Intro.Confirm(message, Intro.Retry, view.StartLoadScene, Config.Dic["A01_BTN_900"], () => BeginAsStranger(credential));
        else view.ReTry(message);
        Config.SendTrackEvent("login_fail");
    }

    /// <summary>
    /// The server refuses a kept account, and only the player can know whether for good. He signs in as on a first visit; until that has worked the
    /// device keeps the credential.
    /// </summary>
    void BeginAsStranger(UserCredential refused)
    {
        if (lastCredential == refused) lastCredential = null;
        guests.Remove(refused);
        IsFirstVisit = true;
        Config.isTransform_Logout = Config.isTransform_CharacterSelect = false;
        view.SimpleLoading_Close();
        view.Login_Open();
    }

    void OnSignedIn(LoginASResponse account, UserCredential sent)
    {
        Config.SendTrackEvent("login_complete");
        bool isFirst = currentUser == null;
        IsFirstVisit = false;
        currentUser = Config.CurrentUser = new()
        {
            userType = account.UserType, accessToken = account.AccessToken,
            userId = account.UserId is { Length: > 0 } id ? id : sent.UserId,
            userSecret = account.UserSecret is { Length: > 0 } secret ? secret : sent.UserSecret,
        };
        UserGameServerList = [.. account.UserGameServers.Select(server => server.VirtualGameServerId)];
        foreach (var group in GameServerGroupList)
            group.LastVirtualGameServerId = Array.FindLast(account.UserGameServerLasts, last => last.GroupId == group.GroupId)?.VirtualGameServerId ?? -1;
        PreselectServer(account.LastVirtualGameServerId);
        SetUserCredential(new(currentUser.userId, currentUser.userSecret));
        view.SetVisibleServiceTransfer(!currentUser.IsGuest && !account.ServiceRelocated
            && Config.SystemSettingList.GetValueOrDefault("serviceRelocationConfirmBtnYn") == "Y");
        view.CloseBackground();

        if (Config.isTransform_Logout)
        {
            Config.isTransform_Logout = false;
            OpenGameStart();
        }
        else if (Config.isTransform_CharacterSelect) ReturnToHeroes();
        else if (isFirst) Begin(GetGameAssetBundleList());
        else view.ShowAccount(SelectedServer);
    }

    /// <summary>A guest who goes on with another account, or as another guest, finds the old one at the guest button.</summary>
    void SetUserCredential(UserCredential credential)
    {
        (lastCredential = credential).Save(UserCredentialId, UserCredentialSecret);
        if (!currentUser.IsGuest) return;
        guests = [.. UserCredential.Guests.Where(guest => guest.UserId != credential.UserId), credential];
        UserCredential.Guests = [.. guests];
    }

    // --- Called by name only ---

    /// <summary>Links the account on the device.</summary>
    public void Linking() => Begin(LinkAccount());

    IEnumerator<Wait> LinkAccount()
    {
        var link = Sent(new LinkingNACommand());
        yield return link;
        if (!link.IsOK) Log.Error(link.Trace());
        else if (link.Response.Result == LinkingNACommand.SignInAnew) RirarovevLoginButton_OnClicked();
        else NeedsRetry(link);
    }
}
