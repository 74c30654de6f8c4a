namespace Zererizoz.LocalRealm;

/// <summary>What the tomb and the trade ship have in common: a run for each tradition, records by points, and more experience for diamonds.</summary>
abstract class Expedition<TRun>(Venture venture) : TimedMode<TRun>(venture) where TRun : ExpeditionRun
{
    const int NothingToBuy = 101, TooPoor = 102;

    /// <summary>The experience of each hero's last victory, until he buys more of it. He may do so after he has left.</summary>
    readonly Dictionary<Hero, long> offers = [];

    protected override int GroupOf(Hero hero) => hero.Self.tradition * 2 + (hero.IsAdvanced ? 1 : 0);

    protected Board BoardOf(int tradition) => new(Venture, Difficulty: tradition, IsOfTime: false);

    /// <summary>The hero's best points in each tradition in which he has any.</summary>
    protected IEnumerable<(int Tradition, int Points)> BestsOf(Hero hero) =>
        from tradition in SoloDungeons.Traditions let best = BoardOf(tradition).Of(hero) where best != null select (tradition, best.Value);

    protected Purpose PurposeFor(Hero first, long exp, long gold, IEnumerable<int> prizes) =>
        new(BoardOf(first.Self.tradition), exp, gold, [.. prizes], Won: hero => offers[hero] = exp);

    public override void OnLeft(Player player)
    {
        if (player.Hero != null) offers.Remove(player.Hero);
    }

    /// <param name="type">1 doubles the experience, 2 triples it.</param>
    protected Reply<TReply> SellExperience<TReply>(Hero hero, int type, int doublePrice, int triplePrice, Func<long, PDAccountHero, TReply> reply)
        where TReply : ResponseBody
    {
        if (type is not (1 or 2) || !offers.TryGetValue(hero, out long exp)) return NothingToBuy;
        if (!hero.PayDia(type == 1 ? doublePrice : triplePrice)) return TooPoor;
        offers.Remove(hero);
        hero.Gain(Realm.Data, exp * type);
        return reply(exp * type, HeroForms.Own(Realm.Data, hero));
    }
}

/// <summary>What an expedition is played for.</summary>
/// <param name="Prizes">a victory brings one of them.</param>
sealed record Purpose(Board Board, long Exp, long Gold, int[] Prizes, Action<Hero> Won);

/// <summary>A run in which heroes gather points beside a few residents. Who loses or gives up is paid for half of the way that was done.</summary>
abstract class ExpeditionRun : SharedRun
{
    const int Residents = 3;

    /// <summary>What a member is paid. The items are 0 unless he has won.</summary>
    public sealed record Pay(long Exp, long Gold, int ItemId = 0, int BonusItemId = 0, PDInventorySlot[] Slots = null);

    readonly Purpose purpose;
    readonly PDVector3 start;
    readonly Hero first;
    readonly Dictionary<Member, Pay> paid = [];
    int arrivals;

    protected ExpeditionRun(Realm realm, Venture venture, Timing timing, Purpose purpose, Hero first, double startZ) : base(realm, venture, timing)
    {
        (this.purpose, this.first, start, Difficulty) = (purpose, first, new(0, 0, (float)startZ), first.Self.tradition);
        foreach (var resident in SomeResidents(first.TotalLevel).Take(Residents)) Enter(resident, NextPlace());
    }

    protected abstract override double Progress { get; }

    protected override Hero First => first;
    protected override bool GoesOnAlone => Phase == Phase.Waiting || base.GoesOnAlone;

    PDVector3 NextPlace() => Around(start, 3, 2 * arrivals++, 7);

    public Member Enter(Player player) => Enter(player, NextPlace());

    /// <summary>Who leaves before the start has nothing.</summary>
    public Pay PayOf(Member member) => paid.GetValueOrDefault(member) ?? new(0, 0);

    /// <summary>His client doesn't ask before he leaves while all wait, so that costs him nothing.</summary>
    protected override void OnLeft(Member member)
    {
        if (Phase == Phase.Waiting && !member.Person.IsCutOff) member.GiveBack?.Invoke();
    }

    /// <returns>an item beside the prize, or 0.</returns>
    protected virtual int BonusOf(Member winner) => 0;

    /// <returns>the event of a victory or a defeat.</returns>
    protected abstract SEBServerEventBody Result(Member member, Pay pay);

    protected override void Conclude(Member member)
    {
        double done = member.Outcome == Outcome.GaveUp ? member.Done : Progress;
        double part = member.Outcome == Outcome.Won ? 1 : MainQuests.AsksToWin(member.Hero, Venture) ? 0 : done / 2;
        var pay = new Pay((long)(purpose.Exp * part), (long)(purpose.Gold * part));
        member.Reward(pay.Exp, pay.Gold);
        if (member.Outcome == Outcome.Won)
        {
            var (itemId, bonusId) = (Luck.OneOf(purpose.Prizes), BonusOf(member));
            Stack[] prizes = bonusId == 0 ? [new(itemId, 1)] : [new(itemId, 1), new(bonusId, 1)];
            pay = pay with { ItemId = itemId, BonusItemId = bonusId, Slots = Mail.Deliver(Realm, member.Hero, prizes) };
            purpose.Board.Note(member.Hero, member.Points);
            purpose.Won(member.Hero);
        }
        paid[member] = pay;
        if (member.Outcome != Outcome.GaveUp) member.Send(Result(member, pay));
    }
}
