/*
 * Moves the computer's clock backwards and forwards and checks that pauses, gifts, letters,
 * rentals and counters in a save come out right. The clock is changed either while the realm runs
 * or between two runs, through the action given to game.Restart, as a realm can meet a wrong clock
 * in both ways. Most tests start something at one time, shift the clock, let some seconds pass,
 * and compare how long is left. Another test searches the types of a save for times that are
 * neither a Deadline nor listed in OtherTimes, so that a new one can't slip in unnoticed.
 */
using System.Text.Json;
using Xunit;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>A computer's clock can be wrong for a while. Nobody loses anything by it, and nobody gains.</summary>
public sealed class WrongClockTests : IDisposable
{
    /// <summary>
    /// A counter of the tests' own, kept by day, week and month.
    /// </summary>
    const string Plays = "Plays";

    readonly PlayedGame game = Veteran();

    public void Dispose() => game.Dispose();

    void DrinkPotion()
    {
        // With 1 health left, any effect of the potion shows. If the pause after the last potion
        // still ran, health would stay at 1 and the assertion would fail, so this also tests that
        // the pause is over.
        game.Change(hero => hero.Self.hp = 1);
        game.Ask(() => Requests.SendUseHPPotion(SlotOf(Items.SmallPotion).SlotNo, false));
        Assert.InRange(game.Saved.Self.hp, 2, int.MaxValue);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_clock_set_back_a_day_makes_nobody_wait_longer_than_a_pause_lasts(bool whileItRuns)
    {
        DrinkPotion();
        // The same change by two ways: noticed by a running realm, or found by one that starts.
        if (whileItRuns) game.Skip(days: -1);
        else game.Restart(() => game.Clock.Skip(TimeSpan.FromDays(-1)));
        // Ten seconds are enough for the pause itself. A pause known only by its end would now
        // last a day longer.
        game.Seconds(10);
        DrinkPotion();
    }

    /// <summary>One of each kind of place in which a save keeps such times.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_won_for_a_day_lasts_a_day_though_the_clock_was_a_month_ahead(bool whileItRuns)
    {
        const int Buff = 1;
        var (day, month) = (TimeSpan.FromDays(1), TimeSpan.FromDays(30));
        // Everything below is won while the clock is a month ahead, so its end is first noted a
        // month too late.
        game.Restart(() => game.Clock.Skip(month));
        Champions.Crown(game.Realm, Venture.Arena, game.Saved.Id);
        Champions.Crown(game.Realm, new GuildName(Guid.NewGuid(), "Owls"), bestId: null);
        game.Saved.Of<GuildLife>().Buffs[Buff] = new(Level: 1, game.Realm.In(day));
        // Puts the clock right. Without correction, 31 days would be left instead of one.
        SetClock(-month, whileItRuns);
        AssertADayIsLeft();

        // A computer whose battery is empty begins years ago, and learns the time a little later.
        SetClock(-100 * month, whileItRuns);
        AssertADayIsLeft();
        SetClock(100 * month, whileItRuns);
        AssertADayIsLeft();

        // A day is 86400 seconds, so between 86280 and 86400 may be left. The two minutes allow
        // for the time the restarts and frames take; more than a day is never accepted.
        void AssertADayIsLeft() => Assert.All(
            [
                Champions.BuffLeft(game.Realm, game.Saved, Venture.Arena),
                game.Realm.SecondsUntil(game.Realm.Of<Laurels>().GuildBuffEndsAt),
                game.Realm.SecondsUntil(game.Saved.Of<GuildLife>().Buffs[Buff].EndsAt),
            ],
            left => Assert.InRange(left, day.TotalSeconds - 120, day.TotalSeconds));
    }

    void SetClock(TimeSpan change, bool whileItRuns)
    {
        if (!whileItRuns) game.Restart(() => game.Clock.Skip(change));
        else game.Clock.Skip(change);
        // Gives the realm a moment to notice the change before anything is measured.
        game.Seconds(1);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_began_while_the_clock_was_far_behind_lasts_as_long_once_it_is_right(bool whileItRuns)
    {
        var behind = TimeSpan.FromDays(400);
        const int Card = 1;
        // This one begins while the clock is right, the others after it has fallen behind, so both
        // kinds have to survive the same correction.
        game.Saved.Of<GuildLife>().MayJoinAt = game.Realm.In(TimeSpan.FromDays(2));
        SetClock(-behind, whileItRuns);
        Mail.Post(game.Realm, game.Saved, new("MAIL_NAME_BAG", "MAIL_DESC_BAG") { Items = [new(Items.Orichalcum, 7)] });
        // The purchase of the rented slots is paid in Dia, so the hero gets enough of it first.
        game.Change(hero => hero.Self.dia += 10_000);
        game.Ask(Requests.SendExtraInventoryPurchase);
        game.Saved.Of<Subscriptions>().Cards[Card] = Subscription.From(game.Realm.Now.Date, days: 30);
        game.Seconds(10);
        // What is left is noted while the clock is still behind, and must read the same once it is
        // right.
        string[] before = Left();

        SetClock(behind, whileItRuns);
        Assert.Equal(before, Left());
        // Equal texts alone could hide a rental that was taken away while its end remained.
        Assert.NotEqual(0, game.Saved.Of<RentedBag>().Slots);
        game.Ask(Requests.SendMailList);
        Assert.Contains(game.Saved.Of<Mailbox>().Letters, letter => letter.Items.Contains(new(Items.Orichalcum, 7)));

        string[] Left()
        {
            var (hero, realm) = (game.Saved, game.Realm);
            return
            [
                Hours("rental", hero.Of<RentedBag>().End), Hours("letter", hero.Of<Mailbox>().Letters[0].Expires), Hours("guild", hero.Of<GuildLife>().MayJoinAt),
                $"card: day {hero.Of<Subscriptions>().Cards[Card].DayOn(realm.Now.Date)}",
            ];

            // Rounding up to whole hours hides the seconds that pass in between: two days less ten
            // seconds still read as 48 h.
            string Hours(string what, DateTimeOffset end) => $"{what}: {Math.Ceiling(realm.SecondsUntil(end) / 3600)} h";
        }
    }

    /// <summary>The clock is put right a moment after each start. In Korea it was ahead until then, in America behind.</summary>
    [Theory]
    [InlineData(9)]
    [InlineData(-8)]
    public void Beside_a_system_that_keeps_local_time_each_pause_and_each_gift_lasts_as_long_as_it_should(int hoursWrong)
    {
        const int Card = 1;
        var (wrong, length) = (TimeSpan.FromHours(hoursWrong), TimeSpan.FromHours(100));
        var begun = new List<DateTimeOffset>();
        DateTime bought = default;
        // Hours between one start and the next. The six after the first add up to 49, so no pause
        // of 100 hours ends within the test, and the first one has 51 left at the end.
        foreach (int night in (int[])[10, 3, 11, 2, 9, 4, 20])
        {
            // With a night of 10 hours and a clock 9 hours ahead, the realm starts 19 hours later
            // by its clock, and a second after that the clock goes back by 9.
            game.Restart(() => game.Clock.Skip(TimeSpan.FromHours(night) + wrong));
            game.Seconds(1);
            game.Clock.Skip(-wrong);
            game.Seconds(1);
            var (pauses, today) = (game.Saved.Of<VideosWatched>().NextAt, game.Realm.Now.Date);
            // The card is bought in the first round only; the assignment within the call remembers
            // the day.
            if (bought == default) game.Saved.Of<Subscriptions>().Cards[Card] = Subscription.From(bought = today, days: 30);
            // The day of purchase counts as day 1, so the day after is day 2, however often the
            // clock was wrong at a start.
            Assert.Equal((today - bought).Days + 1, game.Saved.Of<Subscriptions>().Cards[Card].DayOn(today));
            foreach (var (i, at) in begun.Index())
                Assert.Equal((at + length - game.Realm.Now).TotalHours, game.Realm.SecondsUntil(pauses[i]) / 3600, tolerance: 0.1);
            // The pause takes the index that its beginning gets on the next line, which keeps
            // pauses[i] and begun[i] together.
            pauses[begun.Count] = game.Realm.In(length);
            begun.Add(game.Realm.Now);
        }
    }

    [Fact]
    public void A_clock_that_is_a_year_ahead_for_an_evening_takes_no_letters()
    {
        var ahead = TimeSpan.FromDays(365);
        Mail.Post(game.Realm, game.Saved, new("MAIL_NAME_BAG", "MAIL_DESC_BAG") { Items = [new(Items.Orichalcum, 7)] });
        // Once a year ahead and once back again. The list is asked for each time, so that the
        // realm has the occasion to drop letters it takes for expired.
        foreach (var leap in (TimeSpan[])[ahead, -ahead])
        {
            game.Restart(() => game.Clock.Skip(leap));
            game.Ask(Requests.SendMailList);
        }
        string letter = $"{game.Saved.Of<Mailbox>().Letters.Single(letter => letter.Items.Contains(new(Items.Orichalcum, 7))).Id}";
        // The letter must still hold its gift as well, so the count is taken before it is
        // received.
        int before = new Bag(game.Saved).CountOf(Items.Orichalcum);
        game.Ask(() => Requests.SendReceiveMail([letter]));
        Assert.Equal(before + 7, new Bag(game.Saved).CountOf(Items.Orichalcum));
    }

    [Fact]
    public void A_pause_of_an_older_save_which_tells_only_its_end_is_put_right_as_well()
    {
        // Without a length, nothing tells how long the pause was meant to be, only that its end is
        // 30 days away. It must be over after ten seconds all the same.
        game.Saved.Of<PotionBelt>().NextByHand = new(game.Realm.Now.AddDays(30), length: null);
        game.Restart();
        game.Seconds(10);
        DrinkPotion();
    }

    [Fact]
    public void An_earlier_version_reads_the_end_of_a_pause()
    {
        var pause = game.Realm.In(seconds: 90);
        string json = JsonSerializer.Serialize(pause, SaveFormat.Tolerant);
        // The saved form has to stay readable as a plain time, which gives the end and ignores the
        // length.
        Assert.Equal(pause.End, JsonSerializer.Deserialize<DateTimeOffset>(json));
        // Read as a Deadline, the same text gives back the length too. The pattern "is var"
        // matches anything and only names the value, so the default is never used.
        Assert.Equal((pause.End, pause.Length), JsonSerializer.Deserialize<Deadline>(json) is var read ? (read.End, read.Length) : default);
    }

    /// <summary>
    /// Each entry is the name of a type and its member. The list must match the save exactly: a
    /// time missing here fails the test, and so does an entry that no longer exists.
    /// </summary>
    static readonly string[] OtherTimes =
    [
        // Beginnings, which ClockChanges puts right.
        "ChargeHistory.Last", "Drill.Since", "FieldBossesSlain.At", "Listing.ListedAt", "LoginDays.Last", "MenuOpenings.Days", "PartyAdvertisement.Last",
        // Days and events of the calendar. What belongs to another one waits for it.
        "Calendar.Start", "DungeonKing.End", "HuntingDay.Date", "PassProgress.FormerStart", "PassProgress.Start", "PickRace.End", "Siege.Monday",
        "Subscription.End", "Subscription.PaidOn", "Subscription.Start", "Tally.Since", "Thing.Day",
        // Post, packages and a new realm's gifts may stay longer, for a clock that was behind must take nothing away.
        "Ladder.End", "Opening.Time",
        // What the clock itself has shown.
        "ClockMemory.Before", "ClockMemory.Fixed", "ClockMemory.Latest",
        // A hero's next visit notes it anew.
        "GuildLife.LastSeen",
    ];

    /// <summary>Whoever saves a new pause or gift makes it a <see cref="Deadline"/>. Any other time stands above, with the reason why that is safe.</summary>
    [Fact]
    public void Every_saved_time_is_a_deadline_or_is_known_to_be_safe()
    {
        // Types already searched are remembered, which also ends the search where types contain
        // each other.
        var (seen, times) = (new HashSet<Type>(), new HashSet<string>());
        foreach (var type in Memories.Classes.Values.Append(typeof(Save))) Search(type);
        Assert.Empty(times.Except(OtherTimes));
        Assert.Empty(OtherTimes.Except(times));

        void Search(Type type)
        {
            // A Deadline is the wanted form, so its own times don't count, and wire records aren't
            // searched.
            if (type == typeof(Deadline) || type.IsSubclassOf(typeof(WireRecord)) || !seen.Add(type)) return;
            // Asks the serializer for the properties instead of reflection, so just those are
            // looked at that it would save.
            foreach (var member in SaveFormat.Tolerant.GetTypeInfo(type).Properties)
            {
                foreach (var part in PartsOf(member.PropertyType))
                {
                    if (part == typeof(DateTime) || part == typeof(DateTimeOffset)) times.Add($"{type.Name}.{member.Name}");
                    Search(part);
                }
            }
        }

        // Takes a type apart into itself, its elements and its type arguments, at any depth.
        // Dictionary<int, DateTime[]> gives the dictionary, int, DateTime[] and DateTime; a
        // nullable DateTimeOffset gives DateTimeOffset as well.
        static IEnumerable<Type> PartsOf(Type type) =>
            (type.IsArray ? [type.GetElementType()] : type.GetGenericArguments()).SelectMany(PartsOf).Prepend(type);
    }

    [Fact]
    public void After_a_minute_in_another_month_everything_is_as_it_was()
    {
        var away = TimeSpan.FromDays(30);
        var hero = game.Saved;
        // Before the clock moves, the hero gets something of each sort that a new month could end:
        // a letter, a pass, counters, a hunt and rented slots.
        Mail.Post(game.Realm, hero, new("MAIL_NAME_BAG", "MAIL_DESC_BAG") { Items = [new(Items.Orichalcum, 7)] });
        hero.Of<PassProgress>().State.purchasedSpecialPass = true;
        (game.Realm.Today(hero)[Plays], game.Realm.ThisWeek(hero)[Plays], game.Realm.ThisMonth(hero)[Plays]) = (1, 2, 3);
        var hunt = hero.Of<HuntingDays>().Latest.Daily.currentRound;
        (hunt.no, hunt.monsterKillCount) = (4, 5);
        game.Change(hero => hero.Self.dia += 10_000);
        game.Ask(Requests.SendExtraInventoryPurchase);
        int rented = game.Saved.Of<RentedBag>().Slots;
        Assert.NotEqual(0, rented);

        game.Restart(() => game.Clock.Skip(away));
        // In the other month the counters begin at 0, and pass and rental are over. This shows
        // that the realm really took the wrong date for true.
        Assert.Equal((0, 0, 0), Counted());
        Assert.Equal((false, 0), (game.Saved.Of<PassProgress>().State.purchasedSpecialPass, game.Saved.Of<RentedBag>().Slots));
        // From here on the hero acts in the wrong month, which leaves times in the save that lie
        // 30 days ahead once the clock is right.
        game.Realm.Today(game.Saved)[Plays] = 9;
        game.Ask(Requests.SendMailList, () => Ui.SendPickGacha(DrawId.FreeItem, 1));
        DrinkPotion();
        game.Saved.Of<Drill>().Since = game.Realm.Now;
        game.Realm.Of<FieldBossesSlain>().At[1] = game.Realm.Now.DateTime;

        game.Restart(() => game.Clock.Skip(-away));
        // Taken anew, since the variable still refers to the hero from before the restarts.
        hero = game.Saved;
        // The 9 plays belong to a day in the other month and must not replace the 1 of today.
        Assert.Equal((1, 2, 3), Counted());
        Assert.Equal((true, rented), (hero.Of<PassProgress>().State.purchasedSpecialPass, hero.Of<RentedBag>().Slots));
        Assert.Contains(hero.Of<Mailbox>().Letters, letter => letter.Items.Contains(new(Items.Orichalcum, 7)) && letter.Expires > game.Realm.Now);
        Assert.Equal((4, 5), (hero.Of<HuntingDays>().Latest.Daily.currentRound.no, hero.Of<HuntingDays>().Latest.Daily.currentRound.monsterKillCount));
        game.Seconds(10);
        DrinkPotion();
        // The drill began in the wrong month, so uncorrected it would lie in the future and the
        // difference would be negative. At least the ten seconds just passed must have been
        // counted.
        Assert.InRange((game.Realm.Now - hero.Of<Drill>().Since).Value.TotalSeconds, 10, 60);
        // What happened in the wrong month must now lie within the last minute, neither in the
        // future nor long ago.
        Assert.InRange(game.Realm.Of<FieldBossesSlain>().At[1], game.Realm.Now.DateTime.AddMinutes(-1), game.Realm.Now.DateTime);
        Assert.InRange(Season.Read(hero.Self.freeItemPickTime), game.Realm.Now.AddMinutes(-1), game.Realm.Now);

        (int, int, int) Counted() =>
            (game.Realm.Today(game.Saved)[Plays], game.Realm.ThisWeek(game.Saved)[Plays], game.Realm.ThisMonth(game.Saved)[Plays]);
    }
}
