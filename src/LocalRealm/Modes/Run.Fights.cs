namespace Zererizoz.LocalRealm;

// Who fights whom in a run, and what comes of it.
abstract partial class Run
{
    /// <summary>The types of monsters, in the modes whose records tell them apart.</summary>
    protected const int CommonMonster = 1, BossMonster = 2;

    readonly List<Comrade> comrades = [];

    public IEnumerable<Creature> Creatures => places.SelectMany(place => place.Creatures);

    // --- What a mode adds ---

    /// <summary>Whether one hero may strike another, while the run is played.</summary>
    public virtual bool AreFoes(Member member, Member other) => member.Side != other.Side;

    /// <summary>Whether blows between heroes make enemies and leave guilt, as they do in the field.</summary>
    public virtual bool HasFieldRules => false;

    /// <summary>Whether a player may get up by the usual means: for free, for a stone or for diamonds.</summary>
    public virtual bool MayRise(Member member) => true;

    /// <summary>Whether the fallen get up for free, however often, and without using up the day's count.</summary>
    public virtual bool HasFreeRevivals => false;

    /// <summary>Whether fallen heroes get up by themselves when the run ends.</summary>
    protected virtual bool RaisesTheFallen => true;

    /// <summary>Where a fallen hero gets up.</summary>
    public virtual PDVector3 RisesAt(Member member) => member.Person.Position;

    const double UsualHelp = 0.33;

    /// <summary>How much of their strength residents show against monsters. They only help, so that none of those falls without the players.</summary>
    public virtual double HelpOfResidents => UsualHelp;

    /// <summary>After how many seconds a fallen resident gets up; null for never.</summary>
    public virtual double? RestOfResidents => 8;

    /// <summary>Where a resident goes who has nobody to fight; null lets him stand.</summary>
    public virtual PDVector3? GoalOf(Member resident) => null;

    /// <summary>Where the sides clash: a resident who arrives or gets up goes there first. If null, he goes for the nearest foe at once.</summary>
    public virtual PDVector3? Clash => null;

    protected virtual void OnHurt(Creature creature, Member by, int lost) { }

    /// <summary>The monster has left its place, and its loot lies there.</summary>
    protected virtual void OnSlain(Creature creature, Member by) { }

    /// <param name="by">null for a monster.</param>
    protected virtual void OnFallen(Member member, Member by) { }

    /// <summary>A drop has been picked up by its owner.</summary>
    public virtual void OnLooted(Drop drop) { }

    // --- Monsters ---

    /// <summary>The numbers of all monsters that have to fall before the run is won.</summary>
    protected virtual IEnumerable<int> Host => [];

    /// <summary>Those whom the run's monsters match: the players who are in when the first monster comes.</summary>
    protected virtual IEnumerable<Hero> Challengers => Members.Where(member => !member.IsResident).Select(member => member.Hero).DefaultIfEmpty(First);

    /// <summary>For whom the run was made, if it has monsters before he is in.</summary>
    protected virtual Hero First => Members.First().Hero;

    /// <summary>1 for a fight that asks for all that the players have.</summary>
    protected virtual double Severity => 1;

    /// <summary>How many times faster its monsters fall than one after the other: a blow meets several of those who close in together.</summary>
    protected virtual double Pace => 1;

    /// <summary>How strong the run's monsters are.</summary>
    protected Challenge Challenge
    {
        get => field ??=
            new(Realm.Data, [.. Challengers], (int)(Members.Count(member => member.IsResident) * HelpOfResidents / UsualHelp), timing.Limit,
                Host.Select(Realm.Data.Monster), Severity, Pace);
        set;
    }

    /// <summary>The attributes with which a monster strikes a member; null where it strikes all alike.</summary>
    public virtual float[] MightAgainst(Member member, Creature creature) => null;

    /// <summary>Puts a monster into the run, which makes it as strong as the players. Its HP may be set afterwards, as long as nobody has been told.</summary>
    /// <typeparam name="TRecord">the mode's kind of monster.</typeparam>
    /// <param name="isTold">false for one that the mode's own event or reply brings along.</param>
    /// <param name="place">null for the first.</param>
    protected Creature Spawn<TRecord>(int monsterId, PDVector3 position, Manner manner, bool isTold = false, Place place = null)
        where TRecord : PDMonsterInstance, new()
    {
        const float everywhere = 1_000;
        var creature = Realm.World.NewCreature<TRecord>(Realm.Data.Monster(monsterId), position);
        creature.Manner = manner;
        Challenge.Arm(creature);
        if (manner == Manner.Hunts) creature.Record.visibilityDistance = everywhere;
        (place ?? Place).Enter(creature, isTold);
        return creature;
    }

    /// <summary>All monsters of the run, as the mode's messages list them.</summary>
    protected TRecord[] Records<TRecord>() where TRecord : PDMonsterInstance => [.. Creatures.Select(creature => (TRecord)creature.Record)];

    /// <summary>One of so many points that lie evenly on a circle.</summary>
    protected static PDVector3 Around(PDVector3 middle, double radius, int index, int count)
    {
        var (sin, cos) = Math.SinCos(Math.Tau * index / count);
        return new(middle.x + (float)(radius * sin), middle.y, middle.z + (float)(radius * cos));
    }

    // --- What the world reports ---

    public void Wounded(Fighter target, Fighter by, int lost)
    {
        if (target is not Creature creature || by is not Person { Member: { } member }) return;
        member.Damage += lost;
        OnHurt(creature, member, lost);
    }

    public void Felled(Fighter target, Fighter by)
    {
        var victor = (by as Person)?.Member;
        if (Phase != Phase.Playing) return;
        if (target is Person { Member: { } fallen })
        {
            fallen.Deaths++;
            victor?.HeroKills += 1;
            OnFallen(fallen, victor);
        }
        else if (target is Creature creature && victor != null)
        {
            victor.MonsterKills++;
            OnSlain(creature, victor);
        }
    }

    /// <summary>How many residents go for somebody just now.</summary>
    public int CountOfThoseAt(Fighter foe) => comrades.Count(comrade => comrade.GoesFor(foe));

    void MoveResidents()
    {
        for (int i = 0; i < comrades.Count && Phase == Phase.Playing; i++) comrades[i].GoOn(Now);
    }
}
