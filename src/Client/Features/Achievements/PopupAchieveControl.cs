namespace Zererizoz.Client;

/// <summary>Titles that achievement points earn, the missions that bring the points, and the trophies that take what is left of them.</summary>
public sealed partial class PopupAchieveControl : Behaviour
{
    const string Bundle = "gui_achievement";
    const int TitlesTab = 0, MissionsTab = 1, TrophiesTab = 2;

    public readonly Signal SendAcquireAchieveEvent = new();

    [Child("PopupBackground/Toggles")] Tabs tabs;
    [Child("Popup")] SceneObject dialogs;

    static AchieveTrophies Trophies => new(Hero);

    protected override void Wake()
    {
        tabs.Page<TitlesPage>(TitlesTab, Bundle, "Titles", shown: page => page.UpdateCurrentAchieve());
        tabs.Page<MissionsPage>(MissionsTab, Bundle, "Missions", shown: page => page.Fill());
        tabs.Page<TrophyPage>(TrophiesTab, Bundle, "Trophies", PrepareTrophies, page => page.ShowUnderWay());
        MarkTrophies();
        tabs.Show(TitlesTab);
    }

    public void DisplayMenuPage(int PageNum) => tabs.Show(PageNum);

    /// <summary>A title has been taken, or a mission accomplished. The player stays where he is reading.</summary>
    public void UpdateAcquireAchieve()
    {
        MarkTrophies();
        tabs.TellShown<TitlesPage>(page => page.UpdateCurrentAchieve());
        tabs.TellShown<MissionsPage>(page => page.Refresh());
        tabs.TellShown<TrophyPage>(page => page.ShowOpened());
    }

    // --- Trophies ---

    public void MarkTrophies()
    {
        tabs[TrophiesTab].IsInteractable = Trophies.IsOpen;
        tabs.SetNotice(TrophiesTab, Trophies.CanEnchantForFree);
    }

    void PrepareTrophies(TrophyPage page)
    {
        page.Init(Trophies, Money.AchievePoint.Icon(), dialogs);
        page.Drawn.On(this, next => page.ShowCost($"{next?.Cost:n0}", next != null && TitlesPage.HasMoreTitles ? Say("A13_TXT_903") : ""));
        page.EnchantPressed.On(this, next => SendAchieveTrophyEnchant(page, next));
    }

    static void SendAchieveTrophyEnchant(TrophyPage page, TrophySwitchEntry next)
    {
        if (GameUI.MustWaitFor(ClientCommandName.kCommand_EnchantAchieveTrophy)) return;
        if (Hero.AchievePoint < next.Cost) Ui.Tell("A13_TXT_060");
        else if (page.CanPayFee(Ui.OnCloseAchievePopup)) page.AskForFee(Requests.SendAchieveTrophyEnchant);
    }

    public void UpdateTrophyImageCoroutine(int trophyId)
    {
        MarkTrophies();
        tabs.Tell<TrophyPage>(page => page.ShowEnchanted(trophyId));
    }
}

/// <summary>A title in its own colours, between its laurels.</summary>
public sealed partial class TitleLabel : Behaviour, IWakesFirst
{
    [Child("TextValue")] Text words;
    [Child("Icon0")] Image left;
    [Child("Icon1")] Image right;

    /// <param name="title">null shows nothing.</param>
    public void Show(Achieve title)
    {
        words.Content = title?.Title ?? "";
        left.Object.Active = right.Object.Active = title?.AchieveId >= HUDControl.FirstWithBrackets;
        if (title == null) return;
        var gradient = words.Get<Gradient>();
        (gradient.StartColor, gradient.EndColor) = HUDControl.ColorsInWindows(title.AchieveId);
        if (left.Object.Active) left.Sprite = right.Sprite = Config.LoadBundleAsset<Sprite>("gui_achievement", $"ico_achpatten_{title.AchieveId:00}");
    }
}

/// <summary>The ladder of the class's titles, the one that the hero bears, and the way to the next.</summary>
public sealed partial class TitlesPage : Behaviour
{
    [Child("Ladder/Scroll View")] Rows ladder;
    [Child("Standing/ImageLeft/Text")] TitleLabel held;
    [Child("Standing/ImageLeft/TextNone")] SceneObject noneHeld;
    [Child("Standing/Next")] SceneObject nextPart;
    [Child("Standing/Next/ImageCenter/Text")] TitleLabel next;
    [Child("Standing/Next/ImageGauge/Fill")] Image bar;
    [Child("Standing/Next/ImageGauge/Text")] Text points;
    [Child("Standing/Next/Button")] Button gain;
    [Child("Standing/Next/Button/ContentsNoticeMark")] SceneObject mark;

    static IEnumerable<Achieve> Titles => Config.AchieveList.Where(title => title.CharacterId == Hero.CharacterId);

    public static bool HasMoreTitles => Title(Hero.AchieveId + 1) != null;

    static Achieve Title(int achieveId) => Titles.FirstOrDefault(title => title.AchieveId == achieveId);

    protected override void Wake() => gain.Does(GainAchievement);

    public void UpdateCurrentAchieve()
    {
        bool canAcquire = GameUI.CheckAcquirableAchieve(Hero);
        ladder.Show(Titles, (SceneObject row, Achieve title) =>
        {
            row.Need<TitleLabel>("ImageTitle").Show(title);
            row.Need<Text>("TextPoint").Content = $"{title.Point:n0}";
            row.Need<Rows>("List").Show(title.AchieveBuffList);
            (row.Need("Locked").Active, row.Need("CheckMark").Active) = (title.AchieveId > Hero.AchieveId, title.AchieveId == Hero.AchieveId);
            row.Need("ContentsNoticeMark").Active = canAcquire && title.AchieveId == Hero.AchieveId + 1;
        });
        held.Show(Title(Hero.AchieveId));
        noneHeld.Active = Hero.AchieveId < 1;

        var coming = Title(Hero.AchieveId + 1);
        nextPart.Active = coming != null;
        if (coming == null) return;
        next.Show(coming);
        bar.FillAmount = Hero.AchievePoint >= coming.Point ? 1 : (float)Hero.AchievePoint / coming.Point;
        (points.Content, mark.Active) = (Say("A13_TXT_009", $"{Hero.AchievePoint:n0}", $"{coming.Point:n0}"), canAcquire);
    }

    void GainAchievement()
    {
        bool isEarned = Hero.AchievePoint >= Title(Hero.AchieveId + 1)?.Point;
        if (isEarned) Object.GetInParents<PopupAchieveControl>().SendAcquireAchieveEvent.Raise();
        else Ui.Tell("A13_TXT_041");
    }
}

/// <summary>The hero's count that a mission goes by.</summary>
public enum UserAchieveType
{
    NONE, MONSTER_KILL, TOTAL_LEVEL, TRADITION, SKILL_LEVEL, LOGIN_COUNT, ACC_LOGIN_COUNT, WEALTH, BOSSMONSTER_KILL, DIFF1_CLEAR, DIFF2_CLEAR, DIFF3_CLEAR,
    COMPOSE, TRANSCEND, FAME, ENCHANT,
}

/// <summary>The groups of achievements, and how far the hero is with each mission of one.</summary>
public sealed partial class MissionsPage : Behaviour
{
    [Child("Groups/Scroll View")] Rows groups;
    [Child("Entries/Scroll View")] Rows missions;

    /// <summary>The other counts don't grow while the window is open.</summary>
    protected override void Wake() => this.Follow(() => (Hero.MonsterKillCount, Hero.BossMonsterKillCount, Hero.TotalLevel, Hero.AccumulateGold), Refresh);

    public void Fill()
    {
        Refresh();
        groups.Choose(Math.Max(groups.ChosenIndex, 0));
    }

    public void Refresh()
    {
        groups.Show(Config.AchieveMasterList, (SceneObject row, AchieveMaster group) =>
        {
            var entries = group.AccountHeroAchieveEntryList;
            row.Need<Image>("Icon").Sprite = Config.LoadBundleAsset<Sprite>("gui_achievement", $"img_ach_{group.AchieveMasterId:00}");
            row.Need<Text>("Text").Content = group.Name;
            row.Need<Text>("TextCount").Content = Say("A13_TXT_045", entries.Count(entry => entry.Completed), entries.Count);
        }, chosen: group =>
        {
            ShowMissions(group);
            missions.ScrollToTop();
        });
        if (groups.ChosenIndex >= 0) ShowMissions(Config.AchieveMasterList[groups.ChosenIndex]);
    }

    void ShowMissions(AchieveMaster group) =>
        missions.Show<SceneObject, AccountHeroAchieveEntry>(group.AccountHeroAchieveEntryList, FillMission);

    static void FillMission(SceneObject row, AccountHeroAchieveEntry entry)
    {
        long reached = entry.Completed ? entry.Count : CountOf((UserAchieveType)entry.Type);
        row.Need<Text>("ImageTitle").Content = entry.Title;
        row.Need<Text>("Text").Content = entry.Description.Replace("{0}", $"{entry.Value:n0}");
        (row.Need<Text>("ImageDia/Text").Content, row.Need<Text>("ImageMedal/Text").Content) = ($"{entry.OwnDia:n0}", $"{entry.AchievePoint:n0}");
        row.Need<Text>("ImageGauge/Text").Content = Say("A13_TXT_045", $"{reached:n0}", $"{entry.Count:n0}");
        row.Need<Image>("ImageGauge/Fill").FillAmount = reached >= entry.Count ? 1 : (float)reached / entry.Count;
        (row.Need("ImageClear").Active, row.Need("ImageNotYet").Active) = (entry.Completed, !entry.Completed);
    }

    static long CountOf(UserAchieveType type) => type switch
    {
        UserAchieveType.MONSTER_KILL => Hero.MonsterKillCount,
        UserAchieveType.TOTAL_LEVEL => Hero.TotalLevel,
        UserAchieveType.TRADITION => Hero.Tradition,
        UserAchieveType.SKILL_LEVEL => Hero.AccountHeroSkillList.Where(skill => skill.RequiredHeroLevel <= Hero.TotalLevel).Sum(skill => skill.Level),
        UserAchieveType.LOGIN_COUNT => Hero.ConLoginCount,
        UserAchieveType.ACC_LOGIN_COUNT => Hero.AccLoginCount,
        UserAchieveType.WEALTH => Hero.AccumulateGold,
        UserAchieveType.BOSSMONSTER_KILL => Hero.BossMonsterKillCount,
        UserAchieveType.DIFF1_CLEAR => Hero.Difficulty1DungeonClearCount,
        UserAchieveType.DIFF2_CLEAR => Hero.Difficulty2DungeonClearCount,
        UserAchieveType.DIFF3_CLEAR => Hero.Difficulty3DungeonClearCount,
        UserAchieveType.COMPOSE => Hero.ComposeSuccessCount,
        UserAchieveType.TRANSCEND => Hero.TranscendSuccessCount,
        UserAchieveType.FAME => Hero.FamePoint,
        _ => 0,
    };
}
