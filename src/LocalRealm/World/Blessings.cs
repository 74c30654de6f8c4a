namespace Zererizoz.LocalRealm;

/// <summary>Bonuses that a hero has for a while.</summary>
/// <param name="Until">by the world's time.</param>
/// <param name="Place">he loses them when he leaves it or falls; null if they go with him.</param>
sealed record Boon(Bonus[] Bonuses, double Until = double.PositiveInfinity, Place Place = null)
{
    /// <summary>Gives back to him what he has paid for the rest of it, or for all of it; null if he keeps it anyway.</summary>
    public Action<bool> PayBack { get; init; }
}

/// <summary>The sister's, which a closed game doesn't end.</summary>
[Saved("Blessing")]
sealed class Blessing
{
    public Deadline End { get; set; }
}

/// <summary>Buffs that a hero gets for money.</summary>
sealed class Blessings : Feature
{
    public override void Add(RealtimeCommands commands)
    {
        commands.Play<NpcBuffReceiveCommandBody, NpcBuffreceiveResponseBody>(Bless);
        commands.Play<MoneyBuffUseCommandBody, MoneyBuffUseResponseBody>(BuyBuff);
    }

    public override void Service()
    {
        foreach (var player in Realm.Players)
            if (player.Hero is { Boons.Count: > 0 } hero && Realm.World.Find(player) is { } person && hero.Boons.RemoveAll(boon => IsOver(boon, person)) > 0)
                person.Hp = Math.Min(person.Hp, person.MaxHp);
    }

    bool IsOver(Boon boon, Person person) =>
        Realm.World.Now >= boon.Until || boon.Place != null && (boon.Place != person.Place || !person.IsAlive);

    /// <summary>If he comes back into his run, he has again what he has bought there: see <see cref="Member.Boons"/>.</summary>
    public override void OnLeft(Player player) => player.Hero.Boons.RemoveAll(boon => boon.Place != null);

    /// <summary>His client remembers the blessing by itself.</summary>
    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        if (Realm.SecondsUntil(hero.Of<Blessing>().End) is > 0 and var left) Strengthen(hero, Blessed(left));
    }

    Boon Blessed(double seconds) => new([.. Tables.npcBuffAttrs.Select(row => new Bonus(row.attrId, row.value))], Realm.World.Now + seconds);

    /// <summary>The sister in town blesses whoever gives her gold. A new blessing takes the place of the last.</summary>
    Reply<NpcBuffreceiveResponseBody> Bless(Player player, NpcBuffReceiveCommandBody command)
    {
        var hero = player.Hero;
        int price = Tables.npcBuffMaster.requiredGold, bound = (int)Math.Min(hero.Self.ownGold, price);
        if (hero.ContinentId != Tables.npcBuffMaster.continentId || !hero.PayGold(price)) return Refused;
        hero.Of<Blessing>().End = Realm.In(Tables.npcBuffMaster.duration);
        Strengthen(hero, Blessed(Tables.npcBuffMaster.duration));
        return new NpcBuffreceiveResponseBody
        {
            startTime = Realm.Now, usedOwnGold = bound, usedUnOwnGold = price - bound, appliedBuffs = [.. Tables.npcBuffs.Select(buff => buff.buffId)],
        };
    }

    /// <summary>This buff ends early when the hero leaves the place where he has bought it.</summary>
    Reply<MoneyBuffUseResponseBody> BuyBuff(Player player, MoneyBuffUseCommandBody command)
    {
        const int notNow = 101;
        var (hero, self) = (player.Hero, player.Hero.Self);
        var before = (self.gold, self.ownGold, self.dia);
        var buff = Tables.moneyBuffs.FirstOrDefault(buff => buff.buffId == command.buffId);
        if (buff == null || !(buff.buffId == MoneyBuffNo.ForGold ? hero.PayGold(buff.price) : hero.PayDia(buff.price))) return notNow;
        var bonuses = Tables.moneyBuffAttrs.Where(row => row.buffId == buff.buffId).Select(row => new Bonus(row.attrId, row.value));
        var paid = new MoneyBuffUseResponseBody
        {
            usedGold = (int)(before.gold - self.gold), usedOwnGold = (int)(before.ownGold - self.ownGold), usedDia = before.dia - self.dia,
        };
        double until = Realm.World.Now + buff.duration;
        var person = Realm.World.Find(player);
        Boon boon = new([.. bonuses], until, person?.Place)
        {
            PayBack = ofAll => PayBack(hero, paid, part: ofAll ? 1 : Math.Max(until - Realm.World.Now, 0) / buff.duration),
        };
        Strengthen(hero, boon);
        person?.Member?.Bought.Add(boon);
        return paid;
    }

    /// <summary>What he has back is no longer paid: if the fight is called off later, only the rest is due to him.</summary>
    static void PayBack(Hero hero, MoneyBuffUseResponseBody paid, double part)
    {
        var (gold, ownGold, dia) = ((int)(paid.usedGold * part), (int)(paid.usedOwnGold * part), (int)(paid.usedDia * part));
        (paid.usedGold, paid.usedOwnGold, paid.usedDia) = (paid.usedGold - gold, paid.usedOwnGold - ownGold, paid.usedDia - dia);
        hero.Earn(Currency.Gold, gold, isBound: false);
        hero.Earn(Currency.Gold, ownGold);
        hero.Earn(Currency.Dia, dia, isBound: false);
    }

    static void Strengthen(Hero hero, Boon boon)
    {
        hero.Boons.RemoveAll(other => other.Place == null == (boon.Place == null));
        hero.Boons.Add(boon);
    }
}
