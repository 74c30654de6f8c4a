namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupDungeonControl> DungeonWindow = new("gui_popupdungeon", "PanelPopupDungeon", Popup.DungeonStory) { IsNotBuilt = true };

    public PopupDungeonControl m_popDungeonCtrl => Find(DungeonWindow);

    public void CloseDungeonPopup() => NotBuilt();
    public void GoToCursedDock() => NotBuilt();
    public void GoToStoryDungeon() => NotBuilt();
    public void OpenDungeonPopup() => NotBuiltWindow();
    public void OpenDungeonPopup(int nType) => NotBuiltWindow();
    public void GoToFallenCity() => NotBuilt();
    public void GoToSecretChamber() => NotBuilt();
    public void OnCloseDungeonPopup() => NotBuilt();
    public void SendCursedDockCreate() => SendCursedDockCreate(true, Config.SelectedPlayCharacter.BattlePower);
    public void SendCursedDockCreate(bool autoStart, int battlePower) => NotBuiltWindow();
    public void SendCursedDockEnter(long id) => NotBuilt();
    public void SendCursedDockExit() => NotBuilt();
    public void SendCursedDockList() => NotBuilt();
    public void SendExpDungeonInfo() => NotBuilt();
    public void SendFallenCityCreate(object autoStart, object requiredBattlePower) => NotBuilt();
    public void SendFallenCityEnter(long instanceId) => NotBuilt();
    public void SendFallenCityExit() => NotBuilt();
    public void SendFallenCityList() => NotBuilt();
    public void SendGoldDungeonInfo() => NotBuilt();
    public void SendPartyDungeonAdvertise() => NotBuilt();
    public void SendPartyDungeonBanishMember(int id) => NotBuilt();
    public void SendPartyDungeonChangeMaster(int id) => NotBuilt();
    public void SendPartyDungeonMemberChangeReady() => NotBuilt();
    public void SendSecretChamberCreate(object autoStart, object requiredBattlePower) => NotBuilt();
    public void SendSecretChamberEnter(long instanceId) => NotBuilt();
    public void SendSecretChamberExit() => NotBuilt();
    public void SendSecretChamberList() => NotBuilt();
    public void SendSkyDungeonCreate(object autoStart, object requiredBattlePower, int nDungeonId) => NotBuilt();
    public void SendSkyDungeonEnter(int instanceId, int nDungeonId) => NotBuilt();
    public void SendSkyDungeonExit() => NotBuilt();
    public void SendSkyDungeonList(int nDungeonID) => NotBuilt();
    public void SendStoryDungeonInfo(int id) => NotBuilt();
    public void SendStoryDungeonSweep(int id, object difficulty) => NotBuilt();
    public void UpdateCursedDockEnter() => NotBuilt();
    public void UpdateCursedDockList() => NotBuilt();
    public void UpdateExpDungeonInfo(object expDungeonInfoResponseBody) => NotBuilt();
    public void UpdateFallenCityCreate(FallenCityCreateResponseBody body, int returnCode) => NotBuilt();
    public void UpdateFallenCityEnter(FallenCityEnterResponseBody body, int returnCode) => NotBuilt();
    public void UpdateFallenCityList(FallenCityListResponseBody body, int returnCode) => NotBuilt();
    public void UpdateGoldDungeonInfo(object goldDungeonInfoResponseBody) => NotBuilt();
    public void UpdatePartyDungeonAddMember(PDAccountHero hero) => NotBuilt();
    public void UpdatePartyDungeonBanishMember(int id) => NotBuilt();
    public void UpdatePartyDungeonChangeMaster() => NotBuilt();
    public void UpdatePartyDungeonCheckExistingMember(int id) => NotBuilt();
    public void UpdatePartyDungeonMemberChangeReady() => NotBuilt();
    public void UpdateSecretChamberCreate(SecretChamberCreateResponseBody body, int returnCode) => NotBuilt();
    public void UpdateSecretChamberEnter(SecretChamberEnterResponseBody body, int returnCode) => NotBuilt();
    public void UpdateSecretChamberList(SecretChamberListResponseBody body, int returnCode) => NotBuilt();
    public void UpdateSkyDungeonCreate(SkyDungeonCreateResponseBody body) => NotBuilt();
    public void UpdateSkyDungeonEnter(SkyDungeonEnterResponseBody body) => NotBuilt();
    public void UpdateSkyDungeonList(object dungeon) => NotBuilt();
    public void UpdateStoryDungeonInfo(object storyDungeonInfoResponseBody) => NotBuilt();
    public void UpdateStoryDungeonSweep() => NotBuilt();
}
