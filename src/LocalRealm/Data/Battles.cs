using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>Heroes against heroes.</summary>
static class Battles
{
    static readonly int[] Prizes = [Items.HonorSymbol, 32001, Items.GoldPocket + 1, Items.Heart];

    static readonly (int Attribute, int Value)[] WinnerBuff = [(MaxHp, 1_000), (PhysicalOffense, 60), (MagicalOffense, 60)];

    /// <summary>Distances from a scene's middle: of where heroes arrive in an arena, and of a battlefield's camps.</summary>
    public const int RingRadius = 15, CampDistance = 18;

    /// <summary>How far from a camp's middle its heroes arrive.</summary>
    public const double CampRadius = 2.5;

    /// <summary>How many camps each battlefield has.</summary>
    public const int Teams = 2, GuildCamps = 3;

    public static readonly Hours ArenaHours = Hours.Every(15, first: 10), TournamentHours = Hours.Every(15, first: 5);

    /// <summary>The card's text for the battlefields. It names no hour, so that the texts stay the same from one start to the next.</summary>
    public static readonly Words Daily = ("Opens once\u00A0a\u00A0day", "입장 주기 하루\u00A01회");

    /// <summary>Symbols for all, and the other prizes for the best three.</summary>
    public static Stack[] PrizesOf(int rank) =>
        [new(Prizes[0], Math.Max(7 - rank, 1)), .. Prizes[1..].Where(_ => rank <= 3).Select(item => new Stack(item, 1))];

    /// <summary>
    /// The middle of a side's camp. Each player's camera looks north at first, whatever his side. So the camps lie next to each other in the
    /// south, and all have the fight before them: a little to the right, since the scores stand on the left.
    /// </summary>
    /// <param name="side">from 1, which is the westernmost.</param>
    public static PDVector3 CampOf(int side, int camps)
    {
        const double first = -34, last = 26;
        var (sin, cos) = Math.SinCos(double.DegreesToRadians(double.Lerp(first, last, (side - 1.0) / (camps - 1))));
        return new((float)(CampDistance * sin), 0, (float)(-CampDistance * cos));
    }

    public static void Fill(WPDGameDatas data, Texts texts, Season season)
    {
        texts.Add("A10_TXT_180", ArenaHours.Words);
        texts.Add("A10_TXT_203", TournamentHours.Words);
        texts.Add("A10_TXT_193", Daily);
        texts.Add("A10_TXT_195", Daily);
        FillFieldOfHonor(data);
        FillArena(data);
        FillTournament(data);
        FillBattlefields(data, season.NextQuarterHour);
        FillOpenPvp(data, texts);
    }

    static void FillFieldOfHonor(WPDGameDatas data)
    {
        data.fieldOfHonor = new()
        {
            requiredMainQuestId = Quests.QuestThatOpens(MenuNo.FieldOfHonor), freeChallengeCount = 5, additionalChallengeUnOwnDia = 20,
            waitingTimeResetUnOwnDia = 10, waitingTime = 0, startDelayTime = 3, limitTime = 180, rewardDuration = 10,
            rankingRewardInterval = Constants.OnceADay, sceneName = "FieldOfHonor", locationId = LocationNo.FieldOfHonor,
            startXPosition = 1.67, startYPosition = 3.61, startZPosition = -18, targetXPosition = 1.67, targetYPosition = 3.61, targetZPosition = 18,
        };
        (int From, int To)[] ranks = [(1, 1), (2, 2), (3, 3), (4, 10), (11, 50), (51, 200), (201, 500), (501, 1000), (1001, 1001)];
        data.fieldOfHonorRankingRewards = [.. ranks.Select((rank, i) => new WPDFieldOfHonorRankingReward
        {
            minRank = rank.From, maxRank = rank.To, exp = Yields.Exp(tradition: 0, minutes: 10) / (i + 1),
        })];
        data.fieldOfHonorRankingRewardItems = [.. ranks.SelectMany((rank, i) => new[]
        {
            new WPDFieldOfHonorRankingRewardItem { minRank = rank.From, maxRank = rank.To, itemId = Items.HonorSymbol, itemCount = 9 - i },
            new WPDFieldOfHonorRankingRewardItem { minRank = rank.From, maxRank = rank.To, itemId = 25001, itemCount = 9 - i },
        })];
    }

    /// <summary>Rivals are as strong as the hero, so whoever is let in is strong enough.</summary>
    static int PowerAfter(int quest) => Classes.UsualPower(Quests.Story[quest - 1].Level);

    static void FillArena(WPDGameDatas data)
    {
        data.arena = new()
        {
            requiredMainQuestId = Quests.QuestThatOpens(MenuNo.Arena), recommendPower = PowerAfter(Quests.QuestThatOpens(MenuNo.Arena)), sceneName = "Arena", startZPosition = -RingRadius,
            startDelayTime = 60, limitTime = 150, resurrectionInvincibleTime = 3, maxMemberCount = 20, pointPerKill = 10,
            winnerPoint = 50, winnerBuffDuration = 24 * 3600, locationId = LocationNo.Arena, teleportConsumeFp = 10, maxPlayCount = 2,
            requiredMountTier = 1,
        };
        data.arenaAvailableRewards = [.. Prizes.Select((item, i) => new WPDArenaAvailableReward { rewardNo = i + 1, itemId = item })];
        data.arenaOpenSchedules = ArenaHours.As((id, time) => new WPDArenaOpenSchedule { scheduleId = id, openTime = time });
        data.arenaWinnerBuffs = [.. WinnerBuff.Select(buff => new WPDArenaWinnerBuff { attrId = buff.Attribute, value = buff.Value })];
        data.arenaUnifiedWinnerBuffs = [.. WinnerBuff.Select(buff => new WPDArenaUnifiedWinnerBuff
        {
            attrId = buff.Attribute, value = buff.Value * 2,
        })];
    }

    static void FillTournament(WPDGameDatas data)
    {
        data.tournamentArenaTrial = new()
        {
            requiredMainQuestId = Quests.QuestThatOpens(MenuNo.Tournament), requiredMountTier = 2, recommendPower = PowerAfter(Quests.QuestThatOpens(MenuNo.Tournament)), maxPlayCount = 1,
            startZPosition = -RingRadius, startDelayTime = 60, limitTime = 150, resurrectionPopupTime = 10, resurrectionInvincibleTime = 3,
            maxMemberCount = 30, pointPerKill = 10, resultPopupTime = 15, locationId = LocationNo.Arena, sceneName = "TournamentArenaTrial",
        };
        data.tournamentArenaTrialAvailableRewards = [.. Prizes.Select((item, i) => new WPDTournamentArenaTrialAvailableReward
        {
            rewardNo = i + 1, itemId = item,
        })];
        data.tournamentArenaTrialOpenSchedules = TournamentHours.As((id, time) => new WPDTournamentArenaTrialOpenSchedule { scheduleId = id, openTime = time });
        data.tournamentArenaFinal = new()
        {
            cutoffRanking = 10, startZPosition = -RingRadius, startDelayTime = 30, limitTime = 150, resurrectionPopupTime = 10,
            resurrectionInvincibleTime = 3, pointPerKill = 10, winnerPoint = 100, winnerBuffDuration = 24 * 3600, resultPopupTime = 15,
            locationId = LocationNo.Arena, sceneName = "TournamentArenaFinal",
        };
        var traditions = Enumerable.Range(0, Classes.Traditions);
        data.tournamentArenaTrialRewards = [.. traditions.Select(t => new WPDTournamentArenaTrialReward
        {
            tradition = t, exp = Yields.ExpOf(Venture.Tournament, t) / 2, pointPerExp = Yields.ExpOf(Venture.Tournament, t) / 200, expPointLimit = 200,
            achievePoint = 5, pointPerAchievePoint = 10, achievePointLimit = 100,
            famePoint = 5, pointPerFamePoint = 10, famePointLimit = 100,
        })];
        data.tournamentArenaFinalRewards = [.. traditions.Select(t => new WPDTournamentArenaFinalReward
        {
            tradition = t, exp = Yields.ExpOf(Venture.Tournament, t), pointPerExp = Yields.ExpOf(Venture.Tournament, t) / 200, expPointLimit = 200,
            achievePoint = 10, pointPerAchievePoint = 10, achievePointLimit = 200,
            famePoint = 10, pointPerFamePoint = 10, famePointLimit = 200,
        })];
        var ranks = Enumerable.Range(1, 10).ToArray();
        data.tournamentArenaTrialRankingRewards = [.. ranks.Select(rank => new WPDTournamentArenaTrialRankingReward
        {
            ranking = rank, itemId = Items.HonorSymbol, count = 12 - rank, owned = true,
        })];
        data.tournamentArenaFinalRankingRewards = [.. ranks.Select(rank => new WPDTournamentArenaFinalRankingReward
        {
            ranking = rank, itemId = Items.GrandHonorSymbol, count = 12 - rank, owned = true,
        })];
        // The first revival of each round is free.
        data.tournamentArenaTrialResurrections = [.. Enumerable.Range(1, 5).Select(time => new WPDTournamentArenaTrialResurrection
        {
            resurrectionCount = time, revivalStone = time - 1, unOwnDia = 10 * (time - 1),
        })];
        data.tournamentArenaFinalResurrections = [.. Enumerable.Range(1, 5).Select(time => new WPDTournamentArenaFinalResurrection
        {
            resurrectionCount = time, revivalStone = 2 * (time - 1), unOwnDia = 20 * (time - 1),
        })];
        data.tournamentArenaWinnerBuffs = [.. WinnerBuff.Select(buff => new WPDTournamentArenaWinnerBuff
        {
            attrId = buff.Attribute, value = buff.Value * 2,
        })];
    }

    static void FillBattlefields(WPDGameDatas data, int opening)
    {
        int quest = Quests.QuestThatOpens(MenuNo.Arena);
        var camp = CampOf(1, Teams); // on both fields
        data.teamBattlefield = new()
        {
            requiredMainQuestId = quest, requiredMountTier = 1, recommendPower = PowerAfter(quest), sceneName = "TeamBattlefield",
            startXPosition = camp.x, startZPosition = camp.z, startRadius = CampRadius, startDelayTime = 120, battleDelayTime = 5, limitTime = 300,
            resurrectionInvincibleTime = 3,
            openTime = opening, maxMemberCount = 40, maxMemberCountPerTeam = 20, pointPerKill = 10, rewardDuration = 30,
            maxPlayCount = 1, winPoint = 400, locationId = LocationNo.Battlefield,
        };
        data.guildBattlefield = new()
        {
            requiredMainQuestId = quest, requiredMountTier = 1, recommendPower = PowerAfter(quest), sceneName = "GuildBattlefield",
            startXPosition = camp.x, startZPosition = camp.z, startRadius = CampRadius, startDelayTime = 120, limitTime = 240,
            resurrectionInvincibleTime = 3,
            openTime = (opening + 1800) % (24 * 3600),
            maxMemberCount = 100, maxMemberCountPerGuild = 20, pointPerKill = 10, rewardDuration = 30, maxPlayCount = 1, locationId = LocationNo.Battlefield,
        };
        data.jobBattlefield = new()
        {
            requiredMainQuestId = quest, requiredMountTier = 1, recommendPower = PowerAfter(quest), sceneName = "JobBattlefield", startZPosition = -40,
            startRadius = 6, startDelayTime = 120, limitTime = 900, openTime = 22 * 3600, maxMemberCount = 60,
            maxMemberCountPerJob = 20, pointPerKill = 10, rewardDuration = 30, maxPlayCount = 1, locationId = LocationNo.Battlefield,
        };
        data.teamBattlefieldAvailableRewards = [.. Prizes.Select((item, i) => new WPDTeamBattlefieldAvailableReward
        {
            rewardNo = i + 1, itemId = item,
        })];
        data.guildBattlefieldAvailableRewards = [.. Prizes.Select((item, i) => new WPDGuildBattlefieldAvailableReward
        {
            rewardNo = i + 1, itemId = item,
        })];
        data.jobBattlefieldAvailableRewards = [.. Prizes.Select((item, i) => new WPDJobBattlefieldAvailableReward
        {
            rewardNo = i + 1, itemId = item,
        })];
        data.guildBattlefieldWinnerBuffs = [.. WinnerBuff.Select(buff => new WPDGuildBattlefieldWinnerBuff
        {
            attrId = buff.Attribute, value = buff.Value,
        })];
        data.jobBattlefieldWinnerBuffs = [.. WinnerBuff.Select(buff => new WPDJobBattlefieldWinnerBuff
        {
            attrId = buff.Attribute, value = buff.Value,
        })];
    }

    static void FillOpenPvp(WPDGameDatas data, Texts texts)
    {
        var (wilds, wildsInKorean) = Continents.All[Continents.FirstLawless].Name;
        (Words Name, Words Description)[] modes =
        [
            (("Peace", "평화"), ($"You strike no hero. Before the {wilds}, nobody can.", $"다른 영웅을 공격하지 않습니다. {wildsInKorean} 이전 지역에서는 모두 안전합니다.")),
            (("Chaos", "혼돈"), Striking("every hero", "모든 영웅을")),
            (("Revenge", "복수"), Striking("your enemies", "적대 영웅을")),
            (("Fellowship", "동료"), Striking("all but your party and your guild", "파티원과 길드원을 뺀 모두를")),
            (("Justice", "정의"), Striking("notorious killers", "악명 높은 살인자를")),
        ];
        Words Striking(string whom, string whomInKorean) =>
            ($"From the {wilds} on, you may strike {whom}.", $"{wildsInKorean}부터 {whomInKorean} 공격할 수 있습니다.");
        data.pvpModes = [.. modes.Select((mode, i) => new WPDPvpMode
        {
            pvpModeId = i, nameKey = texts.Add("PVPMODE_NAME", i, mode.Name),
            descriptionKey = texts.Add("PVPMODE_DESC", i, mode.Description),
        })];
        (int Points, double Factor, string Color)[] steps =
        [
            (0, 1, "#FFFFFFFF"), (1, 1, "#FFE1C4FF"), (100, 0.95, "#FFB98AFF"), (200, 0.9, "#FF9150FF"), (400, 0.85, "#FF6428FF"),
            (600, 0.8, "#FF3214FF"), (800, 0.7, "#FF0000FF"),
        ];
        data.chaoticSteps = [.. steps.Select((step, i) => new WPDChaoticStep
        {
            chaoticStepId = i, requiredPkPoint = step.Points, factor = step.Factor, pkPoint = 10 + i * 5, punishable = i > 2,
            colorCode = step.Color,
        })];
    }
}
