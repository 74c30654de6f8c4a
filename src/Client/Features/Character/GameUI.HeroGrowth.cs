namespace Zererizoz.Client;

// The hero grows beside his levels: a skill rises, a star is lit.
public sealed partial class GameUI
{
    public void UpdateLevelUpSkill(AccountHeroSkill accountHeroSkill)
    {
        WhenOpen(CharacterWindow, window => window.UpdateLevelUpSkill());
        UpdateCharacterButton();
        UpdateSkillPopup();
        m_menuActivationCtrl.UpdateMenuActivationBySkillLevel(accountHeroSkill);
    }

    /// <summary>Tries the next star of a constellation's step, if the hero can pay for it.</summary>
    public void OnAcquireConstellationHandler(Constellation constellation, int nStep)
    {
        if (constellation.GetConstellationStep(nStep)?.GetNextConstellationStepEntry() is not { } star) return;
        var hero = Config.SelectedPlayCharacter;
        if (hero.TotalGold < star.RequiredGold)
        {
            if (InGameController.Inst is { IsField: true }) OpenGetWayPopup(ShortageItem.OwnGold, OnCloseCharacterPopup);
            else OnDisplayMessage(Config.Dic["A28_TXT_143"]);
        }
        else if (hero.OwnGold < star.RequiredGold) Confirm(Config.Dic["A03_TXT_435"], Config.Dic["A03_BTN_011"], Config.Dic["A03_BTN_012"], Send, null);
        else if (hero.StarEssense < star.StarEssense) OpenGetWayPopup(ShortageItem.StarEssense, OnCloseCharacterPopup);
        else
        {
            SaveCurrentBattlePower();
            Send();
        }

        void Send() => _controller.SendAcquireConstellation(constellation.ConstellationId, star.Step, star.Cycle, star.EntryId);
    }

    public void UpdateAcquireConstellation(bool bSuccess)
    {
        WhenOpen(CharacterWindow, window => window.UpdateAcquireConstellation());
        WhenOpen(TutorialWindow, tutorial => tutorial.UpdateAcquireConstellation());
        if (!bSuccess)
        {
            OnDisplayMessage(Config.Dic["A03_TXT_351"]);
            return;
        }
        DisplayBattlePower();
        SetBattlePower();
        SetHP();
    }
}
