/*
 * Sends the requests for the hero's growth and applies the server's replies. A Send method fills a
 * command body; the matching Response method writes what the reply brings to Hero or to the
 * constellations before the interface reads it. Where a reply doesn't say what it answers, Request
 * gives back the command that was sent. Amounts of money in the replies replace the hero's own and
 * aren't added to them.
 */
namespace Zererizoz.Client;

// The hero's growth beside levels: skills, traditions, constellations, and the step to an advanced class.
public partial class GameUIController
{
    // --- Skills ---

    public void SendLevelUpSkill(int skillId) => SendGenericCommand(new LevelUpSkillCommandBody { targetSkillId = skillId });

    public void ResponseLevelUpSkill(LevelUpSkillResponseBody body)
    {
        (Hero.Gold, Hero.OwnGold, Hero.MagicPowder) = (body.gold, body.ownGold, body.magicPowder);
        int skillId = Request<LevelUpSkillCommandBody>().targetSkillId;
        // The money is already up to date at this point, so a skill that the hero doesn't have
        // only skips the skill's update and its display.
        if (Hero.AccountHeroSkillList.Find(skill => skill.HeroSkillId == skillId) is not { } skill) return;
        skill.Update(
            body.skillLevel, body.skillDegree, body.requiredHeroLevel, body.requiredGold, body.requiredMagicPowder, body.requiredSkillDegree);
        Ui.UpdateLevelUpSkill(skill);
    }

    public void SendEquipSkill(int slotId, int skillId) => SendGenericCommand(new EquipSkillCommandBody { skillSlotId = slotId, skillId = skillId });

    public void ResponseEquipSkill()
    {
        // No reply body is handed in, so slot and skill come from the request.
        var request = Request<EquipSkillCommandBody>();
        Ui.SkillBar.UpdateEquipSkill(request.skillSlotId, request.skillId);
    }

    // --- Traditions: the hero begins again at level 1, stronger than before ---

    public void SendAcquireTradition() => SendForStrength(new AcquireTraditionCommandBody());

    public void ResponseAcquireTradition(AcquireTraditionResponseBody body)
    {
        // The comparison has to come before the next line overwrites the old level, or the effect
        // would never show.
        if (Hero.VIPLevel != body.vipLevel) Ui.ShowVipLevelUpEffect(body.vipLevel);
        Hero.VIPLevel = body.vipLevel;
        UpdateAccountHero(body.accountHero);
        Config.SendTrackEvent($"{Hero.Tradition} Rebirth");
        Ui.UpdateAcquireTradition();
    }

    // --- Constellations ---

    public void SendAcquireConstellation(int constellationId, int step, int cycle, int entryId) =>
        SendForStrength(new AcquireConstellationCommandBody { constellationId = constellationId, step = step, cycle = cycle, entryId = entryId });

    /// <summary>An attempt can fail. What failing gathers makes the next one likelier.</summary>
    public void ResponseAcquireConstellation(AcquireConstellationResponseBody body)
    {
        (Hero.OwnGold, Hero.Gold, Hero.StarEssense) = (body.ownGold, body.unOwnGold, body.starEssense);
        var request = Request<AcquireConstellationCommandBody>();
        var step = Config.ConstellationList.Find(request.constellationId)?.GetConstellationStep(request.step);
        if (step?.GetConstellationStepEntry(request.cycle, body.entryId) is { } entry)
        {
            // A success moves the step's place to the entry reached; a failure leaves it and notes
            // only the fail point. From cycle 1, entry 12, GetNextConstellationStepEntry then
            // offers cycle 2, entry 1.
            if (body.isSuccess) (step.MaxCycle, step.MaxEntryId, entry.Activated) = (body.cycle, body.entryId, true);
            else entry.CurrentFailPoint = body.failPoint;
        }
        Ui.UpdateAcquireConstellation(body.isSuccess);
    }

    public void SendAcquireConstellationStep(int constellationId, int step) =>
        SendForStrength(new AcquireConstellationStepCommandBody { constellationId = constellationId, step = step });

    public void ResponseAcquireConstellationStep(AcquireConstellationStepResponseBody body)
    {
        Hero.SetDia(body.dia);
        Hero.OwnDia = body.ownDia;
        var request = Request<AcquireConstellationStepCommandBody>();
        // An activated step starts in cycle 1 before its first entry. There is no cycle 0 to take
        // a bonus from, so the step adds nothing until a star is lit.
        if (Config.ConstellationList.Find(request.constellationId)?.GetConstellationStep(request.step) is { } step)
            (step.MaxCycle, step.MaxEntryId, step.IsActivated) = (1, 0, true);
        Ui.DisplayBattlePower();
        Ui.HeroCorner.SetBattlePower();
        Ui.HeroCorner.SetHP();
        Ui.UpdateAcquireConstellationStep(request.step);
    }

    // --- The advanced class ---

    public void SendAccountHeroAdvance(int advanceHeroId) => SendForStrength(new AccountHeroAdvanceCommandBody { advanceHeroId = advanceHeroId });

    public void ResponseAccountHeroAdvance(AccountHeroAdvanceResponseBody body)
    {
        Hero.CharacterId = body.changedHeroId;
        foreach (var skill in body.advanceSkills)
            Hero.AccountHeroSkillList.Add(new(
                skill.heroSkillId, skill.level, skill.skillDegree, skill.slotId, skill.requiredHeroLevel, skill.requiredGold,
                skill.requiredMagicPowder, skill.requiredSkillDegree, skill.maxHeroSkillLevel));
        // The new skills were added at the end; sorting puts the whole list in order of skill id
        // before the interface is refreshed.
        Hero.AccountHeroSkillList.Sort((one, other) => one.HeroSkillId.CompareTo(other.HeroSkillId));
        Ui.UpdateAccountHeroAdvance();
        Ui.ShowNewPower();
        // Without a running scene only the figure's scaling is left out; the class and skills are
        // already stored.
        if (InGameController.Inst is { } scene) scene.AdvanceCharacterScale(scene.PlayerId, body.changedHeroId);
    }
}
