namespace Zererizoz.Client;

/// <summary>
/// The player is told of each change of battle power. Whatever may change the hero's stats calls
/// <see cref="SaveCurrentBattlePower"/> first, and <see cref="ShowNewPower"/> once they have changed.
/// </summary>
public sealed partial class GameUI
{
    public int OldBattlePower { get; set; }

    /// <summary>What a chapter has brought stays to be told until its banner does.</summary>
    public void SaveCurrentBattlePower()
    {
        if (!Requests.ChapterComplete) OldBattlePower = Hero.BattlePower;
    }

    /// <summary>Counts what the hero has had all along, and the game has only just learnt: nobody is told of a change.</summary>
    public void RecountBattlePower()
    {
        Hero.UpdateBattlePower();
        OldBattlePower = Hero.BattlePower;
    }

    /// <summary>Tells how much stronger or weaker the hero has become.</summary>
    public void DisplayBattlePower()
    {
        Hero.UpdateBattlePower();
        if (Hero.BattlePower == OldBattlePower) return;
        DisplayToastMessage($"{Hero.BattlePower - OldBattlePower}", ToastType.BattlePower, ToastPosition.BattlePower);
        OldBattlePower = Hero.BattlePower;
    }

    /// <summary>The hero is at once what he has become. Only the HUD keeps it to itself while a chapter's banner has yet to tell of it.</summary>
    internal void ShowPowerInItsTime()
    {
        if (Requests.ChapterComplete)
        {
            Hero.UpdateBattlePower();
            return;
        }
        DisplayBattlePower();
        HeroCorner.SetBattlePower();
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
