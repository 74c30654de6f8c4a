namespace Zererizoz.LocalRealm;

/// <summary>A weapon's skill degree rises with each monster that it strikes down, as far as its grade allows. Each step makes it hit harder.</summary>
sealed class WeaponMastery : Feature
{
    public override void Open() => Realm.World.Slain += (_, by) => Practise(by.Player);

    void Practise(Player player)
    {
        if (player.Hero.Weapon is not { } weapon) return;
        int most = Tables.gearGrades.First(row => (row.gearId, row.grade) == (weapon.gearId, weapon.grade)).maxSkillDegree;
        if (weapon.skillDegree >= most) return;
        weapon.skillDegree = Math.Min(weapon.skillDegree + Rules.gearSkillDegreeIncreaseAmount, most);
        player.Send(new SEBGearSkillDegreeChangedEventBody { gearId = weapon.id, skillDegree = weapon.skillDegree });
    }

    /// <returns>a base offense of the gear, as the step that it has reached raises it.</returns>
    public static int Raise(GameData data, PDAccountHeroGearEx gear, int offense)
    {
        if (gear.skillDegree == 0) return offense;
        var reached = data.Index(static tables => tables.gearSkillDegreeSteps, static row => (row.gearId, row.grade))[(gear.gearId, gear.grade)]
            .LastOrDefault(step => step.requiredSkillDegree <= gear.skillDegree);
        return (int)(offense * (float)(reached?.offenseFactor ?? 1));
    }
}
