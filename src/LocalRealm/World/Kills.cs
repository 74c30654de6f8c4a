namespace Zererizoz.LocalRealm;

/// <summary>What a hero learns from a monster that he has struck down, and what it counts for.</summary>
sealed class Kills : Feature
{
    public override void Open() => Realm.World.Slain += Reward;

    /// <summary>A victory that several have a claim on is each one's.</summary>
    void Reward(Creature creature, Person by)
    {
        foreach (var victor in creature.Claims?.Keys.Where(claimant => !claimant.IsResident) ?? [by])
            Realm.ActFor(victor.Hero, () => Reward(creature.Record, creature.IsBoss, victor));
    }

    void Reward(PDMonsterInstance slain, bool isBoss, Person by)
    {
        by.Hero.Player?.Send(new SEBMonsterKillEventBody { date = Today, monsterId = slain.monsterId, isBoss = isBoss });
        by.Hero.Did(new Deed.Slew(slain.monsterId, isBoss));
        MainQuests.OnKill(by.Hero, slain.monsterId);
        Teach(by, Monsters.Worth(slain.level));
    }

    void Teach(Person person, long exp)
    {
        var (hero, self) = (person.Hero, person.Hero.Self);
        int before = self.level;
        exp += (long)(exp * SpecialItems.Learning(Realm.Data, hero));
        hero.Gain(Realm.Data, exp);
        hero.Player?.Send(new SEBExpAcquisitionEventBody { acquiredExp = exp }.WithGrowthOf(hero));
        if (self.level == before) return;
        person.Place?.Announce(person, new SEBHeroLevelChangeEventBody
        {
            accountHeroId = hero.Id, level = self.level, maxHP = HeroValues.MaxHp(Realm.Data, hero),
        }, knows: person);
    }
}
