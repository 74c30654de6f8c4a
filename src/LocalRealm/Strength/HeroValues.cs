using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>What something adds to an attribute. For an attribute that amplifies, 10,000 is 100 %.</summary>
readonly record struct Bonus(int AttrId, double Value);

/// <summary>A hero's attributes, added up as his client does it, and his battle power.</summary>
static class HeroValues
{
    public const float Amplifier = 10_000;

    /// <summary>All that raises attributes beside level, stats and the gear itself. A new source is one line.</summary>
    static IEnumerable<Bonus> Bonuses(GameData data, Hero hero) =>
    [
        .. Merits.Of(data, hero),
        .. Trophies.Bonuses(data, hero),
        .. MonsterBooks.Bonuses(data, hero),
        .. Champions.Bonuses(data, hero),
        .. GearValues.Sets(data, hero),
        .. MountTraining.Bonuses(data, hero),
        .. Wardrobes.Bonuses(data, hero),
        .. Stars.Bonuses(data, hero),
        .. MonthlyEvents.Bonuses(data, hero),
        .. OwnedPets.Bonuses(data, hero),
        .. Beadwork.Bonuses(data, hero),
        .. hero.Boons.SelectMany(boon => boon.Bonuses),
    ];

    /// <summary>The stat behind an attribute, and the attribute that amplifies it; 0 for none.</summary>
    static readonly (int AttrId, int Stat, int Amplifier)[] Derived =
    [
        (AttributeId.MaxHp, Stamina, HpAmp), (Accuracy, Agility, 0), (Dodge, Agility, 0),
        (PhysicalOffense, Strength, PhysicalOffenseAmp), (PhysicalDefense, Strength, PhysicalDefenseAmp),
        (MagicalOffense, Intelligence, MagicalOffenseAmp), (MagicalDefense, Intelligence, MagicalDefenseAmp),
    ];

    /// <returns>0 for an attribute that nothing amplifies, which is also what its amplifier counts.</returns>
    public static int AmplifierOf(int attrId) => Derived.FirstOrDefault(row => row.AttrId == attrId).Amplifier;

    static readonly (int AttrId, int BuffId)[] RaisedByGuilds =
    [
        (AttributeId.MaxHp, Guilds.Life), (PhysicalOffense, Guilds.Arms), (MagicalOffense, Guilds.Arms), (PhysicalDefense, Guilds.Walls),
        (MagicalDefense, Guilds.Walls),
    ];

    static readonly int[] WeakenedByGuilt = [PhysicalOffense, MagicalOffense, PhysicalDefense, MagicalDefense];

    /// <param name="states">what the states add that he is in.</param>
    /// <returns>the hero's totals, by attribute.</returns>
    public static float[] Totals(GameData data, Hero hero, params IEnumerable<Bonus> states)
    {
        var totals = Own(data, hero);
        GearValues.AddWorn(data, hero, totals);
        // Nothing but gear and elixirs raises the four stats.
        foreach (var (attrId, value) in Bonuses(data, hero).Concat(states))
            if (attrId > Stamina) totals[attrId] += (float)value;
        Derive(data, hero.Self.heroId, totals);
        float guilt = (float)FieldPvp.StepOf(data, hero).factor;
        foreach (int attrId in WeakenedByGuilt) totals[attrId] *= guilt;
        foreach (var (attrId, buffId) in RaisedByGuilds) totals[attrId] *= GuildHouse.Factor(data, hero, buffId);
        totals[AttributeId.MaxHp] = MathF.Floor(totals[AttributeId.MaxHp]);
        return totals;
    }

    /// <summary>Adds what the four stats give to a class, and amplifies.</summary>
    public static void Derive(GameData data, int classId, float[] totals)
    {
        var weights = data.Index(static tables => tables.statWeightingFactors, static row => (row.heroId, row.attrId));
        foreach (var (attrId, stat, amplifier) in Derived)
        {
            totals[attrId] += totals[stat] * (int)weights[(classId, attrId)].First().value;
            if (amplifier != 0) totals[attrId] *= totals[amplifier] / Amplifier + 1;
        }
    }

    static float[] Own(GameData data, Hero hero)
    {
        var (self, level) = (hero.Self, data.LevelOf(hero.Self));
        float[] totals = new float[FpConsume + 1];
        totals.Add(Strength,
            self.strength + self.statStrength, self.agility + self.statAgility, self.intelligence + self.statIntelligence, self.stamina + self.statStamina,
            self.maxHp + level.maxHp, self.maxMp + level.maxMp, self.physicalOffense + level.physicalOffense, self.magicalOffense + level.magicalOffense,
            self.physicalDefense + level.physicalDefense, self.magicalDefense + level.magicalDefense, self.accuracy + level.accuracy,
            self.dodge + level.dodge, self.critical + level.critical, self.block + level.block);
        foreach (var (stat, value) in SpecialItems.Elixirs(data, hero)) totals[stat] += (float)value;
        return totals;
    }

    /// <summary>Adds to attributes that follow each other.</summary>
    public static void Add(this float[] totals, int firstAttrId, params ReadOnlySpan<float> values)
    {
        for (int i = 0; i < values.Length; i++) totals[firstAttrId + i] += values[i];
    }

    /// <summary>Each attribute's part is rounded down by itself.</summary>
    public static int BattlePower(GameData data, Hero hero) => BattlePower(data, Totals(data, hero));

    public static int BattlePower(GameData data, float[] totals) =>
        data.Tables.attrs.Sum(attr => (int)MathF.Floor(totals[attr.attrId] * (attr.weightingFactor / Amplifier)));

    public static int MaxHp(GameData data, Hero hero) => (int)Totals(data, hero)[AttributeId.MaxHp];
    public static int MaxMp(GameData data, Hero hero) => hero.Self.maxMp + data.LevelOf(hero.Self).maxMp;

    /// <summary>In every blow there is steel and magic.</summary>
    public static float Offense(float[] totals) => totals[PhysicalOffense] + totals[MagicalOffense];

    public static int Offense(GameData data, Hero hero) => (int)Offense(Totals(data, hero));

    public static double AttackRange(GameData data, Hero hero) =>
        hero.Weapon is { } weapon ? data.Gear(weapon.gearId).attackRange : data.Tables.heros.First(row => row.heroId == hero.Self.heroId).attackRange;

    public static float MoveSpeed(GameData data, Hero hero) =>
        (float)(hero.Self.moveSpeed + data.LevelOf(hero.Self).moveSpeed) + hero.Worn.Sum(gear => gear.moveSpeed + gear.optMoveSpeed)
        + (float)(hero.IsInAir ? Mount(data, hero).moveSpeed : hero.Gait == Gait.Riding ? OwnedPets.LevelOf(data, hero.Companion).moveSpeed : 0);

    /// <returns>null if he has no mount.</returns>
    public static WPDMountTierLevel Mount(GameData data, Hero hero) =>
        data.Index(static tables => tables.mountTierLevels, static row => (row.tier, row.level))[(hero.MountTier, hero.Of<Stable>().Level)].FirstOrDefault();
}
