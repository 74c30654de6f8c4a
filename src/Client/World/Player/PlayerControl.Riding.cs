namespace Zererizoz.Client;

/// <summary>What comes of the player's wish to ride.</summary>
public enum RideResult { Asked, NoPet, Gathering, Attacking, UnderWay }

// Asking the server for a ride on the pet.
public partial class PlayerControl
{
    public RideResult StartRidePet()
    {
        if (character.HeroPet is not { Pet.Ridable: true }) return RideResult.NoPet;
        if (hero.IsDigging || hero.IsCollecting) return RideResult.Gathering;
        next = default; // a skill would throw him off again
        if (Doing.Strikes) return RideResult.Attacking;
        if (IsRidingSequence) return RideResult.UnderWay;
        IsRidingSequence = true;
        InGameController.Inst.SendRidePet();
        return RideResult.Asked;
    }

    public void EndRidePet()
    {
        if (character.IsRiding) InGameController.Inst.SendUnRidePet();
    }
}
