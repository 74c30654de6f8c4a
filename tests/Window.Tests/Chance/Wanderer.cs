/*
 * Plays the game through its input, one random step after another. Play repeats steps for a given
 * time, and GetFree leads back to a walking hero; both call IsAtPlay first, which lets the Lookout
 * check, plugs the cable back in and gets past the start screens. A step mostly goes through
 * TapAControl, where Curiosity picks among the reachable controls with the weights of Liking,
 * which depend on the current mood. The random numbers come from the one generator handed in, so
 * an additional draw changes what a seed does from there on.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Zererizoz.Client;
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

/// <summary>The hands of somebody who plays by chance, from one start of the program to its end.</summary>
sealed partial class Wanderer(Sitting player, Lookout lookout, Curiosity curiosity, Random random, Diary diary)
{
    const string Stick = "Canvas/JoystickImg";

    /// <summary>On the start screens he only presses what leads back to his veteran.</summary>
    static readonly string[] WaysIn =
    [
        "Canvas2/Modal Panel/Model Dialogue Panel/Button Panel/Button1", "MovieCanvas/Screen/Skip", "Canvas/Login/Group/ButtonGuest",
        "Canvas/MainLobby/GameStart", "Canvas/CharacterSelect/GameStartButton",
    ];

    /// <summary>
    /// Names, numbers, and a mix of Hangul, an angle bracket and a format placeholder, which
    /// careless markup or formatting would stumble over.
    /// </summary>
    static readonly string[] Words = ["Owls", "Mirabel", "3", "250", "a한<{0}"];

    /// <summary>What he is out for just now.</summary>
    enum Mood { Browsing, Adventure, Fighting, Leaving }

    Mood mood;
    /// <summary>
    /// Both are moments on the clock of Now. Zero means due at once: a new mood at the next step of
    /// Play, or the cable back in at the next IsAtPlay.
    /// </summary>
    float moodEndsAt, plugInAt;

    /// <summary>
    /// \w doesn't match a slash, so the word must stand in the last part of the path:
    /// Panel/CloseButton fits, Close/Icon doesn't.
    /// </summary>
    [GeneratedRegex(@"(Close|Cancel|Backdrop|ButtonOut)\w*$")]
    private static partial Regex WayOut { get; }

    /// <summary>
    /// Some of these are menu buttons that Menu matches too, so Liking has to ask for this pattern
    /// first.
    /// </summary>
    [GeneratedRegex(@"ButtonMenu(Dungeon|Training|Arena)$|MissionTimeNotice|(Enter|Entrance|Start|Challenge)(Button)?$|" +
        @"Enter.*/Button\d?$|Party/Buttons/Button0")]
    private static partial Regex WayToAdventure { get; }

    [GeneratedRegex(@"ButtonMenu\w+(/Menu)?$|PanelMenu\w+/Toggle$")]
    private static partial Regex Menu { get; }

    [GeneratedRegex(@"Button(Apply|Ok|Confirm|Yes)$|Button Panel/Button1$")]
    private static partial Regex Consent { get; }

    /// <summary>These end the program, or the account.</summary>
    [GeneratedRegex(@"RightPanel/Buttons/Button3$|Withdrawal")]
    private static partial Regex End { get; }

    float Now => player.App.Time.RealNow;
    static bool IsInField => InGameController.Inst is { IsField: true };
    /// <summary>
    /// PanelInDungeon doesn't count as a window here, so it alone neither lets boredom change the
    /// mood nor lowers the pull of an adventure.
    /// </summary>
    static bool HasWindow => GameUI.Inst.OpenWindows.Any(window => window.Name != "PanelInDungeon");

    public void Play(float seconds)
    {
        for (float end = Now + seconds; Now < end && !lookout.HasGivenUp;)
        {
            if (Now > moodEndsAt) ChangeMood();
            if (IsAtPlay()) DoSomething();
        }
    }

    /// <summary>He stops, and must come by a player's means to a hero who walks, and of whom game and realm tell the same.</summary>
    /// <returns>false if something is locked.</returns>
    public bool GetFree()
    {
        const float patience = 150;
        diary.Write("he wants to walk");
        (mood, plugInAt) = (Mood.Leaving, 0);
        for (float end = Now + patience; !lookout.HasGivenUp;)
        {
            // The order matters: Walks really drags the stick, so it is tried only when the stick
            // can be reached and no dialogue is open. If he is in the field with the stick in
            // reach but doesn't get away, he waits a second and tries another direction; otherwise
            // he taps controls to get out.
            if (Now > end) lookout.GiveUp($"The hero can't walk; open: {string.Join(' ', GameUI.Inst?.OpenWindows.Select(window => window.Name) ?? [])}");
            else if (!IsAtPlay()) continue;
            else if (player.CanTap(Stick) && !ModalPanel.Instance().IsOpen && Walks()) break;
            else if (!IsInField || !player.CanTap(Stick)) TapAControl();
            else player.Wait(1);
        }
        // This needs no time limit of its own, because a difference that lasts longer than the
        // Lookout's patience makes it give up.
        for (lookout.Check(); !lookout.IsAgreed && !lookout.HasGivenUp; lookout.Check()) player.Wait(0.5f);
        // Play then begins with a new mood, which after Leaving is Browsing or Adventure.
        moodEndsAt = 0;
        return !lookout.HasGivenUp;
    }

    /// <summary>Comes before each step. Outside of play it is the step.</summary>
    bool IsAtPlay()
    {
        lookout.Check();
        if (Now > plugInAt) player.Cable.IsPulled = false;
        if (GameUI.Inst != null && player.App.Scenes.Active.Name != "Intro") return true;
        // The first reachable entry wins, so a dialogue's button comes before the buttons of the
        // screens.
        if (Array.Find(WaysIn, player.CanTap) is { } button) Tap(button, player.Reach(SceneObject.Named(button)).Value);
        player.Wait(0.3f);
        return false;
    }

    bool Walks()
    {
        if (!StartScreens.IsInPlay) return false;
        var hero = InGameController.Inst.FindPlayer();
        var (from, middle) = (hero.Object.Position, player.Reach(SceneObject.Named(Stick)).Value);
        // Any direction will do, but a wall may lie that way, so one failure doesn't mean that he
        // is locked.
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        player.Drag(middle, middle + 60 * new Vector2(cos, sin), 0.5f);
        return hero != null && Vector3.Distance(from, hero.Object.Position) > 0.5f;
    }

    void ChangeMood()
    {
        // Each other mood is followed by Leaving, so that windows don't pile up. Fighting is never
        // drawn here; only Fight sets it.
        mood = mood != Mood.Leaving ? Mood.Leaving : random.Next(4) == 0 ? Mood.Adventure : Mood.Browsing;
        moodEndsAt = Now + (mood == Mood.Leaving ? 8 : random.Next(3, 14));
        diary.Write($"{mood}");
    }

    void DoSomething()
    {
        // Back in the field with a free stick, leaving or fighting has served its purpose.
        if (mood is Mood.Leaving or Mood.Fighting && IsInField && player.CanTap(Stick)) ChangeMood();
        // A mode that he has got into is worth a while.
        if (mood == Mood.Adventure && !IsInField && StartScreens.IsInPlay) Fight();
        if (mood == Mood.Browsing && HasWindow && curiosity.IsBored) ChangeMood();
        // Fate is asked once in 30 steps on average outside the field and once in 150 in it. It
        // may find nothing to do, and then nothing is written.
        if (random.Next(IsInField ? 150 : 30) == 0 && Fate.Strike(player.Realm, random) is { } blow) diary.Write(blow);
        // The bounds add up, so a case's share is the distance to the bound before it: 880 in 1000
        // tap a control, 30 tap anywhere, one resizes and the last six trip over the cable.
        switch (random.Next(1000))
        {
            case < 880: TapAControl(); break;
            case < 910: Tap("anywhere", AnyPoint()); break;
            case < 940: Do("drags", () => player.Drag(AnyPoint(), AnyPoint(), random.NextSingle() / 2)); break;
            case < 948: Do("back", player.PressBack); break;
            case < 975: player.App.Input.Add(new(InputKind.Wheel, AnyPoint(), Wheel: random.Next(-9, 4))); break;
            case < 993: player.Wait(2 * random.NextSingle()); break;
            case < 994: Do("resizes", Resize); break;
            default: Do("trips", Trip); break;
        }
    }

    void Fight()
    {
        const string auto = "Canvas/PanelMenuRight/ToggleAuto";
        (mood, moodEndsAt) = (Mood.Fighting, Now + random.Next(5, 25));
        if (player.CanTap(auto) && !SceneObject.Named(auto).Get<Toggle>().IsOn) Tap(auto, player.Reach(SceneObject.Named(auto)).Value);
    }

    /// <summary>
    /// The diary line comes first, so that commands set off by the act stand below their cause.
    /// </summary>
    void Do(string what, Action act)
    {
        diary.Write(what);
        act();
    }

    unsafe void Resize()
    {
        SDL.SDL3.SDL_SetWindowSize(Screen.Window, random.Next(640, 1600), random.Next(400, 900));
        player.Paint();
    }

    /// <summary>The cable comes out while his last tap may still be on its way.</summary>
    void Trip()
    {
        // A new login would hide a difference that already exists, so the cable stays in until
        // game and realm agree.
        if (!lookout.IsAgreed) return;
        // Tap runs one frame more than this number, so the cable comes out one to three frames
        // after the finger is lifted.
        TapAControl(afterwards: random.Next(3));
        player.Cable.Pull();
        // Up to six seconds without a connection; IsAtPlay ends them at the first step after this
        // moment.
        plugInAt = Now + 6 * random.NextSingle();
    }

    /// <param name="afterwards">frames until he does the next thing.</param>
    void TapAControl(int? afterwards = null)
    {
        // The array fixes path and point together, so that the index from Curiosity still means
        // the same control. What can't be reached has no point and drops out, as does what End
        // matches.
        var offered = (from control in SceneObject.All<Control>()
                       where control.IsUsable
                       let point = player.Reach(control.Object)
                       where point != null
                       let path = PathOf(control.Object)
                       where !End.IsMatch(path)
                       select (Control: control, Path: path, Point: point.Value)).ToArray();
        if (offered.Length == 0)
        {
            Tap("anywhere", AnyPoint());
            return;
        }
        var chosen = offered[curiosity.Choose([.. offered.Select(one => one.Path)], Liking)];
        Tap(chosen.Path, chosen.Point, afterwards);
        // Typing follows the tap, which has to put the field in focus first.
        if (chosen.Control is InputField) player.Type(Words[random.Next(Words.Length)]);
    }

    /// <summary>
    /// A factor on Curiosity's own appeal; a control's chance is proportional to the product. With
    /// equal appeal, a weight of 1e5 beside twenty controls of 1 is chosen almost every time. The
    /// first fitting arm counts, so Close gets 10 in a fight although the general rule for ways out
    /// would give 0.03.
    /// </summary>
    double Liking(string path) => mood switch
    {
        Mood.Leaving => WayOut.IsMatch(path) || Consent.IsMatch(path) ? 1e5 : 1,
        Mood.Fighting when path.EndsWith("Close", StringComparison.Ordinal) => 10,
        _ when WayOut.IsMatch(path) || path.EndsWith("/Background", StringComparison.Ordinal) => 0.03,
        Mood.Adventure when WayToAdventure.IsMatch(path) => HasWindow ? 50 : 5000,
        Mood.Fighting => path.Contains("PanelInDungeon") || path.Contains("PanelDead") ? 100 : 1,
        _ when Menu.IsMatch(path) => 30,
        _ => Consent.IsMatch(path) ? 8 : 1,
    };

    /// <summary>Now and then his next tap comes before any reply can.</summary>
    void Tap(string what, Vector2 point, int? afterwards = null)
    {
        diary.Write(what);
        // Press and release go into separate frames, so that the game sees the pointer down for
        // one frame.
        foreach (var kind in (InputKind[])[InputKind.PointerMove, InputKind.PointerDown]) player.App.Input.Add(new(kind, point));
        player.Frame();
        player.App.Input.Add(new(InputKind.PointerUp, point));
        // The loop runs at least once, even for zero, so that the release is handled. Usually
        // eleven frames pass; one tap in twelve leaves just one.
        for (int frames = afterwards ?? (random.Next(12) == 0 ? 0 : 10); frames >= 0; frames--) player.Frame();
    }

    Vector2 AnyPoint() => new(random.Next(player.App.Picture.Width), random.Next(player.App.Picture.Height));

    /// <summary>
    /// Names from the root down, joined by slashes: the form that the patterns above and Curiosity
    /// work on.
    /// </summary>
    static string PathOf(SceneObject one) => one.Parent == null ? one.Name : $"{PathOf(one.Parent)}/{one.Name}";
}
