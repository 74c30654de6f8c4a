/*
 * Passes the creation of a pet, the end of a lift and the casting effects to NotBuilt; no flag is
 * read on the way.
 */
namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void CreatePetAsync(int nPetId, int nType) => NotBuilt();
    public void EndFlyingLiftSequence(bool bFlying, bool bSend) => NotBuilt();
    public void PlayFlyCastingCompleteEffect() => NotBuilt();
    public void PlayFlyCastingEffect(bool isPlay) => NotBuilt();
}
