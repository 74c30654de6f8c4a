namespace Zererizoz.Client;

/// <summary>
/// A place for one thing: of a bag, of a list of rewards or of materials. Each way of showing begins anew, so a cell can be used again.
/// A tap opens the thing's card over the window, unless <see cref="Tapped"/> is set afterwards.
/// </summary>
public sealed partial class ThingCell : Behaviour, IWakesFirst
{
    [Child("ImageItemDis")] SceneObject cover;
    [Child("ImageItemDis/Image")] SceneObject unidentified;
    [Child("ImageItemDis/ImageDis")] SceneObject tick;
    [Child("ImageSign")] Image sign;
    [Child("CoolTime")] Image coolDown;
    [Child("CoolTime/Text")] Text coolSeconds;
    [Child("Mark")] SceneObject chosen;
    [Child("NoticeMark")] SceneObject notice;

    bool isCovered;

    /// <summary>With null, a tap does nothing and makes no sound.</summary>
    public Action Tapped { get; set; }

    public bool IsChosen { get => chosen.Active; set => chosen.Active = value; }
    public bool HasNotice { get => notice.Active; set => notice.Active = value; }

    /// <summary>The hero can't use the thing yet.</summary>
    public bool IsLocked { set => Picture.IsLocked = value; }

    /// <summary>Above zero, the gear is better than what the hero has; below, it is worse.</summary>
    public int Trend { set => Picture.Trend = value; }

    /// <summary>Darkens a thing that isn't to be had now.</summary>
    public bool IsCovered { get => isCovered; set => Cover(value, tick.Active, unidentified.Active); }

    /// <summary>The thing is picked, or the reward has been taken.</summary>
    public bool IsTicked { get => tick.Active; set => Cover(isCovered, value, unidentified.Active); }

    ThingPicture Picture => Get<ThingPicture>();

    InfoCard Card
    {
        get
        {
            var window = Object;
            while (window.Parent.Get<Canvas>() == null) window = window.Parent;
            return InfoCard.Over(window);
        }
    }

    protected override void Wake() => Get<Button>().Clicked.On(this, () =>
    {
        if (Tapped == null) return;
        Ui.PlayButtonSound();
        Tapped();
    });

    // --- What the hero owns ---

    /// <param name="slot">null for an empty one.</param>
    public void Show(InventorySlot slot, bool hasArrow = true, PictureMarks without = PictureMarks.None)
    {
        switch (slot?.SlotItem)
        {
            case HeroGear gear: Show(gear, hasArrow, without: without); break;
            case HeroItem { Item: { } item } stack:
                Begin(() => Card.Show(slot)).Show(item, slot.Count, stack.Owned, IsLockedIn(without, item), without);
                break;
            default: ShowEmpty(); break;
        }
    }

    static bool IsLockedIn(PictureMarks without, Item item)
    {
        if (without.HasFlag(PictureMarks.ItemLock)) return false;
        if (item.ExclusiveAdvancedHero && !without.HasFlag(PictureMarks.ClassLock)) return !Hero.IsAdvanced;
        return item.ItemType is ItemKind.HpPotion or ItemKind.MpPotion && item.CsRequiredHeroLevel > Hero.TotalLevel;
    }

    /// <param name="hasArrow">it tells whether wearing the gear would make the hero stronger.</param>
    /// <param name="isLocked">with null, the gear bears the lock if the hero can't wear it.</param>
    public void Show(HeroGear gear, bool hasArrow = false, bool? isLocked = null, PictureMarks without = PictureMarks.None)
    {
        var picture = Begin(() => Card.Show(gear, new()
        {
            HidesArrow = !hasArrow, HidesLevel = without.HasFlag(PictureMarks.Level), IsLocked = isLocked,
        }));
        if (gear.Identified) picture.Show(gear, hasArrow, isLocked ?? !Hero.IsWearable(gear), without);
        else picture.Show(Pictures.Gear(gear.GearId), 1, gear.Owned);
        Cover(false, false, !gear.Identified);
    }

    /// <summary>Unidentified gear hides its tier, too, except in the warehouses and where gems are extracted.</summary>
    public void ShowTier(InventorySlot slot)
    {
        if (slot?.SlotItem is HeroGear gear) Picture.Corner = gear.TierLabel;
    }

    public void Show(HeroPet pet, bool isLocked = false)
    {
        Begin(() => Card.Show(pet)).Show(PetPicture(pet.PetId), PetGrade(pet.PetId), pet.Owned, Say("A99_TXT_931", pet.Level));
        IsLocked = isLocked;
    }

    /// <summary>A slot of a pet inventory. A pet that is beyond the hero's level bears the lock.</summary>
    /// <param name="pet">null for an empty slot.</param>
    public void ShowKept(HeroPet pet)
    {
        if (pet == null) ShowEmpty();
        else Show(pet, isLocked: Hero.TotalLevel < pet.Pet?.RequiredHeroLevel);
    }

    // --- Rewards and goods ---

    /// <param name="count">below 1, the picture bears no number.</param>
    /// <param name="card">what the window wants of the item's card.</param>
    public void ShowItem(int itemId, int count = 0, bool isBound = false, CardOptions card = null)
    {
        if (Config.ItemList.Find(itemId) is { } item) Begin(() => Card.Show(item, count, isBound, card)).Show(item, count, isBound, isLocked: false);
        else ShowEmpty();
    }

    public void ShowGear(int gearId, GearInstance instance) =>
        Begin(() => Card.ShowReward(gearId, instance)).Show(Pictures.Gear(gearId), instance?.Grade ?? 1, instance is { Owned: true });

    /// <param name="sheet">with null, the pet has no card.</param>
    public void ShowPet(int petId, PetSheet sheet = null, int count = 0, bool isBound = false) =>
        Begin(sheet == null ? null : () => Card.Show(sheet)).Show(PetPicture(petId), PetGrade(petId), isBound, Number(count));

    public void ShowCostume(int costumeId) =>
        ShowPicture(CardParts.Picture($"costume_{costumeId}"), Config.CostumeList.Find(costumeId)?.CostumeType?.Grade ?? 1);

    public void ShowMoney(Money money, long amount) => ShowAmount(money.Icon(), money.Name(), amount);
    public void ShowExperience(long amount) => ShowAmount(Pictures.Common("ico_exp_01"), Say("A21_TXT_067"), amount);

    /// <summary>It has no card, but a tap tells what it is.</summary>
    void ShowAmount(Sprite icon, string name, long amount) =>
        Begin(() => Ui.OnDisplayMessage($"{name} {amount:n0}")).Show(icon, 1, isBound: false, $"{amount:n0}");

    /// <summary>Anything else. It has no card.</summary>
    public void ShowPicture(Sprite sprite, int grade = 1, long count = 0, bool isBound = false) => Begin().Show(sprite, grade, isBound, Number(count));

    static string Number(long count) => count < 1 ? "" : $"{count:n0}";
    static Sprite PetPicture(int petId) => Config.LoadBundleAsset<Sprite>("gui_pet", $"img_pet_{petId}");
    static int PetGrade(int petId) => Config.PetList.Find(petId)?.Grade ?? 1;

    // --- Nothing ---

    public void ShowEmpty() => Begin().Clear();

    /// <param name="isNext">it is the one that opens next, and bears a plus in place of the lock.</param>
    public void ShowClosed(bool isNext = false) => ShowSign(CardParts.Picture(isNext ? "btn_add" : "ico_lock"));

    /// <summary>An empty place with a faint picture, such as of what belongs there.</summary>
    public void ShowSign(Sprite picture)
    {
        ShowEmpty();
        (sign.Object.Active, sign.Sprite) = (true, picture);
    }

    /// <param name="left">seconds; with none left, the shade is gone.</param>
    public void ShowCoolDown(float left, float whole)
    {
        coolDown.Object.Active = left > 0;
        if (left > 0) (coolDown.FillAmount, coolSeconds.Content) = (left / whole, $"{(int)left + 1}");
    }

    ThingPicture Begin(Action tapped = null)
    {
        Tapped = tapped;
        sign.Object.Active = coolDown.Object.Active = notice.Active = false;
        Cover(false, false, false);
        return Picture;
    }

    void Cover(bool covers, bool ticks, bool asks) =>
        (isCovered, tick.Active, unidentified.Active, cover.Active) = (covers, ticks, asks, covers || ticks || asks);
}
