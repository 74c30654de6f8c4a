using System.Numerics;

namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void ClearHUDs() => NotBuilt();
    public SceneObject CreateHUD(int id) => NotBuilt<SceneObject>();
    public void CreateHUDText() => NotBuilt();
    public SceneObject CreateNPCHUD() => NotBuilt<SceneObject>();
    public void DisplayHUDRoutine() => NotBuilt();
    public void DisplayHUDText(Vector3 position, string sType, string sText) => NotBuilt();
    public void PlayerDisplayHUDText(Vector3 position, string sType, string sText) => NotBuilt();
    public void SetActionButton(int nId) => NotBuilt();
}
