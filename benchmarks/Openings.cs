/*
 * Times a played game frame by frame: Run opens each window several times, then enters two modes,
 * and prints tables of both. Open and Enter do the work and take their times from Time. Hour uses
 * Begin and OpenAll for its laps and drops the times. The windows must open one at a time, because
 * Open closes what it has opened before it returns.
 */
using Zererizoz.Client;
using Zererizoz.Client.Tests;
using Zererizoz.Protocol;

namespace Zererizoz.Benchmarks;

/// <summary>
/// A veteran opens every large window and enters modes, without drawing. The first time reads templates and compiles code, which no
/// repeated benchmark sees. Budgets: no frame over 33 ms while a window opens, 2 s into a mode.
/// </summary>
static class Openings
{
    const int Rounds = 5, FramesToOpen = 30, AdvancedClass = 11;

    /// <summary>
    /// Read anew at each use, so the actions in the table hold on to no particular GameUI.
    /// </summary>
    static GameUI Ui => PlayedGame.Ui;

    static readonly (string Name, Action Open)[] windows =
    [
        ("hero", () => Ui.OpenCharacterPopup(PopupCharacterControl.InventoryTab)), ("warehouse", () => Ui.OpenWarehousePopup()),
        ("refinery", () => Ui.OpenRefineryPopup()), ("ultimate refinery", () => Ui.OpenUltimateRefineryPopup()), ("pets", () => Ui.OpenPetPopup()),
        ("collections", () => Ui.OpenCollectionPopup(0)), ("book", () => Ui.OpenIllustedPopup()), ("achievements", () => Ui.OpenAchievePopup(0)),
        ("growth", () => Ui.OpenGrowthPopup()), ("assignments", () => Ui.OpenAssignmentPopup()), ("quests", () => Ui.OpenQuestPopup(0)),
        ("dungeons", () => Ui.OpenDungeonPopup()), ("training", () => Ui.OpenTrainingPopup()), ("map", () => Ui.OpenMapPopup(false)),
        ("guild", () => Ui.OpenGuildPopup(0)), ("party", () => Ui.OpenPartyPopup()), ("friends", () => Ui.OpenFriendsPopup()),
        ("chat", () => Ui.OpenChatPopup()), ("mail", () => Ui.OpenPostPopup()), ("rankings", () => Ui.OpenRankingPopup()),
        ("variety shop", () => Ui.OpenVarietyMarketPopup()), ("luxury shop", () => Ui.OpenLuxuryMarketPopup()), ("draws", () => Ui.OpenGachaMarketPopup()),
        ("market", () => Ui.OpenExchangeShopPopup()), ("rewards", () => Ui.OpenRewardsPopup()), ("events", () => Ui.OpenSpecialEventPopup()),
        ("VIP", () => Ui.OpenVIPPopup(0)), ("settings", () => Ui.OpenConfigPopup()), ("help", () => Ui.HelpHints.OpenHelpPopup()),
    ];

    public static void Run()
    {
        using var game = Begin();
        game.Seconds(5);
        // A window goes through all its rounds before the next one's turn, so only its round 0 is
        // a first opening. ToList makes the lazy query run here, before the headings are printed.
        var times = windows
            .Select(window => (window.Name, Longest: Enumerable.Range(0, Rounds).Select(_ => Open(game, window.Name, window.Open)).ToArray())).ToList();
        Console.WriteLine("window: its longest frame in ms, the first time and the best of later ones");
        // Sorted by the first opening, the slowest on top. Longest frames of 40, 12, 9, 11 and 10
        // ms print as 40.0 and 9.0. Min needs at least one later round, so Rounds must be 2 or
        // more.
        foreach (var (name, longest) in times.OrderByDescending(time => time.Longest[0]))
            Console.WriteLine($"{name,-20}{longest[0],7:0.0}{longest.Skip(1).Min(),7:0.0}");

        Console.WriteLine("mode: frames until the hero stands in it, their work and the longest of them in ms");
        Enter(game, "GoldDungeon", PlayerLocation.GoldDungeon);
        game.Restart();
        Enter(game, "a01_pvp_01", PlayerLocation.ExpDungeon);
    }

    /// <summary>His class is advanced, or the ultimate refinery would stay closed.</summary>
    public static PlayedGame Begin() => PlayedGame.Veteran((_, hero) => hero.Self.heroId = AdvancedClass);

    public static void OpenAll(PlayedGame game)
    {
        foreach (var (name, open) in windows) Open(game, name, open);
    }

    /// <summary>
    /// Returns the longest of 30 frames: the one in which the window opens and 29 in which it may
    /// still fill. Closing it comes after the timing, and takes a frame of its own so that the next
    /// window starts without this one.
    /// </summary>
    static double Open(PlayedGame game, string name, Action open)
    {
        double longest = Time(() =>
        {
            Ui.CallLater(open, 0); // within the frame, as a tap does
            game.Frame();
        });
        for (int i = 1; i < FramesToOpen; i++) longest = Math.Max(longest, Time(() => game.Frame()));
        // This is also the proof that something has opened: a window that neither listens for the
        // back key nor is the luxury shop ends the run with an exception.
        if (Ui.PopupClear.HasHandlers) game.PressBack();
        else if (Ui.LuxuryShopPopup != null) Ui.OnCloseLuxuryMarketPopup(); // it stays when all others close
        else throw new InvalidOperationException($"Nothing has opened for {name}.");
        game.Frame();
        return longest;
    }

    /// <summary>
    /// Counts frames until three things hold at once: the scene has the wanted location, no change
    /// of scene is under way, and the player exists. The frame that fulfils them is counted too, so
    /// there is at least one.
    /// </summary>
    static void Enter(PlayedGame game, string scene, PlayerLocation location)
    {
        var frames = new List<double>();
        Ui.Run(Ui.SceneChanger.LoadScene, scene);
        do frames.Add(Time(() => game.Frame()));
        while (PlayedGame.Scene?.Location != location || Ui.IsSceneChanging || PlayedGame.Player == null);
        Console.WriteLine($"{location,-20}{frames.Count,7}{frames.Sum(),7:0}{frames.Max(),7:0}");
    }

    static double Time(Action work)
    {
        double begun = ThreadTime.Milliseconds();
        work();
        return ThreadTime.Milliseconds() - begun;
    }
}
