namespace Zererizoz.LocalRealm;

[Saved("ChargeHistory")]
sealed class ChargeHistory
{
    public DateTimeOffset? Last { get; set; }
    public int DaysInARow { get; set; }

    /// <summary>Tradeable diamonds only.</summary>
    public int Spent { get; set; }

    /// <summary>A day without a purchase ends the row.</summary>
    public int RowOn(DateTime today) => Last?.Date >= today.AddDays(-1) ? DaysInARow : 0;
}

/// <summary>Rewards for buying and spending diamonds. Those for days in a row and for today's charge can be had anew each day.</summary>
sealed class Charges : Feature
{
    const int NotNow = 101, NoRoom = 102;
    const string Charged = "DiamondsCharged", RowSteps = "ChargeRowSteps", DaySteps = "ChargeDaySteps";

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<ContinuationChargeRewardReceiveCommandBody, ContinuationChargeRewardReceiveResponseBody>(ClaimRow);
        commands.Play<DailyChargeRewardReceiveCommandBody, DailyChargeRewardReceiveResponseBody>(ClaimDay);
        commands.Play<AccumulateChargeRewardReceiveCommandBody, AccumulateChargeRewardReceiveResponseBody>(ClaimTotal);
        commands.Play<AccumulateConsumeRewardReceiveCommandBody, AccumulateConsumeRewardReceiveResponseBody>(ClaimSpending);
    }

    public override void OnDeed(Hero hero, Deed deed)
    {
        var (history, today) = (hero.Of<ChargeHistory>(), Today);
        if (deed is Deed.Spent { Currency: Currency.Dia } spent) history.Spent = (int)Math.Min(history.Spent + spent.Tradeable, int.MaxValue);
        if (deed is not Deed.Charged) return;
        if (history.Last?.Date != today) history.DaysInARow = history.RowOn(today) + 1;
        history.Last = Realm.Now;
        Realm.Today(hero).Add(Charged, deed.Count);
    }

    Reply<ContinuationChargeRewardReceiveResponseBody> ClaimRow(Player player, ContinuationChargeRewardReceiveCommandBody command)
    {
        var (id, history, today) = (command.entryId, player.Hero.Of<ChargeHistory>(), Realm.Today(player.Hero));
        bool isReached = history.Last?.Date == Today
            && Tables.continuationChargeEntries.Any(step => step.entryId == id && step.dayCount <= history.DaysInARow);
        var items = Tables.continuationChargeEntryRewards.Where(row => row.entryId == id).Select(row => new Stack(row.itemId, row.count));
        return Claim<ContinuationChargeRewardReceiveResponseBody>(player, isReached && today[RowSteps, id] == 0, items, () => today[RowSteps, id] = 1,
            slots => new() { date = Today, changedInventorySlots = slots });
    }

    Reply<DailyChargeRewardReceiveResponseBody> ClaimDay(Player player, DailyChargeRewardReceiveCommandBody command)
    {
        var (id, today) = (command.entryId, Realm.Today(player.Hero));
        bool isReached = Tables.dailyChargeEntries.Any(step => step.entryId == id && step.chargeDia <= today[Charged]);
        var items = Tables.dailyChargeEntryRewards.Where(row => row.entryId == id).Select(row => new Stack(row.itemId, row.count));
        return Claim<DailyChargeRewardReceiveResponseBody>(player, isReached && today[DaySteps, id] == 0, items, () => today[DaySteps, id] = 1,
            slots => new() { date = Today, changedInventorySlots = slots });
    }

    Reply<AccumulateChargeRewardReceiveResponseBody> ClaimTotal(Player player, AccumulateChargeRewardReceiveCommandBody command)
    {
        var (id, taken) = (command.entryId, player.Hero.Of<RewardsTaken>().Charges);
        bool isReached = Tables.accumulateChargeEntries.Any(step => step.entryId == id && step.chargeDia <= player.Hero.Self.totalPurchasedDia);
        var items = Tables.accumulateChargeEntryRewards.Where(row => row.entryId == id).Select(row => new Stack(row.itemId, row.count));
        return Claim<AccumulateChargeRewardReceiveResponseBody>(player, isReached && !taken.Contains(id), items, () => taken.Add(id),
            slots => new() { changedInventorySlots = slots });
    }

    Reply<AccumulateConsumeRewardReceiveResponseBody> ClaimSpending(Player player, AccumulateConsumeRewardReceiveCommandBody command)
    {
        var (id, taken) = (command.entryId, player.Hero.Of<RewardsTaken>().Spendings);
        bool isReached = Tables.accumulateConsumeEntries.Any(step => step.entryId == id && step.consumeDia <= player.Hero.Of<ChargeHistory>().Spent);
        var items = Tables.accumulateConsumeEntryRewards.Where(row => row.entryId == id).Select(row => new Stack(row.itemId, row.count));
        return Claim<AccumulateConsumeRewardReceiveResponseBody>(player, isReached && !taken.Contains(id), items, () => taken.Add(id),
            slots => new() { changedInventorySlots = slots });
    }

    Reply<T> Claim<T>(Player player, bool isDue, IEnumerable<Stack> items, Action note, Func<PDInventorySlot[], T> reply) where T : ResponseBody
    {
        if (!isDue || Realm.IsTrading(player)) return NotNow;
        var deal = new Deal(player.Hero).Give(items);
        if (deal.Close() != null) return NoRoom;
        note();
        return reply(deal.Changes);
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var (history, taken, today) = (player.Hero.Of<ChargeHistory>(), player.Hero.Of<RewardsTaken>(), Realm.Today(player.Hero));
        (entry.lastChargeTime, entry.continuationChargeDayCount) = (history.Last, history.RowOn(Today));
        (entry.dailyAccumulateChargeDia, entry.totalConsumedDia) = (today[Charged], history.Spent);
        (entry.continuationChargeRewardReceiveList, entry.dailyChargeRewardReceiveEntryIds) = ([.. today.All(RowSteps).Keys], [.. today.All(DaySteps).Keys]);
        (entry.accumulateChargeRewardReceiveEntryIds, entry.accumulateConsumeRewardReceiveEntryIds) = ([.. taken.Charges], [.. taken.Spendings]);
    }
}
