namespace Zererizoz.Client;

public partial class GameUIController
{
    public void NotFoundCharacter() => NotBuilt();
    public void ResponseUserWithdraw() => NotBuilt();
    public void ResponseUserWithdrawalCheck(int nRet) => NotBuilt();
}
