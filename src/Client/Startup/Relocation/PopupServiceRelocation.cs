namespace Zererizoz.Client;

/// <summary>Applies for the move of the account to another service.</summary>
public sealed partial class PopupServiceRelocation : RelocationWindow
{
    protected override void AskForState()
    {
        var info = new ServiceRelocationInfoASCommand();
        Ask(info, () => Show(info.Response.EmailAddress, info.Response.RequestCompleted), (101, null, () => Show("", null)));
    }

    protected override void Apply() => Send(new ServiceRelocationApplicationASCommand(),
        (101, "A02_TXT_206", AskForAddress), (102, "A02_TXT_207", AskForAddress));

    protected override void Change() => Send(new ServiceRelocationEmailChangeASCommand(),
        (101, "A02_TXT_206", AskForAddress), (102, "A02_TXT_208", null));

    protected override void Resend() => Send(new ServiceRelocationEmailResendASCommand(), (101, "A02_TXT_208", null));
}
