namespace Zererizoz.Client;

/// <summary>The view of the training island.</summary>
public sealed partial class ActualTrainingView() : ModeView("BGM_A_CoralIsland")
{
    protected override InGameController NewController() => new ActualTrainingController(this);

    protected override void Start()
    {
        base.Start();
        Config.ActualTraining.SetEnterTime();
    }

    protected override void Frame()
    {
        if (App.Input.IsPressed(Key.Keypad5)) ActualTrainingController.Inst.SendActualTrainingExit();
    }
}

/// <summary>A hunting ground on which the hero may stay for as long as his turn lasts.</summary>
public sealed class ActualTrainingController : ModeController
{
    public ActualTrainingController(ModeView view) : base(view, PlayerLocation.ActualTraining, 1, Hero.Tradition)
    {
        AddHandlers(this);
        AskToEnter(new ActualTrainingEnterCommandBody { turn = Record.ActualTrainingTurn + (Record.RemainTime == 0 ? 1 : 0) });
    }

    /// <summary>Null in every other scene.</summary>
    public static new ActualTrainingController Inst => InGameController.Inst as ActualTrainingController;

    static ActualTraining Record => Config.ActualTraining;

    public override void ReckonStay() => Record.SetRemainTime(Record.RemainTime - (float)(ServerNow - Record.EnterTime).TotalSeconds);

    void Note(DateTime date, int turn, float remainingTime)
    {
        Ui.DayChange.Hear(date);
        Record.ActualTrainingTurn = turn;
        Record.SetRemainTime(remainingTime);
    }

    public void ReceiveAcutalTrainingEnter(ActualTrainingEnterResponseBody body)
    {
        Note(body.date, body.turn, body.remainingTime);
        Hero.SetDia(body.dia);
        Record.ActualTrainingAdvertisementPlayCount = body.advertisementPlayCount;
        ReceiveEnterPlayer(body.myAccountHero, body.accountHeroes, body.monsters, body.dropObjects);
        GoOnFighting();
        Ui.UpdateRemainDungeonTime(body.remainingTime, body.turn, body.date.Date);
    }

    public void ReceiveActualTrainingDateChangeEvent(SEBActualTrainingDateChangeEventBody body)
    {
        Note(body.date, body.turn, body.remainingTime);
        Ui.UpdateRemainDungeonTime(body.remainingTime, body.turn, body.date.Date);
    }

    public void SendActualTrainingExit() => AskToLeave(new ActualTrainingExitCommandBody());

    public void ReceiveActualTrainingExit(ActualTrainingExitResponseBody body)
    {
        Note(body.date, body.turn, body.remainingTime);
        ReturnWith(body.hp, body.continentId);
    }

    public void ReceiveActualTrainingExitEvent(SEBActualTrainingExitEventBody body)
    {
        Record.SetRemainTime(0);
        Ui.ReturnTo(body.continentId);
    }
}

/// <summary>On the island the HUD shows only the time that is left.</summary>
public sealed partial class ActualTrainingUIControl : ModePanel
{
    protected override void Exit() => ActualTrainingController.Inst.SendActualTrainingExit();
    protected override void OnClickOut() => Exit();

    public override void AdaptDisplay()
    {
        Panel.Info.Active = Panel.BuffButton.Object.Active = false;
        CountDown(Config.ActualTraining.RemainTime);
    }

    public override void UpdateRemainDungeonTime(float remainTime, int turn, DateTime date) => CountDown((int)remainTime);

    void CountDown(float seconds)
    {
        StopRoutines();
        Run(Panel.ITimeLimit(In(seconds), 0, announcesEnd: false));
    }
}

// --- Messages ---

sealed class ActualTrainingEnterHandler(ActualTrainingController island)
    : EnterModeHandler<ActualTrainingEnterResponseBody>(island, island.ReceiveAcutalTrainingEnter);

sealed class ActualTrainingExitHandler(ActualTrainingController island) : ReplyHandler<ActualTrainingExitResponseBody>(island.ReceiveActualTrainingExit);

sealed class ActualTrainingDateChange(ActualTrainingController island)
    : ServerEventHandler<SEBActualTrainingDateChangeEventBody>(island.ReceiveActualTrainingDateChangeEvent);

sealed class ActualTrainingExitEventHandler(ActualTrainingController island)
    : ServerEventHandler<SEBActualTrainingExitEventBody>(island.ReceiveActualTrainingExitEvent);
