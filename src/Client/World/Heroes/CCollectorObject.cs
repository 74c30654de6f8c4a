/*
 * Holds a tool on the hero's body and in step with him: SetOwner subscribes it to his move and
 * collect signals, whose handlers set the animator's flags and the effect, while sleeping and
 * waking only switch the object itself.
 */
using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What a hero works with in the mine. It moves as he does.</summary>
public sealed partial class CCollectorObject : Behaviour
{
    Animator animator;
    SceneObject effect; // shown while he collects
    SwitchEquipment owner;

    protected override void Wake()
    {
        animator = Get<Animator>();
        var mesh = Object.GetInChildren<ModelPart>(hidden: true).FirstOrDefault();
        effect = mesh == null ? null : mesh.Find("pos_fx/mzorel_collector");
    }

    public void SetOwner(CPlayerObject playerObject)
    {
        owner = playerObject.Dresser;
        Settle();
        playerObject.OnMoveStateChanged.On(this, SetRunningAnimation);
        playerObject.OnChangeCollectState.On(this, SetCollectingAnimation);
    }

    public void SetRunningAnimation(bool isOn)
    {
        // The subscriptions outlast SleepCollector, so signals still arrive while the tool is off.
        // A change that comes then is dropped, not kept for waking.
        if (!Object.Active) return;
        if (animator != null) animator.Set("run", isOn);
        HeroActState.ShowWeapons(owner, false);
        Settle();
    }

    public void SetCollectingAnimation(bool isOn)
    {
        if (!Object.Active) return;
        if (effect != null) effect.Active = isOn;
        if (animator != null) animator.Set("collect", isOn);
    }

    public void SleepCollector() => Object.Active = false;

    public void AwakeCollector()
    {
        Object.Active = true;
        Settle();
    }

    /// <summary>
    /// Zero and Identity are relative to the parent, so the tool sits exactly on the body that
    /// holds it.
    /// </summary>
    void Settle() => (Object.LocalPosition, Object.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
}
