using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>The mine. Each player has it to himself, with a mineral in every crater; a mineral's number is its crater's.</summary>
sealed class Mine : Feature
{
    const int NotThere = 101, TooEarly = 102;

    sealed class Visit(IEnumerable<long> minerals)
    {
        public readonly HashSet<long> Minerals = [.. minerals];
        public (long Mineral, double Ends) Work;
    }

    readonly Dictionary<Player, Visit> visits = [];

    WPDGameDatas Tables => Realm.Data.Tables;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<RedevevMineEnterCommandBody, RedevevMineEnterResponseBody>(Enter);
        commands.Play<RedevevMineExitCommandBody, RedevevMineExitResponseBody>(Exit);
        commands.Play<RedevevMineMiningStartCommandBody, RedevevMineMiningStartResponseBody>(Begin);
        commands.Play<RedevevMineMiningCompleteCommandBody, RedevevMineMiningCompleteResponseBody>(End);
    }

    public override void OnLeft(Player player) => visits.Remove(player);

    Reply<RedevevMineEnterResponseBody> Enter(Player player, RedevevMineEnterCommandBody command)
    {
        var (mine, craters) = (Tables.redevevMine, Tables.redevevMineMineralArranges);
        if (player.Hero.Of<StoryProgress>().QuestId <= mine.requiredMainQuestId) return TooEarly;
        if (Realm.World.Find(player) is { } person) person.Place?.Leave(person);
        visits[player] = new(craters.Select(crater => (long)crater.arrangeId));
        var self = HeroForms.Own(Realm.Data, player.Hero);
        self.position = new((float)mine.startXPosition, (float)mine.startYPosition, (float)mine.startZPosition);
        return new RedevevMineEnterResponseBody
        {
            mineId = craters[0].mineId, myAccountHero = self, accountHeroes = [],
            mineralInsts = [.. craters.Select(crater => new PDRedevevMineMineralInstance { instanceId = crater.arrangeId, arrangeId = crater.arrangeId })],
        };
    }

    Reply<RedevevMineExitResponseBody> Exit(Player player, RedevevMineExitCommandBody command) =>
        visits.Remove(player) ? new RedevevMineExitResponseBody { hp = player.Hero.Self.hp, continentId = player.Hero.ContinentId } : NotThere;

    WPDRedevevMineMineral KindOf(long mineral)
    {
        int kind = Tables.redevevMineMineralArranges.First(crater => crater.arrangeId == mineral).mineralId;
        return Tables.redevevMineMinerals.First(row => row.mineralId == kind);
    }

    Reply<RedevevMineMiningStartResponseBody> Begin(Player player, RedevevMineMiningStartCommandBody command)
    {
        long mineral = command.mineralInstanceId;
        if (!visits.TryGetValue(player, out var visit) || !visit.Minerals.Contains(mineral)) return NotThere;
        visit.Work = (mineral, Realm.World.Now + KindOf(mineral).miningDuration);
        return new RedevevMineMiningStartResponseBody();
    }

    Reply<RedevevMineMiningCompleteResponseBody> End(Player player, RedevevMineMiningCompleteCommandBody command)
    {
        long mineral = command.mineralInstanceId;
        if (!visits.TryGetValue(player, out var visit) || visit.Work.Mineral != mineral) return NotThere;
        if (Realm.World.Now < visit.Work.Ends) return TooEarly;
        if (!visit.Minerals.Remove(mineral)) return NotThere;
        var (self, kind) = (player.Hero.Self, KindOf(mineral));
        new Deal(player.Hero).Give(Currency.Gold, kind.ownGold).Give(Currency.MagicPowder, kind.magicPowder).Give(Currency.Dia, kind.ownDia).Close();
        return new RedevevMineMiningCompleteResponseBody
        {
            date = Realm.Now.Date, minedOwnGold = kind.ownGold, minedMagicPowder = kind.magicPowder, minedOwnDia = kind.ownDia,
            hp = self.hp, level = self.level, exp = self.exp,
        };
    }
}
