namespace Zererizoz.Client;

/// <summary>The window in which gear is enchanted, composed and made.</summary>
public sealed partial class PopupRefineryControl : Behaviour
{
    /// <summary>Something that the hero wears can be enchanted now.</summary>
    public bool Enchantable { get; set; }
}
