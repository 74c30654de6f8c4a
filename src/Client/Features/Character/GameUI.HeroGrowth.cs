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
        if (hero.TotalGold < star.RequiredGold) HelpToPay(ShortageItem.OwnGold);
        else if (hero.OwnGold < star.RequiredGold) Confirm(Config.Dic["A03_TXT_435"], Config.Dic["A03_BTN_011"], Config.Dic["A03_BTN_012"], Send, null);
        else if (hero.StarEssense < star.StarEssense) OpenGetWayPopup(ShortageItem.StarEssense, OnCloseCharacterPopup);
        else
        {
            SaveCurrentBattlePower();
            Send();
        }

        void Send() => _controller.SendAcquireConstellation(constellation.ConstellationId, star.Step, star.Cycle, star.EntryId);
    }

    public void OnAcquireConstellationStepHandler(Constellation constellation)
    {
        if (constellation.GetNextStep() is not { RequiredUnOwnDia: var price } step) return;
        if (Hero.OwnDia + Hero.Dia < price) HelpToPay(ShortageItem.Dia);
        else AskIf(Hero.OwnDia < price, "A03_TXT_424", "A03_BTN_011", "A03_BTN_012",
            () => _controller.SendAcquireConstellationStep(constellation.ConstellationId, step.Step));
    }

    /// <summary>No way leads to money from inside a play mode.</summary>
    void HelpToPay(ShortageItem shortage)
    {
        if (InGameController.Inst is { IsField: true }) OpenGetWayPopup(shortage, OnCloseCharacterPopup);
        else Refuse("A28_TXT_143");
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
