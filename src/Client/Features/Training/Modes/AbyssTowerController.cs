namespace Zererizoz.Client;

/// <summary>The view of a floor of the tower.</summary>
public sealed partial class AbyssTowerView() : ModeView("BGM_A_Abyss")
{
    protected override InGameController NewController() => new AbyssTowerController(this);
}

/// <summary>The floor above the hero's highest. Its monsters come all at once.</summary>
public sealed class AbyssTowerController : ModeController
{
    public AbyssTowerController(ModeView view) : base(view, PlayerLocation.AbyssTower, 1, 0)
    {
        AddHandlers(this);
        OnUpdateMonsterCount.On(view, Ui.UpdateDungeonMonsterCount);
        SendAbyssTowerChallenge();
    }

    /// <summary>Null in every other scene.</summary>
    public static new AbyssTowerController Inst => InGameController.Inst as AbyssTowerController;

    public void SendAbyssTowerChallenge() => AskToEnter(new AbyssTowerChallengeCommandBody { targetFloor = Hero.AbyssTowerFloor + 1 });

    public void ReceiveAbyssTowerChallenge(AbyssTowerChallengeResponseBody body)
    {
        ReceiveEnterPlayer(body.myAccountHero, null, null, null);
        GoOnFighting();
    }

    public void ReceiveAbyssTowerStartEvent(SEBAbyssTowerStartEventBody body)
    {
        AddMonsters(body.monsters);
        Ui.DungeonStart();
        Ui.UpdateDungeonMonsterCount(body.monsters.Length);
    }

    public void ReceiveAbyssTowerClearEvent(SEBAbyssTowerClearEventBody body)
    {
        ReviveAll();
        (Hero.OwnGold, Hero.StarEssense) = (body.ownGold, body.starEssense);
        Hero.AbyssTowerFloor++;
        Requests.UpdateInventorySlots(body.changedInventorySlots, null, offersItems: true);
        bool hasPrize = Config.AbyssTower.AbyssTowerFloorList.Find(floor => floor.Floor == Hero.AbyssTowerFloor) is { ClearItemId: > 0, ClearItemCount: > 0 };
        if (hasPrize && body.changedInventorySlots.Length == 0) Ui.Tell("A07_TXT_122");
        Ui.DisplayDungeonClear(body, true, 2);
        Ui.DeathPanel.CloseDeadPopup();
    }

    public void ReceiveAbyssTowerFailEvent(SEBAbyssTowerFailEventBody body)
    {
        ReviveAll();
        ModeResults.TellLoss(Say("A28_TXT_003", Hero.AbyssTowerFloor + 1));
        Ui.ReturnTo(body.continentId);
    }

    public void SendAbyssTowerExit() => AskToLeave(new AbyssTowerExitCommandBody());
    public void ReceiveAbyssTowerExit(AbyssTowerExitResponseBody body) => ReturnWith(body.hp, body.continentId);
}

/// <summary>What the HUD shows in the tower: the floor, its monsters, and after a victory the way up.</summary>
public sealed partial class AbyssTowerUIControl : ModePanel
{
    InfoLine monsterLine;

    static AbyssTower Record => Config.AbyssTower;

    protected override void Exit() => AbyssTowerController.Inst.SendAbyssTowerExit();
    protected override void OnClickOut() => Exit();

    public override void AdaptDisplay()
    {
        monsterLine = AddLine("A28_TXT_029");
        (Panel.Title.Content, Panel.Info.Active) = (Say("A28_TXT_003", Hero.AbyssTowerFloor + 1), false);
        AwaitStart(Record.StartDelayTime, Record.LimitTime);
    }

    public override void DungeonStart()
    {
        Panel.Info.Active = true;
        base.DungeonStart();
    }

    public override void UpdateDungeonMonsterCount(int monsterCount) => monsterLine.Value = $"{monsterCount}";

    public override void DisplayDungeonClear(Body eventBody)
    {
        Finish(isWon: true);
        Panel.CreateResult("DisplayTowerClear").Get<TowerClearWindow>()
            .Show(Record.AbyssTowerFloorList.Find(floor => floor.Floor == Hero.AbyssTowerFloor));
        monsterLine.Object.Active = false;
        Panel.ShowNextButton(GoUp, "A28_BTN_003");
    }

    void GoUp()
    {
        if (Hero.AbyssTowerFloor < Record.AbyssTowerFloorList.Count) Panel.AbyssTowerChallengeEvent.Raise();
        else Panel.Toast(Say("A09_TXT_090"));
    }
}

/// <summary>What a floor has brought.</summary>
public sealed partial class TowerClearWindow : Behaviour
{
    [Child("Board/TextGold/Value")] Text gold;
    [Child("Board/TextStarEssense/Value")] Text essence;
    [Child("Board/ImageItemBg0")] ThingCell item;
    [Child("Board/ButtonClose")] Button close;

    public void Show(AbyssTowerFloor floor)
    {
        (gold.Content, essence.Content) = ($"{floor.ClearOwnGold:n0}", $"{floor.ClearStarEssense:n0}");
        item.ShowItem(floor.ClearItemId, floor.ClearItemCount);
        item.Object.Active = floor.ClearItemCount >= 1;
        close.Does(() => Object.Parent.Active = false);
    }
}

// --- Messages ---

sealed class AbyssTowerChallengeHandler(AbyssTowerController tower)
    : EnterModeHandler<AbyssTowerChallengeResponseBody>(tower, tower.ReceiveAbyssTowerChallenge);
sealed class AbyssTowerExitHandler(AbyssTowerController tower) : ReplyHandler<AbyssTowerExitResponseBody>(tower.ReceiveAbyssTowerExit);
sealed class AbyssTowerStartEventHandler(AbyssTowerController tower) : ServerEventHandler<SEBAbyssTowerStartEventBody>(tower.ReceiveAbyssTowerStartEvent);
sealed class AbyssTowerClearEventHandler(AbyssTowerController tower) : ServerEventHandler<SEBAbyssTowerClearEventBody>(tower.ReceiveAbyssTowerClearEvent);
sealed class AbyssTowerFailEventHandler(AbyssTowerController tower) : ServerEventHandler<SEBAbyssTowerFailEventBody>(tower.ReceiveAbyssTowerFailEvent);
