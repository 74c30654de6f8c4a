/*
 * Raises skills, assigns them to slots and moves a hero on to the next tradition, each through a
 * command that Add registers. The handlers look up the skill or table row and answer NotNow if a
 * condition fails; Train and BeginAgain then charge through Pay before they change the skill or
 * the hero. Open runs the same Skills.AtLevel by which Train raises a level.
 */
namespace Zererizoz.LocalRealm;

/// <summary>Skills, and the step into a new tradition.</summary>
sealed class Schooling : Feature
{
    const int NotNow = 101;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<LevelUpSkillCommandBody, LevelUpSkillResponseBody>(Train);
        commands.Play<EquipSkillCommandBody, EquipSkillResponseBody>(PutAtHand);
        commands.Play<AcquireTraditionCommandBody, AcquireTraditionResponseBody>(BeginAgain);
    }

    /// <summary>The price of a skill's next level is saved with it, so it is brought up to date with the game data.</summary>
    public override void Open()
    {
        foreach (var skill in Realm.Accounts.Heroes.SelectMany(hero => hero.Skills)) Skills.AtLevel(skill, skill.level);
    }

    /// <summary>A level that was mastered by casting is free.</summary>
    static Reply<LevelUpSkillResponseBody> Train(Player player, LevelUpSkillCommandBody command)
    {
        var (hero, self) = (player.Hero, player.Hero.Self);
        var skill = hero.Skills.Find(skill => skill.heroSkillId == command.targetSkillId);
        if (skill == null || skill.level >= skill.maxHeroSkillLevel || hero.TotalLevel < skill.requiredHeroLevel) return NotNow;
        bool isMastered = skill.skillDegree >= skill.requiredSkillDegree;
        if (!isMastered && !Pay(hero, skill.requiredGold, skill.requiredMagicPowder)) return NotNow;
        // The degree drops to 0 after a paid level too, and a surplus is not carried over: 70
        // degrees against 50 required leave 0, not 20. The response is built after AtLevel, so it
        // shows the skill as it stands at the new level.
        skill.skillDegree = 0;
        Skills.AtLevel(skill, skill.level + 1);
        return new LevelUpSkillResponseBody
        {
            skillLevel = skill.level, skillDegree = skill.skillDegree, requiredHeroLevel = skill.requiredHeroLevel,
            requiredGold = skill.requiredGold, requiredMagicPowder = skill.requiredMagicPowder, requiredSkillDegree = skill.requiredSkillDegree,
            gold = self.gold, ownGold = self.ownGold, magicPowder = self.magicPowder,
        };
    }

    static Reply<EquipSkillResponseBody> PutAtHand(Player player, EquipSkillCommandBody command)
    {
        var skill = player.Hero.Skills.Find(skill => skill.heroSkillId == command.skillId);
        if (skill == null) return NotNow;
        // The slot is cleared first, so that no two skills share it. The chosen skill may itself
        // be among those set to -1, which is why its own slotId is written afterwards.
        foreach (var other in player.Hero.Skills.Where(other => other.slotId == command.skillSlotId)) other.slotId = -1;
        skill.slotId = command.skillSlotId;
        return new EquipSkillResponseBody();
    }

    Reply<AcquireTraditionResponseBody> BeginAgain(Player player, AcquireTraditionCommandBody command)
    {
        var (hero, self) = (player.Hero, player.Hero.Self);
        var next = Tables.traditions.FirstOrDefault(row => row.tradition == self.tradition + 1);
        var now = Realm.Data.TraditionOf(self);
        // Pay comes last, so nothing is charged without a next tradition or below the needed
        // level. The price is that of the tradition being left.
        if (next == null || self.level < Levels.OfTradition || !Pay(hero, now.requiredGold, now.requiredMagicPowder)) return NotNow;
        (self.tradition, self.level) = (next.tradition, 1);
        // The experience is read and cleared here, then handed to Gain once the hero stands at
        // level 1 of the new tradition.
        long ahead = hero.Of<LearnedAhead>().Exp;
        hero.Of<LearnedAhead>().Exp = 0;
        hero.Gain(Realm.Data, ahead);
        player.Show(new SEBTraditionAcquisitionEventBody { accountHeroId = hero.Id, tradition = self.tradition, level = self.level });
        return new AcquireTraditionResponseBody { accountHero = HeroForms.Own(Realm.Data, hero), vipLevel = self.vipLevel };
    }

    static bool Pay(Hero hero, long gold, long powder) => new Deal(hero).Pay(Currency.Gold, gold).Pay(Currency.MagicPowder, powder).Close() == null;
}
