namespace Zererizoz.Client;

// What passes between the dungeon window's party and sky pages and the request controller.
public sealed partial class GameUI
{
    void WireDungeonParties(PopupDungeonControl window)
    {
        window.CursedDockListEvent.On(this, Requests.SendCursedDockList);
        window.CursedDockCreateEvent.On(this, Requests.SendCursedDockCreate);
        window.CursedDockEnterEvent.On(this, Requests.SendCursedDockEnter);
        window.CursedDockExitEvent.On(this, Requests.SendCursedDockExit);
        window.FallenCityListEvent.On(this, Requests.SendFallenCityList);
        window.FallenCityCreateEvent.On(this, Requests.SendFallenCityCreate);
        window.FallenCityEnterEvent.On(this, Requests.SendFallenCityEnter);
        window.FallenCityExitEvent.On(this, Requests.SendFallenCityExit);
        window.SecretChamberListEvent.On(this, Requests.SendSecretChamberList);
        window.SecretChamberCreateEvent.On(this, Requests.SendSecretChamberCreate);
        window.SecretChamberEnterEvent.On(this, Requests.SendSecretChamberEnter);
        window.SecretChamberExitEvent.On(this, Requests.SendSecretChamberExit);
        window.SkyDungeonListEvent.On(this, Requests.SendSkyDungeonList);
        window.SkyDungeonCreateEvent.On(this, Requests.SendSkyDungeonCreate);
        window.SkyDungeonEnterEvent.On(this, Requests.SendSkyDungeonEnter);
        window.SkyDungeonExitEvent.On(this, Requests.SendSkyDungeonExit);
        window.PartyDungeonMemberChangeReadyEvent.On(this, Requests.SendPartyDungeonMemberChangeReady);
        window.PartyDungeonChangeMasterEvent.On(this, Requests.SendPartyDungeonChangeMaster);
        window.PartyDungeonBanishMemberEvent.On(this, Requests.SendPartyDungeonBanishMember);
    }

    /// <summary>A gathered party isn't left by closing all windows: the player is asked, once nothing else covers the room.</summary>
    /// <returns>whether there is such a party.</returns>
    bool KeepRoom()
    {
        if (IsSceneChanging || DungeonPopup is not { hasParty: true } room) return false;
        if (!HasWindowsApartFrom(DungeonWindow)) room.AskOrStay();
        return true;
    }

    /// <summary>Only a change of scenes may take the room away without the hero's leaving it.</summary>
    void LeaveDungeonRoom()
    {
        if (!IsSceneChanging && DungeonPopup.hasParty) DungeonPopup.OnClickLeaveParty();
        DungeonPopup.ReadyToMoveOut();
    }

    // --- Finding a party ---

    public void SendCursedDockCreate() => Requests.SendCursedDockCreate(autoStart: true, Hero.BattlePower);

    public void UpdatePartyList(IPartyDungeon dungeon) => TellDungeons(window => window.UpdatePartyList(dungeon));
    public void CloseCreatePartyDialog() => TellDungeons(window => window.ClosePartyPopup());

    /// <summary>Nobody is left in a room that he can't see.</summary>
    public void UpdatePartyRoom(IPartyDungeon dungeon)
    {
        OpenDungeonPopup();
        TellDungeons(window => window.UpdatePartyRoom(dungeon));
    }

    // --- In the party ---

    public void UpdatePartyDungeonMemberChangeReady(int id, bool isready) => TellDungeons(window => window.UpdatePartyDungeonMemberChangeReady(id, isready));
    public void UpdatePartyDungeonBanishMember(int id) => TellDungeons(window => window.UpdatePartyDungeonBanishMember(id));
    public void UpdatePartyDungeonAddMember(PDAccountHero hero) => TellDungeons(window => window.UpdatePartyDungeonAddMember(hero));
    public void UpdatePartyDungeonCheckExistingMember(int id) => TellDungeons(window => window.UpdatePartyDungeonCheckExistingMember(id));

    /// <summary>The hero has handed the party over, and is a member like the others.</summary>
    public void HandOverParty(int masterId)
    {
        Hero.partyDungeonReady = false;
        Requests.SendPartyDungeonMemberChangeReady();
        UpdatePartyDungeonChangeMaster(masterId);
    }

    /// <summary>The new master may advertise at once.</summary>
    public void UpdatePartyDungeonChangeMaster(int masterId)
    {
        PartyAdvertising.StopAdvertiseTimer();
        TellDungeons(window => window.UpdatePartyDungeonChangeMaster(masterId));
    }

    /// <summary>Who has lost his link in a run needn't look for the way back.</summary>
    public void AskBackIntoFight(RunCall call)
    {
        if (Config.ModeAt(call.Mode) is not { } mode) return;
        App.Part<KeptPlace>().Keep(call);
        App.Part<PartyClock>().Set(mode as IPartyDungeon ?? Config.SkyDungeonList.Find(call.DungeonId), call.RunId, call.EndsAt.DateTime);
        Confirm(Say(mode.IsLeftAtWill ? "INVITATION_DESC_0004" : "INVITATION_DESC_0003", mode.NameOf(call)), () => mode.GoBack(call));
    }

    public PartyAdvertising PartyAdvertising { get; } = new();

    // --- Called by name only ---

    public void SendPartyDungeonAdvertise() => PartyAdvertising.SendPartyDungeonAdvertise();
    public void UpdatePartyDungeonAdvertise() => PartyAdvertising.UpdatePartyDungeonAdvertise();
}
