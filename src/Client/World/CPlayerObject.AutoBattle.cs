/*
 * UseBuffSkill only calls NotBuilt and uses neither argument.
 */
namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void UseBuffSkill(bool bUse, int nType) => NotBuilt();
}
