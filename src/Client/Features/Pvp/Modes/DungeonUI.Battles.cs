/*
 * Opens the result popups that end a battle: the arena's, those of the tournament's trial and
 * final, and those of the two battlefields. A BattlePay brings the amounts and the rank. Apart
 * from the arena's, the popups come from OpenTimedResult, which gives the button and the timer the
 * same action, so a click and a timeout both go on. That action is LeaveBattle or, for those who
 * qualify in the trial, the request to enter the final. A battlefield's popup is kept in
 * fieldResult so that it can be closed from outside.
 */
namespace Zererizoz.Client;

// The results of battles between heroes. All but the arena's go on by themselves after a while.
public sealed partial class DungeonUI
{
    const int BattlefieldStay = 10;

    SceneObject fieldResult;

    void LeaveBattle() => Tell(mode => mode.DungeonExit());

    /// <returns>its button, which closes it.</returns>
    public Button OpenArenaResultPopup(BattlePay pay)
    {
        var popup = CreateResult("PopupArenaResult");
        ModeResults.ShowAmounts(popup.Find("PopupBackground/Display"), ("TextScore", pay.Point), ("TextExp", pay.RewardExp),
            ("TextAchieve", pay.RewardAchievePoint));
        var button = popup.Find<Button>("PopupBackground/ButtonApply");
        // No timer runs here and nothing leaves the battle: the button just hides the popup, and
        // the caller gets it to add what follows.
        button.Does(() => popup.Active = false);
        return button;
    }

    /// <summary>The best are led to the final, and the others out.</summary>
    public void OpenTournamentArenaTrialResultPopup(BattlePay pay)
    {
        // A ranking of 0 counts as not qualified. With a cut-off of 10, ranks 1 and 10 go on,
        // while 0 and 11 leave.
        bool isQualified = pay.Ranking >= 1 && pay.Ranking <= Config.TournamentArenaFinal.CutOffRanking;
        Action goOn = isQualified ? Requests.SendTournamentArenaFinalEnter : LeaveBattle;
        var popup = OpenTournamentResult(pay, isQualified ? "A27_BTN_059" : "A20_BTN_036", Config.TournamentArenaTrial.ResultPopupTime, goOn);
        popup.Need<Button>("Button").Clicked.On(this, () => resultPanel.Active = false);
    }

    public void OpenTournamentArenaFinalResultPopup(BattlePay pay) =>
        OpenTournamentResult(pay, "A20_BTN_036", Config.TournamentArenaFinal.ResultPopupTime, LeaveBattle);

    /// <summary>
    /// The popup is renamed because TournamentPanel.KeepResult finds its button under the name
    /// PopupTournamentArenaResult.
    /// </summary>
    SceneObject OpenTournamentResult(BattlePay pay, string buttonKey, int popupTime, Action goOn)
    {
        // The timer gets one second less than the configured time, so 10 gives 9.
        var popup = OpenTimedResult("DisplayTournamentArenaCompleteReward", popupTime - 1, goOn);
        (popup.Name, popup.Need<Text>("Button/Text").Content) = ("PopupTournamentArenaResult", Config.Dic[buttonKey]);
        ModeResults.ShowTournamentResult(popup,
            new TournamentArenaTrialResult(pay.Point, pay.Ranking, pay.RewardExp, pay.RewardFamePoint, pay.RewardAchievePoint));
        return popup;
    }

    /// <param name="isDead">the hero has fallen out of the battle: neither the winning side nor his rank is told.</param>
    public void OpenTeamBattleFieldResult(bool isWin, string teamName, BattlePay pay, bool isDead = false) =>
        OpenFieldResult(isWin ? "DisplayTeamBattleFieldWin" : "DisplayTeamBattleFieldLose", teamName, pay, pay.RewardAchievePoint, isDead);

    /// <inheritdoc cref="OpenTeamBattleFieldResult"/>
    public void OpenBattleFieldResult(bool isWin, string teamName, BattlePay pay, bool isDead = false) =>
        OpenFieldResult(isWin ? "DisplayBattleFieldWin" : "DisplayBattleFieldLose", teamName, pay, pay.RewardFamePoint, isDead);

    /// <summary>
    /// Here merit fills Item3: achievement points for the team battlefield, fame points for the
    /// other.
    /// </summary>
    void OpenFieldResult(string template, string winner, BattlePay pay, int merit, bool isDead)
    {
        fieldResult = OpenTimedResult(template, BattlefieldStay, LeaveBattle);
        var list = fieldResult.Find("RewardList/Content");
        if (isDead) ModeResults.HideOutcome(list);
        list.Need<Text>("Item0/Value").Content = ColorUtility.Literal(winner);
        ModeResults.ShowAmounts(list, ("Item1", pay.RewardExp), ("Item2", pay.Point), ("Item3", merit),
            ("Item4", pay.Ranking), ("Item5", pay.RewardMagicPowder));
    }

    SceneObject OpenTimedResult(string template, int seconds, Action goOn)
    {
        var popup = CreateResult(template);
        popup.Need<Button>("Button").Does(goOn);
        Run(PopupTimer(popup.Find<Text>("Timer/Text"), seconds, goOn));
        return popup;
    }

    // --- Called by name only ---

    public void CloseTeamBattleFieldResultPopup() => CloseBattleFieldResultPopup();

    public void CloseBattleFieldResultPopup()
    {
        if (fieldResult == null) return;
        // The button's actions go first, so that it can no longer leave the battle.
        fieldResult.Need<Button>("Button").Clicked.Clear();
        fieldResult.Active = false;
    }
}
