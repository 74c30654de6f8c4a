/*
 * Describes what depends on the grade of gear: how skill degree turns into steps and offense, and
 * what taking gear apart yields. Gear picks the GearGrade and passes the skill degree on;
 * GearGrade finds the step reached, from which both the step number and the offense factor are
 * read.
 */
namespace Zererizoz.Client;

/// <summary>A kind of gear at one grade.</summary>
public partial class GearGrade(WPDGearGrade row)
{
    public int GearId { get; } = row.gearId;
    public int Grade { get; } = row.grade;
    public int MaxSkillDegree { get; } = row.maxSkillDegree;
    public int MaxDurability { get; } = row.maxDurability;
    /// <summary>
    /// Must be in ascending order of RequiredSkillDegree, since the search below keeps the last
    /// match in list order.
    /// </summary>
    public List<GearSkillDegreeStep> GearSkillDegreeStepList { get; } = [];

    /// <summary>The last step that the degree reaches, or none.</summary>
    public GearSkillDegreeStep GetGearSkillDegreeStep(int skillDegree)
    {
        GearSkillDegreeStep reached = null;
        // With steps that need 0, 100 and 300, a degree of 150 passes the first two and ends on
        // the second. A degree below all of them leaves null.
        foreach (var step in GearSkillDegreeStepList)
            if (step.RequiredSkillDegree <= skillDegree) reached = step;
        return reached;
    }

    /// <summary>
    /// Looks for the number of a step, not for a degree.
    /// </summary>
    public GearSkillDegreeStep GetGearSkillDegreeStepByStep(int step) => GearSkillDegreeStepList.Find(static entry => entry.Step, step);
    /// <summary>
    /// Before the first step the factor is 1, which changes nothing.
    /// </summary>
    public float GetOffenseFactor(int skillDegree) => GetGearSkillDegreeStep(skillDegree)?.OffenseFactor ?? 1;
    public int GetSkillDegreeStep(int skillDegree) => GetGearSkillDegreeStep(skillDegree)?.Step ?? 0;
}

/// <summary>A weapon grows stronger with its use, step by step.</summary>
public partial class GearSkillDegreeStep(WPDGearSkillDegreeStep row)
{
    public int GearId { get; } = row.gearId;
    public int Grade { get; } = row.grade;
    public int Step { get; } = row.step;
    public int RequiredSkillDegree { get; } = row.requiredSkillDegree;
    public float OffenseFactor { get; } = (float)row.offenseFactor;
}

public partial class GearGradeDisassembleResult(WPDGearGradeDisassembleResult row)
{
    public int GearId { get; } = row.gearId;
    public int Grade { get; } = row.grade;
    public int MagicPowder { get; } = row.magicPowder;
}

/// <summary>An item that taking gear apart may yield.</summary>
public partial class GearDisassembleResult(WPDGearDisassembleResult row)
{
    /// <summary>
    /// These rows are told apart by grade and tier and name no kind of gear.
    /// </summary>
    public int GradeId { get; } = row.grade;
    public int Tier { get; } = row.tier;
    public int AcquireItemId { get; } = row.acquireItemId;
    public int AcquireRate { get; } = row.acquireRate;
    public int MinAmount { get; } = row.minAmount;
    public int MaxAmount { get; } = row.maxAmount;
}
