using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// The opponent in the field of honor: another player's hero, for whom this client decides. What he does is told to the server
/// as the player's own deeds are, and the server says what comes of it.
/// </summary>
public partial class CPvpUserObject : CPlayerObject
{
    const float ReportInterval = 0.125f;

    /// <summary>A blow or a skill is being shown.</summary>
    public bool Strikes { get; set; }

    /// <summary>For each of his skills, the seconds since it was used, up to its cool time.</summary>
    readonly List<float> restTimes = [];
    readonly List<HeroSkill> skills = [];

    Gear weapon;
    HeroSkill nextSkill;
    bool hasBattleBegun;
    float lastReportTime;

    /// <summary>After each blow he thinks anew.</summary>
    public bool Attack
    {
        get => Strikes;
        set
        {
            Strikes = value;
            if (!value) RandomSkill();
        }
    }

    /// <summary>The player's hero.</summary>
    public SceneObject Target { get; private set; }
    public int TargetInstanceId { get; private set; }

    protected override SceneObject Opponent => Target;
    protected override bool StrikesFromHere => true;

    protected override void Start()
    {
        base.Start();
        var control = Any<PlayerControl>();
        (Target, TargetInstanceId) = (control == null ? null : control.Object, InGameController.Inst.PlayerId);
    }

    public void Init(AccountHero hero)
    {
        if (hero.EquippedGears.LastOrDefault(gear => gear.equippedGearSlotId == (int)EnGearSlot.Weapon) is { } worn)
            weapon = Config.GearList.Find(worn.gearId);
        skills.AddRange(Config.HeroSkillList.Where(skill =>
            (skill.HeroId == hero.HeroId || skill.HeroId == BaseClass) && skill.RequiredHeroLevel <= hero.TotalLevel));
        restTimes.AddRange(skills.Select(skill => skill.CoolTime));
        BattleStart();
    }

    public void BattleStart()
    {
        hasBattleBegun = true;
        (Object.Tag, Object.Layer) = ("Mob", Layers.Mob);
    }

    public void BattleEnd()
    {
        hasBattleBegun = Running = false;
        Agent.ClearPath();
    }

    // --- Deciding ---

    protected override void Frame()
    {
        if (!hasBattleBegun) return;
        if (nextSkill == null) RandomSkill();
        UpdateRemainCoolTime(Clock.FrameLength);
        if (Strikes || IsStunned || Dead || Target == null || Target.Tag == "Dead") return;
        if (DueBuff() is { } buff)
        {
            UseSkill(buff);
            return;
        }
        var skill = weapon == null ? null : nextSkill;
        float reach = skill?.CastRange ?? (weapon?.AttackRange ?? Config.DefaultCharacterList.Get(BaseClass).AttackRange) - 1;
        if (Vector3.Distance(Position, Target.Position) > reach)
        {
            Chase();
            return;
        }
        MoveChanged(false);
        Running = false;
        Agent.ClearPath();
        if (skill == null) UseNormalAttack();
        else UseSkill(skill);
    }

    /// <summary>He keeps his buffs up, whether they have cooled down or not.</summary>
    HeroSkill DueBuff()
    {
        if (weapon == null) return null;
        bool isActive = BaseClass switch { 1 => HasDefenceBuff, 2 => HasCriticalBuff, 3 => HasAttackBuff, _ => false };
        if (!isActive && skills.Find(static skill => skill.HeroSkillId % 5 == 0) is { IsUsable: true } own) return own;
        (int ultimate, isActive) = Record.HeroId switch
        {
            11 => (202, HasUltimateCriticalBuff),
            12 => (102, HasUltimateAttackBuff),
            22 => (302, HasRecoveryBuff),
            _ => (0, true),
        };
        return !isActive && weapon.IsUltimateGear ? skills.Find(skill => skill.HeroSkillId == ultimate && skill.IsUsable) : null;
    }

    /// <summary>Chooses the next skill among those that are ready.</summary>
    public HeroSkill RandomSkill()
    {
        HeroSkill[] ready =
        [
            .. skills.Where((skill, i) => !PlayerControl.IsBuff(skill.HeroSkillId) && skill.IsUsable && restTimes[i] >= skill.CoolTime
                && (skill.HeroSkillId <= 100 || weapon is not { IsUltimateGear: false })),
        ];
        return nextSkill = ready.Length == 0 ? null : ready[Chance.Next(ready.Length)];
    }

    public void UpdateRemainCoolTime(float seconds)
    {
        for (int i = 0; i < skills.Count; i++) restTimes[i] = Math.Min(restTimes[i] + seconds, skills[i].CoolTime);
    }

    // --- Doing ---

    public void UseSkill(HeroSkill heroSkill)
    {
        (SkillId, SummonSkill) = (heroSkill.HeroSkillId, heroSkill);
        restTimes[skills.IndexOf(heroSkill)] = 0;
        BeginSkillMotion(SkillId);
        StandAndFace();
    }

    public void UseNormalAttack()
    {
        Animator.Fire("attack1");
        StandAndFace();
    }

    void StandAndFace()
    {
        Agent.SetDestination(Position);
        Face(Target.Position);
    }

    /// <summary>Places one area of the skill being cast.</summary>
    public void SkillSequence()
    {
        if (SummonSkill != null) CSkillObject.Place(this, Target, SummonSkill);
    }

    void Chase()
    {
        MoveChanged(true);
        Agent.SetDestination(Target.Position);
        if (Clock.Now > lastReportTime + ReportInterval)
        {
            Report();
            lastReportTime = Clock.Now;
        }
        Running = true;
    }

    public void MoveChanged(bool runs)
    {
        if (Running == runs) return;
        if (runs)
        {
            InGameController.Inst.SendHeroMoveStartEventBody(Id);
            return;
        }
        Report();
        InGameController.Inst.SendHeroMoveEndEventBody(Id);
    }

    void Report() => InGameController.Inst.SendPlayerMovement(Id, Position, Object.Angles.Y, true);

    // --- The name by which others know it ---

    public bool m_bAttack { get => Strikes; set => Strikes = value; }
}
