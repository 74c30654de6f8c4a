namespace Zererizoz.LocalRealm;

/// <summary>
/// Walks a resident through the town: to somebody he has business with, where he stays for a while, or out through a gate,
/// from which he comes back later. Longer ways lead around the square in the middle.
/// </summary>
sealed class Walker
{
    const float SquareRadius = 13, Stride = 10, Talking = 2.2f;

    /// <summary>Each stretch is told a little before the last one ends, so that nobody stops on the way.</summary>
    const double Ahead = 0.25;

    /// <param name="X">from the middle of the town.</param>
    readonly record struct Goal(float X, float Z, bool IsGate = false);

    static readonly Goal[] goals =
    [
        .. from npc in Continents.Npcs where npc.Continent == Continents.Town select new Goal(npc.X, npc.Z),
        new(11, -5), new(-9, 8), new(8, 10), // away from where heroes arrive
        .. from gate in Continents.Gates(Continents.Town) select new Goal(gate.X, gate.Z, IsGate: true),
    ];

    readonly Person person;
    readonly Place town;
    readonly Random random;
    readonly float speed;
    readonly Queue<(float X, float Z)> way = new();
    (float X, float Z) here;
    Goal goal;
    double next;

    public Walker(Person person, Place town)
    {
        (this.person, this.town, random, speed) = (person, town, new(person.Hero.Id), person.Look.moveSpeed);
        here = BesideOf(goals[person.Hero.Id % goals.Count(goal => !goal.IsGate)]);
        next = random.Next(20);
        Appear();
    }

    void Appear()
    {
        person.Position = Continents.At(Continents.Town, here.X, here.Z);
        person.RotationY = random.Next(360);
        town.Enter(person);
    }

    /// <param name="now">in seconds.</param>
    public void GoOn(double now)
    {
        if (now < next || person.IsTrading) return;
        if (way.TryDequeue(out var step))
        {
            next = now + Walk(step);
            if (way.Count > 0) next -= Ahead;
            else if (!goal.IsGate) next += random.Next(6, 40);
        }
        else if (goal.IsGate && person.Place != null)
        {
            town.Leave(person);
            next = now + random.Next(20, 120);
        }
        else
        {
            if (person.Place == null) Appear();
            SetOut();
        }
    }

    /// <summary>He is out of town until the story needs the square no longer.</summary>
    public void MakeRoom(double now)
    {
        if (person.Place == null || person.IsTrading) return;
        town.Leave(person);
        way.Clear();
        goal = goals[^1];
        here = (goal.X, goal.Z);
        next = now + random.Next(20);
    }

    /// <returns>how many seconds it takes.</returns>
    double Walk((float X, float Z) step)
    {
        float x = step.X - here.X, z = step.Z - here.Z;
        here = step;
        town.Move(person, Continents.At(Continents.Town, step.X, step.Z), Headings.Along(x, z));
        return MathF.Sqrt(x * x + z * z) / speed;
    }

    // --- Ways ---

    void SetOut()
    {
        var last = goal;
        while (goal == last) goal = goals[random.Next(goals.Length)];
        var end = goal.IsGate ? (goal.X, goal.Z) : BesideOf(goal);
        const float eighth = MathF.Tau / 8;
        float from = MathF.Atan2(here.X, here.Z), turn = MathF.IEEERemainder(MathF.Atan2(end.X, end.Z) - from, MathF.Tau);
        var at = here;
        if (MathF.Abs(turn) > eighth)
            for (int corner = 0, corners = (int)MathF.Ceiling(MathF.Abs(turn) / eighth); corner <= corners; corner++)
                Add(OnSquare(from + turn * corner / corners));
        Add(end);

        void Add((float X, float Z) to)
        {
            float x = to.X - at.X, z = to.Z - at.Z;
            int strides = (int)MathF.Ceiling(MathF.Sqrt(x * x + z * z) / Stride);
            for (int i = 1; i <= strides; i++) way.Enqueue((at.X + x * i / strides, at.Z + z * i / strides));
            at = to;
        }
    }

    /// <summary>Nobody walks exactly where others do.</summary>
    (float X, float Z) OnSquare(float angle)
    {
        float radius = SquareRadius + person.Hero.Id % 5 * 0.7f;
        return (radius * MathF.Sin(angle), radius * MathF.Cos(angle));
    }

    /// <summary>In front of somebody who looks at the square. Everybody has a spot of his own there.</summary>
    (float X, float Z) BesideOf(Goal goal)
    {
        float away = MathF.Max(MathF.Sqrt(goal.X * goal.X + goal.Z * goal.Z), 1), x = goal.X / away, z = goal.Z / away;
        float before = Talking + person.Hero.Id / 4 % 3, aside = (person.Hero.Id % 4 - 1.5f) * 1.2f;
        return (goal.X - x * before + z * aside, goal.Z - z * before - x * aside);
    }
}
