namespace Zererizoz.LocalRealm;

/// <summary>A mode as the story and the day's tasks see it, which lead heroes there.</summary>
interface IMode
{
    Venture Venture { get; }

    /// <summary>Whether the hero has to wait until he gets in: he has used up what the day, his flight points or his company allow.</summary>
    bool IsClosedTo(Hero hero);

    /// <summary>How many plays a day bring something, before his VIP level adds any.</summary>
    int PlaysADay { get; }
}

/// <summary>The feature of a mode: it lets heroes into runs of its kind, and counts their plays.</summary>
abstract class Mode<TRun>(Venture venture) : Feature, IMode where TRun : Run
{
    protected const int NotOpen = 101, NoPlaysLeft = 102;

    readonly string plays = venture.Plays();

    public Venture Venture => venture;

    public virtual int PlaysADay => int.MaxValue;

    protected virtual int MostPlays(Hero hero) => PlaysADay;

    public virtual bool IsClosedTo(Hero hero) => PlaysToday(hero) >= MostPlays(hero);

    /// <returns>null unless the player's hero is in a run of this mode.</returns>
    protected Member MemberOf(Player player) => Realm.World.Find(player)?.Member is { Run: TRun } member ? member : null;

    /// <param name="id">of the dungeon, where each has a count of its own.</param>
    protected int PlaysToday(Hero hero, int id = 0) => Realm.Today(hero)[plays, id];

    protected int PlaysYesterday(Hero hero) => Realm.Yesterday(hero)[plays];

    /// <returns>whether the day's limit allowed it.</returns>
    protected bool CountPlay(Hero hero, int limit, int id = 0) => Realm.Today(hero).TryAdd(plays, limit, id: id);

    /// <param name="day">on which it was counted. A new one may have begun since.</param>
    protected void UncountPlay(Hero hero, DateTime day, int id = 0) => Uncount(hero, day, plays, id);

    protected static void Uncount(Hero hero, DateTime day, string name, int id = 0)
    {
        var counts = hero.Of<Counts>();
        (counts.Day.Since == day ? counts.Day : counts.FormerDay)[name, id]--;
    }

    /// <summary>Lets a report of the client lead out, be it the mode's exit or its abandon.</summary>
    protected void LeadOut<TEvent>(RealtimeCommands commands) where TEvent : CEBClientEventBody, new() => commands.Hear<TEvent>((player, _) =>
    {
        if (MemberOf(player) is { } member) member.Run.Dismiss(member);
    });

    /// <summary>Lets a command lead out. The reply is made when the hero has left and has been paid.</summary>
    protected void LeadOut<TCommand, TReply>(RealtimeCommands commands, Func<Member, TReply> reply)
        where TCommand : CommandBody, new() where TReply : ResponseBody, new() => commands.Play<TCommand, TReply>((player, _) =>
    {
        if (MemberOf(player) is not { } member) return NotOpen;
        member.Run.Leave(member);
        return reply(member);
    });

    /// <summary>Plays the mode's command for one card, or for all.</summary>
    protected void PlayCards<TCommand, TReply>(RealtimeCommands commands, bool isAll, Func<Pick, TReply> reply)
        where TCommand : CommandBody, new() where TReply : ResponseBody, new() =>
        commands.Play<TCommand, TReply>((player, _) => Cards.Turn(MemberOf(player), isAll, reply));
}

static class Grades
{
    /// <summary>The first grade whose limit a time keeps, or else the last.</summary>
    public static T ByTime<T>(this T[] grades, int playTime, Func<T, int> limit) => Array.Find(grades, grade => playTime <= limit(grade)) ?? grades[^1];

    /// <param name="rate">of 10,000.</param>
    public static int AtRate(this int amount, int rate) => (int)((long)amount * rate / 10_000);
}
