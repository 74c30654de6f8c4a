namespace Zererizoz.Client;

// What the kind of the piece says about it, how it is called, and who can wear it.
public partial class HeroGear
{
    public int GearType => Gear?.GearType ?? 0;
    public string GearTypeName => Gear?.GearTypeName ?? "";
    public int CharacterId => Gear?.CharacterId ?? 0;
    public string CharacterName => Gear?.CharacterName ?? "";
    public int EquippedSlotId => Gear?.EquippedSlotId ?? -1;
    public bool IsEmblem => EquippedSlotId == 12;
    public int Tier => Gear?.Tier ?? 0;
    public bool TwoHand => Gear is { TwoHand: true };
    public int NextTierGearId => Gear?.NextTierGearId ?? 0;
    public int MagicPowderCount => Gear?.GetMagicPowderCount(Grade) ?? 0;
    public GearGrade GetGearGrade() => Gear?.GetGearGrade(Grade);
    public int GetSkillDegreeStep() => Gear?.GetSkillDegreeStep(Grade, SkillDegree) ?? 0;

    // --- Names ---

    public bool IsBlessed => BlessStrength + BlessAgility + BlessIntelligence + BlessStamina + BlessCritical > 0;
    public string GradeName => Grade == 0 ? "" : Config.GetGradeName(Grade);
    /// <summary>Stands in the corner of its picture. Ultimate gear has none.</summary>
    public string TierLabel => Gear is { IsUltimateGear: false } ? Say("A03_TXT_437", Tier) : "";

    public string ElementalName => Config.ElementalList.Find(ElementalId)?.Name ?? "";
    public string Name => (IsBlessed ? Say("A03_TXT_049") + " " : "") + Gear?.Name;

    /// <summary>With its level, if it has one.</summary>
    public string Title => EnchantAwakeningLevel == 0 ? Name : $"{Name} +{EnchantAwakeningLevel}";

    /// <summary>The title in the colour of its grade.</summary>
    public string ItemName => $"<color=#{ItemColor}>{Title}</color>";

    public string ItemColor => GearRank.ColorOf(Grade);

    // --- What wearing it takes ---

    public int RequiredHeroLevel => EquipRequirementIgnored ? 0 : Gear?.RequiredHeroLevel ?? 0;
    public int RequiredStrength => EquipRequirementIgnored ? 0 : Gear?.RequiredStrength ?? 0;
    public int RequiredAgility => EquipRequirementIgnored ? 0 : Gear?.RequiredAgility ?? 0;
    public int RequiredStamina => EquipRequirementIgnored ? 0 : Gear?.RequiredStamina ?? 0;
    public int RequiredIntelligence => EquipRequirementIgnored ? 0 : Gear?.RequiredIntelligence ?? 0;

    /// <summary>It is made for the selected hero's class.</summary>
    public bool CheckCharacterType => IsFor(Hero);

    /// <summary>Ultimate gear is for advanced heroes, and for exactly their class.</summary>
    public bool IsFor(Character hero) => Gear switch
    {
        null => false,
        { CharacterId: 0 } => !IsUltimate || hero.CharacterId > 10,
        _ => CharacterId == (IsUltimate ? hero.CharacterId : hero.ParentHeroId),
    };

    /// <summary>The selected hero meets all that it asks for, as he is now.</summary>
    public bool GetGearEquipable() => IsFor(Hero) && Hero.IsEquipped(this);

    /// <summary>Above zero, it is better than what the hero wears in its place; 0 also if that is nothing.</summary>
    public int CompareWithWorn() => Hero.GetEquippedHeroGear(EquippedSlotId) is { } worn ? BattlePoint.CompareTo(worn.BattlePoint) : 0;

    // --- Called by name only ---

    public GearSkillDegreeStep GetGearSkillDegreeStepByStep(int step) => Gear?.GetGearSkillDegreeStepByStep(Grade, step);
}
