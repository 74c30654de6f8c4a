/*
 * Answers the end of a flying lift with NotBuilt alone; neither argument is read.
 */
namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void OnEndFlyingLiftSequence(object add, object remove) => NotBuilt();
}
