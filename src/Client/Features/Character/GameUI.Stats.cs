namespace Zererizoz.Client;

// The points that the hero spends on his base stats.
public sealed partial class GameUI
{
    public void SendChangeAutoDistribute(bool bAuto) => ForStrength.SendSetStatAutoDistribution(bAuto);

    public void InitiateStats() => PopupCharacterPopupControl.StatResetCost.Pay(() =>
    {
        SaveCurrentBattlePower();
        Requests.SendInitStat();
    }, OnCloseCharacterPopup);

    public void ChangeStats(int nStrength, int nAgility, int nStemian, int nIntelligence) =>
        ForStrength.SendSetStat(nStrength, nAgility, nStemian, nIntelligence);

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
}
