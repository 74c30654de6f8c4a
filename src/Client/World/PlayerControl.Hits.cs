/*
 * Hands the target's health update to NotBuilt, without using its arguments.
 */
namespace Zererizoz.Client;

public partial class PlayerControl
{
    public void UpdateTargetHpBar(bool bIsDie, int nHp, long lnInstanceId) => NotBuilt();
}
