using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>Heroes who get up where they fell: a few times a day for free, then for a stone or for diamonds.</summary>
sealed class Revivals : Feature
{
    const int NotDead = 101, CannotPay = 102, NoStone = 103;
    const string Free = "FreeRevivals";

    /// <summary>For so many seconds nothing hurts who has got up.</summary>
    const float Invincible = 5;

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
        int allowed = Realm.Data.Tables.vipLevels.FirstOrDefault(row => row.vipLevel == hero.Self.vipLevel)?.resurrectionCount ?? 0;
        if (!Realm.Today(hero).TryAdd(Free, allowed)) return CannotPay;
        return new InstantRevivalResponseBody
        {
            date = Realm.Now.Date, hp = Raise(person), position = hero.Position, rotationY = hero.RotationY, revivalInvincibilityRemainingTime = Invincible,
        };
    }

    Reply<DiaInstantRevivalResponseBody> ForDiamonds(Player player, DiaInstantRevivalCommandBody command)
    {
        if (Fallen(player) is not { Hero: var hero } person) return NotDead;
        int price = Realm.Data.Tables.gameConfig.resurrectionUnOwnDia;
        if (!hero.PayDia(price)) return CannotPay;
        return new DiaInstantRevivalResponseBody
        {
            usedDia = price, hp = Raise(person), position = hero.Position, rotationY = hero.RotationY, revivalInvincibilityRemainingTime = Invincible,
        };
    }

    Reply<RevivalStoneInstantRevivalResponseBody> ForAStone(Player player, RevivalStoneInstantRevivalCommandBody command)
    {
        if (Fallen(player) is not { Hero: var hero } person) return NotDead;
        var bag = new Bag(hero);
        if (!bag.Take(Items.RevivalStone, 1)) return NoStone;
        return new RevivalStoneInstantRevivalResponseBody
        {
            changedInventorySlot = bag.Changes[0], hp = Raise(person), position = hero.Position, rotationY = hero.RotationY,
            revivalInvincibilityRemainingTime = Invincible,
        };
    }

    Person Fallen(Player player) => Realm.World.Find(player) is { Place: not null, IsAlive: false } person ? person : null;

    /// <returns>the hero's HP.</returns>
    int Raise(Person person)
    {
        var hero = person.Hero;
        hero.Self.hp = HeroValues.MaxHp(Realm.Data, hero);
        person.SafeUntil = Realm.World.Now + Invincible;
        person.Place.Announce(person, new SEBHeroRevivalEventBody
        {
            accountHeroId = hero.Id, hp = hero.Self.hp, position = hero.Position, rotationY = hero.RotationY, revivalInvincibilityRemainingTime = Invincible,
        }, knows: person);
        return hero.Self.hp;
    }
}
