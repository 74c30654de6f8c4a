/*
 * Checks what the hero can pay before a growth request goes out, and refreshes the screen once the
 * reply has been applied. The On methods stop silently when there is nothing further to reach;
 * otherwise they send the request, if need be after a question, give a message, or open a popup
 * with ways to the missing currency. The Update methods are called by GameUIController after it
 * has changed the hero, so they read his new state.
 */
namespace Zererizoz.Client;

// The hero grows beside his levels: a tradition begins, a skill rises, a star is lit.
public sealed partial class GameUI
{
    public void OnAcquireTradition()
    {
        if (Config.TraditionList.Find(Hero.Tradition + 1) == null) return;
        // The price stands in the row of the tradition that the hero has now, while the row after
        // it only has to exist: from tradition 2 to 3, row 2 names the price.
        var price = Config.TraditionList.Find(Hero.Tradition);
        if (Hero.Level < Levels.OfTradition) Tell("A03_TXT_233");
        else if (Affords(price.RequiredGold, price.RequiredMagicPowder)) Requests.SendAcquireTradition();
    }

    /// <summary>Shows the ways to what is lacking.</summary>
    bool Affords(int gold, int powder)
    {
        // Gold goes first when both are lacking, so one call opens only one popup.
        if (Hero.TotalGold >= gold && Hero.MagicPowder >= powder) return true;
        bool lacksGold = Hero.TotalGold < gold;
        Log.Info(lacksGold ? "골드부족" : "마법가루부족");
        OpenGetWayPopup(lacksGold ? ShortageItem.TotalGold : ShortageItem.MagicPowder, OnCloseCharacterPopup);
        return false;
    }

    public void UpdateAcquireTradition()
    {
        ShowNewStrength();
        HeroCorner.SetLevel();
        MainQuestLine.SetQuest1();
        HeroCorner.SetVIPLevel();
        BuffPanel.ShowBuffIcons();
        WhenOpen(CharacterWindow, window => window.UpdateAcquireTradition());
        if (HasHero(out _)) Overheads.UpdatePlayerHUD();
    }

    public void OnLevelUpSkill(AccountHeroSkill accountHeroSkill)
    {
        var skill = accountHeroSkill;
        if (skill.Level >= skill.MaxHeroSkillLevel) return;
        // Enough skill degree makes the price irrelevant: Affords isn't called then, and so can't
        // open its popup.
        if (Hero.TotalLevel < skill.RequiredHeroLevel) Tell("A03_TXT_234");
        else if (skill.SkillDegree >= skill.RequiredSkillDegree || Affords(skill.RequiredGold, skill.RequiredMagicPowder))
            Requests.SendLevelUpSkill(skill.HeroSkillId);
    }

    public void UpdateLevelUpSkill(AccountHeroSkill accountHeroSkill)
    {
        PlaySound("SKILL_UP");
        WhenOpen(CharacterWindow, window => window.UpdateLevelUpSkill(accountHeroSkill));
        UpdateCharacterButton();
        SkillBar.UpdateSkillPopup();
        menuActivation.UpdateMenuActivationBySkillLevel(accountHeroSkill);
    }

    /// <summary>Tries the next star of a constellation's step, if the hero can pay for it.</summary>
    public void OnAcquireConstellationHandler(Constellation constellation, int step)
    {
        // Nothing is tried when the step doesn't exist or its last star is lit.
        if (constellation.GetConstellationStep(step)?.GetNextConstellationStepEntry() is not { } star) return;
        if (Hero.TotalGold < star.RequiredGold) HelpToPay(ShortageItem.OwnGold);
        else if (Hero.StarEssense < star.StarEssense) OpenGetWayPopup(ShortageItem.StarEssense, OnCloseCharacterPopup);
        else AskIf(Hero.OwnGold < star.RequiredGold, "A03_TXT_435", "A03_BTN_011", "A03_BTN_012",
            () => Requests.SendAcquireConstellation(constellation.ConstellationId, star.Step, star.Cycle, star.EntryId));
    }

    public void OnAcquireConstellationStepHandler(Constellation constellation)
    {
        if (constellation.GetNextStep() is not { RequiredUnOwnDia: var price } step) return;
        // Both kinds of diamonds count towards the price, but the question depends on OwnDia
        // alone: at a price of 100, 40 OwnDia and 70 Dia are enough, and as 40 is less than 100,
        // the condition for asking is met.
        if (Hero.OwnDia + Hero.Dia < price) HelpToPay(ShortageItem.Dia);
        else AskIf(Hero.OwnDia < price, "A03_TXT_424", "A03_BTN_011", "A03_BTN_012",
            () => Requests.SendAcquireConstellationStep(constellation.ConstellationId, step.Step));
    }

    public void UpdateAcquireConstellationStep(int step) => WhenOpen(CharacterWindow, window => window.UpdateAcquireConstellationStep(step));

    /// <summary>No way leads to money from inside a play mode.</summary>
    void HelpToPay(ShortageItem shortage)
    {
        if (InGameController.Inst is { IsField: true }) OpenGetWayPopup(shortage, OnCloseCharacterPopup);
        else Tell("A28_TXT_143");
    }

    public void UpdateAcquireConstellation(bool isSuccess)
    {
        // The window and the tutorial are told of a failure too; only a success goes on to show
        // the new power.
        WhenOpen(CharacterWindow, window => window.UpdateAcquireConstellation(isSuccess));
        WhenOpen(TutorialWindow, tutorial => tutorial.UpdateAcquireConstellation());
        if (!isSuccess)
        {
            Tell("A03_TXT_351");
            return;
        }
        ShowNewPower();
    }
}
