namespace Zererizoz.Client;

/// <summary>A flying mount, folded on a hero's back or under the hero in the air.</summary>
public partial class CVehicleObject : Behaviour, IRidingObject
{
    CPlayerObject m_owner;

    // Looked up when asked for: the mount of a hidden hero is ridden before it wakes.
    Animator m_animator => Get<Animator>();
    public SceneObject RidePositionTransform => Object.FindDeep("pos_Ride");

    public bool IsRiding { get; private set; }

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
        if (IsRiding) EndRiding();
        Object.Destroy();
    }
}
