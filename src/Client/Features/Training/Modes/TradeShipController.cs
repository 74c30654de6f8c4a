using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The view of the trade ship, whose deck is seen from the side.</summary>
public sealed partial class TradeShipView() : FlightMissionView("BGM_A_LaChristiana")
{
    protected override InGameController NewController() => new TradeShipController(this);

    protected override void Start()
    {
        base.Start();
        if (cameraControl != null) cameraControl.Angle = 135;
    }
}

/// <summary>The trade ship: steps, each with monsters and things to break. All are there from the beginning, and can be chosen from their step on.</summary>
public sealed class TradeShipController : FlightMissionController
{
    /// <summary>Its end is announced.</summary>
    const int Treasure = 5012;

    readonly Dictionary<long, int> stepsOfMonsters = [], things = [];

    /// <summary>Until when further hits on a thing aren't announced.</summary>
    readonly Dictionary<int, DateTime> quietUntil = [];

    int stepId;

    public TradeShipController(ModeView view) : base(view, PlayerLocation.TradeShip, Hero.Tradition)
    {
        AddHandlers(this);
        AskToEnter(new TradeShipEnterCommandBody());
    }

    /// <summary>Null in every other scene.</summary>
    public static new TradeShipController Inst => InGameController.Inst as TradeShipController;

    public void ReceiveTradeShipEnter(TradeShipEnterResponseBody body)
    {
        CountEntry(body.date);
        Arrive(body.myAccountHero, body.accountHeroes, body.monsters);
    }

    // --- Steps ---

    public override bool CreateMonster(PDMonsterInstance monster)
    {
        if (monster switch { PDTradeShipMonsterInstance sailor => sailor.stepId, PDTradeShipObjectInstance thing => thing.stepId, _ => (int?)null }
            is not { } step)
            return false;
        stepsOfMonsters.TryAdd(monster.instanceId, step);
        if (monster is PDTradeShipObjectInstance { objectId: var objectId }) things[monster.instanceId] = objectId;
        if (!base.CreateMonster(monster)) return false;

        const int lastWaitingStep = 2; // from then on, only things wait for their step
        var body = FindMonster(monster.instanceId).Object;
        if (monster is PDTradeShipObjectInstance) body.Rotation = Quaternion.Identity;
        if (step > stepId && (stepId <= lastWaitingStep || monster is PDTradeShipObjectInstance)) body.Tag = "Untagged";
        return true;
    }

    protected override CMonsterObject BehaviourOf(Mob monster, SceneObject body) =>
        things.ContainsKey(monster.InstanceId) ? Turn<CTradeShipObject>(body) : base.BehaviourOf(monster, body);

    public void ReceiveTradeShipStartEvent()
    {
        SetFieldPvpMode(Hero.PvpModeId);
        Begin(activity: 7);
    }

    public void ReceiveTradeShipStepStartEvent(SEBTradeShipStepStartEventBody body)
    {
        stepId = body.stepId;
        var step = Config.TradeShip.TradeShipStepList.Find(step => step.StepId == stepId);
        if (step is { ObstacleId: not 0 and var obstacleId } && SceneObject.Named($"Obstacle_{obstacleId:000}", _view.Object.Scene) is { } obstacle)
            obstacle.Active = false;

        var (objectName, crew) = ("", 0);
        foreach (var (id, _) in stepsOfMonsters.Where(entry => entry.Value == stepId))
        {
            if (!MonsterManager.TryGetValue(id, out var monster)) continue;
            monster.Object.Tag = "Mob";
            if (monster is CTradeShipObject) objectName = monster.Record.Name;
            else crew++;
        }
        Ui.UpdateDungeonStep(stepId, objectName);
        if (Return == null || step == null) return;
        // Who comes back finds those of the crew missing who have fallen already.
        for (int fallen = step.RequiredMonsterCount - crew; fallen > 0; fallen--) Ui.UpdateKilledMonster(0);
    }

    public override void RemoveMonsterManger(int killerId, long instanceId)
    {
        bool isThing = things.Remove(instanceId);
        if (stepsOfMonsters.TryGetValue(instanceId, out int step) && step == stepId) Ui.UpdateKilledMonster(isThing ? 1 : 0);
        base.RemoveMonsterManger(killerId, instanceId);
    }

    public void ReceiveTradeShipPointAcquisitionEvent(SEBTradeShipPointAcquisitionEventBody body) => Ui.UpdateDungeonScore(body.acquiredPoint);

    public void ReceiveTradeShipRemoveAllMonsterEvent()
    {
        if (FindPlayer() is { } player)
        {
            player.SkillReceivedBodyList.Clear();
            player.AttackReceiveBody = null;
        }
        foreach (var (id, monster) in MonsterManager.ToArray())
        {
            monster.RemoveObject();
            MonsterDataManager.Remove(id);
            Ui.RemoveMonsterOnMap(id);
        }
        MonsterManager.Clear();
    }

    // --- Hits on the ship's things are announced ---

    public override void ReceiveMonsterHitEvent(SEBMonsterHitEventBody body)
    {
        AnnounceHit(body.monsterInstanceId, body.hp, body.hitResult?.attacker, body.killer);
        base.ReceiveMonsterHitEvent(body);
    }

    public override void ReceiveMonsterAbnormalStateHitEvent(SEBMonsterAbnormalStateHitEventBody body)
    {
        AnnounceHit(body.monsterInstanceId, body.hp, body.attacker, body.killer);
        base.ReceiveMonsterAbnormalStateHitEvent(body);
    }

    public override void ReceiveMonsterReflectionHitEvent(SEBMonsterReflectionDamageHitEventBody body)
    {
        AnnounceHit(body.monsterInstanceId, body.hp, body.attacker, body.killer);
        base.ReceiveMonsterReflectionHitEvent(body);
    }

    void AnnounceHit(long instanceId, int hp, PDAttacker attacker, PDKiller killer)
    {
        if (FindMonsterData(instanceId) is not { } target) return;
        if (attacker is PDHeroAttacker hero) TellHit(instanceId, hero.name, target.Name);
        if (hp < 1 && target.MonsterCharacterId == Treasure && killer is PDHeroKiller victor) Announce(Say("A10_TXT_159", victor.name, target.Name));
    }

    void TellHit(long instanceId, string attackerName, string targetName)
    {
        var now = ServerNow;
        if (!things.TryGetValue(instanceId, out int objectId) || now < quietUntil.GetValueOrDefault(objectId)) return;
        if (Config.TradeShip.TradeShipObjectList.Find(row => row.ObjectId == objectId) is not { HitMessageDisplayable: true } thing) return;
        quietUntil[objectId] = now.AddSeconds(thing.HitMessageDisplayInterval);
        Announce(Say("A10_TXT_182", attackerName, targetName));
    }

    void Announce(string text) => Ui.DisplayToastMessage(text, ToastType.Normal, GameUI.ToastPosition.Center2);

    // --- The end ---

    public void ReceiveTradeShipClearEvent(SEBTradeShipClearEventBody body)
    {
        Ui.SaveCurrentBattlePower();
        Clear(body, body.accountHero, body.changedInventorySlots, default,
            hasPrize: body is { randomRewardItemId: > 0, randomRewardItemCount: > 0 } or { destroyerRewardItemId: > 0, destroyerRewardItemCount: > 0 });
        Ui.DisplayBattlePower();
        Ui.HeroCorner.SetBattlePower();
    }

    public void SendTradeShipAbandon() => GiveUp(new TradeShipAbandonCommandBody());
    public void SendTradeshipExit() => AskToLeave(new TradeShipExitCommandBody());

    public void ReceiveTradeShipAbandon(TradeShipAbandonResponseBody body) =>
        Abandoned(body.myAccountHero, body.continentId, body.rewardExp, body.rewardOwnGold, body.point, Hero.IsAdvanced ? "A10_BTN_053" : "A28_TXT_046");
}

/// <summary>On the ship the HUD counts the step's monsters, and names what is to be broken.</summary>
public sealed partial class TradeShipUIControl : ExpeditionPanel
{
    InfoLine monsterLine, stepLine;
    int killedMonsters, removedObstacles;

    /// <summary>Null before the first step.</summary>
    TradeShipStep currentStep;

    static TradeShip Ship => Config.TradeShip;

    protected override Expedition Record => Ship;

    protected override void Exit() => TradeShipController.Inst.SendTradeshipExit();
    public override void AbandonDungeon() => TradeShipController.Inst.SendTradeShipAbandon();

    public override void AdaptDisplay()
    {
        (monsterLine, stepLine) = (AddLine("A28_TXT_052"), Panel.CreateTextInfo());
        base.AdaptDisplay();
        if (!Ship.IsExercise) Run(Panel.DisplayWaitingMessage(StartTime));
    }

    public override void DungeonStart()
    {
        AdaptToCombatTime(errorRange: 0);
        UpdateDungeonStep(0, "");
    }

    public override void UpdateDungeonStep(int stepId, string objectName)
    {
        currentStep = Ship.TradeShipStepList.Find(step => step.StepId == stepId);
        (killedMonsters, removedObstacles, stepLine.Label) = (0, 0, Say("A28_TXT_110", objectName));
        (monsterLine.Object.Active, stepLine.Object.Active) = (currentStep?.RequiredMonsterCount >= 1, objectName != "");
        ShowCounts();
    }

    public override void UpdateKilledMonster(int monsterType)
    {
        if (monsterType == 0) killedMonsters++;
        if (monsterType == 1) removedObstacles++;
        ShowCounts();
    }

    void ShowCounts() =>
        (monsterLine.Value, stepLine.Value) =
            (Say("A28_TXT_057", killedMonsters, currentStep?.RequiredMonsterCount), Say("A28_TXT_057", removedObstacles, 1));

    public override void DisplayDungeonClear(Body eventBody)
    {
        if (eventBody is SEBTradeShipClearEventBody body)
            ShowVictory("A28_TXT_044", body.point, body.rewardOwnGold, body.rewardExp,
                (body.randomRewardItemId, body.randomRewardItemCount), (body.destroyerRewardItemId, body.destroyerRewardItemCount));
    }

    public override void DisplayDungeonFail(Body eventBody)
    {
        if (eventBody is SEBTradeShipFailEventBody body) ShowDefeat("A28_TXT_046", body.point, body.rewardOwnGold, body.rewardExp, Early);
    }
}

// --- Messages ---

sealed class TradeShipEnterHandler(TradeShipController ship) : EnterModeHandler<TradeShipEnterResponseBody>(ship, ship.ReceiveTradeShipEnter);
sealed class TradeShipAbandonHandler(TradeShipController ship) : ReplyHandler<TradeShipAbandonResponseBody>(ship.ReceiveTradeShipAbandon);
sealed class TradeShipExitHandler(TradeShipController ship) : ReplyHandler<TradeShipExitResponseBody>(body => ship.ReceiveExitDungeonEvent(body.continentId));

sealed class TradeShipStartEventHandler(TradeShipController ship)
    : ServerEventHandler<SEBTradeShipStartEventBody>(_ => ship.ReceiveTradeShipStartEvent(), log: ClassName);

sealed class TradeShipWaveStartEventHandler(TradeShipController ship)
    : ServerEventHandler<SEBTradeShipStepStartEventBody>(ship.ReceiveTradeShipStepStartEvent, log: ClassName);

sealed class TradeShipPointAcquisitionEventHandler(TradeShipController ship)
    : ServerEventHandler<SEBTradeShipPointAcquisitionEventBody>(ship.ReceiveTradeShipPointAcquisitionEvent, log: ClassName);

sealed class TradeShipRemoveAllMonsterEventHandler(TradeShipController ship)
    : ServerEventHandler<SEBTradeShipRemoveAllMonsterEventBody>(_ => ship.ReceiveTradeShipRemoveAllMonsterEvent(), log: ClassName);

sealed class TradeShipClearEventHandler(TradeShipController ship)
    : ServerEventHandler<SEBTradeShipClearEventBody>(ship.ReceiveTradeShipClearEvent, log: ClassName);

sealed class TradeShipFailEventHandler(TradeShipController ship)
    : ServerEventHandler<SEBTradeShipFailEventBody>(body => ship.Fail(body, body.accountHero), log: ClassName);

sealed class TradeShipExitEventHandler(TradeShipController ship)
    : ServerEventHandler<SEBTradeShipExitEventBody>(body => ship.ReceiveExitDungeonEvent(body.continentId), log: ClassName);
