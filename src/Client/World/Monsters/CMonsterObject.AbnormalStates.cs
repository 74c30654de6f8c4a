/*
 * Puts abnormal states on a monster and takes them off again, by instance id. AbnormalStates holds
 * what is active, and the effect worn for a state goes with it. A stun also halts movement and
 * sets IsStunned, which ends the attack sequence; a slow changes only the agent's speed.
 */
using System.Numerics;

namespace Zererizoz.Client;

public partial class CMonsterObject
{
    public bool IsStunned { get; private set; }

    public override void AddAbnormalState(AbnormalState abnormalState, long abnormalStateInstanceId, int skillLevel, int skillId, int attackerId)
    {
        AbnormalStates.Add(new() { AbnormalStateInstanceId = abnormalStateInstanceId, abnormalStateInstance = abnormalState });
        FetchParts();
        var top = Find("pos_top");
        Wear(abnormalState, abnormalStateInstanceId, skillId, head: top == null ? Position : top.Position);
        var kind = (SkillState)abnormalState.Type;
        if (kind == SkillState.Stun) Freeze();
        else if (kind == SkillState.Slow && Agent != null) Agent.Speed = Record.MoveSpeed;
    }

    void Freeze()
    {
        if (Animator != null)
        {
            Animator.Reset("attack1");
            Animator.Fire("idle");
        }
        if (Agent != null) Agent.ClearPath();
        Running = false;
        State = ActorState.Idle;
        IsStunned = true;
    }

    /// <param name="body">what the server says at the state's end; none if a blow took it away.</param>
    public override void RemoveAbnormalState(long abnormalStateInstanceId, object body)
    {
        var finished = body as SEBMonsterAbnormalStateFinishedEventBody;
        // The id in the server's message wins over the argument, which counts only without such a
        // message.
        long id = finished?.abnormalStateInstanceId ?? abnormalStateInstanceId;
        var state = AbnormalStates.Find(state => state.AbnormalStateInstanceId == id);
        if (state == null) return;
        AbnormalStates.Remove(state);
        TakeOffEffect(id);
        var type = (SkillState)state.abnormalStateInstance.Type;
        // Without the server's message there is no new speed to set, so the agent keeps the one it
        // has.
        if (type == SkillState.Slow && finished != null && Agent != null) Agent.Speed = finished.moveSpeed;
        // Stuns can overlap: if one of two ends, the other is still in the list and the monster
        // stays stunned.
        if (type is SkillState.Push or SkillState.Stun)
            IsStunned = AbnormalStates.Exists(other => (SkillState)other.abnormalStateInstance.Type == SkillState.Stun);
    }
}
