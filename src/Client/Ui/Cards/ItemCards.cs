using static Zererizoz.Client.CardParts;

namespace Zererizoz.Client;

/// <summary>What the cards with a description share: name, picture, price and buttons.</summary>
public abstract partial class DescribedCard : Behaviour
{
    [Child("ItemName")] Text itemName;
    [Child("TextDescription")] Text description;
    [Child("Item/Slot")] protected ThingPicture picture;
    [Child("SellDiv/TextSellPrice")] protected CardPriceLine price;
    [Child("Buttons")] CardButtons buttons;

    /// <param name="own">a price that stands there unless the window says otherwise.</param>
    protected void Describe(string name, string text, CardOptions options, CardPrice own = null, int count = 1)
    {
        (itemName.Content, description.Content) = (name, text);
        price.Show(options, own, count);
        buttons.Show(options.Buttons);
    }
}

/// <summary>Gear whose grade and values nobody knows yet.</summary>
public sealed partial class UnidentifiedCard : DescribedCard
{
    [Child("Item")] GearKindLines kind;
    [Child("Item/TextTier")] Text tier;

    internal void Fill(HeroGear gear, CardOptions options)
    {
        Describe(Say("A03_TXT_273", gear.ItemName), Say("A03_TXT_184"), options);
        picture.Show(Picture($"eqmt_{gear.GearId}"), grade: 1, gear.Owned, options.HidesTier ? "" : gear.TierLabel);
        tier.Content = gear.Gear == null ? "" : !gear.Gear.IsUltimateGear ? Say("A03_TXT_183", gear.Tier)
            : Say("A03_TXT_447", Config.GetGradeName(gear.Grade == 0 ? GearRank.Legend : gear.Grade));
        kind.Show(gear);
    }
}

/// <summary>An item, who may use it, and how many of it the player wants.</summary>
public sealed partial class ItemCard : DescribedCard
{
    [Child("Item/TextType")] Text type;
    [Child("Item/TextJob")] Text job;
    [Child("Item/TextLvl")] Text level;
    [Child("SellDiv/TextCount")] Text countLine;
    [Child("SellDiv/TextCount/Text")] Text fixedCount;
    [Child("SellDiv/TextCount/Stepper")] CountStepper stepper;
    [Child("SellDiv/TextCount/ButtonMax")] Button most;

    CardOptions options;
    CardPrice sellingPrice;

    public int Count => stepper.Value;

    protected override void Wake() => stepper.Changed.On(this, count =>
    {
        price.Show(options, sellingPrice, count);
        stepper.IsTooMany = price.IsTooDear;
    });

    internal void Fill(Item item, int count, bool isBound, CardOptions given)
    {
        (options, sellingPrice) = (given, CardPrice.OfSelling(item, isBound) with { IsForEach = true });
        (countLine.Object.Active, countLine.Content) = (options.Choice != null, options.Choice?.Label ?? Say("A03_TXT_193"));
        stepper.Begin(options.Choice ?? new(Math.Max(count, 1), Math.Max(count, 1)));
        stepper.Object.Active = options.Choice is { IsFixed: false };
        fixedCount.Content = options.Choice is { IsFixed: true } ? $"{Count:n0}" : "";
        Describe(item.Name, item.Description, options, sellingPrice, Count);
        stepper.IsTooMany = price.IsTooDear;
        bool hasClass = !item.ExclusiveAdvancedHero || Hero.IsAdvanced, hasLevel = !(Hero.TotalLevel < item.CsRequiredHeroLevel);
        picture.Show(item, count, isBound, options.IsLocked ?? (item.ExclusiveAdvancedHero ? !hasClass : !hasLevel));
        type.Content = item.ItemTypeName;
        Require(job, Say("A03_TXT_185"), Say(item.ExclusiveAdvancedHero ? "A21_TXT_093" : "A03_TXT_213"), hasClass);
        Require(level, Say("A03_TXT_186"), Say("A03_TXT_059", item.CsRequiredHeroLevel), hasLevel);
        most.Object.Active = options.Choice is { HasMostButton: true };
        most.Does(stepper.ChooseMost);
    }
}

/// <summary>Something that asks nothing of the hero: a quest item, a looting pattern, a heap of gold.</summary>
public sealed record PlainThing(string Name, string Description, Sprite Picture, int Grade)
{
    public string Type { get; init; }
    public string Count { get; init; } = "";
    public bool IsBound { get; init; }
    public bool IsForQuest { get; init; }

    public static PlainThing QuestItem(Item item, int count, bool isBound) =>
        new(item.Name, item.Description, Pictures.Item(item.ItemId), item.Grade)
        {
            Type = item.ItemTypeName, Count = $"{count}", IsBound = isBound, IsForQuest = true,
        };
}

public sealed partial class PlainCard : DescribedCard
{
    [Child("Item/TextType")] Text type;
    [Child("Item/Text1")] SceneObject firstNote;
    [Child("Item/Text2")] SceneObject secondNote;

    internal void Fill(PlainThing thing, CardOptions options)
    {
        Describe(thing.Name, thing.Description, options);
        picture.Show(thing.Picture, thing.Grade, thing.IsBound, thing.Count);
        (type.Object.Active, type.Content) = (thing.Type != null, thing.Type);
        firstNote.Active = secondNote.Active = thing.IsForQuest;
    }
}
