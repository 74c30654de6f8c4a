using static Zererizoz.Client.PreferenceKeys;

namespace Zererizoz.Client;

// The publisher's account and its pages, and leaving the game for good.
public partial class GameUIController
{
    // --- What the device's SDK does ---

    public void OpenEvent() => AskDevice(new OpenEventNACommand(), "OpenEventSample", "OpenEventNA");
    public void OpenHelp() => AskDevice(new OpenHelpNACommand(), "OpenHelpSample", "OpenHelpNA");
    public void OpenHomepage() => AskDevice(new OpenHomepageNACommand(), "OpenHomepageSample", "OpenHomepageNA");

    public void AchievementUnlock(string achievementId) =>
        AskDevice(new AchievementUnlockNACommand { AchievementId = achievementId }, "AchievementUnlock", "AchievementUnlockNA");

    /// <summary>The SDK asks the player, whose yes ends the game.</summary>
    public void ExitPopup() => AskDevice(new ExitPopupNACommand(), "ExitPopupSample", "ExitPopup", command =>
    {
        if (!command.IsAllOK) return;
        Config.SendTrackEvent("Logout");
        App.Current.Quit();
    });

    public void Linking() => AskDevice(new LinkingNACommand(), "Linking", "LinkingNA", command =>
    {
        if (command.IsOK && command.Response.Result == LinkingNACommand.SignInAnew) Ui.GotoLogin();
    });

    public void Coupon(string couponNumber)
    {
        if (Config.ServiceMode == EnServiceMode.Rirarovev) AskDevice(new CouponNACommand { CouponNumber = couponNumber }, null, "CouponNA");
        else SendGenericCommand(new CouponUseCommandBody { couponId = couponNumber });
    }

    static void AskDevice(JsonCommand command, string begun, string ended, Action<JsonCommand> finished = null)
    {
        if (begun != null) Log.Info(begun);
        command.Finished += () =>
        {
            Log.Info(ended);
            finished?.Invoke(command);
        };
        command.Run();
    }

    // --- Withdrawal ---

    public void SendUserWithdrawalCheck() => SendGenericCommand(new UserWithdrawalCheckCommandBody());

    public void ResponseUserWithdrawalCheck(int returnCode)
    {
        if (returnCode == 101) Toast("A18_TXT_055");
        else if (returnCode == 0) SendUserWithdraw();
    }

    public void SendUserWithdraw() => SendGenericCommand(new UserWithdrawCommandBody());

    /// <summary>Nothing of the account stays on the device. Others who have been guests there can still go on.</summary>
    public void ResponseUserWithdraw()
    {
        var (store, preferences) = (App.Current.ProtectedStore, App.Current.Preferences);
        var others = Array.FindAll(UserCredential.Guests, guest => guest.UserId != Config.CurrentUser.userId);
        string[] kept = [UserCredentialId, UserCredentialSecret, GuestUserCredentialId, GuestUserCredentialSecret, FormerGuests];
        foreach (string key in kept) store.Delete(key);
        if (others.Length > 0) UserCredential.Guests = others;
        preferences.Delete(FirstLogin);
        preferences.Save();
        Ui.GotoLogin();
    }

    // --- Called by name only ---

    public void GetPush() => AskDevice(new GetPushNACommand(), "GetPush", "GetPushNA");
    public void TogglePush() => AskDevice(new TogglePushNACommand(), "TogglePush", "TogglePushNA");

    /// <summary>Ends the publisher's account, and then the game's.</summary>
    public void UnRegister() => AskDevice(new UnRegisterNACommand(), "UnRegister", "UnRegisterNA", command =>
    {
        if (command.IsAllOK) SendUserWithdraw();
    });
}
