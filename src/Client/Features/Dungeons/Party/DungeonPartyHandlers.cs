namespace Zererizoz.Client;

// The messages of dungeon parties that every play scene hears.

sealed class CursedDockListHandler(GameUIController ui) : ReplyHandler<CursedDockListResponseBody>(ui.ResponseCursedDockList, ui.RefusePartyList);
sealed class CursedDockCreateHandler(GameUIController ui)
    : ReplyHandler<CursedDockCreateResponseBody>(ui.ResponseCursedDockCreate, ui.RefusePartyCreation);
sealed class CursedDockEnterHandler(GameUIController ui) : ReplyHandler<CursedDockEnterResponseBody>(ui.ResponseCursedDockEnter, ui.RefusePartyEntry);
sealed class CursedDockExitHandler(GameUIController ui)
    : ReplyHandler<CursedDockExitResponseBody>(body => ui.UpdatePartyDungeonLeave(body.continentId), ui.RefusePartyExit);

sealed class FallenCityListHandler(GameUIController ui) : ReplyHandler<FallenCityListResponseBody>(ui.ResponseFallenCityList, ui.RefusePartyList);
sealed class FallenCityCreateHandler(GameUIController ui)
    : ReplyHandler<FallenCityCreateResponseBody>(ui.ResponseFallenCityCreate, ui.RefusePartyCreation);
sealed class FallenCityEnterHandler(GameUIController ui) : ReplyHandler<FallenCityEnterResponseBody>(ui.ResponseFallenCityEnter, ui.RefusePartyEntry);
sealed class FallenCityExitHandler(GameUIController ui)
    : ReplyHandler<FallenCityExitResponseBody>(body => ui.UpdatePartyDungeonLeave(body.continentId), ui.RefuseRoomExit);

sealed class SecretChamberListHandler(GameUIController ui) : ReplyHandler<SecretChamberListResponseBody>(ui.ResponseSecretChamberList, ui.RefusePartyList);
sealed class SecretChamberCreateHandler(GameUIController ui)
    : ReplyHandler<SecretChamberCreateResponseBody>(ui.ResponseSecretChamberCreate, ui.RefusePartyCreation);
sealed class SecretChamberEnterHandler(GameUIController ui) : ReplyHandler<SecretChamberEnterResponseBody>(ui.ResponseSecretChamberEnter, ui.RefusePartyEntry);
sealed class SecretChamberExitHandler(GameUIController ui)
    : ReplyHandler<SecretChamberExitResponseBody>(body => ui.UpdatePartyDungeonLeave(body.continentId), ui.RefuseRoomExit);

sealed class SkyDungeonListHandler(GameUIController ui) : ReplyHandler<SkyDungeonListResponseBody>(ui.ResponseSkyDungeonList, ui.RefusePartyList);
sealed class SkyDungeonCreateHandler(GameUIController ui)
    : ReplyHandler<SkyDungeonCreateResponseBody>(ui.ResponseSkyDungeonCreate, ui.RefusePartyCreation);
sealed class SkyDungeonEnterHandler(GameUIController ui) : ReplyHandler<SkyDungeonEnterResponseBody>(ui.ResponseSkyDungeonEnter, ui.RefusePartyEntry);
sealed class SkyDungeonExitHandler(GameUIController ui)
    : ReplyHandler<SkyDungeonExitResponseBody>(body => ui.UpdatePartyDungeonLeave(body.continentId));

sealed class CursedDockStartEventHandler(GameUIController ui)
    : ServerEventHandler<SEBCursedDockStartEventBody>(_ => ui.FollowMaster(Config.CursedDock), log: ClassName);
sealed class FallenCityStartEventHandler(GameUIController ui) : ServerEventHandler<SEBFallenCityStartEventBody>(ui.UpdateFallenCityStart);
sealed class SecretChamberStartEventHandler(GameUIController ui)
    : ServerEventHandler<SEBSecretChamberStartEventBody>(_ => ui.FollowMaster(Config.SecretChamber));
sealed class SkyDungeonStartEventHandler(GameUIController ui) : ServerEventHandler<SEBSkyDungeonStartEventBody>(ui.UpdateSkyDungeonStart);

sealed class PartyDungeonBanishMemberHandler(GameUIController ui) : ReplyHandler<PartyDungeonBanishMemberResponseBody>(ui.ResponsePartyDungeonBanishMember);
sealed class PartyDungeonChangeMasterHandler(GameUIController ui) : ReplyHandler<PartyDungeonChangeMasterResponseBody>(ui.ResponsePartyDungeonChangeMaster);
sealed class PartyDungeonMemberChangeReadyHandler(GameUIController ui)
    : ReplyHandler<PartyDungeonMemberChangeReadyResponseBody>(ui.ResponsePartyDungeonMemberChangeReady);
sealed class PartyDungeonAdvertiseHandler(GameUIController ui)
    : ReplyHandler<PartyDungeonAdvertiseResponseBody>(ui.ResponsePartyDungeonAdvertise, ui.RefusePartyDungeonAdvertise);

sealed class PartyDungeonMemberReadyChanged(GameUIController ui)
    : ServerEventHandler<SEBPartyDungeonMemberReadyChangedEventBody>(body => ui.EventPartyDungeonMemberReadyChanged(body.memberId, body.ready), ClassName);
sealed class PartyDungeonMemberBanished(GameUIController ui)
    : ServerEventHandler<SEBPartyDungeonMemberBanishedEventBody>(body => ui.UpdatePartyDungeonLeave(body.continentId), ClassName);
sealed class PartyDungeonMasterChanged(GameUIController ui)
    : ServerEventHandler<SEBPartyDungeonMasterChangedEventBody>(body => ui.EventPartyDungeonMasterChanged(body.masterId), ClassName);
sealed class PartyDungeonAdvertisementEventHandler(GameUIController ui)
    : ServerEventHandler<SEBPartyDungeonAdvertisementEventBody>(ui.ResponsePartyDungeonAdvertisementEvent);
