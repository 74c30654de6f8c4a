namespace Zererizoz.LocalRealm;

/// <summary>
/// The steps made by rule that lie between a chapter's written ones. They have no talk, so the hero goes from one to the next by himself:
/// two hunts, then something to gather. None repeats what he has just done, or is about to do.
/// </summary>
/// <param name="hunts">what the host says after each hunt, in turn.</param>
/// <param name="finds">what the host says when something has been gathered.</param>
sealed class Chores(int land, Who host, int itemId, Words[] hunts, Words[] finds)
{
    const int Prey = 5, Finds = 3, GathersEvery = 3;

    /// <summary>Monsters of so many hundredths of a hero's level are a match for him.</summary>
    const int Match = 115;

    int made, hunted, found, lastKind;

    /// <param name="level">with which the hero comes to the first step. The chores share out the levels up to each written one.</param>
    public Step[] Between(int level, Step[] written)
    {
        List<Step> steps = [];
        foreach (var step in written)
        {
            for (int i = 1; i <= step.ChoresBefore; i++)
            {
                Objective[] beside = [.. steps.TakeLast(1).Append(step).Select(neighbour => neighbour.Objective)];
                steps.Add(Next(level + (step.Level - level) * i / (step.ChoresBefore + 1), beside));
            }
            steps.Add(step);
            level = step.Level;
        }
        return [.. steps];
    }

    /// <param name="beside">what the hero has just done, and what is written next.</param>
    Step Next(int level, Objective[] beside)
    {
        int[] matches = [.. Monsters.Kinds(land).Where(kind => kind == 1 || Monsters.LevelOf(Monsters.KindOf(land, kind)) <= level * Match / 100)];
        lastKind = matches.OrderBy(kind => beside.Any(goal => goal.MonsterId != 0 && Monsters.KindIn(goal.MonsterId) == kind))
            .ThenBy(kind => kind <= lastKind).First();
        int prey = Monsters.KindOf(land, lastKind);
        if (++made % GathersEvery != 0 || beside.Any(goal => goal.Kind == QuestKind.Gather))
        {
            var monster = Monsters.NameOf(prey);
            return Chore(("Hunt:", "사냥:") + monster, Objective.Kill(Prey, prey, monster + ("defeated", "처치")), hunts[hunted++]);
        }
        var item = ItemData.QuestItems[itemId - Items.QuestItem - 1];
        return Chore(("Wanted:", "수집:") + item, Objective.Gather(Finds, itemId, prey, item + ("found", "모으기")), finds[found++]);

        Step Chore(Words name, Objective objective, Words thanks) => new(name, objective, host, level) { Talk = [], Thanks = thanks };
    }
}
