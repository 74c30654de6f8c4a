using Zererizoz.Client.Tests;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

/// <summary>
/// A veteran who taps whatever he sees, trips over the cable, plays past midnight and starts anew. Too long for every run; by hand:
/// <c>RANDOM_SEEDS=1-10 ./test window --filter RandomTap</c>, and <c>RANDOM_MINUTES</c> for other than ten minutes.
/// Each seed leaves its diary in artifacts/pictures/chance: every tap and command, and at the end how far it came.
/// </summary>
public sealed class RandomTapTests : IDisposable
{
    sealed class ByHandAttribute : TheoryAttribute
    {
        public ByHandAttribute() => Skip = Numbers("RANDOM_SEEDS") == null ? "Set RANDOM_SEEDS to run it." : null;
    }

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    public static TheoryData<int> Seeds => Numbers("RANDOM_SEEDS") is { } range ? [.. Enumerable.Range(range[0], range[^1] - range[0] + 1)] : [];

    static int[] Numbers(string setting) => Environment.GetEnvironmentVariable(setting)?.Split('-').Select(int.Parse).ToArray();

    public void Dispose() => folder.Delete(recursive: true);

    [ByHand, MemberData(nameof(Seeds))]
    public void Nothing_breaks_nothing_locks_and_memory_stays_flat(int seed)
    {
        using var diary = new Diary(seed);
        var random = new Random(seed);
        var curiosity = new Curiosity(random);
        int minutes = Numbers("RANDOM_MINUTES")?[0] ?? 10;
        var time = BeforeMidnight(FrameClock.Start);
        foreach (int length in (int[])[minutes * 2 / 5, minutes / 5, minutes / 5, minutes / 5])
        {
            time = Sit(time, length);
            time = random.Next(4) == 0 ? BeforeMidnight(time) : AtAnOpening(time);
        }
        Assert.True(diary.Faults.Count == 0, string.Join("\n\n", diary.Faults));

        // Often it is the last one of a week or of a month.
        DateTimeOffset BeforeMidnight(DateTimeOffset now)
        {
            int[] days = [2, 8 - (int)now.DayOfWeek, DateTime.DaysInMonth(now.Year, now.Month) + 1 - now.Day];
            return new DateTimeOffset(now.Date, now.Offset).AddDays(Math.Max(2, days[random.Next(days.Length)])).AddSeconds(-random.Next(40, 150));
        }

        // In these minutes of an hour the tournament, the trade ship, the arena and the teams' battlefield open.
        DateTimeOffset AtAnOpening(DateTimeOffset now) =>
            new DateTimeOffset(now.Date, now.Offset).AddHours(now.Hour + random.Next(1, 40))
                .AddMinutes(((int[])[5, 6, 10, 15])[random.Next(4)]).AddSeconds(-10);

        // From a start of the program to its end, whose time it returns.
        DateTimeOffset Sit(DateTimeOffset start, int length)
        {
            diary.Write($"the program starts on {start:u}");
            using var player = new Sitting(folder.FullName, start - FrameClock.Start, promotes: true) { IsWatchful = false };
            var lookout = new Lookout(player, diary);
            var wanderer = new Wanderer(player, lookout, curiosity, random, diary);
            if (!player.Realm.Accounts.Heroes.Any()) Begin(player, seed);
            for (int minute = 0; wanderer.GetFree(); minute++)
            {
                lookout.CheckMemory();
                // He quits in the middle of something.
                wanderer.Play(seconds: minute == length ? 5 * random.NextSingle() : 60);
                if (minute == length) break;
            }
            return player.Realm.Now;
        }
    }

    /// <summary>Seeds differ in language, in the hero's advancement, and in whether he has no guild, is in one or leads it.</summary>
    static void Begin(Sitting player, int seed) => player.BeginAsNewPlayer(_ => { }, seed % 2 == 0 ? "Korean" : "English", GameServers.ForVeterans, hero =>
    {
        var (realm, guild) = (player.Realm, player.Realm.Register.Guilds[0]);
        if (seed % 4 >= 2) UltimateTour.Prepare(realm, hero);
        if (seed % 3 == 2) realm.Regrade(guild, realm.FindHero(guild.MasterId), GuildGrade.Plain);
        if (seed % 3 != 0) realm.Admit(guild, hero, seed % 3 == 2 ? GuildGrade.Master : GuildGrade.Plain);
    });
}
