namespace Zererizoz.Client;

/// <summary>A flying mount, folded on a hero's back or under the hero in the air.</summary>
public partial class CVehicleObject : Behaviour, IRidingObject
{
    CPlayerObject rider;

    // Looked up when asked for: the mount of a hidden hero is ridden before it wakes.
    Animator Motion => Get<Animator>();
    public SceneObject RidePositionTransform => Object.FindDeep("pos_Ride");

    public bool IsRiding { get; private set; }

    public void SetOwner(CPlayerObject owner) => rider = owner;

    public void StartRiding()
    {
        IsRiding = true;
        rider.OnMoveStateChanged.On(this, SetRunningAnimation);
    }

    public void EndRiding()
    {
        IsRiding = false;
        rider.OnMoveStateChanged.Off(this);
    }

    public void SetRunningAnimation(bool isOn) => Motion.Set("run", isOn);

    public void Kill()
    {
        if (IsRiding) EndRiding();
        Object.Destroy();
    }
}
