namespace Zererizoz.Client;

// The attributes that the hero has in the end. Sums are 32-bit, and added up in the order in which the server does it, so
// that both come to the same last digit.
public partial class Character
{
    const float Amplifier = 10000; // what amplifying attributes are held in; those of gear are fractions already

    public float TotalMaxHp { get; private set; } // as last computed
    public float TotalAccuracy => GetTotal(AttributeId.Accuracy);
    public float TotalDodge => GetTotal(AttributeId.Dodge);
    public float TotalCritical => GetTotal(AttributeId.Critical);
    public float TotalBlock => GetTotal(AttributeId.Block);
    public float TotalPhysicalOffense => GetTotal(AttributeId.PhysicalOffense);
    public float TotalMagicalOffense => GetTotal(AttributeId.MagicalOffense);
    public float TotalPhysicalDefense => GetTotal(AttributeId.PhysicalDefense);
    public float TotalMagicalDefense => GetTotal(AttributeId.MagicalDefense);
    public float TotalHpPerHit => GetTotal(AttributeId.HpPerHit);
    public float TotalAddDamage => GetTotal(AttributeId.AddDamage);
    public float TotalDamageReduction => GetTotal(AttributeId.DamageReduction);
    public float TotalOptDamageReflex => GetTotal(AttributeId.DamageReflex);

    /// <summary>HP above a lowered maximum are lost.</summary>
    public void UpdateTotalMaxHp()
    {
        TotalMaxHp = GetTotal(AttributeId.MaxHp);
        if (TotalMaxHp < Hp) Hp = HpBar = (int)TotalMaxHp;
    }

    // --- Speeds ---

    public float TotalMoveSpeed => SumOfGear(EquippedHeroGearList, onlyUsable: true, AttributeId.MoveSpeed) + LevelRow.MoveSpeed;
    public float FlightMoveSpeed => MountTierLevel is { } mount ? TotalMoveSpeed + mount.MoveSpeed : 0;
    public float RidePetMoveSpeed => HeroPet is { } pet ? TotalMoveSpeed + pet.MoveSpeed : 0;

    /// <summary>How much the hero does in a while, as the hero's page shows it.</summary>
    public float TotalAttackSpeed
    {
        get
        {
            int offense = ParentHeroId == HeroClass.Magician ? MagicalOffense + LevelRow.MagicalOffense : PhysicalOffense + LevelRow.PhysicalOffense;
            float speed = SumOfGear(EquippedHeroGearList, onlyUsable: true, AttributeId.AttackSpeed) + (AttackSpeed + LevelRow.AttackSpeed);
            return (offense + TotalHpPerHit + TotalAddDamage) * speed;
        }
    }

    // --- How a total is made ---

    [Flags]
    enum Sources { Mount = 1, Constellations = 2, Pets = 4, Beads = 8 }

    /// <summary>What raises an attribute beside the sources that raise all of them.</summary>
    static Sources SourcesOf(int attrId) => attrId switch
    {
        AttributeId.MaxHp or AttributeId.Accuracy or AttributeId.Dodge or AttributeId.PhysicalOffense or AttributeId.MagicalOffense
            or AttributeId.PhysicalDefense or AttributeId.MagicalDefense
            => Sources.Mount | Sources.Constellations | Sources.Pets | Sources.Beads,
        AttributeId.HpPerHit => Sources.Mount | Sources.Pets | Sources.Beads,
        AttributeId.Critical => Sources.Pets,
        AttributeId.Block => Sources.Beads,
        _ => Sources.Pets | Sources.Beads,
    };

    /// <summary>The attribute that amplifies another one, and the guild's buff that does; 0 for those that nothing amplifies.</summary>
    static (int AttrId, int GuildBuffId) AmplifierOf(int attrId) => attrId switch
    {
        AttributeId.MaxHp => (AttributeId.HpAmp, 1),
        AttributeId.PhysicalOffense => (AttributeId.PhysicalOffenseAmp, 2),
        AttributeId.MagicalOffense => (AttributeId.MagicalOffenseAmp, 2),
        AttributeId.PhysicalDefense => (AttributeId.PhysicalDefenseAmp, 3),
        AttributeId.MagicalDefense => (AttributeId.MagicalDefenseAmp, 3),
        _ => default,
    };

    float GetTotal(int attrId) => GetTotal(attrId, EquippedHeroGearList, onlyUsable: true);

    /// <param name="onlyUsable">leaves out gear that asks for more than the hero has.</param>
    float GetTotal(int attrId, List<EquippedHeroGear> gears, bool onlyUsable)
    {
        float flat = AddBonuses(GetOwnValue(attrId) + SumOfGear(gears, onlyUsable, attrId), attrId, unit: 1);
        var amplifier = AmplifierOf(attrId);
        if (amplifier.AttrId == 0) return flat;

        bool isDefense = attrId is AttributeId.PhysicalDefense or AttributeId.MagicalDefense;
        float ofGear = SumOfGear(gears, onlyUsable, amplifier.AttrId);
        float factor = isDefense
            ? AddBonuses(ofGear + 1, amplifier.AttrId, Amplifier)
            : AddBonuses(ofGear, amplifier.AttrId, Amplifier) + 1;
        float guild = GuildBuffList[amplifier.GuildBuffId - 1] is { IsLive: true } buff ? buff.Value : 1;
        return attrId == AttributeId.MaxHp ? MathF.Floor(guild * (factor * flat)) : guild * (factor * flat * (ChaoticStep?.Factor ?? 1));
    }

    /// <summary>What the hero has without gear and bonuses.</summary>
    int GetOwnValue(int attrId)
    {
        var level = LevelRow;
        return attrId switch
        {
            AttributeId.MaxHp => MaxHp + level.MaxHp + FromStat(OfHero.Stamina),
            AttributeId.Accuracy => Accuracy + level.Accuracy + FromStat(OfHero.Agility),
            AttributeId.Dodge => Dodge + level.Dodge + FromStat(OfHero.Agility),
            AttributeId.PhysicalOffense => PhysicalOffense + level.PhysicalOffense + FromStat(OfHero.Strength),
            AttributeId.MagicalOffense => MagicalOffense + level.MagicalOffense + FromStat(OfHero.Intelligence),
            AttributeId.PhysicalDefense => PhysicalDefense + level.PhysicalDefense + FromStat(OfHero.Strength),
            AttributeId.MagicalDefense => MagicalDefense + level.MagicalDefense + FromStat(OfHero.Intelligence),
            AttributeId.Critical => Critical + level.Critical,
            AttributeId.Block => Block + level.Block,
            _ => 0,
        };

        int FromStat(int stat) => stat * Config.GetStatWeightingFactor(CharacterId, attrId);
    }

    float SumOfGear(List<EquippedHeroGear> gears, bool onlyUsable, int attrId)
    {
        float sum = 0;
        foreach (var worn in gears)
            if (!onlyUsable || (OfHero + ofGear).Suffice(worn.HeroGear)) sum += worn.HeroGear.GetTotal(attrId);
        return sum;
    }

    float AddBonuses(float sum, int attrId, float unit)
    {
        var sources = SourcesOf(attrId);
        sum += GetBuffValue(attrId) / unit;
        if ((sources & Sources.Mount) != 0) sum += MountTierLevel?.GetValue(attrId) ?? 0;
        if ((sources & Sources.Constellations) != 0) sum += GetConstellationBuff(attrId);
        if (HeroPet != null)
        {
            if ((sources & Sources.Pets) != 0) sum += GetPetBuff(attrId, part: 0) / unit;
            if ((sources & Sources.Beads) != 0) sum += GetBeadBuff(attrId) / unit;
        }
        sum += GetPetCollectionBuff(attrId) / unit;
        sum += GetCostumeCollectionBuff(attrId) / unit;
        sum += GetMountBreathBuff(attrId) / unit;
        sum += GetMountBreathSetBuff(attrId) / unit;
        sum += GetMountAdditionalEnchantBuff(attrId) / unit;
        sum += GetAchieveTrophyBuff(attrId) / unit;
        sum += GetAchieveTrophyAdditionalBuff(attrId) / unit;
        sum += GetFameTrophyBuff(attrId) / unit;
        sum += GetFameTrophyAdditionalBuff(attrId) / unit;
        return sum;
    }
}
