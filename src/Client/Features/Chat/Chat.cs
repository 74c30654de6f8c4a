namespace Zererizoz.Client;

/// <summary>A line of the chat.</summary>
public partial class Chat
{
    /// <summary>Filters are the channels' numbers, and these two.</summary>
    public const int AllChannels = 0, Mixed = 7;

    public ChatType ChatType { get; set; }
    public int SenderAccountHeroId { get; set; }
    public string SenderNicName { get; set; }

    /// <summary>With the capsules of what it links: see <see cref="ChatText"/>.</summary>
    public string Message { get; set; }

    public int TargetAccountHeroId { get; set; }
    public string TargetNicName { get; set; }
    public PDChatItem[] ChatItemList { get; set; } = [];

    /// <summary>The line asks for members for a dungeon, and ends in a link that joins the party.</summary>
    public bool PartyAdvertisement { get; set; }

    public int DungeonType { get; set; }
    public long DungeonInstanceId { get; set; }

    public static Chat Notice(string message) => new() { ChatType = ChatType.Notice, Message = message };

    public int ChatColorType => ChatType switch
    {
        ChatType.World => 5, ChatType.Guild => 9, ChatType.Party => 6, ChatType.Whisper => 17, ChatType.Notice => 10, ChatType.Language => 18, _ => 1,
    };

    /// <summary>What stands before the message: the channel, and who speaks or is whispered to.</summary>
    public string Header => WithHeader("");

    string WithHeader(string message) => ChatType switch
    {
        ChatType.World => Say("A04_TXT_002", SenderNicName, message),
        ChatType.Guild => Say("A04_TXT_003", SenderNicName, message),
        ChatType.Party => Say("A04_TXT_004", SenderNicName, message),
        ChatType.Whisper when SenderAccountHeroId == Hero.CharacterAccountId => Say("A04_TXT_005", TargetNicName, message),
        ChatType.Whisper => Say("A04_TXT_020", SenderNicName, message),
        ChatType.Surroundings => Say("A04_TXT_001", SenderNicName, message),
        ChatType.Language => Say("A04_TXT_027", SenderNicName, message),
        _ => "",
    };

    /// <summary>Whether a filter shows the line the moment it comes.</summary>
    public bool IsLiveUnder(int filter) => filter == AllChannels || filter == (int)ChatType;

    /// <summary>Whether a filter shows the line when it is chosen.</summary>
    public bool IsKeptUnder(int filter) =>
        IsLiveUnder(filter) || (filter == Mixed && ChatType is ChatType.Guild or ChatType.Party or ChatType.Whisper or ChatType.Notice);

    // --- Called by name only ---

    public int LanguageId { get; set; }

    /// <summary>Header and message in one.</summary>
    public string ChatMessage => ChatType switch
    {
        ChatType.Notice => Say("A04_TXT_022", Message), ChatType.Language => "", _ => WithHeader(Message),
    };
}
