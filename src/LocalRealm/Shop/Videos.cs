namespace Zererizoz.LocalRealm;

[Saved("VideosWatched")]
sealed class VideosWatched
{
    /// <summary>The videos that have been started and not ended.</summary>
    public Dictionary<int, Guid> Playing { get; init; } = [];

    public Dictionary<int, Deadline> NextAt { get; init; } = [];
}

/// <summary>
/// Videos that are rewarded a few times a day. The items of an offer come by mail, and its flight points at once. Anything else is its
/// feature's: by <see cref="Feature.OnVideoReward"/>, or by <see cref="RewardsToday"/>.
/// </summary>
sealed class Videos : Feature
{
    const int NotNow = 1, CoolingDown = 101;
    const string Views = "VideoViews", Rewards = "VideoRewards";

    public static int RewardsToday(Realm realm, Hero hero, int place) => realm.Today(hero)[Rewards, place];

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<AdvertisementStartCommandBody, AdvertisementStartResponseBody>(Start);
        commands.Play<AdvertisementCompleteCommandBody, AdvertisementCompleteResponseBody>(Complete);
        commands.Play<AdvertisementCancelCommandBody, AdvertisementCancelResponseBody>(Cancel);
        commands.Play<AdvertisementRewardReceiveCommandBody, AdvertisementRewardReceiveResponseBody>(Reward);
    }

    WPDAdvertisement OfferOf(int contentId) => Tables.advertisements.FirstOrDefault(offer => offer.contentId == contentId);

    /// <summary>A new day ends the cool-down, as it does for clients.</summary>
    float CoolDown(Hero hero, int contentId) => Realm.Today(hero).All(Views).ContainsKey(contentId)
        ? Realm.SecondsUntil(hero.Of<VideosWatched>().NextAt.GetValueOrDefault(contentId)) : 0;

    Reply<AdvertisementStartResponseBody> Start(Player player, AdvertisementStartCommandBody command)
    {
        var (hero, id) = (player.Hero, command.contentId);
        if (OfferOf(id) is not { } offer || Realm.Today(hero)[Rewards, id] >= offer.limitCount) return NotNow;
        if (CoolDown(hero, id) > 0) return CoolingDown;
        return new AdvertisementStartResponseBody { logId = hero.Of<VideosWatched>().Playing[id] = Guid.NewGuid() };
    }

    Reply<AdvertisementCompleteResponseBody> Complete(Player player, AdvertisementCompleteCommandBody command)
    {
        var (watched, today, id) = (player.Hero.Of<VideosWatched>(), Realm.Today(player.Hero), command.contentId);
        if (!watched.Playing.Remove(id) || OfferOf(id) is not { } offer) return NotNow;
        today.TryAdd(Views, offer.targetCount, id: id);
        watched.NextAt[id] = Realm.In(offer.coolTime);
        return new AdvertisementCompleteResponseBody { progressCount = today[Views, id], remainingTime = offer.coolTime };
    }

    static Reply<AdvertisementCancelResponseBody> Cancel(Player player, AdvertisementCancelCommandBody command)
    {
        var playing = player.Hero.Of<VideosWatched>().Playing;
        return playing.Remove(playing.FirstOrDefault(video => video.Value == command.logId).Key) ? new AdvertisementCancelResponseBody() : NotNow;
    }

    Reply<AdvertisementRewardReceiveResponseBody> Reward(Player player, AdvertisementRewardReceiveCommandBody command)
    {
        var (hero, today, id) = (player.Hero, Realm.Today(player.Hero), command.contentId);
        if (OfferOf(id) is not { } offer || today[Views, id] < offer.targetCount || !today.TryAdd(Rewards, offer.limitCount, id: id)) return NotNow;
        today[Views, id] = 0;
        foreach (var reward in Tables.advertisementRewards.Where(row => row.contentId == id))
        {
            hero.Self.fp += reward.fp; // beyond the most that resting brings, or a rested hero would have watched for nothing
            if (reward.itemCount > 0)
                Mail.Post(Realm, hero, new("MAIL_NAME_VIDEO", "MAIL_DESC_VIDEO") { Items = [new(reward.itemId, reward.itemCount, reward.itemOwned)] });
        }
        var reply = new AdvertisementRewardReceiveResponseBody { rewardDate = Today, rewardCount = today[Rewards, id], fp = hero.Self.fp };
        foreach (var feature in Realm.Features) feature.OnVideoReward(hero, id, reply);
        return reply;
    }

    public override void OnMidnight(Player player) =>
        player.Send(new SEBAdvertisementPlayUpdatedEventBody { contentIds = [.. Tables.advertisements.Select(offer => offer.contentId)] });

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var today = Realm.Today(player.Hero);
        entry.advertisementPlays = [.. today.All(Views).Select(views => new PDAccountHeroAdvertisementPlay
        {
            contentId = views.Key, progressCount = views.Value, rewardDate = Today, rewardCount = today[Rewards, views.Key],
            remainingTime = CoolDown(player.Hero, views.Key),
        })];
    }
}
