namespace Zererizoz.Client;

/// <summary>The player's friends, his enemies and whom he has blocked, each on pages of cards.</summary>
public sealed partial class PopupFriendControl : Behaviour
{
    /// <summary>The items of the cards' menu.</summary>
    const int Inspect = 0, Delete = 1, Whisper = 2, Befriend = 3, Block = 5;

    static readonly int[] TypesOfTabs = [FriendKind.Befriended, FriendKind.Enemy, FriendKind.Blocked];

    public readonly Signal SendFriendListEvent = new(), SendFriendRecommendListEvent = new();
    public readonly Signal<int, int, string> SendFriendAddEvent = new();
    public readonly Signal<int[]> SendFriendAddRecommendEvent = new();
    public readonly Signal<string, int> SendFriendAddToNameEvent = new();
    public readonly Signal<int> SendFriendDeleteEvent = new(), InquiryFriendEvent = new();
    public readonly Signal<string, int, GameUI.ToastPosition> ToastingEvent = new();
    public readonly Signal<string> GoWhisperEvent = new();

    [Child("PopupBackground/Toggles")] SceneObject tabRow;
    [Child("PopupBackground/Display")] PagedView cards;
    [Child("PopupBackground/Display/TextEmpty")] Text emptyNote;
    [Child("PopupBackground/TextCount")] Text count;
    [Child("PopupBackground/FriendMenu")] CardMenu m_trnfFriendMenu;
    [Child("PopupBackground/Buttons/ButtonAdd")] Button addFriend;
    [Child("PopupBackground/Buttons/ButtonRecommend")] Button recommend;
    [Child("PopupBackground/Buttons/ButtonEnemy")] Button addEnemy;
    [Child("PopupBackground/Buttons/ButtonBlock")] Button addBlocked;

    /// <summary>All three lists; null until the server has sent them.</summary>
    List<Friend> m_FriendList;

    List<Friend> m_NowFriendList = [];
    Friend selected;
    int m_nDisplayIndex;

    Toggle[] Tabs => Toggles.In(tabRow);
    int ShownType => TypesOfTabs[m_nDisplayIndex];

    static int FriendTypeToDisplayIndex(int type) => Math.Max(Array.IndexOf(TypesOfTabs, type), 0);

    protected override void Wake()
    {
        Tabs.OnChosen(this, ChangeDisplay);
        cards.PageChanged.On(this, _ => m_trnfFriendMenu.Hide());
        addFriend.Clicked.On(this, () => OpenAddFriendPopup(FriendKind.Befriended));
        addEnemy.Clicked.On(this, () => OpenAddFriendPopup(FriendKind.Enemy));
        addBlocked.Clicked.On(this, () => OpenAddFriendPopup(FriendKind.Blocked));
        recommend.Clicked.On(this, SendFriendRecommendListEvent.Raise);
        foreach (var button in new[] { addFriend, addEnemy, addBlocked, recommend }) button.Clicked.On(this, m_trnfFriendMenu.Hide);

        m_trnfFriendMenu.On(Inspect, this, InquiryFriend);
        m_trnfFriendMenu.On(Delete, this, AskToDelete);
        m_trnfFriendMenu.On(Whisper, this, () => GoWhisperEvent.Raise(selected.Name));
        m_trnfFriendMenu.On(Befriend, this, () => AskToMove(FriendKind.Befriended));
        m_trnfFriendMenu.On(Block, this, () => AskToMove(FriendKind.Blocked));
    }

    public void EntryAction() => Tabs[0].IsOn = true;

    void Toast(string text) => ToastingEvent.Raise(text, 0, GameUI.ToastPosition.Center);

    // --- The cards ---

    void ChangeDisplay(int nIndex)
    {
        m_nDisplayIndex = nIndex;
        if (m_FriendList == null)
        {
            SendFriendListEvent.Raise();
            return;
        }
        int type = ShownType;
        m_NowFriendList = [.. m_FriendList.Where(friend => friend.Type == type).OrderBy(friend => friend.RegTime)];
        addFriend.Object.Active = recommend.Object.Active = m_trnfFriendMenu[Whisper].Object.Active = type == FriendKind.Befriended;
        addEnemy.Object.Active = type == FriendKind.Enemy;
        addBlocked.Object.Active = m_trnfFriendMenu[Befriend].Object.Active = type == FriendKind.Blocked;
        m_trnfFriendMenu[Block].Object.Active = type != FriendKind.Blocked;
        m_trnfFriendMenu.Hide();
        count.Content = $"{Friend.FriendTypeToTypeName(type)}  {m_NowFriendList.Count} / {Friend.LimitOf(type)}";
        emptyNote.Content = Say(type switch { FriendKind.Befriended => "A16_TXT_901", FriendKind.Enemy => "A16_TXT_902", _ => "A16_TXT_903" });
        cards.Show<SceneObject, Friend>(m_NowFriendList, AssembleNameCard);
    }

    void AssembleNameCard(SceneObject card, Friend friend)
    {
        var badge = new HeroBadge(friend.Name, friend.CharacterId, friend.FaceId)
        {
            Level = friend.TotalLevel, Value = Say("A16_TXT_002", $"{friend.BattlePower:n0}"),
        };
        card.Get<HeroCard>().Show(badge, friend.IsOnline ? friend.LocationId : null);
        card.Get<Button>().Does(() =>
        {
            selected = friend;
            m_trnfFriendMenu.Switch(card, toTheLeft: cards.IsLastOnPage(card));
        });
    }

    void InquiryFriend()
    {
        if (selected.IsOnline) InquiryFriendEvent.Raise(selected.AccountHeroId);
        else Toast(Say("A16_TXT_050"));
    }

    // --- Replies ---

    public void UpdateFriendList(Friend[] friends)
    {
        bool isFirst = m_FriendList == null;
        m_FriendList = [.. friends];
        Log.Info($"친구, 적대, 차단이 모두 {friends.Length}명 있습니다");
        if (isFirst) ChangeDisplay(m_nDisplayIndex);
    }

    /// <summary>A hero has moved to another list, which is shown then.</summary>
    public void UpdateFriendAdd(Friend[] friends)
    {
        ReplaceList(friends);
        int tab = FriendTypeToDisplayIndex(friends[0].Type);
        if (tab == m_nDisplayIndex) ChangeDisplay(tab);
        else Tabs[tab].IsOn = true;
    }

    public void UpdateFriendAddRecommend(Friend[] addedFriends)
    {
        m_FriendList?.AddRange(addedFriends);
        foreach (var friend in addedFriends) Toast(Say("A16_TXT_039", friend.Name));
        ChangeDisplay(m_nDisplayIndex);
    }

    public void UpdateFriendAddToName(Friend[] friends)
    {
        if (friends is not [var added, ..]) return;
        ReplaceList(friends);
        Toast(Say("A16_TXT_035", added.Name, added.TypeName));
        ChangeDisplay(m_nDisplayIndex);
    }

    public void UpdateFriendDelete(Friend[] friends, int deletedId)
    {
        m_FriendList?.RemoveAll(friend => friend.AccountHeroId == deletedId);
        ReplaceList(friends);
        ChangeDisplay(m_nDisplayIndex);
    }

    public void NotFoundFriendName() => Toast(Say("A16_TXT_037"));

    /// <summary>Takes one list as it is now. Who is on it is on no other.</summary>
    void ReplaceList(Friend[] friends)
    {
        m_FriendList?.RemoveAll(old => friends.Any(friend => friend.Type == old.Type || friend.AccountHeroId == old.AccountHeroId));
        m_FriendList?.AddRange(friends);
    }
}
