namespace Zererizoz.Client;

public sealed partial class PopupTrainingControl : Behaviour
{
    public readonly Signal DararTombEnterEvent = new(), TradeShipEnterEvent = new(), BossAnnihilationEnterEvent = new(), ArenaEnterEvent = new(),
        TournamentArenaTrialEnterEvent = new(), TeamBattleFieldEnterEvent = new(), GuildBattleFieldEnterEvent = new();

    public void ChangeFieldBossStatus(bool isSpawned, int continentId) => NotBuilt();
    public void DisplayMenuPage(int nPage) => NotBuilt();
    public void SleepFieldOfHonor() => NotBuilt();
    public void RevivalFieldOfHonor() => NotBuilt();
    public void SetMark(bool isActive, int toggleIndex) => NotBuilt();
    public void SetMarkButtonMenu(bool isActive, int toggleIndex, int buttonIndex) => NotBuilt();
}
