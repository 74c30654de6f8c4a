namespace Zererizoz.Client;

// The operator's pictures, shown when the hero enters: each only so often a day, and so often in all. The device keeps count.
public sealed partial class GameUI
{
    static string DeviceDate => Clock.DeviceTime.ToString("yyyy-MM-dd");

    /// <summary>The first of the list ends on top.</summary>
    public void OpenBannerPopup()
    {
        const int mostAtOnce = 10;
        foreach (var (index, banner) in (Config.BannersList ?? []).Index().Reverse().Where(entry => CountShowing(entry.Item)).Take(mostAtOnce))
        {
            var panel = CopyOntoCanvas("popup", "PanelPopupBanner");
            panel.Name += index;
            Run(LoadingBannerImageRoutine(panel.Find<Image>("BannerImage"), banner.ImageUrl));
            On(panel, "ButtonClose", PlayButtonSound);
            On(panel, "ButtonClose", () => OnCloseBannerPopup(panel, banner.BannerId));
            m_nPopup = (int)Popup.Banner;
        }
    }

    public void OnCloseBannerPopup(SceneObject trnf, string bannerId)
    {
        if (trnf.Find<Toggle>("Toggle").IsOn)
        {
            Log.Info($"BannerId ::: {bannerId}");
            App.Preferences.Set(bannerId, DeviceDate);
            App.Preferences.Save();
        }
        trnf.Destroy();
        m_nPopup = 0;
    }

    /// <returns>false if the banner was shown often enough, or the player has had enough of it for today.</returns>
    bool CountShowing(Banners banner)
    {
        var kept = App.Preferences;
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
