namespace Zererizoz.LocalRealm;

/// <summary>Buffs that a hero gets for money.</summary>
sealed class Blessings : Feature
{
    public override void Add(RealtimeCommands commands)
    {
        commands.Play<NpcBuffReceiveCommandBody, NpcBuffreceiveResponseBody>(Bless);
        commands.Play<MoneyBuffUseCommandBody, MoneyBuffUseResponseBody>(BuyBuff);
    }

    /// <summary>The sister in town blesses whoever gives her gold. The client keeps track of how long it lasts.</summary>
    Reply<NpcBuffreceiveResponseBody> Bless(Player player, NpcBuffReceiveCommandBody command)
    {
        var hero = player.Hero;
        int price = Tables.npcBuffMaster.requiredGold, bound = (int)Math.Min(hero.Self.ownGold, price);
        if (hero.ContinentId != Tables.npcBuffMaster.continentId || !hero.PayGold(price)) return Refused;
        return new NpcBuffreceiveResponseBody
        {
            startTime = Realm.Now, usedOwnGold = bound, usedUnOwnGold = price - bound, appliedBuffs = [.. Tables.npcBuffs.Select(buff => buff.buffId)],
        };
    }

    /// <summary>This buff ends early when the hero leaves the place where he has bought it.</summary>
    Reply<MoneyBuffUseResponseBody> BuyBuff(Player player, MoneyBuffUseCommandBody command)
    {
        const int notNow = 101, forGold = 1;
        var (hero, self) = (player.Hero, player.Hero.Self);
        var before = (self.gold, self.ownGold, self.dia);
        var buff = Tables.moneyBuffs.FirstOrDefault(buff => buff.buffId == command.buffId);
        if (buff == null || !(buff.buffId == forGold ? hero.PayGold(buff.price) : hero.PayDia(buff.price))) return notNow;
        double part = Tables.moneyBuffAttrs.First(row => (row.buffId, row.attrId) == (buff.buffId, AttributeId.PhysicalOffenseAmp)).value
            / HeroValues.Amplifier;
        if (Realm.World.Find(player) is { } person) person.Boost = (part, person.Place, Realm.World.Now + buff.duration);
        return new MoneyBuffUseResponseBody
        {
            usedGold = (int)(before.gold - self.gold), usedOwnGold = (int)(before.ownGold - self.ownGold), usedDia = before.dia - self.dia,
        };
    }
}
