/*
 * Carries out what concerns the hero's own party: founding, leaving, settings, applications,
 * refusals and news of loot. A Send method posts a command, and the matching Response method
 * changes Hero.MyParty before it tells Ui, which draws from that state. Where a change needs what
 * was asked for, it is read back with Request. Hero.PartyLocation remembers where the hero was
 * when he founded or joined, and LeaveParty clears it together with the party.
 */
namespace Zererizoz.Client;

// Founding a party, applying to one, and what its leader decides.
public partial class GameUIController
{
    /// <summary>
    /// Shows the text for an index of this table, not for a raw return code; PartyRefusals
    /// translates codes first. The keys run on from 054 for 1 to 065 for 12, then jump: 13 is 070
    /// and 14 is 043. 0 or an unknown index shows nothing.
    /// </summary>
    public void PartyException(int index)
    {
        string key = index switch
        {
            1 => "A17_TXT_054", 2 => "A17_TXT_055", 3 => "A17_TXT_056", 4 => "A17_TXT_057", 5 => "A17_TXT_058", 6 => "A17_TXT_059", 7 => "A17_TXT_060",
            8 => "A17_TXT_061", 9 => "A17_TXT_062", 10 => "A17_TXT_063", 11 => "A17_TXT_064", 12 => "A17_TXT_065", 13 => "A17_TXT_070", 14 => "A17_TXT_043",
            _ => null,
        };
        if (key != null) Toast(key);
    }

    /// <summary>Whom or what the player has chosen may be gone, so the list that he sees is asked for anew.</summary>
    /// <param name="indexes">of the texts, for the return codes from 101 on.</param>
    internal Action<int> PartyRefusals(params int[] indexes) => code =>
    {
        // Made with (1, 6, 3), code 102 gives index 6: a toast and no new list. Code 103 gives 3:
        // a toast and a new list. Codes before 101 or past the last index give 0, and nothing
        // happens.
        const int inParty = 1, inNone = 2, notLeader = 6;
        int index = indexes.ElementAtOrDefault(code - 101);
        PartyException(index);
        // These three tell of the hero's own standing, not of a choice that has gone, so the list
        // needn't be fetched again.
        if (index is not (0 or inParty or inNone or notLeader)) Ui.RelistParty();
    };

    // --- The hero's own party ---

    public void SendPartyCreate() => SendGenericCommand(new PartyCreateCommandBody());

    public void ResponsePartyCreate(PartyCreateResponseBody body)
    {
        Hero.MyParty = new(body.instanceId)
        {
            LeaderId = Hero.CharacterAccountId, AutoAccept = body.autoAccept, DistributeType = body.distributionType, PartyMemberList = { OwnMember() },
        };
        // Kept so that EventPartyMemberBanished can tell whether the hero is still in the same
        // place.
        Hero.PartyLocation = Whereabouts.InScene;
        Toast("A17_TXT_076");
        Ui.UpdatePartyCreate();
    }

    public void SendMyParty() => SendGenericCommand(new PartyMyPartyCommandBody());

    public void ResponseMyParty(PartyMyPartyResponseBody body)
    {
        // The hero may have left before the reply came; then it is ignored.
        if (Hero.MyParty is not { } party) return;
        (party.AutoAccept, party.DistributeType, party.LeaderId) = (body.autoAccept, body.distributionType, body.masterId);
        // The list is refilled within the same Party object, so its ApplicationList survives.
        party.PartyMemberList.Clear();
        party.PartyMemberList.AddRange(body.members.Select(member => new PartyMember(member)));
        Ui.UpdateMyParty();
    }

    public void SendPartyExit() => SendGenericCommand(new PartyExitCommandBody());

    public void ResponsePartyExit()
    {
        // Chosen before LeaveParty, which clears the party that tells whether he led it. Without a
        // party the second text is shown.
        Toast(Hero.MyParty?.IsLeader(Hero.CharacterAccountId) == true ? "A17_TXT_071" : "A17_TXT_073");
        LeaveParty();
        Ui.UpdatePartyExit();
    }

    public void EventPartyMemberBanished()
    {
        // Must run before LeaveParty, which sets PartyLocation to None. In the place where he
        // joined the toast comes at once, elsewhere with a delay.
        if (Whereabouts.InScene == Hero.PartyLocation) Toast("A17_TXT_072");
        else Ui.Run(Ui.DisplayToastMessageWithDelay(Say("A17_TXT_074")));
        LeaveParty();
        Ui.EventPartyMemberBanished();
    }

    /// <summary>
    /// Shared by leaving and being banished, and harmless without a party: the list is then empty
    /// and nobody is marked.
    /// </summary>
    void LeaveParty()
    {
        Ui.AllRemovePartyMemberOnMap(); // as long as it is known who they are
        // Taken before the party is cleared, because the loop below needs the former members.
        var members = Hero.MyParty?.PartyMemberList ?? [];
        (Hero.MyParty, Hero.PartyLocation) = (null, PlayerLocation.None);
        // After the party is cleared, so that each former member is marked anew as one who no
        // longer belongs to it.
        foreach (var member in members) InGameController.Inst.MarkCompanion(member.AccountHeroId);
    }

    // --- The leader ---

    public void SendPartySettingsChange(bool acceptsAutomatically, int distributionType)
    {
        Log.Info($"{acceptsAutomatically} :: {distributionType}");
        SendGenericCommand(new PartySettingsChangeCommandBody { autoAccept = acceptsAutomatically, distributionType = distributionType });
    }

    public void ResponsePartySettingsChange()
    {
        // The settings come from the command that was sent, and the party takes them only now that
        // the server has agreed.
        var asked = Request<PartySettingsChangeCommandBody>();
        Hero.MyParty?.Change(asked.autoAccept, asked.distributionType);
        // The party has changed in either case; only the refresh of the window is left out while
        // IsAskedAnew holds.
        if (!Config.ListSendedCommands.IsAskedAnew) Ui.UpdatePartySettingsChange();
    }

    public void EventPartySettingsChange(SEBPartySettingsChangeEventBody body)
    {
        Hero.MyParty?.Change(body.autoAccept, body.distributionType);
        Ui.EventPartySettingsChange();
    }

    public void SendPartyBanish(int memberId) => SendGenericCommand(new PartyBanishCommandBody { targetMemberId = memberId });

    public void ResponsePartyBanish()
    {
        // The member is known from the command; he leaves the list, the map and the companion
        // marks before the window is redrawn.
        RemovePartyMember(Request<PartyBanishCommandBody>().targetMemberId);
        Ui.UpdatePartyBanish();
    }

    public void SendPartyChangeMaster(int memberId) => SendGenericCommand(new PartyChangeMasterCommandBody { targetMemberId = memberId });

    public void ResponsePartyChangeMaster()
    {
        // Leadership passes on the reply, not on sending, so a refused command leaves the old
        // leader in place.
        Hero.MyParty?.ChangePartyMaster(Request<PartyChangeMasterCommandBody>().targetMemberId);
        Ui.UpdatePartyChangeMaster();
    }

    // --- Applications ---

    public void SendPartyApply(long instanceId) => SendGenericCommand(new PartyApplyCommandBody { instanceId = instanceId });

    public void ResponsePartyApply(PartyApplyResponseBody body)
    {
        Toast(body.accepted ? "A17_TXT_075" : "A17_TXT_042");
        // Not accepted means that nothing is joined yet; a later acceptance arrives through
        // EventPartyApplicationAccepted.
        if (!body.accepted) return;
        JoinParty(new(body.instanceId) { LeaderId = body.masterId, AutoAccept = body.autoAccept, DistributeType = body.distributionType }, body.members);
        // Remembered as when founding, for the test in EventPartyMemberBanished.
        Hero.PartyLocation = Whereabouts.InScene;
        Ui.UpdatePartyApply(true);
    }

    public void EventPartyApplicationAccepted(SEBPartyApplicationAcceptedEventBody body)
    {
        JoinParty(new(body.partyInstanceId) { LeaderId = body.masterId, AutoAccept = body.autoAccept, DistributeType = body.distributionType }, body.members);
        Ui.EventPartyApplicationAccepted();
    }

    public void EventPartyApplicationReceived(SEBPartyApplicationReceivedEventBody body)
    {
        // Only the id is kept; the applicants' details come with ResponsePartyApplicationList.
        Hero.MyParty?.ApplicationList.Add(body.appId);
        Ui.EventPartyApplicationReceived();
    }

    public void SendPartyApplicationList() => SendGenericCommand(new PartyApplicationListCommandBody());

    /// <summary>An applicant who has gone elsewhere meanwhile waits no longer.</summary>
    public void ResponsePartyApplicationList(PartyApplicationListResponseBody body)
    {
        // Only removes: with 4 and 7 stored and 7 and 9 in the reply, 7 remains and 9 isn't added.
        // The window gets the full reply.
        Hero.MyParty?.ApplicationList.RemoveAll(id => !body.apps.Any(application => application.id == id));
        Ui.UpdatePartyApplicationList(body.apps);
    }

    public void SendPartyAccept(long applicationId) => SendOnce(new PartyAcceptCommandBody { appId = applicationId });
    public void SendPartyReject(long applicationId) => SendOnce(new PartyRejectCommandBody { appId = applicationId });
    public void ResponsePartyAccept() => Ui.UpdatePartyAccept(Answered(Request<PartyAcceptCommandBody>().appId));
    public void ResponsePartyReject() => Ui.UpdatePartyReject(Answered(Request<PartyRejectCommandBody>().appId));

    /// <summary>
    /// Takes the application off the party's list and hands its id back, so the window can be told
    /// of the same one in a single expression.
    /// </summary>
    static long Answered(long appId)
    {
        Hero.MyParty?.ApplicationList.Remove(appId);
        return appId;
    }

    // --- Who is around ---

    public void SendPartySurroundingPartyList() => SendGenericCommand(new PartySurroundingPartyListCommandBody());
    public void SendPartySurroundingUserList() => SendGenericCommand(new PartySurroundingUserListCommandBody());
    /// <summary>
    /// Neither this list nor the next is stored: it goes straight to Ui, which passes it on only to
    /// an open window.
    /// </summary>
    public void ResponsePartySurroundingPartyList(PartySurroundingPartyListResponseBody body) => Ui.UpdatePartySurroundingPartyList(body.partyInsts);
    public void ResponsePartySurroundingUserList(PartySurroundingUserListResponseBody body) => Ui.UpdatePartySurroundingUserList(body.users);

    // --- Loot ---

    public void ReceivePartyDropObjectAcquiredEvent(SEBPartyDropObjectAcquiredEventBody body)
    {
        // Without a party, or for a member no longer in its list, there is neither toast nor chat
        // line.
        if (Hero.MyParty?.GetPartyMember(body.memberId) is not { } member) return;
        // A missing drop object or another type gives an empty name; a gear or item id not found
        // in Config gives null.
        string thing = body.dropObject?.type switch
        {
            PDPartyAcquiredDropObject.kType_Gear => Config.GearList.Find(body.dropObject.eq_gearId)?.Name,
            PDPartyAcquiredDropObject.kType_Item => Config.ItemList.Find(body.dropObject.itemId)?.Name,
            _ => "",
        };
        // Only the hero's own find gets a toast; the chat line below is for finds of other members
        // as well.
        if (member.AccountHeroId == Hero.CharacterAccountId) Toast("A07_TXT_121", thing, 1);
        // The wording follows the party's way of sharing: turn and chance use one text, while dice
        // adds the finder's number and the hero's own.
        EventChat(Chat.Notice(Hero.MyParty.DistributeType switch
        {
            LootSharing.InTurn or LootSharing.ByChance => Say("A17_TXT_069", member.Name, thing),
            LootSharing.ByDice => Say("A17_TXT_068", body.diceNumber, member.Name, thing, body.myDiceNumber),
            _ => "",
        }));
    }
}
