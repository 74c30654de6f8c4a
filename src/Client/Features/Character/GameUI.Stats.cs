namespace Zererizoz.Client;

// The points that the hero spends on his base stats.
public sealed partial class GameUI
{
    public void InitiateStats() => PopupCharacterPopupControl.StatResetCost.Pay(Requests.SendInitStat, OnCloseCharacterPopup);

    /// <summary>Until the answer is there, the game still counts the points of the last change as free.</summary>
    public void ChangeStats(int strength, int agility, int stamina, int intelligence)
    {
        if (!MustWaitFor(ClientCommandName.kCommand_SetStat)) Requests.SendSetStat(strength, agility, stamina, intelligence);
    }

    public void UpdateStatAutoDistribution()
    {
        ShowNewStrength();
        WhenOpen(CharacterWindow, window => window.UpdateStatAutoDistribution());
    }

    public void UpdateStats()
    {
        SkillBar.UpdateHeroSkills();
        ShowNewStrength();
        WhenOpen(CharacterWindow, window => window.UpdateStats());
    }

    // --- Called by name only ---

    public void SendChangeAutoDistribute(bool isAutomatic) => Requests.SendSetStatAutoDistribution(isAutomatic);
}
