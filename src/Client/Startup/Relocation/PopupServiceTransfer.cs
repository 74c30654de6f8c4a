namespace Zererizoz.Client;

/// <summary>Moves the account here from another service, after a warning and with a last question.</summary>
public sealed partial class PopupServiceTransfer : RelocationWindow
{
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
        base.Wake();
    }

    protected override void AskForState()
    {
        var info = new ServiceRelocationStartInfoASCommand();
        Ask(info, () => Show(info.Response.EmailAddress, info.Response.RelocationConfirmed), (101, null, Begin));
    }

    /// <summary>Who hasn't begun yet sees the warning alone.</summary>
    void Begin()
    {
        Show("", null);
        background.Active = false;
        Warn("A02_NAME_004", "A02_TXT_194");
    }

    protected override void Show()
    {
        base.Show();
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
        if (IsConfirmed == true) Complete();
        else Show();
    }

    void Decline()
    {
        if (IsConfirmed == true) warning.Active = false;
        else background.Find<Button>("ButtonClose").Press();
    }

    protected override void Apply() => Send(new ServiceRelocationStartASCommand(),
        (101, "A02_TXT_214", AskForAddress), (102, "A02_TXT_215", null), (103, "A02_TXT_216", null), (104, "A02_TXT_218", null));

    protected override void Change() => Send(new ServiceRelocationStartEmailChangeASCommand(),
        (101, "A02_TXT_208", null), (102, "A02_TXT_216", AskForState), (103, "A02_TXT_214", AskForAddress));

    protected override void Resend() => Send(new ServiceRelocationStartEmailResendASCommand(), (101, "A02_TXT_208", null));

    void Complete() => Ask(new ServiceRelocationCompletionASCommand(), Restart, (101, "A02_TXT_216", AskForState));

    /// <summary>The account that has moved can't play on here.</summary>
    static void Restart()
    {
        if (GameUI.Inst != null) GameUI.Inst.GotoLogin();
        else View.Restart();
    }

    protected override void OnUnknown(JsonCommand command)
    {
        if (command.IsOK) Tell(command.Response.ErrorMessage ?? command.FailureName);
    }
}
