namespace Zererizoz.Client;

/// <summary>The view of the tomb.</summary>
public sealed partial class DararTombView() : FlightMissionView("BGM_A_TombOfDarar")
{
    protected override InGameController NewController() => new DararTombController(this);
}

/// <summary>The tomb: waves of the dead, and points for each that falls.</summary>
public sealed class DararTombController : FlightMissionController
{
    const int Boss = 2;

    public DararTombController(ModeView view) : base(view, PlayerLocation.DararTomb, difficulty: 0)
    {
        AddHandlers(this);
        AskToEnter(new DararTombEnterCommandBody());
    }

    /// <summary>Null in every other scene.</summary>
    public static new DararTombController Inst => InGameController.Inst as DararTombController;

    public void ReceiveDararTombEnter(DararTombEnterResponseBody body)
    {
        CountEntry(body.date);
        Arrive(body.myAccountHero, body.accountHeroes, null);
        Ui.IsMovable = true;
    }

    public void ReceiveDararTombStartEvent()
    {
        Begin(activity: 8);
        Ui.AssignmentLine.UpdateAssignSet(false);
    }

    public void ReceiveDararTombWaveStartEvent(int wave, PDDararTombMonsterInstance[] monsters)
    {
        AddMonsters(monsters);
        foreach (var monster in monsters)
            if (monster.monsterType == Boss && MonsterManager.TryGetValue(monster.instanceId, out var boss)) boss.SetMonsterType(Boss);
        Ui.UpdateDungeonWaveCount(wave);
    }

    public void ReceiveDararTombPointAcquisitionEvent(SEBDararTombPointAcquisitionEventBody body) => Ui.UpdateDungeonScore(body.acquiredPoint);

    public void ReceiveDararTombDropObjectAcquiredEvent(SEBDararTombDropObjectAcquiredEventBody body)
    {
        var drop = body.dropObject;
        if (drop?.type == PDDropObject.kType_Gold) return;
        string color = GearRank.ColorOf(drop?.eq_grade ?? 0);
        if (color == "") color = CardParts.White; // the game doesn't know the grade
        string name = drop?.type switch
        {
            PDDropObject.kType_Item => Config.ItemList.Find(drop.itemId)?.Name,
            PDDropObject.kType_Gear => $"<color=#{color}>{Config.GearList.Find(drop.eq_gearId)?.Name}</color>",
            _ => "",
        };
        Ui.Tell("A10_TXT_164", body.accountHeroName, name, 1);
    }

    public void ReceiveDararTombClearEvent(SEBDararTombClearEventBody body)
    {
        Clear(body, body.accountHero, body.changedInventorySlots, new() { OffersItems = true },
            hasPrize: body is { randomRewardItemId: > 0, randomRewardItemCount: > 0 });
    }

    public void SendDararTombAbandon() => GiveUp(new DararTombAbandonCommandBody());
    public void SendDararTombExit() => GiveUp(new DararTombExitCommandBody());

    public void ReceiveDararTombAbandon(DararTombAbandonResponseBody body) =>
        Abandoned(body.myAccountHero, body.continentId, body.rewardExp, body.rewardOwnGold, body.point, Hero.IsAdvanced ? "A10_BTN_052" : "A28_TXT_047");
}

/// <summary>In the tomb the HUD counts the waves.</summary>
public sealed partial class DararTombUIControl : ExpeditionPanel
{
    InfoLine waveLine;

    static DararTomb Tomb => Config.DararTomb;

    protected override Expedition Record => Tomb;

    protected override void Exit() => DararTombController.Inst.SendDararTombExit();
    public override void AbandonDungeon() => DararTombController.Inst.SendDararTombAbandon();

    public override void AdaptDisplay()
    {
        waveLine = AddLine("A28_TXT_031");
        base.AdaptDisplay();
        Panel.HookAutoPlayToggle();
        Run(Panel.DisplayWaitingMessage(Say("A10_TXT_189"), 5));
    }

    public override void DungeonStart()
    {
        AdaptToCombatTime(errorRange: -1);
        UpdateDungeonWaveCount(0);
    }

    public override void UpdateDungeonWaveCount(int wave) => waveLine.Value = Say("A28_TXT_057", wave, Tomb.WaveCount);

    public override void DisplayDungeonClear(Body eventBody)
    {
        if (eventBody is SEBDararTombClearEventBody body)
            ShowVictory("A28_TXT_045", body.point, body.rewardOwnGold, body.rewardExp, (body.randomRewardItemId, body.randomRewardItemCount));
    }

    public override void DisplayDungeonFail(Body eventBody)
    {
        if (eventBody is SEBDararTombFailEventBody body) ShowDefeat("A28_TXT_047", body.point, body.rewardOwnGold, body.rewardExp, errorRange: 0);
    }
}

// --- Messages ---

sealed class DararTombEnterHandler(DararTombController tomb) : EnterModeHandler<DararTombEnterResponseBody>(tomb, tomb.ReceiveDararTombEnter);
sealed class DararTombAbandonHandler(DararTombController tomb) : ReplyHandler<DararTombAbandonResponseBody>(tomb.ReceiveDararTombAbandon);
sealed class DararTombExitHandler(DararTombController tomb) : ReplyHandler<DararTombExitResponseBody>(body => tomb.ReceiveExitDungeonEvent(body.continentId));
sealed class DararTombStartEventHandler(DararTombController tomb) : ServerEventHandler<SEBDararTombStartEventBody>(_ => tomb.ReceiveDararTombStartEvent());

sealed class DararTombWaveStartEventHandler(DararTombController tomb)
    : ServerEventHandler<SEBDararTombWaveStartEventBody>(body => tomb.ReceiveDararTombWaveStartEvent(body.wave, body.monsters), log: ClassName);

sealed class DararTombClearEventHandler(DararTombController tomb)
    : ServerEventHandler<SEBDararTombClearEventBody>(tomb.ReceiveDararTombClearEvent, log: ClassName);

sealed class DararTombFailEventHandler(DararTombController tomb)
    : ServerEventHandler<SEBDararTombFailEventBody>(body => tomb.Fail(body, body.accountHero), log: ClassName);

sealed class DararTombExitEventHandler(DararTombController tomb)
    : ServerEventHandler<SEBDararTombExitEventBody>(body => tomb.ReceiveExitDungeonEvent(body.continentId), log: ClassName);

sealed class DararTombPointAcquisitionEventHandler(DararTombController tomb)
    : ServerEventHandler<SEBDararTombPointAcquisitionEventBody>(tomb.ReceiveDararTombPointAcquisitionEvent);

sealed class DararTombDropObjectAcquiredEventHandler(DararTombController tomb)
    : ServerEventHandler<SEBDararTombDropObjectAcquiredEventBody>(tomb.ReceiveDararTombDropObjectAcquiredEvent);
