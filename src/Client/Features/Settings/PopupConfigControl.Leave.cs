namespace Zererizoz.Client;

// Deleting the account. Nobody does that by a slip of the finger: a code must be typed first.
public sealed partial class PopupConfigControl
{
    readonly WindowPart<LeaveDialog> leaveDialog = new(Bundle, "LeavePopup");

    static string KeyCode => Say("QUITCODE_0001");

    void OpenLeaveDialog()
    {
        Config.SendTrackEvent("unregister");
        leaveDialog.Show(dialogs, PrepareLeaveDialog);
    }

    void PrepareLeaveDialog(LeaveDialog dialog)
    {
        dialog.Code.Content = KeyCode;
        dialog.Confirm.Clicked.On(this, Withdraw);
        dialog.Cancel.Clicked.On(this, CloseLeaveDialog);
        dialog.Close.Clicked.On(this, CloseLeaveDialog);
    }

    void Withdraw()
    {
        if (leaveDialog.Made.Typed.Content == KeyCode) Ui.WithDrawalAccount();
        else OpenAlarm("A18_TXT_045");
    }

    void CloseLeaveDialog()
    {
        ClearCode();
        leaveDialog.Hide();
    }

    void ClearCode() => leaveDialog.Tell(made => made.Typed.Content = "");
}

sealed partial class LeaveDialog : Behaviour
{
    [Child("PopupBackground/ImageBg/Text")] public Text Code;
    [Child("PopupBackground/ImageBg/Image")] public InputField Typed;
    [Child("PopupBackground/Buttons/Button0")] public Button Confirm;
    [Child("PopupBackground/Buttons/Button1")] public Button Cancel;
    [Child("PopupBackground/ButtonClose")] public Button Close;
}
