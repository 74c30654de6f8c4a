namespace Zererizoz.Client;

/// <summary>How the hero hunts by himself, and what he picks up.</summary>
public sealed partial class PopupGameSettingControl : Behaviour
{
    /// <summary>Below so many percent of HP the hero gets a potion.</summary>
    public readonly Signal<int> PotionAutoRateBattleSetting = new();

    /// <summary>Gear by its five grades, gems, potions, gold, monster essences, and the rest.</summary>
    public readonly Signal<IReadOnlyList<bool>> LootingBattleSetting = new();
}
