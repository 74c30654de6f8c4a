using System.Numerics;

namespace Zererizoz.Client;

// Steps of heroes and monsters, and who comes into sight by them.
public partial class InGameController
{
    // --- The player's own hero ---

    public void SendHeroMoveStartEventBody(int accountHeroId) => SendGenericEvent(new CEBHeroMoveStartEventBody { accountHeroId = accountHeroId });
    public void SendHeroMoveEndEventBody(int accountHeroId) => SendGenericEvent(new CEBHeroMoveEndEventBody { accountHeroId = accountHeroId });

    /// <summary>The player's hero has come to another place, whichever way.</summary>
    /// <param name="tellsServer">false when the server knows already.</param>
    public void SendPlayerMovement(int accountHeroId, Vector3 position, float rotationy, bool tellsServer)
    {
        if (tellsServer) SendGenericEvent(new CEBHeroMoveEventBody { accountHeroId = accountHeroId, position = position, rotationY = rotationy });
        if (FindHero(accountHeroId) is CPvpUserObject) return; // his steps aren't the player's
        FindHeroData(PlayerId)?.UpdatePosition(position, rotationy);
        LookAround();
    }

    /// <summary>A hero, the player's own or another, is somewhere else at once: he has jumped, fallen from the air, or got up there.</summary>
    /// <param name="rotationY">-1 keeps his heading.</param>
    void Put(int id, Vector3 position, float rotationY)
    {
        var record = FindHeroData(id);
        record?.UpdatePosition(position, rotationY == -1 ? record.RotationY : rotationY);
        WithHero(id, hero =>
        {
            hero.SetPositionByForce(IsField ? AdjustDestinationPoint(position, hero.Record.IsFlying) : position, rotationY);
            hero.UpdatePetPosition();
        });
        if (id == PlayerId) LookAround();
        else if (record != null) KeepInSight(record);
    }

    // --- Who is seen. In the field, only those near the player have objects; elsewhere, all have. ---

    /// <summary>Squared. Heroes who are shown stay until they are a hair's breadth farther away.</summary>
    const float EntersSight = 1600, LeavesSight = 1605;

    /// <returns>squared; null before the player's hero has come.</returns>
    float? DistanceTo(AccountHero hero) => FindPlayer() is var player && player != null ? player.Position.SquaredAcross(hero.Position) : null;

    /// <inheritdoc cref="DistanceTo(AccountHero)"/>
    float? DistanceTo(Mob monster) => FindPlayer() is var player && player != null ? Vector3.DistanceSquared(player.Position, monster.Position) : null;

    /// <summary>Follows every change of the hero's place: his steps, jumps, landings, falls and revivals.</summary>
    void LookAround()
    {
        if (!IsInField) return;
        foreach (var hero in HeroDataManager.Values) KeepInSight(hero);
        foreach (var monster in MonsterDataManager.Values) KeepInSight(monster);
    }

    /// <summary>Who comes near is queued for an object, and who goes away loses it.</summary>
    void KeepInSight(AccountHero hero)
    {
        int id = hero.AccountHeroId;
        if (!IsInField || id == PlayerId || DistanceTo(hero) is not { } distance) return;
        if (distance > LeavesSight)
        {
            HideHero(id);
            CreateHeroList.Remove(id);
        }
        else if (distance < EntersSight && !HeroManager.ContainsKey(id) && !DicAccountAsyn.Contains(id) && !CreateHeroList.Contains(id))
            CreateHeroList.Add(id);
    }

    /// <inheritdoc cref="KeepInSight(AccountHero)"/>
    void KeepInSight(Mob monster)
    {
        long id = monster.InstanceId;
        if (!IsInField || DistanceTo(monster) is not { } distance) return;
        if (distance > EntersSight)
        {
            RemoveMonsterInScene(id);
            CreateMonsterList.Remove(id);
        }
        else if (monster.Hp > 0 && !MonsterManager.ContainsKey(id) && !CreateMonsterList.Contains(id)) CreateMonsterList.Add(id);
    }

    // --- Others ---

    public virtual void ReceiveMoveHeroEvent(int characterAccountId, Vector3 position, float rotationY)
    {
        var shown = FindHero(characterAccountId);
        if (shown != null) shown.UpdatePosition(position);
        if (FindHeroData(characterAccountId) is not { } record) return;
        record.UpdatePosition(position, rotationY);
        KeepInSight(record);
    }

    public void ReceiveMoveMonsterEvent(long monsterInstanceId, Vector3 position, float rotationY)
    {
        var shown = FindMonster(monsterInstanceId);
        if (shown != null) shown.UpdatePosition(position);
        NoteMonsterPlace(monsterInstanceId, position, rotationY);
    }

    void NoteMonsterPlace(long id, Vector3 position, float rotationY)
    {
        if (FindMonsterData(id) is not { } monster) return;
        monster.UpdatePosition(position, rotationY);
        KeepInSight(monster);
    }

    // --- Monsters that this client moves ---

    public void SendMonsterMovementEvent(long monsterInstanceId, Vector3 position, float rotationY)
    {
        SendGenericEvent(new CEBMonsterMoveEventBody { monsterInstanceId = monsterInstanceId, position = position, rotationY = rotationY });
        UpdateMonsterPosition(position, rotationY, monsterInstanceId);
    }

    public void UpdateMonsterPosition(Vector3 position, float rotationY, long instanceId)
    {
        _view.UpdateMonsterPosition(position, instanceId);
        NoteMonsterPlace(instanceId, position, rotationY);
    }

    /// <summary>Monsters whose jump home the server hasn't answered yet. Its replies don't name them, but keep the order.</summary>
    public readonly Queue<long> SetTeleportMonsterInstanceId = new();

    public void SendMonsterTeleport(long instanceId, Vector3 position, float rotationY)
    {
        SetTeleportMonsterInstanceId.Enqueue(instanceId);
        SendGenericCommand(new MonsterTeleportCommandBody { instanceId = instanceId, position = position, rotationY = rotationY });
    }

    public void ReceiveMonsterTeleport(bool isAccepted)
    {
        if (!SetTeleportMonsterInstanceId.TryDequeue(out long id) || !isAccepted) return;
        var monster = FindMonster(id);
        if (monster != null) monster.SetMonsterTeleport();
    }

    public void ReceiveMonsterTeleportEvent(SEBMonsterTeleportEventBody body)
    {
        var monster = FindMonster(body.monsterInstanceId);
        if (monster != null) monster.SetPositionByForce(body.position, body.rotationY);
        NoteMonsterPlace(body.monsterInstanceId, body.position, body.rotationY);
    }

    // --- Blows that push ---

    /// <summary>Slides somebody to a place, fast at first, unless he is taken elsewhere meanwhile.</summary>
    public IEnumerator<Wait> Knockback(CObject pushed, Vector3 goal)
    {
        const float perSecond = 4, standsStill = 0.025f, leap = 1;
        var place = pushed.Position;
        float moved = float.MaxValue;
        while (moved > standsStill)
        {
            var before = pushed.Position;
            place = Vector3.Lerp(place, goal, MathF.Min(Clock.FrameLength * perSecond, 1));
            pushed.SetPositionByForce(place, -1);
            yield return Wait.Frame;
            if (pushed == null || pushed.Position.SquaredAcross(place) > leap * leap) break;
            moved = Vector3.Distance(before, pushed.Position);
        }
        var player = FindPlayer();
        if (player == null || player.Control == null) yield break;
        player.Control.Attack = player.Control.ActsByHand = false;
        if (pushed == player) SendPlayerMovement(PlayerId, player.Position, player.Object.Angles.Y, tellsServer: true); // he may have reported steps on the way
    }
}

// --- Messages ---

sealed class MovementEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroMoveEventBody>(body => scene.ReceiveMoveHeroEvent(body.accountHeroId, body.position, body.rotationY));

sealed class MonsterMovementHandler(InGameController scene)
    : ServerEventHandler<SEBMonsterMoveEventBody>(body => scene.ReceiveMoveMonsterEvent(body.monsterInstanceId, body.position, body.rotationY));

sealed class MonsterTeleportHandler(InGameController scene)
    : ReplyHandler<MonsterTeleportResponseBody>(() => scene.ReceiveMonsterTeleport(true), refused: _ => scene.ReceiveMonsterTeleport(false));

sealed class MonsterTeleportEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterTeleportEventBody>(scene.ReceiveMonsterTeleportEvent);
