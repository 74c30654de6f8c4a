namespace Zererizoz.Client;

/// <summary>The view of the great boss's ground.</summary>
public sealed partial class BossAnnihilationView() : FlightMissionView("BGM_A_Colosseum")
{
    protected override InGameController NewController() => new BossAnnihilationController(this);

    // --- Called by name only ---

    public void UpdateBossAnnihilationEnter(BossAnnihilationEnterResponseBody body)
    {
        if (gameUI.TrainingPopup is var window && window != null) window.UpdateBossAnnihilationEnter(body);
    }
}

/// <summary>One boss for all. The HUD keeps who has hurt him most.</summary>
public sealed class BossAnnihilationController : FlightMissionController
{
    /// <summary>The names of all who had struck the boss before the hero came, near or not.</summary>
    public readonly Dictionary<int, string> AttackerDic = [];

    public BossAnnihilationController(ModeView view) : base(view, PlayerLocation.BossAnnihilation, difficulty: 0)
    {
        AddHandlers(this);
        AskToEnter(new BossAnnihilationEnterCommandBody());
    }

    /// <summary>Null in every other scene.</summary>
    public static new BossAnnihilationController Inst => InGameController.Inst as BossAnnihilationController;

    public float BossHp { get; set; }

    /// <summary>0 until the boss has come.</summary>
    public float BossMaxHp { get; private set; }

    void ClearDamages()
    {
        Ui.BossRankings.ClearBossAnnihilationUserDic();
        Ui.BossRankings.ClearBossAnnihilationRankingList();
        Ui.BossRankings.ClearBossAnnihilationPartyDic();
        Ui.BossRankings.ClearBossAnnihilationPartyRankingList();
    }

    public void ReceiveBossAnnihilationEnter(BossAnnihilationEnterResponseBody body)
    {
        ClearDamages();
        if (body.monsters.FirstOrDefault(monster => monster is not PDBossAnnihilationSummonMonsterInstance) is { } boss)
            (BossHp, BossMaxHp) = (boss.hp, boss.maxHP);
        Arrive(body.myAccountHero, body.accountHeroes, body.monsters);
        foreach (var hero in body.accountHeroes.Prepend(body.myAccountHero)) Ui.BossRankings.AddBossAnnihilationUserDic(hero.accountHeroId);
        foreach (var striker in body.monsterDamages)
        {
            AttackerDic[striker.accountHeroId] = striker.name;
            Ui.BossRankings.UpdateBossAnnihilationUserDic(striker.accountHeroId, striker.damage, striker.updateTime);
        }
        foreach (var party in body.monsterPartyDamages) Ui.BossRankings.UpdateBossAnnihilationPartyDic(party.partyInstanceId, party.partyDamage, party.updateTime);
        Ui.BossRankings.UpdateBossAnnihilationRanking((int)BossHp);
    }

    public override void ReceiveEnterUser(PDAccountHero hero)
    {
        base.ReceiveEnterUser(hero);
        Ui.BossRankings.AddBossAnnihilationUserDic(hero.accountHeroId);
    }

    // --- The fight ---

    public void ReceiveBossAnnihilationStartEvent(SEBBossAnnihilationStartEventBody body)
    {
        ClearDamages();
        AddMonsters([body.monster]);
        (BossHp, BossMaxHp) = (body.monster.hp, body.monster.maxHP);
        Ui.DungeonStart();
    }

    public void ReceiveBossAnnihilationSummonedEvent(SEBBossAnnihilationSummonedEventBody body) => AddMonsters(body.monsters);

    public void ReceiveBossAnnihilationDamageChangeEvent(SEBBossAnnihilationDamageChangeEventBody body)
    {
        Ui.BossRankings.UpdateBossAnnihilationUserDic(body.accountHeroId, body.damage, body.updateTime);
        Ui.BossRankings.UpdateBossAnnihilationRanking(body.currentBossMonsterHp);
    }

    public void ReceiveBossAnnihilationPartyDamageChangeEvent(SEBBossAnnihilationPartyDamageChangeEventBody body) =>
        Ui.BossRankings.UpdateBossAnnihilationPartyDic(body.partyInstanceId, body.damage, body.updateTime);

    // --- Its end ---

    public void ReceiveBossAnnihilationClearEvent(SEBBossAnnihilationClearEventBody body)
    {
        TakePay(body.rewardFamePoint, body.rewardOwnGold);
        HeroGear[] gears = body.rewardGear == null ? [] : [GameUIController.MakeHeroGear(body.rewardGear)];
        Clear(body, null, body.changedInventorySlots, new() { Gears = gears, OffersGear = true, OffersItems = true }, hasPrize: body.rewards.Length > 0);
    }

    public void ReceiveBossAnnihilationFailEvent(SEBBossAnnihilationFailEventBody body)
    {
        TakePay(body.rewardFamePoint, body.rewardOwnGold);
        Fail(body, null);
    }

    void TakePay(int fame, int gold)
    {
        Config.BossAnnihilation.PlayCount++;
        Hero.FamePoint += fame;
        Hero.OwnGold += gold;
        Ui.MenuMarks.UpdateTrainingNotice();
    }

    public void SendBossAnnihilationExit() => GiveUp(new BossAnnihilationExitCommandBody());

    public override void ReceiveExitDungeonEvent(int continentId)
    {
        ClearDamages();
        base.ReceiveExitDungeonEvent(continentId);
    }
}

/// <summary>What the HUD shows of the great boss: his health, the three who have hurt him most, and the ranks of the hero and of his party.</summary>
public sealed partial class BossAnnihilationUIControl : ModePanel
{
    const int Leaders = 3, RanksKnown = 50;

    InfoLine[] leaders;
    InfoLine ownRank, partyRank, partyGap;

    static BossAnnihilation Record => Config.BossAnnihilation;
    static BossAnnihilationController Fight => BossAnnihilationController.Inst;

    protected override int RewardDuration => Record.RewardDuration;

    bool IsFighting => Panel.Info.Active && Fight.BossMaxHp > 0;

    protected override void Exit() => Fight.SendBossAnnihilationExit();
    protected override void OnClickOut() => Exit();

    public override void AdaptDisplay()
    {
        leaders = [.. Enumerable.Range(0, Leaders).Select(_ => Panel.CreateTextInfo())];
        (ownRank, partyRank, partyGap) = (AddLine("A10_TXT_188"), Panel.CreateTextInfo(), Panel.CreateTextInfo());
        foreach (var line in (InfoLine[])[.. leaders, partyRank, partyGap]) line.Object.Active = false;

        // Who comes to a fight that is under way meets the boss there, also if he is on his quest. He hears of no start.
        int untilStart = Record.RemainingTimeToNext - Record.LimitTime;
        if (Fight.BossMaxHp > 0 || untilStart <= 0 && !Record.IsExercise)
        {
            AdaptToCombatTime(TimeLeft(Math.Min(Record.RemainingTimeToNext, Record.LimitTime)), warns: false);
            return;
        }
        Panel.Info.Active = Panel.BuffButton.Object.Active = false;
        Panel.ShowWaiting(true);
        Run(Panel.ITimeLimit(In(Record.IsExercise ? 0 : untilStart), 0, announcesEnd: false));
    }

    /// <summary>An exercise has no opening whose end the clock could show.</summary>
    public override void DungeonStart() => AdaptToCombatTime(Record.IsExercise ? Record.LimitTime : Record.RemainingTimeToNext, warns: true);

    void AdaptToCombatTime(double seconds, bool warns)
    {
        Panel.ShowWaiting(false);
        Panel.Info.Active = Panel.BuffButton.Object.Active = true;
        ShowHealth(100);
        Panel.UpdateBossAnnihilationRankingEvent.Raise((int)Fight.BossHp);
        StopRoutines();
        Run(Panel.ITimeLimit(In(seconds), 0, warns));
    }

    // --- How it stands ---

    static double Percent(double amount) => amount * 100 / Fight.BossMaxHp;

    void ShowHealth(double percent) => Panel.Title.Content = $"{Say("A28_TXT_059")} {Say("A28_TXT_060", percent)}";

    public override void UpdateBossAnnihilationTrainingHP(float bossHp)
    {
        Fight.BossHp = bossHp;
        if (bossHp > 0 && IsFighting) ShowHealth(Math.Floor(Percent(bossHp)));
    }

    public override void UpdateBossAnnihiliationTrainingRanking(List<HeroDamageRanking> ranking)
    {
        if (!IsFighting) return;
        foreach (var (i, line) in leaders.Index())
        {
            line.Object.Active = i < ranking.Count;
            if (i < ranking.Count)
                (line.Label, line.Value) = (Say("A28_TXT_106", i + 1, ranking[i].HeroName), Say("A28_TXT_060", Math.Ceiling(Percent(ranking[i].Damage))));
        }
        int rank = ranking.FindIndex(entry => entry.AccountHeroId == Hero.CharacterAccountId) + 1;
        ownRank.Label = rank is > 0 and <= RanksKnown ? Say("A10_TXT_187", rank) : Say("A10_TXT_188");
    }

    /// <summary>The gap is to the party above, or from the first to the second.</summary>
    public override void UpdateBossAnnihiliationTrainingPartyRanking(List<PartyDamageRanking> ranking)
    {
        if (ranking == null || Hero.MyParty == null) partyRank.Object.Active = partyGap.Object.Active = false;
        else if (IsFighting && ranking.FindIndex(entry => entry.PartyInstanceId == Hero.MyParty.InstanceId) is >= 0 and var place)
        {
            int rival = place == 0 ? 1 : place - 1;
            string gap = rival < ranking.Count ? $"{(int)Percent(Math.Abs(ranking[rival].Damage - ranking[place].Damage))}" : "-";
            (partyRank.Label, partyGap.Label) = (Say("A10_TXT_200", place + 1), Say("A10_TXT_201", rival + 1, gap));
            partyRank.Object.Active = partyGap.Object.Active = true;
        }
    }

    // --- Results ---

    public override void DisplayDungeonClear(Body eventBody)
    {
        const int shownFor = 30;
        if (eventBody is not SEBBossAnnihilationClearEventBody body) return;
        Finish(isWon: true);
        var board = Panel.CreateResult("DisplayBossWin").Find("PopupBackground");
        var amounts = board.Find("RewardList");
        DungeonUI.CreateRewardText(DungeonUI.RewardType.SCORE, body.rank, amounts);
        DungeonUI.CreateRewardText(DungeonUI.RewardType.FAME, body.rewardFamePoint, amounts);
        DungeonUI.CreateRewardText(DungeonUI.RewardType.OWNGOLD, body.rewardOwnGold, amounts);
        foreach (var reward in body.rewards)
        {
            if (reward is PDGearReward gear) Panel.CreateItemReward($"{gear.gearId}");
            if (reward is PDItemReward item) Panel.CreateItemReward(item.itemId, item.count);
        }
        board.Need<Button>("Button").Does(Panel.DestroyResultPopup);
        Run(Panel.ITimeLimit(In(RewardDuration), -3, announcesEnd: false));
        Run(Panel.ITimeBossExitCount(In(shownFor)));
        Record.isFinished = true;
        ShowHealth(0);
    }

    public override void DisplayDungeonFail(Body eventBody)
    {
        if (eventBody is SEBBossAnnihilationFailEventBody body)
            ShowLoss("A28_TXT_040", new(DungeonUI.RewardType.FAME, body.rewardFamePoint), new(DungeonUI.RewardType.OWNGOLD, body.rewardOwnGold));
    }
}

// --- Messages ---

sealed class BossAnnihilationEnterHandler(BossAnnihilationController fight)
    : EnterModeHandler<BossAnnihilationEnterResponseBody>(fight, fight.ReceiveBossAnnihilationEnter);

sealed class BossAnnihilationExitHandler(BossAnnihilationController fight)
    : ReplyHandler<BossAnnihilationExitResponseBody>(body => fight.ReturnWith(body.hp, body.continentId));

sealed class BossAnnihilationStartEventHandler(BossAnnihilationController fight)
    : ServerEventHandler<SEBBossAnnihilationStartEventBody>(fight.ReceiveBossAnnihilationStartEvent);

sealed class BossAnnihilationSummonedEventHandler(BossAnnihilationController fight)
    : ServerEventHandler<SEBBossAnnihilationSummonedEventBody>(fight.ReceiveBossAnnihilationSummonedEvent, log: ClassName);

sealed class BossAnnihilationDamageChangeEventHandler(BossAnnihilationController fight)
    : ServerEventHandler<SEBBossAnnihilationDamageChangeEventBody>(fight.ReceiveBossAnnihilationDamageChangeEvent);

sealed class BossAnnihilationPartyDamageChangeEventHandler(BossAnnihilationController fight)
    : ServerEventHandler<SEBBossAnnihilationPartyDamageChangeEventBody>(fight.ReceiveBossAnnihilationPartyDamageChangeEvent);

sealed class BossAnnihilationClearEventHandler(BossAnnihilationController fight)
    : ServerEventHandler<SEBBossAnnihilationClearEventBody>(fight.ReceiveBossAnnihilationClearEvent, log: ClassName);

sealed class BossAnnihilationFailEventHandler(BossAnnihilationController fight)
    : ServerEventHandler<SEBBossAnnihilationFailEventBody>(fight.ReceiveBossAnnihilationFailEvent, log: ClassName);

sealed class BossAnnihilationExitEventHandler(BossAnnihilationController fight)
    : ServerEventHandler<SEBBossAnnihilationExitEventBody>(body => fight.ReceiveExitDungeonEvent(body.continentId), log: ClassName);
