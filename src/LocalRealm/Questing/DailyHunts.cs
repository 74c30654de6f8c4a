namespace Zererizoz.LocalRealm;

/// <summary>A hero's two hunts of one day. A hunt is null until the story has opened it.</summary>
sealed class HuntingDay
{
    public DateTime Date { get; init; }
    public PDAccountHeroDailyQuest Daily { get; set; }
    public PDAccountHeroSuppressionQuest Suppression { get; set; }
}

[Saved("Hunts")]
sealed class HuntingDays
{
    public HuntingDay Latest { get; set; } = new();
    public HuntingDay Before { get; set; } = new();
}

/// <summary>The daily quest and the suppression: rounds of prey that the hero can reach and beat, drawn one after the other.</summary>
sealed class DailyHunts : Feature
{
    const int DailyGoal = 10, SuppressionGoal = 20, NotNow = 102;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<DailyQuestRoundStarGradeUpgradeCommandBody, DailyQuestRoundStarGradeUpgradeResponseBody>(RaiseStars);
        commands.Play<DailyQuestRoundCompleteCommandBody, DailyQuestRoundCompleteResponseBody>((player, command) =>
            Claim(player.Hero, command.date, command.roundNo, price: 0) is not { } claim ? NotNow
                : new DailyQuestRoundCompleteResponseBody { accountHero = claim.Hero, changedInventorySlots = claim.Slots, nextRound = claim.Next });
        commands.Play<DailyQuestRoundPayCompleteCommandBody, DailyQuestRoundPayCompleteResponseBody>((player, command) =>
            Claim(player.Hero, command.date, command.roundNo, Rules.dailyQuestRoundClearUnOwnDia) is not { } claim ? NotNow
                : new DailyQuestRoundPayCompleteResponseBody
                {
                    accountHero = claim.Hero, dia = player.Hero.Self.dia, changedInventorySlots = claim.Slots, nextRound = claim.Next,
                });
        commands.Play<DailyQuestTotalCompleteCommandBody, DailyQuestTotalCompleteResponseBody>(FinishAll);
        commands.Play<SuppressionQuestRoundCompleteCommandBody, SuppressionQuestRoundCompleteResponseBody>(HandIn);
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var (today, before) = (DayOf(player.Hero), player.Hero.Of<HuntingDays>().Before);
        (entry.dailyQuest, entry.suppressionQuest) = (today.Daily, today.Suppression);
        if (before.Date == today.Date.AddDays(-1)) (entry.dailyQuestOfLastDate, entry.suppressionQuestOfLastDate) = (before.Daily, before.Suppression);
    }

    public override void OnMidnight(Player player)
    {
        if (!player.HasEntered) return;
        var today = DayOf(player.Hero);
        player.Send(new SEBDailyContentAddEventBody { date = today.Date, dailyQuest = today.Daily, suppressionQuest = today.Suppression });
    }

    public override void OnDeed(Hero hero, Deed deed)
    {
        int prey = deed switch { Deed.Slew slew => slew.MonsterId, Deed.Assisted assisted => assisted.MonsterId, _ => 0 };
        if (prey == 0) return;
        var today = DayOf(hero);
        if (today.Daily?.currentRound is { } daily && daily.monsterId == prey && daily.monsterKillCount < daily.monsterCount) daily.monsterKillCount++;
        if (today.Suppression?.currentRound is { } round && round.monsterId == prey && round.monsterKillCount < round.monsterCount) round.monsterKillCount++;
    }

    // --- Drawing rounds ---

    HuntingDay DayOf(Hero hero) => DayOf(Realm, hero);

    /// <summary>Begins the hunts that are due. A clock that is set back by some hours renews nothing; after a wrong date the hunts before it go on.</summary>
    public static HuntingDay DayOf(Realm realm, Hero hero)
    {
        var (days, date) = (hero.Of<HuntingDays>(), realm.Now.Date);
        if (days.Latest.Date != date && days.Latest.Date != date.AddDays(1))
            (days.Latest, days.Before) = (days.Before.Date == date ? days.Before : new() { Date = date }, days.Latest);
        var (today, questId) = (days.Latest, hero.Of<StoryProgress>().QuestId);
        int chapter = Quests.ChapterBefore(questId).Chapter, rank = Bounties.RankOf(hero.TotalLevel);
        if (questId > Quests.QuestThatOpens(MenuNo.DailyQuests))
            today.Daily ??= new() { chapterId = chapter, rewardId = rank, rewardItemGroupId = rank, currentRound = DailyRound(realm, hero, 1, 0) };
        if (questId > Quests.QuestThatOpens(MenuNo.SuppressionQuests))
            today.Suppression ??= new() { chapterId = chapter, currentRound = SuppressionRound(realm, hero, 1, 0) };
        return today;
    }

    static PDAccountHeroDailyQuestRound DailyRound(Realm realm, Hero hero, int no, int lastPrey)
    {
        int rank = Bounties.RankOf(hero.TotalLevel), stars = realm.World.Luck.Next(Limits.HuntStars) + 1;
        return new()
        {
            no = no, starGrade = stars, monsterId = DrawPrey(realm, hero, lastPrey), monsterCount = DailyGoal,
            rewardId = Bounties.RoundRewardId(rank, stars), rewardItemGroupId = rank,
        };
    }

    static PDAccountHeroSuppressionQuestRound SuppressionRound(Realm realm, Hero hero, int no, int lastPrey) =>
        new() { no = no, monsterId = DrawPrey(realm, hero, lastPrey), monsterCount = SuppressionGoal, rewardId = Bounties.RankOf(hero.TotalLevel) };

    /// <summary>One of the strongest kinds that stand somewhat below the hero, in the regions that are open to him.</summary>
    static int DrawPrey(Realm realm, Hero hero, int lastPrey)
    {
        const int choices = 3;
        int reach = hero.TotalLevel * 9 / 10;
        int[] kinds =
        [
            .. (from land in Continents.All
                where Continents.HasSky(land.Id) && land.Chapter <= hero.Self.lastCompletedMainChapterId
                from kind in Monsters.Kinds(land.Id)
                let prey = Monsters.KindOf(land.Id, kind)
                let level = Monsters.LevelOf(prey)
                where prey != lastPrey
                orderby level > reach, Math.Abs(reach - level)
                select prey).Take(choices),
        ];
        return kinds[realm.World.Luck.Next(kinds.Length)];
    }

    // --- The daily quest ---

    sealed record Claimed(PDAccountHero Hero, PDInventorySlot[] Slots, PDAccountHeroDailyQuestRound Next);

    /// <returns>null if no round is under way, or the request is of another day.</returns>
    PDAccountHeroDailyQuestRound DailyRoundOn(Hero hero, DateTime date) => date.Date == Today ? DayOf(hero).Daily?.currentRound : null;

    Reply<DailyQuestRoundStarGradeUpgradeResponseBody> RaiseStars(Player player, DailyQuestRoundStarGradeUpgradeCommandBody command)
    {
        var hero = player.Hero;
        if (DailyRoundOn(hero, command.date) is not { isStarGradeUp: false, starGrade: < Limits.HuntStars } round) return NotNow;
        if (round.no != command.roundNo) return NotNow;
        long price = Rules.dailyQuestStarGradeUpGold * (Limits.HuntStars - round.starGrade);
        if (new Deal(hero).Pay(Currency.Gold, price, Purse.Bound).Close() != null) return NotNow;
        round.isStarGradeUp = true;
        return new DailyQuestRoundStarGradeUpgradeResponseBody { ownGold = hero.Self.ownGold };
    }

    /// <param name="price">in diamonds. Paying doubles the round's experience.</param>
    Claimed Claim(Hero hero, DateTime date, int roundNo, int price) =>
        DailyRoundOn(hero, date) is { } round && round.no == roundNo && round.monsterKillCount >= round.monsterCount
            ? Settle(hero, [round], price, expFactor: price > 0 ? 2 : 1)
            : null;

    Reply<DailyQuestTotalCompleteResponseBody> FinishAll(Player player, DailyQuestTotalCompleteCommandBody command)
    {
        var hero = player.Hero;
        if (!Realm.VipOf(hero).dailyQuestCompleteEnabled || DailyRoundOn(hero, command.date) is not { } round) return NotNow;
        PDAccountHeroDailyQuestRound[] rounds =
            [round, .. Enumerable.Range(round.no + 1, Rules.dailyQuestRoundCount - round.no).Select(no => DailyRound(Realm, hero, no, 0))];
        if (Settle(hero, rounds, Rules.dailyQuestClearUnOwnDiaPerRound * rounds.Length, expFactor: 1) is not { } claim) return NotNow;
        return new DailyQuestTotalCompleteResponseBody { accountHero = claim.Hero, dia = hero.Self.dia, changedInventorySlots = claim.Slots };
    }

    /// <summary>Pays for some rounds, and with the last one for the day.</summary>
    /// <returns>null if the hero lacks the diamonds or the room.</returns>
    Claimed Settle(Hero hero, PDAccountHeroDailyQuestRound[] rounds, int price, int expFactor)
    {
        var (quest, last, exp) = (DayOf(hero).Daily, rounds[^1], 0L);
        var deal = new Deal(hero).Pay(Currency.Dia, price, Purse.Tradeable);
        foreach (var round in rounds)
        {
            var reward = Tables.dailyQuestRoundRewards.First(row => row.rewardId == round.rewardId);
            exp += (long)reward.exp * expFactor * (round.isStarGradeUp ? 2 : 1);
            deal.Give(Currency.StarEssence, reward.starEssense);
            deal.Give(from row in Tables.dailyQuestRoundRewardItems where row.rewardItemGroupId == round.rewardItemGroupId
                      select new Stack(row.itemId, row.count));
        }
        bool isOver = last.no >= Rules.dailyQuestRoundCount;
        if (isOver)
        {
            exp += Tables.dailyQuestRewards.First(row => row.rewardId == quest.rewardId).exp;
            deal.Give(from row in Tables.dailyQuestRewardItems where row.rewardItemGroupId == quest.rewardItemGroupId
                      select new Stack(row.itemId, row.count));
        }
        if (deal.Close() != null) return null;

        hero.Gain(Realm.Data, exp);
        (quest.completed, quest.currentRound) = (isOver, isOver ? null : DailyRound(Realm, hero, last.no + 1, last.monsterId));
        hero.Did(new Deed.Hunted(IsSuppression: false) { Count = rounds.Length });
        return new(HeroForms.Own(Realm.Data, hero), deal.Changes, quest.currentRound);
    }

    // --- The suppression ---

    Reply<SuppressionQuestRoundCompleteResponseBody> HandIn(Player player, SuppressionQuestRoundCompleteCommandBody command)
    {
        var (hero, quest) = (player.Hero, DayOf(player.Hero).Suppression);
        if (command.date.Date != Today || quest?.currentRound is not { } round) return NotNow;
        if (round.no != command.roundNo || round.monsterKillCount < round.monsterCount) return NotNow;
        var reward = Tables.suppressionQuestRoundRewards.First(row => row.rewardId == round.rewardId);
        bool isOver = round.no >= Rules.suppressionQuestRoundCount;
        if (new Deal(hero).Give(Currency.Dia, reward.ownDia + (isOver ? Rules.suppressionQuestRewardOwnDia : 0)).Close() != null) return NotNow;

        hero.Gain(Realm.Data, reward.exp);
        (quest.completed, quest.currentRound) = (isOver, isOver ? null : SuppressionRound(Realm, hero, round.no + 1, round.monsterId));
        hero.Did(new Deed.Hunted(IsSuppression: true));
        return new SuppressionQuestRoundCompleteResponseBody { ownDia = hero.Self.ownDia, nextRound = quest.currentRound }.WithGrowthOf(hero);
    }
}
