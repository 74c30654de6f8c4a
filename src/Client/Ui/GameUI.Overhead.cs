using System.Numerics;

namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void ClearHUDs() => NotBuilt();
    public void CreateHUD(int id) => NotBuilt();
    public void CreateHUDText() => NotBuilt();
    public void CreateNPCHUD() => NotBuilt();
    public void DisplayHUDRoutine() => NotBuilt();
    public void DisplayHUDText(Vector3 position, string sType, string sText) => NotBuilt();
    public void PlayerDisplayHUDText() => NotBuilt();
    public void SetActionButton(int nId) => NotBuilt();
}
