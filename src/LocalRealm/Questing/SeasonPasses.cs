namespace Zererizoz.LocalRealm;

/// <summary>How far a hero is with the pass of one month. Every month's event has the same id, so its start tells them apart.</summary>
[Saved("SeasonPass")]
sealed class PassProgress
{
    public DateTime Start { get; set; }
    public PDAccountHeroDeduzPassEvent State { get; set; }

    /// <summary>The one before. Who comes back from a wrong month finds it as he has left it.</summary>
    public DateTime FormerStart { get; set; }
    public PDAccountHeroDeduzPassEvent FormerState { get; set; }

    public void TurnTo(DateTime start)
    {
        var state = FormerStart == start ? FormerState : new() { eventId = Pass.EventId, entries = [], rewards = [] };
        (Start, State, FormerStart, FormerState) = (start, state, Start, State);
    }
}

/// <summary>The season pass: missions count deeds and bring points, points bring levels, and levels bring rewards on two tracks.</summary>
sealed class SeasonPasses : Feature
{
    const int NotRunning = 101;

    DateTime Start => Season.Read(Tables.deduzPassEvents[0].startTime).DateTime;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<DeduzPassEventEntryCompleteCommandBody, DeduzPassEventEntryCompleteResponseBody>(HandIn);
        commands.Play<DeduzPassEventEntryAllCompleteCommandBody, DeduzPassEventEntryAllCompleteResponseBody>(HandInAll);
        commands.Play<DeduzPassLevelRewardReceiveCommandBody, DeduzPassLevelRewardReceiveResponseBody>(TakeLevelReward);
        commands.Play<DeduzPassSpecialPassRewardReceiveCommandBody, DeduzPassSpecialPassRewardReceiveResponseBody>(TakeExtraReward);
    }

    public override IEnumerable<Offer> Offers() =>
    [
        new(ProductKind.Pass, Pass.ProductId, Pass.InAppProductId)
        {
            IsFor = hero => StateOf(hero) is { purchasedSpecialPass: false },
            Grant = (hero, receipt) => (StateOf(hero).purchasedSpecialPass, receipt.deduzPassSpecialPurchasedEventId) = (true, Pass.EventId),
        },
    ];

    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.deduzPassEvents = StateOf(player.Hero) is { } state ? [state] : [];

    /// <returns>null if that event isn't running.</returns>
    PDAccountHeroDeduzPassEvent StateOf(Hero hero, int eventId = Pass.EventId)
    {
        var (progress, start, now) = (hero.Of<PassProgress>(), Start, Realm.Now.DateTime);
        if (eventId != Pass.EventId || now < start || now >= start.AddMonths(1)) return null;
        if (progress.Start != start) progress.TurnTo(start);
        return progress.State;
    }

    // --- Missions ---

    public override void OnDeed(Hero hero, Deed deed)
    {
        var mission = Array.Find(Pass.Missions, mission => mission.Counts(deed));
        if (mission == null || StateOf(hero) is not { } state) return;
        int week = (Realm.Now.DateTime - Start).Days / 7 + 1;
        List<PDAccountHeroDeduzPassEventEntry> changed = [];
        foreach (var row in Tables.deduzPassEventEntries.Where(row => row.type == mission.Kind && row.week <= week))
        {
            var entry = Array.Find(state.entries, entry => entry.entryId == row.entryId);
            if (entry == null) state.entries = [.. state.entries, entry = new() { eventId = row.eventId, entryId = row.entryId }];
            if (entry.progressCount >= row.targetCount) continue;
            entry.progressCount = (int)Math.Min(entry.progressCount + deed.Count, row.targetCount);
            changed.Add(entry);
        }
        if (changed.Count > 0) hero.Player?.Send(new SEBDeduzPassEventEntriesUpdatedEventBody { entries = [.. changed] });
    }

    Reply<DeduzPassEventEntryCompleteResponseBody> HandIn(Player player, DeduzPassEventEntryCompleteCommandBody command)
    {
        if (StateOf(player.Hero, command.eventId) is not { } state) return NotRunning;
        if (HandIn(state, Array.Find(state.entries, entry => entry.entryId == command.entryId)) is { } refusal) return refusal;
        return new DeduzPassEventEntryCompleteResponseBody { level = state.level, point = state.point };
    }

    Reply<DeduzPassEventEntryAllCompleteResponseBody> HandInAll(Player player, DeduzPassEventEntryAllCompleteCommandBody command)
    {
        if (StateOf(player.Hero, command.eventId) is not { } state) return NotRunning;
        PDAccountHeroDeduzPassEventEntry[] completed = [.. state.entries.Where(entry => HandIn(state, entry) == null)];
        return new DeduzPassEventEntryAllCompleteResponseBody { level = state.level, point = state.point, completedEntries = completed };
    }

    /// <returns>null if the mission's points are paid.</returns>
    int? HandIn(PDAccountHeroDeduzPassEvent state, PDAccountHeroDeduzPassEventEntry entry)
    {
        const int NoSpecialPass = 102, DoneBefore = 103, NotMet = 104;
        var row = Array.Find(Tables.deduzPassEventEntries, row => row.entryId == entry?.entryId);
        if (row == null || entry.progressCount < row.targetCount) return NotMet;
        if (row.isSpecialPass && !state.purchasedSpecialPass) return NoSpecialPass;
        if (entry.received || state.level >= Pass.Levels) return DoneBefore;
        (entry.received, state.point) = (true, state.point + row.rewardPoint);
        while (state.level < Pass.Levels && Tables.deduzPassEventLevels[state.level].nextLevelUpRewardPoint is var needed && state.point >= needed)
            (state.level, state.point) = (state.level + 1, state.point - needed);
        return null;
    }

    // --- Rewards ---

    /// <summary>Gives what the hero hasn't had of that level yet: the special reward may follow the normal one later.</summary>
    Reply<DeduzPassLevelRewardReceiveResponseBody> TakeLevelReward(Player player, DeduzPassLevelRewardReceiveCommandBody command)
    {
        const int HadIt = 1, TooLow = 102, NoRoom = 103, Trading = 104;
        if (StateOf(player.Hero, command.eventId) is not { } state) return NotRunning;
        if (command.level < 1 || command.level > state.level) return TooLow;
        if (Realm.IsTrading(player)) return Trading;
        var (row, taken) = (Tables.deduzPassEventLevels[command.level], Array.Find(state.rewards, reward => reward.level == command.level));
        if (taken != null && (taken.rewardedSpecialPass || !state.purchasedSpecialPass)) return HadIt;

        var deal = new Deal(player.Hero);
        if (taken == null) deal.Give(row.normalRewardItemId, row.normalRewardItemCount, row.normalRewardItemOwned);
        if (state.purchasedSpecialPass) deal.Give(row.specialRewardItemId, row.specialRewardItemCount, row.specialRewardItemOwned);
        if (deal.Close() != null) return NoRoom;
        if (taken == null) state.rewards = [.. state.rewards, taken = new() { eventId = state.eventId, level = command.level }];
        taken.rewardedSpecialPass = state.purchasedSpecialPass;
        return new DeduzPassLevelRewardReceiveResponseBody { changedInventorySlots = deal.Changes, reward = taken };
    }

    Reply<DeduzPassSpecialPassRewardReceiveResponseBody> TakeExtraReward(Player player, DeduzPassSpecialPassRewardReceiveCommandBody command)
    {
        const int NoSpecialPass = 102, HadIt = 103, TooLow = 104, NoRoom = 105, Trading = 106;
        if (StateOf(player.Hero, command.eventId) is not { } state) return NotRunning;
        if (!state.purchasedSpecialPass) return NoSpecialPass;
        if (state.rewardedSpecialLevelReward) return HadIt;
        if (state.level < Tables.deduzPassEvents[0].specialRewardLevel) return TooLow;
        if (Realm.IsTrading(player)) return Trading;
        var deal = new Deal(player.Hero).Give(Tables.deduzPassEventSpecialRewardItems.Select(row => new Stack(row.itemId, row.itemCount, row.itemOwned)));
        if (deal.Close() != null) return NoRoom;
        state.rewardedSpecialLevelReward = true;
        return new DeduzPassSpecialPassRewardReceiveResponseBody { changedInventorySlots = deal.Changes };
    }
}
