namespace Zererizoz.Client;

public sealed partial class GameUI
{
    internal int m_nDeadSec = 10; // until the fallen hero leaves by himself

    public void CloseDeadPopup() => NotBuilt();
    public void CloseTournamentArenaDeadPopup() => NotBuilt();
    public void CountdownAlertPopup(SceneObject goPopup, string text, object format, object flTime) => NotBuilt();
    public void GoToFreeRevive() => NotBuilt();
    public void GoToRevive() => NotBuilt();
    public void GoToReviveInTournamentArena(bool isTrial) => NotBuilt();
    public void GoToTown(bool bShowDeadTip) => NotBuilt();
    public bool IsDeadTipLowLevelEntryAchieve() => NotBuilt<bool>();
    public bool IsDeadTipLowLevelEntryCompose() => NotBuilt<bool>();
    public bool IsDeadTipLowLevelEntryEnchant(int nSlotId) => NotBuilt<bool>();
    public bool IsDeadTipLowLevelEntryFame() => NotBuilt<bool>();
    public bool IsDeadTipLowLevelEntryFreePet() => NotBuilt<bool>();
    public bool IsDeadTipLowLevelEntryInherit() => NotBuilt<bool>();
    public bool IsDeadTipLowLevelEntryMonsterBook() => NotBuilt<bool>();
    public bool IsDeadTipLowLevelEntryPotion() => NotBuilt<bool>();
    public bool IsDeadTipLowLevelEntryUnequippedHeroGear() => NotBuilt<bool>();
    public void OpenBattlefieldDeadPopup() => NotBuilt();
    public void OpenDeadPopup(string sNm) => NotBuilt();
    public void OpenPopupProcess() => NotBuilt();
    public void OpenPopupProcessInTournamentArena() => NotBuilt();
    public void ReActiveRevivalDeadPopupButton() => NotBuilt();
    public void ReOpenDeadPopup() => NotBuilt();
    public void StartDeadCountDown() => NotBuilt();
    public void StartDeadCountDownInBattlefield() => NotBuilt();
    public void StartDeadCountDownInTournamentArena() => NotBuilt();
}
