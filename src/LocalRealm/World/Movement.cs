namespace Zererizoz.LocalRealm;

/// <summary>What players report of their heroes' steps, and jumps within a place.</summary>
sealed class Movement : Feature
{
    /// <summary>Metres. A client that has loaded the scene may report its hero a little beside where he was put.</summary>
    const float FirstStep = 0.5f;

    public override void Add(RealtimeCommands commands)
    {
        commands.Hear<CEBHeroMoveEventBody>(Move);
        commands.Play<TeleportSameCommandBody, TeleportSameResponseBody>(Teleport);
    }

    void Move(Player player, CEBHeroMoveEventBody step)
    {
        if (Realm.World.Find(player, step.accountHeroId) is not { Place: { } place } person || !place.Contains(step.position, step.rotationY)) return;
        if (place.Run is PartyRun run && !run.IsInside(person.Member, step.position)) return;
        place.Move(person, step.position, step.rotationY, person.Mover);
        if (person.ArrivedAt is { } arrival && !person.IsWithin(arrival, FirstStep)) person.ArrivedAt = null;
        if (place.Run != null) return;
        var change = place.Update(person);
        if (change.IsEmpty) return;
        player.Send(new SEBInterestTargetChangeEventBody
        {
            addedAccountHeroes = change.Heroes, addedMonsters = change.Monsters, addedDropObjects = change.Drops,
            removedAccountHeroes = change.GoneHeroes, removedMonsters = change.GoneMonsters, removedDropObjects = change.GoneDrops,
        });
    }

    Reply<TeleportSameResponseBody> Teleport(Player player, TeleportSameCommandBody command)
    {
        if (Realm.World.Find(player) is not { Place: { } place, IsAlive: true } person || !place.Contains(command.position, command.rotationY)) return Refused;
        place.Jump(person, command.position, command.rotationY);
        person.ArrivedAt = null;
        var change = place.Update(person);
        return new TeleportSameResponseBody
        {
            addedAccountHeroes = change.Heroes, addedMonsters = change.Monsters, addedDropObjects = change.Drops,
            removedAccountHeroes = change.GoneHeroes, removedMonsters = change.GoneMonsters, removedDropObjects = change.GoneDrops,
        };
    }
}
