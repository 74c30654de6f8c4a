namespace Zererizoz.LocalRealm;

/// <summary>Now and then tells everybody what one of those who live in the realm has done.</summary>
sealed class Crier : Feature
{
    const double FirstAfter = 120, Pause = 180; // seconds

    readonly Pulse cries = new(Pause, FirstAfter);
    int told;

    /// <summary>He goes on where he would be if the realm had never stood still, so that no start brings the same news again.</summary>
    public override void Open() => told = (int)(Realm.Now.ToUnixTimeSeconds() / (long)Pause);

    public override void Service()
    {
        if (!cries.IsDue(Realm.World)) return;
        var news = News(told++);
        Realm.TellAll(news);
    }

    /// <summary>Heroes and kinds of deeds take turns, and each deed suits its hero.</summary>
    SEBSystemMessageEventBody News(int number)
    {
        var residents = Realm.World.Residents;
        var hero = residents[(3 + number * 7) % residents.Count].Hero;
        var gear = hero.Worn.ElementAt(number % hero.Worn.Count());
        PDSystemMessageValue who = new(SentText.Literal, hero.Self.name), what = new(SentText.Key, Realm.Data.Gear(gear.gearId).nameKey);
        return (number % 3) switch
        {
            0 when gear.enchantLevel > 0 => Message(Guidance.Enchanted, who, what, new(SentText.Literal, $"{gear.enchantLevel}")),
            1 => Message(Guidance.Defeated, who,
                new(SentText.Key, Tables.monsters.MinBy(row => Math.Abs(row.level - hero.TotalLevel)).nameKey)),
            _ => Message(Guidance.Obtained, who, what),
        };

        SEBSystemMessageEventBody Message(int id, params PDSystemMessageValue[] values) =>
            new() { systemMessageId = id, systemMessageValues = values, accountHeroId = hero.Id };
    }
}
