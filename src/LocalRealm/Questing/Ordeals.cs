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
    delegate IEnumerator<double> Play(Bout bout);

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
        [GreatFoe.Hoarder] = [HoldOnToVoices],
        [GreatFoe.Borrower] = [Stamp, CountToTen, SitDown],
    };

    /// <summary>A great foe's fight, at the last of his moments that have come. Of several at once, only that one counts.</summary>
    /// <param name="Hero">whom it is for.</param>
    /// <param name="Part">of what it costs: 1, or less for whom it is to spare.</param>
    /// <param name="Seconds">that the player has. So long his words stand.</param>
    sealed record Bout(Creature Foe, Person Hero, int Moment, double Part, double Seconds)
    {
        /// <summary>Null when it is over.</summary>
        public IEnumerator<double> Play;

        public double GoesOnAt;

        /// <summary>The part of his life that the hero has earned to lose, and when he does.</summary>
        public double Blow, StrikesAt;

        /// <summary>Comes with the blow.</summary>
        public WPDHeroSkill Skill;

        /// <summary>Whoever or whatever has come to the foe's help, and leaves with the moment.</summary>
        public readonly List<Creature> Helpers = [];

        public bool IsFought => Foe.IsAlive && Hero.IsAlive && Hero.Sees(Foe);
    }

    readonly Dictionary<Creature, Bout> bouts = [];

    public override void Service()
    {
        foreach (var bout in bouts.Values)
            if (HasEnded(bout)) Forget(bout);
        foreach (var player in Realm.Players)
            if (player.Hero is { } hero && MainQuests.OpenObjective(hero) is { } goal && (goal.Feat == Feat.Win || plays.ContainsKey(goal.MonsterId))
                && Realm.World.Find(player) is { Place: not null, IsAlive: true } person && FoeOf(person, goal) is { } foe
                && (foe.Attacker == person || foe.Place.Run != null)) Begin(foe, person);
        foreach (var bout in bouts.Values) GoOn(bout);
    }

    /// <returns>the great foe in sight to whom the hero's quest leads.</returns>
    Creature FoeOf(Person person, Objective goal) => person.Sight.OfType<Creature>().FirstOrDefault(creature =>
        PlaysOf(creature) != null
        && (creature.Place.Run is { } run ? goal.Ventures.Contains(run.Venture) : creature.Record.monsterId == goal.MonsterId));

    /// <returns>null for any other monster.</returns>
    Play[] PlaysOf(Creature foe) => plays.GetValueOrDefault(GreatFoe.Of(foe.Record.monsterId));

    void Begin(Creature foe, Person hero)
    {
        int reached = GreatFoe.MomentsReached(foe.Record.monsterId, foe.Hp, foe.MaxHp);
        var earlier = bouts.GetValueOrDefault(foe);
        if (reached <= (earlier?.Moment ?? 0)) return;
        if (earlier != null) Finish(earlier);
        double seconds = GreatFoe.MomentOf(foe.Record.monsterId, reached).Seconds;
        var bout = bouts[foe] = new(foe, hero, reached, hero.Hero.Of<StoryProgress>().HasFallen ? Lightly : 1, seconds)
        {
            StrikesAt = Realm.World.Now + seconds + AfterTheWords,
        };
        bout.Play = PlaysOf(foe).ElementAtOrDefault(reached - 1)?.Invoke(bout);
    }

    void GoOn(Bout bout)
    {
        double now = Realm.World.Now;
        if (!bout.IsFought) Finish(bout);
        if (bout.Play != null && now >= bout.GoesOnAt)
        {
            if (bout.Play.MoveNext()) bout.GoesOnAt = now + bout.Play.Current;
            else Finish(bout);
        }
        if (bout.Blow > 0 && now >= bout.StrikesAt) Strike(bout);
    }

    static void Finish(Bout bout)
    {
        bout.Play = null;
        foreach (var helper in bout.Helpers) helper.Place?.Leave(helper);
        bout.Helpers.Clear();
    }

    /// <summary>The foe has fallen or the hero has, or the hero has broken off, and his foe has gone home and mended.</summary>
    static bool HasEnded(Bout bout) =>
        !bout.Hero.IsAlive || bout.Foe.Place == null || bout.Foe is { Place.Run: null, Attacker: null } && bout.Foe.Hp == bout.Foe.MaxHp;

    /// <summary>If they meet again, it all begins anew.</summary>
    void Forget(Bout bout)
    {
        bout.Hero.Hero.Of<StoryProgress>().HasFallen |= !bout.Hero.IsAlive;
        Finish(bout);
        bouts.Remove(bout.Foe);
    }
}
