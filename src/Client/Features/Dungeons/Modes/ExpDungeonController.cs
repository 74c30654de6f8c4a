/*
 * Runs the experience dungeon, in which the server sends whole waves. The controller asks for
 * entry when built, and the handlers at the end pass it the reply, each wave and the outcome. A
 * wave updates the HUD and then puts its monsters into the scene; a clear or a failure first
 * revives everyone. Entering, winning and giving up share their steps with DailyDungeonController.
 */
namespace Zererizoz.Client;

/// <summary>The view of the experience dungeon.</summary>
public sealed partial class ExpDungeonView() : ModeView("BGM_A_Mokomoci")
{
    protected override InGameController NewController() => new ExpDungeonController(this);

    // --- Called by name only ---

    /// <summary>Shakes the player longer than a blow does.</summary>
    public new void CameraDamageAction()
    {
        // This method hides the inherited one and doesn't override it, so a call through the base
        // type doesn't come here.
        if (cameraControl != null) cameraControl.DamageAction(0.4f);
    }
}

/// <summary>The experience dungeon: wave upon wave goes for the hero.</summary>
public sealed class ExpDungeonController : DailyDungeonController
{
    public ExpDungeonController(ExpDungeonView view) : base(view, PlayerLocation.ExpDungeon)
    {
        AddHandlers(this);
        // Hooked up before entry is asked for, so that the HUD can follow the count from the first
        // wave on.
        OnUpdateMonsterCount.On(view, Ui.UpdateDungeonMonsterCount);
        AskToEnter(new ExpDungeonPlayCommandBody());
    }

    /// <summary>Null in every other scene.</summary>
    public static new ExpDungeonController Inst => InGameController.Inst as ExpDungeonController;

    public void ReceiveEnter(ExpDungeonPlayResponseBody body)
    {
        // The play is counted only if Hear returns true for the date in the reply.
        if (Ui.DayChange.Hear(body.date)) Config.ExpDungeonList[0].PlayCount++;
        Arrive(body.myAccountHero);
        Ui.AssignmentLine.UpdateAssignSet(false);
    }

    /// <summary>
    /// Loads the same scene again; its new controller then asks for entry like the first.
    /// </summary>
    public void retryDungeon() => Ui.Run(Ui.SceneChanger.LoadScene, Config.ExpDungeonList[0].SceneName);

    protected override CMonsterObject BehaviourOf(Mob monster, SceneObject body) => Turn<CExpDungeonMonsterObject>(body);

    public void ReceiveMonstersAddEvent(int wave, PDMonsterInstance[] monsters)
    {
        // Runs at every wave, not just at the first.
        Ui.DungeonStart();
        Ui.UpdateDungeonWaveCount(wave);
        // The size of the wave is shown before its monsters are added: an array of 12 puts 12 on
        // the HUD at once.
        Ui.UpdateDungeonMonsterCount(monsters.Length);
        AddMonsters(monsters);
    }

    public void ReceiveClearDungeonEvent(SEBExpDungeonClearEventBody body)
    {
        ReviveAll();
        Clear(body, body.accountHero);
    }

    public void ReceiveFailDungeonEvent(SEBExpDungeonFailEventBody body)
    {
        ReviveAll();
        Lose(body, body.accountHero);
    }

    public void SendExpDungeonExitEvent() => SendGenericEvent(new CEBExpDungeonExitEventBody());
    /// <summary>
    /// Unlike the exit, this stops auto play before it sends, by way of Abandon.
    /// </summary>
    public void SendExpDungeonAbandonEvent() => Abandon(new CEBExpDungeonAbandonEventBody());
}

// --- Messages ---

sealed class EnterExpDungeonHandler(ExpDungeonController trial)
    : EnterModeHandler<ExpDungeonPlayResponseBody>(trial, trial.ReceiveEnter, anyCode: true);

/// <summary>
/// Listens for the start of a wave, whatever its name says, and so runs once for each wave message.
/// </summary>
sealed class ExpDungeonBossBattleStartEventHandler(ExpDungeonController trial)
    : ServerEventHandler<SEBExpDungeonWaveStartEventBody>(body => trial.ReceiveMonstersAddEvent(body.wave, body.monsters));

sealed class ExpDungeonClearEventHandler(ExpDungeonController trial)
    : ServerEventHandler<SEBExpDungeonClearEventBody>(trial.ReceiveClearDungeonEvent, log: ClassName);

sealed class ExpDungeonFailEventHandler(ExpDungeonController trial)
    : ServerEventHandler<SEBExpDungeonFailEventBody>(trial.ReceiveFailDungeonEvent, log: ClassName);

/// <summary>
/// Goes to the inherited exit, since this controller doesn't override it.
/// </summary>
sealed class ExpDungeonExitEventHandler(ExpDungeonController trial)
    : ServerEventHandler<SEBExpDungeonExitEventBody>(body => trial.ReceiveExitDungeonEvent(body.continentId), log: ClassName);
