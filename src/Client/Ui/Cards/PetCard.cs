using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.Client;

/// <summary>What a card says of a pet. Windows that count its power or list its values in their own way change these by <c>with</c>.</summary>
/// <param name="Kind">stands beside the picture.</param>
public sealed record PetSheet(Pet Pet, PetLevel Level, int BattlePower, string Kind, PetValue[] BaseValues, PetValue[] RareValues)
{
    /// <summary>Turns an attribute's value into its text.</summary>
    public Func<int, float, string> Format { get; init; } = Config.FormatAttributeValue;

    /// <summary>The battle power in words, for a pet that may turn out weaker or stronger. With null, the card doesn't tell it.</summary>
    public string PowerText { get; init; } = $"{BattlePower:n0}";

    public static PetSheet Of(HeroPet pet) => new(pet.Pet, pet.PetLevel, pet.BattlePower, pet.Pet.TypeName, BaseValuesOf(pet), RareValuesOf(pet));

    /// <param name="instance">the options that the pet comes with; null if only chance knows them.</param>
    /// <returns>null if the game data lacks the pet.</returns>
    public static PetSheet Of(int petId, PetInstance instance)
    {
        if (Config.PetList.Find(petId) == null) return null;
        if (instance != null) return Of(new HeroPet(instance) { PetId = petId });
        return Of(new HeroPet { PetId = petId, Level = 1 }) with { PowerText = null };
    }

    /// <summary>Draws and events list a pet's values in another order than the hero's own pets.</summary>
    public PetSheet AsPrize() => this with
    {
        BaseValues = Sort(BaseValues, PhysicalOffense, MagicalOffense, PhysicalDefense, MagicalDefense, Accuracy, MoveSpeed, AddDamage, Dodge, HpAmp,
            HpPerHit, MaxHp),
        RareValues = Sort(RareValues, DamageReflex, HpPerHit, DamageReduction, HpAmp, Dodge, AddDamage, Accuracy, Critical, MagicalDefenseAmp,
            MagicalOffenseAmp, MaxHp, PhysicalDefenseAmp, PhysicalOffenseAmp),
    };

    static PetValue[] Sort(PetValue[] values, params int[] attrIds) => [.. values.OrderBy(one => Array.IndexOf(attrIds, one.AttrId))];

    public static PetValue[] BaseValuesOf(HeroPet pet) =>
    [
        new(PhysicalOffense, pet.PhysicalOffense), new(MagicalOffense, pet.MagicalOffense), new(PhysicalDefense, pet.PhysicalDefense),
        new(MagicalDefense, pet.MagicalDefense), new(Accuracy, pet.Accuracy), new(MaxHp, pet.MaxHp), new(Dodge, pet.Dodge), new(AddDamage, pet.AddDamage),
        new(HpPerHit, pet.HpPerHit), new(HpAmp, pet.HpAmp), new(MoveSpeed, pet.MoveSpeed),
    ];

    public static PetValue[] RareValuesOf(HeroPet pet) =>
    [
        new(DamageReflex, pet.OptDamageReflex), new(HpPerHit, pet.OptHpPerHit), new(DamageReduction, pet.OptDamageReduction), new(HpAmp, pet.OptHpAmp),
        new(Dodge, pet.OptDodge), new(AddDamage, pet.OptAddDamage), new(Critical, pet.OptCritical), new(MaxHp, pet.OptMaxHp), new(Accuracy, pet.OptAccuracy),
        new(PhysicalOffenseAmp, pet.OptPhysicalOffenseAmp), new(MagicalOffenseAmp, pet.OptMagicalOffenseAmp),
        new(PhysicalDefenseAmp, pet.OptPhysicalDefenseAmp), new(MagicalDefenseAmp, pet.OptMagicalDefenseAmp),
    ];
}

/// <summary>Only values above 0 get a line.</summary>
public readonly record struct PetValue(int AttrId, float Value);

public sealed partial class PetCard : Behaviour
{
    const string Sections = "BasicOption/Sections/", Lists = "AdditionalOption/Scroll View/Viewport/Content/";

    [Child("BasicOption/TextName")] Text petName;
    [Child(Sections + "PetSection/Slot")] ThingPicture picture;
    [Child(Sections + "PetSection/TextGrade")] Text kind;
    [Child(Sections + "PetSection/TextBP/TextValue")] Text battlePower;
    [Child(Sections + "QualificationSection/TextLevel")] Text level;
    [Child(Sections + "TextPrice")] CardPriceLine price;
    [Child(Sections + "ButtonSection")] CardButtons buttons;
    [Child("AdditionalOption/Scroll View")] ScrollView scroll;
    [Child(Lists + "OptionSection")] CardBlock baseValues;
    [Child(Lists + "RaritySection")] CardBlock rareValues;

    internal void Fill(PetSheet sheet, CardOptions options)
    {
        var pet = sheet.Pet;
        int grade = pet.Grade;
        (petName.Content, petName.Color) = (pet.Name, ColorUtility.GetGradeColor32(grade));
        picture.Show(Config.LoadBundleAsset<Sprite>("gui_pet", $"img_pet_{pet.PetId}"), grade, isBound: false, Say("A31_TXT_014", sheet.Level.Level));
        (kind.Content, battlePower.Content, battlePower.Object.Parent.Active) = (sheet.Kind, sheet.PowerText, sheet.PowerText != null);
        CardParts.Require(level, Say("A31_TXT_024"), $"{pet.RequiredHeroLevel}", Hero.TotalLevel >= pet.RequiredHeroLevel);
        price.Show(options, new(Say("A31_TXT_027"), sheet.Level.DisassembleHeart, "ico_love_01"));
        buttons.Show(options.Buttons);
        List(baseValues, sheet.BaseValues);
        List(rareValues, sheet.RareValues);
        scroll.VerticalPosition = 1;

        void List(CardBlock block, PetValue[] values)
        {
            block.Begin();
            foreach (var (attrId, value) in values.Where(one => one.Value > 0))
                block.Add($"TextOption{block.Count}", Config.GetAttrName(attrId), sheet.Format(attrId, value));
        }
    }
}
