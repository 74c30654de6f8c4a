/*
 * Tables and small formulas for what play and return bring: daily tasks with their points, steps
 * that pay out at given points or levels, prize pools for streak and play time, and the gifts of
 * the 28 login days. A deed is measured by the Counts function of a task, and the points of
 * finished tasks are held against DailyActiveSteps. Most items are picked from the one list Gifts
 * by a running number, so its order shapes nearly all the tables. The tables are built once, in
 * the order of their fields.
 */
namespace Zererizoz.LocalRealm;

/// <summary>What each day brings, and what is given for coming back and for growing. Heroes get it with their snapshot.</summary>
static class Rewards
{
    public const int StreakDays = 7;

    /// <param name="Type">a <see cref="DailyActiveKind"/>.</param>
    /// <param name="Counts">how much a deed adds to it.</param>
    public sealed record DailyActive(int Type, Words Name, int Goal, int Points, Func<Deed, long> Counts)
    {
        public string NameKey => $"ACTIVITY_NAME_{Type:0000}";
    }

    /// <param name="Stage">the day of the streak, or the minutes of play, to whose roulette it belongs.</param>
    public sealed record Prize(int No, int Stage, int ItemId, int Count);

    /// <param name="Needs">points of the day's tasks, or a level.</param>
    public sealed record Step(int No, int Needs, int Gold, int Powder, int VipPoints, params Stack[] Items);

    /// <summary>
    /// The points add up to 110 while the last of the steps needs 100, so one ten-point task may be
    /// left undone. Most tasks add the deed's Count; the diamond task adds the tradeable amount
    /// spent instead, and nothing for other currencies.
    /// </summary>
    public static readonly DailyActive[] DailyActives =
    [
        new(DailyActiveKind.PlayTime, ("Play for {0} minutes", "{0}분 동안 접속"), 60, 20, If(deed => deed is Deed.Played)),
        new(DailyActiveKind.SpendDiamonds, ("Spend {0} tradeable diamonds", "다이아 {0}개 사용"), 100, 10,
            deed => deed is Deed.Spent { Currency: Currency.Dia } spent ? spent.Tradeable : 0),
        new(DailyActiveKind.StoryDungeons, ("Clear {0} story dungeons", "스토리 던전 {0}회 완료"), 3, 10,
            If(deed => deed is Deed.Cleared { Venture: Venture.StoryDungeon })),
        new(DailyActiveKind.TradeShip, ("Board the trade ship {0} time", "무역선 {0}회 참가"), 1, 10, If(deed => deed is Deed.Entered { Venture: Venture.TradeShip })),
        new(DailyActiveKind.Tomb, ("Enter Darar's Tomb {0} time", "다라르의 무덤 {0}회 참가"), 1, 10, If(deed => deed is Deed.Entered { Venture: Venture.Tomb })),
        new(DailyActiveKind.Enchant, ("Enchant gear {0} times", "장비 강화 {0}회"), 3, 10, If(deed => deed is Deed.Enchanted)),
        new(DailyActiveKind.Slay, ("Defeat {0} monsters", "몬스터 {0}마리 처치"), 300, 10, If(deed => deed is Deed.Slew)),
        new(DailyActiveKind.DailyQuests, ("Finish {0} daily quests", "일일 퀘스트 {0}회 완료"), 10, 10,
            If(deed => deed is Deed.Hunted { IsSuppression: false })),
        new(DailyActiveKind.Arena, ("Fight {0} match in the arena", "투기장 {0}회 참가"), 1, 10, If(deed => deed is Deed.Entered { Venture: Venture.Arena })),
        new(DailyActiveKind.Stars, ("Reach for {0} stars", "별자리 {0}회 도전"), 3, 10, If(deed => deed is Deed.LitStar)),
    ];

    /// <summary>
    /// Must stay above the tables below: static fields are set from top to bottom, and those tables
    /// read this list at once. Reordering it changes prizes in all of them.
    /// </summary>
    static readonly int[] Gifts =
    [
        Items.GoldPocket, Items.Crystal, Items.ProtectionScroll, Items.GearTicket, Items.StarEssence, Items.PetTicket, Items.OwnDiaPocket,
    ];

    /// <summary>
    /// Step 3, for example, needs 60 points and gives 6,000 gold, 60 powder, 3 VIP points and one
    /// ProtectionScroll.
    /// </summary>
    public static readonly Step[] DailyActiveSteps =
        [.. Enumerable.Range(1, 5).Select(no => new Step(no, 20 * no, 2_000 * no, 20 * no, no, new Stack(Gifts[no - 1], 1)))];

    /// <summary>
    /// The two items lie three places apart in Gifts, so they always differ. Level 500 has i = 12:
    /// 100,000 gold, 5,000 powder, 5 PetTicket (12 % 7 = 5) and 3 Crystal (15 % 7 = 1).
    /// </summary>
    public static readonly Step[] LevelSteps =
    [
        .. ((int[])[10, 20, 30, 40, 50, 60, 80, 100, 150, 200, 300, 400, 500]).Select((level, i) =>
            new Step(i + 1, level, 200 * level, 10 * level, 0, new Stack(Gift(i), 1 + i / 3), new Stack(Gift(i + 3), 1 + i / 5))),
    ];

    public static readonly Prize[] StreakPrizes = [.. Enumerable.Range(1, StreakDays).SelectMany(day => Pool(day, stage: day))];

    /// <summary>
    /// Stages are 10, 20, 30 and 40 minutes. The prize numbers start at 11 as those of the streak
    /// do, so a number is unique only within its own table.
    /// </summary>
    public static readonly Prize[] PlayTimePrizes = [.. Enumerable.Range(1, 4).SelectMany(place => Pool(place, stage: 10 * place))];

    public static IEnumerable<int> LoginDays => Enumerable.Range(1, 28);

    static Func<Deed, long> If(Func<Deed, bool> counts) => deed => counts(deed) ? deed.Count : 0;

    static int Gift(int number) => Gifts[number % Gifts.Length];

    /// <summary>
    /// Four prizes, numbered by place and field. Steps of two through seven gifts never meet within
    /// four fields, so the items differ. Place 1 gives gifts 3, 5, 0 and 2, in counts 1, 1, 2 and
    /// 2.
    /// </summary>
    static IEnumerable<Prize> Pool(int place, int stage) =>
        Enumerable.Range(1, 4).Select(field => new Prize(10 * place + field, stage, Gift(place + 2 * field), 1 + (place + field) / 4));

    public static int PowderOfLoginDay(int day) => 50 * day;

    /// <summary>An item for all, and on some days a piece of gear for each class.</summary>
    public static IEnumerable<WPDAccumulateLoginRewardItem> ThingsOfLoginDay(int day)
    {
        const int Grade = 4;
        // Gear comes on days 3, 7, 14, 21 and 28, of tiers 3, 4, 5, 6 and 7; days 7 and 28 bring
        // the weapon of the class. Its reward numbers start from 100 to keep apart from the item's
        // number 1.
        if (day == 3 || day % 7 == 0)
            foreach (int classId in (int[])[HeroClass.Mercenary, HeroClass.Acrobat, HeroClass.Magician, .. HeroClass.Advanced])
            {
                int kind = day switch { 3 => GearKind.Boots, 14 => GearKind.Suit, 21 => GearKind.Helmet, _ => GearKind.WeaponOf(classId) };
                int gearId = Gears.Id(kind, Classes.BaseOf(classId), tier: 3 + day / 7);
                yield return new() { loginCount = day, rewardNo = 100 + classId, type = ThingKind.Gear, heroId = classId, gearId = gearId, gearGrade = Grade };
            }
        yield return new() { loginCount = day, rewardNo = 1, type = ThingKind.Item, itemId = Gift(day), itemCount = 1 + day / 7 };
    }

    public static void AddTexts(Texts texts)
    {
        DailyTasks.AddTexts(texts);
        foreach (var task in DailyActives) texts.Add(task.NameKey, task.Name);
    }
}
