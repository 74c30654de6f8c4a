namespace Zererizoz.Client;

// The points that the hero spends on his base stats.
public sealed partial class GameUI
{
    public void SendChangeAutoDistribute(bool bAuto)
    {
        SaveCurrentBattlePower();
        _controller.SendSetStatAutoDistribution(bAuto);
    }

    public void InitiateStats() => PopupCharacterPopupControl.StatResetCost.Pay(() =>
    {
        SaveCurrentBattlePower();
        _controller.SendInitStat();
    }, OnCloseCharacterPopup);

    public void ChangeStats(int nStrength, int nAgility, int nStemian, int nIntelligence)
    {
        SaveCurrentBattlePower();
        _controller.SendSetStat(nStrength, nAgility, nStemian, nIntelligence);
    }

    public void UpdateStatAutoDistribution()
    {
        ShowNewStrength();
        WhenOpen(CharacterWindow, window => window.UpdateStatAutoDistribution());
    }

    public void UpdateStats()
    {
        UpdateHeroSkills();
        ShowNewStrength();
        WhenOpen(CharacterWindow, window => window.UpdateStats());
    }

    void ShowNewStrength()
    {
        DisplayBattlePower();
        SetBattlePower();
        SetHP();
        SetFP();
    }
}
