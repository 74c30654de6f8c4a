using System.Numerics;

namespace Zererizoz.Client;

public partial class CMonsterObject
{
    const int Slow = 1, Push = 3, Stun = 4;

    public bool m_bCC; // it can do nothing

    public override void AddAbnormalState(AbnormalState abnormalState, long lnAbnormalStateInstanceId, int nSkillLevel, int nSkillId, int attackerId)
    {
        m_listAbnormalState.Add(new() { AbnormalStateInstanceId = lnAbnormalStateInstanceId, abnormalStateInstance = abnormalState });
        FetchParts();
        switch (abnormalState.Type)
        {
            case Slow:
                Wear(lnAbnormalStateInstanceId, Position, $"1_Skill{nSkillId:00}", "1");
                if (m_nav != null) m_nav.Speed = m_mob.MoveSpeed;
                break;
            case Stun:
                WearStun(abnormalState.AbnormalStateId, lnAbnormalStateInstanceId);
                Freeze();
                break;
            case 5 or 6 or 7:
                Wear(lnAbnormalStateInstanceId, Position, abnormalState.Type.ToString());
                break;
            case 14:
                Wear(lnAbnormalStateInstanceId, Position, "9");
                break;
        }
    }

    void WearStun(int abnormalStateId, long instanceId)
    {
        const int knockedOut = 4, aroundBody = 17;
        var top = Find("pos_top");
        if (abnormalStateId == aroundBody) Wear(instanceId, Position, "8");
        else Wear(instanceId, top == null ? Position : top.Position, abnormalStateId == knockedOut ? "4" : "0");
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
    public override void RemoveAbnormalState(long lnAbnormalStateInstanceId, object body)
    {
        var finished = body as SEBMonsterAbnormalStateFinishedEventBody;
        long id = finished?.abnormalStateInstanceId ?? lnAbnormalStateInstanceId;
        var state = m_listAbnormalState.Find(state => state.AbnormalStateInstanceId == id);
        if (state == null) return;
        m_listAbnormalState.Remove(state);
        TakeOffEffect(id);
        int type = state.abnormalStateInstance.Type;
        if (type == Slow && finished != null && m_nav != null) m_nav.Speed = finished.moveSpeed;
        if (type is Push or Stun) m_bCC = m_listAbnormalState.Exists(other => other.abnormalStateInstance.Type == Stun);
    }
}
