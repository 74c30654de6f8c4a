namespace Zererizoz.LocalRealm;

/// <summary>
/// What the story gives beside its written gifts: what the next step needs, and gear, a piece with each step, as soon as the hero can wear it.
/// </summary>
static class Outfits
{
    static readonly (int Level, int Tier, int Grade)[] Sets = [(61, 4, 4), (81, 5, 4), (101, 6, 4), (152, 7, 5), (201, 8, 4), (301, 8, 5)];
    static readonly int[] Pieces = [GearKind.Suit, GearKind.Helmet, GearKind.Boots, GearKind.Gauntlet, GearKind.Necklace, GearKind.Earring, GearKind.Ring];

    public static Step[] HandOut(Step[] story)
    {
        var due = new Queue<(int Level, Gift[] Gifts)>(
            from set in Sets
            let ofType = new Func<int, Gift>(type => new Gift.Gear(type, set.Tier, set.Grade))
            from gifts in Pieces.Select(type => new[] { ofType(type) }).Prepend([new Gift.Weapon(set.Tier, set.Grade), ofType(GearKind.Shield)])
            where gifts is not [Gift.Gear { Type: GearKind.Gauntlet, Tier: Gears.Tiers }] // these he learns to compose
            select (set.Level, gifts));
        // The client offers to put on only what the hero could wear before the step's reward.
        for (int i = 1; i < story.Length; i++)
            if (due.TryPeek(out var next) && next.Level <= story[i - 1].Level) story[i] = story[i] with { Gifts = [.. due.Dequeue().Gifts, .. story[i].Gifts] };
        for (int i = 1; i < story.Length; i++) story[i - 1] = story[i - 1] with { Gifts = [.. story[i - 1].Gifts, .. story[i].Objective.Needs] };
        return story;
    }
}
