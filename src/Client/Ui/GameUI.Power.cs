namespace Zererizoz.Client;

/// <summary>
/// The player is told of each change of battle power. Whatever may change the hero's stats calls
/// <see cref="SaveCurrentBattlePower"/> first, and <see cref="ShowNewPower"/> once they have changed.
/// </summary>
public sealed partial class GameUI
{
    public int OldBattlePower { get; set; }

    public void SaveCurrentBattlePower() => OldBattlePower = Hero.BattlePower;

    /// <summary>Counts what the hero has had all along, and the game has only just learnt: nobody is told of a change.</summary>
    public void RecountBattlePower()
    {
        Hero.UpdateBattlePower();
        SaveCurrentBattlePower();
    }

    /// <summary>Tells how much stronger or weaker the hero has become.</summary>
    public void DisplayBattlePower()
    {
        Hero.UpdateBattlePower();
        if (Hero.BattlePower == OldBattlePower) return;
        DisplayToastMessage($"{Hero.BattlePower - OldBattlePower}", ToastType.BattlePower, ToastPosition.BattlePower);
        SaveCurrentBattlePower();
    }

    internal void ShowNewPower()
    {
        DisplayBattlePower();
        HeroCorner.SetBattlePower();
        HeroCorner.SetHP();
    }

    /// <summary>For a change that may touch the hero's FP too.</summary>
    internal void ShowNewStrength()
    {
        ShowNewPower();
        HeroCorner.SetFP();
    }
}
