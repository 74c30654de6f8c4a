namespace Zererizoz.Client;

/// <summary>What an account signs in with. The device keeps it where nobody else can read it.</summary>
public sealed record UserCredential(string UserId, string UserSecret)
{
    /// <returns>none unless both parts are there.</returns>
    public static UserCredential Load(string idKey, string secretKey)
    {
        var store = App.Current.ProtectedStore;
        string id = store.Get(idKey), secret = store.Get(secretKey);
        return id == "" || secret == "" ? null : new(id, secret);
    }

    public void Save(string idKey, string secretKey)
    {
        var store = App.Current.ProtectedStore;
        store.Set(idKey, UserId);
        store.Set(secretKey, UserSecret);
    }
}
