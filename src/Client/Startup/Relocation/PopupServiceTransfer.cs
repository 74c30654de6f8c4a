/*
 * Adds a warning and a closing transfer step to the window it inherits. The answer to AskForState
 * decides the first screen: the main window if there is an address, the warning alone on result
 * 101. The same warning panel later asks the last question before the transfer, and Accept and
 * Decline tell the two uses apart by IsConfirmed. A completed transfer ends in LeaveGame.
 */
namespace Zererizoz.Client;

/// <summary>Moves the account here from another service, after a warning and with a last question.</summary>
public sealed partial class PopupServiceTransfer : RelocationWindow
{
    const string IsComplete = "서비스 이전이 이미 완료되었습니다.";

    [Child("PopupBackground/ButtonTransfer")] Button transfer;
    [Child("CheckDeleteAccountPanel")] SceneObject warning;
    [Child("CheckDeleteAccountPanel/Title/Text")] Text warningTitle;
    [Child("CheckDeleteAccountPanel/Popup/TextBox/Text")] Text warningText;
    [Child("CheckDeleteAccountPanel/Popup/ButtonOk")] Button accept;
    [Child("CheckDeleteAccountPanel/Popup/ButtonCancel")] Button decline;
    [Child("CheckDeleteAccountPanel/ButtonClose")] Button closeWarning;

    protected override void Wake()
    {
        transfer.Clicked.On(this, () => Warn("A02_TXT_200", "A02_TXT_201"));
        accept.Clicked.On(this, Accept);
        decline.Clicked.On(this, Decline);
        closeWarning.Clicked.On(this, Decline);
        // The base wires the shared buttons and then asks for the state, so this window's own
        // buttons are ready before the request starts.
        base.Wake();
    }

    protected override void AskForState()
    {
        var info = new ServiceRelocationStartInfoASCommand();
        Ask(info, () => InitDisplay(info.Response.EmailAddress, info.Response.RelocationConfirmed), (101, null, WarnFirst));
    }

    /// <summary>Who hasn't begun yet sees the warning alone.</summary>
    void WarnFirst()
    {
        // Must come first: it hides the warning and shows the background, which the next two steps
        // turn round.
        InitDisplay("", null);
        background.Active = false;
        Warn("A02_NAME_004", "A02_TXT_194");
    }

    protected override void InitDisplay()
    {
        // The base shows the resend button for any address, so the narrower rule below has to
        // follow it. Confirmed shows transfer, unconfirmed shows resend, and without an address
        // neither appears.
        base.InitDisplay();
        warning.Active = false;
        background.Active = true;
        transfer.Object.Active = IsConfirmed == true;
        resend.Object.Active = IsConfirmed == false;
    }

    void Warn(string title, string text)
    {
        (warningTitle.Content, warningText.Content) = (Config.Dic[title], Config.Dic[text]);
        warning.Active = true;
    }

    void Accept()
    {
        // Without a confirmed address this was the opening warning, and accepting it just uncovers
        // the form for applying.
        if (IsConfirmed == true) SendCompletion();
        else InitDisplay();
    }

    void Decline()
    {
        // After the last question the main window is still there to return to. After the opening
        // warning it is hidden, so declining presses its close button instead.
        if (IsConfirmed == true) warning.Active = false;
        else background.Need<Button>("ButtonClose").Press();
    }

    protected override void SendApplication() => Send(new ServiceRelocationStartASCommand(),
        (101, Say("A02_TXT_214"), AskForAddress),
        (102, "이미 신청된 유저", null), (103, "서비스 이전이 이미 완료", null), (104, "게스트 유저", null));

    /// <summary>
    /// On 102 the displayed state is out of date, so it is asked for again once the player has been
    /// told.
    /// </summary>
    protected override void SendOtherAddress() => Send(new ServiceRelocationStartEmailChangeASCommand(),
        (101, Say("A02_TXT_208"), null), (102, IsComplete, AskForState),
        (103, Say("A02_TXT_214"), AskForAddress));

    protected override void SendLetterAgain() => Send(new ServiceRelocationStartEmailResendASCommand(), (101, Say("A02_TXT_208"), null));

    void SendCompletion() => Ask(new ServiceRelocationCompletionASCommand(), LeaveGame, (101, IsComplete, AskForState));

    /// <summary>The account that has moved can't play on here.</summary>
    static void LeaveGame()
    {
        // Ui exists only in play; over the start scene the view loads the scene anew.
        if (Ui != null) Ui.GotoLogin();
        else View.StartLoadScene();
    }

    protected override void OnUnknown(JsonCommand command)
    {
        // Reached for results without an entry in the refusals. If the command isn't OK, the
        // player is told nothing here, and the trace that Ask has logged is the only sign.
        if (command.IsOK) Tell(command.TraceResponse());
    }
}
