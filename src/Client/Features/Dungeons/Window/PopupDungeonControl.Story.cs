namespace Zererizoz.Client;

// The story page: continents, their dungeons, and the sheet from which one is entered or swept.
public sealed partial class PopupDungeonControl
{
    const int FirstContinent = 1, Hardest = 3, BeforeExtra = StoryDungeonEntry.BeforeExtra;

    public readonly Signal<int> StoryDungeonInfoEvent = new();

    /// <summary>With the dungeon and the difficulty.</summary>
    public readonly Signal<int, int> StoryDungeonSweepEvent = new();

    readonly WindowPart<StoryDungeonSheet> storySheet = new(Bundle, "PopupStory");
    StoryDungeonPage storyPage;
    int chosenContinentId, chosenDifficulty;

    /// <summary>The dungeon of the sheet, and the one whose sweep awaits its reply; null for none.</summary>
    StoryDungeon chosen, swept;

    /// <summary>The sheet was just opened, and goes to the difficulty of the last play with the first reply.</summary>
    bool isSheetNew;

    /// <summary>False from a sweep until the sheet is up to date again.</summary>
    bool canSweep = true;

    static int FreeEntries => Config.GameConfig.StoryDungeonEnterCount;

    static List<Continent> StoryContinents =>
        [.. Config.ContinentList.Where(land => land.ContinentId is not (TownNo.Eldermoor or TownNo.Refuge) && land.StoryDungeonList.Count > 0)];

    // --- The cards ---

    /// <summary>After a clear the window opens where the hero has played.</summary>
    void ShowPlayedContinent()
    {
        var continent = StoryContinents.Find(land => land.StoryDungeonList.Any(dungeon => dungeon.StoryDungeonId == Hero.SucceededStoryDungeonId));
        if (continent != null) ShowContinent(continent.ContinentId);
        Hero.SucceededStoryDungeonId = 0;
    }

    void ShowContinent(int continentId)
    {
        chosenContinentId = continentId;
        var continents = StoryContinents;
        storyPage.Continents.Refill(continents, (ContinentCard card, Continent land) =>
        {
            card.Name = $"Cont{land.ContinentId}";
            card.Show(Picture($"ico_country_{land.ContinentId:00}"), land.Name, land.ContinentId == continentId, () => ShowContinent(land.ContinentId));
        });
        storyPage.Continents.TurnTo(Math.Max(continents.FindIndex(land => land.ContinentId == continentId), 0));
        ShowStoryCards();
        storyPage.Dungeons.TurnTo(0);
    }

    void ShowStoryCards() => storyPage.Dungeons.Refill(Config.ContinentList.Find(chosenContinentId)?.StoryDungeonList ?? [],
        (DungeonCard card, StoryDungeon dungeon) =>
        {
            card.Name = $"Card{dungeon.StoryDungeonId}";
            card.Show(FaceOf(dungeon, dungeon.PlayCount + (dungeon == swept ? 1 : 0)), () => OpenStoryDungeonPopup(dungeon));
        });

    static DungeonCard.Face FaceOf(StoryDungeon dungeon, int played)
    {
        string entries = played < FreeEntries
            ? Say("A07_TXT_130", played, dungeon.EnterCount)
            : $"{Say("A07_TXT_136")} {Say("A07_TXT_130", played - BeforeExtra, dungeon.EnterCount)}";
        return new(dungeon.Name, PictureOf(dungeon), dungeon.RequiredMainQuestId, entries, IsUsedUp: !StoryDungeonEntry.IsLeftAfter(played));
    }

    static Sprite PictureOf(StoryDungeon dungeon) => Picture($"dungeon_{dungeon.StoryDungeonId:000}");

    // --- The sheet ---

    /// <summary>The sheet comes with the reply.</summary>
    void OpenStoryDungeonPopup(StoryDungeon dungeon)
    {
        (chosen, isSheetNew, chosenDifficulty) = (dungeon, true, 0);
        ChooseDifficulty(Hardest);
    }

    void ChooseDifficulty(int difficulty)
    {
        if (difficulty == chosenDifficulty) return;
        chosenDifficulty = difficulty;
        StoryDungeonInfoEvent.Raise(chosen.StoryDungeonId);
    }

    public void UpdateStoryDungeonInfo(int id, StoryDungeonInfoResponseBody body)
    {
        // The player may have tapped another card meanwhile.
        if (id != chosen?.StoryDungeonId) return;
        if (body.abnormalPlayRewarded) Ui.Tell("A07_TXT_116");
        if (!storySheet.IsAwaited) return;
        var story = storySheet.Show(dialogs, made => made.Difficulties.Changed.On(this, tab => ChooseDifficulty(tab + 1)));
        if (isSheetNew)
        {
            isSheetNew = false;
            story.Difficulties.Show(Math.Clamp(body.lastDifficulty, 1, Hardest) - 1);
        }
        var difficulty = chosen.StoryDungeonDifficultyList.Find(row => row.Difficulty == chosenDifficulty);
        var own = Array.Find(body.myBestRecords, record => record.difficulty == chosenDifficulty);
        if (own != null) difficulty.BestPlayTime = own.bestPlayTime;
        difficulty.StoryDungeonClearGradeId = own?.bestPlayTime < difficulty.SweepLimitTime ? 1 : 0;

        var sheet = story.Get<DungeonSheet>();
        var best = Array.Find(body.bestRecords, record => record.difficulty == chosenDifficulty);
        sheet.ShowDungeon(chosen.Name, PictureOf(chosen));
        bool hasFree = body.playCount < FreeEntries;
        sheet.ShowEntries(hasFree ? body.playCount : chosen.PlayCount - BeforeExtra, FreeEntries, areExtra: !hasFree);
        sheet.ShowDifficulty(difficulty.RecommandPower, difficulty.StoryDungeonAvailableRewardList);
        sheet.ShowBestTimes(best == null ? null : new(best.name, best.bestPlayTime), own?.bestPlayTime);
        sheet.Enter.Does(() => EnterStoryDungeon(body.playCount));
        ShowButtons(story, difficulty, body.playCount);
        ShowStoryCards();
        canSweep = swept == null;
    }

    void ShowButtons(StoryDungeonSheet story, StoryDungeonDifficulty difficulty, int playCount)
    {
        bool isFree = chosen.PlayCount < FreeEntries;
        story.EnterCaption.Content = Say(isFree ? "A07_BTN_035" : "A07_TXT_137");
        story.SweepRule.Content = Say("A07_TXT_903", difficulty.SweepLimitTime);
        story.Sweep.IsInteractable = isFree && difficulty.StoryDungeonClearGradeId == 1;
        story.Sweep.Does(() => Sweep(playCount));
    }

    // --- Sweeping ---

    void Sweep(int playCount)
    {
        if (!canSweep) return;
        canSweep = false;
        if (playCount >= FreeEntries)
        {
            Ui.Tell("A07_TXT_017");
            return;
        }
        swept = chosen;
        ShowStoryCards();
        StoryDungeonSweepEvent.Raise(chosen.StoryDungeonId, chosenDifficulty);
    }

    /// <summary>The sweep has been counted.</summary>
    public void UpDateStoryDungeonSweep()
    {
        swept = null;
        ShowStoryCards();
        if (storySheet.IsShown) StoryDungeonInfoEvent.Raise(chosen.StoryDungeonId);
        UpdateDungeonNotice();
    }

    public void RefuseStoryDungeonSweep()
    {
        (swept, canSweep) = (null, true);
        ShowStoryCards();
    }

    // --- Entering ---

    void EnterStoryDungeon(int playCount)
    {
        if (!new StoryDungeonEntry(chosen, chosenDifficulty).Offer(playCount)) Ui.Tell("A07_TXT_017");
    }
}
