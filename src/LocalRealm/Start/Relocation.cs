/*
 * Answers the web commands with which an account applies for relocation and then carries it out,
 * two tracks that keep separate addresses in account.Application and account.Move. Apply and Begin
 * store a fresh, unconfirmed address; Ask, which both info commands share, reports it and confirms
 * it for the next time. A move has to go in order: start, at least one request for its info, then
 * completion, since Complete demands a confirmed address. Each change to an account is followed by
 * Accounts.Save.
 */
namespace Zererizoz.LocalRealm;

/// <summary>An e-mail address that a player gave, and whether he has opened the letter that went there.</summary>
public sealed class MailAddress
{
    public string Address { get; set; }
    public bool IsConfirmed { get; set; }
}

/// <summary>
/// Accounts that move to another service: applying for it, and the move itself. The realm sends no letters, and takes one as
/// read once its player has seen that the address isn't confirmed yet.
/// </summary>
sealed class Relocation : Feature
{
    const int NoAddress = 101;

    public override void Add(WebServers web)
    {
        web.Auth.Add("ServiceRelocationInfo", (_, account) =>
            Ask(account.Application, out bool isConfirmed) is { } address ? new { emailAddress = address, requestCompleted = isConfirmed } : None);
        web.Auth.Add("ServiceRelocationApplication", (command, account) =>
            account.Application != null ? new Refusal(102, "The account has applied already.") : Apply(account, command));
        // The pattern fails on null as well, so an account that never applied is refused just like
        // one whose address is confirmed.
        web.Auth.Add("ServiceRelocationEmailChange", (command, account) =>
            account.Application is { IsConfirmed: false } ? Apply(account, command) : new Refusal(102, "The address is confirmed."));
        web.Auth.Add("ServiceRelocationEmailResend", (_, account) =>
            account.Application is { IsConfirmed: false } ? null : new Refusal(101, "The address is confirmed."));

        web.Auth.Add("ServiceRelocationStartInfo", (_, account) => Ask(account.Move, out bool isConfirmed) is { } address
            ? new { emailAddress = address, relocationConfirmed = isConfirmed, relocationCompleted = account.HasMoved } : None);
        // The order of the arms matters: Move stays set after completion, so HasMoved has to be
        // tested first, or an account that has moved would get 102 instead of 103.
        web.Auth.Add("ServiceRelocationStart", (command, account) => account switch
        {
            { HasMoved: true } => new Refusal(103, "The account has moved."),
            { Move: not null } => new Refusal(102, "The move has begun."),
            { Type: AccountKind.Guest } => new Refusal(104, "Guests can't move."),
            _ => Begin(account, command),
        });
        web.Auth.Add("ServiceRelocationStartEmailChange", (command, account) => account switch
        {
            { HasMoved: true } => new Refusal(102, "The account has moved."),
            { Move: { IsConfirmed: false } } => Begin(account, command),
            _ => new Refusal(101, "The address is confirmed."),
        });
        web.Auth.Add("ServiceRelocationStartEmailResend", (_, account) =>
            account.Move is { IsConfirmed: false } ? null : new Refusal(101, "The address is confirmed."));
        web.Auth.Add("ServiceRelocationCompletion", (_, account) => Complete(account));
    }

    static Refusal None => new(NoAddress, "There is no address.");

    string Ask(MailAddress mail, out bool isConfirmed)
    {
        // The old state is read before it is overwritten: the first request after a new address
        // answers false, the second true. A change of address puts a new object in place, which
        // starts this over.
        isConfirmed = mail is { IsConfirmed: true };
        if (mail == null) return null;
        mail.IsConfirmed = true;
        Realm.Accounts.Save();
        return mail.Address;
    }

    object Apply(Account account, WebCommand command)
    {
        account.Application = new() { Address = command.Text("emailAddress") };
        Realm.Accounts.Save();
        return null;
    }

    object Begin(Account account, WebCommand command)
    {
        account.Move = new() { Address = command.Text("emailAddress") };
        Realm.Accounts.Save();
        return null;
    }

    object Complete(Account account)
    {
        if (account.HasMoved || account.Move is not { IsConfirmed: true }) return new Refusal(101, "There is nothing to complete.");
        account.HasMoved = true;
        Realm.Accounts.Save();
        return null;
    }
}
