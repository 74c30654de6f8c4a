namespace Zererizoz.LocalRealm;

/// <summary>Flies a resident from one of a region's people to the next, and lets him stay a while with each.</summary>
sealed class Courier
{
    const float Stride = 10, Beside = 3.5f;
    const double Stay = 12, Lift = 1.2;

    /// <summary>Each stretch is told a little before the last one ends, so that he doesn't stop in the air.</summary>
    const double Ahead = 0.25;

    readonly Person person;
    readonly IEnumerator<double> steps;
    double next;

    /// <param name="castTime">in seconds, before each take-off.</param>
    public Courier(Person person, Place region, double castTime)
    {
        PDVector3[] stops =
        [
            .. from npc in Continents.Npcs where npc.Continent == region.ContinentId select Continents.At(npc.Continent, npc.X + Beside, npc.Z),
            Continents.At(region.ContinentId, Beside, Beside),
        ];
        (this.person, person.Hero.ContinentId, person.Position) = (person, region.ContinentId, stops[^1]);
        region.Enter(person);
        steps = Rounds(stops, castTime).GetEnumerator();
    }

    /// <param name="now">in seconds.</param>
    public void GoOn(double now)
    {
        if (now >= next && steps.MoveNext()) next = now + steps.Current;
    }

    /// <returns>how many seconds each step takes.</returns>
    IEnumerable<double> Rounds(PDVector3[] stops, double castTime)
    {
        for (int stop = 0; ; stop = (stop + 1) % stops.Length)
        {
            yield return Stay;
            person.GoOver(Gait.Casting);
            yield return castTime;
            person.GoOver(Gait.Rising);
            yield return Lift;
            person.GoOver(Gait.Flying);
            foreach (double seconds in FlyTo(stops[stop])) yield return seconds;
            person.Position = stops[stop];
            person.GoOver(Gait.Landing);
            yield return Lift;
            person.GoOver(Gait.OnFoot);
        }
    }

    IEnumerable<double> FlyTo(PDVector3 goal)
    {
        var from = person.Position;
        float x = goal.x - from.x, z = goal.z - from.z, length = MathF.Sqrt(x * x + z * z), speed = person.Look.moveSpeed;
        int strides = (int)MathF.Ceiling(length / Stride);
        for (int i = 1; i <= strides; i++)
        {
            person.Place.Move(person, new(from.x + x * i / strides, Continents.Sky, from.z + z * i / strides), Headings.Along(x, z));
            yield return length / strides / speed + (i == 1 ? -Ahead : i == strides ? Lift : 0);
        }
    }
}
