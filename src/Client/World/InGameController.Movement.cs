/*
 * Keeps the places of heroes and monsters in step with the server, and decides who is near enough
 * to the player to be shown. A new position goes to the record and, if there is one, to the object
 * in the scene. The sight checks build no objects; they queue ids in CreateHeroList and
 * CreateMonsterList and take away what is too far. Requests for a monster's jump are matched with
 * their replies by order alone, through SetTeleportMonsterInstanceId. The handlers at the end
 * carry server messages into the Receive methods.
 */
using System.Numerics;

namespace Zererizoz.Client;

// Steps of heroes and monsters, and who comes into sight by them.
public partial class InGameController
{
    // --- The player's own hero ---

    public void SendHeroMoveStartEventBody(int nAccountHeroId) => SendGenericEvent(new CEBHeroMoveStartEventBody { accountHeroId = nAccountHeroId });
    public void SendHeroMoveEndEventBody(int nAccountHeroId) => SendGenericEvent(new CEBHeroMoveEndEventBody { accountHeroId = nAccountHeroId });

    /// <param name="bSend">false when the server knows already.</param>
    public void SendPlayerMovement(int nAccountHeroId, Vector3 position, float rotationy, bool bSend)
    {
        if (bSend) SendGenericEvent(new CEBHeroMoveEventBody { accountHeroId = nAccountHeroId, position = position, rotationY = rotationy });
        // The event above goes out for such a hero too, but what follows would write his place
        // into the player's own record.
        if (FindHero(nAccountHeroId) is CPvpUserObject) return; // his steps aren't the player's
        var player = FindPlayer();
        if (player != null) (player.m_accountHero.Position, player.m_accountHero.RotationY) = (position, rotationy);
        FindHeroData(PlayerId)?.UpdatePosition(position);
        if (!IsInField) return;
        if (player != null)
            foreach (var (id, hero) in HeroDataManager)
                if (id != PlayerId) KeepInSight(id, player.Position.SquaredAcross(hero.Position));
        // Runs even without a player object, since it needs only the new position; the heroes
        // above are measured from player.Position.
        KeepMonstersInSight(position);
    }

    /// <summary>Who comes near is queued for an object, and who goes away loses it. In the gap between all stays as it is.</summary>
    void KeepInSight(int id, float distance)
    {
        // The distance is squared, so both limits must be squares as well: a sight of 30 would be
        // held as 900.
        if (distance > LeavesSight)
        {
            HideHero(id);
            CreateHeroList.Remove(id);
        }
        else if (distance < EntersSight && !HeroManager.ContainsKey(id) && !DicAccountAsyn.Contains(id) && !CreateHeroList.Contains(id))
            CreateHeroList.Add(id);
    }

    void KeepMonstersInSight(Vector3 position)
    {
        foreach (var (id, monster) in MonsterDataManager)
        {
            float distance = Vector3.DistanceSquared(position, monster.Position);
            if (distance > LeavesSight) CreateMonsterList.Remove(id);
            else if (distance < EntersSight && !MonsterManager.ContainsKey(id) && !CreateMonsterList.Contains(id)) CreateMonsterList.Add(id);
        }
        // A shown monster goes as soon as it is beyond EntersSight, while a queued id stays until
        // LeavesSight. At exactly EntersSight nothing is queued or removed, as both comparisons
        // are strict.
        foreach (var (id, monster) in MonsterManager)
            if (monster == null || Vector3.DistanceSquared(position, monster.Position) > EntersSight) RemoveMonsterInScene(id);
    }

    // --- Others ---

    public virtual void ReceiveMoveHeroEvent(int characterAccountId, Vector3 position)
    {
        var player = FindPlayer();
        // In the field the sight check needs player.Position, so without a player the whole step
        // is dropped, record included. Elsewhere the position is still kept.
        if (IsInField && player == null) return;
        var shown = FindHero(characterAccountId);
        if (shown != null) shown.UpdatePosition(position);
        var record = FindHeroData(characterAccountId);
        record?.UpdatePosition(position);
        if (IsInField && (shown != null || record != null)) KeepInSight(characterAccountId, player.Position.SquaredAcross(position));
    }

    /// <summary>
    /// Sight isn't judged here: a monster that walks near is queued at the next SendPlayerMovement.
    /// </summary>
    public void ReceiveMoveMonsterEvent(long lnMonsterInstanceId, Vector3 position, float rotationY)
    {
        var shown = FindMonster(lnMonsterInstanceId);
        if (shown != null) shown.UpdatePosition(position);
        FindMonsterData(lnMonsterInstanceId)?.UpdatePosition(position);
    }

    // --- Monsters that this client moves ---

    public void SendMonsterMovementEvent(long lnMonsterInstanceId, Vector3 position, float rotationY)
    {
        SendGenericEvent(new CEBMonsterMoveEventBody { monsterInstanceId = lnMonsterInstanceId, position = position, rotationY = rotationY });
        UpdateMonsterPosition(position, rotationY, lnMonsterInstanceId);
    }

    public void UpdateMonsterPosition(Vector3 position, float fRotationY, long lnInstanceId)
    {
        _view.UpdateMonsterPosition(position, lnInstanceId);
        if (FindMonsterData(lnInstanceId) is { } monster) (monster.Position, monster.RotationY) = (position, fRotationY);
    }

    /// <summary>Monsters whose jump home the server hasn't answered yet. Its replies don't name them, but keep the order.</summary>
    public readonly Queue<long> SetTeleportMonsterInstanceId = new();

    public void SendMonsterTeleport(long instanceId, Vector3 position, float rotationY)
    {
        // Queued before the command is sent, so that the reply finds it. CMonsterObject looks here
        // too, and doesn't ask again while its id waits.
        SetTeleportMonsterInstanceId.Enqueue(instanceId);
        SendGenericCommand(new MonsterTeleportCommandBody { instanceId = instanceId, position = position, rotationY = rotationY });
    }

    public void ReceiveMonsterTeleport(bool isAccepted)
    {
        // The id is taken out before the answer is looked at, because a refusal uses up its turn
        // as well. With 7 and 9 waiting, a refusal drops 7 and the next acceptance moves 9; if 7
        // stayed, the wrong monster would jump.
        if (!SetTeleportMonsterInstanceId.TryDequeue(out long id) || !isAccepted) return;
        var monster = FindMonster(id);
        if (monster != null) monster.SetMonsterTeleport();
    }

    public void ReceiveMonsterTeleportEvent(SEBMonsterTeleportEventBody body)
    {
        var monster = FindMonster(body.monsterInstanceId);
        if (monster != null) monster.SetPositionByForce(body.position, body.rotationY);
    }

    // --- Blows that push ---

    /// <summary>Slides somebody to a place, fast at first.</summary>
    public IEnumerator<Wait> Knockback(CObject obj, Vector3 dest)
    {
        const float perSecond = 4, standsStill = 0.025f;
        var place = obj.Position;
        float moved = float.MaxValue;
        while (obj != null && moved > standsStill)
        {
            var before = obj.Position;
            // Each frame covers a share of the way that is left: at 0.02 seconds a frame that is
            // 0.08 of it, so the steps shrink. The cap of 1 keeps a frame longer than 0.25 seconds
            // from overshooting.
            place = Vector3.Lerp(place, dest, MathF.Min(Clock.FrameLength * perSecond, 1));
            obj.SetPositionByForce(place, -1);
            yield return Wait.Frame;
            // The object may have gone during the wait. Otherwise the way it really moved counts,
            // so one that is held in place ends the loop too.
            if (obj != null) moved = Vector3.Distance(before, obj.Position);
        }
        var player = FindPlayer();
        if (player != null && player.m_playerControl != null) player.m_playerControl.Attack = player.m_playerControl.m_bAttackButton = false;
    }
}

// --- Messages ---

sealed class MovementEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroMoveEventBody>(body => scene.ReceiveMoveHeroEvent(body.accountHeroId, body.position));

sealed class MonsterMovementHandler(InGameController scene)
    : ServerEventHandler<SEBMonsterMoveEventBody>(body => scene.ReceiveMoveMonsterEvent(body.monsterInstanceId, body.position, body.rotationY));

/// <summary>
/// Both outcomes reach the same method, so that a refusal also takes its id off the queue.
/// </summary>
sealed class MonsterTeleportHandler(InGameController scene)
    : ReplyHandler<MonsterTeleportResponseBody>(() => scene.ReceiveMonsterTeleport(true), refused: _ => scene.ReceiveMonsterTeleport(false));

sealed class MonsterTeleportEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterTeleportEventBody>(scene.ReceiveMonsterTeleportEvent);
