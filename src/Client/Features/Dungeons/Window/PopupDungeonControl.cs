namespace Zererizoz.Client;

/// <summary>The window in which the player chooses a dungeon: its frame, its four tabs and their marks.</summary>
public sealed partial class PopupDungeonControl : Behaviour
{
    public const int StoryPage = 0, DailyPage = 1, PartyPage = 2, SkyPage = 3;

    const string Bundle = "gui_popupdungeon";

    [Child("PopupBackground/Toggles")] Tabs tabs;
    [Child("Popup")] SceneObject dialogs;

    /// <summary>The page that is shown.</summary>
    public int CurrentPage => tabs.Current;

    protected override void Wake()
    {
        tabs.Allows = MayTurnTo;
        tabs.Page<StoryDungeonPage>(StoryPage, Bundle, "Display0", made: page => storyPage = page, shown: _ => ShowContinent(FirstContinent));
        tabs.Page<PagedView>(DailyPage, Bundle, "Display1", made: ShowDailyCards);
        tabs.Page<PartyPageView>(PartyPage, Bundle, "Display2", made: WirePartyPage, shown: page => OpenPartyPage(page, null));
        tabs.Page<PartyPageView>(SkyPage, Bundle, "Display3", made: WirePartyPage, shown: page => OpenPartyPage(page, SkyDungeons.FirstOrDefault()));
        Run(RefreshPartyList);
        Ui.DayChange.Begun.On(this, BeginDay);
    }

    /// <summary>Every dungeon can be entered again. A sheet that is open asks for its counts.</summary>
    void BeginDay()
    {
        if (storyPage != null) ShowStoryCards();
        if (storySheet.IsShown) StoryDungeonInfoEvent.Raise(chosen.StoryDungeonId);
        tabs.Tell<PagedView>(ShowDailyCards);
        if (dailySheet.IsShown) dailyInfo.Raise();
        if (partyPage != null)
        {
            Mark(Chosen);
            UpdatePartyList(Chosen);
        }
        UpdateDungeonNotice();
    }

    protected override void Shown()
    {
        tabs.Show(StoryPage);
        UpdateDungeonNotice();
        ShowPlayedContinent();
    }

    /// <summary>Turns to a page as the player would, so a locked one stays shut.</summary>
    public void DisplayMenuPage(int num)
    {
        if (num != CurrentPage && num is >= StoryPage and <= SkyPage && MayTurnTo(num)) tabs.Show(num);
    }

    bool MayTurnTo(int page)
    {
        if (Hero.IsDungeonParty && CurrentPage is PartyPage or SkyPage)
        {
            OpenExitPopup(CurrentPage == SkyPage ? ExitType.SKYMENU : ExitType.MENU);
            return false;
        }
        if (page is StoryPage or DailyPage) return true;
        if (page == SkyPage && !SkyDungeons.Any())
        {
            Ui.Tell("A02_TXT_097", Say("A07_BTN_103"));
            return false;
        }
        int quest = page == PartyPage
            ? Config.FallenCity.RequiredMainQuestId
            : Config.SkyDungeonList.Min(sky => sky.RequiredMainQuestId);
        // The party page opens with its quest, the sky page after it.
        if (page == PartyPage ? Hero.MainQuestId >= quest : Hero.MainQuestId > quest) return true;
        Ui.Tell("A07_TXT_128", quest);
        return false;
    }

    void UpdateDungeonNotice()
    {
        tabs.SetNotice(StoryPage, OpenDungeons.Story);
        tabs.SetNotice(DailyPage, OpenDungeons.Daily);
        tabs.SetNotice(PartyPage, OpenDungeons.Dock || OpenDungeons.CityOrChamber);
        tabs.SetNotice(SkyPage, OpenDungeons.Sky);
    }

    static Sprite Picture(string name) => Config.LoadBundleAsset<Sprite>(Bundle, name);

    // --- The names by which others know them ---

    public int m_nMenu => CurrentPage;
}

/// <summary>Whether the hero could enter a dungeon of a kind now.</summary>
static class OpenDungeons
{
    public static bool Story =>
        Config.ContinentList.SelectMany(land => land.StoryDungeonList).Any(d => d.PlayCount < d.EnterCount && d.RequiredMainQuestId < Hero.MainQuestId);

    public static bool Daily => Config.GoldDungeonList.Any(d => IsOpen(d, d.RequiredMainQuestId))
        || Config.ExpDungeonList.Any(d => IsOpen(d, d.RequiredMainQuestId));

    public static bool Dock => Config.CursedDock is { } dock && IsOpen(dock, dock.RequiredMainQuestId);

    public static bool CityOrChamber => Config.FallenCity is { } city && IsOpen(city, city.RequiredMainQuestId)
        || Config.SecretChamber is { } chamber && IsOpen(chamber, chamber.RequiredMainQuestId);

    public static bool Sky =>
        Config.SkyDungeonList.Any(d => d.isOpen && d.RequiredMountTier <= Hero.MountTierId && d.RequiredConsumeFp <= Hero.Fp);

    static bool IsOpen(PlayMode mode, int requiredQuest) => !mode.IsUsedUp && requiredQuest < Hero.MainQuestId;
}
