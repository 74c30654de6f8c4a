/*
 * Leads heroes through take-off, flight and landing, for the player by replies to his requests and
 * for others by events. His take-off runs in three steps, motion, start and completion, and his
 * landing in two; Lift and Descend do the visible part for everyone. Hero.IsFlying and the
 * record's flying flag change at different steps, so neither stands in for the other. The
 * control's IsFlyingSequence flag must be cleared through EndFlyingSequence when a sequence
 * completes, is refused or is cancelled, or the player could not ask for the next one.
 */
using System.Numerics;

namespace Zererizoz.Client;

// Heroes in the air. A take-off is a cast on the ground and then a lift; the server hears of each step, and of a landing's two.
public partial class InGameController
{
    /// <summary>
    /// The mark warned of last, or 0 when the latest percentage was no mark. It keeps repeated
    /// messages at one percentage from repeating the toast.
    /// </summary>
    int lastWarnedPercent;

    // --- The player takes off ---

    public void SendStartTakeOffMotion(Vector3 position) => SendGenericCommand(new StartTakeOffMotionCommandBody { position = position });
    public void SendStartTakeOff() => SendGenericCommand(new StartTakeOffCommandBody());
    public void SendCompleteTakeOff() => SendGenericCommand(new CompleteTakeOffCommandBody());

    public void ReceiveStartTakeOffMotion()
    {
        // The casting effect started here is ended by Lift on success, or by the refusal and
        // cancel paths.
        ShowFlyCasting(PlayerId, true);
        Ui.FlightControls.StartFlyingProgress(Config.GameConfig.TakeoffMotionDuration);
    }

    /// <summary>
    /// The lift begins with this reply, but the sequence stays open until ReceiveCompleteTakeOff.
    /// </summary>
    public void ReceiveStartTakeOff(StartTakeOffResponseBody body)
    {
        Log.Info("ReceiveStartTakeOff");
        (Hero.IsFlying, Hero.Fp) = (false, body.fp); // he flies only when he is up
        Ui.HeroCorner.SetFP();
        WithHero(PlayerId, player =>
        {
            // The record counts as flying from here on, while Hero.IsFlying waits for completion.
            player.Record.UpdateFlying(true);
            Lift(player);
            // Set directly for the way up; ReceiveCompleteTakeOff has the speed worked out again.
            player.NavAgentMoveSpeed = Hero.FlightMoveSpeed;
            Ui.HudMenus.CloseRightBottomMenu();
        });
    }

    public void ReceiveStartTakeOffFail()
    {
        // The casting effect was started by the earlier motion reply, so a refusal has to take it
        // back.
        ShowFlyCasting(PlayerId, false);
        EndFlyingSequence();
    }

    public void ReceiveCompleteTakeOff()
    {
        Log.Info("ReceiveCompleteTakeOff");
        SetFlying(true);
        WithHero(PlayerId, player => player.RefreshMoveSpeed()); // he may have changed his boots on the way up
        EndFlyingSequence();
    }

    /// <summary>The server has had its last word on a take-off or a landing: the player may ask for the next.</summary>
    internal void EndFlyingSequence() => WithHero(PlayerId, player => player.Control.IsFlyingSequence = false);

    /// <summary>
    /// Used when a take-off or landing is over, so IsLanding is cleared in both cases.
    /// ReceiveStartLanding needs both flags true and sets them itself.
    /// </summary>
    void SetFlying(bool isFlying)
    {
        (Hero.IsFlying, Hero.IsLanding) = (isFlying, false);
        if (Ui != null) Ui.FlightControls.ChangeFlyingButton(isFlying);
    }

    void ShowFlyCasting(int heroId, bool isCasting) => WithHero(heroId, hero => hero.PlayFlyCastingEffect(isCasting));

    /// <summary>
    /// Shared by the player and the others. The pet goes before the hero rises, and the casting
    /// effect stops before the completion effect plays.
    /// </summary>
    static void Lift(CPlayerObject hero)
    {
        hero.RemovePet();
        hero.UpdateFlying(isFlying: true, isAnimated: true, tellsServer: true);
        hero.PlayFlyCastingEffect(false);
        hero.PlayFlyCastingCompleteEffect();
    }

    // --- His mount tires ---

    public void ReceiveConsumeMountFPEvent(SEBConsumeMountFPEventBody body)
    {
        Hero.Fp = body.fp;
        Ui.HeroCorner.SetFP();
        if (body.fp <= 0) Ui.FlightControls.StartCountDownEndFly();
        // 100f comes first to avoid integer division. With a maximum of 600, 60 points give
        // exactly 10 and a warning, while 59 give 9.83, floored to 9, and none.
        int percent = (int)MathF.Floor(100f * body.fp / Hero.MaxFp);
        // Warnings come at 10, at 5 and at each percent from 3 down.
        bool isWorthAWarning = percent is 10 or 5 or <= 3;
        if (isWorthAWarning && percent != lastWarnedPercent) Ui.DisplayToastMessage(Config.Dic["A02_TXT_100"]);
        // Falling from 10 to 9 resets this to 0, so a mount that recovers and drops to 10 again
        // brings a new warning.
        lastWarnedPercent = isWorthAWarning ? percent : 0;
    }

    /// <summary>The server has put the hero on the ground, perhaps far away.</summary>
    public void ReceiveMyEndFlyEvent(SEBMyEndFlyEventBody body)
    {
        Log.Info($"[{Clock.RealNow.ToText()}] ReceiveMyEndFlyEvent");
        // Checked before the loading display starts, since leaving after that point would skip the
        // call that ends it.
        if (Config.ContinentList.Find(Hero.ContinentId)?.PortalList == null) return;
        Ui.StartLoadingDisplay();
        SetFlying(false);
        WithHero(PlayerId, player =>
        {
            // Not animated, because he is moved to the new position straight afterwards instead of
            // descending.
            player.UpdateFlying(isFlying: false, isAnimated: false, tellsServer: true);
            StandOnGround(player);
        });
        Put(PlayerId, body.position, -1);
        // Shown after he has been put in his new place, and still behind the loading display.
        ShowAnew(body.addedAccountHeroes, body.addedMonsters, body.addedDropObjects);
        Ui.EndLoadingDisplay();
    }

    /// <summary>
    /// Anything listed may already be in the scene. Each old entry is cleared before the new one is
    /// made, so that nothing stands there twice or keeps outdated data.
    /// </summary>
    void ShowAnew(PDAccountHero[] heroes, PDMonsterInstance[] monsters, PDDropObject[] drops)
    {
        foreach (var hero in heroes)
        {
            HideHero(hero.accountHeroId);
            AddHeroData(hero);
            CreateUserObject(hero);
        }
        foreach (var monster in monsters)
        {
            RemoveMonsterInScene(monster.instanceId);
            AddMonsterData(monster);
            CreateMonster(monster);
        }
        foreach (var drop in drops)
        {
            // CreateDropItem ignores an id that has an object, so the old one must go first. A
            // drop without an object is not forgotten here, so a note that it was looted still
            // counts.
            if (ItemManager.ContainsKey(drop.id)) ForgetDrop(drop.id);
            CreateDropItem(drop);
        }
    }

    // --- He lands ---

    public void SendStartLanding(Vector3 landingPosition, float rotationY)
    {
        Log.Info("Landing");
        SendGenericCommand(new StartLandingCommandBody { position = landingPosition, rotationY = rotationY });
    }

    public void SendCompleteLanding() => SendGenericCommand(new CompleteLandingCommandBody());

    /// <summary>
    /// While he descends, Hero is flying and landing at once; ReceiveCompleteLanding clears both
    /// flags.
    /// </summary>
    public void ReceiveStartLanding()
    {
        Log.Info("ReceiveStartLanding");
        (Hero.IsFlying, Hero.IsLanding) = (true, true);
        WithHero(PlayerId, Descend);
    }

    public void ReceiveCompleteLanding(CompleteLandingResponseBody body)
    {
        // The speed in the reply is only logged; the one he walks with comes from RefreshMoveSpeed
        // in StandOnGround.
        Log.Info($"ReceiveCompleteLanding :: {body.realMoveSpeed.ToText()}");
        SetFlying(false);
        WithHero(PlayerId, player =>
        {
            StandOnGround(player);
            // Passes on his present position and heading with tellsServer off, after his speed has
            // been renewed.
            SendPlayerMovement(PlayerId, player.Position, player.Object.Angles.Y, tellsServer: false);
        });
        EndFlyingSequence();
    }

    /// <summary>
    /// The animated way down, for a landing in two steps. Where the server ends a flight at once,
    /// UpdateFlying is called without animation instead.
    /// </summary>
    static void Descend(CPlayerObject hero) => hero.UpdateFlying(isFlying: false, isAnimated: true, tellsServer: true);

    /// <summary>The player gets back what he had no use for in the air: his pet and his buttons.</summary>
    void StandOnGround(CPlayerObject player)
    {
        // The flag is cleared before the speed is refreshed: RefreshMoveSpeed takes no argument,
        // so it has to work from what is already stored.
        player.Record.UpdateFlying(false);
        player.RefreshMoveSpeed();
        player.UpdateParticipatePet();
        // Take-off closed this menu. It returns as the battle menu except in a haven.
        Ui.HudMenus.ShowRightBottomBattleMenu(!FieldScene.IsHaven(_view.Object.Scene));
    }

    // --- Others ---

    public void ReceiveStartTakeOffMotionEvent(SEBStartTakeOffMotionEventBody body) => ShowFlyCasting(body.accountHeroId, true);

    /// <summary>The player hears this of his own hero, too.</summary>
    public void ReceiveHeroTakeOffMotionCanceledEvent(SEBHeroTakeOffMotionCanceledEventBody body)
    {
        ShowFlyCasting(body.accountHeroId, false);
        // For other heroes the effect is all there is to undo; the progress display and the open
        // sequence belong to the player.
        if (body.accountHeroId != PlayerId) return;
        Ui.FlightControls.ClearFlyingProgress();
        EndFlyingSequence();
    }

    public void ReceiveStartTakeOffEvent(SEBStartTakeOffEventBody body)
    {
        Log.Info($"ReceiveStartTakeOffEvent :: {body.accountHeroId}");
        // The record is changed even if the hero has no object, since WithHero then does nothing.
        FindHeroData(body.accountHeroId)?.UpdateFlying(true);
        ChangeSpeed(body.accountHeroId, body.moveSpeed);
        WithHero(body.accountHeroId, Lift);
    }

    /// <summary>
    /// Nothing is left to do here: Lift, flag and speed were all dealt with when the take-off
    /// started.
    /// </summary>
    public void ReceiveCompleteTakeOffEvent(SEBCompleteTakeOffEventBody body) => Log.Info($"ReceiveCompleteTakeOffEvent :: {body.accountHeroId}");

    public void ReceiveStartLandingEvent(SEBStartLandingEventBody body)
    {
        FindHeroData(body.accountHeroId)?.UpdateFlying(false); // who comes into sight now is seen on the ground
        ChangeSpeed(body.accountHeroId, body.moveSpeed);
        WithHero(body.accountHeroId, Descend);
    }

    /// <summary>
    /// The pet that Lift removed returns only now, when the hero is down, and not at the start of
    /// the landing.
    /// </summary>
    public void ReceiveCompleteLandingEvent(SEBCompleteLandingEventBody body)
    {
        FindHeroData(body.accountHeroId)?.UpdateFlying(false);
        ChangeSpeed(body.accountHeroId, body.moveSpeed);
        WithHero(body.accountHeroId, hero => hero.UpdateParticipatePet());
    }

    public void ReceiveEndFlyEvent(SEBEndFlyEventBody body)
    {
        Log.Info($"ReceiveEndFlyEvent :: {body.accountHeroId}");
        if (FindHeroData(body.accountHeroId) is { } record)
        {
            record.UpdateFlying(false);
            /// <summary>
            /// The hero goes back to the standard speed held in his own record, as no speed is read
            /// from this message.
            /// </summary>
            ChangeSpeed(body.accountHeroId, record.StanMoveSpeed);
        }
        WithHero(body.accountHeroId, hero => hero.UpdateFlying(isFlying: false, isAnimated: false, tellsServer: true));
        // Placed after the flight has ended, so that he stands where the server put him.
        Put(body.accountHeroId, body.position, body.rotationY);
    }

    void ChangeSpeed(int heroId, float moveSpeed)
    {
        // Stored before the refresh, which is given no speed. A hero without data skips the
        // assignment, and one without an object skips the refresh.
        FindHeroData(heroId)?.MoveSpeed = moveSpeed;
        WithHero(heroId, hero => hero.RefreshMoveSpeed());
    }

    /// <summary>Does something to a hero's object, if he has one.</summary>
    void WithHero(int heroId, Action<CPlayerObject> act)
    {
        var hero = FindHero(heroId);
        if (hero != null) act(hero);
    }

    // --- Called by name only ---

    public void ReceiveFlyCastingStart() => WithHero(PlayerId, player => player.Control.StartFlyCasting());
}

// --- Messages ---

sealed class StartTakeOffMotionHandler(InGameController scene)
    : ReplyHandler<StartTakeOffMotionResponseBody>(scene.ReceiveStartTakeOffMotion, refused: _ => scene.EndFlyingSequence());

/// <summary>
/// Only code 103 is explained to the player, but every refusal stops the casting effect and frees
/// the controls.
/// </summary>
sealed class StartTakeOffHandler(InGameController scene) : ReplyHandler<StartTakeOffResponseBody>(scene.ReceiveStartTakeOff, refused: code =>
{
    const int tooTired = 103;
    if (code == tooTired) Ui.DisplayToastMessage(Config.Dic["A02_TXT_098"]);
    scene.ReceiveStartTakeOffFail();
});

sealed class CompleteTakeOffHandler(InGameController scene) : ReplyHandler<CompleteTakeOffResponseBody>(scene.ReceiveCompleteTakeOff);

/// <summary>
/// A refused landing has changed no flags yet, so he simply flies on and only the sequence has to
/// be released.
/// </summary>
sealed class StartLandingHandler(InGameController scene)
    : ReplyHandler<StartLandingResponseBody>(scene.ReceiveStartLanding, refused: _ => scene.EndFlyingSequence());

sealed class CompleteLandingHandler(InGameController scene) : ReplyHandler<CompleteLandingResponseBody>(scene.ReceiveCompleteLanding);

sealed class ConsumeMountFPEventHandler(InGameController scene) : ServerEventHandler<SEBConsumeMountFPEventBody>(scene.ReceiveConsumeMountFPEvent);
sealed class MyEndFlyEventHandler(InGameController scene) : ServerEventHandler<SEBMyEndFlyEventBody>(scene.ReceiveMyEndFlyEvent);

sealed class StartTakeOffMotionEventHandler(InGameController scene)
    : ServerEventHandler<SEBStartTakeOffMotionEventBody>(scene.ReceiveStartTakeOffMotionEvent);

sealed class HeroTakeOffMotionCanceledEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroTakeOffMotionCanceledEventBody>(scene.ReceiveHeroTakeOffMotionCanceledEvent);

sealed class StartTakeOffEventHandler(InGameController scene) : ServerEventHandler<SEBStartTakeOffEventBody>(scene.ReceiveStartTakeOffEvent);
sealed class CompleteTakeOffEventHandler(InGameController scene) : ServerEventHandler<SEBCompleteTakeOffEventBody>(scene.ReceiveCompleteTakeOffEvent);
sealed class StartLandingEventHandler(InGameController scene) : ServerEventHandler<SEBStartLandingEventBody>(scene.ReceiveStartLandingEvent);
sealed class CompleteLandingEventHandler(InGameController scene) : ServerEventHandler<SEBCompleteLandingEventBody>(scene.ReceiveCompleteLandingEvent);
sealed class EndFlyEventHandler(InGameController scene) : ServerEventHandler<SEBEndFlyEventBody>(scene.ReceiveEndFlyEvent);
