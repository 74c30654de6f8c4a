using System.Numerics;

namespace Zererizoz.Client;

/// <summary>A way to a point, on foot or through the air. Who has been put somewhere else, or had to wait, gets a new one from there.</summary>
sealed class Way(CPlayerObject figure)
{
    /// <summary>So many seconds on one spot, and there is no getting on.</summary>
    const float Patience = 3, Spot = 0.5f;

    /// <summary>The way to somebody who moves is planned anew when he has come so far.</summary>
    const float NewWayAfter = 0.3f;

    const float Tolerance = 0.05f;

    Vector3? goal;
    Vector3 spot;
    float secondsOnSpot;

    /// <param name="within">how much of the way may be left.</param>
    /// <param name="beside">how far from the point a way may end that doesn't lead all the way.</param>
    public Progress Follow(Vector3 to, float within, float beside)
    {
        var agent = figure.Agent;
        if (agent.IsOnGround && (!agent.HasPath || goal is not { } old || old.SquaredAcross(to) > NewWayAfter * NewWayAfter))
        {
            goal = to;
            bool leadsNear = agent.SetDestination(to) && (agent.PathState == PathState.Complete || agent.Corners[^1].SquaredAcross(to) <= beside * beside);
            if (!leadsNear)
            {
                agent.ClearPath();
                return Progress.Hopeless;
            }
            agent.StoppingDistance = agent.PathState == PathState.Complete ? within : 0;
        }
        if (agent.HasPath && agent.RemainingDistance <= agent.StoppingDistance + Tolerance) return Progress.Done;
        if (!figure.Running) figure.Running = true;
        return IsStuck() ? Progress.Hopeless : Progress.UnderWay;
    }

    bool IsStuck()
    {
        if (figure.Position.SquaredAcross(spot) > Spot * Spot) (spot, secondsOnSpot) = (figure.Position, 0);
        return (secondsOnSpot += Clock.FrameLength) > Patience;
    }
}
