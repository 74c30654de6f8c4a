namespace Zererizoz.Client;

/// <summary>Something to pay with: how many the hero has of how many it takes, in red for as long as they don't reach. It keeps itself true.</summary>
public sealed partial class MaterialCell : Behaviour, IWakesFirst
{
    [Child("TextCount")] Text count;

    /// <param name="itemId">0 empties the cell.</param>
    /// <param name="needed">with null, it shows no numbers.</param>
    public void Show(int itemId, int? needed)
    {
        Get<ThingCell>().ShowItem(itemId);
        count.Follow(() => Hero.GetItemCount(itemId), has => needed == null ? "" : Say("A37_TXT_015", Dye.ShortIf(has < needed, $"{has:n0}"), needed));
    }
}
