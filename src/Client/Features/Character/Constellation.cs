namespace Zererizoz.Client;

/// <summary>
/// A constellation strengthens the hero step by step. An activated step is worked through in cycles of 12 entries. Its
/// bonus is read at the place that the hero has reached: an entry's value stands for all entries of its cycle up to it, a
/// cycle's value for all cycles up to it.
/// </summary>
public partial class Constellation(WPDConstellation row) : IRecord
{
    public int ConstellationId { get; } = row.constellationId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int RequiredHeroLevel { get; } = row.requiredHeroLevel; // total level; below it nothing counts
    public List<ConstellationStep> ConstellationStepList { get; } = [];

    /// <returns>the first step that isn't activated yet, or none.</returns>
    public ConstellationStep GetNextStep()
    {
        var step = GetConstellationStep(1);
        while (step is { IsActivated: true }) step = GetConstellationStep(step.Step + 1);
        return step;
    }

    public ConstellationStep GetConstellationStep(int step) => ConstellationStepList.Find(static entry => entry.Step, step);

    public void Reset()
    {
        foreach (var step in ConstellationStepList) step.Reset();
    }

    public float GetAllStepBuffAttrValue(int attrId)
    {
        float sum = 0;
        if (Hero.TotalLevel < RequiredHeroLevel) return sum;
        foreach (var step in ConstellationStepList) sum += step.GetBuffAttrValue(attrId);
        return sum;
    }

    int IRecord.Id => ConstellationId;

    // --- Called by name only ---

    public float GetStepNextBuffAttrValue(int attributeId, int step) =>
        Hero.TotalLevel < RequiredHeroLevel ? 0 : GetConstellationStep(step)?.GetBuffAttrValue(attributeId) ?? 0;
}

public partial class ConstellationStep(WPDConstellationStep row)
{
    public int ConstellationId { get; } = row.constellationId;
    public int Step { get; } = row.step; // from 1
    public int RequiredUnOwnDia { get; } = row.requiredDia; // to activate it
    public List<ConstellationCycle> ConstellationCycleList { get; } = [];

    // --- The selected hero's progress ---

    public int MaxCycle { get; set; } = 1;
    public int MaxEntryId { get; set; } // in that cycle; 0 before its first entry
    public bool IsActivated { get; set; }

    /// <summary>The step before has to have one full cycle. The first step is activated from the start.</summary>
    public bool CanActivate =>
        !IsActivated && Step != 1
        && Config.ConstellationList.Find(ConstellationId)?.GetConstellationStep(Step - 1) is { } previous
        && (previous.MaxCycle > 1 || previous.MaxEntryId == Limits.StarsACycle);

    /// <summary>Progress only goes forward.</summary>
    public void InitMaxCycleEntry(int cycle, int entryId)
    {
        if (cycle * 100 + entryId > MaxCycle * 100 + MaxEntryId) (MaxCycle, MaxEntryId) = (cycle, entryId);
    }

    public void Reset()
    {
        (MaxCycle, MaxEntryId, IsActivated) = (1, 0, Step == 1);
        foreach (var entry in ConstellationCycleList.SelectMany(cycle => cycle.ConstellationStepEntryList))
            (entry.Activated, entry.CurrentFailPoint) = (false, 0);
    }

    public ConstellationCycle GetConstellationCycle(int cycle) => ConstellationCycleList.Find(static entry => entry.Cycle, cycle);
    public ConstellationStepEntry GetConstellationStepEntry(int cycle, int entryId) => GetConstellationCycle(cycle)?.GetEntry(entryId);

    /// <returns>the entry that the hero tries next, or none after the last.</returns>
    public ConstellationStepEntry GetNextConstellationStepEntry() =>
        MaxEntryId == Limits.StarsACycle ? GetConstellationStepEntry(MaxCycle + 1, 1) : GetConstellationStepEntry(MaxCycle, MaxEntryId + 1);

    public float GetBuffAttrValue(int attrId) =>
        IsActivated ? GetConstellationCycle(MaxCycle)?.GetTotalBuffAttrValue(attrId, MaxEntryId) ?? 0 : 0;

    /// <summary>What the next success adds.</summary>
    public float GetIncreaseBuffAttrValue(int attrId)
    {
        if (GetNextConstellationStepEntry() is not { } next) return 0;
        float current = GetConstellationCycle(MaxCycle)?.GetEntryBuffAttrValue(attrId, MaxEntryId) ?? 0;
        return next.GetBuffAttrValue(attrId) - current + (MaxEntryId == Limits.StarsACycle - 1 ? CycleValue(MaxCycle) - CycleValue(MaxCycle - 1) : 0);

        float CycleValue(int cycle) => GetConstellationCycle(cycle)?.GetCycleBuffAttrValue(attrId) ?? 0;
    }
}

public partial class ConstellationCycle(WPDConstellationCycle row)
{
    public int ConstellationId { get; } = row.constellationId;
    public int Step { get; } = row.step;
    public int Cycle { get; } = row.cycle; // from 1 to 3
    public List<ConstellationStepEntry> ConstellationStepEntryList { get; } = [];
    public List<BaseBuff> ConstellationCycleBuffList { get; } = [];

    ConstellationCycle Previous =>
        Config.ConstellationList.Find(ConstellationId)?.GetConstellationStep(Step)?.GetConstellationCycle(Cycle - 1);

    public ConstellationStepEntry GetEntry(int entryId) => ConstellationStepEntryList.Find(static entry => entry.EntryId, entryId);
    public float GetCycleBuffAttrValue(int attrId) => ConstellationCycleBuffList.ValueOf(attrId);

    /// <param name="maxEntry">the entry reached in this cycle; with 0, what the cycle before gave still counts.</param>
    public float GetEntryBuffAttrValue(int attrId, int maxEntry) =>
        maxEntry != 0 ? GetEntry(maxEntry)?.GetBuffAttrValue(attrId) ?? 0 : Previous?.GetEntryBuffAttrValue(attrId, 12) ?? 0;

    /// <inheritdoc cref="GetEntryBuffAttrValue"/>
    public float GetTotalBuffAttrValue(int attrId, int maxEntry) =>
        ((maxEntry >= 12 ? this : Previous)?.GetCycleBuffAttrValue(attrId) ?? 0) + GetEntryBuffAttrValue(attrId, maxEntry);

    // --- Called by name only ---

    public bool IsActivatedAllEntries => GetEntry(Limits.StarsACycle) is { Activated: true };
}

public partial class ConstellationStepEntry(WPDConstellationStepEntry row)
{
    public int ConstellationId { get; } = row.constellationId;
    public int Step { get; } = row.step;
    public int Cycle { get; } = row.cycle;
    public int EntryId { get; } = row.entryId; // from 1 to 12
    public int StarEssense { get; } = row.starEssense; // what an attempt costs
    public int RequiredGold { get; } = row.requiredGold;
    public float SuccessRate { get; } = row.successRate / 100f; // per cent
    public int FailPoint { get; } = row.failPoint;
    public bool Activated { get; set; }
    public int CurrentFailPoint { get; set; } // from the selected hero's failed attempts
    public List<BaseBuff> ConstellationStepEntryBuffList { get; } = [];
    public float GetBuffAttrValue(int attrId) => ConstellationStepEntryBuffList.ValueOf(attrId);
}
