namespace Zererizoz.LocalRealm;

/// <summary>The day's tasks bring points, and the points bring rewards.</summary>
sealed class DailyActives : Feature
{
    const int NotNow = 102;
    const string Progress = "Activities", Taken = "ActivitySteps";

    public override void Add(RealtimeCommands commands) => commands.Play<DailyActiveGetRewardCommandBody, DailyActiveGetRewardResponseBody>(Claim);

    public override void OnDeed(Hero hero, Deed deed)
    {
        var today = Realm.Today(hero);
        foreach (var task in Rewards.DailyActives)
        {
            int missing = task.Goal - today[Progress, task.Type], added = (int)Math.Min(task.Counts(deed), missing);
            if (added < 1) continue;
            today[Progress, task.Type] += added;
            if (added == missing) hero.Player?.Send(new SEBDailyActiveEntryEventBody { entryId = task.Type, totalActivePoint = PointsOf(hero) });
        }
    }

    int PointsOf(Hero hero) => Rewards.DailyActives.Where(task => Realm.Today(hero)[Progress, task.Type] >= task.Goal)
        .Sum(task => task.Points + Realm.VipOf(hero).additionalActivePoint);

    Reply<DailyActiveGetRewardResponseBody> Claim(Player player, DailyActiveGetRewardCommandBody command)
    {
        var (hero, today) = (player.Hero, Realm.Today(player.Hero));
        var step = Array.Find(Rewards.DailyActiveSteps, step => step.No == command.rewardNo);
        if (step == null || PointsOf(hero) < step.Needs || today[Taken, step.No] > 0) return NotNow;
        var deal = new Deal(hero).Give(step);
        if (!Realm.Grant(player, deal)) return Realm.RefuseReward(player);
        today[Taken, step.No] = step.No;
        int vipPoints = Realm.RaiseVip(hero, step.VipPoints);
        return new DailyActiveGetRewardResponseBody
        {
            totalOwnGold = hero.Self.ownGold, totalMagicPowder = hero.Self.magicPowder, vipLevel = hero.Self.vipLevel, vipPoint = vipPoints,
            changedInventorySlots = deal.Changes,
        };
    }

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        var today = Realm.Today(hero);
        snapshot.dailyActiveEntries = [.. Rewards.DailyActives.Select(task => new WPDDailyActiveEntry
        {
            entryId = task.Type, nameKey = task.NameKey, objectType = task.Type, objectValue = task.Type == DailyActiveKind.PlayTime ? task.Goal * 60 : 0,
            objectCount = task.Goal, activePoint = task.Points, currentObjectCount = today[Progress, task.Type],
        })];
        snapshot.dailyActiveRewards = [.. Rewards.DailyActiveSteps.Select(step => new WPDDailyActiveReward
        {
            rewardNo = step.No, activePoint = step.Needs, ownGold = step.Gold, magicPowder = step.Powder, vipPoint = step.VipPoints,
            receivedRewardNo = today[Taken, step.No],
        })];
        snapshot.dailyActiveRewardItems =
        [
            .. from step in Rewards.DailyActiveSteps
               from item in step.Items
               select new WPDDailyActiveRewardItem { rewardNo = step.No, itemId = item.ItemId, count = item.Count },
        ];
    }
}
