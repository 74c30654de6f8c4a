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
    [Child("PopupBackground/FriendMenu")] CardMenu friendMenu;
    [Child("PopupBackground/Buttons/ButtonAdd")] Button addFriend;
    [Child("PopupBackground/Buttons/ButtonRecommend")] Button recommend;
    [Child("PopupBackground/Buttons/ButtonEnemy")] Button addEnemy;
    [Child("PopupBackground/Buttons/ButtonBlock")] Button addBlocked;

    /// <summary>All three lists; null until the server has sent them.</summary>
    List<Friend> allFriends;

    List<Friend> shownFriends = [];
    Friend selected;
    int shownTab;

    Toggle[] Tabs => Toggles.In(tabRow);
    int ShownType => TypesOfTabs[shownTab];

    static int TabOf(int type) => Math.Max(Array.IndexOf(TypesOfTabs, type), 0);

    protected override void Wake()
    {
        Tabs.OnChosen(this, ChangeDisplay);
        cards.PageChanged.On(this, _ => friendMenu.Hide());
        addFriend.Clicked.On(this, () => OpenAddFriendPopup(FriendKind.Befriended));
        addEnemy.Clicked.On(this, () => OpenAddFriendPopup(FriendKind.Enemy));
        addBlocked.Clicked.On(this, () => OpenAddFriendPopup(FriendKind.Blocked));
        recommend.Clicked.On(this, SendFriendRecommendListEvent.Raise);
        foreach (var button in new[] { addFriend, addEnemy, addBlocked, recommend }) button.Clicked.On(this, friendMenu.Hide);

        friendMenu.On(Inspect, this, InquiryFriend);
        friendMenu.On(Delete, this, AskToDelete);
        friendMenu.On(Whisper, this, () => GoWhisperEvent.Raise(selected.Name));
        friendMenu.On(Befriend, this, () => AskToMove(FriendKind.Befriended));
        friendMenu.On(Block, this, () => AskToMove(FriendKind.Blocked));
    }

    public void EntryAction()
    {
        Tabs[0].IsOn = true;
        Run(WatchFriends);
    }

    /// <summary>Nobody tells that a friend travels, comes or goes, so the window asks. An open menu keeps its card.</summary>
    IEnumerator<Wait> WatchFriends()
    {
        const float pause = 10;
        while (true)
        {
            yield return Wait.Seconds(pause);
            yield return Wait.While(() => friendMenu.Object.Active);
            SendFriendListEvent.Raise();
        }
    }

    void Toast(string text) => ToastingEvent.Raise(text, 0, GameUI.ToastPosition.Center);

    // --- The cards ---

    void ChangeDisplay(int tab)
    {
        shownTab = tab;
        if (allFriends == null)
        {
            SendFriendListEvent.Raise();
            return;
        }
        int type = ShownType;
        addFriend.Object.Active = recommend.Object.Active = friendMenu[Whisper].Object.Active = type == FriendKind.Befriended;
        addEnemy.Object.Active = type == FriendKind.Enemy;
        addBlocked.Object.Active = friendMenu[Befriend].Object.Active = type == FriendKind.Blocked;
        friendMenu[Block].Object.Active = type != FriendKind.Blocked;
        friendMenu.Hide();
        emptyNote.Content = Say(type switch { FriendKind.Befriended => "A16_TXT_901", FriendKind.Enemy => "A16_TXT_902", _ => "A16_TXT_903" });
        SortOut();
        cards.Show<SceneObject, Friend>(shownFriends, FillCard);
    }

    void SortOut()
    {
        shownFriends = [.. allFriends.Where(friend => friend.Type == ShownType).OrderBy(friend => friend.RegTime)];
        count.Content = $"{Friend.FriendTypeToTypeName(ShownType)}  {shownFriends.Count} / {Friend.LimitOf(ShownType)}";
    }

    void FillCard(SceneObject card, Friend friend)
    {
        var badge = new HeroBadge(friend.Name, friend.CharacterId, friend.FaceId)
        {
            Level = friend.TotalLevel, Value = Say("A16_TXT_002", $"{friend.BattlePower:n0}"),
        };
        card.Get<HeroCard>().Show(badge, friend.IsOnline ? friend.LocationId : null);
        card.Get<Button>().Does(() =>
        {
            selected = friend;
            friendMenu.Switch(card, toTheLeft: cards.IsLastOnPage(card));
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
        bool isFirst = allFriends == null;
        allFriends = [.. friends];
        Log.Info($"친구, 적대, 차단이 모두 {friends.Length}명 있습니다");
        if (isFirst) ChangeDisplay(shownTab);
        else Run(RefillCards);
    }

    /// <summary>An open menu stays under the player's finger, and keeps its card.</summary>
    IEnumerator<Wait> RefillCards()
    {
        yield return Wait.While(() => friendMenu.Object.Active || allFriends == null);
        SortOut();
        cards.Refill<SceneObject, Friend>(shownFriends, FillCard);
    }

    /// <summary>A hero has moved to another list, which is shown then.</summary>
    public void UpdateFriendAdd(Friend[] friends)
    {
        ReplaceList(friends);
        int tab = TabOf(friends[0].Type);
        if (tab == shownTab || GameUI.HasTurnedAway) Run(RefillCards);
        else Tabs[tab].IsOn = true;
    }

    public void UpdateFriendAddRecommend(Friend[] addedFriends)
    {
        allFriends?.AddRange(addedFriends);
        foreach (var friend in addedFriends) Toast(Say("A16_TXT_039", friend.Name));
        Run(RefillCards);
    }

    public void UpdateFriendAddToName(Friend[] friends)
    {
        if (friends is not [var added, ..]) return;
        ReplaceList(friends);
        Toast(Say("A16_TXT_035", added.Name, added.TypeName));
        Run(RefillCards);
    }

    public void UpdateFriendDelete(Friend[] friends, int deletedId)
    {
        allFriends?.RemoveAll(friend => friend.AccountHeroId == deletedId);
        ReplaceList(friends);
        Run(RefillCards);
    }

    public void NotFoundFriendName() => Toast(Say("A16_TXT_037"));

    /// <summary>Takes one list as it is now. Who is on it is on no other.</summary>
    void ReplaceList(Friend[] friends)
    {
        allFriends?.RemoveAll(old => friends.Any(friend => friend.Type == old.Type || friend.AccountHeroId == old.AccountHeroId));
        allFriends?.AddRange(friends);
    }
}
