namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupRankingControl> RankingWindow = new("gui_ranking", "PanelPopupRanking", Popup.RankingBattlePower) { IsNotBuilt = true };

    public void CloseRankingPopup() => NotBuilt();
    public void GoFieldOfHonorRanking() => NotBuilt();
    public void OnCloseRankingPopup() => NotBuilt();
    public void OpenRankingPopup() => NotBuiltWindow();
    public void SendAbyssTowerRankings() => NotBuilt();
    public void SendAccountHeroCheerCount(int nAccountHeroId) => NotBuilt();
    public void SendBattlePowerRankings() => NotBuilt();
    public void SendCheer(int nAccountHeroId) => NotBuilt();
    public void SendFieldOfHonorRankingCheer(int nTargetRanking) => NotBuilt();
    public void SendFieldOfHonorRankings() => NotBuilt();
    public void SendGoldRankings() => NotBuilt();
    public void SendLevelRankings() => NotBuilt();
    public void UpdateAbyssTowerRankings(AbyssTowerRankingsResponseBody response) => NotBuilt();
    public void UpdateAccountHeroCheerCount(int receivedCheerCount) => NotBuilt();
    public void UpdateBattlePowerRankings(BattlePowerRankingsResponseBody response) => NotBuilt();
    public void UpdateCheer() => NotBuilt();
    public void UpdateFieldOfHonorRankings(FieldOfHonorRankingsResponseBody response) => NotBuilt();
    public void UpdateGoldRankings(GoldRankingsResponseBody response) => NotBuilt();
    public void UpdateLevelRankings(LevelRankingsResponseBody response) => NotBuilt();
}
