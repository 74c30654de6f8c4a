/*
 * Ties a mount's running animation to its owner's movement. Wake finds the animator and the seat,
 * SetOwner names the hero, and from StartRiding to EndRiding the owner's OnMoveStateChanged drives
 * the "run" flag. SetOwner must come before StartRiding, which uses the owner unchecked.
 */
namespace Zererizoz.Client;

/// <summary>A flying mount, folded on a hero's back or under the hero in the air.</summary>
public partial class CVehicleObject : Behaviour, IRidingObject
{
    Animator m_animator;
    CPlayerObject m_owner;

    public SceneObject RidePositionTransform { get; private set; }

    public bool IsRiding { get; private set; }

    protected override void Wake()
    {
        m_animator = Get<Animator>();
        RidePositionTransform = Object.FindDeep("pos_Ride");
    }

    /// <summary>
    /// Change the owner only while nobody rides: EndRiding detaches from the current owner, and an
    /// earlier one would keep the mount as a listener.
    /// </summary>
    public void SetOwner(CPlayerObject owner) => m_owner = owner;

    public void StartRiding()
    {
        IsRiding = true;
        m_owner.OnMoveStateChanged.On(this, SetRunningAnimation);
    }

    public void EndRiding()
    {
        IsRiding = false;
        m_owner.OnMoveStateChanged.Off(this);
    }

    public void SetRunningAnimation(bool flag) => m_animator.Set("run", flag);

    public void Kill()
    {
        // Detaches from the owner first, or his next change of movement would still call a
        // destroyed mount.
        if (IsRiding) EndRiding();
        Object.Destroy();
    }
}
