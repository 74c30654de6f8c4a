namespace Zererizoz.Client;

/// <summary>What comes of the player's wish to ride.</summary>
public enum RideResult { Asked, NoPet, Gathering, Attacking, UnderWay }

// Asking the server for a ride on the pet.
public partial class PlayerControl
{
    public RideResult StartRidePet()
    {
        if (Hero.HeroPet is not { Pet.Ridable: true }) return RideResult.NoPet;
        if (figure.IsDigging || figure.IsCollecting) return RideResult.Gathering;
        next = default; // a skill would throw him off again
        if (Doing.Strikes) return RideResult.Attacking;
        if (IsRidingSequence) return RideResult.UnderWay;
        IsRidingSequence = true;
        InGameController.Inst.SendRidePet();
        return RideResult.Asked;
    }

    public void EndRidePet()
    {
        if (Hero.IsRiding) InGameController.Inst.SendUnRidePet();
    }
}
