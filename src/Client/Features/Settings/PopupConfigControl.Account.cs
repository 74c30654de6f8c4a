namespace Zererizoz.Client;

// The first page: version, account, the ways out of the game, and the pages on the web.
public sealed partial class PopupConfigControl
{
    readonly WindowPart<AccountPage> accountPage = new(Bundle, "Display0");

    void PrepareAccount(AccountPage page)
    {
        page.Build.Content = $"{Config.VersionCode}";
        page.Version.Content = Config.Version;
        ShowAccount(page, Config.CurrentUser);
        page.Link.Clicked.On(this, LinkAccount);
        page.OtherServer.Clicked.On(this, LeaveForOtherServer);
        page.OtherHero.Clicked.On(this, LeaveForOtherHero);
        page.Exit.Clicked.On(this, ExitGame);

        page.Homepage.Clicked.On(this, () => OnGoLink(1));
        page.CustomerService.Clicked.On(this, () => OnGoLink(2));
        page.Coupon.Clicked.On(this, () => OnGoLink(3));
        page.Coupon.Object.Active = Config.IsSwitchedOn(Config.PlatformID == EnPlatformID.IOS ? "useTicketIOSYn" : "useTicketAOSYn");
    }

    /// <summary>Who can still link his account is offered to; the others see what theirs is linked to.</summary>
    static void ShowAccount(AccountPage page, User user)
    {
        bool isLinked = !IsPublishers && !user.IsGuest;
        page.Link.Object.Active = !isLinked;
        page.Account.Active = isLinked;
        page.OtherServer.Object.Active = !IsPublishers;
        page.Column.Alignment = isLinked ? Alignment.Top : Alignment.Center;
        if (!isLinked) return;
        page.UserId.Content = user.userId;
        if (user.userType is AccountKind.Facebook or AccountKind.Google)
            page.Provider.Sprite = Config.LoadBundleAsset<Sprite>(Bundle, user.userType == AccountKind.Google ? "ico_setgoogle_01" : "ico_setfacebook_01");
    }

    public void OnGoLink(int link) => GoLink.Raise(link);

    static void LeaveForOtherServer() => Ui.GotoLogin();

    static void LeaveForOtherHero() => Ui.GotoCharacterSelect();

    void ExitGame()
    {
        if (IsPublishers)
        {
            Ui.ExitGame();
            return;
        }
        Config.SendTrackEvent("Logout");
        App.Quit();
    }

    // --- Called by name only ---

    public static void GoToLogIn() => LeaveForOtherServer();
}

sealed partial class AccountPage : Behaviour
{
    [Child("TextLeft")] public Text Build;
    [Child("TextRight")] public Text Version;
    [Child("RightPanel")] public RowLayout Column;
    [Child("RightPanel/ImageIdBackground")] public SceneObject Account;
    [Child("RightPanel/ImageIdBackground/GameObjectId/TextId")] public Text UserId;
    [Child("RightPanel/ImageIdBackground/GameObjectId/ImageIcon")] public Image Provider;
    [Child("RightPanel/Buttons/Button0")] public Button Link;
    [Child("RightPanel/Buttons/Button1")] public Button OtherServer;
    [Child("RightPanel/Buttons/Button2")] public Button OtherHero;
    [Child("RightPanel/Buttons/Button3")] public Button Exit;
    [Child("Links/ButtonHompage")] public Button Homepage;
    [Child("Links/ButtonCsCenter")] public Button CustomerService;
    [Child("Links/ButtonCoupon")] public Button Coupon;
}
