namespace Zererizoz.LocalRealm;

[Saved("VipGifts")]
sealed class VipGiftsTaken
{
    public List<int> Levels { get; init; } = [];
}

static class Vip
{
    extension(Realm realm)
    {
        /// <summary>What the hero's VIP level allows. Without one, nothing: all counts are 0.</summary>
        public WPDVipLevel VipOf(Hero hero) => realm.Data.Tables.vipLevels.FirstOrDefault(row => row.vipLevel == hero.Self.vipLevel) ?? new();

        /// <summary>Gives VIP points, and the level that they reach.</summary>
        /// <returns>all that the hero has now.</returns>
        public int RaiseVip(Hero hero, int points)
        {
            var had = hero.Of<TokenPoints>();
            had.Vip = (int)Math.Min((long)had.Vip + points, int.MaxValue);
            int reached = realm.Data.Tables.vipLevels.LastOrDefault(row => row.requiredTotalVipPoint <= had.Vip)?.vipLevel ?? 0;
            hero.Self.vipLevel = Math.Max(hero.Self.vipLevel, reached);
            if (points > 0) hero.Did(new Deed.EarnedVipPoints { Count = points });
            return had.Vip;
        }
    }
}

/// <summary>Each VIP level has a gift, which the hero who has reached it gets once.</summary>
sealed class VipGifts : Feature
{
    const int NotHis = 1, NoRoom = 101;

    public override void Add(RealtimeCommands commands) => commands.Play<AcquireVipLevelRewardCommandBody, AcquireVipLevelRewardResponseBody>(Claim);

    Reply<AcquireVipLevelRewardResponseBody> Claim(Player player, AcquireVipLevelRewardCommandBody command)
    {
        var (hero, taken) = (player.Hero, player.Hero.Of<VipGiftsTaken>().Levels);
        var level = Tables.vipLevels.FirstOrDefault(row => row.vipLevel == command.vipLevel);
        if (level == null || level.vipLevel > hero.Self.vipLevel || taken.Contains(level.vipLevel)) return NotHis;
        var rewards = Tables.vipLevelRewards.Where(row => row.vipLevel == level.vipLevel).ToLookup(row => row.type == GiftKind.Item);
        var pets = rewards[false].ToArray();
        if (pets.Length > 0 && pets.Length > hero.RoomForPets) return NoRoom;
        var deal = new Deal(hero).Give(Currency.MagicPowder, level.rewardMagicPowder).Give(Currency.StarEssence, level.rewardStarEssence)
            .Give(rewards[true].Select(row => new Stack(row.itemId, row.count)));
        if (!Realm.Grant(player, deal)) return Realm.RefuseReward(player);
        taken.Add(level.vipLevel);
        return new AcquireVipLevelRewardResponseBody
        {
            magicPowder = hero.Self.magicPowder, starEssence = hero.Self.starEssense, changedInventorySlots = deal.Changes,
            changedPetInventorySlots = [.. pets.Select(row => hero.TakeInPet(row.petId))],
        };
    }

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot) =>
        snapshot.accountHeroVipLevelRewards = [.. hero.Of<VipGiftsTaken>().Levels.Select(level => new WPDAccountHeroVipLevelReward { vipLevel = level })];
}
