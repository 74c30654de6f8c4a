/*
 * Opens the hub's shared dialogs over the current page and takes their answers back through
 * callbacks. A new grade travels from GuildGradeDialog's confirm button to the callback of
 * OpenMemberManagementPopup, which refuses it while the guild is disbanding, asks again for Master
 * and otherwise sends the change. Dialogs are hidden by their callbacks or by the hub's closing
 * methods, so a callback that does neither leaves its dialog open.
 */
namespace Zererizoz.Client;

// The dialogs that any page may open over itself.
public sealed partial class PopupGuildControl
{
    readonly WindowPart<QuestionDialog> alert = new(Bundle, "PopupAlert"), notice = new(Bundle, "PopupNotice"), search = new(Bundle, "PopupSearch");
    readonly WindowPart<GuildGradeDialog> memberDialog = new(Bundle, "PopupMemberManagement");

    /// <param name="callBack">closes the question, or leaves that to the reply.</param>
    public void OpenAlertPopup(string text, Action callBack) => alert.Show(Object).Ask(text, callBack);

    public void CloseAlertPopup() => alert.Hide();

    public void OpenNoticePopup(string text) => notice.Show(Object).Ask(text, notice.Hide);

    public void OpenSearchPopup(string title, string text, string hintKey, Action<string> applyAction)
    {
        var dialog = search.Show(Object);
        var field = dialog.Need<InputField>("PopupBackground/Display/Text/InputField");
        (dialog.Need<Text>("PopupBackground/ImageTitle/Text").Content, field.Content) = (title, "");
        field.Placeholder.Get<Text>().Content = Say(hintKey);
        dialog.Ask(text, Apply);
        // Drops the handler of an earlier search; otherwise submitting in the same field would run
        // that search's action as well.
        field.Submitted.Clear();
        field.Submitted.On(this, Apply);
        field.Focus();

        void Apply()
        {
            // Empty text is passed on too, so refusing it is up to the action, and the dialog
            // closes whatever the action decides.
            applyAction(field.Content);
            search.Hide();
        }
    }

    /// <param name="owner">whose number it is: the pad goes with it.</param>
    public static void OpenCalculatorPopup(Component owner, Action<int> entered) =>
        NumberDialog.Open(owner, new(Say("A24_TXT_037"), 0, Limits.Money) { Overflowed = () => { }, Entered = value => entered((int)value) });

    public void OpenMemberManagementPopup(int accountHeroId, int grade) => memberDialog.Show(Object).Begin(grade, chosen =>
        Unless(Hero.Guild.IsDisbanding ? "A27_TXT_239" : null, () =>
        {
            if (chosen == GuildGrade.Master) OpenAlertPopup(Say("A27_TXT_101"), () => SendGuildMandate(accountHeroId));
            else SendGuildChangeMemberGrade(accountHeroId, chosen);
        }));

    /// <summary>
    /// The notice is left out, so a message to the player outlasts a change of page.
    /// </summary>
    void CloseDialogs()
    {
        alert.Hide();
        search.Hide();
        memberDialog.Hide();
    }
}

/// <summary>Lets the master choose a member's new grade.</summary>
public sealed partial class GuildGradeDialog : ClosableDialog
{
    [Child("PopupBackground/ButtonApply")] Button confirm;
    [Child("PopupBackground/ButtonCancel")] Button cancel;
    [Child("PopupBackground/Display/TextClass/TextValue")] Text present;
    [Child("PopupBackground/Display/ButtonPosition")] Button opener;
    [Child("PopupBackground/Display/ButtonPosition/Text")] Text chosen;
    [Child("PopupBackground/Display/Position")] SceneObject positions;
    [Child("PopupBackground/Display/TextAuthority/TextValue")] Text authority;

    int selectedGrade;

    static GuildMemberGrade RowOf(int grade) => Config.GuildMemberGradeList.Find(grade);

    public void Begin(int grade, Action<int> apply)
    {
        present.Content = RowOf(grade)?.Name ?? "";
        opener.Does(() => positions.Active = true);
        // Reads selectedGrade when pressed, so it gets the latest choice although it is bound
        // before the first one is set.
        confirm.Does(() => apply(selectedGrade));
        cancel.Does(Hide);
        // Starts from Plain whatever the member's grade; confirming at once for a plain member
        // only brings the toast of SendGuildChangeMemberGrade.
        SetPositionButton(GuildGrade.Plain);
    }

    void SetPositionButton(int selected)
    {
        (selectedGrade, chosen.Content, authority.Content, positions.Active) = (selected, RowOf(selected).Name, RowOf(selected).Authority, false);
        foreach (var (i, entry) in positions.Children.Index())
        {
            // Lists the chosen grade first and wraps within 1 to 3: with 2 selected, the entries
            // are 2, 3 and 1.
            int grade = (selected + i - 1) % 3 + 1;
            entry.Need<Text>("Text").Content = RowOf(grade).Name;
            entry.Get<Button>().Does(() => SetPositionButton(grade));
        }
    }
}
