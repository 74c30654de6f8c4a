using System.Security.Cryptography;
using System.Text;

namespace Zererizoz.LocalRealm;

/// <summary>All accounts, and who has signed in to which.</summary>
public sealed class Accounts
{
    const int LongestCredential = 100, MostSecrets = 20;

    readonly SaveFile file;
    readonly List<Account> all;

    internal Accounts(SaveFile file) => (this.file, all) = (file, file.Content.Accounts);

    public IEnumerable<Hero> Heroes => all.SelectMany(account => account.Heroes);

    /// <summary>A number that no account and no hero has had before.</summary>
    public int NewId() => ++file.Content.LastId;

    public Account Create(int type, string identity = null)
    {
        var account = new Account { Id = NewId(), UserId = RandomText(), Type = type };
        if (identity != null) account.Identities.Add(type, identity);
        return Add(account);
    }

    Account Add(Account account)
    {
        all.Add(account);
        Save();
        return account;
    }

    /// <summary>A player has made a hero, and hasn't been answered yet.</summary>
    public event Action<Hero> Created;

    public void Add(Account account, Hero hero)
    {
        account.Heroes.Add(hero);
        Created?.Invoke(hero);
        Save();
    }

    public void Delete(Account account)
    {
        all.Remove(account);
        Save();
    }

    /// <summary>The account of a player whom another service has signed in; null if he has none yet.</summary>
    public Account Known(int type, string identity) => all.Find(account => account.Identities.GetValueOrDefault(type) == identity);

    /// <summary>
    /// Somebody who brings his credentials. Players keep them for ever, so one whom the realm has forgotten, with its save
    /// file, is taken in anew: he could never sign in again otherwise.
    /// </summary>
    /// <returns>null if the secret is wrong.</returns>
    public Account Returning(string userId, string userSecret)
    {
        if (userId.Length is 0 or > LongestCredential || userSecret.Length is 0 or > LongestCredential) return null;
        var known = all.Find(account => account.UserId == userId);
        if (known == null) return Add(new() { Id = NewId(), UserId = userId, SecretHashes = [Hash(userSecret)] });
        // Earlier versions drop the hashes, which they don't know. No account begins without any, and its user id is told to nobody else.
        if (known.SecretHashes.Count == 0) known.SecretHashes.Add(Hash(userSecret));
        return known.SecretHashes.Contains(Hash(userSecret)) ? known : null;
    }

    /// <returns>a secret that signs in to the account from now on, besides those that other devices have.</returns>
    public string NewSecret(Account account)
    {
        string secret = RandomText();
        account.SecretHashes.Add(Hash(secret));
        if (account.SecretHashes.Count > MostSecrets) account.SecretHashes.RemoveAt(0);
        Save();
        return secret;
    }

    /// <returns>the access token that stands for the account until somebody signs in to it again.</returns>
    public static string SignIn(Account account)
    {
        string token = RandomText();
        account.AccessTokenHash = Hash(token);
        return token;
    }

    public Account SignedIn(string token)
    {
        string hash = Hash(token);
        return hash == null ? null : all.Find(account => account.AccessTokenHash == hash);
    }

    /// <returns>null for no text.</returns>
    internal static string Hash(string secret) =>
        string.IsNullOrEmpty(secret) ? null : Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    static string RandomText() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));

    /// <summary>Saves now, for changes that a client relies on at once. All others are saved within two seconds without this.</summary>
    public void Save() => file.Write();
}
