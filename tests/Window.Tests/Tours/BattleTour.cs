/*
 * Plays duels, tournaments, arenas and battlefields through the client's windows, but decides them
 * by striking directly in the local realm's combat. Tests enter by a card or a rival's button;
 * Play then starts the run, lets Fight fell some foes, ends the time and taps the result away,
 * while Lose fells the hero instead. Fight and Lose both wait until blows are allowed before Fell
 * begins. Client state, such as the scene name, and realm state, such as the member's run, are
 * both read, so the waits keep the two in step.
 */
using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class BattleTour
{
    const string Window = "PanelPopupTraining/", Page = Window + "PopupBackground/Displays/Display4/ImageBg/", Result = "PanelInDungeon/PanelResult/";

    /// <summary>
    /// Waits until the hero may strike somebody and then lets him fight by himself. In a Battle
    /// three foes are felled first, so the opposing side needs at least three members; with fewer,
    /// the slice foes[1..3] throws.
    /// </summary>
    static void Fight(Tour tour, string name, float seconds)
    {
        var own = tour.Member;
        tour.Until("the fight", () => own.Run.Members.Any(other => own.Person.MayStrike(other.Person)));
        tour.FightByItself();
        if (own.Run is Battle)
        {
            // Copying the foes into an array fixes the choice before the first one falls. The
            // first is felled by the first member of the hero's side, the next two by the hero
            // himself, so the kills can be spread over two names.
            Member[] foes = [.. own.Run.Members.Where(other => other.Side != own.Side)];
            Fell(tour, foes[0], own.Run.Members.First(other => other.Side == own.Side));
            foreach (var foe in foes[1..3]) Fell(tour, foe, own);
        }
        tour.Look(name, after: seconds);
    }

    /// <summary>
    /// Strikes without any wait between blows and returns once the victim is dead. The striker must
    /// therefore be able to hurt the victim, or the loop does not end; this is why callers first
    /// wait for MayStrike.
    /// </summary>
    static void Fell(Tour tour, Member victim, Member by)
    {
        while (victim.Person.IsAlive) tour.Realm.World.Combat.Strike(by.Person, victim.Person, new(1_000));
    }

    [Theory, InBothLanguages]
    public void A_veteran_praises_a_statue_and_climbs_the_ladder(string language)
    {
        using var tour = new Tour(language, (realm, hero) => realm.Today(hero)[Venture.FieldOfHonor.Plays()] = 4);
        tour.Touch(SceneObject.Named("ArenaStatue"));
        tour.Until("PanelPopupStatue");
        tour.Look("statue");
        tour.Tap("PanelPopupStatue/PopupBackground/ButtonClose");
        TrainingTour.OpenPage(tour, PopupTrainingControl.HonorPage);
        tour.Look("honor-rivals");
        tour.Tap(Page + "Viewport/Content/Ranker5/ButtonChallenge");
        // The controller's type is checked together with IsInPlay, because the town has a
        // controller too.
        tour.Until("the duel", () => InGameController.Inst is FieldOfHonorController && StartScreens.IsInPlay);
        Fight(tour, "honor-duel", 7);
        // The rival is taken to be the last member of the run. Were the hero last, he would strike
        // himself and the wait for the victory display would fail.
        Fell(tour, tour.Member.Run.Members.Last(), tour.Member);
        tour.Until(Result + "DisplayArenaVictory");
        tour.Look("honor-victory");
        tour.Tap(Result + "DisplayArenaVictory/ButtonClose");
        tour.UntilInTown();
        // The page is tapped without being opened again, so it has to be showing once the hero is
        // back in town.
        tour.Tap(Page + "ButtonRight");
        tour.Look("honor-best", after: 1.2f);
        // The pop-up's name serves both the picture and the path of its close button: ButtonMenu2
        // gives "honor-PopupBattleRecord" and is closed under Popup/PopupBattleRecord. Ranker1 is
        // expected to answer with an alert and not with a duel.
        foreach (var (button, popup) in (ValueTuple<string, string>[])
            [("MenuBox/ButtonMenu2", "PopupBattleRecord"), ("MenuBox/ButtonMenu3", "PopupRankingReward"),
                ("Viewport/Content/Ranker1/ButtonChallenge", "PopupFOHAlert")])
        {
            tour.Tap(Page + button);
            tour.Look($"honor-{popup}");
            tour.Tap($"{Window}Popup/{popup}/PopupBackground/ButtonClose");
        }
    }

    /// <summary>
    /// Mirrors Fight: the wait asks who may strike the hero, not whom he may strike, and the first
    /// such member then fells him.
    /// </summary>
    static void Lose(Tour tour, string name)
    {
        var own = tour.Member;
        tour.Until("the fight", () => own.Run.Members.Any(other => other.Person.MayStrike(own.Person)));
        Fell(tour, own, own.Run.Members.First(other => other.Person.MayStrike(own.Person)));
        tour.Look(name, after: 2.6f);
    }

    /// <summary>Nobody waits for the start or the end.</summary>
    static void Play(Tour tour, string scene, string button)
    {
        // The scene name matters as well as IsInPlay: after the tournament's trial, the trial
        // itself could still pass for the final.
        tour.Until(scene, () => InGameController.Inst.SceneName == scene && StartScreens.IsInPlay);
        tour.Member.Run.Start();
        Fight(tour, $"battle-{scene}", 4.5f);
        // Ending the time by hand brings the result at once. It must come after Fight, whose kills
        // make up the score by then.
        tour.Member.Run.OnTimeOver();
        tour.Look($"battle-{scene}-result");
        tour.Tap(Result + button);
    }

    [Theory, InBothLanguages]
    public void A_veteran_wins_the_tournament(string language)
    {
        using var tour = new Tour(language, later: TimeSpan.FromMinutes(5));
        TrainingTour.EnterByCard(tour, "TournamentArena");
        // Closing the trial's result leads on to the final, so the second call enters nothing and
        // just waits for the new scene.
        Play(tour, "TournamentArenaTrial", "PopupTournamentArenaResult/Button");
        Play(tour, "TournamentArenaFinal", "PopupTournamentArenaResult/Button");
    }

    [Theory, InBothLanguages]
    public void A_veteran_loses_a_duel_and_gives_up_the_tournament(string language)
    {
        using var tour = new Tour(language, later: TimeSpan.FromMinutes(5));
        TrainingTour.OpenPage(tour, PopupTrainingControl.HonorPage);
        tour.Enter(Page + "Viewport/Content/Ranker5/ButtonChallenge");
        Lose(tour, "honor-fallen");
        // Checked while the hero lies fallen and before the defeat display is awaited, so a
        // countdown that outlives the duel fails the test here.
        Assert.False(GameUI.Inst.DungeonPanel.Need("PanelBackground/fx_count").Active, "The countdown goes on over the result.");
        tour.Until(Result + "DisplayArenaLose");
        tour.Look("honor-defeat");
        tour.Tap(Result + "DisplayArenaLose/ButtonClose");
        tour.BackInTown();

        // EnterByCard hands back the run, which is started directly to skip the waiting time. Six
        // seconds of play follow before the hero asks to leave.
        TrainingTour.EnterByCard(tour, "TournamentArena").Start();
        tour.Wait(6);
        tour.Tap("PanelInDungeon/PanelBackground/ImageTimeBg/ButtonOut");
        tour.Tap("PopupAlert/PopupBackground/ButtonApply");
        tour.Until("DisplayTournamentArenaAbandonReward");
        tour.UntilInTown();
        tour.Look("battle-tournament-given-up");
    }

    [Theory, InBothLanguages]
    public void A_veteran_fights_in_the_arena(string language)
    {
        using var tour = new Tour(language, later: TimeSpan.FromMinutes(10));
        TrainingTour.EnterByCard(tour, "Arena");
        Play(tour, "Arena", "PopupArenaResult/PopupBackground/ButtonApply");
    }

    [Theory, InBothLanguages]
    public void A_veteran_loses_his_link_in_the_arena_and_goes_back(string language)
    {
        // Two different questions use this same button: first the notice of the lost link, later
        // the offer to return to the arena.
        const string yes = "Canvas2/Modal Panel/Model Dialogue Panel/Button Panel/Button1";
        using var tour = new Tour(language, later: TimeSpan.FromMinutes(10));
        var run = TrainingTour.EnterByCard(tour, "Arena");
        run.Start();
        Fight(tour, "arena-before-lost-link", 2);
        tour.Cable.Pull();
        tour.Wait(4);
        // The cable must be whole again before the notice is answered, since the way back to town
        // needs a link.
        tour.Cable.IsPulled = false;
        tour.Tap(yes);
        tour.UntilInTown();
        // CanTap is awaited so that the picture shows the second question; being in town does not
        // yet mean that it has appeared.
        tour.Until("the question", () => tour.CanTap(yes));
        tour.Look("lost-link-question");
        tour.Tap(yes);
        tour.Until("the way back", () => InGameController.Inst.SceneName == "Arena" && StartScreens.IsInPlay);
        tour.Look("arena-after-lost-link", after: 4);
        // Being in a scene called Arena is not enough: the hero must be back in the very run he
        // lost, not in a fresh one.
        Assert.Same(run, tour.Member.Run);
    }

    [Theory, InBothLanguages]
    public void A_veteran_wins_and_loses_on_both_battlefields(string language)
    {
        foreach (bool wins in (bool[])[true, false])
        {
            Battlefield(language, "TeamBattleField", "DisplayTeamBattleField", wins);
            Battlefield(language, "GuildBattleField", "DisplayBattleField", wins);
        }
    }

    /// <summary>
    /// Starts its own tour because the opening times have to change before the veteran enters. Both
    /// fields open at the realm's present second of the day, so 14:30:00 would give 52,200, and the
    /// test does not depend on the hour. The hero joins a guild beforehand, as one of the two
    /// fields is fought by guilds.
    /// </summary>
    static void Battlefield(string language, string card, string result, bool wins)
    {
        using var tour = Tour.FromTheStart(language);
        var tables = tour.Realm.Data.Tables;
        tables.teamBattlefield.openTime = tables.guildBattlefield.openTime = (int)tour.Realm.Now.TimeOfDay.TotalSeconds;
        tour.BeginAsVeteran((realm, hero) => realm.Admit(realm.Register.Guilds[0], hero, GuildGrade.Plain));
        var run = TrainingTour.EnterByCard(tour, card);
        // The scene's name is read after entering, because the card's name need not be the same.
        string scene = InGameController.Inst.SceneName;
        if (wins)
        {
            Play(tour, scene, $"{result}Win/Button");
            return;
        }
        // Play would fell foes for the hero, so the losing way starts the run itself, lets him
        // fall and then ends the time. For the team field the awaited path ends in
        // DisplayTeamBattleFieldLose.
        run.Start();
        Lose(tour, $"battle-{scene}-fallen");
        run.OnTimeOver();
        tour.Until($"{Result}{result}Lose");
        tour.Look($"battle-{scene}-lost");
    }
}
