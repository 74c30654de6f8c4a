namespace Zererizoz.LocalRealm;

/// <summary>
/// Heroes who live in the realm and give the town its life: each goes about his day, stands where there is something to
/// see, and now and then leaves through a gate for a while. Some have a pet, and some ride it. Couriers fly over the first regions.
/// </summary>
sealed class Townsfolk : Feature
{
    /// <summary>Apart from all numbers that players' heroes get.</summary>
    const int FirstId = 2_000_000_001, FirstAbsenteeId = FirstId + 1_000;

    readonly record struct Resident(string Name, int HeroId, int TotalLevel, int Face, int CostumeSeries, int MountTier, int EnchantLevel,
        int PetId = 0, bool Rides = false);

    static readonly Resident[] residents =
    [
        new("Tamsin", 1, 14, 2, 0, 0, 0), new("Quillon", 2, 27, 1, 0, 0, 3, PetId: 1001), new("Bluebell", 3, 33, 3, 1, 0, 0, PetId: 2001),
        new("Korvath", 1, 58, 1, 0, 1, 7, PetId: 2002, Rides: true), new("Wrenfield", 2, 64, 2, 2, 1, 6), new("Oldmarrow", 3, 81, 1, 0, 2, 7),
        new("Hexarina", 31, 132, 2, 3, 3, 9, PetId: 2003), new("Grimbeard", 12, 168, 1, 0, 3, 9), new("Pip7", 2, 8, 3, 0, 0, 0),
        new("Sunnivar", 22, 215, 2, 5, 4, 11, PetId: 4003, Rides: true), new("LadyVex", 32, 340, 3, 7, 6, 13),
        new("Thornwick", 11, 420, 2, 0, 8, 15, PetId: 3004, Rides: true),
    ];

    /// <summary>One for each region, from the first.</summary>
    static readonly Resident[] fliers =
    [
        new("Larkspur", 3, 46, 2, 0, 1, 4, PetId: 1003), new("Galewick", 2, 72, 1, 0, 2, 6), new("Skyrra", 3, 95, 3, 2, 5, 7, PetId: 3002),
    ];

    /// <summary>They were last seen days ago, each longer than the one before.</summary>
    static readonly Resident[] absentees =
    [
        new("Fennick", 1, 61, 3, 0, 1, 4), new("Maribel", 3, 67, 2, 0, 1, 5), new("Dunstan", 1, 62, 1, 0, 0, 2), new("Yarrow", 2, 60, 3, 0, 0, 3),
    ];

    /// <summary>They are never in play, and known only from the boards.</summary>
    static readonly Resident[] notables =
    [
        new("Aldermere", 12, 388, 1, 4, 7, 14), new("Nightjar", 21, 296, 2, 0, 6, 12), new("Isolde", 31, 254, 3, 6, 5, 12),
        new("Brannoch", 11, 231, 3, 0, 5, 10), new("Quickthorn", 22, 187, 1, 0, 4, 10), new("Mossbeard", 11, 152, 2, 2, 3, 9),
        new("Emberlyn", 32, 141, 2, 0, 3, 8), new("Foxglove", 21, 118, 3, 1, 2, 8), new("Hob", 1, 99, 2, 0, 2, 7), new("Starling", 3, 88, 2, 0, 2, 6),
        new("Ravenna", 2, 77, 3, 0, 1, 6), new("Dunmore", 1, 66, 3, 0, 1, 5), new("Willowisp", 3, 52, 1, 0, 1, 4), new("Tuck", 1, 41, 1, 0, 0, 3),
        new("Pimpernel", 2, 30, 2, 0, 0, 2), new("Nettle", 3, 19, 2, 0, 0, 0),
    ];

    public static Hero[] Notables(GameData data) => [.. notables.Select((resident, i) => Make(data, resident, FirstAbsenteeId + absentees.Length + i))];

    /// <summary>Those of middling levels have joined one of them.</summary>
    static readonly GuildName[] guilds =
    [
        new(new("6c0de5a1-0001-4000-8000-000000000001"), "Lantern Watch"), new(new("6c0de5a1-0002-4000-8000-000000000002"), "Ember Company"),
    ];

    readonly List<Walker> walkers = [];
    readonly List<Courier> couriers = [];

    public override void Open()
    {
        var town = Realm.World.Continents[Continents.Town];
        foreach (var resident in residents) walkers.Add(new(MoveIn(resident), town));
        foreach (var (index, flier) in fliers.Index())
            couriers.Add(new(MoveIn(flier), Realm.World.Continents[index + 1], Rules.takeoffMotionDuration));
        foreach (var (index, absentee) in absentees.Index())
        {
            Realm.World.Unseen.Add(Make(Realm.Data, absentee, FirstAbsenteeId + index));
            Realm.World.Unseen[index].Of<GuildLife>().LastSeen = Realm.Now.DateTime.AddDays(-2 - 5 * index * index);
        }
        GuildFolk.Settle(Realm);
    }

    public static bool Includes(int heroId) => heroId >= FirstId;

    Person MoveIn(Resident resident)
    {
        var person = new Person(Realm, Make(Realm.Data, resident, FirstId + Realm.World.Residents.Count));
        Realm.World.Residents.Add(person);
        return person;
    }

    public override void Service()
    {
        bool isFeast = Realm.Players.Any(player => player.Hero is { } hero && MainQuests.GathersInTown(hero));
        foreach (var walker in walkers)
            if (isFeast) walker.MakeRoom(Realm.World.Now);
            else walker.GoOn(Realm.World.Now);
        foreach (var courier in couriers) courier.GoOn(Realm.World.Now);
    }

    /// <summary>
    /// The residents once more, to play in a run while they go on living in the town. Each is on foot, and has a health of his own.
    /// </summary>
    /// <param name="totalLevel">all come at about this level; null leaves each at his own.</param>
    public static IEnumerable<Hero> Doubles(Realm realm, int? totalLevel = null) => residents.Concat(fliers).Select((resident, i) =>
    {
        if (totalLevel is { } level) resident = resident with { HeroId = Classes.BaseOf(resident.HeroId), TotalLevel = Math.Max(level - i % 5, 1) };
        var hero = Make(realm.Data, resident with { Rides = false }, FirstId + i);
        hero.Guild = realm.World.Residents[i].Hero.Guild;
        return hero;
    });

    /// <summary>Somebody of that class and level with the gear that is usual there.</summary>
    public static Hero Usual(GameData data, int classId, int totalLevel) => Make(data, new("", classId, totalLevel, 1, 0, 0, 0), FirstId);

    static Hero Make(GameData data, Resident resident, int id)
    {
        var (heroId, level) = (resident.HeroId, resident.TotalLevel);
        int fame = Math.Min(1 + level / 40, data.Tables.fames.Length);
        // A guild or a title, never both: tall plates run into each other in a crowd.
        bool isInGuild = level is >= 60 and < 200 && !notables.Contains(resident);
        int title = level >= 200 ? fame : 0;
        var hero = new Hero
        {
            Self = new()
            {
                accountHeroId = id, heroId = heroId, name = resident.Name, faceId = resident.Face,
                tradition = level / Levels.OfTradition, level = Math.Max(level % Levels.OfTradition, 1),
                achieveId = title, achieveTitleKey = title == 0 ? null : $"ACHTITLE_NAME_{title:0000}",
                fameId = fame, fameTitleKey = $"FAMETITLE_NAME_{fame:0000}",
                strength = 10 + level, agility = 10 + level, intelligence = 10 + level, stamina = 10 + level, fp = 100,
                gold = (long)level * level * (500 + id % 11 * 73),
            },
            CostumeId = resident.CostumeSeries == 0 ? 0 : Costumes.Id(resident.CostumeSeries, Classes.BaseOf(heroId)),
            MountTier = resident.MountTier, Gait = resident.Rides ? Gait.Riding : Gait.OnFoot,
            Guild = isInGuild ? guilds[id % guilds.Length] : null,
        };
        if (resident.PetId != 0) hero.SendOut(hero.TakeInPet(resident.PetId));
        int tier = Gears.TierAt(level);
        NewGear.Wear(data, hero, heroId > 10 ? tier : Math.Min(tier, Gears.Tiers), grade: Math.Min(1 + level / 40, Gears.Grades), resident.EnchantLevel);
        (hero.Self.hp, hero.Self.mp) = (HeroValues.MaxHp(data, hero), HeroValues.MaxMp(data, hero));
        return hero;
    }
}
