/*
 * Brings mail, chat, system messages, notices and world buffs to the client. A system message
 * comes as an id with values instead of finished text, so the client builds the sentence itself,
 * while chat and notices arrive as strings.
 */
namespace Zererizoz.Protocol;

public sealed partial class SEBNewMailEventBody : SEBServerEventBody;

public sealed partial class SEBChatEventBody : SEBServerEventBody
{
    public byte chatType; // a ChatType
    public string message;
    public int senderAccountHeroId;
    public string senderNicName;
    /// <summary>
    /// Sender and target both come with id and name, so a line can be shown without looking up
    /// either hero.
    /// </summary>
    public int targetAccountHeroId;
    public string targetNicName;
    public int languageId;
    public PDChatItem[] chatItemList;
}

public sealed partial class SEBSystemMessageEventBody : SEBServerEventBody
{
    public int systemMessageId;
    public PDSystemMessageValue[] systemMessageValues;
    public int accountHeroId;
    public PDChatItem chatItem;
}

public sealed partial class SEBGameNoticeEventBody : SEBServerEventBody
{
    public string[] gameNotices;
}

public sealed partial class SEBWorldBuffUpdatedEventBody : SEBServerEventBody
{
    public PDWorldBuff[] worldBuffs;
}
