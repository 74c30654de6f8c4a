namespace Zererizoz.LocalRealm;

/// <summary>
/// What the story's great foes do beside striking, at the moments of each <see cref="GreatFoe"/>. Whoever sends the hero there has told
/// him of it, the client tells of it again, and then it takes the player's hand: automatic battle only bears it. A hero who has fallen is let off
/// lightly, so that nobody loses to it twice.
/// </summary>
sealed partial class Ordeals : Feature
{
    const double Lightly = 0.3;

    /// <summary>The words have gone from the screen before the blow falls, also where the client is slow.</summary>
    const double AfterTheWords = 0.5;

    /// <summary>What a foe does; each number is the seconds until it goes on.</summary>
    /// <param name="part">1, or less for whom it is to spare.</param>
    /// <param name="seconds">that the player has. So long his words stand.</param>
    delegate IEnumerator<double> Play(Creature foe, Person hero, double part, double seconds);

    /// <summary>By the foe: what he does at each of his moments. At those that are left he only speaks.</summary>
    readonly Dictionary<int, Play[]> plays;

    public Ordeals() => plays = new()
    {
        [GreatFoe.Snatch] = [CallTheCook],
        [GreatFoe.Liar] = [BreatheIn],
        [GreatFoe.Doorkeeper] = [Stamp],
        [GreatFoe.Grask] = [LookForIdlers],
        [GreatFoe.Darar] = [Toss],
        [GreatFoe.HarborWife] = [LiftTheLamp],
        [GreatFoe.Saltbone] = [CallToAttention],
        [GreatFoe.Hush] = [SwallowAllSound],
        [GreatFoe.Icewing] = [BreatheFrost, CountTheEggs],
        [GreatFoe.LastFounder] = [HeatUp],
        [GreatFoe.MirrorWeaver] = [HangUpMirrors],
        [GreatFoe.Hoarder] = [Clutch],
        [GreatFoe.Borrower] = [Shout, Stamp, Sulk],
    };

    sealed class Course(Creature foe, IEnumerator<double> moments)
    {
        public Creature Foe => foe;
        public IEnumerator<double> Moments => moments;
        public double Next;
    }

    readonly List<Course> underWay = [];

    /// <summary>A great foe's fight.</summary>
    sealed class Bout
    {
        /// <summary>The last of his moments that have come. Of several at once, only that one counts.</summary>
        public int Moment;

        /// <summary>Whom it was for.</summary>
        public Person Hero;

        /// <summary>The part of his life that he has earned to lose, and when he does.</summary>
        public double Blow, StrikesAt;

        /// <summary>Comes with the blow.</summary>
        public WPDHeroSkill Skill;

        public readonly List<Creature> Helpers = [];
    }

    readonly Dictionary<Creature, Bout> bouts = [];

    public override void Service()
    {
        foreach (var (foe, bout) in bouts)
            if (!bout.Hero.IsAlive || foe.Place == null || foe.Place.Run == null && foe.Attacker == null && foe.Hp == foe.MaxHp) End(foe, bout);
        foreach (var player in Realm.Players)
            if (player.Hero is { } hero && MainQuests.OpenObjective(hero) is { } goal && (goal.Feat == Feat.Win || plays.ContainsKey(goal.MonsterId))
                && Realm.World.Find(player) is { Place: not null, IsAlive: true } person && FoeOf(person, goal) is { } foe
                && (foe.Attacker == person || foe.Place.Run != null)) Begin(foe, person);
        underWay.RemoveAll(course => Realm.World.Now >= course.Next && !GoOn(course));
        foreach (var (foe, bout) in bouts)
            if (bout.Blow > 0 && Realm.World.Now >= bout.StrikesAt) Strike(foe, bout);
    }

    /// <returns>the great foe in sight to whom the hero's quest leads.</returns>
    Creature FoeOf(Person person, Objective goal) => person.Sight.OfType<Creature>().FirstOrDefault(creature =>
        PlaysOf(creature) != null
        && (creature.Place.Run is { } run ? goal.Ventures.Contains(run.Venture) : creature.Record.monsterId == goal.MonsterId));

    void Begin(Creature foe, Person hero)
    {
        int reached = GreatFoe.MomentsReached(foe.Record.monsterId, foe.Hp, foe.MaxHp);
        if (reached <= (bouts.TryGetValue(foe, out var bout) ? bout.Moment : 0)) return;
        bouts[foe] = bout ??= new();
        (bout.Moment, bout.Hero) = (reached, hero);
        var own = PlaysOf(foe);
        if (reached > own.Length) return;
        double seconds = GreatFoe.MomentOf(foe.Record.monsterId, reached).Seconds;
        bout.StrikesAt = Realm.World.Now + seconds + AfterTheWords;
        underWay.Add(new(foe, own[reached - 1](foe, hero, hero.Hero.Of<StoryProgress>().HasFallen ? Lightly : 1, seconds)));
    }

    /// <summary>
    /// The foe has fallen or the hero has, or the hero has broken off, and his foe has gone home and mended. Whoever has come to help him leaves. If they
    /// meet again, it all begins anew.
    /// </summary>
    void End(Creature foe, Bout bout)
    {
        bout.Hero.Hero.Of<StoryProgress>().HasFallen |= !bout.Hero.IsAlive;
        underWay.RemoveAll(course => course.Foe == foe);
        foreach (var helper in bout.Helpers) helper.Place?.Leave(helper);
        bouts.Remove(foe);
    }

    /// <returns>null for any other monster.</returns>
    Play[] PlaysOf(Creature foe) => plays.GetValueOrDefault(GreatFoe.Of(foe.Record.monsterId));

    /// <returns>false when it is over.</returns>
    bool GoOn(Course course)
    {
        if (!course.Moments.MoveNext()) return false;
        course.Next = Realm.World.Now + course.Moments.Current;
        return true;
    }
}
