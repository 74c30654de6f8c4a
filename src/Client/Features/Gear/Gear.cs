/*
 * Wraps one table row for a kind of gear in properties that are filled once, with names and
 * permissions already looked up in Config. The texts, gear types, tiers and classes in Config must
 * therefore be loaded before a Gear is built. The three lists start empty and are filled from
 * outside. Questions about a grade are passed on to the matching GearGrade, and where a grade is
 * missing the numbers fall back to neutral values.
 */
namespace Zererizoz.Client;

/// <summary>A kind of gear.</summary>
public partial class Gear(WPDGear row) : IRecord
{
    public int GearId { get; } = row.gearId;
    /// <summary>
    /// Looked up once, so the text stays as it was when the kind was built.
    /// </summary>
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public string Description { get; } = row.description;
    public string DescriptionKey { get; } = row.descriptionKey;
    public int GearType { get; } = row.gearType;
    public string GearTypeName { get; } = Config.GearTypeList.Get(row.gearType).Name;
    public int CharacterId { get; } = row.heroId; // the class that can wear it; 0 for all
    public string CharacterName { get; } = NameOfWearers(row);
    public int Tier { get; } = row.tier;
    public int RequiredHeroLevel { get; } = row.requiredHeroLevel; // total level
    public bool TwoHand { get; } = row.twoHand; // takes the shield's slot too
    public int AttackMotionCount { get; } = row.attackMotionCount;
    public float AttackRange { get; } = (float)row.attackRange;
    public int MinSocketCount { get; } = row.minSocketCount;
    public int MaxSocketCount { get; } = row.maxSocketCount;
    public int NextTierGearId { get; } = row.nextTierGearId;
    public int RequiredStrength { get; } = row.requiredStrength;
    public int RequiredAgility { get; } = row.requiredAgility;
    public int RequiredIntelligence { get; } = row.requiredIntelligence;
    public int RequiredStamina { get; } = row.requiredStamina;
    public bool IsUltimateGear { get; } = row.isUltimateGear;
    public int UltimateComposeResultGearId1 { get; } = row.ultimateComposeResultGearId1;
    public int UltimateComposeResultGearId2 { get; } = row.ultimateComposeResultGearId2;

    /// <summary>
    /// Both the type and the tier must allow it; one refusal is enough to rule it out.
    /// </summary>
    public bool AttrEnchantEnabled { get; } =
        Config.GearTypeList.Get(row.gearType).AttrEnchantEnabled && Config.GearTierList.Get(row.tier).AttrEnchantEnabled;
    /// <summary>
    /// Only the type's say. HeroGear.BearsRunes asks the grade as well.
    /// </summary>
    public bool RuneEnchantEnabled { get; } = Config.GearTypeList.Get(row.gearType).RuneEnchantEnabled;

    /// <summary>
    /// Until this is filled, GetGearGrade finds nothing and the methods built on it give their
    /// fallbacks.
    /// </summary>
    public List<GearGrade> GearGradeList { get; } = [];
    public List<GearGradeDisassembleResult> GearGradeDisassembleResultList { get; } = [];
    public List<GearAttrEnchantLevelAttr> GearAttrEnchantLevelAttrList { get; } = [];

    /// <summary>Where it is worn. Earrings and rings name the left one of their slots; -1 for unknown types.</summary>
    public int EquippedSlotId => GearKind.SlotOf(GearType);

    /// <summary>
    /// The key is passed beside a static lambda, so a lookup needs no closure. Gives null for a
    /// grade that the kind doesn't have.
    /// </summary>
    public GearGrade GetGearGrade(int grade) => GearGradeList.Find(static entry => entry.Grade, grade);
    /// <summary>
    /// The fallback is 1 and not 0 because this is a factor: 1 leaves the offense as it is.
    /// </summary>
    public float GetOffenseFactor(int grade, int skillDegree) => GetGearGrade(grade)?.GetOffenseFactor(skillDegree) ?? 1;
    public int GetSkillDegreeStep(int grade, int skillDegree) => GetGearGrade(grade)?.GetSkillDegreeStep(skillDegree) ?? 0;
    public GearSkillDegreeStep GetGearSkillDegreeStepByStep(int grade, int step) => GetGearGrade(grade)?.GetGearSkillDegreeStepByStep(step);

    /// <summary>What taking it apart yields.</summary>
    public int GetMagicPowderCount(int grade) =>
        GearGradeDisassembleResultList.Find(static result => result.Grade, grade)?.MagicPowder ?? 0;

    /// <summary>
    /// Builds a new list on each call, empty if no entry has the level.
    /// </summary>
    public List<GearAttrEnchantLevelAttr> GetGearAttrEnchantLevelAttrList(int level) =>
        GearAttrEnchantLevelAttrList.FindAll(attr => attr.AttrEnchantLevel == level);

    /// <summary>
    /// Static because property initialisers can't call instance methods.
    /// </summary>
    static string NameOfWearers(WPDGear row)
    {
        // 0 is no class and must not be looked up; such gear gets a general text instead.
        if (row.heroId != 0) return Config.DefaultCharacterList.Get(row.heroId).Name;
        return Say(row.isUltimateGear ? "A03_TXT_493" : "A03_TXT_213");
    }

    int IRecord.Id => GearId;

    // --- Called by name only ---

    /// <summary>The model, once it has been loaded.</summary>
    public SceneObject GearObject { get; set; }

    /// <summary>Advanced heroes have the bodies of their first classes, and wear what is made for those.</summary>
    public void LoadGearObject()
    {
        // The bundle is chosen by the parent class and the model in it by the gear's own id. For
        // gear that all classes can wear nothing is loaded, and GearObject stays as it was.
        if (CharacterId != 0) GearObject = Config.LoadBundleAsset<SceneObject>($"equip_{Config.GetParentHeroId(CharacterId)}", $"{GearId}");
    }
}
