using System.Numerics;

namespace Zererizoz.Client;

public sealed partial class CursedDockView() : PartyDungeon("BGM_A_EroneFactories")
{
    protected override InGameController NewController() => new CursedDockController(this);
}

/// <summary>The cursed dock: the party sees a man through waves of monsters. The master's client leads him.</summary>
public sealed class CursedDockController : PartyDungeonController
{
    CCursedDockNpcControl npc;
    bool isPlaying;

    public CursedDockController(CursedDockView view) : base(view, PlayerLocation.CursedDock, Config.CursedDock, 1, 0)
    {
        AddHandlers(this);
        OnUpdateMonsterCount.On(view, Ui.UpdateDungeonMonsterCount);
    }

    /// <summary>Null in every other scene.</summary>
    public static new CursedDockController Inst => InGameController.Inst as CursedDockController;

    public CCursedDockNpcControl cursedDockNpc => npc == null ? npc = SceneObject.Any<CCursedDockNpcControl>(_view.Object.Scene) : npc;

    /// <summary>There are too many monsters to wait for each other.</summary>
    protected override bool DoAttacksWait => false;

    protected override CommandBody StartCommand => new CursedDockStartCommandBody();

    // --- The escort ---

    public void ReceiveCursedDockPlayStartEvent()
    {
        isPlaying = true;
        Ui.DungeonStart();
        cursedDockNpc.StartMove();
    }

    /// <summary>Who inherits the escort leads him on as soon as no monster is left.</summary>
    public void ChangeMasterId(int masterId)
    {
        bool wasMaster = IsMaster;
        MasterId = masterId;
        if (isPlaying && IsMaster && !wasMaster) cursedDockNpc.StopMove();
    }

    /// <summary>The hero keeps up with his party and the man whom they see across.</summary>
    public override Vector3? FindWayOn()
    {
        const float tooFar = 7, beside = 3;
        if (!isPlaying || cursedDockNpc == null || FindPlayer() is not { Position: var here }) return null;
        var way = cursedDockNpc.Object.Position - here;
        return way.Length() < tooFar ? null : here + way * (1 - beside / way.Length());
    }

    public void SendCursedDockNpcMoveEvent(Vector3 position, float rotationY) =>
        SendGenericEvent(new CEBCursedDockNpcMoveEventBody { position = position with { Y = DockEscort.Height }, rotationY = rotationY });

    public void ReceiveCursedDockNpcMove(SEBCursedDockNpcMoveEventBody body) => cursedDockNpc.UpdatePosition(body.position, body.rotationY);

    public void ReceiveCursedDockBattleStart(SEBCursedDockBattleStartEventBody body)
    {
        // Who comes back may lead him, and hears at once of all that he has been through.
        if (!IsMaster || cursedDockNpc.IsReadyToGoOn) cursedDockNpc.NowWayPointIdx++;
        AddMonsters(body.monsters);
        Ui.UpdateDungeonMonsterCount(body.monsters.Length);
        if (IsMaster) cursedDockNpc.StopMove();
    }

    protected override CMonsterObject BehaviourOf(Mob monster, SceneObject body) => Turn<CCursedDockMonsterObject>(body);

    public override bool CreateMonster(PDMonsterInstance monster)
    {
        const int boss = 2;
        if (!base.CreateMonster(monster)) return false;
        if (monster is PDCursedDockMonsterInstance { monsterType: boss }) FindMonster(monster.instanceId).SetMonsterType(boss);
        return true;
    }

    public void ReceiveNpcDamageEvent(SEBCursedDockNpcHitEventBody body)
    {
        var (result, position) = (body.hitResult, cursedDockNpc.Object.Position);
        Config.CursedDock.CursedDockNpc.Hp = body.hp;
        Ui.UpdateDungeonNPCHP(Config.CursedDock.CursedDockNpc.HpPercent);
        if (result.isDodged || result.damage == 0)
        {
            Ui.Overheads.DisplayHUDText(position, "EVASION", "");
            return;
        }
        if (result.isBlocked) Ui.Overheads.DisplayHUDText(position, "BLOCK", "");
        Ui.Overheads.DisplayHUDText(position, result.isCritical ? "CRITICAL" : "ATTACK", $"{result.damage}");
        _view.PlayCommonEffect("mzorel_PlayerHitDefault", position + Vector3.UnitY, Quaternion.Identity, 3);
        if (body.hp < 1) cursedDockNpc.AddDamage();
    }

    // --- The end ---

    public override void LeaveFallen() => WakeElsewhere();

    public void ReceiveCursedDockClearEvent(SEBCursedDockClearEventBody body)
    {
        if (Ui.DayChange.Hear(body.date)) Config.CursedDock.PlayCount++;
        ReviveAll();
        Ui.DeathPanel.CloseDeadPopup();
        Win(body, body.accountHero);
    }

    public void SendCursedDockAbandon() => GiveUp(new CursedDockAbandonCommandBody());
    public void SendCursedDockExit() => AskToLeave(new CursedDockExitCommandBody());
}

/// <summary>What the HUD shows on the dock: how the escort fares, and how many go for him.</summary>
public sealed partial class CursedDockUIControl : PartyDungeonPanel
{
    InfoLine npcHpLine, monsterLine;

    static CursedDock Dock => Config.CursedDock;

    protected override int RewardDuration => Dock.RewardDuration;
    protected override bool WarnsOfTime => false;

    protected override void Exit() => CursedDockController.Inst.SendCursedDockExit();
    public override void AbandonDungeon() => CursedDockController.Inst.SendCursedDockAbandon();

    public override void AdaptDisplay()
    {
        (npcHpLine, monsterLine) = (AddLine("A28_TXT_102"), AddLine("A28_TXT_104"));
        UpdateDungeonNPCHP(Dock.CursedDockNpc.HpPercent);
        UpdateDungeonMonsterCount(0);
        AwaitStart(Dock.StartDelayTime, Dock.LimitTime);
    }

    public override void UpdateDungeonNPCHP(int hp) => npcHpLine.Value = Say("A28_TXT_103", hp);
    public override void UpdateDungeonMonsterCount(int monsterCount) => monsterLine.Value = $"{monsterCount}";

    public override void DisplayDungeonClear(Body eventBody)
    {
        if (eventBody is not SEBCursedDockClearEventBody body) return;
        var prizes = Array.ConvertAll(body.pickEntries, card => Prize.Of(card.id, card.type, card.rewardGear, card.itemId, card.count));
        ShowClear(new(DungeonType.CursedDock, Dock.RewardPickUnOwnDia, prizes)
        {
            Grade = body.clearGradeId, PlayTime = body.playTime, Exp = body.rewardExp, Gold = body.rewardOwnGold,
        });
    }

    public override void DisplayDungeonFail(Body eventBody)
    {
        ShowDefeat();
        Exit();
        ModeResults.TellLoss(Dock.Name);
    }
}

// --- Messages ---

sealed class CursedDockStartHandler(CursedDockController dock)
    : ReplyHandler<CursedDockStartResponseBody>(dock.ReceiveStart, refused: dock.ReceiveRefusal);

sealed class CursedDockAbandonHandler(CursedDockController dock)
    : ReplyHandler<CursedDockAbandonResponseBody>(body => dock.ReceiveAbandon(null, body.continentId), refused: _ => dock.MovePrevScene(), log: Silent);

sealed class CursedDockPlayStartEventHandler(CursedDockController dock)
    : ServerEventHandler<SEBCursedDockPlayStartEventBody>(_ => dock.ReceiveCursedDockPlayStartEvent(), log: ClassName);

sealed class CursedDockNpcMoveEventHandler(CursedDockController dock)
    : ServerEventHandler<SEBCursedDockNpcMoveEventBody>(dock.ReceiveCursedDockNpcMove);

sealed class CursedDockBattleStartEventHandler(CursedDockController dock)
    : ServerEventHandler<SEBCursedDockBattleStartEventBody>(dock.ReceiveCursedDockBattleStart);

sealed class CursedDockNpcHitEventHandler(CursedDockController dock) : ServerEventHandler<SEBCursedDockNpcHitEventBody>(dock.ReceiveNpcDamageEvent);

sealed class CursedDockClearEventHandler(CursedDockController dock) : ServerEventHandler<SEBCursedDockClearEventBody>(dock.ReceiveCursedDockClearEvent);

sealed class CursedDockFailEventHandler(CursedDockController dock)
    : ServerEventHandler<SEBCursedDockFailEventBody>(body => dock.ReceiveFail(body, null), log: ClassName);

sealed class CursedDockExitEventHandler(CursedDockController dock)
    : ServerEventHandler<SEBCursedDockExitEventBody>(body => dock.ReceiveExitDungeonEvent(body.continentId), log: ClassName);
