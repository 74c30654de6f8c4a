/*
 * Carries a hero's death and revival from the server's messages into the scene, the player's own
 * state and the interface. A fall goes through FellHero, whether a death message reports it or
 * LieWhereHeFell finds the player's hero at zero HP; Mourn then handles what concerns the own hero
 * only. The player asks for a revival in one of three ways, and each reply ends in Raise, while a
 * refusal makes the death panel offer revival again. The revival event names its hero by id and
 * updates record and object separately.
 */
using System.Numerics;

namespace Zererizoz.Client;

// Heroes who fall and get up again.
public partial class InGameController
{
    /// <summary>The player has killed another hero.</summary>
    public readonly Signal OnPlayerKillUser = new();

    // --- Death ---

    public void PlayerDeadProcess(SEBHeroHitEventBody body)
    {
        var hero = FindHero(body.accountHeroId);
        // A hero without an object cannot be felled; for the player's own id the popup is still
        // opened.
        if (hero != null) FellHero(hero, body.killer);
        else if (body.accountHeroId == PlayerId) Ui.DeathPanel.OpenDeadPopup(NameOf(body.killer));
    }

    /// <param name="killerName">where nobody tells of the killer himself any more.</param>
    void FellHero(CPlayerObject hero, PDKiller killer, string killerName = null)
    {
        // A given killerName wins over the killer. Mourn ends the ride of the own hero itself, so
        // the other branch does it only for the rest.
        if (hero.IsOwn) Mourn(hero, killerName ?? NameOf(killer));
        else hero.EndRidePet();
        hero.Fall();
        // No hero may keep hits counted against someone who has fallen. HeroManager can hold null
        // values, hence the check.
        foreach (var striker in HeroManager.Values)
            if (striker != null) striker.ForgetHitsOn(hero.Id);
        // Monsters and a null killer stop here, so a fall restored by LieWhereHeFell neither
        // counts towards a streak nor raises OnPlayerKillUser.
        if (killer is not PDHeroKiller slayer) return;
        CountStreak(slayer, hero);
        if (hero.IsOwn || slayer.accountHeroId != PlayerId) return;
        Log.Info($"OnPlayerKillUser :: {hero.Id}");
        OnPlayerKillUser.Raise();
    }

    /// <summary>He lay here when the link broke or the game was closed, and is offered the same as then.</summary>
    public void LieWhereHeFell()
    {
        var player = FindPlayer();
        // The Dead check keeps a hero who has already fallen from being felled a second time.
        if (player != null && !player.Dead && Hero.Hp <= 0) FellHero(player, killer: null, Ui.DeathPanel.Killer);
    }

    /// <summary>
    /// Gives an empty name for a null killer and for a monster that can no longer be found.
    /// </summary>
    string NameOf(PDKiller killer) => killer switch
    {
        PDHeroKiller hero => hero.name,
        PDMonsterKiller monster when FindMonster(monster.instanceId) != null => FindMonster(monster.instanceId).Record.Name,
        _ => "",
    };

    /// <summary>What the interface and the player's records make of his hero's death.</summary>
    void Mourn(CPlayerObject hero, string killerName)
    {
        Ui.DeathPanel.OpenDeadPopup(killerName);
        (Hero.Hp, Hero.HpBar, Hero.IsRiding) = (0, 0, false);
        Hero.MyAccountHero?.UpdateRiding(false);
        hero.EndRidePet();
        Ui.PetRideButton.UpdateRidePetButton(false);
        // SetHP is given no value, so Hero.Hp must be zero before this call.
        Ui.HeroCorner.SetHP();
    }

    /// <summary>In battles everybody hears of some kills in a row.</summary>
    void CountStreak(PDHeroKiller killer, CPlayerObject fallen)
    {
        const int streakMessage = 39;
        // Praises has three answers: null means the mode keeps no streaks, and then no count is
        // touched; true means this streak is announced.
        if (Config.ModeAt(Whereabouts.ByServer) is not { } mode || mode.Praises(0) == null) return;
        var winner = FindHero(killer.accountHeroId);
        if (winner != null)
        {
            // The count is raised before it is judged: a hero with two kills in a row who kills
            // again asks for Praises(3), and the message shows 3.
            int streak = ++winner.ContinuousKillCount;
            if (mode.Praises(streak) == true && Config.SystemMessageList.Find(streakMessage) is { } message)
                Ui.EventSystemMessage(string.Format(message.Description, ColorUtility.Literal(killer.name), streak));
        }
        // Falling ends a hero's own streak, even when the killer has no object here to count for.
        fallen.ContinuousKillCount = 0;
    }

    /// <summary>The player gives up where his hero has fallen.</summary>
    public virtual void LeaveFallen() => WakeElsewhere();

    /// <summary>The server lets the fallen get up in the town.</summary>
    protected void WakeElsewhere() => Ui.DeathPanel.Run(Ui.DeathPanel.MoveScene);

    // --- Revival: for free, for diamonds, or for a stone ---

    public void SendHeroInstantRevival() => SendGenericCommand(new InstantRevivalCommandBody());
    public void SendDiaInstantRevival() => SendGenericCommand(new DiaInstantRevivalCommandBody());
    public void SendRevivalStoneInstantRevival() => SendGenericCommand(new RevivalStoneInstantRevivalCommandBody());

    public void ReceiveHeroInstantRevival(InstantRevivalResponseBody body)
    {
        var player = FindPlayer();
        if (player == null) return;
        Raise(player, body.hp, body.position, body.rotationY);
        // Zero means no protection time, and then neither call is made.
        if (body.revivalInvincibilityRemainingTime != 0)
        {
            player.Control.SetAutoBeforeDead();
            player.StartRevivalInvincibilityState(body.revivalInvincibilityRemainingTime);
        }
        // Hear comes first, so it runs on every reply. With a limit of 3, a count of 2 becomes 3
        // and then stays; without a VIP level the comparison is false and nothing is counted.
        if (Ui.DayChange.Hear(body.date) && Hero.GetRevivalCount() < Hero.MyVIPLevel?.ResurrectionCount) Hero.AddRevivalCount();
    }

    public void ReceiveDiaInstantRevival(DiaInstantRevivalResponseBody body)
    {
        var player = FindPlayer();
        if (player == null) return;
        Raise(player, body.hp, body.position, body.rotationY);
        // The reply carries the amount spent, not the new balance, so it may be subtracted only
        // once.
        Hero.Dia -= body.usedDia;
    }

    public void ReceiveRevivalStoneInstantRevival(RevivalStoneInstantRevivalResponseBody body)
    {
        var player = FindPlayer();
        if (player == null) return;
        var left = body.changedInventorySlot;
        // A slot number is unique only together with the extra flag, so both are compared.
        var stones = Hero.InventoryList.Find(slot => slot.SlotNo == left.slotNo && slot.IsExtraSlot == left.isExtraSlot);
        // cm_count is what remains, not what was used: 3 sets the slot to 3, and 0 removes it.
        if (left.cm_count < 1) Hero.InventoryList.Remove(stones);
        else if (stones != null) stones.Count = left.cm_count;
        Raise(player, body.hp, body.position, body.rotationY);
    }

    public void ReceiveHeroInstantRevivalEvent(SEBHeroRevivalEventBody body)
    {
        // Record and object are looked up apart, because a hero may have one without the other.
        if (FindHeroData(body.accountHeroId) is { } record)
        {
            record.UpdateHeroHP(body.hp);
            record.HpBar = body.hp;
        }
        WithHero(body.accountHeroId, hero =>
        {
            hero.ReviveHero(body.hp);
            if (body.revivalInvincibilityRemainingTime != 0) hero.StartRevivalInvincibilityState(body.revivalInvincibilityRemainingTime);
        });
        Put(body.accountHeroId, body.position, body.rotationY);
    }

    /// <summary>The player's hero gets up again.</summary>
    protected void Raise(CPlayerObject player, int hp, Vector3 position, float rotationY)
    {
        player.ReviveHero(hp);
        Put(PlayerId, position, rotationY);
    }
}

// --- Messages ---

sealed class HeroInstantRevivalHandler(InGameController scene)
    : ReplyHandler<InstantRevivalResponseBody>(scene.ReceiveHeroInstantRevival, refused: _ => Ui.DeathPanel.OfferRevivalAgain());

sealed class DiaInstantRevivalHandler(InGameController scene)
    : ReplyHandler<DiaInstantRevivalResponseBody>(scene.ReceiveDiaInstantRevival, refused: _ => Ui.DeathPanel.OfferRevivalAgain());

sealed class RevivalStoneInstantRevivalHandler(InGameController scene)
    : ReplyHandler<RevivalStoneInstantRevivalResponseBody>(scene.ReceiveRevivalStoneInstantRevival, refused: code =>
    {
        const int noStone = 103;
        /// <summary>
        /// Only this code gets an explanation; the offer is repeated after any refusal.
        /// </summary>
        if (code == noStone) Ui.Tell("A22_TXT_039");
        Ui.DeathPanel.OfferRevivalAgain();
    });

sealed class InstanteRevivalEventHandler(InGameController scene) : ServerEventHandler<SEBHeroRevivalEventBody>(scene.ReceiveHeroInstantRevivalEvent);
