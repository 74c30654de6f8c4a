/*
 * Takes a party through a dungeon whose floors are separate scenes joined by portals. Each scene
 * gets a new controller, and Hero.SecretChamberFloor carries the index of the floor from one to
 * the next, with -1 for a run that hasn't begun. Begin asks the server about the floor; the reply
 * places heroes, monster and portals, and later events colour the portals as their ends become
 * known. FindWayOn picks a portal from the same knowledge, and passing one stores the next index
 * before its scene is loaded. The controller tells the HUD panel of progress in numbered states,
 * and the panel sends its wishes to leave back through the controller.
 */
using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The view of any floor of the secret chamber.</summary>
public sealed partial class SecretChamberView() : PartyDungeon("BGM_A_HiddenRoom")
{
    protected override InGameController NewController() => new SecretChamberController(this);
}

/// <summary>
/// The values go through Ui.UpdateDungeonState as plain numbers: 0, 1, 3, 4 and 5. There is no 2,
/// and the panel does nothing when it gets one.
/// </summary>
enum ChamberState { Begun, BossKilled, HiddenRoomFound = 3, HiddenBossKilled, AllExplored }

/// <summary>
/// A floor of the secret chamber. Each is a scene with a controller of its own, which asks the server who and what is there. Where a portal
/// leads is known once somebody has passed it.
/// </summary>
public sealed class SecretChamberController : PartyDungeonController
{
    /// <summary>
    /// These are parts of the names of scene objects, put together in ShowPortal, so they must
    /// match the scenes exactly.
    /// </summary>
    const string Unexplored = "", Upwards = "_Green", Astray = "_Red";

    /// <summary>The two looks that a portal doesn't have wait there, out of reach.</summary>
    const float ParkedAt = 100;

    /// <summary>
    /// Floors are numbered from 1 but listed from 0: floor 5 is at index 4. Hero.SecretChamberFloor
    /// holds the index, while messages and ChamberFloor use the number.
    /// </summary>
    readonly SecretChamberFloor floor;
    /// <summary>
    /// Kept for the life of this controller, because the -1 it was read from is overwritten at
    /// once. It decides whether Begin or the server's reply brings the hero in.
    /// </summary>
    readonly bool isNewRun;

    /// <summary>Where this floor's portals lead, as far as somebody has passed them: floors by the portals' places in the list.</summary>
    readonly Dictionary<int, int> links = [];

    /// <summary>The hidden room has been announced on this floor.</summary>
    bool hasAnnouncedHiddenRoom;

    /// <summary>The portal that the hero was last said to be bound for.</summary>
    int boundFor = -1;

    /// <summary>
    /// Set when the floor's reply has been worked off. Until then a monster count of zero proves
    /// nothing, so FindWayOn must wait for it.
    /// </summary>
    bool isKnown;

    public SecretChamberController(SecretChamberView view) : base(view, PlayerLocation.SecretChamber, Chamber, 1, Hero.Tradition)
    {
        AddHandlers(this);
        // Assigns and tests in one go. It has to come before the lookup below, for which -1 would
        // be no valid index.
        if (isNewRun = Hero.SecretChamberFloor == -1) Hero.SecretChamberFloor = 0;
        floor = Chamber.SecretChamberFloorList[Hero.SecretChamberFloor];
    }

    /// <summary>Null in every other scene.</summary>
    public static new SecretChamberController Inst => InGameController.Inst as SecretChamberController;

    static SecretChamber Chamber => Config.SecretChamber;

    public override float FieldOfView => 45;
    public override void TouchPortal(PlayerControl hero, Collider portal) => hero.EnterDungeonPortal(portal);

    protected override CommandBody StartCommand => new SecretChamberStartCommandBody();

    /// <summary>
    /// Takes the floor's number, not its index, hence the subtraction. The result is null if the
    /// configuration has no such monster.
    /// </summary>
    public static string BossOf(int floor) => Config.MonsterList.Find(Chamber.SecretChamberFloorList[floor - 1].MonsterId)?.Name;

    // --- The floor ---

    /// <summary>Here every member's client sends the start.</summary>
    public override void Begin()
    {
        // Only the first floor of a run sets up the party from the room and starts the run. On
        // later floors the reply to the portal exit brings the heroes.
        if (isNewRun)
        {
            // Without a party SetPlayers has already arranged the way back, so neither the start
            // nor the request for the floor may follow.
            if (!SetPlayers()) return;
            SendGenericCommand(StartCommand);
        }
        // The flag is a new one in each scene. Announcing the room on arrival sets it here, so
        // that a later portal event doesn't repeat the message.
        if (floor.Floor == ChamberFloor.Hidden) AnnounceHiddenRoom();
        SendSecretChamberPortalExit();
    }

    public void SendSecretChamberPortalExit() => SendGenericCommand(new SecretChamberPortalExitCommandBody());

    /// <summary>
    /// Builds the floor from the server's answer. It is asked for on each floor, the first
    /// included, where the hero has been entered by SetPlayers and only the others and the monster
    /// are created.
    /// </summary>
    public void ReceiveSecretChamberPortalExitCommand(SecretChamberPortalExitResponseBody body)
    {
        // A floor has one monster at most; null becomes an empty array, so that both branches
        // below can pass it on.
        PDMonsterInstance[] monsters = body.monster == null ? [] : [body.monster];
        if (isNewRun) _view.CreateObjects(body.members, monsters, null);
        else
        {
            // The hero's record is made from local data. Place and direction come from the server,
            // but hp and fp are those he has now, so that he keeps them from floor to floor.
            var own = Hero.MyAccountHero.ToPDAccountHero();
            (own.position, own.rotationY, own.hp, own.fp) = (body.position, body.rotationY, Hero.Hp, Hero.Fp);
            ReceiveEnterPlayer(own, body.members, monsters, null);
        }
        // First all portals get the unexplored look, then the known ones their colour. In the
        // other order this loop would put the coloured ones out of reach again.
        for (int slot = 0; slot < floor.SecretChamberFloorPortalList.Count; slot++) ShowPortal(slot, Unexplored);
        // A linked floor of 0 means that nobody has passed the portal yet.
        foreach (var portal in body.portals.Where(portal => portal.linkedFloor != 0)) Color(portal.portalId, portal.linkedFloor);
        _view.CallLater(DisplayFloorName, 1);
        isKnown = true;
        // On the first floor ReceiveStart does this, when the server has answered the start.
        if (!isNewRun) GoOnFighting();
    }

    /// <summary>
    /// The number is padded to three digits: floor 3 asks for SECRETROOM_NAME_003.
    /// </summary>
    void DisplayFloorName() => Ui.DisplayToastMessage(Say($"SECRETROOM_NAME_{floor.Floor:000}"), ToastType.Normal, GameUI.ToastPosition.Bottom);

    // --- Its portals ---

    void ShowPortal(int slot, string look)
    {
        if (floor.SecretChamberFloorPortalList.ElementAtOrDefault(slot) is not { } portal) return;
        // A portal is up to three objects in the scene, one for each look. The wanted one gets the
        // portal's own X, the others are moved to ParkedAt; nothing is created or switched off.
        foreach (string kind in (string[])[Unexplored, Upwards, Astray])
        {
            // The third portal, slot 2, is named tr_portal_01_Green:02 in its upward look.
            var gate = SceneObject.Named($"tr_portal_01{kind}:0{slot}", _view.Object.Scene);
            if (gate == null) continue;
            gate.Position = new(kind == look ? portal.XPosition : ParkedAt, portal.YPosition, portal.ZPosition);
            // Portals are turned only on floors below the boss's. From there on, and for a slot
            // without an entry in PortalYaws, the angle is 0.
            gate.Angles = new(0, floor.Floor < ChamberFloor.Boss ? ChamberFloor.PortalYaws.ElementAtOrDefault(slot) : 0, 0);
        }
    }

    /// <summary>
    /// Portal ids are taken to run from 1 in the order of the list: portal 3 is slot 2. A second
    /// report of the same portal just overwrites the first.
    /// </summary>
    void Color(int portalId, int linkedFloor)
    {
        links[portalId - 1] = linkedFloor;
        // From the boss's floor on the look stays as it is, but the link is remembered for
        // FindWayOn.
        if (floor.Floor < ChamberFloor.Boss) ShowPortal(portalId - 1, IsUpwards(linkedFloor) ? Upwards : Astray);
    }

    /// <summary>
    /// From floor 3, floor 4 is upwards and floor 2 is not. The hidden room counts as astray
    /// whatever its number.
    /// </summary>
    bool IsUpwards(int linkedFloor) => linkedFloor > floor.Floor && linkedFloor != ChamberFloor.Hidden;

    /// <summary>
    /// The event may concern another floor than this one. The hidden room is announced wherever it
    /// was found, but only this floor's portals are coloured.
    /// </summary>
    public void ReceiveSecretChamberPortalExploredEvent(SEBSecretChamberPortalExploredEventBody body)
    {
        if (body.linkedFloor == ChamberFloor.Hidden && !hasAnnouncedHiddenRoom) AnnounceHiddenRoom();
        if (body.floor == floor.Floor) Color(body.portalId, body.linkedFloor);
    }

    /// <summary>Upwards, if somebody has found the way, or else through a portal that nobody has tried. Companions choose the same one.</summary>
    public override Vector3? FindWayOn()
    {
        // No portal is proposed while the floor is unknown or monsters are left.
        if (!isKnown || MonsterDataManager.Count > 0) return null;
        var portals = floor.SecretChamberFloorPortalList;
        if (portals.Count == 0) return null;
        // An upward portal ranks 0, an untried one 1, any other 2, and MinBy takes the first of
        // equals; that is why companions agree. If on floor 3 slot 0 leads to 2, slot 1 is untried
        // and slot 2 leads to floor 4, not the hidden room, slot 2 wins; were slot 2 untried as
        // well, it would be slot 1.
        int slot = Enumerable.Range(0, portals.Count).MinBy(slot => !links.TryGetValue(slot, out int known) ? 1 : IsUpwards(known) ? 0 : 2);
        // The choice is made anew at each call, so the message comes only when the slot changes.
        // The initial -1 is no slot, which makes the first choice count as a change.
        if (boundFor != slot)
        {
            if (links.TryGetValue(slot, out int next)) Ui.Tell("A28_TXT_914", next);
            else Ui.Tell("A28_TXT_915");
        }
        boundFor = slot;
        return new(portals[slot].XPosition, portals[slot].YPosition, portals[slot].ZPosition);
    }

    void AnnounceHiddenRoom()
    {
        hasAnnouncedHiddenRoom = true;
        Ui.Tell("A28_TXT_134");
        Tell(ChamberState.HiddenRoomFound);
    }

    /// <summary>
    /// Takes the place in the list, which must exist, and sends the id that the server knows.
    /// </summary>
    public void SendSecretChamberPortalEnter(int slot) =>
        SendGenericCommand(new SecretChamberPortalEnterCommandBody { portalId = floor.SecretChamberFloorPortalList[slot].PortalId });

    /// <summary>
    /// The index must be stored before the scene is loaded, because the next controller reads it in
    /// its constructor. As it isn't -1 there, that controller continues the run.
    /// </summary>
    public void ReceiveSecretChamberPortalEnterCommand(SecretChamberPortalEnterResponseBody body)
    {
        Hero.SecretChamberFloor = body.floor - 1;
        Ui.Run(Ui.SceneChanger.LoadScene, Chamber.SecretChamberFloorList[body.floor - 1].SceneName);
    }

    // --- The run ---

    internal void Tell(ChamberState state) => Ui.UpdateDungeonState((int)state);

    public void ReceiveSecretChamberPlayStart() => Ui.DungeonStart();

    public void ReceiveSecretChamberMonsterDeadEvent(SEBSecretChamberMonsterDeadEventBody body)
    {
        // The party is as it left the room; a killer who isn't in it is named by the event.
        string killer = Party.Member(body.killerId)?.name ?? body.killerName;
        Ui.Tell(body.isBoss ? "A28_TXT_135" : "A28_TXT_129", killer, BossOf(body.isBoss ? ChamberFloor.Boss : ChamberFloor.Hidden));
        Tell(body.isBoss ? ChamberState.BossKilled : ChamberState.HiddenBossKilled);
    }

    public void ReceiveSecretChamberClearEvent(SEBSecretChamberClearEventBody body)
    {
        if (Ui.DayChange.Hear(body.date)) Chamber.PlayCount++;
        WinAtOnce(body, body.accountHero);
    }

    /// <summary>
    /// An abandonment is answered by a reply that can bring the hero's new state, while the exit
    /// event names only the continent to go to.
    /// </summary>
    public void SendSecretChamberAbandon() => GiveUp(new SecretChamberAbandonCommandBody());
    public void SendSecretChamberExit() => AskToLeave(new SecretChamberExitCommandBody());
}

/// <summary>What the HUD shows in the secret chamber, from its first floor to its last: a line for each of its two bosses.</summary>
public sealed partial class SecretChamberUIControl : PartyDungeonPanel
{
    InfoLine boss, hiddenBoss;
    /// <summary>
    /// They keep late or repeated states from overwriting newer words: each floor's controller may
    /// announce the hidden room again.
    /// </summary>
    bool isHiddenRoomFound, isHiddenBossDead;

    static SecretChamber Chamber => Config.SecretChamber;

    protected override int RewardDuration => Chamber.RewardDuration;

    protected override void Exit() => SecretChamberController.Inst.SendSecretChamberExit();
    public override void AbandonDungeon() => SecretChamberController.Inst.SendSecretChamberAbandon();

    /// <summary>
    /// The two lines must exist before the first state is set, since UpdateDungeonState writes into
    /// them.
    /// </summary>
    public override void AdaptDisplay()
    {
        (boss, hiddenBoss) = (AddNote(), AddNote());
        UpdateDungeonState((int)ChamberState.Begun);
        AwaitStart(Chamber.StartDelayTime, Chamber.LimitTime);
        Panel.ShowTime(SayMinutes("A07_TXT_049", Chamber.LimitTime));
        Panel.OutButton.Need<Text>("Text").Content = Say("A07_BTN_036");
    }

    /// <summary>
    /// The states are no strict sequence, as either boss may die first; each changes only the line
    /// it concerns. After HiddenBossKilled another HiddenRoomFound is ignored, and AllExplored says
    /// something only if the room was never found.
    /// </summary>
    public override void UpdateDungeonState(int state)
    {
        string bossName = SecretChamberController.BossOf(ChamberFloor.Boss);
        string hiddenName = SecretChamberController.BossOf(ChamberFloor.Hidden);
        switch ((ChamberState)state)
        {
            case ChamberState.Begun: (boss.Label, hiddenBoss.Label) = (Say("A28_TXT_136", bossName), Say("A28_TXT_113", hiddenName)); break;
            case ChamberState.BossKilled: boss.Label = Say("A28_TXT_122", bossName); break;
            case ChamberState.HiddenRoomFound when !isHiddenBossDead: (hiddenBoss.Label, isHiddenRoomFound) = (Say("A28_TXT_114", hiddenName), true); break;
            case ChamberState.HiddenBossKilled: (hiddenBoss.Label, isHiddenBossDead) = (Say("A28_TXT_116"), true); break;
            case ChamberState.AllExplored when !isHiddenRoomFound: hiddenBoss.Label = Say("A28_TXT_117", hiddenName); break;
        }
    }

    /// <summary>The hero leaves after ten seconds, unless he closes the result to stay.</summary>
    public override void DisplayDungeonClear(Body eventBody)
    {
        if (eventBody is not SEBSecretChamberClearEventBody body) return;
        Finish(isWon: true);
        var window = CreateResult("DisplayGuildDungeonWin", "A28_TXT_021");
        var rows = window.Need("RewardList/Content");
        rows.Need("Item0").Active = false;
        ShowAmount(rows.Need("Item2"), "A28_TXT_026", body.rewardOwnGold);
        ShowAmount(rows.Need("Item3"), "A28_TXT_025", body.rewardExp);
        ShowAmount(rows.Need("Item4"), "A28_TXT_130", body.rewardBeadPowder);
        rows.Need<Image>("Item4/Icon").Sprite = Config.LoadBundleAsset<Sprite>(DungeonUI.Bundle, "ico_bispowder_01");
        var timer = Run(PopupTimer(window.Need<Text>("Timer/Text")));
        // Stopping the timer is what lets the hero stay; it comes before the window with the
        // timer's text is destroyed.
        window.Need<Button>("Button").Does(() =>
        {
            timer.Stop();
            Panel.DestroyResultPopup();
        });
        // This clock runs over RewardDuration beside the window's timer, and the button doesn't
        // stop it.
        Run(Panel.ITimeLimit(In(RewardDuration), -3, announcesEnd: false));
    }

    static void ShowAmount(SceneObject row, string key, int amount) =>
        (row.Need<Text>("Text").Content, row.Need<Text>("Value").Content) = (Config.Dic[key], $"{amount:n0}");

    /// <summary>
    /// Unlike a victory, a defeat asks to leave at once. With a body of another type the loss is
    /// told without the hero's data.
    /// </summary>
    public override void DisplayDungeonFail(Body eventBody)
    {
        Finish(isWon: false);
        CreateResult("DisplayGuildDungeonLose", "A28_TXT_079").Need("TextHint").Active = false;
        Exit();
        ModeResults.TellLoss(Config.SecretChamber.Name, (eventBody as SEBSecretChamberFailEventBody)?.accountHero);
    }

    /// <summary>The windows are the guild dungeon's, with other words.</summary>
    SceneObject CreateResult(string template, string titleKey)
    {
        var window = Panel.CreateResult(template);
        (window.Need<Text>("Wim/Text").Content, window.Need<Text>("Button/Text").Content) = (Say(titleKey), Say("A28_BTN_005"));
        return window;
    }
}

// --- Messages ---

sealed class SecretChamberStartHandler(SecretChamberController chamber)
    : ReplyHandler<SecretChamberStartResponseBody>(chamber.ReceiveStart, refused: chamber.ReceiveRefusal);

/// <summary>
/// ReceiveAbandon accepts a reply without the hero's data and then only leads him out.
/// </summary>
sealed class SecretChamberAbandonHandler(SecretChamberController chamber)
    : ReplyHandler<SecretChamberAbandonResponseBody>(body => chamber.ReceiveAbandon(body.myAccountHero, body.continentId));

sealed class SecretChamberPortalEnterHandler(SecretChamberController chamber)
    : ReplyHandler<SecretChamberPortalEnterResponseBody>(chamber.ReceiveSecretChamberPortalEnterCommand);

/// <summary>
/// Without this reply the floor stays empty and FindWayOn gives nothing, so a refusal is treated
/// like that of the start.
/// </summary>
sealed class SecretChamberPortalExitHandler(SecretChamberController chamber)
    : ReplyHandler<SecretChamberPortalExitResponseBody>(chamber.ReceiveSecretChamberPortalExitCommand, refused: chamber.ReceiveRefusal);

sealed class SecretChamberPlayStartEventHandler(SecretChamberController chamber)
    : ServerEventHandler<SEBSecretChamberPlayStartEventBody>(_ => chamber.ReceiveSecretChamberPlayStart());

sealed class SecretChamberClearEventHandler(SecretChamberController chamber)
    : ServerEventHandler<SEBSecretChamberClearEventBody>(chamber.ReceiveSecretChamberClearEvent);

sealed class SecretChamberFailEventHandler(SecretChamberController chamber)
    : ServerEventHandler<SEBSecretChamberFailEventBody>(body => chamber.ReceiveFail(body, body.accountHero));

sealed class SecretChamberExitEventHandler(SecretChamberController chamber)
    : ServerEventHandler<SEBSecretChamberExitEventBody>(body => chamber.ReceiveExitDungeonEvent(body.continentId));

sealed class SecretChamberPortalExploredEventHandler(SecretChamberController chamber)
    : ServerEventHandler<SEBSecretChamberPortalExploredEventBody>(chamber.ReceiveSecretChamberPortalExploredEvent);

/// <summary>
/// The body isn't needed: the panel itself knows whether the hidden room was found.
/// </summary>
sealed class SecretChamberAllPortalExploredEventHandler(SecretChamberController chamber)
    : ServerEventHandler<SEBSecretChamberAllPortalExploredEventBody>(_ => chamber.Tell(ChamberState.AllExplored));

sealed class SecretChamberMonsterDeadEventHandler(SecretChamberController chamber)
    : ServerEventHandler<SEBSecretChamberMonsterDeadEventBody>(chamber.ReceiveSecretChamberMonsterDeadEvent);
