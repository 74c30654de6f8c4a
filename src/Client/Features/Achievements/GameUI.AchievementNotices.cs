using System.Numerics;

namespace Zererizoz.Client;

// What the HUD tells of achievements and fame: a banner for each deed, and marks for titles and trophies that are within reach.
public sealed partial class GameUI
{
    const float AchievementSeconds = 2;

    // --- Deeds ---

    public void DisplayAchieveAccomplishedEvent(int[] nArrEntry) => Run(StartAchieveAccomplishedEvent(nArrEntry));

    IEnumerator<Wait> StartAchieveAccomplishedEvent(int[] nArrEntry)
    {
        foreach (int entryId in nArrEntry)
        {
            if (Config.FindAchieveEntry(entryId) is not { } entry) continue;
            OpenAchieveResPopup(entry);
            yield return Wait.Seconds(AchievementSeconds);
        }
    }

    public void OpenAchieveResPopup(AccountHeroAchieveEntry subAch)
    {
        var picture = Config.LoadBundleAsset<Sprite>("gui_achievement", $"img_ach_{subAch.AchieveMasterId:00}");
        ShowGainMessage(picture, Config.Dic["A13_TXT_048"], subAch.Title, AchievementSeconds);
        DisplayToastMessage(Say("A13_TXT_046", $"{subAch.OwnDia:n0}"), 1, ToastPosition.Center);
        DisplayToastMessage(Say("A13_TXT_047", $"{subAch.AchievePoint:n0}"), 1, ToastPosition.Center);
        if (Config.ServiceMode == EnServiceMode.Rirarovev && AchievementUnlockNACommand.IdOf(subAch.TitleKey) is { } id) _controller.AchievementUnlock(id);
    }

    void ShowGainMessage(Sprite picture, string title, string text, float seconds)
    {
        var banner = Config.LoadBundleAsset<SceneObject>("gui_game", "GainMsg").Copy(m_trnfCanvas);
        banner.Rectangle.AnchoredPosition = new Vector3(0, 204, 0);
        banner.Find<Image>("Image").Sprite = picture;
        (banner.Find<Text>("List/TextTitle").Content, banner.Find<Text>("List/Text").Content) = (title, text);
        banner.Destroy(seconds);
    }

    // --- Titles and trophies ---

    public void NoticeAcquirableAchieve() =>
        TurnBottomGridButton(ContentsNotice.Achieve, HasEarnedAchieve(Hero) || new AchieveTrophies(Hero).CanEnchantForFree);

    /// <summary>His points are enough for a higher title than the one he bears.</summary>
    internal static bool HasEarnedAchieve(Character hero)
    {
        var ladder = Config.AchieveList.Where(title => title.CharacterId == hero.CharacterId).ToList();
        int borne = ladder.Find(static title => title.AchieveId, hero.AchieveId)?.AchieveId ?? int.MinValue;
        return ladder.Exists(title => title.AchieveId > borne && title.Point <= hero.AchievePoint);
    }
}
