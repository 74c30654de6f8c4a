namespace Zererizoz.Client;

/// <summary>A page with three tabs that better one gear.</summary>
public abstract partial class ReinforcePage : EnhancementPage
{
    // --- Called by name only ---

    /// <param name="isDirect">the gear that is chosen now stays so, if the other tab has work for it.</param>
    public void ShortCutEnchant(bool isDirect) => ShortCut(0, isDirect);

    /// <inheritdoc cref="ShortCutEnchant"/>
    public void ShortCutEnchantElement(bool isDirect) => ShortCut(1, isDirect);

    /// <inheritdoc cref="ShortCutEnchant"/>
    public void ShortCutRuneEnchant(bool isDirect) => ShortCut(2, isDirect);

    void ShortCut(int nDisplayIndex, bool isDirect)
    {
        if (isDirect && ((GearDisplay)Display).Gear is { } gear) ShortCut(nDisplayIndex, gear.AccountHeroGearId);
        else ChangeDisplayMenuPage(nDisplayIndex);
    }
}
