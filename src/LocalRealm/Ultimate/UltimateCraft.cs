namespace Zererizoz.LocalRealm;

/// <summary>What the features of the ultimate refinery have in common. They serve advanced heroes only.</summary>
abstract class UltimateCraft : Craft
{
    /// <returns>null unless the hero is advanced and has such an ultimate gear.</returns>
    protected PDAccountHeroGearEx UltimateOf(Player player, Guid id) =>
        player.Hero.IsAdvanced && GearOf(player, id) is { } gear && Kind(gear).isUltimateGear ? gear : null;

    /// <returns>the options or the sockets that a gear has at its awakening level, with their caps.</returns>
    protected IEnumerable<WPDUltimateAwakeLevelAttr> CapsOf(PDAccountHeroGearEx gear, int type) =>
        Tables.ultimateAwakeLevelAttrs.Where(row => (row.gearId, row.awakeLevel, row.type) == (gear.gearId, gear.awakeningLevel, type));

    /// <returns>a value as it would be after a change, which can take it neither below 0 nor above its cap.</returns>
    protected static float Changed(PDAccountHeroGearEx gear, WPDUltimateAwakeLevelAttr cap, float change) =>
        Math.Clamp(NewGear.Get(gear, cap.type, cap.attrId) + change, 0, cap.attrMaxValue);

    protected static bool IsFull(PDAccountHeroGearEx gear, WPDUltimateAwakeLevelAttr cap) => NewGear.Get(gear, cap.type, cap.attrId) >= cap.attrMaxValue;

    /// <summary>A seed adds its share of a rate.</summary>
    protected static int Assisted(int rate, int help) => rate + rate * help / Odds.Certain;
}
