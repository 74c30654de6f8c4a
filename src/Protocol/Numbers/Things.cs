namespace Zererizoz.Protocol;

// What a reward, a product or an attachment is. The tables number it in two ways, which look alike.

/// <summary>Where gear is among it: rewards for logins, what is exchanged or bought back, what comes with letters, and a victory's cards.</summary>
public static class ThingKind
{
    public const int Gear = 1, Item = 2;
}

/// <summary>Where an item is the common case: gifts of VIP levels and of the first charge, of a new server's days, and what lucky bags bring.</summary>
public static class GiftKind
{
    public const int Item = 1;

    /// <summary>By the table: a pet, bound diamonds, or the moon's buff.</summary>
    public const int Other = 2;
}
