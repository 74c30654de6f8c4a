namespace Zererizoz.LocalRealm;

/// <summary>An account as it is saved.</summary>
public sealed class Account
{
    public int Id { get; init; }
    public string UserId { get; init; }

    /// <summary>
    /// Hashes of the secrets with which the player's devices sign in, and of the access token. The save can't tell them to whoever reads
    /// it. The token's outlives the realm, so that whoever was playing when it ended can go on in the next one.
    /// </summary>
    public List<string> SecretHashes { get; init; } = [];
    public string AccessTokenHash { get; set; }

    // Earlier saves have both readable.
    public string UserSecret { set => SecretHashes.AddRange(value == null ? [] : [Accounts.Hash(value)]); }
    public string AccessToken { set => AccessTokenHash = Accounts.Hash(value); }

    /// <summary>How the player signs in.</summary>
    public int Type { get; set; } = AccountKind.Guest;

    /// <summary>The player's id at each service that he can sign in with, by <see cref="Type"/>.</summary>
    public Dictionary<int, string> Identities { get; init; } = [];

    /// <summary>The server entered last.</summary>
    public int ServerId { get; set; } = GameServers.ForBeginners;

    /// <summary>The language in which the player has signed in last.</summary>
    public int LanguageId { get; set; }

    /// <summary>The hero played last; 0: none.</summary>
    public int LastHeroId { get; set; }

    /// <summary>The addresses given when applying for the account's move to another service, and when beginning the move.</summary>
    public MailAddress Application { get; set; }
    public MailAddress Move { get; set; }
    public bool HasMoved { get; set; }

    public List<Hero> Heroes { get; init; } = [];

    public List<Hero> HeroesOnServer() => Heroes.FindAll(hero => hero.ServerId == ServerId);
}
