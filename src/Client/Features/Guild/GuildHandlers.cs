namespace Zererizoz.Client;

// --- Joining and running a guild ---

sealed class GuildCreateHandler(GameUIController ui) : ReplyHandler<GuildCreateResponseBody>(ui.ResponseGuildCreate, ui.GuildCreateFail);
sealed class GuildApplyHandler(GameUIController ui) : ReplyHandler<GuildApplyResponseBody>(ui.ResponseGuildApply, ui.GuildApplyFail);
sealed class GuildApplyAcceptHandler(GameUIController ui) : ReplyHandler<GuildApplyAcceptResponseBody>(ui.ResponseGuildApplyAccept, ui.GuildApplyAcceptFail);
sealed class GuildApplyRefuseHandler(GameUIController ui) : ReplyHandler<GuildApplyRefuseResponseBody>(ui.ResponseGuildApplyRefuse, ui.RelistGuild);
sealed class GuildInviteHandler(GameUIController ui) : ReplyHandler<GuildInviteResponseBody>(ui.ResponseGuildInvite, ui.GuildInviteFail);
sealed class GuildInviteByNameHandler(GameUIController ui) : ReplyHandler<GuildInviteByNameResponseBody>(ui.ResponseGuildInviteByName, ui.GuildInviteFail);
sealed class GuildInviteAcceptHandler(GameUIController ui)
    : ReplyHandler<GuildInviteAcceptResponseBody>(ui.ResponseGuildInviteAccept, ui.GuildInviteAcceptFail);
sealed class GuildInviteRefuseHandler(GameUIController ui) : ReplyHandler<GuildInviteRefuseResponseBody>(ui.ResponseGuildInviteRefuse, ui.RelistGuild);
sealed class GuildExitHandler(GameUIController ui) : ReplyHandler<GuildExitResponseBody>(ui.ResponseGuildExit, Only(ui.GuildException, 101));
sealed class GuildDisbandHandler(GameUIController ui) : ReplyHandler<GuildDisbandResponseBody>(ui.ResponseGuildDisband, Only(ui.GuildException, 101));
sealed class GuildDisbandCancelHandler(GameUIController ui)
    : ReplyHandler<GuildDisbandCancelResponseBody>(ui.ResponseGuildDisbandCancellation, Only(ui.GuildException, 101));
sealed class GuildRequestGuildListHandler(GameUIController ui) : ReplyHandler<GuildRequestGuildListResponseBody>(ui.ResponseGuildRequestGuildList);
sealed class GuildRequestApplyUserListHandler(GameUIController ui) : ReplyHandler<GuildRequestApplyUserListResponseBody>(ui.ResponseGuildRequestApplyUserList);
sealed class GuildRequestGuildInviteListHandler(GameUIController ui)
    : ReplyHandler<GuildRequestGuildInviteListResponseBody>(ui.ResponseGuildRequestGuildinviteList);
sealed class GuildRequestGuildMemberListHandler(GameUIController ui)
    : ReplyHandler<GuildRequestGuildMemberListResponseBody>(ui.ResponseGuildRequestGuildMemberList, Only(ui.GuildException, 101));
sealed class GuildBanishHandler(GameUIController ui)
    : ReplyHandler<GuildBanishResponseBody>(ui.ResponseGuildBanish, Only(ui.GuildTargetCharacterException, 101));
sealed class GuildMandateHandler(GameUIController ui)
    : ReplyHandler<GuildMandateResponseBody>(ui.ResponseGuildMandate, Only(ui.GuildTargetCharacterException, 101));
sealed class GuildChangeMemberGradeHandler(GameUIController ui)
    : ReplyHandler<GuildChangeMemberGradeResponseBody>(ui.ResponseGuildChangeMemberGrade, ui.GuildChangeMemberGradeFail);
sealed class GuildInfoHandler(GameUIController ui) : ReplyHandler<GuildInfoResponseBody>(ui.ResponseGuildInfo, Only(ui.GuildException, 101));
sealed class GuildInfoOtherHandler(GameUIController ui)
    : ReplyHandler<GuildInfoOtherResponseBody>(ui.ResponseGuildInfoOther, Only(ui.GuildTargetException, 101));
sealed class GuildSearchByNameHandler(GameUIController ui) : ReplyHandler<GuildSearchByNameResponseBody>(ui.ResponseGuildSearchByName);
sealed class GuildApplyRefuseAllHandler(GameUIController ui) : ReplyHandler<GuildApplyRefuseAllResponseBody>(ui.ResponseGuildApplyRefuseAll);
sealed class GuildInviteRefuseAllHandler(GameUIController ui) : ReplyHandler<GuildInviteRefuseAllResponseBody>(ui.ResponseGuildInviteRefuseAll);
sealed class GuildMessageRegisterHandler(GameUIController ui) : ReplyHandler<GuildMessageRegisterResponseBody>(ui.ResponseGuildMessageRegister);
sealed class GuildChangeAutoJoinHandler(GameUIController ui)
    : ReplyHandler<GuildChangeAutoJoinResponseBody>(ui.ResponseGuildChangeAutoJoin, ui.GuildChangeAutoJoinFail);
sealed class GuildChangeAutoJoinRefusedHandler(GameUIController ui)
    : ReplyHandler<GuildChangeAutoJoinRefusedResponseBody>(ui.ResponseGuildChangeAutoJoinRefused);
sealed class GuildActiveJournalHandler(GameUIController ui)
    : ReplyHandler<GuildActiveJournalResponseBody>(ui.ResponseGuildActiveJournal, Only(ui.GuildException, 101));

// --- Its house, shop and dungeon ---

sealed class GuildDonationWaterOfLifeHandler(GameUIController ui)
    : ReplyHandler<GuildDonationWaterOfLifeResponseBody>(ui.ResponseGuildDonationWaterOfLife, ui.GuildDonationFail);
sealed class GuildDonationUnOwnGoldHandler(GameUIController ui)
    : ReplyHandler<GuildDonationUnOwnGoldResponseBody>(ui.ResponseGuildDonationUnOwnGold, ui.GuildDonationFail);
sealed class GuildDonationInfoHandler(GameUIController ui)
    : ReplyHandler<GuildDonationInfoResponseBody>(ui.ResponseGuildDonationInfo, Only(ui.GuildException, 101));
sealed class GuildOwnBuffReceiveHandler(GameUIController ui)
    : ReplyHandler<GuildOwnBuffReceiveResponseBody>(ui.ResponseGuildOwnBuffReceive, ui.GuildOwnBuffReceiveFail);
sealed class GuildOwnBuffLevelUpHandler(GameUIController ui) : ReplyHandler<GuildOwnBuffLevelUpResponseBody>(ui.ResponseGuildOwnBuffLevelUp);
sealed class GuildOwnBuffInfoHandler(GameUIController ui) : ReplyHandler<GuildOwnBuffInfoResponseBody>(ui.ResponseGuildOwnBuffInfo);
sealed class GuildProductBuyHandler(GameUIController ui) : ReplyHandler<GuildProductBuyResponseBody>(ui.ResponseGuildProductBuy, ui.GuildProductBuyFail);
sealed class GuildProductListHandler(GameUIController ui)
    : ReplyHandler<GuildProductListResponseBody>(ui.ResponseGuildProductList, Only(ui.GuildException, 101));
sealed class GuildDungeonListHandler(GameUIController ui) : ReplyHandler<GuildDungeonListResponseBody>(ui.ResponseGuildDungeonList);
sealed class GuildDungeonInfoHandler(GameUIController ui) : ReplyHandler<GuildDungeonInfoResponseBody>(ui.ResponseGuildDungeonInfo);

// --- Events ---

sealed class HeroGuildJoinedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBHeroGuildJoinedEventBody>(ui.ResponseHeroGuildJoinedEvent, nameof(SEBHeroGuildJoinedEventBody));
sealed class HeroGuildExitedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBHeroGuildExitedEventBody>(ui.ResponseHeroGuildExitedEvent, nameof(SEBHeroGuildExitedEventBody));
sealed class GuildApplicationAcceptedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBGuildApplicationAcceptedEventBody>(ui.ResponseGuildApplicationAcceptEvent, nameof(SEBGuildApplicationAcceptedEventBody));
sealed class GuildDisbandStartEventHandler(GameUIController ui)
    : ServerEventHandler<SEBGuildDisbandStartEventBody>(ui.ResponseGuildDisbandStartEvent, nameof(SEBGuildDisbandStartEventBody));
sealed class GuildDisbandCancelEventHandler(GameUIController ui)
    : ServerEventHandler<SEBGuildDisbandCancelEventBody>(_ => ui.ResponseGuildDisbandCancelEvent(), nameof(SEBGuildDisbandCancelEventBody));
sealed class GuildDisbandedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBGuildDisbandedEventBody>(_ => ui.ResponseGuildDisbandedEvent(), nameof(SEBGuildDisbandedEventBody));
sealed class GuildBanishedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBGuildBanishedEventBody>(_ => ui.ResponseGuildBanishedEvent(), nameof(SEBGuildBanishedEventBody));
sealed class GuildInvitedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBGuildInvitedEventBody>(ui.ResponseGuildInvitedEvent, nameof(SEBGuildInvitedEventBody));
sealed class GuildMemberGradeChangedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBGuildMemberGradeChangedEventBody>(ui.ResponseGuildMemberGradeChangedEvent);
sealed class GuildApplicationReceivedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBGuildApplicationReceivedEventBody>(_ => ui.ResponseGuildApplicationReceivedEvent(), nameof(SEBGuildApplicationReceivedEventBody));
