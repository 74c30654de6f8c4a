namespace Zererizoz.Client;

/// <summary>What a work does to the hero's gear. He is asked about all that he would lose by it.</summary>
/// <param name="Gear">takes the result, and is bound by anything bound that goes into the work.</param>
/// <param name="Change">makes it what it will be. Null if no value of it can fall.</param>
public sealed record GearWork(HeroGear Gear, Action Change = null)
{
    /// <summary>Gear that the work uses up.</summary>
    public HeroGear[] UsedUp { get; init; } = [];

    /// <summary>More gear that goes into the work. It stays the hero's, or he has agreed to lose it.</summary>
    public HeroGear[] Others { get; init; } = [];

    public bool TakesBoundGear => UsedUp.Concat(Others).Any(gear => gear.Owned);

    /// <returns>a sentence for each kind of loss.</returns>
    public string[] NameLosses()
    {
        List<string> losses = [];
        string[] dear =
        [
            .. from gear in UsedUp
               where gear.IsDear
               group gear by gear.Title into alike
               select alike.Count() == 1 ? alike.Key : Say("A05_TXT_908", alike.Key, alike.Count()),
        ];
        if (dear.Length > 0) losses.Add(Say("A05_TXT_902", dear.Aggregate((all, last) => Say("A05_TXT_903", all, last))));

        var (title, level, runes) = (Gear.Title, Gear.EnchantAwakeningLevel, Gear.HeroGearRuneList);
        Gear.Suppose(Change, () =>
        {
            if (Gear.EnchantAwakeningLevel < level) losses.Add(Say("A05_TXT_904", title));
            var better = runes.FindAll(rune => rune.Value > Gear.GetRuneValue(rune.RuneId));
            if (better.Count > 0) losses.Add(Say("A05_TXT_905", title, string.Join(", ", better.Select(Describe))));
        });
        return [.. losses];
    }

    static string Describe(HeroGearRune rune) => $"{Config.GetAttrName(rune.AttrId)} {Config.FormatAttributeValue(rune.AttrId, rune.Value)}";
}
