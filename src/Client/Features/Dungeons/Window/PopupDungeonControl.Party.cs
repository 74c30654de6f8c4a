namespace Zererizoz.Client;

// The party and the sky page.
public sealed partial class PopupDungeonControl
{
    public readonly Signal CursedDockListEvent = new(), FallenCityListEvent = new(), SecretChamberListEvent = new(), CursedDockExitEvent = new(),
        FallenCityExitEvent = new(), SecretChamberExitEvent = new(), SkyDungeonExitEvent = new(), PartyDungeonMemberChangeReadyEvent = new();

    /// <summary>Whether the party starts by itself, and the battle power that it asks for.</summary>
    public readonly Signal<bool, int> CursedDockCreateEvent = new(), FallenCityCreateEvent = new(), SecretChamberCreateEvent = new();

    /// <summary>With the party.</summary>
    public readonly Signal<long> CursedDockEnterEvent = new(), FallenCityEnterEvent = new(), SecretChamberEnterEvent = new();

    /// <summary>With the member.</summary>
    public readonly Signal<int> PartyDungeonBanishMemberEvent = new(), PartyDungeonChangeMasterEvent = new();

    // The sky dungeons' name their dungeon last.
    public readonly Signal<int> SkyDungeonListEvent = new();
    public readonly Signal<bool, int, int> SkyDungeonCreateEvent = new();
    public readonly Signal<long, int> SkyDungeonEnterEvent = new();

    static bool HasPartyPages()
    {
        NotBuiltWindow();
        return false;
    }

    public void SelectPartDungeon(int nDungeonType) => NotBuilt();
    public void SetPartyDungeonAdvertiseButtonActivation(bool bActive) => NotBuilt();
    public void UpdateCursedDockCreate(long instanceid) => NotBuilt();
    public void UpdateCursedDockEnter() => NotBuilt();
    public void UpdateCursedDockList() => NotBuilt();
    public void UpdateFallenCityCreate(FallenCityCreateResponseBody body, int returnCode) => NotBuilt();
    public void UpdateFallenCityEnter(FallenCityEnterResponseBody body, int returnCode) => NotBuilt();
    public void UpdateFallenCityList(FallenCityListResponseBody body, int returnCode) => NotBuilt();
    public void UpdateSecretChamberCreate(SecretChamberCreateResponseBody body, int returnCode) => NotBuilt();
    public void UpdateSecretChamberEnter(SecretChamberEnterResponseBody body, int returnCode) => NotBuilt();
    public void UpdateSecretChamberList(SecretChamberListResponseBody body, int returnCode) => NotBuilt();
    public void UpdatePartyButtonTextAndListener() => NotBuilt();
    public void UpdatePartyDungeonAddMember(PDAccountHero hero) => NotBuilt();
    public void UpdatePartyDungeonBanishMember(int id) => NotBuilt();
    public void UpdatePartyDungeonChangeMaster() => NotBuilt();
    public void UpdatePartyDungeonChangeMaster(int masterId) => NotBuilt();
    public void UpdatePartyDungeonCheckExistingMember(int id) => NotBuilt();
    public void UpdatePartyDungeonMemberChangeReady() => NotBuilt();
    public void UpdatePartyDungeonMemberChangeReady(int id, bool isready) => NotBuilt();
    public void UpdateSkyDungeonCreate(SkyDungeonCreateResponseBody body) => NotBuilt();
    public void UpdateSkyDungeonEnter(SkyDungeonEnterResponseBody body) => NotBuilt();
    public void UpdateSkyDungeonList(SkyDungeon dungeon) => NotBuilt();
    public void UpdateViewAdvertisementRewardReceive() => NotBuilt();
}
