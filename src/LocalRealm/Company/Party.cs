namespace Zererizoz.LocalRealm;

sealed record Application(long Id, Person Applicant, double At);

/// <summary>Who gets a piece of loot, and what each has thrown for it.</summary>
sealed record Share(Party Party, Person Winner, Dictionary<Person, int> Dice)
{
    public void Tell(PDDropObject drop)
    {
        var thing = new PDPartyAcquiredDropObject
        {
            type = drop.type == PDDropObject.kType_Gear ? PDPartyAcquiredDropObject.kType_Gear : PDPartyAcquiredDropObject.kType_Item,
            owned = drop.owned, itemId = drop.itemId, eq_gearId = drop.eq_gearId, eq_grade = drop.eq_grade,
        };
        foreach (var (member, thrown) in Dice.Where(entry => entry.Key.Party == Party))
            member.Player.Send(new SEBPartyDropObjectAcquiredEventBody
            {
                memberId = Winner.Hero.Id, diceNumber = Dice[Winner], myDiceNumber = thrown, dropObject = thing,
            });
    }
}

/// <summary>Heroes who go together. It lasts as long as a player is in it or expected back, unless residents have founded it.</summary>
sealed class Party(long id, World world)
{
    /// <summary>Who is so near a fight has a part in it.</summary>
    const double Near = 18;

    int turn;

    public long Id => id;
    public bool IsOfResidents { get; init; }
    public bool AcceptsAll { get; set; }
    public int Sharing { get; set; } = LootSharing.InTurn;

    /// <summary>The first one leads. There is none while the links of all are broken.</summary>
    public List<Person> Members { get; } = [];

    /// <summary>They find the party again.</summary>
    public Absentees Absentees { get; } = new(world);

    /// <summary>Who is asked to join, and when. That outlives a broken link.</summary>
    public Dictionary<Person, double> Invited { get; } = [];

    public List<Application> Applications { get; } = [];

    /// <summary>Where each player has been told that the others are, as long as they are in his place.</summary>
    public Dictionary<(Person Watcher, Person Member), PDVector3> Markers { get; } = [];

    /// <summary>Null without members.</summary>
    public Person Master => Members.FirstOrDefault();

    /// <summary>Who leads until the leader, whose link has broken, is back.</summary>
    public Person StandIn { get; set; }

    public bool IsLeaderAwaited => Absentees.Awaited.Any(absence => absence.HasLed);

    /// <summary>Those who are here, and those who are expected back.</summary>
    public IEnumerable<Hero> Players =>
        Members.Where(member => !member.IsResident).Select(member => member.Hero).Concat(Absentees.Awaited.Select(absence => absence.Hero));

    public void Tell(SEBServerEventBody what, Person but = null)
    {
        foreach (var member in Members.Where(member => member != but)) member.Player?.Send(what);
    }

    public void MakeMaster(Person heir)
    {
        Members.Remove(heir);
        Members.Insert(0, heir);
        Tell(new SEBPartyMasterChangedEventBody { masterId = heir.Hero.Id });
        foreach (var waiting in Applications) heir.Player?.Send(new SEBPartyApplicationReceivedEventBody { appId = waiting.Id });
    }

    /// <returns>the players who were there when one of them has slain a monster, he himself included.</returns>
    public Person[] Beside(Person slayer, Being slain) =>
        [.. Members.Where(member => member == slayer
            || (member is { IsResident: false, IsAlive: true } && member.Place == slayer.Place && member.IsWithin(slain, Near)))];

    public Share ShareOut(Person slayer, Being slain, Random luck)
    {
        var present = Beside(slayer, slain);
        var dice = present.ToDictionary(member => member, _ => Sharing == LootSharing.InTurn ? 0 : luck.Next(1, 101));
        return new(this, Sharing == LootSharing.InTurn ? present[turn++ % present.Length] : dice.MaxBy(entry => entry.Value).Key, dice);
    }
}
