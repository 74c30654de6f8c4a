namespace Zererizoz.Client;

sealed class WhisperChatHandler(GameUIController ui)
    : ReplyHandler<WhisperChatResponseBody>(() => ui.ResponseWhisperChat(0), refused: ui.ResponseWhisperChat);

sealed class SystemMessageEventHandler(GameUIController ui) : ServerEventHandler<SEBSystemMessageEventBody>(ui.EventSystemMessage, log: ClassName);

sealed class GameNoticeEventHandler(GameUIController ui) : ServerEventHandler<SEBGameNoticeEventBody>(ui.EventGameNotice, log: ClassName);

// --- Called by name only ---

/// <summary>No scene adds it by itself, since it takes no controller: each entry into play tells the buffs anew.</summary>
sealed class WorldBuffUpdatedEventHandler(Action<SEBWorldBuffUpdatedEventBody> heard)
    : ServerEventHandler<SEBWorldBuffUpdatedEventBody>(heard, log: ClassName);
