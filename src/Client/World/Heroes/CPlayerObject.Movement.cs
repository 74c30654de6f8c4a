using System.Numerics;

namespace Zererizoz.Client;

// Speed, and places that the server or the player's control names.
public partial class CPlayerObject
{
    public readonly Signal<float> OnChangedMoveSpeed = new();

    public float NavAgentMoveSpeed
    {
        get => Agent == null ? 0 : Agent.Speed;
        set
        {
            if (Agent != null) Agent.Speed = value;
        }
    }

    public void RefreshMoveSpeed()
    {
        NavAgentMoveSpeed =
            Control == null ? Record.TotalMoveSpeed
            : Hero.IsFlying ? Hero.FlightMoveSpeed
            : Hero.IsRiding ? Hero.RidePetMoveSpeed
            : Hero.TotalMoveSpeed;
        OnChangedMoveSpeed.Raise(NavAgentMoveSpeed);
    }

    /// <param name="rotationY">-1 keeps the heading.</param>
    public override void SetPositionByForce(Vector3 position, float rotationY)
    {
        if (Agent == null)
        {
            Position = position;
            return;
        }
        Jump(position);
        if (rotationY != -1) TurnTo(rotationY);
    }

    /// <summary>The agent would walk there; switched off, it lets go, and finds its ground anew.</summary>
    void Jump(Vector3 position)
    {
        Agent.Enabled = false;
        Position = position;
        Agent.Enabled = true;
    }

    public override bool SetDestination(Vector3 position) => Agent.SetDestination(position);
}
