using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What a hero works with in the mine. It moves as he does.</summary>
public sealed partial class CCollectorObject : Behaviour
{
    Animator m_animator;
    SceneObject m_trnfEffect; // shown while he collects
    SwitchEquipment owner;

    protected override void Wake()
    {
        m_animator = Get<Animator>();
        var mesh = Object.GetInChildren<ModelPart>(hidden: true).FirstOrDefault();
        m_trnfEffect = mesh == null ? null : mesh.Find("pos_fx/mzorel_collector");
    }

    public void SetOwner(CPlayerObject playerObject)
    {
        owner = playerObject.m_switchEquipment;
        Settle();
        playerObject.OnMoveStateChanged.On(this, SetRunningAnimation);
        playerObject.OnChangeCollectState.On(this, SetCollectingAnimation);
    }

    public void SetRunningAnimation(bool flag)
    {
        if (!Object.Active) return;
        if (m_animator != null) m_animator.Set("run", flag);
        HeroActState.ShowWeapons(owner, false);
        Settle();
    }

    public void SetCollectingAnimation(bool flag)
    {
        if (!Object.Active) return;
        if (m_trnfEffect != null) m_trnfEffect.Active = flag;
        if (m_animator != null) m_animator.Set("collect", flag);
    }

    public void SleepCollector() => Object.Active = false;

    public void AwakeCollector()
    {
        Object.Active = true;
        Settle();
    }

    void Settle() => (Object.LocalPosition, Object.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
}
