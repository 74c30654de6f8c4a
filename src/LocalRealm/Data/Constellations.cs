/*
 * Fills the constellation tables, each level of detail built from the one before: steps, then
 * cycles, then stars, with buffs beside cycles and stars. The later queries read the lists already
 * stored in data, so the order of assignments in Fill must stay. Costs and chances follow one
 * difficulty number, while buffs scale with the constellation's own value.
 */
using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>Constellations: steps of three cycles with twelve stars each. The values of a star hold for all stars up to it.</summary>
static class Constellations
{
    const int Steps = 3;

    /// <summary>
    /// Position gives the id, starting at 1, and the buff queries look it up again with id - 1.
    /// Inserting an entry shifts the ids and required levels after it.
    /// </summary>
    static readonly (Words Name, int Attribute, double Value)[] All =
    [
        (("The Shepherd", "양치기자리"), MaxHp, 20), (("The Sword", "검자리"), PhysicalOffense, 2),
        (("The Lamp", "등불자리"), MagicalOffense, 2),
        (("The Gate", "문자리"), PhysicalDefense, 1.5), (("The Mirror", "거울자리"), MagicalDefense, 1.5),
        (("The Falcon", "매자리"), Accuracy, 1),
        (("The Ribbon", "리본자리"), Dodge, 1), (("The Crown", "왕관자리"), MaxHp, 40),
    ];

    public static void Fill(WPDGameDatas data, Texts texts)
    {
        var ids = Enumerable.Range(1, All.Length);
        // Required levels run from 15 in steps of 12, up to 99 for the eighth.
        data.constellations = [.. All.Select((one, i) => new WPDConstellation
        {
            constellationId = i + 1, nameKey = texts.Add("CONSTEL_NAME", i + 1, one.Name), requiredHeroLevel = 15 + i * 12,
        })];
        // The first step costs nothing, the next ones 200 and 400.
        data.constellationSteps =
        [
            .. from id in ids
               from step in Enumerable.Range(1, Steps)
               select new WPDConstellationStep
               {
                   constellationId = id, step = step, requiredDia = (step - 1) * 200,
               },
        ];
        data.constellationCycles =
        [
            .. from step in data.constellationSteps
               from cycle in Enumerable.Range(1, Limits.StarCycles)
               select new WPDConstellationCycle
               {
                   constellationId = step.constellationId, step = step.step, cycle = cycle,
               },
        ];
        data.constellationCycleBuffs =
        [
            .. from cycle in data.constellationCycles
               let one = All[cycle.constellationId - 1]
               select new WPDConstellationCycleBuff
               {
                   constellationId = cycle.constellationId, step = cycle.step, cycle = cycle.cycle,
                   attrId = one.Attribute, value = Math.Ceiling(one.Value * 10 * cycle.step * cycle.cycle),
               },
        ];
        // Difficulty counts cycles through all steps, from 1 to 9. The first star succeeds at
        // 9,300 of 10,000 and the last at 3,400, so the floor of 3,000 only takes hold if more
        // steps, cycles or stars are added.
        data.constellationStepEntries =
        [
            .. from cycle in data.constellationCycles
               from star in Enumerable.Range(1, Limits.StarsACycle)
               let difficulty = (cycle.step - 1) * Limits.StarCycles + cycle.cycle
               select new WPDConstellationStepEntry
               {
                   constellationId = cycle.constellationId, step = cycle.step, cycle = cycle.cycle,
                   entryId = star, starEssense = 5 * difficulty + star,
                   requiredGold = 300 * difficulty * star,
                   successRate = Math.Max(3000, 10_000 - difficulty * 600 - star * 100), failPoint = 1000,
               },
        ];
        // Stars are counted through the cycles of a step: star 5 of cycle 3 is the 29th, so the
        // Shepherd gives 20 × 2 × 29 = 1,160 in step 2. Rounding up turns the Gate's first 1.5
        // into 2.
        data.constellationStepEntryBuffs =
        [
            .. from star in data.constellationStepEntries
               let one = All[star.constellationId - 1]
               select new WPDConstellationStepEntryBuff
               {
                   constellationId = star.constellationId, step = star.step, cycle = star.cycle,
                   entryId = star.entryId, attrId = one.Attribute,
                   value = Math.Ceiling(one.Value * star.step * ((star.cycle - 1) * Limits.StarsACycle + star.entryId)),
               },
        ];
    }
}
