namespace Zererizoz.LocalRealm;

/// <summary>
/// The steps made by rule that lie between a chapter's written ones. They have no talk, so the hero goes from one to the next by himself:
/// two hunts, then something to gather.
/// </summary>
/// <param name="thanks">what the host says after each, in turn.</param>
sealed class Errands(int land, Who host, int itemId, Words[] thanks)
{
    const int Prey = 5, Finds = 3, GathersEvery = 3;

    /// <summary>Monsters of so many hundredths of a hero's level are a match for him.</summary>
    const int Match = 115;

    int made;

    /// <param name="level">with which the hero comes to the first step. The errands share out the levels up to each written one.</param>
    public Step[] Between(int level, Step[] written)
    {
        List<Step> steps = [];
        foreach (var step in written)
        {
            for (int i = 1; i <= step.ErrandsBefore; i++) steps.Add(Next(level + (step.Level - level) * i / (step.ErrandsBefore + 1)));
            steps.Add(step);
            level = step.Level;
        }
        return [.. steps];
    }

    Step Next(int level)
    {
        int[] matches = [.. Monsters.Kinds(land).Select(kind => Monsters.KindOf(land, kind))
            .Where((id, i) => i == 0 || Monsters.LevelOf(id) <= level * Match / 100)];
        int turn = made++, prey = matches[turn % matches.Length];
        var (monster, item) = (Monsters.NameOf(prey), ItemData.QuestItems[itemId - Items.QuestItem - 1]);
        var (name, objective) = made % GathersEvery == 0
            ? (new Words("Wanted:", "수집:") + item, Objective.Gather(Finds, itemId, prey, item + ("found", "모으기")))
            : (new Words("Hunt:", "사냥:") + monster, Objective.Kill(Prey, prey, monster + ("defeated", "처치")));
        return new(name, objective, host, level) { Talk = [], Thanks = thanks[turn % thanks.Length] };
    }
}
