namespace Zererizoz.Client;

/// <summary>What the HUD shows in the tomb and on the trade ship: the wait for the start, the points, and a result that sells more experience.</summary>
public abstract partial class ExpeditionPanel : ModePanel
{
    /// <summary>By so many seconds the hero leaves before the server would send him out.</summary>
    protected const int Early = -3;

    InfoLine scoreLine;
    int totalScore;
    bool hasStarted, hasWon;

    protected abstract Expedition Record { get; }

    protected DateTime StartTime => Record.StartTime;

    /// <summary>The mode's own lines come before it.</summary>
    public override void AdaptDisplay()
    {
        scoreLine = AddLine("A28_TXT_054");
        Panel.Info.Active = Panel.BuffButton.Object.Active = false;
        Panel.ShowWaiting(true);
        if (Record.IsExercise) Panel.ShowTime(0); // it has no hour
        else Run(Panel.ITimeLimit(StartTime, 0, announcesEnd: false));
    }

    /// <param name="errorRange">seconds that are added to what the clock shows.</param>
    protected void AdaptToCombatTime(int errorRange)
    {
        StopRoutines();
        Panel.ShowWaiting(false);
        hasStarted = Panel.Info.Active = Panel.BuffButton.Object.Active = true;
        UpdateDungeonScore(0);
        Run(Panel.ITimeLimit(In(TimeLeft(Record.LimitTime)), errorRange, announcesEnd: true));
    }

    public override void UpdateDungeonScore(int score) => scoreLine.Value = $"{totalScore += score:n0}";

    public override void DungeonExit() => AbandonDungeon();

    /// <summary>Who is still waiting isn't asked.</summary>
    protected override void OnClickOut()
    {
        if (hasWon) LeaveAsVictor();
        else if (hasStarted || IsOver) base.OnClickOut();
        else AbandonDungeon();
    }

    /// <summary>An offer of more experience that is still on show goes with him.</summary>
    void LeaveAsVictor()
    {
        ModeResults.CheckTrainingReward();
        Exit();
    }

    // --- Results ---

    SceneObject ShowResult(bool isWon, string titleKey, int point, long gold, long exp)
    {
        Finish(hasWon = isWon);
        Panel.OffAutoPlayToggleArrow();
        var window = Panel.CreateResult(isWon ? "DisplayTrainingWin" : "DisplayTrainingLose");
        ModeResults.ShowExpeditionResult(window.Find("PopupBackground/ImageBackground"), Config.Dic[titleKey], point, gold, exp);
        return window;
    }

    protected void ShowVictory(string titleKey, int point, long gold, long exp, params (int Id, int Count)[] items)
    {
        var window = ShowResult(isWon: true, titleKey, point, gold, exp);
        foreach (var (id, count) in items)
            if (count > 0 && Config.ItemList.Find(id) is { } item) Panel.CreateTrainingItemReward(item, count);
        KeepResult(window.Parent);
        Run(Panel.ITrainingResultTimeLimit(In(Record.RewardDuration), LeaveAsVictor, Early));
    }

    public override void KeepResult(SceneObject result) => ModeResults.OfferMoreExperience(result, Record);

    protected void ShowDefeat(string titleKey, int point, long gold, long exp, int errorRange)
    {
        var window = ShowResult(isWon: false, titleKey, point, gold, exp);
        window.Need<Button>("PopupBackground/ImageBackground/Button").Does(() => window.Parent.Destroy());
        Run(Panel.ITrainingResultTimeLimit(In(Record.RewardDuration / 6), Exit, errorRange));
    }
}
