namespace Zererizoz.Client;

public sealed partial class FallenCityView() : PartyDungeon("BGM_A_TheFallenCity")
{
    protected override InGameController NewController() => new FallenCityController(this);
}

/// <summary>What has happened to the fallen city's bosses. The second hidden boss has the bit above the first one's.</summary>
[Flags]
enum CityNews { BossKilled = 1, HiddenAppeared = 2, HiddenKilled = 8 }

/// <summary>The fallen city: a final boss, and two hidden ones whom the fall of their guards calls up.</summary>
public sealed class FallenCityController : PartyDungeonController
{
    static readonly string[] Barriers = ["tr_FX_heneycomb_01_wide", "Noway_00", "Noway_01", "Noway_02", "Noway_03", "Noway_05"];

    public FallenCityController(FallenCityView view) : base(view, PlayerLocation.FallenCity, City, 1, Hero.Tradition) => AddHandlers(this);

    /// <summary>Null in every other scene.</summary>
    public static new FallenCityController Inst => InGameController.Inst as FallenCityController;

    static FallenCity City => Config.FallenCity;

    protected override CommandBody StartCommand => new FallenCityStartCommandBody();

    public void ReceiveStart(FallenCityStartResponseBody body)
    {
        City.MonsterList = body.monsters;
        ReceiveStart();
    }

    public void ReceiveFallenCityPlayStart()
    {
        AddMonsters(City.MonsterList);
        foreach (string name in Barriers)
            if (SceneObject.Named(name, _view.Object.Scene) is var barrier && barrier != null) barrier.Active = false;
        Ui.DungeonStart();
    }

    public override void ReceiveMonsterAddEvent(PDMonsterInstance monster)
    {
        AnnounceHiddenBoss(monster.monsterId);
        base.ReceiveMonsterAddEvent(monster);
    }

    void AnnounceHiddenBoss(int monsterId)
    {
        foreach (var (index, boss) in City.FallenCityHiddenBossMonsterList.Index())
        {
            if (boss.MonsterId != monsterId) continue;
            Ui.Tell("A28_TXT_127", Config.MonsterList.Find(monsterId)?.Name);
            Ui.UpdateDungeonState((int)CityNews.HiddenAppeared << Math.Min(index, 1));
        }
    }

    public override void RemoveMonsterManger(int killerId, long instanceId)
    {
        if (FindMonster(instanceId) is var monster && monster != null) CountKill(monster.Record, killerId);
        base.RemoveMonsterManger(killerId, instanceId);
    }

    void CountKill(Mob slain, int killerId)
    {
        var hidden = City.FallenCityHiddenBossMonsterList;
        if (hidden.FindIndex(boss => boss.RequiredMonsterId == slain.MonsterId) is >= 0 and var guarded) Ui.UpdateKilledMonster(guarded);
        else if (hidden.FindIndex(boss => boss.MonsterId == slain.MonsterId) is >= 0 and var index)
        {
            Ui.Tell("A28_TXT_129", Party.Member(killerId)?.name ?? FindHeroData(killerId)?.Name, slain.Name);
            Ui.UpdateDungeonState((int)CityNews.HiddenKilled << index);
        }
        else if (slain.MonsterId == City.BossMonsterId) Ui.UpdateDungeonState((int)CityNews.BossKilled);
    }

    public void ReceiveFallenCityClearEvent(SEBFallenCityClearEventBody body)
    {
        if (Ui.DayChange.Hear(body.date)) City.PlayCount++;
        WinAtOnce(body, body.accountHero);
    }

    public void SendFallenCityAbandon() => GiveUp(new FallenCityAbandonCommandBody());
    public void SendFallenCityExit() => AskToLeave(new FallenCityExitCommandBody());
}

/// <summary>What the HUD shows in the fallen city: a line for each of its bosses.</summary>
public sealed partial class FallenCityUIControl : PartyDungeonPanel
{
    InfoLine bossLine;
    InfoLine[] hiddenBossLines;
    int[] killCounts;
    int heardNews;

    static FallenCity City => Config.FallenCity;

    protected override int RewardDuration => City.RewardDuration;

    protected override void Exit() => FallenCityController.Inst.SendFallenCityExit();
    public override void AbandonDungeon() => FallenCityController.Inst.SendFallenCityAbandon();

    public override void AdaptDisplay()
    {
        bossLine = AddNote();
        hiddenBossLines = [.. City.FallenCityHiddenBossMonsterList.Select(_ => AddNote())];
        killCounts = new int[hiddenBossLines.Length];
        UpdateDungeonState(0);
        AwaitStart(City.StartDelayTime, City.LimitTime);
    }

    public override void DungeonStart()
    {
        base.DungeonStart();
        if (FallenCityController.Inst.Return != null) CallLater(CountTheFallen, 1); // by then he has heard of all who are there
    }

    /// <summary>Who comes back has seen nobody fall meanwhile, but sees who is left.</summary>
    void CountTheFallen()
    {
        int[] left = [.. FallenCityController.Inst.MonsterDataManager.Values.Select(monster => monster.MonsterId)];
        if (!left.Contains(City.BossMonsterId)) return;
        foreach (var (i, boss) in City.FallenCityHiddenBossMonsterList.Index())
        {
            killCounts[i] = Math.Max(0, boss.RequiredMonsterCount - left.Count(id => id == boss.RequiredMonsterId));
            if (killCounts[i] < boss.RequiredMonsterCount) continue;
            heardNews |= (int)(left.Contains(boss.MonsterId) ? CityNews.HiddenAppeared : CityNews.HiddenKilled) << i;
        }
        UpdateDungeonState(0);
    }

    public override void UpdateKilledMonster(int monsterType)
    {
        killCounts[monsterType]++;
        UpdateDungeonState(0);
    }

    /// <param name="state">bits of <see cref="CityNews"/>.</param>
    public override void UpdateDungeonState(int state)
    {
        heardNews |= state;
        bossLine.Label = Say(Has(CityNews.BossKilled) ? "A28_TXT_122" : "A28_TXT_121", NameOf(City.BossMonsterId));
        foreach (var (i, boss) in City.FallenCityHiddenBossMonsterList.Index()) hiddenBossLines[i].Label = Describe(boss, i);
    }

    bool Has(CityNews news, int index = 0) => (heardNews & (int)news << index) != 0;

    string Describe(FallenCityHiddenBossMonster boss, int index)
    {
        int kills = killCounts[index];
        if (Has(CityNews.HiddenKilled, index)) return Say("A28_TXT_144", NameOf(boss.MonsterId));
        if (kills < boss.RequiredMonsterCount) return Say("A28_TXT_123", NameOf(boss.RequiredMonsterId), kills, boss.RequiredMonsterCount);
        return Say("A28_TXT_124", NameOf(boss.MonsterId), Say(Has(CityNews.HiddenAppeared, index) ? "A28_TXT_125" : "A28_TXT_126"));
    }

    public override void DisplayDungeonClear(Body eventBody)
    {
        if (eventBody is not SEBFallenCityClearEventBody body) return;
        var prizes = Array.ConvertAll(body.pickEntries, card => Prize.Of(card.id, card.type, card.rewardGear, card.itemId, card.count));
        ShowClear(new(DungeonType.FallenCity, City.RewardPickUnOwnDia, prizes) { PlayTime = body.playTime, Exp = body.rewardExp, Gold = body.rewardOwnGold });
    }

    public override void DisplayDungeonFail(Body eventBody)
    {
        ShowLoss("A28_TXT_079");
        Exit();
        ModeResults.TellLoss(Config.FallenCity.Name, (eventBody as SEBFallenCityFailEventBody)?.accountHero);
    }
}

// --- Messages ---

sealed class FallenCityStartHandler(FallenCityController city)
    : ReplyHandler<FallenCityStartResponseBody>(body => city.ReceiveStart(body), refused: city.ReceiveRefusal);

sealed class FallenCityAbandonHandler(FallenCityController city)
    : ReplyHandler<FallenCityAbandonResponseBody>(body => city.ReceiveAbandon(body.myAccountHero, body.continentId));

sealed class FallenCityPlayStartEventHandler(FallenCityController city)
    : ServerEventHandler<SEBFallenCityPlayStartEventBody>(_ => city.ReceiveFallenCityPlayStart());

sealed class FallenCityClearEventHandler(FallenCityController city) : ServerEventHandler<SEBFallenCityClearEventBody>(city.ReceiveFallenCityClearEvent);

sealed class FallenCityFailEventHandler(FallenCityController city)
    : ServerEventHandler<SEBFallenCityFailEventBody>(body => city.ReceiveFail(body, body.accountHero));

sealed class FallenCityExitEventHandler(FallenCityController city)
    : ServerEventHandler<SEBFallenCityExitEventBody>(body => city.ReceiveExitDungeonEvent(body.continentId));
