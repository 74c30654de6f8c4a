/*
 * Gives points for paid draws while an event runs, mails the rewards for points reached and, after
 * the end, those for ranks. OnDeed leads to both: a draw goes to Score, and a hero's coming goes
 * to Settle. A hero has one PickRace, which holds the points of the event named by its End, so in
 * a later event he starts from 0. Ranks are not stored but worked out from these records, with
 * residents among the heroes.
 */
namespace Zererizoz.LocalRealm;

[Saved("PickRace")]
sealed class PickRace
{
    public int EventId { get; set; }
    public DateTime End { get; set; }
    public int Points { get; set; }
    /// <summary>
    /// True once the ranks are paid; Score sets it to false with the points of each draw.
    /// </summary>
    public bool IsSettled { get; set; }
}

/// <summary>Paid draws earn points while their event runs. All rewards come by mail: those for points at once, those for ranks after its end.</summary>
sealed class PickRaces : Festivity
{
    const int PointsForADraw = 10, NoEvent = 101;

    /// <summary>The event that runs or has ended within the last day; null if there is none.</summary>
    WPDPickEvent Shown => Array.Find(Tables.pickEvents, row => row.eventStartTime <= Realm.Now.DateTime && Realm.Now.DateTime < row.popupEndTime);

    public override void Add(RealtimeCommands commands) => commands.Play<PickEventInfoCommandBody, PickEventInfoResponseBody>(Describe);

    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.progressPickEventId = Shown?.eventId ?? 0;

    public override void OnMidnight(Player player)
    {
        if (Shown is { } shown && shown.eventStartTime == Today) player.Send(new SEBPickEventChangeEventBody { eventId = shown.eventId });
    }

    /// <summary>
    /// Points saved under another end belong to another event and count as 0.
    /// </summary>
    static int Points(Hero hero, DateTime end) => hero.Of<PickRace>() is var race && race.End == end ? race.Points : 0;

    /// <summary>
    /// Festivity.Rank wants more than the minimum, while requiredPoint is enough here, hence the 1
    /// less. For 100 points the minimum is 99: a hero with 100 passes, and ties with the resident,
    /// who also has 100. The sort keeps heroes before residents on a tie, so the place is his.
    /// </summary>
    List<Standing> Rank(int eventId, DateTime end) =>
        Rank([.. from row in Tables.pickEventRankings where row.eventId == eventId select row.requiredPoint - 1], hero => Points(hero, end), turn: eventId * 3);

    Reply<PickEventInfoResponseBody> Describe(Player player, PickEventInfoCommandBody command)
    {
        if (Shown is not { } shown) return NoEvent;
        int points = Points(player.Hero, shown.eventEndTime);
        // An event is shown until popupEndTime, which may be after its end, so the remaining time
        // is held at 0.
        return new PickEventInfoResponseBody
        {
            eventId = shown.eventId, remainingTime = (float)Math.Max(0, (shown.eventEndTime - Realm.Now.DateTime).TotalSeconds),
            rankings = [.. Rank(shown.eventId, shown.eventEndTime).Select(one => new PDPickEventRanking { name = one.Hero.Self.name, point = one.Score })],
            myPoint = points, myRewardedPoint = points,
        };
    }

    public override void OnDeed(Hero hero, Deed deed)
    {
        if (deed is Deed.Came) Settle(hero.Of<PickRace>());
        // Shown alone is not enough, as it can outlast the event; draws after eventEndTime earn
        // nothing. A deed of 11 draws gives 110 points.
        if (deed is Deed.Drew draw && Shown is { } shown && Realm.Now.DateTime < shown.eventEndTime
            && draw.CategoryId == (shown.eventType == 1 ? DrawId.Costumes : DrawId.Pets)) Score(hero, shown, (int)draw.Count * PointsForADraw);
    }

    void Score(Hero hero, WPDPickEvent running, int more)
    {
        // The old points are read before the record is overwritten, and are 0 if it was another
        // event's.
        var (race, before) = (hero.Of<PickRace>(), Points(hero, running.eventEndTime));
        (race.EventId, race.End, race.Points, race.IsSettled) = (running.eventId, running.eventEndTime, before + more, false);
        // Only targets passed by this very draw are paid. Going from 90 to 120 pays those at 100
        // and 120, but not again the one at 90.
        foreach (var row in Tables.pickEventPointRewards)
            if (row.eventId == race.EventId && before < row.targetPoint && row.targetPoint <= race.Points)
                Post(hero, "PICKPOINTS", [new(row.itemId, row.count, row.owned)]);
    }

    /// <summary>Pays all who took part in an event that is over, before anybody's points begin anew.</summary>
    void Settle(PickRace race)
    {
        if (race is not { Points: > 0, IsSettled: false } || Realm.Now.DateTime < race.End) return;
        // The event is taken from the record, not from Shown, so it can be settled however late a
        // hero comes. Residents keep their places but get no mail.
        foreach (var one in Rank(race.EventId, race.End).Where(one => !Townsfolk.Includes(one.Hero.Id)))
            Post(one.Hero, "PICKRANK", from row in Tables.pickEventRankingRewards
                                       where (row.eventId, row.ranking) == (race.EventId, one.Place)
                                       select new Stack(row.itemId, row.count, row.owned));
        // Heroes without a rank are marked too, so that none of them starts a second payment when
        // he comes.
        foreach (var other in Realm.Accounts.Heroes.Select(hero => hero.Of<PickRace>()).Where(other => other.End == race.End)) other.IsSettled = true;
    }
}
