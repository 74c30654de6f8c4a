namespace Zererizoz.Client;

/// <summary>A line of the chat.</summary>
public partial class Chat
{
    public const byte Notice = 6; // made by the game itself

    public byte ChatType { get; set; } // the channel
    public int SenderAccountHeroId { get; set; }
    public string Message { get; set; }
    public PDChatItem[] ChatItemList { get; set; } = []; // shown by the sender
}
