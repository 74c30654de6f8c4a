namespace Zererizoz.Client;

/// <summary>The refinery of advanced heroes.</summary>
public sealed partial class PopupUltimateRefineryControl : Behaviour
{
    public void ShortCutUltimateRefinery(int nIdx) => NotBuilt();
}
