using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>
/// What a main quest asks for, by the client's numbers. For a deed the hero goes to its place by himself, and fights there until it
/// is done; a deed alone is left to the player.
/// </summary>
public enum QuestKind { Talk = 1, Kill = 2, Gather = 3, Deed = 4, DeedAlone = 5, Mode = 6 }

/// <summary>Feats of which only the realm knows that they are done.</summary>
public enum Feat { None, Visit, ReachLevel, WearNecklace, Ride, Fly }

/// <summary>The people of the story, by their numbers as NPCs.</summary>
enum Who { Hero = 0, Oswin = 1, Ysolde = 6, Lio = 11, Nessa = 12, Odo = 21, Brisa = 22, Halvar = 31, Inari = 32 }

/// <summary>A main quest. It begins with its talk, and ends with the thanks of whoever it leads to.</summary>
/// <param name="Level">what a hero who plays nothing but the story has reached with its reward.</param>
sealed record Step(Words Name, Objective Objective, Who To, int Level)
{
    public required (Who Speaker, string English, string Korean)[] Talk { get; init; }
    public required Words Thanks { get; init; }
    public Gift[] Gifts { get; init; } = [];
}

/// <param name="Guide">the quest's line on the screen.</param>
sealed record Objective(QuestKind Kind, Words Guide)
{
    const int StoryDungeon = -1;

    /// <summary>A mode has a negative number in its place.</summary>
    public int Continent { get; init; }
    public (float X, float Z) Place { get; init; }
    public int MonsterId { get; init; }
    public int ItemId { get; init; }

    /// <summary>Of monsters or items; the level that is to be reached.</summary>
    public int Count { get; init; }
    public Feat Feat { get; init; }

    public PDVector3 Position => Continents.At(Math.Max(Continent, Continents.Town), Place.X, Place.Z);

    public static Objective Talk => new(QuestKind.Talk, ("", ""));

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

    public static Objective Dungeon(Words guide) => new(QuestKind.Mode, guide) { Continent = StoryDungeon };
}

/// <summary>What a quest brings beside experience, gold and potions.</summary>
abstract record Gift
{
    public sealed record Item(int Id, int Count) : Gift;

    /// <summary>Of the hero's class.</summary>
    public sealed record Gear(int Type, int Tier, int Grade) : Gift;

    /// <param name="IsGreat">the class's weapon for both hands, instead of the one that it begins with.</param>
    public sealed record Weapon(int Tier, int Grade, bool IsGreat = false) : Gift;

    /// <summary>It goes straight to his purse, and stands in no list of rewards.</summary>
    public sealed record Money(Currency Currency, int Amount) : Gift;

    public sealed record Pet(int Id) : Gift;

    public sealed record Mount : Gift;
}
