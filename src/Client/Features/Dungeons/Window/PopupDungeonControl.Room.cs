namespace Zererizoz.Client;

// The room of the hero's own party, in place of the list. It lasts until the scene changes.
public sealed partial class PopupDungeonControl
{
    /// <summary>The items of a member's menu.</summary>
    enum BUTTONTYPE { INQUIRY, BANISH, APPOINT_MASTER }

    /// <summary>The member whose menu was opened last.</summary>
    int chosenHeroId = -1;

    bool startsByItself = true;

    /// <summary>Null unless the room is shown.</summary>
    DungeonParty OwnParty => hasParty ? DungeonParty.OwnIn(Chosen) : null;

    bool IsMaster => OwnParty?.MemberList is [var first, ..] && first.accountHeroId == Hero.CharacterAccountId;
    bool AreAllReady => OwnParty.MemberList.Skip(1).All(member => member.partyDungeonReady);

    /// <summary>The hero has founded or joined a party. The window turns to its dungeon, whatever he has looked at since he asked.</summary>
    public void UpdatePartyRoom(IPartyDungeon dungeon)
    {
        Hero.IsDungeonParty = hasParty = true;
        ClosePartyPopup();
        tabs.Show(dungeon is SkyDungeon ? SkyPage : PartyPage);
        Mark(dungeon);
        close.Does(() => OpenExitPopup(ExitType.CLOSE));
        PartyPageView.Offer(partyPage.Other, IsSky ? "A07_BTN_114" : "A07_BTN_080", OnClickLeaveParty);
        ShowRoom();
    }

    void ShowRoom()
    {
        partyPage.ShowMembers(OwnParty, IsSky, OpenMemberMenu);
        partyPage.Menu[(int)BUTTONTYPE.BANISH].Object.Active = partyPage.Menu[(int)BUTTONTYPE.APPOINT_MASTER].Object.Active = IsMaster;
        if (IsMaster) PartyPageView.Offer(partyPage.Main, "A07_BTN_081", StartPartyDungeon);
        else PartyPageView.Offer(partyPage.Main, Hero.partyDungeonReady ? "A07_BTN_079" : "A07_BTN_078", PartyDungeonMemberChangeReadyEvent.Raise);
        if (Ui.PartyAdvertising.ButtonTimer == null || !IsMaster) SetPartyDungeonAdvertiseButtonActivation(true);
    }

    /// <summary>Only a master's button can be on.</summary>
    public void SetPartyDungeonAdvertiseButtonActivation(bool isActive)
    {
        if (partyPage != null) partyPage.Advertise.IsInteractable = isActive && IsMaster;
    }

    void OpenMemberMenu(PDAccountHero member, SceneObject card)
    {
        if (member.accountHeroId == Hero.CharacterAccountId) return;
        chosenHeroId = member.accountHeroId;
        partyPage.Menu.Switch(card, toTheLeft: OwnParty.MemberList.IndexOf(member) > DungeonParty.MemberMaxCount / 2);
    }

    void StartPartyDungeon()
    {
        if (AreAllReady) Ui.Run(Ui.SceneChanger.LoadScene, Chosen.SceneName);
        else Ui.Tell("A07_TXT_091");
    }

    // --- News of the party ---

    void ChangeParty(Action<DungeonParty> change)
    {
        if (OwnParty is not { } party) return;
        change(party);
        ShowRoom();
    }

    public void UpdatePartyDungeonMemberChangeReady(int id, bool isready)
    {
        ChangeParty(party => party.Member(id)?.partyDungeonReady = isready);
        if (startsByItself && IsMaster && OwnParty.MemberList.Count == DungeonParty.MemberMaxCount && AreAllReady) StartPartyDungeon();
    }

    public void UpdatePartyDungeonChangeMaster(int masterId) => ChangeParty(party =>
    {
        partyPage.Menu.TakeAway();
        party.MoveToFront(masterId);
        party.SetMasterId(masterId);
        party.Member(masterId)?.partyDungeonReady = false;
    });

    public void UpdatePartyDungeonAddMember(PDAccountHero hero) => ChangeParty(party => party.MemberList.Add(hero));

    public void UpdatePartyDungeonCheckExistingMember(int id) => ChangeParty(party =>
    {
        if (party.MemberList.RemoveAll(member => member.accountHeroId == id) > 0) partyPage.Menu.TakeAway();
    });

    public void UpdatePartyDungeonBanishMember(int id)
    {
        UpdatePartyDungeonCheckExistingMember(id);
        if (id == Hero.CharacterAccountId) UpdateLeaveState();
    }

    // --- Called by name only ---

    public void UpdatePartyDungeonExit() => UpdateLeaveState();
}
