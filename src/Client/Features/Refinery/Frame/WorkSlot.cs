namespace Zererizoz.Client;

/// <summary>A large place for what is worked on, or comes of it.</summary>
public sealed partial class WorkSlot : Behaviour, IWakesFirst
{
    [Child("Cell")] ThingCell cell;
    [Child("Glow")] SceneObject glow;
    [Child("ImageArrow")] SceneObject awaited;
    [Child("ButtonDelete")] Button delete;
    [Child("Element")] SceneObject element;
    [Child("Element/ImageElement")] Image elementPicture;
    [Child("Element/TextValue")] Text elementLevel;

    public ThingCell Cell => cell;

    public bool Glows { get => glow.Active; set => glow.Active = value; }

    /// <param name="isAwaited">it is the one to fill next.</param>
    public void ShowEmpty(bool isAwaited, Action tapped = null)
    {
        Begin(isAwaited);
        cell.ShowEmpty();
        cell.Tapped = tapped;
    }

    public void Show(HeroGear gear, Action tapped)
    {
        Begin(isAwaited: false);
        cell.Show(gear, isLocked: false);
        cell.Tapped = tapped;
    }

    /// <param name="count">below 1, the picture bears no number.</param>
    public void ShowItem(int itemId, int count = 0)
    {
        Begin(isAwaited: false);
        cell.ShowItem(itemId, count);
    }

    /// <param name="item">null while the player has put none in.</param>
    /// <param name="pick">lets him choose one; null while there is no work to assist.</param>
    public void ShowAssistant(Item item, Action pick)
    {
        if (pick == null || item == null) ShowEmpty(isAwaited: pick != null);
        else ShowItem(item.ItemId, Hero.GetItemCount(item.ItemId));
        cell.Tapped = pick;
    }

    public void ShowElement(int elementId, int level) =>
        (element.Active, elementPicture.Sprite, elementLevel.Content) = (true, CardParts.Picture($"elem_{elementId}"), $"{level}");

    /// <summary>Lets the player empty the slot again.</summary>
    public void OfferDelete(Action deleted)
    {
        delete.Object.Active = true;
        delete.Does(deleted);
    }

    void Begin(bool isAwaited) => (awaited.Active, glow.Active, element.Active, delete.Object.Active) = (isAwaited, isAwaited, false, false);
}

/// <summary>A material with its name, and how many the hero has of how many it takes.</summary>
public sealed partial class ResourceSlot : Behaviour, IWakesFirst
{
    [Child("Cell")] ThingCell cell;
    [Child("TextName")] Text title;
    [Child("TextCount")] Text count;
    [Child("ImageArrow")] SceneObject awaited;

    public ThingCell Cell => cell;

    /// <summary>A resource of which nothing is needed hides the slot.</summary>
    public void Show(EnchantResource resource, string countKey = "A05_TXT_101")
    {
        Object.Active = resource.IsRequire;
        if (!resource.IsRequire) return;
        cell.ShowItem(resource.ItemId);
        (title.Content, count.Content, awaited.Active) = (resource.ItemName, CountText(countKey, resource), false);
    }

    /// <param name="gear">null while the player has yet to pick one.</param>
    public void Show(HeroGear gear, Action tapped)
    {
        (Object.Active, title.Content, count.Content, awaited.Active) = (true, gear?.Name ?? Say("A05_TXT_251"), "", gear == null);
        if (gear == null) cell.ShowEmpty();
        else cell.Show(gear, isLocked: false);
        cell.Tapped = tapped;
    }

    public static string CountText(string key, EnchantResource resource) =>
        Dye.ShortIf(!resource.IsEnough, Say(key, resource.ItemCount, resource.RequireItemCount));
}
