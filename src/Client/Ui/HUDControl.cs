namespace Zererizoz.Client;

/// <summary>The plate over a hero's head.</summary>
public sealed partial class HUDControl : Behaviour
{
    public void SetHUD(string sName, int nFameId, string sFameTitle, int nTradition, string sGuildNm, int nAchieveId, string sAchieveTitle,
        bool isGM, bool isArenaWinner, bool isTournamentArenaWinner, int nBuffId) => NotBuilt();
}
