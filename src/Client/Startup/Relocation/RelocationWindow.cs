using System.Text.RegularExpressions;

namespace Zererizoz.Client;

/// <summary>
/// A window in which a player moves an account to another service. He gives an e-mail address, looks at it once more, and
/// confirms it by opening the letter that comes. It works over the start scene and in play.
/// </summary>
public abstract partial class RelocationWindow : Behaviour
{
    [Child("PopupBackground")] protected SceneObject background;
    [Child("PopupBackground/Text")] SceneObject prompt;
    [Child("PopupBackground/Text1")] SceneObject heading;
    [Child("PopupBackground/State")] SceneObject noAddress;
    [Child("PopupBackground/EmailState")] Text addressState;
    [Child("PopupBackground/ButtonDetail")] Button detail;
    [Child("PopupBackground/ButtonApply")] Button apply;
    [Child("PopupBackground/ButtonMailResend")] protected Button resend;
    [Child("PopupBackground/ButtonMailChange")] Button change;

    [Child("InputEmailPanel")] SceneObject entry;
    [Child("InputEmailPanel/Popup/InputField")] InputField field;
    [Child("InputEmailPanel/Popup/ButtonConfirm")] Button check;
    [Child("InputEmailPanel/ButtonClose")] Button closeEntry;

    [Child("CheckEmailAddressPanel")] SceneObject confirmation;
    [Child("CheckEmailAddressPanel/Popup/EmailText/Text")] Text question;
    [Child("CheckEmailAddressPanel/Popup/ButtonOk")] Button send;
    [Child("CheckEmailAddressPanel/Popup/ButtonCancel")] Button cancel;
    [Child("CheckEmailAddressPanel/ButtonClose")] Button closeConfirmation;

    /// <summary>What the player confirms an address for. It holds until he begins something else.</summary>
    Action pending;

    bool isWaiting;

    /// <summary>Whether the address is confirmed; none as long as there is no address.</summary>
    protected bool? IsConfirmed { get; private set; }

    protected string Address { get; private set; } = "";

    protected static Intro View => SceneObject.Any<Intro>();

    protected override void Wake()
    {
        detail.Clicked.On(this, OpenDetails);
        apply.Clicked.On(this, () => AskForAddress(SendApplication));
        change.Clicked.On(this, () => AskForAddress(SendOtherAddress));
        resend.Clicked.On(this, () => Confirm(Address, SendLetterAgain));
        check.Clicked.On(this, CheckAddress);
        closeEntry.Clicked.On(this, () => entry.Active = false);
        send.Clicked.On(this, () => pending());
        cancel.Clicked.On(this, () => confirmation.Active = false);
        closeConfirmation.Clicked.On(this, () => confirmation.Active = false);
        AskForState();
    }

    protected abstract void AskForState();
    protected abstract void SendApplication();
    protected abstract void SendOtherAddress();
    protected abstract void SendLetterAgain();

    void OpenDetails()
    {
        if (Config.SystemSettingList.GetValueOrDefault("serviceRelocationUrl", "") is { Length: > 0 } url) App.OpenAddress(url);
    }

    // --- The state ---

    protected void InitDisplay(string address, bool? isConfirmed)
    {
        (Address, IsConfirmed) = (address ?? "", isConfirmed);
        InitDisplay();
    }

    protected virtual void InitDisplay()
    {
        bool hasAddress = IsConfirmed != null;
        prompt.Active = noAddress.Active = apply.Object.Active = !hasAddress;
        heading.Active = addressState.Object.Active = resend.Object.Active = change.Object.Active = hasAddress;
        resend.IsInteractable = IsConfirmed == false;
        addressState.Content = IsConfirmed == true
            ? $"{Address}<color=#008800>({Config.Dic["A02_TXT_191"]})</color>"
            : $"{Address}<color=#ff9d00>({Config.Dic["A02_TXT_190"]})</color>";
        entry.Active = confirmation.Active = false;
    }

    // --- The address ---

    void AskForAddress(Action purpose)
    {
        pending = purpose;
        AskForAddress();
    }

    protected void AskForAddress()
    {
        confirmation.Active = false;
        entry.Active = true;
        field.Content = "";
    }

    void CheckAddress()
    {
        if (EmailRegex().IsMatch(field.Content)) Confirm(field.Content, pending);
        else Tell(Config.Dic["A02_TXT_202"]);
    }

    void Confirm(string address, Action purpose)
    {
        pending = purpose;
        entry.Active = false;
        question.Content = Say("A02_TXT_192", address);
        confirmation.Active = true;
    }

    // --- The servers ---

    /// <summary>Sends a command that ends in a letter to the player.</summary>
    /// <param name="refusals">what its results mean: what the player is told, and what follows.</param>
    protected void Send(RelocationMailCommand command, params (int Result, string Text, Action Next)[] refusals)
    {
        string address = Address;
        if (command is RelocationAddressCommand withAddress) address = withAddress.EmailAddress = field.Content;
        Ask(command, () => Tell(Say("A02_TXT_193", address), AskForState), refusals);
    }

    protected void Ask(JsonCommand command, Action agreed, params (int Result, string Text, Action Next)[] refusals)
    {
        ShowWaiting(true);
        command.Run();
        Run(Wait());

        IEnumerator<Wait> Wait()
        {
            yield return command;
            ShowWaiting(false);
            if (command.IsAllOK)
            {
                agreed();
                yield break;
            }
            foreach (var (result, text, next) in refusals)
            {
                if (!command.IsOK || command.Response.Result != result) continue;
                if (text == null) next();
                else Tell(text, next);
                yield break;
            }
            Log.Error(command.Trace());
            OnUnknown(command);
        }
    }

    /// <summary>Neither an agreement nor a refusal that has a meaning. The player can try again.</summary>
    protected virtual void OnUnknown(JsonCommand command) { }

    /// <summary>The wheel doesn't outlive a window that is closed before its answer.</summary>
    protected override void Destroyed()
    {
        if (isWaiting) ShowWaiting(false);
    }

    void ShowWaiting(bool isWaiting)
    {
        this.isWaiting = isWaiting;
        if (Ui != null) Ui.BusySign.SetLoading(isWaiting, true);
        else if (View != null) View.SetLoading(isWaiting, true);
    }

    /// <param name="next">follows when the player has read it; in play, at once.</param>
    protected static void Tell(string message, Action next = null)
    {
        if (Ui == null)
        {
            View.Alert(message, Config.Dic["A01_BTN_019"], next);
            return;
        }
        Ui.OnDisplayMessage(message);
        next?.Invoke();
    }

    /// <summary>Other words around an address don't matter.</summary>
    [GeneratedRegex(@"[a-z0-9!#$%&'*+/=?^_`{|}~-]+(?:\.[a-z0-9!#$%&'*+/=?^_`{|}~-]+)*@(?:[a-z0-9](?:[a-z0-9-]*[a-z0-9])?\.)+[a-z0-9](?:[a-z0-9-]*[a-z0-9])?")]
    private static partial Regex EmailRegex();
}
