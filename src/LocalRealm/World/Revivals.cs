namespace Zererizoz.LocalRealm;

/// <summary>Heroes who get up where they fell: a few times a day for free, then for a stone or for diamonds.</summary>
sealed class Revivals : Feature
{
    const int NotDead = 101, CannotPay = 102, NoStone = 103;
    const string Free = "FreeRevivals";

    /// <summary>For so many seconds after getting up, a hero can't be hurt.</summary>
    public const float Invincible = 5;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<InstantRevivalCommandBody, InstantRevivalResponseBody>(ForFree);
        commands.Play<DiaInstantRevivalCommandBody, DiaInstantRevivalResponseBody>(ForDiamonds);
        commands.Play<RevivalStoneInstantRevivalCommandBody, RevivalStoneInstantRevivalResponseBody>(ForAStone);
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.revivalCount = Realm.Today(player.Hero)[Free];

    Reply<InstantRevivalResponseBody> ForFree(Player player, InstantRevivalCommandBody command)
    {
        if (Fallen(player) is not { Hero: var hero } person) return NotDead;
        bool isFreeToday = Realm.Today(hero).TryAdd(Free, Realm.VipOf(hero).resurrectionCount);
        if (!isFreeToday && person.Member?.Run.HasFreeRevivals != true) return CannotPay;
        return new InstantRevivalResponseBody
        {
            date = Today, hp = person.Rise(), position = person.Position, rotationY = person.RotationY,
            revivalInvincibilityRemainingTime = Invincible,
        };
    }

    Reply<DiaInstantRevivalResponseBody> ForDiamonds(Player player, DiaInstantRevivalCommandBody command)
    {
        if (Fallen(player) is not { Hero: var hero } person) return NotDead;
        int price = Rules.resurrectionUnOwnDia;
        if (!hero.PayDia(price)) return CannotPay;
        return new DiaInstantRevivalResponseBody
        {
            usedDia = price, hp = person.Rise(), position = person.Position, rotationY = person.RotationY,
            revivalInvincibilityRemainingTime = Invincible,
        };
    }

    Reply<RevivalStoneInstantRevivalResponseBody> ForAStone(Player player, RevivalStoneInstantRevivalCommandBody command)
    {
        if (Fallen(player) is not { Hero: var hero } person) return NotDead;
        var bag = new Bag(hero);
        if (!bag.Take(Items.RevivalStone, 1)) return NoStone;
        return new RevivalStoneInstantRevivalResponseBody
        {
            changedInventorySlot = bag.Changes[0], hp = person.Rise(), position = person.Position, rotationY = person.RotationY,
            revivalInvincibilityRemainingTime = Invincible,
        };
    }

    Person Fallen(Player player) =>
        Realm.World.Find(player) is { Place: not null, IsAlive: false } person && person.Member?.Run.MayRise(person.Member) != false ? person : null;
}
