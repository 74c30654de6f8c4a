/*
 * Holds the dialogs that open over the friends window: adding by name, taking recommendations and
 * a yes-or-no question. Each checks what it can against the lists already loaded, toasts if the
 * hero is already listed or the list is full, and otherwise raises one of the window's events,
 * which carries the request out. The typed name, typeToAdd and chosenHeroIds hold the player's
 * choices until then.
 */
namespace Zererizoz.Client;

public sealed partial class AddFriendDialog : Behaviour
{
    [Child("PopupBackground/ImageTitle/Text")] public Text Title;
    [Child("PopupBackground/Display/TextUserName/InputField")] public InputField NameField;
    [Child("PopupBackground/ButtonAdd")] public Button Add;
    [Child("PopupBackground/ButtonClose")] public Button Close;
}

public sealed partial class RecommendFriendDialog : Behaviour
{
    [Child("PopupBackground/Display")] public ScrollView List;
    [Child("PopupBackground/ButtonAll")] public Button All;
    [Child("PopupBackground/ButtonAdd")] public Button Add;
    [Child("PopupBackground/ButtonClose")] public Button Close;
}

public sealed partial class RecommendFriendRow : Behaviour
{
    [Child("TextJob")] Text job;
    [Child("TextName")] Text heroName;
    [Child("TextLevel")] Text level;
    [Child("Toggle")] public Toggle Tick;

    public void AssembleRecommendFriend(Friend hero) =>
        (job.Content, heroName.Content, level.Content) =
            (Config.DefaultCharacterList.Find(hero.CharacterId)?.Name, hero.Name, Say("A16_TXT_012", hero.TotalLevel));
}

// Adding by name, taking recommendations, and the question before a hero leaves a list.
public sealed partial class PopupFriendControl
{
    [Child("Popup")] SceneObject dialogs;

    readonly WindowPart<AddFriendDialog> addDialog = new("gui_friend", "PopupAddFriend");
    readonly WindowPart<RecommendFriendDialog> recommendDialog = new("gui_friend", "PopupRecommendFriend");
    readonly WindowPart<QuestionDialog> alertDialog = new("gui_friend", "PopupAlert");

    /// <summary>
    /// Ids of the ticked rows, kept up by each row's Tick.Changed. They belong to the list on show
    /// and are cleared when a new one arrives.
    /// </summary>
    readonly List<int> chosenHeroIds = [];
    /// <summary>
    /// The list that the add dialog was opened for. AddFriend reads it on submission, for the limit
    /// and for the request.
    /// </summary>
    int typeToAdd;

    // --- By name ---

    void OpenAddFriendPopup(int type)
    {
        typeToAdd = type;
        var shown = addDialog.Show(dialogs, dialog =>
        {
            dialog.NameField.Submitted.On(this, AddFriend);
            dialog.Add.Clicked.On(this, AddFriend);
            dialog.Close.Clicked.On(this, CloseAddFriendPopup);
        });
        shown.Title.Content = Say(type switch { FriendKind.Befriended => "A16_NAME_002", FriendKind.Blocked => "A16_NAME_005", _ => "A16_NAME_004" });
        shown.NameField.Focus();
    }

    void AddFriend()
    {
        // Read before the dialog is closed at the end, which empties the field.
        string name = addDialog.Made.NameField.Content, typeName = Friend.FriendTypeToTypeName(typeToAdd);
        // The name is looked up first, so a hero already on the list is reported as such even when
        // the list is full. With a limit of 50, the request goes out at 49 shown and is refused
        // here at 50.
        if (shownFriends.Exists(friend => friend.Name == name)) Toast(Say("A16_TXT_036", name, typeName));
        else if (shownFriends.Count < Friend.LimitOf(typeToAdd)) SendFriendAddToNameEvent.Raise(name, typeToAdd);
        else Toast(Say("A16_TXT_038", typeName));
        CloseAddFriendPopup();
    }

    void CloseAddFriendPopup()
    {
        addDialog.Made.NameField.Content = "";
        addDialog.Hide();
    }

    // --- Recommendations ---

    public void UpdateFriendRecommendList(Friend[] recommendFriends)
    {
        // A reply that the dialog no longer waits for is dropped, so it can't open the dialog
        // unasked.
        if (!recommendDialog.IsAwaited) return;
        var list = recommendDialog.Show(dialogs, dialog =>
        {
            dialog.All.Clicked.On(this, TickAll);
            dialog.Add.Clicked.On(this, AddRecommendedFriend);
            dialog.Close.Clicked.On(this, recommendDialog.Hide);
        }).List;
        // Ids left from the previous list would be sent along with the new choice, though their
        // rows are gone.
        chosenHeroIds.Clear();
        list.Content.Object.DestroyChildren();
        foreach (var (index, hero) in recommendFriends.Index()) AddRow(list.Content.Object, index, hero);
        list.VerticalPosition = 1;
    }

    void AddRow(SceneObject parent, int index, Friend hero)
    {
        var row = parent.AddCopy("gui_friend", "RecommendFriendItem", $"RecommendFriendItem{index}").Get<RecommendFriendRow>();
        row.AssembleRecommendFriend(hero);
        row.Tick.Changed.On(this, isOn =>
        {
            // The lambda keeps its own hero, so each row adds and removes just his id.
            if (isOn) chosenHeroIds.Add(hero.AccountHeroId);
            else chosenHeroIds.Remove(hero.AccountHeroId);
        });
    }

    void TickAll()
    {
        var rows = recommendDialog.Made.Object.GetInChildren<RecommendFriendRow>();
        // One unticked row is enough to tick them all; only when all are ticked does the button
        // clear them. With 2 of 5 ticked it ticks all 5, and the next press clears them.
        bool ticks = rows.Exists(row => !row.Tick.IsOn);
        foreach (var row in rows) row.Tick.IsOn = ticks;
    }

    void AddRecommendedFriend()
    {
        // Returns before Hide, so the dialog stays open for a choice. The other two outcomes close
        // it.
        if (chosenHeroIds.Count == 0)
        {
            Toast(Say("A16_TXT_041"));
            return;
        }
        // Sends a copy, because chosenHeroIds is cleared and refilled for the next list.
        if (shownFriends.Count < Friend.LimitOf(FriendKind.Befriended)) SendFriendAddRecommendEvent.Raise([.. chosenHeroIds]);
        else Toast(Say("A16_TXT_040"));
        recommendDialog.Hide();
    }

    // --- Questions ---

    void AskToDelete()
    {
        // Taken now, so that the answer concerns the hero who was asked about even if the
        // selection changes meanwhile.
        var hero = selected;
        OpenAlertPopup(Say("A16_TXT_051", hero.TypeName), () => SendFriendDeleteEvent.Raise(hero.AccountHeroId));
    }

    void AskToMove(int type)
    {
        var (hero, typeName) = (selected, Friend.FriendTypeToTypeName(type));
        // Counts the target list within allFriends, since the hero is moving to a list other than
        // his own. The move itself is an ordinary add with the new type.
        if (allFriends.Count(friend => friend.Type == type) >= Friend.LimitOf(type)) Toast(Say("A16_TXT_038", typeName));
        else OpenAlertPopup(Say("A16_TXT_052", hero.TypeName, typeName), () => SendFriendAddEvent.Raise(hero.AccountHeroId, type, hero.Name));
    }

    void OpenAlertPopup(string question, Action yes) => alertDialog.Show(dialogs).AskOnce(question, yes);
}
