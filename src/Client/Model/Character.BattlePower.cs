namespace Zererizoz.Client;

// Bonuses for several good pieces of gear, and the hero's strength in one number.
public partial class Character
{
    static readonly int[] battleAttributes =
    [
        AttributeId.MaxHp, AttributeId.Accuracy, AttributeId.Dodge, AttributeId.Critical, AttributeId.Block, AttributeId.PhysicalOffense,
        AttributeId.MagicalOffense, AttributeId.PhysicalDefense, AttributeId.MagicalDefense, AttributeId.HpPerHit, AttributeId.AddDamage,
        AttributeId.DamageReduction, AttributeId.DamageReflex,
    ];

    // --- Sets: of each kind the best one that is reached counts ---

    public int EnchantBuffID { get; private set; } // 0 for none
    public int GradeBuffID { get; private set; }

    public int GetEquippedHeroEnchantBuffValue(int attrId) =>
        (int)(Config.EquippedGearEnchantSetList.Find(EnchantBuffID)?.GetBuffValue(attrId) ?? 0);

    public int GetEquippedHeroGearGradeBuffValue(int attrId) =>
        (int)(Config.EquippedGearGradeSetList.Find(GradeBuffID)?.GetBuffValue(attrId) ?? 0);

    /// <summary>To be called after every change of the gear or its levels.</summary>
    /// <param name="displayToast">told which sets rose (1), fell (2) or stayed (0), with the kind and place of the message.</param>
    /// <param name="isFirst">nothing is told when play begins.</param>
    public void UpdateSetBuff(Action<string, int, int> displayToast, bool isFirst)
    {
        var (enchant, grade) = (EnchantBuffID, GradeBuffID);
        EnchantBuffID = Config.EquippedGearEnchantSetList.Find(set => CountFor(set) >= set.Count)?.SetId ?? 0;
        GradeBuffID = Config.EquippedGearGradeSetList.Find(set => CountFor(set) >= set.Count)?.SetId ?? 0;
        if (isFirst || (enchant, grade) == (EnchantBuffID, GradeBuffID)) return;
        displayToast($"{Change(enchant, EnchantBuffID)},{Change(grade, GradeBuffID)}", (int)ToastType.SetOption, (int)GameUI.ToastPosition.BattlePower);

        static int Change(int before, int now) => now > before ? 1 : now < before ? 2 : 0;
    }

    /// <summary>One more good piece would reach a set.</summary>
    public bool CheckEnchantSetOptionNotification() =>
        Config.EquippedGearEnchantSetList.Find(set => CountFor(set) == set.Count - 1) != null;

    public bool CheckGradeSetOptionNotification() =>
        Config.EquippedGearGradeSetList.Find(set => CountFor(set) == set.Count - 1) != null;

    int CountFor(EquippedGearEnchantSet set) => EquippedHeroGearList.Count(worn => set.Counts(worn.HeroGear) && IsEquipped(worn.HeroGear));

    int CountFor(EquippedGearGradeSet set) => EquippedHeroGearList.Count(worn => set.Counts(worn.HeroGear) && IsEquipped(worn.HeroGear));

    // --- Battle power ---

    public int BattlePower { get; private set; } // as last computed

    public void UpdateBattlePower()
    {
        UpdateCharacterStat(EquippedHeroGearList);
        UpdateTotalMaxHp();
        BattlePower = GetBattlePower(EquippedHeroGearList, onlyUsable: true);
    }

    /// <summary>The battle power that the hero would have with that gear on, and without what couldn't be worn beside it.</summary>
    public int GetExpectBattlePower(HeroGear gear)
    {
        int slot = GetSlotFor(gear);
        var trial = new List<EquippedHeroGear>();
        foreach (var worn in EquippedHeroGearList)
        {
            if (worn.SlotId == slot) trial.Add(new() { SlotId = slot, HeroGear = gear });
            else if (!NeedsHandsOf(gear, worn.HeroGear) && !NeedsHandsOf(worn.HeroGear, gear) && IsWearable(worn.HeroGear)) trial.Add(worn);
        }
        if (GetEquippedHeroGear(slot) == null) trial.Add(new() { SlotId = slot, HeroGear = gear });
        return GetBattlePower(trial, onlyUsable: false);

        static bool NeedsHandsOf(HeroGear weapon, HeroGear shield) =>
            weapon is { TwoHand: true, EquippedSlotId: (int)EnGearSlot.Weapon } && shield.EquippedSlotId == (int)EnGearSlot.Shield;
    }

    /// <summary>What that gear alone would add.</summary>
    public int GetBattlePowerGain(HeroGear gear) => GetExpectBattlePower(gear) - GetBattlePower(EquippedHeroGearList, onlyUsable: true);

    /// <summary>The hero could wear that gear now, and would be stronger for it.</summary>
    public bool IsWorthWearing(HeroGear gear) => GetBattlePowerGain(gear) > 0 && IsWearable(gear);

    /// <summary>Each attribute's part is rounded down by itself.</summary>
    int GetBattlePower(List<EquippedHeroGear> gears, bool onlyUsable)
    {
        int sum = 0;
        foreach (int attrId in battleAttributes)
            sum += (int)MathF.Floor(GetTotal(attrId, gears, onlyUsable) * Config.GetAttrWeightingFactor(attrId));
        return sum;
    }
}
