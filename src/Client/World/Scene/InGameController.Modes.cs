using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What becomes of the player's hero when he has fallen.</summary>
public enum AfterFall
{
    Offer, // he may get up where he fell, for free, for a stone or for diamonds
    Rising, // he gets up by himself
    Auction, // he may get up, and pays more each time
    Nothing, // the fight is over
}

// What some play modes change in the ways of heroes.
public partial class InGameController
{
    /// <summary>Monsters run away here, around walls. A hero who waited to come to rest beside one would never strike it.</summary>
    public virtual bool IsChase => false;

    /// <summary>Where a hero who fights by himself goes on as long as there is nobody to fight; null where he waits.</summary>
    public virtual Vector3? FindWayOn() => null;

    /// <summary>Heroes have a tool in their hands, except while they fight or ride.</summary>
    public virtual bool HasTools => false;

    /// <summary>How much the camera takes in, in degrees.</summary>
    public virtual float FieldOfView => 35;

    public virtual AfterFall AfterFall => AfterFall.Offer;

    /// <summary>The player's hero has walked into a portal.</summary>
    public virtual void TouchPortal(PlayerControl hero, Collider portal) => hero.EnterGroundPortal(portal);

    /// <summary>The hero leaves before the server has told how much of his time here is left. The scene counts it itself.</summary>
    public virtual void ReckonStay() { }
}
