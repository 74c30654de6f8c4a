namespace Zererizoz.Client;

sealed class PartyCreateHandler(GameUIController ui) : ReplyHandler<PartyCreateResponseBody>(ui.ResponsePartyCreate, ui.PartyRefusals(1), "GameUIController");

sealed class PartyExitHandler(GameUIController ui) : ReplyHandler<PartyExitResponseBody>(ui.ResponsePartyExit, ui.PartyRefusals(2));

sealed class PartyApplyHandler(GameUIController ui) : ReplyHandler<PartyApplyResponseBody>(ui.ResponsePartyApply, ui.PartyRefusals(1, 3, 4, 5));

sealed class PartyAcceptHandler(GameUIController ui)
    : ReplyHandler<PartyAcceptResponseBody>(ui.ResponsePartyAccept, ui.PartyRefusals(2, 6, 7, 11, 5), "GameUIController");

sealed class PartyRejectHandler(GameUIController ui)
    : ReplyHandler<PartyRejectResponseBody>(ui.ResponsePartyReject, ui.PartyRefusals(2, 6, 10), "GameUIController");

sealed class PartyMyPartyHandler(GameUIController ui) : ReplyHandler<PartyMyPartyResponseBody>(ui.ResponseMyParty, ui.PartyRefusals(2));

sealed class PartyBanishHandler(GameUIController ui)
    : ReplyHandler<PartyBanishResponseBody>(ui.ResponsePartyBanish, ui.PartyRefusals(2, 6, 9), "GameUIController");

sealed class PartyChangeMasterHandler(GameUIController ui)
    : ReplyHandler<PartyChangeMasterResponseBody>(ui.ResponsePartyChangeMaster, ui.PartyRefusals(2, 6, 9), "GameUIController");

/// <summary>After a refusal the window shows the settings as they are.</summary>
sealed class PartySettingChangeHandler(GameUIController ui)
    : ReplyHandler<PartySettingsChangeResponseBody>(ui.ResponsePartySettingsChange, ui.PartyRefusals(2) + (_ => Ui.UpdatePartySettingsChange()));

sealed class PartyInviteHandler(GameUIController ui)
    : ReplyHandler<PartyInviteResponseBody>(ui.ResponsePartyInvite, ui.PartyRefusals(2, 6, 9, 11, 12, 13, 14, 3));

sealed class PartyInvitationAcceptHandler(GameUIController ui)
    : ReplyHandler<PartyInvitationAcceptResponseBody>(ui.ResponsePartyInvitationAccept, ui.PartyRefusals(4, 5, 1, 13), "GameUIController");

sealed class PartyInvitationRejectHandler(GameUIController ui) : ReplyHandler<PartyInvitationRejectResponseBody>(ui.ResponsePartyInvitationReject);

sealed class PartyApplicationListHandler(GameUIController ui)
    : ReplyHandler<PartyApplicationListResponseBody>(ui.ResponsePartyApplicationList, ui.PartyRefusals(2, 6), "GameUIController");

sealed class PartySurroundingPartyListHandler(GameUIController ui) : ReplyHandler<PartySurroundingPartyListResponseBody>(ui.ResponsePartySurroundingPartyList);

sealed class PartySurroundingUserListHandler(GameUIController ui) : ReplyHandler<PartySurroundingUserListResponseBody>(ui.ResponsePartySurroundingUserList);

// --- Events ---

sealed class PartyApplicationReceivedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBPartyApplicationReceivedEventBody>(ui.EventPartyApplicationReceived, log: nameof(SEBPartyApplicationReceivedEventBody));

sealed class PartyApplicationAcceptedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBPartyApplicationAcceptedEventBody>(ui.EventPartyApplicationAccepted, log: nameof(SEBPartyApplicationAcceptedEventBody));

sealed class PartyMemberBanishedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBPartyMemberBanishedEventBody>(_ => ui.EventPartyMemberBanished(), log: ClassName);

sealed class PartySettingsChangeEventHandler(GameUIController ui)
    : ServerEventHandler<SEBPartySettingsChangeEventBody>(ui.EventPartySettingsChange, log: ClassName);

sealed class PartyDropObjectAcquiredEventHandler(GameUIController ui)
    : ServerEventHandler<SEBPartyDropObjectAcquiredEventBody>(ui.ReceivePartyDropObjectAcquiredEvent);

sealed class PartyInviteEventHandler(GameUIController ui) : ServerEventHandler<SEBPartyInviteEventBody>(ui.EventPartyInvite, log: ClassName);

sealed class PartyInvitationRejectEventHandler(GameUIController ui)
    : ServerEventHandler<SEBPartyInvitationRejectEventBody>(ui.PartyInvitationRejectEvent, log: ClassName);

sealed class PartyMemberEnterEventHandler(GameUIController ui)
    : ServerEventHandler<SEBPartyMemberEnterEventBody>(ui.EventPartyMemberEnter, log: nameof(SEBPartyMemberEnterEventBody));

sealed class PartyMemberExitEventHandler(GameUIController ui)
    : ServerEventHandler<SEBPartyMemberExitEventBody>(ui.EventPartyMemberExit, log: nameof(SEBPartyMemberExitEventBody));

sealed class PartyMasterChangedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBPartyMasterChangedEventBody>(ui.EventPartyMasterChanged, log: ClassName);
