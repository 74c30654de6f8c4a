namespace Zererizoz.Client;

/// <summary>Results that outlive their mode's scene: each stays until its button is pressed.</summary>
public static class ModeResults
{
    // --- A battle or a run that the hero has left early ---

    public static void OpenTeamBattleFieldResultPopup(TeamBattleFieldResult result) =>
        OpenBattleResult("DisplayTeamBattleFieldLose", result.RewardExp, result.Point, result.RewardAchievePoint, result.MagicPowder);

    public static void OpenBattleFieldResultPopup(BattleFieldResult result) =>
        OpenBattleResult("DisplayBattleFieldLose", result.RewardExp, result.Point, result.RewardHonorPoint, result.MagicPowder);

    static void CloseBattleFieldResultPopup(SceneObject popup) => popup.Destroy();

    static void OpenBattleResult(string template, long exp, int points, int merit, long magicPowder)
    {
        var list = OpenResult(template).Find("RewardList/Content");
        ShowAmounts(list, ("Item1", exp), ("Item2", points), ("Item3", merit), ("Item5", magicPowder));
        // Nobody knows yet how it ends.
        HideOutcome(list);
    }

    /// <summary>Leaves out which side has won, and at which place the hero is.</summary>
    public static void HideOutcome(SceneObject list)
    {
        HudBehaviour.Show(list, "Item0", false);
        HudBehaviour.Show(list, "Item4", false);
    }

    public static void OpenTournamentResult(TournamentArenaResult result) => ShowTournamentResult(OpenResult("DisplayTournamentArenaAbandonReward"), result);

    public static void ShowTournamentResult(SceneObject popup, TournamentArenaResult result)
    {
        var lists = popup.Find("RewardList");
        ShowAmounts(lists.Find("Content0"), ("Item0", result.Point), ("Item1", result.MyRanking));
        if (result.MyRanking == 0) lists.Need<Text>("Content0/Item1/Value").Content = Say("A09_TXT_091");
        ShowAmounts(lists.Find("Content1"), ("Item0", result.RewardExp), ("Item1", result.RewardAchievePoint), ("Item2", result.RewardFamePoint));
    }

    static SceneObject OpenResult(string template)
    {
        var popup = Ui.CopyOntoCanvas("gui_indungeon", template);
        HudBehaviour.Show(popup, "Timer", false);
        Ui.On(popup, "Button", () => CloseBattleFieldResultPopup(popup));
        return popup;
    }

    public static void OpenTrainingFailPopup(long exp, long gold, int point, string titlename)
    {
        var popup = Ui.CopyOntoCanvas("gui_indungeon", "DisplayTrainingLose");
        popup.Name = "PanelPopupTrainingFail";
        var board = popup.Find("PopupBackground/ImageBackground");
        ShowExpeditionResult(board, titlename, point, gold, exp);
        Ui.On(board, "Button", () => popup.Destroy());
    }

    public static void ShowExpeditionResult(SceneObject board, string title, int point, long gold, long exp)
    {
        board.Need<Text>("ImageTitle/Text").Content = title;
        ShowAmounts(board.Find("Texts"), ("TextList0", point), ("TextList1", gold), ("TextList2", exp));
    }

    public static void ShowAmounts(SceneObject list, params (string Line, long Amount)[] amounts)
    {
        foreach (var (line, amount) in amounts) list.Need<Text>($"{line}/Value").Content = $"{amount:n0}";
    }

    // --- A loss that leads out at once is told in the next scene ---

    /// <param name="paid">the hero with what he has for it; null if that is nothing.</param>
    public static void TellLoss(string place, PDAccountHero paid = null)
    {
        long exp = paid == null ? 0 : Hero.ExperienceUntil(paid.level, paid.exp), gold = paid == null ? 0 : paid.owndGold - Hero.OwnGold;
        TellOutside(exp + gold > 0 ? Say("A28_TXT_917", place, $"{exp:n0}", $"{gold:n0}") : Say("A28_TXT_916", place));
    }

    public static void TellOutside(string text)
    {
        Ui.Run(Tell());

        IEnumerator<Wait> Tell()
        {
            yield return Wait.Until(static () => !Ui.IsSceneChanging && InGameController.Inst.IsField);
            Ui.OnDisplayMessage(text);
        }
    }

    // --- The result of the tomb, the trade ship and the arena ---

    /// <summary>Takes over a result that is on show, before the mode's panel goes.</summary>
    public static void CheckTrainingReward()
    {
        if (Ui.DungeonPanel == null || Ui.DungeonPanel.Find("PanelResult") is not { Active: true } result) return;
        result.SetParent(Ui.MainCanvas, keepPlacement: false);
        Ui.DungeonPanel.Tell(mode => mode.KeepResult(result));
    }

    /// <summary>Wires the choice in the window of a victory. That of a defeat has none.</summary>
    public static void OfferMoreExperience(SceneObject result, Expedition mode)
    {
        var board = result.Find("DisplayTrainingWin/PopupBackground/ImageBackground");
        if (board == null) return;
        board.Need("TextAhead").Active = Hero.LearnsAhead;
        string[] offers = [Say("A28_TXT_071"), Say("A28_TXT_072", mode.Exp2xUnOwnDia), Say("A28_TXT_073", mode.Exp3xUnOwnDia)];
        Toggle[] choices = [.. offers.Select((_, type) => board.Find<Toggle>($"Toggles/Toggle{type}"))];
        foreach (var (choice, offer) in choices.Zip(offers))
        {
            choice.Changed.Clear();
            choice.Changed.On(Ui, isOn =>
            {
                if (isOn) board.Need<Text>("ImageTextBg/Text").Content = offer;
            });
        }
        Ui.Rewire(board.Find<Button>("Button"), () => mode.TakeExperience(Array.FindLastIndex(choices, choice => choice.IsOn)));
    }

    public static void RemoveResultPanel()
    {
        var result = Ui.DungeonPanel == null ? null : Ui.DungeonPanel.Find("PanelResult");
        if (result == null) result = Ui.MainCanvas.Find("PanelResult");
        if (result != null) result.Destroy();
    }
}
