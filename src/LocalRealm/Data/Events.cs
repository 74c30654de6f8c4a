/*
 * Fills the month's event tables: rankings, packages, charge rewards, daily cards, draw races and
 * advertisements. Fill calls one method for each group and then lists the event tabs. Rows of
 * related tables are joined by numbers such as entryId, ranking or eventId, so tables that belong
 * together are built from the same ranges. Many prizes come from the shared Gifts array by
 * position, so its order and length matter throughout. Times come mostly from the Season passed
 * in, and names and descriptions go through Texts, which hands back the key to store.
 */
using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>Events of the month, and rewards for charging and for coming each day.</summary>
static class Events
{
    /// <summary>
    /// Must not pass 14 while Gifts has seven items: day 15 would ask for Gifts[7] and throw.
    /// </summary>
    public const int AttendanceDays = 14;

    /// <summary>
    /// Prizes are picked by index, up to Gifts[6], the last one. Removing an item makes those
    /// lookups throw, and reordering changes the prizes of many events at once.
    /// </summary>
    static readonly int[] Gifts =
    [
        Items.Crystal, Items.GoldPocket, Items.ProtectionScroll, Items.GearTicket, Items.ShiningCrystal, Items.PetTicket,
        Items.OwnDiaPocket,
    ];

    public static void Fill(WPDGameDatas data, Texts texts, Season season)
    {
        FillRankings(data, texts, season);
        FillPackages(data, season);
        EventGoods.Fill(data, texts);
        FillCharges(data);
        FillCards(data);
        FillPicks(data, texts, season);
        FillAdvertisements(data, texts);
        // The position sets both eventId and sortNo, so a tab put in the middle renumbers those
        // after it. Add new ones at the end to keep the ids.
        Words[] tabs =
        [
            ("Dungeon King", "던전왕"), ("Lucky Bags", "복주머니"), ("Packages", "패키지"), ("Level-up Package", "레벨업 패키지"),
            ("Veteran's Package", "베테랑 패키지"), ("Legend's Package", "전설 패키지"), ("First Purchase", "첫 충전"), ("Starter Offer", "스타터 패키지"),
        ];
        data.eventLists = [.. tabs.Select((name, i) => new WPDEventList
        {
            eventId = i + 1, sortNo = i + 1, eventNameKey = texts.Add("EVENTLIST_NAME", i + 1, name),
        })];
    }

    static void FillRankings(WPDGameDatas data, Texts texts, Season season)
    {
        // The two helpers share one number for each event, 1 to 5, so a name and its description
        // stay a pair.
        string Name(int id, Words words) => texts.Add("RANKEVENT_NAME", id, words);
        string Note(int id, Words words) => texts.Add("RANKEVENT_DESC", id, words);
        // Rewards are open for the whole season, since a level counts as soon as it is reached.
        // The three ranked events below open theirs only at Week(4), the moment the contest ends
        // and the ranks stand still.
        data.levelUpMasterEvent = new()
        {
            nameKey = Name(1, ("Race to the Top", "정상을 향한 질주")), descriptionKey = Note(1, ("Reach the levels", "레벨을 달성하세요")),
            startTime = season.Start, endTime = season.End, rewardStartTime = season.Start, rewardEndTime = season.End,
        };
        data.bossSlayerEvent = new()
        {
            nameKey = Name(2, ("Boss Season", "보스의 계절")), descriptionKey = Note(2, ("Slay bosses", "보스를 처치하세요")),
            startTime = season.Start, endTime = season.Week(4), rewardStartTime = season.Week(4), rewardEndTime = season.End,
        };
        data.chargeMasterEvent = new()
        {
            nameKey = Name(3, ("Deep Pockets", "두둑한 주머니")), descriptionKey = Note(3, ("Buy diamonds", "다이아를 충전하세요")),
            startTime = season.Start, endTime = season.Week(4), rewardStartTime = season.Week(4), rewardEndTime = season.End,
        };
        data.consumeMasterEvent = new()
        {
            nameKey = Name(4, ("Open Hands", "아낌없는 손")), descriptionKey = Note(4, ("Spend diamonds", "다이아를 사용하세요")),
            startTime = season.Start, endTime = season.Week(4), rewardStartTime = season.Week(4), rewardEndTime = season.End,
        };
        data.superCashbackEvent = new() { nameKey = Name(5, ("Cashback", "돌아오는 다이아")), descriptionKey = Note(5, ("Every day anew", "매일 새로운 기회")) };

        var steps = Enumerable.Range(1, 5).ToArray();
        // Levels 19, 39, 59, 79 and 99. The limit is a whole-number division, so step 3 allows 333
        // heroes' worth of claims and step 5 allows 200.
        data.levelUpMasterEventEntries = [.. steps.Select(step => new WPDLevelUpMasterEventEntry
        {
            entryId = step, requiredHeroLevel = step * 20 - 1, limitCount = 1000 / step,
        })];
        // Joined to the entries by entryId. Step 1 gives one GoldPocket, and step 5 gives five
        // PetTickets; Gifts[0] is not used here.
        data.levelUpMasterEventEntryRewards = [.. steps.Select(step => new WPDLevelUpMasterEventEntryReward
        {
            entryId = step, rewardNo = 1, itemId = Gifts[step], count = step,
        })];
        var ranks = Enumerable.Range(1, 10).ToArray();
        // Rank 1 needs 22 - 2 = 20 kills and rank 10 needs 2. The formula reaches zero at rank 11,
        // so more ranks need another one, for the reward counts below as well.
        data.bossSlayerEventRankings = [.. ranks.Select(rank => new WPDBossSlayerEventRanking
        {
            ranking = rank, minKillCount = 22 - rank * 2,
        })];
        data.bossSlayerEventRankingRewards = [.. ranks.Select(rank => new WPDBossSlayerEventRankingReward
        {
            ranking = rank, rewardNo = 1, itemId = Items.OwnDiaPocket, count = 22 - rank * 2,
        })];
        // From 10,000 for rank 1 down to 1,000 for rank 10. The consume ranking further down uses
        // the same scale, and it too would reach zero at rank 11.
        data.chargeMasterEventRankings = [.. ranks.Select(rank => new WPDChargeMasterEventRanking
        {
            ranking = rank, minChargeUnOwnDia = 11_000 - rank * 1_000,
        })];
        data.chargeMasterEventRankingRewards = [.. ranks.Select(rank => new WPDChargeMasterEventRankingReward
        {
            ranking = rank, rewardNo = 1, itemId = Items.GearTicket, count = 22 - rank * 2,
        })];
        data.consumeMasterEventRankings = [.. ranks.Select(rank => new WPDConsumeMasterEventRanking
        {
            ranking = rank, minConsumeUnOwnDia = 11_000 - rank * 1_000,
        })];
        data.consumeMasterEventRankingRewards = [.. ranks.Select(rank => new WPDConsumeMasterEventRankingReward
        {
            ranking = rank, rewardNo = 1, itemId = Items.PetTicket, count = 22 - rank * 2,
        })];
        // Starts a day before the season, so that the day before its first has a row as well. The
        // added 2 makes entryId begin at 1. With 30 days between StartDate and EndDate there are
        // 31 rows, and the last is for the day before EndDate.
        data.superCashbackEventEntries = [.. Enumerable.Range(-1, (season.EndDate - season.StartDate).Days + 1).Select(day => new WPDSuperCashbackEventEntry
        {
            entryId = day + 2, eventDate = $"{season.StartDate.AddDays(day):yyyy-MM-dd}",
        })];
        // A fraction of 1, from 0.50 for rank 1 to 0.05 for rank 10. Dividing by 100.0 matters: by
        // 100 it would be a whole-number division and give 0.
        data.superCashbackEventRankings = [.. ranks.Select(rank => new WPDSuperCashbackEventRanking
        {
            ranking = rank, cashbackRate = (55 - rank * 5) / 100.0,
        })];
    }

    static void FillPackages(WPDGameDatas data, Season season)
    {
        data.firstChargeEvent = new() { startTime = Season.Always.From, endTime = Season.Always.To };
        // The type tells which fields count: Item rows carry itemId and itemCount, and the Other
        // row carries a pet instead.
        data.firstChargeEventRewards =
        [
            new() { rewardNo = 1, type = GiftKind.Item, itemId = Items.GearTicket, itemCount = 10 },
            new() { rewardNo = 2, type = GiftKind.Item, itemId = Items.GoldBar, itemCount = 10 },
            new() { rewardNo = 3, type = GiftKind.Other, petId = 2001, petInstanceId = 2001 },
        ];
        // The tables below take only the first five or four of these. Taking more than five would
        // run past the end of Gifts at step 7.
        var steps = Enumerable.Range(1, 8).ToArray();
        data.dungeonKingEvent = new() { startTime = season.Start, endTime = season.End };
        // Clears needed are 3, 8, 15, 24 and 35, for 2, 4, 6, 8 and 10 of the gift.
        data.dungeonKingEventEntries = [.. steps.Take(5).Select(step => new WPDDungeonKingEventEntry
        {
            entryId = step, requiredClearCount = step * (step + 2), itemId = Gifts[step], itemCount = step * 2,
        })];
        data.dungeonKingEventWinnerRewards =
        [
            new() { rewardNo = 1, itemId = Items.CostumeTicket + 4, count = 1, owned = true },
            new() { rewardNo = 2, itemId = Items.GoldBar, count = 10, owned = true },
        ];
        // The buff lasts 3600 seconds, which the moons' description in FillAdvertisements tells
        // players as an hour. Change both together.
        data.luckyBagEvent = new()
        {
            eventId = 1, startTime = season.Start, endTime = season.End, rewardEndTime = season.End, buffDuration = 3600,
            luckyBagItemId = Items.LuckyBag, imageFileName = "lucky_bag_01",
        };
        // Step 4 asks for 20 bags and gives 4 of Gifts[4]. Only steps 4 and 5 set a
        // serverExchangeableCount other than 0. The first row made here is replaced just below.
        data.luckyBagEventRewardEntries = [.. steps.Take(5).Select(step => new WPDLuckyBagEventRewardEntry
        {
            eventId = 1, entryId = step, requiredLuckyBagCount = 5 * step, type = GiftKind.Item, itemId = Gifts[step], itemCount = step,
            exchangeableCount = 5, serverExchangeableCount = step < 4 ? 0 : 20,
        })];
        // Must come after the list is built, and index 0 must stay entry 1. It asks for 3 bags
        // where the formula gave 5, and leaves the item and both exchange counts at their
        // defaults.
        data.luckyBagEventRewardEntries[0] = new() { eventId = 1, entryId = 1, requiredLuckyBagCount = 3, type = GiftKind.Other }; // the moon's buff
        data.vipPointEvents = [new() { eventId = 1, startTime = season.Start, endTime = season.End, rewardEndTime = season.End }];
        data.vipPointEventEntries = [.. steps.Take(4).Select(step => new WPDVipPointEventEntry
        {
            eventId = 1, entryId = step, requiredVipPoint = 100 * step,
        })];
        // Shifted by one against the other step tables: step 1 gives Gifts[2], and step 4 gives
        // Gifts[5]. It takes as many steps as the entries above, so that each entry has its
        // reward.
        data.vipPointEventEntryRewards = [.. steps.Take(4).Select(step => new WPDVipPointEventEntryReward
        {
            eventId = 1, entryId = step, rewardNo = 1, itemId = Gifts[step + 1], itemCount = step, itemOwned = true,
        })];
    }

    static void FillCharges(WPDGameDatas data)
    {
        // The two arrays feed five pairs of tables, where entryId is the position plus 1. Rewards
        // use up to Gifts[i + 2], so a sixth day or amount would run past the end of Gifts.
        int[] days = [1, 2, 3, 4, 5], amounts = [100, 500, 1_000, 5_000, 10_000];
        data.continuationChargeEntries = [.. days.Select((day, i) => new WPDContinuationChargeEntry { entryId = i + 1, dayCount = day })];
        data.continuationChargeEntryRewards = [.. days.Select((day, i) => new WPDContinuationChargeEntryReward
        {
            entryId = i + 1, rewardNo = 1, itemId = Gifts[i + 2], count = day,
        })];
        data.dailyChargeEntries = [.. amounts.Select((amount, i) => new WPDDailyChargeEntry { entryId = i + 1, chargeDia = amount })];
        data.dailyChargeEntryRewards = [.. amounts.Select((_, i) => new WPDDailyChargeEntryReward
        {
            entryId = i + 1, rewardNo = 1, itemId = Gifts[i + 1], count = i + 1,
        })];
        // Ten times the daily amounts: 1,000 up to 100,000. The consume entries below use the same
        // scale.
        data.accumulateChargeEntries = [.. amounts.Select((amount, i) => new WPDAccumulateChargeEntry
        {
            entryId = i + 1, chargeDia = amount * 10,
        })];
        data.accumulateChargeEntryRewards = [.. amounts.Select((_, i) => new WPDAccumulateChargeEntryReward
        {
            entryId = i + 1, rewardNo = 1, itemId = Gifts[i + 2], count = 5 * (i + 1),
        })];
        data.accumulateConsumeEntries = [.. amounts.Select((amount, i) => new WPDAccumulateConsumeEntry
        {
            entryId = i + 1, consumeDia = amount * 10,
        })];
        // What two heroes pay each other on the market counts, too. So each step is worth less than the market's fee on what it asks for.
        int[] gifts = [3, 3, 5, 12, 15];
        // The local gifts holds counts, while Gifts holds the items. It needs one count for each
        // of the amounts, or an entry would lack a reward. Spending 50,000, the fourth step, gives
        // 12 of Gifts[5].
        data.accumulateConsumeEntryRewards = [.. gifts.Select((count, i) => new WPDAccumulateConsumeEntryReward
        {
            entryId = i + 1, rewardNo = 1, itemId = Gifts[i + 2], count = count,
        })];
    }

    static void FillCards(WPDGameDatas data)
    {
        var days = Enumerable.Range(1, 30).ToArray();
        // The second item goes round the seven Gifts, starting at Gifts[1], and day 7 comes to
        // Gifts[0]. Its count is 1 through day 9, 2 from day 10, 3 from day 20 and 4 on day 30.
        data.day30Rewards = [.. days.Select(day => new WPDDay30Reward
        {
            day = day, fixedItemId = Items.OwnDiaPocket, fixedItemCount = 1, itemId = Gifts[day % Gifts.Length], itemCount = 1 + day / 10,
        })];
        // Every fifth day adds 100 unOwnDia, so the 30 days give 900 ownDia and 600 unOwnDia in
        // all.
        data.day30DiaRewards = [.. days.Select(day => new WPDDay30DiaReward
        {
            day = day, ownDia = 30, unOwnDia = day % 5 == 0 ? 100 : 0,
        })];
        data.day180Reward = new()
        {
            immediateUnOwnDia = 3_000, dailyItemId = Items.OwnDiaPocket, dailyItemCount = 1,
            dailyItemOwned = true, additionalRewardPeriod = 10, additionalItemId = Items.GearTicket, additionalItemCount = 3,
            additionalItemOwned = true,
        };
        // One row for each pair of VIP level, 0 to 12, and day, so 13 * 14 = 182 rows. A day
        // without a row for some VIP level would have nothing to give.
        data.newServerEventRewardEntries =
        [
            .. from vip in Enumerable.Range(0, 13)
               from day in Enumerable.Range(1, AttendanceDays)
               let isItem = day % 2 == 1
               select new WPDNewServerEventRewardEntry
               {
                   // Odd days give an item and even days dia, with the other fields at 0. Half the
                   // day, rounded down, walks through Gifts: day 1 takes Gifts[0] and day 13 takes
                   // Gifts[6]. At VIP 3, an odd day gives 4 items and an even day 200 ownDia.
                   vipLevel = vip, day = day, type = isItem ? GiftKind.Item : GiftKind.Other, itemId = isItem ? Gifts[day / 2] : 0,
                   itemCount = isItem ? 1 + vip : 0, ownDia = isItem ? 0 : 50 * (vip + 1),
               },
        ];
    }

    static void FillPicks(WPDGameDatas data, Texts texts, Season season)
    {
        // Whoever plays through the turn of the month still has this month's data.
        data.pickEvents = [.. RacesOf(season.StartDate), .. RacesOf(season.EndDate)];
        var ranks = Enumerable.Range(1, 5).ToArray();
        // Built from pickEvents, so that must be filled first. Rank 1 needs 1,000 points and rank
        // 5 needs 200.
        data.pickEventRankings =
        [
            .. from one in data.pickEvents
               from rank in ranks
               select new WPDPickEventRanking
               {
                   eventId = one.eventId, ranking = rank, requiredPoint = 1_200 - rank * 200,
               },
        ];
        // Reads the rankings just made and gives each two rewards: number 1 is the race's own
        // prize and number 2 is gold bars.
        data.pickEventRankingRewards =
        [
            .. from rank in data.pickEventRankings
               from number in Enumerable.Range(1, 2)
               select new WPDPickEventRankingReward
               {
                   // The top prize of the item race is a single costume ticket, so its count is 1.
                   // All other rows follow 12 - ranking * 2: 10 for rank 1, where that applies,
                   // down to 2 for rank 5.
                   eventId = rank.eventId, ranking = rank.ranking, rewardNo = number, owned = true,
                   itemId = number == 2 ? Items.GoldBar : Prize(rank),
                   count = (number, rank.ranking, IsForPets(rank.eventId)) == (1, 1, false) ? 1 : 12 - rank.ranking * 2,
               },
        ];
        // The ranks array serves as steps here: 100 to 500 points, for 1 to 5 of Gifts[1] to
        // Gifts[5]. These go by points alone, whatever the rank.
        data.pickEventPointRewards =
        [
            .. from one in data.pickEvents
               from step in ranks
               select new WPDPickEventPointReward
               {
                   eventId = one.eventId, targetPoint = step * 100, rewardNo = 1, itemId = Gifts[step],
                   count = step, owned = true,
               },
        ];

        // Odd and even months have numbers of their own.
        IEnumerable<WPDPickEvent> RacesOf(DateTime month)
        {
            // An odd month gives 3 and an even one 1, so its races are 3 and 4, or 1 and 2.
            // Neighbouring months differ, December and January too, so the two months in
            // pickEvents don't share ids. The first id is always odd, which IsForPets relies on.
            int first = month.Month % 2 * 2 + 1;
            // The offsets assume that month is its first day: the draw then ends on the 15th and
            // its popup on the 16th, when the pet race starts.
            yield return new()
            {
                eventId = first, eventType = 1, nameKey = texts.Add("PICKEVENT_NAME", first, ("Starlight Draw", "별빛 뽑기")),
                eventStartTime = month, eventEndTime = month.AddDays(14), popupEndTime = month.AddDays(15), displayCostumeType = 7,
            };
            // AddMonths(1).AddDays(-1) finds the last day whatever the month's length. The popup
            // stays a day longer, up to the first of the next month.
            yield return new()
            {
                eventId = first + 1, eventType = 2, nameKey = texts.Add("PICKEVENT_NAME", first + 1, ("Sky Pet Draw", "하늘 펫 뽑기")),
                eventStartTime = month.AddDays(15), eventEndTime = month.AddMonths(1).AddDays(-1), popupEndTime = month.AddMonths(1), displayPetId = 4001,
            };
        }

        // Holds because RacesOf gives the pet race first + 1, which is even.
        static bool IsForPets(int eventId) => eventId % 2 == 0;

        // Pet races give pet tickets at every rank. In the item race only rank 1 gets the costume
        // ticket, whose 7 is also the displayCostumeType shown for that race; the others get
        // thread.
        static int Prize(WPDPickEventRanking rank) =>
            IsForPets(rank.eventId) ? Items.PetTicket : rank.ranking == 1 ? Items.CostumeTicket + 7 : Items.CostumeThread;
    }

    /// <summary>
    /// Also fills the sharing event and the moon buffs. Advertisements and their rewards are joined
    /// by contentId, 1 to 6.
    /// </summary>
    static void FillAdvertisements(WPDGameDatas data, Texts texts)
    {
        // Videos are offered in this order of places: assignments, training, field of honor, dungeons, item draws, pet draws.
        data.advertisements = [.. Enumerable.Range(1, 6).Select(id => new WPDAdvertisement
        {
            contentId = id, descriptionKey = "ADVERT_DESC_0000", targetCount = 1, limitCount = 3, coolTime = 600,
            aosAdopZoneId = $"zone-{id}", iosAdopZoneId = $"zone-{id}",
        })];
        // Number 0 is the text that all six rows name outright as ADVERT_DESC_0000, so neither can
        // change alone.
        texts.Add("ADVERT_DESC", 0, ("Watch, and be rewarded.", "시청하고 보상을 받으세요."));
        // The rewardType goes with the field that is filled: 1 with an item, 2 with fp, 3 with
        // enterCount and 4 with pickCount.
        data.advertisementRewards =
        [
            new() { contentId = 1, rewardNo = 1, rewardType = 1, itemId = Items.Crystal, itemCount = 1, itemOwned = true },
            new() { contentId = 2, rewardNo = 1, rewardType = 3, enterCount = 1 },
            new() { contentId = 3, rewardNo = 1, rewardType = 3, enterCount = 1 },
            new() { contentId = 4, rewardNo = 1, rewardType = 2, fp = 20 },
            new() { contentId = 5, rewardNo = 1, rewardType = 4, pickCount = 1 },
            new() { contentId = 6, rewardNo = 1, rewardType = 4, pickCount = 1 },
        ];
        // Its time span is fixed here and does not follow the season, so it runs on from month to
        // month.
        data.sharingEvents =
        [
            new()
            {
                eventId = 1, contentType = 2, content = texts.Add("SHARING_DESC", 1, ("Come and play with me!", "함께 플레이해요!")),
                rewardLimitCount = 5, targetLevel = 10, startTime = new(2020, 1, 1), endTime = new(2099, 12, 31), imageName = "sharing_01",
            },
        ];
        (Words Name, int Attribute, double Value, string Color)[] moons =
        [
            (("Moon of Blades", "칼날의 달"), PhysicalOffense, 50, "#FFB400FF"),
            (("Moon of Tides", "조수의 달"), MagicalOffense, 50, "#6EC8FFFF"),
            (("Moon of Stone", "바위의 달"), MaxHp, 1_000, "#B4FF78FF"),
        ];
        // The position gives the buffId and the number of both texts, so a new moon belongs at the
        // end. The same description is stored once for each buff.
        data.fullMoonBuffs = [.. moons.Select((moon, i) => new WPDFullMoonBuff
        {
            buffId = i + 1, nameKey = texts.Add("MOONBUFF_NAME", i + 1, moon.Name),
            descriptionKey = texts.Add("MOONBUFF_DESC", i + 1, ("It shines on you for an hour.", "한 시간 동안 당신을 비춥니다.")),
            attrId = moon.Attribute, value = moon.Value, colorCode = moon.Color,
        })];
    }
}
