namespace Zererizoz.LocalRealm;

/// <summary>Feats of which only the realm knows that they are done.</summary>
public enum Feat { None, Visit, ReachLevel, WearNecklace, Ride, Fly, MakeRoom, DailyRound, SuppressionRound, Draw, Enter, Win, Use }

/// <summary>What a player's own hand can do on a hunt, and automatic battle can't. Nobody needs it, but it makes the hunt shorter.</summary>
enum Knack
{
    None,

    /// <summary>The prey faints at a blow that he strikes himself.</summary>
    Startling,

    /// <summary>The prey's finds blow about, and who runs after them has them sooner.</summary>
    Catching,
}

/// <summary>The people of the story, by their numbers as NPCs.</summary>
enum Who
{
    Hero = 0, Oswin = 1, Mirelle = 2, Ysolde = 6, Lio = 11, Nessa = 12, Odo = 21, Brisa = 22, Halvar = 31, Inari = 32, Cole = 41, Pia = 42, Una = 51, Wick = 52,
    Ketta = 61, Imri = 71, Sael = 81, Quill = 82, Noll = 91, Thora = 95,
}

/// <summary>A main quest. It begins with its talk, and ends with the thanks of whoever it leads to.</summary>
/// <param name="Level">what a hero who plays nothing but the story has reached with its reward.</param>
sealed record Step(Words Name, Objective Objective, Who To, int Level)
{
    public required (Who Speaker, string English, string Korean)[] Talk { get; init; }
    public required Words Thanks { get; init; }
    public Gift[] Gifts { get; init; } = [];

    /// <summary>Beside what its level brings: for a price that the next step asks.</summary>
    public int Gold { get; init; }

    /// <summary>So many steps made by rule lead up to it: see <see cref="Chores"/>.</summary>
    public int ChoresBefore { get; init; }

    /// <summary>Of the bag, for its gifts and for the prizes of the mode that it leads into.</summary>
    public int Slots => Gifts.Count(gift => gift is not Gift.Money) + Objective.Feat switch
    {
        Feat.Win => 2,
        Feat.Enter or Feat.DailyRound or Feat.SuppressionRound => 1,
        _ => 0,
    };
}

/// <param name="Guide">the quest's line on the screen.</param>
sealed record Objective(QuestKind Kind, Words Guide)
{
    /// <summary>The slots of the bag that a hero frees when the story asks for room.</summary>
    public const int Room = 30;

    /// <summary>A mode has its <see cref="QuestWay"/> in its place.</summary>
    public int Continent { get; init; }
    public (float X, float Z) Place { get; init; }
    public int MonsterId { get; init; }
    public int ItemId { get; init; }

    /// <summary>Of monsters or items; the level that is to be reached.</summary>
    public int Count { get; init; }
    public Feat Feat { get; init; }

    /// <summary>Any one of them is to be entered, or won.</summary>
    public Venture[] Ventures { get; init; } = [];

    public Knack Knack { get; init; }

    public Facility Facility { get; init; }

    /// <summary>What it takes, or what is taught with it. The step before gives it.</summary>
    public Gift[] Needs { get; init; } = [];

    /// <summary>Of the story dungeon.</summary>
    public int DungeonId { get; init; }

    /// <summary>The way is so long that the hero is brought there.</summary>
    public bool IsFar { get; init; }

    public PDVector3 Position => Continents.At(Math.Max(Continent, Continents.Town), Place.X, Place.Z);

    public static Objective Talk => new(QuestKind.Talk, ("", ""));
    public static Objective Journey => Talk with { IsFar = true };

    public static Objective Kill(int count, int monsterId, Words guide) => new(QuestKind.Kill, guide + ("{0}/{1}", "{0}/{1}"))
    {
        Continent = Monsters.ContinentOf(monsterId), Place = Monsters.HauntOf(monsterId), MonsterId = monsterId, Count = count,
    };

    public static Objective Gather(int count, int itemId, int monsterId, Words guide) =>
        Kill(count, monsterId, guide) with { Kind = QuestKind.Gather, ItemId = itemId };

    public static Objective Visit(int continentId, float x, float z, Words guide) =>
        new(QuestKind.Deed, guide) { Feat = Feat.Visit, Continent = continentId, Place = (x, z) };

    public static Objective Reach(int level, int monsterId) => new(QuestKind.Deed, ($"Reach level {level}", $"{level}레벨 달성"))
    {
        Feat = Feat.ReachLevel, Continent = Monsters.ContinentOf(monsterId), Place = Monsters.HauntOf(monsterId), Count = level,
    };

    public static Objective Do(Feat feat, Words guide) => new(QuestKind.DeedAlone, guide) { Feat = feat };

    public static Objective MakeRoom => Do(Feat.MakeRoom, ($"Free {Room} slots of your bag", $"가방 {Room}칸 비우기"));

    /// <summary>The last level of a tradition leads no further by experience.</summary>
    public static Objective Tradition(int tradition) =>
        Do(Feat.ReachLevel, ("Take on the next tradition: press Character", "캐릭터 메뉴에서 다음 전승 받기")) with { Count = tradition * Levels.OfTradition + 1 };

    public static Objective Use(Facility facility, Words guide, params Gift[] needs) => Do(Feat.Use, guide) with { Facility = facility, Needs = needs };

    /// <summary>A mode to which the player finds his own way.</summary>
    public static Objective Try(Venture venture, Words guide) => Do(Feat.Enter, guide) with { Ventures = [venture] };

    /// <summary>The client counts these as done once the hero is in.</summary>
    public static Objective Enter(QuestWay way, Words guide, params Venture[] ventures) =>
        new(QuestKind.Mode, guide) { Feat = Feat.Enter, Continent = (int)way, Ventures = ventures };

    public static Objective Win(QuestWay way, Words guide, Venture venture) => Enter(way, guide, venture) with { Feat = Feat.Win };

    public static Objective Dungeon(int dungeonId, Words guide) => Win(QuestWay.StoryDungeon, guide, Venture.StoryDungeon) with { DungeonId = dungeonId };
}

/// <summary>What a quest brings beside experience, gold and potions.</summary>
abstract record Gift
{
    public sealed record Item(int Id, int Count) : Gift;

    /// <summary>Of the hero's class. Only a mercenary gets a shield.</summary>
    public sealed record Gear(int Type, int Tier, int Grade, int Enchant = 0) : Gift;

    /// <param name="IsGreat">the class's weapon for both hands, instead of the one that it begins with.</param>
    public sealed record Weapon(int Tier, int Grade, bool IsGreat = false) : Gift;

    /// <summary>It goes straight to his purse, and stands in no list of rewards.</summary>
    public sealed record Money(Currency Currency, int Amount) : Gift;

    public sealed record Pet(int Id) : Gift;

    public sealed record Mount : Gift;
}
