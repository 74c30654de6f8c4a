/*
 * Runs a party's fight against monsters and then a boss in a single scene. The inherited Begin
 * lets the master's client send the start; the reply brings the hero's fp, and a separate event
 * brings the monsters and starts the clock. Another event brings the boss, and a clear or fail
 * event ends the run. The controller drives the HUD panel through Ui with state numbers and
 * monster counts, and both read the dungeon that Hero.SkyDungeonId selects.
 */
namespace Zererizoz.Client;

public sealed partial class SkyDungeonView() : PartyDungeon("BGM_A_StoryDungeon")
{
    protected override InGameController NewController() => new SkyDungeonController(this);
    protected override string LogName => "SkyDungeon";
}

/// <summary>A sky dungeon: monsters, and after the last of them a boss.</summary>
public sealed class SkyDungeonController : PartyDungeonController
{
    /// <summary>
    /// These are two of the three states in SkyDungeonUIControl.UpdateDungeonState. They are passed
    /// as bare numbers, so both places must change together.
    /// </summary>
    const int Fighting = 1, Cleared = 3;

    public SkyDungeonController(SkyDungeonView view) : base(view, PlayerLocation.SkyDungeon, Sky, Hero.SkyDungeonId, Hero.Tradition)
    {
        AddHandlers(this);
        // The panel's monster line gets its number by this subscription; no message handler here
        // sets it.
        OnUpdateMonsterCount.On(view, Ui.UpdateDungeonMonsterCount);
    }

    /// <summary>Null in every other scene.</summary>
    public static new SkyDungeonController Inst => InGameController.Inst as SkyDungeonController;

    /// <summary>
    /// Looked up anew at each use, already in the call of the base constructor. Hero.SkyDungeonId
    /// must therefore be set before the scene's controller is made, and stay until the panel is
    /// done.
    /// </summary>
    public static SkyDungeon Sky => Config.SkyDungeonList.Get(Hero.SkyDungeonId);

    public override string DungeonName => Sky.Name;

    protected override CommandBody StartCommand => new SkyDungeonStartCommandBody();

    /// <summary>
    /// Takes over the fp that the server reports and shows it, then calls the inherited overload,
    /// which completes the quest and resumes the fight.
    /// </summary>
    public void ReceiveStart(SkyDungeonStartResponseBody body)
    {
        Hero.Fp = body.fp;
        Ui.HeroCorner.SetFP();
        ReceiveStart();
    }

    /// <summary>
    /// Stands in for ReceiveRefusal when the start is refused: it can show a message, but doesn't
    /// lead the hero away.
    /// </summary>
    public void ResponseError(int returnCode)
    {
        const int tooTired = 104;
        if (returnCode == tooTired) Ui.Tell("A07_TXT_162");
    }

    /// <summary>
    /// The state comes first, so that the line for the count is visible when the monsters are
    /// added. Ui.DungeonStart then lets the panel replace the waiting clock with that of the fight.
    /// </summary>
    public void ReceiveSkyDungeonPlayStart(SEBSkyDungeonPlayStartEventBody body)
    {
        Ui.UpdateDungeonState(Fighting);
        AddMonsters(body.monsters);
        Ui.DungeonStart();
    }

    public void ReceiveMonstersAddEvent(PDMonsterInstance[] monsters) => AnnounceBoss(monsters);

    public void ReceiveSkyDungeonClearEvent(SEBSkyDungeonClearEventBody body)
    {
        Ui.UpdateDungeonState(Cleared);
        // The boss may be missing from this client's scene, and then there is no sound to play.
        if (BossInScene != null) BossInScene.PlayDeadSound();
        Requests.UpdateInventorySlots(body.changedInventorySlots, null, offersItems: true);
        if (body.mailSended) Ui.Tell("A07_TXT_122");
        // Comes last, when the inventory is up to date: it revives the heroes, shows the result
        // and stops automatic play.
        WinAtOnce(body, body.accountHero);
    }

    public void SendSkyDungeonAbandon() => GiveUp(new SkyDungeonAbandonCommandBody());
    public void SendDungeonExit() => AskToLeave(new SkyDungeonExitCommandBody());
}

/// <summary>What the HUD shows in a sky dungeon. Its clock counts the wait before the fight too.</summary>
public sealed partial class SkyDungeonUIControl : PartyDungeonPanel
{
    /// <summary>
    /// Both are made in AdaptDisplay, which must run before any state or count arrives.
    /// </summary>
    InfoLine taskLine, monsterLine;

    static SkyDungeon Sky => SkyDungeonController.Sky;

    protected override int RewardDuration => Sky.RewardDuration;

    protected override void Exit() => SkyDungeonController.Inst.SendDungeonExit();
    public override void AbandonDungeon() => SkyDungeonController.Inst.SendSkyDungeonAbandon();
    /// <summary>
    /// Leaving by this way gives the run up; only Exit sends the ordinary exit command.
    /// </summary>
    public override void DungeonExit() => AbandonDungeon();

    /// <summary>
    /// Countdown and clock both run over the delay before the fight, and DungeonStart ends them.
    /// </summary>
    public override void AdaptDisplay()
    {
        (taskLine, monsterLine) = (AddNote(), AddNote());
        (taskLine.Label, monsterLine.Object.Active) = (Say("A28_TXT_018"), false);
        Run(Panel.ICountDown(In(Sky.StartDelayTime)));
        Run(Panel.ITimeLimit(In(Sky.StartDelayTime), 0, announcesEnd: false));
    }

    public override void DungeonStart()
    {
        // Without this the clock of the wait would run on beside the new one. The new one gets
        // what the party has left: if the end was set 600 seconds ahead and the hero comes back
        // after 200, it starts at 400.
        StopRoutines();
        Run(Panel.ITimeLimit(In(TimeLeft(Sky.LimitTime)), -1, announcesEnd: true));
    }

    /// <param name="state">1 among the monsters, 2 before the boss, 3 after him.</param>
    public override void UpdateDungeonState(int state)
    {
        // Other numbers change nothing, so the last case of the switch below can only mean 3.
        if (state is < 1 or > 3) return;
        taskLine.Label = Say(state switch { 1 => "A28_TXT_018", 2 => "A28_TXT_019", _ => "A28_TXT_020" });
        // The count is of interest only among the monsters; before the boss and after him the line
        // is hidden.
        monsterLine.Object.Active = state == 1;
    }

    public override void UpdateDungeonMonsterCount(int monsterCount) => monsterLine.Label = Say("A28_TXT_166", monsterCount);

    public override void DisplayDungeonClear(Body eventBody)
    {
        // The result needs the fields of this one event, so a body of any other type shows
        // nothing.
        if (eventBody is not SEBSkyDungeonClearEventBody body) return;
        var prizes = Array.ConvertAll(body.pickEntries, card => Prize.Of(card.id, card.type, card.rewardGear, card.itemId));
        var window = ShowClear(new(DungeonType.SkyDungeon, Sky.RewardPickUnOwnDia, prizes)
        {
            Grade = body.clearGrade, PlayTime = body.playTime, Exp = body.rewardExp, Gold = body.rewardOwnGold,
        });
        // The rune piece is optional, and without one the window has no extra entry.
        if (body.rewardRunePiece is { } rune) window.ShowExtra(rune.itemId, Say("A28_TXT_168", Config.ItemList.Find(rune.itemId)?.Name, rune.count));
    }

    /// <summary>
    /// The body isn't read, because a defeat shows zero for both rewards.
    /// </summary>
    public override void DisplayDungeonFail(Body eventBody) => ShowDefeat();
}

// --- Messages ---

sealed class SkyDungeonStartHandler(SkyDungeonController sky)
    : ReplyHandler<SkyDungeonStartResponseBody>(body => sky.ReceiveStart(body), refused: sky.ResponseError);

sealed class SkyDungeonAbandonHandler(SkyDungeonController sky)
    : ReplyHandler<SkyDungeonAbandonResponseBody>(body => sky.ReceiveAbandon(body.myAccountHero, body.continentId));

sealed class SkyDungeonPlayStartEventHandler(SkyDungeonController sky) : ServerEventHandler<SEBSkyDungeonPlayStartEventBody>(sky.ReceiveSkyDungeonPlayStart);

/// <summary>
/// The boss comes in an array like the monsters before him, but is passed on to be announced.
/// </summary>
sealed class SkyDungeonBossBattleStartEventHandler(SkyDungeonController sky)
    : ServerEventHandler<SEBSkyDungeonBossBattleStartEventBody>(body => sky.ReceiveMonstersAddEvent(body.monsters));

sealed class SkyDungeonClearEventHandler(SkyDungeonController sky)
    : ServerEventHandler<SEBSkyDungeonClearEventBody>(sky.ReceiveSkyDungeonClearEvent, log: ClassName);

/// <summary>
/// The same body serves twice: whole for the panel, and for the hero's state after the fight.
/// </summary>
sealed class SkyDungeonFailEventHandler(SkyDungeonController sky)
    : ServerEventHandler<SEBSkyDungeonFailEventBody>(body => sky.ReceiveFail(body, body.accountHero));

sealed class SkyDungeonExitEventHandler(SkyDungeonController sky)
    : ServerEventHandler<SEBSkyDungeonExitEventBody>(body => sky.ReceiveExitDungeonEvent(body.continentId));
