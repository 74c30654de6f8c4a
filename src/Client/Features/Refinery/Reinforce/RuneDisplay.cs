/*
 * Runs the tab that raises one rune of the chosen gear. Gear and chosenSocket together say which
 * rune: Take starts at the first, and a tap on a RuneMaterial moves the index and redraws. Draw
 * gives each rune a RuneSocket for its growth and a RuneMaterial for its cost. Begin sends the
 * request only while the chosen rune is below its cap.
 */
namespace Zererizoz.Client;

/// <summary>Raises one of the runes that a gear's type can bear.</summary>
public sealed partial class RuneDisplay : ReinforceDisplay
{
    [Child("SlotTopCenter")] WorkSlot slot;
    [Child("RuneSockets")] Rows sockets;
    [Child("ImageMidBg/Resource/Toggles/botValue")] Text hint;
    [Child("ImageMidBg/Resource/Sockets")] Rows materials;

    /// <summary>
    /// An index into Gear.Runes. Take sets it back to 0, since the next gear may have fewer runes.
    /// </summary>
    int chosenSocket;

    GearRune Rune => Gear.Runes[chosenSocket];
    /// <summary>
    /// Found by tier and grade, so the runes of one gear cost the same gold and count, and differ
    /// only in material.
    /// </summary>
    GearRuneEnchantRecipe Recipe => Config.GearRuneEnchantRecipeList.Find(static row => (row.Tier, row.Grade), (Gear.Tier, Gear.Grade));

    protected override Bill Bill => new(Recipe.Gold, MaterialOf(Rune));

    EnchantResource MaterialOf(GearRune rune) => new(rune.MaterialItemId, Recipe.MaterialItemCount);

    /// <summary>
    /// One rune that can grow is enough, so a gear with some full runes is still offered.
    /// </summary>
    public override bool Offers(HeroGear gear) =>
        gear is { BearsRunes: true, GearType: >= GearKind.Sword and < GearKind.Necklace, Grade: not 1 } && gear.Runes.Any(rune => CanGrow(gear, rune));

    /// <summary>
    /// GetRuneCap may give null, and a comparison with null is false: a rune without a cap can't
    /// grow.
    /// </summary>
    static bool CanGrow(HeroGear gear, GearRune rune) => gear.GetRuneValue(rune.RuneId) < gear.GetRuneCap(rune.RuneId);

    protected override void Take(HeroGear gear) => (Gear, chosenSocket) = (gear, 0);

    protected override void Draw()
    {
        base.Draw();
        Place(slot, Gear, isAwaited: true);
        // Without a gear the rows get an empty array, which leaves the callbacks below, readers of
        // Gear and Rune, no rune to run for.
        var runes = Gear?.Runes ?? [];
        sockets.Show(runes, (RuneSocket socket, GearRune rune) => socket.Fill(Gear, rune, isChosen: rune == Rune));
        materials.Show(runes, (RuneMaterial button, GearRune rune) => button.Fill(MaterialOf(rune), isChosen: rune == Rune, () =>
        {
            // Rune and Bill follow from this index, so the whole display is drawn again, price
            // included.
            chosenSocket = Array.IndexOf(runes, rune);
            Draw();
        }));
        ShowTerms();
        if (Gear != null) hint.Content = Say("A05_TXT_203", Config.GetAttrName(Rune.AttrId));
    }

    protected override GearWork Work => new(Gear);

    protected override void Begin()
    {
        // Offers doesn't promise that this very rune can grow, so it is tested again before
        // sending.
        if (CanGrow(Gear, Rune)) Request(() => Hub.SendEnchantRuneEvent.Raise(Gear.AccountHeroGearId, Rune.RuneId, UseOwned));
        else Ui.Tell("A05_TXT_222");
    }
}

/// <summary>How far one of a gear's runes has grown.</summary>
public sealed partial class RuneSocket : Behaviour, IWakesFirst
{
    [Child("Image")] SceneObject chosen;
    [Child("ImageSocket")] Image picture;
    [Child("Label")] Text attribute;
    [Child("Gauge/Fill")] Image gauge;
    [Child("Gauge/TextValue")] Text value;
    [Child("TextMax")] Text most;

    public void Fill(HeroGear gear, GearRune rune, bool isChosen)
    {
        // A missing cap becomes 0, which the gauge and the last line take as no cap; it also keeps
        // the division away from zero.
        var (now, cap) = (gear.GetRuneValue(rune.RuneId), gear.GetRuneCap(rune.RuneId) ?? 0);
        (chosen.Active, attribute.Content) = (isChosen, Config.GetAttrName(rune.AttrId));
        // The picture goes by the last two digits, without a leading zero: item 1203 gives
        // socket_3.
        picture.Sprite = CardParts.Picture($"socket_{rune.MaterialItemId % 100}");
        (gauge.FillAmount, value.Content) = (cap > 0 ? now / cap : 0, Config.FormatAttributeValue(rune.AttrId, now));
        most.Content = cap > 0 ? Say("A03_TXT_398", Config.FormatAttributeValue(rune.AttrId, cap)) : Say("A05_TXT_236");
    }
}

/// <summary>The item that raises a rune. A tap chooses that rune.</summary>
public sealed partial class RuneMaterial : Behaviour, IWakesFirst
{
    [Child("Cell")] ThingCell cell;
    [Child("TextName0")] Text title;
    [Child("TextCount")] Text count;

    public void Fill(EnchantResource material, bool isChosen, Action choose)
    {
        cell.ShowItem(material.ItemId);
        (cell.IsChosen, cell.Tapped, count.Content) = (isChosen, choose, ResourceSlot.CountText("A05_TXT_214", material));
        // Keeps the part of the name before the given word, or the whole name if the word isn't in
        // it.
        title.Content = material.ItemName.Split(Say("A05_TXT_238"))[0].Trim();
    }
}
