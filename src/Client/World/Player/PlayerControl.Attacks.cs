using System.Numerics;

namespace Zererizoz.Client;

// Blows and skills, by button or in an automatic battle.
public partial class PlayerControl
{
    const int Weapon = (int)EnGearSlot.Weapon;

    /// <summary>Its place among the hero's skills.</summary>
    const int ClassBuff = 4;

    float? attackHeldSince;

    bool IsBusyAutomatically => Doing.Fights || GoesHisWay || Hero.AutoQuest;

    bool CanAct => !Doing.IsDead && Object.Tag != "Dead";

    /// <summary>A blow or a skill is being shown.</summary>
    public bool Attack
    {
        get => Doing.Strikes;
        set
        {
            Doing = Doing with { Stroke = !value ? Stroke.None : Doing.UsesSkill ? Stroke.Skill : Stroke.Blow };
            if (value) return;
            autoSkillSlot = -1;
            ResetAllAnimatorParameter();
        }
    }

    public void ResetAllAnimatorParameter() => animator.ResetTriggers();

    float busySince;

    /// <summary>A blow that something else has broken off, such as a take-off, never tells of its end.</summary>
    void FreeHands()
    {
        const float longest = 1;
        bool isAtIt = GoesHisWay || animator.State().Tag == "attack" || Doing.Stroke == Stroke.None && !ActsByHand;
        if (isAtIt) busySince = Clock.Now;
        if (Clock.Now > busySince + longest) Attack = ActsByHand = false;
    }

    // --- The attack button ---

    public void OnAttackEvent()
    {
        if (IsOnHisWayToStrike || CastsNext) return;
        ActsByHand = true;
        IsBlowAutomatic = false;
        var meant = Meant;
        if (IsBusyAutomatically) InterruptAuto();
        if (HasToGoTo(meant, AttackRange)) GoFor(meant, AttackRange, OnAttack);
        else OnAttack();
    }

    bool IsOnHisWayToStrike => arrived == OnAttack;

    /// <summary>The player has sent him up to somebody, for a blow or a skill.</summary>
    bool IsSentToFoe => activity is Approach && activity.Foe != null;

    /// <summary>For whom a button is meant: whom the player has touched, or else whom the hero was after by himself.</summary>
    SceneObject Meant
    {
        get
        {
            var foe = PointedAt != null ? PointedAt : activity?.Foe;
            return foe != null ? foe : Doing.Fights ? NextInBattle : IsTargetShown ? null : Ui.TargetPanels.ShownTarget;
        }
    }

    /// <summary>Whoever takes over an automatic battle between two monsters means the next.</summary>
    SceneObject NextInBattle => battleRange == StaysThere ? null : HasLiveTarget ? TargetObject : FindNextTarget();

    /// <summary>Anybody else in reach comes first, unless the player has touched the one who isn't.</summary>
    bool HasToGoTo(SceneObject foe, float reach)
    {
        if (foe == null || foe.Tag != "Mob") return false;
        var inReach = FindTarget(reach * reach, 0);
        return inReach != foe && (inReach == null || foe == PointedAt);
    }

    void GoFor(SceneObject foe, float reach, Action then)
    {
        later?.Stop();
        TargetObject = foe;
        ShowTarget();
        GoUpTo(foe, reach, then);
    }

    void GoUpTo(SceneObject goal, float within, Action then) => Begin(new Approach(this, figure, goal, within), then);

    /// <summary>Whoever keeps his finger on the button strikes on until he lifts it.</summary>
    void StrikeWhileHeld()
    {
        const float meansIt = 0.4f;
        if (App.Input.Touches.Count == 0) attackHeldSince = null; // the button may have gone from under his finger
        if (Clock.Now > attackHeldSince + meansIt && !ActsByHand) OnAttackEvent();
    }

    void InterruptAuto()
    {
        if (!MaintainsAutoBattle) HasBattleErrand = false;
        StopAuto(false);
    }

    /// <summary>One blow at the nearest target, or into the air.</summary>
    public void OnAttack()
    {
        if (figure.IsStunned || !CanAct) return;
        LeaveWork();
        animator.Fire("attack1");
        Aim(AttackRange);
    }

    /// <summary>Who fights neither gathers nor rides.</summary>
    void LeaveWork()
    {
        StopGathering();
        EndRidePet();
    }

    void StopGathering()
    {
        if (Doing.Digs) StopDigging();
        if (Doing.Collects) StopCollectingSmoke();
    }

    // --- Skill buttons ---

    /// <summary>The player has pressed a skill in the middle of a blow. It comes next, if that is soon.</summary>
    (int Slot, float Until) next;

    bool CastsNext => Clock.Now < next.Until;

    bool IsInBlow => ActsByHand || Doing.Stroke != Stroke.None;

    void KeepForLater(int slot)
    {
        const float blow = 2, way = 10;
        if (Hero.GetAccountHeroSkillBySlotId(slot) is { RemainCoolTime: <= 0 }) next = (slot, Clock.Now + (GoesHisWay ? way : blow));
    }

    void CastNext()
    {
        if (!CastsNext || IsInBlow) return;
        int slot = next.Slot;
        next = default;
        OnSkillEvent(slot);
    }

    public void OnSkillEvent(int slot)
    {
        if (IsInBlow)
        {
            KeepForLater(slot);
            return;
        }
        ActsByHand = true;
        IsSkillAutomatic = false;
        if (figure.IsStunned) return;
        var skill = Hero.GetAccountHeroSkillBySlotId(slot);
        if (skill == null || IsShownInPanel(slot))
        {
            ActsByHand = false;
            return;
        }
        bool isReady = skill.RemainCoolTime <= 0, isBuff = skill.HeroSkill.AbnormalState is { IsBuff: true };
        float reach = skill.HeroSkill.CastRange;
        var foe = Meant;
        if (IsBusyAutomatically && (isReady || !MaintainsAutoBattle)) InterruptAuto();
        if (!HasToGoTo(foe, reach)) foe = TargetObject;
        if (!isReady && (TargetObject == null || HasBattleErrand)) ActsByHand = false;
        else if (!isBuff && foe != null && Vector3.Distance(Position, foe.Position) > reach) GoFor(foe, reach, () => OnSkill(slot, 0, false));
        else if (TargetObject != null && Hero.GetEquippedHeroGear(Weapon) == null) ActsByHand = false;
        else OnSkill(slot, 0, false);
    }

    bool IsShownInPanel(int slot) => Ui.SkillBar.SkillPopup != null && Ui.SkillBar.SkillPopup.Active && Ui.SkillBar.DesIdx == slot;

    // --- Casting ---

    /// <param name="slot">a slot of the skill bar.</param>
    /// <param name="buffIndex">with <paramref name="isBuff"/> the skill's place among the hero's skills instead; 0 is the class's buff.</param>
    /// <returns>whether the hero casts.</returns>
    public bool OnSkill(int slot, int buffIndex, bool isBuff)
    {
        if (!CanAct || Doing.Stroke != Stroke.None) return false;
        LeaveWork();
        var skill = isBuff
            ? Hero.AccountHeroSkillList.ElementAtOrDefault(buffIndex == 0 ? ClassBuff : buffIndex)
            : Hero.GetAccountHeroSkillBySlotId(slot);
        if (skill == null) return false;
        if (IsShownInPanel(slot))
        {
            autoSkillSlot = RandomSkill()?.SlotId ?? -1;
            return false;
        }
        if (!CanCast(skill))
        {
            ActsByHand = false;
            return false;
        }
        Cast(skill);
        return true;
    }

    bool CanCast(AccountHeroSkill skill) =>
        skill.RemainCoolTime <= 0 && Hero.TotalLevel >= skill.HeroSkill.RequiredHeroLevel
        && Hero.GetEquippedHeroGear(Weapon) is { } weapon && Hero.IsWearable(weapon);

    void Cast(AccountHeroSkill skill)
    {
        CastingSkillIndex = skill.HeroSkillId;
        figure.BeginSkillMotion(skill.HeroSkillId);
        Doing = Doing with { Stroke = Stroke.Cast };
        skill.ResetHeroSkill();
        figure.SummonSkill = skill.HeroSkill;
        Ui.HeroCorner.SetFP();
        Aim(skill.HeroSkill.CastRange);
    }

    /// <summary>Each class has five skills, and five more when it is advanced.</summary>
    internal static int MotionOf(int skillId) => (skillId + 4) % 5 + 1 + (skillId > 99 ? 5 : 0);

    /// <summary>The last skill of each class strengthens its caster, and so does one of three advanced classes.</summary>
    internal static bool IsBuff(int skillId) => skillId % 5 == 0 || skillId is 102 or 202 or 302;

    /// <summary>The skills that an automatic battle may use now, by their place among the hero's skills.</summary>
    public List<int> EnableSkillIndex()
    {
        var ready = new List<int>();
        if (Hero.GetEquippedHeroGear(Weapon) is not { } weapon) return ready;
        var skills = Hero.AccountHeroSkillList;
        for (int i = 0; i < skills.Count; i++)
            if (IsForAutoBattle(skills[i], weapon.Gear)) ready.Add(i);
        return ready;
    }

    bool IsForAutoBattle(AccountHeroSkill skill, Gear weapon) =>
        (!skill.HeroSkill.IsUltimateSkill || weapon.IsUltimateGear && CheckRequiredAllSkillLevel(skill.HeroSkill))
        && skill.SlotId != -1 && skill.RemainCoolTime <= 0 && skill.IsOpened
        && !IsBuff(skill.HeroSkillId) && !IsShownInPanel(skill.SlotId);

    public bool CheckRequiredAllSkillLevel(HeroSkill heroSkill) =>
        Hero.AccountHeroSkillList.TrueForAll(skill => skill.HeroSkill.IsUltimateSkill || skill.Level >= heroSkill.RequiredAllSkillLevel);

    // --- What a cast leaves in the world ---

    /// <summary>Places the area of the skill being cast.</summary>
    public void SkillSequence()
    {
        var skill = Hero.AccountHeroSkillList.Find(own => own.HeroSkillId == CastingSkillIndex).HeroSkill;
        Log.Info($"[PlayerControl]  SkillSequence : {skill.SkillType} , {skill.AnchorType}");
        CSkillObject.Place(figure, TargetObject, skill);
    }
}
