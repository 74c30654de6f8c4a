/*
 * Runs the two rounds of a tournament, the trial and the final, from entry to result. A view
 * creates its round's controller, which registers its handlers and asks the server to let the hero
 * in. Replies and server events then reach the controller through the handlers at the end, while
 * the panels supply the HUD's times and points, send exits and open the results. What the rounds
 * share, above all the paid revival, lies in TournamentController and TournamentPanel. The rounds
 * are linked by Config.TournamentArenaTrialEndTime, which the trial sets when it completes and the
 * final's panel reads as the base of its start time.
 */
namespace Zererizoz.Client;

public sealed partial class TournamentArenaTrialView : BattleView
{
    /// <summary>
    /// Creating the controller already sends the request to enter, so this must not be called just
    /// to look at one.
    /// </summary>
    protected override InGameController NewController() => new TournamentArenaTrialController(this);
}

public sealed partial class TournamentArenaFinalView : BattleView
{
    protected override InGameController NewController() => new TournamentArenaFinalController(this);
}

/// <summary>What the hero's so many-th revival in a round costs: stones, or diamonds if there aren't enough of them.</summary>
public readonly record struct RevivalPrice(int Count, int Stones, int Dia);

/// <summary>A round of the tournament, in which the fallen pay to get up.</summary>
public abstract class TournamentController : FreeForAllController
{
    /// <summary>
    /// The count is set anew for each round. A Return with 2 revivals continues at 2, and without a
    /// Return it starts at 0.
    /// </summary>
    protected TournamentController(ModeView view, PlayerLocation location) : base(view, location) => Hero.TournamentArenaRevivalCount = Return?.Revivals ?? 0;

    public override AfterFall AfterFall => AfterFall.Auction;

    /// <summary>
    /// Success comes back through ReceiveRevival, a refusal through DeathPanel.OfferRevivalAgain.
    /// </summary>
    public abstract void SendRevival();

    /// <summary>For how long the fallen may think about it.</summary>
    public abstract int RevivalSeconds { get; }

    /// <summary>
    /// Both rounds build a new array from their config list at each read and keep the list's order,
    /// on which PriceOfRevival relies.
    /// </summary>
    protected abstract RevivalPrice[] RevivalPrices { get; }

    /// <summary>The list's last price holds for all further revivals.</summary>
    public RevivalPrice PriceOfRevival(int count)
    {
        // Read once, because the property builds the array anew and the condition below needs its
        // length for each price.
        var prices = RevivalPrices;
        // From the list's length on, the condition holds for every price, so LastOrDefault takes
        // the last one; below that, the count must match. With prices for 1, 2 and 3, a count of 2
        // finds the second and 7 finds the third. A count of 0, or an empty list, gives the
        // default price with all zeros.
        return prices.LastOrDefault(price => count >= prices.Length || price.Count == count);
    }

    /// <summary>
    /// Goes by way of the panel, whose AbandonDungeon calls the abandon command of the right round,
    /// so this class needn't know which one is running.
    /// </summary>
    public override void LeaveFallen() => Ui.TellMode(panel => panel.AbandonDungeon());

    public void ReceiveRevival(int hp, PDVector3 position, float rotationY, float invincibleFor, PDInventorySlot[] stones, int usedDia)
    {
        // The payment is booked before the player is looked up, so that stones and diamonds are
        // right even if there is no player object to raise.
        Requests.MergeSlots(stones, new() { ItemsOnly = true });
        Hero.Dia -= usedDia;
        var player = FindPlayer();
        if (player == null) return;
        Raise(player, hp, position, rotationY);
        player.Control.SetAutoBeforeDead();
        player.StartRevivalInvincibilityState(invincibleFor);
    }

    /// <summary>A round ends alike for all; the rank tells who goes on.</summary>
    protected void Complete(Body result)
    {
        // A fallen hero may still be deciding when the round ends, so the offer is closed before
        // the result is shown.
        Ui.DeathPanel.CloseTournamentArenaDeadPopup();
        Conclude(result, isWon: true);
    }
}

public sealed class TournamentArenaTrialController : TournamentController
{
    public TournamentArenaTrialController(ModeView view) : base(view, PlayerLocation.TournamentArenaTrial)
    {
        // The handlers must be there before the request goes out, or its reply would find nobody
        // to take it. They take the concrete controller, which is why this isn't done in the base
        // class.
        AddHandlers(this);
        AskToEnter(new TournamentArenaTrialEnterCommandBody());
    }

    /// <summary>Null in every other scene.</summary>
    public static new TournamentArenaTrialController Inst => InGameController.Inst as TournamentArenaTrialController;

    public void SendTournamentArenaTrialExit() => GiveUp(new TournamentArenaTrialExitCommandBody());
    public void SendTournamentArenaTrialAbandon() => GiveUp(new TournamentArenaTrialAbandonCommandBody());
    public override void SendRevival() => SendGenericCommand(new TournamentArenaTrialRevivalCommandBody());
    public override int RevivalSeconds => Config.TournamentArenaTrial.ResurrectionPopupTime;

    protected override RevivalPrice[] RevivalPrices =>
        [.. Config.TournamentArenaTrialResurrectionList.Select(row => new RevivalPrice(row.ResurrectionCount, row.RevivalStone, row.UnOwnDia))];

    public override void ReceiveStart()
    {
        // The play is counted when the battle starts, not on entry, and not again if IsCounted is
        // already true. The final has no such override, so a whole tournament adds one play here.
        if (!IsCounted) Config.TournamentArenaTrial.PlayCount++;
        base.ReceiveStart();
    }

    public void ReceiveTournamentArenaTrialComplete(SEBTournamentArenaTrialCompleteEventBody body)
    {
        // Taken from the client's view of server time when the message arrives. The final's start
        // time is reckoned from it.
        Config.TournamentArenaTrialEndTime = ServerNow;
        Complete(body);
    }
}

public sealed class TournamentArenaFinalController : TournamentController
{
    public TournamentArenaFinalController(ModeView view) : base(view, PlayerLocation.TournamentArenaFinal)
    {
        AddHandlers(this);
        AskToEnter(new TournamentArenaFinalEnterCommandBody());
    }

    /// <summary>Null in every other scene.</summary>
    public static new TournamentArenaFinalController Inst => InGameController.Inst as TournamentArenaFinalController;

    public void SendTournamentArenaFinalExit() => GiveUp(new TournamentArenaFinalExitCommandBody());
    public void SendTournamentArenaFinalAbandon() => GiveUp(new TournamentArenaFinalAbandonCommandBody());
    public override void SendRevival() => SendGenericCommand(new TournamentArenaFinalRevivalCommandBody());
    public override int RevivalSeconds => Config.TournamentArenaFinal.ResurrectionPopupTime;

    protected override RevivalPrice[] RevivalPrices =>
        [.. Config.TournamentArenaFinalResurrectionList.Select(row => new RevivalPrice(row.ResurrectionCount, row.RevivalStone, row.UnOwnDia))];

    public void ReceiveTournamentArenaFinalComplete(SEBTournamentArenaFinalCompleteEventBody body)
    {
        // No rank is checked here. The buffs get the remaining time that the server sends, not the
        // configured WinnerBuffDuration.
        BeginBuffs(Config.TournamentArenaFinal.TournamentArenaWinnerBuffList, body.winnerBuffRemainingTime);
        Complete(body);
    }
}

/// <summary>What the HUD shows in a round of the tournament.</summary>
public abstract partial class TournamentPanel : FreeForAllPanel
{
    /// <summary>The button does what it did, and then takes away the result and what is left of the panel.</summary>
    public override void KeepResult(SceneObject result)
    {
        Panel.HideBackground();
        StopRoutines();
        // The path depends on the name that DungeonUI.OpenTournamentResult gives the popup. Joined
        // delegates run from left to right, so the result is destroyed before the dungeon panel
        // closes; the cast is needed because a bare method group can't be added.
        result.Need<Button>("PopupTournamentArenaResult/Button").Clicked.On(result, (Action)result.Destroy + Ui.CloseDungeonPanel);
    }
}

public sealed partial class TournamentArenaTrialUIControl : TournamentPanel
{
    protected override DateTime StartTime => Config.TournamentArenaTrial.StartTime;
    protected override int LimitTime => Config.TournamentArenaTrial.LimitTime;
    protected override int PointPerKill => Config.TournamentArenaTrial.PointPerKill;

    /// <summary>
    /// Needs the trial's scene, since Inst is null anywhere else. The same holds for AbandonDungeon
    /// below.
    /// </summary>
    protected override void Exit() => TournamentArenaTrialController.Inst.SendTournamentArenaTrialExit();
    public override void AbandonDungeon() => TournamentArenaTrialController.Inst.SendTournamentArenaTrialAbandon();

    protected override void ShowResult(BattlePay pay) => Panel.OpenTournamentArenaTrialResultPopup(pay);

    /// <summary>
    /// Whoever gives up gets his result through an event instead of ShowResult, after Withdraw. In
    /// the result, fame points come before achievement points; both pass as int, so swapping them
    /// would still compile.
    /// </summary>
    public override void UpdateDungeonAbandon(Body responseBody)
    {
        var pay = BattlePay.Of(responseBody);
        Withdraw();
        Panel.OpenTournamentArenaTrialResultPopupEvent.Raise(new(pay.Point, pay.Ranking, pay.RewardExp, pay.RewardFamePoint, pay.RewardAchievePoint));
    }
}

public sealed partial class TournamentArenaFinalUIControl : TournamentPanel
{
    /// <summary>
    /// The final has no start time of its own: if the trial ended at 12:00:00 and the delay is 60,
    /// it starts at 12:01:00. Until a trial's completion has been received, the end time is
    /// whatever Config holds.
    /// </summary>
    protected override DateTime StartTime => Config.TournamentArenaTrialEndTime.AddSeconds(Config.TournamentArenaFinal.StartDelayTime);
    protected override int LimitTime => Config.TournamentArenaFinal.LimitTime;
    protected override int PointPerKill => Config.TournamentArenaFinal.PointPerKill;

    protected override void Exit() => TournamentArenaFinalController.Inst.SendTournamentArenaFinalExit();
    public override void AbandonDungeon() => TournamentArenaFinalController.Inst.SendTournamentArenaFinalAbandon();

    protected override void ShowResult(BattlePay pay) => Panel.OpenTournamentArenaFinalResultPopup(pay);

    public override void UpdateDungeonAbandon(Body responseBody)
    {
        var pay = BattlePay.Of(responseBody);
        Withdraw();
        Panel.OpenTournamentArenaFinalResultPopupEvent.Raise(new(pay.Point, pay.Ranking, pay.RewardExp, pay.RewardFamePoint, pay.RewardAchievePoint));
    }
}

// --- Messages ---

sealed class TournamentArenaTrialEnterHandler(TournamentArenaTrialController trial) : ReplyHandler<TournamentArenaTrialEnterResponseBody>(
    body => trial.ReceiveEnter(body.myAccountHero, body.accountHeroes), refused: code => trial.ReceiveRefusal(code, isFull: 102));

/// <summary>
/// An exit brings back just health and continent, so the hero returns without a result.
/// </summary>
sealed class TournamentArenaTrialExitHandler(TournamentArenaTrialController trial)
    : ReplyHandler<TournamentArenaTrialExitResponseBody>(body => trial.ReturnWith(body.hp, body.continentId));

/// <summary>
/// The whole body is handed on along with the continent, unlike at the exit.
/// </summary>
sealed class TournamentArenaTrialAbandonHandler(TournamentArenaTrialController trial)
    : ReplyHandler<TournamentArenaTrialAbandonResponseBody>(body => trial.Abandoned(body, body.continentId));

/// <summary>
/// The refusal's code is ignored: whatever the reason, the fallen hero is offered the revival
/// again.
/// </summary>
sealed class TournamentArenaTrialRevivalHandler(TournamentArenaTrialController trial) : ReplyHandler<TournamentArenaTrialRevivalResponseBody>(
    body => trial.ReceiveRevival(body.hp, body.position, body.rotationY, body.revivalInvincibilityRemainingTime, body.changedInventorySlot, body.usedDia),
    refused: _ => Ui.DeathPanel.OfferRevivalAgain());

sealed class TournamentArenaTrialStartEventHandler(TournamentArenaTrialController trial)
    : ServerEventHandler<SEBTournamentArenaTrialStartEventBody>(_ => trial.ReceiveStart());

sealed class TournamentArenaTrialCompleteEventHandler(TournamentArenaTrialController trial)
    : ServerEventHandler<SEBTournamentArenaTrialCompleteEventBody>(trial.ReceiveTournamentArenaTrialComplete);

sealed class TournamentArenaTrialMemberPointChangedEventHandler(TournamentArenaTrialController trial)
    : ServerEventHandler<SEBTournamentArenaTrialMemberPointChangedEventBody>(
        body => trial.ReceiveMemberPointChanged(body.id, body.killCount, body.point, body.pointUpdateTime));

/// <summary>
/// The code of a refusal is passed on as it is, whereas the trial's handler also names 102 as the
/// code for a full battle.
/// </summary>
sealed class TournamentArenaFinalEnterHandler(TournamentArenaFinalController final) : ReplyHandler<TournamentArenaFinalEnterResponseBody>(
    body => final.ReceiveEnter(body.myAccountHero, body.accountHeroes), refused: final.ReceiveRefusal);

sealed class TournamentArenaFinalExitHandler(TournamentArenaFinalController final)
    : ReplyHandler<TournamentArenaFinalExitResponseBody>(body => final.ReturnWith(body.hp, body.continentId));

sealed class TournamentArenaFinalAbandonHandler(TournamentArenaFinalController final)
    : ReplyHandler<TournamentArenaFinalAbandonResponseBody>(body => final.Abandoned(body, body.continentId));

sealed class TournamentArenaFinalRevivalHandler(TournamentArenaFinalController final) : ReplyHandler<TournamentArenaFinalRevivalResponseBody>(
    body => final.ReceiveRevival(body.hp, body.position, body.rotationY, body.revivalInvincibilityRemainingTime, body.changedInventorySlot, body.usedDia),
    refused: _ => Ui.DeathPanel.OfferRevivalAgain());

/// <summary>
/// Ends in the inherited ReceiveStart, as the final doesn't override it.
/// </summary>
sealed class TournamentArenaFinalStartEventHandler(TournamentArenaFinalController final)
    : ServerEventHandler<SEBTournamentArenaFinalStartEventBody>(_ => final.ReceiveStart());

sealed class TournamentArenaFinalCompleteEventHandler(TournamentArenaFinalController final)
    : ServerEventHandler<SEBTournamentArenaFinalCompleteEventBody>(final.ReceiveTournamentArenaFinalComplete);

sealed class TournamentArenaFinalMemberPointChangedEventHandler(TournamentArenaFinalController final)
    : ServerEventHandler<SEBTournamentArenaFinalMemberPointChangedEventBody>(
        body => final.ReceiveMemberPointChanged(body.id, body.killCount, body.point, body.pointUpdateTime));
