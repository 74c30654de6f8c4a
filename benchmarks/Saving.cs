using System.Diagnostics;
using Zererizoz.Client.Tests;
using Zererizoz.LocalRealm;
using Zererizoz.Protocol;

namespace Zererizoz.Benchmarks;

/// <summary>
/// What saving costs the frame: one hero stands in town, beside others who have all played for long. Told are the realm's longest frame of a
/// usual second, that of all, and how often the file was written in a minute. The first line has the program's own start in it.
/// </summary>
static class Saving
{
    const int FramesASecond = 60, Seconds = 60;

    public static void Run()
    {
        foreach (int heroes in (int[])[1, 6, 30, 100]) Measure(heroes);
    }

    static void Measure(int heroes)
    {
        var (folder, clock) = (Directory.CreateTempSubdirectory("saving"), new FrameClock());
        string file = Path.Combine(folder.FullName, "realm.json");
        using (var realm = new Realm(new() { SaveFile = file, Time = clock }))
        using (var visitor = new Visitor(realm))
        {
            for (int number = 1; number <= heroes; number++) Grow(realm, Create(visitor, number));
            visitor.Choose(realm.Accounts.Heroes.Last().Id);
            visitor.Send<HeroLoginResponseBody>(new HeroLoginCommandBody());
            Play(visitor, clock, file, seconds: 5);
            var (longest, usual, writings) = Play(visitor, clock, file, Seconds);
            Console.WriteLine($"{heroes,4} heroes, {new FileInfo(file).Length / 1e6,5:0.0} MB: longest frame {usual,6:0.0} ms a second, {longest,6:0.0} ms of all, written {writings} times");
        }
        folder.Delete(recursive: true);
    }

    /// <summary>Three heroes share an account.</summary>
    static int Create(Visitor visitor, int number)
    {
        if (number % 3 == 1)
        {
            visitor.SignIn(visitor.Auth(new { cmd = "CreateGuestUser" }, secret: true));
            visitor.EnterGame();
        }
        return (int)visitor.CreateHero($"Hero{number}")["accountHero"]["accountHeroId"];
    }

    /// <summary>A full bag, all that can be bought back, and a month's letters.</summary>
    static void Grow(Realm realm, int heroId)
    {
        const int slots = 150, things = 300, letters = 200;
        var (hero, luck) = (realm.FindHero(heroId), new Random(heroId));
        PDAccountHeroGearEx gear() => NewGear.Find(realm.Data, Gears.Id(GearKind.Helmet, hero.BaseClass, luck.Next(1, Gears.Tiers + 1)), luck.Next(1, 5), luck);
        hero.Self.inventorySlotCount = slots;
        for (var bag = new Bag(hero); bag.FreeSlots > 0;) bag.Put(gear());
        for (int i = 0; i < things; i++) Buyback.Keep(realm, hero, gear(), powder: 100);
        for (int i = 0; i < letters; i++) Mail.Post(realm, hero, new("MAIL_NAME_BAG", "MAIL_DESC_BAG") { Items = [new(Items.Crystal, 3), new(Items.Orichalcum, 5)] });
    }

    static (double Longest, double Usual, int Writings) Play(Visitor visitor, FrameClock clock, string file, int seconds)
    {
        var (frames, written, writings) = (new double[seconds * FramesASecond], File.GetLastWriteTimeUtc(file), 0);
        foreach (int frame in Enumerable.Range(0, frames.Length))
        {
            clock.Pass(1.0 / FramesASecond);
            long begin = Stopwatch.GetTimestamp();
            visitor.Frame();
            frames[frame] = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
            if (frame % 10 != 0) continue;
            Thread.Sleep(5); // the disk is slower than these frames
            if (File.GetLastWriteTimeUtc(file) is var last && last != written) (written, writings) = (last, writings + 1);
        }
        double[] worst = [.. frames.Chunk(FramesASecond).Select(second => second.Max()).Order()];
        return (worst[^1], worst[worst.Length / 2], writings);
    }
}
