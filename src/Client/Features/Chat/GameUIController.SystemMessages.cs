using System.Text;

namespace Zererizoz.Client;

// What the server and the game itself tell the player: a line in the chat, and the same on the ticker.
public partial class GameUIController
{
    public void EventSystemMessage(SEBSystemMessageEventBody eventBody)
    {
        if (Config.SystemMessageList.Find(eventBody.systemMessageId) is not { } message) return;
        Log.Info($"SystemMessage ::: {message.Description}");
        var values = eventBody.systemMessageValues;
        string text = Fill(message.Description, Array.ConvertAll(values, TextOf));
        var link = eventBody.chatItem;
        if (link is { type: PDChatItem.kType_Gear, isBlessed: true }) text = WithBlessing(text, TextOf(Array.Find(values, value => value.type == SentText.Key)));
        EventChat(new Chat
        {
            ChatType = ChatType.Notice, SenderAccountHeroId = eventBody.accountHeroId, Message = text,
            ChatItemList = link is { type: not PDChatItem.kType_Pet } ? [link] : [],
        });
        Ui.EventSystemMessage(text);
        // Windows lie over the ticker, and these words may answer what the player has just pressed there. What names him is for all others.
        bool isForPlayer = eventBody.accountHeroId == Hero.CharacterAccountId && !Array.Exists(values, value => value?.value == Hero.Name);
        if (isForPlayer && Ui.HasWindows) Ui.TellAtLength(text);
    }

    /// <summary>A place for which there is no value stays empty.</summary>
    static string Fill(string description, string[] values)
    {
        var format = CompositeFormat.Parse(description);
        object[] filled = [.. values, .. Enumerable.Repeat("", Math.Max(format.MinimumArgumentCount - values.Length, 0))];
        return KoreanParticles.Settle(string.Format(null, format, filled));
    }

    /// <summary>A notice that the game itself makes.</summary>
    public void EventSystemMessage(string description, string argument)
    {
        string text = Fill(description, [argument]);
        EventChat(Chat.Notice(text));
        Ui.EventSystemMessage(text);
    }

    /// <summary>The operator's words keep their colours only on the ticker.</summary>
    public void EventGameNotice(SEBGameNoticeEventBody eventBody)
    {
        foreach (string notice in eventBody.gameNotices)
        {
            EventChat(Chat.Notice(ChatText.WithoutColors(notice)));
            Ui.EventSystemMessage(notice);
        }
    }

    static string TextOf(PDSystemMessageValue value) => value?.type switch { SentText.Literal => value.value, SentText.Key => Config.Dic[value.value], _ => "" };

    /// <summary>The server names the gear without its blessing, in square brackets.</summary>
    static string WithBlessing(string text, string gearName)
    {
        int name = text.IndexOf(gearName, StringComparison.Ordinal);
        return name < 0 ? text : $"{text[..(text.IndexOf('[') + 1)]}{Say("A03_TXT_049")} {text[name..]}";
    }
}
