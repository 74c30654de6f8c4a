/*
 * Supplies the requests that RelocationWindow leaves open, each with the results it may be refused
 * with. The base class runs them, shows the waiting sign and follows up the answer.
 */
namespace Zererizoz.Client;

/// <summary>Applies for the move of the account to another service.</summary>
public sealed partial class PopupServiceRelocation : RelocationWindow
{
    protected override void AskForState()
    {
        var info = new ServiceRelocationInfoASCommand();
        // Result 101 has no text, so its action runs without a message and shows the window as it
        // is without an address.
        Ask(info, () => InitDisplay(info.Response.EmailAddress, info.Response.RequestCompleted), (101, null, () => InitDisplay("", null)));
    }

    protected override void SendApplication() => Send(new ServiceRelocationApplicationASCommand(),
        (101, Say("A02_TXT_206"), AskForAddress), (102, Say("A02_TXT_207"), AskForAddress));

    protected override void SendOtherAddress() => Send(new ServiceRelocationEmailChangeASCommand(),
        (101, Say("A02_TXT_206"), AskForAddress), (102, Say("A02_TXT_208"), null));

    protected override void SendLetterAgain() => Send(new ServiceRelocationEmailResendASCommand(), (101, Say("A02_TXT_208"), null));
}
