/*
 * Builds the entries that HelpHints searches; Config.Dic must be filled first, because HelpEntry
 * looks its texts up when constructed.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadHelp() => config.HelpEntryList = Build(data.helpEntries, row => new HelpEntry(row));
}
