using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>The sister in town blesses whoever gives her gold. How long it lasts, the client keeps track of.</summary>
sealed class Blessings : Feature
{
    const int Refused = 1;

    public override void Add(RealtimeCommands commands) => commands.Play<NpcBuffReceiveCommandBody, NpcBuffreceiveResponseBody>(Bless);

    Reply<NpcBuffreceiveResponseBody> Bless(Player player, NpcBuffReceiveCommandBody command)
    {
        var (hero, tables) = (player.Hero, Realm.Data.Tables);
        int price = tables.npcBuffMaster.requiredGold, bound = (int)Math.Min(hero.Self.ownGold, price);
        if (hero.ContinentId != tables.npcBuffMaster.continentId || !hero.PayGold(price)) return Refused;
        return new NpcBuffreceiveResponseBody
        {
            startTime = Realm.Now, usedOwnGold = bound, usedUnOwnGold = price - bound, appliedBuffs = [.. tables.npcBuffs.Select(buff => buff.buffId)],
        };
    }
}
