namespace Zererizoz.Client;

/// <summary>The chat in full: its lines, and the tabs that filter them.</summary>
public sealed partial class PopupChatControl : ChatView
{
    const float Margin = 50;

    /// <summary>More than the list shows at once. Older lines follow in the next frames.</summary>
    const int LinesAtOnce = 30;

    static readonly int[] Filters = [0, 1, 2, 3, 4, 6, 7];

    [Child("PopupBackground/Toggles")] SceneObject tabs;
    [Child("PopupBackground/DisplayChat")] ScrollView m_scrollRect;
    [Child("PopupBackground/DisplayChat/Viewport/Content")] SceneObject m_trnfChatDisplay;
    [Child("Popup")] SceneObject dialogs;

    readonly List<Chat> m_chatMessageList = [];
    bool hasRows;

    public int ChatFilterIndex { get; private set; }

    private protected override InfoCard Card => InfoCard.Over(Object);

    protected override void Wake()
    {
        Tab(Chat.Mixed).Object.Active = Config.GameConfig.LanguageChatEnabled;
        Tab(Chat.AllChannels).IsOn = true;
        foreach (int filter in Filters) Tab(filter).OnChosen(this, () => OnChangeLeftToggleValue(filter));
        InitSending();
        InitDisplays();
    }

    /// <summary>The history has come by now, and the filter is chosen.</summary>
    protected override void Start() => ChattingFilter();

    Toggle Tab(int filter) => tabs.Find<Toggle>($"Toggle{filter}");

    public void SetToggle(int nChatType) => Tab(nChatType).IsOn = true;

    void OnChangeLeftToggleValue(int filter)
    {
        AllOffDisplay();
        ChatFilterIndex = filter;
        if (hasRows) ChattingFilter();
    }

    public void UpdateChattingMessage(Chat chat)
    {
        m_chatMessageList.Add(chat);
        if (!hasRows || !(chat.PartyAdvertisement || chat.IsLiveUnder(ChatFilterIndex))) return;
        bool follows = m_scrollRect.VerticalPosition <= 0.01f || m_trnfChatDisplay.Rectangle.Height <= m_scrollRect.Viewport.Height;
        CatchAndWrite(chat, new(m_trnfChatDisplay, Margin));
        if (follows) IFixScrollValue();
    }

    void ChattingFilter()
    {
        hasRows = true;
        Stop<List<Chat>>(WriteNewestFirst);
        m_trnfChatDisplay.DestroyChildren();
        Run(WriteNewestFirst, m_chatMessageList.FindAll(chat => chat.IsKeptUnder(ChatFilterIndex)));
    }

    IEnumerator<Wait> WriteNewestFirst(List<Chat> lines)
    {
        for (int end = lines.Count; end > 0; end -= LinesAtOnce)
        {
            int newer = m_trnfChatDisplay.ChildCount;
            foreach (var chat in lines[Math.Max(end - LinesAtOnce, 0)..end]) CatchAndWrite(chat, new(m_trnfChatDisplay, Margin));
            for (int row = newer; row < m_trnfChatDisplay.ChildCount; row++) m_trnfChatDisplay.Child(row).SiblingIndex = row - newer;
            IFixScrollValue();
            yield return Wait.Frame;
        }
    }

    /// <summary>Brings the newest row into view.</summary>
    void IFixScrollValue() => m_scrollRect.VerticalPosition = 0;
}
