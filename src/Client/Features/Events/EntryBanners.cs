namespace Zererizoz.Client;

/// <summary>The operator's pictures, shown when the hero enters: each only so often a day, and so often in all. The device keeps count.</summary>
public static class EntryBanners
{
    const string PanelName = "PanelPopupBanner";

    static string DeviceDate => Clock.DeviceTime.ToString("yyyy-MM-dd");

    /// <summary>The first of the list ends on top.</summary>
    public static void OpenBannerPopup()
    {
        const int mostAtOnce = 10;
        foreach (var (index, banner) in (Config.BannersList ?? []).Index().Reverse().Where(entry => CountShowing(entry.Item)).Take(mostAtOnce))
        {
            var panel = Ui.CopyOntoCanvas("popup", PanelName);
            panel.Name += index;
            Ui.Run(GameUI.LoadingBannerImageRoutine(panel.Find<Image>("BannerImage"), banner.ImageUrl));
            Ui.On(panel, "ButtonClose", () => OnCloseBannerPopup(panel, banner.BannerId));
            Ui.PopupCode = (int)GameUI.Popup.Banner;
        }
    }

    static void OnCloseBannerPopup(SceneObject panel, string bannerId)
    {
        if (panel.Need<Toggle>("Toggle").IsOn)
        {
            Log.Info($"BannerId ::: {bannerId}");
            App.Current.Preferences.Set(bannerId, DeviceDate);
            App.Current.Preferences.Save();
        }
        panel.Destroy();
        Ui.PopupCode = 0;
    }

    /// <returns>false if the banner was shown often enough, or the player has had enough of it for today.</returns>
    static bool CountShowing(Banners banner)
    {
        var kept = App.Current.Preferences;
        string id = banner.BannerId, countKey = $"{id}count", dailyKey = $"{id}dailyCount";
        int inAll = kept.GetInt(countKey);
        int today = kept.GetText(dailyKey).Split('_') is [var day, var times] && day == DeviceDate && int.TryParse(times, out int shown) ? shown : 0;
        bool isWornOut = (inAll > 0 && inAll >= banner.MaxRepetitionCount) || (today > 0 && today >= banner.DailyRepetitionCount);
        if (isWornOut || kept.GetText(id) == DeviceDate) return false;
        kept.Set(countKey, inAll + 1);
        kept.Set(dailyKey, $"{DeviceDate}_{today + 1}");
        kept.Delete(id);
        kept.Save();
        return true;
    }
}
