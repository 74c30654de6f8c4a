namespace Zererizoz.Client;

public sealed partial class GameUI
{
    [Child(".")] public DeathTips DeathTips { get; private set; }
    [Child(".")] public DeathGoals DeathGoals { get; private set; }

    [Child(".")] public DeathPanel DeathPanel { get; private set; }
    public void OpenDeadPopup(string sNm) => DeathPanel.OpenDeadPopup(sNm);
    public void CloseDeadPopup() => DeathPanel.CloseDeadPopup();
    public void CloseTournamentArenaDeadPopup() => DeathPanel.CloseTournamentArenaDeadPopup();
    public void ReActiveRevivalDeadPopupButton() => DeathPanel.ReActiveRevivalDeadPopupButton();
}
