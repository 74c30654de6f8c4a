namespace Zererizoz.Client;

// The two drawers above the input: things to link, and heroes to whisper to.
public sealed partial class PopupChatControl
{
    public readonly Signal SendFriendListEvent = new();

    [Child("PopupBackground/ImageIconBack/ButtonInventory")] Button inventoryButton;
    [Child("PopupBackground/ImageIconBack/ButtonFriend")] Button friendButton;
    [Child("DisplayInventory")] SceneObject inventoryDisplay;
    [Child("DisplayInventory/Equipped")] PagedView equippedPages;
    [Child("DisplayInventory/Inventory")] PagedView inventoryPages;
    [Child("DisplayFriend")] SceneObject friendDisplay;
    [Child("DisplayFriend/Friend")] PagedView friendPages;
    [Child("DisplayFriend/Party")] PagedView partyPages;

    bool hasItemList, hasFriendList, awaitsFriends;
    Friend[] shownFriends = [];

    static Toggle[] TabsOf(SceneObject display) => Toggles.In(display.Find("Toggles"));

    void WakeDrawers()
    {
        inventoryButton.Clicked.On(this, () => SwitchDisplay(inventoryDisplay, OpenInventoryDisplay));
        friendButton.Clicked.On(this, () => SwitchDisplay(friendDisplay, OpenFriendDisplay));
        TabsOf(inventoryDisplay).OnChosen(this, ShowThings);
        TabsOf(friendDisplay).OnChosen(this, ShowHeroes);
    }

    void SwitchDisplay(SceneObject display, Action open)
    {
        bool opens = !display.Active;
        CloseDrawers();
        if (opens) open();
    }

    void CloseDrawers() => inventoryDisplay.Active = friendDisplay.Active = channelMenu.Active = awaitsFriends = false;

    static void ShowFirstTab(SceneObject display)
    {
        display.Active = true;
        foreach (var tab in TabsOf(display)) tab.SetSilently(false);
        TabsOf(display)[0].IsOn = true;
    }

    // --- Things ---

    void OpenInventoryDisplay()
    {
        ShowFirstTab(inventoryDisplay);
        if (hasItemList) return;
        hasItemList = true;
        inventoryPages.Object.Active = true; // cells are filled while they are shown
        var worn = Hero.EquippedHeroGearList.Select(place => new InventorySlot { SlotItem = place.HeroGear });
        equippedPages.Show(worn, (ThingCell cell, InventorySlot slot) => Offer(cell, slot, isWorn: true));
        inventoryPages.Show(Hero.InventoryList, (ThingCell cell, InventorySlot slot) => Offer(cell, slot, isWorn: false));
        ShowThings(0);
    }

    void ShowThings(int tab) => (equippedPages.Object.Active, inventoryPages.Object.Active) = (tab == 0, tab == 1);

    void Offer(ThingCell cell, InventorySlot slot, bool isWorn)
    {
        const PictureMarks untold = PictureMarks.Tier | PictureMarks.Level | PictureMarks.ItemGrade | PictureMarks.ItemLock;
        var thing = slot.SlotItem;
        cell.Show(slot, hasArrow: false, untold);
        if (thing is HeroGear { Identified: true } gear)
            (cell.Trend, cell.IsLocked) = (isWorn ? 0 : gear.CompareWithWorn(), !gear.CheckCharacterType || Hero.TotalLevel < gear.RequiredHeroLevel);
        cell.Tapped = () =>
        {
            draft.InsertItemName(thing, input.Limit);
            input.Content = draft.Text;
        };
    }

    // --- Heroes ---

    /// <summary>The first time, the drawer opens when the server has named the friends.</summary>
    void OpenFriendDisplay()
    {
        if (hasFriendList) ShowFirstTab(friendDisplay);
        else SendFriendList();
    }

    public void UpdateFriendList(Friend[] friends)
    {
        (shownFriends, hasFriendList) = ([.. friends.Where(friend => friend.Type == FriendKind.Befriended).OrderBy(friend => friend.RegTime)], true);
        if (!awaitsFriends) return;
        CloseDrawers();
        OpenFriendDisplay();
    }

    void ShowHeroes(int tab)
    {
        const int friends = 0, party = 1;
        if (tab is not (friends or party)) return;
        (friendPages.Object.Active, partyPages.Object.Active) = (tab == friends, tab == party);
        if (tab == party) ShowParty();
        else friendPages.Show(shownFriends, (SceneObject card, Friend hero) => FillCard(card, hero.Name, hero.CharacterId, hero.FaceId));
    }

    void ShowParty()
    {
        var members = Hero.MyParty?.PartyMemberList.FindAll(member => member.AccountHeroId != Hero.CharacterAccountId) ?? [];
        partyPages.Show(members, (SceneObject card, PartyMember hero) => FillCard(card, hero.Name, hero.CharacterId, hero.FaceId));
    }

    void FillCard(SceneObject card, string name, int classId, int faceId)
    {
        card.Get<Image>().Sprite = NameCard.Face(classId, faceId);
        card.Need<Text>("TextName").Content = name;
        card.Get<Button>().Does(() => GoDirectWhisper(name));
    }

    public void SendFriendList()
    {
        awaitsFriends = true;
        SendFriendListEvent.Raise();
    }

    // --- Called by name only ---

    /// <param name="tab">1 for the friends, 2 for the party.</param>
    public void FindFriend(int tab)
    {
        if (tab == 1) SendFriendList();
        else if (tab == 2) ShowParty();
    }
}
