namespace Zererizoz.Client;

// A hero's control from its first frame on, its death, and the end of everything automatic.
public partial class PlayerControl
{
    /// <summary>Whoever has made the hero may stop him or send him on at once.</summary>
    protected override void Wake()
    {
        (character, ui, view) = (Config.SelectedPlayCharacter, GameUI.Inst, Any<InGame>());
        (agent, animator, hero) = (Get<NavigationAgent>(), Get<Animator>(), Get<CPlayerObject>());
        autoToggle = ui.m_trnfCanvas.Find<Toggle>("PanelMenuRight/ToggleAuto");
    }

    protected override void Start()
    {
        (character.Teleport, HasBattleErrand) = (false, false);
        (agent.Enabled, agent.Enabled) = (false, true);
        ultimateBuff = character.CharacterId is 11 or 12 or 22 ? 6 : 0;
        BindButtons();
        hero.OnMoveStateChanged.On(this, MoveChanged);
        MeetNpc(null);
        Resume();
        if (!character.IsArenaMemberCountFull) return;
        character.IsArenaMemberCountFull = false;
        ui.Alert(Config.Dic["A10_TXT_116"], Config.Dic["A28_BTN_005"], null);
    }

    void BindButtons()
    {
        var canvas = ui.m_trnfCanvas;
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
        if (character.Errand.To is { IsInField: false }) character.Errand = character.Errand with { To = null };
        ShowErrand();
        if (character.AutoMoveEndFly && !character.AutoQuest) ui.LoadingCtrl.OnEndLoadingScene.On(this, ForceFlyForEnterDungeon);
        if (character.PlaceId == 0) return;
        StopAuto(false);
        EnterDungeonEndLoadingScene(character.PlaceId);
    }

    protected override void Frame()
    {
        EndPush();
        FollowQuest();
        ui.UpdatePlayerOnMap(Position, Object.Angles.Y);
        WatchAttacker();
        CheckTarget();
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
        if (WaitsForReader && !Doing.Fights || IsBusyWithHimself) Pause();
        else if (GoesHisWay) AutoMove();
        else if (Doing.Fights) return;
        else if (HasErrand) FollowErrand();
        else if (character.IsTeleport)
        {
            autoToggle.IsOn = true;
            AutoBattle(true);
        }
        else ManualMove();
    }

    bool IsFree => !Doing.IsDead && ui.IsMovable && !hero.bCC && Object.Tag != "Dead";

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
        (character.Hp, character.HpBar) = (0, 0);
        var errand = character.Errand;
        errandBeforeDead = errand with { Goal = OnQuestAutomatically ? errand.Goal : autoToggle.IsOn ? Goal.Battle : Goal.Nothing, Travel = Travel.None };
        StopAuto(false);
        animator.Set("dead", true);
        Object.Tag = "Dead";
        hero.SleepCollect();
        character.ClearGoodsBuffs();
        character.RemoveBuff();
        hero.ResetBuffSkill();
        ui.UpdateBuffs();
        m_trnfTarget = null;
        StoryVoices.Forget();
    }

    public void HeroRevive(int hp)
    {
        m_bAttackButton = false;
        (character.Hp, character.HpBar) = (hp, hp);
        Dead = false;
    }

    /// <summary>A hero who dies as his dungeon is cleared stands up for the reward.</summary>
    public void RevivePlayerAfterClear() => CallLater(InvokeRevivePlayerAfterClear, 1);

    void InvokeRevivePlayerAfterClear()
    {
        if (hero.Dead) hero.ReviveHero(hero.AccountHeroData.MaxHp);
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
        hero.Running = false;
        if (!HasBattleErrand)
        {
            m_bAttackButton = false;
            autoToggle.IsOn = false;
            hero.SetHUDStopAuto();
        }
        ForgetAttacker();
        if (m_trnfTarget != null) ClosePanel();
        m_trnfTarget = null;
        Doing = Doing.Halted();
        character.SelectedFlyDungeon = 0;
        ForgetQuests();
        (waitingSkillSlot, next) = (-1, default);
        ui.ShowVarietyMarket(goesToVarietyMarket);
        if (!IsFlyingSequence) agent.ClearPath();
    }
}
