using System.Numerics;

namespace Zererizoz.Client;

// States that skills leave on heroes. The server says when each of them begins and ends.
public partial class CPlayerObject
{
    public override void AddAbnormalState(AbnormalState abnormalState, long abnormalStateInstanceId, int skillLevel, int skillId, int attackerId)
    {
        AbnormalStates.Add(new() { AbnormalStateInstanceId = abnormalStateInstanceId, abnormalStateInstance = abnormalState });
        FetchParts();
        float factor = abnormalState.Factor + (skillLevel - 1) * abnormalState.FactorPerLevel;
        Wear(abnormalState, abnormalStateInstanceId, skillId, head: Position + new Vector3(0, 2, 0));
        switch ((SkillState)abnormalState.Type)
        {
            case SkillState.Slow:
                if (DebuffEffect != null) DebuffEffect.SetParent(null); // it marks the place
                NavAgentMoveSpeed *= factor;
                break;
            case SkillState.Stun:
                Freeze(abnormalState.Duration);
                break;
            case SkillState.Offense or SkillState.Defense or SkillState.Critical or SkillState.Recovery:
                Strengthen(abnormalState, factor);
                break;
        }
    }

    public override void RemoveAbnormalState(long abnormalStateInstanceId, object body)
    {
        var ended = AbnormalStates.Find(state => state.AbnormalStateInstanceId == abnormalStateInstanceId);
        if (ended == null) return;
        AbnormalStates.Remove(ended);
        TakeOffEffect(abnormalStateInstanceId);
        if ((SkillState)ended.abnormalStateInstance.Type == SkillState.Slow) RefreshMoveSpeed();
        else if (BuffOf(ended.abnormalStateInstance) is { Skill: > 0 } buff) UseBuffSkill(false, buff.Skill);
    }

    // --- Stuns ---

    void Freeze(float seconds)
    {
        (IsStunned, StunSeconds) = (true, seconds);
        Stop(resetCCRoutine);
        resetCCRoutine = Run(ResetCC);
        AniResetTrigger();
        Running = false;
        NavAgentMoveSpeed = 0; // whoever was on his way goes on afterwards
    }

    IEnumerator<Wait> ResetCC()
    {
        yield return Wait.Seconds(StunSeconds);
        IsStunned = false;
        RefreshMoveSpeed();
        if (Control == null) yield break;
        Control.ActsByHand = false;
        Control.Attack = false;
        Ui.IsMovable = true;
    }

    // --- Buffs ---

    /// <returns>how <see cref="UseBuffSkill"/> and <see cref="Character.AddBuff"/> call it.</returns>
    static (int Skill, int Effect) BuffOf(AbnormalState state) => ((SkillState)state.Type, state.AbnormalStateId) switch
    {
        (SkillState.Offense, 8) => (2, 1),
        (SkillState.Offense, 13) => (13, 4),
        (SkillState.Defense, _) => (9, 2),
        (SkillState.Critical, 11) => (11, 3),
        (SkillState.Critical, 14) => (14, 5),
        (SkillState.Recovery, _) => (15, 6),
        _ => default,
    };

    void Strengthen(AbnormalState state, float factor)
    {
        const int whole = 10_000;
        var (skill, effect) = BuffOf(state);
        if (skill > 0) UseBuffSkill(true, skill);
        if (!IsOwn) return;
        bool savesFirst = (SkillState)state.Type is SkillState.Defense or SkillState.Recovery;
        if (savesFirst) Ui.SaveCurrentBattlePower();
        if (effect > 0) Hero.AddBuff(effect, factor * whole, Clock.RealNow + state.Duration);
        if (!savesFirst) Ui.SaveCurrentBattlePower();
        Ui.UpdateBuffs();
    }

    /// <summary>Notes which buffs run. Nobody casts them again as long as they do.</summary>
    public void UseBuffSkill(bool isActive, int skill)
    {
        Log.Info($"UseBuffSkill {isActive} {skill}");
        switch (skill)
        {
            case 2: HasAttackBuff = isActive; break;
            case 9: HasDefenceBuff = isActive; break;
            case 11: HasCriticalBuff = isActive; break;
            case 13: HasUltimateAttackBuff = isActive; break;
            case 14: HasUltimateCriticalBuff = isActive; break;
            case 15: HasRecoveryBuff = isActive; break;
        }
    }

    public void ResetBuffSkill()
    {
        (HasAttackBuff, HasDefenceBuff, HasCriticalBuff) = (false, false, false);
        (HasUltimateAttackBuff, HasUltimateCriticalBuff, HasRecoveryBuff) = (false, false, false);
        EndAura(ref BuffAura);
        EndAura(ref SecondBuffAura);
    }
}
