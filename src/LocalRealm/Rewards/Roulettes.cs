namespace Zererizoz.LocalRealm;

/// <summary>Each day a prize is drawn for every day of the hero's streak, and one for every stage of his time in play, which is counted here.</summary>
sealed class Roulettes : Feature
{
    const int NotNow = 102, TooEarly = 102;
    const string Streak = "StreakPrizes", PlayTime = "PlayTimePrizes", Seconds = "SecondsPlayed";

    /// <summary>The heroes in play, and up to when their time is in the day's counts.</summary>
    readonly Dictionary<Hero, DateTimeOffset> countedUntil = [];

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<ContinuationLoginGetRewardCommandBody, ContinuationLoginGetRewardResponseBody>(SpinStreak);
        commands.Play<DailyAccessGetRewardCommandBody, DailyAccessGetRewardResponseBody>(SpinPlayTime);
    }

    Reply<ContinuationLoginGetRewardResponseBody> SpinStreak(Player player, ContinuationLoginGetRewardCommandBody command)
    {
        var prizes = Draw(player.Hero, Streak, Rewards.StreakPrizes, reached: player.Hero.Of<LoginDays>().InARow);
        if (prizes.Length == 0) return NotNow;
        if (Give(player, Streak, prizes) is not { } slots) return Realm.RefuseReward(player);
        return new ContinuationLoginGetRewardResponseBody { changedInventorySlots = slots, rewardNos = [.. prizes.Select(prize => prize.No)] };
    }

    Reply<DailyAccessGetRewardResponseBody> SpinPlayTime(Player player, DailyAccessGetRewardCommandBody command)
    {
        var prizes = Draw(player.Hero, PlayTime, Rewards.PlayTimePrizes, reached: CountTime(player.Hero) / 60);
        if (prizes.Length == 0) return TooEarly;
        if (Give(player, PlayTime, prizes) is not { } slots) return Realm.RefuseReward(player);
        return new DailyAccessGetRewardResponseBody { changedInventorySlots = slots, rewardNos = [.. prizes.Select(prize => prize.No)] };
    }

    /// <returns>a prize of every stage that is reached and hasn't had one today.</returns>
    Rewards.Prize[] Draw(Hero hero, string roulette, Rewards.Prize[] all, int reached) =>
    [
        .. from prize in all
           where prize.Stage <= reached && Realm.Today(hero)[roulette, prize.Stage] == 0
           group prize by prize.Stage into pool
           select Luck.OneOf(pool.ToArray()),
    ];

    /// <returns>the changed slots; null if the bag can't take the prizes.</returns>
    PDInventorySlot[] Give(Player player, string roulette, Rewards.Prize[] prizes)
    {
        var deal = new Deal(player.Hero).Give(prizes.Select(prize => new Stack(prize.ItemId, prize.Count)));
        if (!Realm.Grant(player, deal)) return null;
        foreach (var prize in prizes) Realm.Today(player.Hero)[roulette, prize.Stage] = prize.No;
        return deal.Changes;
    }

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        int Received(string roulette, Rewards.Prize prize) => Realm.Today(hero)[roulette, prize.Stage] == prize.No ? prize.No : 0;
        snapshot.continuationLoginRewardItems = [.. Rewards.StreakPrizes.Select(prize => new WPDContinuationLoginRewardItem
        {
            loginCount = prize.Stage, rewardNo = prize.No, itemId = prize.ItemId, count = prize.Count, receivedRewardNo = Received(Streak, prize),
        })];
        snapshot.dailyAccessRewards = [.. Rewards.PlayTimePrizes.Select(prize => new WPDDailyAccessReward
        {
            accessTime = prize.Stage, rewardNo = prize.No, itemId = prize.ItemId, count = prize.Count, receivedRewardNo = Received(PlayTime, prize),
        })];
    }

    // --- Time in play ---

    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.dailyAccumulatePlayTime = CountTime(player.Hero);

    /// <summary>Time is counted when a minute is full, so that the save doesn't change every second.</summary>
    public override void Service()
    {
        foreach (var (hero, until) in countedUntil)
            if (hero.Player == null || (Realm.Now - until).TotalSeconds >= 60 - Realm.Today(hero)[Seconds] % 60) CountTime(hero);
    }

    public override void OnLeft(Player player)
    {
        if (player.Hero == null) return;
        CountTime(player.Hero);
        countedUntil.Remove(player.Hero);
    }

    /// <returns>the seconds that the hero has been in play today.</returns>
    int CountTime(Hero hero)
    {
        var (now, today) = (Realm.Now, Realm.Today(hero));
        var uncounted = now - countedUntil.GetValueOrDefault(hero, now);
        double seconds = Math.Clamp(uncounted.TotalSeconds, 0, now.TimeOfDay.TotalSeconds);
        int before = today[Seconds], after = today[Seconds] = before + (int)seconds;
        if (hero.Player == null) countedUntil.Remove(hero);
        else countedUntil[hero] = now.AddSeconds(-(seconds % 1));
        if (after / 60 > before / 60) hero.Did(new Deed.Played { Count = after / 60 - before / 60 });
        return after;
    }
}
