/*
 * Describes the season pass and writes its catalogue: the product, the event, the levels with
 * their gifts, the missions of each week and the final rewards. Fill takes its times from the
 * given season and ties the tables together through EventId and ProductId. The Missions table
 * serves two ends: Fill turns it into rows, and the Counts test in each mission tells whether a
 * deed belongs to it.
 */
namespace Zererizoz.LocalRealm;

/// <summary>The season pass of the month. The missions that need no special pass are enough for its top level.</summary>
static class Pass
{
    public const int EventId = 1, ProductId = 1, InAppProductId = 11, Levels = 30;
    const int PointsPerLevel = 100;

    /// <param name="Kind">the client's number for where it is done.</param>
    /// <param name="Count">in the first week. A mission counts from its week's start, and those of later weeks ask for more.</param>
    /// <param name="Counts">whether a deed counts for it.</param>
    public sealed record Mission(int Kind, Words Name, int Count, Func<Deed, bool> Counts, bool IsSpecial = false, bool Grows = true);

    /// <summary>
    /// The place in this table goes into entryId, so a mission inserted in the middle renumbers
    /// those after it. Kind is also the number of the mission's text and has to be unique here. The
    /// lone true at the end of the last two sets IsSpecial.
    /// </summary>
    public static readonly Mission[] Missions =
    [
        new(1, ("Log in on {0} days", "{0}일 접속하기"), 3, deed => deed is Deed.Came, Grows: false),
        new(36, ("Defeat {0:n0} monsters", "몬스터 {0:n0}마리 처치하기"), 200, deed => deed is Deed.Slew),
        new(33, ("Finish {0} rounds of the daily quest", "일일 퀘스트 {0}회 완료하기"), 5, deed => deed is Deed.Hunted { IsSuppression: false }),
        new(34, ("Finish {0} rounds of the suppression", "토벌 퀘스트 {0}회 완료하기"), 5, deed => deed is Deed.Hunted { IsSuppression: true }),
        new(18, ("Clear {0} story dungeons", "스토리 던전 {0}회 완료하기"), 3, deed => deed is Deed.Cleared { Venture: Venture.StoryDungeon }),
        new(20, ("Enter the Gold Vault {0} times", "황금 금고 {0}회 입장하기"), 2, deed => deed is Deed.Entered { Venture: Venture.GoldDungeon }),
        new(8, ("Spend {0:n0} gold", "골드 {0:n0} 사용하기"), 50_000, deed => deed is Deed.Spent { Currency: Currency.Gold }),
        new(10, ("Enchant a weapon {0} times", "무기 {0}회 강화하기"), 5, deed => deed is Deed.Enchanted enchanted && IsWeapon(enchanted.Gear.gearId)),
        new(19, ("Enter the Trial of Growth {0} times", "성장의 시험장 {0}회 입장하기"), 2, deed => deed is Deed.Entered { Venture: Venture.ExpDungeon }, true),
        new(16, ("Try to light {0} stars", "별 {0}회 밝히기"), 5, deed => deed is Deed.LitStar, true),
    ];

    /// <summary>
    /// Levels walk through these eight in a circle, and the special gift runs three places ahead.
    /// Level 30 gives 4 of the seventh gift, and 8 of the second with the special pass.
    /// </summary>
    static readonly int[] Gifts =
        [Items.Crystal, Items.GoldPocket, Items.ProtectionScroll, Items.GearTicket, Items.VipToken, Items.ShiningCrystal, Items.PetTicket, Items.OwnDiaPocket];

    /// <summary>
    /// A gear number that is not in Gears.All counts as no weapon.
    /// </summary>
    static bool IsWeapon(int gearId) => Gears.All.Any(gear => gear.Id == gearId && gear.Kind.IsWeapon);

    public static void Fill(WPDGameDatas data, Texts texts, Season season)
    {
        data.deduzPassProducts =
        [
            new()
            {
                productId = ProductId, inAppProductId = Shops.AddInAppProduct(data, InAppProductId, "special_pass", cents: 999),
                nameKey = texts.Add("PASS_NAME", 1, ("Special Pass", "스페셜 패스")),
                contentKey = texts.Add("PASS_DESC", 1, ("More rewards on every level.", "모든 단계에서 더 많은 보상을 받습니다.")),
                startTime = season.Start, endTime = season.End,
            },
        ];
        data.deduzPassEvents =
        [
            new()
            {
                eventId = EventId, productId = ProductId, nameKey = texts.Add("PASSEVENT_NAME", 1, ("Season of Lanterns", "등불의 계절")),
                descriptionKey = texts.Add("PASSEVENT_DESC", 1, ("New missions open each week.", "매주 새로운 임무가 열립니다.")),
                startTime = season.Start, endTime = season.End, specialRewardLevel = Levels,
                week1StartTime = season.Week(1), week2StartTime = season.Week(2), week3StartTime = season.Week(3), week4StartTime = season.Week(4),
            },
        ];
        // Level 0 is where a hero starts, hence one row more than Levels. The steps from level 0
        // to 30 cost 100, 101 and so on up to 129, together 3435 points. Over four weeks the eight
        // missions without the special pass bring 500 points each, 4000 in all.
        data.deduzPassEventLevels = [.. Enumerable.Range(0, Levels + 1).Select(level => new WPDDeduzPassEventLevel
        {
            eventId = EventId, level = level, nextLevelUpRewardPoint = PointsPerLevel + level,
            normalRewardItemId = Gifts[level % Gifts.Length], normalRewardItemCount = 1 + level / 10, normalRewardItemOwned = true,
            specialRewardItemId = Gifts[(level + 3) % Gifts.Length], specialRewardItemCount = 2 + level / 5, specialRewardItemOwned = true,
        })];
        // In week 2 the second mission becomes entry 202, with a target of 400 monsters and 120
        // points. The login mission keeps its 3 days, since growing would make it 12 in the fourth
        // week.
        data.deduzPassEventEntries =
        [
            .. from week in Enumerable.Range(1, Limits.PassWeeks)
               from row in Missions.Select(mission => (Mission: mission, Name: $"PASSMISSION_NAME_{mission.Kind:0000}")).Index()
               let mission = row.Item.Mission
               select new WPDDeduzPassEventEntry
               {
                   eventId = EventId, entryId = week * 100 + row.Index + 1, nameKey = row.Item.Name, week = week, type = mission.Kind,
                   targetCount = mission.Count * (mission.Grows ? week : 1), rewardPoint = PointsPerLevel + 10 * week, isSpecialPass = mission.IsSpecial,
               },
        ];
        // One text serves a mission in all weeks, so it is added once here. The rows above spell
        // out its key by hand and rely on the same kind number and four digits.
        foreach (var mission in Missions) texts.Add("PASSMISSION_NAME", mission.Kind, mission.Name);
        int[] finalRewards = [Items.CostumeTicket + 5, Items.GoldBar, Items.GearTicket];
        data.deduzPassEventSpecialRewardItems = [.. finalRewards.Select((item, i) => new WPDDeduzPassEventSpecialRewardItem
        {
            eventId = EventId, rewardNo = i + 1, itemId = item, itemCount = i == 0 ? 1 : 10, itemOwned = true,
        })];
    }
}
