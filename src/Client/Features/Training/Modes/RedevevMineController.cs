using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The view of the mine: a tap on a crater sends the hero to work, and a gauge shows how far he is.</summary>
public sealed partial class RedevevMineView() : ModeView("BGM_A_RedevevMine")
{
    protected override InGameController NewController() => new RedevevMineController(this);

    protected override void Frame()
    {
        if (App.Input.Touches is not [{ Step: TouchStep.Began } touch, ..] || !PanelTouch.IsReachedAt(touch.Point) || Camera.Main == null) return;
        var (origin, direction) = Camera.Main.ToRay(touch.Point);
        if (!Physics.Ray(origin, direction, out var hit, float.MaxValue, 1 << Layers.MapObject, triggers: true)
            || hit.Object.Get<Crater>() is not { HasMineral: true } crater) return;
        if (Config.GameConfig.RedevevMineMiningCount < 1) Ui.DisplayToastMessage(Say("A10_TXT_146"));
        else Controller.FindPlayer().CollectSmoke(crater.Object, crater.ArrangeId, crater.InstanceId);
    }

    public void StartMiningProgress(float duration)
    {
        Stop<float>(MiningProgress);
        Run(MiningProgress, duration);
    }

    IEnumerator<Wait> MiningProgress(float duration)
    {
        for (float time = 0; time < duration; time += Clock.FrameLength)
        {
            DisplayMiningProgress(time / duration);
            yield return Wait.Frame;
        }
        Ui.ClearRedevevMineMiningProgress();
    }

    public void DisplayMiningProgress(float progress) => Ui.DisplayRedevevMineMiningProgress(progress);

    public void ClearMiningProgress()
    {
        Stop<float>(MiningProgress);
        Ui.ClearRedevevMineMiningProgress();
    }

    // --- Called by name only ---

    public void UpdateMiningCount() => Ui.UpdateRedevevMineMiningCount();
}

/// <summary>A place in the mine at which a mineral grows.</summary>
public sealed partial class Crater : Behaviour
{
    [Child("Mineral")] SceneObject mineral;

    public int ArrangeId { get; set; }

    /// <summary>What grows here.</summary>
    public RedevevMineMineral Kind { get; set; }

    /// <summary>Of the mineral that grew last.</summary>
    public long InstanceId { get; private set; }
    public bool HasMineral => mineral.Active;

    public void Grow(long instanceId) => (InstanceId, mineral.Active, Name) = (instanceId, true, $"Crater_{ArrangeId:D4}_{instanceId}");
    public void Empty() => mineral.Active = false;
}

/// <summary>The mine: its craters, and the work of the own hero and of others.</summary>
public sealed class RedevevMineController : ModeController
{
    /// <summary>By their arrangements.</summary>
    public readonly Dictionary<int, Crater> CraterObject = [];

    /// <summary>The minerals at which other heroes work.</summary>
    readonly Dictionary<int, long> othersAtWork = [];

    public RedevevMineController(RedevevMineView view) : base(view, PlayerLocation.RedevevMine, 1, 1)
    {
        AddHandlers(this);
        AskToEnter(new RedevevMineEnterCommandBody(), isReliable: false, isEncrypted: true);
    }

    /// <summary>Null in every other scene.</summary>
    public static new RedevevMineController Inst => InGameController.Inst as RedevevMineController;

    public override bool HasTools => true;

    RedevevMineView Mine => (RedevevMineView)_view;

    /// <returns>null if no crater holds that mineral.</returns>
    Crater CraterOf(long mineral) => CraterObject.Values.FirstOrDefault(crater => crater.HasMineral && crater.InstanceId == mineral);

    // --- In and out ---

    public void ReceiveRedevevMineEnter(RedevevMineEnterResponseBody response)
    {
        ReceiveEnterPlayer(response.myAccountHero, response.accountHeroes, null, null);
        foreach (var place in Config.RedevevMine.RedevevMineMineralArrangeList.Where(place => place.MineId == response.mineId)) CreateCrater(place);
        Grow(response.mineralInsts);
        foreach (var hero in response.accountHeroes.Where(hero => hero.redevevMineMiningMineralInstId > 0))
            ShowAtWork(hero.accountHeroId, hero.redevevMineMiningMineralInstId);
    }

    void CreateCrater(RedevevMineMineralArrange place)
    {
        var crater = App.Current.Resources.Load<SceneObject>($"MapObject/Crater_{place.MineralId:D4}")
            .Copy(new(place.XPosition, place.YPosition, place.ZPosition), Angles3D.ToRotation(place.XRotation, place.YRotation, place.ZRotation)).Get<Crater>();
        (crater.ArrangeId, crater.Kind, crater.Name) =
            (place.ArrangeId, Config.RedevevMine.Mineral(place.MineralId), $"Crater_{place.ArrangeId:D4}");
        crater.Empty();
        CraterObject[place.ArrangeId] = crater;
    }

    public void ReceiveRedevevMineMineralAddEvent(SEBRedevevMineMineralAddEventBody body) => Grow(body.mineralInsts);

    void Grow(PDRedevevMineMineralInstance[] minerals)
    {
        foreach (var mineral in minerals)
            if (CraterObject.TryGetValue(mineral.arrangeId, out var crater)) crater.Grow(mineral.instanceId);
    }

    public void SendRedevevMineExit() => GiveUp(new RedevevMineExitCommandBody(), isReliable: false, isEncrypted: true);

    public void HandleRedevevMineExit(int continentId, int hp)
    {
        Ui.AssignmentLine.UpdateAssignSet(false);
        ReturnWith(hp, continentId);
    }

    // --- The own hero's work. No reply names its mineral, and by then he may have gone on to another: so each is kept for its reply. ---

    /// <param name="arrangeId">isn't needed: the mineral stands in one crater only.</param>
    public void SendRedevevMineMiningStart(int arrangeId, long instanceId) => Send(new RedevevMineMiningStartCommandBody { mineralInstanceId = instanceId });

    public void SendRedevevMineMiningComplete(long instanceId) => Send(new RedevevMineMiningCompleteCommandBody { mineralInstanceId = instanceId });

    void Send(CommandBody body) => SendGenericCommand(body, isReliable: false, isEncrypted: true);

    public void ReceiveRedevevMineMiningStart()
    {
        long mineral = GameUIController.Request<RedevevMineMiningStartCommandBody>().mineralInstanceId;
        var (control, crater) = (FindPlayer().Control, CraterOf(mineral));
        if (crater == null || !control.AwaitsStartAt(mineral)) return;
        control.StartSmokeCollect();
        Mine.StartMiningProgress(crater.Kind.MiningDuration + 1);
    }

    public void ReceiveRedevevMineMiningComplete(RedevevMineMiningCompleteResponseBody body)
    {
        long mineral = GameUIController.Request<RedevevMineMiningCompleteCommandBody>().mineralInstanceId;
        Hero.MagicPowder += body.minedMagicPowder;
        Hero.OwnGold += body.minedOwnGold;
        Hero.OwnDia += body.minedOwnDia;
        if (FindPlayer().Control is var control && control.IsBusyWith(mineral))
        {
            control.CompleteSmokeCollect();
            Mine.ClearMiningProgress();
        }
        ShowYield("#FFD52C", "A26_NAME_002", body.minedOwnGold);
        ShowYield("#10D5FF", "A26_NAME_005", body.minedOwnDia);
        ShowYield("#FC29FF", "A26_NAME_007", body.minedMagicPowder);
        foreach (var (heroId, _) in othersAtWork.Where(work => work.Value == mineral).ToArray()) Interrupt(heroId);
        if (CraterOf(mineral) is var crater && crater != null) crater.Empty();

        if (Ui.DayChange.Hear(body.date)) Config.GameConfig.RedevevMineMiningCount--;
        Ui.UpdateRedevevMineMiningCount();

        (Hero.Hp, Hero.HpBar, Hero.Experience) = (body.hp, body.hp, body.exp);
        Ui.NoticeAcquirableAchieve();
        Ui.DisplayToastMessage(Say("A02_TXT_021", body.minedExp), ToastType.Exp, GameUI.ToastPosition.Center);
        Ui.HeroCorner.SetExperience();
        if (Hero.Level != body.level)
            CharacterLevelUp(body.level, body.statPoint, body.statStamina, body.statStrength, body.statAgility, body.statIntelligence);
    }

    void ShowYield(string color, string nameKey, int amount)
    {
        if (amount > 0) Ui.DisplayToastMessage($"<color={color}> {Say("A10_TXT_144", Say(nameKey), amount)} </color>", ToastType.Gain);
    }

    // --- Others' work ---

    public void ReceiveRedevevMineMiningStartEvent(SEBRedevevMineMiningStartEventBody body) => ShowAtWork(body.accountHeroId, body.mineralInstanceId);

    void ShowAtWork(int heroId, long mineral)
    {
        if (heroId == PlayerId) return; // he goes by the replies
        othersAtWork[heroId] = mineral;
        _view.Run(WhenShown(heroId, hero =>
        {
            var crater = CraterOf(mineral);
            if (crater == null || othersAtWork.GetValueOrDefault(heroId) != mineral) return;
            var way = crater.Object.Position - hero.Position;
            hero.Object.Angles = new(0, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0);
            hero.UserStartCollectSmoke();
        }));
    }

    public void ReceiveRedevevMineMiningCompleteEvent(SEBRedevevMineMiningCompleteEventBody body)
    {
        if (!othersAtWork.Remove(body.accountHeroId, out long mineral)) return;
        if (GameUI.HasHero(out var control) && control.IsBusyWith(mineral))
        {
            control.LeaveMineral();
            Ui.Tell("A28_TXT_141");
        }
        if (CraterOf(mineral) is var crater && crater != null) crater.Empty();
        if (FindHero(body.accountHeroId) is var hero && hero != null) hero.UserCompleteCollectSmoke();
    }

    /// <summary>Who goes away, strikes or is struck has stopped working.</summary>
    void Interrupt(int heroId)
    {
        othersAtWork.Remove(heroId);
        if (FindHero(heroId) is var hero && hero != null && hero.IsCollecting) hero.UserStopCollectSmoke();
    }

    /// <summary>Heroes also report where they stand when they begin to work.</summary>
    public override void ReceiveMoveHeroEvent(int characterAccountId, Vector3 position, float rotationY)
    {
        const float step = 0.1f;
        bool hasMoved = FindHeroData(characterAccountId) is not { } record || record.Position.SquaredAcross(position) > step * step;
        base.ReceiveMoveHeroEvent(characterAccountId, position, rotationY);
        if (hasMoved) Interrupt(characterAccountId);
    }

    public override void ReceiveHeroBeginAttackEvent(int characterAccountId, int attackNo, float rotationY)
    {
        Interrupt(characterAccountId);
        base.ReceiveHeroBeginAttackEvent(characterAccountId, attackNo, rotationY);
    }

    public override void ReceiveHeroBeginCastEvent(SEBHeroBeginCastEventBody body)
    {
        Interrupt(body.accountHeroId);
        base.ReceiveHeroBeginCastEvent(body);
    }

    public override void ReceiveHeroHitEvent(SEBHeroHitEventBody body)
    {
        Interrupt(body.accountHeroId);
        base.ReceiveHeroHitEvent(body);
    }

    protected override bool IsLawless => Config.RedevevMine.PkEnabled;

    // --- Hands are for the tool ---

    protected override bool AreHandsForWeapons => false;

    public override void CreatePlayerObject(PDAccountHero myAccountHero)
    {
        base.CreatePlayerObject(myAccountHero);
        Disarm(FindPlayer());
    }

    public override bool CreateUserObject(PDAccountHero hero)
    {
        if (!base.CreateUserObject(hero)) return false;
        _view.Run(WhenShown(hero.accountHeroId, Disarm));
        return true;
    }

    static void Disarm(CPlayerObject hero) => HeroActState.ShowWeapons(hero.Dresser, false);

    /// <summary>Waits for a hero whose model is on its way.</summary>
    IEnumerator<Wait> WhenShown(int heroId, Action<CPlayerObject> act)
    {
        while (FindHero(heroId) == null && FindHeroData(heroId) != null) yield return Wait.Frame;
        if (FindHero(heroId) is var hero && hero != null) act(hero);
    }
}

/// <summary>What the HUD shows in the mine: how often the hero may still dig, and the gauge of his work.</summary>
public sealed partial class RedevevMineUIControl : ModePanel
{
    InfoLine miningLine;
    Image gauge;

    protected override void Exit() => RedevevMineController.Inst.SendRedevevMineExit();
    protected override void OnClickOut() => Exit();

    public override void AdaptDisplay()
    {
        (Panel.BuffButton.Object.Active, Panel.Title.Content) = (false, Say("A28_TXT_108"));
        Panel.HideClock();
        miningLine = AddLine("A10_TXT_141");
        gauge = DungeonUI.CreateObject(Object, "PopupGauge").Find<Image>("Image");
        ClearRedevevMineMiningProgress();
        UpdateRedevevMineMiningCount();
        Ui.DayChange.Begun.On(this, UpdateRedevevMineMiningCount);
    }

    public override void UpdateRedevevMineMiningCount() => miningLine.Value = $"{Config.GameConfig.RedevevMineMiningCount}";
    public override void DisplayRedevevMineMiningProgress(float progress) => (gauge.Object.Parent.Active, gauge.FillAmount) = (true, progress);
    public override void ClearRedevevMineMiningProgress() => gauge.Object.Parent.Active = false;
}

// --- Messages ---

sealed class RedevevMineEnterHandler(RedevevMineController mine) : EnterModeHandler<RedevevMineEnterResponseBody>(mine, mine.ReceiveRedevevMineEnter);

sealed class RedevevMineExitHandler(RedevevMineController mine)
    : ReplyHandler<RedevevMineExitResponseBody>(body => mine.HandleRedevevMineExit(body.continentId, body.hp));

sealed class RedevevMineMiningStartHandler(RedevevMineController mine) : ReplyHandler<RedevevMineMiningStartResponseBody>(mine.ReceiveRedevevMineMiningStart);

sealed class RedevevMineMiningCompleteHandler(RedevevMineController mine)
    : ReplyHandler<RedevevMineMiningCompleteResponseBody>(mine.ReceiveRedevevMineMiningComplete);

sealed class RedevevMineMiningStartEventHandler(RedevevMineController mine)
    : ServerEventHandler<SEBRedevevMineMiningStartEventBody>(mine.ReceiveRedevevMineMiningStartEvent);

sealed class RedevevMineMiningCompleteEventHandler(RedevevMineController mine)
    : ServerEventHandler<SEBRedevevMineMiningCompleteEventBody>(mine.ReceiveRedevevMineMiningCompleteEvent);

sealed class RedevevMineMineralAddEventHandler(RedevevMineController mine)
    : ServerEventHandler<SEBRedevevMineMineralAddEventBody>(mine.ReceiveRedevevMineMineralAddEvent);
