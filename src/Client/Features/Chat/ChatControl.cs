namespace Zererizoz.Client;

/// <summary>The latest lines of the chat on the play screen.</summary>
public sealed partial class ChatControl : ChatView
{
    const int ShownRows = 4;
    const float Margin = 30;

    [Child("Image")] SceneObject chatDisplay;

    readonly List<Chat> messages = [];

    /// <summary>The filter that the chat's window had when it was closed.</summary>
    public int ChatType { get; set; }

    private protected override InfoCard Card => InfoCard.Over(Ui.TopCanvas);

    public void UpdateChattingMessage(Chat chat)
    {
        messages.Add(chat);
        if (messages.Count > GameUIController.MostChatLines) messages.RemoveAt(0);
        if (chat.IsLiveUnder(ChatType)) Write(chat);
    }

    public void ChattingFilter()
    {
        chatDisplay.DestroyChildren();
        foreach (var chat in messages.Where(chat => chat.IsKeptUnder(ChatType)).TakeLast(ShownRows)) Write(chat);
    }

    void Write(Chat chat)
    {
        WriteLine(chat, new(chatDisplay, Margin));
        while (chatDisplay.ChildCount > ShownRows) chatDisplay.Child(0).Destroy();
    }
}
