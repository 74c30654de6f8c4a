/*
 * Fills the config lists for the growth guide and the death tips, one entry for each row of the
 * loaded data.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadGrowth()
    {
        // The GrowthEntry constructor looks its description up in Config.Dic, so the texts must be
        // there before these rows are built.
        config.GrowthEntryList = Build(data.growthEntries, row => new GrowthEntry(row));
        config.HeroLevelGrowthEntryList = Build(data.heroLevelGrowthEntries, row => new HeroLevelGrowthEntry(row));
        config.HeroSetGearList = Build(data.heroSetGears, row => new HeroSetGear(row));
    }

    void LoadDeathTips()
    {
        config.DeadTipLowLevelEntryList = Build(data.deadTipLowLevelEntries, row => new DeadTipLowLevelEntry(row));
        config.DeadTipHighLevelEntryList = Build(data.deadTipHighLevelEntries, row => new DeadTipHighLevelEntry(row));
        config.HeroLevelDeadTipHighLevelEntryList =
            Build(data.heroLevelDeadTipHighLevelEntries, row => new HeroLevelDeadTipHighLevelEntry(row));
    }
}
