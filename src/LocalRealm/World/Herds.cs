namespace Zererizoz.LocalRealm;

/// <summary>The monsters of the regions. Each kind stands about its home.</summary>
sealed class Herds : Feature
{
    const int Heads = 9;
    const float Spread = 16;

    /// <summary>Kinds, and which of their heads would stand in a rock: these keep nearer to the herd's middle.</summary>
    static readonly HashSet<(int Kind, int Head)> hemmedIn = [(104, 5), (502, 3), (701, 8), (704, 7), (901, 5)];

    /// <summary>The fallen are followed by others, after a while.</summary>
    const double ComesBackAfter = 25;

    readonly Queue<(double At, Place Place, WPDMonster Row, PDVector3 Position)> successors = new();
    readonly Dictionary<int, Creature> leaders = [];

    public override void Service()
    {
        while (successors.TryPeek(out var next) && next.At <= Realm.World.Now)
        {
            successors.Dequeue();
            next.Place.Enter(Make(next.Row, next.Position));
        }
        foreach (var player in Realm.Players)
            if (player.Hero is { } hero && MainQuests.OpenObjective(hero) is { } goal && Monsters.IsLeader(goal.MonsterId)) CallOut(goal);
    }

    /// <summary>A leader shows himself only when somebody has come so far in the story.</summary>
    void CallOut(Objective goal)
    {
        if (leaders.GetValueOrDefault(goal.MonsterId) is { Place: not null }) return;
        var row = Realm.Data.Monster(goal.MonsterId);
        Realm.World.Continents[goal.Continent].Enter(leaders[goal.MonsterId] = Make(row, goal.Position));
    }

    public override void Open()
    {
        Realm.World.Slain += (creature, by) =>
        {
            if (creature.Record is not PDContinentMonsterInstance || !creature.HasLoot || Monsters.IsLeader(creature.Record.monsterId)) return;
            successors.Enqueue((Realm.World.Now + ComesBackAfter, by.Place, creature.Kind, creature.Record.spawnedPosition));
        };
        foreach (var place in Realm.World.Continents)
            foreach (int kind in Monsters.Kinds(place.ContinentId))
            {
                var row = Realm.Data.Monster(Monsters.KindOf(place.ContinentId, kind));
                foreach (var spot in SpotsOf(place.ContinentId, kind)) place.Enter(Make(row, spot));
            }
    }

    /// <summary>Where the monsters of a herd stand: spread like seeds in a sunflower, nowhere two in one place, nowhere a row.</summary>
    internal static IEnumerable<PDVector3> SpotsOf(int continentId, int kind)
    {
        const float goldenAngle = 2.4f, nearer = 0.5f;
        var home = Monsters.HomeOf(continentId, kind);
        for (int head = 0; head < Heads; head++)
        {
            float away = Spread * MathF.Sqrt((head + 0.5f) / Heads), turn = head * goldenAngle;
            if (hemmedIn.Contains((Monsters.KindOf(continentId, kind), head))) away *= nearer;
            yield return new(home.x + away * MathF.Sin(turn), home.y, home.z + away * MathF.Cos(turn));
        }
    }

    Creature Make(WPDMonster row, PDVector3 position) => Realm.World.NewCreature<PDContinentMonsterInstance>(row, position);
}
