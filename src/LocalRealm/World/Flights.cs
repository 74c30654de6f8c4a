namespace Zererizoz.LocalRealm;

/// <summary>A tired mount rests by the clock, also while the player is away.</summary>
[Saved("MountRest")]
sealed class MountRest
{
    /// <summary>When the next flight points come back; null while none do.</summary>
    public Deadline Next { get; set; }
}

/// <summary>
/// Players take off and land. A step breaks the cast before a take-off. In the air a mount uses up its flight points, and soon after the
/// last the hero is put down in the middle of the region; on the ground the points come back.
/// </summary>
sealed class Flights : Feature
{
    const int NotNow = 101, NotHere = 102, TooTired = 103;
    const int ForTheWayUp = 10;
    const double TiresEvery = 4, Falls = 5;

    /// <summary>How far a hero may sway during his cast, and how much too early he may end it.</summary>
    const float Sway = 0.5f, Early = 0.5f;

    sealed class Flier
    {
        public PDVector3 CastAt;
        public double CastEnds, Tires;
    }

    readonly Dictionary<Player, Flier> fliers = [];

    double Now => Realm.World.Now;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<StartTakeOffMotionCommandBody, StartTakeOffMotionResponseBody>(Cast);
        commands.Play<StartTakeOffCommandBody, StartTakeOffResponseBody>(Rise);
        commands.Play<CompleteTakeOffCommandBody, CompleteTakeOffResponseBody>(Fly);
        commands.Play<StartLandingCommandBody, StartLandingResponseBody>(Descend);
        commands.Play<CompleteLandingCommandBody, CompleteLandingResponseBody>(Land);
    }

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot) => Rest(hero);

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        fliers[player] = new();
        Rest(player.Hero);
        (entry.fp, entry.fpAutoRecoveryRemainingTime) = (player.Hero.Self.fp, SecondsToRest(player.Hero));
    }

    /// <summary>Wherever he was, his mount is on the ground now.</summary>
    public override void OnLeft(Player player)
    {
        if (fliers.Remove(player)) Rest(player.Hero);
    }

    /// <returns>the player's hero, if he is in a place and goes in that gait.</returns>
    Person Going(Player player, Gait gait) => Realm.World.Find(player) is { Place: not null } person && person.Hero.Gait == gait ? person : null;

    // --- Up and down ---

    Reply<StartTakeOffMotionResponseBody> Cast(Player player, StartTakeOffMotionCommandBody command)
    {
        var hero = player.Hero;
        if (Going(player, Gait.OnFoot) is not { IsAlive: true } person || hero.MountTier == 0) return NotNow;
        if (person.Member != null || !Continents.HasSky(hero.ContinentId) || !person.Place.Contains(command.position, command.rotationY)) return NotHere;
        person.Place.Move(person, command.position, person.RotationY);
        (fliers[player].CastAt, fliers[player].CastEnds) = (command.position, Now + Rules.takeoffMotionDuration);
        person.GoOver(Gait.Casting);
        return new StartTakeOffMotionResponseBody();
    }

    Reply<StartTakeOffResponseBody> Rise(Player player, StartTakeOffCommandBody command)
    {
        if (Going(player, Gait.Casting) is not { } person) return NotNow;
        var hero = player.Hero;
        if (hero.Self.fp <= 0 || Now < fliers[player].CastEnds - Early)
        {
            person.GoOver(Gait.OnFoot);
            return hero.Self.fp <= 0 ? TooTired : NotNow;
        }
        fliers[player].Tires = Now + TiresEvery;
        person.GoOver(Gait.Rising);
        return new StartTakeOffResponseBody { fp = hero.Self.fp, realMoveSpeed = HeroValues.MoveSpeed(Realm.Data, hero) };
    }

    Reply<CompleteTakeOffResponseBody> Fly(Player player, CompleteTakeOffCommandBody command)
    {
        if (Going(player, Gait.Rising) is not { } person) return NotNow;
        person.Position = new(person.Position.x, Continents.Sky, person.Position.z);
        person.GoOver(Gait.Flying);
        return new CompleteTakeOffResponseBody();
    }

    Reply<StartLandingResponseBody> Descend(Player player, StartLandingCommandBody command)
    {
        if (Going(player, Gait.Flying) is not { } person) return NotNow;
        if (!Continents.Contains(player.Hero.ContinentId, command.position, command.rotationY)) return NotHere;
        (person.Position, person.RotationY) = (command.position, command.rotationY);
        person.GoOver(Gait.Landing);
        return new StartLandingResponseBody();
    }

    Reply<CompleteLandingResponseBody> Land(Player player, CompleteLandingCommandBody command)
    {
        if (Going(player, Gait.Landing) is not { } person) return NotNow;
        person.GoOver(Gait.OnFoot);
        return new CompleteLandingResponseBody { fp = player.Hero.Self.fp, realMoveSpeed = HeroValues.MoveSpeed(Realm.Data, player.Hero) };
    }

    // --- As time passes ---

    public override void Service()
    {
        foreach (var (player, flier) in fliers)
        {
            if (Realm.World.Find(player) is not { } person) continue;
            if (person.Hero.Gait == Gait.Casting) WatchCast(person, flier);
            else if (person.Hero.Gait == Gait.Flying && Now >= flier.Tires) Tire(person, flier);
            Recover(person);
        }
    }

    static void WatchCast(Person person, Flier flier)
    {
        bool standsStill = MathF.Abs(person.Position.x - flier.CastAt.x) < Sway && MathF.Abs(person.Position.z - flier.CastAt.z) < Sway;
        if (standsStill && person.IsAlive) return;
        person.GoOver(Gait.OnFoot);
        person.Player.Send(new SEBHeroTakeOffMotionCanceledEventBody { accountHeroId = person.Hero.Id });
    }

    void Tire(Person person, Flier flier)
    {
        var self = person.Hero.Self;
        if (self.fp <= 0)
        {
            PutDown(person);
            return;
        }
        self.fp = Math.Max(self.fp - HeroValues.Mount(Realm.Data, person.Hero).fpConsume, 0);
        flier.Tires = Now + (self.fp > 0 ? TiresEvery : Falls);
        person.Player.Send(new SEBConsumeMountFPEventBody { fp = self.fp });
    }

    void PutDown(Person person)
    {
        var start = Tables.continents[person.Hero.ContinentId];
        person.Position = new((float)start.startXPosition, 0, (float)start.startZPosition);
        person.GoOver(Gait.OnFoot);
        person.Place.Move(person, person.Position, person.RotationY);
        var change = person.Place.Update(person);
        // Clients read only what has come into sight there.
        foreach (var gone in change.Went) person.Player.Send(gone.Went);
        var end = Blank.Of<SEBMyEndFlyEventBody>();
        (end.position, end.rotationY, end.addedAccountHeroes, end.addedMonsters) = (person.Position, person.RotationY, change.Heroes, change.Monsters);
        person.Player.Send(end);
    }

    int MaxFp(Hero hero) => Realm.Data.TraditionOf(hero.Self).maxFP;

    /// <summary>Takes the flight points that an entry costs.</summary>
    /// <returns>what gives them back. Some may have come by rest meanwhile, and nobody rests beyond the most.</returns>
    public static Action Charge(Realm realm, Hero hero, int fp)
    {
        int most = Math.Max(realm.Data.TraditionOf(hero.Self).maxFP, hero.Self.fp);
        hero.Self.fp -= fp;
        return () => hero.Self.fp = Math.Max(hero.Self.fp, Math.Min(hero.Self.fp + fp, most));
    }

    bool IsRested(Hero hero) => hero.Self.fp >= MaxFp(hero);

    /// <summary>The story leads him to a gate in the sky, and doesn't wait for his broom.</summary>
    static bool IsAwaitedAbove(Hero hero) => MainQuests.Leads(hero, QuestWay.Tomb) || MainQuests.Leads(hero, QuestWay.TradeShip);

    float SecondsToRest(Hero hero) => IsRested(hero) ? 0 : Realm.SecondsUntil(hero.Of<MountRest>().Next);

    /// <summary>Gives back all points that have come since the last look.</summary>
    /// <returns>whether the player has something to hear: points have come, or begin to.</returns>
    bool Rest(Hero hero)
    {
        var (rest, interval) = (hero.Of<MountRest>(), Rules.fpRecoveryInterval);
        if (IsRested(hero)) rest.Next = null;
        if (IsRested(hero) || rest.Next > Realm.Now) return false;
        double late = rest.Next == null ? 0 : (Realm.Now - rest.Next.End).TotalSeconds;
        if (rest.Next != null) hero.Self.fp = (int)Math.Min(hero.Self.fp + Rules.fpRecoveryAmount * (1 + Math.Floor(late / interval)), MaxFp(hero));
        rest.Next = Realm.In(interval - late % interval);
        return true;
    }

    /// <summary>Players see how long the next points take, from the moment when they begin to come back.</summary>
    void Recover(Person person)
    {
        var hero = person.Hero;
        if (hero.IsInAir)
        {
            hero.Of<MountRest>().Next = null;
            return;
        }
        bool isAwaited = hero.Self.fp <= 0 && IsAwaitedAbove(hero);
        if (isAwaited) hero.Self.fp = ForTheWayUp;
        if (!Rest(hero) && !isAwaited) return;
        person.Player.Send(new SEBMountFPAutoRecoveryEventBody { fp = hero.Self.fp, fpAutoRecovryRemainingTime = SecondsToRest(hero) });
    }
}
