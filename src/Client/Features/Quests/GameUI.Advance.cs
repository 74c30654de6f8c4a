namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void UpdateAccountHeroAdvanceQuestReceive(int m_nAdvanceQuestId) => NotBuilt();
}
