namespace Zererizoz.LocalRealm;

/// <summary>Players get on their pets, and off.</summary>
sealed class Rides : Feature
{
    const int NoPet = 101, NotNow = 102, InAir = 103;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<RidePetCommandBody, RidePetResponseBody>(GetOn);
        commands.Play<UnRidePetCommandBody, UnRidePetResponseBody>(GetOff);
    }

    /// <summary>The dead fall off. Clients know that without being told.</summary>
    public override void Service()
    {
        foreach (var player in Realm.Players)
            if (player.Hero is { Gait: Gait.Riding, Self.hp: <= 0 } hero) hero.Gait = Gait.OnFoot;
    }

    /// <summary>Whether a pet that can carry him goes with the hero.</summary>
    public static bool HasMount(GameData data, Hero hero) => data.Tables.pets.Any(kind => kind.ridable && kind.petId == hero.Companion?.petId);

    Reply<RidePetResponseBody> GetOn(Player player, RidePetCommandBody command)
    {
        var hero = player.Hero;
        if (!HasMount(Realm.Data, hero)) return NoPet;
        if (hero.Gait >= Gait.Casting) return InAir;
        if (hero.Gait == Gait.Riding || Realm.World.Find(player) is not { IsAlive: true } person) return NotNow;
        person.GoOver(Gait.Riding);
        return new RidePetResponseBody();
    }

    Reply<UnRidePetResponseBody> GetOff(Player player, UnRidePetCommandBody command)
    {
        if (Realm.World.Find(player) is not { Hero.Gait: Gait.Riding } person) return NotNow;
        person.GoOver(Gait.OnFoot);
        return new UnRidePetResponseBody();
    }
}
