namespace Zererizoz.Client;

// A guest links his account: he signs in with a provider on the device, and the auth server takes note of who he is there.
public sealed partial class PopupConfigControl
{
    readonly WindowPart<LinkDialog> linkDialog = new(Bundle, "Login");

    void LinkAccount()
    {
        if (IsPublishers) Requests.Linking();
        else OpenLinkDialog();
    }

    void OpenLinkDialog() => linkDialog.Show(Ui.MainCanvas, dialog =>
    {
        dialog.Reason.Content = $"{Say("A01_TXT_084")}\n{Say("A01_TXT_085")}";
        dialog.Close.Clicked.On(this, LeaveLinkDialog);
        dialog.Google.Clicked.On(this, LinkGoogle);
        dialog.Facebook.Clicked.On(this, LinkFacebook);
    });

    /// <summary>Every way out of the link closes the options, too.</summary>
    void LeaveLinkDialog()
    {
        DestroyLinkDialog();
        ClosePopupEvent.Raise();
    }

    /// <summary>The dialog stands beside the window, and would be left behind with dead buttons.</summary>
    protected override void Destroyed() => DestroyLinkDialog();

    void DestroyLinkDialog() => linkDialog.Tell(made => made.Object.Destroy());

    void LinkGoogle() => Link(new LoginWithGoogleNACommand(), AccountKind.Google, who => new LinkGoogleAccountASCommand
    {
        GoogleUserId = who.GoogleUserId, UserAccessToken = Config.CurrentUser.accessToken,
    });

    void LinkFacebook() => Link(new LoginWithFacebookNACommand(), AccountKind.Facebook, who => new LinkFacebookAccountASCommand
    {
        FacebookAppId = who.FacebookAppId, FacebookUserId = who.FacebookUserId, UserAccessToken = Config.CurrentUser.accessToken,
    });

    /// <param name="linkTo">makes the auth server's command of the provider's answer.</param>
    void Link<TAnswer>(JsonCommand<TAnswer> login, int userType, Func<TAnswer, JsonCommand> linkTo) where TAnswer : CommandResponse, new() =>
        login.Run(() =>
        {
            if (!login.IsOK) Log.Error(login.Trace());
            if (!login.IsAllOK)
            {
                TellLinkFailure(login.IsOK ? login.Response.ErrorMessage : login.Error.Message);
                return;
            }
            var link = linkTo(login.Response);
            link.Run(() => TellResult(link, userType));
        });

    /// <summary>After a refusal that has no meaning, the player can try again.</summary>
    void TellResult(JsonCommand link, int userType)
    {
        const int failed = 1, linkedElsewhere = 101;
        if (!link.IsOK) Log.Error(link.Trace());
        if (link.IsAllOK)
        {
            Config.CurrentUser.userType = userType;
            LeaveLinkDialog();
            Ui.Alert(Say("A01_TXT_088"), Say("A03_BTN_011"), null);
        }
        else if (!link.IsOK || link.Response.Result == failed) TellLinkFailure(link.FailureName);
        else if (link.Response.Result == linkedElsewhere) TellLinkFailure(Say("A01_TXT_089"));
    }

    void TellLinkFailure(string message) => Ui.Alert(message, Say("A03_BTN_011"), LeaveLinkDialog);
}

sealed partial class LinkDialog : Behaviour
{
    [Child("CurrLoginText")] public Text Reason;
    [Child("Group/ButtonGoogle")] public Button Google;
    [Child("Group/ButtonFacebook")] public Button Facebook;
    [Child("CloseButton")] public Button Close;
}
