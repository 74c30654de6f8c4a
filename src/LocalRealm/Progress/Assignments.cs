/*
 * Lets a hero buy back the runs of daily tasks that he left open yesterday. OnDeed counts hunts
 * into today's record, from which Yesterday reads them a day later, together with the plays of the
 * other modes. NoteOpenings keeps the day on which each menu opened, because a task whose menu was
 * not open before today can't be bought. BuyBack checks all the chosen tasks, prices them with
 * OfferOf, settles them in one deal and marks them as bought for today. Service and Describe both
 * call NoteOpenings, so that the days are noted during play as well as on loading.
 */
using System.Globalization;

namespace Zererizoz.LocalRealm;

/// <summary>When each menu opened for a hero.</summary>
[Saved("MenuOpenings")]
sealed class MenuOpenings
{
    /// <summary>The main quest up to which the days are noted.</summary>
    public int QuestId { get; set; }

    /// <summary>
    /// From a menu's activationNo to the day it opened. The first day noted stays.
    /// </summary>
    public Dictionary<int, DateTime> Days { get; init; } = [];
}

/// <summary>What a hero left undone yesterday he may buy back today: for gold he gets three quarters of its rewards, for diamonds all.</summary>
sealed class Assignments : Feature
{
    /// <summary>
    /// TooPoor is the answer when the deal can't be closed; the other refusals give NotNow.
    /// </summary>
    const int NotNow = 101, TooPoor = 102;
    /// <summary>
    /// Keys of the counters in a day's record, each used together with the entryId of a task.
    /// </summary>
    const string BoughtBack = "BoughtBack", Rounds = "HuntRounds";

    /// <summary>What one run pays and costs.</summary>
    sealed record Offer(int Gold, int Dia, int Exp, params (Currency Currency, int Amount)[] Rewards);

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<LastTaskInfoCommandBody, LastTaskInfoResponseBody>((player, _) => new LastTaskInfoResponseBody
        {
            lastDate = Today.AddDays(-1),
            lastTaskEntries =
            [
                .. from task in Tasks().taskEntries
                   where task.isLastTask
                   select new PDLastTaskEntry
                   {
                       entryId = task.entryId, count = Yesterday(player.Hero, task.entryId).Done,
                       rewarded = Realm.Today(player.Hero)[BoughtBack, task.entryId] > 0,
                   },
            ],
        });
        // BuyBack returns null on success, so a value here is the code of the refusal.
        commands.Play<LastTaskRewardGoldAccomplishedCommandBody, LastTaskRewardGoldAccomplishedResponseBody>((player, command) =>
            BuyBack(player.Hero, command.entryIds, Currency.Gold) is { } refusal
                ? refusal
                : new LastTaskRewardGoldAccomplishedResponseBody { accountHero = HeroForms.Own(Realm.Data, player.Hero) });
        commands.Play<LastTaskRewardDiaAccomplishedCommandBody, LastTaskRewardDiaAccomplishedResponseBody>((player, command) =>
            BuyBack(player.Hero, command.entryIds, Currency.Dia) is { } refusal
                ? refusal
                : new LastTaskRewardDiaAccomplishedResponseBody { dia = player.Hero.Self.dia, accountHero = HeroForms.Own(Realm.Data, player.Hero) });
    }

    /// <summary>
    /// Describe fills a snapshot, so an empty one is made just to read the task and reward tables
    /// from it.
    /// </summary>
    static WPDAccountHeroInfo Tasks()
    {
        var tables = new WPDAccountHeroInfo();
        DailyTasks.Describe(tables);
        return tables;
    }

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        DailyTasks.Describe(snapshot);
        // Must follow Describe, which puts the entries there. It is 1 for a task bought back today
        // and otherwise 0.
        foreach (var task in snapshot.taskEntries) task.receivedEntryId = Realm.Today(hero)[BoughtBack, task.entryId];
        snapshot.accountHeroMenuActivations = [.. NoteOpenings(hero, Realm.Now).Select(opening => new WPDAccountHeroMenuActivation
        {
            activationNo = opening.Key, openTime = opening.Value.ToString("yyyy-MM-dd HH:mm:ss +00:00", CultureInfo.InvariantCulture),
        })];
    }

    // --- Since when a task is the hero's ---

    public override void Service()
    {
        // Runs for the heroes in play too, so that a menu gets the day on which it opened and not
        // that of the next login.
        foreach (var player in Realm.Players)
            if (player.Hero != null) NoteOpenings(player.Hero, Realm.Now);
    }

    /// <summary>A veteran's menus opened yesterday, so that he has tasks to buy back.</summary>
    public override void Outfit(Hero veteran) => NoteOpenings(veteran, Realm.Now.AddDays(-1));

    Dictionary<int, DateTime> NoteOpenings(Hero hero, DateTimeOffset now)
    {
        var (openings, questId) = (hero.Of<MenuOpenings>(), hero.Of<StoryProgress>().QuestId);
        // Menus open only with progress in the main quest, so nothing needs doing while the quest
        // is the same.
        if (openings.QuestId == questId) return openings.Days;
        openings.QuestId = questId;
        // A menu opens once its quest is behind the hero: at quest 12, one that requires 11 is
        // open and one that requires 12 is not. TryAdd keeps the day of menus noted earlier.
        foreach (var menu in Tables.menuActivations)
            if (menu.requiredMainQuestId < questId) openings.Days.TryAdd(menu.activationNo, now.Date);
        return openings.Days;
    }

    // --- Yesterday ---

    public override void OnDeed(Hero hero, Deed deed)
    {
        if (deed is not Deed.Hunted hunted) return;
        int hunt = hunted.IsSuppression ? AssignmentId.SuppressionQuests : AssignmentId.DailyQuests;
        // Uses the same key with which Yesterday reads the count on the next day.
        Realm.Today(hero)[Rounds, hunt] += (int)deed.Count;
    }

    (int Done, int Most) Yesterday(Hero hero, int entryId)
    {
        var counts = Realm.Yesterday(hero);
        // Done and Most are both 0 for a task that can't be played, which BuyBack takes as nothing
        // left to buy. The arm for heroes without a guild must stand before the general one, which
        // would match the guild battlefield too. If several modes share a venture, the smallest
        // daily limit counts; Min throws if there is none.
        return entryId switch
        {
            AssignmentId.DailyQuests => (counts[Rounds, entryId], Rules.dailyQuestRoundCount),
            AssignmentId.SuppressionQuests => (counts[Rounds, entryId], Rules.suppressionQuestRoundCount),
            AssignmentId.GuildBattlefield when hero.Guild == null => default,
            _ when VentureOf(entryId) is { } venture =>
                (counts[venture.Plays()], Realm.Features.OfType<IMode>().Where(mode => mode.Venture == venture).Min(mode => mode.PlaysADay)),
            _ => default,
        };
    }

    /// <summary>
    /// Null for tasks that are no venture, such as the two kinds of hunting quests, which are
    /// counted in rounds instead.
    /// </summary>
    static Venture? VentureOf(int entryId) => entryId switch
    {
        AssignmentId.ExpDungeon => Venture.ExpDungeon,
        AssignmentId.Tomb => Venture.Tomb,
        AssignmentId.TradeShip => Venture.TradeShip,
        AssignmentId.GoldDungeon => Venture.GoldDungeon,
        AssignmentId.CursedDock => Venture.CursedDock,
        AssignmentId.BossAnnihilation => Venture.BossAnnihilation,
        AssignmentId.CoralIsland => Venture.Training,
        AssignmentId.Arena => Venture.Arena,
        AssignmentId.SecretChamber => Venture.SecretChamber,
        AssignmentId.FallenCity => Venture.FallenCity,
        AssignmentId.FieldOfHonor => Venture.FieldOfHonor,
        AssignmentId.Mine => Venture.Mine,
        AssignmentId.TeamBattlefield => Venture.TeamBattlefield,
        AssignmentId.GuildBattlefield => Venture.GuildBattlefield,
        AssignmentId.Tournament => Venture.Tournament,
        _ => null,
    };

    /// <returns>null if all the tasks are bought; otherwise none is, and this is why.</returns>
    int? BuyBack(Hero hero, int[] entryIds, Currency money)
    {
        // A repeated id would be paid and rewarded twice, since the mark that prevents this is set
        // only at the end.
        if (entryIds is not { Length: > 0 } || entryIds.Distinct().Count() < entryIds.Length) return NotNow;
        var (tables, today, deal) = (Tasks(), Realm.Today(hero), new Deal(hero));
        var chosen = new List<(Offer Offer, int Runs)>();
        foreach (int entryId in entryIds)
        {
            var (done, most) = Yesterday(hero, entryId);
            if (Array.Find(tables.taskEntries, task => task.entryId == entryId) is not { isLastTask: true } task) return NotNow;
            // A menu that opened today gave the hero nothing to miss yesterday. One that isn't
            // noted at all is refused as well.
            if (!hero.Of<MenuOpenings>().Days.TryGetValue(task.activationNo, out var opened) || opened >= Today) return NotNow;
            if (done >= most || today[BoughtBack, entryId] > 0 || OfferOf(tables, hero, entryId) is not { } offer) return NotNow;
            // Sells all the missing runs at once: 1 done of 3 leaves 2.
            chosen.Add((offer, most - done));
        }
        bool isForGold = money == Currency.Gold;
        // The price is per run and isn't reduced for gold; only the rewards are. The cast to long
        // keeps a large product from overflowing an int.
        deal.Pay(money, chosen.Sum(one => (long)one.Runs * (isForGold ? one.Offer.Gold : one.Offer.Dia)), isForGold ? Purse.BoundFirst : Purse.Tradeable);
        foreach (var (offer, runs) in chosen)
            foreach (var (currency, amount) in offer.Rewards) deal.Give(currency, Share(amount, runs));
        // Exp and the marks come after this, so a deal that fails leaves the tasks open for
        // another try.
        if (deal.Close() != null) return TooPoor;
        hero.Gain(Realm.Data, chosen.Sum(one => Share(one.Offer.Exp, one.Runs)));
        // Kept in today's record, so it blocks a second purchase today and doesn't carry over to
        // tomorrow's.
        foreach (int entryId in entryIds) today[BoughtBack, entryId] = 1;
        return null;

        // Rounds down for each reward of each task, not for the sum. With a share of 0.75, 3 runs
        // of 5 give 11 for gold and 15 for diamonds.
        long Share(int amount, long runs) => isForGold ? (long)(amount * runs * AssignmentPay.ShareForGold) : amount * runs;
    }

    /// <summary>
    /// Looks for a reward row by the hero's tradition first, and by main chapter only if there is
    /// none. Null means that neither table has the task, and BuyBack then refuses.
    /// </summary>
    static Offer OfferOf(WPDAccountHeroInfo tables, Hero hero, int entryId)
    {
        if (Array.Find(tables.taskTraditionRewards, row => (row.entryId, row.tradition) == (entryId, hero.Self.tradition)) is { } run)
            return new(run.totalGoldPerCount, run.unOwnDiaPerCount, run.exp, (Currency.Gold, run.ownGold), (Currency.AchievePoints, run.achievePoint),
                (Currency.FamePoints, run.famePoint), (Currency.BeadPowder, run.beadPowder), (Currency.StarEssence, run.starEssence),
                (Currency.MagicPowder, run.magicPowder));
        // Without a current quest, the last completed chapter decides.
        int chapter = Quests.Begin(hero.Of<StoryProgress>().QuestId)?.chapterId ?? hero.Self.lastCompletedMainChapterId;
        return Array.Find(tables.taskMainChapterRewards, row => (row.entryId, row.mainChapterId) == (entryId, chapter)) is { } round
            ? new(round.totalGoldPerCount, round.unOwnDiaPerCount, round.exp, (Currency.Gold, round.ownGold), (Currency.Dia, round.ownDia))
            : null;
    }
}
