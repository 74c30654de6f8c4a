namespace Zererizoz.Client;

/// <summary>What pictures tell of a thing that the hero has. A window names those that its own leave out.</summary>
[Flags]
public enum PictureMarks
{
    None = 0,

    /// <summary>The tier of gear, in the corner.</summary>
    Tier = 1,

    /// <summary>How far gear is enchanted and awakened.</summary>
    Level = 2,

    /// <summary>The frame of an item's grade. Boxes of gear always have theirs.</summary>
    ItemGrade = 4,

    /// <summary>The lock on items for advanced heroes.</summary>
    ClassLock = 8,

    /// <summary>Any lock on an item.</summary>
    ItemLock = 16,
}

/// <summary>The picture of a piece of gear or of an item in the frame of its grade, with its marks.</summary>
public sealed partial class ThingPicture : Behaviour, IWakesFirst
{
    [Child("ImageFrame")] Image frame;
    [Child("ImageEquipment")] Image picture;
    [Child("ImageOption")] Image blessing;
    [Child("ImageBelong")] SceneObject bound;
    [Child("ImageItemLock")] SceneObject unusable;
    [Child("UpDown/ImageUp")] SceneObject better;
    [Child("UpDown/ImageDown")] SceneObject worse;
    [Child("TextCount")] Text count;
    [Child("TextValue")] Text level;

    /// <summary>The text in the lower right corner.</summary>
    public string Corner { get => count.Content; set => count.Content = value; }

    /// <summary>The hero can't use the thing yet.</summary>
    public bool IsLocked { set => unusable.Active = value; }

    /// <inheritdoc cref="ThingCell.Trend"/>
    public int Trend { set => (better.Active, worse.Active) = (value > 0, value < 0); }

    /// <summary>An empty place.</summary>
    public void Clear()
    {
        Show(null, 1, isBound: false);
        frame.Sprite = null;
    }

    /// <summary>A picture without the marks of gear.</summary>
    public void Show(Sprite sprite, int grade, bool isBound, string corner = "")
    {
        (picture.Sprite, frame.Sprite, bound.Active, count.Content) = (sprite, CardParts.Picture($"grd_{grade:00}"), isBound, corner);
        blessing.Object.Active = unusable.Active = better.Active = worse.Active = level.Object.Active = false;
    }

    public void Show(Item item, int number, bool isBound, bool isLocked, PictureMarks without = PictureMarks.None)
    {
        // Boxes share a picture by tens, and their last digit is their grade.
        var (id, grade) = item.ItemType == ItemKind.GearBox ? (item.ItemId / 10 * 10, item.ItemId % 10)
            : (item.ItemId, without.HasFlag(PictureMarks.ItemGrade) ? 1 : item.Grade);
        Show(Pictures.Item(id), grade, isBound, number < 1 ? "" : $"{number}");
        unusable.Active = isLocked;
    }

    /// <param name="hasArrow">it tells whether wearing the gear would make the hero stronger.</param>
    public void Show(HeroGear gear, bool hasArrow, bool isLocked, PictureMarks without = PictureMarks.None)
    {
        Show(Pictures.Gear(gear.GearId), gear.Grade, gear.Owned, without.HasFlag(PictureMarks.Tier) ? "" : gear.TierLabel);
        blessing.Object.Active = gear.IsBlessed;
        if (gear.IsBlessed) blessing.Sprite = CardParts.Picture($"opt_{gear.Grade:00}");
        bool hasLevel = gear.EnchantAwakeningLevel > 0 && !without.HasFlag(PictureMarks.Level);
        (level.Object.Active, level.Content) = (hasLevel, Say("A02_TXT_131", gear.EnchantAwakeningLevel));
        (Trend, unusable.Active) = (hasArrow ? TrendOf(gear) : 0, isLocked);
    }

    public void HideLevel() => level.Object.Active = false;

    /// <summary>Whatever fills an empty place is a gain, except a shield, which may cost the hero his weapon.</summary>
    static int TrendOf(HeroGear gear)
    {
        if (gear.CharacterId != 0 && !gear.CheckCharacterType) return 0;
        bool isFree = gear.EquippedSlotId != (int)EnGearSlot.Shield && Hero.GetEquippedHeroGear(Hero.GetSlotFor(gear)) == null;
        return isFree ? 1 : Hero.GetExpectBattlePower(gear).CompareTo(Hero.BattlePower);
    }
}
