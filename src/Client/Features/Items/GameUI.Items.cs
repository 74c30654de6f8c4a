namespace Zererizoz.Client;

// What the player does with items: from the bag, or from the slots at hand.
public sealed partial class GameUI
{
    public ItemHandling ItemHandling { get; } = new();

    [Child(".")] public PotionSlots PotionSlots { get; private set; }
    [Child(".")] public HeroNameDialog HeroNameDialog { get; private set; }
}
