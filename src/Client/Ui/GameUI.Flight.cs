namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void ChangeFlyingButton(bool isFlying) => NotBuilt();
    public void ClearFlyingProgress() => NotBuilt();
    public void CountDownEndFlyRoutine() => NotBuilt();
    public void DisplayFlyingProgress(object progress) => NotBuilt();
    public void EasterEgg1() => NotBuilt();
    public void EndFlyCasting() => NotBuilt();
    public void EnterFlightDungeon(int nDv) => NotBuilt();
    public void OnClickFlyingButton() => NotBuilt();
    public void RidePet() => NotBuilt();
    public void StartCountDownEndFly() => NotBuilt();
    public void StartFlyCasting() => NotBuilt();
    public void StartFlyingProgress(object duration) => NotBuilt();
    public void TogglePetRideButton() => NotBuilt();
    public void UnRidePet() => NotBuilt();
    public void UpdateFlyCasting(int nMax, int nCurrent) => NotBuilt();
    public void UpdateRidePetButton(bool flag) => NotBuilt();
    public void flyingProgress(object duration) => NotBuilt();
}
