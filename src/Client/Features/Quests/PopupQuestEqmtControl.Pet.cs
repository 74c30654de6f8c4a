using static Zererizoz.Client.AttributeId;

namespace Zererizoz.Client;

public sealed partial class PopupQuestEqmtControl
{
    [Child("PopupPetInfo")] SceneObject petView;

    public void DIsplayHeroPetInfo(int petId, PetInstance petIns)
    {
        var pet = Config.PetList.Find(petId);
        if (pet?.PetLevelList.Find(level => level.Level == petIns.Level) is not { } row) return;
        petView.Active = true;
        Write(petView, "BasicOption/TextName", pet.Name);
        var sections = petView.Find("BasicOption/Sections");
        Draw(sections, "PetSection/Slot/ImagePet", "gui_pet", $"img_pet_{petId}");
        Draw(sections, "PetSection/Slot/ImageFrame", Gears, $"grd_{pet.PetPhase.PhaseId + 1:00}");
        Write(sections, "PetSection/Slot/TextLevel", Say("A31_TXT_014", petIns.Level));
        Write(sections, "PetSection/TextBP/TextValue", $"{GetPetBattlePoint(row, petIns.PetInstanceAttrList):#,##0}");
        Write(sections, "PetSection/TextGrade", Say("A31_TXT_021", pet.PhaseId));
        Write(sections, "QualificationSection/TextLevel/TextValue", $"{pet.RequiredHeroLevel}");
        Write(sections, "PriceSection/TextPrice/TextValue", $"{row.DisassembleHeart:#,##0}");
        ListOptions(sections.Find("OptionSection"), [.. ValuesOf(row), (MaxHp, row.MaxHp), (MoveSpeed, row.MoveSpeed)]);
        (int, float)[] rolled =
            [.. from id in (int[])[DamageReflex, HpPerHit, DamageReduction, HpAmp, Dodge, AddDamage] select (id, Rolled(petIns.PetInstanceAttrList, id))];
        petView.Find("AdditionalOption").Active = ListOptions(petView.Find("AdditionalOption/RaritySection"), rolled) > 0;
    }

    /// <returns>how many there are.</returns>
    static int ListOptions(SceneObject section, (int AttrId, float Value)[] options)
    {
        int count = 0;
        foreach (var (attrId, value) in options)
            if (value > 0) Fill(section.Find($"TextOption{count++}"), Config.GetAttrName(attrId), $"{value:#,##0}");
        return count;
    }

    /// <summary>Health and speed apart.</summary>
    static (int AttrId, float Value)[] ValuesOf(PetLevel row) =>
    [
        (PhysicalOffense, row.PhysicalOffense), (MagicalOffense, row.MagicalOffense), (PhysicalDefense, row.PhysicalDefense),
        (MagicalDefense, row.MagicalDefense), (Accuracy, row.Accuracy),
    ];

    static float Rolled(List<PetInstanceAttr> options, int attrId) => options.Find(option => option.AttrId == attrId)?.Value ?? 0;

    public static int GetPetBattlePoint(PetLevel petLevel, List<PetInstanceAttr> petInstanceAttr)
    {
        (int AttrId, float Value)[] counted =
        [
            .. ValuesOf(petLevel), (MaxHp, petLevel.MaxHp * (1 + Rolled(petInstanceAttr, HpAmp))),
            .. from id in (int[])[Dodge, DamageReflex, HpPerHit, AddDamage, DamageReduction] select (id, Rolled(petInstanceAttr, id)),
        ];
        return counted.Sum(one => (int)MathF.Floor(one.Value * Config.GetAttrWeight(one.AttrId)));
    }
}
