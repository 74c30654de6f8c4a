using System.Text.Json.Nodes;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>Does otherwise whatever our realm only happens to do as it does. Chance decides what, and does so alike for the same seed.</summary>
sealed class WilfulRealm : ForeignRealm
{
    readonly Realm realm;
    readonly int seed;
    readonly Random whim;
    readonly Habits habits;

    /// <summary>What players hear only after the reply to their command.</summary>
    readonly Dictionary<Player, List<SEBServerEventBody>> held = [];

    public WilfulRealm(Realm realm, int seed)
    {
        (this.realm, this.seed, whim) = (realm, seed, new(seed));
        habits = new(whim);
        realm.Commands.Taken += (player, _) =>
        {
            if (Likes) held[player] = [];
        };
    }

    bool Likes => whim.Next(2) == 0;

    // --- Data and replies ---

    protected override void Change(WPDGameDatas data)
    {
        AddAnotherMine(data);
        ListEndedSeasons(data);
        new Habits(new(seed)).Change(data); // one version is always the same
    }

    protected override void Change(WPDAccountHeroInfo snapshot) => habits.Change(snapshot);

    protected override void Change(ResponseBody reply)
    {
        if (reply is HeroLoginResponseBody entry) ListEndedBenefits(entry);
        habits.Change(reply);
    }

    public override string Reword(string name, string reply)
    {
        if (name is not ("SystemSettings" or "Login")) return base.Reword(name, reply);
        var answer = JsonNode.Parse(reply);
        // What is switched off may have no value at all.
        if (answer["systemSettings"] is JsonArray settings)
            foreach (var setting in settings.Where(setting => (string)setting["value"] == "N" && Likes)) setting["value"] = null;
        // Of a group that is named twice, the later entry holds.
        if (answer["userGameServerLasts"] is JsonArray { Count: > 0 } lasts)
            lasts.Insert(0, new JsonObject { ["groupId"] = (int)lasts[0]["groupId"], ["virtualGameServerId"] = 0 });
        return answer.ToJsonString();
    }

    public override void Understand(CommandBody request) => Habits.Understand(request);

    public override int NumberOf(int ours) => Habits.NumberOf(ours);

    // --- What else there is ---

    /// <summary>Its craters are numbered like those of ours, but other minerals grow there.</summary>
    static void AddAnotherMine(WPDGameDatas data)
    {
        var ours = data.redevevMineMineralArranges;
        data.redevevMineMineralArranges =
        [
            .. ours.Zip(ours.Reverse(), static (crater, other) => new WPDRedevevMineMineralArrange
            {
                mineId = crater.mineId + 1, arrangeId = crater.arrangeId, mineralId = other.mineralId,
                xPosition = other.xPosition, yPosition = other.yPosition, zPosition = other.zPosition,
            }),
            .. ours,
        ];
    }

    /// <summary>They ended long ago.</summary>
    static void ListEndedSeasons(WPDGameDatas data)
    {
        const string start = "2004-02-01 00:00:00 +00:00", end = "2004-02-29 23:59:59 +00:00";
        data.deduzPassEvents =
        [
            .. from season in data.deduzPassEvents.Take(1)
               select new WPDDeduzPassEvent
               {
                   eventId = season.eventId - 1, productId = season.productId, nameKey = season.nameKey, descriptionKey = season.descriptionKey,
                   startTime = start, endTime = end, week1StartTime = start, week2StartTime = start, week3StartTime = start, week4StartTime = start,
               },
            .. data.deduzPassEvents,
        ];
        data.vipPointEvents =
        [
            .. from points in data.vipPointEvents.Take(1)
               select new WPDVipPointEvent { eventId = points.eventId - 1, startTime = start, endTime = end, rewardEndTime = end },
            .. data.vipPointEvents,
        ];
    }

    /// <summary>Whatever the hero doesn't have at present, he had long ago.</summary>
    void ListEndedBenefits(HeroLoginResponseBody entry)
    {
        const float left = -1_000_000; // seconds
        var tables = realm.Data.Tables;
        DateTime start = entry.date.AddDays(-400), end = start.AddDays(29), endOfHalfYear = start.AddDays(179);
        if (entry.day30StartDate == null)
            (entry.day30StartDate, entry.day30EndDate, entry.day30LastRewardDate, entry.day30LastRewardDay) = (start, end, end, 30);
        if (entry.day30DiaStartDate == null)
            (entry.day30DiaStartDate, entry.day30DiaEndDate, entry.day30DiaLastRewardDate, entry.day30DiaLastRewardDay) = (start, end, end, 30);
        if (entry.day180StartDate == null)
            (entry.day180StartDate, entry.day180EndDate, entry.day180LastRewardDate, entry.day180LastRewardDay) =
                (start, endOfHalfYear, endOfHalfYear, 180);
        if (entry.patternId == 0) (entry.patternId, entry.patternRemainingTime) = (tables.patterns[0].patternId, left);
        if (entry.fullMoonBuffId == 0) (entry.fullMoonBuffId, entry.fullMoonBuffRemainingTime) = (tables.fullMoonBuffs[0].buffId, left);
        if (entry.levelUpPackageRemainingTime == 0) entry.levelUpPackageRemainingTime = left;
        entry.dailyBenefitProducts =
        [
            .. from product in tables.dailyBenefitProducts
               select new PDAccountHeroDailyBenefitProduct { productId = product.productId, startDate = start, endDate = end, rewardedDate = end, rewardedDay = 30 },
            .. entry.dailyBenefitProducts,
        ];
        entry.guildBuffs =
        [
            .. entry.guildBuffs,
            .. from buff in tables.guildBuffs
               where !Array.Exists(entry.guildBuffs, running => running.buffId == buff.buffId)
               select new PDAccountHeroGuildBuff { buffId = buff.buffId, level = 1, remainingTime = left },
        ];
    }

    // --- Events ---

    public override void Tell(Player player, SEBServerEventBody news)
    {
        if (Habits.Concern(news.GetType()))
        {
            byte[] words = news.Serialize();
            news = news.Name.NewSEBServerEventBody();
            news.Deserialize(words);
            habits.Change(news);
        }
        if (held.TryGetValue(player, out var waiting)) waiting.Add(news);
        else base.Tell(player, news);
    }

    public override void Answer(Player player, LinkMessage operation, LinkParameters reply, short code)
    {
        var command = (ClientCommandName)Envelope.NameOf(operation);
        if (code == 0 && NewsOfWork(player, operation, command) is { } work && Likes) base.Tell(player, work);
        base.Answer(player, operation, reply, code != 0 && Habits.HasOpenCodes(command) ? (short)whim.Next(2, 900) : code);
        if (held.Remove(player, out var waiting))
            foreach (var news in waiting) base.Tell(player, news);
        // Who comes into a place hears of it like everybody there.
        bool isArrival = command is ClientCommandName.kCommand_HeroLogin or ClientCommandName.kCommand_EnterPortal
            or ClientCommandName.kCommand_TeleportOther or ClientCommandName.kCommand_TownRevival;
        if (code == 0 && isArrival && Likes) base.Tell(player, new SEBHeroEnterEventBody { accountHero = HeroForms.ForOthers(realm.Data, player.Hero) });
    }

    /// <summary>Who digs in the mine hears of it like everybody there, and who begins or ends his training hears what the reply says, too.</summary>
    static SEBServerEventBody NewsOfWork(Player player, LinkMessage operation, ClientCommandName command) => command switch
    {
        ClientCommandName.kCommand_RedevevMineMiningStart => new SEBRedevevMineMiningStartEventBody
        {
            accountHeroId = player.Hero.Id, mineralInstanceId = Envelope.CommandBody<RedevevMineMiningStartCommandBody>(operation).mineralInstanceId,
        },
        ClientCommandName.kCommand_RedevevMineMiningComplete => new SEBRedevevMineMiningCompleteEventBody { accountHeroId = player.Hero.Id },
        ClientCommandName.kCommand_StartTraining => new SEBTrainingStartEventBody(),
        ClientCommandName.kCommand_EndTraining => new SEBTrainingEndEventBody(),
        _ => null,
    };
}
