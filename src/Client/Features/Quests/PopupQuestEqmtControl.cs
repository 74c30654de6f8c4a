using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.Client;

/// <summary>One reward in full, before the hero has it: an item, a gear or a pet.</summary>
public sealed partial class PopupQuestEqmtControl : Behaviour
{
    public InfoCard Card => InfoCard.Over(Object);

    public void DisplayHeroItemInfo(int itemId, int itemCount)
    {
        if (Config.ItemList.Find(itemId) is { } item) Card.Show(item, itemCount, options: CardOptions.OfPrize with { IsLocked = false });
    }

    public void DisplayHeroGearInfo(int gearId, GearInstance gearIns) => Card.ShowReward(gearId, gearIns);

    public void DIsplayHeroPetInfo(int petId, PetInstance petIns)
    {
        if (PetSheet.Of(petId, petIns) is not { Level: { } row } sheet) return;
        Card.Show(sheet with
        {
            Kind = Say("A31_TXT_021", sheet.Pet.PhaseId), Format = (_, value) => $"{value:n0}",
            BaseValues = [.. ValuesOf(row), new(MaxHp, row.MaxHp), new(MoveSpeed, row.MoveSpeed)],
        });
    }

    /// <summary>Health and speed apart.</summary>
    static PetValue[] ValuesOf(PetLevel row) =>
    [
        new(PhysicalOffense, row.PhysicalOffense), new(MagicalOffense, row.MagicalOffense), new(PhysicalDefense, row.PhysicalDefense),
        new(MagicalDefense, row.MagicalDefense), new(Accuracy, row.Accuracy),
    ];

    // --- Called by name only ---

    /// <summary>An estimate from some of the options. The card tells the power that the pet will have.</summary>
    public static int GetPetBattlePoint(PetLevel petLevel, List<PetInstanceAttr> petInstanceAttr)
    {
        PetValue[] counted =
        [
            .. ValuesOf(petLevel), new(MaxHp, petLevel.MaxHp * (1 + Rolled(petInstanceAttr, HpAmp)[0].Value)),
            .. Rolled(petInstanceAttr, Dodge, DamageReflex, HpPerHit, AddDamage, DamageReduction),
        ];
        return counted.Sum(one => (int)MathF.Floor(one.Value * Config.GetAttrWeightingFactor(one.AttrId)));
    }

    static PetValue[] Rolled(List<PetInstanceAttr> options, params int[] attrIds) =>
        [.. from attrId in attrIds select new PetValue(attrId, options.Find(option => option.AttrId == attrId)?.Value ?? 0)];
}
