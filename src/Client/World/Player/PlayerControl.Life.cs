namespace Zererizoz.Client;

// A hero's control from its first frame on, its death, and the end of everything automatic.
public partial class PlayerControl
{
    /// <summary>Whoever has made the hero may stop him or send him on at once.</summary>
    protected override void Wake()
    {
        view = Any<InGame>();
        (agent, animator, figure) = (Get<NavigationAgent>(), Get<Animator>(), Get<CPlayerObject>());
        autoToggle = Ui.MainCanvas.Find<Toggle>("PanelMenuRight/ToggleAuto");
    }

    protected override void Start()
    {
        (Hero.Teleport, HasBattleErrand) = (false, false);
        (agent.Enabled, agent.Enabled) = (false, true);
        ultimateBuff = Hero.CharacterId is 11 or 12 or 22 ? 6 : 0;
        BindButtons();
        figure.OnMoveStateChanged.On(this, MoveChanged);
        MeetNpc(null);
        Resume();
        if (!Hero.IsArenaMemberCountFull) return;
        Hero.IsArenaMemberCountFull = false;
        Ui.Alert(Config.Dic["A10_TXT_116"], Config.Dic["A28_BTN_005"], null);
    }

    void BindButtons()
    {
        var canvas = Ui.MainCanvas;
        joystick = canvas.Find<CJoyStick>("JoystickImg");
        canvas.Need<Button>("PanelMenuRightBottom1/ButtonAction/Talk2").Clicked.On(this, OnNpcTalk);
        canvas.Need<Button>("PanelMenuRightBottom2/ButtonAction").Clicked.On(this, OnAttackEvent);
        var finger = canvas.Need<PointerTrigger>("PanelMenuRightBottom2/ButtonAction");
        finger.Pressed.On(this, _ => attackHeldSince = Clock.Now);
        finger.Released.On(this, _ => attackHeldSince = null);
        for (int i = 0; i < 4; i++)
        {
            int slot = i;
            canvas.Need<Button>($"PanelMenuRightBottom2/ButtonSkill{slot}").Clicked.On(this, () => OnSkillEvent(slot));
        }
        autoToggle.IsOn = false;
        autoToggle.Changed.On(this, OnToggleAuto);
    }

    /// <summary>Goes on with what he was told in the scene before. A way within a mode ends with the mode.</summary>
    void Resume()
    {
        if (Hero.Errand.To is { IsInField: false }) Hero.Errand = Hero.Errand with { To = null };
        ShowErrand();
        if (Hero.AutoMoveEndFly && !Hero.AutoQuest) Ui.LoadingCtrl.OnEndLoadingScene.On(this, ForceFlyForEnterDungeon);
        if (Hero.PlaceId == 0) return;
        StopAuto(false);
        EnterDungeonEndLoadingScene(Hero.PlaceId);
    }

    protected override void Frame()
    {
        EndPush();
        FollowQuest();
        Ui.UpdatePlayerOnMap(Position, Object.Angles.Y);
        WatchAttacker();
        ForgetLostTarget();
        if (nearbyPerson is { QuestComplete: false }) MeetNpc(null); // he has heard it
        if (!IsFree)
        {
            next = default;
            Pause();
            return;
        }
        FreeHands();
        CastNext();
        StrikeWhileHeld();
        if (WaitsForReader && !Doing.Fights) WaitForReader();
        else if (IsBusyWithHimself) Pause();
        else if (GoesHisWay) AutoMove();
        else if (Doing.Fights) return;
        else if (HasErrand) FollowErrand();
        else if (Hero.FightsAtOnce)
        {
            autoToggle.IsOn = true;
            AutoBattle(true);
        }
        else ManualMove();
    }

    bool IsFree => !Doing.IsDead && Ui.IsMovable && !figure.IsStunned && Object.Tag != "Dead";

    // --- Death ---

    public bool Dead
    {
        get => Doing.IsDead;
        set
        {
            Doing = Doing with { IsDead = value };
            if (value) Die();
        }
    }

    void Die()
    {
        (Hero.Hp, Hero.HpBar) = (0, 0);
        var errand = Hero.Errand;
        errandBeforeDead = errand with { Goal = OnQuestAutomatically ? errand.Goal : autoToggle.IsOn ? Goal.Battle : Goal.Nothing, Travel = Travel.None };
        StopAuto(false);
        animator.Set("dead", true);
        Object.Tag = "Dead";
        figure.SleepCollect();
        Hero.ClearGoodsBuffs();
        Hero.RemoveBuff();
        figure.ResetBuffSkill();
        Ui.UpdateBuffs();
        StoryVoices.Forget();
    }

    public void HeroRevive(int hp)
    {
        ActsByHand = false;
        (Hero.Hp, Hero.HpBar) = (hp, hp);
        Dead = false;
    }

    /// <summary>A hero who dies as his dungeon is cleared stands up for the reward.</summary>
    public void RevivePlayerAfterClear() => CallLater(InvokeRevivePlayerAfterClear, 1);

    void InvokeRevivePlayerAfterClear()
    {
        if (figure.Dead) figure.ReviveHero(figure.Record.MaxHp);
    }

    // --- The end of everything automatic ---

    /// <summary>Called before whatever takes the player out of the world.</summary>
    public void StopAuto(bool goesToVarietyMarket)
    {
        Log.Info($"[PlayerControl]  StopAuto :: {GoesHisWay}");
        CompleteDig();
        ClearMiningProgress();
        EndWay();
        animator.ResetTriggers();
        Stop(AutoBattleRoutine);
        figure.Running = false;
        if (!HasBattleErrand)
        {
            ActsByHand = false;
            autoToggle.IsOn = false;
            figure.SetHUDStopAuto();
        }
        ForgetAttacker();
        if (TargetObject != null) ClosePanel();
        TargetObject = null;
        Doing = Doing.Halted();
        Hero.SelectedFlyDungeon = 0;
        ForgetQuests();
        next = default;
        Ui.ShowVarietyMarket(goesToVarietyMarket);
        if (!IsFlyingSequence) agent.ClearPath();
    }
}
