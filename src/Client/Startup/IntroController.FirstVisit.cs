namespace Zererizoz.Client;

// What a player is shown and asked before the first sign-in: the story, the terms, the device's permissions.
public sealed partial class IntroController
{
    /// <summary>The story has ended or was skipped.</summary>
    public void OnMovieEnded()
    {
        if (Config.ServiceMode != EnServiceMode.Rirarovev)
        {
            view.Agreement_Open();
            return;
        }
        view.OpenBackground();
        AuthenticateUser();
    }

    /// <summary>The player agrees to the terms.</summary>
    /// <param name="isOfAge">he also agrees to what only adults can.</param>
    public void Agreement_Agree(bool isOfAge)
    {
        Config.SendTrackEvent("terms_complete");
        view.Agreement_Close();
        if (isOfAge && !Preferences.Has(PreferenceKeys.AgeSetting))
        {
            Preferences.Set(PreferenceKeys.AgeSetting, 1);
            Preferences.Set(PreferenceKeys.ViewAdsInPlayerSetting, 1);
            Preferences.Save();
        }
        if (Config.PlatformID == EnPlatformID.IOS) view.Login_Open();
        else if (Config.CountryCode != "KR" || Preferences.Has(PreferenceKeys.FirstPlay)) AccessAuthority();
        else ExplainPermissions();
    }

    /// <summary>In Korea, games have to say once what they need them for.</summary>
    void ExplainPermissions()
    {
        view.AccessAuthority_OpenPopup();
        Preferences.Set(PreferenceKeys.FirstPlay, 1);
        Preferences.Save();
    }

    /// <summary>The login panel opens whatever the player answers.</summary>
    public void AccessAuthority()
    {
        if (Config.ConnectMode == EnConnectMode.CLIENT_ONLY) view.Login_Open();
        else Begin(AskDeviceForPermissions());
    }

    IEnumerator<Wait> AskDeviceForPermissions()
    {
        var question = Sent(new AccessAuthorityNACommand());
        yield return question;
        if (HasFailed(question))
        {
            view.Alert(question.FailureName, Close);
            yield break;
        }
        Config.CheckPermission = question.Response.IsGranted;
        if (Config.CheckPermission)
        {
            Preferences.Set(PreferenceKeys.AgreeAccessAuthority, 1);
            Preferences.Save();
        }
        view.Login_Open();
    }
}
