/*
 * Hands scale, pet, HUD and set-up calls to NotBuilt; accountHero is not stored in m_accountHero
 * here.
 */
namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void ChangeScale(float fScale) => NotBuilt();
    public void EndRidePet() => NotBuilt();
    public void InitUser(object accountHero) => NotBuilt();
    public void SetHUD() => NotBuilt();
    public void SleepCollect() => NotBuilt();
}
