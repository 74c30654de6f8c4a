namespace Zererizoz.Client;

/// <summary>The latest lines of the chat on the play screen.</summary>
public sealed partial class ChatControl : ChatView
{
    const int MostLines = 500, ShownRows = 4;
    const float Margin = 30;

    [Child("Image")] SceneObject m_trnfChatDisplay;

    readonly List<Chat> m_chatMessageList = [];

    /// <summary>The filter that the chat's window had when it was closed.</summary>
    public int ChatType { get; set; }

    private protected override InfoCard Card => InfoCard.Over(Ui.m_trnfCanvas2);

    public void UpdateChattingMessage(Chat chat)
    {
        m_chatMessageList.Add(chat);
        if (m_chatMessageList.Count > MostLines) m_chatMessageList.RemoveAt(0);
        if (chat.IsLiveUnder(ChatType)) Write(chat);
    }

    public void ChattingFilter()
    {
        m_trnfChatDisplay.DestroyChildren();
        foreach (var chat in m_chatMessageList.Where(chat => chat.IsKeptUnder(ChatType)).TakeLast(ShownRows)) Write(chat);
    }

    void Write(Chat chat)
    {
        CatchAndWrite(chat, new(m_trnfChatDisplay, Margin));
        while (m_trnfChatDisplay.ChildCount > ShownRows) m_trnfChatDisplay.Child(0).Destroy();
    }
}
