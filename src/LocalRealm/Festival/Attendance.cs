/*
 * Keeps a calendar of daily gifts for each account and posts each gift by mail. Activate starts
 * the calendar and pays its first day; after that the client claims each day by command, and both
 * ways end in TryReward. Commands and the entry into a scene find the calendar through CalendarOf,
 * which may pass it on to another hero as it reads. The state lies in the saved Opening, shared by
 * the whole realm.
 */
namespace Zererizoz.LocalRealm;

[Saved("Opening")]
sealed class Opening
{
    public sealed record Calendar(int HeroId, int VipLevel, DateTime Start, List<int> Days)
    {
        /// <summary>The date of the calendar's last day.</summary>
        public DateTime LastDay() => Start.AddDays(Events.AttendanceDays - 1);
    }

    /// <summary>When the realm first ran.</summary>
    public DateTimeOffset? Time { get; set; }

    /// <summary>By the ids of accounts.</summary>
    public Dictionary<int, Calendar> Calendars { get; init; } = [];
}

/// <summary>The calendar of a new realm, for one hero of each account. Its gifts come by mail.</summary>
sealed class Attendance : Festivity
{
    const int NotNow = 101, Nobody = -1;

    /// <summary>
    /// The first call on a promoting realm fixes the opening time for good; later calls read it
    /// back.
    /// </summary>
    public static string OpenTime(Realm realm) => realm.Options.Promotes ? Season.Write(realm.Of<Opening>().Time ??= realm.Now) : Season.Always.From;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<NewServerEventActivateCommandBody, NewServerEventActivateResponseBody>(Activate);
        commands.Play<NewServerEventRewardReceiveCommandBody, NewServerEventRewardReceiveResponseBody>((player, command) =>
            CalendarOf(player) is { } calendar && calendar.HeroId == player.Hero.Id && TryReward(player.Hero, calendar, command.day)
                ? new NewServerEventRewardReceiveResponseBody() : NotNow);
    }

    /// <summary>The calendar of a hero who has been deleted goes on with the next one who comes.</summary>
    Opening.Calendar CalendarOf(Player player)
    {
        var calendars = Realm.Of<Opening>().Calendars;
        if (!calendars.TryGetValue(player.Account.Id, out var calendar)) return null;
        // The calendar stays as it is while its hero exists, or if the realm doesn't promote to
        // the hero now in play.
        if (player.Account.Heroes.Exists(hero => hero.Id == calendar.HeroId) || !Realm.PromotesTo(player.Hero)) return calendar;
        // Only the hero changes. Start, VIP level and the list of claimed days carry over, so the
        // new hero can't claim a day twice.
        return calendars[player.Account.Id] = calendar with { HeroId = player.Hero.Id };
    }

    Reply<NewServerEventActivateResponseBody> Activate(Player player, NewServerEventActivateCommandBody command)
    {
        // The last day still counts: with 7 days, a realm opened on the 1st accepts activation up
        // to and including the 8th.
        var (hero, lastChance) = (player.Hero, Season.Read(OpenTime(Realm)).Date.AddDays(Rules.newServerEventActivationAvailableDay));
        if (CalendarOf(player) != null || Today > lastChance) return NotNow;
        // The VIP level is fixed here and picks the gifts of all days, even if the hero's level
        // rises later.
        var calendar = Realm.Of<Opening>().Calendars[player.Account.Id] = new(hero.Id, hero.Self.vipLevel, Today, []);
        TryReward(hero, calendar, day: 1);
        return new NewServerEventActivateResponseBody
        {
            startDate = calendar.Start, endDate = calendar.LastDay(), activateAccountHeroId = hero.Id, activateVipLevel = calendar.VipLevel,
        };
    }

    bool TryReward(Hero hero, Opening.Calendar calendar, int day)
    {
        var gift = Array.Find(Tables.newServerEventRewardEntries, row => (row.vipLevel, row.day) == (calendar.VipLevel, day));
        // Only today's gift can be claimed, and a missed day is lost. With a start on the 1st, the
        // 3rd gives 2 + 1, so only day 3 passes.
        if (gift == null || day != (Today - calendar.Start).Days + 1 || calendar.Days.Contains(day)) return false;
        calendar.Days.Add(day);
        Post(hero, "ATTENDANCE", gift.type == GiftKind.Item ? [new(gift.itemId, gift.itemCount)] : [], gift.ownDia);
        return true;
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        if (CalendarOf(player) is not { } calendar)
        {
            // A client begins the calendar unless it is somebody's.
            if (!Realm.PromotesTo(player.Hero)) entry.activateAccountHeroId = Nobody;
            return;
        }
        (entry.activateAccountHeroId, entry.activateVipLevel, entry.newServerEventRewardReceiveDays) = (calendar.HeroId, calendar.VipLevel, [.. calendar.Days]);
        (entry.newServerEventStartDate, entry.newServerEventEndDate) = (calendar.Start, calendar.LastDay());
    }
}
