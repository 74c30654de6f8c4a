namespace Zererizoz.Client;

/// <summary>
/// One thing in full, over a window: a piece of gear, identified or not, an item or a pet.
/// <code>
/// InfoCard.Over(Object).Show(slot, new() { Buttons = [new("ButtonApply", Say("A05_TXT_185"), () => Choose(slot))] });
/// </code>
/// A card is filled once: what changes afterwards shows at the next opening. It closes by itself when the hero's thing is gone.
/// </summary>
public sealed partial class InfoCard : Behaviour
{
    const string Template = "EquipmentInfo";

    static readonly CardOptions Plain = new();

    [Child("ImageUndefinedItem")] UnidentifiedCard unidentified;
    [Child("ImageItemInfo")] ItemCard item;
    [Child("ImageQuestItemInfo")] PlainCard plain;
    [Child("PopupPetInfo")] PetCard pet;

    public readonly Signal Closed = new();

    bool staysOpen;
    Func<bool> isThere;

    public bool IsOpen => Object.Active;

    /// <summary>The number that the player has chosen on the last item card.</summary>
    public int Count => item.Count;

    /// <summary>The card of a window. It is made at first need, and ends with the window.</summary>
    /// <param name="window">the root of a window that is shown, or a canvas.</param>
    public static InfoCard Over(SceneObject window)
    {
        if (window.Find<InfoCard>(Template) is { } known) return known;
        var made = Config.LoadBundleAsset<SceneObject>(CardParts.Bundle, Template).Copy(window);
        (made.Name, made.Active) = (Template, false);
        return made.Get<InfoCard>();
    }

    protected override void Wake()
    {
        foreach (var button in Object.GetInChildren<Button>(hidden: true).Where(button => button.Name == "ButtonClose"))
            button.Clicked.On(this, Close);
    }

    protected override void Frame()
    {
        if (isThere?.Invoke() == false) Close();
    }

    /// <summary>Whatever lies in a slot of a bag.</summary>
    public void Show(InventorySlot slot, CardOptions options = null)
    {
        options ??= Plain;
        if (options.IsThere == null && Hero.Has(slot)) options = options with { IsThere = () => Hero.Has(slot) };
        switch (slot.SlotItem)
        {
            case HeroGear gear: Show(gear, options); break;
            case HeroItem { Item: { ItemType: ItemKind.Quest } kind } stack: Show(PlainThing.QuestItem(kind, slot.Count, stack.Owned), options); break;
            case HeroItem { Item: { } kind } stack: Show(kind, slot.Count, stack.Owned, options); break;
        }
    }

    public void Show(HeroGear gear, CardOptions options = null)
    {
        if (gear.Identified) Open(Get<GearDetailPanel>().Views, options, given => Get<GearDetailPanel>().Fill(gear, given));
        else Open([unidentified.Object], options, given => unidentified.Fill(gear, given));
    }

    /// <summary>Gear that a quest gives, as the game data lists it.</summary>
    /// <param name="instance">null if only its kind is known.</param>
    public void ShowReward(int gearId, GearInstance instance)
    {
        if (instance == null) Show(new HeroGear { GearId = gearId }, CardOptions.OfPrize);
        else Open(Get<GearDetailPanel>().Views, Plain, _ => Get<GearDetailPanel>().Fill(gearId, instance));
    }

    /// <param name="count">below 1, the picture bears no number.</param>
    public void Show(Item kind, int count = 0, bool isBound = false, CardOptions options = null) =>
        Open([item.Object], options, given => item.Fill(kind, count, isBound, given));

    public void Show(PlainThing thing, CardOptions options = null) => Open([plain.Object], options, given => plain.Fill(thing, given));

    public void Show(HeroPet heroPet, CardOptions options = null) => Show(PetSheet.Of(heroPet), options);

    public void Show(PetSheet sheet, CardOptions options = null) => Open([pet.Object], options, given => pet.Fill(sheet, given));

    public void Close()
    {
        if (!IsOpen) return;
        Object.Active = false;
        Closed.Raise();
    }

    void Open(SceneObject[] views, CardOptions options, Action<CardOptions> fill)
    {
        options ??= Plain;
        SceneObject[] all = [.. Get<GearDetailPanel>().Views, unidentified.Object, item.Object, plain.Object, pet.Object];
        foreach (var view in all) view.Active = views.Contains(view);
        Object.Active = true;
        Object.MoveLast();
        (staysOpen, isThere) = (options.StaysOpen, options.IsThere);
        Place(sells: options.Price?.PaidWith != null);
        fill(options);
    }

    /// <summary>A card that sells stands low, so that a purchase uncovers nothing else to buy under the pointer.</summary>
    void Place(bool sells)
    {
        var place = Object.Rectangle;
        place.AnchorMin = place.AnchorMax = place.Pivot = new(0.5f, sells ? 0.03f : 0.5f); // all three alike, a tall card stays on the screen
    }

    /// <summary>The card closes before the action, which may well show another one.</summary>
    internal void Leave(Action action)
    {
        if (!staysOpen) Close();
        action();
    }
}
