/*
 * Turns a hunter's total level into a rank and fills the reward tables of the daily and
 * suppression quests by rank. Fill uses the same formulas that other code can call, so a payout
 * worked out elsewhere agrees with the tables. Experience is a percentage of what one level needs,
 * rounded down to whole hundreds: at rank 1, 15 per cent of 11,859 gives 1,700.
 */
namespace Zererizoz.LocalRealm;

/// <summary>What the day's two hunts pay. It grows with the hunter's rank, so that a day of both brings him some levels.</summary>
static class Bounties
{
    const int LevelsPerRank = 10, Ranks = Classes.Traditions * Levels.OfTradition / LevelsPerRank;

    /// <summary>
    /// Levels below 10 share rank 1 with 10 to 19, and the very last level stays in the rank before
    /// it: 500 / 10 is 50, held at 49.
    /// </summary>
    public static int RankOf(int totalLevel) => Math.Clamp(totalLevel / LevelsPerRank, 1, Ranks - 1);
    /// <summary>
    /// Ids stay distinct only while stars is below 10: rank 12 with 3 stars is 123.
    /// </summary>
    public static int RoundRewardId(int rank, int stars) => rank * 10 + stars;

    /// <summary>Experience worth so many per cent of a level, for a hero in the middle of the rank.</summary>
    static int Exp(int rank, int percent) => (int)(Classes.ExpAfter(rank * LevelsPerRank + LevelsPerRank / 2) * percent / 10_000 * 100);

    public const int PocketGold = 10_000;

    // What one round pays.
    public static int DailyExp(int rank, int stars) => Exp(rank, 6 + 2 * stars);
    public static int DailyPockets(int rank) => 1 + rank / 5;
    public static int SuppressionExp(int rank) => Exp(rank, 15);
    public static int SuppressionDia(int rank) => 4 + rank / 2;

    public static void Fill(WPDGameDatas data)
    {
        // The same span that RankOf can return, so its result has a row in each table.
        var ranks = Enumerable.Range(1, Ranks - 1);
        data.dailyQuestRewards = [.. ranks.Select(rank => new WPDDailyQuestReward { rewardId = rank, exp = Exp(rank, 100) })];
        data.dailyQuestRewardItems =
        [
            .. from rank in ranks
               from item in new[] { (Items.GoldBar, 1 + rank / 5), (Items.RiddlePiece, 3), (Items.StarEssence, 1 + rank / 3), (Items.VipToken, 4) }
               select new WPDDailyQuestRewardItem { rewardItemGroupId = rank, itemId = item.Item1, count = item.Item2 },
        ];
        data.dailyQuestRoundRewards =
        [
            .. from rank in ranks
               from stars in Enumerable.Range(1, Limits.HuntStars)
               select new WPDDailyQuestRoundReward { rewardId = RoundRewardId(rank, stars), exp = DailyExp(rank, stars), starEssense = rank + 2 * stars },
        ];
        // Grouped by rank alone: stars change a round's experience and essence, not its items.
        data.dailyQuestRoundRewardItems =
        [
            .. from rank in ranks
               from item in new[] { (Items.GoldPocket, DailyPockets(rank)), (Items.Orichalcum, 1 + rank / 5), (Items.RiddlePiece, 1) }
               select new WPDDailyQuestRoundRewardItem { rewardItemGroupId = rank, itemId = item.Item1, count = item.Item2 },
        ];
        data.suppressionQuestRoundRewards =
            [.. ranks.Select(rank => new WPDSuppressionQuestRoundReward { rewardId = rank, exp = SuppressionExp(rank), ownDia = SuppressionDia(rank) })];
    }
}
