namespace Zererizoz.LocalRealm;

/// <summary>The rows of the game data that many features look up. An id that no row has is a fault, and throws.</summary>
static class Lookups
{
    extension(GameData data)
    {
        public WPDGear Gear(int gearId) => data.Index(static tables => tables.gears, static row => row.gearId)[gearId].First();

        public WPDItem Item(int itemId) => data.Index(static tables => tables.items, static row => row.itemId)[itemId].First();

        public WPDMonster Monster(int monsterId) => data.Index(static tables => tables.monsters, static row => row.monsterId)[monsterId].First();

        /// <returns>null if the slot is empty or holds gear.</returns>
        public WPDItem ItemIn(PDInventorySlot slot) =>
            data.Index(static tables => tables.items, static row => row.itemId)[slot?.cm_itemId ?? 0].FirstOrDefault();

        /// <summary>Whether a name for a hero or a guild contains a banned word.</summary>
        public bool Bans(string name) => data.Tables.banWords.Any(ban => name.Contains(ban.word, StringComparison.OrdinalIgnoreCase));
    }
}
