using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>
/// Heroes who live in the realm and give the town its life: each goes about his errands, stands where there is something to
/// see, and now and then leaves through a gate for a while.
/// </summary>
sealed class Townsfolk : Feature
{
    /// <summary>Apart from all numbers that players' heroes get.</summary>
    const int FirstId = 2_000_000_001;

    readonly record struct Resident(string Name, int HeroId, int TotalLevel, int Face, int CostumeSeries, int MountTier, int EnchantLevel);

    static readonly Resident[] residents =
    [
        new("Tamsin", 1, 14, 2, 0, 0, 0), new("Quillon", 2, 27, 1, 0, 0, 3), new("Bluebell", 3, 33, 3, 1, 0, 0),
        new("Korvath", 1, 58, 1, 0, 1, 7), new("Wrenfield", 2, 64, 2, 2, 1, 6), new("Oldmarrow", 3, 81, 1, 0, 2, 7),
        new("Hexarina", 31, 132, 2, 3, 3, 9), new("Grimbeard", 12, 168, 1, 0, 3, 9), new("Pip7", 2, 8, 3, 0, 0, 0),
        new("Sunnivar", 22, 215, 2, 5, 4, 11), new("LadyVex", 32, 340, 3, 7, 6, 13), new("Thornwick", 11, 420, 2, 0, 8, 15),
    ];

    readonly List<Walker> walkers = [];

    public override void Open()
    {
        var town = Realm.World.Continents[Continents.Town];
        for (int i = 0; i < residents.Length; i++)
        {
            var person = new Person(Realm, Make(residents[i], FirstId + i));
            Realm.World.Residents.Add(person);
            walkers.Add(new(person, town));
        }
    }

    public override void Service()
    {
        foreach (var walker in walkers) walker.GoOn(Realm.World.Now);
    }

    Hero Make(Resident resident, int id)
    {
        var (heroId, level) = (resident.HeroId, resident.TotalLevel);
        int title = Math.Min(1 + level / 60, Realm.Data.Tables.fames.Length);
        var hero = new Hero
        {
            Self = new()
            {
                accountHeroId = id, heroId = heroId, name = resident.Name, faceId = resident.Face,
                tradition = level / Classes.LevelsPerTradition, level = Math.Max(level % Classes.LevelsPerTradition, 1),
                achieveId = title, achieveTitleKey = $"ACHTITLE_NAME_{title:0000}", fameId = title, fameTitleKey = $"FAMETITLE_NAME_{title:0000}",
                strength = 10 + level, agility = 10 + level, intelligence = 10 + level, stamina = 10 + level, fp = 100,
            },
            CostumeId = resident.CostumeSeries == 0 ? 0 : Costumes.Id(resident.CostumeSeries, Classes.BaseOf(heroId)),
            MountTier = resident.MountTier,
        };
        int tier = Array.FindLastIndex(Gears.Levels, needed => needed <= level) + 1;
        NewGear.Wear(Realm.Data, hero, heroId > 10 ? tier : Math.Min(tier, Gears.Tiers), grade: Math.Min(1 + level / 40, Gears.Grades), resident.EnchantLevel);
        (hero.Self.hp, hero.Self.mp) = (HeroValues.MaxHp(Realm.Data, hero), HeroValues.MaxMp(Realm.Data, hero));
        return hero;
    }
}
