/*
 * Plays the game with random input for a set number of minutes and checks that nothing complains,
 * that a hero can still be played at the end, and that memory hasn't grown too far. The test loop
 * calls DoSomething, which draws one action at a time from a seeded Random and hands it to the
 * Sitting. After each minute it notes the memory together with the active scene, because only
 * visits to the same scene are compared.
 */
using System.Numerics;
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

/// <summary>
/// Somebody who taps anywhere, pulls at the window and trips over the cable. Too long for every run; by hand:
/// <c>RANDOM_MINUTES=10 RANDOM_SEED=1 ./test window --filter RandomTap</c>. The memory of each minute is written to artifacts/pictures.
/// </summary>
public sealed class RandomTapTests : IDisposable
{
    sealed class ByHandAttribute : FactAttribute
    {
        /// <summary>
        /// A Skip of null lets the test run, so without a positive RANDOM_MINUTES it is reported as
        /// skipped.
        /// </summary>
        public ByHandAttribute() => Skip = Minutes > 0 ? null : "Set RANDOM_MINUTES to run it.";
    }

    /// <summary>Megabytes that a place may take more at a later time: sounds and pictures stay once they were needed.</summary>
    const long MostGrowth = 64;

    /// <summary>The window keeps what it has painted for a while.</summary>
    const float SecondsToSettle = 20;

    /// <summary>Chance alone hardly ever leaves the lobby or the town, so now and then he presses what leads on.</summary>
    static readonly string[] WaysOn =
    [
        "Canvas2/Modal Panel/Model Dialogue Panel/Button Panel/Button1", "Canvas/Login/Group/ButtonGuest", "Canvas/MainLobby/GameStart",
        "Canvas/CharacterSelect/GameStartButton", "Canvas/CharacterCreate/CreateButton", "PopupStartAdventure/Background/Button",
        "PanelPopupNpcTalk/PopupBackground/ButtonNext", "PanelPopupQuestReward/PopupBackground/ButtonGetReward", "Canvas/PanelQuest/ImageQuest1",
    ];

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    /// <summary>
    /// All choices come from this one sequence, so an added or removed draw changes what a known
    /// seed does from there on.
    /// </summary>
    readonly Random random = new(Seed);
    Sitting player;
    /// <summary>
    /// Game time after which DoSomething puts the cable back; at 0 it starts in the past.
    /// </summary>
    float plugInAt;

    static int Seed => Setting("RANDOM_SEED");
    static int Minutes => Setting("RANDOM_MINUTES");

    /// <summary>
    /// A variable that is missing or no number counts as 0.
    /// </summary>
    static int Setting(string name) => int.TryParse(Environment.GetEnvironmentVariable(name), out int value) ? value : 0;

    public void Dispose()
    {
        player?.Dispose();
        folder.Delete(recursive: true);
    }

    [ByHand]
    public void Nothing_breaks_nothing_locks_and_memory_stays_flat()
    {
        player = new(folder.FullName);
        player.BeginAsNewPlayer(look: _ => { });
        var memory = new List<(string Place, long Megabytes)>();
        for (int minute = 1; minute <= Minutes; minute++)
        {
            // Measured in the game's time, not the wall clock's; the last action may run past the
            // minute.
            for (float end = player.App.Time.RealNow + 60; player.App.Time.RealNow < end;) DoSomething();
            player.Picture($"random-{Seed}-{minute:00}");
            player.Wait(SecondsToSettle);
            memory.Add((player.App.Scenes.Active.Name, GC.GetTotalMemory(forceFullCollection: true) >> 20));
            // Written anew after each minute, so a run that breaks off still leaves the earlier
            // figures.
            File.WriteAllLines(Path.Combine(Sitting.PictureFolder, $"random-{Seed}-megabytes.txt"), memory.Select(then => $"{then}"));
        }

        player.Cable.IsPulled = false;
        player.Until("a hero who can be played", () => StartScreens.IsInPlay, 120, DoSomething);
        Assert.True(player.Complaints.Count == 0, string.Join('\n', player.Complaints));
        // Compares the last visit with the first: a scene that began at 200 may end at 264 at
        // most. A scene noted once passes by itself.
        Assert.All(memory.GroupBy(then => then.Place), visits => Assert.InRange(visits.Last().Megabytes, 0, visits.First().Megabytes + MostGrowth));
    }

    void DoSomething()
    {
        if (player.App.Time.RealNow > plugInAt) player.Cable.IsPulled = false;
        if (!StartScreens.IsInPlay && random.Next(2) == 0) GoOn();
        // The bounds are shares of 400: 80 of them, a fifth, go on, 160 tap a control, and the
        // last two pull the cable. A new case has to take its share from a neighbour.
        switch (random.Next(400))
        {
            case < 80: GoOn(); break;
            case < 240: TapAControl(); break;
            case < 300: player.Tap(AnyPoint()); break;
            case < 340: player.Drag(AnyPoint(), AnyPoint(), random.NextSingle()); break;
            case < 355: player.PressBack(); break;
            case < 365: player.App.Input.Add(new(InputKind.Wheel, AnyPoint(), Wheel: random.Next(-3, 4))); break;
            case < 370: player.Type("a한<{0}"); break;
            case < 395: player.Wait(3 * random.NextSingle()); break;
            case < 398: Raylib_cs.Raylib.SetWindowSize(random.Next(200, 1920), random.Next(100, 1080)); break;
            default:
                player.Cable.Pull();
                plugInAt = player.App.Time.RealNow + 10 * random.NextSingle();
                break;
        }
    }

    void GoOn()
    {
        if (player.CanTap("Canvas/CharacterCreate/TextNickname"))
            SceneObject.Named("Canvas/CharacterCreate/TextNickname").Get<InputField>().Content = $"Hero{random.Next(1000)}";
        // Takes the first entry that can be tapped, so the order of WaysOn decides when several
        // can.
        if (Array.Find(WaysOn, player.CanTap) is { } button) player.Tap(player.Reach(SceneObject.Named(button)).Value);
        player.Wait(1);
    }

    void TapAControl()
    {
        // Reach gives null for what is hidden or covered, and OfType drops those.
        var points = SceneObject.All<Control>().Select(control => player.Reach(control.Object)).OfType<Vector2>().ToArray();
        player.Tap(points.Length > 0 ? points[random.Next(points.Length)] : AnyPoint());
    }

    Vector2 AnyPoint() => new(random.Next(player.App.Picture.Width), random.Next(player.App.Picture.Height));
}
