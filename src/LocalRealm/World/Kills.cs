namespace Zererizoz.LocalRealm;

/// <summary>What a hero learns from a monster that he has struck down, and what it counts for.</summary>
sealed class Kills : Feature
{
    public override void Open() => Realm.World.Slain += Reward;

    void Reward(Creature creature, Person by)
    {
        var record = creature.Record;
        by.Player.Send(new SEBMonsterKillEventBody { date = Today, monsterId = record.monsterId, isBoss = record is PDContinentBossMonsterInstance });
        by.Hero.Did(new Deed.Slew(record.monsterId, record is PDContinentBossMonsterInstance));
        MainQuests.OnKill(by.Player, record.monsterId);
        Teach(by, Monsters.Worth(record.level));
    }

    void Teach(Person person, long exp)
    {
        var (hero, self) = (person.Hero, person.Hero.Self);
        int before = self.level;
        exp += (long)(exp * SpecialItems.Learning(Realm.Data, hero));
        hero.Gain(Realm.Data, exp);
        person.Player.Send(new SEBExpAcquisitionEventBody { acquiredExp = exp }.WithGrowthOf(hero));
        if (self.level == before) return;
        person.Place.Announce(person, new SEBHeroLevelChangeEventBody
        {
            accountHeroId = hero.Id, level = self.level, maxHP = HeroValues.MaxHp(Realm.Data, hero),
        }, knows: person);
    }
}
