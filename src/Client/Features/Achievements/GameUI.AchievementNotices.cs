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
        var banner = Config.LoadBundleAsset<SceneObject>("gui_game", "GainMsg").Copy(m_trnfCanvas);
        banner.Rectangle.AnchoredPosition = new Vector3(0, 204, 0);
        banner.Find<Image>("Image").Sprite = Config.LoadBundleAsset<Sprite>("gui_achievement", $"img_ach_{subAch.AchieveMasterId:00}");
        banner.Find<Text>("List/TextTitle").Content = Config.Dic["A13_TXT_048"];
        banner.Find<Text>("List/Text").Content = subAch.Title;
        banner.Destroy(AchievementSeconds);
        DisplayToastMessage(Say("A13_TXT_046", $"{subAch.OwnDia:n0}"), 1, ToastPosition.Center);
        DisplayToastMessage(Say("A13_TXT_047", $"{subAch.AchievePoint:n0}"), 1, ToastPosition.Center);
        if (Config.ServiceMode == EnServiceMode.Rirarovev && AchievementUnlockNACommand.IdOf(subAch.TitleKey) is { } id) _controller.AchievementUnlock(id);
    }

    // --- Titles and trophies ---

    public void NoticeAcquirableAchieve() => TurnBottomGridButton(ContentsNotice.Achieve, HasEarnedAchieve(Hero) || CanEnchantAchieveTrophy(Hero));

    /// <summary>His points are enough for a higher title than the one he bears.</summary>
    static bool HasEarnedAchieve(Character hero)
    {
        var ladder = Config.AchieveList.Where(title => title.CharacterId == hero.CharacterId).ToList();
        int borne = ladder.Find(static title => title.AchieveId, hero.AchieveId)?.AchieveId ?? int.MinValue;
        return ladder.Exists(title => title.AchieveId > borne && title.Point <= hero.AchievePoint);
    }

    static bool CanEnchantAchieveTrophy(Character hero) =>
        hero.TotalEnchantCountAchieveTrophy < Config.GameConfig.AchieveTrophyFreeEnchantCount
        && hero.AchieveId >= TrophyUnderWay(Config.AchieveTrophyList, hero.ActivateAchieveTrophy)?.RequiredTitleId
        && hero.CompleteAchieveTrophyId < Config.AchieveTrophyList.Count;

    static bool CanEnchantFameTrophy(Character hero) =>
        hero.TotalEnchantCountFameTrophy < Config.GameConfig.FameTrophyFreeEnchantCount
        && hero.FameId >= TrophyUnderWay(Config.FameTrophyList, hero.ActivateFameTrophy)?.RequiredTitleId
        && hero.CompleteFameTrophyId < Config.FameTrophyList.Count;

    static Trophy TrophyUnderWay(Table<Trophy> trophies, List<ActivateTrophy> begun) => trophies.Find(begun?.LastOrDefault()?.TrophyId ?? 1);

    /// <summary>The hero has the items for the next step of his fame trophy. The usual ones can be used only so often a day.</summary>
    public static bool CheckHonorSymbolCount()
    {
        var constants = Config.GameConfig;
        int mayUse = Config.ItemList.Find(constants.FameTrophyEnchantItemId) is { } symbol ? Config.GetItemTypeRemainCount(symbol.ItemType) : 0;
        int usable = Math.Min(Hero.GetItemCount(constants.FameTrophyEnchantItemId), mayUse) + Hero.GetItemCount(constants.FameTrophyEnchantReplacementItemId);
        return usable >= NextFameTrophyEntry()?.Cost;
    }

    /// <returns>none if the trophy is full.</returns>
    static TrophySwitchEntry NextFameTrophyEntry()
    {
        if (TrophyUnderWay(Config.FameTrophyList, Hero.ActivateFameTrophy) is not { } trophy) return null;
        var reached = Hero.ActivateFameTrophy?.Find(static begun => begun.TrophyId, trophy.TrophyId);
        int switchId = reached?.SwitchId ?? 1;
        return trophy.GetEntry(switchId, (reached?.EntryId ?? 0) + 1) ?? trophy.GetEntry(switchId + 1, 1);
    }
}
