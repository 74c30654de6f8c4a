using System.Numerics;

namespace Zererizoz.Client;

public partial class CMonsterObject
{
    public bool m_bCC; // it can do nothing

    public override void AddAbnormalState(AbnormalState abnormalState, long abnormalStateInstanceId, int skillLevel, int skillId, int attackerId)
    {
        m_listAbnormalState.Add(new() { AbnormalStateInstanceId = abnormalStateInstanceId, abnormalStateInstance = abnormalState });
        FetchParts();
        var top = Find("pos_top");
        Wear(abnormalState, abnormalStateInstanceId, skillId, head: top == null ? Position : top.Position);
        var kind = (SkillState)abnormalState.Type;
        if (kind == SkillState.Stun) Freeze();
        else if (kind == SkillState.Slow && m_nav != null) m_nav.Speed = m_mob.MoveSpeed;
    }

    void Freeze()
    {
        if (m_ani != null)
        {
            m_ani.Reset("attack1");
            m_ani.Fire("idle");
        }
        if (m_nav != null) m_nav.ClearPath();
        Running = false;
        m_state = ActorState.Idle;
        m_bCC = true;
    }

    /// <param name="body">what the server says at the state's end; none if a blow took it away.</param>
    public override void RemoveAbnormalState(long abnormalStateInstanceId, object body)
    {
        var finished = body as SEBMonsterAbnormalStateFinishedEventBody;
        long id = finished?.abnormalStateInstanceId ?? abnormalStateInstanceId;
        var state = m_listAbnormalState.Find(state => state.AbnormalStateInstanceId == id);
        if (state == null) return;
        m_listAbnormalState.Remove(state);
        TakeOffEffect(id);
        var type = (SkillState)state.abnormalStateInstance.Type;
        if (type == SkillState.Slow && finished != null && m_nav != null) m_nav.Speed = finished.moveSpeed;
        if (type is SkillState.Push or SkillState.Stun)
            m_bCC = m_listAbnormalState.Exists(other => (SkillState)other.abnormalStateInstance.Type == SkillState.Stun);
    }
}
