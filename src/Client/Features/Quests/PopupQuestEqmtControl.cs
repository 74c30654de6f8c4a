using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.Client;

/// <summary>One reward in full, before the hero has it: an item, a gear or a pet.</summary>
public sealed partial class PopupQuestEqmtControl : Behaviour
{
    public InfoCard Card => InfoCard.Over(Object);

    public void DisplayHeroItemInfo(int itemId, int itemCount)
    {
        if (Config.ItemList.Find(itemId) is { } item) Card.Show(item, itemCount);
    }

    public void DisplayHeroGearInfo(int gearId, GearInstance gearIns) => Card.ShowReward(gearId, gearIns);

    public void DIsplayHeroPetInfo(int petId, PetInstance petIns)
    {
        var pet = Config.PetList.Find(petId);
        if (pet?.PetLevelList.Find(level => level.Level == petIns.Level) is not { } row) return;
        var rolled = petIns.PetInstanceAttrList;
        Card.Show(new PetSheet(
            pet, row, GetPetBattlePoint(row, rolled), Say("A31_TXT_021", pet.PhaseId),
            [.. ValuesOf(row), new(MaxHp, row.MaxHp), new(MoveSpeed, row.MoveSpeed)],
            Rolled(rolled, DamageReflex, HpPerHit, DamageReduction, HpAmp, Dodge, AddDamage)) { Format = (_, value) => $"{value:n0}" });
    }

    public static int GetPetBattlePoint(PetLevel petLevel, List<PetInstanceAttr> petInstanceAttr)
    {
        PetValue[] counted =
        [
            .. ValuesOf(petLevel), new(MaxHp, petLevel.MaxHp * (1 + Rolled(petInstanceAttr, HpAmp)[0].Value)),
            .. Rolled(petInstanceAttr, Dodge, DamageReflex, HpPerHit, AddDamage, DamageReduction),
        ];
        return counted.Sum(one => (int)MathF.Floor(one.Value * Config.GetAttrWeightingFactor(one.AttrId)));
    }

    /// <summary>Health and speed apart.</summary>
    static PetValue[] ValuesOf(PetLevel row) =>
    [
        new(PhysicalOffense, row.PhysicalOffense), new(MagicalOffense, row.MagicalOffense), new(PhysicalDefense, row.PhysicalDefense),
        new(MagicalDefense, row.MagicalDefense), new(Accuracy, row.Accuracy),
    ];

    static PetValue[] Rolled(List<PetInstanceAttr> options, params int[] attrIds) =>
        [.. from attrId in attrIds select new PetValue(attrId, options.Find(option => option.AttrId == attrId)?.Value ?? 0)];
}
