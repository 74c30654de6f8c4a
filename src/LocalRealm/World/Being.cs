namespace Zererizoz.LocalRealm;

/// <summary>Whoever stands somewhere in the world.</summary>
abstract class Being
{
    /// <summary>Null before the being has come into the world, and after it has left.</summary>
    public Place Place { get; set; }

    public abstract PDVector3 Position { get; set; }
    public abstract float RotationY { get; set; }

    public bool IsWithin(Being other, double distance) => IsWithin(other.Position, distance);

    public bool IsWithin(PDVector3 point, double distance) => DistanceTo(point) <= distance;

    public float DistanceTo(Being other) => DistanceTo(other.Position);

    /// <summary>Measured across the ground, whatever the heights.</summary>
    public float DistanceTo(PDVector3 point) => float.Hypot(point.x - Position.x, point.z - Position.z);

    /// <returns>the being's new heading.</returns>
    public float Face(PDVector3 point) => RotationY = Headings.Along(point.x - Position.x, point.z - Position.z);

    // --- What players are told when the being comes into sight by itself, moves, and goes ---

    public abstract SEBServerEventBody Came { get; }
    public abstract SEBServerEventBody Moved { get; }
    public abstract SEBServerEventBody Went { get; }
}

static class Headings
{
    /// <summary>The rotation about the vertical axis, in degrees, of somebody who looks along a way across the ground.</summary>
    public static float Along(float x, float z) => MathF.Atan2(x, z) * 180 / MathF.PI;
}

/// <summary>A hero in the world: a player's, or one who lives in the realm.</summary>
/// <remarks>He is the same for as long as the realm runs: what others remember of him outlives his player's link.</remarks>
sealed partial class Person(Realm realm, Hero hero) : Fighter
{
    public Hero Hero => hero;

    /// <summary>Who plays him, or did so last; null for those who live in the realm.</summary>
    public Player Player { get; set; }

    /// <summary>He lives in the realm. A player's hero is none, also while his player is away.</summary>
    public bool IsResident => Player == null;

    /// <summary>When his player went out of play; null while he is in it.</summary>
    public double? LeftAt { get; set; }

    /// <summary>He hasn't left by himself: his link broke, his account has signed in anew, or the realm closes. He may be back soon.</summary>
    public bool IsCutOff { get; set; }

    /// <summary>Who has begun a fight with him, and when he struck last.</summary>
    public Dictionary<Person, double> Assailants { get; } = [];

    /// <summary>Null while he goes alone.</summary>
    public Party Party { get; set; }

    /// <summary>A resident stands still meanwhile.</summary>
    public bool IsTrading { get; set; }

    /// <summary>Whom the player sees. It stays empty for a resident.</summary>
    public HashSet<Being> Sight { get; } = [];

    /// <summary>All that the player sees, as he is told on arriving.</summary>
    public Change Surroundings => new([.. Sight], []);

    /// <summary>What a player's hero sees, or all that is in a resident's place.</summary>
    public IEnumerable<Being> InSight => Player != null ? Sight : Place?.Beings.Where(being => being != this) ?? [];

    public bool Sees(Being being) => Player != null ? Sight.Contains(being) : Place != null && being.Place == Place;

    /// <summary>His part in a run; null in the field.</summary>
    public Member Member { get; set; }

    /// <summary>The player's hero whose client moves this resident; null for all others.</summary>
    public Person Mover { get; init; }

    public override PDVector3 Position { get => hero.Stance.Position; set => hero.Stance = hero.Stance with { Position = value }; }
    public override float RotationY { get => hero.Stance.RotationY; set => hero.Stance = hero.Stance with { RotationY = value }; }

    /// <summary>Neither the dead nor those in the air strike, or are struck.</summary>
    public bool CanFight => IsAlive && !hero.IsInAir;

    /// <summary>The hero as others see him.</summary>
    public PDAccountHero Look => HeroForms.ForOthers(realm.Data, hero);

    public override SEBServerEventBody Came =>
        Member != null ? new SEBHeroEnterEventBody { accountHero = Look } : new SEBHeroInterestAreaEnterEventBody { accountHero = Look };
    public override SEBServerEventBody Moved => new SEBHeroMoveEventBody { accountHeroId = hero.Id, position = Position, rotationY = RotationY };
    public override SEBServerEventBody Went =>
        Member != null ? new SEBHeroExitEventBody { accountHeroId = hero.Id } : new SEBHeroInterestAreaExitEventBody { accountHeroId = hero.Id };
}

/// <summary>What a monster does by itself.</summary>
enum Manner
{
    /// <summary>It goes for whoever comes near or strikes it.</summary>
    Guards,

    /// <summary>It goes for the nearest hero, however far away he is.</summary>
    Hunts,

    Stands,

    /// <summary>It neither strikes nor can be struck.</summary>
    Sleeps,

    /// <summary>It strikes nobody. The clients walk it to a goal that they know, and report its steps.</summary>
    Runs,
}

/// <summary>A monster in the world, with all that players are told of it.</summary>
sealed partial class Creature(PDMonsterInstance record, WPDMonster kind) : Fighter
{
    public PDMonsterInstance Record => record;
    public WPDMonster Kind => kind;

    /// <summary>Who struck it last. It doesn't forget him, however far away he stands.</summary>
    public Person Attacker { get; set; }

    public Manner Manner { get; set; }

    /// <summary>Until then it stands still, and strikes nobody.</summary>
    public double BusyUntil { get; set; }

    /// <summary>When a player last struck it with a skill that he cast himself.</summary>
    public double SkilledAt { get; set; }

    /// <summary>The attributes by which a mode matches it to those who play. Otherwise it has those of its kind.</summary>
    public float[] Might { get; set; }

    /// <summary>Whether it leaves what the monsters of the field do.</summary>
    public bool HasLoot { get; set; } = true;

    /// <summary>Gold that it drops beside that.</summary>
    public int Purse { get; set; }

    /// <summary>Prizes that it drops beside that. None of them is ever lost.</summary>
    public int[] Booty { get; set; } = [];

    /// <summary>A great foe, which no blow pushes. What is only broken, such as a ship's cannon, is none.</summary>
    public bool IsBoss => kind.knockBackImmune && Manner != Manner.Stands;

    /// <summary>What each hero has taken from a monster on which all may fall; null for one that belongs to whoever strikes it down.</summary>
    public Dictionary<Person, int> Claims { get; } = record is PDContinentBossMonsterInstance ? [] : null;

    public override PDVector3 Position { get => record.position; set => record.position = value; }
    public override float RotationY { get => record.rotationY; set => record.rotationY = value; }

    public override SEBServerEventBody Came =>
        Place?.Run != null ? new SEBMonsterAddEventBody { monster = record } : new SEBMonsterInterestAreaEnterEventBody { monster = record };
    public override SEBServerEventBody Moved =>
        new SEBMonsterMoveEventBody { monsterInstanceId = record.instanceId, position = Position, rotationY = RotationY };
    public override SEBServerEventBody Went => new SEBMonsterInterestAreaExitEventBody { monsterInstanceId = record.instanceId };
}

/// <summary>What a monster has left behind, for the one who struck it down.</summary>
/// <param name="gear">null for gold and items.</param>
sealed class Drop(PDDropObject record, PDAccountHeroGearEx gear, Creature from, Person owner) : Being
{
    public PDDropObject Record => record;
    public PDAccountHeroGearEx Gear => gear;
    public Person Owner => owner;

    /// <summary>Null unless a party has shared it out.</summary>
    public Share Share { get; init; }

    /// <summary>A prize is the owner's, whatever comes: if he can't pick it up, it waits for him.</summary>
    public bool IsPrize { get; init; }

    /// <summary>The wind has it: its owner must run after it.</summary>
    public bool IsBlown { get; init; }

    public int MonsterId => from.Record.monsterId;

    public override PDVector3 Position { get => record.position; set => record.position = value; }
    public override float RotationY { get; set; }

    public override SEBServerEventBody Came => new SEBMonsterDropEventBody { monsterInstanceId = from.Record.instanceId, dropObject = record };
    public override SEBServerEventBody Moved => Came;
    public override SEBServerEventBody Went => new SEBDropObjectLifeEndEventBody { id = record.id };
}
