namespace Zererizoz.LocalRealm;

/// <summary>
/// What the story gives beside its written gifts: what the next step needs, and gear, a piece with each step, as soon as the hero can wear it.
/// </summary>
static class Outfits
{
    /// <summary>Each begins at its level, and its pieces come so many levels apart: the last tier has to do for half of the story.</summary>
    static readonly (int Level, int Tier, int Grade, int Apart)[] Sets =
        [(61, 4, 4, 0), (81, 5, 4, 0), (101, 6, 4, 0), (152, 7, 5, 0), (201, Gears.Tiers, 5, 14)];

    static readonly int[] Pieces = [GearKind.Suit, GearKind.Helmet, GearKind.Boots, GearKind.Gauntlet, GearKind.Necklace, GearKind.Earring, GearKind.Ring];

    public static Step[] HandOut(Step[] story)
    {
        var due = new Queue<(int Level, Gift[] Gifts)>(
            from set in Sets
            let ofType = new Func<int, Gift>(type => new Gift.Gear(type, set.Tier, set.Grade))
            from piece in Pieces.Select(type => new[] { ofType(type) }).Prepend([new Gift.Weapon(set.Tier, set.Grade), ofType(GearKind.Shield)]).Index()
            where piece.Item is not [Gift.Gear { Type: GearKind.Gauntlet, Tier: Gears.Tiers }] // these he learns to compose
            select (set.Level + piece.Index * set.Apart, piece.Item));
        // The client offers to put on only what the hero could wear before the step's reward.
        for (int i = 1; i < story.Length; i++)
            if (due.TryPeek(out var next) && next.Level <= story[i - 1].Level) story[i] = story[i] with { Gifts = [.. due.Dequeue().Gifts, .. story[i].Gifts] };
        for (int i = 1; i < story.Length; i++) story[i - 1] = story[i - 1] with { Gifts = [.. story[i - 1].Gifts, .. story[i].Objective.Needs] };
        return story;
    }
}
