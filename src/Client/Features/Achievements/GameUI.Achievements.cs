namespace Zererizoz.Client;

// The windows of achievements and of honor.
public sealed partial class GameUI
{
    static readonly Window<PopupAchieveControl> AchieveWindow = new("gui_achievement", "PanelPopupAchieve", Popup.AchievementTitle);
    static readonly Window<PopupHonorControl> HonorWindow = new("gui_honor", "PanelPopupHonor", Popup.FameTitle);

    // --- Achievements ---

    public void OpenAchievePopup(int page) => Open(AchieveWindow, window =>
    {
        window.SendAcquireAchieveEvent.On(this, Requests.SendAcquireAchieve);
        if (page > 0) window.DisplayMenuPage(page);
        PopupCode += page;
    });

    public void OnCloseAchievePopup() => OnClose(AchieveWindow);

    public void UpdateAcquireAchieve()
    {
        ShowPowerInItsTime();
        HeroCorner.SetHP();
        HeroCorner.SetFP();
        Overheads.UpdatePlayerHUD();
        WhenOpen(AchieveWindow, window => window.UpdateAcquireAchieve());
        NoticeAcquirableAchieve();
        UpdateBuffs();
    }

    public void UpdateTrophyImage(int trophyId)
    {
        WhenOpen(AchieveWindow, window => window.UpdateTrophyImageCoroutine(trophyId));
        NoticeAcquirableAchieve();
    }

    // --- Honor ---

    public void OpenHonorPopup() => Open(HonorWindow, window =>
    {
        window.SendAcquireFameEvent.On(this, Requests.SendAcquireFame);
        window.EntryAction();
    });

    public void OnCloseHonorPopup() => OnClose(HonorWindow);

    public void GoHonor()
    {
        OnCloseTrainingPopup();
        OpenHonorPopup();
    }

    public void UpdateAcquireFame()
    {
        Overheads.UpdatePlayerHUD();
        ShowNewPower();
        HeroCorner.SetFP();
        MenuMarks.UpdateTrainingNotice();
        WhenOpen(HonorWindow, window => window.UpdateAcquireFame());
        UpdateBuffs();
    }

    public void UpdateFameTrophyImage(int trophyId)
    {
        WhenOpen(HonorWindow, window => window.UpdateTrophyImageCoroutine(trophyId));
        MenuMarks.UpdateTrainingNotice();
    }

    /// <summary>An enchantment may be free again.</summary>
    public void MarkTrophies()
    {
        WhenOpen(AchieveWindow, window => window.MarkTrophies());
        WhenOpen(HonorWindow, window => window.DisplayHonor());
        NoticeAcquirableAchieve();
        MenuMarks.UpdateTrainingNotice();
    }

    public void OpenAchieveAllPopup() => Open(Popup.AchievementAll);

    public void NoticeAcquirableAchieve() =>
        MenuMarks.TurnBottomGridButton(ContentsNotice.Achieve, CheckAcquirableAchieve(Hero) || new AchieveTrophies(Hero).CanEnchantForFree);

    /// <summary>His points are enough for a higher title than the one he bears.</summary>
    internal static bool CheckAcquirableAchieve(Character hero)
    {
        var ladder = Config.AchieveList.Where(title => title.CharacterId == hero.CharacterId).ToList();
        int borne = ladder.Find(static title => title.AchieveId, hero.AchieveId)?.AchieveId ?? int.MinValue;
        return ladder.Exists(title => title.AchieveId > borne && title.Point <= hero.AchievePoint);
    }

    /// <summary>His points are enough for a higher title than the one he bears.</summary>
    internal static bool CheckAcquirableFame(Character hero)
    {
        int borne = Config.FameList.Find(hero.FameId)?.FameId ?? int.MinValue;
        foreach (var fame in Config.FameList)
            if (fame.FameId > borne && fame.Point <= hero.FamePoint) return true;
        return false;
    }

    // --- Called by name only ---

    public void ResponseEnchantAchieveTrophy() => ShowNewPower();
    public void ResponseEnchantFameTrophy() => ShowNewPower();
    public void DisplayAchieveAccomplishedEvent(int[] entryIds) => GainBanners.DisplayAchieveAccomplishedEvent(entryIds);
}
