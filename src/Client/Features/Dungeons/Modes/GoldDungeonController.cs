/*
 * Runs the gold dungeon, where thieves make for an exit. The server announces a wave with its size
 * and then tells of the monsters one by one; the controller records each and queues it, and the
 * view's loop takes them from that queue into the scene. A thief that gets away is reported by
 * command and removed only when the reply comes. The wave counters and the queue belong to the
 * controller, so a new scene starts with fresh ones.
 */
namespace Zererizoz.Client;

/// <summary>The view of the gold dungeon.</summary>
public sealed partial class GoldDungeonView() : ModeView("BGM_A_SaintDock")
{
    protected override InGameController NewController() => new GoldDungeonController(this);

    protected override void Start()
    {
        base.Start();
        Run(DelayCreateMonster);
    }

    /// <summary>The thieves come in single file, however fast the server tells of them.</summary>
    IEnumerator<Wait> DelayCreateMonster()
    {
        while (true)
        {
            // Takes at most one monster in each pass. Five that are queued together need about 12
            // seconds from the first to the last, and one that just misses a pass waits up to 3.
            if (((GoldDungeonController)Controller).m_listMonster.TryDequeue(out var monster)) Controller.CreateMonster(monster);
            yield return Wait.Seconds(3);
        }
    }

    // --- Called by name only ---

    /// <summary>Shows how much gold is in the scene's box.</summary>
    /// <param name="part">1 for a full one.</param>
    public void ChangeGoldBox(float part)
    {
        // The bounds are exclusive: 0.95 gives level 5 and 0.6 gives level 3, while 0.5 is exactly
        // 50 and so falls to level 2. An empty box still has level 1.
        int level = (part * 100) switch { > 90 => 5, > 70 => 4, > 50 => 3, > 30 => 2, _ => 1 };
        var box = SceneObject.Named("01_Gd_3", Object.Scene);
        // Leaves early if the level is already on show, so repeated calls with a similar amount
        // change nothing.
        if (box == null || box.Find($"Gd_3_{level}") is not { IsActiveInTree: false } gold) return;
        gold.Active = true;
        // When the box sinks from level 4 to 3, Gd_3_3 has just appeared and Gd_3_4 goes.
        if (box.Find($"Gd_3_{level + 1}") is { } above) above.Active = false;
    }
}

/// <summary>The gold dungeon: whoever carries gold wants to get away with it.</summary>
public sealed class GoldDungeonController : DailyDungeonController
{
    /// <summary>Who has been told of, and isn't in the scene yet.</summary>
    internal readonly Queue<PDMonsterInstance> m_listMonster = [];

    /// <summary>
    /// The first two come from the wave message; the third counts the monsters told of since the
    /// last full wave.
    /// </summary>
    int currentWave, announcedMonsters, arrivedMonsters;

    public GoldDungeonController(GoldDungeonView view) : base(view, PlayerLocation.GoldDungeon)
    {
        AddHandlers(this);
        AskToEnter(new GoldDungeonPlayCommandBody());
    }

    /// <summary>Null in every other scene.</summary>
    public static new GoldDungeonController Inst => InGameController.Inst as GoldDungeonController;

    /// <summary>
    /// Reads the first row of the list, so the list must not be empty.
    /// </summary>
    static GoldDungeon Record => Config.GoldDungeonList[0];

    public override bool IsChase => true;

    /// <summary>The way out is the thieves'.</summary>
    public override void TouchPortal(PlayerControl hero, Collider portal) { }

    public void ReceiveEnter(GoldDungeonPlayResponseBody body)
    {
        if (Ui.DayChange.Hear(body.date)) Record.PlayCount++;
        Arrive(body.myAccountHero);
    }

    // --- Waves ---

    public void ReceiveMonstersAddEvent(int monsterCount, int wave)
    {
        // The size and number of the wave are stored next. ReceiveMonsterAddEvent measures its
        // count against them, so this message has to come before the monsters of its wave.
        Ui.DungeonStart();
        (announcedMonsters, currentWave) = (monsterCount, wave);
        Ui.Tell("A07_TXT_134", wave);
        Ui.UpdateDungeonWaveCount(wave);
    }

    /// <summary>
    /// ReceiveGoldDungeonMonsterRunAway looks for this very type, so a thief with another behaviour
    /// would not be removed there.
    /// </summary>
    protected override CMonsterObject BehaviourOf(Mob monster, SceneObject body) => Turn<CGoldDungeonMonsterObject>(body);

    public override void ReceiveMonsterAddEvent(PDMonsterInstance monster)
    {
        if (monster is not PDGoldDungeonMonsterInstance) return; // of the place that the hero has left
        // The data is recorded at once, while the body waits in the queue for the view's loop.
        AddMonsterData(monster);
        m_listMonster.Enqueue(monster);
        // With 5 announced, the first four return here. The fifth goes on, sets the count back to
        // zero for the next wave and shows the message.
        if (++arrivedMonsters < announcedMonsters) return;
        arrivedMonsters = 0;
        // The last wave gets a text of its own, without the interval, as no other wave follows.
        Ui.OnDisplayMessage(currentWave == Record.WaveCount ? Say("A07_TXT_133", currentWave) : Say("A07_TXT_132", currentWave, Record.WaveInterval));
    }

    public void SendGoldDungeonMonsterRunAwayCommand(long monsterInstanceId) =>
        SendGenericCommand(new GoldDungeonMonsterRunAwayCommandBody { monsterInstanceId = monsterInstanceId });

    public void ReceiveGoldDungeonMonsterRunAway(long instanceId)
    {
        // Does nothing if the search finds no thief, for example because the id is unknown.
        if (FindMonster(instanceId) is not CGoldDungeonMonsterObject thief) return;
        thief.ArriveObject();
        RemoveMonsterManger(0, instanceId);
        _view.RemoveMonsterMinimap(instanceId);
    }

    // --- The end ---

    public void ReceiveClearDungeonEvent(SEBGoldDungeonClearEventBody body) => Clear(body, null);
    /// <summary>
    /// Neither end hands on any hero data: Clear and Lose get null where the experience dungeon
    /// gives them accountHero.
    /// </summary>
    public void ReceiveFailDungeonEvent(SEBGoldDungeonFailEventBody body) => Lose(body, null);

    public override void LeaveFallen() => WakeElsewhere();

    protected override bool OffersLoot => false;

    public void SendGoldDungeonExitEvent() => SendGenericEvent(new CEBGoldDungeonExitEventBody());
    /// <summary>
    /// Stops auto play before sending, which the exit above doesn't do.
    /// </summary>
    public void SendGoldDungeonAbandonEvent() => Abandon(new CEBGoldDungeonAbandonEventBody());
}

// --- Messages ---

sealed class EnterGoldDungeonHandler(GoldDungeonController vault)
    : EnterModeHandler<GoldDungeonPlayResponseBody>(vault, vault.ReceiveEnter, anyCode: true);

/// <summary>
/// Handles the reply to SendGoldDungeonMonsterRunAwayCommand, so the thief leaves the scene on the
/// server's word.
/// </summary>
sealed class GoldDungeonMonsterRunAwayHandler(GoldDungeonController vault)
    : ReplyHandler<GoldDungeonMonsterRunAwayResponseBody>(body => vault.ReceiveGoldDungeonMonsterRunAway(body.monsterInstanceId));

/// <summary>
/// Carries only the size and number of the wave; the monsters themselves come in messages of their
/// own.
/// </summary>
sealed class GoldDungeonWaveStartEventHandler(GoldDungeonController vault)
    : ServerEventHandler<SEBGoldDungeonWaveStartEventBody>(body => vault.ReceiveMonstersAddEvent(body.monsterCount, body.wave));

sealed class GoldDungeonClearEventHandler(GoldDungeonController vault) : ServerEventHandler<SEBGoldDungeonClearEventBody>(vault.ReceiveClearDungeonEvent);

sealed class GoldDungeonFailEventHandler(GoldDungeonController vault) : ServerEventHandler<SEBGoldDungeonFailEventBody>(vault.ReceiveFailDungeonEvent);

/// <summary>
/// Passes the continent to the inherited exit, which this controller doesn't override.
/// </summary>
sealed class GoldDungeonExitEventHandler(GoldDungeonController vault)
    : ServerEventHandler<SEBGoldDungeonExitEventBody>(body => vault.ReceiveExitDungeonEvent(body.continentId));
