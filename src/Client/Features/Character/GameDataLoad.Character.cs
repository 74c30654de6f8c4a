/*
 * Builds the constellation tree from flat tables: constellations, their steps, the steps' cycles,
 * and then the entries and bonuses within these. Attach matches a row to its parent by key and
 * adds it to the parent's list. Parents come before children, because the parents are found by
 * walking the lists filled so far.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadConstellations()
    {
        config.ConstellationList = Build(data.constellations, row => new Constellation(row));
        Attach(
            data.constellationSteps, row => row.constellationId, config.ConstellationList,
            (constellation, row) => constellation.ConstellationStepList.Add(new(row)));

        var steps = config.ConstellationList.SelectMany(constellation => constellation.ConstellationStepList);
        Attach(
            data.constellationCycles, row => (row.constellationId, row.step), steps, step => (step.ConstellationId, step.Step),
            (step, row) => step.ConstellationCycleList.Add(new(row)));

        // Deferred like the steps above: each Attach walks the lists anew when it runs. The
        // entries are therefore in place when the last call looks for the owners of the entry
        // bonuses.
        var cycles = steps.SelectMany(step => step.ConstellationCycleList);
        Attach(
            data.constellationCycleBuffs, row => (row.constellationId, row.step, row.cycle),
            cycles, cycle => (cycle.ConstellationId, cycle.Step, cycle.Cycle),
            (cycle, row) => cycle.ConstellationCycleBuffList.Add(new(row.attrId, (float)row.value)));
        Attach(
            data.constellationStepEntries, row => (row.constellationId, row.step, row.cycle),
            cycles, cycle => (cycle.ConstellationId, cycle.Step, cycle.Cycle),
            (cycle, row) => cycle.ConstellationStepEntryList.Add(new(row)));

        Attach(
            data.constellationStepEntryBuffs, row => (row.constellationId, row.step, row.cycle, row.entryId),
            cycles.SelectMany(cycle => cycle.ConstellationStepEntryList),
            entry => (entry.ConstellationId, entry.Step, entry.Cycle, entry.EntryId),
            (entry, row) => entry.ConstellationStepEntryBuffList.Add(new(row.attrId, (float)row.value)));
    }
}
