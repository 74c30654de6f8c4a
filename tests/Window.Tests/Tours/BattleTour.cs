using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class BattleTour
{
    const string Window = "PanelPopupTraining/", Page = Window + "PopupBackground/Displays/Display4/ImageBg/", Result = "PanelInDungeon/PanelResult/";

    static Member PartOf(Tour tour) => tour.Realm.World.Find(tour.Saved.Id).Member;

    static void Fight(Tour tour, string name, float seconds)
    {
        const string auto = "PanelMenuRight/ToggleAuto";
        var own = PartOf(tour);
        tour.Until("the fight", () => own.Run.Members.Any(other => own.Person.MayStrike(other.Person)));
        if (!SceneObject.Named(auto).Get<Toggle>().IsOn) tour.Tap(auto);
        if (own.Run is Battle)
        {
            Member[] foes = [.. own.Run.Members.Where(other => other.Side != own.Side)];
            Fell(tour, foes[0], own.Run.Members.First(other => other.Side == own.Side));
            foreach (var foe in foes[1..3]) Fell(tour, foe, own);
        }
        tour.Look(name, after: seconds);
    }

    static void Fell(Tour tour, Member victim, Member by)
    {
        while (victim.Person.IsAlive) tour.Realm.World.Combat.Strike(by.Person, victim.Person, new(1_000));
    }

    static void UntilInTown(Tour tour) => tour.Until("the town", () => InGameController.Inst.IsField && StartScreens.IsInPlay);

    [Theory, InBothLanguages]
    public void A_veteran_praises_a_statue_and_climbs_the_ladder(string language)
    {
        using var tour = new Tour(language, (realm, hero) => realm.Today(hero)[Venture.FieldOfHonor.Plays()] = 4);
        GameUI.Inst.OpenStatuePopup(GameUI.StatueType.ARENA);
        tour.Look("statue");
        tour.Tap("PanelPopupStatue/PopupBackground/ButtonClose");
        GameUI.Inst.GoToFieldOfHonor();
        tour.Look("honor-rivals");
        tour.Tap(Page + "Viewport/Content/Ranker5/ButtonChallenge");
        tour.Until("the duel", () => InGameController.Inst is FieldOfHonorController && StartScreens.IsInPlay);
        Fight(tour, "honor-duel", 7);
        Fell(tour, PartOf(tour).Run.Members.Last(), PartOf(tour));
        tour.Until(Result + "DisplayArenaVictory");
        tour.Look("honor-victory");
        tour.Tap(Result + "DisplayArenaVictory/ButtonClose");
        UntilInTown(tour);
        tour.Tap(Page + "ButtonRight");
        tour.Look("honor-best", after: 1.2f);
        foreach (var (button, popup) in (ValueTuple<string, string>[])
            [("MenuBox/ButtonMenu2", "PopupBattleRecord"), ("MenuBox/ButtonMenu3", "PopupRankingReward"),
                ("Viewport/Content/Ranker1/ButtonChallenge", "PopupFOHAlert")])
        {
            tour.Tap(Page + button);
            tour.Look($"honor-{popup}");
            tour.Tap($"{Window}Popup/{popup}/PopupBackground/ButtonClose");
        }
    }

    /// <summary>Nobody waits for the start or the end.</summary>
    static void Play(Tour tour, string scene, string button)
    {
        GameUI.Inst.Run(GameUI.Inst.LoadScene, scene);
        tour.Until(scene, () => InGameController.Inst.SceneName == scene && StartScreens.IsInPlay);
        PartOf(tour).Run.Start();
        Fight(tour, $"battle-{scene}", 4.5f);
        PartOf(tour).Run.OnTimeOver();
        tour.Look($"battle-{scene}-result");
        tour.Tap(Result + button);
    }

    [Theory, InBothLanguages]
    public void A_veteran_wins_the_tournament(string language)
    {
        using var tour = new Tour(language, later: TimeSpan.FromMinutes(5));
        Play(tour, "TournamentArenaTrial", "PopupTournamentArenaResult/Button");
        Play(tour, "TournamentArenaFinal", "PopupTournamentArenaResult/Button");
    }

    [Theory, InBothLanguages]
    public void A_veteran_fights_in_the_arena_and_on_both_battlefields(string language)
    {
        using var tour = new Tour(language, (realm, hero) => realm.Admit(realm.Register.Guilds[0], hero, GuildRecord.Plain), later: TimeSpan.FromMinutes(10));
        var tables = tour.Realm.Data.Tables;
        tables.teamBattlefield.openTime = tables.guildBattlefield.openTime = (int)tour.Realm.Now.TimeOfDay.TotalSeconds;
        Play(tour, "Arena", "PopupArenaResult/PopupBackground/ButtonApply");
        UntilInTown(tour);
        Play(tour, "TeamBattlefield", "DisplayTeamBattleFieldWin/Button");
        UntilInTown(tour);
        Play(tour, "GuildBattlefield", "DisplayBattleFieldWin/Button");
    }
}
