namespace Zererizoz.Client;

/// <summary>
/// HP and battle power in the corner. Whatever may change the hero's stats calls <see cref="SaveCurrentBattlePower"/> first,
/// and <see cref="DisplayBattlePower"/> and <see cref="SetBattlePower"/> once they have changed.
/// </summary>
public sealed partial class GameUI
{
    public void SaveCurrentBattlePower() => OldBattlePower = Hero.BattlePower;

    /// <summary>Tells how much stronger or weaker the hero has become.</summary>
    public void DisplayBattlePower()
    {
        var hero = Config.SelectedPlayCharacter;
        hero.UpdateBattlePower();
        if (hero.BattlePower == OldBattlePower) return;
        DisplayToastMessage($"{hero.BattlePower - OldBattlePower}", ToastType.BattlePower, ToastPosition.BattlePower);
        SaveCurrentBattlePower();
    }
}
