namespace Zererizoz.Client;

// A hero's control from its first frame on, its death, and the end of everything automatic.
public partial class PlayerControl
{
    /// <summary>Whoever has made the hero may stop him or send him on at once.</summary>
    protected override void Wake()
    {
        (m_character, m_gameUI, m_inGame) = (Config.SelectedPlayCharacter, GameUI.Inst, Any<InGame>());
        (m_nav, m_ani, m_playerObject) = (Get<NavigationAgent>(), Get<Animator>(), Get<CPlayerObject>());
        m_toggleAuto = m_gameUI.m_trnfCanvas.Find<Toggle>("PanelMenuRight/ToggleAuto");
    }

    protected override void Start()
    {
        (m_character.Teleport, m_bAutoBattle) = (false, false);
        (m_nav.Enabled, m_nav.Enabled) = (false, true);
        m_nUltimateBuffSkillIdx = m_character.CharacterId is 11 or 12 or 22 ? 6 : 0;
        BindButtons();
        m_playerObject.OnMoveStateChanged.On(this, MoveChanged);
        MeetNpc(null);
        Resume();
        if (!m_character.IsArenaMemberCountFull) return;
        m_character.IsArenaMemberCountFull = false;
        m_gameUI.Alert(Config.Dic["A10_TXT_116"], Config.Dic["A28_BTN_005"], null);
    }

    void BindButtons()
    {
        var canvas = m_gameUI.m_trnfCanvas;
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
        m_toggleAuto.IsOn = false;
        m_toggleAuto.Changed.On(this, OnToggleAuto);
    }

    /// <summary>Goes on with what he was told in the scene before. A way within a mode ends with the mode.</summary>
    void Resume()
    {
        if (m_character.Errand.To is { IsInField: false }) m_character.Errand = m_character.Errand with { To = null };
        ShowErrand();
        if (m_character.PlaceId == 0) return;
        StopAuto(false);
        EnterDungeonEndLoadingScene(m_character.PlaceId);
    }

    protected override void Frame()
    {
        EndPush();
        m_gameUI.UpdatePlayerOnMap(Position, Object.Angles.Y);
        WatchAttacker();
        CheckTarget();
        if (m_npcControl is { QuestComplete: false }) MeetNpc(null); // he has heard it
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
        else if (m_character.IsTeleport)
        {
            m_toggleAuto.IsOn = true;
            AutoBattle(true);
        }
        else ManualMove();
    }

    bool IsFree => !Doing.IsDead && m_gameUI.IsMovable && !m_playerObject.bCC && Object.Tag != "Dead";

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
        (m_character.Hp, m_character.HpBar) = (0, 0);
        var errand = m_character.Errand;
        errandBeforeDead = errand with { Goal = OnQuestAutomatically ? errand.Goal : m_toggleAuto.IsOn ? Goal.Battle : Goal.Nothing, Travel = Travel.None };
        StopAuto(false);
        m_ani.Set("dead", true);
        Object.Tag = "Dead";
        m_playerObject.SleepCollect();
        m_character.ClearGoodsBuffs();
        m_character.RemoveBuff();
        m_playerObject.ResetBuffSkill();
        m_gameUI.UpdateBuffs();
        m_trnfTarget = null;
        StoryVoices.Forget();
    }

    public void HeroRevive(int nHp)
    {
        m_bAttackButton = false;
        (m_character.Hp, m_character.HpBar) = (nHp, nHp);
        Dead = false;
    }

    /// <summary>A hero who dies as his dungeon is cleared stands up for the reward.</summary>
    public void RevivePlayerAfterClear() => CallLater(InvokeRevivePlayerAfterClear, 1);

    void InvokeRevivePlayerAfterClear()
    {
        if (m_playerObject.Dead) m_playerObject.ReviveHero(m_playerObject.AccountHeroData.MaxHp);
    }

    // --- The end of everything automatic ---

    /// <summary>Called before whatever takes the player out of the world.</summary>
    public void StopAuto(bool bShowVarietyMarket)
    {
        Log.Info($"[PlayerControl]  StopAuto :: {GoesHisWay}");
        CompleteDig();
        ClearMiningProgress();
        EndWay();
        m_ani.ResetTriggers();
        Stop(AutoBattleRoutine);
        m_playerObject.Running = false;
        if (!m_bAutoBattle)
        {
            m_bAttackButton = false;
            m_toggleAuto.IsOn = false;
            m_playerObject.SetHUDStopAuto();
        }
        ForgetAttacker();
        if (m_trnfTarget != null) ClosePanel();
        m_trnfTarget = null;
        Doing = Doing.Halted();
        m_character.SelectedFlyDungeon = 0;
        ForgetQuests();
        (m_nRsvSkillIdx, next) = (-1, default);
        m_gameUI.ShowVarietyMarket(bShowVarietyMarket);
        if (!IsFlyingSequence) m_nav.ClearPath();
    }
}
