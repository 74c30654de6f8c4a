namespace Zererizoz.Client;

sealed class WhisperChatHandler(GameUIController ui)
    : ReplyHandler<WhisperChatResponseBody>(() => ui.ResponseWhisperChat(0), refused: ui.ResponseWhisperChat);

sealed class SystemMessageEventHandler(GameUIController ui) : ServerEventHandler<SEBSystemMessageEventBody>(ui.EventSystemMessage, log: ClassName);

sealed class GameNoticeEventHandler(GameUIController ui) : ServerEventHandler<SEBGameNoticeEventBody>(ui.EventGameNotice, log: ClassName);
