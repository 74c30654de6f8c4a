using System.Numerics;

namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void ChangePvpMode(int nPvpModeId) => NotBuilt();
    public void CloseMapPopup() => NotBuilt();
    public void ClosePvpModePopup() => NotBuilt();
    public string GetPlayerLocationName() => NotBuilt<string>();
    public void InitializeMinimap() => NotBuilt();
    public void OnValueChangedUserLoadingToggle() => NotBuilt();
    public void OpenMapPopup(bool isGetWay) => NotBuilt();
    public void OpenPvpModePopup() => NotBuilt();
    public void SendGuildRequestGuildMemberList() => NotBuilt();
    public void SetAutoToggle(bool flag) => NotBuilt();
    public void SetContinent() => NotBuilt();
    public void ShowAutoPlayerArrow(bool bVisible) => NotBuilt();
    public void ShowPvpModeButton(bool bVisible) => NotBuilt();
    public void Teleport(int nContinentId, Vector3 position, float fRotationY) => NotBuilt();
    public void TeleportTown() => NotBuilt();
    public void TeleportTownDelay(bool bShowVarietyMarket = false) => NotBuilt();
    public void TogglePvpModePopup() => NotBuilt();
    public void UpdatePvpModeButton() => NotBuilt();
}
