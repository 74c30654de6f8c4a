namespace Zererizoz.LocalRealm;

/// <summary>Something bought once that pays day by day.</summary>
sealed class Subscription
{
    public DateTime Start { get; set; }

    /// <summary>Its last day.</summary>
    public DateTime End { get; set; }

    /// <summary>Up to which of its days it has paid, and when.</summary>
    public int PaidDay { get; set; }
    public DateTime? PaidOn { get; set; }

    public static Subscription From(DateTime today, int days) => new() { Start = today, End = today.AddDays(days - 1) };

    public bool RunsOn(DateTime today) => today <= End;

    /// <summary>From 1; after its end, the last.</summary>
    public int DayOn(DateTime today) => ((RunsOn(today) ? today : End) - Start).Days + 1;

    public bool Owes(int day, DateTime today) => PaidDay < day && day <= DayOn(today);

    /// <summary>The calendar was wrong until now.</summary>
    public void Move(int days) => (Start, End, PaidOn) = (Start.AddDays(days), End.AddDays(days), PaidOn?.AddDays(days));

    public void Settle(DateTime today) => (PaidDay, PaidOn) = (DayOn(today), today);
}

/// <summary>The latest of each kind that the hero has bought.</summary>
[Saved("Subscriptions")]
sealed class Subscriptions
{
    /// <summary>By the type of their purchase product.</summary>
    public Dictionary<int, Subscription> Cards { get; init; } = [];

    /// <summary>By their product's id.</summary>
    public Dictionary<int, Subscription> Benefits { get; init; } = [];

    internal IEnumerable<Subscription> All => Cards.Values.Concat(Benefits.Values);
}

/// <summary>The three cards of the device's store, whose days the player claims. The cards of 30 days also pay the days that he has missed.</summary>
sealed class DailyCards : Feature
{
    const int NothingDue = 101, NoRoom = 102;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<Day30RewardReceiveCommandBody, Day30RewardReceiveResponseBody>(ClaimItems);
        commands.Play<Day30DiaRewardReceiveCommandBody, Day30DiaRewardReceiveResponseBody>(ClaimDiamonds);
        commands.Play<Day180RewardReceiveCommandBody, Day180RewardReceiveResponseBody>(ClaimPackage);
    }

    public override IEnumerable<Offer> Offers() => CardProduct.All.Select(product => new Offer(product.Listing)
    {
        IsFor = hero => Running(hero, product) == null, Grant = (hero, _) => Begin(hero, product),
    });

    static Subscription Latest(Hero hero, CardProduct product) => hero.Of<Subscriptions>().Cards.GetValueOrDefault(product.Type);

    Subscription Running(Hero hero, CardProduct product) => Latest(hero, product) is { } card && card.RunsOn(Today) ? card : null;

    Subscription Due(Hero hero, CardProduct product) => Running(hero, product) is { } card && card.PaidDay < card.DayOn(Today) ? card : null;

    void Begin(Hero hero, CardProduct product)
    {
        hero.Of<Subscriptions>().Cards[product.Type] = Subscription.From(Today, product.Days);
        if (product != CardProduct.HalfYear) return;
        hero.Earn(Currency.Dia, Tables.day180Reward.immediateOwndia);
        hero.Earn(Currency.Dia, Tables.day180Reward.immediateUnOwnDia + Tables.day180Reward.immediateBonusDia, isBound: false);
    }

    Reply<Day30RewardReceiveResponseBody> ClaimItems(Player player, Day30RewardReceiveCommandBody command)
    {
        if (Due(player.Hero, CardProduct.Month) is not { } card) return NothingDue;
        var deal = new Deal(player.Hero);
        foreach (var day in Tables.day30Rewards.Where(row => card.Owes(row.day, Today)))
            deal.Give(day.itemId, day.itemCount).Give(day.fixedItemId, day.fixedItemCount);
        if (!Realm.Grant(player, deal)) return NoRoom;
        card.Settle(Today);
        return new Day30RewardReceiveResponseBody { changedInventorySlots = deal.Changes, lastRewardedDate = Today, lastRewardedDay = card.PaidDay };
    }

    Reply<Day30DiaRewardReceiveResponseBody> ClaimDiamonds(Player player, Day30DiaRewardReceiveCommandBody command)
    {
        var hero = player.Hero;
        if (Due(hero, CardProduct.Diamonds) is not { } card) return NothingDue;
        var deal = new Deal(hero);
        foreach (var day in Tables.day30DiaRewards.Where(row => card.Owes(row.day, Today)))
            deal.Give(Currency.Dia, day.ownDia).Give(Currency.Dia, day.unOwnDia, isBound: false);
        if (deal.Close() != null) return NoRoom;
        card.Settle(Today);
        return new Day30DiaRewardReceiveResponseBody
        {
            ownDia = hero.Self.ownDia, unOwnDia = hero.Self.dia, lastRewardedDate = Today, lastRewardedDay = card.PaidDay,
        };
    }

    Reply<Day180RewardReceiveResponseBody> ClaimPackage(Player player, Day180RewardReceiveCommandBody command)
    {
        if (Due(player.Hero, CardProduct.HalfYear) is not { } card) return NothingDue;
        var package = Tables.day180Reward;
        var deal = new Deal(player.Hero).Give(package.dailyItemId, package.dailyItemCount, package.dailyItemOwned);
        int periods = card.DayOn(Today) / package.additionalRewardPeriod - card.PaidDay / package.additionalRewardPeriod;
        if (periods > 0) deal.Give(package.additionalItemId, package.additionalItemCount * periods, package.additionalItemOwned);
        if (!Realm.Grant(player, deal)) return NoRoom;
        card.Settle(Today);
        return new Day180RewardReceiveResponseBody { changedInventorySlots = deal.Changes, lastRewardedDate = Today, lastRewardedDay = card.PaidDay };
    }

    /// <summary>Clients are told of ended cards of 30 days, too: seeing the end, they take the ticks off its days.</summary>
    (Subscription Month, Subscription Diamonds, Subscription HalfYear) Told(Hero hero) =>
        (Latest(hero, CardProduct.Month), Latest(hero, CardProduct.Diamonds), Running(hero, CardProduct.HalfYear));

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var (month, diamonds, halfYear) = Told(player.Hero);
        (entry.day30StartDate, entry.day30EndDate, entry.day30LastRewardDate, entry.day30LastRewardDay) = State(month);
        (entry.day30DiaStartDate, entry.day30DiaEndDate, entry.day30DiaLastRewardDate, entry.day30DiaLastRewardDay) = State(diamonds);
        (entry.day180StartDate, entry.day180EndDate, entry.day180LastRewardDate, entry.day180LastRewardDay) = State(halfYear);

        static (DateTime?, DateTime?, DateTime?, int) State(Subscription card) => (card?.Start, card?.End, card?.PaidOn, card?.PaidDay ?? 0);
    }

    public override void Describe(Hero hero, PurchaseProductCompleteResponseBody receipt)
    {
        var (month, diamonds, halfYear) = Told(hero);
        (receipt.day30StartDate, receipt.day30EndDate) = (month?.Start, month?.End);
        (receipt.day30DiaStartDate, receipt.day30DiaEndDate) = (diamonds?.Start, diamonds?.End);
        (receipt.day180StartDate, receipt.day180EndDate) = (halfYear?.Start, halfYear?.End);
    }
}
