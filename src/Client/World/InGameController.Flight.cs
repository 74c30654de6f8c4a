using System.Numerics;

namespace Zererizoz.Client;

public partial class InGameController
{
    public float GetMapHeight(Vector3 position) => NotBuilt<float>();
    public bool IsConnectedToAnyPortals(Vector3 position) => NotBuilt<bool>();
    public void ReceiveEndFlyEvent() => NotBuilt();
    public void ReceiveHeroTakeOffMotionCanceledEvent() => NotBuilt();
    public void ReceiveMyEndFlyEvent() => NotBuilt();
    public void ReceiveRidePet(RidePetResponseBody body) => NotBuilt();
    public void ReceiveRidePetError(int returnCode) => NotBuilt();
    public void ReceiveRidePetEvent(RidePetResponseBody body) => NotBuilt();
    public void ReceiveStartLanding() => NotBuilt();
    public void ReceiveStartLandingEvent() => NotBuilt();
    public void ReceiveStartTakeOff() => NotBuilt();
    public void ReceiveStartTakeOffEvent() => NotBuilt();
    public void ReceiveStartTakeOffFail() => NotBuilt();
    public void ReceiveStartTakeOffMotion() => NotBuilt();
    public void ReceiveStartTakeOffMotionEvent() => NotBuilt();
    public void RemoveMonsterInScene() => NotBuilt();
    public void SendCompleteLanding() => NotBuilt();
    public void SendCompleteTakeOff() => NotBuilt();
    public void SendPlayerMovement() => NotBuilt();
    public void SendRidePet() => NotBuilt();
    public void SendStartLanding(Vector3 landingPosition, float fRotationY) => NotBuilt();
    public void SendStartTakeOff() => NotBuilt();
    public void SendStartTakeOffMotion(Vector3 position) => NotBuilt();
    public void SendUnRidePet() => NotBuilt();
    public void UpdatePlayerParticipatePet(string sActivateAccountHeroPetId) => NotBuilt();
    public void UpdatePlayerUnParticipatePet() => NotBuilt();
    public void UpdateUserParticipatePet(int nAccountHeroId, int nPetId) => NotBuilt();
}
