namespace Zererizoz.Client;

/// <summary>Slots that are offered to the player in a notice of the HUD, one after another from the first.</summary>
public sealed class OfferQueue : List<InventorySlot>
{
    /// <summary>The one whose notice counts down; null while no notice is open.</summary>
    public InventorySlot Shown { get; set; }

    /// <summary>Forgets what waits. The one on the screen stays: its notice's button and its end are about it.</summary>
    public void Restart() => RemoveAll(slot => slot != Shown);

    /// <summary>Its notice is over.</summary>
    public InventorySlot TakeShown()
    {
        var shown = Shown;
        Shown = null;
        Remove(shown);
        return shown;
    }
}
