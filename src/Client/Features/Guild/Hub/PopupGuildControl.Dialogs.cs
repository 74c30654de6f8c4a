namespace Zererizoz.Client;

// The dialogs that any page may open over itself.
public sealed partial class PopupGuildControl
{
    readonly WindowPart<QuestionDialog> alert = new(Bundle, "PopupAlert"), notice = new(Bundle, "PopupNotice"), search = new(Bundle, "PopupSearch");
    readonly WindowPart<GuildGradeDialog> memberDialog = new(Bundle, "PopupMemberManagement");

    /// <param name="callBack">closes the question, or leaves that to the reply.</param>
    public void OpenAlertPopup(string sDisplayText, Action callBack) => alert.Show(Object).Ask(sDisplayText, callBack);

    public void CloseAlertPopup() => alert.Hide();

    public void OpenNoticePopup(string sDisplayText) => notice.Show(Object).Ask(sDisplayText, notice.Hide);

    public void OpenSearchPopup(string sTitleName, string sDisplayText, string hintKey, Action<string> applyAction)
    {
        var dialog = search.Show(Object);
        var field = dialog.Need<InputField>("PopupBackground/Display/Text/InputField");
        (dialog.Need<Text>("PopupBackground/ImageTitle/Text").Content, field.Content) = (sTitleName, "");
        field.Placeholder.Get<Text>().Content = Say(hintKey);
        dialog.Ask(sDisplayText, Apply);
        field.Submitted.Clear();
        field.Submitted.On(this, Apply);
        field.Focus();

        void Apply()
        {
            applyAction(field.Content);
            search.Hide();
        }
    }

    /// <param name="owner">whose number it is: the pad goes with it.</param>
    public static void OpenCalculatorPopup(Component owner, Action<int> entered) =>
        NumberDialog.Open(owner, new(Say("A24_TXT_037"), 0, Limits.Money) { Overflowed = () => { }, Entered = value => entered((int)value) });

    public void OpenMemberManagementPopup(int nAccountHeroId, int nGrade) => memberDialog.Show(Object).Begin(nGrade, chosen =>
        Unless(Hero.Guild.IsDisbanding ? "A27_TXT_239" : null, () =>
        {
            if (chosen == GuildGrade.Master) OpenAlertPopup(Say("A27_TXT_101"), () => SendGuildMandate(nAccountHeroId));
            else SendGuildChangeMemberGrade(nAccountHeroId, chosen);
        }));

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

    int m_nSelectedGrade;

    static GuildMemberGrade RowOf(int grade) => Config.GuildMemberGradeList.Find(grade);

    public void Begin(int grade, Action<int> apply)
    {
        present.Content = RowOf(grade)?.Name ?? "";
        opener.Does(() => positions.Active = true);
        confirm.Does(() => apply(m_nSelectedGrade));
        cancel.Does(Hide);
        SetPositionButton(GuildGrade.Plain);
    }

    void SetPositionButton(int nGrade)
    {
        (m_nSelectedGrade, chosen.Content, authority.Content, positions.Active) = (nGrade, RowOf(nGrade).Name, RowOf(nGrade).Authority, false);
        foreach (var (i, entry) in positions.Children.Index())
        {
            int grade = (nGrade + i - 1) % 3 + 1;
            entry.Need<Text>("Text").Content = RowOf(grade).Name;
            entry.Get<Button>().Does(() => SetPositionButton(grade));
        }
    }
}
