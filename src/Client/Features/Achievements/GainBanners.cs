using System.Numerics;

namespace Zererizoz.Client;

/// <summary>A banner in the middle of the screen for each deed that the hero has done.</summary>
public static class GainBanners
{
    const float AchievementSeconds = 2;

    public static void DisplayAchieveAccomplishedEvent(int[] entryIds) => Ui.Run(ShowInTurn(entryIds));

    static IEnumerator<Wait> ShowInTurn(int[] entryIds)
    {
        // A new menu or skill is presented in the same place, but not during a play mode.
        yield return Wait.While(() => Ui.IsPresentingNews && Whereabouts.InScene.IsField());
        foreach (int entryId in entryIds)
        {
            if (Config.FindAchieveEntry(entryId) is not { } entry) continue;
            ShowAchievement(entry);
            yield return Wait.Seconds(AchievementSeconds);
        }
    }

    static void ShowAchievement(AccountHeroAchieveEntry achievement)
    {
        var picture = Config.LoadBundleAsset<Sprite>("gui_achievement", $"img_ach_{achievement.AchieveMasterId:00}");
        ShowGainMessage(picture, Say("A13_TXT_048"), achievement.Title, AchievementSeconds);
        Ui.Tell("A13_TXT_046", $"{achievement.OwnDia:n0}");
        Ui.Tell("A13_TXT_047", $"{achievement.AchievePoint:n0}");
        if (Config.ServiceMode == EnServiceMode.Rirarovev && AchievementUnlockNACommand.IdOf(achievement.TitleKey) is { } id) Requests.AchievementUnlock(id);
    }

    public static void ShowGainMessage(Sprite picture, string title, string text, float seconds)
    {
        var banner = Config.LoadBundleAsset<SceneObject>("gui_game", "GainMsg").Copy(Ui.MainCanvas);
        banner.Rectangle.AnchoredPosition = new Vector3(0, 204, 0);
        Ui.FindRoom(banner);
        banner.Need<Image>("Image").Sprite = picture;
        (banner.Need<Text>("List/TextTitle").Content, banner.Need<Text>("List/Text").Content) = (title, text);
        banner.Destroy(seconds);
    }
}
