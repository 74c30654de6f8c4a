namespace Zererizoz.LocalRealm;

/// <summary>Rewards for levels and for days in play, each given once.</summary>
sealed class Milestones : Feature
{
    const int NotNow = 102;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<HeroLevelGetRewardCommandBody, HeroLevelGetRewardResponseBody>(ClaimLevel);
        commands.Play<AccumulateLoginGetRewardCommandBody, AccumulateLoginGetRewardResponseBody>(ClaimLoginDay);
    }

    Reply<HeroLevelGetRewardResponseBody> ClaimLevel(Player player, HeroLevelGetRewardCommandBody command)
    {
        var (hero, taken) = (player.Hero, player.Hero.Of<RewardsTaken>().Levels);
        var step = Array.Find(Rewards.LevelSteps, step => step.No == command.rewardNo);
        if (step == null || hero.TotalLevel < step.Needs || taken.Contains(step.No)) return NotNow;
        var deal = new Deal(hero).Give(step);
        if (!Realm.Grant(player, deal)) return Realm.RefuseReward(player);
        taken.Add(step.No);
        return new HeroLevelGetRewardResponseBody
        {
            totalOwnGold = hero.Self.ownGold, totalMagicPowder = hero.Self.magicPowder, changedInventorySlots = deal.Changes,
        };
    }

    Reply<AccumulateLoginGetRewardResponseBody> ClaimLoginDay(Player player, AccumulateLoginGetRewardCommandBody command)
    {
        var (hero, day, taken) = (player.Hero, command.loginCount, player.Hero.Of<RewardsTaken>().LoginDays);
        if (!Rewards.LoginDays.Contains(day) || hero.Of<LoginDays>().InAll < day || taken.Contains(day)) return NotNow;
        var things = Rewards.ThingsOfLoginDay(day).ToLookup(thing => thing.type);
        PDAccountHeroGearEx[] gears =
        [
            .. from thing in things[ThingKind.Gear]
               where thing.heroId == hero.Self.heroId
               select NewGear.Make(Realm.Data, thing.gearId, thing.gearGrade, Luck, owned: true),
        ];
        var deal = gears.Aggregate(new Deal(hero), (deal, gear) => deal.Give(gear))
            .Give(things[ThingKind.Item].Select(thing => new Stack(thing.itemId, thing.itemCount)))
            .Give(Currency.MagicPowder, Rewards.PowderOfLoginDay(day));
        if (!Realm.Grant(player, deal)) return Realm.RefuseReward(player);
        taken.Add(day);
        return new AccumulateLoginGetRewardResponseBody
        {
            totalMagicPowder = (int)Math.Min(hero.Self.magicPowder, int.MaxValue), changedInventorySlots = deal.Changes, accountHeroGears = gears,
        };
    }

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        var taken = hero.Of<RewardsTaken>();
        snapshot.heroLevelRewards = [.. Rewards.LevelSteps.Select(step => new WPDHeroLevelReward
        {
            rewardNo = step.No, heroLevel = step.Needs, ownGold = step.Gold, magicPowder = step.Powder,
            receivedRewardNo = taken.Levels.Contains(step.No) ? step.No : 0,
        })];
        snapshot.heroLevelRewardItems =
        [
            .. from step in Rewards.LevelSteps
               from item in step.Items
               select new WPDHeroLevelRewardItem { rewardNo = step.No, itemId = item.ItemId, count = item.Count },
        ];
        snapshot.accumulateLoginRewards = [.. Rewards.LoginDays.Select(day => new WPDAccumulateLoginReward
        {
            loginCount = day, magicPowder = Rewards.PowderOfLoginDay(day), receivedLoginCount = taken.LoginDays.Contains(day) ? day : 0,
        })];
        snapshot.accumulateLoginRewardItems = [.. Rewards.LoginDays.SelectMany(Rewards.ThingsOfLoginDay)];
    }
}
