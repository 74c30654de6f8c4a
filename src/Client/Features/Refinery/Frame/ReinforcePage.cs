namespace Zererizoz.Client;

/// <summary>A page with three tabs that better one gear.</summary>
public abstract partial class ReinforcePage : EnhancementPage
{
    // --- Called by name only ---

    public void ShortCutEnchant(string accountHeroGearId) => ShortCut(0, accountHeroGearId);
    public void ShortCutEnchantElement(string accountHeroGearId) => ShortCut(1, accountHeroGearId);
    public void ShortCutRuneEnchant(string accountHeroGearId) => ShortCut(2, accountHeroGearId);

    /// <param name="isDirect">the gear that is chosen now stays so, if the other tab has work for it.</param>
    public void ShortCutEnchant(bool isDirect) => ShortCut(0, isDirect);

    /// <inheritdoc cref="ShortCutEnchant(bool)"/>
    public void ShortCutEnchantElement(bool isDirect) => ShortCut(1, isDirect);

    /// <inheritdoc cref="ShortCutEnchant(bool)"/>
    public void ShortCutRuneEnchant(bool isDirect) => ShortCut(2, isDirect);

    void ShortCut(int tab, bool isDirect)
    {
        if (isDirect && ((GearDisplay)Display).Gear is { } gear) ShortCut(tab, gear.AccountHeroGearId);
        else ChangeDisplayMenuPage(tab);
    }
}
