/*
 * Creates accounts, links them to identities at other services and signs players in. Vouched and
 * Link both look an identity up through AccountOf, which may also replace an old shared identity
 * by the player's own. Creation ends in Credentials, whose user id and secret Login takes to find
 * the account again. Login then answers with an access token and the servers of the account's
 * heroes.
 */
namespace Zererizoz.LocalRealm;

/// <summary>Accounts, and signing in to them.</summary>
sealed class SignIn : Feature
{
    const int LinkedElsewhere = 101, UnknownAccount = 101;

    public override void Add(WebServers web)
    {
        web.Auth.Add("CreateGuestUser", _ => Credentials(Realm.Accounts.Create(AccountKind.Guest)));
        web.Auth.Add("CreateGoogleUser", command => Vouched(AccountKind.Google, command.Text("googleUserId")));
        web.Auth.Add("CreateFacebookUser", command => Vouched(AccountKind.Facebook, command.Text("facebookUserId")));
        web.Auth.Add("CreateAppleUser", command => Vouched(AccountKind.Apple, command.Text("appleUserId")));
        web.Auth.Add("CreateRirarovevUser", command => Vouched(AccountKind.Publisher, command.Text("rirarovevUserId")));
        web.Auth.Add("LinkingGoogleUser", (command, account) => Link(account, AccountKind.Google, command.Text("googleUserId")));
        web.Auth.Add("LinkingFacebookUser", (command, account) => Link(account, AccountKind.Facebook, command.Text("facebookUserId")));
        web.Auth.Add("Login", Login);
    }

    object Credentials(Account account) => new { userId = account.UserId, userSecret = Realm.Accounts.NewSecret(account) };

    /// <summary>The account of somebody whom another service vouches for; it is made on his first visit.</summary>
    object Vouched(int type, string identity)
    {
        if (identity.Length == 0) return new Refusal(Refused, "Nobody has signed in there.");
        return Credentials(AccountOf(type, identity) ?? Realm.Accounts.Create(type, identity));
    }

    /// <summary>
    /// All games once gave the same identity. A game of that time says it still, with a "/" and its own one after it; what the
    /// account holds goes to the first who comes back.
    /// </summary>
    Account AccountOf(int type, string identity)
    {
        // The whole identity is tried first, then the part before the slash. For "abc/42" an
        // account known as "abc" is found and takes "abc/42" as its identity; "abc/77" then finds
        // neither, and Vouched creates a new account.
        var account = Realm.Accounts.Known(type, identity);
        int end = identity.IndexOf('/');
        if (account != null || end < 0) return account;
        account = Realm.Accounts.Known(type, identity[..end]);
        if (account != null) account.Identities[type] = identity;
        return account;
    }

    object Link(Account account, int type, string identity)
    {
        if (identity.Length == 0) return new Refusal(Refused, "Nobody has signed in there.");
        var known = AccountOf(type, identity);
        // An identity that is this account's own already passes, so linking it again only stores
        // the same values.
        if (known != null && known != account) return new Refusal(LinkedElsewhere, "Another account is linked to it.");
        account.Identities[type] = identity;
        // The type follows the latest link. A guest stops being one here, and Relocation no longer
        // refuses him as a guest.
        account.Type = type;
        Realm.Accounts.Save();
        return null;
    }

    object Login(WebCommand command)
    {
        string userSecret = command.Text("userSecret");
        var account = Realm.Accounts.Returning(command.Text("userId"), userSecret);
        if (account == null) return new Refusal(UnknownAccount, "The account isn't known.");
        account.LanguageId = command.Number("languageId");
        // False sorts before true, so account.ServerId comes first if a hero is there, and the
        // stable sort leaves the rest in the order of the heroes: heroes on 3, 1, 3, 2 with
        // ServerId 2 give 2, 3, 1. Without heroes the last server is 0.
        int[] servers = [.. account.Heroes.Select(hero => hero.ServerId).Distinct().OrderBy(id => id != account.ServerId)];
        return new
        {
            userType = account.Type, accessToken = Accounts.SignIn(account), userId = account.UserId, userSecret,
            lastVirtualGameServerId = servers.FirstOrDefault(), serviceRelocated = account.HasMoved,
            userGameServers = from id in servers select new { virtualGameServerId = id },
            userGameServerLasts = from id in servers.Take(1) select new { groupId = GameServers.Group, virtualGameServerId = id },
        };
    }
}
