using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The view of a duel. The challenge's reply has brought all that it needs, so it asks for no entry.</summary>
public sealed partial class FieldOfHonorView() : ModeView("BGM_A_BossBattle")
{
    const float UntilTheFight = 4;

    protected override InGameController NewController() => new FieldOfHonorController(this);

    protected override void Start()
    {
        base.Start();
        Run(Duel((FieldOfHonorController)Controller));
    }

    IEnumerator<Wait> Duel(FieldOfHonorController duel)
    {
        yield return Wait.Until(() => App.Scenes.Active == Object.Scene);
        duel.CreateFieldOfHonorHero();
        yield return Wait.Seconds(UntilTheFight);
        duel.GameStart();
    }
}

/// <summary>The hero against the copy of a ranker. This client moves the copy, and the server says who wins.</summary>
public sealed class FieldOfHonorController : BattleController
{
    const float UntilTheResult = 2;

    static readonly Vector3 PlayerStartingPosition = new(1.67f, 3.61f, -18), UserStartingPosition = new(1.67f, 3.61f, 18);

    bool isDecided;

    public FieldOfHonorController(ModeView view) : base(view, PlayerLocation.FieldOfHonor) => AddHandlers(this);

    /// <summary>Null in every other scene.</summary>
    public static new FieldOfHonorController Inst => InGameController.Inst as FieldOfHonorController;

    public CPvpUserObject PvpUser { get; private set; }

    public override AfterFall AfterFall => AfterFall.Nothing;

    /// <summary>The opponent is known only to his object.</summary>
    protected override AccountHero RecordWithBar(int heroId) => FindHero(heroId) is var hero && hero != null ? hero.Record : null;

    public void SendFieldOfHonorExit() => GiveUp(new FieldOfHonorExitCommandBody());
    public void SendFieldOfHonorAbandon() => GiveUp(new FieldOfHonorAbandonCommandBody());

    public void CreateFieldOfHonorHero()
    {
        var own = Config.FieldOfHonor.MyAccountHero;
        (own.hp, own.fp, own.position, own.rotationY) = ((int)Hero.TotalMaxHp, Hero.Fp, PlayerStartingPosition, 0);
        Hero.IsFlying = Hero.IsRiding = own.isFlying = own.isRiding = false;
        CreatePlayerObject(own);
        // The copy's blows find the hero as his own find monsters.
        Mark(FindPlayer().Object, isFriendly: false);
        Progress(0, 0.57f);

        var rival = new AccountHero(Config.FieldOfHonor.TargetAccountHero);
        var template = App.Current.Resources.Load<SceneObject>(OtherHero(rival.HeroId));
        var body = template.Copy(AdjustDestinationPoint(UserStartingPosition, rival.IsFlying), Angles3D.ToRotation(0, rival.RotationY, 0));
        body.Name = $"{rival.AccountHeroId}";
        body.Get<CPlayerObject>().Destroy();
        Mark(body, isFriendly: true); // until the fight begins
        Progress(40, 0.71f);

        HeroManager[rival.AccountHeroId] = PvpUser = body.Add<CPvpUserObject>();
        PvpUser.Id = rival.AccountHeroId;
        PvpUser.InitUser(rival);
        Scale(PvpUser, rival.HeroId);
        Dress(body.Get<SwitchEquipment>(), rival.HeroId, rival.MountTier, rival.CostumeId, rival.CostumeVisible, rival.EquippedGears);
        FinishUser(PvpUser);
        GoOnFighting();
        Progress(100, 0.92f);
        Ui.EndSceneChange();
    }

    void Progress(int step, float bar)
    {
        Ui.SendLog(SceneName, step);
        Ui.SetLoadingProgressValue(bar);
    }

    /// <summary>Who has given up during the countdown is left in peace.</summary>
    public void GameStart()
    {
        if (isDecided) return;
        PvpUser.Init(new(Config.FieldOfHonor.TargetAccountHero));
        Ui.DungeonStart();
    }

    // --- The end ---

    public void ReceiveFieldOfHonorVictoryEvent(SEBFieldOfHonorVictoryEventBody body)
    {
        Hero.BestFieldOfHonorSuccessiveVictories = body.bestSuccessiveVictories;
        Decide(body);
        Ui.DisplayDungeonClear(body, true, UntilTheResult);
    }

    public void ReceiveFieldOfHonorDefeatEvent(SEBFieldOfHonorDefeatEventBody body)
    {
        Decide(body);
        Ui.DisplayDungeonFail(body, true, UntilTheResult);
    }

    public void ResponseFieldOfHonorAbandon(FieldOfHonorAbandonResponseBody body)
    {
        Decide(body);
        Ui.DisplayDungeonFail(body, false, 0);
    }

    void Decide(Body result)
    {
        isDecided = true;
        if (PvpUser != null) PvpUser.BattleEnd();
        StopAutoPlay();
        Take(result);
        Ui.MenuMarks.UpdateTrainingNotice();
    }

    public void ResponseFieldOfHonorExit(FieldOfHonorExitResponseBody body)
    {
        Ui.ReturnTo(body.continentId);
        Ui.EnterNewScene.On(Ui, ShowLadder);
    }

    /// <summary>The page asks the server, so it opens when the field stands and hears the answer.</summary>
    static void ShowLadder()
    {
        Ui.EnterNewScene.Off(ShowLadder);
        Ui.GoToFieldOfHonor();
    }
}

/// <summary>What the HUD shows of a duel: the countdown, the clock and the result.</summary>
public sealed partial class FieldOfHonorUIControl : ModePanel
{
    protected override void Exit() => FieldOfHonorController.Inst.SendFieldOfHonorExit();
    public override void AbandonDungeon() => FieldOfHonorController.Inst.SendFieldOfHonorAbandon();
    protected override void OnClickOut() => DungeonExit();

    public override void AdaptDisplay()
    {
        Panel.Info.Active = false;
        AwaitStart(Config.FOH.StartDelayTime, Config.FOH.LimitTime);
    }

    public override void DisplayDungeonClear(Body eventBody)
    {
        var pay = BattlePay.Of(eventBody);
        ShowResult(pay, isWon: true, $"{Hero.FieldOfHonorRanking - pay.Ranking:n0}");
    }

    public override void DisplayDungeonFail(Body eventBody) =>
        ShowResult(BattlePay.Of(eventBody), isWon: false, FieldOfHonor.IsRanked ? $"{Hero.FieldOfHonorRanking}" : Say("A28_TXT_111"));

    void ShowResult(BattlePay pay, bool isWon, string ranking)
    {
        Finish(isWon);
        var window = Panel.CreateResult(isWon ? "DisplayArenaVictory" : "DisplayArenaLose");
        ModeResults.ShowAmounts(window, ("TextHonorPoint", pay.RewardFamePoint), ("TextEXP", pay.RewardExp));
        window.Need<Text>("TextRanking/Value").Content = ranking;
        window.Need<Button>("ButtonClose").Does(Exit);
        var end = In(Config.FOH.RewardDuration);
        Run(Panel.ITimeLimit(end, 0, announcesEnd: false));
        Run(Panel.ITimeFieldOfHonorExitCount(end, Exit, isWon));
    }
}

// --- Messages ---

sealed class FieldOfHonorExitHandler(FieldOfHonorController duel) : ReplyHandler<FieldOfHonorExitResponseBody>(duel.ResponseFieldOfHonorExit);
sealed class FieldOfHonorAbandonHandler(FieldOfHonorController duel) : ReplyHandler<FieldOfHonorAbandonResponseBody>(duel.ResponseFieldOfHonorAbandon);

sealed class FieldOfHonorVictoryEventHandler(FieldOfHonorController duel)
    : ServerEventHandler<SEBFieldOfHonorVictoryEventBody>(duel.ReceiveFieldOfHonorVictoryEvent);

sealed class FieldOfHonorDefeatEventHandler(FieldOfHonorController duel)
    : ServerEventHandler<SEBFieldOfHonorDefeatEventBody>(duel.ReceiveFieldOfHonorDefeatEvent);
