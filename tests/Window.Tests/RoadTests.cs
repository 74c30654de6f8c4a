/*
 * Plays the game's opening in a real window as a new player would, then quits, starts again on the
 * same data folder and checks that hero and settings were kept. The steps share one Sitting and
 * run in a fixed order, each beginning where the one before left the hero. GoOnUntil carries the
 * story between them by accepting whatever offer is on the screen, while Look saves numbered
 * pictures and remembers their names in a set that later steps consult. A second test checks the
 * server names in Korean over two starts.
 */
using System.Numerics;
using Zererizoz.Client;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.WindowTests;

/// <summary>A new player's first minutes, by mouse and keyboard. Each step leaves a picture in artifacts/pictures.</summary>
public sealed class RoadTests : IDisposable
{
    const string QuestLine = "Canvas/PanelQuest/ImageQuest1", AutoBattle = "Canvas/PanelMenuRight/ToggleAuto";
    const string Attack = "Canvas/PanelMenuRightBottom2/ButtonAction", FirstSkill = "Canvas/PanelMenuRightBottom2/ButtonSkill0";
    const int Town = 0, Meadow = 1;

    /// <summary>What the story puts before the player, and the button with which he goes on.</summary>
    static readonly (string Name, string Button)[] Offers =
    [
        ("talk", "PanelPopupNpcTalk/PopupBackground/ButtonNext"),
        ("hand-in", "PanelPopupQuestReward/PopupBackground/ButtonGetReward"),
        ("chapter", "PanelChapterOpen/ChapterOpenAlert/Button"),
        ("new-gear", "Canvas2/PanelGame/ImageEqmpt/Button"),
        ("new-item", "Canvas2/PanelGame/ImageMarble/Button"),
        ("lesson", "PanelPopupTutorial/ButtonApply"),
        ("lesson-end", "PanelPopupTutorial/ButtonClose"),
    ];

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    /// <summary>
    /// Names already pictured. They number the files, keep an offer from being pictured at length
    /// twice, and tell FinishTheChapter that the chapter panel has come.
    /// </summary>
    readonly HashSet<string> seen = [];
    Sitting player;

    /// <summary>
    /// Looked up at each use, so it isn't a figure kept from before a change of scene.
    /// </summary>
    static CPlayerObject Figure => InGameController.Inst.FindPlayer();
    /// <summary>
    /// The hero as the realm holds him, not the client's copy; Single throws unless there is
    /// exactly one.
    /// </summary>
    LocalRealm.Hero Saved => player.Realm.Accounts.Heroes.Single();

    public void Dispose()
    {
        // Quit leaves null here, so this closes a sitting only when a test broke off before it.
        player?.Dispose();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_new_player_finds_his_way_and_comes_back_to_his_hero()
    {
        // The numbers depend on which offers come and when, so pictures of an earlier run could
        // stay beside the new ones under other numbers.
        foreach (string old in Directory.GetFiles(Sitting.PictureFolder, "road-*")) File.Delete(old);
        player = new(folder.FullName);
        player.BeginAsNewPlayer(Look);
        ArriveInTown();
        FollowTheStoryThroughAPortal();
        FightByHand();
        FightByItself();
        FallAndGetUp();
        ReadTheMaps();
        SwitchTheMusicOff();
        LoseTheLink();
        SpinForTheDay();
        FinishTheChapter();
        // Read before Quit, to be compared with what the second start loads.
        var left = (Hero.Name, Hero.Level, Hero.MainQuestId, Hero.ContinentId);
        Quit();

        player = new(folder.FullName);
        ComeBack();
        Assert.Equal(left, (Hero.Name, Hero.Level, Hero.MainQuestId, Hero.ContinentId));
        // The default of 1 makes a setting that was never saved fail too.
        Assert.Equal(0, player.App.Preferences.GetInt(PreferenceKeys.BackgroundSoundId, 1));
        Quit();
    }

    [Fact]
    public void In_Korean_his_own_servers_have_Korean_names_at_every_start()
    {
        for (int start = 1; start <= 2; start++)
        {
            player = new(folder.FullName);
            // The second start chooses no language, so it has to find the first one's choice in
            // the folder.
            if (start == 1)
            {
                player.Tap("Canvas/LanguageSelectBackground/LanguageSelect/ImageBackground/Viewport/Content/Korean");
                player.Tap("Canvas/LanguageSelectBackground/LanguageSelect/ImageConfirm/ImageButtonOk");
            }
            player.Until("MovieCanvas/Scene1");
            var intro = (IntroController)SceneObject.Any<Intro>().Controller;
            Assert.Equal(["등불", "베테랑"], intro.ServerList.Select(server => server.ServerName));
            Quit();
        }
    }

    // --- The steps ---

    void ArriveInTown()
    {
        LookAfter(1.5f, "welcome");
        player.Tap("PopupStartAdventure/Background/Button");
        player.Until(Offers[0].Button);
        GoOnUntil("the end of the first talk", () => !Sitting.IsShown(Offers[0].Button));

        var before = Figure.Position;
        Steer(seconds: 1);
        // The lower bound shows that the stick moves him at all, the upper one that he doesn't
        // leap.
        Assert.InRange(Vector3.Distance(before, Figure.Position), 2, 12);
        Look("town");
    }

    void FollowTheStoryThroughAPortal()
    {
        player.Tap(QuestLine);
        GoOnUntil("the portal", () => GameUI.Inst.IsSceneChanging);
        LookAfter(0.2f, "portal");
        GoOnUntil("the meadow", () => IsIn(Meadow));
        LookAfter(2, "meadow");
    }

    void FightByHand()
    {
        GoOnUntil("a monster at arm's length", () => Figure.Control.Target is CMonsterObject monster && monster != null && IsNear(monster));
        // A short push on the stick ends the automatic quest, as the next line checks, so that the
        // blows that follow are the player's own.
        Steer(seconds: 0.05f);
        Assert.False(Hero.AutoQuest);
        player.Until("a blow at a monster", () => Figure.Control.Target != null, meanwhile: () => player.Tap(Attack));
        // Kept, because the figure's target may be another one by the time this monster dies.
        var foe = Figure.Control.Target;
        player.Tap(FirstSkill);
        LookAfter(0.3f, "fight-by-hand");
        player.Until("the monster's end", () => foe == null || foe.Object.Tag == "Dead", meanwhile: () => player.Tap(Attack));

        static bool IsNear(CObject monster) => Vector3.Distance(monster.Position, Figure.Position) < Config.DefaultCharacterList.Get(1).AttackRange;
    }

    void FightByItself()
    {
        int level = Hero.Level;
        player.Tap(AutoBattle);
        LookAfter(4, "auto-battle");
        GoOnUntil("a new level", () => Hero.Level > level);
        LookAfter(0.5f, "level-up");
    }

    /// <summary>The meadow's monsters are no danger to a healthy hero, so the realm leaves him a last breath.</summary>
    void FallAndGetUp()
    {
        // Runs before each frame of the wait: 50 points become 1, while 0 stays 0, so a blow that
        // kills isn't undone.
        player.Until("the death panel", () => Sitting.IsShown("Canvas2/PanelDeadPopup"), 90, () => Saved.Self.hp = Math.Min(Saved.Self.hp, 1));
        LookAfter(1, "death");
        player.Tap("Canvas2/PanelDeadPopup/ButtonSafe");
        player.Until("the town", () => IsIn(Town));
        // More than the one point he was held at, so he has really been healed.
        Assert.True(Saved.Self.hp > 1);
        LookAfter(2, "revived");
    }

    void ReadTheMaps()
    {
        const string Map = "PanelPopupMap/PopupBackground";
        player.Tap("Canvas/PanelMinimap/Map");
        LookAfter(0.5f, "local-map");
        player.Tap($"{Map}/Toggles/Toggle0");
        LookAfter(0.5f, "world-map");
        player.Tap($"{Map}/ButtonClose");
    }

    void SwitchTheMusicOff()
    {
        const string Options = "PanelPopupConfig/PopupBackground";
        player.Tap("Canvas/PanelMenuBottom/Toggle");
        LookAfter(1, "menu");
        player.Tap("Canvas/PanelMenuBottom/Grid/ButtonMenuGameSetting/Menu");
        player.Tap($"{Options}/MenuList/Menu1");
        player.Tap($"{Options}/Display1/ImageSound/Toggles/Toggle0");
        LookAfter(0.5f, "settings");
        player.PressBack();
        Assert.False(Sitting.IsShown(Options));
    }

    void LoseTheLink()
    {
        var place = Figure.Position;
        player.Cable.Pull();
        LookAfter(4, "lost-link");
        player.Cable.IsPulled = false;
        player.Tap("Canvas2/Modal Panel/Model Dialogue Panel/Button Panel/Button1");
        // The change must be seen to begin; otherwise UntilInPlay could be content with the scene
        // he is still in.
        player.Until("the way back", () => GameUI.Inst.IsSceneChanging);
        player.UntilInPlay();
        // He must return to where the link broke, within one unit.
        Assert.InRange(Vector3.Distance(place, Figure.Position), 0, 1);
    }

    /// <summary>The day's prize greets whoever enters the game again, until he has taken it.</summary>
    void SpinForTheDay()
    {
        const string Hub = "PanelPopupReward/PopupBackground";
        player.Tap($"{Hub}/Displays/Display{RewardTab.Streak}/ImageDisplay/ButtonGetReward");
        player.Until("the day's prize", () => !RewardsDue.Streak);
        LookAfter(4, "spin");
        player.Tap($"{Hub}/ButtonClose");
    }

    void FinishTheChapter()
    {
        player.Tap(QuestLine);
        // Each quest gets its own 180 seconds, so a story that is stuck fails with the number of
        // its quest.
        while (!IsInTheSecondChapter())
        {
            int questId = Hero.MainQuestId;
            // The second condition ends the wait if the new chapter is reached while the quest's
            // number stays the same.
            GoOnUntil($"the end of quest {questId}", () => Hero.MainQuestId != questId || IsInTheSecondChapter(), seconds: 180);
        }
        LookAfter(3, "woods");

        // The name is added by GoOnUntil when it meets the chapter panel, so arriving in the next
        // continent isn't enough.
        bool IsInTheSecondChapter() => seen.Contains("chapter") && IsIn(Meadow + 1);
    }

    void Quit()
    {
        // Checked before closing, so what is logged while the program shuts down doesn't count.
        Assert.True(player.Complaints.Count == 0, string.Join('\n', player.Complaints));
        player.Dispose();
        player = null;
    }

    void ComeBack()
    {
        // Language, terms and sign-in don't come up again: the second start has to reach the lobby
        // without a tap.
        player.Tap("Canvas/MainLobby/GameStart");
        player.Until("Canvas/CharacterSelect");
        LookAfter(2, "second-start");
        player.Tap("Canvas/CharacterSelect/GameStartButton");
        player.UntilInPlay();
        LookAfter(2, "back-again");
    }

    // --- On the way ---

    static bool IsIn(int continentId) => StartScreens.IsInPlay && Hero.ContinentId == continentId;

    void Steer(float seconds)
    {
        // Throws if the stick is hidden or covered, so call it only in play.
        var stick = player.Reach(SceneObject.Named("Canvas/JoystickImg")).Value;
        player.Drag(stick, stick + new Vector2(40, 40), seconds);
    }

    /// <summary>Leaves the way to the hero, and takes what the story offers.</summary>
    void GoOnUntil(string what, Func<bool> reached, float seconds = 120) => player.Until(what, reached, seconds, () =>
    {
        foreach (var (name, button) in Offers)
        {
            // Offers are tried in the order of the list, and several may be taken in one round.
            if (!player.CanTap(button)) continue;
            if (!seen.Contains(name)) LookAfter(1.5f, name);
            // Reached for again, because the button may have moved or gone during the wait for the
            // picture.
            if (player.Reach(SceneObject.Named(button)) is { } point) player.Tap(point);
            player.Wait(0.4f);
        }
    });

    void LookAfter(float seconds, string name)
    {
        player.Wait(seconds);
        Look(name);
    }

    void Look(string name)
    {
        // Added first, so the first picture is number 01. A name seen before doesn't raise the
        // number.
        seen.Add(name);
        player.Picture($"road-{seen.Count:00}-{name}");
    }
}
