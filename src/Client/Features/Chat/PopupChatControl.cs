namespace Zererizoz.Client;

/// <summary>The chat in full: its lines, and the tabs that filter them.</summary>
public sealed partial class PopupChatControl : ChatView
{
    const float Margin = 50;

    /// <summary>More than the list shows at once. Older lines follow in the next frames.</summary>
    const int LinesAtOnce = 30;

    static readonly int[] Filters = [0, 1, 2, 3, 4, 6, 7];

    [Child("PopupBackground/Toggles")] SceneObject tabs;
    [Child("PopupBackground/DisplayChat")] ScrollView scroll;
    [Child("PopupBackground/DisplayChat/Viewport/Content")] SceneObject chatDisplay;
    [Child("Popup")] SceneObject dialogs;

    readonly List<Chat> messages = [];
    bool hasRows;

    public int ChatFilterIndex { get; private set; }

    private protected override InfoCard Card => InfoCard.Over(Object);

    protected override void Wake()
    {
        Tab(Chat.Mixed).Object.Active = Config.GameConfig.LanguageChatEnabled;
        Tab(Chat.AllChannels).IsOn = true;
        foreach (int filter in Filters) Tab(filter).OnChosen(this, () => ChooseFilter(filter));
        WakeSending();
        WakeDrawers();
    }

    /// <summary>The history has come by now, and the filter is chosen.</summary>
    protected override void Start() => ChattingFilter();

    Toggle Tab(int filter) => tabs.Find<Toggle>($"Toggle{filter}");

    public void SetToggle(int chatType) => Tab(chatType).IsOn = true;

    void ChooseFilter(int filter)
    {
        CloseDrawers();
        ChatFilterIndex = filter;
        if (hasRows) ChattingFilter();
    }

    public void UpdateChattingMessage(Chat chat)
    {
        messages.Add(chat);
        if (!hasRows || !(chat.PartyAdvertisement || chat.IsLiveUnder(ChatFilterIndex))) return;
        bool follows = scroll.VerticalPosition <= 0.01f || chatDisplay.Rectangle.Height <= scroll.Viewport.Height;
        WriteLine(chat, new(chatDisplay, Margin));
        if (follows) ScrollToNewest();
    }

    void ChattingFilter()
    {
        hasRows = true;
        Stop<List<Chat>>(WriteNewestFirst);
        chatDisplay.DestroyChildren();
        Run(WriteNewestFirst, messages.FindAll(chat => chat.IsKeptUnder(ChatFilterIndex)));
    }

    IEnumerator<Wait> WriteNewestFirst(List<Chat> lines)
    {
        for (int end = lines.Count; end > 0; end -= LinesAtOnce)
        {
            int newer = chatDisplay.ChildCount;
            foreach (var chat in lines[Math.Max(end - LinesAtOnce, 0)..end]) WriteLine(chat, new(chatDisplay, Margin));
            for (int row = newer; row < chatDisplay.ChildCount; row++) chatDisplay.Child(row).SiblingIndex = row - newer;
            ScrollToNewest();
            yield return Wait.Frame;
        }
    }

    /// <summary>Brings the newest row into view.</summary>
    void ScrollToNewest() => scroll.VerticalPosition = 0;
}
