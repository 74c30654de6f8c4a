namespace Zererizoz.LocalRealm;

/// <summary>
/// What residents do while all wait for a run's start. In pairs, they practise and rest by turns, and one after the other says what is coming.
/// </summary>
/// <param name="outlook">the lines that they say. Without any, nobody stirs.</param>
sealed class Gathering(Run run, Words[] outlook)
{
    const double StepsEvery = 0.4, BlowsEvery = 1.4, Bout = 12, Round = 20, FirstLineAfter = 4, LinesEvery = 9;

    /// <summary>So many seconds before the start everybody is back in his place.</summary>
    const double ReadyBefore = 5;

    const float Apart = 1.8f, FarthestPartner = 13, Stroll = 3, Nearly = 0.4f;
    const int AttackMotions = 3;

    /// <param name="Place">where he came in.</param>
    /// <param name="Ground">where he practises.</param>
    /// <param name="Rival">where his blows go.</param>
    /// <param name="Lead">by so many seconds he is ahead of others. Partners keep time.</param>
    sealed record Idler(Member Member, PDVector3 Place, PDVector3 Ground, PDVector3 Rival, double Lead)
    {
        public int Blows { get; set; }
        public double Next { get; set; }
    }

    readonly List<Idler> idlers = [];
    double next, nextLine;
    int linesSaid;

    /// <param name="now">in seconds.</param>
    /// <param name="left">until the start.</param>
    public void GoOn(double now, double left)
    {
        if (outlook.Length == 0 || now < next) return;
        next = now + StepsEvery;
        PairUpNewcomers();
        foreach (var idler in idlers)
            if (idler.Member.IsPresent && now >= idler.Next) Occupy(idler, now, practises: left > ReadyBefore && (now + idler.Lead) % Round < Bout);
        Speak(now);
    }

    /// <summary>Partners meet halfway. Who finds none goes a little way, and fights the air.</summary>
    void PairUpNewcomers()
    {
        List<Person> newcomers =
        [
            .. from member in run.Members
               where member.IsResident && !idlers.Exists(idler => idler.Member == member)
               select member.Person,
        ];
        while (newcomers is [var one, ..])
        {
            newcomers.RemoveAt(0);
            double lead = idlers.Count * 1.5;
            var other = newcomers.Where(other => one.IsWithin(other, FarthestPartner)).MinBy(one.DistanceTo);
            if (other == null)
            {
                idlers.Add(new(one.Member, one.Position, Ahead(one, Stroll), Ahead(one, 2 * Stroll), lead));
                continue;
            }
            newcomers.Remove(other);
            float half = Apart / 2 / Math.Max(one.DistanceTo(other), Apart);
            PDVector3 near = Between(one, other, 0.5f - half), far = Between(one, other, 0.5f + half);
            idlers.Add(new(one.Member, one.Position, near, far, lead));
            idlers.Add(new(other.Member, other.Position, far, near, lead) { Next = run.Realm.World.Now + BlowsEvery / 2 });
        }
    }

    static PDVector3 Ahead(Person one, float way)
    {
        var (sin, cos) = MathF.SinCos(one.RotationY * MathF.PI / 180);
        return new(one.Position.x + way * sin, one.Position.y, one.Position.z + way * cos);
    }

    static PDVector3 Between(Person one, Person other, float part) =>
        new(float.Lerp(one.Position.x, other.Position.x, part), one.Position.y, float.Lerp(one.Position.z, other.Position.z, part));

    static void Occupy(Idler idler, double now, bool practises)
    {
        var person = idler.Member.Person;
        var goal = practises ? idler.Ground : idler.Place;
        if (!person.IsWithin(goal, Nearly)) person.Approach(goal, StepsEvery, stopsBefore: 0);
        else if (practises)
        {
            person.Swing(idler.Blows++ % AttackMotions, idler.Rival);
            idler.Next = now + BlowsEvery;
        }
    }

    void Speak(double now)
    {
        Player[] listeners = [.. run.Members.Where(member => member is { IsResident: false, IsLoading: false }).Select(member => member.Player)];
        if (listeners.Length == 0) nextLine = now + FirstLineAfter;
        if (now < nextLine || linesSaid == outlook.Length || idlers.FindAll(idler => idler.Member.IsPresent) is not { Count: > 0 } present) return;
        nextLine = now + LinesEvery;
        var (speaker, line) = (present[linesSaid % present.Count].Member.Hero, outlook[linesSaid++]);
        foreach (var listener in listeners) Chats.Deliver(listener, Chats.LineOf(speaker, ChatType.Surroundings, line.In(listener.Account.LanguageId)));
    }
}
