namespace Zererizoz.Client;

/// <summary>How a window wants its <see cref="InfoCard"/>. A card passes over what is meant for other kinds of things.</summary>
public sealed record CardOptions
{
    /// <summary>Of a reward that the hero may get: nobody wants to know what it sells for.</summary>
    public static readonly CardOptions OfPrize = new() { HidesPrice = true };

    /// <summary>From left to right. A null is left out, so that a condition can stand in the list.</summary>
    public CardButton[] Buttons { get; init; } = [];

    /// <summary>The buttons leave the card open, and the window closes it when it sees fit.</summary>
    public bool StaysOpen { get; init; }

    /// <summary>Whether what the card shows is still there: the card closes with it. With null, a slot of the hero's speaks for itself.</summary>
    public Func<bool> IsThere { get; init; }

    /// <summary>Stands in place of the card's own: what taking a gear or a pet apart yields, or what an item sells for.</summary>
    public CardPrice Price { get; init; }

    public bool HidesPrice { get; init; }

    /// <summary>Whether the picture of gear or an item bears the lock. With null, it does if the hero can't use the thing; in the popup layout, gear never does.</summary>
    public bool? IsLocked { get; init; }

    // --- Gear ---

    public GearLayout Layout { get; init; }
    public GearComparison Comparison { get; init; }
    public GearShortCuts ShortCuts { get; init; } = new();

    /// <summary>The gear is only looked at: it has no buttons, and of the short cuts only the ultimate and the gem one.</summary>
    public bool IsPreview { get; init; }

    /// <summary>A weapon tells how far it has grown with its use.</summary>
    public bool ShowsSkillBar { get; init; }

    /// <summary>Ultimate gear names its tier, as other gear does.</summary>
    public bool ShowsTierOfUltimate { get; init; }

    /// <summary>Ultimate gear shows neither its ultimate options nor its gems.</summary>
    public bool HidesAwakening { get; init; }

    public bool HidesStatRequirements { get; init; }

    /// <summary>The picture doesn't bear the level, which the name tells anyway.</summary>
    public bool HidesLevel { get; init; }

    /// <summary>The picture doesn't bear the tier, which stands beside it anyway.</summary>
    public bool HidesTier { get; init; }

    /// <summary>The picture doesn't tell whether the gear would make the hero stronger, though the card compares.</summary>
    public bool HidesArrow { get; init; }

    // --- Items ---

    /// <summary>Lets the player choose a number, which is then <see cref="InfoCard.Count"/>.</summary>
    public CountChoice Choice { get; init; }
}

/// <param name="Name">of its object.</param>
/// <param name="Tone">"gold" for the main button, "wood" or "red".</param>
public sealed record CardButton(string Name, string Text, Action Pressed, string Tone = "gold");

/// <param name="Icon">a sprite that all bundles have, such as "ico_gold_01".</param>
public sealed record CardPrice(string Label, long Amount, string Icon)
{
    /// <summary>The amount is for one piece, and follows the chosen number.</summary>
    public bool IsForEach { get; init; }

    /// <summary>The amount is red if the hero hasn't so much of this. With null, it never is.</summary>
    public Money? PaidWith { get; init; }

    /// <summary>What a piece of an item sells for.</summary>
    public static CardPrice OfSelling(Item item, bool isBound) =>
        new(Say("A03_TXT_188"), item.SellingPrice, (isBound ? Money.OwnGold : Money.Gold).IconName());

    public static CardPrice Of(Cost cost) => new(Say("A03_TXT_188"), cost.Amount, cost.Money.IconName()) { PaidWith = cost.Money };

    /// <summary>What has to be paid besides, in another currency.</summary>
    public (long Amount, string Icon)? And { get; init; }
}

public sealed record CountChoice(int Start, int Most)
{
    /// <summary>The steps end at 1 even so; only the number pad's keys go below.</summary>
    public int Least { get; init; }

    /// <summary>The number can only be read.</summary>
    public bool IsFixed { get; init; }

    /// <summary>What the number is called; null for the common word.</summary>
    public string Label { get; init; }

    public bool HasMostButton { get; init; }

    /// <summary>A number pad with bounds of its own, whose number counts when it is confirmed. With null, the pad follows the stepper.</summary>
    public NumberQuestion Pad { get; init; }
}

/// <summary>The bags, shops and rewards show gear in the equipment layout; the refineries, the market, the chat and other heroes in the popup one.</summary>
public enum GearLayout { Equipment, Popup }

public enum GearComparison
{
    /// <summary>With what the hero wears in that place. In the equipment layout the picture gets the arrow of battle power.</summary>
    Worn,

    /// <summary>With what putting it on would replace: of two rings the weaker one, and nothing while a finger is free.</summary>
    Replaced,

    None,
}

/// <summary>Where the buttons of the option blocks lead. A block without an action, or with nothing left to improve, has no button.</summary>
public sealed record GearShortCuts(Action Rare = null, Action Element = null, Action Runes = null, Action Ultimate = null, Action Gem = null);
