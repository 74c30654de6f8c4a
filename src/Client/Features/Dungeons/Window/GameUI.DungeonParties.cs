namespace Zererizoz.Client;

// What passes between the dungeon window's party and sky pages and the request controller.
public sealed partial class GameUI
{
    void WireDungeonParties(PopupDungeonControl window)
    {
        window.CursedDockListEvent.On(this, SendCursedDockList);
        window.CursedDockCreateEvent.On(this, SendCursedDockCreate);
        window.CursedDockEnterEvent.On(this, SendCursedDockEnter);
        window.CursedDockExitEvent.On(this, SendCursedDockExit);
        window.FallenCityListEvent.On(this, SendFallenCityList);
        window.FallenCityCreateEvent.On(this, SendFallenCityCreate);
        window.FallenCityEnterEvent.On(this, SendFallenCityEnter);
        window.FallenCityExitEvent.On(this, SendFallenCityExit);
        window.SecretChamberListEvent.On(this, SendSecretChamberList);
        window.SecretChamberCreateEvent.On(this, SendSecretChamberCreate);
        window.SecretChamberEnterEvent.On(this, SendSecretChamberEnter);
        window.SecretChamberExitEvent.On(this, SendSecretChamberExit);
        window.SkyDungeonListEvent.On(this, SendSkyDungeonList);
        window.SkyDungeonCreateEvent.On(this, SendSkyDungeonCreate);
        window.SkyDungeonEnterEvent.On(this, SendSkyDungeonEnter);
        window.SkyDungeonExitEvent.On(this, SendSkyDungeonExit);
        window.PartyDungeonMemberChangeReadyEvent.On(this, SendPartyDungeonMemberChangeReady);
        window.PartyDungeonChangeMasterEvent.On(this, SendPartyDungeonChangeMaster);
        window.PartyDungeonBanishMemberEvent.On(this, SendPartyDungeonBanishMember);
    }

    /// <summary>A gathered party isn't left by closing all windows: the player is asked, once nothing else covers the room.</summary>
    /// <returns>whether there is such a party.</returns>
    bool KeepRoom()
    {
        if (IsSceneChanging || m_popDungeonCtrl is not { hasParty: true } room) return false;
        if (!HasWindowsApartFrom(DungeonWindow)) room.AskOrStay();
        return true;
    }

    /// <summary>Only a change of scenes may take the room away without the hero's leaving it.</summary>
    void LeaveDungeonRoom()
    {
        if (!IsSceneChanging && m_popDungeonCtrl.hasParty) m_popDungeonCtrl.OnClickLeaveParty();
        m_popDungeonCtrl.ReadyToMoveOut();
    }

    // --- Finding a party ---

    public void SendCursedDockList() => _controller.SendCursedDockList();
    public void SendCursedDockCreate(bool autoStart, int battlePower) => _controller.SendCursedDockCreate(autoStart, battlePower);
    public void SendCursedDockEnter(long instanceId) => _controller.SendCursedDockEnter(instanceId);
    public void SendCursedDockExit() => _controller.SendCursedDockExit();
    public void SendCursedDockCreate() => SendCursedDockCreate(true, Hero.BattlePower);

    public void SendFallenCityList() => _controller.SendFallenCityList();
    public void SendFallenCityCreate(bool autoStart, int battlePower) => _controller.SendFallenCityCreate(autoStart, battlePower);
    public void SendFallenCityEnter(long instanceId) => _controller.SendFallenCityEnter(instanceId);
    public void SendFallenCityExit() => _controller.SendFallenCityExit();

    public void SendSecretChamberList() => _controller.SendSecretChamberList();
    public void SendSecretChamberCreate(bool autoStart, int battlePower) => _controller.SendSecretChamberCreate(autoStart, battlePower);
    public void SendSecretChamberEnter(long instanceId) => _controller.SendSecretChamberEnter(instanceId);
    public void SendSecretChamberExit() => _controller.SendSecretChamberExit();

    public void SendSkyDungeonList(int nDungeonId) => _controller.SendSkyDungeonList(nDungeonId);
    public void SendSkyDungeonCreate(bool autoStart, int battlePower, int nDungeonId) => _controller.SendSkyDungeonCreate(autoStart, battlePower, nDungeonId);
    public void SendSkyDungeonEnter(long instanceId, int nDungeonId) => _controller.SendSkyDungeonEnter(instanceId, nDungeonId);
    public void SendSkyDungeonExit() => _controller.SendSkyDungeonExit();

    public void UpdatePartyList(IPartyDungeon dungeon) => TellDungeons(window => window.UpdatePartyList(dungeon));
    public void CloseCreatePartyDialog() => TellDungeons(window => window.ClosePartyPopup());

    /// <summary>Nobody is left in a room that he can't see.</summary>
    public void UpdatePartyRoom(IPartyDungeon dungeon)
    {
        OpenDungeonPopup();
        TellDungeons(window => window.UpdatePartyRoom(dungeon));
    }

    // --- In the party ---

    public void SendPartyDungeonMemberChangeReady() => _controller.SendPartyDungeonMemberChangeReady();
    public void SendPartyDungeonChangeMaster(int id) => _controller.SendPartyDungeonChangeMaster(id);
    public void SendPartyDungeonBanishMember(int id) => _controller.SendPartyDungeonBanishMember(id);
    public void UpdatePartyDungeonMemberChangeReady(int id, bool isready) => TellDungeons(window => window.UpdatePartyDungeonMemberChangeReady(id, isready));
    public void UpdatePartyDungeonBanishMember(int id) => TellDungeons(window => window.UpdatePartyDungeonBanishMember(id));
    public void UpdatePartyDungeonAddMember(PDAccountHero hero) => TellDungeons(window => window.UpdatePartyDungeonAddMember(hero));
    public void UpdatePartyDungeonCheckExistingMember(int id) => TellDungeons(window => window.UpdatePartyDungeonCheckExistingMember(id));

    /// <summary>The hero has handed the party over, and is a member like the others.</summary>
    public void HandOverParty(int masterId)
    {
        Hero.partyDungeonReady = false;
        SendPartyDungeonMemberChangeReady();
        TellDungeons(window => window.UpdatePartyDungeonChangeMaster(masterId));
        PartyAdvertising.StopAdvertiseTimer();
    }

    public void UpdatePartyDungeonChangeMaster(int masterId)
    {
        TellDungeons(window => window.UpdatePartyDungeonChangeMaster(masterId));
        TellDungeons(window => window.SetPartyDungeonAdvertiseButtonActivation(false));
        PartyAdvertising.StopAdvertiseTimer();
    }

    /// <summary>Who has lost his link in the middle of that party's fight needn't look for it in the chat.</summary>
    public void AskBackIntoFight(int dungeonType, long party)
    {
        if (App.Part<PartyClock>().IsRunningFor(party))
            Confirm(Say("INVITATION_DESC_0003", Say($"INVITATION_NAME_{dungeonType:0000}")),
                () => ForcedJoin.JoinParty(PopupDungeonControl.PartyPage, dungeonType, party));
    }

    // --- Party advertising ---

    public PartyAdvertising PartyAdvertising { get; } = new();
    public void SendPartyDungeonAdvertise() => PartyAdvertising.SendPartyDungeonAdvertise();
    public void UpdatePartyDungeonAdvertise() => PartyAdvertising.UpdatePartyDungeonAdvertise();
}
