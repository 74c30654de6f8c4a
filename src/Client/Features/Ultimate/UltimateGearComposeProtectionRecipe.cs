namespace Zererizoz.Client;

/// <summary>What protects gear when its composing fails.</summary>
public partial class UltimateGearComposeProtectionRecipe(WPDUltimateGearComposeProtectionRecipe row)
{
    public int FailRate { get; } = row.failRate; // from this rate on, of 10000
    public int ProtectionItemId { get; } = row.protectionItemId;
    public int ProtectionItemCount { get; } = row.protectionItemCount;
}
